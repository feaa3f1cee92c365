import { signal } from '@preact/signals'
import type { Relogio } from '../../foundation/relogio'
import type { Milissegundos, Segundos } from '../../foundation/unidades'
import type { AgendaVisual } from '../../recording/AgendaVisual'
import type { ArquivoSom } from '../../recording/ArquivoSom'
import type { Evento } from '../../recording/eventos'
import { type OuvinteReproducao, ReprodutorSons } from '../../recording/ReprodutorSons'
import { ArquivoSomProcessadoNotasCadentes } from './ArquivoSomProcessadoNotasCadentes'
import type { NotaCadenteContainer } from './NotaCadenteContainer'

/** Time to look at the first notes before they play. */
const ESPERA_INICIAL: Milissegundos = 1000
export const BPM_MIN_DEMO = 20
export const BPM_MAX_DEMO = 240

export interface ServicosDemonstracao {
  readonly relogio: Relogio
  /** Sounds and lights the keys. */
  readonly teclas: OuvinteReproducao
  readonly agenda: Pick<AgendaVisual, 'marcar' | 'limpar'>
}

export interface OpcoesDemonstracao {
  /** False waits for the player to start it. */
  isIniciarTocando?: boolean
  /** Opened during a run, to which it leads back. */
  isVeioDoJogo?: boolean
}

/** Notes that start together. */
export type GrupoNotas = readonly NotaCadenteContainer[]

/** Plays a stage for the player to watch, all at once or note by note. */
export class DemonstracaoExecucao implements OuvinteReproducao {
  readonly vnIsExibindo = signal(false)
  /** The notes that sound now, or are about to. Keys and hand show their fingers. */
  readonly vnNotasAtuais = signal<GrupoNotas>([])
  /** The figure that they belong to. */
  readonly vnCelula = signal<readonly GrupoNotas[]>([])
  readonly vnBpm = signal(0)
  readonly vnIsVeioDoJogo = signal(false)
  readonly reprodutor: ReprodutorSons
  private processado: ArquivoSomProcessadoNotasCadentes | null = null
  private grupos: readonly GrupoNotas[] = []
  /** Place of the notes that sounded last; −1 before the first. */
  private atual = -1
  private esperaInicial: ReturnType<typeof setTimeout> | undefined
  private fechou: (() => void) | null = null

  constructor(private readonly servicos: ServicosDemonstracao) {
    this.reprodutor = new ReprodutorSons('Demonstração', servicos.relogio)
  }

  /** Done when it has closed: because the player asked for it, or because everything was played. */
  exibir(arquivo: ArquivoSom, { isIniciarTocando = true, isVeioDoJogo = false }: OpcoesDemonstracao = {}): Promise<void> {
    this.fechar()
    const processado = new ArquivoSomProcessadoNotasCadentes(arquivo, 0, 0)
    this.processado = processado
    this.grupos = [...new Set(processado.notas.map(n => n.grupo))]
    this.atual = -1
    this.mostrar(this.grupos[0] ?? [])
    this.vnBpm.value = arquivo.header.getBpmInicial() ?? 0
    this.vnIsVeioDoJogo.value = isVeioDoJogo
    this.vnIsExibindo.value = true
    const fechou = new Promise<void>(ok => (this.fechou = ok))
    void this.reprodutor.reproduzir(arquivo, false, this, { iniciarPausado: true })
    if (isIniciarTocando) this.esperaInicial = setTimeout(() => this.reprodutor.resumir(), ESPERA_INICIAL)
    return fechou
  }

  fechar(): void {
    if (!this.vnIsExibindo.peek()) return
    clearTimeout(this.esperaInicial)
    this.vnIsExibindo.value = false
    this.reprodutor.parar()
    this.fechou?.()
    this.fechou = null
  }

  alternarReproducao(): void {
    clearTimeout(this.esperaInicial)
    if (this.reprodutor.vnEstado.peek() === 'REPRODUZINDO') this.reprodutor.pausar()
    else this.reprodutor.resumir()
  }

  /** Plays only the notes after those that sounded last, or before them; from the end it goes back to the beginning. */
  tocarVizinhas(isProximas: boolean): void {
    const n = this.grupos.length
    const isNenhuma = this.atual < 0
    const alvo = isProximas ? this.atual + 1 : (isNenhuma ? n : this.atual) - 1
    const [nota] = this.grupos[(alvo + n) % n] ?? []
    if (!nota) return
    clearTimeout(this.esperaInicial)
    this.reprodutor.skipToEventoEReproduzirApenasEla(nota.noteOn)
  }

  setBpm(bpm: number): void {
    const inicial = this.processado?.arquivoSom.header.getBpmInicial()
    this.vnBpm.value = bpm
    if (inicial) this.reprodutor.setVelocidadeTecnicaStopSkip(bpm / inicial)
  }

  private mostrar(grupo: GrupoNotas): void {
    this.vnNotasAtuais.value = grupo
    const celula = this.processado?.getCelula(grupo[0]) ?? []
    if (celula[0] !== this.vnCelula.peek()[0]) this.vnCelula.value = celula
  }

  // ── What the player of events hands over, a little ahead ──

  onEvento(evento: Evento, quando: Segundos): void {
    this.servicos.teclas.onEvento(evento, quando)
    const nota = this.processado?.getNota(evento)
    if (!nota || nota !== nota.grupo[0]) return
    this.servicos.agenda.marcar(quando, () => {
      this.atual = this.grupos.indexOf(nota.grupo)
      this.mostrar(nota.grupo)
    })
  }
  onReproducaoIniciada(repete: boolean, quando: Segundos): void {
    this.servicos.teclas.onReproducaoIniciada(repete, quando)
  }
  onReproducaoPausada(quando: Segundos): void {
    this.servicos.agenda.limpar()
    this.servicos.teclas.onReproducaoPausada(quando)
  }
  onReproducaoResumida(quando: Segundos): void {
    this.servicos.teclas.onReproducaoResumida(quando)
  }
  onReproducaoParada(chegouAoFim: boolean): void {
    this.servicos.agenda.limpar()
    this.servicos.teclas.onReproducaoParada(chegouAoFim)
    if (chegouAoFim) this.fechar()
  }
}
