import './FadingEdgeScrollView.css'
import type { ComponentChildren, CSSProperties } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'
import type { ChaveEstado } from './ChaveEstado'
import { calcEstadoRolagem, type EstadoRolagem } from './estadoRolagem'

/** What others do with a scroll view: read and set where it stands. */
export class ControleRolagem {
  elemento: HTMLElement | null = null

  constructor(readonly horizontal: boolean) {}

  get pixels(): number {
    const e = this.elemento
    return e ? (this.horizontal ? e.scrollLeft : e.scrollTop) : 0
  }

  get extensaoMaxima(): number {
    const e = this.elemento
    if (!e) return 0
    return this.horizontal ? e.scrollWidth - e.clientWidth : e.scrollHeight - e.clientHeight
  }

  jumpTo(pixels: number): void {
    this.elemento?.scrollTo(this.horizontal ? { left: pixels } : { top: pixels })
  }

  animateTo(pixels: number): void {
    this.elemento?.scrollTo({ [this.horizontal ? 'left' : 'top']: pixels, behavior: 'smooth' })
  }
}

export interface FadingEdgeScrollViewProps {
  chave?: ChaveEstado<ControleRolagem> | null
  horizontal?: boolean
  /** Each edge fades over half its fraction of the view. 0: never. */
  gradientFractionOnStart?: number
  gradientFractionOnEnd?: number
  /** Weak devices show the content without fading edges. */
  forcarSkip?: boolean
  semBarra?: boolean
  children?: ComponentChildren
  onScroll?: (controle: ControleRolagem) => void
  class?: string
  style?: CSSProperties
}

/** Content that scrolls, and fades at an edge beyond which there is more. */
export function FadingEdgeScrollView(props: FadingEdgeScrollViewProps) {
  const { horizontal = false, gradientFractionOnStart = 0.04, gradientFractionOnEnd = 0.04, forcarSkip = false, chave } = props
  const caixa = useRef<HTMLDivElement>(null)
  const conteudo = useRef<HTMLDivElement>(null)
  const atual = useRef(props)
  atual.current = props

  useLayoutEffect(() => {
    const elemento = caixa.current
    if (!elemento) return
    const controle = new ControleRolagem(horizontal)
    controle.elemento = elemento
    if (chave) chave.currentState = controle
    let estado: EstadoRolagem | null = null
    // Straight into the page: nothing is drawn anew while a finger scrolls.
    const atualizar = () => {
      const novo = calcEstadoRolagem(controle.pixels, controle.extensaoMaxima)
      if (novo === estado) return
      estado = novo
      const antes = novo === 'scrollableAtEnd' || novo === 'scrollableInTheMiddle'
      const depois = novo === 'scrollableAtStart' || novo === 'scrollableInTheMiddle'
      elemento.style.setProperty('--ini', `${antes ? gradientFractionOnStart * 50 : 0}%`)
      elemento.style.setProperty('--fim', `${depois ? gradientFractionOnEnd * 50 : 0}%`)
      elemento.classList.toggle('rolagem--suave', !forcarSkip && (antes || depois))
    }
    const aoRolar = () => {
      atualizar()
      atual.current.onScroll?.(controle)
    }
    // A plain mouse wheel only turns one way; here that way is sideways.
    const aoGirar = (e: WheelEvent) => {
      if (e.deltaX || e.ctrlKey || controle.extensaoMaxima <= 0) return
      e.preventDefault()
      controle.jumpTo(controle.pixels + e.deltaY)
    }
    elemento.addEventListener('scroll', aoRolar, { passive: true })
    if (horizontal) elemento.addEventListener('wheel', aoGirar, { passive: false })
    // Also answers once at the beginning, after the frame's own layout: measuring here would cost a second one.
    const observador = new ResizeObserver(atualizar)
    observador.observe(elemento)
    if (conteudo.current) observador.observe(conteudo.current)
    return () => {
      elemento.removeEventListener('scroll', aoRolar)
      elemento.removeEventListener('wheel', aoGirar)
      observador.disconnect()
      if (chave?.currentState === controle) chave.currentState = null
    }
  }, [horizontal, gradientFractionOnStart, gradientFractionOnEnd, forcarSkip, chave])

  return (
    <div
      ref={caixa}
      class={`rolagem${horizontal ? ' rolagem--horizontal' : ''}${props.semBarra ? ' rolagem--sem-barra' : ''} ${props.class ?? ''}`}
      style={props.style}
    >
      <div ref={conteudo} style={horizontal ? { display: 'flex', width: 'max-content', minWidth: '100%' } : { minHeight: 'min-content' }}>
        {props.children}
      </div>
    </div>
  )
}
