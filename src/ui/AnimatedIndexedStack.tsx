import type { ComponentChild } from 'preact'
import { useLayoutEffect, useRef, useState } from 'preact/hooks'
import type { Milissegundos } from '../foundation/unidades'
import { aoTerminar } from './animacoes'

/** How a page comes and goes. */
export const TipoAnim = {
  ENTRANDO_DIR: 'ENTRANDO_DIR',
  ENTRANDO_ESQ: 'ENTRANDO_ESQ',
  SAINDO_DIR: 'SAINDO_DIR',
  SAINDO_ESQ: 'SAINDO_ESQ',
} as const
export type TipoAnim = (typeof TipoAnim)[keyof typeof TipoAnim]

const DESVIO = 110

export interface AnimatedIndexedStackProps {
  index: number
  pages: readonly ComponentChild[]
  isSlide?: boolean
  duracao: Milissegundos
}

/** Pages on top of each other: the old one leaves to the left, then the new one comes in from the right. */
export function AnimatedIndexedStack({ index, pages, isSlide = false, duracao }: AnimatedIndexedStackProps) {
  const [exibido, setExibido] = useState(index)
  const caixa = useRef<HTMLDivElement>(null)
  const pedido = useRef(index)
  pedido.current = index

  const mover = (tipo: TipoAnim): Animation | null => {
    const sai = tipo === TipoAnim.SAINDO_ESQ
    const quadros = {
      opacity: sai ? [1, 0] : [0, 1],
      ...(isSlide ? { translate: sai ? ['0', `${-DESVIO}px`] : [`${DESVIO}px`, '0'] } : {}),
    }
    return caixa.current?.animate(quadros, { duration: duracao, fill: sai ? 'forwards' : 'none' }) ?? null
  }

  // The page that shows comes in; a new wish sends it out first, and only the last wish enters.
  useLayoutEffect(() => {
    const entrada = mover(TipoAnim.ENTRANDO_DIR)
    return () => entrada?.cancel()
  }, [exibido])
  useLayoutEffect(() => {
    if (index === exibido) return
    const saida = mover(TipoAnim.SAINDO_ESQ)
    if (!saida) return
    void aoTerminar(saida).then(completa => completa && setExibido(pedido.current))
    return () => saida.cancel()
  }, [index, exibido])

  return (
    <div ref={caixa} style={{ display: 'grid', minWidth: 0, minHeight: 0 }}>
      {pages.map((pagina, i) => (
        <div
          key={i}
          inert={i !== exibido}
          style={{ gridArea: '1 / 1', minWidth: 0, minHeight: 0, visibility: i === exibido ? 'visible' : 'hidden' }}
        >
          {pagina}
        </div>
      ))}
    </div>
  )
}
