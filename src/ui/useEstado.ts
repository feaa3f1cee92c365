import { useLayoutEffect, useState } from 'preact/hooks'
import type { ChaveEstado } from './ChaveEstado'

/** The view's state object: made with the view, within its owner's reach through the key while the view is on screen. */
export function useEstado<S>(criar: () => S, chave?: ChaveEstado<S> | null): S {
  const [estado] = useState(criar)
  useLayoutEffect(() => {
    if (!chave) return
    chave.currentState = estado
    return () => {
      if (chave.currentState === estado) chave.currentState = null
    }
  }, [chave, estado])
  return estado
}
