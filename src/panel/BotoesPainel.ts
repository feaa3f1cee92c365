/*
 * Describes the buttons of panel and plate as BotaoPCAttrs fields, which the widgets then show.
 * Each passes through botao, which adds the check for a command and the signal of the button's
 * dialog to the button's own options. Rules for touch and light read signals of the ambiente, so
 * they work themselves out anew when playback, tips, dialogs or commands change. The fields are
 * initialised from top to bottom: ambiente must be set by the time the base constructor returns,
 * and a shared signal has to stand above the buttons that take it.
 */
import { computed, type ReadonlySignal } from '@preact/signals'
import { ColorsRes } from '../foundation/ColorsRes'
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais } from '../foundation/dispositivo'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { TipoModoPlay } from '../sound/TipoModoPlay'
import { Strings } from '../texts/Strings'
import { ChaveEstado } from '../ui/ChaveEstado'
import { AcoesPainel } from './AcoesPainel'
import type { BotaoPCState } from './BotaoPC'
import { BotaoPCAttrs, type OpcoesBotaoPC } from './BotaoPCAttrs'
import { type BotaoPCAttrsMarcaHolder, marcaPC } from './BotaoPCAttrsMarcaHolder'
import type { NomeComando } from './comandosPainel'

const VERMELHO_ACESO = 0xffff5252
/**
 * Handed to marcaPC as differences by the scale and arpeggiator buttons; size and alignment keep
 * the usual values.
 */
const ACESA_EM_VERMELHO = { corLigada: VERMELHO_ACESO, corGlow: ColorsRes.corGlowIcnBtnPCFuncaoAtivaPianoKorvel }

/**
 * Play and record are halves of one pair, so their marks lean towards the seam. On a face 100 wide
 * this mark is 40 wide and starts at 100 × 0.6 × 1.2 / 2 = 36 instead of 30.
 */
const marcaPlay = marcaPC('icnPlayPCSolto', { escala: 0.4, alinhamento: { x: 0.2, y: 0 }, corLigada: 0xff2196f3 })
/**
 * Has its own unlit image and colour, so it stays reddish when off instead of taking the theme's
 * colour.
 */
const marcaRec = marcaPC('icnRecPC', {
  imagemDesligada: 'icnRecOffPC',
  escala: 0.4,
  alinhamento: { x: -0.07, y: 0 },
  corLigada: 0xffff2a20,
  corDesligada: 0xffb4433c,
  corGlow: 0xffff0600,
})
/**
 * One stop mark for each half, since each keeps the alignment of the mark that it replaces.
 */
const marcaStopEsq = marcaPC('icnStopPCSolto', { escala: 0.35, alinhamento: { x: 0.2, y: 0 } })
const marcaStopDir = marcaPC('icnStopPCSolto', { escala: 0.35, alinhamento: { x: -0.07, y: 0 } })
export const marcaHolderBtnMaisOpcoes = marcaPC('icnMaisOpcoesPCSolto')
/**
 * Lit, it takes the theme's colour, so the usual corLigada plays no part. The variant with the
 * tempo copies it and changes only the alignment.
 */
const marcaHolderBtnMetronomo = marcaPC('icnMetronomoPCSolto', { isCorLigadaDaSkin: true })
/** Leaves room for the tempo below it. */
const marcaHolderBtnMetronomoComBpm = { ...marcaHolderBtnMetronomo, alinhamento: { x: 0, y: -0.6 } }

interface OpcoesBotao extends OpcoesBotaoPC {
  /** Without this command the button says that the function isn't there. */
  comando?: NomeComando
}

/** Every button of panel and plate: what it shows, what it does, what lights it and when it takes touches. */
export abstract class BotoesPainel extends AcoesPainel {
  abstract onTapMaisOpcoes(): void
  abstract onTapOpcoesToque(): void
  /**
   * A subclass field doesn't exist yet while the initialisers here run. For that reason
   * btnMaisOpcoesAttrs reads this signal and the next inside computed and doesn't take them
   * directly.
   */
  protected abstract readonly vnMarcaMaisOpcoes: ReadonlySignal<BotaoPCAttrsMarcaHolder>
  protected abstract readonly vnIsMaisOpcoesAceso: ReadonlySignal<boolean>

