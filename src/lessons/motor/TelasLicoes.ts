import type { ClassificacaoExecucao } from './ClassificacaoExecucao'
import type { ExecucaoAprender } from './ExecucaoAprender'

/** What the engine asks of the lesson screens. */
export interface TelasLicoes {
  /**
   * Presents the stage and counts down; done when the count has ended or was skipped.
   * It goes away when the signal says so, and stands still while `vnIsGamePlayAtivo` is false.
   */
  exibirPreparacao(execucao: ExecucaoAprender, sinal: AbortSignal): Promise<void>
  exibirClassificacao(media: ClassificacaoExecucao, execucao: ExecucaoAprender): void
  /** The learning-mode dialog, at one of its pages or where the player was last. */
  exibirDialogModoAprendizagem(idxPageInicial?: number): void
  ocultarDialogModoAprendizagem(): void
}
