/** The part of a loop file to load: the file is cut into `numDivisoes` × `numBeatsPorDivisao` equal beats, counted from 1. */
export class CarregarPorcaoParams {
  constructor(
    readonly numDivisoes: number,
    readonly numBeatsPorDivisao: number,
    readonly numBeatInicial: number,
    readonly numBeatsLer: number,
  ) {}

  toString(): string {
    const { numDivisoes, numBeatsPorDivisao, numBeatInicial, numBeatsLer } = this
    return `CarregarPorcaoParams{numDivisoes: ${numDivisoes}, numBeatsPorDivisao: ${numBeatsPorDivisao}, numBeatInicial: ${numBeatInicial}, numBeatsLer: ${numBeatsLer}}`
  }
}
