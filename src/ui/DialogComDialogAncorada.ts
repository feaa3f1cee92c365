import { type Signal, signal } from '@preact/signals'
import type { Tamanho } from '../foundation/geometria'
import type { Rebuildable } from '../foundation/Rebuildable'
import { ChaveEstado } from './ChaveEstado'
import type { DialogAncoradaState } from './DialogAncorada'

/** What every dialog state has in common: the way to the anchored box that shows it. */
export abstract class DialogComDialogAncorada implements Rebuildable {
  readonly kDialogAncorada = new ChaveEstado<DialogAncoradaState>('kDialogAncorada')
  /** Counts the rebuilds that were asked for. */
  readonly vnRevisao: Signal<number> = signal(0)

  /** The view has come on screen. */
  initState(): void {}

  /** The view has gone for good. */
  dispose(): void {}

  /** Draws the dialog anew and places it again. */
  forcarSetState(): void {
    this.vnRevisao.value++
  }

  /** The size that the dialog asks for, or null while it isn't on screen. */
  getSizeDialog(): Tamanho | null {
    return this.kDialogAncorada.currentState?.widget.size ?? null
  }
}

/**
 * The state class behind each dialog key, for typed look-ups. A dialog's file adds its own line:
 * `declare module '../ui/DialogComDialogAncorada' { interface EstadosDialogs { KEY_DIALOG_LOOPS: DialogLoopsState } }`
 */
// biome-ignore lint/suspicious/noEmptyInterface: other files add the members
export interface EstadosDialogs {}

export type EstadoDialog<K extends string> = K extends keyof EstadosDialogs ? EstadosDialogs[K] : DialogComDialogAncorada
