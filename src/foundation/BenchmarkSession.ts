/*
 * Times named steps within a session. A checkpoint takes its start time when it is constructed and
 * counts as running until an end time is written to it. The session holds one for its whole
 * length, ended by finalizar alone, apart from the map of named steps.
 */
import { agoraUs } from './relogio'
import type { Microssegundos } from './unidades'

export class Checkpoint {
  tsInicioUs: Microssegundos = agoraUs()
  tsFimUs: Microssegundos | null = null

  constructor(readonly nome: string) {}

  toShortString(): string {
    if (this.tsFimUs === null) return 'não computado, chame computar(tsInicial)'
    // The clock counts microseconds: a difference of 2500 is shown as 2.5 ms.
    return `${((this.tsFimUs - this.tsInicioUs) / 1000).toFixed(1)} ms`
  }

  toString(): string {
    if (this.tsFimUs === null) return `${this.nome}, NÃO COMPUTADO! CHAME computar(tsInicial)`
    return `${this.nome}, tempo gasto: ${this.toShortString()}`
  }
}

/** Named steps with their times, kept in memory for whoever looks. */
export class BenchmarkSession {
  readonly checkpoints = new Map<string, Checkpoint>()
  readonly cpGlobal: Checkpoint

  constructor(readonly nome: string) {
    this.cpGlobal = new Checkpoint(`Global ${nome}`)
  }

  iniciarCheckpoint(nome: string): void {
    this.checkpoints.set(nome, new Checkpoint(nome))
  }

  /** Ends the named step, or the one begun last. */
  finalizarCheckpoint(nome?: string): void {
    const cp = nome === undefined ? [...this.checkpoints.values()].at(-1) : this.checkpoints.get(nome)
    // A name that was never begun is passed over silently; only a call without a name throws when
    // there are no steps.
    if (cp) cp.tsFimUs = agoraUs()
    else if (nome === undefined) throw new RangeError('No checkpoint has begun')
  }

  f(nome?: string): void {
    this.finalizarCheckpoint(nome)
  }

  finalizar(): void {
    this.cpGlobal.tsFimUs = agoraUs()
  }
}

export const ProfilerVK = {
  iniciarBenchmarkSession(nome: string): BenchmarkSession {
    return new BenchmarkSession(nome)
  },
}
