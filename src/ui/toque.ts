import { useEffect, useState } from 'preact/hooks'
import type { Milissegundos, Parar } from '../foundation/unidades'

/**
 * Taps and long presses from raw pointer events. A browser makes no click of a second finger, yet a player who holds a
 * key with one hand presses buttons with the other. So the kit tells taps apart by itself, pointer by pointer.
 */

/** What a press may have become: several views hear of it, one owns each meaning. */
interface Pressao {
  donoTap: object | null
  donoLongo: object | null
  recusada: boolean
  cancelarTap: (() => void) | null
}

const pressoes = new WeakMap<Event, Pressao>()

function pressaoDe(e: Event): Pressao {
  let p = pressoes.get(e)
  if (!p) {
    p = { donoTap: null, donoLongo: null, recusada: false, cancelarTap: null }
    pressoes.set(e, p)
  }
  return p
}

/** No view below takes this press for a tap, a drag or a long press. Who reads raw events still gets it. */
export function recusarPressao(e: Event): void {
  pressaoDe(e).recusada = true
}

/** A control that follows the finger takes the press: no view around it sees a tap or a long press. False: another has it, or it was refused. */
export function reivindicarPressao(e: Event): boolean {
  const p = pressaoDe(e)
  if (p.recusada || p.donoTap) return false
  p.donoTap = p.donoLongo = p
  return true
}

export interface SeguirPonteiro {
  mover?(e: PointerEvent): void
  soltar(e: PointerEvent): void
  /** The browser took the finger for a scroll, or lost it. */
  cancelar(e: PointerEvent): void
}

/** Follows one pointer wherever it goes, until it leaves the screen or the caller loses interest. */
export function seguirPonteiro(pointerId: number, { mover, soltar, cancelar }: SeguirPonteiro): Parar {
  const ouvinte = (e: PointerEvent) => {
    if (e.pointerId !== pointerId) return
    if (e.type === 'pointermove') return mover?.(e)
    parar()
    if (e.type === 'pointerup') soltar(e)
    else cancelar(e)
  }
  const tipos = ['pointermove', 'pointerup', 'pointercancel'] as const
  const parar = () => {
    for (const t of tipos) window.removeEventListener(t, ouvinte, true)
  }
  for (const t of tipos) window.addEventListener(t, ouvinte, true)
  return parar
}

/** Makes a box a button for keyboard and screen reader. A real button couldn't hold others, as rows do. */
export function papelBotao(rotulo?: string | null, aria: { 'aria-expanded'?: boolean } = {}) {
  return { role: 'button', tabIndex: 0, 'aria-label': rotulo ?? undefined, ...aria } as const
}

export const ESPERA_TOQUE_LONGO: Milissegundos = 500
/** A finger trembles: up to here a press stays a tap. */
const FOLGA = 18

export interface AcoesToque {
  onTapDown?: ((e: PointerEvent | KeyboardEvent | MouseEvent) => void) | null
  onTapUp?: (() => void) | null
  onTapCancel?: (() => void) | null
  onTap?: ((e: PointerEvent | KeyboardEvent | MouseEvent) => void) | null
  onLongPress?: ((e: PointerEvent) => void) | null
}

export class ReconhecedorToque {
  acoes: AcoesToque = {}
  private soltar: (() => void) | null = null

  readonly onPointerDown = (e: PointerEvent): void => {
    if (this.soltar || (e.pointerType === 'mouse' && e.button !== 0)) return
    const p = pressaoDe(e)
    if (p.recusada) return
    const { acoes } = this
    const tap = !p.donoTap && !!(acoes.onTap || acoes.onTapDown)
    const longo = !p.donoLongo && !!acoes.onLongPress
    if (tap) p.donoTap = this
    if (longo) p.donoLongo = this
    if (!tap && !longo) return
    this.acompanhar(e, p, tap, longo)
  }

  private acompanhar(inicio: PointerEvent, p: Pressao, tap: boolean, longo: boolean): void {
    const alvo = inicio.currentTarget as Element
    let esperaTap = tap
    const cancelarTap = () => {
      if (!esperaTap) return
      esperaTap = false
      this.acoes.onTapCancel?.()
    }
    if (tap) p.cancelarTap = cancelarTap
    const relogio = longo
      ? setTimeout(() => {
          p.cancelarTap?.()
          this.acoes.onLongPress?.(inicio)
        }, ESPERA_TOQUE_LONGO)
      : undefined
    const terminar = () => {
      this.soltar = null
      clearTimeout(relogio)
    }
    const parar = seguirPonteiro(inicio.pointerId, {
      mover: e => {
        if (Math.hypot(e.clientX - inicio.clientX, e.clientY - inicio.clientY) <= FOLGA) return
        clearTimeout(relogio)
        // A mouse may wander inside the button, as it may everywhere else.
        if (e.pointerType !== 'mouse') cancelarTap()
      },
      soltar: e => {
        terminar()
        if (!esperaTap) return
        if (e.pointerType === 'mouse' && !(e.target instanceof Node && alvo.contains(e.target))) return cancelarTap()
        esperaTap = false
        this.acoes.onTapUp?.()
        this.acoes.onTap?.(e)
      },
      cancelar: () => {
        terminar()
        cancelarTap()
      },
    })
    this.soltar = () => {
      terminar()
      parar()
    }
    if (tap) this.acoes.onTapDown?.(inicio)
  }

  /** Clicks that no finger made: a screen reader's, or a script's. */
  readonly onClick = (e: MouseEvent): void => {
    if (e.detail === 0) this.tocarSemDedo(e)
  }

  readonly onKeyDown = (e: KeyboardEvent): void => {
    if (e.target !== e.currentTarget || (e.key !== 'Enter' && e.key !== ' ')) return
    e.preventDefault()
    if (!e.repeat) this.tocarSemDedo(e)
  }

  private tocarSemDedo(e: MouseEvent | KeyboardEvent): void {
    const p = pressaoDe(e)
    const { acoes } = this
    if (p.recusada || p.donoTap || !(acoes.onTap || acoes.onTapDown)) return
    p.donoTap = this
    acoes.onTapDown?.(e)
    acoes.onTapUp?.()
    acoes.onTap?.(e)
  }

  /** The browser's own menu would end a long press. */
  readonly onContextMenu = (e: MouseEvent): void => {
    if (this.acoes.onLongPress) e.preventDefault()
  }

  /** Forgets a press that is under way. */
  dispose(): void {
    this.soltar?.()
  }
}

/** Event handlers for the element that is to be tapped. The actions may change from one drawing to the next. */
export function useToque(acoes: AcoesToque): Pick<ReconhecedorToque, 'onPointerDown' | 'onClick' | 'onKeyDown' | 'onContextMenu'> {
  const [reconhecedor] = useState(() => new ReconhecedorToque())
  reconhecedor.acoes = acoes
  useEffect(() => () => reconhecedor.dispose(), [reconhecedor])
  const { onPointerDown, onClick, onKeyDown, onContextMenu } = reconhecedor
  return { onPointerDown, onClick, onKeyDown, onContextMenu }
}
