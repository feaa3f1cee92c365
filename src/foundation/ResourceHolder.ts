import { ImageHolder } from './ImageHolder'
import { TipoDirAssets } from './TipoDirAssets'
import type { TipoLinguagem } from './TipoLinguagem'

/** One variant of a resource. */
export class ResourceItem {
  constructor(
    readonly lang: TipoLinguagem,
    /** Shortest side of the screen from which the variant applies; −1 means any screen. */
    readonly swDp: number,
    readonly value: unknown,
  ) {}

  toString(): string {
    return `ResourceItem{lang: ${this.lang}, swDp: ${this.swDp}, value: ${this.value}}`
  }
}

export interface OpcoesVariante {
  lang?: TipoLinguagem
  swDp?: number
  tipoDirAssets?: TipoDirAssets
}

/** All variants of one resource: by asset folder, by language, then by shortest side (ascending). */
export class ResourceHolder {
  readonly variantes = new Map<TipoDirAssets, Map<TipoLinguagem, ResourceItem[]>>()

  /** Adds one variant and returns the holder, so that a table entry reads as one line. */
  add(value: unknown, { lang = 'EN', swDp = -1, tipoDirAssets = TipoDirAssets.GLOBAL }: OpcoesVariante = {}): this {
    if (value instanceof ImageHolder) value.path = `${tipoDirAssets.path}/${value.path}`
    let linguas = this.variantes.get(tipoDirAssets)
    if (!linguas) this.variantes.set(tipoDirAssets, (linguas = new Map()))
    let itens = linguas.get(lang)
    if (!itens) linguas.set(lang, (itens = []))
    // Behind its equals: of two variants for the same width the later one wins the backward search.
    let em = itens.length
    while (em > 0 && (itens[em - 1] as ResourceItem).swDp > swDp) em--
    itens.splice(em, 0, new ResourceItem(lang, swDp, value))
    return this
  }
}
