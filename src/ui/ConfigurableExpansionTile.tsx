/*
 * Keeps two states apart: whether the tile is open, and whether its rows are built. Opening sets
 * both at once, while closing drops the rows only after a delay, so they stay visible while they
 * fold away. A map outside the component carries the open state from one mounting to the next for
 * tiles that have a name.
 */
import './ConfigurableExpansionTile.css'
import './kit.css'
import type { ComponentChildren } from 'preact'
import { useEffect, useRef, useState } from 'preact/hooks'
import { Icone } from './icones/Icone'
import { useTinta } from './tinta'
import { papelBotao, useToque } from './toque'

export interface ConfigurableExpansionTileProps {
  header: ComponentChildren
  children?: ComponentChildren
  onExpansionChanged?: ((expandido: boolean) => void) | null
  initiallyExpanded?: boolean
  /** Tiles with the same name open as they were left, on every page of this run. */
  idMemoria?: string | null
}

const DURACAO = 500
const memoria = new Map<string, boolean>()

/** A header that opens and closes the rows below it. */
export function ConfigurableExpansionTile(props: ConfigurableExpansionTileProps) {
  const { header, children, onExpansionChanged, initiallyExpanded = true, idMemoria } = props
  // A remembered false must win over initiallyExpanded, which ?? allows and || would not.
  const [expandido, setExpandido] = useState(() => (idMemoria ? memoria.get(idMemoria) : undefined) ?? initiallyExpanded)
  // Rows that nobody can see leave the page, once the closing has run.
  const [construido, setConstruido] = useState(expandido)
  const topo = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (expandido) return
    // Opening again within 500 ms clears this timer, so the rows are kept and not rebuilt.
    const relogio = setTimeout(() => setConstruido(false), DURACAO)
    return () => clearTimeout(relogio)
  }, [expandido])
  // Passed as a function because the ref is still empty during the first render.
  const tinta = useTinta(() => topo.current)
  const toque = useToque({
    ...tinta,
    onTap: () => {
      const novo = !expandido
      // The rows must exist for the tile to open: the open class is set only when both states are
      // true.
      if (novo) setConstruido(true)
      setExpandido(novo)
      if (idMemoria) memoria.set(idMemoria, novo)
      onExpansionChanged?.(novo)
    },
  })
  return (
    <div class={expandido && construido ? 'expansivel--aberto' : undefined}>
      <div ref={topo} class="kit-toque expansivel__topo" {...papelBotao(null, { 'aria-expanded': expandido })} {...toque}>
        <span class="expansivel__seta">
          <Icone nome="expand-more" />
        </span>
        <div class="expansivel__titulo">{header}</div>
        <span class="expansivel__par" />
      </div>
      <div class="expansivel__filhos">
        <div inert={!expandido}>{construido ? children : null}</div>
      </div>
    </div>
  )
}
