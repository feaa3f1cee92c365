import { batch, effect, signal, untracked } from '@preact/signals'
import { postDelayed } from '../../foundation/agendamento'
import { type Quadros, quadrosDaJanela } from '../../foundation/ClockDrivenAdapterAnimDateTime'
import { agoraUs, type Relogio } from '../../foundation/relogio'
import { UtilA } from '../../foundation/UtilA'
import type { Microssegundos, Milissegundos, Parar } from '../../foundation/unidades'
import type { TipoAjustesLayoutTecladoAbrirMusica } from '../../panel/TipoAjustesLayoutTecladoAbrirMusica'
import type { ArquivoSom } from '../../recording/ArquivoSom'
import { carregarArquivoSomAsync } from '../../recording/carregarArquivoSom'
import type { ItemGravacao } from '../../recording/ItemGravacao'
import { Strings } from '../../texts/Strings'
import { EtapaMusicaAprender } from '../conteudo/musicas/EtapaMusicaAprender'
import type { RepositoriosLicoes } from '../conteudo/RepositoriosLicoes'
import type { AnaliseArquivoSomHelper } from './AnaliseArquivoSomHelper'
import { AnalisesMusicas } from './AnalisesMusicas'
import type { ArquivoProgresso } from './ArquivoProgresso'
import { ArquivoSomProcessadoNotasCadentes } from './ArquivoSomProcessadoNotasCadentes'
import { ClassificacaoExecucao } from './ClassificacaoExecucao'
import type { ContextoRenderizacao } from './ContextoRenderizacao'
import type { DemonstracaoExecucao, OpcoesDemonstracao } from './DemonstracaoExecucao'
import type { OuvinteEfeitos } from './EfeitoGameplay'
import type { EstadoDisponibilidadeExecucaoAprenderRuntime } from './EstadoDisponibilidadeExecucaoAprenderRuntime'
import type { ExecucaoAprender } from './ExecucaoAprender'
import { JogoNotasCadentes, type MedidasQueda } from './JogoNotasCadentes'
import type { ModoAprendizagem } from './ModoAprendizagem'
import { PlacarExecucao } from './PlacarExecucao'
import type { PreferenciasLicoes } from './PreferenciasLicoes'
import { ProgressoGuardado } from './ProgressoGuardado'
import type { ProgressoUsuario } from './ProgressoUsuario'
import type { TecladoDasLicoes } from './TecladoDasLicoes'
import type { TelasLicoes } from './TelasLicoes'
import { TipoVelocidadeExecucao } from './TipoVelocidadeExecucao'

/** How far a note falls in a microsecond at the slow speed. */
const PIXELS_POR_US = 0.0001
/** The player sees the points of a finished run for so long. */
const MS_FINAL: Milissegundos = 3000
/** Longer names of opened songs are cut. */
const MAX_NOME_ABERTA = 24

/** The ticks that lessons are played to. */
export interface TickLicoes {
  carregar(): Promise<void>
  /** Has one heard so much later; the answer takes it back. */
  agendar(daquiA: Microssegundos): Parar
}

export interface ServicosLicoes {
  readonly repositorios: RepositoriosLicoes
  readonly preferencias: PreferenciasLicoes
  readonly arquivoProgresso: Pick<ArquivoProgresso, 'carregar' | 'salvar'>
  readonly modo: Pick<ModoAprendizagem, 'set' | 'vnIsAtivo'>
  readonly teclado: Pick<
    TecladoDasLicoes,
    | 'ajustarLayoutExecucao'
    | 'acompanharJanela'
    | 'mostrarTeclas'
    | 'rolarParaNotas'
    | 'ouvirTeclas'
    | 'getAlturaPainel'
    | 'getTamCirculoInner'
    | 'getNumTeclasBrancasNaTela'
  >
  readonly demonstracao: DemonstracaoExecucao
  readonly tick: TickLicoes
  readonly lerAsset: ContextoRenderizacao['lerAsset']
  isPaginaOculta(): boolean
  readonly quadros?: Quadros
  readonly agora?: Relogio
}

export interface OpcoesIniciarExecucao {
  customTipoAjusteLayout?: TipoAjustesLayoutTecladoAbrirMusica | null
  demonstracao?: OpcoesDemonstracao
  isVeioDoReiniciar?: boolean
}

