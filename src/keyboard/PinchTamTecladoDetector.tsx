/*
 * Follows the fingers on an element and passes their joint movement to PincaTeclado. GestoPinca
 * reports a start, steps and an end, which the component wires to iniciar, atualizar and terminar,
 * along with the caller's callbacks. Both objects are created once per mounted component and read
 * the current props through a ref.
 */
import type { ComponentChildren, CSSProperties } from 'preact'
import { useLayoutEffect, useRef, useState } from 'preact/hooks'
import type { Parar } from '../foundation/unidades'
import { seguirPonteiro } from '../ui/toque'
import { type PassoPinca, PincaTeclado } from './PincaTeclado'
import type { TecladoPianoState } from './TecladoPianoState'

/** Measures what the fingers on an element do together. Each finger that comes or goes begins a new gesture. */
class GestoPinca {
  /**
   * Keyed by pointerId. Insertion order matters: the first two entries are the ones whose distance
   * is measured.
   */
  private readonly dedos = new Map<number, { x: number; y: number; parar: Parar }>()
  private distancia = 0
  private focoX = 0

  constructor(
    private readonly aoIniciar: () => void,
    private readonly aoMover: (passo: PassoPinca) => void,
    private readonly aoTerminar: () => void,
  ) {}

  readonly onPointerDown = (e: PointerEvent): void => {
    if (e.pointerType === 'mouse' && e.button !== 0) return
    const { pointerId } = e
    // The finger leaves the map first, so the new start is measured from those that remain.
    const fim = () => {
      this.dedos.delete(pointerId)
      if (this.dedos.size > 0) this.comecar()
      else this.aoTerminar()
    }
    this.dedos.get(pointerId)?.parar()
    // The object exists before the following begins, because the callbacks write the position into
    // it.
    const dedo = { x: e.clientX, y: e.clientY, parar: () => {} }
    dedo.parar = seguirPonteiro(pointerId, {
      mover: m => {
        dedo.x = m.clientX
        dedo.y = m.clientY
        this.medir()
      },
      soltar: fim,
      cancelar: fim,
    })
    this.dedos.set(pointerId, dedo)
    this.comecar()
  }

  /**
   * Takes new baselines. If one of two fingers at x 100 and 300 lifts, the middle jumps from 200
   * to 100, and without this the next step would move the keys by that jump.
   */
  private comecar(): void {
    this.focoX = this.calcularFoco()
    this.distancia = this.calcularDistancia()
    this.aoIniciar()
  }

  /**
   * dx counts from the last step, escala from the gesture's start: a distance grown from 200 to
   * 300 gives 1.5. A single finger has distance 0 and keeps the scale at 1.
   */
  private medir(): void {
    const focoX = this.calcularFoco()
    const dx = focoX - this.focoX
    this.focoX = focoX
    this.aoMover({ focoX, dx, escala: this.distancia > 0 ? this.calcularDistancia() / this.distancia : 1, numPonteiros: this.dedos.size })
  }

  private calcularFoco(): number {
    let soma = 0
    for (const { x } of this.dedos.values()) soma += x
    return soma / this.dedos.size
  }

  private calcularDistancia(): number {
    const [a, b] = this.dedos.values()
    return a && b ? Math.hypot(a.x - b.x, a.y - b.y) : 0
  }

  dispose(): void {
    const isAtivo = this.dedos.size > 0
    for (const { parar } of this.dedos.values()) parar()
    this.dedos.clear()
    if (isAtivo) this.aoTerminar()
  }
}

interface Propriedades {
  getTeclados: () => readonly TecladoPianoState[]
  /** The first finger has come, or the last one has gone. */
  onAtivo?: (isAtivo: boolean) => void
  onScaleUpdate?: (passo: PassoPinca) => void
  class?: string
  style?: CSSProperties
  children?: ComponentChildren
}

/** Turns touches into the size and place of the keys. */
export function PinchTamTecladoDetector({ class: classe, style, children, ...props }: Propriedades) {
  const elemento = useRef<HTMLDivElement>(null)
  // The gesture is built only on the first render, so without this ref it would keep calling that
  // render's callbacks.
  const atuais = useRef(props)
  atuais.current = props
  const [gesto] = useState(() => {
    const pinca = new PincaTeclado(() => atuais.current.getTeclados())
    return new GestoPinca(
      () => {
        // Runs at each new start, so onAtivo(true) can repeat while fingers join or leave.
        atuais.current.onAtivo?.(true)
        pinca.iniciar()
      },
      passo => {
        pinca.atualizar(passo)
        atuais.current.onScaleUpdate?.(passo)
      },
      () => {
        // The keyboards get their final state before the caller hears that the gesture is over.
        pinca.terminar()
        atuais.current.onAtivo?.(false)
      },
    )
  })
  useLayoutEffect(() => {
    const el = elemento.current
    el?.addEventListener('pointerdown', gesto.onPointerDown)
    return () => {
      el?.removeEventListener('pointerdown', gesto.onPointerDown)
      gesto.dispose()
    }
  }, [gesto])
  // With touchAction at none the browser doesn't claim the touch for scrolling or zooming, which
  // would cancel the pointers.
  return (
    <div ref={elemento} class={classe} style={{ touchAction: 'none', ...style }}>
      {children}
    </div>
  )
}
