import { type ReadonlySignal, signal } from '@preact/signals'
import type { Milissegundos, Segundos, SoundKey } from '../../foundation/unidades'
import type { Amostra } from './Amostra'
import type { AudioFXHolder, IdEfeito, ParamsEfeito } from './AudioFXHolder'
import { CadeiaEfeitos } from './CadeiaEfeitos'
import type { CarregarPorcaoParams } from './CarregarPorcaoParams'
import { carregarAmostra } from './carregarAmostra'
import { fecharContextoAudio, obterContextoAudio, retomarContextoAudio, suspenderContextoAudio } from './contextoAudio'
import { instanciarMapAudioFx } from './efeitosPadrao'
import { CargaCancelada, FilaCarga } from './FilaCarga'
import { lerMetadadosBanco, type MetadadosBanco } from './metadadosBanco'
import { NiveisProntos } from './NiveisProntos'
import { OsciladorValor } from './OsciladorValor'
import { saidaMestre } from './saidaMestre'
import type { TimeStretchingParams } from './TimeStretchingParams'
import { ValorSoundMap } from './ValorSoundMap'
import { Voz } from './Voz'

/** Names a sounding stream. Above 0 while there is one; −1 when nothing started. */
export type StreamId = number

/** Reads a sound file. A file that doesn't exist gives null, a failed reading an error. */
export type LeitorArquivo = (path: string, isAsset: boolean, cancelar: AbortSignal) => Promise<ArrayBuffer | null>

export type ResultadoLoad = readonly [soundKey: SoundKey, informacao: string, marca: boolean]

export interface OpcoesPlayer {
  /** Frames a block; the device gives the nearest that it manages. */
  audioBufferSize?: number
  /** Where to sound instead of the page's own context: an offline one, for a rendering. */
  contexto?: BaseAudioContext | null
  /** Level of everything that this player plays. */
  ganho?: number
  lerArquivo: LeitorArquivo
}

export interface OpcoesLoad {
  carregarPorcaoParams?: CarregarPorcaoParams | null
  /** The note is held by repeating the stretch that the bank marks in the sample. */
  criarRegioesLoopsNoPCM?: boolean
  offsetFile?: number
  timeStretchingParams?: TimeStretchingParams | null
}

export interface OpcoesPlay {
  /** −1 repeats until stopped. */
  loop?: number
  /** Left and right volume hold it already; it is given for completeness. */
  pan?: number
  rate?: number
  skipInicialPorc?: number
  /** The tempo was settled when the sound loaded. */
  tempoTimeStretchingIOS?: number | null
  /** Exact time on the context's clock; 0: at once. */
  quando?: Segundos
}

export interface OpcoesStop {
  msFade?: Milissegundos
  limiarVolumeMinPararFade?: number
  duracaoMinimaFastTap?: Milissegundos
  quando?: Segundos
}

interface ArquivoCarregado {
  readonly amostra: Promise<Amostra>
  readonly cancelar: AbortController
  usos: number
}

/** Fade when the caller leaves it to the sampler. */
const FADE_PADRAO: Milissegundos = 15
/** Fade of a stream that has to make room for another. */
const FADE_ROUBO: Milissegundos = 12
const INTERVALO_FAXINA: Milissegundos = 250

const SEM_OPCOES_PLAY: OpcoesPlay = {}

const instancias = new Set<SoundPlayerVK>()
let ultimoId = 0
let onSaidaMudou: ((conectou: boolean) => void) | null = null
let ouvindoSaida = false
let numSaidas = -1

/**
 * A sampler: holds decoded samples by bank and key, plays them, and passes all it plays through its own effects.
 * Starting a sound is synchronous: when `play` returns, the source has been started.
 */
export class SoundPlayerVK {
  nativeId = -1
  readonly soundMaps = new Map<string, Map<SoundKey, ValorSoundMap>>()
  readonly mapAudioFX: ReadonlyMap<IdEfeito, AudioFXHolder>
  private readonly _vnExecutandoTremolo = signal(false)
  readonly vnExecutandoTremolo: ReadonlySignal<boolean> = this._vnExecutandoTremolo
  private osciladorTremolo: OsciladorValor | null = null

