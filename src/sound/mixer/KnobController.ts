import { signal } from '@preact/signals'
import { ArrastoControle, type ControleArrastavel } from './ArrastoControle'
import type { Fase } from './Fase'

/** Finger's way from one end of the knob to the other, in pixels. */
const CURSO = 170

export type OuvinteKnob = (fase: Fase, valor: number) => void

export interface OpcoesKnobController {
  valor: number
  min: number
  max: number
  /** Values this near to the centre read as the centre. */
  snapCentro?: { readonly centro: number; readonly alcance: number } | null
}

/** The value behind a rotary knob, and who hears of it. Up and right turn it up. */
export class KnobController implements ControleArrastavel {
  readonly min: number
  readonly max: number
  readonly arrasto = new ArrastoControle(this)
  private readonly vnValor
  private readonly snapCentro
  private readonly ouvintes: OuvinteKnob[] = []

  constructor({ valor, min, max, snapCentro = null }: OpcoesKnobController) {
    this.min = min
    this.max = max
    this.snapCentro = snapCentro
    this.vnValor = signal(Math.min(max, Math.max(min, valor)))
  }

  get valor(): number {
    const valor = this.vnValor.value
    const { snapCentro } = this
    return snapCentro && Math.abs(valor - snapCentro.centro) <= snapCentro.alcance ? snapCentro.centro : valor
  }

  /** Share of the way, 0 to 1. */
  get fracao(): number {
    return this.max > this.min ? (this.valor - this.min) / (this.max - this.min) : 0
  }

  addListener(ouvinte: OuvinteKnob): void {
    this.ouvintes.push(ouvinte)
  }

  /** A value outside the range is ignored. */
  setValor(valor: number): void {
    if (!(valor >= this.min && valor <= this.max)) return
    this.vnValor.value = valor
    this.avisar(null)
  }

  iniciar(): void {
    this.avisar(true)
  }

  mover(dx: number, dy: number): void {
    this.andar((dx - dy) / CURSO)
  }

  andar(fracao: number): void {
    const valor = this.vnValor.peek() + fracao * (this.max - this.min)
    this.setValor(Math.min(this.max, Math.max(this.min, valor)))
  }

  terminar(): void {
    this.avisar(false)
  }

  private avisar(fase: Fase): void {
    const { valor } = this
    for (const ouvinte of this.ouvintes) ouvinte(fase, valor)
  }
}
