/*
 * Keeps base colour, shade, HSV value and mode in step as signals that the views read. Each of the
 * three changing methods updates its signals first and calls `onCor` last, so the callback finds
 * the new state in place. The constructor reports nothing.
 */
import { signal } from '@preact/signals'
import type { Cor } from '../../foundation/unidades'
import { corParaHsv, type Hsv, hsvParaCor } from './hsv'
import { PALETA_BASICA, TOM_DA_COR, tonsDe } from './tons'

export type ModoSeletorCor = 'BASICO' | 'AVANCADO'

/** One colour, chosen from a palette and its shades or on a wheel. */
export class SeletorCorState {
  /** The colour whose shades are offered. */
  readonly vnBase = signal<Cor>(0)
  readonly vnTom = signal(TOM_DA_COR)
  /** Kept apart from the colour: black and white would forget their hue. */
  readonly vnHsv = signal<Hsv>({ h: 0, s: 0, v: 0 })
  readonly vnModo = signal<ModoSeletorCor>('BASICO')

  constructor(
    inicial: Cor,
    private readonly onCor: (cor: Cor) => void,
  ) {
    const base = PALETA_BASICA.find(cor => tonsDe(cor).includes(inicial))
    this.vnBase.value = base ?? inicial
    // Shades can repeat. White's first six are all white, so the last match gives 5, the place
    // where other colours have their base, and not 0.
    this.vnTom.value = base === undefined ? TOM_DA_COR : tonsDe(base).lastIndexOf(inicial)
    this.vnHsv.value = corParaHsv(inicial)
    if (base === undefined) this.vnModo.value = 'AVANCADO'
  }

  get tons(): readonly Cor[] {
    return tonsDe(this.vnBase.value)
  }

  escolher(cor: Cor): void {
    this.vnBase.value = cor
    this.vnTom.value = TOM_DA_COR
    this.vnHsv.value = corParaHsv(cor)
    this.onCor(cor)
  }

  escolherTom(tom: number): void {
    const cor = this.tons[tom]
    // An index outside the shades gives undefined and is ignored. So is the current shade, which
    // keeps a slider that repeats its value from reporting again.
    if (cor === undefined || tom === this.vnTom.peek()) return
    this.vnTom.value = tom
    this.vnHsv.value = corParaHsv(cor)
    this.onCor(cor)
  }

  mudarHsv(parte: Partial<Hsv>): void {
    const hsv = { ...this.vnHsv.peek(), ...parte }
    const cor = hsvParaCor(hsv)
    this.vnHsv.value = hsv
    // The wheel's colour becomes the base, so the palette view then offers shades of it.
    this.vnBase.value = cor
    this.vnTom.value = TOM_DA_COR
    this.onCor(cor)
  }
}
