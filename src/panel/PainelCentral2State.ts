import { computed, type ReadonlySignal } from '@preact/signals'
import { Dimens } from '../foundation/Dimens'
import { TipoModoPlay } from '../sound/TipoModoPlay'
import { ChaveEstado } from '../ui/ChaveEstado'
import type { NumberPickerVKWidgetState } from '../ui/NumberPickerVK'
import type { AmbientePainel } from './AmbientePainel'
import type { BotaoPCState } from './BotaoPC'
import type { BotaoPCAttrs } from './BotaoPCAttrs'
import type { BotaoPCAttrsMarcaHolder } from './BotaoPCAttrsMarcaHolder'
import { BotoesPainel, marcaHolderBtnMaisOpcoes } from './BotoesPainel'
import type { DisplayLCDPlatePianoState } from './DisplayLCDPlatePiano'
import { getSizePainelLCD } from './getSizePainelLCD'
import type { PlatePianoKorvelBaixariaState } from './PlatePianoKorvelBaixariaState'
import { calcularPosicoesAdaptativas, type ItemPC } from './posicoesAdaptativas'

/** One tap on the key-size control, in pixels of a white key's width. */
const PASSO_TAMANHO = 5

/** The strip of buttons between the plate and the keys, with the display in its middle. It owns the plate's buttons too. */
export class PainelCentral2State extends BotoesPainel {
  readonly kMoverTeclado = new ChaveEstado<object>('kMoverTeclado')
  readonly kMoverTecladoSecundario = new ChaveEstado<object>('kMoverTecladoSecundario')
  readonly kDisplayLCDPianoKorvel = new ChaveEstado<DisplayLCDPlatePianoState>('kDisplayLCDPianoKorvel')
  readonly kNumberPicker_BPM_DisplayLCD = new ChaveEstado<NumberPickerVKWidgetState>('kNumberPicker_BPM_DisplayLCD')

  constructor(
    ambiente: AmbientePainel,
    readonly plate: PlatePianoKorvelBaixariaState,
  ) {
    super(ambiente)
  }

  // ── Place and size ──

  /** The panel lies directly below the plate. */
  readonly vnTopPC = computed(() => this.plate.vnPosY.value + this.plate.getAlturaBaixaria())

  get larguraPC(): number {
    return this.ambiente.vnTamanhoTela.value.largura
  }

  /** Margin that keeps the buttons clear of the walls beside the keys. */
  get paddingLateralPC(): number {
    return this.ambiente.vnPintor.value.paddingLateral
  }

  /** Room on each side of the display. */
  calcLarguraDisponivelEsqPCPianoKorvel(): number {
    return (this.larguraPC - 2 * this.paddingLateralPC - getSizePainelLCD().width) / 2
  }

  private readonly vnPosicoes = computed(() =>
    calcularPosicoesAdaptativas<BotaoPCAttrs>(
      {
        galeria: this.btnGaleriaSanfonasAttrs,
        metronomo: this.btnMetronomoAttrs,
        startStop: this.btnStartStopRitmoPianoKorvelAttrs,
        virada: this.btnViradaRitmoPianoKorvelAttrs,
        tamanho: this.btnAggAumentarDimniuirTamTeclasAtts,
        mixer: this.btnMixerAttrs,
        ajustesLayout: this.btnAjustesLayoutAttrs,
        feedback: this.btnFeedback,
        help: this.btnHelpAttrs,
        config: this.btnConfigGeraisAttrs,
        maisOpcoes: this.btnMaisOpcoesAttrs,
      },
      this.calcLarguraDisponivelEsqPCPianoKorvel(),
      Dimens.larguraBtnsPCC,
    ),
  )

  /** The row as it stands on the screen. It follows the window and the theme. */
  get lItensPC(): readonly ItemPC[] {
    return this.vnPosicoes.value.principal
  }

  /** What has no place in the row, in the order of the list. */
  get lBtnsMaisOpcoes(): readonly BotaoPCAttrs[] {
    return this.vnPosicoes.value.maisOpcoes
  }