  private ctx: BaseAudioContext | null
  private cadeia: CadeiaEfeitos | null = null
  private niveis: NiveisProntos | null = null
  private readonly audioBufferSize: number
  private readonly ganho: number
  private readonly lerArquivo: LeitorArquivo
  private fila = new FilaCarga(6)
  /** Decoded files by path and treatment: two regions with the same instrument share them. */
  private readonly arquivos = new Map<string, ArquivoCarregado>()
  private readonly metadados = new Map<string, Promise<MetadadosBanco>>()
  private readonly cargas = new Map<ValorSoundMap, Promise<ResultadoLoad>>()

  private readonly vozes = new Map<StreamId, Voz>()
  private ultimoStream = 0
  private ultimoSoundId = 0
  private faxina: ReturnType<typeof setTimeout> | undefined

  constructor(
    readonly DEBUG_NAME: string,
    readonly numStreams: number,
    readonly tagPlayer: string,
    readonly temPitchShift: boolean,
    readonly temTimeStretching: boolean,
    { audioBufferSize = 128, contexto = null, ganho = 1, lerArquivo }: OpcoesPlayer,
  ) {
    this.audioBufferSize = audioBufferSize
    this.ganho = ganho
    this.ctx = contexto
    this.lerArquivo = lerArquivo
    this.mapAudioFX = instanciarMapAudioFx(tagPlayer)
  }

  /** Opens the output. A device without one leaves the instrument silent but working. */
  async inicializar(
    efeitosIniciais: Partial<Record<IdEfeito, ParamsEfeito>> | null,
    devicePerformanceClass: number,
    numThreadsPipelineDecodeAudios: number | null = null,
  ): Promise<void> {
    this.fila = new FilaCarga(numThreadsPipelineDecodeAudios ?? [3, 5, 8][devicePerformanceClass] ?? 5)
    try {
      // A weak device can't keep up with the smallest blocks, and a crackle is worse than 8 ms.
      this.ctx ??= obterContextoAudio(devicePerformanceClass === 0 ? Math.max(512, this.audioBufferSize) : this.audioBufferSize)
      this.cadeia = new CadeiaEfeitos(this.ctx, saidaMestre(this.ctx), this.ganho)
      this.niveis = new NiveisProntos(this.ctx, this.cadeia.entrada, this.numStreams)
    } catch (e) {
      console.error(this.DEBUG_NAME, e)
      return
    }
    this.nativeId = ++ultimoId
    instancias.add(this)
    for (const [id, params] of Object.entries(efeitosIniciais ?? {})) await this.cadeia.aplicar(id as IdEfeito, true, params)
  }

  /** The clock on which `quando` is given. */
  get relogio(): Segundos {
    return this.ctx?.currentTime ?? 0
  }

  /** What the player hears just now: the output needs time, over a wireless one a good part of a beat. Pictures go by this clock. */
  get relogioOuvido(): Segundos {
    const atraso = this.ctx && 'outputLatency' in this.ctx ? (this.ctx as AudioContext).outputLatency : 0
    return this.relogio - (atraso || 0)
  }

  // ── Samples ──

  /**
   * Loads a sample once. A failed load is forgotten, so that the next wish tries again.
   * @param _permitirRessample loops ask for exact lengths instead; they get them either way
   */
  load(
    soundKey: SoundKey,
    idSoundBank: string,
    filePath: string,
    isAsset: boolean,
    _permitirRessample: boolean,
    opcoes: OpcoesLoad = {},
  ): Promise<ResultadoLoad> {
    let mapa = this.soundMaps.get(idSoundBank)
    if (!mapa) this.soundMaps.set(idSoundBank, (mapa = new Map()))
    const existente = mapa.get(soundKey)
    if (existente) {
      if (existente.isCarregando) this.fila.adiantar(existente.chaveArquivo)
      return Promise.resolve([soundKey, existente.isCarregando ? 'STATUS_SAMPLE_CARREGANDO' : 'STATUS_SAMPLE_JA_CARREGADO', false])
    }
    const valor = new ValorSoundMap(soundKey, idSoundBank, chaveArquivo(filePath, opcoes))
    mapa.set(soundKey, valor)
    const carga = this.carregar(valor, filePath, isAsset, opcoes)
    this.cargas.set(valor, carga)
    const esquecer = () => this.cargas.delete(valor)
    carga.then(esquecer, esquecer)
    return carga
  }

