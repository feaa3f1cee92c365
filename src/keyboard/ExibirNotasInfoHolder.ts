import type { Alinhamento } from '../foundation/geometria'
import type { Cor } from '../foundation/unidades'
import type { TipoBotao } from './TipoBotao'

/** How a button shows its note's name. */
export interface ExibirNotasInfoHolder {
  readonly alinhamento: Alinhamento
  readonly alinhamentoPressionado: Alinhamento
  readonly tamFonte: number
  readonly escalaPressionado: number
  /** The note is a C. */
  readonly isPrimeiraNotaOitava: boolean
  readonly onGetCorTxt: (tipo: TipoBotao, isPressed: boolean) => Cor
  /** Replaces the surface's text scale for the label's box. */
  readonly escalaExtra?: number
}
