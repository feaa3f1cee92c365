/*
 * Runs a timer from pointer down and calls back if it reaches 500 ms, while foiLongo lets the tap
 * handler ask whether the press was a held one.
 */
import { useEffect, useRef } from 'preact/hooks'
import type { Milissegundos } from '../foundation/unidades'

const ESPERA: Milissegundos = 500

/** Notices a press that is held; the tap that follows it counts for nothing. */
export function useLongo(onLongPress: (() => void) | undefined) {
  const relogio = useRef<ReturnType<typeof setTimeout> | undefined>(undefined)
  const isLongo = useRef(false)
  const parar = () => clearTimeout(relogio.current)
  // Stops a timer still running when the component goes away, so onLongPress isn't called after
  // that.
  useEffect(() => parar, [])
  return {
    foiLongo: () => isLongo.current,
    eventos: onLongPress && {
      onPointerDown: () => {
        // Cleared at the next press and not at release, because the tap comes after the release
        // and must still find it true.
        isLongo.current = false
        parar()
        relogio.current = setTimeout(() => {
          isLongo.current = true
          onLongPress()
        }, ESPERA)
      },
      onPointerUp: parar,
      onPointerLeave: parar,
      onPointerCancel: parar,
    },
  }
}
