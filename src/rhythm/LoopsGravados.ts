/*
 * Plays the rhythm loops of a recording in step with its notes. `preparar` loads them beforehand,
 * `onEvento` then starts, stops and fills them at times of the audio clock, and a subscription to
 * the playback speed swaps the running loop for one at the new tempo. All of it turns on `atual`,
 * the LoopOn event in force: pause, resume and change of speed do nothing to the looper while it
 * is null.
 */
import type { ReadonlySignal } from '@preact/signals'
import type { Microssegundos, Segundos } from '../foundation/unidades'
import { type ArquivoSom, FAIXAS } from '../recording/ArquivoSom'
import type { Evento, EventoDe } from '../recording/eventos'
import type { AcompanhamentoGravado } from '../recording/ReprodutorSonsListenerBase'
import { avisarFalhaSom } from './avisarFalhaSom'
import type { GerenciadorLoops } from './GerenciadorLoops'
import type { LoopRitmo } from './LoopRitmo'

export interface ServicosLoopsGravados {
  readonly loops: GerenciadorLoops
  /**
   * Must be the clock on which every `quando` lies, since the two are subtracted from each other.
   */
  getRelogio(): Segundos
  /** The player of the recording. */
  getReprodutor(): { readonly vnVelocidade: ReadonlySignal<number>; getElapsedTimeUs(): Microssegundos }
  garantirLoop(loop: LoopRitmo): Promise<boolean>
}

/** A new tempo is handed over so long before it sounds. */
const ANTECEDENCIA: Segundos = 0.03

/** The rhythm loops of a recording: they start, fill and stop as they did, and follow every change of speed. */
export class LoopsGravados implements AcompanhamentoGravado {
  /**
   * Compared by identity after a load, to find out whether the same start is still in force.
   */
  private atual: EventoDe<'LoopOn'> | null = null
  private pararDeSeguir: (() => void) | null = null
  private virada: ReturnType<typeof setTimeout> | undefined

  constructor(private readonly servicos: ServicosLoopsGravados) {}

  private get looper() {
    return this.servicos.loops.looperRitmos
  }

  /**
   * The tempo follows the speed: a loop recorded at 120 and played at speed 0.5 is asked for at
   * 60.
   */
  private getParams({ id, bpm }: EventoDe<'LoopOn'>) {
    return { tipoLoopRitmo: id, bpm: bpm * this.servicos.getReprodutor().vnVelocidade.peek() }
  }

  /** A loop that nobody knows any more leaves its place silent; everything else plays. */
  async preparar(arquivo: ArquivoSom): Promise<void> {
    // `garantirLoop` is called detached from its object, so an implementation must not rely on
    // `this`; `getRelogio` is treated likewise in `agendarFill`.
    const { loops, garantirLoop } = this.servicos
    for (const evento of arquivo.getTodosEventosOrdenados({ filtrarTrackIdsAudio: true })) {
      if (evento.trackId !== FAIXAS.loop || evento.tipo !== 'LoopOn') continue
      try {
        const loop = loops.vnMapLoops.peek().get(evento.id)
        if (!loop) throw new Error(`The recording plays to the loop ${evento.id}, which is not in the catalogue`)
        // Uses the same params as `iniciar`, so the loaded tempo is the one played as long as the
        // speed stays.
        if (await garantirLoop(loop)) await this.looper.carregar(this.getParams(evento))
      } catch (erro) {
        avisarFalhaSom(erro)
      }
    }
  }

  onEvento(evento: Evento, quando: Segundos): void {
    if (evento.tipo === 'LoopOn') this.iniciar(evento, quando)
    else if (evento.tipo === 'LoopOff') this.parar(quando)
    else if (evento.tipo === 'LoopFill') this.agendarFill(quando)
  }

  /** Asked for at its own time, it comes with the same beat as then. */
  private agendarFill(quando: Segundos): void {
    const { loops, getRelogio } = this.servicos
    // With `quando` at 12.5 and the clock at 12.3 it waits 200 ms; a time already past gives 0.
    this.virada = setTimeout(() => loops.engineRitmosEstilos.agendarFill(), Math.max(0, quando - getRelogio()) * 1000)
  }

  /**
   * `parar` clears `atual`, so the new event is stored only after it.
   */
  private iniciar(evento: EventoDe<'LoopOn'>, quando: Segundos, batidaInicial = 0): void {
    const { looper } = this
    const params = this.getParams(evento)
    this.parar(quando)
    this.atual = evento
    if (evento.iniciarComVirada) looper.vnIsViradaPedida.value = true
    looper.play(false, looper.gerarKey(params), params, evento.volume, { pan: looper.vnPan.peek(), quando, batidaInicial })
  }

  private parar(quando: Segundos): void {
    clearTimeout(this.virada)
    this.atual = null
    if (this.looper.vnIsExecutando.peek()) this.looper.stop(this.looper.futureStreamIdAtual, false, { quando })
  }

  /**
   * A repeat first ends what the last round left sounding. Starting again without a stop between
   * keeps the one subscription, which calls back at once with the present speed; without a loop in
   * force that call does nothing.
   */
  onReproducaoIniciada(repete: boolean, quando: Segundos): void {
    if (repete) this.parar(quando)
    this.pararDeSeguir ??= this.servicos.getReprodutor().vnVelocidade.subscribe(() => void this.mudarVelocidade())
  }

  /**
   * `atual` stays, so that resuming knows there is a loop to wake.
   */
  onReproducaoPausada(quando: Segundos): void {
    clearTimeout(this.virada)
    if (this.atual) this.looper.pause(this.looper.futureStreamIdAtual, quando)
  }

  onReproducaoResumida(quando: Segundos): void {
    if (this.atual) this.looper.resme(this.looper.futureStreamIdAtual, quando)
  }

  /**
   * Ends the subscription before the recording's sounds are unloaded; then the app's current loop
   * is loaded again.
   */
  onReproducaoParada(): void {
    clearTimeout(this.virada)
    this.pararDeSeguir?.()
    this.pararDeSeguir = null
    this.atual = null
    this.looper.descarregarTodosAudios({ chamarStopStreamIdAtual: true })
    this.servicos.loops.apenasCarregarLoopAtual().catch(erro => console.warn('The rhythm will load when it starts', erro))
  }

  /** The loop joins the notes at their new speed as soon as it is ready, on the beat where they are by then. */
  private async mudarVelocidade(): Promise<void> {
    const evento = this.atual
    if (!evento) return
    const params = this.getParams(evento)
    try {
      await this.looper.carregar(params)
    } catch (erro) {
      avisarFalhaSom(erro)
    }
    const reprodutor = this.servicos.getReprodutor()
    // Much can change during the load: another event took over, the speed moved on, in which case
    // a later call brings the right tempo, or the loop fell silent.
    if (this.atual !== evento || params.bpm !== this.getParams(evento).bpm || !this.looper.vnSoando.peek()) return
    // Position in the recording at the moment of the start: at speed 2, the 0.03 s ahead cover
    // 60,000 µs of it.
    const posicao = reprodutor.getElapsedTimeUs() + ANTECEDENCIA * reprodutor.vnVelocidade.peek() * 1e6
    // Beats are counted in recording time, hence with the recorded tempo: 3,000,000 µs after a
    // start at 120 is beat 6. The copy asks for no second fill.
    this.iniciar(
      { ...evento, iniciarComVirada: null },
      this.servicos.getRelogio() + ANTECEDENCIA,
      Math.max(0, ((posicao - evento.timestamp) * evento.bpm) / 60e6),
    )
  }
}
