import { doubleParaTexto } from './doubleParaTexto'
import { agoraUs } from './relogio'
import type { Milissegundos } from './unidades'

const agoraMs = () => Math.floor(agoraUs() / 1000)

/** Adds up how long one feature was in use. */
export class TempoUsoHelper {
  tempoUsoMs: Milissegundos = 0
  private tsInicial: Milissegundos = -1

  constructor(readonly id: string) {}

  get isRodando(): boolean {
    return this.tsInicial !== -1
  }

  iniciar(): void {
    if (!this.isRodando) this.tsInicial = agoraMs()
  }

  finalizar(): void {
    if (!this.isRodando) return
    this.tempoUsoMs += agoraMs() - this.tsInicial
    this.tsInicial = -1
  }

  /** Hands out the hours used so far and begins anew, without stopping a running count. */
  comitar(): number {
    if (this.isRodando) {
      this.finalizar()
      this.iniciar()
    }
    const horas = this.getTempoUsadoEmHoras()
    this.tempoUsoMs = 0
    return horas
  }

  getTempoUsadoEmHoras(): number {
    return this.tempoUsoMs / 3_600_000
  }

  toString(): string {
    return `TempoUsoHelper{id: ${this.id}, tempoUsoMs: ${this.tempoUsoMs}, getTempoUsadoEmHoras(): ${doubleParaTexto(this.getTempoUsadoEmHoras())}, _tsInicial: ${this.tsInicial}}`
  }
}
