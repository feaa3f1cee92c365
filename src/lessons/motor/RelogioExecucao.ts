import { agoraUs, type Relogio } from '../../foundation/relogio'
import type { Microssegundos } from '../../foundation/unidades'

/** How far a run has come. Everything that falls, ticks or counts in it reads this one position, which stands still while the run is held. */
export class RelogioExecucao {
  /** Clock time of the run's beginning, as if it had never been held. */
  private ancora: Microssegundos
  private parado: { readonly posicao: Microssegundos; readonly desde: Microssegundos } | null = null

  constructor(private readonly agora: Relogio = agoraUs) {
    this.ancora = agora()
  }

  get isAndando(): boolean {
    return this.parado === null
  }
  get posicao(): Microssegundos {
    return this.getPosicaoEm(this.agora())
  }

  /** Where the run was at a time of the clock. A touch is judged where it happened, also when it is heard of later. */
  getPosicaoEm(instante: Microssegundos): Microssegundos {
    return this.isAndandoEm(instante) ? instante - this.ancora : (this.parado?.posicao ?? 0)
  }
  isAndandoEm(instante: Microssegundos): boolean {
    return this.parado === null || instante < this.parado.desde
  }

  /** Stands still, here or at a position that has just gone by. */
  parar(posicao: Microssegundos = this.posicao): void {
    this.parado ??= { posicao, desde: this.ancora + posicao }
  }

  andar(): void {
    if (!this.parado) return
    this.ancora = this.agora() - this.parado.posicao
    this.parado = null
  }
}