  // ── Signals that several buttons follow ──

  private readonly vnEstadoReprodutor = computed(() => this.ambiente.comandos.value.transporte?.vnEstadoReprodutor.value ?? 'PARADO')
  /**
   * Without a transport command this counts as not recording. Because comandos is itself a signal,
   * a transport that is registered later is picked up.
   */
  private readonly vnIsGravando = computed(() => this.ambiente.comandos.value.transporte?.vnIsGravando.value ?? false)
  private readonly vnTemAtualizacao = computed(() => this.ambiente.comandos.value.atualizacoes?.vnTemAtualizacao.value ?? false)
  /** Which tip shows, if any. */
  private readonly vnTip = computed(() => {
    // The visibility signal is read first, whatever its value, so that the computed runs again
    // when the tip dialog opens or closes.
    const isExibindo = this.vnDialog('KEY_DIALOG_TIP').value
    // null stands for no tip at all. A tip that shows without an id still gives something other
    // than null, and so holds the buttons back.
    return isExibindo ? (this.ambiente.dialogs.getDialog('KEY_DIALOG_TIP')?.idTip ?? '') : null
  })
  /** The piano's keys are on screen, and so what changes their touch has a meaning. */
  private readonly vnIsTecladoExibido = computed(() => this.ambiente.layout.vnModoPlay.value !== 'MODO_1_ROW_ACODES')

  private vnDialog(keyDialog: string): ReadonlySignal<boolean> {
    return this.ambiente.dialogs.getValueNotifierParaDialog(keyDialog)
  }

  /** While a tip shows, only the button that it is about takes touches. */
  private isTipLivreOu(idTip: string | null): boolean {
    // A button that no tip is about passes null, and any showing tip then blocks it. With
    // KEY_PREF_EXIBIU_TIP_BTN_TEMAS showing, the gallery passes this test and the mixer doesn't.
    const tip = this.vnTip.value
    return tip === null || tip === idTip
  }

  /** Nothing plays and nobody arranges the screen. */
  private isOcioso(idTip: string | null): boolean {
    // The chain may stop before it has read every signal. That is enough for a computed: the one
    // that stopped it is tracked, and its next change leads to the rest.
    return !this.vnDialog('KEY_DIALOG_AJUSTES_LAYOUT').value && this.vnEstadoReprodutor.value === 'PARADO' && this.isTipLivreOu(idTip)
  }

  /**
   * Makes a new computed on each call, so it belongs in the field initialisers and not in code
   * that runs on every render.
   */
  private brilhaNaTip(idTip: string): ReadonlySignal<boolean> {
    return computed(() => this.vnTip.value === idTip)
  }

  /**
   * `rotulo` becomes the name of the state key, while `nome` is the last resort for the screen
   * reader's label. The three options taken out of the rest are the ones that get wrapped or used
   * here.
   */
  private botao(
    rotulo: string,
    nome: string,
    marca: BotaoPCAttrsMarcaHolder | ReadonlySignal<BotaoPCAttrsMarcaHolder> | null,
    { comando, onCheckIsTouchEnabled, onTapQuandoDesabilitado, ...opcoes }: OpcoesBotao,
  ): BotaoPCAttrs {
    // The dialog's signal is spread after the options, so a keyDialog replaces a
    // vnIsBgPressedExterno that was passed with it. Play and record, which bring their own signal,
    // therefore give no keyDialog.
    return new BotaoPCAttrs(new ChaveEstado<BotaoPCState>(rotulo), nome, marca, {
      ...opcoes,
      ...(opcoes.keyDialog ? { vnIsBgPressedExterno: this.vnDialog(opcoes.keyDialog) } : {}),
      // The command is checked first; a button without one depends on its own check alone, and
      // with neither it passes.
      onCheckIsTouchEnabled: () => (!comando || this.temComando(comando)) && (onCheckIsTouchEnabled?.() ?? true),
      // A missing command is explained before anything else. The button's own explanation is for
      // when the command is there but the moment is wrong.
      onTapQuandoDesabilitado: botao => {
        if (comando && !this.comandos[comando]) this.explicarFaltaComando()
        else onTapQuandoDesabilitado?.(botao)
      },
    })
  }

