/*
 * Holds the exercises as plain data: two lists of finger figures and one list of arpeggio chords.
 * The figure strings have the form that lerFigura parses, and the optional fields tell how a
 * figure is moved and how it comes down again. In the chord list each major chord is followed by
 * its relative minor, and each pair lies a fourth above the one before: C and Am, then F and Dm.
 * Tonics are spelled with sharps because Tonica knows no flats; the flat name appears only in the
 * text beside them.
 */
import { TipoRegiaoNotasJuntas } from '../../../keyboard/TipoRegiaoNotasJuntas'
import type { Tonica } from '../notas'

/** A figure for the right hand as "note:finger"; "C+1" lies an octave higher. The left hand plays the same keys with its own fingers. */
export interface FiguraExercicio {
  /**
   * Notes are separated by exactly one space, and a finger is a digit from 1 to 5. Without an
   * octave mark a note lies in the octave of C4, so "C:1" is key −20, "C+1:4" is key −8 and
   * "B-1:2" is key −21. Anything else throws when the figure is read.
   */
  readonly notas: string
  /** The way down, where it is not the figure turned upside down. */
  readonly descendo?: string
  /** Turned upside down, the notes keep their fingers. */
  readonly manterDedos?: boolean
  /** White keys, or semitones, from one position to the next. */
  readonly passo?: number
  /**
   * Decides the unit of passo. A step of 2 takes C4 to E4 in white keys but to D4 in semitones. A
   * figure with sharps needs semitones, since a black key has no place among the white ones.
   */
  readonly isCromatico?: boolean
}

// biome-ignore-start format: tables, one row a line
export const FIGURAS_MODULO_1: readonly FiguraExercicio[] = [
  { notas: 'C:1 E:2 F:3 G:4 A:5 G:4 F:3 E:2' },
  { notas: 'C:1 E:2 A:5 G:4 F:3 G:4 F:3 E:2' },
  { notas: 'C:1 E:2 A:5 G:4 F:3 E:2 F:3 G:4' },
  { notas: 'C:1 D:2 C:1 E:2 A:5 G:4 F:3 E:2' },
  { notas: 'C:1 A:5 G:4 A:5 F:3 G:4 E:2 F:3' },
  { notas: 'C:1 A:5 G:4 A:5 F:3 A:5 E:2 A:5' },
  { notas: 'C:1 E:3 D:2 F:5 E:3 G:5 F:3 E:2' },
  { notas: 'C:1 E:2 G:4 A:5 F:3 G:4 E:2 F:3' },
  { notas: 'C:1 E:2 F:3 E:2 G:4 F:3 A:5 G:4' },
  { notas: 'C:1 A:5 G:4 F:3 E:2 F:3 E:2 F:3' },
  { notas: 'C:1 E:2 A:5 G:4 A:5 G:4 F:3 G:4' },
  { notas: 'A:5 C:1 E:3 D:2 C:1 D:2 E:3 C:1' },
  { notas: 'E:3 C:1 F:4 D:2 G:5 E:3 F:4 G:5' },
  { notas: 'C:1 D:2 F:4 E:3 F:4 E:3 G:5 F:4' },
  { notas: 'C:1 E:3 D:2 F:4 E:3 G:5 F:3 A:5' },
  { notas: 'C:1 E:3 D:2 E:3 A:5 G:4 F:3 G:4' },
  { notas: 'C:1 E:2 A:4 G:3 B:5 A:4 G:3 A:4' },
  { notas: 'C:1 D:2 F:4 E:3 G:5 F:4 D:2 E:3' },
  { notas: 'C:1 A:5 F:3 G:4 A:5 F:3 E:2 G:4' },
  { notas: 'E:1 G:2 C+1:4 E+1:5 C+1:4 B:3 C+1:4 A:2' },
]

/**
 * These rows differ in length and use the optional fields. descendo is needed where the thumb
 * passes under: "C:1 D:2 E:3 F:1" mirrored with its fingers kept would come down as F:1 E:2 D:3
 * C:1, while the written way down leaves 3 on E and 2 on D. The chromatic row also spells out its
 * descent, because mirroring works on white keys only.
 */
