import { type Signal, signal } from '@preact/signals'
import { onEndOfFrame, postDelayed } from '../foundation/agendamento'
import { Dimens } from '../foundation/Dimens'
import { aguardarOrientacao, forcarTelaLandscape } from '../foundation/dispositivo'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { Ponto } from '../foundation/geometria'
import type { Milissegundos, Parar } from '../foundation/unidades'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { LayoutDoTeclado } from '../keyboard/AmbienteTeclado'
import type { SonorizadorMixin } from '../keyboard/SonorizadorMixin'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { TipoEstiloLabelExibirNotas } from '../keyboard/TipoEstiloLabelExibirNotas'
import type { TipoRotacaoNotas } from '../keyboard/TipoRotacaoNotas'
import { RegiaoRegistro } from '../sound/RegiaoRegistro'
import { TIPOS_MODO_PLAY, type TipoModoPlay } from '../sound/TipoModoPlay'
import { animarQuadros } from '../ui/animarQuadros'
import { Curvas } from '../ui/curvas'
import { BaloesNotas } from './BaloesNotas'
import { animarEfeitoListaSubindoPriAbertura, getSizeDialogDefault, getSizeDialogGrandeV2 } from './geometriaLayout'
import { type BancoDoSecundario, InstrumentoSecundario } from './InstrumentoSecundario'
import { isModoComAcordes } from './modosPlay'
import { calcPosicoesBtnsPlatePCPianoKorvel } from './PosicionamentoBotoesPianoZefraHolder'
import { RotacaoNotas } from './RotacaoNotas'
import type { SobreposicoesLayout } from './SobreposicoesLayout'
import { type OpcoesTamanhoTeclas, TamanhoTeclas } from './TamanhoTeclas'
import { KEY_PREF_MODO_PLAY, TrocaModoPlay } from './TrocaModoPlay'

const KEY_ESTILO_LABEL = 'KEY_PREF_ESTILO_LABEL_EXIBIR_NOTAS'
const KEY_FONTE_LABEL = 'KEY_PREF_FONTE_FAMILY_ESTILO_LABEL_EXIBIR_NOTAS'
const ESTILOS_LABEL = [
  'ROUND_RECT_MONO_SOMENTE_DO',
  'ROUND_RECT_COLORIDO_POR_OITAVA',
  'SOMENTE_TEXTO_COLORIDO_PRI_NOTA',
  'SOMENTE_TEXTO_MONO',
] as const satisfies readonly TipoEstiloLabelExibirNotas[]

const ESPERA_WIDGET: Milissegundos = 10_000
const DURACAO_ZOOM_PINCA: Milissegundos = 2000
const FADE_BOTOES: Milissegundos = 1000

/** Hand drawn as a hint: none, moving sideways, moving every way, or two fingers that spread. */
export type TipoDicaMao = -1 | 1 | 2 | 4

export interface DependenciasLayout {
  sobreposicoes: SobreposicoesLayout
  /** Top of the control panel. Read by whoever places the keys. */
  getTopPC: () => number
  getTeclado: () => TecladoPianoState | null
  getSoundBank: () => BancoDoSecundario | null
}

/** What the whole screen shares: play mode, editing, note names and balloons, hints, and the views laid over the instrument. */
export class GerenciadorLayout implements LayoutDoTeclado {
  readonly sobreposicoes: SobreposicoesLayout
  readonly vnIsEditandoLayout = signal(false)
  readonly vnModoPlay = signal<TipoModoPlay>('MODO_1_ROW_TECLAS')
  /** False until something draws the chord keyboard: its modes can't be chosen before. */
  readonly vnTemTecladoAcordes = signal(false)
  /** False hides the screen's buttons while the splash stands, true fades them in, null leaves them alone. */
  readonly vnExibirBtnsUISplashScreen = signal<boolean | null>(null)
  readonly vnIsTirandoScreenshot = signal(false)
  readonly vnEstiloLabelExibirNotas: Signal<TipoEstiloLabelExibirNotas>
  readonly vnFontFamilyEstiloLabelExibirNotas: Signal<string>
  /** A theme is being applied: the instrument stays as it is meanwhile. */
  isAplicandoTema = false
  contBotoesPressionados = 0
  /** The region for which the instrument dialog was last opened. */
  regiaoRegistroDialogInstrumentos: RegiaoRegistro = 'TECLADO'

  readonly vnTipoDicaMao = signal<TipoDicaMao>(-1)
  readonly vnPosDicaMao = signal<Ponto>({ x: 0, y: 0 })
  readonly vnIsMaoDicaPressionada = signal(false)
  /** The hint shows although no tip does. */
  readonly vnIsForcarDicaZoom = signal(false)
  larguraTeclaBaseZoomPinca = 0
  private pararZoomPinca: Parar | null = null

