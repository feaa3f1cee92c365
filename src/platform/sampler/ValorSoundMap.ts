import type { SoundKey } from '../../foundation/unidades'
import type { Amostra } from './Amostra'

/** One sample that a sampler instance was asked to hold. */
export class ValorSoundMap {
  /** Number of the decoded sound; −1 until it is there. */
  soundId = -1
  isCarregando = true
  amostra: Amostra | null = null

  constructor(
    readonly soundKey: SoundKey,
    readonly idSoundBank: string,
    /** The decoded file that it shares with others. */
    readonly chaveArquivo: string,
  ) {}

  toString(): string {
    const { soundKey, soundId, isCarregando, idSoundBank } = this
    return `ValorSoundMap{soundKey: ${soundKey}, soundId: ${soundId}, isCarregando: ${isCarregando}, idSoundBank: ${idSoundBank}}`
  }
}
