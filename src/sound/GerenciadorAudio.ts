import { type Signal, signal } from '@preact/signals'
import { getClasseDesempenho, isLowBudgetPerf } from '../foundation/dispositivo'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ligacaoOuNada } from '../foundation/Ligacoes'
import { limitar } from '../foundation/limitar'
import { Preference } from '../foundation/Preference'
import type { Milissegundos, Segundos } from '../foundation/unidades'
import type { AudioFXHolder } from '../platform/sampler/AudioFXHolder'
import { SoundPlayerVK, type StreamId } from '../platform/sampler/SoundPlayerVK'
import type { TimeStretchingParams } from '../platform/sampler/TimeStretchingParams'
import type { ArquivoPresetInstrumento } from './ArquivoPresetInstrumento'
import { EscolhaInstrumentos, gerarKeyPrefInstrumento2aCamadaAtivo } from './EscolhaInstrumentos'
import { lerArquivoSom } from './lerArquivoSom'
import { lerPrefsFXSoundPlayer } from './lerPrefsFXSoundPlayer'
import { RegiaoRegistro } from './RegiaoRegistro'
import type { Registro } from './Registro'
import { type OpcoesRessincronizacao, SEM_SERVICOS, type ServicosSom } from './ServicosSom'
import { SonsInterface } from './SonsInterface'
import { SoundBank } from './SoundBank'

const KEY_VOLUME_MUSICA = 'KEY_PREF_VOL_AUDIO_MUSIC_DIALOG_ABRIR'
const MS_PEDAL_PADRAO: Milissegundos = 1200
const MS_FADE_SEM_REGISTRO: Milissegundos = 200
/** A new output needs a moment before clocks can rely on it. */
const ESPERA_SAIDA: Milissegundos = 1000
/** Loop, fill, metronome and a short sound at once; at a change of tempo the old ones leave while the new ones wait. */
const NUM_STREAMS_FX = 8

/** Everything that sounds: the instruments, the effects player, the global tempo, the sustain pedal and muting. */
export class GerenciadorAudio {
  /** Longest release that a surface can be given. */
  static readonly SUSTAIN_LINEAR_MAX: Milissegundos = 5000

  readonly soundBank: SoundBank
  /** What the player wants to play where. */
  readonly escolha: EscolhaInstrumentos
  /** Loops, metronome and single sounds. */
  soundPlayerFX!: SoundPlayerVK
  readonly sonsInterface = new SonsInterface(() => this.soundPlayerFX)
  readonly vnBpm = signal(80)
  readonly vnIsPedalAtivo = signal(false)
  readonly volumeAudioMusic = signal(1)
  /** Release of notes let go under the pedal; −1 when the player chose none. */
  msDuracaoPedalSustain: Milissegundos = MS_PEDAL_PADRAO
  numStreamsPolifonia!: Preference<number>
  calibracaoPressao!: Preference<number>
  calibracaoPressaoVal = -1
  readonly pathsGravacoesPredefinidasDialogAbrirGravacao: readonly (readonly [path: string, texto: string | null])[] = [
    ['assets_flavor_piano_zefra/rec_demos/Fur Elise$,d-83893000.mid', null],
    ['assets_flavor_piano_zefra/rec_demos/Ode To Joy$,d-46297000.mid', null],
    ['assets_flavor_piano_zefra/rec_demos/Bella Ciao$,d-61624000.mid', null],
  ]

  private readonly servicos: ServicosSom
  /** What muting has silenced, and how loud it was. Null while nothing is muted. */
  private mudos: Map<Signal<number>, { volume: number; aplicar: (volume: number) => void }> | null = null

  constructor(servicos: Partial<ServicosSom> = {}) {
    this.servicos = { ...SEM_SERVICOS, ...servicos }
    this.soundBank = new SoundBank(this.servicos)
    this.escolha = new EscolhaInstrumentos(this, this.servicos)
  }