  // ── Panel, left of the display ──

  readonly btnGaleriaSanfonasAttrs = this.botao('kBtnSanfonas', 'BtnGaleriaSanfonas', marcaPC('icnTemasPC', { escala: 0.7 }), {
    comando: 'abrirGaleria',
    keyDialog: 'KEY_DIALOG_GALERIA_SANFONAS',
    // The texts are functions, so they are looked up when asked for and not fixed when the panel
    // is built.
    txtMaisOpcoes: () => Strings.titDialogTemas,
    onTap: () => this.onTapGaleriaSanfonas(),
    // Naming its own tip keeps the button usable while that tip shows; the same id makes it glow.
    onCheckIsTouchEnabled: () => this.isOcioso('KEY_PREF_EXIBIU_TIP_BTN_TEMAS'),
    vnIsGlowOutside: this.brilhaNaTip('KEY_PREF_EXIBIU_TIP_BTN_TEMAS'),
  })

  private readonly vnIsMetronomoTocando = computed(() => this.ambiente.comandos.value.metronomo?.vnIsExecutando.value ?? false)

  /** Its pendulum swings with the ticks that are heard. */
  readonly btnMetronomoAttrs = this.botao(
    'kBtnMetronomo',
    'Metronome',
    computed(() => (this.vnIsMetronomoTocando.value ? marcaHolderBtnMetronomoComBpm : marcaHolderBtnMetronomo)),
    {
      comando: 'abrirMetronomo',
      keyDialog: 'KEY_DIALOG_METRONOMO',
      txtMaisOpcoes: () => Strings.labelMetronomo,
      // void drops the result, so that the handler returns nothing, as AcaoBotaoPC wants.
      onTap: () => void this.onTapMetronomo(),
      // Reached when the command exists but isOcioso fails, for instance during playback.
      onTapQuandoDesabilitado: () => this.onTapMetronomoQuandoDesabilitado(),
      onCheckIsTouchEnabled: () => this.isOcioso('KEY_PREF_EXIBIU_TIP_BTN_METRONOMO'),
      vnIsGlowOutside: this.brilhaNaTip('KEY_PREF_EXIBIU_TIP_BTN_METRONOMO'),
      vnIsMarcaOnExterno: this.vnIsMetronomoTocando,
      vnIsMarcaFlipH: computed(() => {
        // Ticks 0, 2 and 4 mirror the mark, 1 and 3 don't. The −1 for a missing metronome gives −1
        // % 2 = −1, which isn't 0, so the mark stays as drawn.
        const ticks = this.ambiente.comandos.value.metronomo?.vnContadorTicks.value ?? -1
        return this.vnIsMetronomoTocando.value && ticks % 2 === 0
      }),
    },
  )

  readonly btnStartStopRitmoPianoKorvelAttrs = this.botao('btnStartStopRitmoPianoKorvelAttrs', 'btnStartStopRitmoPianoKorvelAttrs', null, {
    comando: 'ritmo',
    tipo: 'AGG_ESQ',
    // Joins a label of two lines for screen readers: "A\nB" is read as "A / B". With a string as
    // pattern, replace changes only the first line break.
    rotulo: () => Strings.btnStartStopLoop1.replace('\n', ' / '),
    onTap: () => this.onTapAcaoBtnStartStopRitmosPianoKorvel(),
  })

