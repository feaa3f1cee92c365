import type { ComponentChild, CSSProperties, VNode } from 'preact'
import { type Cor, type EstiloTexto, linhasCss, type OpcoesLinhas, textoCss } from './estilos'

export interface OpcoesTextoEstilizado {
  isExtraBold?: boolean
  isBold?: boolean
  isSemiBold?: boolean
  isItalic?: boolean
  isUnderline?: boolean
  /** Line height as a factor of the font size. */
  height?: number | null
  fontSize?: number | null
  /** Stands in the line instead of the text. */
  widget?: ComponentChild
  placeholderAlignment?: 'bottom' | 'middle' | 'top' | 'baseline' | null
  color?: Cor | null
  background?: Cor | null
}

const TAGS = /<b>(.*?)<\/b>|<i>(.*?)<\/i>/gi

/** One styled run of text. What a run leaves open follows the text around it. */
export class TextoEstilizadoHolder {
  constructor(
    readonly texto: string,
    readonly opcoes: Readonly<OpcoesTextoEstilizado> = {},
  ) {}

  get fontWeight(): number | undefined {
    const { isExtraBold, isBold, isSemiBold } = this.opcoes
    return isExtraBold ? 900 : isBold ? 700 : isSemiBold ? 600 : undefined
  }

  /** Splits a text at its pairs of b and i tags. There is no nesting: whatever else looks like a tag is text. */
  static parseTextoComTagsMirvaneV2(texto: string): TextoEstilizadoHolder[] {
    const runs: TextoEstilizadoHolder[] = []
    let fim = 0
    for (const m of texto.matchAll(TAGS)) {
      if (m.index > fim) runs.push(new TextoEstilizadoHolder(texto.slice(fim, m.index)))
      const [tudo, negrito, italico] = m
      runs.push(
        negrito !== undefined
          ? new TextoEstilizadoHolder(negrito, { isBold: true })
          : new TextoEstilizadoHolder(italico ?? '', { isItalic: true }),
      )
      fim = m.index + tudo.length
    }
    if (fim < texto.length) runs.push(new TextoEstilizadoHolder(texto.slice(fim)))
    return runs
  }

  /** One rich text. The texts reach the page as text, whatever they hold. */
  static buildRichText(runs: readonly TextoEstilizadoHolder[], style?: EstiloTexto | null, linhas: OpcoesLinhas = {}): VNode {
    return (
      <span style={{ display: 'block', whiteSpace: 'pre-line', ...textoCss(style), ...linhasCss(linhas) }}>
        {runs.map((run, i) => run.construir(i))}
      </span>
    )
  }

  private construir(indice: number): VNode {
    const { widget, placeholderAlignment, color, background, fontSize, height, isItalic, isUnderline } = this.opcoes
    if (widget !== undefined && widget !== null)
      return (
        <span key={indice} style={{ display: 'inline-block', verticalAlign: placeholderAlignment ?? 'bottom' }}>
          {widget}
        </span>
      )
    const estilo: CSSProperties = textoCss({
      color: color ?? undefined,
      backgroundColor: background ?? undefined,
      fontSize: fontSize ?? undefined,
      height: height ?? undefined,
      fontWeight: this.fontWeight,
      fontStyle: isItalic ? 'italic' : undefined,
      underline: isUnderline || undefined,
    })
    return (
      <span key={indice} style={estilo}>
        {this.texto}
      </span>
    )
  }
}
