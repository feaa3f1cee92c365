/*
 * Builds a strip from two sources: a drawing, whose image 0 gives the shape and image 1 the
 * stones, and a texture that fills the shape. `criar` derives the three layers from these, while
 * `fromJson` takes finished layers as they were stored. `clonar` reads the colours back from the
 * layers and goes through `criar` again, so a copy's layers are derived anew.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import type { ImageHolder } from '../foundation/ImageHolder'
import type { Cor } from '../foundation/unidades'
import { BgBaixariaBadgeSkin } from './BgBaixariaBadgeSkin'
import { exigir, lerFlag, lerObjeto, lerReal } from './codecsSkin'
import { TipoTextura } from './formas/TipoTextura'
import { type CamposSkin, lerCamposSkin, NAO_COPIADO, Skin } from './Skin'
import { lerTipoTexturaFromJsonV2, texturaParaTexto } from './texturaEmTexto'

/**
 * Finished layers, as the constructor stores them. `CamposDivider` holds the ingredients from
 * which `criar` makes them.
 */
interface Camadas {
  tipoTextura: TipoTextura
  formaSkin: Skin
  texturaSkin: Skin
  pedrasSkin: Skin | null
  isRepetir: boolean
  largFixa: number | null
}

/**
 * The texture and stone colours have no field of their own in the class: they live on in the
 * layers' `cor`.
 */
interface CamposDivider extends CamposSkin {
  tipoTextura: TipoTextura
  corTextura: Cor | null
  corPedras: Cor | null
  isRepetir?: boolean
  largFixa?: number | null
}

/** A strip along the bottom of an accordion's bass side: a texture cut by the drawing, with stones on top. */
export class BgBaixariaBadgeDividerBottomSkin extends BgBaixariaBadgeSkin {
  readonly tipoTextura: TipoTextura
  readonly formaSkin: Skin
  readonly texturaSkin: Skin
  readonly pedrasSkin: Skin | null
  /** Tiled instead of two mirrored halves. */
  readonly isRepetir: boolean
  readonly largFixa: number | null

  /**
   * Private, so that layers come from `criar` or from stored data and nowhere else.
   */
  private constructor(campos: CamposSkin, camadas: Camadas) {
    super(campos)
    this.tipoTextura = camadas.tipoTextura
    this.formaSkin = camadas.formaSkin
    this.texturaSkin = camadas.texturaSkin
    this.pedrasSkin = camadas.pedrasSkin
    this.isRepetir = camadas.isRepetir
    this.largFixa = camadas.largFixa
  }

  static criar(c: CamposDivider): BgBaixariaBadgeDividerBottomSkin {
    // The defaults stand in for undefined. `scale` serves the texture layer; the stones take
    // theirs from their own image.
    const { textura, alignment, boxFit, scale, isRepetir = false, largFixa = null } = c
    // A drawing without a second image has no stones, and the layer is then null. Where stones
    // exist, they are tiled sideways at their own size if `isRepetir` is set, and otherwise
    // stretched once over the strip.
    const ihPedras = textura?.getImgComIdx(1)
    return new BgBaixariaBadgeDividerBottomSkin(c, {
      tipoTextura: c.tipoTextura,
      formaSkin: new Skin({ textura, idxListTextura: 0, boxFit, alignment }),
      texturaSkin: new Skin({ textura: c.tipoTextura, cor: c.corTextura, scale, boxFit: 'none', alignment }),
      pedrasSkin: ihPedras
        ? new Skin({
            textura,
            idxListTextura: 1,
            cor: c.corPedras,
            scale: ihPedras.scale,
            usarColorFilterTint: true,
            scaleColorFilterTint: 1.3,
            boxFit: isRepetir ? 'none' : 'fill',
            repeat: isRepetir ? 'repeatX' : 'noRepeat',
            alignment,
          })
        : null,
      isRepetir,
      largFixa,
    })
  }

