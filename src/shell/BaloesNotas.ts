import { signal } from '@preact/signals'

export interface BalaoVisivel {
  readonly texto: string
  readonly x: number
  readonly y: number
  readonly inverterY: boolean
}

/** One note balloon: what it shows, or null while it hides. */
export class BalaoExibirNotasState {
  readonly vnBalao = signal<BalaoVisivel | null>(null)
}

const NUM_BALOES = 10

/** Ten balloons for all surfaces. Each owner has at most one; who needs an eleventh takes the oldest. */
export class BaloesNotas {
  readonly baloes: readonly BalaoExibirNotasState[] = Array.from({ length: NUM_BALOES }, () => new BalaoExibirNotasState())
  private readonly livres = [...this.baloes]
  private readonly ativos = new Map<object, BalaoExibirNotasState>()

  exibir(dono: object, balao: BalaoVisivel): void {
    if (this.ativos.has(dono)) return
    const livre = this.livres.pop() ?? this.tomarMaisVelho()
    if (!livre) return
    this.ativos.set(dono, livre)
    livre.vnBalao.value = balao
  }

  ocultar(dono: object): void {
    const balao = this.ativos.get(dono)
    if (!balao) return
    this.ativos.delete(dono)
    this.livres.push(balao)
    balao.vnBalao.value = null
  }

  private tomarMaisVelho(): BalaoExibirNotasState | null {
    for (const [dono, balao] of this.ativos) {
      this.ativos.delete(dono)
      return balao
    }
    return null
  }
}
