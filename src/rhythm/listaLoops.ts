import { ItemPagerTabFavoritos } from '../ui/ItemPagerTabFavoritos'
import { GerenciadorLoops } from './GerenciadorLoops'
import type { LoopRitmo } from './LoopRitmo'
import { TipoCatLoopRitmo } from './TipoCatLoopRitmo'

/** A row of the loop browser: the title of a category, or a loop. */
export type ItemListaLoops = { readonly titulo: TipoCatLoopRitmo } | { readonly loop: LoopRitmo }

export interface ListaLoops {
  readonly itens: readonly ItemPagerTabFavoritos<ItemListaLoops>[]
  /** In the order of their titles. */
  readonly categorias: readonly TipoCatLoopRitmo[]
}

/** What the player's country plays comes first, then what is related to it, then the rest. */
export function ordenarCategorias(relacionadas = GerenciadorLoops.getLoopsRelacionadosAoPais()): TipoCatLoopRitmo[] {
  const generos = new Set(relacionadas.map(TipoCatLoopRitmo.getGenero))
  const parentes = [...generos].flatMap(genero => TipoCatLoopRitmo.values.filter(cat => TipoCatLoopRitmo.getGenero(cat) === genero))
  return [...new Set([...relacionadas, ...parentes, ...TipoCatLoopRitmo.values])]
}

/** Every loop under the title of its category, the oldest first. */
export function montarListaLoops(loops: Iterable<LoopRitmo>): ListaLoops {
  const porData = [...loops].sort((a, b) => a.date - b.date)
  const grupos = ordenarCategorias()
    .map(cat => ({ cat, loops: porData.filter(loop => loop.cat === cat) }))
    .filter(grupo => grupo.loops.length > 0)
  return {
    categorias: grupos.map(({ cat }) => cat),
    itens: grupos.flatMap(grupo => [
      new ItemPagerTabFavoritos<ItemListaLoops>({ titulo: grupo.cat }, grupo.cat, 'TITULO_LOOPS_'),
      ...grupo.loops.map(loop => new ItemPagerTabFavoritos<ItemListaLoops>({ loop }, loop.id, 'LOOPS_')),
    ]),
  }
}