  /**
   * Must equal this class's key in the reader table of `BgBaixariaSkin`, or a stored strip would
   * be read back as no badge.
   */
  override get nomeTipo(): string {
    return 'BgBaixariaBadgeDividerBottomSkin'
  }

  /**
   * The layers aren't derived again here, so a change to the settings in `criar` doesn't reach
   * stored strips until they are cloned.
   */
  static override fromJson(json: ObjetoJson): BgBaixariaBadgeDividerBottomSkin {
    const pedras = lerObjeto(json.pedrasSkin)
    return new BgBaixariaBadgeDividerBottomSkin(lerCamposSkin(json), {
      tipoTextura: exigir(lerTipoTexturaFromJsonV2(json.tipoTextura, 'BADGE_BOTTOM'), 'tipoTextura'),
      formaSkin: Skin.fromJson(exigir(lerObjeto(json.formaSkin), 'formaSkin')),
      texturaSkin: Skin.fromJson(exigir(lerObjeto(json.texturaSkin), 'texturaSkin')),
      pedrasSkin: pedras && Skin.fromJson(pedras),
      isRepetir: exigir(lerFlag(json.isRepetir), 'isRepetir'),
      largFixa: lerReal(json.largFixa),
    })
  }

  override toJson(): Record<string, unknown> {
    return {
      ...super.toJson(),
      tipoTextura: texturaParaTexto(this.tipoTextura),
      formaSkin: this.formaSkin.toJson(),
      texturaSkin: this.texturaSkin.toJson(),
      pedrasSkin: this.pedrasSkin?.toJson() ?? null,
      isRepetir: this.isRepetir,
      largFixa: this.largFixa,
    }
  }

  /**
   * A colour comes from the argument, else from the present layer. The spread of `this` also
   * brings the old layers along, but `criar` builds new ones and the constructor takes those.
   */
  override clonar({ corPedras, corTextura }: { corPedras?: Cor; corTextura?: Cor } = {}): BgBaixariaBadgeDividerBottomSkin {
    return BgBaixariaBadgeDividerBottomSkin.criar({
      ...this,
      ...NAO_COPIADO,
      corPedras: corPedras ?? this.pedrasSkin?.cor ?? null,
      corTextura: corTextura ?? this.texturaSkin.cor,
      gradient: null,
      tipoGradiente: null,
      gradSunburstInfo: null,
    })
  }

  /**
   * The strip claims no height at the bottom of the body, in preview or not.
   */
  override getAltura(): number {
    return 0
  }

  /**
   * The texture's images are listed besides those of the layers; repeated images aren't removed
   * here.
   */
  override getTodasImagens(): ImageHolder[] {
    const partes = [this.formaSkin, this.pedrasSkin, this.texturaSkin]
    return [...super.getTodasImagens(), ...this.tipoTextura.lIh, ...partes.flatMap(p => p?.getTodasImagens() ?? [])]
  }

  /** A good start for the drawing that the player picked; none for drawings of another kind. */
  static instanciarAttrsBonsParaAcordeon(forma: TipoTextura): BgBaixariaBadgeDividerBottomSkin | null {
    // The whole number is captured and compared as text, so "BADGE_BOTTOM_TIPO_10" gives "10" and
    // isn't mistaken for type 1.
    const n = /^BADGE_BOTTOM_TIPO_(\d+)$/.exec(forma.name)?.[1]
    if (!n) return null
    // Type 2 is tiled from the left and its shape uses 'fill'; type 9 isn't tiled, has null
    // alignment and its shape uses 'fitHeight'.
    const isRepetir = ['2', '3', '5', '6', '8'].includes(n)
    return BgBaixariaBadgeDividerBottomSkin.criar({
      tipoTextura: TipoTextura.GLITTER_2,
      textura: forma,
      corPedras: 0xffffe698,
      corTextura: 0xffd8bd90,
      scale: 6,
      alignment: isRepetir ? { x: -1, y: 0 } : null,
      boxFit: n === '9' || n === '10' ? 'fitHeight' : 'fill',
      isRepetir,
    })
  }
}
