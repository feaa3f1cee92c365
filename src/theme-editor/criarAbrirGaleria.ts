import type { OpcoesGaleria } from './DialogGaleriaSanfonas'
import type { TelaGaleria } from './TelaGaleria'

export const KEY_DIALOG_GALERIA_SANFONAS = 'KEY_DIALOG_GALERIA_SANFONAS'

/** The way in. The gallery's own code is fetched when it is first opened. */
export function criarAbrirGaleria(tela: TelaGaleria): (opcoes?: OpcoesGaleria) => void {
  return opcoes => {
    tela.gerenciadorDialogs
      .abrirSobDemanda(KEY_DIALOG_GALERIA_SANFONAS, async () => {
        const { DialogGaleriaSanfonasState } = await import('./DialogGaleriaSanfonas')
        return () => void DialogGaleriaSanfonasState.exibir(tela, opcoes)
      })
      .catch(erro => console.error('The gallery could not be loaded', erro))
  }
}
