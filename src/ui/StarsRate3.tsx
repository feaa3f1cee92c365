/*
 * Draws three stars at fixed places, the outer two reaching 32 px beyond the box, and lights those
 * whose index is below the result.
 */
import { Icone } from './icones/Icone'

const LUGARES = [
  { left: -32, top: 0 },
  { left: 'calc(50% - 10px)', top: -3 },
  { right: -32, top: 0 },
]

/** The result of a lesson: 0 to 3 stars, or −1 while there is none. */
export function StarsRate3Widget({ numEstrelas }: { numEstrelas: number }) {
  // Unlit stars are darker while there is no result: −1 gives three dark ones, 0 three lighter
  // grey ones.
  const apagada = numEstrelas < 0 ? 0xff33373d : 0xff565c65
  return (
    <div style={{ position: 'relative', height: 20 }} role="img" aria-label={`${Math.max(0, numEstrelas)}/3`}>
      {LUGARES.map((lugar, i) => (
        <span key={String(lugar.left)} style={{ position: 'absolute', ...lugar }}>
          <Icone nome="star" tamanho={20} cor={numEstrelas > i ? 0xffffc107 : apagada} />
        </span>
      ))}
    </div>
  )
}
