/*
 * Draws text with a stroke painted beneath its fill, and sets the outline properties after the
 * shared text and line styles so that they take precedence.
 */
import { corParaCss } from '../foundation/cores'
import { type Cor, type EstiloTexto, linhasCss, type OpcoesLinhas, type Sombra, sombrasCss, textoCss } from './estilos'

export interface BorderedTextProps extends OpcoesLinhas {
  texto: string
  style?: EstiloTexto | null
  /**
   * The stroke is centred on the edge of each letter and the fill covers its inner half, so a
   * width of 4 shows about 2 pixels outside.
   */
  strokeWidth?: number
  strokeColor?: Cor
  shadows?: readonly Sombra[]
}

/** Text with an outline behind its letters. */
export function BorderedText({ texto, style, strokeWidth = 1, strokeColor = 0xff000000, shadows, ...linhas }: BorderedTextProps) {
  return (
    <span
      style={{
        display: 'block',
        ...textoCss(style),
        ...linhasCss(linhas),
        WebkitTextStroke: `${strokeWidth}px ${corParaCss(strokeColor)}`,
        paintOrder: 'stroke fill',
        strokeLinecap: 'round',
        strokeLinejoin: 'round',
        textShadow: sombrasCss(shadows),
      }}
    >
      {texto}
    </span>
  )
}
