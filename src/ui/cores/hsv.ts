/*
 * Turns a colour into hue, saturation and value and back; alpha is dropped on the way in and comes
 * back as 255.
 */
import { argb, azulDe, verdeDe, vermelhoDe } from '../../foundation/cores'
import type { Cor } from '../../foundation/unidades'

export interface Hsv {
  /** Degrees, 0 to 360. */
  h: number
  /**
   * Saturation and value run from 0 to 1.
   */
  s: number
  v: number
}

export function corParaHsv(cor: Cor): Hsv {
  const [r, g, b] = [vermelhoDe(cor) / 255, verdeDe(cor) / 255, azulDe(cor) / 255]
  const v = Math.max(r, g, b)
  const delta = v - Math.min(r, g, b)
  if (delta === 0) return { h: 0, s: 0, v }
  // Adding 6 keeps reds that lean to blue positive: -0.5 becomes 5.5, so 330 degrees.
  const h = v === r ? ((g - b) / delta + 6) % 6 : v === g ? (b - r) / delta + 2 : (r - g) / delta + 4
  return { h: h * 60, s: delta / v, v }
}

export function hsvParaCor({ h, s, v }: Hsv): Cor {
  const canal = (n: number) => {
    const k = (n + h / 60) % 6
    return 255 * v * (1 - s * Math.max(0, Math.min(k, 4 - k, 1)))
  }
  return argb(255, canal(5), canal(3), canal(1))
}
