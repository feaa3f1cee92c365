import type { CategoriaSuperiorInstrumentos } from '../sound/CategoriaSuperiorInstrumentos'
import type { TelaGaleria } from './TelaGaleria'

export const KEY_DIALOG_GALERIA_SANFONAS = 'KEY_DIALOG_GALERIA_SANFONAS'

/** The way in. The gallery's own code is fetched when it is first opened. Given a family, it begins with an instrument of that family. */
export function criarAbrirGaleria(tela: TelaGaleria): (categoria?: CategoriaSuperiorInstrumentos) => void {
  return categoria => {
    tela.gerenciadorDialogs
      .abrirSobDemanda(KEY_DIALOG_GALERIA_SANFONAS, async () => {
        const [{ DialogGaleriaSanfonasState }, { focarCategoria }] = await Promise.all([
          import('./DialogGaleriaSanfonas'),
          import('./focarCategoria'),
        ])
        return () => void DialogGaleriaSanfonasState.exibir(tela, categoria && focarCategoria(categoria))
      })
      .catch(erro => console.error('The gallery could not be loaded', erro))
  }
}
