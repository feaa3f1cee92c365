import type { Parar } from '../../foundation/unidades'
import { reivindicarPressao, seguirPonteiro } from '../../ui/toque'

/** A tap changes nothing: the control moves once the finger does. */
const FOLGA = 3

/** Shares of the whole way that the keys go. */
const PASSOS: Readonly<Record<string, number>> = {
  ArrowUp: 0.02,
  ArrowRight: 0.02,
  ArrowDown: -0.02,
  ArrowLeft: -0.02,
  PageUp: 0.1,
  PageDown: -0.1,
  Home: -1,
  End: 1,
}

export interface ControleArrastavel {
  iniciar(): void
  mover(dx: number, dy: number): void
  /** Moves by a share of the whole way. */
  andar(fracao: number): void
  terminar(): void
}

/**
 * A finger or a key on a fader or a knob. Whoever was told of a beginning is told of the end too,
 * also when the browser takes the finger away or the view goes: an example may be sounding.
 */
export class ArrastoControle {
  private soltar: Parar | null = null
  private isPorTeclado = false

  constructor(private readonly controle: ControleArrastavel) {}

  readonly onPointerDown = (e: PointerEvent): void => {
    if (this.soltar || this.isPorTeclado || (e.pointerType === 'mouse' && e.button !== 0) || !reivindicarPressao(e)) return
    let { clientX: x, clientY: y } = e
    let arrastando = false
    const terminar = () => {
      this.soltar = null
      if (arrastando) this.controle.terminar()
    }
    const parar = seguirPonteiro(e.pointerId, {
      mover: m => {
        if (!arrastando) {
          if (Math.hypot(m.clientX - x, m.clientY - y) < FOLGA) return
          arrastando = true
          this.controle.iniciar()
        }
        this.controle.mover(m.clientX - x, m.clientY - y)
        x = m.clientX
        y = m.clientY
      },
      soltar: terminar,
      cancelar: terminar,
    })
    this.soltar = () => {
      parar()
      terminar()
    }
  }

  readonly onKeyDown = (e: KeyboardEvent): void => {
    const passo = PASSOS[e.key]
    if (passo === undefined || this.soltar) return
    e.preventDefault()
    e.stopPropagation()
    if (!this.isPorTeclado) {
      this.isPorTeclado = true
      this.controle.iniciar()
    }
    this.controle.andar(passo)
  }

  readonly onKeyUp = (): void => this.soltarTecla()
  readonly onBlur = (): void => this.soltarTecla()

  private soltarTecla(): void {
    if (!this.isPorTeclado) return
    this.isPorTeclado = false
    this.controle.terminar()
  }

  dispose(): void {
    this.soltar?.()
    this.soltarTecla()
  }
}
