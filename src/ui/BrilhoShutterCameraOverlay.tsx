/*
 * Puts a white layer into the main overlay, starts the sound beside it and takes the layer away
 * after a fixed wait. The module keeps the current entry, so a new flash replaces one that is
 * still showing.
 */
import { useLayoutEffect, useRef } from 'preact/hooks'
import { onEndOfFrame, postDelayed } from '../foundation/agendamento'
import { EntradaSobreposicao, sobreposicaoPrincipal } from './Sobreposicao'
import { somObturador } from './somObturador'

let entrada: EntradaSobreposicao | null = null

/** The white flash of a camera over the whole screen. */
export const BrilhoShutterCameraOverlayWidget = {
  /** One flash with its sound. The light doesn't wait for the sound. */
  async animarOneShot(): Promise<void> {
    BrilhoShutterCameraOverlayWidget.removerOverlay()
    const minha = new EntradaSobreposicao(() => <Brilho />)
    entrada = minha
    sobreposicaoPrincipal.inserir(minha)
    await onEndOfFrame()
    const som = somObturador()
    som
      ?.carregar()
      .then(() => som.tocar())
      .catch(erro => console.error('The camera sound could not be played', erro))
    // Longer than the 190 ms animation, so the layer, by then transparent again, goes only after
    // the light has faded.
    await postDelayed(290)
    // A later call may have put in its own entry during the wait; removing that one here would cut
    // the newer flash short.
    if (entrada === minha) BrilhoShutterCameraOverlayWidget.removerOverlay()
  },

  removerOverlay(): void {
    sobreposicaoPrincipal.remover(entrada)
    entrada = null
  },
}

function Brilho() {
  const luz = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    // Full white comes after 70 ms, and the remaining 120 ms fade it out.
    luz.current?.animate([{ opacity: 0 }, { opacity: 1, offset: 70 / 190 }, { opacity: 0 }], { duration: 190 })
  }, [])
  return <div ref={luz} style={{ position: 'absolute', inset: 0, background: '#fff', opacity: 0, pointerEvents: 'auto' }} />
}
