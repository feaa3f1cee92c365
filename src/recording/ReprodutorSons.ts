import { signal } from '@preact/signals'
import type { Relogio } from '../foundation/relogio'
import type { Microssegundos, Segundos } from '../foundation/unidades'
import type { ArquivoSom } from './ArquivoSom'
import { type Evento, isNota, type NoteOn } from './eventos'

export type EstadoReprodutor = 'PARADO' | 'REPRODUZINDO' | 'PAUSADO'

/** Carries out what a player hands over. All times are exact, and lie on the clock of the sound; most are still to come. */
export interface OuvinteReproducao {
  /** Called once for every event that comes to sound, in their order. */
  onEvento(evento: Evento, quando: Segundos): void
  /** @param repete the recording begins again from its start */
  onReproducaoIniciada(repete: boolean, quando: Segundos): void
  /** @param chegouAoFim false when somebody stopped it */
  onReproducaoParada(chegouAoFim: boolean): void
  /** What was handed over and has not sounded by now never will: it is handed over again when playing goes on. */
  onReproducaoPausada(quando: Segundos): void
  onReproducaoResumida(quando: Segundos): void
}

export interface OpcoesReproduzir {
  /** Clock time of the recording's beginning; null: now. */
  tsInicialCustom?: Microssegundos | null
  velocidadeInicial?: number
  iniciarPausado?: boolean
}

/** Events are handed over so long before their time that a busy page doesn't delay them. */
const ANTECEDENCIA: Microssegundos = 120_000
/** The first notes need a moment too, or a chord would start as a smear. */
const LARGADA: Microssegundos = 40_000
/** A repetition that is shorter than this is none. */
const VOLTA_MINIMA: Microssegundos = 10_000
const ESPERA_MINIMA: Microssegundos = 4_000

interface Entrega {
  /** Place in the list; behind its last event stands the beginning of the next repetition. */
  readonly indice: number
  readonly quando: Microssegundos
}

/**
 * Plays a recording by handing each event, a little ahead, to whoever carries it out.
 * Every time is computed from one anchor on the clock of the sound, so that nothing drifts; a timer only wakes the player to look further.
 */
export class ReprodutorSons {
  readonly vnEstado = signal<EstadoReprodutor>('PARADO')
  readonly vnVelocidade = signal(1)
  readonly vnLoop = signal(false)
  arquivoSomAtual: ArquivoSom | null = null
  /** Length of the recording at normal speed. */
  duracaoTotalUs: Microssegundos = 0

  private eventos: readonly Evento[] = []
  private ouvinte: OuvinteReproducao | null = null
  private proximo = 0
  /** Clock time at which the recording's time 0 lies. */
  private ancora: Microssegundos = 0
  /** Where it was paused. */
  private posicao: Microssegundos = 0
  /** What has been handed over and is still to come. */
  private entregas: Entrega[] = []
  private despertador: ReturnType<typeof setTimeout> | undefined
  private terminou: (() => void) | null = null
  /** Set while only a part is played. */
  private pausarDepoisDe: number | null = null

  constructor(
    readonly nome: string,
    private readonly relogio: Relogio,
  ) {}

  /** Everything that playing concerns itself with, in order. */
  static getTodosEventosReproducao(arquivo: ArquivoSom): Evento[] {
    return arquivo.getTodosEventosOrdenados({ filtrarTrackIdsAudio: true })
  }

  /** Done when it has ended, one way or the other. What played before ends first. */
  reproduzir(
    arquivo: ArquivoSom,
    loop: boolean,
    ouvinte: OuvinteReproducao,
    { tsInicialCustom = null, velocidadeInicial = 1, iniciarPausado = false }: OpcoesReproduzir = {},
  ): Promise<void> {
    this.parar()
    const eventos = ReprodutorSons.getTodosEventosReproducao(arquivo)
    const fim = eventos.findIndex(e => e.tipo === 'FimDeFaixa')
    this.eventos = fim < 0 ? eventos : eventos.slice(0, fim)
    this.arquivoSomAtual = arquivo
    this.duracaoTotalUs = Math.max(0, arquivo.getDuracaoUs(), this.eventos.at(-1)?.timestamp ?? 0)
    this.ouvinte = ouvinte
    this.vnLoop.value = loop
    this.vnVelocidade.value = velocidadeInicial
    this.proximo = 0
    this.posicao = 0
    this.ancora = tsInicialCustom ?? this.relogio() + LARGADA
    const terminou = new Promise<void>(ok => (this.terminou = ok))
    this.vnEstado.value = 'REPRODUZINDO'
    ouvinte.onReproducaoIniciada(false, this.ancora / 1e6)
    if (iniciarPausado) this.pausar()
    else this.avancar()
    return terminou
  }

  pausar(): void {
    if (this.vnEstado.peek() !== 'REPRODUZINDO') return
    clearTimeout(this.despertador)
    const agora = this.relogio()
    this.posicao = this.getElapsedTimeUs()
    this.recolher(agora)
    this.pausarDepoisDe = null
    this.vnEstado.value = 'PAUSADO'
    this.ouvinte?.onReproducaoPausada(agora / 1e6)
  }

  resumir(): void {
    if (this.vnEstado.peek() !== 'PAUSADO') return
    const quando = this.relogio() + LARGADA
    this.ancora = quando - this.posicao / this.vnVelocidade.peek()
    this.vnEstado.value = 'REPRODUZINDO'
    this.ouvinte?.onReproducaoResumida(quando / 1e6)
    this.avancar()
  }

