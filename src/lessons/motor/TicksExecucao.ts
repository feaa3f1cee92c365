import type { Microssegundos, Parar } from '../../foundation/unidades'
import type { NotaCadenteContainer } from './NotaCadenteContainer'

/** The tick comes when the middle of a head's upper half crosses the line: that is when a press feels right. */
const ATRASO: Microssegundos = 100_000
/** Ticks are handed to the sound so long before their time. */
const ANTECEDENCIA: Microssegundos = 100_000

/** One tick for all notes that start together. What was announced and not heard yet comes again after a pause. */
export class TicksExecucao {
  /** First note whose tick has not been announced. */
  private proxima = 0
  private anunciados: { readonly em: Microssegundos; readonly cancelar: Parar }[] = []

  constructor(
    private readonly notas: readonly NotaCadenteContainer[],
    /** Has a tick sound so much later. The answer takes it back. */
    private readonly agendar: (daquiA: Microssegundos) => Parar,
    private readonly onTick: () => void,
  ) {}

  avancarAte(posicao: Microssegundos): void {
    for (let nota = this.notas[this.proxima]; nota && nota.inicio + ATRASO - ANTECEDENCIA <= posicao; nota = this.notas[++this.proxima]) {
      if (nota !== nota.grupo[0]) continue
      const em = nota.inicio + ATRASO
      this.anunciados.push({ em, cancelar: this.agendar(Math.max(0, em - posicao)) })
    }
    while (this.anunciados[0] && this.anunciados[0].em <= posicao) {
      this.anunciados.shift()
      this.onTick()
    }
  }

  calar(): void {
    const [primeiro] = this.anunciados
    for (const { cancelar } of this.anunciados) cancelar()
    this.anunciados = []
    if (primeiro) this.proxima = this.notas.findIndex(n => n.inicio + ATRASO >= primeiro.em)
  }
}
