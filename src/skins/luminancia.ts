import { azulDe, verdeDe, vermelhoDe } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'

/** Relative luminance of an sRGB colour, 0 for black to 1 for white. */
export function luminancia(cor: Cor): number {
  const linear = (canal: number) => {
    const c = canal / 255
    return c <= 0.04045 ? c / 12.92 : ((c + 0.055) / 1.055) ** 2.4
  }
  return 0.2126 * linear(vermelhoDe(cor)) + 0.7152 * linear(verdeDe(cor)) + 0.0722 * linear(azulDe(cor))
}
