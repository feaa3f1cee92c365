/*
 * Shows a list of tips one at a time, each closing balloon starting the rest after a pause.
 */
import { postDelayed } from '../../foundation/agendamento'
import type { Milissegundos } from '../../foundation/unidades'
import { DialogTipPerfState, type OpcoesDialogTip } from '../../ui/DialogTipPerf'
import { registroDialogs } from '../../ui/servicosDialogs'

export interface Dica {
  readonly id: string
  readonly texto: string
  readonly opcoes?: OpcoesDialogTip
}

const PAUSA: Milissegundos = 700

/** One balloon after another, each when the one before has been closed. */
export function exibirDicas(dicas: readonly Dica[]): void {
  const [primeira, ...outras] = dicas
  // The recursion ends on an empty list. An open tip makes the whole new list be dropped, not
  // queued.
  if (!primeira || registroDialogs().isExibindoDialog('KEY_DIALOG_TIP')) return
  DialogTipPerfState.exibir(primeira.id, primeira.texto, {
    ...primeira.opcoes,
    onFechouTip: () => void (outras.length > 0 && postDelayed(PAUSA).then(() => exibirDicas(outras))),
  })
}
