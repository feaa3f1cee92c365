/*
 * Draws a row of tabs above a strip that scrolls sideways, one page to a tab. The index of the
 * current page drives the active tab, the indicator and which page is not inert. A tap or an arrow
 * key sets the index and scrolls the strip to match; a swipe scrolls first and sets the index from
 * where the strip stops.
 */
import '../../ui/TabPagerFavoritos.css'
import type { ComponentChild } from 'preact'
import { useId, useRef, useState } from 'preact/hooks'
import { Dimens } from '../../foundation/Dimens'
import { useToque } from '../../ui/toque'

/**
 * The label doubles as the list key of tab and page, so the labels of one set must differ.
 */
export interface AbaInstrumentos {
  readonly rotulo: string
  readonly aba: ComponentChild
  readonly pagina: () => ComponentChild
}

/** Pages side by side under their tabs. A page is built when it is first wanted, and then keeps its state. */
export function AbasInstrumentos({ abas }: { abas: readonly AbaInstrumentos[] }) {
  const id = useId()
  const trilho = useRef<HTMLDivElement>(null)
  const [atual, setAtual] = useState(0)
  const vistas = useRef(new Set<number>()).current
  // Added before the pages are mapped below, so a page newly chosen is built in this same render.
  // Indexes are never removed, which keeps visited pages mounted.
  vistas.add(atual)
  const irPara = (nova: number) => {
    setAtual(nova)
    trilho.current?.scrollTo({ left: nova * trilho.current.clientWidth, behavior: 'smooth' })
  }
  const teclas = (e: KeyboardEvent) => {
    const nova = atual + (e.key === 'ArrowRight' ? 1 : e.key === 'ArrowLeft' ? -1 : 0)
    // Other keys leave nova equal to atual and keep their default action. The ends do not wrap.
    if (nova === atual || nova < 0 || nova >= abas.length) return
    e.preventDefault()
    irPara(nova)
    ;(e.currentTarget as HTMLElement).querySelectorAll<HTMLElement>('[role=tab]')[nova]?.focus()
  }
  return (
    <div class="abas-instrumentos" style={{ '--altura-abas': `${Dimens.alturaTabsDialogs2}px`, '--fonte-abas': '12px' }}>
      <div class="tab-pager__abas" role="tablist" onKeyDown={teclas}>
        {abas.map(({ rotulo, aba }, i) => (
          <Aba key={rotulo} id={`${id}-${i}`} rotulo={rotulo} isAtiva={i === atual} onTap={() => irPara(i)}>
            {aba}
          </Aba>
        ))}
        <div class="tab-pager__indicador" style={{ width: `${100 / abas.length}%`, transform: `translateX(${atual * 100}%)` }} />
      </div>
      <div
        ref={trilho}
        class="tab-pager__trilho"
        onScroll={({ currentTarget: { scrollLeft, clientWidth } }) => {
          // With a width of 300, a scrollLeft of 299 gives 0.997 and counts as page 1, while 150
          // gives 0.5 and is ignored. The floor of 1 avoids dividing by zero while the strip has
          // no width.
          const perto = scrollLeft / Math.max(1, clientWidth)
          // Only a page that has come to rest counts.
          if (Math.abs(perto - Math.round(perto)) < 0.01) setAtual(Math.round(perto))
        }}
      >
        {abas.map(({ rotulo, pagina }, i) => (
          <div key={rotulo} class="tab-pager__pagina" role="tabpanel" aria-labelledby={`${id}-${i}`} inert={i !== atual}>
            {vistas.has(i) && pagina()}
          </div>
        ))}
      </div>
    </div>
  )
}

/**
 * Only the active tab can be reached with the Tab key; the arrow keys move focus to the others.
 */
function Aba(props: { id: string; rotulo: string; isAtiva: boolean; onTap: () => void; children: ComponentChild }) {
  const toque = useToque({ onTap: props.onTap })
  return (
    <div
      id={props.id}
      class={`kit-toque tab-pager__aba${props.isAtiva ? ' tab-pager__aba--ativa' : ''}`}
      role="tab"
      aria-selected={props.isAtiva}
      aria-label={props.rotulo}
      tabIndex={props.isAtiva ? 0 : -1}
      {...toque}
    >
      {props.children}
    </div>
  )
}