/** Runs lessons: one stage at a time, from its first note to its place in the player's progress. */
export class GerenciadorLicoes {
  /** A run was asked for, and has not been stopped. */
  readonly vnIsSessaoLicaoAtiva = signal(false)
  /** Its notes are there: the panel shows. */
  readonly vnIsExecucaoAtiva = signal(false)
  /** The player has not paused it. */
  readonly vnIsGamePlayAtivo = signal(false)
  /** A pause that a dialog caused needs no buttons. */
  readonly vnIsTelaPauseFull = signal(false)
  /** The last note has gone by, and the points are shown. */
  readonly vnIsAnimFinalizarGameplay = signal(false)
  /** Flips at every tick. */
  readonly vnTickMetronomo = signal(false)
  /** The falling notes; null before the countdown has ended. */
  readonly vnJogo = signal<JogoNotasCadentes | null>(null)
  /** The stage of the current or last run, and its speed. */
  readonly vnExecucaoAtual = signal<ExecucaoAprender | null>(null)
  readonly vnVelocidadeAtual = signal<TipoVelocidadeExecucao>('LENTA')
  readonly placar = new PlacarExecucao()
  readonly ouvintesEfeitos = new Set<OuvinteEfeitos>()
  /** The lesson screens bring themselves. */
  telas: TelasLicoes | null = null

  /** Whatever waits for a run goes on only while its signal allows it. */
  private corrida = new AbortController()
  private aoLargar: Parar[] = []
  private readonly classificacoesPorVelocidade = new Map<TipoVelocidadeExecucao, ClassificacaoExecucao>()
  private readonly progresso: ProgressoGuardado
  private readonly analises: AnalisesMusicas

  constructor(readonly servicos: ServicosLicoes) {
    this.progresso = new ProgressoGuardado(servicos.arquivoProgresso, servicos.repositorios)
    this.analises = new AnalisesMusicas(servicos.lerAsset)
  }

  get preferencias(): PreferenciasLicoes {
    return this.servicos.preferencias
  }
  get repositorios(): RepositoriosLicoes {
    return this.servicos.repositorios
  }
  get demonstracao(): DemonstracaoExecucao {
    return this.servicos.demonstracao
  }
  get vnIsExecutandoModoAprendizagem() {
    return this.servicos.modo.vnIsAtivo
  }

  // ── Learning mode ──

  /** Reduces the instrument to its keys and, if asked, shows the lessons. */
  async exibirDialogModoAprendizadoInicial({
    mostrarDialogAprendizado = true,
    idxPageInicial,
  }: {
    mostrarDialogAprendizado?: boolean
    idxPageInicial?: number
  } = {}): Promise<void> {
    if (mostrarDialogAprendizado) this.telas?.exibirDialogModoAprendizagem(idxPageInicial)
    await Promise.all([this.servicos.modo.set(true), this.progresso.carregar()])
  }

  async onTapBtnSairModoAprendizagem(): Promise<void> {
    this.pararExecucao(false)
    this.telas?.ocultarDialogModoAprendizagem()
    await this.servicos.modo.set(false)
  }

  // ── A run ──

