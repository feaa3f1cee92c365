import type { Milissegundos } from '../foundation/unidades'
import type { RegistroDialogs } from '../ui/RegistroDialogs'
import type { GerenciadorMidi } from './GerenciadorMidi'

export const KEY_DIALOG_MIDI = 'KEY_DIALOG_MIDI'
export const KEY_DIALOG_EXPORTAR_MIDI = 'KEY_DIALOG_EXPORTAR_MIDI'

/** The tip of the dialog comes when the dialog has been seen. */
export const ESPERA_DICA: Milissegundos = 500

export interface ServicosDialogMidi {
  readonly dialogs: RegistroDialogs
  readonly midi: GerenciadorMidi
  /** The screen stands upright. */
  isVertical(): boolean
  /** Height at which the dialog waits at the left edge, as a bubble. */
  getYBolha(): number
  exibirDica?(idTip: string): void
}
