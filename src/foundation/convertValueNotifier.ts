import { effect, type ReadonlySignal, type Signal, signal, untracked } from '@preact/signals'
import type { Parar } from './unidades'

/** A value derived from another. It keeps its initial value until the source first changes; `parar` lets go of the source. */
export function convertValueNotifier<T, S>(
  fonte: ReadonlySignal<S>,
  inicial: T,
  converter: (fonte: ReadonlySignal<S>) => T,
): Signal<T> & { parar: Parar } {
  const derivado = signal(inicial)
  let primeira = true
  const parar = effect(() => {
    void fonte.value
    if (primeira) primeira = false
    else derivado.value = untracked(() => converter(fonte))
  })
  return Object.assign(derivado, { parar })
}