  /** @param mostrarDemo null leaves it to the player's settings */
  async iniciarExecucaoV2(
    ajustarLayout: boolean,
    execucao: ExecucaoAprender,
    mostrarDemo: boolean | null,
    exibirPreparacao: boolean,
    velocidade: TipoVelocidadeExecucao,
    { customTipoAjusteLayout = null, demonstracao, isVeioDoReiniciar = false }: OpcoesIniciarExecucao = {},
  ): Promise<void> {
    this.largarExecucao()
    if (execucao !== this.vnExecucaoAtual.peek() || velocidade === 'LENTA') this.classificacoesPorVelocidade.clear()
    const { signal: sinal } = this.corrida
    const { modo, teclado, tick } = this.servicos
    batch(() => {
      this.vnExecucaoAtual.value = execucao
      this.vnVelocidadeAtual.value = velocidade
      this.vnIsSessaoLicaoAtiva.value = true
      this.vnIsGamePlayAtivo.value = true
    })
    if (execucao.isMusicas && !isVeioDoReiniciar) this.preferencias.setJaTocouMusicaPrefs(execucao)
    const [arquivo] = await Promise.all([this.renderizar(execucao, velocidade), modo.set(true), tick.carregar().catch(console.warn)])
    if (sinal.aborted) return
    if (!arquivo) {
      this.pararExecucao(false)
      UtilA.exibirToast2(Strings.msgErroAoAbrirArquivoGenerico, 5000, 'error-outline', { icnColor: 0xfff44336 })
      this.telas?.exibirDialogModoAprendizagem(execucao.getModalidade().idxPage)
      return
    }
    if (ajustarLayout) await teclado.ajustarLayoutExecucao(arquivo, execucao.isMusicas)
    if (sinal.aborted) return
    if (customTipoAjusteLayout) teclado.mostrarTeclas(arquivo, customTipoAjusteLayout)
    const reajustar = () => {
      if (!sinal.aborted) void teclado.ajustarLayoutExecucao(arquivo, execucao.isMusicas)
    }
    this.aoLargar.push(teclado.acompanharJanela(reajustar))
    this.vnIsExecucaoAtiva.value = true
    if (mostrarDemo ?? this.getIsMostrarDemoDefault(execucao, velocidade)) await this.demonstracao.exibir(arquivo, demonstracao)
    if (sinal.aborted) return
    if (exibirPreparacao) await this.telas?.exibirPreparacao(execucao, sinal)
    if (!sinal.aborted) this.iniciarJogo(arquivo, execucao)
  }

  /** A recording or song of the player falls as a game. */
  async jogarGravacao(item: ItemGravacao, forcarCustomPPQMidi: number | null, ajuste: TipoAjustesLayoutTecladoAbrirMusica): Promise<void> {
    const musica = new EtapaMusicaAprender({
      nome: () => item.nome.slice(0, MAX_NOME_ABERTA),
      fonte: { tipo: 'ABERTA', carregar: () => carregarArquivoSomAsync(item.itemArquivo, { forcarCustomPPQMidi }) },
      tipoAutor: 'COMPOSITOR_CLASSICO_1',
      popularidade: 1,
      cc: 'br',
    })
    await this.exibirDialogModoAprendizadoInicial({ mostrarDialogAprendizado: false })
    const customTipoAjusteLayout = ajuste === 'AUTO' ? 'NENHUM' : ajuste
    await this.iniciarExecucaoV2(true, musica, false, true, 'LENTA', { customTipoAjusteLayout })
  }

  /** Null when the stage has no notes to play. */
  private async renderizar(execucao: ExecucaoAprender, velocidade: TipoVelocidadeExecucao): Promise<ArquivoSom | null> {
    try {
      const arquivo = await execucao.gerarArquivoSom(velocidade, this.getContexto())
      return new ArquivoSomProcessadoNotasCadentes(arquivo, 0, 0).numTotalNotas > 0 ? arquivo : null
    } catch (erro) {
      console.warn(`${execucao} can't be played`, erro)
      return null
    }
  }

  private getContexto(): ContextoRenderizacao {
    const { preferencias, teclado, lerAsset } = this.servicos
    return {
      dificuldade: preferencias.vnDificuldade.peek(),
      isAddTonicaFinalAcordes: preferencias.vnIsAddTonicaFinalAcordes.peek(),
      numTeclasBrancasNaTela: teclado.getNumTeclasBrancasNaTela(),
      lerAsset,
    }
  }

  /** Songs are known by ear; everything else is shown once, before its first speed. */
  getIsMostrarDemoDefault(execucao: ExecucaoAprender, velocidade: TipoVelocidadeExecucao): boolean {
    return velocidade === 'LENTA' && !execucao.isMusicas && this.preferencias.isMostrarDemoNaAbertura()
  }

  /** The notes' speed on the screen follows that of the music. */
  private medirQueda(): MedidasQueda {
    const { preferencias, teclado } = this.servicos
    const dificuldade = preferencias.vnDificuldade.peek()
    const bpm = (velocidade: TipoVelocidadeExecucao) => TipoVelocidadeExecucao.getBPM(velocidade, dificuldade)
    const velocidade = (bpm(this.vnVelocidadeAtual.peek()) / bpm('LENTA')) * PIXELS_POR_US
    return {
      queda: Math.round(teclado.getAlturaPainel() / velocidade),
      meiaCabeca: Math.round(teclado.getTamCirculoInner() / 2 / velocidade),
    }
  }

