import type { ComponentChild } from 'preact'
import { useEffect, useRef, useState } from 'preact/hooks'
import type { Milissegundos } from '../foundation/unidades'
import { textoCss } from './estilos'

export interface CountdownProps {
  fim: Date
  /** Draws the countdown in its own way; null leaves it to the clock. */
  builder?: ((fim: Date) => ComponentChild) | null
  /** Called once the moment has passed. */
  onFinalizado: () => void
}

/** Hours, minutes and seconds, each with two digits at least. */
export function formatarRestante(ms: Milissegundos): string {
  const s = Math.max(0, Math.floor(ms / 1000))
  return [Math.floor(s / 3600), Math.floor(s / 60) % 60, s % 60].map(n => String(n).padStart(2, '0')).join(':')
}

/** A clock that counts down to a moment. */
export function CountdownWidget({ fim, builder, onFinalizado }: CountdownProps) {
  const [, setBatida] = useState(0)
  const finalizado = useRef(onFinalizado)
  finalizado.current = onFinalizado
  const instante = fim.getTime()
  useEffect(() => {
    const relogio = setInterval(() => {
      if (Date.now() > instante) {
        clearInterval(relogio)
        finalizado.current()
      } else setBatida(b => b + 1)
    }, 1000)
    return () => clearInterval(relogio)
  }, [instante])
  const vista = builder?.(fim)
  if (vista !== null && vista !== undefined) return <>{vista}</>
  return (
    <span
      role="timer"
      style={{
        display: 'block',
        textAlign: 'center',
        ...textoCss({ color: 0xffe6e6e6, fontSize: 20, fontFamily: 'VornakkAppsDigitalMono' }),
      }}
    >
      {formatarRestante(instante - Date.now())}
    </span>
  )
}
