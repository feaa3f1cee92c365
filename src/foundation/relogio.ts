import type { Microssegundos } from './unidades'

/** Gives the time in microseconds. Music runs on the audio clock; tests bring their own. */
export type Relogio = () => Microssegundos

/** Microseconds since the epoch that never jump: a corrected system clock doesn't shift notes or pauses. */
export const agoraUs: Relogio = () => Math.floor((performance.timeOrigin + performance.now()) * 1000)
