/*
 * Models a badge that is stored as JSON, either a stack of skins with an optional mask or a
 * central design chosen by texture and id. Its place has two sources: the catalogue in TipoTextura
 * for predefined textures, and otherwise four stored places, for real or preview on phone or
 * tablet. getLugar makes that choice for drawing, getAltura builds on it, and toJson repeats it
 * when saving. Copies are made by clonar, which recolours the layers and clears the badge's own
 * paint.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import { isTela7Mais } from '../foundation/dispositivo'
import type { ImageHolder } from '../foundation/ImageHolder'
import { LWHB } from '../foundation/LWHB'
import type { Cor } from '../foundation/unidades'
import { BgBaixariaBadgeSkin, type SuperficieBadge } from './BgBaixariaBadgeSkin'
import { exigir, lerEnum, lerFlag, lerInteiro, lerLista, lerObjeto, lerTexto } from './codecsSkin'
import { TipoDisposicaoCamadasBadge, TipoRepeticaoBadge } from './enumsSkin'
import { TipoTextura } from './formas/TipoTextura'
import { type CamposSkin, lerCamposSkin, Skin } from './Skin'
import { TipoBadgeCentralPianoKorvel } from './TipoBadgeCentralPianoKorvel'

/**
 * Input of the constructor. Beyond the base fields only the layers and the repetition are
 * required; the constructor fills in the rest.
 */
export interface CamposBadgeGenericoSkin extends CamposSkin {
  lSkinsCamadas: readonly Skin[]
  tipoRepeticaoBadge: TipoRepeticaoBadge
  tipoDisposicaoCamadas?: TipoDisposicaoCamadasBadge
  isCentralizadoLeftRightBordasAttr?: boolean
  maskSkin?: Skin | null
  idxMask?: number | null
  lwhbAccordionRealCelular?: LWHB | null
  lwhbAccordionRealTablet?: LWHB | null
  lwhbAccordionPreviewCelular?: LWHB | null
  lwhbAccordionPreviewTablet?: LWHB | null
  customRemoverCenterSliceMask?: boolean | null
  isEsq?: boolean | null
  id?: number
}

/** A badge of any design: layers that may be masked, mirrored or tiled, or one of the plate's central designs. */
export class BadgeGenericoSkin extends BgBaixariaBadgeSkin {
  /** Centred on the border beside the inner panel. */
  readonly isCentralizadoLeftRightBordasAttr: boolean
  /** From the bottom to the top. */
  readonly lSkinsCamadas: readonly Skin[]
  readonly maskSkin: Skin | null
  /** The layer that the mask cuts. */
  readonly idxMask: number | null
  /**
   * The four places can be reassigned, unlike the other fields. They have no effect on a
   * predefined badge, whose place comes from the catalogue.
   */
  lwhbAccordionRealCelular: LWHB | null
  lwhbAccordionRealTablet: LWHB | null
  lwhbAccordionPreviewCelular: LWHB | null
  lwhbAccordionPreviewTablet: LWHB | null
  readonly tipoRepeticaoBadge: TipoRepeticaoBadge
  readonly customRemoverCenterSliceMask: boolean | null
  /** False mirrors the badge; none doesn't. */
  readonly isEsq: boolean | null
  readonly tipoDisposicaoCamadas: TipoDisposicaoCamadasBadge
  /** Design of a central badge. */
  readonly id: number

  /**
   * Optional fields left out become null, not undefined, so JSON keeps their keys. The arrangement
   * falls back to 'STACK' and the id to 0.
   */
  constructor(c: CamposBadgeGenericoSkin) {
    super(c)
    this.isCentralizadoLeftRightBordasAttr = c.isCentralizadoLeftRightBordasAttr ?? false
    this.lSkinsCamadas = c.lSkinsCamadas
    this.maskSkin = c.maskSkin ?? null
    this.idxMask = c.idxMask ?? null
    this.lwhbAccordionRealCelular = c.lwhbAccordionRealCelular ?? null
    this.lwhbAccordionRealTablet = c.lwhbAccordionRealTablet ?? null
    this.lwhbAccordionPreviewCelular = c.lwhbAccordionPreviewCelular ?? null
    this.lwhbAccordionPreviewTablet = c.lwhbAccordionPreviewTablet ?? null
    this.tipoRepeticaoBadge = c.tipoRepeticaoBadge
    this.customRemoverCenterSliceMask = c.customRemoverCenterSliceMask ?? null
    this.isEsq = c.isEsq ?? null
    this.tipoDisposicaoCamadas = c.tipoDisposicaoCamadas ?? 'STACK'
    this.id = c.id ?? 0
  }

