import { criarTabelaTextos } from './TabelaTextos'
import type { TextosDoIdioma } from './TextosDoIdioma'

/** Texture families and the standard theme. */
export const StringsTemas = criarTabelaTextos<keyof TextosDoIdioma['texturas']>()
