/*
 * Creates the plate with the surroundings it shares with the panel: dialogs, audio, layout and
 * keyboard as tela holds them at the call, and a painter that follows the theme.
 */
import { computed } from '@preact/signals'
import { criarAmbientePainel } from '../panel/AmbientePainel'
import { PintorPainelSimples } from '../panel/PintorPainelSimples'
import { PlatePianoKorvelBaixariaState } from '../panel/PlatePianoKorvelBaixariaState'
import type { AccordionScreenNewState } from './AccordionScreenNewState'

/** The plate, with what the panel needs later. The layout goes by it from the start. */
export function montarPlate(tela: AccordionScreenNewState): PlatePianoKorvelBaixariaState {
  const { gerenciadorAudio, gerenciadorDialogs: dialogs, gerenciadorLayout: layout, teclado } = tela
  // A single stand-by painter, made outside the computed so that recomputing without a theme
  // yields the same object and signals no change.
  const semTema = new PintorPainelSimples()
  return new PlatePianoKorvelBaixariaState(
    criarAmbientePainel({
      vnPintor: computed(() => tela.gerenciadorTema.vnAparencia.value?.painel ?? semTema),
      dialogs,
      audio: gerenciadorAudio,
      mapRegistrosAtuais: gerenciadorAudio.soundBank.mapRegistrosAtuais,
      layout,
      teclado,
    }),
  )
}
