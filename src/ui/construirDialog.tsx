import type { ComponentChild } from 'preact'
import type { DialogComDialogAncorada } from './DialogComDialogAncorada'
import type { ChaveDialog, GetWidgetBuilder } from './RegistroDialogs'
import { useEstadoVivo } from './useEstado'

type Widget<S> = (props: { state: S }) => ComponentChild

/**
 * Joins a dialog's view and state for the registry:
 * `exibirDialog(true, KEY, { getWidgetBuilder: construirDialog(DialogMixerWidget, () => new DialogMixerState()) })`.
 * Each showing gets a state of its own.
 */
export function construirDialog<S extends DialogComDialogAncorada>(widget: Widget<S>, criarState: () => S): GetWidgetBuilder {
  return chave => () => <VistaDialog chave={chave} widget={widget} criarState={criarState} />
}

function VistaDialog<S extends DialogComDialogAncorada>(props: { chave: ChaveDialog; widget: Widget<S>; criarState: () => S }) {
  const state = useEstadoVivo(props.criarState, props.chave)
  // Read, so that a forced rebuild draws the view anew; called as a function, so that its props can't hold it back.
  state.vnRevisao.value
  return props.widget({ state })
}
