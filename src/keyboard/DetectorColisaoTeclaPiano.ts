import type { BotaoState } from './BotaoState'
import { DetectorColisaoBotoes } from './DetectorColisaoBotoes'
import type { EventoPonteiro } from './EventoPonteiro'
import { teclaNoPonto } from './geometriaTeclado'
import type { TecladoPianoState } from './TecladoPianoState'

/** Finds the piano key under a finger, in the part of the screen that its keyboard owns. */
export class DetectorColisaoTeclaPiano extends DetectorColisaoBotoes<TecladoPianoState> {
  getBotaoInterceptado({ x, y }: EventoPonteiro): BotaoState | null {
    const teclado = this.sonorizador
    // Keys that a chord keyboard replaces can't be touched.
    if (teclado.vnModoTeclado.peek() !== 'MODO_TECLAS') return null
    const { inicio, fim } = teclado.parteDaTela.peek()
    if (x < inicio || x >= fim || y >= teclado.alturaTeclado) return null
    const indice = teclaNoPonto(teclado.geometria.peek(), x - teclado.deltaXSonorizador, y, {
      expandida: teclado.areaTeclaPretaExpandida,
      isLiberada: this.isLiberada,
    })
    return teclado.listaBotoes[indice] ?? null
  }

  private readonly isLiberada = (indice: number): boolean => this.sonorizador.isTeclaLiberadaModoEscala(indice)
}
