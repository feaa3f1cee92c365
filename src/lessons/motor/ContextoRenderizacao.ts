import type { TipoDificuldade } from './TipoDificuldade'

/** What stages need to know of the player's choices and the keyboard when they write their notes. */
export interface ContextoRenderizacao {
  readonly dificuldade: TipoDificuldade
  /** Chords end on their root, an octave higher. */
  readonly isAddTonicaFinalAcordes: boolean
  /** White keys on the screen during the run. */
  readonly numTeclasBrancasNaTela: number
  /** The bytes of one of the app's own files; fails when there is none. */
  lerAsset(caminho: string): Promise<Uint8Array>
}
