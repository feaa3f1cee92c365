import type { ReadonlySignal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import type { ChaveEstado } from './ChaveEstado'
import type { DialogComDialogAncorada, EstadoDialog } from './DialogComDialogAncorada'
import type { Sobreposicao } from './Sobreposicao'

export type ChaveDialog = ChaveEstado<DialogComDialogAncorada>

/** Given the dialog's key, returns what draws the dialog. `construirDialog` makes one from a view and its state. */
export type GetWidgetBuilder = (chave: ChaveDialog) => () => ComponentChild

export interface OpcoesExibirDialog {
  getWidgetBuilder?: GetWidgetBuilder
  /** False: the view isn't put into the overlay; a listener shows it inside its own layer. */
  adicionarAOverlay?: boolean
  /** The overlay that receives the dialog; the main one by default. */
  context?: Sobreposicao
  /** Key of a showing dialog directly below which this one goes. */
  keyDialogBelow?: string
  forcarTopTodosOverlays?: boolean
  /** Showing a dialog that already shows hides it (true) or changes nothing (false). */
  isToggleSeEstadoIgual?: boolean
  onMounted?: (keyDialog: string) => void
  onDestroyed?: () => void
  onAnimFinalizada?: () => void
}

/** The dialog registry as the dialogs of the kit see it. */
export interface RegistroDialogs {
  exibirDialog(exibir: boolean, keyDialog: string, opcoes?: OpcoesExibirDialog): Promise<void>
  isExibindoDialog(keyDialog: string): boolean
  getDialog<K extends string>(keyDialog: K): EstadoDialog<K> | null
  getValueNotifierParaDialog(keyDialog: string): ReadonlySignal<boolean>
}
