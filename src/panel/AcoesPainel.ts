/*
 * Turns taps on the panel into calls on a set of optional commands, which is kept in a signal of
 * the shared environment and filled piece by piece. Handlers look the commands up at the moment of
 * the tap, so a command may arrive after the panel was built. A missing one leads to silence or to
 * a short message, depending on the button. Play, record and rhythm buttons also read the current
 * state first, as one button starts, pauses or stops. Starting and stopping the rhythm is left to
 * the subclass.
 */
import { onEndOfFrame, postDelayed } from '../foundation/agendamento'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { UtilA } from '../foundation/UtilA'
import type { CategoriaSuperiorInstrumentos } from '../sound/CategoriaSuperiorInstrumentos'
import { Strings } from '../texts/Strings'
import { VisibilitySizedBox } from '../ui/VisibilitySizedBox'
import type { AmbientePainel } from './AmbientePainel'
import type { BotaoPCState } from './BotaoPC'
import type { ComandosPainel, NomeComando, OpcoesAbrirInstrumentos, OpcoesAbrirLoops } from './comandosPainel'

const KEY_JA_MOSTROU_TIP_PEDAL = 'KEY_PREF_JA_MOSTROU_TIP_BTN_PEDAL_TOCAR_1A_VEZ'
const PAGINA_ESCALAS = 4
const VERMELHO = 0xfff44336
/** A tip that explains a dialog waits until the dialog stands. */
const ESPERA_TIP = 500

/**
 * Only the first %s is filled.
 */
const formatar = (texto: string, valor: string) => texto.replace('%s', valor)

/** What the panel's buttons do: each starts one thing of another room, or says why it can't. */
export abstract class AcoesPainel extends VisibilitySizedBox {
  constructor(readonly ambiente: AmbientePainel) {
    super()
  }

  /** Start-up hands in what exists by now. */
  ligarComandos(novos: ComandosPainel): void {
    // A new object is needed for the signal to notice the change. Commands from earlier calls stay
    // unless the same name comes again; then the later one wins.
    this.ambiente.comandos.value = { ...this.ambiente.comandos.peek(), ...novos }
  }

  /**
   * Reads without subscribing; for a view that must follow changes, use `temComando`.
   */
  protected get comandos(): ComandosPainel {
    return this.ambiente.comandos.peek()
  }

  /** Also follows the command: a button comes to life when its function arrives. */
  temComando(nome: NomeComando): boolean {
    return this.ambiente.comandos.value[nome] !== undefined
  }

  /**
   * The tap is logged even when the command is missing. Commands are often passed in as bare
   * functions, so they can't rely on `this`.
   */
  private executar(qual: string | null, comando: (() => void) | undefined): void {
    if (qual) this.ambiente.logBotaoPCClicado(qual)
    comando?.()
  }

  // ── Buttons that open something ──

  onTapGaleriaSanfonas = (categoria?: CategoriaSuperiorInstrumentos): void => {
    this.executar('temas', () => this.comandos.abrirGaleria?.(categoria))
    this.depoisDeAberto('KEY_DIALOG_GALERIA_SANFONAS', () => this.comandos.dicas?.exibirTip('KEY_PREF_EXIBIU_TIP_TAB_MONTE_SEU_ACORDEON'))
  }

  /**
   * The metronome is looked up only after the frame has ended, so one handed in meanwhile is
   * found. One that already runs is left alone, since this tap must not restart it.
   */
  onTapMetronomo = async (): Promise<void> => {
    this.executar('metronomo', this.comandos.abrirMetronomo)
    await onEndOfFrame()
    const { metronomo } = this.comandos
    if (metronomo && !metronomo.vnIsExecutando.peek()) metronomo.iniciar()
  }

  onTapAudioMixer = (): void => this.executar('mixer', this.comandos.abrirMixer)
  onTapAjustesLayout = (): void => this.executar('ajustes_layout', this.comandos.abrirAjustesLayout)
  onTapFeedback = (): void => this.executar('feedback', this.comandos.abrirFeedback)
  onTapConfigGerais = (): void => this.executar('config', this.comandos.abrirConfigGerais)
  onTapDialogExibirNotas = (): void => this.executar('exibir_notas', this.comandos.abrirExibirNotas)
  /**
   * The four buttons that pass null run their command without logging the tap.
   */
  onTapBtnModosTeclado = (): void => this.executar(null, this.comandos.abrirModosPlay)
  onTapEscalaTeclas = (): void => this.executar(null, this.comandos.abrirModoEscala)
  onTapArpejador = (): void => this.executar(null, this.comandos.abrirArpejador)
  onTapBtnModoApresentacao = (): void => this.executar(null, this.comandos.entrarModoApresentacao)
  onTapBtnHelp = (): void => this.comandos.dicas?.recomecar()

  /**
   * Refused while a recording is being made: the message is shown and neither the mixer nor the
   * learning mode is touched.
   */
  onTapBtnModoAprendizado = (): void => {
    if (this.comandos.transporte?.vnIsGravando.peek()) {
      UtilA.exibirToast2(Strings.toastPareGravacaoEntrarModoAprendizagem, 4000, 'record', {
        icnColor: VERMELHO,
        ignorarToques: true,
        exibirBtnFechar: false,
      })
      return
    }
    const { dialogs } = this.ambiente
    // Not awaited, so the learning mode is asked for without waiting for the mixer's dialog.
    if (dialogs.isExibindoDialog('KEY_DIALOG_MIXER')) void dialogs.exibirDialog(false, 'KEY_DIALOG_MIXER')
    this.executar('modo_aprendizagem', () => this.comandos.abrirModoAprendizagem?.())
  }

