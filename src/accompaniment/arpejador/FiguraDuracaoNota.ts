/*
 * Turns a note figure and a tempo into the length of one arpeggiator step, and gives each figure
 * its display name. The table of quarter-note lengths is the source of the type, the list and the
 * calculation, so a new figure starts there and the compiler then asks for its name.
 */
import type { Segundos } from '../../foundation/unidades'
import { Strings } from '../../texts/Strings'

/**
 * Three notes share the time of two.
 */
const TERCINA = 2 / 3
const PONTO = 1.5

/** Note figures, and how many quarter notes each of them lasts. Settings store the member's name. */
const QUARTOS = {
  semiminima: 1,
  colcheia: 1 / 2,
  semicolcheia: 1 / 4,
  fusa: 1 / 8,
  semiminimaPontuada: PONTO,
  colcheiaPontuada: (1 / 2) * PONTO,
  semicolcheiaPontuada: (1 / 4) * PONTO,
  fusaPontuada: (1 / 8) * PONTO,
  tercinaSemiminima: TERCINA,
  tercinaColcheia: (1 / 2) * TERCINA,
  tercinaSemicolcheia: (1 / 4) * TERCINA,
}

type Figura = keyof typeof QUARTOS

export type FiguraDuracaoNota = Figura

/**
 * Keeps the order of the table, which is also the order in which the figures are offered for
 * choice.
 */
export const FIGURAS_DURACAO_NOTA = Object.keys(QUARTOS) as readonly Figura[]

export const FiguraDuracaoNota = {
  // Exact seconds, not rounded, so that no error adds up over many steps. A dotted eighth at 120
  // gives 60 / 120 * 0.75 = 0.375. The tempo must be above zero.
  getDuracao: (figura: Figura, bpm: number): Segundos => (60 / bpm) * QUARTOS[figura],

  getNomeUI: (figura: Figura): string =>
    ({
      semiminima: Strings.figuraMusicalSeminima,
      colcheia: Strings.figuraMusicalColcheia,
      semicolcheia: Strings.figuraMusicalSemicolcheia,
      fusa: Strings.figuraMusicalFusa,
      semiminimaPontuada: Strings.figuraMusicalSemiminimaPontuada,
      colcheiaPontuada: Strings.figuraMusicalcolcheiaPontuada,
      semicolcheiaPontuada: Strings.figuraMusicalsemicolcheiaPontuada,
      fusaPontuada: Strings.figuraMusicalfusaPontuada,
      tercinaSemiminima: Strings.figuraMusicaltercinaSemiminima,
      tercinaColcheia: Strings.figuraMusicaltercinaColcheia,
      tercinaSemicolcheia: Strings.figuraMusicaltercinaSemicolcheia,
    })[figura],
}
