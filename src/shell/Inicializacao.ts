import { onEndOfFrame, postDelayed } from '../foundation/agendamento'
import type { BenchmarkSession } from '../foundation/BenchmarkSession'
import { Dimens } from '../foundation/Dimens'
import { inicializarDesempenho, inicializarPais } from '../foundation/dispositivo'
import { type AddModelFromFirestoreMixin, type ChaveCatalogo, FirestoreUtils } from '../foundation/FirestoreUtils'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ligacao, ligar } from '../foundation/Ligacoes'
import { acompanharJanela, fatosDaJanela, ResourceManager } from '../foundation/ResourceManager'
import type { Milissegundos } from '../foundation/unidades'
import { cancelarVibracao, vibrarConstante, vibrarPulsar } from '../foundation/vibracao'
import { criarAmbienteTeclado } from '../keyboard/AmbienteTeclado'
import { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { PintorPainelSkin } from '../panel/PintorPainelSkin'
import { SoundPlayerVK } from '../platform/sampler/SoundPlayerVK'
import { GerenciadorAudio } from '../sound/GerenciadorAudio'
import type { Registro } from '../sound/Registro'
import { restaurarCamadas } from '../sound/restaurarCamadas'
import { carregarTextos } from '../texts/carregarTextos'
import { Images } from '../texts/Images'
import { Strings } from '../texts/Strings'
import { usarTextosDoInicio } from '../texts/usarTextosDoInicio'
import { CacheImgsSkin } from '../themes/CacheImgsSkin'
import { GerenciadorTema } from '../themes/GerenciadorTema'
import type { AccordionScreenNewState } from './AccordionScreenNewState'
import { AjusteLayout } from './AjusteLayout'
import { GerenciadorDialogs } from './GerenciadorDialogs'
import { GerenciadorLayout } from './GerenciadorLayout'
import { montarPlate } from './montarPlate'
import { montarSplash } from './montarSplash'
import { SobreposicoesLayout } from './SobreposicoesLayout'
import { telaAbertura } from './telaAbertura'

const TECLAS_DO_MEIO = 5
/** The opening picture goes when the keys in the middle can sound, or after this time if those take longer. */
const ESPERA_TECLAS: Milissegundos = 1500

/** The start, stage by stage. Each stage may rely on the ones before it and on nothing else. */
export class Inicializacao {
  private splash: ReturnType<typeof montarSplash> | null = null
  private readonly cacheTemas = new CacheImgsSkin()
  /** What is fetched after the first keys can sound. */
  private complemento: typeof import('./completarInstrumento') | null = null
  private ritmos: ReturnType<typeof import('./completarInstrumento')['completarInstrumento']> | null = null
  private catalogos: Promise<void> = Promise.resolve()
  private tema: Promise<void> = Promise.resolve()
  /** The keys in the middle have their sounds. */
  private teclasDoMeio: Promise<void> = Promise.resolve()
  private teclasVisiveis: Promise<void> = Promise.resolve()

  constructor(
    private readonly tela: AccordionScreenNewState,
    private readonly sessao: BenchmarkSession,
  ) {}

  async executarEtapasInicializacao(): Promise<void> {
    try {
      await this.etapa('ETAPA 0: Resources e SplashScreen (sync)', () => this.executarEtapaInit_0())
      await this.etapa('ETAPA 1: Gerenciadores (async)', () => this.executarEtapaInit_1())
      await this.etapa('ETAPA 2: Superfícies e samples', () => this.executarEtapaInit_2())
      await this.etapa('ETAPA 3: Tema', () => this.tema)
      await this.etapa('ETAPA 4: Adicionar widgets na tree', () => this.executarEtapaInit_4())
      await this.etapa('ETAPA 5: Painel', () => this.executarEtapaInit_5())
    } catch (erro) {
      // Without its essentials the instrument can't play; the player learns it and can try again.
      console.error(erro)
      this.splash?.remover()
      telaAbertura.falhar()
    }
  }

  private async etapa(nome: string, executar: () => void | Promise<void>): Promise<void> {
    const start = performance.now()
    this.sessao.iniciarCheckpoint(nome)
    await executar()
    this.sessao.finalizarCheckpoint(nome)
    // Shows beside frames and requests in the browser's own tools.
    performance.measure(nome, { start })
  }

  /** Language, edition, settings. */
  private async executarEtapaInit_0(): Promise<void> {
    const prefs = GerenciadorPreferences.inicializarAsync()
    this.cacheTemas.aquecer()
    ResourceManager.inicializar(fatosDaJanela())
    acompanharJanela()
    ligar({
      instance: () => (this.tela.isGerenciadoresInicializados ? this.tela : null),
      isAppAtivo: () => this.tela.vnIsAppAtivo.peek(),
      textos: () => Strings,
      imagens: () => Images,
      isExibindoDialog: key => this.tela.gerenciadorDialogs?.isExibindoDialog(key) ?? false,
      exibirToast: (texto, duracao, icone, opcoes) => {
        import('../ui/ToastOverlay').then(m => m.ToastOverlayWidgetState.exibir(texto, duracao, icone, opcoes), console.error)
      },
      exibirCarregando: texto => {
        this.tela.gerenciadorLayout.sobreposicoes.exibirDialogCarregando(true, { titulo: texto })
        return () => this.tela.gerenciadorLayout.sobreposicoes.exibirDialogCarregando(false)
      },
    })
    document.documentElement.lang = ResourceManager.userLang.toLowerCase()
    usarTextosDoInicio(ResourceManager.userLang)
    this.splash = montarSplash(this.tela, () => this.complemento?.fotografarInstrumento() ?? null)
    await prefs
    inicializarDesempenho()
    inicializarPais(navigator.language)
  }

  /** Every manager, in the order in which they need each other. */
  private async executarEtapaInit_1(): Promise<void> {
    const { tela } = this
    const gerenciadorDialogs = (tela.gerenciadorDialogs = new GerenciadorDialogs())
    const sobreposicoes = new SobreposicoesLayout({ dialogs: gerenciadorDialogs })
    const getTeclado = () => tela.getTecladoNullable
    tela.gerenciadorLayout = new GerenciadorLayout({
      sobreposicoes,
      getTopPC: () => (tela.plate ? tela.plate.vnPosY.value + tela.plate.getAlturaBaixaria() : Dimens.alturaPCC),
      getTeclado,
      getSoundBank: () => tela.gerenciadorAudio.soundBank,
    })
    tela.ajusteLayout = new AjusteLayout({
      getPlate: () => tela.getBaixariaNullable,
      getTeclado,
      calcPosXTecladoDefault: largura => tela.gerenciadorLayout.calcPosXTecladoDefault(largura),
    })
    tela.gerenciadorAudio = new GerenciadorAudio({
      getLoopers: () => this.ritmos?.getTodosAudioLoopers() ?? [],
      getRitmos: () => this.ritmos,
      getTeclado: () => tela.getTecladoNullable,
      getTecladoSecundario: () => tela.getTecladoPianoSecundarioNullable,
      getModoPlay: () => tela.gerenciadorLayout.vnModoPlay.peek(),
      getGravador: () => tela.gerenciadorGravacao?.gravadorSons ?? null,
      pararGravacao: () => tela.pc?.pararIsGravando(),
      isReproduzindo: () => tela.reproducaoGravacoes?.reprodutorSons.vnEstado.peek() === 'REPRODUZINDO',
      carregarBotoesReprodutorAtual: () => void tela.reproducaoGravacoes?.carregarBotoesReprodutorAtual(),
      isMidiConectado: () => tela.gerenciadorMidi?.temDeviceConectado ?? false,
      getRegiaoDialogInstrumentos: () => tela.gerenciadorLayout.regiaoRegistroDialogInstrumentos,
      exibirCarregando: (texto, limite) => {
        if (sobreposicoes.isExibindoDialogCarregando()) return null
        sobreposicoes.exibirDialogCarregando(true, { titulo: texto, timeoutMs: limite })
        return () => sobreposicoes.exibirDialogCarregando(false)
      },
    })
    tela.gerenciadorTema = new GerenciadorTema({
      mapRegistros: tela.gerenciadorAudio.soundBank.mapRegistros,
      criarPintorPainel: vestido => new PintorPainelSkin(vestido),
      layout: tela.gerenciadorLayout,
      cache: this.cacheTemas,
      getRodo: () => tela.kAnimRodoTema.currentState,
      fotografar: () => this.complemento?.fotografarInstrumento() ?? null,
    })
    SoundPlayerVK.registrarCallbackHeadsetConnection(() => tela.gerenciadorAudio.onHeadsetConnectionCallback())
    this.acompanharVidaDaPagina()
    tela.isGerenciadoresInicializados = true
    this.catalogos = this.lerCatalogos()
    // Opening the sound output keeps this thread waiting; the theme's files come meanwhile.
    this.tema = this.vestirTema()
    await tela.gerenciadorAudio.inicializar()
  }

  /** The catalogues, from the device. A damaged one never stops the start, and only a downloaded instrument or theme has to wait for them. */
  private async lerCatalogos(): Promise<void> {
    const catalogos: readonly (readonly [ChaveCatalogo, AddModelFromFirestoreMixin])[] = [
      ['bancos_de_som_3', this.tela.gerenciadorAudio.soundBank],
      ['sanfonas_2', this.tela.gerenciadorTema],
    ]
    await Promise.all(catalogos.map(([chave, dono]) => opcional(chave, () => FirestoreUtils.checkLerBancoInicialOuPrefs(chave, dono))))
  }

  /** The surfaces, each in its place. From here on the visible keys fetch their sounds, while the picture is still being made. */
  private async executarEtapaInit_2(): Promise<void> {
    const { tela } = this
    const { gerenciadorAudio, gerenciadorLayout } = tela
    const { soundBank } = gerenciadorAudio
    const teclado = (tela.teclado = new TecladoPianoState(
      criarAmbienteTeclado({
        vnTamanhoTela: tela.vnTamanhoInstrumento,
        vnLarguraLados: tela.gerenciadorTema.vnLarguraLados,
        soundBank,
        gerenciadorAudio,
        gerenciadorLayout,
        vibracao: { vibrarPulsar, vibrarConstante, cancelarVibracao },
        carregarVistaAcordes: async () => (await import('../accompaniment/TecladoModoAcordes')).TecladoModoAcordesWidget,
      }),
    ))
    gerenciadorLayout.vnTemTecladoAcordes.value = true
    tela.plate = montarPlate(tela)
    tela.posicionarLayoutAbertura()
    tela.ajusteLayout.acompanharJanela()
    gerenciadorLayout.initPosLayout()
    await opcional('last instrument', async () => {
      const id = soundBank.getUltimoRegistroSalvoPrefs('TECLADO')
      if (!id) return
      if (!soundBank.mapRegistros.peek().has(id)) await this.catalogos
      const registro = soundBank.mapRegistros.peek().get(id) ?? (await this.getSomDoTema())
      if (registro && (await registro.bancoSom.checarIntegridadeDisco())) soundBank.setRegistroAtualByRegiao(registro, 'TECLADO')
    })
    this.teclasDoMeio = new Promise(meioPronto => {
      this.teclasVisiveis = new Promise(todasProntas =>
        teclado.carregarBotoesVisiveis({
          ordenamentoEmPontoFocal: true,
          numSamplesCallbackEarly: TECLAS_DO_MEIO,
          onFimCarregamentoEarly: () => meioPronto(),
          onFimCarregamentoCompleto: () => {
            tela.vnIsCarregandoSamplesIniciais.value = false
            meioPronto()
            todasProntas()
          },
        }),
      )
    })
  }

  /** The look of the last time, ready before anything is drawn. Without one the instrument shows its plain face. */
  private async vestirTema(): Promise<void> {
    const { gerenciadorTema } = this.tela
    await opcional('last theme', async () => {
      if (!gerenciadorTema.isTemaAtualConhecido()) await this.catalogos
      const usedFallBack = await gerenciadorTema.resolverTemaAtual()
      if (usedFallBack) gerenciadorTema.salvarPrefTemaAtual(gerenciadorTema.temaAtual)
      await gerenciadorTema.setTema(gerenciadorTema.temaAtual, usedFallBack)
    })
  }

  /** The views. The keys can be played as soon as they show, also through the opening picture that fades. */
  private async executarEtapaInit_4(): Promise<void> {
    const { tela } = this
    tela.gerenciadorLayout.setAnimExibirBtnsUISplashScreen(false)
    tela.vnIsWidgetsAdicionados.value = true
    await opcional('last play mode', () => tela.gerenciadorLayout.restaurarModoPlay())
    tela.isAplicandoTemaInicial = false
    await Promise.race([this.teclasDoMeio, postDelayed(ESPERA_TECLAS)])
    telaAbertura.fechar()
    this.splash?.liberarToques()
    performance.mark('playable')
  }

  /** Everything that the first note could do without. Should it not arrive, the keys play all the same. */
  private async executarEtapaInit_5(): Promise<void> {
    const { tela } = this
    try {
      const [complemento] = await Promise.all([import('./completarInstrumento'), carregarTextos(ResourceManager.userLang)])
      this.complemento = complemento
      this.ritmos = complemento.completarInstrumento(tela, () => this.perguntarSeSai())
    } catch (erro) {
      console.error('The panel could not be loaded', erro)
      ligacao('exibirToast')(Strings.msgErroGenerica, 5000, 'no-connection', {})
    }
    // The picture that grows out of the opening is the instrument with all its buttons.
    await onEndOfFrame()
    this.fecharSplashScreen()
    await this.catalogos
    restaurarCamadas(tela.gerenciadorAudio, tela.getTeclado.vnTecladoSecundario)
    FirestoreUtils.calcularEstadoSeloNovoTodosModels()
    await this.teclasVisiveis
    // The rest follows in peace, so that no key is silent when the keyboard is scrolled.
    tela.getTeclado.carregarTodosBotoes({
      ordenamentoEmPontoFocal: true,
      // Last, the rhythm: its start should be heard at once.
      onFimCarregamentoCompleto: () => void opcional('rhythm', () => tela.gerenciadorLoops?.apenasCarregarLoopAtual()),
    })
  }

  private fecharSplashScreen(): void {
    if (!this.tela.isAguardandoFecharSplash) return
    this.tela.isAguardandoFecharSplash = false
    this.splash?.animarSair(false)
    const transposicao = GerenciadorPreferences.prefs?.getInt('KEY_PREF_TRANSPOSICAO_TECLADO') ?? 0
    if (transposicao !== 0) this.tela.getTeclado.setTransposicao(transposicao)
  }

  private perguntarSeSai(): void {
    // A theme that is being applied wants the instrument as it is.
    if (this.tela.gerenciadorLayout.isAplicandoTema || this.tela.isAplicandoTemaInicial) return
    void this.tela.gerenciadorDialogs.abrirSobDemanda('KEY_DIALOG_EXIT_APP', async () => {
      const { DialogExitAppPerfState } = await import('../ui/DialogExitAppPerf')
      return () => DialogExitAppPerfState.exibir({ sair: () => this.fecharApp() })
    })
  }

  /** Everything falls silent and lets its devices go. */
  private fecharApp(): void {
    this.tela.vnIsAppAtivo.value = false
    this.tela.gerenciadorMetronomo?.dispose()
    this.tela.gerenciadorLoops?.dispose()
    this.tela.gerenciadorMidi?.dispose()
    void this.tela.gerenciadorAudio.dispose()
    window.close()
  }

  /** A downloaded instrument's own sound stands in no catalogue of sounds. */
  private async getSomDoTema(): Promise<Registro | null> {
    const { sanfonaRef } = this.tela.gerenciadorTema.temaAtual
    if (!sanfonaRef) return null
    const { registrarSomDaSanfona } = await import('../theme-editor/registrarSomDaSanfona')
    return registrarSomDaSanfona(this.tela.gerenciadorAudio.soundBank, sanfonaRef)
  }

  /** A hidden page rests, a page in front plays. */
  private acompanharVidaDaPagina(): void {
    document.addEventListener('visibilitychange', () => {
      const { gerenciadorAudio } = this.tela
      if (document.visibilityState === 'hidden') gerenciadorAudio.onBackground()
      else gerenciadorAudio.onForeground()
    })
  }
}

/** What the instrument can play without. Its failure is noted, and the start goes on. */
async function opcional(nome: string, executar: () => void | Promise<unknown>): Promise<void> {
  try {
    await executar()
  } catch (erro) {
    console.warn(`The start goes on without: ${nome}`, erro)
  }
}
