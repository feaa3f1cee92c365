import type { NumeroTecla } from '../../foundation/unidades'
import { notaStrDaTecla } from './notas'

/** One note of a lesson: its key, its finger, and the notes that start together with it. Recorded notes carry it along. */
export interface NotaGeradora {
  readonly numeroBotao: NumeroTecla
  /** 1 is the thumb. */
  readonly numDedo: number
  readonly notaStr: string
  /** Place among the notes that start together. Only the first of them ticks. */
  readonly idxDueto: number
  /** A mark between octaves follows this note where the cell is written out. */
  readonly isUltNotaOitava: boolean
  /** All notes that start together, this one among them. */
  readonly lNotasDueto: readonly NotaGeradora[]
}

/** Notes that start together. */
export type Passo = readonly NotaGeradora[]

/** Steps one beat apart: the figure that a lesson repeats, and what the demonstration writes out at a time. */
export type Celula = readonly Passo[]

export type TeclaEDedo = readonly [numero: NumeroTecla, dedo: number]

export function criarPasso(notas: readonly TeclaEDedo[], { isUltNotaOitava = false }: { isUltNotaOitava?: boolean } = {}): Passo {
  const passo: NotaGeradora[] = []
  notas.forEach(([numeroBotao, numDedo], idxDueto) => {
    passo.push({ numeroBotao, numDedo, notaStr: notaStrDaTecla(numeroBotao), idxDueto, isUltNotaOitava, lNotasDueto: passo })
  })
  return passo
}

const notasDe = (passo: Passo): TeclaEDedo[] => passo.map(({ numeroBotao, numDedo }) => [numeroBotao, numDedo])

/** Last step first. The marks between octaves stay at their places. */
export function inverterCelula(celula: Celula): Celula {
  return celula.map((passo, i) => criarPasso(notasDe(celula[celula.length - 1 - i] ?? []), { isUltNotaOitava: passo[0]?.isUltNotaOitava }))
}

/** Every note on another key, or with another finger. */
export function mudarNotas(celula: Celula, mudar: (nota: NotaGeradora) => TeclaEDedo): Celula {
  return celula.map(passo => criarPasso(passo.map(mudar), { isUltNotaOitava: passo[0]?.isUltNotaOitava }))
}
