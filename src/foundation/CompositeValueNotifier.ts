import { computed, type ReadonlySignal } from '@preact/signals'

/** A value combined from others; it follows each of them and needs no disposing. */
export function CompositeValueNotifier<F, T>(
  combinar: (valores: F[]) => T,
  getFontes: () => readonly ReadonlySignal<F>[],
): ReadonlySignal<T> {
  return computed(() => combinar(getFontes().map(f => f.value)))
}
