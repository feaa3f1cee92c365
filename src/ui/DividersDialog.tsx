import { ColorsRes } from '../foundation/ColorsRes'
import { corParaCss } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import './DividersDialog.css'
import { type Margens, margensCss } from './estilos'

interface PropsDividerTile {
  indent?: number
  endIndent?: number
  cor?: Cor | null
}

/** The thin line above or below a row. */
export function DividerDialogTile({ indent = 0, endIndent = 0, cor }: PropsDividerTile) {
  const fundo = corParaCss(cor ?? ColorsRes.corDividerDialogBlurred)
  return <div class="divider-dialog divider-dialog--horizontal" style={{ margin: `0 ${endIndent}px 0 ${indent}px`, background: fundo }} />
}

/** Separates the sections of a dialog from top to bottom. */
export function DividerHorizontalDialogAncoradaWidget({ margin = { left: 10, right: 10 } }: { margin?: Margens }) {
  return <div class="divider-dialog divider-dialog--horizontal" style={{ margin: margensCss(margin), background: '#494949' }} />
}

/** Separates the columns of a dialog. */
export function DividerVerticalDialogAncoradaWidget({
  margin = { top: 10, bottom: 10 },
  cor = 0xff494949,
}: {
  margin?: Margens
  cor?: Cor
}) {
  return <div class="divider-dialog divider-dialog--vertical" style={{ margin: margensCss(margin), background: corParaCss(cor) }} />
}

/** A line between neighbours of a row. */
export function DividerVert() {
  return <div class="divider-dialog divider-dialog--vertical" style={{ margin: '12px 0', background: '#464646' }} />
}