  /** The settings must be open. Done when keys can load their samples. */
  async inicializar(): Promise<void> {
    const { prefs } = GerenciadorPreferences
    this.vnBpm.value = prefs?.getInt('KEY_BPM') ?? 80
    this.numStreamsPolifonia = new Preference('KEY_NUM_STREAMS_POLIFONIA_OBOE', GerenciadorAudio.getNumPolifoniaDefault())
    this.calibracaoPressao = new Preference('KEY_CALIBRACAO_PRESSAO', -1)
    this.calibracaoPressaoVal = this.calibracaoPressao.load()
    this.volumeAudioMusic.value = limitar(prefs?.getDouble(KEY_VOLUME_MUSICA) ?? 1, 0, 1)
    this.msDuracaoPedalSustain = prefs?.getInt('KEY_PREF_DURACAO_PEDAL_SUSTAIN') ?? MS_PEDAL_PADRAO
    SoundPlayerVK.inicializarStatic()
    const buffer = new Preference('KEY_AUDIO_BUFFER_SIZE', 128).load()
    const classe = getClasseDesempenho()
    await this.soundBank.inicializar(limitar(Math.round(this.numStreamsPolifonia.load()), 1, 128), buffer, classe)
    this.soundPlayerFX = new SoundPlayerVK('soundPlayerFX', NUM_STREAMS_FX, 'SOUNDPLAYER_FX', false, true, { lerArquivo: lerArquivoSom })
    await this.soundPlayerFX.inicializar(lerPrefsFXSoundPlayer(this.soundPlayerFX), classe, 1)
  }

  static getNumPolifoniaDefault(): number {
    return isLowBudgetPerf() ? 14 : 30
  }

  // ── Effects ──

  salvarPrefsAudioFx(efeito: AudioFXHolder): void {
    void GerenciadorPreferences.prefs?.setString(efeito.getKeyPref(), efeito.gerarPrefValueStr())
  }

  // ── Tempo ──

  /** Loop and metronome follow as soon as they are ready for the new tempo. */
  async setBpm(bpm: number, { chamarRessincronizar = true, salvarPrefBpm = true } = {}): Promise<void> {
    this.vnBpm.value = bpm
    await Promise.all([
      chamarRessincronizar ? this.recarregarLoopersNovosParams() : null,
      salvarPrefBpm ? GerenciadorPreferences.prefs?.setInt('KEY_BPM', bpm) : null,
    ])
  }

  /** On the first run the current loop sets the tempo. */
  inicializarBpmInicial(loopAtual: { readonly id: string; readonly bpm: number }): void {
    if (GerenciadorPreferences.prefs?.containsKey('KEY_BPM')) return
    void this.setBpm(BPM_PRIMEIRA_VEZ.get(loopAtual.id) ?? loopAtual.bpm, { chamarRessincronizar: false })
  }

  // ── Loop and metronome ──

  async ressincronizarPlayersV2(opcoes: OpcoesRessincronizacao = {}): Promise<Segundos> {
    return this.servicos.getRitmos()?.ressincronizarPlayersV2(opcoes) ?? this.soundPlayerFX.relogio
  }

  async recarregarLoopersNovosParams(): Promise<void> {
    await this.servicos.getRitmos()?.recarregarLoopersNovosParams()
  }

  pausarAudioLoopers(): void {
    this.servicos.getRitmos()?.pausarAudioLoopers()
  }

  resumirAudioLoopers(): void {
    this.servicos.getRitmos()?.resumirAudioLoopers()
  }

  // ── Pedal ──

  /** Letting it go ends the notes that only it kept. */
  setPedalIsAtivo(isAtivo: boolean): void {
    this.vnIsPedalAtivo.value = isAtivo
    if (isAtivo) return
    const registro = this.soundBank.mapRegistrosAtuais.peek().get('TECLADO')
    this.soundBank.soundPlayerVK.stopTodosFadesComFade(registro?.getMsFadeDefault() ?? MS_FADE_SEM_REGISTRO)
  }

