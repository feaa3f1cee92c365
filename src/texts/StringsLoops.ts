import { criarTabelaTextos } from './TabelaTextos'
import type { TextosDoIdioma } from './TextosDoIdioma'

/** Genres of the rhythm loops, and two of their categories. */
export const StringsLoops = criarTabelaTextos<keyof TextosDoIdioma['generos']>()
