/*
 * Draws a star as two layers of the same outline, a dark one and a golden one on top that starts
 * out transparent. When the star is earned, an effect animates the drawing directly through its
 * refs, without drawing the component again.
 */
import { useLayoutEffect, useRef } from 'preact/hooks'
import { Curvas } from '../../ui/curvas'

/** A star of the results. When it is earned it grows, shakes and lights up. */
export function EstrelaClassificacao({ isAcesa, tamanho }: { isAcesa: boolean; tamanho: number }) {
  const estrela = useRef<SVGSVGElement>(null)
  const luz = useRef<SVGGElement>(null)
  useLayoutEffect(() => {
    if (!isAcesa) return
    const easing = Curvas.easeOutCubic.css
    // The star grows to 1.4 at about 1105 ms (500 plus 55 per cent of 1100) and settles at 1.1,
    // held by the forward fill. The shake ends at 0 degrees, so it needs no fill. Scale and
    // rotation are separate properties and can run together. The light is fully on after 690 ms.
    const animacoes = [
      estrela.current?.animate([{ scale: 1, easing }, { scale: 1.4, offset: 0.55, easing }, { scale: 1.1 }], {
        delay: 500,
        duration: 1100,
        fill: 'forwards',
      }),
      estrela.current?.animate(
        [0, 9, 0, -9, 0, 9, 0, -9, 0].map(graus => ({ rotate: `${graus}deg` })),
        { delay: 500, duration: 500 },
      ),
      luz.current?.animate([{ opacity: 0 }, { opacity: 1 }], { delay: 600, duration: 90, fill: 'forwards' }),
    ]
    // Cancelling also drops the forward fills, so a star that is no longer earned goes back to its
    // dark look and plain size.
    return () => {
      for (const animacao of animacoes) animacao?.cancel()
    }
  }, [isAcesa])
  const forma = 'M50 6 62.4 34.5 93.5 37.6 70.1 58.3 76.9 88.8 50 72.8 23.1 88.8 29.9 58.3 6.5 37.6 37.6 34.5Z'
  return (
    <svg
      ref={estrela}
      width={tamanho}
      height={tamanho}
      viewBox="0 0 100 100"
      stroke-linejoin="round"
      style={{ overflow: 'visible' }}
      aria-hidden="true"
    >
      <path d={forma} fill="#2a3036" stroke="#454c54" stroke-width="7" />
      <g ref={luz} opacity="0">
        <path d={forma} fill="url(#estrela-ouro)" stroke="#8a5a14" stroke-width="7" paint-order="stroke" />
        <path d="M50 6 62.4 34.5 93.5 37.6 50 54Z M50 6 37.6 34.5 6.5 37.6 50 54Z" fill="#fff6d6" opacity="0.35" />
      </g>
      <defs>
        <linearGradient id="estrela-ouro" x2="0.4" y2="1">
          <stop offset="0" stop-color="#ffe9a0" />
          <stop offset="0.5" stop-color="#f3bb3d" />
          <stop offset="1" stop-color="#c07f18" />
        </linearGradient>
      </defs>
    </svg>
  )
}
