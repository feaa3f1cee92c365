import type { Segundos } from '../foundation/unidades'

const ESPERA_MINIMA: Segundos = 0.004

/** Shows things when their sound is heard. Whoever asks gives times on the clock of the sound. */
export class AgendaVisual {
  private readonly fila: { readonly quando: Segundos; readonly acao: () => void }[] = []
  private despertador: ReturnType<typeof setTimeout> | undefined

  constructor(
    /** What is heard just now. */
    private readonly getAgora: () => Segundos,
  ) {}

  marcar(quando: Segundos, acao: () => void): void {
    const lugar = this.fila.findLastIndex(e => e.quando <= quando) + 1
    this.fila.splice(lugar, 0, { quando, acao })
    if (lugar === 0) this.acordar()
  }

  limpar(): void {
    clearTimeout(this.despertador)
    this.fila.length = 0
  }

  private readonly acordar = (): void => {
    clearTimeout(this.despertador)
    const agora = this.getAgora()
    while (this.fila[0] && this.fila[0].quando <= agora) this.fila.shift()?.acao()
    const proxima = this.fila[0]
    if (proxima) this.despertador = setTimeout(this.acordar, Math.max(ESPERA_MINIMA, proxima.quando - agora) * 1000)
  }
}
