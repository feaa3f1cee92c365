import type { BotaoState } from './BotaoState'
import type { DetectorColisaoBotoes } from './DetectorColisaoBotoes'

/** One finger's press: what it holds and what it started, so that its release ends exactly that. */
export interface Toque {
  readonly pointer: number
  readonly botao: BotaoState
  /** The tracker that heard the finger; the surface may have changed to another one since. */
  readonly detector: DetectorColisaoBotoes
  /** Further notes of the press that sound on other buttons. */
  readonly repeticoes: BotaoState[]
  /** Further notes that still wait for their moment. */
  readonly atrasos: ReturnType<typeof setTimeout>[]
}
