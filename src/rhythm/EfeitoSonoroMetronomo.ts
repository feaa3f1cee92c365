/*
 * Turns a type of click sound into its label and the file to load for each kind of beat.
 */
import { Strings } from '../texts/Strings'
import type { TipoTempo } from './compassoMetronomo'
import { EFEITOS_SONOROS_METRONOMO, type TipoEfeitoSonoroMetronomo } from './TipoEfeitoSonoroMetronomo'

/**
 * The order counts: `tipoTempo` is the index, so 0 gives `_hi` and 2 gives `_lo`.
 */
const SUFIXOS = ['_hi', '_mid', '_lo'] as const

/** One click sound: its name for the player and its three files. */
export class EfeitoSonoroMetronomo {
  readonly localFileNameSemModificador: string

  constructor(readonly tipo: TipoEfeitoSonoroMetronomo) {
    this.localFileNameSemModificador = EFEITOS_SONOROS_METRONOMO[tipo][1]
  }

  get nomeUI(): string {
    return Strings[EFEITOS_SONOROS_METRONOMO[this.tipo][0]]
  }

  getFileName(tipoTempo: TipoTempo): string {
    // Silence has no path or suffix, whatever the beat.
    if (this.tipo === 'Silencioso') return 'SILENCIOSO'
    return `assets/sounds/metronomo/${this.localFileNameSemModificador}${SUFIXOS[tipoTempo]}.xaud`
  }
}
