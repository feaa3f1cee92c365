import type { ComponentChildren } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { isAverageBudgetPerfOuMenos } from '../foundation/dispositivo'
import type { ChaveEstado } from './ChaveEstado'
import type { ControleRolagem } from './FadingEdgeScrollView'

export interface FadeEdgeScrollContainerProps {
  /** Zero or more: pixels. Below zero: that fraction of the height. */
  tamFade: number
  /** The scroll view inside. */
  kRolagem: ChaveEstado<ControleRolagem>
  children?: ComponentChildren
}

/** Share of the height over which an edge fades. */
function fracaoFade(tamFade: number, altura: number): number {
  return tamFade < 0 ? -tamFade : altura > 0 ? tamFade / altura : 0
}

/** Fades the upper and lower edge of whatever stands round a scroll view, while there is more beyond them. */
export function FadeEdgeScrollContainerWidget({ tamFade, kRolagem, children }: FadeEdgeScrollContainerProps) {
  const caixa = useRef<HTMLDivElement>(null)
  const leve = isAverageBudgetPerfOuMenos()
  useLayoutEffect(() => {
    const fora = caixa.current
    const rolagem = kRolagem.currentState
    if (!fora || !rolagem?.elemento || leve) return
    const { elemento } = rolagem
    const atualizar = () => {
      const f = fracaoFade(tamFade, fora.clientHeight) * 100
      const topo = rolagem.pixels > 0.5 ? f : 0
      const fim = rolagem.pixels < rolagem.extensaoMaxima - 0.5 ? f : 0
      fora.style.maskImage = topo || fim ? `linear-gradient(transparent, #000 ${topo}%, #000 ${100 - fim}%, transparent)` : 'none'
    }
    atualizar()
    elemento.addEventListener('scroll', atualizar, { passive: true })
    const observador = new ResizeObserver(atualizar)
    for (const e of [fora, elemento, elemento.firstElementChild]) if (e) observador.observe(e)
    return () => {
      elemento.removeEventListener('scroll', atualizar)
      observador.disconnect()
    }
  }, [tamFade, kRolagem, leve])
  return (
    <div ref={caixa} style={{ minHeight: 0, height: '100%' }}>
      {children}
    </div>
  )
}
