import { doubleParaTexto, textoParaDouble } from './doubleParaTexto'
import type { Insets } from './geometria'

/** Four numbers that place a drawn part; as insets they are left, top, right and bottom. */
export class LWHB {
  constructor(
    public l: number,
    public w: number,
    public h: number,
    public b: number,
  ) {}

  /** The text that stored records and cache keys use: "12.0_3.5_0.0_40.25". */
  static toCompactStr(valor: LWHB | null | undefined): string | null {
    return valor ? [valor.l, valor.w, valor.h, valor.b].map(doubleParaTexto).join('_') : null
  }

  static fromCompactStr(texto: string | null | undefined): LWHB | null {
    if (texto === null || texto === undefined) return null
    const partes = texto.split('_')
    if (partes.length < 4) throw new SyntaxError(`Invalid placement: ${texto}`)
    const [l = 0, w = 0, h = 0, b = 0] = partes.slice(0, 4).map(textoParaDouble)
    return new LWHB(l, w, h, b)
  }

  toEdgeInsets(): Insets {
    return { left: this.l, top: this.w, right: this.h, bottom: this.b }
  }

  toString(): string {
    const [l, w, h, b] = [this.l, this.w, this.h, this.b].map(doubleParaTexto)
    return `LWHB{l: ${l}, w: ${w}, h: ${h}, b: ${b}}`
  }
}
