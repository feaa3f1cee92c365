import type { Microssegundos } from '../foundation/unidades'
import type { TipoTempo } from './compassoMetronomo'
import type { TipoEfeitoSonoroMetronomo } from './TipoEfeitoSonoroMetronomo'

/** The recorder, as loops and metronome reach it. A time that is null means now. */
export interface GravadorRitmos {
  isGravando(): boolean
  /** Time since the recording began. */
  readonly tempoDecorrido: Microssegundos
  gravarEventoMetronomoOn(
    te: TipoEfeitoSonoroMetronomo,
    bpm: number,
    tempo: number,
    subdivisao: number,
    timestamp: Microssegundos | null,
    volume: number,
  ): { readonly timestamp: Microssegundos }
  gravarEventoMetronomoOff(timestamp: Microssegundos | null): void
  gravarEventoMetronomoTick(te: TipoEfeitoSonoroMetronomo, tipoTempo: TipoTempo, timestamp: Microssegundos): void
}
