import { criarTabelaTextos } from './TabelaTextos'
import type { TextosDoIdioma } from './TextosDoIdioma'

/** Names of the rhythm styles. */
export const StringsEstilos = criarTabelaTextos<keyof TextosDoIdioma['estilos']>()
