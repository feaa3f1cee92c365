import type { Idioma, NomePasta } from './LinhaTexto'

/** A path below the asset folder; or one for phones and one from a shortest side of 600 on; or one a language. */
export type Arquivo =
  string | readonly [celular: string, tablet: string] | (Partial<Readonly<Record<Idioma, string>>> & { readonly en: string })

/** `escala`: image pixels per logical pixel. `fatia`: the part that stretches, in image pixels. */
export type VarianteImagem = readonly [
  arquivo: Arquivo,
  escala?: number | null,
  fatia?: readonly [esquerda: number, topo: number, direita: number, base: number],
]

export type ImagemPorPasta = Partial<Readonly<Record<NomePasta, VarianteImagem>>>

/** One picture: the same for every edition, or by asset folder. Null where the edition has none. */
export type LinhaImagem = VarianteImagem | ImagemPorPasta | null

export type TabelaDeImagens = Readonly<Record<string, LinhaImagem>>
