/*
 * Holds side values, of which right and bottom may be null, and gives a scaled copy or a text
 * form.
 */
import { doubleParaTexto } from './doubleParaTexto'

export class LTRB {
  constructor(
    public l: number,
    public t: number,
    public r: number | null = null,
    public b: number | null = null,
  ) {}

  static fromSingle(x: number): LTRB {
    return new LTRB(x, x, x, x)
  }

  /** All sides a fifth larger; right and bottom must be there. */
  mult(): LTRB {
    // Without this check a null side would multiply to 0 and pass for a real one.
    if (this.r === null || this.b === null) throw new TypeError('LTRB.mult needs all four sides')
    return new LTRB(this.l * 1.2, this.t * 1.2, this.r * 1.2, this.b * 1.2)
  }

  toString(): string {
    const [l, t, r, b] = [this.l, this.t, this.r, this.b].map(v => (v === null ? 'null' : doubleParaTexto(v)))
    return `LTRB{l: ${l}, t: ${t}, r: ${r}, b: ${b}}`
  }
}