  private iniciarJogo(arquivo: ArquivoSom, execucao: ExecucaoAprender): void {
    const { preferencias, teclado, tick, isPaginaOculta, quadros = quadrosDaJanela, agora = agoraUs } = this.servicos
    const medidas = this.medirQueda()
    const processado = new ArquivoSomProcessadoNotasCadentes(arquivo, medidas.meiaCabeca, medidas.queda)
    const dificuldade = preferencias.vnDificuldade.peek()
    this.placar.iniciar(
      ClassificacaoExecucao.zero(dificuldade, execucao.id, execucao.getModalidade()).clonar({
        numTotalNotasExecucaoAprender: processado.numTotalNotas,
        numTotalNotasComCaudaNaExecucaoAprender: processado.getNumTotalNotasComCauda(),
      }),
    )
    const jogo = new JogoNotasCadentes(processado, {
      ...medidas,
      isEspera: dificuldade === 'INICIANTE',
      placar: this.placar,
      emitir: efeito => {
        for (const ouvinte of this.ouvintesEfeitos) ouvinte(efeito)
      },
      agendarTick: execucao.getModalidade().temMetronomoPorPadrao ? daquiA => tick.agendar(daquiA) : null,
      onTick: () => {
        this.vnTickMetronomo.value = !this.vnTickMetronomo.peek()
      },
      onFim: () => void this.finalizarGameplay(),
      agora,
    })
    this.vnJogo.value = jogo
    this.aoLargar.push(
      quadros(() => jogo.avancar()),
      teclado.ouvirTeclas((numeroBotao, isPressed, instante) => {
        if (this.demonstracao.vnIsExibindo.peek()) return
        if (!isPressed) jogo.onSoltou(numeroBotao, instante)
        else if (this.vnIsGamePlayAtivo.peek()) jogo.onPressionou(numeroBotao, instante)
      }),
    )
    if (execucao.isMusicas)
      this.aoLargar.push(
        effect(() => {
          const cabeca = jogo.vnNotasCabeca.value
          untracked(() => teclado.rolarParaNotas(cabeca))
        }),
      )
    if (isPaginaOculta()) this.pausarGamePlay()
    if (!this.vnIsGamePlayAtivo.peek()) jogo.pausar('USUARIO')
  }

  private async finalizarGameplay(): Promise<void> {
    const { signal: sinal } = this.corrida
    this.vnIsAnimFinalizarGameplay.value = true
    await postDelayed(MS_FINAL)
    if (!sinal.aborted) this.pararExecucao(true)
  }

  /** Ends the run. One that was played to its end is graded, and leads to the next speed or to the results. */
  pararExecucao(computar: boolean): void {
    if (computar) this.vnJogo.peek()?.encerrar()
    this.largarExecucao()
    const classificacao = this.placar.retirar()?.calcularNota()
    const execucao = this.vnExecucaoAtual.peek()
    if (!computar || !classificacao || !execucao) return
    const velocidade = this.vnVelocidadeAtual.peek()
    this.classificacoesPorVelocidade.set(velocidade, classificacao)
    if (!execucao.isMusicas && velocidade !== 'RAPIDA') {
      void this.iniciarExecucaoV2(true, execucao, null, true, TipoVelocidadeExecucao.getProxima(velocidade))
      return
    }
    const media = ClassificacaoExecucao.media([...this.classificacoesPorVelocidade.values()])
    this.classificacoesPorVelocidade.clear()
    if (!media) return
    void this.progresso.add(media)
    this.telas?.exibirClassificacao(media, execucao)
  }

  /** Nothing of the run goes on, and nobody waits for it any longer. */
  private largarExecucao(): void {
    this.corrida.abort()
    this.corrida = new AbortController()
    for (const parar of this.aoLargar.splice(0)) parar()
    this.vnJogo.peek()?.pausar('USUARIO')
    this.demonstracao.fechar()
    batch(() => {
      this.vnJogo.value = null
      this.vnIsSessaoLicaoAtiva.value = false
      this.vnIsExecucaoAtiva.value = false
      this.vnIsGamePlayAtivo.value = false
      this.vnIsAnimFinalizarGameplay.value = false
    })
  }

