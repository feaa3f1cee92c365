/*
 * Picks one built-in loop by asking the country checks in turn. They run at each call, not when
 * the module loads, so a country set later still counts.
 */
import { isBrasil, isColombia, isIndiaAsia, isMexico } from '../foundation/dispositivo'
import type { TipoCatLoopRitmo } from './TipoCatLoopRitmo'

export interface LoopDefault {
  readonly id: string
  /** The tempo at which it was recorded. */
  readonly bpm: number
  readonly cat: TipoCatLoopRitmo
  readonly nome: string
  readonly preVolFactor: number | null
}

/**
 * The first check that holds decides, so order matters if two could hold at once.
 */
const LOOPS: readonly (readonly [isPais: () => boolean, loop: LoopDefault])[] = [
  [isBrasil, { id: 'piseiro_baro_5_90bpm_2c', bpm: 90, cat: 'PISEIRO', nome: 'Piseiro Tradicional 1', preVolFactor: 2 }],
  [isMexico, { id: 'norteno_corrido_1_110bpm_1c', bpm: 110, cat: 'NORTENO', nome: 'Norteño Corrido 1', preVolFactor: null }],
  [isColombia, { id: 'vallenato_paseo_1_70bpm_1c', bpm: 70, cat: 'VALLENATO', nome: 'Vallenato Paseo 1', preVolFactor: null }],
  [isIndiaAsia, { id: 'bhajan_1_80bpm_1c', bpm: 80, cat: 'BHAJAN', nome: 'Bhajan 1', preVolFactor: null }],
]
const OUTROS: LoopDefault = { id: 'rock_1_160bpm_2c', bpm: 160, cat: 'ROCK', nome: 'Rock 1', preVolFactor: 2 }

/** The loop that a player finds first, by country. */
export function getLoopDefault(): LoopDefault {
  // Where no check holds, as for Argentina, `find` gives undefined and `OUTROS` steps in.
  return LOOPS.find(([isPais]) => isPais())?.[1] ?? OUTROS
}