  override get nomeTipo(): string {
    return 'BadgeGenericoSkin'
  }

  /** Drawn by one of the plate's twelve designs. A layered badge stores an id too, so the drawing decides, not the id. */
  get tipoCentral(): TipoBadgeCentralPianoKorvel | null {
    // A layered badge with id 3 gives null here, because its texture isn't a central one; the id
    // is looked up only after that test.
    return TipoBadgeCentralPianoKorvel.isTexturaCentral(this.textura) ? TipoBadgeCentralPianoKorvel.getById(this.id) : null
  }

  /** The catalogue, not the record, says where the badge sits. */
  get isPredefinido(): boolean {
    // Compares names, so an equal texture held in another object counts too. A badge without a
    // texture isn't predefined.
    return TipoTextura.predefinidas.some(t => t.name === this.textura?.name)
  }

  get temBadgeNaLateralParaPlateAccordionPreview(): boolean {
    // Compares the texture object itself, not its name, and only with the designs marked as
    // speakers.
    return TipoBadgeCentralPianoKorvel.values.some(t => t.isSpeaker && t.textura === this.textura)
  }

  /**
   * Fields passed through exigir have to be in the record, while the others may be missing and
   * become null, or 0 for the id. Layers and mask are decoded by Skin.fromJson, with the layers
   * keeping their order, on which idxMask depends. The base fields are spread last and would win
   * over an equal key above.
   */
  static override fromJson(json: ObjetoJson): BadgeGenericoSkin {
    const lwhb = (chave: string) => LWHB.fromCompactStr(lerTexto(json[chave]))
    const mask = lerObjeto(json.maskSkin)
    return new BadgeGenericoSkin({
      isCentralizadoLeftRightBordasAttr: exigir(lerFlag(json.isCentralizadoLeftRightBordasAttr), 'isCentralizadoLeftRightBordasAttr'),
      lwhbAccordionRealCelular: lwhb('lwhbAccordionRealCelular'),
      lwhbAccordionRealTablet: lwhb('lwhbAccordionRealTablet'),
      lwhbAccordionPreviewCelular: lwhb('lwhbAccordionPreviewCelular'),
      lwhbAccordionPreviewTablet: lwhb('lwhbAccordionPreviewTablet'),
      isEsq: lerFlag(json.isEsq),
      id: lerInteiro(json.id) ?? 0,
      tipoRepeticaoBadge: exigir(lerEnum(TipoRepeticaoBadge, json.tipoRepeticaoBadge), 'tipoRepeticaoBadge'),
      tipoDisposicaoCamadas: exigir(lerEnum(TipoDisposicaoCamadasBadge, json.tipoDisposicaoCamadas), 'tipoDisposicaoCamadas'),
      idxMask: lerInteiro(json.idxMask),
      maskSkin: mask && Skin.fromJson(mask),
      lSkinsCamadas: exigir(lerLista(json.lSkinsCamadas), 'lSkinsCamadas').map(c => Skin.fromJson(exigir(lerObjeto(c), 'layer'))),
      customRemoverCenterSliceMask: lerFlag(json.customRemoverCenterSliceMask),
      ...lerCamposSkin(json),
    })
  }

