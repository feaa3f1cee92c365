import { signal } from '@preact/signals'
import { calcVolComPan } from '../foundation/medidas'
import type { Microssegundos, Segundos, SoundKey } from '../foundation/unidades'
import type { SoundPlayerVK, StreamId } from '../platform/sampler/SoundPlayerVK'

/** One sound that is loaded, or on its way. */
export class AudioContainer {
  carga: Promise<void> = Promise.resolve()
  /** Further sounds of the same load, which go with it: a loop's fills. */
  readonly soundKeysJuntas: SoundKey[] = []
  isDescarregado = false
}

export interface OpcoesTocarLooper {
  pan?: number
  /** Recording time of the start; null: now. */
  tsCustomGravarEvento?: Microssegundos | null
  /** Exact time on the effects player's clock; 0: at once. */
  quando?: Segundos
  /** Where in the sound to begin, as a share of its length. */
  skipInicialPorc?: number
}

export interface OpcoesPararLooper {
  gravarEvento?: boolean
  tsCustomGravarEvento?: Microssegundos | null
  quando?: Segundos
}

/** A looper, as those see it who start, stop and retune several together. */
export type LooperSincronizado = Omit<AudioLooperContainer<never>, 'carregar' | 'gerarKey' | 'getMapParamsRuntime' | 'play'>

/**
 * What rhythm loops and metronome have in common: one sound at a time, repeated by the sampler without end.
 * Here it is known what is loaded, what sounds since when, and how loud.
 * @template P what decides how the sound is
 */
export abstract class AudioLooperContainer<P extends object> {
  readonly vnIsExecutando = signal(false)
  readonly vnVolume = signal(1)
  readonly vnPan = signal(0)
  readonly mapAudioContainers = new Map<SoundKey, AudioContainer>()
  /** −1: none. */
  soundKeyAtual: SoundKey = -1
  /** What the last `play` started. */
  futureStreamIdAtual: StreamId | null = null
  /** When it began to sound, had it never been paused: beats are counted from here. */
  protected inicio: Segundos = 0
  private pausadoEm: Segundos | null = null

  constructor(
    readonly idGrupoSom: string,
    protected readonly soundPlayer: SoundPlayerVK,
  ) {}

  /** Equal parameters give equal keys. */
  abstract gerarKey(params: P): SoundKey
  /** What the settings ask for now. */
  abstract getMapParamsRuntime(): P
  /** Brings the sound into the sampler. A container that was unloaded meanwhile wants nothing any more. */
  protected abstract innerLoad(params: P, soundKey: SoundKey, container: AudioContainer): Promise<void>
  protected abstract gravarEventoOn(params: P, timestamp: Microssegundos | null): void
  protected abstract gravarEventoOff(timestamp: Microssegundos | null): void

  /** Some loops are recorded softer than others. */
  protected ajustarVolume(volume: number, _params: P | null): number {
    return volume
  }

  /** Loads a sound once. Whoever asks meanwhile waits for the same load; a failed one is forgotten. */
  async carregar(params: P): Promise<SoundKey> {
    const soundKey = this.gerarKey(params)
    let container = this.mapAudioContainers.get(soundKey)
    if (!container) {
      const novo = (container = new AudioContainer())
      this.mapAudioContainers.set(soundKey, novo)
      novo.carga = this.innerLoad(params, soundKey, novo).catch(erro => {
        if (!novo.isDescarregado) this.descarregarSoundKey(soundKey)
        throw erro
      })
    }
    await container.carga
    return soundKey
  }

  carregarAtual(): Promise<SoundKey> {
    return this.carregar(this.getMapParamsRuntime())
  }

  /** Repeats a loaded sound. One that isn't there leaves the looper stopped and answers −1. */
  play(
    gravarEvento: boolean,
    soundKey: SoundKey,
    params: P,
    volume: number,
    { pan = 0, tsCustomGravarEvento = null, quando = 0, skipInicialPorc = 0 }: OpcoesTocarLooper = {},
  ): StreamId {
    const { a: esquerda, b: direita } = calcVolComPan(pan, this.ajustarVolume(volume, params))
    const stream = this.soundPlayer.play(this.idGrupoSom, soundKey, esquerda, direita, volume, {
      pan,
      loop: -1,
      quando,
      skipInicialPorc,
    })
    this.futureStreamIdAtual = stream
    this.vnIsExecutando.value = stream > 0
    if (stream <= 0) return stream
    this.soundKeyAtual = soundKey
    this.inicio = Math.max(quando, this.soundPlayer.relogio)
    this.pausadoEm = null
    if (gravarEvento) this.gravarEventoOn(params, tsCustomGravarEvento)
    return stream
  }

  /** Plays the current sound as the settings are now. */
  tocarAtual(gravarEvento: boolean, opcoes: OpcoesTocarLooper = {}): StreamId {
    return this.play(gravarEvento, this.soundKeyAtual, this.getMapParamsRuntime(), this.vnVolume.peek(), {
      pan: this.vnPan.peek(),
      ...opcoes,
    })
  }

  stop(
    streamId: StreamId | null,
    descarregar: boolean,
    { gravarEvento = false, tsCustomGravarEvento = null, quando = 0 }: OpcoesPararLooper = {},
  ): void {
    this.soundPlayer.stop(streamId, { quando })
    this.vnIsExecutando.value = false
    if (descarregar) this.descarregarSoundKeyAtual()
    if (gravarEvento) this.gravarEventoOff(tsCustomGravarEvento)
  }

  pause(streamId: StreamId | null, quando: Segundos = this.soundPlayer.relogio): void {
    this.soundPlayer.pause(streamId, quando)
    this.pausadoEm ??= quando
  }

  resme(streamId: StreamId | null, quando: Segundos = this.soundPlayer.relogio): void {
    this.soundPlayer.resume(streamId, quando)
    if (this.pausadoEm !== null) this.inicio += quando - this.pausadoEm
    this.pausadoEm = null
  }

  setVolume(volume: number, { pan }: { pan?: number | null } = {}): void {
    this.vnVolume.value = volume
    if (pan !== undefined && pan !== null) this.vnPan.value = pan
    if (!this.vnIsExecutando.peek()) return
    const { a: esquerda, b: direita } = calcVolComPan(this.vnPan.peek(), this.ajustarVolume(volume, null))
    this.soundPlayer.setVolume(this.futureStreamIdAtual, esquerda, direita, volume, this.vnPan.peek())
  }

  /** Lets go of a sound and of what was loaded with it. What sounds of it rings on. */
  descarregarSoundKey(soundKey: SoundKey): void {
    const container = this.mapAudioContainers.get(soundKey)
    if (!container) return
    this.mapAudioContainers.delete(soundKey)
    container.isDescarregado = true
    for (const chave of [soundKey, ...container.soundKeysJuntas]) void this.soundPlayer.unload(this.idGrupoSom, chave)
    if (this.soundKeyAtual === soundKey) this.soundKeyAtual = -1
  }

  descarregarSoundKeyAtual(): void {
    this.descarregarSoundKey(this.soundKeyAtual)
  }

  descarregarTodosAudios({ chamarStopStreamIdAtual = false } = {}): void {
    if (chamarStopStreamIdAtual && this.futureStreamIdAtual !== null) this.stop(this.futureStreamIdAtual, true)
    for (const soundKey of [...this.mapAudioContainers.keys()]) this.descarregarSoundKey(soundKey)
  }
}
