/*
 * Picks the picture of the hollow behind a button by its kind.
 */
import type { ImageHolder } from '../../foundation/ImageHolder'
import { ImagesSkins } from './ImagesSkins'

/** The hollow behind a button of a button keyboard. */
export type TipoCavidadeBotoneira = 'REDONDA' | 'QUADRADA' | 'VAZIA'
export const TipoCavidadeBotoneira = {
  values: ['REDONDA', 'QUADRADA', 'VAZIA'] as readonly TipoCavidadeBotoneira[],
  // The image is looked up at each call, so it follows the screen class; VAZIA returns null
  // because there is no picture.
  getImg(tipo: TipoCavidadeBotoneira): ImageHolder | null {
    if (tipo === 'VAZIA') return null
    return tipo === 'REDONDA' ? ImagesSkins.cavidadeBotoneiraRedonda1 : ImagesSkins.cavidadeBotoneiraQuadrada1
  },
}
