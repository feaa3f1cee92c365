import type { Milissegundos } from '../../foundation/unidades'
import { textoReal } from './textoReal'

/** How a rhythm loop is brought to another tempo when it loads. A factor of 2 plays it twice as fast. */
export class TimeStretchingParams {
  constructor(
    readonly tempoFactor: number,
    readonly sequenceMs: Milissegundos,
    readonly seekWindowMs: Milissegundos,
    readonly overlapMs: Milissegundos,
    readonly numSubdivTruncate: number,
    readonly corrigir1SampleFaltando: boolean,
  ) {}

  toString(): string {
    const { tempoFactor, sequenceMs, seekWindowMs, overlapMs, numSubdivTruncate, corrigir1SampleFaltando } = this
    return `TimeStretchingParams{tempoFactor: ${textoReal(tempoFactor)}, sequenceMs: ${sequenceMs}, seekWindowMs: ${seekWindowMs}, overlapMs: ${overlapMs}, numSubdivTruncate: ${numSubdivTruncate}, corrigirSampleFaltando: ${corrigir1SampleFaltando}}`
  }
}
