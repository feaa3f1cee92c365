/*
 * Holds the scales on offer as semitone steps above a tonic and gives each its shown name. The
 * table's keys make both the type and the list, so a new scale starts there and getNomeUI then
 * fails to compile until it has a name.
 */
import { Strings } from '../../texts/Strings'

const TODAS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]

/** Semitones of each scale above its tonic. */
const INTERVALOS = {
  MAIOR_NATURAL: [0, 2, 4, 5, 7, 9, 11],
  MENOR_NATURAL: [0, 2, 3, 5, 7, 8, 10],
  MENOR_HARMONICA: [0, 2, 3, 5, 7, 8, 11],
  PENTATONICA_MAIOR: [0, 2, 4, 7, 9],
  PENTATONICA_MENOR: [0, 3, 5, 7, 10],
  CROMATICA: TODAS,
  BLUES_MAIOR: [0, 2, 3, 4, 7, 9],
  BLUES_MENOR: [0, 3, 5, 6, 7, 10],
  MENOR_MELODICA: [0, 2, 3, 5, 7, 9, 11],
} satisfies Readonly<Record<string, readonly number[]>>

type Escala = keyof typeof INTERVALOS

export type TipoEscala = Escala

/**
 * Keeps the table's order, which is a rule for callers: the scale wheel's row n stands for entry n
 * - 1, as its row 0 means no scale.
 */
export const TIPOS_ESCALA = Object.keys(INTERVALOS) as readonly Escala[]

export const TipoEscala = {
  getIntervalosSemitons: (escala: Escala): readonly number[] => INTERVALOS[escala],

  getNomeUI: (escala: Escala): string =>
    ({
      MAIOR_NATURAL: Strings.escalaMaiorNatual,
      MENOR_NATURAL: Strings.escalaMenorNatural,
      MENOR_HARMONICA: Strings.escalaMenorHarmonica,
      PENTATONICA_MAIOR: Strings.escalaPentatonicaMaior,
      PENTATONICA_MENOR: Strings.escalaPentatonicaMenor,
      CROMATICA: Strings.escalaCromatica,
      BLUES_MAIOR: Strings.escalaBluesMaior,
      BLUES_MENOR: Strings.escalaBluesMenor,
      MENOR_MELODICA: Strings.escalaMenorMelodica,
    })[escala],
}
