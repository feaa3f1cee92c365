import type { ComponentChild } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'

export interface FadeIndexedStackV2Props {
  index: number
  /** A page is built when it is first shown. */
  pages: readonly (() => ComponentChild)[]
}

/** Pages on top of each other; the one shown after a change fades in. Pages seen before keep their state. */
export function FadeIndexedStackV2({ index, pages }: FadeIndexedStackV2Props) {
  const caixa = useRef<HTMLDivElement>(null)
  const carregadas = useRef<(ComponentChild | undefined)[]>([])
  carregadas.current[index] = pages[index]?.()
  useLayoutEffect(() => {
    const entrada = caixa.current?.animate({ opacity: [0, 1] }, { duration: 400 })
    return () => entrada?.cancel()
  }, [index])
  return (
    <div ref={caixa} style={{ display: 'grid', minWidth: 0, minHeight: 0, height: '100%' }}>
      {pages.map((_, i) => {
        const pagina = carregadas.current[i]
        return pagina === undefined ? null : (
          <div
            key={i}
            inert={i !== index}
            style={{ gridArea: '1 / 1', minWidth: 0, minHeight: 0, visibility: i === index ? 'visible' : 'hidden' }}
          >
            {pagina}
          </div>
        )
      })}
    </div>
  )
}
