/*
 * Draws one mark from the MARCAS table as an inline SVG on a 24 by 24 grid. Both paths paint in
 * currentColor, so the colour set on the svg reaches the whole mark unless the caller's style
 * replaces it.
 */
import type { CSSProperties } from 'preact'
import { corParaCss } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import { MARCAS, type Marca, type NomeMarca } from './marcas/marcas'

export interface MarcaPCProps {
  nome: NomeMarca
  cor: Cor
  class?: string
  style?: CSSProperties
}

/** An engraved mark, as large as its box allows. */
export function MarcaPC({ nome, cor, class: classe, style }: MarcaPCProps) {
  // Either path may be empty and is then left out; the outline lies over the filling.
  const { traco, cheio }: Marca = MARCAS[nome]
  return (
    <svg
      class={classe}
      style={{ color: corParaCss(cor), ...style }}
      viewBox="0 0 24 24"
      fill="none"
      stroke-linecap="round"
      stroke-linejoin="round"
      aria-hidden="true"
    >
      {cheio && <path d={cheio} fill="currentColor" />}
      {traco && <path d={traco} stroke="currentColor" stroke-width={1.6} />}
    </svg>
  )
}
