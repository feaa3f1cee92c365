import type { Microssegundos } from '../foundation/unidades'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { ExibirNotasInfoHolder } from './ExibirNotasInfoHolder'
import type { NotaHolder } from './NotaHolder'
import type { SonorizadorMixin } from './SonorizadorMixin'
import type { TipoBotao } from './TipoBotao'

/** What is fixed about a playable button; its owner makes it once. */
export interface BotaoWidget {
  readonly numero: number
  readonly tipoBotao: TipoBotao
  /** The recorder's track. */
  readonly tipoTrack: 'TECLADO' | 'BAIXOS'
  readonly sonorizador: SonorizadorMixin
  /** Place in the surface's list of buttons; sound layers find their twin by it. */
  readonly idxNaLista: number
  readonly regiaoRegistro: RegiaoRegistro
  readonly isVisivelInicial: boolean
  readonly exibirNotasInfoHolder: ExibirNotasInfoHolder
  readonly getNotaHolder: () => NotaHolder
  readonly onGetNotaExibirNotas: () => string
  /** Asked before a press or release does anything; answering true cancels it. */
  readonly onPressionouSoltouBtn?: (isPressed: boolean, timestamp: Microssegundos | null) => boolean
  /** The state that made the button. */
  readonly getEstadoDono: () => unknown
}
