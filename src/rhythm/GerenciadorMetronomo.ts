import { type ReadonlySignal, signal } from '@preact/signals'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { Preference } from '../foundation/Preference'
import type { LeitorArquivo, SoundPlayerVK } from '../platform/sampler/SoundPlayerVK'
import { RessincronizacaoParams } from '../sound/RessincronizacaoParams'
import { AudioLooperContainerMetronomo } from './AudioLooperContainerMetronomo'
import { avisarFalhaSom } from './avisarFalhaSom'
import { EfeitoSonoroMetronomo } from './EfeitoSonoroMetronomo'
import type { GravadorRitmos } from './GravadorRitmos'
import type { RessincronizadorRitmos } from './RessincronizadorRitmos'
import { TipoEfeitoSonoroMetronomo } from './TipoEfeitoSonoroMetronomo'

export const MAX_TEMPOS = 12
export const MAX_SUBDIVISOES = 4

const KEY_TEMPO = 'KEY_TEMPO_METRONOMO'
const KEY_SUBDIVISAO = 'KEY_SUBDIV_METRONOMO'
const KEY_EFEITO = 'KEY_EFEITO_SONORO_METRONOMO'
const KEY_VOLUME = 'KEY_VOLUME_METRONOMO'
const KEY_PAN = 'KEY_PAN_METRONOMO'

export interface ServicosMetronomo {
  readonly soundPlayerFX: SoundPlayerVK
  /** The tempo of everything that plays. */
  readonly vnBpm: ReadonlySignal<number>
  readonly ritmos: Pick<RessincronizadorRitmos, 'ressincronizarPlayersV2' | 'recarregarLoopersNovosParams' | 'pararLooper'>
  readonly lerArquivo: LeitorArquivo
  getGravador(): GravadorRitmos | null
}

/** The metronome as the player sets it. It clicks at the tempo of everything else, and starts together with a sounding loop. */
export class GerenciadorMetronomo {
  /** Beats a bar. */
  readonly tempo = signal(lerInteiro(KEY_TEMPO, 4, MAX_TEMPOS))
  /** Clicks a beat. */
  readonly subdivisao = signal(lerInteiro(KEY_SUBDIVISAO, 1, MAX_SUBDIVISOES))
  readonly mapEfeitosSonoros: ReadonlyMap<TipoEfeitoSonoroMetronomo, EfeitoSonoroMetronomo> = new Map(
    TipoEfeitoSonoroMetronomo.values.map(tipo => [tipo, new EfeitoSonoroMetronomo(tipo)]),
  )
  readonly efeitosSonoros = [...this.mapEfeitosSonoros.values()]
  readonly vnEfeitoSonoroAtual = signal(this.lerEfeito())
  private efeitoPedido = this.efeitoSonoroAtual
  readonly looperMetronomo: AudioLooperContainerMetronomo
  /** What was last asked of `iniciarMetronomo`. */
  metronomoLigado = false
  /** A newly chosen loop brings its beats a bar along. */
  readonly sincronizarTempoESubdivComLoop = new Preference('KEY_METRONOMO_SINC_TEMPO_SUBDIV_COM_LOOP', true)

  constructor(private readonly servicos: ServicosMetronomo) {
    this.looperMetronomo = new AudioLooperContainerMetronomo({
      soundPlayer: servicos.soundPlayerFX,
      lerArquivo: servicos.lerArquivo,
      getGravador: () => servicos.getGravador(),
      getParams: () => ({
        tipoEfeito: this.efeitoSonoroAtual.tipo,
        bpm: servicos.vnBpm.peek(),
        tempo: this.tempo.peek(),
        subdivisao: this.subdivisao.peek(),
      }),
    })
    const { prefs } = GerenciadorPreferences
    this.setVolume(prefs?.getDouble(KEY_VOLUME) ?? 0.85, { pan: prefs?.getDouble(KEY_PAN) ?? 0, salvarPrefs: false })
  }

  get efeitoSonoroAtual(): EfeitoSonoroMetronomo {
    return this.vnEfeitoSonoroAtual.peek()
  }

  /** The click that sounds, counted from the bar's first; −1 while nothing does. */
  get indexBolinha(): ReadonlySignal<number> {
    return this.looperMetronomo.vnCliqueDoCompasso
  }

  calcNumBolinhas(): number {
    return this.tempo.value * this.subdivisao.value
  }

