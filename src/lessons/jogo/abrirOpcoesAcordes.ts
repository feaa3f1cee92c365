/*
 * Opens the chord options under the tapped button, loading the dialog's code only when it is
 * wanted. The dialog gets a small adapter instead of licoes itself, and a failed load is just
 * logged.
 */
import type { JogoNaTela } from './JogoNaTela'

export const KEY_DIALOG_OPCOES_ACORDES = 'KEY_DIALOG_OPCOES_ESCALA_LICOES'

/** Lets the player choose how the chord exercises end. */
export function abrirOpcoesAcordes({ licoes, tela: { gerenciadorDialogs: dialogs } }: JogoNaTela, botao: Element): void {
  // Measured at the tap, before loading. The anchor is the middle of the lower edge: left 100 and
  // width 40 give x = 120.
  const { left, width, bottom } = botao.getBoundingClientRect()
  dialogs
    .abrirSobDemanda(KEY_DIALOG_OPCOES_ACORDES, async () => {
      const { DialogOpcoesEscalaState } = await import('../../accompaniment/escalas/DialogOpcoesEscala')
      const opcoes = {
        get isAddTonicaFinalAcordes() {
          return licoes.preferencias.vnIsAddTonicaFinalAcordes.peek()
        },
        setAddTonicaAoFinalAcordes: (adicionar: boolean) => void licoes.setAddTonicaAoFinalAcordes(adicionar),
      }
      return () => DialogOpcoesEscalaState.exibir({ dialogs, licoes: opcoes }, true, { x: left + width / 2, y: bottom })
    })
    .catch(erro => console.error('The chord options could not be loaded', erro))
}
