import type { AnchoredDialogState } from './AnchoredDialog'
import type { DialogCarregandoGenericoOpcoes } from './DialogCarregandoGenerico'
import type { QualDialogPropositosGerais } from './QualDialogPropositosGerais'
import type { RegistroDialogs } from './RegistroDialogs'

export interface OpcoesDialogCarregando extends DialogCarregandoGenericoOpcoes {
  /** The dialog goes by itself after this time. */
  timeoutMs?: number | null
  onTimeout?: () => void
}

export interface OpcoesInputTextFullScreen {
  hintText?: string | null
  /** Least and greatest number of characters. */
  minMaxChars?: readonly [number, number] | null
  onCancelado?: () => void
  /** The input went away without an answer; given what was typed so far. */
  onInterrompido?: (texto: string) => void
}

/** What the dialogs ask of the layout manager. */
export interface LayoutDialogs {
  readonly isVertical: boolean
  exibirDialogCarregando(exibir: boolean, opcoes?: OpcoesDialogCarregando): void
  isExibindoDialogCarregando(opcoes?: { dialogEspecifico?: QualDialogPropositosGerais }): boolean
  exibirDialogInputTextFullScreen(
    onConcluido: (texto: string) => void,
    titulo: string,
    texto: string,
    opcoes?: OpcoesInputTextFullScreen,
  ): void
  addWatchPilhaDialogsVisiveis(dialog: AnchoredDialogState): () => void
}

let registro: RegistroDialogs | null = null
let layout: LayoutDialogs | null = null

/** The shell says who keeps the dialogs and who lays out the screen. */
export function definirRegistroDialogs(novo: RegistroDialogs | null): void {
  registro = novo
}

export function definirLayoutDialogs(novo: LayoutDialogs | null): void {
  layout = novo
}

export function registroDialogs(): RegistroDialogs {
  if (!registro) throw new Error('No dialog registry exists yet')
  return registro
}

/** Null in a page that has dialogs but no instrument. */
export function layoutDialogs(): LayoutDialogs | null {
  return layout
}
