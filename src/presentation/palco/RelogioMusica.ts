import type { Milissegundos, Segundos } from '../../foundation/unidades'

/** A larger difference is a jump in the song, not the sound clock's grain. */
const SALTO: Segundos = 0.08
/** Part of a small difference that one message takes back. */
const CORRECAO = 0.2

/** Runs on between the messages that tell where the song is. The clock of the sound moves in steps; pictures must not. */
export class RelogioMusica {
  andamento = 0
  private posicao: Segundos = 0
  private quando: Milissegundos = 0

  getPosicao(agora: Milissegundos): Segundos {
    return this.posicao + ((agora - this.quando) / 1000) * this.andamento
  }

  acertar(posicao: Segundos, quando: Milissegundos, andamento: number): void {
    const prevista = this.getPosicao(quando)
    const erro = posicao - prevista
    const isContinua = andamento > 0 && andamento === this.andamento && Math.abs(erro) < SALTO
    this.posicao = isContinua ? prevista + erro * CORRECAO : posicao
    this.quando = quando
    this.andamento = andamento
  }
}
