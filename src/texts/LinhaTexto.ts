import type { TipoDirAssets } from '../foundation/TipoDirAssets'

export type Idioma = 'en' | 'pt' | 'es' | 'hi' | 'bn'
export type NomePasta = Exclude<keyof typeof TipoDirAssets, 'prototype' | 'values'>

/**
 * One wording, or two: for phones, and for screens whose shortest side reaches 600.
 * `{labelPiano}` takes in another text, `{labelPiano|minusculas}` changes it on the way (see `MODOS` in resolverTextos.ts).
 */
export type Redacao = string | readonly [celular: string, tablet: string]

export type PorIdioma = Partial<Readonly<Record<Idioma, Redacao>>>

/**
 * One text with all its variants: by language, and by the asset folder of an edition or of a family of editions that has its own wording.
 * A language without a wording reads the English one. A wording alone holds for every language.
 */
export type LinhaTexto = Redacao | (PorIdioma & Partial<Readonly<Record<NomePasta, PorIdioma | Redacao>>>)

export type TabelaDeTextos = Readonly<Record<string, LinhaTexto>>
