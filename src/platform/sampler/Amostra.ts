import type { Segundos } from '../../foundation/unidades'

/** A stretch of a sample that repeats while its note is held. */
export interface RegiaoLoop {
  readonly inicio: Segundos
  readonly fim: Segundos
}

/** A decoded sound, ready to start. */
export interface Amostra {
  readonly buffer: AudioBuffer
  /** What repeats when the sound is played looped; null: it plays once all the same. */
  readonly loop: RegiaoLoop | null
  /** Levels the bank's samples among each other. */
  readonly ganho: number
}
