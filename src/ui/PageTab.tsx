/*
 * Renders one page of rows, either as a virtual list or as groups that open and close by category.
 * The page first narrows the rows to the favourites if asked, then hands them to one of the two
 * layouts. Each row is built with two numbers, its place among the visible rows and its place in
 * the full list. Both layouts report scrolling into a map shared by the whole module, which
 * outlives the components.
 */
import type { ComponentChild } from 'preact'
import { useMemo } from 'preact/hooks'
import { UtilA } from '../foundation/UtilA'
import type { ChaveEstado } from './ChaveEstado'
import { ConfigurableExpansionTile } from './ConfigurableExpansionTile'
import { DividerDialogTile } from './DividersDialog'
import { type ControleRolagem, FadingEdgeScrollView } from './FadingEdgeScrollView'
import type { ItemPagerTabFavoritos } from './ItemPagerTabFavoritos'
import { ListaVirtual } from './ListaVirtual'
import { ListTileVKWidget } from './ListTileVK'

/** Builds one row: its place on the page, its place in the full list, and what the row stands for. */
export type ItemBuilder<T> = (posicao: number, indiceCompleto: number, item: T) => ComponentChild

interface Props<T> {
  itens: readonly ItemPagerTabFavoritos<T>[]
  itemBuilder: ItemBuilder<T>
  /**
   * Used by the virtual list alone; in groups each built row brings its own height.
   */
  alturaItem: number | ((item: ItemPagerTabFavoritos<T>) => number)
  controller?: ChaveEstado<ControleRolagem> | null
  /** Rows stand in groups that open and close. */
  isExpandable?: boolean
  /** A page with this name opens where it was left. */
  keyStorage?: string | null
  apenasFavoritos?: boolean
}

/**
 * Part of the scroll view that fades out, the same at both ends.
 */
const BORDA = 0.08
const posicoes = new Map<string, number>()

/** Where a page stood when it was last on screen. */
export function rolagemGuardada(keyStorage: string | null | undefined) {
  // Without a key, or before anything was stored, the position is 0 and `guardar` stores nothing.
  // Pages with the same key share one position.
  return {
    pixelsInicial: (keyStorage && posicoes.get(keyStorage)) || 0,
    guardar: (pixels: number) => {
      if (keyStorage) posicoes.set(keyStorage, pixels)
    },
  }
}

/** One page of a pager: all rows, or the favourite ones. */
export function PageTabWidget<T>(props: Props<T>) {
  const { itens, itemBuilder, alturaItem, controller, keyStorage, apenasFavoritos = false } = props
  // Finds a row's place in the full list by object identity, without a search for each row. If the
  // favourites are the rows 2 and 5, the second is built with position 1 and full index 5.
  const indices = useMemo(() => new Map(itens.map((item, i) => [item, i])), [itens])
  const { pixelsInicial, guardar } = rolagemGuardada(keyStorage)
  // Reading the marks makes the favourites page follow them.
  const visiveis = apenasFavoritos ? itens.filter(item => item.vnIsFavorito.value) : itens
  const forcarSkip = UtilA.isLowBudgetPerf()

  // Stands after the `useMemo` above, so that the order of hooks stays the same when the flag
  // changes.
  if (props.isExpandable) return <Grupos {...props} visiveis={visiveis} />
  return (
    <ListaVirtual
      class="page-tab"
      itens={visiveis}
      alturaItem={alturaItem}
      getChave={item => `${item.prefixoFavorito}${item.idFavorito}`}
      construir={(item, i) => itemBuilder(i, indices.get(item) ?? i, item.item)}
      chave={controller ?? null}
      pixelsInicial={pixelsInicial}
      onScroll={guardar}
      forcarSkip={forcarSkip}
    />
  )
}

/**
 * Groups follow the first appearance of their category, and rows keep their order within a group.
 * They need not be adjacent in the list; rows without a category share one group.
 */
function porCategoria<T>(itens: readonly ItemPagerTabFavoritos<T>[]): Map<string, ItemPagerTabFavoritos<T>[]> {
  const grupos = new Map<string, ItemPagerTabFavoritos<T>[]>()
  for (const item of itens) {
    const nome = item.categoria?.nome ?? ''
    const grupo = grupos.get(nome)
    if (grupo) grupo.push(item)
    else grupos.set(nome, [item])
  }
  return grupos
}

function Grupos<T>({ visiveis, itemBuilder, controller, keyStorage }: Props<T> & { visiveis: readonly ItemPagerTabFavoritos<T>[] }) {
  const { guardar } = rolagemGuardada(keyStorage)
  const grande = UtilA.isTela7Mais()
  const grupos = useMemo(() => porCategoria(visiveis), [visiveis])
  // Counts rows across the groups in the order they are drawn, including those in closed groups.
  let posicao = 0
  return (
    <FadingEdgeScrollView
      class="page-tab"
      chave={controller ?? null}
      gradientFractionOnStart={BORDA}
      gradientFractionOnEnd={BORDA}
      forcarSkip={UtilA.isLowBudgetPerf()}
      onScroll={c => guardar(c.pixels)}
    >
      {[...grupos].map(([nome, doGrupo], g) => {
        // Each group needs its own fixed start, because `posicao` moves on at once. After a group
        // of three, the next one starts at 3 and its second row gets 4.
        const inicio = posicao
        posicao += doGrupo.length
        return (
          <div key={nome}>
            {g > 0 && <DividerDialogTile indent={5} endIndent={5} />}
            <ConfigurableExpansionTile
              idMemoria={keyStorage ? `${keyStorage}/${nome}` : null}
              header={
                <ListTileVKWidget
                  tit={nome}
                  fontSize={18}
                  fontWeight={600}
                  titColor={0xffb4b4b4}
                  height={grande ? 40 : 35}
                  paddingTile={{ left: 6 }}
                />
              }
            >
              {doGrupo.map((item, i) => itemBuilder(inicio + i, item.index, item.item))}
            </ConfigurableExpansionTile>
          </div>
        )
      })}
    </FadingEdgeScrollView>
  )
}
