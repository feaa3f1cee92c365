/*
 * Links each line pattern of a button keyboard to its skin image: a pattern name leads to an image
 * key, and the key to the image holder in ImagesSkins.
 */
import type { ImageHolder } from '../../foundation/ImageHolder'
import { type ChaveImagemSkin, ImagesSkins } from './ImagesSkins'

/**
 * The single source for both the type and the list of values, so a new pattern needs only a row
 * here. "satisfies" makes the compiler reject an unknown image key while the literal names are
 * kept for keyof.
 */
const IMAGENS = {
  ESCADA_1: 'bgTecladoBotoesLinhasForma1',
  RELEVO_1: 'bgTecladoBotoesLinhasForma2',
  RELEVO_2: 'bgTecladoBotoesLinhasForma3',
} as const satisfies Readonly<Record<string, ChaveImagemSkin>>

/** Line pattern behind the buttons of a button keyboard. */
export type TipoLinhasBgTecladoInterno = keyof typeof IMAGENS
/**
 * Object.keys is typed as string[], hence the cast. The order is that of the rows above: ESCADA_1,
 * RELEVO_1, RELEVO_2.
 */
export const TipoLinhasBgTecladoInterno = {
  values: Object.keys(IMAGENS) as readonly TipoLinhasBgTecladoInterno[],
  // Looks the image up at call time in two steps, so RELEVO_1 gives
  // ImagesSkins.bgTecladoBotoesLinhasForma2; the number in the key need not match the one in the
  // pattern's name.
  getImg: (tipo: TipoLinhasBgTecladoInterno): ImageHolder => ImagesSkins[IMAGENS[tipo]],
}
