import { computed, signal } from '@preact/signals'
import type { ComponentType } from 'preact'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { PintorTecla } from '../keyboard/PintorTecla'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { GerenciadorLicoes } from '../lessons/motor/GerenciadorLicoes'
import type { GerenciadorMidi } from '../midi/GerenciadorMidi'
import type { PainelCentral2State } from '../panel/PainelCentral2State'
import type { PlatePianoKorvelBaixariaState } from '../panel/PlatePianoKorvelBaixariaState'
import type { GerenciadorGravacao } from '../recording/GerenciadorGravacao'
import type { ReproducaoGravacoes } from '../recording/ReproducaoGravacoes'
import type { GerenciadorLoops } from '../rhythm/GerenciadorLoops'
import type { GerenciadorMetronomo } from '../rhythm/GerenciadorMetronomo'
import type { GerenciadorAudio } from '../sound/GerenciadorAudio'
import type { GerenciadorTema } from '../themes/GerenciadorTema'
import type { AnimRodoState } from '../ui/AnimRodo'
import { ChaveEstado } from '../ui/ChaveEstado'
import type { AjusteLayout, OpcoesAjustarLayout } from './AjusteLayout'
import type { GerenciadorDialogs } from './GerenciadorDialogs'
import type { GerenciadorLayout } from './GerenciadorLayout'
import type { HudMoverTecladoState } from './HudMoverTeclado'

let atual: AccordionScreenNewState | null = null

/** The instrument's main screen and the place where every room finds the managers and the surfaces. Start-up fills it. */
export class AccordionScreenNewState {
  /** Fails before the start has begun and after the app has closed. */
  static get instance(): AccordionScreenNewState {
    if (!atual) throw new Error('The main screen does not exist')
    return atual
  }
  static definir(estado: AccordionScreenNewState | null): void {
    atual = estado
  }

  // Managers, in the order in which the start creates them.
  gerenciadorDialogs!: GerenciadorDialogs
  gerenciadorLayout!: GerenciadorLayout
  gerenciadorAudio!: GerenciadorAudio
  gerenciadorTema!: GerenciadorTema
  gerenciadorMetronomo!: GerenciadorMetronomo
  gerenciadorLoops!: GerenciadorLoops
  /** Comes with the panel. */
  gerenciadorMidi: GerenciadorMidi | null = null
  /** Null until somebody wants to learn. */
  gerenciadorLicoes: GerenciadorLicoes | null = null
  /** A lesson that is being played takes the way back for itself; false leaves it to the others. */
  aoVoltar: (() => boolean) | null = null

  /** Recorder and player; null until their code is there. */
  gerenciadorGravacao: GerenciadorGravacao | null = null
  reproducaoGravacoes: ReproducaoGravacoes | null = null

  // Surfaces; they exist from the moment in which the views are added.
  teclado: TecladoPianoState | null = null
  plate: PlatePianoKorvelBaixariaState | null = null
  private readonly vnPC = signal<PainelCentral2State | null>(null)
  /** Draws plate and panel with all their buttons, and everything that lies over keys and panel. Its code comes after the first keys can sound. */
  readonly vnVistaPainel = signal<ComponentType<{ tela: AccordionScreenNewState }> | null>(null)
  /** Play and record at the edge of the instrument. */
  readonly vnVistaTransporte = signal<ComponentType | null>(null)
  /** A lesson as it is played: falling notes, lit keys, countdown and pause. */
  readonly vnVistaLicoes = signal<ComponentType | null>(null)
  /** The stage of the presentation mode. */
  readonly vnVistaPalco = signal<ComponentType | null>(null)
  /** Dresses the keys instead of the theme's own painter. */
  readonly vnPintorTeclado = signal<PintorTecla | null>(null)
  /** On stage the instrument may stand in an upright column; null gives it the whole window. */
  readonly vnLarguraColuna = signal<number | null>(null)
  /** The room that the keys have. */
  readonly vnTamanhoInstrumento = computed(() => {
    const largura = this.vnLarguraColuna.value
    return largura === null ? vnTamanhoTela.value : { ...vnTamanhoTela.value, largura }
  })
  /** Lays plate, panel and keys out together. */
  ajusteLayout!: AjusteLayout

  readonly kHudMoverTeclado = new ChaveEstado<HudMoverTecladoState>('kHudMoverTeclado')
  readonly kAnimRodo = new ChaveEstado<AnimRodoState>('kAnimRodo')
  /** Wipes the old theme off the whole instrument. */
  readonly kAnimRodoTema = new ChaveEstado<AnimRodoState>('kAnimRodoTema')

  /** The stack of views is in the page. */
  readonly vnIsWidgetsAdicionados = signal(false)
  /** A hidden instrument keeps all its states. */
  readonly vnIsAccordionScreenVisivel = signal(true)
  /** Turns false once, when the app closes. */
  readonly vnIsAppAtivo = signal(true)
  isGerenciadoresInicializados = false
  isAguardandoFecharSplash = true
  isAplicandoTemaInicial = true
  /** The keys in view are still getting their samples. */
  readonly vnIsCarregandoSamplesIniciais = signal(true)

  /** The control panel; null until its code is there. Reading it in a view follows that. */
  get pc(): PainelCentral2State | null {
    return this.vnPC.value
  }
  set pc(painel: PainelCentral2State | null) {
    this.vnPC.value = painel
  }

  get getTeclado(): TecladoPianoState {
    return existente(this.teclado, 'keyboard')
  }
  get getTecladoNullable(): TecladoPianoState | null {
    return this.teclado
  }
  get getTecladoPiano(): TecladoPianoState {
    return this.getTeclado
  }
  get getTecladoPianoSecundarioNullable(): TecladoPianoState | null {
    return this.teclado?.vnTecladoSecundario.peek() ?? null
  }
  get getTecladoPianoSecundario(): TecladoPianoState {
    return existente(this.getTecladoPianoSecundarioNullable, 'second keyboard')
  }
  get getPC(): PainelCentral2State {
    return existente(this.pc, 'control panel')
  }
  get getPCNull(): PainelCentral2State | null {
    return this.pc
  }
  get getBaixaria(): PlatePianoKorvelBaixariaState {
    return existente(this.getBaixariaNullable, 'plate')
  }
  get getBaixariaNullable(): PlatePianoKorvelBaixariaState | null {
    return this.plate
  }

  ajustarLayout(y: number | null = null, opcoes: OpcoesAjustarLayout = {}): void {
    this.ajusteLayout.ajustarLayout(y, opcoes)
  }
  posicionarLayoutAbertura(): void {
    this.ajusteLayout.posicionarLayoutAbertura()
  }
  /** Draws the keys anew, for a reason that no signal tells. */
  rebuildSomenteAccordionPrincipal({ aplicarUmAjustarLayout = false }: { aplicarUmAjustarLayout?: boolean } = {}): void {
    this.teclado?.forcarSetState()
    this.getTecladoPianoSecundarioNullable?.forcarSetState()
    if (aplicarUmAjustarLayout) this.ajustarLayout()
  }

  /** Full-screen dialogs hide the instrument while they cover it; while a theme is being applied it stays as it is. */
  setVisibilityAccordionScreen(visivel: boolean): void {
    if (!this.gerenciadorLayout.isAplicandoTema) this.vnIsAccordionScreenVisivel.value = visivel
  }
}

function existente<T>(vista: T | null, nome: string): T {
  if (!vista) throw new Error(`The ${nome} is not on the screen`)
  return vista
}
