/*
 * Shows a sideways list that builds only the items near the visible part, each placed by its index
 * times a fixed width. The state janela joins two sources: scrolling sets the first index, and
 * measuring sets the size. Nothing is built until a width is known; then the list jumps to its
 * starting position and, if asked, glides in.
 */
import './ListaHorizontal.css'
import type { ComponentChild, VNode } from 'preact'
import { useLayoutEffect, useMemo, useRef, useState } from 'preact/hooks'
import { ChaveEstado } from '../../ui/ChaveEstado'
import { type ControleRolagem, FadingEdgeScrollView } from '../../ui/FadingEdgeScrollView'

export interface ListaHorizontalProps<T> {
  itens: readonly T[]
  /** Width of every item. */
  extensao: number
  /** Space before the first item. */
  recuo?: number
  /**
   * Must be unique within the list, as it becomes the element's key.
   */
  getChave: (item: T) => string | number
  /**
   * Pass a stable function: a new one on each drawing empties the cache of built items.
   */
  construir: (item: T, altura: number) => ComponentChild
  /** Where the list stands when it appears, given its width. */
  getPixelsInicial?: (largura: number) => number
  /** Another value places the list anew. */
  chavePosicao?: string
  /** Glides to its start when it appears, which tells that there is more. */
  isApresentar?: boolean
  onScroll?: (pixels: number) => void
}

/** Items kept ready beyond each edge. */
const RESERVA = 1
const DESVIO_APRESENTACAO = 120

/** Groups side by side, any number of them; only those in sight are built. */
export function ListaHorizontal<T>(props: ListaHorizontalProps<T>) {
  const { itens, extensao, recuo = 0, getChave, construir, getPixelsInicial, chavePosicao, isApresentar, onScroll } = props
  const [chave] = useState(() => new ChaveEstado<ControleRolagem>('listaHorizontal'))
  const caixa = useRef<HTMLDivElement>(null)
  const [janela, setJanela] = useState({ primeiro: 0, largura: 0, altura: 0 })

  const rolar = (pixels: number) => {
    // With a width of 200, a recuo of 20 and 500 pixels scrolled, floor(480 / 200) is 2, and the
    // reserve makes the first index 1.
    const primeiro = Math.max(0, Math.floor((pixels - recuo) / extensao) - RESERVA)
    // Returning the same object tells Preact that nothing changed, so most scroll events cause no
    // drawing.
    setJanela(j => (j.primeiro === primeiro ? j : { ...j, primeiro }))
  }

  useLayoutEffect(() => {
    const elemento = caixa.current
    if (!elemento) return
    const medir = () => {
      const { clientWidth: largura, clientHeight: altura } = elemento
      setJanela(j => (j.largura === largura && j.altura === altura ? j : { ...j, largura, altura }))
    }
    // Measured once at once, before the first paint; the observer then follows later changes of
    // size.
    medir()
    const observador = new ResizeObserver(medir)
    observador.observe(elemento)
    return () => observador.disconnect()
  }, [])

  const isMedida = janela.largura > 0
  useLayoutEffect(() => {
    const controle = chave.currentState
    // Runs when a width is first known or chavePosicao changes, not on an ordinary resize, which
    // would throw away the user's position.
    if (!controle || !isMedida || !getPixelsInicial) return
    controle.jumpTo(getPixelsInicial(janela.largura))
    // Reads the position back after the jump, so the window matches where the list really stands.
    rolar(controle.pixels)
  }, [chave, isMedida, chavePosicao])

  useLayoutEffect(() => {
    // Only a transform is animated, so the scroll position stays untouched.
    if (!isApresentar || !isMedida) return
    caixa.current
      ?.querySelector('.lista-horizontal__itens')
      ?.animate([{ transform: `translateX(${-DESVIO_APRESENTACAO}px)` }, { transform: 'none' }], {
        duration: 1000,
        easing: 'cubic-bezier(0.22, 1, 0.36, 1)',
      })
  }, [isMedida])

  // Exclusive end. The extra 1 covers items cut at both edges, and the reserve counts twice
  // because primeiro already stepped back by one. A width of 600 with items of 200 and primeiro 1
  // gives 7, so items 1 to 6 are built.
  const ultimo = janela.primeiro + Math.ceil(janela.largura / extensao) + 1 + 2 * RESERVA
  // Scrolling draws no group anew that stays in sight.
  const nos = useMemo(() => new Map<number, VNode>(), [itens, extensao, recuo, construir, janela.altura])
  // Items that left the window are dropped, which keeps the cache small. A Map allows deletion
  // while its keys are walked.
  for (const indice of nos.keys()) if (indice < janela.primeiro || indice >= ultimo) nos.delete(indice)
  const linha = (item: T, indice: number): VNode => {
    const pronto = nos.get(indice)
    // Handing Preact the very same node lets it skip that item's whole subtree.
    if (pronto) return pronto
    const no = (
      <li
        key={getChave(item)}
        aria-setsize={itens.length}
        aria-posinset={indice + 1}
        style={{ left: recuo + indice * extensao, width: extensao }}
      >
        {construir(item, janela.altura)}
      </li>
    )
    nos.set(indice, no)
    return no
  }
  return (
    <div ref={caixa} class="lista-horizontal">
      <FadingEdgeScrollView
        chave={chave}
        horizontal
        semBarra
        class="lista-horizontal__rolagem"
        onScroll={({ pixels }) => {
          rolar(pixels)
          onScroll?.(pixels)
        }}
      >
        <ul class="lista-horizontal__itens" style={{ width: recuo + itens.length * extensao }}>
          {isMedida && itens.slice(janela.primeiro, ultimo).map((item, i) => linha(item, janela.primeiro + i))}
        </ul>
      </FadingEdgeScrollView>
    </div>
  )
}
