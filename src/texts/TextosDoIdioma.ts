/*
 * Derives the shape of a language's finished texts from the keys of the four tables, so a key
 * added to a table becomes required here; the imports are types and load no table.
 */
import type { Redacao } from './LinhaTexto'
import type { estilos } from './tabelas/estilos'
import type { generos } from './tabelas/generos'
import type { texturas } from './tabelas/texturas'
import type { todas } from './tabelas/todas'

export type TextosProntos<K extends string> = Readonly<Record<K, Redacao>>

/** All texts of one edition in one language. */
export interface TextosDoIdioma {
  readonly strings: TextosProntos<keyof typeof todas>
  readonly estilos: TextosProntos<keyof typeof estilos>
  readonly generos: TextosProntos<keyof typeof generos>
  readonly texturas: TextosProntos<keyof typeof texturas>
}
