import { computed } from '@preact/signals'
import { postDelayed } from '../../foundation/agendamento'
import { densidadeTela } from '../../foundation/densidadeTela'
import { isTela7Mais } from '../../foundation/dispositivo'
import type { AccordionScreenNewState } from '../../shell/AccordionScreenNewState'
import { ChaveEstado } from '../../ui/ChaveEstado'
import type { ListTileVKState } from '../../ui/ListTileVK'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'
import type { NotaCadenteContainer } from '../motor/NotaCadenteContainer'
import { EfeitosJogo } from './EfeitosJogo'
import { ALTURA_LINHA, type CenaJogo } from './PintorNotasCadentes'
import { TelaPreparacaoIniciarGamePlayState } from './TelaPreparacaoIniciarGamePlay'

const MS_RETOMAR = 200

/** A run as it is seen: its measures on the screen, its effects, and the countdown before it. */
export class JogoNaTela {
  readonly efeitos = new EfeitosJogo()
  readonly preparacao: TelaPreparacaoIniciarGamePlayState
  readonly kBtnDemo = new ChaveEstado<ListTileVKState>('kBtnDemo')
  /** From the panel's top to the touch line. */
  readonly vnAltura = computed(() => Math.max(0, this.teclado.topoNaTela - ALTURA_LINHA))
  /** The notes that keys and hand show: the next ones, or those of the demonstration. */
  readonly vnNotasAcesas = computed<readonly NotaCadenteContainer[]>(() => {
    const { demonstracao, vnJogo, vnIsAnimFinalizarGameplay } = this.licoes
    if (demonstracao.vnIsExibindo.value) return demonstracao.vnNotasAtuais.value
    return vnIsAnimFinalizarGameplay.value ? [] : (vnJogo.value?.vnNotasCabeca.value ?? [])
  })

  constructor(
    readonly tela: AccordionScreenNewState,
    readonly licoes: GerenciadorLicoes,
  ) {
    this.preparacao = new TelaPreparacaoIniciarGamePlayState(licoes, tela.gerenciadorAudio.sonsInterface)
    licoes.ouvintesEfeitos.add(this.efeitos.receber)
  }

  get teclado() {
    return this.tela.getTeclado
  }

  /** Reading it follows window, layout and key size. */
  montarCena(): CenaJogo {
    const { larguraTeclaBranca } = this.teclado.geometria.value
    return {
      largura: this.teclado.ambiente.vnTamanhoTela.value.largura,
      altura: this.vnAltura.value,
      densidade: densidadeTela(),
      tamanhoCabeca: Math.min(50, Math.max(40, 0.65 * larguraTeclaBranca)),
      isTelaGrande: isTela7Mais(),
      getRotulo: this.getRotulo,
    }
  }

  private readonly getRotulo = ({ noteOn, numeroBotao }: NotaCadenteContainer): string => {
    if (!this.licoes.vnExecucaoAtual.peek()?.isMusicas) return noteOn.numDedo ? String(noteOn.numDedo) : ''
    if (!this.licoes.preferencias.vnIsExibindoNotasNosCirculos.peek()) return ''
    return this.teclado.getBotaoByNumero(numeroBotao)?.widget.getNotaHolder().toNotaExibirStr(this.teclado.tipoNotacao, false) ?? ''
  }

  readonly getNomeTecla = ({ numeroBotao }: NotaCadenteContainer): string =>
    this.teclado.getBotaoByNumero(numeroBotao)?.widget.onGetNotaExibirNotas() || '?'

  /** Smaller or bigger keys. After the last of several taps the next notes come into view. */
  onTapTamTeclas(isAumentar: boolean): void {
    const { licoes } = this
    this.tela.gerenciadorLayout.onTapTamBotoes(isAumentar, 'TECLADO', {
      onFimAnim: () => licoes.servicos.teclado.rolarParaNotas(licoes.vnJogo.peek()?.vnNotasCabeca.peek() ?? []),
    })
  }

  /** The notes stand still until that very dialog has closed. */
  pausarGameplayEnquantoDialogForVisivel(keyDialog: string): void {
    const { licoes } = this
    if (!licoes.vnIsExecutandoModoAprendizagem.peek()) return
    licoes.pausarGamePlay({ isTelaPauseFull: false })
    const jogo = licoes.vnJogo.peek()
    const parar = this.tela.gerenciadorDialogs.addListenerVisiblidade((key, isVisivel) => {
      if (key !== keyDialog || isVisivel) return
      parar()
      void postDelayed(MS_RETOMAR).then(() => {
        if (licoes.vnJogo.peek() === jogo) licoes.resumirGamePlay()
      })
    })
  }

  /** The way back in a lesson: it skips the countdown, pauses the notes, or lets them fall on. False when no run is under way. */
  onVoltar(): boolean {
    const { licoes, preparacao } = this
    if (!licoes.vnIsExecucaoAtiva.peek()) return false
    if (!licoes.vnIsGamePlayAtivo.peek()) licoes.resumirGamePlay()
    else if (licoes.demonstracao.vnIsExibindo.peek()) licoes.demonstracao.fechar()
    else if (preparacao.vnExecucao.peek()) preparacao.onTapBtnSkip()
    else licoes.pausarGamePlay()
    return true
  }
}
