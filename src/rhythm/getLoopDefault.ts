import { isBrasil, isColombia, isIndiaAsia, isMexico } from '../foundation/dispositivo'

const LOOPS: readonly (readonly [isPais: () => boolean, id: string, bpm: number])[] = [
  [isBrasil, 'piseiro_baro_5_90bpm_2c', 90],
  [isMexico, 'norteno_corrido_1_110bpm_1c', 110],
  [isColombia, 'vallenato_paseo_1_70bpm_1c', 70],
  [isIndiaAsia, 'bhajan_1_80bpm_1c', 80],
  [() => true, 'rock_1_160bpm_2c', 160],
]

/** The loop that a player finds first, by country, and the tempo at which it was recorded. */
export function getLoopDefault(): { readonly id: string; readonly bpm: number } {
  const [, id, bpm] = LOOPS.find(([isPais]) => isPais()) as (typeof LOOPS)[number]
  return { id, bpm }
}