  /** Holds a sound that was made here instead of read from a file. */
  guardar(soundKey: SoundKey, idSoundBank: string, amostra: Amostra): void {
    let mapa = this.soundMaps.get(idSoundBank)
    if (!mapa) this.soundMaps.set(idSoundBank, (mapa = new Map()))
    const valor = new ValorSoundMap(soundKey, idSoundBank, '')
    valor.amostra = amostra
    valor.soundId = ++this.ultimoSoundId
    valor.isCarregando = false
    mapa.set(soundKey, valor)
  }

  /** Done when a sample that is on its way has arrived; fails as its load does. */
  async aguardarCarga(idSoundBank: string, soundKey: SoundKey): Promise<void> {
    const valor = this.soundMaps.get(idSoundBank)?.get(soundKey)
    if (valor) await this.cargas.get(valor)
  }

  private async carregar(valor: ValorSoundMap, filePath: string, isAsset: boolean, opcoes: OpcoesLoad): Promise<ResultadoLoad> {
    try {
      const amostra = await this.abrirArquivo(valor, filePath, isAsset, opcoes)
      if (this.soundMaps.get(valor.idSoundBank)?.get(valor.soundKey) !== valor) throw new CargaCancelada()
      valor.amostra = amostra
      valor.soundId = ++this.ultimoSoundId
      valor.isCarregando = false
      return [valor.soundKey, `${amostra.buffer.duration.toFixed(2)} s`, false]
    } catch (e) {
      valor.isCarregando = false
      // Unloading has already let go of the file and of the entry.
      if (this.soundMaps.get(valor.idSoundBank)?.get(valor.soundKey) !== valor) throw new CargaCancelada()
      this.esquecer(valor)
      this.soltarArquivo(valor.chaveArquivo)
      throw new Error(`Erro na native platmorm, path: ${filePath}, e: ${e instanceof Error ? e.message : String(e)}`, { cause: e })
    }
  }

  private abrirArquivo(
    { chaveArquivo: chave, soundKey }: ValorSoundMap,
    filePath: string,
    isAsset: boolean,
    opcoes: OpcoesLoad,
  ): Promise<Amostra> {
    const pronto = this.arquivos.get(chave)
    if (pronto) {
      pronto.usos++
      return pronto.amostra
    }
    const cancelar = new AbortController()
    const amostra = this.fila.correr(chave, async () => {
      const { ctx } = this
      if (!ctx) throw new Error('There is no audio output')
      const regioes = opcoes.criarRegioesLoopsNoPCM ? this.lerMetadados(filePath, isAsset, cancelar.signal) : null
      const arquivo = await this.lerArquivo(filePath, isAsset, cancelar.signal)
      if (!arquivo) throw new Error('There is no such file')
      return carregarAmostra(ctx, arquivo, {
        offsetFile: opcoes.offsetFile ?? 0,
        porcao: opcoes.carregarPorcaoParams ?? null,
        tempo: opcoes.timeStretchingParams ?? null,
        regioes: await regioes,
        soundKey,
      })
    })
    this.arquivos.set(chave, { amostra, cancelar, usos: 1 })
    return amostra
  }

