import type { ServicosDialogMetronomo } from './ServicosDialogMetronomo'

export const KEY_DIALOG_METRONOMO = 'KEY_DIALOG_METRONOMO'

/** The way in. The dialog's own code is fetched when it is first opened. */
export function criarAbrirMetronomo(servicos: ServicosDialogMetronomo): () => void {
  return () => {
    servicos.dialogs
      .abrirSobDemanda(KEY_DIALOG_METRONOMO, async () => {
        const { DialogMetronomoPerfState } = await import('./DialogMetronomoPerf')
        return () => DialogMetronomoPerfState.exibir(servicos)
      })
      .catch(erro => console.error('The metronome could not be loaded', erro))
  }
}