export const FIGURAS_MODULO_2: readonly FiguraExercicio[] = [
  { notas: 'C:1 D:2 E:3 D:2 C:1 E:2 F:3 G:4 A:5 G:4 F:3 G:4 A:5 G:4 F:3 E:2' },
  { notas: 'C:1 E:3 D:2 E:3 C:1 E:2 F:3 G:4 A:5 F:3 G:4 F:3 A:5 G:4 F:3 E:2' },
  { notas: 'C:1 D:2 E:3 D:2 C:1 D:2 E:3 D:2 C:1 A:5 G:4 F:3 E:2 F:3 G:4 F:3' },
  { notas: 'E:3 D:2 E:3 C:1 E:3 D:2 E:3 C:1 E:3 D:2 E:3 C:1 A:5 F:3 G:4 E:2 F:3 E:2 F:3 D:1' },
  { notas: 'C:1 D:2 E:3 C:1 D:2 E:3 F:4 D:2 E:3 F:4 G:5 F:4 E:3 G:5 F:4 E:3' },
  { notas: 'E:2 F:4 G:5 E:3 D:2 E:3 F:4 D:2 C:1 D:2 E:3 C:1 A:5 G:4 A:5 G:4' },
  { notas: 'E:3 F:4 D:2 E:3 C:1 E:2 F:3 G:4 A:5 G:4 A:5 G:4 A:5 G:4 F:3 E:2' },
  { notas: 'C:1 E:3 D:2 E:3 C:1 E:3 D:2 E:3 C:1 A:5 G:4 A:5 F:3 G:4 E:2 F:3' },
  { notas: 'C:1 D:2 C:1 E:3 D:2 E:3 D:2 F:4 E:3 F:4 E:3 G:5 F:4 G:5 F:4 G:5' },
  { notas: 'C:1 D:2 C:1 D:2 C:1 D:2 C:1 E:2 A:5 G:4 A:5 G:4 A:5 G:4 A:5 F:3' },
  { notas: 'E:1 E+1:5 D+1:4 E+1:5 C+1:3 E+1:5 B:2 E+1:5 A:1 E+1:5 G:1 E+1:5' },
  { notas: 'C:1 B-1:2 C:1 D:2 E:1 F:2', manterDedos: true, passo: 2 },
  { notas: 'C:1 D:2 E:3 F:1 E:3 D:2', descendo: 'F:1 E:3 D:2 C:1 D:2 E:3' },
  { notas: 'C:1 D:2 E:3 F:4 G:1 F:4 E:3 D:2', descendo: 'G:1 F:4 E:3 D:2 C:1 D:2 E:3 F:4' },
  { notas: 'C:1 D:2 C:1 D:2 E:3 F:4 G:5 A:1 G:5 F:4 E:3 D:2', descendo: 'A:1 G:5 A:1 G:5 F:4 E:3 D:2 C:1 D:2 E:3 F:4 G:5' },
  { notas: 'C:1 E:4 D:3 C:2', descendo: 'E:1 C:2 D:3 E:4' },
  { notas: 'C:1 D:2 E:3 F:1 G:2 A:3 B:4 C+1:5', descendo: 'C+1:5 B:4 A:3 G:2 F:1 E:3 D:2 C:1' },
  { notas: 'C:3 C:2 C:1', manterDedos: true },
  {
    notas: 'C:1 C#:3 D:1 D#:3 E:1 F:2 F#:3 G:1 G#:3 A:1 A#:3 B:1 C+1:2',
    descendo: 'C+1:2 B:1 A#:3 A:1 G#:3 G:1 F#:3 F:2 E:1 D#:3 D:1 C#:3 C:1',
    manterDedos: true,
    passo: 12,
    isCromatico: true,
  },
  { notas: 'C:1 D:2 D:2 E:3 E:3 F:4 F:4 G:5', descendo: 'G:5 F:4 F:4 E:3 E:3 D:2 D:2 C:1' },
]

/** Chords of the arpeggios, around the circle of fifths, with the names that the exercises go by. */
export const ACORDES_MODULO_3: readonly (readonly [tonica: Tonica, tipo: TipoRegiaoNotasJuntas, nome: string])[] = [
  ['C', TipoRegiaoNotasJuntas.MAIOR, 'C'],
  ['A', TipoRegiaoNotasJuntas.MENOR, 'Am'],
  ['F', TipoRegiaoNotasJuntas.MAIOR, 'F'],
  ['D', TipoRegiaoNotasJuntas.MENOR, 'Dm'],
  ['A#', TipoRegiaoNotasJuntas.MAIOR, 'A#(Bb)'],
  ['G', TipoRegiaoNotasJuntas.MENOR, 'Gm'],
  ['D#', TipoRegiaoNotasJuntas.MAIOR, 'D#(Eb)'],
  ['C', TipoRegiaoNotasJuntas.MENOR, 'Cm'],
  ['G#', TipoRegiaoNotasJuntas.MAIOR, 'G#(Ab)'],
  ['F', TipoRegiaoNotasJuntas.MENOR, 'Fm'],
  ['C#', TipoRegiaoNotasJuntas.MAIOR, 'C#(Db)'],
  ['A#', TipoRegiaoNotasJuntas.MENOR, 'A#m(Bbm)'],
  ['F#', TipoRegiaoNotasJuntas.MAIOR, 'F#(Gb)'],
  ['D#', TipoRegiaoNotasJuntas.MENOR, 'D#m(Ebm)'],
  ['B', TipoRegiaoNotasJuntas.MAIOR, 'B'],
  ['G#', TipoRegiaoNotasJuntas.MENOR, 'G#m(Abm)'],
  ['E', TipoRegiaoNotasJuntas.MAIOR, 'E'],
  ['C#', TipoRegiaoNotasJuntas.MENOR, 'C#m(Dbm)'],
  ['A', TipoRegiaoNotasJuntas.MAIOR, 'A'],
  ['F#', TipoRegiaoNotasJuntas.MENOR, 'F#m'],
  ['D', TipoRegiaoNotasJuntas.MAIOR, 'D'],
  ['B', TipoRegiaoNotasJuntas.MENOR, 'Bm'],
  ['G', TipoRegiaoNotasJuntas.MAIOR, 'G'],
  ['E', TipoRegiaoNotasJuntas.MENOR, 'Em'],
]
// biome-ignore-end format: tables, one row a line
