import type { ObjetoJson } from '../foundation/colecoes'
import { resolveFromJson } from '../foundation/colecoes'
import type { Gradiente } from '../foundation/Gradiente'
import type { Alinhamento } from '../foundation/geometria'
import type { ImageHolder } from '../foundation/ImageHolder'
import type { Cor } from '../foundation/unidades'
import * as codecs from './codecsSkin'
import { BlendMode, BoxFit, ImageRepeat, TipoClip } from './enumsSkin'
import { TipoTextura } from './formas/TipoTextura'
import { GradSunburstInfo } from './GradSunburstInfo'
import { luminancia } from './luminancia'
import { TipoGradienteTextura } from './TipoGradienteTextura'

const { exigir, lerCor, lerEnum, lerFlag, lerInteiro, lerReal } = codecs

/** What every drawn part has. */
export interface CamposSkin {
  isLight?: boolean
  textura?: TipoTextura | null
  idxListTextura?: number | null
  cor?: Cor | null
  blendMode?: BlendMode | null
  boxFit?: BoxFit | null
  repeat?: ImageRepeat | null
  alignment?: Alinhamento | null
  flipH?: boolean | null
  flipV?: boolean | null
  scale?: number | null
  usarColorFilterTint?: boolean | null
  scaleColorFilterTint?: number | null
  gradient?: Gradiente | null
  tipoGradiente?: TipoGradienteTextura | null
  angle?: number | null
  gradSunburstInfo?: GradSunburstInfo | null
  marcaFGSkin?: MarcaSkin | null
  cor2?: Cor | null
  isThumbDialogMonte?: boolean
}

/** The look of one part of the instrument. A theme holds one for each part; every kind of part adds its own fields. */
export class Skin {
  /** The part is light: what is drawn over it may be black. */
  isLight: boolean
  /** None: colour or gradient alone. */
  textura: TipoTextura | null
  /** Which of the texture's images; none is the first. */
  idxListTextura: number | null
  /** The fill without a texture, else its tint. */
  cor: Cor | null
  /** How the colour tints the texture; multiply when none. */
  blendMode: BlendMode | null
  boxFit: BoxFit | null
  repeat: ImageRepeat
  alignment: Alinhamento | null
  flipH: boolean | null
  flipV: boolean | null
  /** Image pixels of the texture per logical pixel. */
  scale: number | null
  /** Tint by luminance instead of by blending. */
  usarColorFilterTint: boolean
  scaleColorFilterTint: number | null
  gradient: Gradiente | null
  tipoGradiente: TipoGradienteTextura | null
  /** Rotation of the texture in radians. */
  angle: number | null
  gradSunburstInfo: GradSunburstInfo | null
  marcaFGSkin: MarcaSkin | null
  cor2: Cor | null
  /** A thumbnail of the editor's gallery, drawn in a simpler way. Never stored. */
  isThumbDialogMonte: boolean

  constructor(c: CamposSkin = {}) {
    this.isLight = c.isLight ?? false
    this.textura = c.textura ?? null
    this.idxListTextura = c.idxListTextura ?? null
    this.cor = c.cor ?? null
    this.blendMode = c.blendMode ?? null
    this.boxFit = c.boxFit ?? null
    this.repeat = c.repeat ?? 'repeat'
    this.alignment = c.alignment ?? null
    this.flipH = c.flipH ?? null
    this.flipV = c.flipV ?? null
    this.scale = c.scale ?? null
    this.usarColorFilterTint = c.usarColorFilterTint ?? false
    this.scaleColorFilterTint = c.scaleColorFilterTint ?? null
    this.gradient = c.gradient ?? null
    this.tipoGradiente = c.tipoGradiente ?? null
    this.angle = c.angle ?? null
    this.gradSunburstInfo = c.gradSunburstInfo ?? null
    this.marcaFGSkin = c.marcaFGSkin ?? null
    this.cor2 = c.cor2 ?? null
    this.isThumbDialogMonte = c.isThumbDialogMonte ?? false
  }

