import type { AccordionScreenNewState } from '../shell/AccordionScreenNewState'
import type { Images } from '../texts/Images'
import type { Strings } from '../texts/Strings'
import type { NomeIcone } from '../ui/icones/desenhos'
import type { Pintura } from './Pintura'
import type { Cor, Milissegundos } from './unidades'

export interface OpcoesToast {
  icnColor?: Cor
  /** Touches go through to what lies below. */
  ignorarToques?: boolean
  customWidth?: number
  exibirBtnFechar?: boolean
}

/** The few things that the foundation needs from the rooms built on it. Start-up hands them in, so that nothing is imported upwards. */
export interface Ligacoes {
  /** The service locator; null before the main screen exists and after it is gone. */
  instance: () => AccordionScreenNewState | null
  /** False once the app is closing. */
  isAppAtivo: () => boolean
  isExibindoDialog: (key: string) => boolean
  textos: () => typeof Strings
  imagens: () => typeof Images
  exibirToast: (texto: string, duracao: Milissegundos, icone: NomeIcone | null, opcoes: OpcoesToast) => void
  /** The whole instrument as it stands on the screen; null before it is drawn. */
  pinturaInstrumento: () => Pintura | null
  /** Shows the loading dialog and returns what hides it. */
  exibirCarregando: (texto: string) => () => void
}

const ligadas: Partial<Ligacoes> = {}

export function ligar(novas: Partial<Ligacoes>): void {
  Object.assign(ligadas, novas)
}

/** What was handed in, or an error that says what is missing. */
export function ligacao<K extends keyof Ligacoes>(nome: K): Ligacoes[K] {
  const valor = ligadas[nome]
  if (!valor) throw new Error(`Start-up has not connected "${nome}" yet`)
  return valor
}

/** The same for callers that can do without. */
export function ligacaoOuNada<K extends keyof Ligacoes>(nome: K): Ligacoes[K] | null {
  return ligadas[nome] ?? null
}
