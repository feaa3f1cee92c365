import { criarTabelaTextos } from './TabelaTextos'
import type { TextosDoIdioma } from './TextosDoIdioma'

/** The texts of every screen, in the player's language. New ones go into a file of tabelas/. */
export const Strings = criarTabelaTextos<keyof TextosDoIdioma['strings']>()
