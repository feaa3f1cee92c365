import { signal } from '@preact/signals'
import { agoraUs, type Relogio } from '../../foundation/relogio'
import type { Microssegundos, NumeroTecla, Parar } from '../../foundation/unidades'
import type { ArquivoSomProcessadoNotasCadentes } from './ArquivoSomProcessadoNotasCadentes'
import type { OuvinteEfeitos } from './EfeitoGameplay'
import type { AparenciaNota, NotaCadenteContainer } from './NotaCadenteContainer'
import type { PlacarExecucao } from './PlacarExecucao'
import { RelogioExecucao } from './RelogioExecucao'
import { TicksExecucao } from './TicksExecucao'
import { MARGEM_SOLTAR, TipoRegiaoToqueNotaCadente, TOLERANCIA_GRUPO } from './TipoRegiaoToqueNotaCadente'

/** Why the notes stand still. They fall on when no reason is left. */
export type MotivoPausa = 'USUARIO' | 'DEMONSTRACAO' | 'ESPERA'

const PASSO_BONUS: Microssegundos = 250_000
/** A note that was let go or struck wrongly fades for so long. */
const SUMINDO: Microssegundos = 1_000_000

export interface MedidasQueda {
  /** From the panel's top to the touch line. It stays what it was when the run began. */
  readonly queda: Microssegundos
  /** The time that half of a head needs to cross the line. */
  readonly meiaCabeca: Microssegundos
}

export interface OpcoesJogo extends MedidasQueda {
  /** The notes wait for a player who is late. */
  readonly isEspera: boolean
  readonly placar: PlacarExecucao
  readonly emitir: OuvinteEfeitos
  /** Has a tick sound so much later. The answer takes it back. */
  readonly agendarTick: ((daquiA: Microssegundos) => Parar) | null
  /** A tick is being heard. */
  readonly onTick: () => void
  /** The last note has gone by. */
  readonly onFim: () => void
  readonly agora?: Relogio
}

interface BotaoPressionado {
  readonly nota: NotaCadenteContainer
  proximoBonus: Microssegundos
}

/**
 * The falling notes of one run and what the player makes of them.
 * Everything is computed from the run's clock; `avancar` is called once a frame and catches up with whatever has happened since.
 */
export class JogoNotasCadentes {
  /** The notes to be played next. */
  readonly vnNotasCabeca = signal<readonly NotaCadenteContainer[]>([])
  /** The notes fall. */
  readonly vnIsAndando = signal(true)
  /** What a painter draws, in the order in which it began to fall. */
  readonly notasNaTela: NotaCadenteContainer[] = []
  private readonly relogio: RelogioExecucao
  private readonly pausas = new Set<MotivoPausa>()
  private readonly pressionados = new Map<NumeroTecla, BotaoPressionado>()
  private readonly agora: Relogio
  /** First note that has not begun to fall. */
  private proxLancar = 0
  /** Everything before it has been played or missed. */
  private proxPendente = 0
  private readonly ticks: TicksExecucao | null
  private isTerminado = false

  constructor(
    readonly processado: ArquivoSomProcessadoNotasCadentes,
    private readonly opcoes: OpcoesJogo,
  ) {
    this.agora = opcoes.agora ?? agoraUs
    this.relogio = new RelogioExecucao(this.agora)
    const { agendarTick, onTick } = opcoes
    this.ticks = agendarTick && new TicksExecucao(processado.notas, agendarTick, onTick)
    this.atualizarCabeca()
  }

  // ── Time ──

  private get isAndando(): boolean {
    return this.pausas.size === 0
  }

  pausar(motivo: MotivoPausa): void {
    if (this.isAndando) this.avancar()
    this.segurar(motivo, this.relogio.posicao)
  }

  private segurar(motivo: MotivoPausa, posicao: Microssegundos): void {
    this.pausas.add(motivo)
    this.relogio.parar(posicao)
    this.ticks?.calar()
    this.vnIsAndando.value = false
  }

  resumir(motivo: MotivoPausa): void {
    if (!this.pausas.delete(motivo) || this.pausas.size > 0) return
    this.relogio.andar()
    this.vnIsAndando.value = true
  }

  /** How much of the run has gone by, 0 to 1. */
  getProgresso(): number {
    return this.processado.fim === 0 ? 1 : Math.min(1, this.relogio.posicao / this.processado.fim)
  }

  /** Where a moment of the run is drawn: 0 at the panel's top, 1 on the touch line. */
  getAlturaNaQueda(momento: Microssegundos): number {
    return 1 - (momento - this.relogio.posicao) / this.opcoes.queda
  }

