/*
 * Carries two mutable coordinates and leaves their printed form to `doubleParaTexto`.
 */
import { doubleParaTexto } from './doubleParaTexto'

export class PointD {
  constructor(
    public x: number,
    public y: number,
  ) {}

  toString(): string {
    return `PointD{x: ${doubleParaTexto(this.x)}, y: ${doubleParaTexto(this.y)}}`
  }
}
