/*
 * Shows tips one at a time, each beside its own place. The loop hangs on a promise that the tip's
 * close callback resolves, then rests briefly before the next.
 */
import type { Milissegundos } from '../foundation/unidades'
import { rectDaAncora } from '../ui/DialogAncorada'
import { DialogTipPerfState } from '../ui/DialogTipPerf'
import type { AncoraDialog } from '../ui/OpcoesDialogAncorada'
import { isRetanguloZero } from '../ui/posicionarDialog'
import { registroDialogs } from '../ui/servicosDialogs'
import type { TipoLadoDialog } from '../ui/TipoLadoDialog'

export interface DicaAvulsa {
  readonly texto: string
  readonly ancora: AncoraDialog
  readonly lado: TipoLadoDialog
  readonly alturaMinima?: number
}

const KEY_TIP = 'KEY_DIALOG_TIP'
/** Two balloons at once would confuse. */
const PAUSA: Milissegundos = 150

/** Explains several places one after another; each tip waits until the one before has been closed. */
export async function exibirDicasEmSequencia(dicas: readonly DicaAvulsa[]): Promise<void> {
  // Looked at once, before the first tip: while such a dialog shows, the whole sequence is
  // dropped, not queued.
  if (registroDialogs().isExibindoDialog(KEY_TIP)) return
  for (const { texto, ancora, lado, alturaMinima } of dicas) {
    // A place with a zero rectangle gives a balloon nothing to point at, so its tip is skipped
    // without a pause.
    if (isRetanguloZero(rectDaAncora(ancora))) continue
    await new Promise<void>(onFechou =>
      DialogTipPerfState.exibir('tip_avulsa_em_sequencia', texto, {
        widgetAncora: ancora,
        ladoAncoradoDialog: lado,
        alturaMinima,
        onFechouTip: () => onFechou(),
      }),
    )
    // Runs after the last tip too, so the caller's promise resolves 150 ms after that one closes.
    await new Promise(ok => setTimeout(ok, PAUSA))
  }
}
