import type { BenchmarkSession } from '../foundation/BenchmarkSession'
import { Dimens } from '../foundation/Dimens'
import { type AddModelFromFirestoreMixin, type ChaveCatalogo, FirestoreUtils } from '../foundation/FirestoreUtils'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ligar } from '../foundation/Ligacoes'
import { acompanharJanela, fatosDaJanela, ResourceManager } from '../foundation/ResourceManager'
import { Util } from '../foundation/Util'
import { UtilA } from '../foundation/UtilA'
import { cancelarVibracao, vibrarConstante, vibrarPulsar } from '../foundation/vibracao'
import { criarAmbienteTeclado } from '../keyboard/AmbienteTeclado'
import { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { PintorPainelSkin } from '../panel/PintorPainelSkin'
import { SoundPlayerVK } from '../platform/sampler/SoundPlayerVK'
import { GerenciadorMetronomo } from '../rhythm/GerenciadorMetronomo'
import { getLoopDefault } from '../rhythm/getLoopDefault'
import { RessincronizadorRitmos } from '../rhythm/RessincronizadorRitmos'
import { GerenciadorAudio } from '../sound/GerenciadorAudio'
import { lerArquivoSom } from '../sound/lerArquivoSom'
import { restaurarCamadas } from '../sound/restaurarCamadas'
import { carregarTextos } from '../texts/carregarTextos'
import { Images } from '../texts/Images'
import { Strings } from '../texts/Strings'
import { GerenciadorTema } from '../themes/GerenciadorTema'
import { definirServicosAndamento } from '../ui/servicosAndamento'
import { definirSomObturador } from '../ui/somObturador'
import type { AccordionScreenNewState } from './AccordionScreenNewState'
import { AjusteLayout } from './AjusteLayout'
import { BotaoVoltar } from './BotaoVoltar'
import { fotografarInstrumento } from './fotografarInstrumento'
import { GerenciadorDialogs } from './GerenciadorDialogs'
import { GerenciadorLayout } from './GerenciadorLayout'
import { montarPainel } from './montarPainel'
import { montarSplash } from './montarSplash'
import { SobreposicoesLayout } from './SobreposicoesLayout'
import { telaAbertura } from './telaAbertura'

/** The start, stage by stage. Each stage may rely on the ones before it and on nothing else. */
export class Inicializacao {
  private splash: ReturnType<typeof montarSplash> | null = null

  constructor(
    private readonly tela: AccordionScreenNewState,
    private readonly sessao: BenchmarkSession,
  ) {}

  async executarEtapasInicializacao(): Promise<void> {
    try {
      await this.etapa('ETAPA 0: Resources e SplashScreen (sync)', () => this.executarEtapaInit_0())
      await this.etapa('ETAPA 1: Gerenciadores (async)', () => this.executarEtapaInit_1())
      await this.etapa('ETAPA 2: Decodificar jsons bancos (parallel)', () => this.executarEtapaInit_2())
      await this.etapa('ETAPA 3: Tema', () => this.vestirTema())
      await this.etapa('ETAPA 4: Adicionar widgets na tree', () => this.executarEtapaInit_4())
      await this.etapa('ETAPA 5: chamando onPosLayout()', () => this.executarEtapaInit_5())
    } catch (erro) {
      // Without its essentials the instrument can't play; the player learns it and can try again.
      console.error(erro)
      this.splash?.remover()
      telaAbertura.falhar()
    }
  }

  private async etapa(nome: string, executar: () => void | Promise<void>): Promise<void> {
    this.sessao.iniciarCheckpoint(nome)
    await executar()
    this.sessao.finalizarCheckpoint(nome)
  }

  /** Language, edition, settings. */
  private async executarEtapaInit_0(): Promise<void> {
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
    await Promise.all([GerenciadorPreferences.inicializarAsync(), carregarTextos(ResourceManager.userLang)])
    await UtilA.initComContext()
    this.splash = montarSplash(this.tela)
  }

  /** Every manager, in the order in which they need each other. */
  private async executarEtapaInit_1(): Promise<void> {
    const { tela } = this
    await opcional('device facts', () => UtilA.inicializarAsync())
    void opcional('device data', () => Util.inicializar())
    const gerenciadorDialogs = (tela.gerenciadorDialogs = new GerenciadorDialogs())
    const sobreposicoes = new SobreposicoesLayout({ dialogs: gerenciadorDialogs })
    const getTeclado = () => tela.getTecladoNullable
    tela.gerenciadorLayout = new GerenciadorLayout({
      sobreposicoes,
      getTopPC: () => tela.pc?.vnTopPC.value ?? Dimens.alturaPCC,
      getTeclado,
      getSoundBank: () => tela.gerenciadorAudio.soundBank,
    })
    tela.ajusteLayout = new AjusteLayout({
      getPlate: () => tela.getBaixariaNullable,
      getTeclado,
      calcPosXTecladoDefault: largura => tela.gerenciadorLayout.calcPosXTecladoDefault(largura),
    })
    const ritmos = new RessincronizadorRitmos({
      getRelogio: () => tela.gerenciadorAudio.soundPlayerFX.relogio,
      getLooperRitmos: () => null,
      getLooperMetronomo: () => tela.gerenciadorMetronomo?.looperMetronomo ?? null,
      getGravador: () => null,
    })
    tela.gerenciadorAudio = new GerenciadorAudio({
      getLoopers: () => ritmos.getTodosAudioLoopers(),
      getRitmos: () => ritmos,
      getTeclado: () => tela.getTecladoNullable,
      getTecladoSecundario: () => tela.getTecladoPianoSecundarioNullable,
      getModoPlay: () => tela.gerenciadorLayout.vnModoPlay.peek(),
      getRegiaoDialogInstrumentos: () => tela.gerenciadorLayout.regiaoRegistroDialogInstrumentos,
      exibirCarregando: (texto, limite) => {
        if (sobreposicoes.isExibindoDialogCarregando()) return null
        sobreposicoes.exibirDialogCarregando(true, { titulo: texto, timeoutMs: limite })
        return () => sobreposicoes.exibirDialogCarregando(false)
      },
    })
    await tela.gerenciadorAudio.inicializar()
    tela.gerenciadorTema = new GerenciadorTema({
      mapRegistros: tela.gerenciadorAudio.soundBank.mapRegistros,
      criarPintorPainel: vestido => new PintorPainelSkin(vestido),
      layout: tela.gerenciadorLayout,
      getRodo: () => tela.kAnimRodoTema.currentState,
      fotografar: () => fotografarInstrumento(),
    })
    this.ligarAndamento(ritmos)
    new BotaoVoltar({ dialogs: gerenciadorDialogs, sobreposicoes, semDialog: () => this.perguntarSeSai() }).iniciar()
    SoundPlayerVK.registrarCallbackHeadsetConnection(() => tela.gerenciadorAudio.onHeadsetConnectionCallback())
    this.acompanharVidaDaPagina()
    tela.isGerenciadoresInicializados = true
  }

  /** One tempo for everything that plays. */
  private ligarAndamento(ritmos: RessincronizadorRitmos): void {
    const audio = this.tela.gerenciadorAudio
    const { soundPlayerFX, vnBpm, sonsInterface } = audio
    this.tela.gerenciadorMetronomo = new GerenciadorMetronomo({
      soundPlayerFX,
      vnBpm,
      ritmos,
      lerArquivo: lerArquivoSom,
      getGravador: () => null,
    })
    audio.inicializarBpmInicial(getLoopDefault())
    definirServicosAndamento({ vnBpm, setBpm: bpm => audio.setBpm(bpm) })
    definirSomObturador({ carregar: () => sonsInterface.carregarSomCameraShooter(), tocar: () => sonsInterface.playSomCameraShutter() })
  }

  /** The catalogues, from the device. A damaged one never stops the start. */
  private async executarEtapaInit_2(): Promise<void> {
    const catalogos: readonly (readonly [ChaveCatalogo, AddModelFromFirestoreMixin])[] = [
      ['bancos_de_som_3', this.tela.gerenciadorAudio.soundBank],
      ['sanfonas_2', this.tela.gerenciadorTema],
    ]
    for (const [chave, dono] of catalogos) await opcional(chave, () => FirestoreUtils.checkLerBancoInicialOuPrefs(chave, dono))
  }

  /** The look of the last time, ready before anything is drawn. Without one the instrument shows its plain face. */
  private async vestirTema(): Promise<void> {
    const { gerenciadorTema } = this.tela
    await opcional('last theme', async () => {
      const usedFallBack = await gerenciadorTema.resolverTemaAtual()
      if (usedFallBack) gerenciadorTema.salvarPrefTemaAtual(gerenciadorTema.temaAtual)
      await gerenciadorTema.setTema(gerenciadorTema.temaAtual, usedFallBack)
    })
  }

  /** The surfaces and their views. */
  private executarEtapaInit_4(): void {
    const { tela } = this
    const { gerenciadorAudio, gerenciadorLayout } = tela
    tela.teclado = new TecladoPianoState(
      criarAmbienteTeclado({
        vnLarguraLados: tela.gerenciadorTema.vnLarguraLados,
        soundBank: gerenciadorAudio.soundBank,
        gerenciadorAudio,
        gerenciadorLayout,
        vibracao: { vibrarPulsar, vibrarConstante, cancelarVibracao },
        carregarVistaAcordes: async () => (await import('../accompaniment/TecladoModoAcordes')).TecladoModoAcordesWidget,
      }),
    )
    gerenciadorLayout.vnTemTecladoAcordes.value = true
    tela.pc = montarPainel(tela)
    gerenciadorLayout.setAnimExibirBtnsUISplashScreen(false)
    tela.vnIsWidgetsAdicionados.value = true
  }

  private async executarEtapaInit_5(): Promise<void> {
    const { tela } = this
    const { soundBank } = tela.gerenciadorAudio
    const teclado = tela.getTeclado
    tela.posicionarLayoutAbertura()
    tela.ajusteLayout.acompanharJanela()
    tela.gerenciadorLayout.initPosLayout()
    await opcional('last instrument', async () => {
      const salvo = soundBank.mapRegistros.peek().get(soundBank.getUltimoRegistroSalvoPrefs('TECLADO') ?? '')
      if (salvo && (await salvo.bancoSom.checarIntegridadeDisco())) soundBank.setRegistroAtualByRegiao(salvo, 'TECLADO')
    })
    teclado.carregarBotoesVisiveis({
      ordenamentoEmPontoFocal: true,
      onFimCarregamentoCompleto: () => {
        tela.vnIsCarregandoSamplesIniciais.value = false
        // The rest follows in peace, so that no key is silent when the keyboard is scrolled.
        teclado.carregarTodosBotoes({ ordenamentoEmPontoFocal: true })
      },
    })
    await opcional('last play mode', () => tela.gerenciadorLayout.restaurarModoPlay())
    restaurarCamadas(tela.gerenciadorAudio, teclado.vnTecladoSecundario)
    tela.isAplicandoTemaInicial = false
    this.fecharSplashScreen()
  }

  private fecharSplashScreen(): void {
    if (!this.tela.isAguardandoFecharSplash) return
    this.tela.isAguardandoFecharSplash = false
    telaAbertura.fechar()
    this.splash?.animarSair(false)
    const transposicao = GerenciadorPreferences.prefs?.getInt('KEY_PREF_TRANSPOSICAO_TECLADO') ?? 0
    if (transposicao !== 0) this.tela.getTeclado.setTransposicao(transposicao)
    FirestoreUtils.calcularEstadoSeloNovoTodosModels()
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
    this.tela.gerenciadorMetronomo.dispose()
    void this.tela.gerenciadorAudio.dispose()
    window.close()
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
