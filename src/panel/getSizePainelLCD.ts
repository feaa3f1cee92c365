import { isTela7Mais, isTela10Mais } from '../foundation/dispositivo'
import type { Tamanho } from '../foundation/geometria'

/** Size of the display in the middle of the panel. */
export function getSizePainelLCD(): Tamanho {
  if (isTela10Mais()) return { width: 500, height: 60 }
  return isTela7Mais() ? { width: 400, height: 60 } : { width: 300, height: 42 }
}
