/*
 * Wraps content in a button that shrinks while it is pressed and springs back on release or
 * cancel. The press lives in the state's `vnPressionado` signal, which the component reads to
 * choose the scale and the speed of the transition. Taps pass through the double-tap guard, which
 * gets the lock time, 2000 ms unless `msTrava` says otherwise.
 */
import './kit.css'
import { signal } from '@preact/signals'
import type { ComponentChildren, CSSProperties } from 'preact'
import type { Milissegundos } from '../foundation/unidades'
import type { Ancora } from './Ancora'
import type { ChaveEstado } from './ChaveEstado'
import { OnTapWidgetComProtecaoDuploCliqueWidget } from './OnTapWidgetComProtecaoDuploCliqueWidget'
import { useEstado } from './useEstado'

export class ScaleClicavelState implements Ancora {
  elemento: Element | null = null
  readonly vnPressionado = signal(false)
}

export interface ScaleClicavelProps {
  chave?: ChaveEstado<ScaleClicavelState> | null
  children?: ComponentChildren
  onTap?: (() => void) | null
  onTapDown?: (() => void) | null
  onLongPress?: (() => void) | null
  /** A dialog opened from the button takes this state as its anchor. */
  onTapComState?: ((state: ScaleClicavelState) => void) | null
  /**
   * Scale while pressed; 0.85 when null or left out.
   */
  escalaPressionado?: number | null
  /** For this long after a tap no other one counts. */
  msTrava?: Milissegundos | null
  rotulo?: string | null
  class?: string
  /**
   * The button's own `transform` and `transitionDuration` are written after these, so values given
   * here for those two have no effect.
   */
  style?: CSSProperties
}

/** A button that yields under the finger, guarded against double taps. */
export function ScaleClicavelWidget(props: ScaleClicavelProps) {
  const state = useEstado(() => new ScaleClicavelState(), props.chave)
  const pressionado = state.vnPressionado.value
  // Serves both the end of a press and its cancellation; without the latter, a finger that slides
  // away would leave the button small.
  const soltar = () => {
    state.vnPressionado.value = false
  }
  // With neither callback the guard receives null instead of an empty handler. With both, `onTap`
  // runs before `onTapComState`.
  const tocavel = props.onTap || props.onTapComState
  return (
    <OnTapWidgetComProtecaoDuploCliqueWidget
      refElemento={e => {
        state.elemento = e
      }}
      duracao={props.msTrava ?? 2000}
      class={`kit-escala ${props.class ?? ''}`}
      style={{
        ...props.style,
        transform: pressionado ? `scale(${props.escalaPressionado ?? 0.85})` : undefined,
        transitionDuration: pressionado ? '50ms' : '150ms',
      }}
      rotulo={props.rotulo}
      onTapDown={() => {
        state.vnPressionado.value = true
        props.onTapDown?.()
      }}
      onTapUp={soltar}
      onTapCancel={soltar}
      onTap={
        tocavel
          ? () => {
              props.onTap?.()
              props.onTapComState?.(state)
            }
          : null
      }
      onLongPress={props.onLongPress ? () => props.onLongPress?.() : null}
    >
      {props.children}
    </OnTapWidgetComProtecaoDuploCliqueWidget>
  )
}
