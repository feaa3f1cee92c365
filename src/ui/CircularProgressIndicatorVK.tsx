/*
 * Draws an SVG ring in two modes chosen by value: a number gives an arc of that share, null gives
 * the spinning class and no current value for screen readers. Track and arc share one circle whose
 * path length is declared as 100, so dash lengths read as percentages at every size.
 */
import './CircularProgressIndicatorVK.css'
import { corParaCss } from '../foundation/cores'
import type { Cor } from './estilos'

export interface CircularProgressIndicatorVKProps {
  /** 0 to 1; absent: the ring spins. */
  value?: number | null
  /**
   * Without a colour no track is drawn behind the arc.
   */
  backgroundColor?: Cor | null
  color?: Cor
  strokeWidth?: number
  backgroundStrokeWidth?: number
  /**
   * A full ring uses butt regardless, so the ends don't overlap where they meet.
   */
  strokeCap?: 'butt' | 'round' | 'square'
  tamanho?: number
  rotulo?: string
}

/** A ring that fills with progress, or spins while nobody knows how much is left. */
export function CircularProgressIndicatorVK(props: CircularProgressIndicatorVKProps) {
  const {
    value = null,
    backgroundColor,
    color = 0xffe6e6e6,
    strokeWidth = 2,
    backgroundStrokeWidth = 4,
    strokeCap = 'square',
    rotulo,
  } = props
  // Smaller sizes are raised to 36; a caller that wants less has to scale the result.
  const tamanho = Math.max(36, props.tamanho ?? 36)
  const raio = tamanho / 2
  // Values outside 0 to 1 are clamped. 0.25 becomes the dash "25 100", a quarter of the ring; at 0
  // the arc is left out, since a round or square cap could still show as a dot.
  const fracao = value === null ? 0 : Math.min(1, Math.max(0, value))
  const porcento = Math.round(fracao * 100)
  // The stroke straddles the edge of the box, as the ring's own bounds are the circle.
  const circulo = { cx: raio, cy: raio, r: raio, fill: 'none', pathLength: 100 }
  // The inner group turns the circle by -90 degrees because SVG starts a circle at three o'clock,
  // and progress should start at the top.
  return (
    <svg
      class={`anel-progresso${value === null ? ' anel-progresso--girando' : ''}`}
      width={tamanho}
      height={tamanho}
      role="progressbar"
      aria-label={rotulo}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={value === null ? undefined : porcento}
      aria-valuetext={value === null ? undefined : `${porcento}%`}
    >
      {backgroundColor !== undefined && backgroundColor !== null && (
        <circle {...circulo} stroke={corParaCss(backgroundColor)} stroke-width={backgroundStrokeWidth} />
      )}
      <g class="anel-progresso__giro">
        <g transform={`rotate(-90 ${raio} ${raio})`}>
          {(value === null || fracao > 0) && (
            <circle
              class="anel-progresso__arco"
              {...circulo}
              stroke={corParaCss(color)}
              stroke-width={strokeWidth}
              stroke-linecap={fracao >= 1 ? 'butt' : strokeCap}
              stroke-dasharray={value === null ? undefined : `${fracao * 100} 100`}
            />
          )}
        </g>
      </g>
    </svg>
  )
}
