/*
 * Builds the function that opens the settings, optionally on a given page. The services are
 * gathered once from the main screen, and each opening hands them to a dialog module that is
 * imported on demand. A failed import ends in the console.
 */
import type { AccordionScreenNewState } from '../shell/AccordionScreenNewState'
import { KEY_DIALOG_CONFIG_GERAIS } from './keyDialogConfigGerais'
import type { ServicosAjustes } from './ServicosAjustes'

/** The way in. The settings' own code is fetched when they are first opened. */
export function criarAbrirConfigGerais(tela: AccordionScreenNewState, comandos: ServicosAjustes['comandos']): (idxPage?: number) => void {
  // These managers and the metronome are read right away, so start-up must have created them
  // before this call.
  const { gerenciadorAudio: audio, gerenciadorDialogs: dialogs, gerenciadorTema: tema } = tela
  const servicos: ServicosAjustes = {
    dialogs,
    getSizeDialog: () => tela.gerenciadorLayout.getSizeDialogGrandeV2(),
    audio,
    tema,
    comandos,
    prefMetronomoSegueLoop: tela.gerenciadorMetronomo.sincronizarTempoESubdivComLoop,
    // Asked at each call, because the MIDI manager stays null until the panel comes; null here
    // means that there is no preference to show yet.
    getPrefJanelaMidi: () => tela.gerenciadorMidi?.exibirJanelaMidiAoConectar ?? null,
    getTeclado: () => tela.teclado,
    setInstrumentoVisivel: visivel => tela.setVisibilityAccordionScreen(visivel),
  }
  return idxPage => {
    dialogs
      .abrirSobDemanda(KEY_DIALOG_CONFIG_GERAIS, async () => {
        const { exibirDialogConfigGerais } = await import('./DialogConfigGerais')
        return () => exibirDialogConfigGerais(servicos, idxPage)
      })
      .catch(erro => console.error('The settings could not be loaded', erro))
  }
}
