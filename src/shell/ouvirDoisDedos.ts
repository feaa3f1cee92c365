import type { Parar } from '../foundation/unidades'
import type { AccordionScreenNewState } from './AccordionScreenNewState'
import { MoverSonorizadorCom2E3Dedos } from './MoverSonorizadorCom2E3Dedos'
import type { MoverSonorizadorMixin } from './MoverSonorizadorMixin'
import { MoverTecladoPianoState } from './MoverTecladoPiano'

/** Lets two fingers on plate or panel move the keys, as long as the screen stands. */
export function ouvirDoisDedos(tela: AccordionScreenNewState, elemento: HTMLElement): Parar {
  const obterMover2Dedos = (): MoverSonorizadorMixin | null => {
    const mover = tela.pc?.kMoverTeclado.currentState
    return mover instanceof MoverTecladoPianoState ? mover : null
  }
  return new MoverSonorizadorCom2E3Dedos({
    obterMover2Dedos,
    isNaArea: y => y < tela.gerenciadorLayout.getRegiaoToqueOutsidePlateOuVessa().height,
    onGestoAtivo: isAtivo => {
      // The tempo under the first finger stays as it is.
      const picker = tela.pc?.kNumberPicker_BPM_DisplayLCD.currentState
      if (!picker) return
      picker.isGestoBloqueado = isAtivo
      if (isAtivo) picker.cancelarGesto()
    },
  }).iniciar(elemento)
}
