import { signal } from '@preact/signals'
import type { Sanfona } from './Sanfona'

/** Every saved instrument by its id, in the gallery's order. The theme manager fills it; a theme that names its instrument finds it here. */
export const vnMapSanfonas = signal<ReadonlyMap<string, Sanfona>>(new Map())
