/*
 * Sets up a bare dialog stage in which the dialog manager and the rendered layer share one
 * overlay, so what the manager opens shows under the new root until desmontar unmounts and removes
 * it.
 */
import { render } from 'preact'
import { fatosDaJanela, ResourceManager } from '../foundation/ResourceManager'
import { CamadaDialogos } from '../ui/CamadaDialogos'
import { Sobreposicao } from '../ui/Sobreposicao'
import { GerenciadorDialogs } from './GerenciadorDialogs'

/** An empty page on which dialogs can open. Only tests use it. */
export function montarDialogos() {
  // Resources that are initialised already keep their locale.
  if (!ResourceManager.isInicializado) ResourceManager.inicializar({ ...fatosDaJanela(), locale: 'en' })
  const raiz = document.body.appendChild(document.createElement('div'))
  const sobreposicao = new Sobreposicao()
  const dialogs = new GerenciadorDialogs({ sobreposicao })
  render(<CamadaDialogos sobreposicao={sobreposicao} />, raiz)
  const desmontar = () => {
    render(null, raiz)
    raiz.remove()
  }
  return { raiz, sobreposicao, dialogs, desmontar }
}
