import type { OpcoesAbrirMixer, ServicosMixer } from './ServicosMixer'

export const KEY_DIALOG_MIXER = 'KEY_DIALOG_MIXER'

/** The way in. The mixer's own code is fetched when it is first opened. */
export function criarAbrirMixer(servicos: ServicosMixer): (opcoes?: OpcoesAbrirMixer) => void {
  return opcoes => {
    servicos.dialogs
      .abrirSobDemanda(KEY_DIALOG_MIXER, async () => {
        const { DialogMixerPerfState } = await import('./DialogMixerPerfState')
        return () => void DialogMixerPerfState.exibir(servicos, opcoes)
      })
      .catch(erro => console.error('The mixer could not be loaded', erro))
  }
}
