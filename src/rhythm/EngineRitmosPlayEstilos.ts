import { batch, effect, type ReadonlySignal, signal, untracked } from '@preact/signals'
import type { Segundos } from '../foundation/unidades'
import type { AudioLooperContainerLoopsRitmos, LoopSoando } from './AudioLooperContainerLoopsRitmos'
import { type ComandoEstiloFill, calcularEsperaFill } from './ComandoEstiloFill'
import type { EstiloAudioDescriptor } from './EstiloAudioDescriptor'
import type { LoopRitmo } from './LoopRitmo'
import { RelogioCliques } from './RelogioCliques'
import { RepositorioDescritorEstilosAudio } from './RepositorioDescritorEstilosAudio'

/** Counted in three, whatever the catalogue says. */
const EM_TRES = /^(duranguense_1_154bpm_3c|merequetengue_(1_132bpm_5c|2_132bpm_3c|3_150bpm_6c|4_125bpm_1c))$/
/** So far ahead of the sound a beat is decided: a busy page must have handed everything over by then. */
const ANTECEDENCIA: Segundos = 0.12
/** Less than this, and a beat can no longer be changed. */
const TARDE_DEMAIS: Segundos = 0.02

export type EstadoVirada = 'NENHUMA' | 'AGUARDANDO' | 'SOANDO'

/** Beats that a bar of the loop is shown with: 3 or 4. */
export function getNumTemposBeatBar({ id, numTempos }: LoopRitmo): number {
  return numTempos === 3 || EM_TRES.test(id) ? 3 : 4
}

export interface ServicosEngine {
  getRelogio(): Segundos
  /** What the player hears just now. */
  getRelogioOuvido(): Segundos
  /** Bars of the main part between two fills that come by themselves; null: none do. */
  getNumCompassosViradaAutomatica(): number | null
}

interface Andamento {
  readonly soando: LoopSoando
  readonly estilo: EstiloAudioDescriptor | null
  readonly numTempos: number
}

/** Counts the beats of the sounding loop and plays its fills. What has to sound is decided a little ahead; what is shown follows the ear. */
export class EngineRitmosPlayEstilos {
  private readonly _vnBeat = signal(0)
  private readonly _vnCompassos = signal(0)
  private readonly _vnVirada = signal<EstadoVirada>('NENHUMA')
  /** Beat of the bar, from 1; 0 while nothing plays. */
  readonly vnBeat: ReadonlySignal<number> = this._vnBeat
  /** Bars since the count began anew: at the start, and with every fill. */
  readonly vnContagemCompassos: ReadonlySignal<number> = this._vnCompassos
  readonly vnVirada: ReadonlySignal<EstadoVirada> = this._vnVirada

  private readonly planejador: RelogioCliques
  private readonly ouvinte: RelogioCliques
  private andamento: Andamento | null = null
  /** The first beat that isn't decided yet. */
  private proxima = 0
  private compassos = 0
  private readonly compassosPorBatida = new Map<number, number>()
  private comando: ComandoEstiloFill | null = null
  private readonly desligar: () => void

  constructor(
    private readonly looper: AudioLooperContainerLoopsRitmos,
    private readonly servicos: ServicosEngine,
  ) {
    this.planejador = new RelogioCliques(
      () => servicos.getRelogio() + ANTECEDENCIA,
      n => this.planejarAte(n),
    )
    this.ouvinte = new RelogioCliques(servicos.getRelogioOuvido, n => this.onOuvida(n))
    this.desligar = effect(() => {
      const soando = looper.vnSoando.value
      untracked(() => (soando ? this.iniciarEngine(soando) : this.parar()))
    })
  }

  /** A fill with the next beat; while the rhythm stands, it will start with one. False while a fill is under way. */
  agendarFill(): boolean {
    if (this.comando) return false
    this.looper.vnIsViradaPedida.value = true
    const ultima = this.proxima - 1
    if (this.andamento && ultima >= 0 && this.getTempo(ultima) > this.servicos.getRelogio() + TARDE_DEMAIS) this.criarComando(ultima)
    return true
  }

