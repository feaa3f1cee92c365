import type { TecladoPianoState } from '../keyboard/TecladoPianoState'

export interface OpcoesMover {
  /** Something other than a finger on the mover moves it: that is no use of the mover and loads nothing. */
  isProgrammatically?: boolean
}

/** Moves a surface under a drag, wherever the drag comes from. */
export interface MoverSonorizadorMixin {
  readonly isMovendo: boolean
  onPanStart(opcoes?: OpcoesMover): void
  onPanUpdate(dx: number, opcoes?: OpcoesMover): void
  onPanEnd(opcoes?: OpcoesMover): void
  getSonorizador(): TecladoPianoState
  /** While off, the mover leaves its map of the keyboard alone. */
  setIsUpdateHudEnabled(isEnabled: boolean): void
}
