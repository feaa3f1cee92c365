/*
 * Draws one label over a radial gradient that reaches 12px beyond it above and below and 32px at
 * the sides. Both inner spans are positioned, so document order paints the text, which comes
 * second, over the light.
 */
import { corParaCss } from '../foundation/cores'
import { type Cor, textoCss } from './estilos'

export interface TextComEstiloGlowProps {
  texto: string
  corTexto: Cor
  corGlow: Cor
  fontSize: number
}

/** A bold label over a cloud of light. */
export function TextComEstiloGlowWidget({ texto, corTexto, corGlow, fontSize }: TextComEstiloGlowProps) {
  const estilo = textoCss({ color: corTexto, fontSize, fontWeight: 700, height: 1, fontFamily: 'FonteNovaUIAccordions' })
  return (
    <span style={{ position: 'relative', display: 'inline-block', whiteSpace: 'pre', ...estilo }}>
      <span
        style={{
          position: 'absolute',
          inset: '-12px -32px',
          background: `radial-gradient(closest-side, ${corParaCss(corGlow)}, transparent)`,
        }}
      />
      <span style={{ position: 'relative' }}>{texto}</span>
    </span>
  )
}
