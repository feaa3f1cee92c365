/*
 * Wraps its children in a div and watches that div with a ResizeObserver, reporting width and
 * height in whole pixels.
 */
import type { ComponentChildren } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'
import type { Tamanho } from './estilos'

/** Tells the size of its content after layout, whenever it has changed. */
export function MeasureSize({ children, onChange }: { children?: ComponentChildren; onChange: (tamanho: Tamanho) => void }) {
  const caixa = useRef<HTMLDivElement>(null)
  const avisar = useRef(onChange)
  // Renewed on each render, so the observer, created once on mount, calls the latest callback.
  avisar.current = onChange
  useLayoutEffect(() => {
    const e = caixa.current
    if (!e) return
    let ultimo: Tamanho | null = null
    const observador = new ResizeObserver(() => {
      const tamanho = { width: e.offsetWidth, height: e.offsetHeight }
      // Rounded sizes can stay equal although the observer fired; such repeats are dropped.
      if (ultimo?.width === tamanho.width && ultimo.height === tamanho.height) return
      ultimo = tamanho
      avisar.current(tamanho)
    })
    observador.observe(e)
    return () => observador.disconnect()
  }, [])
  return <div ref={caixa}>{children}</div>
}
