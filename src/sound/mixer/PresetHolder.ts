import type { PresetInfo } from '../PresetInfo'

/** Presets to choose from, and what a choice does. */
export class PresetHolder {
  /** Index of the preset that is set as the list is made; −1 when it is none of them. */
  readonly idxInicial: number

  constructor(
    readonly lPresets: readonly PresetInfo[],
    readonly onEscolhido: (preset: PresetInfo) => void,
    { idPresetInitial = null }: { idPresetInitial?: string | null } = {},
  ) {
    this.idxInicial = idPresetInitial === null ? -1 : lPresets.findIndex(p => p.idPreset === idPresetInitial)
  }
}
