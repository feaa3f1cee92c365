import type { ComponentChild, CSSProperties, VNode } from 'preact'
import { useLayoutEffect, useMemo, useRef, useState } from 'preact/hooks'
import type { ChaveEstado } from './ChaveEstado'
import { type ControleRolagem, FadingEdgeScrollView } from './FadingEdgeScrollView'

export interface ListaVirtualProps<T> {
  itens: readonly T[]
  /** One height for all, or one for each. */
  alturaItem: number | ((item: T, indice: number) => number)
  getChave: (item: T, indice: number) => string | number
  construir: (item: T, indice: number) => ComponentChild
  chave?: ChaveEstado<ControleRolagem> | null
  /** Where the list stands when it appears. */
  pixelsInicial?: number
  onScroll?: (pixels: number) => void
  forcarSkip?: boolean
  class?: string
  style?: CSSProperties
}

/** Rows kept ready beyond each edge, in pixels. */
const RESERVA = 330
/** So far the list scrolls before it looks for new rows: few at a time, so that no frame is late. */
const PASSO = 55

/** The first and the last row (exclusive) that touch a stretch of the list; `topos` holds one edge more than there are rows. */
export function faixaVisivel(topos: Float64Array, de: number, ate: number): [number, number] {
  return [Math.max(0, buscar(topos, de) - 1), Math.min(topos.length - 1, buscar(topos, ate))]
}

/** Index of the first edge beyond the position. */
function buscar(topos: Float64Array, posicao: number): number {
  let inicio = 0
  let fim = topos.length
  while (inicio < fim) {
    const meio = (inicio + fim) >> 1
    if ((topos[meio] ?? 0) <= posicao) inicio = meio + 1
    else fim = meio
  }
  return inicio
}

/** A list of any length that only builds the rows in sight. */
export function ListaVirtual<T>(props: ListaVirtualProps<T>) {
  const { itens, alturaItem, getChave, construir } = props
  const fora = useRef<HTMLUListElement>(null)
  const topos = useMemo(() => {
    const t = new Float64Array(itens.length + 1)
    itens.forEach((item, i) => {
      t[i + 1] = (t[i] ?? 0) + (typeof alturaItem === 'number' ? alturaItem : alturaItem(item, i))
    })
    return t
  }, [itens, alturaItem])
  const total = topos[itens.length] ?? 0
  // The stretch moves in steps, so that most scroll events draw nothing.
  const [janela, setJanela] = useState({ pixels: Math.floor((props.pixelsInicial ?? 0) / PASSO) * PASSO, altura: 640 })

  const rolar = (pixels: number) => {
    const passo = Math.floor(pixels / PASSO) * PASSO
    setJanela(j => (j.pixels === passo ? j : { ...j, pixels: passo }))
    props.onScroll?.(pixels)
  }

  useLayoutEffect(() => {
    const rolagem = fora.current?.parentElement?.parentElement
    if (!rolagem) return
    if (props.pixelsInicial) rolagem.scrollTop = props.pixelsInicial
    const observador = new ResizeObserver(() => {
      const altura = rolagem.clientHeight
      setJanela(j => (j.altura === altura ? j : { ...j, altura }))
    })
    observador.observe(rolagem)
    return () => observador.disconnect()
  }, [])

  const [primeiro, ultimo] = faixaVisivel(topos, janela.pixels - RESERVA, janela.pixels + janela.altura + PASSO + RESERVA)
  // While the owner's rows are the same, so are their nodes: scrolling draws none of them anew.
  const nos = useMemo(() => new Map<number, VNode>(), [topos, construir, getChave])
  for (const indice of nos.keys()) if (indice < primeiro || indice >= ultimo) nos.delete(indice)
  const linha = (item: T, indice: number): VNode => {
    let no = nos.get(indice)
    if (!no) {
      const topo = topos[indice] ?? 0
      no = (
        <li
          key={getChave(item, indice)}
          aria-setsize={itens.length}
          aria-posinset={indice + 1}
          style={{
            position: 'absolute',
            inset: '0 0 auto',
            top: topo,
            height: (topos[indice + 1] ?? topo) - topo,
            contain: 'layout style',
          }}
        >
          {construir(item, indice)}
        </li>
      )
      nos.set(indice, no)
    }
    return no
  }
  return (
    <FadingEdgeScrollView
      chave={props.chave}
      forcarSkip={props.forcarSkip}
      class={props.class}
      style={props.style}
      onScroll={c => rolar(c.pixels)}
    >
      <ul ref={fora} style={{ margin: 0, padding: 0, listStyle: 'none', position: 'relative', height: total, contain: 'layout' }}>
        {itens.slice(primeiro, ultimo).map((item, i) => linha(item, primeiro + i))}
      </ul>
    </FadingEdgeScrollView>
  )
}
