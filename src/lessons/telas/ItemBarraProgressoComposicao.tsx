/*
 * Shows a label beside a bar filled in proportion to a value, with larger text when isTela7Mais()
 * holds.
 */
import { isTela7Mais } from '../../foundation/dispositivo'

export interface ItemBarraProgressoProps {
  rotulo: string
  /** 0 to 1. */
  value: number
  fontSize?: number
}

/** One part of a grade. A tiny one still shows. */
export function ItemBarraProgressoComposicaoWidget({ rotulo, value, fontSize = 14 }: ItemBarraProgressoProps) {
  // Out-of-range values are clamped: 1.3 fills the bar and -0.2 empties it, and the spoken
  // percentage agrees.
  const fracao = Math.min(1, Math.max(0, value))
  return (
    <div class="barra-nota">
      <span style={{ fontSize: fontSize * (isTela7Mais() ? 1.4 : 1) }}>{rotulo}</span>
      <span class="barra-nota__trilho" role="img" aria-label={`${Math.round(fracao * 100)}%`}>
        <i style={{ width: `${fracao * 100}%`, height: fracao <= 0.02 ? '30%' : '100%' }} />
      </span>
    </div>
  )
}
