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

interface EstadoVivo {
  initState(): void
  dispose(): void
}

/** The same for a state that starts when its view shows and ends with it. */
export function useEstadoVivo<B extends EstadoVivo, S extends B>(criar: () => S, chave: ChaveEstado<B>): S {
  const [estado] = useState(criar)
  useLayoutEffect(() => {
    chave.currentState = estado
    estado.initState()
    return () => {
      if (chave.currentState === estado) chave.currentState = null
      estado.dispose()
    }
  }, [chave, estado])
  return estado
}
