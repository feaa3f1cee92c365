/*
 * Hands each message to the painter and asks for a frame; frames then follow one another until the
 * painter answers that nothing will move. The next message wakes it again.
 */
import type { Pincel2D } from './desenhosPalco'
import { agoraNoPalco, type MensagemPalco } from './mensagens'
import { PintorPalco } from './PintorPalco'

/** Runs the stage, in a worker or in the page. It draws while something moves, and rests in between. */
export class MotorPalco {
  private readonly pintor: PintorPalco
  /**
   * Handle of the requested frame, 0 while the stage rests.
   */
  private quadro = 0

  constructor(ctx: Pincel2D) {
    this.pintor = new PintorPalco(ctx)
  }

  /**
   * An arrow function in a field, so it can be passed on as a handler without losing its object.
   */
  readonly receber = (m: MensagemPalco): void => {
    const { pintor } = this
    switch (m.tipo) {
      case 'cena':
        pintor.medir(m.cena)
        break
      case 'teclado':
        pintor.setTeclado(m.qual, m.teclado)
        break
      case 'rolar':
        pintor.rolar(m.qual, m.x)
        break
      case 'cores':
        pintor.colorir(m.branca, m.preta)
        break
      case 'nomes':
        pintor.setNomes(m.nomes)
        break
      case 'subir':
        pintor.subir(m.id, m.qual, m.indice, m.quando)
        break
      case 'soltar':
        pintor.notas.soltar(m.id, m.quando)
        break
      case 'musica':
        pintor.setMusica(m.notas)
        break
      case 'relogio':
        pintor.relogio.acertar(m.posicao, m.quando, m.andamento)
        break
      case 'limpar':
        pintor.limpar()
    }
    // Many messages may come before one frame; the handle already held keeps them from starting a
    // second loop.
    this.quadro ||= requestAnimationFrame(this.desenhar)
  }

  private readonly desenhar = (): void => {
    this.quadro = this.pintor.pintar(agoraNoPalco()) ? requestAnimationFrame(this.desenhar) : 0
  }

  dispose(): void {
    cancelAnimationFrame(this.quadro)
  }
}