  /**
   * The view is passed on here, unlike in most handlers, so onTapViradaRitmosPianoZefra gets the
   * button that was tapped, or null when no touch was behind it.
   */
  readonly btnViradaRitmoPianoKorvelAttrs = this.botao('btnViradaRitmoPianoKorvelAttrs', 'btnViradaRitmoPianoKorvelAttrs', null, {
    comando: 'ritmo',
    tipo: 'AGG_DIR',
    rotulo: () => Strings.labelViradaFill,
    onTap: botao => this.onTapViradaRitmosPianoZefra(botao),
    onTapQuandoDesabilitado: () => this.onTapViradaRitmosDesabilitadoPianoKorvel(),
    // Without a fill the button is disabled though the rhythm command exists, and a tap goes to
    // the handler above.
    onCheckIsTouchEnabled: () => this.ambiente.comandos.value.ritmo?.vnTemVirada.value ?? false,
  })

  // ── Panel, right of the display ──

  /** Stands for the key-size control among the buttons that are placed. */
  readonly btnAggAumentarDimniuirTamTeclasAtts = this.botao(
    'btnAggAumentarDimniuirTamTeclasAtts',
    'btn_agg_aum_dim_tam_teclas_fake',
    null,
    { txtMaisOpcoes: () => Strings.tamanhoDasTeclas },
  )

  /**
   * Four halves make two controls, one for each keyboard. The last argument only decides which
   * keyboard a tap resizes.
   */
  readonly btnDiminuirTamTeclasAttrs = this.metadeTamanho(false, false)
  readonly btnAumentarTamTeclasAttrs = this.metadeTamanho(true, false)
  readonly btnDiminuirTamTeclasAttrsTecSec = this.metadeTamanho(false, true)
  readonly btnAumentarTamTeclasAttrsTecSec = this.metadeTamanho(true, true)

  /**
   * Both keyboards' halves share key labels and names, but each call creates its own ChaveEstado
   * object. The plus leans left and the minus right, towards the seam: in a half 40 wide the mark
   * is 20 wide and starts at 7 for plus and 13 for minus.
   */
  private metadeTamanho(aumentar: boolean, isTecladoSecundario: boolean): BotaoPCAttrs {
    return this.botao(
      aumentar ? 'btnAumentarTamTeclasAttrs' : 'btnDiminuirTamTeclasAttrs',
      aumentar ? 'btn_aumentar_tam_teclas' : 'btn_diminuir_tam_teclas',
      marcaPC(aumentar ? 'icnPlusBtnAumentarTam' : 'icnMinusBtnAumentarTam', {
        escala: 0.5,
        alinhamento: { x: aumentar ? -0.3 : 0.3, y: 0 },
      }),
      {
        tipo: aumentar ? 'AGG_DIR' : 'AGG_ESQ',
        // Worked out on each call, because the play mode can change. If a full button were 60 ×
        // 40, a half would be 30 × 40, and 30 × 20 with the keyboards side by side.
        size: () => ({
          width: Dimens.larguraBtnsPCC / 2,
          height: Dimens.alturaBtnsPCC / (TipoModoPlay.isSideBySide(this.ambiente.layout.vnModoPlay.value) ? 2 : 1),
        }),
        rotulo: () => (aumentar ? Strings.rotuloAumentarTeclas : Strings.rotuloDiminuirTeclas),
        onTap: () => this.onTapTamTeclas(aumentar, isTecladoSecundario),
        // The halves share one tip id, so that tip leaves them all usable.
        onCheckIsTouchEnabled: () => this.isOcioso('KEY_PREF_EXIBIU_TIP_BTN_TAM_TECLAS'),
      },
    )
  }

  abstract onTapTamTeclas(aumentar: boolean, isTecladoSecundario: boolean): void

  readonly btnMixerAttrs = this.botao('kBtnMixer', 'BtnMixer', marcaPC('icnAudioMixerPC'), {
    comando: 'abrirMixer',
    keyDialog: 'KEY_DIALOG_MIXER',
    txtMaisOpcoes: () => Strings.titDialogAudioMixer,
    onTap: () => this.onTapAudioMixer(),
    onCheckIsTouchEnabled: () => this.isOcioso('KEY_PREF_EXIBIU_TIP_BTN_AUDIO_MIXER'),
    vnIsGlowOutside: this.brilhaNaTip('KEY_PREF_EXIBIU_TIP_BTN_AUDIO_MIXER'),
  })

