import { type ReadonlySignal, signal } from '@preact/signals'
import { BancoModelFirestore } from '../foundation/BancoModelFirestore'
import { getCurrentCountryCode } from '../foundation/dispositivo'
import { type AddModelFromFirestoreMixin, FirestoreUtils } from '../foundation/FirestoreUtils'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { ModelFirestore } from '../foundation/ModelFirestore'
import { Preference } from '../foundation/Preference'
import { vibrarPulsar } from '../foundation/vibracao'
import type { LeitorArquivo, SoundPlayerVK } from '../platform/sampler/SoundPlayerVK'
import { AudioLooperContainerLoopsRitmos } from './AudioLooperContainerLoopsRitmos'
import { EngineRitmosPlayEstilos, getNumTemposBeatBar } from './EngineRitmosPlayEstilos'
import type { GerenciadorMetronomo } from './GerenciadorMetronomo'
import type { GravadorRitmos } from './GravadorRitmos'
import { getLoopDefault } from './getLoopDefault'
import { LoopRitmo } from './LoopRitmo'
import type { RessincronizadorRitmos } from './RessincronizadorRitmos'
import { TipoCatLoopRitmo } from './TipoCatLoopRitmo'

const KEY_VOLUME = 'KEY_VOLUME_LOOPS'
const KEY_PAN = 'KEY_PAN_LOOPS'
const KEY_VIRADA_AUTOMATICA = 'KEY_PREF_NUM_COMPASSOS_VIRADA_AUTOMATICA'

/** Tempos that suit a category better than its own, when the player keeps one for each. */
const BPM_CATEGORIAS: Partial<Record<TipoCatLoopRitmo, number>> = {
  XOTE: 80,
  ARRASTAPE: 150,
  BAIAO: 96,
  FORRO: 100,
  FORRO_MODERNO: 90,
  SERTANEJO_UNIVERSITARIO: 90,
  VANERAO: 90,
  CHAMAME: 120,
  BACHATA: 125,
  TANGO: 120,
  GUARANIA: 100,
  VALSA: 160,
  BHANGRA_PUNJABI: 99,
}
/** Loops with a tempo that nothing changes. */
const BPM_LOOPS: ReadonlyMap<string, number> = new Map([
  ['forro_vanerao_rapido_1_125bpm_2c', 115],
  ['bhangra_punjabi_4_170bpm_2c', 170],
])

export interface ServicosLoops {
  readonly soundPlayerFX: SoundPlayerVK
  /** The tempo of everything that plays. */
  readonly vnBpm: ReadonlySignal<number>
  setBpm(bpm: number, opcoes: { chamarRessincronizar: boolean }): Promise<void>
  readonly ritmos: Pick<RessincronizadorRitmos, 'iniciarLoopers' | 'pararLooper'>
  readonly metronomo: GerenciadorMetronomo
  readonly lerArquivo: LeitorArquivo
  getGravador(): GravadorRitmos | null
  /** Fetches a loop that the device lacks; false when the player has had enough. */
  garantirLoop(loop: LoopRitmo): Promise<boolean>
}

export interface OpcoesTapLoop {
  /** False keeps a stopped loop ready for the next start. */
  descarregarSeForParar?: boolean
  forcarSomenteIniciar?: boolean
  forcarSomenteParar?: boolean
}

/** Knows the rhythm loops and which of them is current, and starts and stops it together with whatever goes with it. */
export class GerenciadorLoops implements AddModelFromFirestoreMixin {
  private readonly _vnMapLoops = signal<ReadonlyMap<string, LoopRitmo>>(new Map())
  /** The catalogue, by id. */
  readonly vnMapLoops: ReadonlySignal<ReadonlyMap<string, LoopRitmo>> = this._vnMapLoops
  readonly vnLoopAtual = signal(criarLoopEmbutido())
  readonly looperRitmos: AudioLooperContainerLoopsRitmos
  readonly engineRitmosEstilos: EngineRitmosPlayEstilos
  /** Each category has a tempo of its own. */
  readonly lembrarBPMsDiferentesCategoriaLoop = new Preference('KEY_LOOPS_LEMBRAR_BPM_DIFERENTES_CAT', false)
  readonly iniciarMetronomoJuntoComLoops = new Preference('KEY_INICIAR_METRONOMO_JUNTO_COM_LOOPS', false)
  readonly aplicarBpmOriginalAoCarregarLoop = new Preference('KEY_APLICAR_BPM_ORGINAL_AO_CARREGAR_LOOP_RITMO', false)
  /** Bars between two fills that come by themselves; null: none do. */
  readonly vnNumCompassosViradaAutomatica = signal(GerenciadorPreferences.prefs?.getInt(KEY_VIRADA_AUTOMATICA) ?? null)

