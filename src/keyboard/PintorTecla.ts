import type { Cor } from '../foundation/unidades'

/** Anything that can be drawn on: a canvas on screen or off it. */
export type Pincel = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D

export interface EstadoFace {
  readonly isPressed: boolean
  /** Which of the painter's different faces to draw, so that neighbours don't look cloned. */
  readonly variante: number
  /** Highlight of a pressed key; null leaves it its own colour. */
  readonly corRealce: Cor | null
}

/** The box of a white key. The wall covers its far end, the body's edge its front. */
export interface CaixaBranca {
  readonly largura: number
  readonly altura: number
  readonly parede: number
  readonly bordaInferior: number
}

/** The box of a black key: its body stands at the left and top, its shadow falls to the right and to the front. */
export interface CaixaPreta {
  readonly largura: number
  readonly altura: number
  readonly parede: number
  readonly sombraDireita: number
  readonly sombraInferior: number
}

/**
 * Paints the drawn parts of a keyboard. Each call gets a fresh canvas whose origin is the part's top left corner, in CSS pixels.
 * Results are kept per size, so a painter may take its time; what it paints must depend on its arguments alone.
 */
export interface PintorTecla {
  /** Number of different faces of each colour. */
  readonly numVariantes: number
  /** Space that a black key's own face leaves for its shadow at the front. */
  readonly sombraInferiorPreta: number
  /** Brightness of the faces, 0 to 1; it decides between dark and light names. */
  readonly luminanceBranca: number
  readonly luminancePreta: number
  faceBranca(ctx: Pincel, caixa: CaixaBranca, estado: EstadoFace): void
  facePreta(ctx: Pincel, caixa: CaixaPreta, estado: EstadoFace): void
  /** Back wall of the key bed, between the plate and the keys. */
  parede(ctx: Pincel, largura: number, altura: number): void
  /** Strip of felt under the wall: `isSobrePretas` is the part that also covers the black keys. */
  feltro(ctx: Pincel, largura: number, altura: number, isSobrePretas: boolean): void
  /** Edge of the body in front of the keys. */
  bordaInferior(ctx: Pincel, largura: number, altura: number): void
}
