import type { RegiaoRegistro } from './RegiaoRegistro'

/** What one region plays in a preset. */
export interface PresetInstrumento {
  readonly regiao: RegiaoRegistro
  readonly idBancoSom: string
  readonly volume: number
  readonly pan: number
}

export interface ArquivoPresetInstrumento {
  readonly lPresets: readonly PresetInstrumento[]
}
