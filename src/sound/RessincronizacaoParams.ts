import type { Microssegundos } from '../foundation/unidades'

/** How one player takes part when the loops, the metronome and the automatic chords start anew together. */
export class RessincronizacaoParams {
  /** Starts it even when it was silent. */
  forcarIniciarLooper: boolean
  forcarIgnorarGravacaoOn: boolean
  /** Leaves its stop out of a running recording. */
  forcarIgnorarGravacaoOff: boolean
  /** Recording time of its start; null: now. */
  tsCustomEventoOn: Microssegundos | null
  tsCustomEventoOff: Microssegundos | null

  constructor({
    forcarIniciarLooper = false,
    forcarIgnorarGravacaoOn = false,
    forcarIgnorarGravacaoOff = false,
    tsCustomEventoOn = null,
    tsCustomEventoOff = null,
  }: Partial<RessincronizacaoParams> = {}) {
    this.forcarIniciarLooper = forcarIniciarLooper
    this.forcarIgnorarGravacaoOn = forcarIgnorarGravacaoOn
    this.forcarIgnorarGravacaoOff = forcarIgnorarGravacaoOff
    this.tsCustomEventoOn = tsCustomEventoOn
    this.tsCustomEventoOff = tsCustomEventoOff
  }
}
