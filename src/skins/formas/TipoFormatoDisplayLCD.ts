/*
 * Chooses the image and the measurements with which the frame of a plate's display is drawn. A
 * frame type and a preview flag go in, and getBgForma picks one row of constants for them. The row
 * passes through descrever, which builds the slice and spreads the single frame padding over four
 * sides. The result is a new read-only record on each call, and no state is kept between calls.
 */
import type { Insets, Retangulo } from '../../foundation/geometria'
import { ImageHolder } from '../../foundation/ImageHolder'
import { Images } from '../../texts/Images'

export interface BgFormaDisplay {
  readonly ih: ImageHolder
  /**
   * Also the scale at which centerSlice was computed, so changing one without the other leaves the
   * slice out of step with the image.
   */
  readonly scale: number
  readonly centerSlice: Retangulo
  /**
   * Can be negative: TIPO_3 sets −6 on all four sides, so code that reads it must not assume zero
   * or more.
   */
  readonly paddingMoldura: Insets
  readonly raio: number
  readonly paddingTela: Insets
  readonly paddingVidro: number
}

const todos = (v: number): Insets => ({ left: v, top: v, right: v, bottom: v })
const lados = (horizontal: number, vertical: number): Insets => ({ left: horizontal, top: vertical, right: horizontal, bottom: vertical })

/**
 * The slice comes as one start and end pair that serves both axes, so a row can only describe a
 * stretch area that is square and lies on the image's diagonal.
 */
function descrever(
  ih: ImageHolder,
  scale: number,
  fatia: readonly [number, number],
  moldura: number,
  raio: number,
  paddingTela: Insets,
  paddingVidro: number,
): BgFormaDisplay {
  const [inicio, fim] = fatia
  // For [24, 26] this gives left 24, top 24, right 26, bottom 26, a square of 2 by 2. The four
  // values are edges, not a position with a size. They are converted with the same scale that the
  // record carries.
  const centerSlice = ImageHolder.transformarCenterSliceAsScale({ left: inicio, top: inicio, right: fim, bottom: fim }, scale)
  return { ih, scale, centerSlice, paddingMoldura: todos(moldura), raio, paddingTela, paddingVidro }
}

/** Frame of the plate's display. */
export type TipoFormatoDisplayLCD = 'TIPO_1' | 'TIPO_2' | 'TIPO_3'
/**
 * Type and constant share one name, which TypeScript allows because types and values live in
 * separate namespaces; one import serves for both.
 */
export const TipoFormatoDisplayLCD = {
  values: ['TIPO_1', 'TIPO_2', 'TIPO_3'] as readonly TipoFormatoDisplayLCD[],
  // The preview flag matters for TIPO_2 alone; the other two types return before it is read and
  // look the same in both cases.
  getBgForma(tipo: TipoFormatoDisplayLCD, isPreview = false): BgFormaDisplay {
    if (tipo === 'TIPO_1') return descrever(Images.bgLCDPianoKorvel_1_3, 2.3, [24, 26], 0, 4.2, todos(2.3), 1)
    if (tipo === 'TIPO_3') return descrever(Images.bgLCDPianoKorvel_3_1, 2.3, [37, 40], -6, 3.2, lados(3, 2.6), 3)
    // Uses the same image as the full-size row below, but at scale 5/3 instead of 4 and with
    // corner radius 6 instead of 3. The screen padding is 5.52 left and right, 5.28 top and
    // bottom.
    if (isPreview) return descrever(Images.bgLCDPianoKorvel_2_3, 5 / 3, [24, 26], 0, 6, lados(5.52, 5.28), 2)
    // TIPO_2 outside a preview ends here without a test of its own, so a value added to the type
    // would silently get this look until it has its own branch.
    return descrever(Images.bgLCDPianoKorvel_2_3, 4, [24, 26], 0, 3, todos(2.3), 2)
  },
}
