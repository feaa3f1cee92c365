import type { Milissegundos } from '../foundation/unidades'
import type { Ancora } from '../ui/Ancora'
import { DialogTipPerfState } from '../ui/DialogTipPerf'
import { registroDialogs } from '../ui/servicosDialogs'
import type { TipoLadoDialog } from '../ui/TipoLadoDialog'

export interface DicaAvulsa {
  readonly texto: string
  readonly ancora: Ancora
  readonly lado: TipoLadoDialog
  readonly alturaMinima?: number
}

const KEY_TIP = 'KEY_DIALOG_TIP'
/** Two balloons at once would confuse. */
const PAUSA: Milissegundos = 150

/** Explains several places one after another; each tip waits until the one before has been closed. */
export async function exibirDicasEmSequencia(dicas: readonly DicaAvulsa[]): Promise<void> {
  if (registroDialogs().isExibindoDialog(KEY_TIP)) return
  for (const { texto, ancora, lado, alturaMinima } of dicas) {
    if (!ancora.elemento?.isConnected) continue
    await new Promise<void>(onFechou =>
      DialogTipPerfState.exibir('tip_avulsa_modo_acordes', texto, {
        widgetAncora: ancora,
        ladoAncoradoDialog: lado,
        alturaMinima,
        onFechouTip: () => onFechou(),
      }),
    )
    await new Promise(ok => setTimeout(ok, PAUSA))
  }
}
