import { signal } from '@preact/signals'
import { calcVolComPan } from '../foundation/medidas'
import type { Microssegundos, Milissegundos, Segundos, SoundKey } from '../foundation/unidades'
import type { LeitorArquivo, SoundPlayerVK, StreamId } from '../platform/sampler/SoundPlayerVK'
import { type AudioContainer, AudioLooperContainer, type OpcoesPararLooper, type OpcoesTocarLooper } from './AudioLooperContainer'
import type { GravadorRitmos } from './GravadorRitmos'
import { getSoundKeyDoTexto } from './getSoundKeyDoTexto'
import type { LoopRitmo } from './LoopRitmo'

export interface ParamsLoopRitmo {
  /** Id of the loop. */
  readonly tipoLoopRitmo: string
  readonly bpm: number
}

/** A loop that sounds, and when its first beat began. */
export interface LoopSoando {
  readonly loop: LoopRitmo
  readonly bpm: number
  readonly inicio: Segundos
  /** The first beat that is still to come. */
  readonly proximaBatida: number
}

export interface ServicosLooperRitmos {
  readonly soundPlayer: SoundPlayerVK
  readonly lerArquivo: LeitorArquivo
  getParams(): ParamsLoopRitmo
  getLoop(id: string): LoopRitmo | null
  getGravador(): GravadorRitmos | null
}

export interface OpcoesTocarLoop extends OpcoesTocarLooper {
  /** Beats that are over already: it joins in the middle. */
  batidaInicial?: number
}

const FADE_SAIDA_MAIN: Milissegundos = 100

/** Repeats a rhythm loop at the common tempo. A fill takes the main part's place and gives it back, both on the beat. */
export class AudioLooperContainerLoopsRitmos extends AudioLooperContainer<ParamsLoopRitmo> {
  /** Another value at every start. */
  readonly vnSoando = signal<LoopSoando | null>(null)
  /** A fill is wanted with the next beat, or with the next start. */
  readonly vnIsViradaPedida = signal(false)
  /** A recording's loop is as loud as it was then. */
  private volumeSoando = 1
  private streamVirada: StreamId | null = null
  private isVirada = false

  constructor(private readonly servicos: ServicosLooperRitmos) {
    super('loops', servicos.soundPlayer)
  }

  gerarKey({ tipoLoopRitmo, bpm }: ParamsLoopRitmo): SoundKey {
    return getSoundKeyDoTexto(`${tipoLoopRitmo}_${bpm}`)
  }

  getMapParamsRuntime(): ParamsLoopRitmo {
    return this.servicos.getParams()
  }

  protected async innerLoad({ tipoLoopRitmo, bpm }: ParamsLoopRitmo, soundKey: SoundKey, container: AudioContainer): Promise<void> {
    const loop = this.servicos.getLoop(tipoLoopRitmo)
    if (!loop) throw new Error(`There is no loop ${tipoLoopRitmo}`)
    const { prepararLoop } = await import('./prepararLoop')
    const { main, virada } = await prepararLoop(loop, bpm, await this.soundPlayer.getNativeSampleRate(), this.servicos.lerArquivo)
    if (container.isDescarregado) return
    this.soundPlayer.guardar(soundKey, this.idGrupoSom, main)
    if (!virada) return
    const chave = getSoundKeyDoTexto(`${tipoLoopRitmo}_${bpm}_0`)
    container.soundKeysJuntas.push(chave)
    this.soundPlayer.guardar(chave, this.idGrupoSom, virada)
  }

  /** Some loops are recorded softer than others. */
  protected override ajustarVolume(volume: number, params: ParamsLoopRitmo | null): number {
    const loop = params ? this.servicos.getLoop(params.tipoLoopRitmo) : this.vnSoando.peek()?.loop
    return volume * (loop?.preVolFactor ?? 1)
  }

  override play(
    gravar: boolean,
    soundKey: SoundKey,
    params: ParamsLoopRitmo,
    volume: number,
    { batidaInicial = 0, ...opcoes }: OpcoesTocarLoop = {},
  ): StreamId {
    this.volumeSoando = volume
    const decorrido = (batidaInicial * 60) / params.bpm
    const skipInicialPorc = this.getPosicaoMain(soundKey, decorrido)
    const stream = super.play(gravar, soundKey, params, volume, { ...opcoes, skipInicialPorc })
    const loop = this.servicos.getLoop(params.tipoLoopRitmo)
    this.inicio -= decorrido
    if (stream > 0 && loop)
      this.vnSoando.value = { loop, bpm: params.bpm, inicio: this.inicio, proximaBatida: Math.ceil(batidaInicial - 0.01) }
    return stream
  }

  override stop(streamId: StreamId | null, descarregar: boolean, opcoes: OpcoesPararLooper = {}): void {
    this.vnSoando.value = null
    this.calarVirada(opcoes.quando)
    super.stop(streamId, descarregar, opcoes)
  }