  readonly btnAjustesLayoutAttrs = this.botao('kBtnAjustesLayout', 'BtnAjustesLayout', marcaPC('icnAjustesLayoutPC', { escala: 0.66 }), {
    comando: 'abrirAjustesLayout',
    keyDialog: 'KEY_DIALOG_AJUSTES_LAYOUT',
    txtMaisOpcoes: () => Strings.btnLoopsTxtAjustesLayout,
    onTap: () => this.onTapAjustesLayout(),
    // Doesn't use isOcioso, which fails while the layout dialog shows: the button would be
    // disabled by the very dialog it opens. It also stays usable during playback.
    onCheckIsTouchEnabled: () => this.isTipLivreOu('KEY_PREF_EXIBIU_TIP_BTN_AJUSTES_LAYOUT'),
    vnIsGlowOutside: this.brilhaNaTip('KEY_PREF_EXIBIU_TIP_BTN_AJUSTES_LAYOUT'),
  })

  readonly btnFeedback = this.botao('kBtnFeedback', 'BtnFeedback', marcaPC('icnFeedbackPC'), {
    comando: 'abrirFeedback',
    keyDialog: 'KEY_DIALOG_FEEDBACK',
    txtMaisOpcoes: () => Strings.labelFaleConosco,
    onTap: () => this.onTapFeedback(),
    // null because no tip is about this button; it waits until whichever tip shows has gone.
    onCheckIsTouchEnabled: () => this.isOcioso(null),
  })

  /**
   * Has no check of its own, so the command alone decides: help stays within reach during playback
   * and while a tip shows.
   */
  readonly btnHelpAttrs = this.botao('kBtnHelpAttrs', 'btnHelpAttrs', marcaPC('icnBtnHelpPC'), {
    comando: 'dicas',
    txtMaisOpcoes: () => Strings.txtBtnHelpMaisOpcoes,
    onTap: () => this.onTapBtnHelp(),
  })

  readonly btnConfigGeraisAttrs = this.botao('kBtnConfigGerais', 'BtnConfigGerais', marcaPC('icnConfigGeraisPCSolto'), {
    comando: 'abrirConfigGerais',
    keyDialog: 'KEY_DIALOG_CONFIG_GERAIS',
    txtMaisOpcoes: () => Strings.labelConfiguracoes,
    onTap: () => this.onTapConfigGerais(),
    onCheckIsTouchEnabled: () => this.isOcioso(null),
    vnIsExibirBolinhaNews: this.vnTemAtualizacao,
  })

  /** While a dialog shows that was opened from the list, the button wears the face of the one that opened it. */
  readonly btnMaisOpcoesAttrs = this.botao(
    'kBtnMaisOpcoes',
    'BtnMaisOpcoes',
    computed(() => this.vnMarcaMaisOpcoes.value),
    {
      keyDialog: 'KEY_DIALOG_MAIS_OPCOES_PC',
      // rotulo takes precedence over txtMaisOpcoes as the spoken name; the buttons that give only
      // the latter are read out with that text.
      rotulo: () => Strings.rotuloMaisOpcoes,
      onTap: () => this.onTapMaisOpcoes(),
      // Playback and the layout dialog don't block the list, only a showing tip does. There is no
      // command to check either.
      onCheckIsTouchEnabled: () => this.isTipLivreOu(null),
      vnIsMarcaOnExterno: computed(() => this.vnIsMaisOpcoesAceso.value),
      vnIsExibirBolinhaNews: this.vnTemAtualizacao,
    },
  )

  // ── Plate, left of the wordmark ──