  override toJson(): Record<string, unknown> {
    // Chooses the place to store: the catalogue's for a predefined badge, otherwise the badge's
    // own. The tablet flag is passed explicitly so that the record holds both sizes whatever the
    // device; saving on a phone still writes the tablet places.
    const lugar = (proprio: LWHB | null, isPreview: boolean, customIsTablet: boolean) =>
      LWHB.toCompactStr(
        this.isPredefinido && this.textura ? TipoTextura.getLWHBFormaBadgeStatic(this.textura, isPreview, { customIsTablet }) : proprio,
      )
    return {
      ...super.toJson(),
      isCentralizadoLeftRightBordasAttr: this.isCentralizadoLeftRightBordasAttr,
      lwhbAccordionRealCelular: lugar(this.lwhbAccordionRealCelular, false, false),
      lwhbAccordionRealTablet: lugar(this.lwhbAccordionRealTablet, false, true),
      lwhbAccordionPreviewCelular: lugar(this.lwhbAccordionPreviewCelular, true, false),
      lwhbAccordionPreviewTablet: lugar(this.lwhbAccordionPreviewTablet, true, true),
      isEsq: this.isEsq,
      id: this.id,
      tipoRepeticaoBadge: this.tipoRepeticaoBadge,
      tipoDisposicaoCamadas: this.tipoDisposicaoCamadas,
      idxMask: this.idxMask,
      maskSkin: this.maskSkin?.toJson() ?? null,
      lSkinsCamadas: this.lSkinsCamadas.map(c => c.toJson()),
      customRemoverCenterSliceMask: this.customRemoverCenterSliceMask,
    }
  }

  /** The n-th colour recolours the n-th layer. */
  override clonar({ lCores = [] }: { lCores?: readonly (Cor | null)[] } = {}): BadgeGenericoSkin {
    // The spread copies the instance's own fields, and the keys after it override them, so their
    // order matters. Colour, gradient, flip, scale and similar paint of the badge itself go back
    // to neutral, leaving the look to the layers. With three layers and one colour, the second and
    // third layers get undefined as their colour. The mask is not cloned: copy and original share
    // the same object.
    return new BadgeGenericoSkin({
      ...this,
      lSkinsCamadas: this.lSkinsCamadas.map((c, i) => c.clonarSkin({ cor: lCores[i] })),
      isLight: false,
      idxListTextura: null,
      cor: null,
      cor2: null,
      blendMode: null,
      boxFit: 'none',
      repeat: 'repeat',
      alignment: null,
      flipH: null,
      scale: null,
      usarColorFilterTint: false,
      scaleColorFilterTint: null,
      gradient: null,
      tipoGradiente: null,
      angle: null,
      gradSunburstInfo: null,
      marcaFGSkin: null,
    })
  }

  /** Where the badge sits on this screen; none when its record says nothing. */
  getLugar(isPreview: boolean, larguraPlate?: number): LWHB | null {
    // The catalogue comes first, even if the record holds places of its own. Only this branch uses
    // larguraPlate; the stored places ignore it.
    if (this.isPredefinido && this.textura) return TipoTextura.getLWHBFormaBadgeStatic(this.textura, isPreview, { larguraPlate })
    // The device picks the pair and isPreview the member: a preview on a phone takes
    // lwhbAccordionPreviewCelular.
    if (isTela7Mais()) return isPreview ? this.lwhbAccordionPreviewTablet : this.lwhbAccordionRealTablet
    return isPreview ? this.lwhbAccordionPreviewCelular : this.lwhbAccordionRealCelular
  }

  override getAltura(isPreview: boolean, { sonorizador }: { sonorizador?: SuperficieBadge } = {}): number {
    // A badge without a place counts as having height 0.
    const altura = this.getLugar(isPreview)?.h ?? 0
    // For a predefined badge 0 stands for the full height of the plate: with a plate 240 high the
    // result is 240. The caller must then pass sonorizador. Any other badge simply keeps its 0.
    return altura === 0 && this.isPredefinido ? exigir(sonorizador, 'plate').altura : altura
  }

  /**
   * Collects the badge's own images, then those of the layers from bottom to top, then the mask's.
   * Nothing is filtered, so an image used by two layers can come up twice.
   */
  override getTodasImagens(): ImageHolder[] {
    return [
      ...super.getTodasImagens(),
      ...this.lSkinsCamadas.flatMap(c => c.getTodasImagens()),
      ...(this.maskSkin?.getTodasImagens() ?? []),
    ]
  }
}