  static readonly alignmentToJson = codecs.alignmentToJson
  static readonly alignmentFromJson = codecs.alignmentFromJson
  static readonly offsetToJson = codecs.offsetToJson
  static readonly rectFromJson = codecs.rectFromJson
  static readonly edgeInsetsFromJson = codecs.edgeInsetsFromJson
  static readonly listColorsToJson = codecs.listColorsToJson
  static readonly listColorsFromJson = codecs.listColorsFromJson
  static readonly gradientToJson = codecs.gradientToJson
  static readonly gradientFromJson = codecs.gradientFromJson

  static fromJson(json: ObjetoJson): Skin {
    return new Skin(lerCamposSkin(json))
  }

  toJson(): Record<string, unknown> {
    return {
      cor: this.cor,
      ...(this.cor2 === null ? null : { cor2: this.cor2 }),
      blendMode: this.blendMode,
      textura: this.textura?.toJson() ?? null,
      idxListTextura: this.idxListTextura,
      boxFit: this.boxFit,
      repeat: this.repeat,
      alignment: codecs.alignmentToJson(this.alignment),
      flipH: this.flipH,
      flipV: this.flipV,
      scale: this.scale,
      usarColorFilterTint: this.usarColorFilterTint,
      scaleColorFilterTint: this.scaleColorFilterTint,
      gradient: codecs.gradientToJson(this.gradient),
      tipoGradiente: this.tipoGradiente,
      gradSunburstInfo: this.gradSunburstInfo?.toJson() ?? null,
      marcaFGSkin: this.marcaFGSkin?.toJson() ?? null,
    }
  }

  clonarSkin({ blendMode, cor, textura }: Pick<CamposSkin, 'blendMode' | 'cor' | 'textura'> = {}): Skin {
    return new Skin({
      ...this,
      blendMode: blendMode ?? this.blendMode,
      cor: cor ?? this.cor,
      textura: textura ?? this.textura,
      marcaFGSkin: this.marcaFGSkin?.clonar({ tipoClip: this.marcaFGSkin.tipoClip }),
      angle: null,
      isThumbDialogMonte: false,
    })
  }

  /** Every image that drawing the part needs. */
  getTodasImagens(): ImageHolder[] {
    return [...(this.textura?.lIh ?? []), ...(this.marcaFGSkin?.getTodasImagens() ?? [])]
  }

  /** Gives the part another surface in place. */
  setAttrsTema(textura: TipoTextura | null, blendMode: BlendMode | null, scaleColorFilterTint: number | null, scale: number | null): void {
    this.textura = textura
    this.blendMode = blendMode
    this.scaleColorFilterTint = scaleColorFilterTint
    this.usarColorFilterTint = scaleColorFilterTint !== null
    if (scale !== null) this.scale = scale
  }

  /** Relative luminance, 0 to 1: it decides between dark and light lettering on the part. */
  calcularLuminanceCorSkin(): number {
    const cores = this.gradient?.colors
    const cor = cores?.[Math.floor(cores.length / 2)] ?? this.cor
    return cor === null ? 0 : luminancia(cor)
  }

  toString(): string {
    const campos = {
      isLight: this.isLight,
      textura: `${this.textura} (textura.name: ${this.textura?.name ?? null})`,
      idxListTextura: this.idxListTextura,
      cor: this.cor,
      cor2: this.cor2,
      blendMode: this.blendMode,
      boxFit: this.boxFit,
      repeat: this.repeat,
      alignment: codecs.alignmentToJson(this.alignment),
      flipH: this.flipH,
      flipV: this.flipV,
      scale: this.scale,
      usarColorFilterTint: this.usarColorFilterTint,
      scaleColorFilterTint: this.scaleColorFilterTint,
      gradient: this.gradient && JSON.stringify(this.gradient),
      angle: this.angle,
    }
    return `Skin{${Object.entries(campos)
      .map(([nome, valor]) => `${nome}: ${valor}`)
      .join(', ')}}`
  }
}

/** What the copy of a part never takes along. */
export const NAO_COPIADO = { flipH: null, flipV: null, cor2: null, marcaFGSkin: null, isThumbDialogMonte: false } as const

