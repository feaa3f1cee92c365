/*
 * Holds the look of the inner panel together with its inset and border width, which follow from
 * the panel's shape unless given. Reading from JSON keeps the stored inset, while cloning drops it
 * and asks the shape again. Of the fields declared here, the inset is the one that may be changed
 * after construction.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import { isTelaCelular } from '../foundation/dispositivo'
import type { Insets } from '../foundation/geometria'
import { type ImageHolder, retanguloParaTexto } from '../foundation/ImageHolder'
import { edgeInsetsFromJson, exigir, lerReal } from './codecsSkin'
import { BgBaixariaFormaInnerTipoTextura } from './formas/BgBaixariaFormaInnerTipoTextura'
import { type CamposSkin, lerCamposSkin, NAO_COPIADO, Skin } from './Skin'

export interface CamposBgBaixariaInnerSkin extends CamposSkin {
  tipoForma: BgBaixariaFormaInnerTipoTextura
  /** Instead of the inset that the shape has on this screen. */
  ltrbFormaInner?: Insets
  forcarRemoverCenterSlice?: boolean | null
  alphaTextura?: number | null
  /**
   * Null or missing means the width that the shape defines; 0 is kept as a real width.
   */
  larguraBorda?: number | null
}

/** The panel set into an accordion's bass side. On the piano's plate it only says where side badges are centred. */
export class BgBaixariaInnerSkin extends Skin {
  readonly tipoForma: BgBaixariaFormaInnerTipoTextura
  /** Space between the body's edges and the panel. */
  ltrbFormaInner: Insets
  readonly forcarRemoverCenterSlice: boolean | null
  readonly alphaTextura: number | null
  readonly larguraBorda: number

  constructor(c: CamposBgBaixariaInnerSkin) {
    // A missing alignment becomes the left centre; an explicit null is passed on.
    super({ ...c, alignment: c.alignment === undefined ? { x: -1, y: 0 } : c.alignment })
    this.tipoForma = c.tipoForma
    this.ltrbFormaInner = c.ltrbFormaInner ?? BgBaixariaInnerSkin.insetDaForma(c.tipoForma)
    this.forcarRemoverCenterSlice = c.forcarRemoverCenterSlice ?? null
    this.alphaTextura = c.alphaTextura ?? null
    this.larguraBorda = c.larguraBorda ?? BgBaixariaFormaInnerTipoTextura.getLarguraBordaSkinPredef(c.tipoForma)
  }

  /**
   * The shape may leave out the right or bottom inset, which then counts as 0. Left and top are
   * taken as they come.
   */
  static insetDaForma(forma: BgBaixariaFormaInnerTipoTextura): Insets {
    const { l, t, r, b } = BgBaixariaFormaInnerTipoTextura.getLTRBFormaInner(forma)
    return { left: l, top: t, right: r ?? 0, bottom: b ?? 0 }
  }

  static override fromJson(json: ObjetoJson): BgBaixariaInnerSkin {
    // The stored border width is used on phone screens. Elsewhere it is read as null, so the
    // constructor falls back on the shape's width.
    return new BgBaixariaInnerSkin({
      tipoForma: exigir(BgBaixariaFormaInnerTipoTextura.lerFromJson(json.tipoForma), 'tipoForma'),
      ltrbFormaInner: exigir(edgeInsetsFromJson(json.ltrbFormaInner), 'ltrbFormaInner'),
      alphaTextura: lerReal(json.alphaTextura),
      larguraBorda: isTelaCelular() ? lerReal(json.larguraBorda) : null,
      ...lerCamposSkin(json),
    })
  }

  override toJson(): Record<string, unknown> {
    const { alphaTextura, larguraBorda } = this
    return {
      ...super.toJson(),
      tipoForma: this.tipoForma.toJson(),
      ltrbFormaInner: retanguloParaTexto(this.ltrbFormaInner),
      alphaTextura,
      larguraBorda,
    }
  }

  /** The copy takes the inset that its shape has on this screen. */
  clonar(): BgBaixariaInnerSkin {
    // The undefined inset must come after the spread of `this`: it hides the old value and makes
    // the constructor call `insetDaForma`. Border width and texture alpha aren't reset in the list
    // below.
    return new BgBaixariaInnerSkin({
      ...this,
      ...NAO_COPIADO,
      ltrbFormaInner: undefined,
      forcarRemoverCenterSlice: null,
      idxListTextura: null,
      gradSunburstInfo: null,
    })
  }

  /**
   * The shape has images of its own, beyond those of the base skin.
   */
  override getTodasImagens(): ImageHolder[] {
    return [...super.getTodasImagens(), ...this.tipoForma.lIh]
  }
}