  zerarContagemCompassosViradaAuto(): void {
    this.compassos = 0
  }

  private iniciarEngine(soando: LoopSoando): void {
    const { loop, bpm, inicio, proximaBatida } = soando
    this.andamento = { soando, estilo: RepositorioDescritorEstilosAudio.getEstiloDescriptor(loop.id), numTempos: getNumTemposBeatBar(loop) }
    this.comando = null
    this.proxima = proximaBatida
    this.compassos = 0
    this.compassosPorBatida.clear()
    batch(() => {
      this._vnBeat.value = 1
      this._vnCompassos.value = 0
      this._vnVirada.value = 'NENHUMA'
    })
    this.planejador.iniciar(inicio, 60 / bpm, proximaBatida)
    this.ouvinte.iniciar(inicio, 60 / bpm, proximaBatida)
    // Beat 1 is near: whatever starts with it has no time to wait.
    this.planejarAte(proximaBatida)
  }

  private parar(): void {
    this.planejador.parar()
    this.ouvinte.parar()
    this.andamento = null
    this.comando = null
    batch(() => {
      this._vnBeat.value = 0
      this._vnCompassos.value = 0
      this._vnVirada.value = 'NENHUMA'
    })
  }

  private getTempo(n: number): Segundos {
    const soando = this.andamento?.soando
    return soando ? soando.inicio + (n * 60) / soando.bpm : 0
  }

  private planejarAte(n: number): void {
    while (this.andamento && this.proxima <= n) this.planejar(this.proxima++, this.andamento)
  }

  private planejar(n: number, { estilo, numTempos }: Andamento): void {
    if (n > 0 && n % numTempos === 0) {
      this.compassos++
      if (estilo && this.compassos === this.servicos.getNumCompassosViradaAutomatica()) {
        this.compassos = 0
        if (!this.comando) this.looper.vnIsViradaPedida.value = true
      }
    }
    if (this.comando?.fim === n) {
      this.looper.encerrarVirada(this.getTempo(n), this.calcularFadeVirada(this.comando))
      this.comando = null
      this.compassos = 0
    }
    if (!this.comando && this.looper.vnIsViradaPedida.peek()) this.criarComando(n)
    else if (this.comando?.inicio === n) this.looper.iniciarVirada(this.getTempo(n))
    this.compassosPorBatida.set(n, this.compassos)
  }

  private criarComando(n: number): void {
    const { estilo, numTempos } = this.andamento ?? {}
    this.looper.vnIsViradaPedida.value = false
    if (!estilo || !numTempos) return
    const { fill, numBeatsPorCompasso } = estilo
    const inicio = n + calcularEsperaFill((n % numTempos) + 1, fill.numBeatsLength, numBeatsPorCompasso)
    this.comando = { fill, inicio, fim: inicio + fill.numBeatsLength }
    this._vnVirada.value = 'AGUARDANDO'
    if (inicio === n) this.looper.iniciarVirada(this.getTempo(n))
  }

  private calcularFadeVirada({ fill }: ComandoEstiloFill): number {
    const batida = 60_000 / (this.andamento?.soando.bpm ?? 120)
    return Math.round(batida * fill.numBeatsShadowLength * fill.porcFadeoutBeatsShadowLenght)
  }

  private onOuvida(n: number): void {
    const { andamento } = this
    if (!andamento) return
    this.planejarAte(n)
    const { comando } = this
    batch(() => {
      this._vnBeat.value = (n % andamento.numTempos) + 1
      this._vnCompassos.value = this.compassosPorBatida.get(n) ?? 0
      this._vnVirada.value = !comando ? 'NENHUMA' : n >= comando.inicio ? 'SOANDO' : 'AGUARDANDO'
    })
    this.compassosPorBatida.delete(n)
  }

  dispose(): void {
    this.desligar()
    this.parar()
  }
}