  constructor(private readonly servicos: ServicosLoops) {
    const { soundPlayerFX, lerArquivo, vnBpm } = servicos
    BancoModelFirestore.registrarLeitor('LoopRitmo', LoopRitmo.fromMap)
    this._vnMapLoops.value = new Map([[this.loopAtual.id, this.loopAtual]])
    this.looperRitmos = new AudioLooperContainerLoopsRitmos({
      soundPlayer: soundPlayerFX,
      lerArquivo,
      getParams: () => ({ tipoLoopRitmo: this.loopAtual.id, bpm: vnBpm.peek() }),
      getLoop: id => this.vnMapLoops.peek().get(id) ?? null,
      getGravador: () => servicos.getGravador(),
    })
    const { prefs } = GerenciadorPreferences
    this.setVolume(prefs?.getDouble(KEY_VOLUME) ?? 1, { pan: prefs?.getDouble(KEY_PAN) ?? 0, salvarPrefs: false })
    this.engineRitmosEstilos = new EngineRitmosPlayEstilos(this.looperRitmos, {
      getRelogio: () => soundPlayerFX.relogio,
      getRelogioOuvido: () => soundPlayerFX.relogioOuvido,
      getNumCompassosViradaAutomatica: () => this.vnNumCompassosViradaAutomatica.peek(),
    })
  }

  get loopAtual(): LoopRitmo {
    return this.vnLoopAtual.peek()
  }
  set loopAtual(loop: LoopRitmo) {
    this.vnLoopAtual.value = loop
  }

  // ── Catalogue ──

  getModelsFirestore(): Iterable<ModelFirestore> {
    return this.vnMapLoops.peek().values()
  }

  /** What came from an earlier catalogue goes. The built-in loop stays as it is and takes over its date; so does the one in use. */
  addModelFromBanco(banco: BancoModelFirestore): void {
    const atual = this.loopAtual
    const novos = new Map([...this.vnMapLoops.peek()].filter(([, loop]) => loop.isAssets || loop === atual))
    for (const item of banco.mapObjetos.values()) {
      if (!(item instanceof LoopRitmo)) continue
      const existente = novos.get(item.id)
      if (existente) existente.date = item.date
      else novos.set(item.id, item)
    }
    this._vnMapLoops.value = novos
  }

  // ── Start and stop ──

  /** The player taps a loop: the one that plays stops, any other becomes current and plays. */
  handleTapTileDialogLoops(id: string, opcoes: OpcoesTapLoop = {}): void {
    const { descarregarSeForParar, forcarSomenteIniciar = false, forcarSomenteParar = false } = opcoes
    const isTocando = this.looperRitmos.vnIsExecutando.peek()
    const anterior = this.loopAtual
    const tocado = this.vnMapLoops.peek().get(id) ?? anterior
    if (forcarSomenteIniciar && isTocando && tocado === anterior) return
    const isIniciar = !forcarSomenteParar && !(tocado === anterior && isTocando)
    if (tocado !== anterior) {
      this.loopAtual = tocado
      void this.servicos.metronomo.acompanharLoop(getNumTemposBeatBar(tocado))
    }
    void this.iniciarLoop(isIniciar, forcarSomenteParar, { descarregarSeForParar })
    if (isIniciar) FirestoreUtils.setJaExibiuSeloNovo(tocado.id)
  }

  /**
   * Of several wishes in quick succession the last one holds. What plays goes on until its successor is ready.
   * @param forcarIgnorarIniciarJuntos leaves the metronome alone
   */
  async iniciarLoop(
    isIniciar: boolean,
    forcarSomenteParar: boolean,
    { descarregarSeForParar = true, forcarIgnorarIniciarJuntos = false } = {},
  ): Promise<void> {
    const { ritmos, metronomo } = this.servicos
    const isComMetronomo = !forcarIgnorarIniciarJuntos && this.iniciarMetronomoJuntoComLoops.load()
    if (!isIniciar || forcarSomenteParar) {
      ritmos.pararLooper(this.looperRitmos, descarregarSeForParar)
      if (isComMetronomo) void metronomo.iniciarMetronomo(false)
      return
    }
    this.escolherBpm()
    if (isComMetronomo) metronomo.metronomoLigado = true
    await ritmos.iniciarLoopers(isComMetronomo ? [this.looperRitmos, metronomo.looperMetronomo] : [this.looperRitmos])
  }

