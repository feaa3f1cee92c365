import { type Signal, signal } from '@preact/signals'
import { getClasseDesempenho, isLowBudgetPerf } from '../foundation/dispositivo'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ligacaoOuNada } from '../foundation/Ligacoes'
import { Preference } from '../foundation/Preference'
import type { Milissegundos } from '../foundation/unidades'
import type { AudioFXHolder } from '../platform/sampler/AudioFXHolder'
import { SoundPlayerVK, type StreamId } from '../platform/sampler/SoundPlayerVK'
import type { TimeStretchingParams } from '../platform/sampler/TimeStretchingParams'
import type { ArquivoPresetInstrumento } from './ArquivoPresetInstrumento'
import type { BancoSom } from './BancoSom'
import { lerArquivoSom } from './lerArquivoSom'
import { lerPrefsFXSoundPlayer } from './lerPrefsFXSoundPlayer'
import { RegiaoRegistro } from './RegiaoRegistro'
import type { Registro } from './Registro'
import { SEM_SERVICOS, type ServicosSom } from './ServicosSom'
import { SoundBank } from './SoundBank'

const KEY_VOLUME_MUSICA = 'KEY_PREF_VOL_AUDIO_MUSIC_DIALOG_ABRIR'
const KEY_JA_ATIVOU_CAMADA = 'KEY_PREF_JA_ATIVOU_SWITCH_INSTRUMENTO_CAMADA_2'
const MS_PEDAL_PADRAO: Milissegundos = 1200
const MS_FADE_SEM_REGISTRO: Milissegundos = 200
/** A new output needs a moment before clocks can rely on it. */
const ESPERA_SAIDA: Milissegundos = 1000

const limitar = (v: number, min: number, max: number) => Math.min(max, Math.max(min, v))

/** Everything that sounds: the instruments, the effects player, the global tempo, the sustain pedal and muting. */
export class GerenciadorAudio {
  /** Longest release that a surface can be given. */
  static readonly SUSTAIN_LINEAR_MAX: Milissegundos = 5000

  readonly soundBank: SoundBank
  /** Loops, metronome and single sounds. */
  soundPlayerFX!: SoundPlayerVK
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
  /** The newest wish of each region. What an older one has fetched comes too late. */
  private readonly desejos = new Map<RegiaoRegistro, number>()
  private ultimoDesejo = 0
  private isPrimeiraCamadaNestaVez = false
  /** A layer that is being taken away; a new one waits for it. */
  private readonly remocoes = new Map<RegiaoRegistro, Promise<void>>()
  /** What muting has silenced, and how loud it was. Null while nothing is muted. */
  private mudos: Map<Signal<number>, { volume: number; aplicar: (volume: number) => void }> | null = null