  readonly baloesNotas = new BaloesNotas()
  readonly rotacaoNotas = new RotacaoNotas()
  readonly vnTipoRotacaoNotas = this.rotacaoNotas.vnTipo
  readonly vnOrientacaoDispositivo = this.rotacaoNotas.vnOrientacao
  private readonly tamanhoTeclas = new TamanhoTeclas()
  private readonly instrumentoSecundario: InstrumentoSecundario
  private readonly troca: TrocaModoPlay

  constructor(private readonly deps: DependenciasLayout) {
    this.sobreposicoes = deps.sobreposicoes
    const { prefs } = GerenciadorPreferences
    const estilo = prefs?.getString(KEY_ESTILO_LABEL)
    this.vnEstiloLabelExibirNotas = signal(ESTILOS_LABEL.find(e => e === estilo) ?? 'ROUND_RECT_MONO_SOMENTE_DO')
    this.vnFontFamilyEstiloLabelExibirNotas = signal(prefs?.getString(KEY_FONTE_LABEL) ?? 'FonteGeralPianoKorvel')
    this.instrumentoSecundario = new InstrumentoSecundario(this.vnModoPlay, deps.getTeclado, deps.getSoundBank)
    this.troca = new TrocaModoPlay(this.vnModoPlay, deps.getTeclado, this.instrumentoSecundario)
  }

  // ── Play modes ──

  /** Done when the new layout is on the screen. The mode that is set already changes and saves nothing. */
  setModoPlay(modo: TipoModoPlay, opcoes: { salvarPrefs?: boolean } = {}): Promise<void> {
    return this.troca.trocar(modo, opcoes)
  }

  isModoPlayDisponivel(modo: TipoModoPlay): boolean {
    return this.vnTemTecladoAcordes.value || !isModoComAcordes(modo)
  }

  /** The mode of the last time; a name that nobody knows, or a mode that can't be played, leaves the single keyboard. */
  async restaurarModoPlay(): Promise<void> {
    const salvo = GerenciadorPreferences.prefs?.getString(KEY_PREF_MODO_PLAY)
    const modo = TIPOS_MODO_PLAY.find(m => m === salvo)
    if (modo && this.isModoPlayDisponivel(modo)) await this.setModoPlay(modo)
  }

  getSonorizadorTecladoByRegiao(regiao: RegiaoRegistro): SonorizadorMixin | null {
    if (!RegiaoRegistro.isTeclado(regiao)) return null
    const primario = this.deps.getTeclado()
    const teclado = (RegiaoRegistro.isTecladoSecundario(regiao) ? primario?.vnTecladoSecundario.peek() : primario) ?? null
    if (!RegiaoRegistro.isCamada(regiao)) return teclado
    return teclado?.mCamadasSonorizadoresSecundarios.peek().get(regiao)?.sonorizador ?? null
  }

  isDeveOcultarWidgetSeCamadaSom(sonorizador: SonorizadorMixin): boolean {
    return sonorizador.isSonorizadorCamadaSom
  }

  // ── Size of the keys ──

  /** One step of the key-size buttons. Two rows of keys grow and shrink together. */
  onTapTamBotoes(aumentar: boolean, regiao: RegiaoRegistro, opcoes: OpcoesTamanhoTeclas = {}): void {
    const primario = this.deps.getTeclado()
    const secundario = primario?.vnTecladoSecundario.peek() ?? null
    const alvo = RegiaoRegistro.isTecladoSecundario(regiao) ? secundario : primario
    if (alvo) this.tamanhoTeclas.passo(alvo, aumentar, opcoes)
    const vizinho = alvo === primario ? secundario : primario
    if (vizinho && this.vnModoPlay.peek() === 'MODO_2_ROWS_TECLA_TECLA') this.tamanhoTeclas.passo(vizinho, aumentar)
  }

  // ── Editing the layout ──

  /** While the layout is edited fingers arrange the keys instead of playing them. */
  setIsEditandoLayout(isEditando: boolean): void {
    this.vnIsEditandoLayout.value = isEditando
  }

  // ── Note names and balloons ──

  exibirBalaoNota(dono: object, texto: string, inverterY: boolean, x: number, y: number): void {
    this.baloesNotas.exibir(dono, { texto, inverterY, x, y })
  }
  ocultarBalaoNota(dono: object): void {
    this.baloesNotas.ocultar(dono)
  }

  setRotacionarNotas(tipo: TipoRotacaoNotas): void {
    this.rotacaoNotas.definir(tipo)
  }

  /** After the first layout: the names turn as they did the last time. */
  initPosLayout(): void {
    this.setRotacionarNotas(RotacaoNotas.lerPref())
  }