  readonly btnModoAprendizagemAttrs = this.botao(
    'kBtnModoAprendizagemAttrs',
    'btnModoAprendizagem',
    marcaPC('icnModoAprendizagemPC2', { escala: 0.6, alinhamento: { x: 0, y: -0.5 }, corDesligada: 0xff2a1d06, corLigada: 0xff2a1d06 }),
    {
      comando: 'abrirModoAprendizagem',
      keyDialog: 'KEY_DIALOG_MODO_APRENDIZAGEM',
      txtMaisOpcoes: () => Strings.labelModoAprendizagem,
      onTap: () => this.onTapBtnModoAprendizado(),
    },
  )

  /**
   * Opens no dialog under a key, so soltar lets the face come up at once when the finger lifts.
   */
  readonly btnModoApresentacaoAttrs = this.botao(
    'kBtnModoApresentacao',
    'kBtnModoApresentacao',
    marcaPC('icnModoApresentacaoPC', { escala: 0.7 }),
    {
      comando: 'entrarModoApresentacao',
      rotulo: () => Strings.rotuloApresentacao,
      onTap: () => this.onTapBtnModoApresentacao(),
    },
  )

  readonly btnDialogExibirNotasAttrs = this.botao(
    'kBtnDialogExibirNotasAttrs',
    'btnDialogExibirNotasAttrs',
    marcaPC('icnExibirNotasPC', { escala: 0.66 }),
    {
      comando: 'abrirExibirNotas',
      keyDialog: 'KEY_DIALOG_EXIBIR_NOTAS',
      txtMaisOpcoes: () => Strings.txtBtnNotasSobreTeclasDialogMaisOpcoes,
      onTap: () => this.onTapDialogExibirNotas(),
    },
  )

  readonly btnPedalSustainPianoKorvelAttrs = this.botao(
    'btnPedalSustainPianoKorvelAttrs',
    'btnPedalSustainPianoKorvelAttrs',
    marcaPC('btnPCPedalSustain', { isCorLigadaDaSkin: true, escala: 0.7 }),
    {
      // No command is involved: the pedal belongs to the audio that the ambiente must supply. Its
      // state lights the mark and leaves the face up.
      rotulo: () => Strings.rotuloPedal,
      onTap: () => this.onTapPedal(),
      vnIsMarcaOnExterno: this.ambiente.audio.vnIsPedalAtivo,
    },
  )

  // ── Plate, right of the wordmark ──

  readonly btnModosPlayTecladoAttrs = this.botao('btnModosPlayTecladoAttrs', 'btnModosPlayTecladoAttrs', null, {
    comando: 'abrirModosPlay',
    keyDialog: 'KEY_DIALOG_MODOS_PLAY',
    size: () => ({ width: isTela7Mais() ? 80 : 55, height: Dimens.alturaBtnsPCC }),
    rotulo: () => Strings.titDialogModosPlay,
    onTap: () => this.onTapBtnModosTeclado(),
  })

  /** Lit while hold, one key only or chord regions are on for either keyboard. */
  readonly btnModosToquePianoKorvelAttrs = this.botao('btnModosToquePianoKorvelAttrs', 'btnModosToquePianoKorvelAttrs', null, {
    tipo: 'AGG_ESQ',
    keyDialog: 'KEY_DIALOG_OPCOES_TOQUE_TECLAS',
    rotulo: () => Strings.titDialogPlayModes2,
    onTap: () => this.onTapOpcoesToque(),
    // Used while the chord-row mode hides the keys, since vnIsTecladoExibido is then false.
    onTapQuandoDesabilitado: () => this.onTapOpcaoTecladoIndisponivel(Strings.msgOpcoesTecladoIndisponiveis_OpcoesDeToque),
    vnIsTouchEnabledExterno: this.vnIsTecladoExibido,
    vnIsMarcaOnExterno: computed(() =>
      this.teclados.some(
        t => t.vnIsHoldModeAtivo.value || t.vnIsMonofonicModeAtivo.value !== 'DESLIGADO' || t.vnRegioesAcordes.value.length > 0,
      ),
    ),
  })