  avancar(): void {
    const posicao = this.relogio.posicao
    const atrasada = this.opcoes.isEspera ? this.getPendente() : undefined
    const limite = atrasada ? atrasada.inicio + this.opcoes.meiaCabeca : Number.POSITIVE_INFINITY
    const isAtrasado = this.isAndando && posicao >= limite
    this.avancarAte(Math.min(posicao, limite))
    if (isAtrasado) this.segurar('ESPERA', limite)
    this.limparTela()
  }

  private avancarAte(posicao: Microssegundos): void {
    this.lancarNotas(posicao)
    if (this.isAndando) this.ticks?.avancarAte(posicao)
    this.somarBonus(posicao)
    if (this.isAndando) this.computarNotasQuePassaramDoTempo(posicao - MARGEM_SOLTAR)
    if (posicao < this.processado.fim || this.isTerminado) return
    this.isTerminado = true
    this.opcoes.onFim()
  }

  private lancarNotas(posicao: Microssegundos): void {
    const { notas } = this.processado
    for (let nota = notas[this.proxLancar]; nota && nota.inicio - this.opcoes.queda <= posicao; nota = notas[++this.proxLancar])
      this.notasNaTela.push(nota)
  }

  private limparTela(): void {
    const agora = this.agora()
    const { posicao } = this.relogio
    for (let i = this.notasNaTela.length - 1; i >= 0; i--) {
      const nota = this.notasNaTela[i]
      if (!nota) continue
      const isSumindo = nota.aparencia !== 'CAINDO' && nota.aparencia !== 'ACERTOU'
      const isNoFim = posicao >= nota.fim + MARGEM_SOLTAR
      if (!isNoFim && !(isSumindo && agora - nota.tsAparencia >= SUMINDO)) continue
      this.notasNaTela.splice(i, 1)
      if (nota.aparencia === 'ACERTOU') this.opcoes.emitir({ tipo: 'GLOW_LINHA_FIM', nota, isSoltouNoTempo: false })
    }
  }

  // ── The next notes ──

  private getPendente(): NotaCadenteContainer | undefined {
    const { notas } = this.processado
    while (notas[this.proxPendente] && !notas[this.proxPendente]?.isPendente) this.proxPendente++
    return notas[this.proxPendente]
  }

  private atualizarCabeca(): void {
    const cabeca = this.getPendente()?.grupo.filter(n => n.isPendente) ?? []
    const atual = this.vnNotasCabeca.peek()
    if (cabeca.length !== atual.length || cabeca[0] !== atual[0]) this.vnNotasCabeca.value = cabeca
  }

  /** The notes that a press is judged against: the first that it isn't too late for, or the ones that wait. */
  private escolherGrupo(posicao: Microssegundos, isAndando: boolean): readonly NotaCadenteContainer[] {
    const primeira = this.getPendente()
    if (!isAndando || !primeira) return primeira?.grupo ?? []
    const { notas } = this.processado
    const { meiaCabeca, queda } = this.opcoes
    for (let i = this.proxPendente; i < notas.length; i++) {
      const nota = notas[i]
      if (!nota?.isPendente || posicao > nota.inicio + TOLERANCIA_GRUPO + meiaCabeca) continue
      // One that has not begun to fall can't be meant.
      return posicao >= nota.inicio - queda ? nota.grupo : []
    }
    return []
  }

  // ── Presses ──

  onPressionou(numeroBotao: NumeroTecla, instante: Microssegundos): void {
    this.avancar()
    const { placar, emitir } = this.opcoes
    const isAndando = this.relogio.isAndandoEm(instante)
    const posicao = this.relogio.getPosicaoEm(instante)
    const grupo = this.escolherGrupo(posicao, isAndando).filter(n => n.isPendente)
    let isNotaCorreta = false
    if (grupo.length > 0) {
      const naTecla = grupo.filter(n => n.numeroBotao === numeroBotao)
      if (naTecla.length === 0) placar.resetarSequenciaNotasCorretas()
      const julgadas = naTecla.flatMap(nota => {
        const regiao = TipoRegiaoToqueNotaCadente.getRegiaoPress(nota, this.opcoes.meiaCabeca, posicao)
        return regiao ? [{ nota, regiao }] : []
      })
      if (julgadas.length === 0) {
        placar.contar('numToquesErrados')
        emitir({ tipo: 'ERROU' })
      }
      for (const { nota, regiao } of julgadas) {
        nota.isPendente = false
        if (isAndando && (regiao === 'PRESS_PERFEITO' || regiao === 'PRESS_BOM')) {
          isNotaCorreta = true
          this.acertar(nota, regiao, posicao)
        } else this.errar(nota, isAndando ? regiao : 'PRESS_CEDO_DEMAIS', isAndando)
      }
      this.atualizarCabeca()
      this.soltarEspera()
    }
    emitir({ tipo: 'BRILHO_VERTICAL', numeroBotao, isNotaCorreta })
  }

