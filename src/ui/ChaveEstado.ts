import type { Ancora } from './Ancora'

/** Reaches the state of a view while that view is on screen. */
export class ChaveEstado<T> implements Ancora {
  currentState: T | null = null

  constructor(readonly rotulo = '') {}

  /** The view's element, when its state knows it: a key can anchor a dialog. */
  get elemento(): Element | null {
    const estado = this.currentState
    return estado && typeof estado === 'object' && 'elemento' in estado && estado.elemento instanceof Element ? estado.elemento : null
  }
}
