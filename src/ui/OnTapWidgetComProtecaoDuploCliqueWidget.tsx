/*
 * Wraps content in a touch area that drops further taps for `duracao` after one has counted. A ref
 * holds the gate, so opening and closing it causes no render. While it is shut `onTapDown` is
 * silent too, but release, cancel and long press always pass.
 */
import type { ComponentChildren, CSSProperties, Ref } from 'preact'
import { useRef } from 'preact/hooks'
import { postDelayed } from '../foundation/agendamento'
import type { Milissegundos } from '../foundation/unidades'
import { type AcoesToque, useToque } from './toque'

export interface OnTapComProtecaoProps extends AcoesToque {
  /** For this long after a tap no other one counts. */
  duracao: Milissegundos
  children?: ComponentChildren
  class?: string
  style?: CSSProperties
  rotulo?: string | null
  refElemento?: Ref<HTMLDivElement>
}

/** Takes one tap, then none for a while. */
export function OnTapWidgetComProtecaoDuploCliqueWidget(props: OnTapComProtecaoProps) {
  const { duracao, children, class: classe, style, rotulo, refElemento, onTap, onTapDown, onTapUp, onTapCancel, onLongPress } = props
  const permitido = useRef(true)
  const toque = useToque({
    onTapDown: e => {
      if (permitido.current) onTapDown?.(e)
    },
    onTap: e => {
      if (!permitido.current) return
      // The gate shuts before the owner's handler runs, so a slow or failing handler can't leave
      // it open.
      permitido.current = false
      void postDelayed(Math.trunc(duracao)).then(() => {
        permitido.current = true
      })
      onTap?.(e)
    },
    onTapUp,
    onTapCancel,
    onLongPress,
  })
  // Without `onTap` the area takes no focus and isn't announced as a button.
  const botao = onTap ? ({ role: 'button', tabIndex: 0, 'aria-label': rotulo ?? undefined } as const) : {}
  return (
    <div ref={refElemento} class={`kit-toque ${classe ?? ''}`} style={style} {...botao} {...toque}>
      {children}
    </div>
  )
}
