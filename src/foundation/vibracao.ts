import type { Parar } from './unidades'

/** The browser cuts one pulse at ten seconds, so a long one is a chain of shorter ones. */
const ELO = 5000
const DURACAO = 60_000

function vibrar(ms: number): boolean {
  // Without a motor, or before the first touch, the browser refuses; the press sounds all the same.
  return typeof navigator.vibrate === 'function' && navigator.vibrate(ms)
}

let parar: Parar | null = null

export function cancelarVibracao(): void {
  parar?.()
  parar = null
}

export function vibrarPulsar(): void {
  vibrar(50)
}

/** Vibrates until the returned function (or `cancelarVibracao`) ends it, a minute at most. */
export function vibrarConstante(): Parar {
  cancelarVibracao()
  const inicio = performance.now()
  vibrar(ELO)
  const relogio = setInterval(() => {
    const resto = DURACAO - (performance.now() - inicio)
    if (resto <= 0) cancelarVibracao()
    else vibrar(Math.min(ELO, resto))
  }, ELO - 20)
  const esta: Parar = () => {
    clearInterval(relogio)
    vibrar(0)
  }
  parar = esta
  return () => {
    if (parar === esta) cancelarVibracao()
  }
}