  private acertar(nota: NotaCadenteContainer, regiao: 'PRESS_PERFEITO' | 'PRESS_BOM', posicao: Microssegundos): void {
    const { placar, emitir } = this.opcoes
    const { numeroBotao } = nota
    const pontos = placar.somarPontosNotaAcertada(regiao)
    const multiplicador = placar.incrementarNumNotasAcertadasSeq()
    this.pressionados.set(numeroBotao, { nota, proximoBonus: posicao + PASSO_BONUS })
    this.mudarAparencia(nota, 'ACERTOU')
    emitir({ tipo: 'GLOW_LINHA', nota })
    emitir({ tipo: 'PONTOS', numeroBotao, texto: String(pontos) })
    emitir({ tipo: 'ACAO_TOQUE', regiao, isCedoDemais: false })
    if (multiplicador) emitir({ tipo: 'NOVO_MULTIPLICADOR', multiplicador })
  }

  private errar(nota: NotaCadenteContainer, regiao: TipoRegiaoToqueNotaCadente, isCedoDemais: boolean): void {
    const { placar, emitir } = this.opcoes
    placar.contar('numNotasPerdidas')
    placar.resetarSequenciaNotasCorretas()
    this.mudarAparencia(nota, 'ERROU')
    emitir({ tipo: 'ACAO_TOQUE', regiao, isCedoDemais })
  }

  /** Every note that waited has been played. */
  private soltarEspera(): void {
    if (!this.pausas.has('ESPERA')) return
    const { inicio = Number.POSITIVE_INFINITY } = this.getPendente() ?? {}
    if (inicio + this.opcoes.meiaCabeca > this.relogio.posicao) this.resumir('ESPERA')
  }

  private mudarAparencia(nota: NotaCadenteContainer, aparencia: AparenciaNota): void {
    nota.aparencia = aparencia
    nota.tsAparencia = this.agora()
  }

  // ── Releases ──

  onSoltou(numeroBotao: NumeroTecla, instante: Microssegundos): void {
    this.avancar()
    const pressionado = this.pressionados.get(numeroBotao)
    if (!pressionado) return
    this.pressionados.delete(numeroBotao)
    const { nota } = pressionado
    const { placar, emitir } = this.opcoes
    const isSoltouNoTempo = !nota.temCauda || TipoRegiaoToqueNotaCadente.isSoltouNoTempo(nota, this.relogio.getPosicaoEm(instante))
    if (isSoltouNoTempo && nota.temCauda)
      emitir({ tipo: 'PONTOS', numeroBotao, texto: String(placar.somarPontosNotaAcertada('SOLTAR_FINAL_DA_CALDA')) })
    this.mudarAparencia(nota, isSoltouNoTempo ? 'SOLTOU_TEMPO_CERTO' : 'SOLTOU_TEMPO_ERRADO')
    emitir({ tipo: 'GLOW_LINHA_FIM', nota, isSoltouNoTempo })
  }

  private somarBonus(posicao: Microssegundos): void {
    for (const [numeroBotao, pressionado] of this.pressionados)
      while (pressionado.proximoBonus <= Math.min(posicao, pressionado.nota.fim)) {
        const bonus = this.opcoes.placar.somarPontosExtras()
        this.opcoes.emitir({ tipo: 'PONTOS', numeroBotao, texto: `+${bonus}` })
        pressionado.proximoBonus += PASSO_BONUS
      }
  }

  // ── Misses ──

  /** Notes that ended before that position and were never played are lost. */
  private computarNotasQuePassaramDoTempo(posicao: Microssegundos): void {
    const { notas } = this.processado
    let perdidas = 0
    for (let i = this.proxPendente; i < notas.length; i++) {
      const nota = notas[i]
      if (!nota || nota.inicio > posicao) break
      if (!nota.isPendente || nota.fim >= posicao) continue
      nota.isPendente = false
      perdidas++
    }
    if (perdidas === 0) return
    this.opcoes.placar.resetarSequenciaNotasCorretas()
    this.opcoes.placar.contar('numNotasPerdidas', perdidas)
    this.atualizarCabeca()
  }

  /** Before the run is graded: what has gone by untouched counts as missed, also when it could still have been let go in time. */
  encerrar(): void {
    this.avancar()
    if (this.isAndando) this.computarNotasQuePassaramDoTempo(this.relogio.posicao)
    this.ticks?.calar()
  }
}