  setAparenciaExibirNotas(estilo: TipoEstiloLabelExibirNotas, fontFamily: string): void {
    this.vnEstiloLabelExibirNotas.value = estilo
    this.vnFontFamilyEstiloLabelExibirNotas.value = fontFamily
    const { prefs } = GerenciadorPreferences
    void prefs?.setString(KEY_ESTILO_LABEL, estilo)
    void prefs?.setString(KEY_FONTE_LABEL, fontFamily)
  }

  // ── Hints ──

  /** Shows with the keys themselves what two spreading fingers do. `larguraTeclaBaseZoomPinca` is set before. */
  animarZoomPinca(exibir: boolean, { pos, onEndAnim }: { pos?: Ponto; onEndAnim?: () => void } = {}): void {
    if (!exibir) {
      this.pararZoomPinca?.()
      this.pararZoomPinca = null
      this.vnIsForcarDicaZoom.value = false
      this.vnTipoDicaMao.value = -1
      return
    }
    if (this.pararZoomPinca) return
    if (pos) this.vnPosDicaMao.value = pos
    this.vnIsForcarDicaZoom.value = true
    this.vnTipoDicaMao.value = 4
    const base = this.larguraTeclaBaseZoomPinca
    this.pararZoomPinca = animarQuadros(
      DURACAO_ZOOM_PINCA,
      Curvas.easeInOutCubic,
      progresso => {
        const abertura = 1 - Math.abs(progresso - 0.5) / 0.5
        this.deps.getTeclado()?.aplicarEscalaTeclas(base * (1 + abertura), { fazerClamp: true, salvarPrefTB: false, salvarPrefTP: false })
      },
      onEndAnim,
    )
  }

  /** Hides the screen's buttons under the splash, or fades them in when it has gone. */
  async setAnimExibirBtnsUISplashScreen(exibir: boolean): Promise<void> {
    this.vnExibirBtnsUISplashScreen.value = exibir
    if (!exibir) return
    await postDelayed(FADE_BOTOES)
    if (this.vnExibirBtnsUISplashScreen.peek()) this.vnExibirBtnsUISplashScreen.value = null
  }

  // ── Places and sizes ──

  readonly getSizeDialogGrandeV2 = getSizeDialogGrandeV2
  readonly getSizeDialogDefault = getSizeDialogDefault
  readonly calcPosicoesBtnsPlatePCPianoKorvel = calcPosicoesBtnsPlatePCPianoKorvel
  readonly animarEfeitoListaSubindoPriAbertura = animarEfeitoListaSubindoPriAbertura

  getTopPC(): number {
    return this.deps.getTopPC()
  }

  /** Centres the keyboard; used while no position is stored. */
  calcPosXTecladoDefault(larguraTeclado: number): number {
    return (vnTamanhoTela.peek().largura - larguraTeclado) / 2
  }

  get_ALTURA_REFLEXO_TOP_TECLADO({ isPreview = false }: { isPreview?: boolean } = {}): number {
    if (isPreview) return 20
    return vnTamanhoTela.value.classe >= 4 ? 40 : 10
  }

  /** Height of plate and panel together. */
  get alturaPlateEPC(): number {
    return 2 * Dimens.alturaPCC
  }

  /** The strip above the keys, in which a touch closes a dialog that lets the instrument play. */
  getRegiaoToqueOutsidePlateOuVessa(): { left: 0; top: 0; height: number } {
    return { left: 0, top: 0, height: this.deps.getTeclado()?.topoNaTela ?? 0 }
  }

  /** Waits until the player has turned the device. */
  async forcarHorizontal(): Promise<void> {
    const { largura, altura } = vnTamanhoTela.peek()
    if (largura >= altura) return
    await forcarTelaLandscape()
    await aguardarOrientacao(true, 5000)
  }

  // ── Waiting for views ──

  aguardarTecladoPrimarioInstanciar(): Promise<void> {
    return this.aguardarWidgetInstanciar(() => this.deps.getTeclado() !== null)
  }
  aguardarTecladoSecundarioInstanciar(): Promise<void> {
    return this.aguardarWidgetInstanciar(() => (this.deps.getTeclado()?.vnTecladoSecundario.peek() ?? null) !== null)
  }
  /** Asks frame by frame and gives up after ten seconds. */
  async aguardarWidgetInstanciar(existe: () => boolean): Promise<void> {
    const fim = performance.now() + ESPERA_WIDGET
    while (!existe() && performance.now() < fim) await onEndOfFrame()
  }

  dispose(): void {
    this.animarZoomPinca(false)
    this.tamanhoTeclas.dispose()
    this.rotacaoNotas.dispose()
    this.sobreposicoes.lDialogsAncoradosVisiveis.length = 0
  }
}
