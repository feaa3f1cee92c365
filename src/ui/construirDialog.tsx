import type { ComponentChild } from 'preact'
import { useLayoutEffect, useState } from 'preact/hooks'
import type { DialogComDialogAncorada } from './DialogComDialogAncorada'
import type { ChaveDialog, GetWidgetBuilder } from './RegistroDialogs'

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
  const { chave, widget, criarState } = props
  const [state] = useState(criarState)
  useLayoutEffect(() => {
    chave.currentState = state
    state.initState()
    return () => {
      if (chave.currentState === state) chave.currentState = null
      state.dispose()
    }
  }, [chave, state])
  // Read, so that a forced rebuild draws the view anew; called as a function, so that its props can't hold it back.
  state.vnRevisao.value
  return widget({ state })
}
