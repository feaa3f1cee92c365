import type { Alinhamento } from './estilos'

/** Directions of a gradient across a text. */
export type GradientDirection = 'btt' | 'ltr' | 'rtl' | 'ttb'

/** Scales about a point, then moves: what a canvas takes as `setTransform(a, 0, 0, d, e, f)`. */
export interface EscalaEmTorno {
  a: number
  d: number
  e: number
  f: number
}

interface Caixa {
  left: number
  top: number
  width: number
  height: number
}

const IDENTIDADE: EscalaEmTorno = { a: 1, d: 1, e: 0, f: 0 }

const emTorno = (x: number, y: number, a: number, d: number): EscalaEmTorno => ({ a, d, e: x - a * x, f: y - d * y })

/** Makes a round gradient an ellipse that fills its box. */
export const EllipticalTransform = {
  transform({ left, top, width: w, height: h }: Caixa): EscalaEmTorno {
    const menor = Math.min(w, h)
    return menor > 0 ? emTorno(left + w / 2, top + h / 2, w / menor, h / menor) : IDENTIDADE
  },
}

/** Stretches a gradient upwards and downwards from a pivot. */
export class PivotableScaleTransform {
  constructor(
    readonly fatorVertical: number,
    readonly pivot: Alinhamento,
  ) {}

  transform({ left, top, width, height }: Caixa): EscalaEmTorno {
    return emTorno(left + (width / 2) * (1 + this.pivot.x), top + (height / 2) * (1 + this.pivot.y), 1, this.fatorVertical)
  }
}

const PERSPECTIVA = 0.017

/** Tilts a box of that size back about its top edge, until each lower corner has moved in by the inset. Sixteen numbers, column by column. */
export function matrizTrapezio(largura: number, altura: number, inset: number): number[] {
  const a = inset / largura
  const b = (altura * PERSPECTIVA) / 2
  // Without an inset there is nothing to tilt, and nothing to divide by.
  if (!(a * b)) return [1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1]
  const t = (Math.sqrt(a * a + 1) - 1) / (a * b)
  const teta = Math.asin(Math.min(1, Math.max(-1, t)))
  const s = 1 - b * t
  const cos = Math.cos(teta)
  const sen = Math.sin(teta)
  // Perspective × scale (s, 1 / cos, s) × rotation about x.
  return [s, 0, 0, 0, 0, 1, s * sen, PERSPECTIVA * s * sen, 0, -sen / cos, s * cos, PERSPECTIVA * s * cos, 0, 0, 0, 1]
}
