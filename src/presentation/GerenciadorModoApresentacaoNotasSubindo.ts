import { effect, signal, untracked } from '@preact/signals'
import { onEndOfFrame, postDelayed } from '../foundation/agendamento'
import { ContadorPrefs } from '../foundation/ContadorPrefs'
import { aguardarOrientacao, forcarTelaLandscape, forcarTelaPortrait, getClasseDesempenho, isTela7Mais } from '../foundation/dispositivo'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { Parar } from '../foundation/unidades'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { AccordionScreenNewState } from '../shell/AccordionScreenNewState'
import { TemaCoresRealces } from '../themes/TemaCoresRealces'
import { AnimCortinaState } from './AnimCortina'
import { calcAlturaTeclado } from './medidasPalco'
import { PainelNotasModoApresentacaoState } from './PainelNotasModoApresentacaoState'
import { TipoNivelGraficosModoApresentacao } from './TipoNivelGraficosModoApresentacao'

const KEY_VELOCIDADE = 'KEY_PREF_VELOCIDADE_NOTAS_MODO_APRENDIZADO'
const KEY_HISTORICO = 'KEY_PREF_EXIBIR_HIST_NOTAS_PRESS_MODO_APRESENTACAO'
const KEY_NOTAS_CIRCULOS = 'KEY_PREF_EXIBIR_NOTAS_CIRCULOS_MODO_APRESENTACAO'
const KEY_GRAFICOS = 'KEY_PREF_GRAFICOS_EFEITOS_VISUAIS_MODO_APRESENTACAO'
const KEY_TIP_APRESENTACAO = 'KEY_PREF_JA_MOSTROU_TIP_APRESENTACAO_MODO_APRES_1A_VEZ'
const KEY_TIPS_AJUDA = 'KEY_PREF_JA_MOSTROU_SEQ_TIPS_MODO_APRESENTACAO_1A_VEZ'
const KEY_DIALOG_MIDI = 'KEY_DIALOG_MIDI'

const VELOCIDADE_PADRAO = 0.5
const FATOR_SAIR = 0.4
const ESPERA_ORIENTACAO = 1500
/** Width of an upright stage by its height: the shape of the films that phones make. */
const PROPORCAO_EM_PE = 9 / 16
/** With the C above. */
const BRANCAS_NA_OITAVA = 8
const SEM_SALVAR = { fazerClamp: true, salvarPrefTB: false, salvarPrefTP: false }

export interface OpcoesEntrar {
  onProcessarEnquantoCortinaFechada?: () => Promise<void>
  onPosAbrirCortina?: () => void
  permitirMostrarTips?: boolean
}

/** The stage: it takes the panel away, gives its room to notes of light, and brings everything back. */
export class GerenciadorModoApresentacaoNotasSubindo {
  readonly vnModoApresentacaoAtivo = signal(false)
  /** False while the notes of a song fall. */
  readonly vnIsModoNotasSubindo = signal(true)
  readonly vnIsHorizontal = signal(true)
  readonly vnVelocidadeNotas = signal(VELOCIDADE_PADRAO)
  readonly vnIsExibindoHistoricoNotasPressed = signal(false)
  readonly vnIsExibindoNotasNosCirculos = signal(false)
  readonly vnTemaRealcesModoApresentacao = signal(TemaCoresRealces.carregarFromPrefs(true, TemaCoresRealces.TEMA_1))
  readonly nivelGraficos: TipoNivelGraficosModoApresentacao
  readonly contadorEntradas = new ContadorPrefs('NUM_VEZES_ENTROU_MODO_APRESENTACAO')
  readonly cortina = new AnimCortinaState()
  readonly painel: PainelNotasModoApresentacaoState

  /** Gives back what entering took: the way back, the plate, the keys. */
  private restaurar: Parar | null = null

  constructor(readonly tela: AccordionScreenNewState) {
    const { prefs } = GerenciadorPreferences
    this.vnVelocidadeNotas.value = prefs?.getDouble(KEY_VELOCIDADE) ?? VELOCIDADE_PADRAO
    this.vnIsExibindoHistoricoNotasPressed.value = prefs?.getBool(KEY_HISTORICO) ?? false
    this.vnIsExibindoNotasNosCirculos.value = prefs?.getBool(KEY_NOTAS_CIRCULOS) ?? false
    this.nivelGraficos = TipoNivelGraficosModoApresentacao.fromString(prefs?.getString(KEY_GRAFICOS), getClasseDesempenho())
    this.painel = new PainelNotasModoApresentacaoState(this)
  }

  get isModoNotasCadentesAtual(): boolean {
    return this.vnModoApresentacaoAtivo.value && !this.vnIsModoNotasSubindo.value
  }

