import type { SoundKey } from '../foundation/unidades'

/** One sample to load. */
export class ContainerLoadSound {
  constructor(
    readonly path: string,
    readonly soundKey: SoundKey,
    readonly soundBankId: string,
    /** Packaged with the app; else among the player's own files. */
    readonly isAssets: boolean,
    /** Held notes repeat a stretch of the sample. */
    readonly criarRegioesLoopsNoPCM: boolean,
    /** Bytes before the audio begins. */
    readonly offsetFile: number | null = null,
  ) {}

  toString(): string {
    const { soundKey, soundBankId, isAssets, offsetFile, criarRegioesLoopsNoPCM, path } = this
    return `ContainerLoadSound{soundKey: ${soundKey}, soundBankId: ${soundBankId}, isAssets: ${isAssets}, offsetFile: ${offsetFile}, criarRegioesLoopsNoPCM: ${criarRegioesLoopsNoPCM}, path: ${path}}`
  }
}
