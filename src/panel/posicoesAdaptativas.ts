import type { BotaoPCAttrs } from './BotaoPCAttrs'

/** Place of something in the panel's row that isn't a button. */
export const MOVER_TECLADO = 2
export const DISPLAY = 5
export type ItemPC<B = BotaoPCAttrs> = B | typeof MOVER_TECLADO | typeof DISPLAY

/** Width that the keyboard's mover takes in the row. */
export const LARGURA_MOVER = 80

export interface Ajuste<B> {
  readonly linha: readonly ItemPC<B>[]
  readonly removidos: readonly B[]
}

export interface OpcoesAjuste<B> {
  readonly linha: readonly ItemPC<B>[]
  /** Who may go, the first one first. */
  readonly candidatos: readonly B[]
  readonly numBotoes: number
  /** Width of what stands in the row beside the buttons. */
  readonly larguraExtra?: number
  readonly larguraBotao: number
  readonly larguraDisponivel: number
  /** Leads to those who had to go. */
  readonly btnMaisOpcoes?: B | null
}

/** Takes buttons out of a row until the rest fits. The first two go together, because the way to them needs a place too. */
function ajustarBotoesQueCabem<B>(opcoes: OpcoesAjuste<B>): Ajuste<B> {
  const { candidatos, larguraBotao, larguraDisponivel, btnMaisOpcoes } = opcoes
  let necessaria = larguraBotao * opcoes.numBotoes + (opcoes.larguraExtra ?? 0)
  if (necessaria <= larguraDisponivel || candidatos.length < 2) return { linha: opcoes.linha, removidos: [] }
  let numRemovidos = 2
  necessaria -= larguraBotao
  while (necessaria > larguraDisponivel && numRemovidos < candidatos.length) {
    numRemovidos++
    necessaria -= larguraBotao
  }
  const removidos = candidatos.slice(0, numRemovidos)
  const linha = opcoes.linha.filter(item => !(removidos as readonly unknown[]).includes(item))
  return { linha: btnMaisOpcoes ? [...linha, btnMaisOpcoes] : linha, removidos }
}

export interface BotoesDoPainel<B> {
  readonly galeria: B
  readonly metronomo: B
  readonly startStop: B
  readonly virada: B
  readonly tamanho: B
  readonly mixer: B
  readonly ajustesLayout: B
  readonly feedback: B
  readonly help: B
  readonly config: B
  readonly maisOpcoes: B
}

/** Left half, display, right half; and what the list of more options holds, the last to go first. */
export function calcularPosicoesAdaptativas<B>(
  b: BotoesDoPainel<B>,
  /** Room on each side of the display. */
  larguraDisponivel: number,
  larguraBotao: number,
): { principal: readonly ItemPC<B>[]; maisOpcoes: readonly B[] } {
  const esquerda = ajustarBotoesQueCabem({
    linha: [b.galeria, b.metronomo, b.startStop, b.virada],
    candidatos: [b.metronomo, b.galeria],
    numBotoes: 4,
    larguraBotao,
    larguraDisponivel,
  })
  const direita = ajustarBotoesQueCabem({
    linha: [MOVER_TECLADO, b.tamanho, b.mixer, b.ajustesLayout, b.feedback, b.help, b.config],
    candidatos: [b.config, b.help, b.feedback, b.ajustesLayout, b.mixer, b.tamanho],
    numBotoes: 6,
    larguraExtra: LARGURA_MOVER,
    larguraBotao,
    larguraDisponivel,
    btnMaisOpcoes: b.maisOpcoes,
  })
  return {
    principal: [...esquerda.linha, DISPLAY, ...direita.linha],
    maisOpcoes: [...esquerda.removidos, ...direita.removidos].reverse(),
  }
}