  /**
   * Needs both the command and visible keys. If both are missing, a tap explains the missing
   * command and not the mode.
   */
  readonly btnModoEscalaPianoKorvelAttrs = this.botao(
    'btnModoEscalaPianoKorvelAttrs',
    'btnModoEscalaPianoKorvelAttrs',
    marcaPC('btnPCModoEscalas2', ACESA_EM_VERMELHO),
    {
      comando: 'abrirModoEscala',
      tipo: 'AGG_MEIO',
      keyDialog: 'KEY_DIALOG_MODO_ESCALA_TECLAS',
      rotulo: () => Strings.titDialogModoEscala,
      onTap: () => this.onTapEscalaTeclas(),
      onTapQuandoDesabilitado: () => this.onTapOpcaoTecladoIndisponivel(Strings.msgOpcoesTecladoIndisponiveis_ModoEscalas),
      vnIsTouchEnabledExterno: this.vnIsTecladoExibido,
      vnIsMarcaOnExterno: computed(() => this.teclados.some(t => t.vnModoEscala.value !== null)),
    },
  )

  /**
   * Unlike its two neighbours it doesn't ask for vnIsTecladoExibido, so it also takes touches in
   * the chord-row mode.
   */
  readonly btnModoArpejadorPianoKorvelAttrs = this.botao(
    'btnModoArpejadorPianoKorvelAttrs',
    'btnModoArpejadorPianoKorvelAttrs',
    marcaPC('btnPCModoArpejador', ACESA_EM_VERMELHO),
    {
      comando: 'abrirArpejador',
      tipo: 'AGG_DIR',
      keyDialog: 'KEY_DIALOG_ARPEJADOR',
      rotulo: () => Strings.labelArpejador,
      onTap: () => this.onTapArpejador(),
      vnIsMarcaOnExterno: computed(() => this.teclados.some(t => t.vnArpejador.value !== null)),
    },
  )

  /** The keyboards that are on screen; a signal reads them anew. */
  get teclados(): readonly TecladoPianoState[] {
    // The keyboard itself is a plain value, but the second one is read from a signal. Inside a
    // computed that makes the lights follow its coming and going. With no keyboard the list is
    // empty, and every `some` over it gives false.
    const { teclado } = this.ambiente
    const secundario = teclado?.vnTecladoSecundario.value
    return [teclado, secundario].filter(t => !!t)
  }

  // ── Kept for the transport bar, which taps them and anchors dialogs ──

  /** While recording it stops, and so it shows that. */
  readonly btnPlayAttrs = this.botao(
    'kBtnPlay',
    'BtnPlay',
    computed(() => (this.vnIsGravando.value ? marcaStopEsq : marcaPlay)),
    {
      comando: 'transporte',
      tipo: 'AGG_ESQ',
      rotulo: () => Strings.rotuloTocar,
      // The light is on in every state but PARADO, the face is down only in REPRODUZINDO or while
      // the recordings dialog shows. Any other state thus leaves the button lit but up.
      onTap: () => this.onTapPlay(),
      vnIsMarcaOnExterno: computed(() => this.vnEstadoReprodutor.value !== 'PARADO'),
      vnIsBgPressedExterno: computed(
        () => this.vnEstadoReprodutor.value === 'REPRODUZINDO' || this.vnDialog('KEY_DIALOG_ABRIR_GRAVACAO').value,
      ),
    },
  )

  /**
   * The mark follows vnEstadoReprodutor, light and face follow vnIsGravando. When something plays
   * without being recorded, this is an unlit stop button with its face up.
   */
  readonly btnRecAttrs = this.botao(
    'kBtnRec',
    'BtnRec',
    computed(() => (this.vnEstadoReprodutor.value === 'PARADO' ? marcaRec : marcaStopDir)),
    {
      comando: 'transporte',
      tipo: 'AGG_DIR',
      rotulo: () => Strings.rotuloGravar,
      onTap: () => this.onTapRec(),
      vnIsMarcaOnExterno: this.vnIsGravando,
      vnIsBgPressedExterno: this.vnIsGravando,
    },
  )
}
