/*
 * Wraps any content in a tappable box with an ink effect and an optional long press. The state
 * holds the box's element, which the ink looks up when it needs it and which `animarRipple` uses
 * to play a ripple without a touch. Both callbacks receive that state, so that an owner can anchor
 * something to the button.
 */
import './kit.css'
import type { ComponentChildren, CSSProperties } from 'preact'
import { corParaCss } from '../foundation/cores'
import type { Ancora } from './Ancora'
import { animarRippleWithInk } from './animarRippleWithInk'
import type { ChaveEstado } from './ChaveEstado'
import { type Cor, type Raios, raiosCss } from './estilos'
import { useTinta } from './tinta'
import { papelBotao, useToque } from './toque'
import { useEstado } from './useEstado'

export class RippleClicavelWrapperState implements Ancora {
  /**
   * Null until the box mounts and again after it unmounts.
   */
  elemento: HTMLElement | null = null

  /** One ripple, after a moment: a tip points at the button. */
  animarRipple(): Promise<void> {
    return animarRippleWithInk(300, this)
  }
}

export interface RippleClicavelWrapperProps {
  chave?: ChaveEstado<RippleClicavelWrapperState> | null
  children?: ComponentChildren
  /** The state serves as anchor of a dialog. */
  onTap: (state: RippleClicavelWrapperState) => void
  onLongPress?: ((state: RippleClicavelWrapperState) => void) | null
  color?: Cor | null
  borderRadius?: Raios | null
  rotulo?: string | null
  class?: string
  /**
   * Spread last, so it wins over `color` and `borderRadius`.
   */
  style?: CSSProperties
}

/** Makes its content a button that lights up under the finger. */
export function RippleClicavelWrapperWidget(props: RippleClicavelWrapperProps) {
  const state = useEstado(() => new RippleClicavelWrapperState(), props.chave)
  const tinta = useTinta(() => state.elemento)
  // The ink's handlers come first in the object, so the tap and long press given here replace any
  // of the same name.
  const toque = useToque({
    ...tinta,
    onTap: () => props.onTap(state),
    onLongPress: props.onLongPress ? () => props.onLongPress?.(state) : null,
  })
  // Compared with null and undefined rather than tested for truth, because 0 is a valid colour
  // number.
  const cor = props.color
  return (
    <div
      ref={e => {
        state.elemento = e
      }}
      class={`kit-toque ${props.class ?? ''}`}
      {...papelBotao(props.rotulo)}
      style={{
        backgroundColor: cor === null || cor === undefined ? undefined : corParaCss(cor),
        borderRadius: raiosCss(props.borderRadius),
        ...props.style,
      }}
      {...toque}
    >
      {props.children}
    </div>
  )
}
