/*
 * Passes its content to `FadingEdgeScrollView` with `forcarSkip` always set, so callers can't
 * choose the edge effect; `chave` goes through unchanged and gives the owner the scroll control.
 */
import type { ComponentChildren, CSSProperties } from 'preact'
import type { ChaveEstado } from './ChaveEstado'
import { type ControleRolagem, FadingEdgeScrollView } from './FadingEdgeScrollView'

export interface ScrollbarStyleVKProps {
  chave?: ChaveEstado<ControleRolagem> | null
  children?: ComponentChildren
  style?: CSSProperties
}

/** Content that scrolls under the app's thin scrollbar, with plain edges. */
export function ScrollbarStyleVK({ chave, children, style }: ScrollbarStyleVKProps) {
  return (
    <FadingEdgeScrollView chave={chave} forcarSkip style={style}>
      {children}
    </FadingEdgeScrollView>
  )
}
