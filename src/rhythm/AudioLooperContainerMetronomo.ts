/*
 * Runs the metronome as one rendered bar that the sampler loops, while a separate click clock
 * follows the sampler's heard time and reports each click by number. Starting and resuming set
 * that clock going from the base class's `inicio`; stopping and pausing silence it. Each reported
 * click updates the two signals and, if the start was recorded, writes a tick whose time is
 * derived from that start.
 */
import { signal } from '@preact/signals'
import type { Microssegundos, Segundos, SoundKey } from '../foundation/unidades'
import type { LeitorArquivo, SoundPlayerVK, StreamId } from '../platform/sampler/SoundPlayerVK'
import { type AudioContainer, AudioLooperContainer, type OpcoesPararLooper, type OpcoesTocarLooper } from './AudioLooperContainer'
import { duracaoClique, getTipoTempo, numCliquesCompasso, type ParamsMetronomo } from './compassoMetronomo'
import type { GravadorRitmos } from './GravadorRitmos'
import { getSoundKeyDoTexto } from './getSoundKeyDoTexto'
import { RelogioCliques } from './RelogioCliques'

export interface ServicosLooperMetronomo {
  readonly soundPlayer: SoundPlayerVK
  readonly lerArquivo: LeitorArquivo
  /** What the player has set. */
  getParams(): ParamsMetronomo
  getGravador(): GravadorRitmos | null
}

/** Renders a bar of clicks and has the sampler repeat it. What is seen and recorded of the clicks follows the sound. */
export class AudioLooperContainerMetronomo extends AudioLooperContainer<ParamsMetronomo> {
  /** The click that sounds, counted from the bar's first; −1 while nothing does. */
  readonly vnCliqueDoCompasso = signal(-1)
  /** The same, counted from the start. */
  readonly vnContadorTicks = signal(-1)
  private readonly cliques: RelogioCliques
  /** What sounds, which the settings may have left behind. */
  private params: ParamsMetronomo | null = null
  /**
   * Recording time of the start event, from which tick times are counted; −1 keeps ticks from
   * being recorded.
   */
  private tsEventoOnGravado: Microssegundos = -1

  constructor(private readonly servicos: ServicosLooperMetronomo) {
    super('metronomo', servicos.soundPlayer)
    this.cliques = new RelogioCliques(
      () => servicos.soundPlayer.relogioOuvido,
      n => this.onClique(n),
    )
  }

  gerarKey({ tipoEfeito, bpm, tempo, subdivisao }: ParamsMetronomo): SoundKey {
    // All four values shape the rendered bar, so a change to one needs another sound. Volume and
    // pan stay out and can change while it plays.
    return getSoundKeyDoTexto(`${tipoEfeito}_${bpm}_${tempo}_${subdivisao}`)
  }

  getMapParamsRuntime(): ParamsMetronomo {
    return this.servicos.getParams()
  }

  protected async innerLoad(params: ParamsMetronomo, soundKey: SoundKey, container: AudioContainer): Promise<void> {
    const { prepararCompasso } = await import('./prepararCompasso')
    const amostra = await prepararCompasso(params, await this.soundPlayer.getNativeSampleRate(), this.servicos.lerArquivo)
    // The container may have been unloaded during the awaits above. Storing the bar then would
    // leave a sound in the sampler that the map no longer knows and `descarregarSoundKey` couldn't
    // reach.
    if (!container.isDescarregado) this.soundPlayer.guardar(soundKey, this.idGrupoSom, amostra)
  }

  override play(gravar: boolean, soundKey: SoundKey, params: ParamsMetronomo, volume: number, opcoes: OpcoesTocarLooper = {}): StreamId {
    const stream = super.play(gravar, soundKey, params, volume, opcoes)
    if (stream > 0) {
      this.params = params
      // Must follow `super.play`, which sets `inicio` and, when recording, the start event's time
      // that the ticks need.
      this.cliques.iniciar(this.inicio, duracaoClique(params))
    }
    return stream
  }

  override stop(streamId: StreamId | null, descarregar: boolean, opcoes: OpcoesPararLooper = {}): void {
    this.calarCliques()
    super.stop(streamId, descarregar, opcoes)
  }

  override pause(streamId: StreamId | null, quando?: Segundos): void {
    this.calarCliques()
    super.pause(streamId, quando)
  }

  override resme(streamId: StreamId | null, quando: Segundos = this.soundPlayer.relogio): void {
    super.resme(streamId, quando)
    if (!this.params || !this.vnIsExecutando.peek()) return
    const intervalo = duracaoClique(this.params)
    // `super.resme` has already moved `inicio` by the length of the pause. With 0.5 s clicks begun
    // at 10 s, paused at 11.2 and resumed at 15, `inicio` is 13.8; 1.2 / 0.5 = 2.4 rounds up to
    // click 3, due at 15.3.
    this.cliques.iniciar(this.inicio, intervalo, Math.ceil((quando - this.inicio) / intervalo))
  }

  protected gravarEventoOn({ tipoEfeito, bpm, tempo, subdivisao }: ParamsMetronomo, timestamp: Microssegundos | null): void {
    const evento = this.servicos.getGravador()?.gravarEventoMetronomoOn(tipoEfeito, bpm, tempo, subdivisao, timestamp, this.vnVolume.peek())
    this.tsEventoOnGravado = evento?.timestamp ?? -1
  }

  protected gravarEventoOff(timestamp: Microssegundos | null): void {
    this.servicos.getGravador()?.gravarEventoMetronomoOff(timestamp)
    this.tsEventoOnGravado = -1
  }

  private calarCliques(): void {
    this.cliques.parar()
    this.vnCliqueDoCompasso.value = -1
    this.vnContadorTicks.value = -1
  }

  private onClique(n: number): void {
    const { params } = this
    if (!params) return
    // With 8 clicks a bar, click 9 shows as 1 here and as 9 in the running count.
    this.vnCliqueDoCompasso.value = n % numCliquesCompasso(params)
    this.vnContadorTicks.value = n
    const gravador = this.servicos.getGravador()
    if (this.tsEventoOnGravado < 0 || !gravador?.isGravando()) return
    // Derived from the click's number, not from the moment of this call, so a late callback
    // doesn't shift the tick. A start at 2,000,000 µs and 0.5 s clicks put click 3 at 3,500,000.
    const ts = this.tsEventoOnGravado + Math.round(n * duracaoClique(params) * 1e6)
    gravador.gravarEventoMetronomoTick(params.tipoEfeito, getTipoTempo(n, params), ts)
  }
}