  // ── In and out ──

  /** Does nothing while the curtain moves. An error of the work behind it leads back to the instrument and is passed on. */
  async entrarModoApresentacaoUsandoAnimacoes(isSubindo: boolean, opcoes: OpcoesEntrar = {}): Promise<void> {
    const { onProcessarEnquantoCortinaFechada, onPosAbrirCortina, permitirMostrarTips = true } = opcoes
    if (!this.cortina.isLivre) return
    void this.contadorEntradas.incrementar()
    await this.cortina.executarAnimacaoCortina(async () => {
      this.setModoApresentacaoAtivo(true)
      this.vnIsModoNotasSubindo.value = isSubindo
      await onEndOfFrame({ numFrames: 2 })
      try {
        await onProcessarEnquantoCortinaFechada?.()
      } catch (erro) {
        this.setModoApresentacaoAtivo(false)
        throw erro
      }
      await postDelayed(200)
    })
    this.painel.setAnimandoEntrada()
    if (permitirMostrarTips) this.mostrarTips()
    onPosAbrirCortina?.()
  }

  async sairModoApresentacaoUsandoAnimacoes(): Promise<void> {
    await this.cortina.executarAnimacaoCortina(
      async () => {
        this.setModoApresentacaoAtivo(false)
        await onEndOfFrame({ numFrames: 2 })
      },
      { fator: FATOR_SAIR },
    )
  }

  private mostrarTips(): void {
    const { prefs } = GerenciadorPreferences
    if (!prefs?.containsKey(KEY_TIP_APRESENTACAO)) {
      void prefs?.setBool(KEY_TIP_APRESENTACAO, true)
      this.painel.exibirTipApresentacaoModoApresentacao()
    } else if (!prefs.containsKey(KEY_TIPS_AJUDA)) {
      void prefs.setBool(KEY_TIPS_AJUDA, true)
      this.painel.onTapHelp()
    }
  }

  setModoApresentacaoAtivo(ativo: boolean): void {
    if (ativo === this.vnModoApresentacaoAtivo.peek()) return
    if (ativo) {
      this.painel.vnIsBarraExpandida.value = true
      this.restaurar = this.montarPalco()
    }
    this.vnModoApresentacaoAtivo.value = ativo
    if (ativo) return
    this.vnIsModoNotasSubindo.value = true
    this.restaurar?.()
    this.restaurar = null
  }

  /** Everything that holds for the time on stage. */
  private montarPalco(): Parar {
    const { tela } = this
    const { gerenciadorDialogs: dialogs, gerenciadorTema, ajusteLayout } = tela
    const teclado = tela.getTeclado
    const { larguraTeclaBranca, deltaXSonorizador } = teclado
    const posYPlate = tela.plate?.getY() ?? 0
    const { aoVoltar } = tela
    if (dialogs.isExibindoDialog(KEY_DIALOG_MIDI)) void dialogs.exibirDialog(false, KEY_DIALOG_MIDI)
    tela.aoVoltar = () => {
      void this.sairModoApresentacaoUsandoAnimacoes()
      return true
    }
    const parares = [
      // The keys take what the stage leaves, in every window and at every size of key.
      effect(() => {
        const { altura } = tela.vnTamanhoInstrumento.value
        const topo = altura - this.getAlturaTeclado()
        untracked(() => ajusteLayout.ajustarLayout(topo - tela.gerenciadorLayout.alturaPlateEPC, { ignorarClampBaixaria: true }))
      }),
      // A player who turns the device has turned the stage.
      effect(() => {
        const { largura, altura } = tela.vnTamanhoInstrumento.value
        this.vnIsHorizontal.value = largura >= altura
      }),
      this.caberUmaOitava(teclado),
      // Pressed keys wear the colours of the notes.
      effect(() => {
        const aparencia = gerenciadorTema.vnAparencia.value
        const tema = this.vnTemaRealcesModoApresentacao.value
        tela.vnPintorTeclado.value = aparencia && untracked(() => aparencia.renovar(tema, true).teclado)
      }),
    ]
    return () => {
      for (const parar of parares) parar()
      tela.vnPintorTeclado.value = null
      tela.aoVoltar = aoVoltar
      if (tela.vnLarguraColuna.peek() !== null) this.setColuna(null)
      void this.voltarATelaNormal()
      ajusteLayout.ajustarLayout(posYPlate)
      // Fingers on the stage have stored other sizes.
      teclado.aplicarEscalaTeclas(larguraTeclaBranca, { fazerClamp: true })
      teclado.setX(deltaXSonorizador)
      void teclado.ph.prefPosXInicial.save(teclado.deltaXSonorizador)
      teclado.carregarBotoesVisiveis()
    }
  }

