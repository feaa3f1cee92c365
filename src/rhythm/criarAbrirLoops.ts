import type { OpcoesDialogLoops, ServicosDialogLoops } from './ServicosDialogLoops'

export const KEY_DIALOG_LOOPS = 'KEY_DIALOG_LOOPS'

/** The way in. The dialog's own code is fetched when it is first opened. */
export function criarAbrirLoops(servicos: ServicosDialogLoops): (opcoes?: OpcoesDialogLoops) => void {
  return opcoes => {
    servicos.dialogs
      .abrirSobDemanda(KEY_DIALOG_LOOPS, async () => {
        const { DialogLoopsState } = await import('./DialogLoops')
        return () => DialogLoopsState.exibir(servicos, opcoes)
      })
      .catch(erro => console.error('The rhythms could not be loaded', erro))
  }
}
