import type { ComponentChildren } from 'preact'
import { corParaCss } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import type { Ancora } from '../ui/Ancora'
import type { ChaveEstado } from '../ui/ChaveEstado'
import { useToque } from '../ui/toque'
import { useEstado } from '../ui/useEstado'

/** A field of the display while it is on screen: the anchor of what it opens. */
export class ItemLCDState implements Ancora {
  elemento: HTMLElement | null = null
}

export interface ItemLCDBaseProps {
  chave?: ChaveEstado<ItemLCDState> | null
  /** The small line on top. */
  txtTopo?: string | null
  /** An arrow beside it: the field opens a list. */
  isExibirSetaDropdown?: boolean
  corTopo: Cor
  corCentro: Cor
  /** Said by a screen reader before the value. */
  rotulo: string
  onTap: (item: ItemLCDState) => void
  children: ComponentChildren
}

/** What the fields of the display have in common: a caption, a value, and a tap that opens what they name. */
export function ItemLCDBaseWidget(props: ItemLCDBaseProps) {
  const state = useEstado(() => new ItemLCDState(), props.chave)
  const toque = useToque({ onTap: () => props.onTap(state) })
  return (
    <button
      ref={e => {
        state.elemento = e
      }}
      type="button"
      class={`lcd__item kit-toque${props.txtTopo ? '' : ' lcd__item--sem-topo'}`}
      style={{ color: corParaCss(props.corCentro) }}
      aria-label={props.rotulo}
      {...toque}
    >
      {props.txtTopo && <TopoLCD texto={props.txtTopo} cor={props.corTopo} isExibirSeta={props.isExibirSetaDropdown ?? false} />}
      {props.children}
    </button>
  )
}

export function TopoLCD({ texto, cor, isExibirSeta }: { texto: string; cor: Cor; isExibirSeta: boolean }) {
  return (
    <span class="lcd__topo" style={{ color: corParaCss(cor) }}>
      {texto}
      {isExibirSeta && <i class="lcd__seta" />}
    </span>
  )
}
