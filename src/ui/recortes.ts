import type { Tamanho } from './estilos'

/**
 * Outlines with a hole, as SVG paths: for CSS as `clip-path: path(evenodd, "…")`, for a canvas as `new Path2D(…)` with the even-odd rule.
 */

const circulo = (cx: number, cy: number, r: number) => `M${cx - r} ${cy}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0z`
const retangulo = ({ width, height }: Tamanho) => `M0 0h${width}v${height}h${-width}z`

/** The whole area but for a round hole in its middle. */
export const CenterHoleClipper = {
  getClip(tamanho: Tamanho, diametro: number): string {
    return diametro > 0 ? retangulo(tamanho) + circulo(tamanho.width / 2, tamanho.height / 2, diametro / 2) : retangulo(tamanho)
  },
}

/** The whole area but for a round bite out of its left edge. */
export const InvertedCircleClipper = {
  getClip(tamanho: Tamanho): string {
    const h = tamanho.height
    return retangulo(tamanho) + circulo(0.15 * h - h, h / 2, h)
  },
}
