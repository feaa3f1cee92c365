import type { CatApp } from '../../foundation/CatApp'
import { type ObjetoJson, tryGet } from '../../foundation/colecoes'
import type { ImageHolder, ImageHolderJson } from '../../foundation/ImageHolder'
import { imagemSanfonaParaJson, lerImagemSanfona } from './arquivosSanfonas'
import { type ChaveImagemSkin, ImagesSkins } from './ImagesSkins'

export interface TexturaJson {
  name: string
  lIhTexturasCustom: ImageHolderJson[] | null
}

/** A named kind of texture or shape: one of the catalogue's constants, which are compared by identity, or a custom one with images of its own. */
export abstract class TipoTexturaComCustom {
  constructor(
    readonly name: string,
    readonly lIhTexturasCustom: readonly ImageHolder[] | null = null,
    /** The families of editions that offer it; null means all. */
    readonly lCatApp: readonly CatApp[] | null = null,
  ) {}

  /** The fixed images, when the kind brings none of its own. */
  protected abstract getImagensFixas(isPressed: boolean): readonly ImageHolder[]

  getListImgsStatic({ isPressed = false }: { isPressed?: boolean } = {}): readonly ImageHolder[] {
    return this.lIhTexturasCustom ?? this.getImagensFixas(isPressed)
  }
  get lIh(): readonly ImageHolder[] {
    return this.getListImgsStatic()
  }
  get getImgStatic(): ImageHolder | null {
    return this.lIh[0] ?? null
  }
  /** The first image. */
  get ih(): ImageHolder | null {
    return this.lIhTexturasCustom?.[0] ?? this.getImgStatic
  }
  /** The image at the index, the first without one, none past the end. */
  getImgComIdx(indice?: number | null): ImageHolder | null {
    return indice === null || indice === undefined ? this.ih : tryGet(this.lIh, indice)
  }

  toJson(): TexturaJson {
    return { name: this.name, lIhTexturasCustom: this.lIhTexturasCustom?.map(imagemSanfonaParaJson) ?? null }
  }
  toString(): string {
    return this.name
  }

  static getAllByAppCat<T extends TipoTexturaComCustom>(tipos: readonly T[], cat: CatApp): T[] {
    return tipos.filter(t => !t.lCatApp || t.lCatApp.includes(cat))
  }

  /** A stored kind: its name, or an object with the name and, for a custom kind, its images. */
  static lerTipoTexturaFromJsonV2<T extends TipoTexturaComCustom>(
    valor: unknown,
    predefinidos: readonly T[],
    criarCustom: (nome: string, imagens: ImageHolder[], json: ObjetoJson) => T,
  ): T | null {
    if (valor === null || valor === undefined || valor === '') return null
    if (typeof valor === 'string') {
      const achado = predefinidos.find(t => t.name === valor)
      if (!achado) throw new RangeError(`There is no texture or shape ${valor}`)
      return achado
    }
    if (typeof valor !== 'object' || Array.isArray(valor)) throw new TypeError('ERRO! TIPO NAO ENCONTRADO PRA SABER SE É PREDEF OU CUSTOM')
    const json = valor as ObjetoJson
    const nome = json.name
    const achado = predefinidos.find(t => t.name === nome)
    if (achado) return achado
    if (typeof nome !== 'string' || !Array.isArray(json.lIhTexturasCustom))
      throw new TypeError(`The custom texture or shape ${nome} has no images`)
    return criarCustom(
      nome,
      json.lIhTexturasCustom.map((i: ObjetoJson) => lerImagemSanfona(i)),
      json,
    )
  }
}

export function imagensDeChaves(chaves: readonly ChaveImagemSkin[]): ImageHolder[] {
  return chaves.map(c => ImagesSkins[c])
}
