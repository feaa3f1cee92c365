/*
 * Scales its content up or down and back, with an optional shake, using browser animations on one
 * element. A run starts by itself when the content becomes visible with `isAutoPlay`, or when the
 * owner calls `animarPulsar` through `chave`. Hiding or unmounting cancels it. The state reads its
 * timings from `widget`, which each render replaces, so new props count from the next run.
 */
import type { ComponentChildren } from 'preact'
import { useLayoutEffect } from 'preact/hooks'
import { postDelayed } from '../foundation/agendamento'
import type { Milissegundos } from '../foundation/unidades'
import type { Ancora } from './Ancora'
import { tremer } from './animacoes'
import type { ChaveEstado } from './ChaveEstado'
import { Curvas } from './curvas'
import { useEstado } from './useEstado'
import { VisibilitySizedBox } from './VisibilitySizedBox'

export interface AnimarPulsarProps {
  chave?: ChaveEstado<AnimarPulsarState> | null
  children?: ComponentChildren
  msSubida: Milissegundos
  msDescida: Milissegundos
  msTremor: Milissegundos
  /** Wait before a first run that starts by itself. */
  msAtraso?: Milissegundos | null
  /** Scale at the top of the pulse; below 1 squeezes. */
  escala: number
  /**
   * Also moves the way down: it then waits for `msTremor` instead of `msSubida`.
   */
  isTremer: boolean
  frequencia?: number | null
  /** Radians. */
  amplitude?: number | null
  isAutoPlay: boolean
  onEnd?: (() => void) | null
  isVisivelInicio?: boolean
}

/** Makes its content swell, shake and settle. */
export class AnimarPulsarState extends VisibilitySizedBox implements Ancora {
  elemento: HTMLElement | null = null
  private animacoes: Animation[] = []

  constructor(public widget: AnimarPulsarProps) {
    super(widget.isVisivelInicio ?? true)
  }

  getDuracaoTotalAnim(): Milissegundos {
    const { msAtraso, msDescida, msSubida, msTremor, isTremer } = this.widget
    const soma = Math.trunc((msAtraso ?? 0) + msSubida + msDescida)
    return isTremer ? Math.max(soma, msTremor) : soma
  }

  animarPulsar(): void {
    // A run asked for by the owner starts without `msAtraso`.
    this.rodar(0)
    this.postarCallbackOnEnd()
  }

  rodar(atraso: Milissegundos): void {
    const { elemento } = this
    this.parar()
    // While the content is hidden there is no element, and nothing is animated.
    if (!elemento) return
    const { amplitude, escala, frequencia, isTremer, msDescida, msSubida, msTremor } = this.widget
    // With a delay of 100, a rise of 200 and a shake of 600, the way down starts at 700; without
    // the shake it starts at 300.
    const virada = isTremer ? msTremor : msSubida
    this.animacoes = [
      elemento.animate({ scale: [1, escala] }, { duration: msSubida, delay: atraso, easing: Curvas.easeOutQuart.css, fill: 'forwards' }),
      elemento.animate({ scale: [escala, 1] }, { duration: msDescida, delay: atraso + virada, easing: Curvas.easeInCubic.css }),
    ]
    // Cancelling rejects `finished`; the empty handler keeps that from surfacing as an unhandled
    // rejection.
    const [subida, descida] = this.animacoes
    // The top is held until the way down begins, and let go with its end.
    descida?.finished.then(
      () => subida?.cancel(),
      () => {},
    )
    // The default amplitude, π/20, is 9 degrees. The shake joins the list so that `parar` cancels
    // it too.
    if (isTremer)
      this.animacoes.push(
        tremer(elemento, { duracao: msTremor, frequencia: frequencia ?? 4, amplitude: amplitude ?? Math.PI / 20, atraso }),
      )
  }

  postarCallbackOnEnd(): void {
    // `onEnd` is looked up again when the time is over, so a callback from a later render is the
    // one called.
    if (this.widget.onEnd) void postDelayed(this.getDuracaoTotalAnim()).then(() => this.widget.onEnd?.())
  }

  parar(): void {
    for (const a of this.animacoes) a.cancel()
    this.animacoes = []
  }
}

export function AnimarPulsarWidget(props: AnimarPulsarProps) {
  const state = useEstado(() => new AnimarPulsarState(props), props.chave)
  state.widget = props
  const visivel = state.vnVisivel.value
  useLayoutEffect(() => {
    // The empty list makes this once per mount, however often the content is hidden and shown.
    if (props.isAutoPlay) state.postarCallbackOnEnd()
  }, [])
  useLayoutEffect(() => {
    // Refs are set before layout effects run, so the element is already known here.
    if (visivel && state.widget.isAutoPlay) state.rodar(state.widget.msAtraso ?? 0)
    return () => state.parar()
  }, [visivel, state])
  if (!visivel) return null
  return (
    <div
      ref={e => {
        state.elemento = e
      }}
    >
      {props.children}
    </div>
  )
}
