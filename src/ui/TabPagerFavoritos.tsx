/*
 * Lays out a list as swipeable pages under a row of tabs: optional categories, all rows, and
 * favourites. The current page lives in `vnPagina`, which a tap, an arrow key or a finished swipe
 * sets; the tabs, the indicator and the `inert` flags follow it. Only the current page is built at
 * first, and a timer adds the rest. `vnRevisao` carries no data: raising it makes the widget draw
 * again after changes that no signal reports.
 */
import { signal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import { useId, useLayoutEffect, useRef } from 'preact/hooks'
import { Dimens } from '../foundation/Dimens'
import type { Rebuildable } from '../foundation/Rebuildable'
import { UtilA } from '../foundation/UtilA'
import { Strings } from '../texts/Strings'
import type { ChaveEstado } from './ChaveEstado'
import { type Margens, margensCss } from './estilos'
import { type ControleRolagem, FadingEdgeScrollView } from './FadingEdgeScrollView'
import type { ItemPagerTabFavoritos } from './ItemPagerTabFavoritos'
import { Icone } from './icones/Icone'
import { type ItemBuilder, PageTabWidget, rolagemGuardada } from './PageTab'
import './TabPagerFavoritos.css'
import { useToque } from './toque'
import { useEstado } from './useEstado'

export interface OpcoesTabPager<T, C = unknown> {
  itens: readonly ItemPagerTabFavoritos<T>[]
  itemBuilder: ItemBuilder<T>
  chave?: ChaveEstado<TabPagerFavoritosState> | null
  /** Height of every row, or of each; the list builds only those in sight. */
  alturaItem?: number | ((item: ItemPagerTabFavoritos<T>) => number)
  /** Entries of a first page, laid out side by side. */
  itensCategorias?: readonly C[] | null
  categoriaItemBuilder?: ((posicao: number, indiceCompleto: number, item: C) => ComponentChild) | null
  customPadding?: Margens | null
  isExpandable?: boolean
  controllerPageTodos?: ChaveEstado<ControleRolagem> | null
  controllerPageFavoritos?: ChaveEstado<ControleRolagem> | null
  keyStorageTabTodos?: string | null
  keyStorageTabFav?: string | null
  keyStorageTabCategorias?: string | null
}

export class TabPagerFavoritosState implements Rebuildable {
  readonly vnPagina = signal(0)
  readonly vnRevisao = signal(0)

  /** Marks a row or takes the mark away, for good. */
  updateFavoritos(item: ItemPagerTabFavoritos, favorito: boolean): void {
    item.setFavorito(favorito)
  }

  /**
   * The widget reads `vnRevisao` while it renders, so raising the number is enough to draw it
   * again.
   */
  forcarSetState(): void {
    this.vnRevisao.value++
  }
}

interface Pagina {
  id: string
  aba: ComponentChild
  rotulo: string
  /**
   * A function, so that the content of a page isn't created before the page is due.
   */
  vista: () => ComponentChild
}

/** All rows and the favourite ones on two pages, with a page of categories before them where there are any. */
export function TabPagerFavoritosWidget<T, C>(props: OpcoesTabPager<T, C>) {
  const { itens, itemBuilder, itensCategorias, categoriaItemBuilder } = props
  const comCategorias = !!itensCategorias
  const state = useEstado(() => {
    const novo = new TabPagerFavoritosState()
    // The categories page is put in front at index 0, so page 1 is then the one with all rows, and
    // that is where the pager opens.
    novo.vnPagina.value = comCategorias ? 1 : 0
    return novo
  }, props.chave)
  // Read only to subscribe this component; without it `forcarSetState` would change nothing on
  // screen.
  state.vnRevisao.value
  const id = useId()
  const trilho = useRef<HTMLDivElement>(null)
  // Indices of the pages built so far. None is ever taken out, so a page that was left keeps its
  // content. Adding to the set draws nothing by itself.
  const montadas = useRef(new Set<number>()).current
  const atual = state.vnPagina.value
  montadas.add(atual)

  const alturaItem = props.alturaItem ?? Dimens.alturaTileBlurredDialogListDefault
  const comum = { itens, itemBuilder, alturaItem }
  const paginas: Pagina[] = [
    {
      id: 'todos',
      rotulo: Strings.tabTodosTabPagerFav,
      aba: Strings.tabTodosTabPagerFav.toUpperCase(),
      vista: () => (
        <PageTabWidget
          {...comum}
          isExpandable={props.isExpandable}
          controller={props.controllerPageTodos}
          keyStorage={props.keyStorageTabTodos}
        />
      ),
    },
    {
      id: 'favoritos',
      rotulo: Strings.rotuloFavorito,
      aba: <Icone nome="heart" tamanho={Dimens.tamIconTabPagerTodosFav} cor={0xfff44336} />,
      vista: () => (
        <PageTabWidget {...comum} apenasFavoritos controller={props.controllerPageFavoritos} keyStorage={props.keyStorageTabFav} />
      ),
    },
  ]
  // Needs both the list and its builder. An empty list still gets a page.
  if (itensCategorias && categoriaItemBuilder)
    paginas.unshift({
      id: 'categorias',
      rotulo: Strings.labelCategorias2,
      aba: Strings.labelCategorias2.toUpperCase(),
      vista: () => (
        <PaginaCategorias itens={itensCategorias} construir={categoriaItemBuilder} keyStorage={props.keyStorageTabCategorias ?? null} />
      ),
    })

  // The first page stands there at once; the ones beside it are built when the dialog has opened.
  useLayoutEffect(() => {
    // Set before the first paint, so a pager that opens on page 1 doesn't show page 0 first. In a
    // track 400 px wide, page 1 starts at 400.
    const el = trilho.current
    if (el) el.scrollLeft = atual * el.clientWidth
    const relogio = setTimeout(() => {
      for (let i = 0; i < paginas.length; i++) montadas.add(i)
      // The set has changed without any signal knowing, so the new pages appear only through this
      // forced render.
      state.forcarSetState()
    }, 400)
    // Stops the late build if the pager goes away within the 400 ms.
    return () => clearTimeout(relogio)
  }, [])

  // The page is set before the track moves, so the tab and the indicator change at once while the
  // content is still sliding.
  const irPara = (pagina: number) => {
    const el = trilho.current
    state.vnPagina.value = pagina
    el?.scrollTo({ left: pagina * el.clientWidth, behavior: 'smooth' })
  }
  const teclas = (e: KeyboardEvent) => {
    const passo = e.key === 'ArrowRight' ? 1 : e.key === 'ArrowLeft' ? -1 : 0
    const nova = atual + passo
    // Other keys and steps beyond either end are left to the browser; the tabs don't wrap round.
    if (!passo || nova < 0 || nova >= paginas.length) return
    e.preventDefault()
    irPara(nova)
    ;(e.currentTarget as HTMLElement).querySelectorAll<HTMLElement>('[role=tab]')[nova]?.focus()
  }

  // The indicator's shift is a percentage of its own width: with three pages it is a third of the
  // row wide, and 200% puts it under the last tab.
  return (
    <div
      class="tab-pager"
      style={{ '--altura-abas': `${Dimens.alturaTabsDialogs2}px`, '--fonte-abas': UtilA.isTela7Mais() ? '16px' : '14px' }}
    >
      <div class="tab-pager__abas" role="tablist" style={{ margin: margensCss(props.customPadding) }} onKeyDown={teclas}>
        {paginas.map((pagina, i) => (
          <Aba key={pagina.id} id={`${id}-${pagina.id}`} rotulo={pagina.rotulo} ativa={i === atual} onTap={() => irPara(i)}>
            {pagina.aba}
          </Aba>
        ))}
        <div class="tab-pager__indicador" style={{ width: `${100 / paginas.length}%`, transform: `translateX(${atual * 100}%)` }} />
      </div>
      <div
        ref={trilho}
        class="tab-pager__trilho"
        onScroll={e => {
          const { scrollLeft, clientWidth } = e.currentTarget
          // Position in pages: 402 px in a 400 px track gives 1.005 and counts as page 1, while
          // 600 px gives 1.5 and is ignored. The lower bound of 1 avoids dividing by zero while
          // the track has no width.
          const perto = scrollLeft / Math.max(1, clientWidth)
          // Only a page that has come to rest counts: a tap on a far tab passes others on its way.
          if (Math.abs(perto - Math.round(perto)) < 0.01) state.vnPagina.value = Math.round(perto)
        }}
      >
        {paginas.map((pagina, i) => (
          <div key={pagina.id} class="tab-pager__pagina" role="tabpanel" aria-labelledby={`${id}-${pagina.id}`} inert={i !== atual}>
            {montadas.has(i) && pagina.vista()}
          </div>
        ))}
      </div>
    </div>
  )
}

/**
 * Inactive tabs have a `tabIndex` of −1, so the Tab key stops once in the row and the arrows do
 * the rest; they can still take focus from the program.
 */
function Aba(props: { id: string; rotulo: string; ativa: boolean; onTap: () => void; children: ComponentChild }) {
  const toque = useToque({ onTap: props.onTap })
  return (
    <div
      id={props.id}
      class={`kit-toque tab-pager__aba${props.ativa ? ' tab-pager__aba--ativa' : ''}`}
      role="tab"
      aria-selected={props.ativa}
      aria-label={props.rotulo}
      tabIndex={props.ativa ? 0 : -1}
      {...toque}
    >
      {props.children}
    </div>
  )
}

interface PropsCategorias<C> {
  itens: readonly C[]
  construir: (posicao: number, indiceCompleto: number, item: C) => ComponentChild
  keyStorage: string | null
}

/**
 * Nothing is filtered out here, so both positions passed to `construir` are the same index. Every
 * entry is built at once, unlike the rows of the other pages.
 */
function PaginaCategorias<C>({ itens, construir, keyStorage }: PropsCategorias<C>) {
  // The offset is handed to `guardar` on each scroll event, so no extra step is needed when the
  // page closes.
  const { guardar } = rolagemGuardada(keyStorage)
  return (
    <FadingEdgeScrollView
      class="page-tab"
      gradientFractionOnStart={0.08}
      gradientFractionOnEnd={0.08}
      forcarSkip={UtilA.isLowBudgetPerf()}
      onScroll={c => guardar(c.pixels)}
    >
      <div class="tab-pager__categorias">{itens.map((item, i) => construir(i, i, item))}</div>
    </FadingEdgeScrollView>
  )
}