  // ── Pauses ──

  /** Only a run that still has notes to play can be paused. */
  pausarGamePlay({ isTelaPauseFull = true }: { isTelaPauseFull?: boolean } = {}): void {
    if (!this.vnIsExecucaoAtiva.peek() || this.vnIsAnimFinalizarGameplay.peek()) return
    this.vnIsTelaPauseFull.value = isTelaPauseFull
    this.vnIsGamePlayAtivo.value = false
    this.vnJogo.peek()?.pausar('USUARIO')
  }

  resumirGamePlay(): void {
    if (!this.vnIsExecucaoAtiva.peek()) return
    this.vnIsGamePlayAtivo.value = true
    this.vnJogo.peek()?.resumir('USUARIO')
  }

  onBackground(): void {
    if (this.vnIsGamePlayAtivo.peek()) this.pausarGamePlay()
  }

  /** Shows the stage again in the middle of a run, which waits for it. */
  async exibirDemonstracaoNoJogo(): Promise<void> {
    const jogo = this.vnJogo.peek()
    if (!jogo || this.vnIsAnimFinalizarGameplay.peek()) return
    jogo.pausar('DEMONSTRACAO')
    await this.demonstracao.exibir(jogo.processado.arquivoSom, { isVeioDoJogo: true })
    jogo.resumir('DEMONSTRACAO')
  }

  /** From the beginning, at the same speed. What the slower ones earned stays. */
  async reiniciarExecucaoAtualV2(
    ajustarLayout: boolean,
    mostrarDemo: boolean,
    exibirPreparacao: boolean,
    demonstracao?: OpcoesDemonstracao,
  ): Promise<void> {
    const execucao = this.vnExecucaoAtual.peek()
    if (!execucao) return
    await this.iniciarExecucaoV2(ajustarLayout, execucao, mostrarDemo, exibirPreparacao, this.vnVelocidadeAtual.peek(), {
      demonstracao,
      isVeioDoReiniciar: true,
    })
  }

  /** Gives up: back to the list that the stage is from. */
  onTapExitGameplay(): void {
    const idxPage = this.vnExecucaoAtual.peek()?.getModalidade().idxPage
    this.pararExecucao(false)
    this.classificacoesPorVelocidade.clear()
    this.telas?.exibirDialogModoAprendizagem(idxPage)
  }

  /** Chords with or without their root on top are other notes: a run begins anew with them. */
  async setAddTonicaAoFinalAcordes(adicionar: boolean): Promise<void> {
    this.preferencias.setAddTonicaAoFinalAcordes(adicionar)
    if (!this.vnIsSessaoLicaoAtiva.peek() || !this.vnExecucaoAtual.peek()?.getModalidade().isAcordes) return
    const { vnIsExibindo, vnIsVeioDoJogo, reprodutor } = this.demonstracao
    const demonstracao = { isIniciarTocando: reprodutor.vnEstado.peek() === 'REPRODUZINDO', isVeioDoJogo: vnIsVeioDoJogo.peek() }
    await this.reiniciarExecucaoAtualV2(true, vnIsExibindo.peek(), true, demonstracao)
  }

  // ── Progress ──

  get progressoUsuario(): ProgressoUsuario {
    return this.progresso.progressoUsuario
  }
  isConcluida(execucao: ExecucaoAprender): boolean {
    return this.progressoUsuario.isConcluida(this.preferencias.vnDificuldade.value, execucao)
  }
  calcularEstadoDisponibilidadeRuntime(execucao: ExecucaoAprender): EstadoDisponibilidadeExecucaoAprenderRuntime {
    return this.progressoUsuario.calcularEstadoDisponibilidadeRuntime(this.preferencias.vnDificuldade.value, execucao)
  }
  getAnaliseArquivoSom(musica: EtapaMusicaAprender): Promise<AnaliseArquivoSomHelper> {
    return this.analises.get(musica)
  }

  dispose(): void {
    this.largarExecucao()
  }
}