  /** An upright stage is narrow: the keys shrink until an octave shows, and grow back when it lies down. */
  private caberUmaOitava(teclado: TecladoPianoState): Parar {
    let larguraDeitada: number | null = null
    return effect(() => {
      const isHorizontal = this.vnIsHorizontal.value
      untracked(() => {
        const largura = teclado.larguraTeclaBranca
        const cabe = (this.tela.vnTamanhoInstrumento.peek().largura - 2 * teclado.ambiente.vnLarguraLados.peek()) / BRANCAS_NA_OITAVA
        const nova = isHorizontal ? larguraDeitada : Math.min(largura, cabe)
        larguraDeitada = isHorizontal ? null : largura
        if (nova !== null && nova !== largura) teclado.aplicarEscalaTeclas(nova, SEM_SALVAR)
      })
    })
  }

  /** Height of the keys on stage. Reading it follows window and key size. */
  getAlturaTeclado(): number {
    const { largura, altura } = this.tela.vnTamanhoInstrumento.value
    const teclado = this.tela.getTeclado
    return calcAlturaTeclado({ largura, altura, isTablet: isTela7Mais() }, teclado.larguraTeclaBranca, teclado.LARG_TECLA_BRANCA_MIN)
  }

  // ── Orientation ──

  private isTelaCheiaNossa = false

  /**
   * Stands the stage up, or lays it down again. A phone turns its picture, which it lets an app do in full screen;
   * a large screen that can't be turned shows an upright column. False when only the player can turn the device.
   */
  async setRotacao(isHorizontal: boolean): Promise<boolean> {
    if (isHorizontal === this.vnIsHorizontal.peek()) return true
    if (this.tela.vnLarguraColuna.peek() !== null) {
      this.setColuna(null)
      return true
    }
    if (matchMedia('(pointer: coarse)').matches && (await this.girarTela(isHorizontal))) return true
    const { largura, altura } = vnTamanhoTela.peek()
    if (isHorizontal || !isTela7Mais()) return false
    this.setColuna(Math.round(Math.min(largura, altura * PROPORCAO_EM_PE)))
    return true
  }

  private async girarTela(isHorizontal: boolean): Promise<boolean> {
    if (!document.fullscreenElement && document.fullscreenEnabled) {
      await document.documentElement.requestFullscreen().then(
        () => {
          this.isTelaCheiaNossa = true
        },
        () => undefined,
      )
    }
    await (isHorizontal ? forcarTelaLandscape() : forcarTelaPortrait())
    await aguardarOrientacao(isHorizontal, ESPERA_ORIENTACAO)
    const { largura, altura } = vnTamanhoTela.peek()
    if (largura >= altura === isHorizontal) return true
    await this.voltarATelaNormal()
    return false
  }

  /** The keys in the middle stay in the middle. */
  private setColuna(nova: number | null): void {
    const { tela } = this
    const antes = tela.vnTamanhoInstrumento.peek().largura
    const teclado = tela.getTeclado
    const x = teclado.deltaXSonorizador
    tela.vnLarguraColuna.value = nova
    teclado.setX(x + (tela.vnTamanhoInstrumento.peek().largura - antes) / 2)
    teclado.carregarBotoesVisiveis()
  }

  private async voltarATelaNormal(): Promise<void> {
    if (!this.isTelaCheiaNossa) return
    this.isTelaCheiaNossa = false
    await forcarTelaLandscape()
    if (document.fullscreenElement) await document.exitFullscreen().catch(() => undefined)
  }

  // ── Settings ──

  /** Notes that are on their way keep the speed they were launched with. */
  setVelocidadeDuracaoAnimSubindo(salvar: boolean, velocidade: number): void {
    this.vnVelocidadeNotas.value = velocidade
    if (salvar) void GerenciadorPreferences.prefs?.setDouble(KEY_VELOCIDADE, velocidade)
  }

  setExibirHistoricoNotasPressed(exibir: boolean): void {
    this.vnIsExibindoHistoricoNotasPressed.value = exibir
    void GerenciadorPreferences.prefs?.setBool(KEY_HISTORICO, exibir)
  }

  setExibindoNotasNosCirculos(exibir: boolean): void {
    this.vnIsExibindoNotasNosCirculos.value = exibir
    void GerenciadorPreferences.prefs?.setBool(KEY_NOTAS_CIRCULOS, exibir)
  }

  setTemaModoApresentacao(tema: TemaCoresRealces): void {
    this.vnTemaRealcesModoApresentacao.value = tema
    TemaCoresRealces.salvarTemaPrefs(tema, true)
  }

  dispose(): void {
    this.restaurar?.()
    this.restaurar = null
  }
}
