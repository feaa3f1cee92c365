import './AnimCortina.css'
import { onEndOfFrame } from '../foundation/agendamento'
import type { Milissegundos } from '../foundation/unidades'
import { pintarCortina, pintarSanefa } from './pintarCortina'

const FECHAR: Milissegundos = 1000
const ABRIR: Milissegundos = 600

/** Each half reaches over the middle, where they overlap. */
const PARTE = 0.56
/** What is left of a half when it is drawn aside. */
const RECOLHIDA = 0.16

/** A stage curtain that closes over everything, hides a change of scene, and opens again. */
export class AnimCortinaState {
  private isOcupada = false

  /** False while it moves: a second wish then changes nothing. */
  get isLivre(): boolean {
    return !this.isOcupada
  }

  /**
   * Done when the curtain is open again. It opens whatever happens to the work behind it; an error is passed on then.
   * @param fator 1 closes in a second
   */
  async executarAnimacaoCortina(enquantoFechada: () => Promise<void>, { fator = 1 }: { fator?: number } = {}): Promise<boolean> {
    if (this.isOcupada) return false
    this.isOcupada = true
    const { elemento, animacoes } = this.montar(FECHAR * fator)
    try {
      await Promise.all(animacoes.map(a => a.finished))
      await enquantoFechada()
      await onEndOfFrame()
    } finally {
      for (const animacao of animacoes) {
        animacao.playbackRate = (-FECHAR * fator) / ABRIR
        animacao.play()
      }
      await Promise.all(animacoes.map(a => a.finished))
      elemento.remove()
      this.isOcupada = false
    }
    return true
  }

  private montar(duracao: Milissegundos): { elemento: HTMLElement; animacoes: Animation[] } {
    const { innerWidth: largura, innerHeight: altura } = window
    const elemento = document.createElement('div')
    elemento.className = 'cortina'
    const sombra = document.createElement('div')
    sombra.className = 'cortina__sombra'
    const esquerda = pintarCortina(largura * PARTE, altura)
    const direita = pintarCortina(largura * PARTE, altura)
    const sanefa = pintarSanefa(largura, Math.min(110, altura * 0.2))
    esquerda.className = 'cortina__lado'
    direita.className = 'cortina__lado cortina__lado--direito'
    sanefa.className = 'cortina__sanefa'
    elemento.append(sombra, direita, esquerda, sanefa)
    document.body.append(elemento)

    const puxar = (lado: 1 | -1): Keyframe[] => [
      { transform: `translateX(${-lado * 12}%) scaleX(${RECOLHIDA}) skewX(0deg)`, opacity: 0 },
      { transform: `translateX(${-lado * 3}%) scaleX(${RECOLHIDA * 1.4}) skewX(${lado * 2}deg)`, opacity: 1, offset: 0.14 },
      { transform: `translateX(0) scaleX(0.72) skewX(${lado * 3.5}deg)`, opacity: 1, offset: 0.62 },
      { transform: 'translateX(0) scaleX(1) skewX(0deg)', opacity: 1 },
    ]
    const opcoes: KeyframeAnimationOptions = { duration: duracao, easing: 'cubic-bezier(0.45, 0.05, 0.4, 1)', fill: 'both' }
    return {
      elemento,
      animacoes: [
        esquerda.animate(puxar(1), opcoes),
        direita.animate(puxar(-1), opcoes),
        sanefa.animate([{ transform: 'translateY(-105%)' }, { transform: 'none' }], opcoes),
        sombra.animate([{ opacity: 0 }, { opacity: 1 }], opcoes),
      ],
    }
  }
}
