/*
 * Supplies what is needed to draw a panel button: its images, their scale and stretchable centre,
 * and the insets and corner radii. FORMA_1 and FORMA_2 share their measures apart from the default
 * scale, while FORMA_3 has its own images per state and place and its own preview values. The
 * place in a joined group decides which sides are open, and open sides lose their fill inset and
 * their rounding so that neighbours meet.
 */
import { type Insets, RETANGULO_ZERO, type Retangulo } from '../../foundation/geometria'
import { ImageHolder } from '../../foundation/ImageHolder'
import { Images } from '../../texts/Images'
import { TipoTexturaComCustom } from './TipoTexturaComCustom'

/** Where a panel button stands: alone, or at the left end, in the middle or at the right end of a joined group. */
export type LugarBotaoPC = 'NORMAL' | 'AGG_ESQ' | 'AGG_MEIO' | 'AGG_DIR'

/** Insets of the face's image and of its fill; the radius holds for the corners that the place leaves free. */
export interface AttrsFormaBotaoPC {
  /**
   * Negative values let the image reach beyond the button's box, as FORMA_3 uses them.
   */
  readonly paddingForma: Insets
  readonly paddingPreenchimento: Insets
  readonly raio: number
}

const insets = (left: number, top: number, right: number, bottom: number): Insets => ({ left, top, right, bottom })
/**
 * Neutral measures for a name outside the three built-in shapes, such as a custom one.
 */
const SEM_FORMA: AttrsFormaBotaoPC = { paddingForma: insets(0, 0, 0, 0), paddingPreenchimento: insets(0, 0, 0, 0), raio: 0 }

/** Shape of the push buttons on the panel. */
export class TipoFormaBotaoPC extends TipoTexturaComCustom {
  static readonly FORMA_1 = new TipoFormaBotaoPC('FORMA_1')
  static readonly FORMA_2 = new TipoFormaBotaoPC('FORMA_2')
  static readonly FORMA_3 = new TipoFormaBotaoPC('FORMA_3')
  static readonly values: readonly TipoFormaBotaoPC[] = [TipoFormaBotaoPC.FORMA_1, TipoFormaBotaoPC.FORMA_2, TipoFormaBotaoPC.FORMA_3]

  /**
   * Just FORMA_3 depends on isPressed. Its lists keep the same order in both states, alone, left
   * end, middle, so an index means the same place whether pressed or not.
   */
  protected override getImagensFixas(isPressed: boolean): readonly ImageHolder[] {
    switch (this.name) {
      case 'FORMA_1':
        return [Images.bgBtnPCSkinNormalSoltov5]
      case 'FORMA_2':
        return [Images.btnPCNormalSoltoForma2]
      case 'FORMA_3':
        return isPressed
          ? [Images.bgBtnPCSkinNormalPress, Images.bgBtnPCSkinAggEsqPress, Images.bgBtnPCSkinAggMeioPress]
          : [Images.btnPCNormalSoltoForma3_5, Images.btnPCAggEsqSoltoForma3_5, Images.btnPCAggMeioSoltoForma3_2]
      default:
        throw new RangeError(`FALTA FAZER CUSTOM, name: ${this.name}`)
    }
  }

  static lerFromJson(valor: unknown): TipoFormaBotaoPC | null {
    return TipoTexturaComCustom.lerTipoTexturaFromJsonV2(
      valor,
      TipoFormaBotaoPC.values,
      (nome, imagens) => new TipoFormaBotaoPC(nome, imagens),
    )
  }

  /**
   * A scale passed in counts just for FORMA_1 and FORMA_2, whose defaults are 4 and 5.5; the other
   * branches ignore it.
   */
  static getScaleCenterslice(
    forma: TipoFormaBotaoPC,
    { scale, isPreview = false }: { scale?: number; isPreview?: boolean } = {},
  ): { scale: number; centerSlice: Retangulo } {
    // Converts the slice with the very scale that is returned beside it, so the two must be used
    // together.
    const dividir = (r: Retangulo, s: number) => ({ scale: s, centerSlice: ImageHolder.transformarCenterSliceAsScale(r, s) })
    if (forma.name === 'FORMA_1' || forma.name === 'FORMA_2')
      return dividir({ left: 35, top: 35, right: 115, bottom: 106 }, scale ?? (forma.name === 'FORMA_1' ? 4 : 5.5))
    if (forma.name !== 'FORMA_3') return { scale: 1, centerSlice: RETANGULO_ZERO }
    if (isPreview) return dividir({ left: 60, top: 60, right: 136, bottom: 122 }, 8)
    // Outside a preview FORMA_3 takes both values from its own image, with scale 1 and an empty
    // slice if there is none.
    return { scale: forma.ih?.scale ?? 1, centerSlice: forma.ih?.centerSlice ?? RETANGULO_ZERO }
  }

  static getAttrs(forma: TipoFormaBotaoPC, lugar: LugarBotaoPC, isPreview = false): AttrsFormaBotaoPC {
    // A side is open where another button of the group adjoins it: the right end is open on its
    // left, the left end on its right, the middle on both.
    const abertoEsq = lugar === 'AGG_DIR' || lugar === 'AGG_MEIO'
    const abertoDir = lugar === 'AGG_ESQ' || lugar === 'AGG_MEIO'
    if (forma.name === 'FORMA_1' || forma.name === 'FORMA_2')
      return { paddingForma: insets(0, 0, 0, 0), paddingPreenchimento: insets(abertoEsq ? 0 : 3, 3, abertoDir ? 0 : 3, 3.2), raio: 6 }
    if (forma.name !== 'FORMA_3') return SEM_FORMA
    // FORMA_3 uses these side insets for its fill both in a preview and on the panel; just the top
    // and bottom differ.
    const esq = abertoEsq ? 0 : 0.7
    const dir = abertoDir ? 0 : 1
    if (isPreview)
      return {
        paddingForma: insets(abertoEsq ? 0 : -3, -2, lugar === 'AGG_ESQ' ? -1.5 : lugar === 'AGG_MEIO' ? 0 : -3, -5),
        paddingPreenchimento: insets(esq, lugar === 'NORMAL' ? 3 : 2.3, dir, 0),
        raio: 5,
      }
    return {
      paddingForma: insets(abertoEsq ? 0 : -6, -6.1, abertoDir ? 0.1 : -6, -7.2),
      paddingPreenchimento: insets(esq, 1.5, dir, 1.2),
      raio: 5,
    }
  }

  /** Radii of the corners, clockwise from the top left. */
  static getRaios(raio: number, lugar: LugarBotaoPC): [number, number, number, number] {
    // With a radius of 6, AGG_ESQ gives 6, 0, 0, 6, AGG_DIR gives 0, 6, 6, 0, and AGG_MEIO has no
    // rounded corner.
    const esq = lugar === 'NORMAL' || lugar === 'AGG_ESQ' ? raio : 0
    const dir = lugar === 'NORMAL' || lugar === 'AGG_DIR' ? raio : 0
    return [esq, dir, dir, esq]
  }
}
