import { type Signal, signal } from '@preact/signals'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'

export interface PagerTabCategoria {
  readonly nome: string
}

/** A row that can be marked as a favourite. The mark outlives the list. */
export class ItemPagerTabFavoritos<T = unknown> {
  readonly vnIsFavorito: Signal<boolean>
  readonly categoria: PagerTabCategoria | null
  /** Place in the full list, for lists that group their rows. */
  index = -1

  constructor(
    readonly item: T,
    /** Identifies the row within the lists that share its prefix. */
    readonly idFavorito: string,
    readonly prefixoFavorito: string,
    { categoria = null }: { categoria?: PagerTabCategoria | null } = {},
  ) {
    this.categoria = categoria
    this.vnIsFavorito = signal(GerenciadorPreferences.lerFavPref(idFavorito, prefixoFavorito))
  }

  setFavorito(favorito: boolean): void {
    GerenciadorPreferences.salvarFavPref(this.idFavorito, favorito, this.prefixoFavorito)
    this.vnIsFavorito.value = favorito
  }
}