  parar(): void {
    if (this.vnEstado.peek() !== 'PARADO') this.terminar(false)
  }

  /** Takes effect where the player has handed nothing over yet, a tenth of a second from now at most: no two notes change their order. */
  setVelocidadeTecnicaStopSkip(velocidade: number): void {
    if (this.vnEstado.peek() === 'REPRODUZINDO') {
      const dobra = Math.max(this.relogio(), this.entregas.at(-1)?.quando ?? 0)
      this.ancora = dobra - ((dobra - this.ancora) * this.vnVelocidade.peek()) / velocidade
    }
    this.vnVelocidade.value = velocidade
    if (this.vnEstado.peek() === 'REPRODUZINDO') this.avancar()
  }

  /** Where in the recording it is. */
  getElapsedTimeUs(): Microssegundos {
    if (this.vnEstado.peek() !== 'REPRODUZINDO') return this.posicao
    const decorrido = Math.round((this.relogio() - this.ancora) * this.vnVelocidade.peek())
    // Just before a repetition the anchor already belongs to it.
    const isFimDaVolta = decorrido < 0 && this.entregas.some(e => e.indice === this.eventos.length)
    return Math.min(Math.max(0, isFimDaVolta ? decorrido + this.duracaoTotalUs : decorrido), this.duracaoTotalUs)
  }

  /** Goes on from a note of the recording; answers its place in the list, or −1 when it isn't there. */
  skipToEvento(nota: NoteOn): number {
    const indice = this.acharNota(nota)
    this.saltar(indice, null)
    return indice
  }

  /** Plays what sounds from one note's beginning to its end, and pauses there. */
  skipToEventoEReproduzirApenasEla(nota: NoteOn): void {
    const indice = this.acharNota(nota)
    const fim = this.eventos.findIndex((e, i) => i > indice && e.tipo === 'NoteOff' && e.noteValue === nota.noteValue)
    this.saltar(indice, fim < 0 ? null : fim)
  }

  private acharNota({ tipo, noteValue }: NoteOn): number {
    if (this.vnEstado.peek() === 'PARADO') return -1
    return this.eventos.findIndex(e => isNota(e) && e.tipo === tipo && e.noteValue === noteValue)
  }

  private saltar(indice: number, pausarDepoisDe: number | null): void {
    const evento = this.eventos[indice]
    if (!evento) return
    this.pausar()
    this.proximo = indice
    this.posicao = evento.timestamp
    this.pausarDepoisDe = pausarDepoisDe
    this.resumir()
  }

  dispose(): void {
    this.parar()
  }

  private readonly avancar = (): void => {
    clearTimeout(this.despertador)
    const agora = this.relogio()
    this.entregas = this.entregas.filter(e => e.quando > agora)
    // Whoever hears an event may stop or pause the player.
    while (this.vnEstado.peek() === 'REPRODUZINDO') {
      const evento = this.eventos[this.proximo]
      const isFimDaParte = this.pausarDepoisDe !== null && this.proximo > this.pausarDepoisDe
      const quando = this.getTempoDe(isFimDaParte ? this.eventos[this.proximo - 1] : evento)
      const isRepetir = !evento && this.vnLoop.peek() && this.duracaoTotalUs >= VOLTA_MINIMA
      // Only what sounds is handed over ahead of its time; an end comes when it has come.
      const antecedencia = isFimDaParte || !(evento || isRepetir) ? 0 : ANTECEDENCIA
      if (quando > agora + antecedencia) {
        this.despertador = setTimeout(this.avancar, Math.max(ESPERA_MINIMA, quando - antecedencia - agora) / 1000)
        return
      }
      if (isFimDaParte) this.pausar()
      else if (evento) {
        this.entregar(quando)
        this.ouvinte?.onEvento(evento, quando / 1e6)
      } else if (isRepetir) {
        this.entregar(quando)
        this.ancora = quando
        this.proximo = 0
        this.ouvinte?.onReproducaoIniciada(true, quando / 1e6)
      } else this.terminar(true)
    }
  }

  /** Clock time of an event; without one, that of the end. */
  private getTempoDe(evento: Evento | undefined): Microssegundos {
    return this.ancora + (evento ? evento.timestamp : this.duracaoTotalUs) / this.vnVelocidade.peek()
  }

  private entregar(quando: Microssegundos): void {
    this.entregas.push({ indice: this.proximo++, quando })
  }

  /** Takes back what has not sounded yet, also when that looked into the next repetition already. */
  private recolher(agora: Microssegundos): void {
    const primeira = this.entregas.find(e => e.quando > agora)
    this.entregas = []
    if (!primeira) return
    this.proximo = primeira.indice
    this.posicao = Math.min(this.posicao, this.eventos[this.proximo]?.timestamp ?? this.duracaoTotalUs)
  }

  private terminar(chegouAoFim: boolean): void {
    clearTimeout(this.despertador)
    this.entregas = []
    this.pausarDepoisDe = null
    this.posicao = 0
    this.vnEstado.value = 'PARADO'
    const { terminou } = this
    this.terminou = null
    this.ouvinte?.onReproducaoParada(chegouAoFim)
    terminou?.()
  }
}
