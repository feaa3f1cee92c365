import type { Segundos } from '../foundation/unidades'
import type { TipoEfeitoSonoroMetronomo } from './TipoEfeitoSonoroMetronomo'

/** Everything that decides how a bar of clicks sounds. */
export interface ParamsMetronomo {
  readonly tipoEfeito: TipoEfeitoSonoroMetronomo
  readonly bpm: number
  /** Beats a bar. */
  readonly tempo: number
  /** Clicks a beat. */
  readonly subdivisao: number
}

/** 0: first click of the bar, 1: first click of another beat, 2: between beats. */
export type TipoTempo = 0 | 1 | 2

/** Times are computed from a click's number, never added up: nothing drifts away from the beat. */
export const duracaoClique = ({ bpm, subdivisao }: ParamsMetronomo): Segundos => 60 / bpm / subdivisao

export const numCliquesCompasso = ({ tempo, subdivisao }: ParamsMetronomo): number => tempo * subdivisao

/** @param n the click's number since the start */
export function getTipoTempo(n: number, params: ParamsMetronomo): TipoTempo {
  if (n % params.subdivisao !== 0) return 2
  return n % numCliquesCompasso(params) === 0 ? 0 : 1
}

/** How far the clicks may run away from the beat: half a millisecond in four minutes. */
const ERRO_MAXIMO = 2e-6

export interface VoltaMetronomo {
  readonly numCliques: number
  readonly quadros: number
}

/**
 * The bars that repeat as one. A single bar seldom lasts a whole number of frames, and rounding it would add up with every repetition;
 * a few bars together fit nearly exactly.
 * @param minimo no shorter than this: the longest click must have rung out within one round
 */
export function medirVolta(params: ParamsMetronomo, taxa: number, minimo: Segundos): VoltaMetronomo {
  const porCompasso = numCliquesCompasso(params)
  const quadrosCompasso = porCompasso * duracaoClique(params) * taxa
  for (let compassos = Math.max(1, Math.ceil((minimo * taxa) / quadrosCompasso)); ; compassos++) {
    const exatos = compassos * quadrosCompasso
    const quadros = Math.round(exatos)
    if (Math.abs(quadros - exatos) <= exatos * ERRO_MAXIMO) return { numCliques: compassos * porCompasso, quadros }
  }
}

/**
 * Mixes the clicks of one round: first as it sounds from silence, then as it goes on for ever, with the tails of the round before it.
 * @param cliques the three sounds by `TipoTempo`; none for the silent metronome
 */
export function mixarVolta(
  params: ParamsMetronomo,
  cliques: readonly Float32Array[],
  { numCliques, quadros }: VoltaMetronomo,
): Float32Array<ArrayBuffer> {
  const dados = new Float32Array(quadros * 2)
  for (let n = 0; n < numCliques; n++) {
    const clique = cliques[getTipoTempo(n, params)]
    const inicio = Math.round((n * quadros) / numCliques)
    clique?.forEach((x, i) => {
      const em = inicio + i
      if (em < quadros) dados[em] = (dados[em] ?? 0) + x
      const volta = quadros + (em % quadros)
      dados[volta] = (dados[volta] ?? 0) + x
    })
  }
  return dados
}
