import { doubleParaTexto, textoParaDouble } from './doubleParaTexto'
import type { Retangulo, Tamanho } from './geometria'
import { medirImagem } from './medirImagem'

export interface OpcoesImageHolder {
  bytes?: Uint8Array | null
  centerSlice?: Retangulo | null
  concatenarPastaImagesDefault?: boolean
  isAsset?: boolean
  isFromFirebase?: boolean
  isLoadingBytes?: boolean
  isMemoria?: boolean
  scale?: number
  transfomarCenterSliceComScale?: boolean
}

/** The stored form of an image reference. */
export interface ImageHolderJson {
  path: string
  scale?: number
  centerSlice?: string
  isAsset?: true
  isFromFirebase?: true
  isMemoria?: true
}

/**
 * The one way to refer to an image: a packaged file, a player's file, bytes in memory or a file of the download host.
 * `centerSlice` is the part that stretches, in logical pixels (image pixels divided by `scale`).
 */
export class ImageHolder {
  path: string
  /** Image pixels per logical pixel. */
  scale: number | null
  centerSlice: Retangulo | null
  /** The encoded image of a memory image. */
  bytes: Uint8Array | null = null
  /** Pixel size, once measured. */
  size: Tamanho | null = null
  isAsset = true
  isLoadingBytes = false
  isMemoria = false
  isFromFirebase = false

  /** A packaged image below the asset folder's "images/"; the slice is given in image pixels. */
  constructor(path: string, scale: number | null = null, centerSlice: Retangulo | null = null) {
    this.path = `images/${path}`
    this.scale = scale
    this.centerSlice = centerSlice && ImageHolder.transformarCenterSliceAsScale(centerSlice, scale ?? 1)
  }

  static v3(
    path: string,
    {
      bytes = null,
      centerSlice = null,
      concatenarPastaImagesDefault = true,
      isAsset = true,
      isFromFirebase = false,
      isLoadingBytes = false,
      isMemoria = false,
      scale = 1,
      transfomarCenterSliceComScale = true,
    }: OpcoesImageHolder = {},
  ): ImageHolder {
    const holder = new ImageHolder('', scale)
    holder.path = !isFromFirebase && concatenarPastaImagesDefault ? `images/${path}` : path
    if (centerSlice)
      holder.centerSlice = transfomarCenterSliceComScale
        ? ImageHolder.transformarCenterSliceAsScale(centerSlice, scale)
        : { ...centerSlice }
    holder.bytes = bytes
    holder.isAsset = isAsset
    holder.isFromFirebase = isFromFirebase
    holder.isLoadingBytes = isLoadingBytes
    holder.isMemoria = isMemoria
    return holder
  }

  /** What the image table gives when the edition has no such image: nothing is drawn. */
  static readonly EMPTY: ImageHolder = new ImageHolder('')

  static transformarCenterSliceAsScale(r: Retangulo, scale: number): Retangulo {
    const f = 1 / scale
    return { left: r.left * f, top: r.top * f, right: r.right * f, bottom: r.bottom * f }
  }

  static fromJson(json: Readonly<Record<string, unknown>>): ImageHolder {
    const { path, scale, centerSlice } = json
    if (typeof path !== 'string') throw new TypeError('An image reference needs a path')
    if (scale !== undefined && scale !== null && typeof scale !== 'number') throw new TypeError(`Image scale is not a number: ${scale}`)
    const holder = new ImageHolder('', scale ?? null)
    holder.path = path
    holder.centerSlice = typeof centerSlice === 'string' ? retanguloDeTexto(centerSlice) : null
    holder.isAsset = json.isAsset === true
    holder.isFromFirebase = json.isFromFirebase === true
    holder.isMemoria = json.isMemoria === true
    return holder
  }

  toJson(): ImageHolderJson {
    const json: ImageHolderJson = { path: this.path }
    if (this.scale !== null) json.scale = this.scale
    if (this.centerSlice) json.centerSlice = retanguloParaTexto(this.centerSlice)
    if (this.isAsset) json.isAsset = true
    if (this.isFromFirebase) json.isFromFirebase = true
    if (this.isMemoria) json.isMemoria = true
    return json
  }

  /** The size in image pixels; measured once. Fails when the image cannot be decoded. */
  async getSize(): Promise<Tamanho> {
    return (this.size ??= await medirImagem(this.path, this.bytes, this.isAsset))
  }

  /** Lets go of the encoded bytes; the reference itself stays usable. */
  dispose(): void {
    this.bytes = null
    this.size = null
  }

  toString(): string {
    const slice = this.centerSlice && retanguloParaTexto(this.centerSlice)
    return `ImageHolder{path: ${this.path}, scale: ${this.scale}, centerSlice: ${slice}, bytes: ${this.bytes?.length ?? null}, isMemoria: ${this.isMemoria}, isLoadingBytes: ${this.isLoadingBytes}}`
  }
}

/** Left, top, right and bottom joined by "_", as stored records write a rectangle. */
export function retanguloParaTexto(r: Retangulo): string {
  return [r.left, r.top, r.right, r.bottom].map(doubleParaTexto).join('_')
}

export function retanguloDeTexto(texto: string): Retangulo {
  const partes = texto.split('_')
  if (partes.length < 4) throw new SyntaxError(`Invalid rectangle: ${texto}`)
  const [left = 0, top = 0, right = 0, bottom = 0] = partes.slice(0, 4).map(textoParaDouble)
  return { left, top, right, bottom }
}
