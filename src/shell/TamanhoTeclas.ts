import type { Milissegundos, Parar } from '../foundation/unidades'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { animarQuadros } from '../ui/animarQuadros'
import { Curvas } from '../ui/curvas'

const DURACAO: Milissegundos = 300
/** One step of the panel's key-size buttons, in pixels of a white key. */
const PASSO = 5

export interface OpcoesTamanhoTeclas {
  /** Gets the eased progress in every frame. */
  onUpdateAnimFrame?: (progresso: number) => void
  onFimAnim?: () => void
}

/** Sizes keys step by step, smoothly. Taps that come faster than the movement add up. */
export class TamanhoTeclas {
  private readonly emCurso = new Map<TecladoPianoState, { alvo: number; parar: Parar }>()

  passo(teclado: TecladoPianoState, aumentar: boolean, { onUpdateAnimFrame, onFimAnim }: OpcoesTamanhoTeclas = {}): void {
    const anterior = this.emCurso.get(teclado)
    anterior?.parar()
    const inicio = teclado.larguraTeclaBranca
    const alvo = (anterior?.alvo ?? inicio) + (aumentar ? PASSO : -PASSO)
    const parar = animarQuadros(
      DURACAO,
      Curvas.easeOutQuint,
      progresso => {
        teclado.aplicarEscalaTeclas(inicio + (alvo - inicio) * progresso, { fazerClamp: true, salvarPrefTB: false, salvarPrefTP: false })
        onUpdateAnimFrame?.(progresso)
      },
      () => {
        this.emCurso.delete(teclado)
        teclado.aplicarEscalaTeclas(alvo, { fazerClamp: true })
        teclado.carregarBotoesVisiveis()
        onFimAnim?.()
      },
    )
    this.emCurso.set(teclado, { alvo, parar })
  }

  dispose(): void {
    for (const { parar } of this.emCurso.values()) parar()
    this.emCurso.clear()
  }
}
