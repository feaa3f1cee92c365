/*
 * Draws an icon whose outline comes from the border of a decoration: the border's color and width
 * go to `Icone` as the contour, and without a border the contour is null.
 */
import type { Cor } from './estilos'
import type { IconDecoration } from './IconHolder'
import type { NomeIcone } from './icones/desenhos'
import { Icone } from './icones/Icone'

export interface DecoratedIconProps {
  icone: NomeIcone
  tamanho?: number
  cor?: Cor
  decoration?: IconDecoration | null
  rotulo?: string
}

/** An icon with an outline. */
export function DecoratedIcon({ icone, tamanho, cor, decoration, rotulo }: DecoratedIconProps) {
  const borda = decoration?.border
  return (
    <Icone nome={icone} tamanho={tamanho} cor={cor} rotulo={rotulo} contorno={borda ? { cor: borda.color, largura: borda.width } : null} />
  )
}
