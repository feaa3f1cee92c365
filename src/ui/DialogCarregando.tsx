/*
 * Shows a loading box with a text and an endless animation. The static exibir hands the dialog
 * registry a builder that joins the view to a new state, and the view passes the state's text and
 * timeout on to the generic dialog.
 */
import type { Milissegundos } from '../foundation/unidades'
import { construirDialog } from './construirDialog'
import { DialogComDialogAncorada } from './DialogComDialogAncorada'
import { DialogGenericaPerf } from './DialogGenericaPerf'
import { registroDialogs } from './servicosDialogs'
import { TipoEstiloDialogCarregando } from './TipoEstiloDialogCarregando'

/**
 * Exported so that the code that opened the box can close it through the registry under the same
 * key.
 */
export const KEY_DIALOG_CARREGANDO = 'KEY_DIALOG_CARREGANDO'

/** Says that something is in progress. Whoever shows it closes it, or its time runs out. */
export class DialogCarregandoState extends DialogComDialogAncorada {
  constructor(
    readonly customTxtDialogCarregando: string,
    readonly timeout: Milissegundos | null,
  ) {
    super()
  }

  /** Showing it while it shows keeps the first one. */
  static exibir(texto: string, { timeout = null }: { timeout?: Milissegundos | null } = {}): void {
    // The builder keeps texto and timeout in its closure, so the registry needs to know nothing
    // about them.
    registroDialogs().exibirDialog(true, KEY_DIALOG_CARREGANDO, {
      isToggleSeEstadoIgual: false,
      getWidgetBuilder: construirDialog(DialogCarregandoWidget, () => new DialogCarregandoState(texto, timeout)),
    })
  }
}

function DialogCarregandoWidget({ state }: { state: DialogCarregandoState }) {
  return DialogGenericaPerf.instanciarDialog(false, state.kDialogAncorada, KEY_DIALOG_CARREGANDO, false, state.customTxtDialogCarregando, {
    size: { width: 292, height: 192 },
    tipoEstilo: TipoEstiloDialogCarregando.INDETERMINADO,
    timeout: state.timeout,
  })
}
