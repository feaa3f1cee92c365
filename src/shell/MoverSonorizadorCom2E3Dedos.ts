import type { Parar } from '../foundation/unidades'
import type { MoverSonorizadorMixin } from './MoverSonorizadorMixin'

export interface OpcoesMover2E3Dedos {
  /** Whether a finger at this height lies on plate or panel. */
  isNaArea: (y: number) => boolean
  obterMover2Dedos: () => MoverSonorizadorMixin | null
  /** Lessons and the presentation mode keep the keyboard where it is. */
  isDesligado?: () => boolean
  /** A second finger drives the keyboard: the controls under the first one must let go. */
  onGestoAtivo?: (isAtivo: boolean) => void
}

const PROGRAMATICO = { isProgrammatically: true }

/** A second finger anywhere on plate or panel drags the keyboard. The controls below get every touch all the same. */
export class MoverSonorizadorCom2E3Dedos {
  private readonly dedos = new Set<number>()
  /** The finger that drags, and where it was. */
  private rastreado: { id: number; x: number } | null = null

  constructor(private readonly opcoes: OpcoesMover2E3Dedos) {}

  /** Listens on the element that holds plate, panel and keys, until the returned function is called. */
  iniciar(elemento: HTMLElement): Parar {
    const controle = new AbortController()
    const escutar = { capture: true, signal: controle.signal }
    elemento.addEventListener('pointerdown', e => this.onPointerDown(e.pointerId, e.clientX, e.clientY, e.isPrimary), escutar)
    window.addEventListener('pointermove', e => this.onPointerMove(e.pointerId, e.clientX), escutar)
    for (const tipo of ['pointerup', 'pointercancel'] as const)
      window.addEventListener(tipo, e => this.onPointerUpOuCancel(e.pointerId), escutar)
    return () => {
      controle.abort()
      for (const id of [...this.dedos]) this.onPointerUpOuCancel(id)
    }
  }

  onPointerDown(id: number, x: number, y: number, isPrimeiro = false): void {
    const { isNaArea, obterMover2Dedos, isDesligado, onGestoAtivo } = this.opcoes
    // The first finger on the screen: whoever is still counted has gone without a word.
    if (isPrimeiro) for (const velho of [...this.dedos]) this.onPointerUpOuCancel(velho)
    if (isDesligado?.() || !isNaArea(y)) return
    this.dedos.add(id)
    const mover = obterMover2Dedos()
    if (this.dedos.size !== 2 || !mover || mover.isMovendo) return
    this.rastreado = { id, x }
    mover.onPanStart(PROGRAMATICO)
    onGestoAtivo?.(true)
  }

  onPointerMove(id: number, x: number): void {
    const { rastreado } = this
    if (rastreado?.id !== id) return
    const dx = x - rastreado.x
    rastreado.x = x
    // A third finger holds the keyboard still.
    if (this.dedos.size === 2) this.opcoes.obterMover2Dedos()?.onPanUpdate(dx, PROGRAMATICO)
  }

  onPointerUpOuCancel(id: number): void {
    if (!this.dedos.delete(id) || !this.rastreado) return
    if (id !== this.rastreado.id && this.dedos.size >= 2) return
    this.rastreado = null
    const mover = this.opcoes.obterMover2Dedos()
    mover?.onPanEnd(PROGRAMATICO)
    mover?.getSonorizador().carregarBotoesVisiveis()
    this.opcoes.onGestoAtivo?.(false)
  }
}
