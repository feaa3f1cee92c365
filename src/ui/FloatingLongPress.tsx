/*
 * Shows a ring above a button while it is held and reports when the hold has lasted long enough.
 * Whoever holds `chave` calls exibir, which sets two signals: one mounts the sign, the other picks
 * its entrance or exit animation. A hold of `duracao` ends in onCompleto, an earlier exibir(false)
 * cancels it, and either way the sign stays mounted until its fade is over. Unmounting the widget
 * clears both timers.
 */
import './FloatingLongPress.css'
import { signal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { getRectWidgetFromCtx } from '../foundation/medidas'
import type { Milissegundos } from '../foundation/unidades'
import type { Ancora } from './Ancora'
import type { ChaveEstado } from './ChaveEstado'
import { Curvas } from './curvas'
import { useEstado } from './useEstado'

export interface FloatingLongPressProps {
  chave: ChaveEstado<FloatingLongPressState>
  /** How long the finger has to stay. */
  duracao: Milissegundos
  onCompleto: () => void
  construirIcone: () => ComponentChild
  /** The pressed button. */
  getAncora: () => Ancora | null
}

/**
 * Shared by the exit fade and the timer that unmounts the sign; a longer fade than timer would be
 * cut off.
 */
const MS_SAIDA = 300

/** Hidden, filling, fading: a new press counts once the last one has faded. */
export class FloatingLongPressState {
  readonly vnNaArvore = signal(false)
  readonly vnExibindo = signal(true)
  private timer: ReturnType<typeof setTimeout> | undefined
  private timerSaida: ReturnType<typeof setTimeout> | undefined

  constructor(public widget: FloatingLongPressProps) {}

  /** True when the long press starts, false when it ends or is cancelled. */
  exibir(exibir: boolean): void {
    if (exibir === this.vnNaArvore.peek()) return
    clearTimeout(this.timer)
    // Back to true for a new press: the last exit left it false, and Sinal picks its entrance by
    // this value.
    this.vnExibindo.value = exibir
    if (exibir) {
      this.vnNaArvore.value = true
      this.timer = setTimeout(() => {
        this.widget.onCompleto()
        this.exibir(false)
      }, this.widget.duracao)
    } else {
      // A second false during the fade gets this far, because the sign is still mounted. It
      // replaces the pending removal: calls at 0 and 200 ms unmount the sign at 500 ms.
      clearTimeout(this.timerSaida)
      this.timerSaida = setTimeout(() => {
        this.vnNaArvore.value = false
      }, MS_SAIDA)
    }
  }

  dispose(): void {
    clearTimeout(this.timer)
    clearTimeout(this.timerSaida)
  }
}

/** A round sign above a button that fills while the button is held. */
export function FloatingLongPressWidget(props: FloatingLongPressProps) {
  const state = useEstado(() => new FloatingLongPressState(props), props.chave)
  // Renewed at each render, so the timer calls the onCompleto of the latest props.
  state.widget = props
  useLayoutEffect(() => () => state.dispose(), [state])
  return state.vnNaArvore.value ? <Sinal state={state} /> : null
}

function Sinal({ state }: { state: FloatingLongPressState }) {
  const caixa = useRef<HTMLDivElement>(null)
  const arco = useRef<SVGCircleElement>(null)
  const { duracao, getAncora, construirIcone } = state.widget
  const exibindo = state.vnExibindo.value
  useLayoutEffect(() => {
    const e = caixa.current
    if (!e) return
    const salto = { easing: Curvas.easeOutBack.css, fill: 'both' } as const
    if (exibindo) {
      e.animate({ opacity: [0, 1] }, { duration: 700, fill: 'both' })
      e.animate({ scale: [0.4, 1] }, { duration: 500, ...salto })
      e.animate({ translate: ['0 70%', '0 0'] }, { duration: 300, easing: Curvas.easeOutCubic.css, fill: 'both' })
      // pathLength makes the circle 100 units long whatever its radius, so an offset of 100 hides
      // the stroke, 50 shows half and 0 closes the ring. It lasts as long as the timer in exibir.
      arco.current?.animate({ strokeDashoffset: [100, 0] }, { duration: duracao, fill: 'both' })
    } else {
      e.animate({ opacity: [1, 0] }, { duration: MS_SAIDA, fill: 'both' })
      e.animate({ scale: [1, 0.94] }, { duration: 500, ...salto })
    }
  }, [exibindo, duracao])
  // Centres the 50 px ring on the button: edges at 100 and 160 give 130 - 25 = 105.
  const r = getRectWidgetFromCtx(getAncora()?.elemento)
  return (
    <div ref={caixa} class="longo-flutuante" style={{ left: (r.left + r.right) / 2 - 25, top: r.top - 75 }} aria-hidden>
      <span class="longo-flutuante__glow" />
      <span class="longo-flutuante__disco">
        <svg class="longo-flutuante__anel" width="50" height="50" aria-hidden="true">
          <circle ref={arco} cx="25" cy="25" r="24" fill="none" stroke="#e6e6e6" stroke-width="2" pathLength={100} stroke-dasharray="100" />
        </svg>
        {construirIcone()}
      </span>
    </div>
  )
}