  /** The learning mode, at its scales. */
  abrirLicoesEscalas(): void {
    const { abrirModoAprendizagem } = this.comandos
    if (abrirModoAprendizagem) abrirModoAprendizagem(PAGINA_ESCALAS)
    else this.explicarFaltaComando()
  }

  /** Also the display and the presentation mode open the loops here. */
  onTapLoopsComParams(opcoes: OpcoesAbrirLoops = {}): void {
    // Here the check comes before the log, so a tap without the command is answered with a message
    // and not logged.
    const { abrirLoops } = this.comandos
    if (abrirLoops) this.executar('loops', () => abrirLoops(opcoes))
    else this.explicarFaltaComando()
  }

  abrirInstrumentos(opcoes: OpcoesAbrirInstrumentos): void {
    const { abrirInstrumentos } = this.comandos
    if (abrirInstrumentos) abrirInstrumentos(opcoes)
    else this.explicarFaltaComando()
  }

  /** The first touch ever explains the pedal. */
  onTapPedal = (): void => {
    const { prefs } = GerenciadorPreferences
    const { dicas } = this.comandos
    // Without the tips nothing is stored, so the first touch after they arrive still explains.
    // Without preferences there is no memory, and the tip comes at each touch.
    if (!dicas || prefs?.containsKey(KEY_JA_MOSTROU_TIP_PEDAL)) return
    dicas.exibirTipBtnPedal()
    void prefs?.setBool(KEY_JA_MOSTROU_TIP_PEDAL, true)
  }

  // ── Rhythm ──

  abstract onTapAcaoBtnStartStopRitmosPianoKorvel(): void

  /** Asks for a drum fill. While the rhythm stands, it starts with the fill. */
  onTapViradaRitmosPianoZefra = (_botao: BotaoPCState | null = null): void => {
    // The fill is requested before the rhythm is started, so that the start already finds it
    // waiting. Only a fill accepted while the rhythm runs is written to the recording here.
    const { ritmo, transporte } = this.comandos
    if (!ritmo) return
    const aceita = ritmo.agendarVirada()
    if (!ritmo.vnIsExecutando.peek()) this.onTapAcaoBtnStartStopRitmosPianoKorvel()
    else if (aceita) transporte?.gravarEventoVirada()
  }

  // ── Play and record ──

  onTapPlay = (): void => {
    const { transporte } = this.comandos
    if (!transporte) return
    const reprodutor = transporte.getReprodutorAtual()
    if (transporte.vnIsGravando.peek()) this.pararIsGravando()
    else if (reprodutor.estado === 'REPRODUZINDO') reprodutor.pausar()
    else if (reprodutor.estado === 'PAUSADO') reprodutor.resumir()
    else this.executar('play', () => transporte.exibirAbrirGravacao())
  }

  /**
   * While something plays or is paused, the tap only stops it; a second tap is needed to begin
   * recording. With the player stopped, the tap ends and saves a running recording, or starts one.
   */
  onTapRec = (): void => {
    const { transporte } = this.comandos
    if (!transporte) return
    const isParado = transporte.getReprodutorAtual().estado === 'PARADO'
    if (!isParado) transporte.pararReproducao()
    else if (transporte.vnIsGravando.peek()) this.pararIsGravando()
    else this.executar('rec', () => transporte.iniciarGravacao())
  }

  pararIsGravando(): void {
    this.comandos.transporte?.encerrarGravacaoESalvar()
  }

  // ── Why a button does nothing just now ──

  /** Nobody has built the function into this version. */
  explicarFaltaComando(): void {
    UtilA.exibirToast2(Strings.funcaoForaDestaVersao, 3000, 'info')
  }

  /** A recording plays or is being made. Disabled for any other reason, the button stays silent. */
  onTapFuncionalidadeQuandoDesabilitado(nome: string): void {
    const { transporte } = this.comandos
    // Without the first test, a missing transport would give undefined, which differs from
    // 'PARADO' and would pass for playing. Playback is named before recording when both hold.
    const isTocando = transporte && transporte.vnEstadoReprodutor.peek() !== 'PARADO'
    const texto = isTocando
      ? Strings.msgNaoPodeDuranteReproducaoGravacao
      : transporte?.vnIsGravando.peek()
        ? Strings.msgNaoPodeDuranteEstaGravando
        : null
    if (texto) UtilA.exibirToast2(formatar(texto, nome), 4000, 'error-outline', { icnColor: VERMELHO })
  }

  /**
   * The article goes in with the name, because the two together fill the single %s.
   */
  onTapMetronomoQuandoDesabilitado = (): void =>
    this.onTapFuncionalidadeQuandoDesabilitado(`${Strings.labelArtigoO} ${Strings.labelMetronomo}`)

  onTapViradaRitmosDesabilitadoPianoKorvel = (): void => UtilA.exibirToast2(Strings.msgToastEsteLoopNaoTemVirada, 1300, 'error-outline')

  onTapOpcaoTecladoIndisponivel(oQue: string): void {
    UtilA.exibirToast2(formatar(Strings.msgOpcoesTecladoIndisponiveis, oQue), 6000, 'error-outline', { icnColor: VERMELHO })
  }

  /** Explains a dialog once it stands; one that has closed again needs no explanation. */
  protected depoisDeAberto(keyDialog: string, explicar: () => void): void {
    // The dialog is looked for after the wait, not before, so one that takes longer than 500 ms to
    // show gets no tip either.
    void postDelayed(ESPERA_TIP).then(() => {
      if (this.ambiente.dialogs.isExibindoDialog(keyDialog)) explicar()
    })
  }

  /**
   * The player sees only a general message; the error itself goes to the console.
   */
  protected avisarFalha(erro: unknown): void {
    console.error('A dialog could not be loaded', erro)
    UtilA.exibirToast2(Strings.msgErroGenerica, 3000, 'error-outline', { icnColor: VERMELHO })
  }
}
