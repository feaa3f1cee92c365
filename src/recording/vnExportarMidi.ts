import { signal } from '@preact/signals'
import type { ItemGravacao } from './ItemGravacao'

/** Saves a recording as a MIDI file. The room for MIDI brings it; without it the list has no button for that. */
export const vnExportarMidi = signal<((item: ItemGravacao) => void) | null>(null)
