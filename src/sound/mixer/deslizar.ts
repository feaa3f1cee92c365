import { onEndOfFrame } from '../../foundation/agendamento'
import type { Milissegundos, Parar } from '../../foundation/unidades'

/** Runs from 0 to 1 in the given time, the first step at once. What it returns takes it to its end without delay. */
export function deslizar(duracao: Milissegundos, passo: (t: number) => void): Parar {
  const inicio = performance.now()
  let isFim = false
  const ir = (t: number) => {
    isFim = t >= 1
    passo(Math.min(1, t))
  }
  ir(0)
  void (async () => {
    while (!isFim) {
      await onEndOfFrame()
      if (!isFim) ir((performance.now() - inicio) / duracao)
    }
  })()
  return () => {
    if (!isFim) ir(1)
  }
}
