/** Plain shapes of the geometry that every room shares. Logical pixels, y pointing down. */

export interface Ponto {
  x: number
  y: number
}

export interface Tamanho {
  width: number
  height: number
}

/** A rectangle by its four edges. */
export interface Retangulo {
  left: number
  top: number
  right: number
  bottom: number
}

/** Space kept free on each side. */
export interface Insets {
  left: number
  top: number
  right: number
  bottom: number
}

/** Place inside a box: −1 is the start, 0 the middle, 1 the end of each axis. */
export interface Alinhamento {
  x: number
  y: number
}

export const RETANGULO_ZERO: Readonly<Retangulo> = Object.freeze({ left: 0, top: 0, right: 0, bottom: 0 })
export const PONTO_ZERO: Readonly<Ponto> = Object.freeze({ x: 0, y: 0 })

/** A view held by reference, as `useRef` gives it. */
export interface ChaveGlobal {
  readonly current: Element | null
}