  private lerMetadados(filePath: string, isAsset: boolean, cancelar: AbortSignal): Promise<MetadadosBanco> {
    const pasta = filePath.slice(0, filePath.lastIndexOf('/') + 1)
    let lendo = this.metadados.get(pasta)
    if (!lendo) {
      lendo = this.lerArquivo(`${pasta}metadados.json`, isAsset, cancelar).then(a =>
        lerMetadadosBanco(a ? new TextDecoder().decode(a) : ''),
      )
      this.metadados.set(pasta, lendo)
      lendo.catch(() => this.metadados.delete(pasta))
    }
    return lendo
  }

  private soltarArquivo(chave: string): void {
    const arquivo = this.arquivos.get(chave)
    if (!arquivo || --arquivo.usos > 0) return
    this.arquivos.delete(chave)
    this.fila.cancelar(chave)
    arquivo.cancelar.abort()
  }

  private esquecer(valor: ValorSoundMap): void {
    const mapa = this.soundMaps.get(valor.idSoundBank)
    mapa?.delete(valor.soundKey)
    if (mapa?.size === 0) this.soundMaps.delete(valor.idSoundBank)
  }

  /** Lets go of a sample. What sounds of it rings on until it is released. */
  async unload(idSoundBank: string, soundKey: SoundKey): Promise<boolean> {
    const valor = this.soundMaps.get(idSoundBank)?.get(soundKey)
    if (!valor) return false
    this.esquecer(valor)
    this.soltarArquivo(valor.chaveArquivo)
    return true
  }

  async unloadByIdSoundBank(idSoundBank: string): Promise<void> {
    for (const soundKey of [...(this.soundMaps.get(idSoundBank)?.keys() ?? [])]) await this.unload(idSoundBank, soundKey)
  }

  /** How many of these samples are there already. */
  checkNumCarregados(lPares: readonly (readonly [SoundKey, string])[]): number {
    return lPares.filter(([soundKey, banco]) => this.soundMaps.get(banco)?.get(soundKey)?.isCarregando === false).length
  }

  dumpSoundMap(): string {
    const bancos = [...this.soundMaps].map(([id, mapa]) => `\n - "${id}" -> [${[...mapa.keys()].join(', ')}]`)
    return `|| soundMaps: {${bancos.join('')}\n}`
  }

  // ── Streams ──

  /** Starts a sample and names its stream; −1 when the sample isn't there. */
  play(
    idSoundBank: string,
    soundKey: SoundKey,
    leftVol: number,
    rightVol: number,
    _volume: number,
    { loop = 0, rate = 1, skipInicialPorc = 0, quando = 0 }: OpcoesPlay = SEM_OPCOES_PLAY,
  ): StreamId {
    const amostra = this.soundMaps.get(idSoundBank)?.get(soundKey)?.amostra
    const { ctx, niveis } = this
    if (!amostra || !ctx || !niveis) return -1
    if (this.isDormindo) this.esquecerToquesMudos()
    if (this.vozes.size >= this.numStreams) this.abrirLugar(ctx.currentTime)
    const posicao = skipInicialPorc > 0 ? skipInicialPorc * amostra.buffer.duration : 0
    const voz = new Voz(ctx, niveis, amostra, { esquerda: leftVol, direita: rightVol, rate, loop: loop !== 0, posicao, quando })
    const id = ++this.ultimoStream
    this.vozes.set(id, voz)
    this.faxina ??= setTimeout(this.limparVozes, INTERVALO_FAXINA)
    return id
  }

  stop(
    streamId: StreamId | null,
    { msFade = -2, limiarVolumeMinPararFade = 0.03, duracaoMinimaFastTap = 0, quando = 0 }: OpcoesStop = {},
  ): void {
    const voz = streamId === null ? undefined : this.vozes.get(streamId)
    if (!voz) return
    if (this.isDormindo && streamId !== this.ultimoStream) {
      this.remover(streamId as StreamId, voz)
      return
    }
    const fade = msFade === -1 ? 20 : msFade < 0 ? FADE_PADRAO : msFade
    voz.soltar(fade, limiarVolumeMinPararFade, duracaoMinimaFastTap / 1000, quando)
  }