  readonly botoesPlateEsq = [
    this.btnModoAprendizagemAttrs,
    this.btnModoApresentacaoAttrs,
    this.btnDialogExibirNotasAttrs,
    this.btnPedalSustainPianoKorvelAttrs,
  ] as const
  readonly botoesPlateDir = [
    this.btnModosPlayTecladoAttrs,
    this.btnModosToquePianoKorvelAttrs,
    this.btnModoEscalaPianoKorvelAttrs,
    this.btnModoArpejadorPianoKorvelAttrs,
  ] as const

  isInPC(botao: BotaoPCAttrs): boolean {
    return this.lItensPC.includes(botao)
  }

  isInMaisOpcoes(botao: BotaoPCAttrs): boolean {
    return this.lBtnsMaisOpcoes.includes(botao)
  }

  /** Where a button's dialog points: at the button, or at the one that leads to it. */
  getBtnWidgetAncoraDialogs(botao: BotaoPCAttrs): ChaveEstado<BotaoPCState> {
    return this.isInMaisOpcoes(botao) ? this.btnMaisOpcoesAttrs.key : botao.key
  }

  // ── Live faces ──

  private readonly vnAbertoPelaLista: ReadonlySignal<BotaoPCAttrs | null> = computed(
    () => this.lBtnsMaisOpcoes.find(b => b.opcoes.keyDialog && b.opcoes.vnIsBgPressedExterno?.value) ?? null,
  )
  protected override readonly vnMarcaMaisOpcoes: ReadonlySignal<BotaoPCAttrsMarcaHolder> = computed(
    () => this.vnAbertoPelaLista.value?.vnMarca.value ?? marcaHolderBtnMaisOpcoes,
  )
  protected override readonly vnIsMaisOpcoesAceso = computed(() => this.vnAbertoPelaLista.value?.vnIsMarcaOn.value ?? false)

  // ── Actions that need the panel itself ──

  override onTapMaisOpcoes(): void {
    this.ambiente.logBotaoPCClicado('mais_opcoes')
    import('./DialogMaisOpcoesPC').then(
      m => m.DialogMaisOpcoesPCState.exibir(this),
      erro => this.avisarFalha(erro),
    )
    this.depoisDeAberto('KEY_DIALOG_MAIS_OPCOES_PC', () => this.comandos.dicas?.exibirTipsMenuMaisOpcoes())
  }

  override onTapOpcoesToque(): void {
    import('./DialogOpcoesToqueTeclas').then(
      m => m.DialogOpcoesToqueTeclasState.exibir(this),
      erro => this.avisarFalha(erro),
    )
  }

  override onTapAcaoBtnStartStopRitmosPianoKorvel(): void {
    this.comandos.ritmo?.alternar(this.kDisplayLCDPianoKorvel.currentState?.kItemRitmo ?? null)
  }

  override onTapTamTeclas(aumentar: boolean, isTecladoSecundario: boolean): void {
    const { layout, teclado } = this.ambiente
    const modo = layout.vnModoPlay.peek()
    const isSecundario = isTecladoSecundario || modo === 'MODO_2_ROWS_ACORDESBAIXO_TECLASCIMA'
    if (layout.onTapTamBotoes) {
      layout.onTapTamBotoes(aumentar, isSecundario ? 'TECLADO_SECUNDARIO' : 'TECLADO')
      return
    }
    const secundario = teclado?.vnTecladoSecundario.peek()
    const alvos = modo === 'MODO_2_ROWS_TECLA_TECLA' ? [teclado, secundario] : [isSecundario ? secundario : teclado]
    for (const alvo of alvos) {
      alvo?.aplicarEscalaTeclas(alvo.larguraTeclaBranca + (aumentar ? PASSO_TAMANHO : -PASSO_TAMANHO), { fazerClamp: true })
      alvo?.carregarBotoesVisiveis()
    }
  }

  /** A sideways drag over the key-size control sizes the keys without steps. */
  arrastarTamTeclas(dx: number): void {
    for (const t of this.teclados)
      t.aplicarEscalaTeclas(t.larguraTeclaBranca + dx / 3, { fazerClamp: true, salvarPrefTB: false, salvarPrefTP: false })
  }

  soltarTamTeclas(): void {
    for (const t of this.teclados) {
      t.aplicarEscalaTeclas(t.larguraTeclaBranca, { fazerClamp: true })
      t.carregarBotoesVisiveis()
    }
  }

  get isSideBySide(): boolean {
    return TipoModoPlay.isSideBySide(this.ambiente.layout.vnModoPlay.value)
  }
}
