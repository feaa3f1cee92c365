import type { MapNomes } from '../foundation/mapNomes'

/** One named choice: a reverb's room, or the bands of an equaliser. */
export class PresetInfo {
  constructor(
    readonly idPreset: string,
    readonly mapNomesUI: MapNomes,
    /** One gain a band, from 0 to 1. */
    readonly lGains: readonly number[] | null = null,
  ) {}

  toString(): string {
    const nomes = [...this.mapNomesUI].map(([lingua, nome]) => `${lingua}: ${nome}`).join(', ')
    return `PresetHolder{idPreset: ${this.idPreset}, lGains: ${this.lGains ? `[${this.lGains.join(', ')}]` : null}, mapNomesUI: {${nomes}}}`
  }
}