  // ── Volume ──

  /** Silences the app, or gives back what it silenced. Doing either twice changes nothing. */
  setAppMuted(isMudo: boolean): void {
    if (!isMudo) {
      for (const { volume, aplicar } of this.mudos?.values() ?? []) aplicar(volume)
      this.mudos = null
      return
    }
    if (this.mudos) return
    this.mudos = new Map()
    const calar = (vnVolume: Signal<number>, aplicar: (volume: number) => void) => {
      this.mudos?.set(vnVolume, { volume: vnVolume.peek(), aplicar })
      aplicar(0)
    }
    // Keys under the player's own fingers stay as they are.
    if (this.servicos.isReproduzindo())
      for (const superficie of [this.servicos.getBaixaria(), this.servicos.getTeclado()])
        if (superficie)
          calar(superficie.volume, volume => {
            superficie.volume.value = volume
            superficie.setVolumeBotoesAtivos()
          })
    for (const looper of this.servicos.getLoopers())
      if (looper.vnIsExecutando.peek()) calar(looper.vnVolume, volume => looper.setVolume(volume))
    calar(this.volumeAudioMusic, volume => this.setVolumeAudioPlayerMusic(false, volume))
  }

  /** Volume of the music that the player plays along with. */
  setVolumeAudioPlayerMusic(salvar: boolean, volume: number): void {
    const limitado = limitar(volume, 0, 1)
    this.volumeAudioMusic.value = limitado
    if (salvar) void GerenciadorPreferences.prefs?.setDouble(KEY_VOLUME_MUSICA, limitado)
  }

  /** Fades one stream in or out; done when the fade is over. */
  static async aplicarFade(
    isFadeIn: boolean,
    leftVol: number,
    duracao: Milissegundos,
    rightVol: number,
    player: SoundPlayerVK,
    stream: StreamId,
    { pan = 0 }: { pan?: number } = {},
  ): Promise<void> {
    const [esquerda, direita] = isFadeIn ? [leftVol, rightVol] : [0, 0]
    player.setVolume(stream, esquerda, direita, esquerda, pan, duracao / 1000)
    await new Promise(pronto => setTimeout(pronto, duracao))
  }

  /** Starts a loop's sound in silence and brings it up. */
  static playComFadeIn(
    leftVol: number,
    duracao: Milissegundos,
    rightVol: number,
    skipInicialPorc: number | null,
    soundKey: number,
    player: SoundPlayerVK,
    pan: number,
    tempo: TimeStretchingParams | null,
  ): StreamId {
    const stream = player.play('loops', soundKey, 0, 0, 0, {
      pan,
      skipInicialPorc: skipInicialPorc ?? 0,
      tempoTimeStretchingIOS: tempo?.tempoFactor ?? null,
    })
    void GerenciadorAudio.aplicarFade(true, leftVol, duracao, rightVol, player, stream, { pan })
    return stream
  }

  // ── Instruments ──

  /**
   * Puts an available register where it belongs: on `regiao` when one is named, else on the region being chosen.
   * Answers false when it plays there already.
   */
  tapTrocarRegistro_tudoJaGarantido(
    registro: Registro,
    onPosInicio: () => void,
    _checarPromptNotificacoes: boolean,
    { regiao = null, onFim }: { regiao?: RegiaoRegistro | null; onFim?: (chegou: boolean) => void } = {},
  ): boolean {
    const regioes = this.escolherRegioes(registro, regiao)
    if (this.isRegistroSetadoEmAlgumaRegiao(registro, regioes)) {
      const textos = ligacaoOuNada('textos')?.()
      const texto = registro.isTeclado
        ? textos?.msgToastRegTecladoJaAtivoDialogRegistros
        : textos?.msgToastRegBaixosJaAtivoTodasRegioesDialogRegistros
      if (texto) ligacaoOuNada('exibirToast')?.(texto, 2000, 'info', {})
      onFim?.(true)
      return false
    }
    const troca = this.soundBank.trocarRegistro(registro, regioes, regioes, { exibirDialogCarregando: isLowBudgetPerf() })
    if (onFim) void troca.then(onFim)
    onPosInicio()
    return true
  }