  constructor(servicos: Partial<ServicosSom> = {}) {
    this.servicos = { ...SEM_SERVICOS, ...servicos }
    this.soundBank = new SoundBank(this.servicos)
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
    this.soundPlayerFX = new SoundPlayerVK('soundPlayerFX', 3, 'SOUNDPLAYER_FX', false, true, { lerArquivo: lerArquivoSom })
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

  async setBpm(bpm: number, { salvarPrefBpm = true }: { salvarPrefBpm?: boolean } = {}): Promise<void> {
    this.vnBpm.value = bpm
    if (salvarPrefBpm) await GerenciadorPreferences.prefs?.setInt('KEY_BPM', bpm)
  }

  /** On the first run the current loop sets the tempo. */
  inicializarBpmInicial(loopAtual: { readonly id: string; readonly bpm: number }): void {
    if (GerenciadorPreferences.prefs?.containsKey('KEY_BPM')) return
    void this.setBpm(BPM_PRIMEIRA_VEZ.get(loopAtual.id) ?? loopAtual.bpm)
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

  /**
   * The player taps an instrument. A missing bank is fetched first, under a dialog that says so; a missing sound layer is made.
   * Of quick taps on one region the last one holds. Answers whether the instrument plays in the end.
   */
  async handleOnTapInstrumentoPianoKorvel(
    isDisponivel: boolean,
    registro: Registro,
    regiao: RegiaoRegistro,
    { onPosTap }: { onPosTap?: () => void } = {},
  ): Promise<boolean> {
    const isAtual = this.desejar([regiao])
    if (!isDisponivel && !(await this.garantirBancos([registro]))) return false
    return this.tocarNaRegiao(registro, regiao, isAtual, onPosTap)
  }

  private async tocarNaRegiao(
    registro: Registro,
    regiao: RegiaoRegistro,
    isAtual: (regiao: RegiaoRegistro) => boolean,
    onPosTap?: () => void,
  ): Promise<boolean> {
    if (RegiaoRegistro.isCamada(regiao)) await this.remocoes.get(regiao)
    if (!isAtual(regiao)) return false
    if (RegiaoRegistro.isCamada(regiao)) {
      await this.getTecladoDe(regiao)?.setCamadaSom(regiao)
      this.lembrarCamada(regiao, true)
    }
    const chegou = new Promise<boolean>(onFim => {
      const isNova = this.tapTrocarRegistro_tudoJaGarantido(registro, () => {}, true, { regiao, onFim })
      if (isNova) this.servicos.onTrocouRegistro(registro.id, 'trocou de registro')
    })
    onPosTap?.()
    return chegou
  }

  /** Notes what the player wants of these regions now. The answer tells whether that is still a region's newest wish. */
  private desejar(regioes: readonly RegiaoRegistro[]): (regiao: RegiaoRegistro) => boolean {
    const desejo = ++this.ultimoDesejo
    for (const regiao of regioes) this.desejos.set(regiao, desejo)
    return regiao => this.desejos.get(regiao) === desejo
  }

  /** True when every bank is on the device, if need be after a download. */
  private async garantirBancos(registros: readonly Registro[]): Promise<boolean> {
    const bancos: BancoSom[] = []
    for (const r of registros)
      if (!r.isRegistroExclusivoSanfona && !r.isPreInstalado(r.isFreeBass) && !(await r.bancoSom.checarIntegridadeDisco()))
        bancos.push(r.bancoSom)
    if (bancos.length === 0) return true
    try {
      const { DialogDownloadItensState } = await import('./DialogDownloadItens')
      return await DialogDownloadItensState.baixar(bancos)
    } catch (erro) {
      console.error('The download could not be shown', erro)
      this.soundBank.avisarFalhaRede(bancos.map(b => b.getNomeUI()).join(', '))
      return false
    }
  }

  /** Takes the instrument that sounds together with a keyboard's own away again. */
  removerCamadaSom(regiao: RegiaoRegistro): Promise<void> {
    this.desejar([regiao])
    this.lembrarCamada(regiao, false)
    const remocao = this.getTecladoDe(regiao)?.removerCamadaSom(regiao) ?? Promise.resolve()
    this.remocoes.set(regiao, remocao)
    return remocao
  }

  /** At the start: the second instrument of the last time, if its bank is on the device. */
  async restaurarCamadaSom(regiao: RegiaoRegistro): Promise<void> {
    if (GerenciadorPreferences.prefs?.getBool(GerenciadorAudio.gerarKeyPrefInstrumento2aCamadaAtivo(regiao)) !== true) return
    const registro = this.soundBank.mapRegistros.peek().get(this.soundBank.getUltimoRegistroSalvoPrefs(regiao) ?? '')
    if (!registro || !this.getTecladoDe(regiao) || this.soundBank.mapRegistrosAtuais.peek().has(regiao)) return
    const isAtual = this.desejar([regiao])
    if (await registro.bancoSom.checarIntegridadeDisco()) await this.tocarNaRegiao(registro, regiao, isAtual)
  }

  /** Counts the use of a second instrument: from the second time on it is a useful action, and so is ending the first. */
  computarUsoCamadaSom(isLigando: boolean): void {
    const { prefs } = GerenciadorPreferences
    const isPrimeira = prefs?.getBool(KEY_JA_ATIVOU_CAMADA) !== true
    if (isLigando && isPrimeira) {
      void prefs?.setBool(KEY_JA_ATIVOU_CAMADA, true)
      this.isPrimeiraCamadaNestaVez = true
    } else if (isLigando || this.isPrimeiraCamadaNestaVez) this.servicos.onAcaoUtil()
  }

  /** The player has done something worth while. */
  computarAcaoUtil(): void {
    this.servicos.onAcaoUtil()
  }

  private lembrarCamada(regiao: RegiaoRegistro, isAtiva: boolean): void {
    void GerenciadorPreferences.prefs?.setBool(GerenciadorAudio.gerarKeyPrefInstrumento2aCamadaAtivo(regiao), isAtiva)
  }

  private getTecladoDe(regiao: RegiaoRegistro) {
    return RegiaoRegistro.isTecladoSecundario(regiao) ? this.servicos.getTecladoSecundario() : this.servicos.getTeclado()
  }

  static gerarKeyPrefInstrumento2aCamadaAtivo(regiao: RegiaoRegistro): string {
    return `KEY_PREF_INSTRUMENTO_2A_CAMADA_ATIVO_${regiao}`
  }

  /** What a newly added second instrument plays: something that differs from the first. */
  getRegistroDefaultCamadaSom2(regiao: RegiaoRegistro): Registro {
    const id = this.soundBank.mapRegistrosAtuais.peek().get(regiao)?.bancoSom.id === 'fantasia_pad_1' ? 'grand_piano_1' : 'fantasia_pad_1'
    return this.soundBank.mapRegistros.peek().get(id) ?? this.soundBank.getRegistroDefault(regiao)
  }

  static isRegistroPreInstalado(idBanco: string, _isFreeBass = false): boolean {
    return SoundBank.isRegistroPreInstalado(idBanco)
  }

  /**
   * Makes the regions play what a preset lists, one after another. Banks that are missing are fetched first, all together; when
   * that fails nothing changes. Layers that the preset doesn't list go away.
   */
  async aplicarPresetInstrumentos({ lPresets }: ArquivoPresetInstrumento): Promise<boolean> {
    const { mapRegistros, mapRegistrosAtuais } = this.soundBank
    const escolhas = lPresets.flatMap(({ regiao, idBancoSom }) => {
      const registro = mapRegistros.peek().get(idBancoSom)
      return registro && this.getTecladoDe(regiao) ? [{ regiao, registro }] : []
    })
    const camadas = [...mapRegistrosAtuais.peek().keys()].filter(RegiaoRegistro.isCamada)
    const sobrando = camadas.filter(regiao => !lPresets.some(p => p.regiao === regiao))
    const isAtual = this.desejar([...escolhas.map(e => e.regiao), ...sobrando])
    if (!(await this.garantirBancos(escolhas.map(e => e.registro)))) return false
    await Promise.all(sobrando.filter(isAtual).map(regiao => this.removerCamadaSom(regiao)))
    const chegaram: boolean[] = []
    for (const { regiao, registro } of escolhas)
      if (mapRegistrosAtuais.peek().get(regiao)?.id !== registro.id) chegaram.push(await this.tocarNaRegiao(registro, regiao, isAtual))
    return chegaram.every(Boolean)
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
    setTimeout(() => this.servicos.ressincronizar(), ESPERA_SAIDA)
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