  /**
   * Starts or stops it; the last call holds, also while an earlier one still loads.
   * @param forcarApenasCarregar has the bar ready, for somebody who will start it with something else
   */
  async iniciarMetronomo(ligar: boolean, { forcarApenasCarregar = false } = {}): Promise<void> {
    const { looperMetronomo: looper } = this
    this.metronomoLigado = ligar
    if (!ligar) {
      this.servicos.ritmos.pararLooper(looper, true)
      return
    }
    if (looper.vnIsExecutando.peek()) return
    try {
      await this.carregarParaIniciar()
    } catch (erro) {
      this.metronomoLigado = false
      avisarFalhaSom(erro)
      return
    }
    if (!this.metronomoLigado || looper.vnIsExecutando.peek() || forcarApenasCarregar) return
    await this.servicos.ritmos.ressincronizarPlayersV2({
      paramsLooperMetronomo: new RessincronizacaoParams({ forcarIniciarLooper: true }),
    })
  }

  /** The settings may change while the bar is being made: what counts is how they are in the end. */
  private async carregarParaIniciar(): Promise<void> {
    const { looperMetronomo: looper } = this
    for (;;) {
      const soundKey = await looper.carregarAtual()
      if (looper.vnIsExecutando.peek()) return
      const isAtual = soundKey === looper.gerarKey(looper.getMapParamsRuntime())
      if (isAtual && this.metronomoLigado) looper.soundKeyAtual = soundKey
      else looper.descarregarSoundKey(soundKey)
      if (isAtual || !this.metronomoLigado) return
    }
  }

  setVolume(volume: number, { pan = null, salvarPrefs = true }: { pan?: number | null; salvarPrefs?: boolean } = {}): void {
    this.looperMetronomo.setVolume(volume, { pan })
    if (!salvarPrefs) return
    void GerenciadorPreferences.prefs?.setDouble(KEY_VOLUME, volume)
    if (pan !== null) void GerenciadorPreferences.prefs?.setDouble(KEY_PAN, pan)
  }

  async setTempo(tempo: number): Promise<void> {
    this.tempo.value = tempo
    void GerenciadorPreferences.prefs?.setInt(KEY_TEMPO, tempo)
    await this.servicos.ritmos.recarregarLoopersNovosParams()
  }

  async setSubdivisao(subdivisao: number): Promise<void> {
    this.subdivisao.value = subdivisao
    void GerenciadorPreferences.prefs?.setInt(KEY_SUBDIVISAO, subdivisao)
    await this.servicos.ritmos.recarregarLoopersNovosParams()
  }

  /** The old sound stays until the new one is there, and for good when it can't be loaded. */
  async setEfeitoSonoro(efeito: EfeitoSonoroMetronomo): Promise<void> {
    this.efeitoPedido = efeito
    if (efeito === this.efeitoSonoroAtual) return
    const { looperMetronomo: looper } = this
    try {
      const soundKey = await looper.carregar({ ...looper.getMapParamsRuntime(), tipoEfeito: efeito.tipo })
      const isUltimoPedido = this.efeitoPedido === efeito
      if (isUltimoPedido) {
        this.vnEfeitoSonoroAtual.value = efeito
        void GerenciadorPreferences.prefs?.setString(KEY_EFEITO, efeito.localFileNameSemModificador)
        await this.servicos.ritmos.recarregarLoopersNovosParams()
      }
      if (soundKey !== looper.soundKeyAtual && (!isUltimoPedido || !this.metronomoLigado)) looper.descarregarSoundKey(soundKey)
    } catch (erro) {
      avisarFalhaSom(erro)
    }
  }

  /** A loop was chosen: the bar takes its beats, unless the player wants them apart. */
  async acompanharLoop(batidasPorCompasso: number): Promise<void> {
    if (this.sincronizarTempoESubdivComLoop.load() && batidasPorCompasso !== this.tempo.peek()) await this.setTempo(batidasPorCompasso)
  }

  dispose(): void {
    this.metronomoLigado = false
    this.looperMetronomo.descarregarTodosAudios({ chamarStopStreamIdAtual: true })
  }

  private lerEfeito(): EfeitoSonoroMetronomo {
    const arquivo = GerenciadorPreferences.prefs?.getString(KEY_EFEITO)
    const salvo = this.efeitosSonoros.find(efeito => efeito.localFileNameSemModificador === arquivo)
    return salvo ?? (this.efeitosSonoros[0] as EfeitoSonoroMetronomo)
  }
}

function lerInteiro(chave: string, padrao: number, maximo: number): number {
  const valor = GerenciadorPreferences.prefs?.getInt(chave) ?? padrao
  return valor >= 1 && valor <= maximo ? valor : padrao
}
