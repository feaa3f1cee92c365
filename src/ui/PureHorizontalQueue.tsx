/*
 * Draws a short row whose entries widen and fade in at the left end and shrink away when they are
 * pushed out. Whoever holds the state behind `chave` calls `addItem`, which replaces the list in
 * `vnLugares`; the component reads that signal and draws again. A place that leaves is first
 * flagged, so that `Item` can run its exit, and is dropped by a timer of the same length.
 */
import { signal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'
import type { Milissegundos } from '../foundation/unidades'
import type { ChaveEstado } from './ChaveEstado'
import { useEstado } from './useEstado'

interface Lugar<T> {
  id: number
  item: T
  saindo: boolean
}

const MS_ANIM: Milissegundos = 400
const MAXIMO = 3

/** The newest items, newest first. */
export class PureHorizontalQueueState<T> {
  readonly vnLugares = signal<readonly Lugar<T>[]>([])
  private ultimoId = 0

  addItem(item: T): void {
    const lugares = this.vnLugares.peek()
    const ficam = lugares.filter(l => !l.saindo)
    // Places already leaving don't count towards the limit. With C, B, A staying, adding D flags
    // A, and the row reads D, C, B, A until A is removed 400 ms later.
    const sai = ficam.length >= MAXIMO ? ficam.at(-1) : undefined
    const novo = { id: ++this.ultimoId, item, saindo: false }
    this.vnLugares.value = [novo, ...lugares.map(l => (l === sai ? { ...l, saindo: true } : l))]
    if (sai) setTimeout(() => this.remover(sai.id), MS_ANIM)
  }

  private remover(id: number): void {
    this.vnLugares.value = this.vnLugares.peek().filter(l => l.id !== id)
  }
}

export interface PureHorizontalQueueProps<T> {
  chave: ChaveEstado<PureHorizontalQueueState<T>>
  construir: (indice: number, item: T) => ComponentChild
}

/** A short row into which new items slide from the left, while the oldest leaves. */
export function PureHorizontalQueue<T>({ chave, construir }: PureHorizontalQueueProps<T>) {
  const state = useEstado(() => new PureHorizontalQueueState<T>(), chave)
  return (
    <div style={{ display: 'flex', height: 30, overflow: 'hidden' }}>
      {state.vnLugares.value.map((lugar, i) => (
        <Item key={lugar.id} saindo={lugar.saindo}>
          {construir(i, lugar.item)}
        </Item>
      ))}
    </div>
  )
}

function Item({ saindo, children }: { saindo: boolean; children: ComponentChild }) {
  const caixa = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const e = caixa.current
    if (!e) return
    const largura = `${e.scrollWidth}px`
    const quadros = { maxWidth: ['0px', largura], opacity: [0, 1] }
    // An exit plays the entrance backwards and holds its last frame, so the box stays at zero
    // width until its place is removed. An entrance holds nothing, which frees the box from the
    // measured width.
    const anim = e.animate(quadros, {
      duration: MS_ANIM,
      direction: saindo ? 'reverse' : 'normal',
      fill: saindo ? 'forwards' : 'none',
      easing: 'ease',
    })
    return () => anim.cancel()
  }, [saindo])
  return (
    <div ref={caixa} style={{ flex: 'none' }}>
      {children}
    </div>
  )
}