  private escolherBpm(): void {
    const { setBpm, metronomo } = this.servicos
    const bpm = this.aplicarBpmOriginalAoCarregarLoop.load()
      ? this.loopAtual.bpm
      : this.lembrarBPMsDiferentesCategoriaLoop.load() && !metronomo.looperMetronomo.vnIsExecutando.peek()
        ? this.carregarBPMPrefCategoria()
        : null
    // Loop and metronome are loaded for it right after.
    if (bpm !== null) void setBpm(bpm, { chamarRessincronizar: false })
  }

  /** Has the current loop ready, so that a start is heard at once. */
  async apenasCarregarLoopAtual(): Promise<void> {
    const { looperRitmos: looper } = this
    if (looper.vnIsExecutando.peek()) return
    const soundKey = await looper.carregarAtual()
    if (looper.soundKeyAtual === soundKey) return
    if (looper.vnIsExecutando.peek() || soundKey !== looper.gerarKey(looper.getMapParamsRuntime())) looper.descarregarSoundKey(soundKey)
    else looper.soundKeyAtual = soundKey
  }

  /** Stops the rhythm, or starts the current one, which is fetched first when it isn't on the device. */
  async onAcaoLongPressBtnLoopsPC({ descarregarSeForParar = true, executarVibracao = true } = {}): Promise<void> {
    const loop = this.loopAtual
    if (executarVibracao) vibrarPulsar()
    if (this.looperRitmos.vnIsExecutando.peek()) this.handleTapTileDialogLoops(loop.id, { descarregarSeForParar })
    else if (loop.isAssets || (await this.servicos.garantirLoop(loop)))
      this.handleTapTileDialogLoops(loop.id, { forcarSomenteIniciar: true })
  }

  // ── Tempo of a category ──

  getKeyBPMCatPref(cat: TipoCatLoopRitmo): string {
    return `KEY_BPM_CAT_LOOP_PREFIXO_${cat}`
  }

  carregarBPMPrefCategoria(loop: LoopRitmo = this.loopAtual): number {
    return (
      BPM_LOOPS.get(loop.id) ??
      GerenciadorPreferences.prefs?.getInt(this.getKeyBPMCatPref(loop.cat)) ??
      BPM_CATEGORIAS[loop.cat] ??
      loop.bpmDefault
    )
  }

  salvarBpmCustomCat(cat: TipoCatLoopRitmo, bpm: number): void {
    void GerenciadorPreferences.prefs?.setInt(this.getKeyBPMCatPref(cat), bpm)
  }

  // ── Settings ──

  setVolume(volume: number, { pan = null, salvarPrefs = true }: { pan?: number | null; salvarPrefs?: boolean } = {}): void {
    this.looperRitmos.setVolume(volume, { pan })
    if (!salvarPrefs) return
    void GerenciadorPreferences.prefs?.setDouble(KEY_VOLUME, volume)
    if (pan !== null) void GerenciadorPreferences.prefs?.setDouble(KEY_PAN, pan)
  }

  setNumCompassosViradaAutomatica(compassos: number | null): void {
    const { prefs } = GerenciadorPreferences
    this.vnNumCompassosViradaAutomatica.value = compassos
    void (compassos === null ? prefs?.remove(KEY_VIRADA_AUTOMATICA) : prefs?.setInt(KEY_VIRADA_AUTOMATICA, compassos))
    this.engineRitmosEstilos.zerarContagemCompassosViradaAuto()
  }

  /** The categories that a country's players look for first. */
  static getLoopsRelacionadosAoPais(pais: string = getCurrentCountryCode()): TipoCatLoopRitmo[] {
    return TipoCatLoopRitmo.values
      .flatMap(cat => {
        const ordem = TipoCatLoopRitmo.getPaisesRelacionados(cat).find(([p]) => p === pais)?.[1]
        return ordem === undefined ? [] : [{ cat, ordem }]
      })
      .sort((a, b) => a.ordem - b.ordem)
      .map(({ cat }) => cat)
  }

  dispose(): void {
    this.looperRitmos.descarregarTodosAudios({ chamarStopStreamIdAtual: true })
    this.engineRitmosEstilos.dispose()
  }
}

/** What a country's players hear first. */
function criarLoopEmbutido(): LoopRitmo {
  const { id, bpm, cat, nome, preVolFactor } = getLoopDefault()
  return new LoopRitmo({
    id,
    mapNomes: new Map([['EN', nome]]),
    corRepresentativa: 0xffffffff,
    date: Date.now(),
    numDownloads: 0,
    grupoInApps: `GRUPO_LOOPS_${cat}_I`,
    cat,
    bpm,
    numTempos: 2,
    numCompassos: 1,
    preVolFactor,
  })
}