/** Reads what all records share. `isLight` and `angle` are never written, so a stored record has neither. */
export function lerCamposSkin(json: ObjetoJson): CamposSkin {
  return {
    isLight: lerFlag(json.isLight) ?? false,
    cor: lerCor(json.cor),
    cor2: lerCor(json.cor2),
    blendMode: lerEnum(BlendMode, json.blendMode),
    textura: TipoTextura.lerFromJson(json.textura),
    idxListTextura: lerInteiro(json.idxListTextura),
    boxFit: lerEnum(BoxFit, json.boxFit),
    repeat: exigir(lerEnum(ImageRepeat, json.repeat), 'repeat'),
    alignment: codecs.alignmentFromJson(json.alignment),
    flipH: lerFlag(json.flipH),
    flipV: lerFlag(json.flipV),
    scale: lerReal(json.scale),
    usarColorFilterTint: exigir(lerFlag(json.usarColorFilterTint), 'usarColorFilterTint'),
    scaleColorFilterTint: lerReal(json.scaleColorFilterTint),
    gradient: codecs.gradientFromJson(json.gradient),
    tipoGradiente: lerEnum(TipoGradienteTextura.values, json.tipoGradiente),
    angle: lerReal(json.angle),
    gradSunburstInfo: resolveFromJson(GradSunburstInfo, json.gradSunburstInfo, GradSunburstInfo.fromJson),
    marcaFGSkin: resolveFromJson(MarcaSkin, json.marcaFGSkin, MarcaSkin.fromJson),
  }
}

export interface CamposMarcaSkin extends CamposSkin {
  fractionalWidth: number
  fractionalHeight: number
  tipoClip: TipoClip | null
  aplicarGradAlphaBordas: boolean
}

/** An emblem laid over a part. It lives beside `Skin` because each holds the other. */
export class MarcaSkin extends Skin {
  /** Size as a fraction of the part. */
  fractionalWidth: number
  fractionalHeight: number
  tipoClip: TipoClip | null
  /** The edges fade out inside the clip. */
  aplicarGradAlphaBordas: boolean

  constructor(c: CamposMarcaSkin) {
    super(c)
    this.fractionalWidth = c.fractionalWidth
    this.fractionalHeight = c.fractionalHeight
    this.tipoClip = c.tipoClip
    this.aplicarGradAlphaBordas = c.aplicarGradAlphaBordas
  }

  static override fromJson(json: ObjetoJson): MarcaSkin {
    return new MarcaSkin({
      ...lerCamposSkin(json),
      fractionalWidth: lerReal(json.fractionalWidth) ?? 0.5,
      fractionalHeight: lerReal(json.fractionalHeight) ?? 0.5,
      tipoClip: lerEnum(TipoClip, json.tipoClip),
      aplicarGradAlphaBordas: lerFlag(json.aplicarGradAlphaBordas) ?? false,
    })
  }

  override toJson(): Record<string, unknown> {
    const { fractionalWidth, fractionalHeight, tipoClip, aplicarGradAlphaBordas } = this
    return { ...super.toJson(), fractionalWidth, fractionalHeight, tipoClip, aplicarGradAlphaBordas }
  }

  /** The clip is the one passed: callers hand on the mark's own. */
  clonar({
    fractionalHeight,
    fractionalWidth,
    tipoClip = null,
  }: Partial<Pick<CamposMarcaSkin, 'fractionalHeight' | 'fractionalWidth' | 'tipoClip'>> = {}): MarcaSkin {
    return new MarcaSkin({
      ...this,
      ...NAO_COPIADO,
      fractionalHeight: fractionalHeight ?? this.fractionalHeight,
      fractionalWidth: fractionalWidth ?? this.fractionalWidth,
      tipoClip,
      isLight: false,
      tipoGradiente: null,
    })
  }

  /** A copy with the measures that make the chosen picture look as on a real instrument. */
  clonarESetarAttrsAcordeonReal(): MarcaSkin {
    const copia = this.clonar()
    copia.aplicarGradAlphaBordas = false
    copia.boxFit = null
    copia.scale = null
    if (this.textura === TipoTextura.MARCA_BOTONEIRA_1)
      Object.assign(copia, { fractionalWidth: 0.5, fractionalHeight: 0.5, boxFit: 'fill', scale: 1 })
    if (this.textura === TipoTextura.MARCA_BOTONEIRA_2)
      Object.assign(copia, {
        tipoClip: 'OVAL',
        aplicarGradAlphaBordas: true,
        fractionalWidth: 0.95,
        fractionalHeight: 0.95,
        boxFit: 'none',
        scale: 2,
      })
    return copia
  }
}
