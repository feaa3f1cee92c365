import type { Milissegundos, NumeroTecla } from '../foundation/unidades'
import { NotaRepeticaoHolder } from '../keyboard/NotaRepeticaoHolder'
import { CLASSES_DE_ALTURA } from '../keyboard/NotaUtil'
import type { AcordeTeclaDinamicaHolder } from './AcordeTeclaDinamicaHolder'

const DO_4: NumeroTecla = -20
/** Roots from here up stand an octave lower, so that all chords lie close together. */
const PRIMEIRA_RAIZ_BAIXA: NumeroTecla = -17

/** How a chord is played. */
export interface ToqueAcorde {
  readonly isCompacto: boolean
  readonly isGravesParaAgudos: boolean
  readonly msEntreNotas: Milissegundos
  /** A finger that slides in sounds the lowest note alone. */
  readonly isSoUmaNota: boolean
}

/** The key that a touch presses, and the notes that follow it. */
export interface VozesAcorde {
  readonly numero: NumeroTecla
  readonly repeticoes: readonly NotaRepeticaoHolder[]
}

export function getNumCelulas(isCompacto: boolean): number {
  return isCompacto ? 3 : 8
}

export function isCelulaBaixo(celula: number, isCompacto: boolean): boolean {
  return celula > (isCompacto ? 1 : 4)
}

function getNumBotaoByNotaTonalidade(nota: string): NumeroTecla {
  return DO_4 + (CLASSES_DE_ALTURA[nota] ?? 0)
}

/** Cells count from the top: chords from high to low, below them the root, its lower fifth and the deep root. */
export function calcularVozes(acorde: AcordeTeclaDinamicaHolder, celula: number, toque: ToqueAcorde): VozesAcorde {
  const { isCompacto, isGravesParaAgudos, msEntreNotas, isSoUmaNota } = toque
  const { regiao } = acorde.tipoAcorde
  const nota = getNumBotaoByNotaTonalidade(acorde.notaTonalidade)
  const raiz = nota >= PRIMEIRA_RAIZ_BAIXA ? nota - 12 : nota
  if (isCelulaBaixo(celula, isCompacto)) {
    const quinta = (regiao.intervalos[2] ?? 7) - 12
    return { numero: raiz + (isCompacto || celula === 5 ? 0 : celula === 6 ? quinta : -12), repeticoes: [] }
  }
  const inversao = regiao.getIntervalosComShift(6 - celula * (isCompacto ? 2 : 1))
  const notas = isSoUmaNota ? inversao.slice(0, 1) : isGravesParaAgudos ? inversao : inversao.toReversed()
  const [primeira = 0, ...demais] = notas
  const numero = raiz + primeira
  return {
    numero,
    repeticoes: demais.map((n, i) => new NotaRepeticaoHolder(n - primeira, (i + 1) * msEntreNotas, raiz + n)),
  }
}
