/*
 * Keeps the images and measures of the inner panel's shapes in one table and turns them into image
 * holders, a border width and insets. A shape carries just its name; each lookup goes from that
 * name to its row, so the constant's name and the row's key must agree. The inherited image access
 * gets its fixed images from the override here, face first and mask second. The two static
 * calculations accept names without a row and then fall back to zero.
 */
import { isTela7Mais } from '../../foundation/dispositivo'
import type { ImageHolder } from '../../foundation/ImageHolder'
import { LTRB } from '../../foundation/LTRB'
import type { ChaveImagemSkin } from './ImagesSkins'
import { imagensDeChaves, TipoTexturaComCustom } from './TipoTexturaComCustom'

type Lados = readonly [left: number, top: number, right: number]

interface Linha {
  /** Panel and mask. */
  readonly imagens: readonly ChaveImagemSkin[]
  /**
   * Border measure before scaling; getLarguraBordaSkinPredef multiplies it by 0.375 and divides it
   * by the mask's scale.
   */
  readonly borda: number
  readonly preview?: readonly [...Lados, bottom: number]
  readonly lados?: Lados
  /**
   * Bottom inset outside a preview, chosen by screen size; it completes the three values of lados.
   */
  readonly base?: { readonly tablet: number; readonly celular: number }
}

const LINHAS: Readonly<Record<string, Linha>> = {
  REDONDA_1: {
    imagens: ['bgBaixariaFormaRedonda1', 'bgBaixariaFormaRedonda1_mask'],
    borda: 161,
    preview: [-10, 0, -10, 30],
    lados: [-20, 0, -20],
    base: { tablet: 25, celular: 3 },
  },
  VQ2N: {
    imagens: ['bgBaixariaFormaInnerVQ2N', 'bgBaixariaFormaInnerVQ2N_mask'],
    borda: 129,
    preview: [10, 0, 10, 30],
    lados: [10, 0, 10],
    base: { tablet: 20, celular: 3 },
  },
  VQ3N: {
    imagens: ['bgBaixariaFormaInnerVQ3N', 'bgBaixariaFormaInnerVQ3N_mask'],
    borda: 160,
    preview: [-10, 0, -10, 30],
    lados: [-20, 0, -20],
    base: { tablet: 25, celular: 5 },
  },
  QUADRADO_FEVER: {
    imagens: ['bgBaixariaFormaInnerQuadradoFever', 'bgBaixariaFormaInnerQuadradoFever_mask'],
    borda: 155,
    preview: [0, 0, 0, 30],
    lados: [-10, 0, -10],
    base: { tablet: 25, celular: 3 },
  },
  TIERRA: {
    imagens: ['bgBaixariaFormaInnerTierra', 'bgBaixariaFormaInnerTierra_mask'],
    borda: 85,
    preview: [40, 0, 40, 30],
    lados: [20, 0, 20],
    base: { tablet: 25, celular: 3 },
  },
  FENZARI_1: { imagens: [], borda: 100, preview: [0, 0, 40, 30], lados: [0, 0, 40], base: { tablet: 26, celular: 26 } },
  TOPO_VESSA_HARMONIUM_FORMA1: { imagens: ['topoVessaBaixariaInnerForma1'], borda: 0 },
  BG_BAIXARIA_INNER_SKARVO: {
    imagens: ['bgBaixariaFormaInnerFormaSkarvo1', 'bgBaixariaFormaInnerMaskSkarvo1'],
    borda: 85,
    preview: [40, 0, 40, 30],
    lados: [20, 0, 20],
    base: { tablet: 25, celular: 3 },
  },
}

/** Shape of the panel set into an accordion's bass side. */
export class BgBaixariaFormaInnerTipoTextura extends TipoTexturaComCustom {
  static readonly REDONDA_1 = new BgBaixariaFormaInnerTipoTextura('REDONDA_1')
  static readonly VQ2N = new BgBaixariaFormaInnerTipoTextura('VQ2N')
  static readonly VQ3N = new BgBaixariaFormaInnerTipoTextura('VQ3N')
  static readonly QUADRADO_FEVER = new BgBaixariaFormaInnerTipoTextura('QUADRADO_FEVER')
  static readonly TIERRA = new BgBaixariaFormaInnerTipoTextura('TIERRA')
  /**
   * This shape, TOPO_VESSA_HARMONIUM_FORMA1 and BG_BAIXARIA_INNER_SKARVO are constants for code to
   * use but are left out of values, the list that lerFromJson hands to the parser.
   */
  static readonly FENZARI_1 = new BgBaixariaFormaInnerTipoTextura('FENZARI_1')
  static readonly TOPO_VESSA_HARMONIUM_FORMA1 = new BgBaixariaFormaInnerTipoTextura('TOPO_VESSA_HARMONIUM_FORMA1')
  static readonly BG_BAIXARIA_INNER_SKARVO = new BgBaixariaFormaInnerTipoTextura('BG_BAIXARIA_INNER_SKARVO')

  /** The shapes that a stored record may name. */
  static readonly values: readonly BgBaixariaFormaInnerTipoTextura[] = [
    BgBaixariaFormaInnerTipoTextura.REDONDA_1,
    BgBaixariaFormaInnerTipoTextura.VQ2N,
    BgBaixariaFormaInnerTipoTextura.VQ3N,
    BgBaixariaFormaInnerTipoTextura.QUADRADO_FEVER,
    BgBaixariaFormaInnerTipoTextura.TIERRA,
  ]

  protected override getImagensFixas(): readonly ImageHolder[] {
    // A name without a row, as a custom shape may have, yields an empty list instead of an error.
    return imagensDeChaves(LINHAS[this.name]?.imagens ?? [])
  }

  get getIhForma(): ImageHolder | null {
    return this.getImgComIdx(0)
  }
  get getIhMask(): ImageHolder | null {
    // Relies on the order of imagens: swapping the two keys in a row would exchange panel and
    // mask.
    return this.getImgComIdx(1)
  }

  /** Width of the panel's border in logical pixels. */
  static getLarguraBordaSkinPredef(forma: BgBaixariaFormaInnerTipoTextura): number {
    // REDONDA_1 with a mask scale of 3 gives 161 * 0.375 / 3 = 20.125. Without a mask the divisor
    // is 1, so a null mask under FENZARI_1 gives 37.5.
    return ((LINHAS[forma.name]?.borda ?? 0) * 0.375) / (forma.getIhMask?.scale ?? 1)
  }

  /** Insets of the panel inside the side body. */
  static getLTRBFormaInner(
    forma: BgBaixariaFormaInnerTipoTextura,
    { isAccordonPreview = false }: { isAccordonPreview?: boolean } = {},
  ): LTRB {
    const { preview, lados, base } = LINHAS[forma.name] ?? {}
    // All three measures must be present; TOPO_VESSA_HARMONIUM_FORMA1 has none of them and gets
    // zero insets.
    if (!preview || !lados || !base) return LTRB.fromSingle(0)
    // TIERRA gets 40, 0, 40, 30 in a preview; otherwise 20, 0, 20 and a bottom of 25 or 3,
    // depending on the screen.
    return isAccordonPreview ? new LTRB(...preview) : new LTRB(...lados, isTela7Mais() ? base.tablet : base.celular)
  }

  static lerFromJson(valor: unknown): BgBaixariaFormaInnerTipoTextura | null {
    return TipoTexturaComCustom.lerTipoTexturaFromJsonV2(
      valor,
      BgBaixariaFormaInnerTipoTextura.values,
      (nome, imagens) => new BgBaixariaFormaInnerTipoTextura(nome, imagens),
    )
  }
}
