export type Contexto2D = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D

/** A drawn part that can be painted anywhere: on the screen, into a cache, into a shared picture. */
export interface Pintura {
  /** Logical pixels. */
  readonly largura: number
  readonly altura: number
  /** Paints into a context whose unit is one logical pixel; may wait for an image. */
  pintar(ctx: Contexto2D): void | Promise<void>
}