  /** @param duracao how long the change glides */
  setVolume(streamId: StreamId | null, leftVol: number, rightVol: number, _volume: number, _pan: number, duracao?: Segundos): void {
    if (streamId !== null) this.vozes.get(streamId)?.setNiveis(leftVol, rightVol, duracao)
  }

  /** Changes every stream that isn't fading; some may get a volume of their own. */
  setVolumeGlobal(
    leftVol: number,
    rightVol: number,
    _pan: number,
    volume: number,
    { mapVolumesStreamsEspecificos }: { mapVolumesStreamsEspecificos?: ReadonlyMap<StreamId, number> } = {},
  ): void {
    for (const [id, voz] of this.vozes) {
      const proprio = mapVolumesStreamsEspecificos?.get(id)
      const fator = proprio === undefined || volume === 0 ? 1 : proprio / volume
      voz.setNiveis(leftVol * fator, rightVol * fator)
    }
  }

  /** Back to the beginning of the sound. */
  skipToPorc(streamId: StreamId | null): void {
    if (streamId !== null) this.vozes.get(streamId)?.saltarPara(0)
  }

  /** @param quando streams that are paused and resumed at the same times stay together */
  pause(streamId: StreamId | null, quando: Segundos = 0): void {
    if (streamId !== null) this.vozes.get(streamId)?.pausar(quando)
  }

  resume(streamId: StreamId | null, quando: Segundos = 0): void {
    if (streamId !== null) this.vozes.get(streamId)?.retomar(quando)
  }

  /** Shortens the fade of everything that was released already. */
  stopTodosFadesComFade(msFade: Milissegundos): void {
    for (const voz of this.vozes.values()) if (voz.isSoltando) voz.soltar(msFade, 0.03, 0, 0)
  }

  stopTodosStreamsExecutando(): void {
    for (const voz of this.vozes.values()) voz.soltar(FADE_PADRAO, 0.03, 0, 0)
  }

  /** The page's output waits for the first gesture. */
  private get isDormindo(): boolean {
    return this.ctx?.state === 'suspended' && 'baseLatency' in this.ctx
  }

  /** Nobody has heard them yet. All taps of the waiting time at once would be a bang when the output wakes; the latest is enough. */
  private esquecerToquesMudos(): void {
    for (const [id, voz] of this.vozes) if (voz.isSoltando) this.remover(id, voz)
  }

  private remover(id: StreamId, voz: Voz): void {
    voz.desligar()
    this.vozes.delete(id)
  }

  /** Streams that can be heard now or that wait for their time. */
  get numVozesSoando(): number {
    const agora = this.relogio
    let num = 0
    for (const voz of this.vozes.values()) if (voz.fim > agora) num++
    return num
  }

  /** Ends the stream that will be missed least: a released one, then one that dies away by itself, and the older before the newer. */
  private abrirLugar(agora: Segundos): void {
    let soando = 0
    let escolhida: Voz | null = null
    for (const [id, voz] of this.vozes) {
      if (voz.fim <= agora) {
        this.remover(id, voz)
        continue
      }
      // One that is already leaving for good holds no place.
      if (voz.fim - agora <= FADE_ROUBO / 1000 && voz.isSoltando) continue
      soando++
      if (!escolhida || prioridade(voz) < prioridade(escolhida)) escolhida = voz
    }
    if (soando >= this.numStreams) escolhida?.soltar(FADE_ROUBO, 0, 0, 0)
  }

  private readonly limparVozes = (): void => {
    const agora = this.relogio
    for (const [id, voz] of this.vozes) if (voz.fim < agora) this.remover(id, voz)
    this.faxina = this.vozes.size > 0 ? setTimeout(this.limparVozes, INTERVALO_FAXINA) : undefined
  }

  // ── Effects ──

  async setAudioFXParams(audioFX: AudioFXHolder): Promise<void> {
    await this.cadeia?.aplicar(audioFX.id, audioFX.isAtivo, audioFX.toDictParamsChannel())
  }