  override pause(streamId: StreamId | null, quando: Segundos = this.soundPlayer.relogio): void {
    let stream = streamId
    if (this.isVirada) {
      this.calarVirada(quando)
      stream = this.tocarMain(quando, false)
    }
    const soando = this.vnSoando.peek()
    this.pausado = soando
    this.vnSoando.value = null
    super.pause(stream, quando)
  }
  private pausado: LoopSoando | null = null

  override resme(_streamId: StreamId | null, quando: Segundos = this.soundPlayer.relogio): void {
    super.resme(this.futureStreamIdAtual, quando)
    const { pausado } = this
    this.pausado = null
    if (!pausado || !this.vnIsExecutando.peek()) return
    const proximaBatida = Math.ceil(((quando - this.inicio) * pausado.bpm) / 60)
    this.vnSoando.value = { ...pausado, inicio: this.inicio, proximaBatida }
  }

  override setVolume(volume: number, opcoes: { pan?: number | null } = {}): void {
    this.volumeSoando = volume
    super.setVolume(volume, opcoes)
    const [esquerda, direita] = this.getNiveis()
    if (this.isVirada) this.soundPlayer.setVolume(this.streamVirada, esquerda, direita, volume, this.vnPan.peek())
  }

  // ── Fill ──

  /** The main part goes, the fill comes. Without one the main part goes on. */
  iniciarVirada(quando: Segundos): void {
    const chave = this.mapAudioContainers.get(this.soundKeyAtual)?.soundKeysJuntas[0]
    if (chave === undefined) return
    this.calarVirada(quando)
    this.soundPlayer.stop(this.futureStreamIdAtual, { msFade: FADE_SAIDA_MAIN, quando })
    this.streamVirada = this.tocarNaHora(chave, quando, 0, 0)
    this.isVirada = true
  }

  /** @param msFadeVirada how long the fill still rings under the main part, which then comes in softly; 0: one follows the other */
  encerrarVirada(quando: Segundos, msFadeVirada: Milissegundos): void {
    if (!this.isVirada) return
    this.isVirada = false
    this.soundPlayer.stop(this.streamVirada, msFadeVirada >= 1 ? { msFade: msFadeVirada, quando } : { quando })
    this.tocarMain(quando, msFadeVirada >= 1)
  }

  private calarVirada(quando = 0): void {
    this.soundPlayer.stop(this.streamVirada, { quando })
    this.streamVirada = null
    this.isVirada = false
  }

  private tocarMain(quando: Segundos, isSurgindo: boolean): StreamId {
    const chave = this.soundKeyAtual
    return (this.futureStreamIdAtual = this.tocarNaHora(chave, quando, -1, isSurgindo ? 0 : this.getPosicaoMain(chave)))
  }

  /** What comes too late begins where it would be by now. */
  private tocarNaHora(soundKey: SoundKey, quando: Segundos, loop: number, skip: number): StreamId {
    const [esquerda, direita] = this.getNiveis()
    const atraso = Math.max(0, this.soundPlayer.relogio - quando)
    return this.soundPlayer.play(this.idGrupoSom, soundKey, esquerda, direita, this.volumeSoando, {
      pan: this.vnPan.peek(),
      loop,
      quando,
      skipInicialPorc: skip + atraso / (this.getAmostra(soundKey)?.buffer.duration ?? 1),
    })
  }

  private getNiveis(): readonly [esquerda: number, direita: number] {
    const { a, b } = calcVolComPan(this.vnPan.peek(), this.ajustarVolume(this.volumeSoando, null))
    return [a, b]
  }

  private getAmostra(soundKey: SoundKey) {
    return this.soundPlayer.soundMaps.get(this.idGrupoSom)?.get(soundKey)?.amostra ?? null
  }

  /** Where the main part stands after so long, as a share of the sound. The round that fades in lies before its beginning. */
  private getPosicaoMain(soundKey: SoundKey, decorrido: Segundos = 0): number {
    const amostra = this.getAmostra(soundKey)
    if (!amostra?.loop) return 0
    const { inicio, fim } = amostra.loop
    return (inicio + (decorrido % (fim - inicio))) / amostra.buffer.duration
  }

  // ── Recording ──

  protected gravarEventoOn({ tipoLoopRitmo, bpm }: ParamsLoopRitmo, timestamp: Microssegundos | null): void {
    const iniciarComVirada = this.vnIsViradaPedida.peek() ? 1 : null
    this.servicos.getGravador()?.gravarEventoLoopOn(tipoLoopRitmo, bpm, iniciarComVirada, timestamp, this.vnVolume.peek())
  }

  protected gravarEventoOff(timestamp: Microssegundos | null): void {
    this.servicos.getGravador()?.gravarEventoLoopOff(timestamp)
  }
}
