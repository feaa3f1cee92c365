/*
 * Runs the results dialog: opening it starts two independent timed tasks, one for the applause and
 * one that raises the progress signal step by step and sounds the earned stars. Both look at a
 * shared on-screen flag before they act, so closing the dialog silences whatever is still waiting.
 * The ways out close the dialog first and then show the lesson list, repeat the run or start the
 * next stage.
 */
import { signal } from '@preact/signals'
import { postDelayed } from '../../foundation/agendamento'
import { DialogComDialogAncorada } from '../../ui/DialogComDialogAncorada'
import { registroDialogs } from '../../ui/servicosDialogs'
import type { ClassificacaoExecucao } from '../motor/ClassificacaoExecucao'
import type { ExecucaoAprender } from '../motor/ExecucaoAprender'
import { KEY_DIALOG_CLASSIFICACAO as KEY } from './keysDialogsLicoes'
import type { ServicosTelas } from './ServicosTelas'

const APLAUSOS = 101012
const PRIMEIRA_ESTRELA = 101013
/** How much of the result shows after one, two and three seconds. */
export const PASSOS = [0.3, 0.6, 1] as const
/** A star lights up so long after its step. */
const ATRASO_ESTRELA = 600

/** Reveals a result step by step, and leads on from it. */
export class DialogClassificacaoPosExecucaoState extends DialogComDialogAncorada {
  readonly vnProgressoPassos = signal(0)
  private isNaTela = true

  constructor(
    readonly servicos: ServicosTelas,
    readonly classificacao: ClassificacaoExecucao,
    readonly execucao: ExecucaoAprender,
  ) {
    super()
  }

  override initState(): void {
    void this.aplaudir()
    void this.revelar()
  }

  override dispose(): void {
    this.isNaTela = false
  }

  private async aplaudir(): Promise<void> {
    const { sons } = this.servicos
    try {
      // The sounds must be loaded before any can play. A failed load lands in the catch, because
      // nobody awaits this task and its rejection would go unhandled.
      await sons.carregarSonsTeclaClassificacaoPosGameplayLicoes()
      await postDelayed(200)
      if (this.isNaTela) sons.playSoundFX(APLAUSOS)
    } catch (erro) {
      console.warn('The results stay silent', erro)
    }
  }

  private async revelar(): Promise<void> {
    for (const [i, passo] of PASSOS.entries()) {
      await postDelayed(1000)
      if (!this.isNaTela) return
      this.vnProgressoPassos.value = passo
      // With two stars, steps 0 and 1 play 101013 and 101014 at about 1.6 and 2.6 seconds; the
      // third step only moves the progress. The star delay isn't awaited, so it doesn't push back
      // the next step.
      if (i < this.classificacao.numEstrelas)
        void postDelayed(ATRASO_ESTRELA).then(() => {
          if (this.isNaTela) this.servicos.sons.playSoundFX(PRIMEIRA_ESTRELA + i)
        })
    }
  }

  private fechar(): void {
    void registroDialogs().exibirDialog(false, KEY)
  }

  abrirLista(): void {
    this.fechar()
    this.servicos.licoes.telas?.exibirDialogModoAprendizagem(this.classificacao.modalidade.idxPage)
  }

  tocarNovamente(): void {
    this.fechar()
    void this.servicos.licoes.iniciarExecucaoV2(false, this.execucao, null, true, 'LENTA')
  }

  /** The next open stage of the same chain; at its end, the list. Songs are chosen there. */
  tocarProxima(): void {
    if (this.execucao.isMusicas) {
      this.abrirLista()
      return
    }
    const { licoes } = this.servicos
    const { dificuldade } = this.classificacao
    const proxima = licoes.progressoUsuario.getExecucaoCabecaReferenteExecucaoAprender(dificuldade, this.execucao)
    // A missing stage and one that can't start at once end the same way. The list closes this
    // dialog itself, so nothing is closed before this check.
    if (!proxima || licoes.calcularEstadoDisponibilidadeRuntime(proxima).tipoEstadoDisp !== 'LIBERADO_JOGAR_IMEDIATAMENTE') {
      this.abrirLista()
      return
    }
    this.fechar()
    void licoes.iniciarExecucaoV2(true, proxima, null, true, 'LENTA')
  }
}
