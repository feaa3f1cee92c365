import type { Microssegundos } from '../foundation/unidades'
import type { TipoTempo } from './compassoMetronomo'
import type { TipoEfeitoSonoroMetronomo } from './TipoEfeitoSonoroMetronomo'

/** The recorder, as loops and metronome reach it. A time that is null means now. */
export interface GravadorRitmos {
  isGravando(): boolean
  /** Time since the recording began. */
  readonly tempoDecorrido: Microssegundos
  /** @param iniciarComVirada 1 when it starts with a fill */
  gravarEventoLoopOn(id: string, bpm: number, iniciarComVirada: number | null, timestamp: Microssegundos | null, volume: number): void
  gravarEventoLoopOff(timestamp: Microssegundos | null): void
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
