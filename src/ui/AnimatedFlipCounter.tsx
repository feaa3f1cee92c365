import './AnimatedFlipCounter.css'
import { useLayoutEffect, useRef } from 'preact/hooks'
import type { Milissegundos } from '../foundation/unidades'
import { animarQuadros } from './animarQuadros'
import { type Curva, Curvas } from './curvas'
import { type EstiloTexto, textoCss } from './estilos'

export interface AnimatedFlipCounterProps {
  value: number
  /** Time of one roll of the digits. */
  duration: Milissegundos
  curve?: Curva
  textStyle?: EstiloTexto | null
}

/** The number that stands at each place from the left on: 123 gives 1, 12, 123. So a place rolls through everything it passes. */
export function valoresDosDigitos(n: number): number[] {
  const valores: number[] = []
  for (let v = Math.abs(n); v > 0; v = Math.floor(v / 10)) valores.unshift(v)
  return valores.length ? valores : [0]
}

/** A whole number whose digits roll like a mechanical counter. */
export function AnimatedFlipCounter({ value, duration, curve = Curvas.linear, textStyle }: AnimatedFlipCounterProps) {
  const n = Math.round(value)
  const valores = valoresDosDigitos(n)
  return (
    <span class="contador-flip" style={textoCss(textStyle)} role="img" aria-label={String(n)}>
      <span class="contador-flip__sinal" style={{ opacity: n < 0 ? 1 : 0, maxWidth: n < 0 ? '1em' : 0 }}>
        -
      </span>
      {valores.map((valor, i) => (
        // A place keeps its roll when the number grows: it is counted from the right.
        <SingleDigitFlipCounter key={valores.length - i} value={valor} duration={duration} curve={curve} />
      ))}
    </span>
  )
}

function SingleDigitFlipCounter({ value, duration, curve }: { value: number; duration: Milissegundos; curve: Curva }) {
  const sai = useRef<HTMLElement>(null)
  const entra = useRef<HTMLElement>(null)
  const mostrado = useRef(value)
  useLayoutEffect(() => {
    const desenhar = (v: number) => {
      mostrado.current = v
      const w = Math.floor(v)
      const f = v - w
      const colocar = (e: HTMLElement | null, digito: number, y: number, opacidade: number) => {
        if (!e) return
        e.textContent = String(((digito % 10) + 10) % 10)
        e.style.transform = `translateY(${-y * 100}%)`
        e.style.opacity = String(opacidade)
      }
      colocar(sai.current, w, f, 1 - f)
      colocar(entra.current, w + 1, f - 1, f)
    }
    const de = mostrado.current
    desenhar(de)
    if (de === value) return
    return animarQuadros(duration, curve, progresso => desenhar(progresso === 1 ? value : de + (value - de) * progresso))
  }, [value, duration, curve])
  return (
    <span class="contador-flip__digito" aria-hidden>
      <i ref={sai} />
      <i ref={entra} />
    </span>
  )
}