  async getNativeSampleRate(): Promise<number> {
    return this.ctx?.sampleRate ?? 0
  }

  // ── Tremolo ──

  /** @param getVolumePan the volume and pan around which the sound swells */
  iniciarTremolo(duracaoCicloMs: Milissegundos, getVolumePan: () => readonly [volume: number, pan: number]): void {
    if (!this.osciladorTremolo) {
      this.osciladorTremolo = new OsciladorValor(duracaoCicloMs, valor => {
        const [cheio, pan] = getVolumePan()
        const volume = cheio / 2 + valor * (cheio / 2)
        const limitado = Math.min(2, Math.max(0, volume))
        this.setVolumeGlobal(limitado * (pan > 0 ? 1 - pan : 1), limitado * (pan < 0 ? 1 + pan : 1), pan, volume)
      })
      this.osciladorTremolo.iniciar()
    }
    this._vnExecutandoTremolo.value = true
  }

  setTremoloDuracaoCicloMs(duracaoCicloMs: Milissegundos): void {
    if (this.osciladorTremolo) this.osciladorTremolo.duracaoCicloMs = duracaoCicloMs
  }

  pararTremolo(): void {
    this.osciladorTremolo?.parar()
    this.osciladorTremolo = null
    this._vnExecutandoTremolo.value = false
  }

  isExecutandoTremoloEmCache(): boolean {
    return this._vnExecutandoTremolo.value
  }

  // ── Life ──

  async dispose(): Promise<void> {
    this.pararTremolo()
    this.stopTodosStreamsExecutando()
    clearTimeout(this.faxina)
    for (const id of [...this.soundMaps.keys()]) await this.unloadByIdSoundBank(id)
    this.vozes.clear()
    this.niveis?.desligar()
    this.niveis = null
    this.cadeia?.desligar()
    this.cadeia = null
    instancias.delete(this)
    this.nativeId = -1
  }

  onForeground(): void {
    retomarContextoAudio()
  }

  /** Lets the output sleep while the page is hidden, unless something still sounds. */
  onBackground(permitirTentarPararEngine: boolean): void {
    if (!permitirTentarPararEngine) return
    for (const instancia of instancias) if (instancia.numVozesSoando > 0) return
    suspenderContextoAudio().catch(e => console.error(e))
  }

  /** Listens to changes of the output device. */
  static inicializarStatic(): void {
    if (ouvindoSaida || !navigator.mediaDevices?.addEventListener) return
    ouvindoSaida = true
    contarSaidas().then(num => (numSaidas = num))
    navigator.mediaDevices.addEventListener('devicechange', async () => {
      const antes = numSaidas
      numSaidas = await contarSaidas()
      onSaidaMudou?.(numSaidas > antes)
    })
  }

  static registrarCallbackHeadsetConnection(callback: (conectou: boolean) => void): void {
    onSaidaMudou ??= callback
  }

  static async disposeGlobal(): Promise<void> {
    onSaidaMudou = null
    await fecharContextoAudio()
  }

  /** The last thing before the page says good-bye. */
  static async fecharAppNative(): Promise<void> {
    await suspenderContextoAudio()
  }
}

function prioridade(voz: Voz): number {
  // Start times stay far below a million seconds.
  return voz.inicio + (voz.isSoltando ? 0 : voz.emLoop ? 2e6 : 1e6)
}

/** The same file may be held whole, in parts and at several tempos. */
function chaveArquivo(
  path: string,
  { carregarPorcaoParams, criarRegioesLoopsNoPCM, offsetFile, timeStretchingParams }: OpcoesLoad,
): string {
  return `${path}|${offsetFile ?? 0}|${criarRegioesLoopsNoPCM ?? false}|${carregarPorcaoParams ?? ''}|${timeStretchingParams ?? ''}`
}

async function contarSaidas(): Promise<number> {
  try {
    return (await navigator.mediaDevices.enumerateDevices()).filter(d => d.kind === 'audiooutput').length
  } catch {
    return -1
  }
}
