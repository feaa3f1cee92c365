import type { EstiloAudioFillDescriptor } from './EstiloAudioDescriptor'

/** A fill on its way: the beats, counted from the loop's start, on which it takes over and gives back. */
export interface ComandoEstiloFill {
  readonly fill: EstiloAudioFillDescriptor
  readonly inicio: number
  readonly fim: number
}

/**
 * Beats that a fill waits, so that it ends with a bar of three, or with half a bar of two or four.
 * @param beat beat of the bar on which it could begin, from 1
 */
export function calcularEsperaFill(beat: number, numBeatsLength: number, numBeatsPorCompasso: number): number {
  const grupo = numBeatsPorCompasso === 3 ? 3 : 2
  const x = numBeatsPorCompasso === 0 ? 0 : (beat + numBeatsLength - 2 + numBeatsPorCompasso) % numBeatsPorCompasso
  return (grupo - ((x + 1) % grupo)) % grupo
}
