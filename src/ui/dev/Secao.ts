import type { ComponentChild } from 'preact'

/** One part of the kit on the gallery page. A file `secoes-*.tsx` exports a list of them as `secoes`. */
export interface Secao {
  titulo: string
  vista: () => ComponentChild
}