  private escolherRegioes(registro: Registro, regiao: RegiaoRegistro | null): RegiaoRegistro[] {
    if (!registro.isTeclado) return RegiaoRegistro.getTodasRegioesDosBaixos(this.servicos.isSistemaFreeBass())
    if (regiao) return [regiao]
    return this.servicos.getModoPlay().startsWith('MODO_2_ROWS')
      ? [this.servicos.getRegiaoDialogInstrumentos()]
      : RegiaoRegistro.getTodasRegioesDoTeclado()
  }

  /** The register plays in every one of these regions. */
  isRegistroSetadoEmAlgumaRegiao(registro: Registro, regioes: readonly RegiaoRegistro[]): boolean {
    const atuais = this.soundBank.mapRegistrosAtuais.peek()
    return regioes.every(regiao => atuais.get(regiao)?.id === registro.id)
  }

  /** The player taps an instrument; `EscolhaInstrumentos` sees to it. Answers whether it plays in the end. */
  handleOnTapInstrumentoPianoKorvel(
    isDisponivel: boolean,
    registro: Registro,
    regiao: RegiaoRegistro,
    opcoes: { onPosTap?: () => void } = {},
  ): Promise<boolean> {
    return this.escolha.tocar(isDisponivel, registro, regiao, opcoes)
  }

  aplicarPresetInstrumentos(preset: ArquivoPresetInstrumento): Promise<boolean> {
    return this.escolha.aplicarPreset(preset)
  }

  static readonly gerarKeyPrefInstrumento2aCamadaAtivo = gerarKeyPrefInstrumento2aCamadaAtivo

  /** What a newly added second instrument plays: something that differs from the first. */
  getRegistroDefaultCamadaSom2(regiao: RegiaoRegistro): Registro {
    const id = this.soundBank.mapRegistrosAtuais.peek().get(regiao)?.bancoSom.id === 'fantasia_pad_1' ? 'grand_piano_1' : 'fantasia_pad_1'
    return this.soundBank.mapRegistros.peek().get(id) ?? this.soundBank.getRegistroDefault(regiao)
  }

  static isRegistroPreInstalado(idBanco: string, _isFreeBass = false): boolean {
    return SoundBank.isRegistroPreInstalado(idBanco)
  }

  // ── Life ──

  onForeground(): void {
    this.soundPlayerFX.onForeground()
  }

  /** Ends a recording. The output rests too, unless a MIDI keyboard may go on playing. */
  onBackground(): void {
    if (this.servicos.getGravador()?.isGravando()) this.servicos.pararGravacao()
    this.soundPlayerFX.onBackground(!this.servicos.isMidiConectado())
  }

  onHeadsetConnectionCallback(): void {
    setTimeout(() => {
      this.ressincronizarPlayersV2().catch(erro => console.error('The loops did not follow the new output', erro))
    }, ESPERA_SAIDA)
  }

  async dispose(): Promise<void> {
    for (const superficie of [this.servicos.getTeclado(), this.servicos.getBaixaria()]) superficie?.pararTodosBotoes()
    await this.soundBank.dispose()
    await this.soundPlayerFX.dispose()
    await SoundPlayerVK.disposeGlobal()
  }
}

/** Loops whose own tempo is a strange first one. */
const BPM_PRIMEIRA_VEZ: ReadonlyMap<string, number> = new Map([
  ['rock_1_160bpm_2c', 120],
  ['piseiro_baro_5_90bpm_2c', 80],
  ['norteno_corrido_1_110bpm_1c', 100],
])
