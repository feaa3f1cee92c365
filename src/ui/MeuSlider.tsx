/*
 * Draws a slider and turns pointer and key input into values. The state object holds the current
 * value as a plain field and a revision signal that tells the view to redraw. Each render first
 * hands the props to the state, then subscribes to the revision, then reads the fraction that
 * places the cap and the active track. Input runs the other way: a position or key becomes a
 * value, is limited and snapped, and is reported through the change callbacks.
 */
import './MeuSlider.css'
import { signal } from '@preact/signals'
import { useLayoutEffect, useState } from 'preact/hooks'
import { corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Cor } from '../foundation/unidades'
import type { Ancora } from './Ancora'
import type { ChaveEstado } from './ChaveEstado'
import type { Curva } from './curvas'
import { reivindicarPressao, seguirPonteiro } from './toque'
import { useEstado } from './useEstado'

export interface MeuSliderProps {
  chave?: ChaveEstado<MeuSliderState> | null
  value: number
  min?: number
  max?: number
  onChanged?: ((valor: number) => void) | null
  onChangeStart?: ((valor: number) => void) | null
  onChangeEnd?: ((valor: number) => void) | null
  corThumb?: Cor
  corTrackActive?: Cor
  corTrackInactive?: Cor | null
  enabled?: boolean
  /** The slider is linear, whatever curve it is given. */
  curveValores?: Curva | null
  divisions?: number | null
  label?: string | null
  overlayShapeRadius?: number | null
  /** What a screen reader calls the slider. */
  rotulo?: string | null
  /** Redrawings with the same owner keep the value that the finger set; without one every new drawing brings its own. */
  dono?: object
}

/** The shown value, and where a finger puts it. */
export class MeuSliderState implements Ancora {
  elemento: HTMLElement | null = null
  valor = 0
  private readonly vnRevisao = signal(0)
  readonly vnPressionado = signal(false)
  props: MeuSliderProps = { value: 0 }
  private dono: object | null = null

  get min(): number {
    return this.props.min ?? 0
  }

  get max(): number {
    return this.props.max ?? 100
  }

  /**
   * Must run on each render before the value is read. Without an owner, the props object itself
   * serves as one, and a fresh object counts as a new owner. During a press the incoming value is
   * ignored, so a redraw cannot pull the cap from under the finger.
   */
  receber(props: MeuSliderProps): void {
    const dono = props.dono ?? props
    const novo = dono !== this.dono && !this.vnPressionado.peek()
    this.props = props
    this.dono = dono
    if (novo) this.valor = this.limitar(props.value)
  }

  valueToLinear(valor: number): number {
    return valor
  }

  /** Read by the view, so that it follows the finger. */
  acompanhar(): void {
    // The value itself is a plain field, so reading this signal during render is what subscribes
    // the component to changes made by mudar.
    this.vnRevisao.value
  }

  /** Share of the way, 0 to 1. */
  get fracao(): number {
    // An empty or reversed range gives 0 instead of a division by zero.
    const curso = this.max - this.min
    return curso > 0 ? (this.valueToLinear(this.valor) - this.min) / curso : 0
  }

  limitar(valor: number): number {
    const { min, max } = this
    const { divisions } = this.props
    // NaN and infinite values become the minimum; the rest is clamped to the range.
    const dentro = Math.min(max, Math.max(min, Number.isFinite(valor) ? valor : min))
    if (!divisions || max <= min) return dentro
    // With 0 to 100 and 4 divisions the step is 25, so 40 lies at 1.6 steps, rounds to 2 and
    // becomes 50. The outer minimum keeps a rounding error from passing max.
    const passo = (max - min) / divisions
    return Math.min(max, min + Math.round((dentro - min) / passo) * passo)
  }

  mudar(valor: number): void {
    const novo = this.limitar(valor)
    // Compared after snapping, so moving within the same step neither redraws nor calls onChanged.
    if (novo === this.valor) return
    this.valor = novo
    this.vnRevisao.value++
    this.props.onChanged?.(novo)
  }

  readonly onPointerDown = (e: PointerEvent): void => {
    // The press is claimed last, so a disabled or already pressed slider leaves it to others.
    if (this.props.enabled === false || this.vnPressionado.peek() || !reivindicarPressao(e)) return
    const curso = (e.currentTarget as Element).querySelector('.meu-slider__curso')?.getBoundingClientRect()
    if (!curso?.width) return
    // The track is measured once per press. With its left edge at 20 and a width of 200, x 70
    // gives 0.25, or 25 in a range of 0 to 100; positions beyond the ends stay at the ends.
    const valorEm = (x: number) => this.min + Math.min(1, Math.max(0, (x - curso.left) / curso.width)) * (this.max - this.min)
    // onChangeStart gets the value from before the jump, and the flag is set first so that the end
    // is reported too.
    const comecar = (x: number) => {
      arrastando = true
      this.props.onChangeStart?.(this.valor)
      this.mudar(valorEm(x))
    }
    // Shared by release and cancel. A touch cancelled before it became a drag reports no end, as
    // it never reported a start.
    const terminar = () => {
      this.vnPressionado.value = false
      if (arrastando) this.props.onChangeEnd?.(this.valor)
    }
    let arrastando = false
    this.vnPressionado.value = true
    // A finger may be about to scroll the list: it moves the cap once it goes sideways, or lifts where it came down.
    if (e.pointerType !== 'touch') comecar(e.clientX)
    seguirPonteiro(e.pointerId, {
      mover: m => {
        // Once dragging, the threshold no longer applies: moving back to the starting point still
        // changes the value.
        if (arrastando) this.mudar(valorEm(m.clientX))
        else if (Math.abs(m.clientX - e.clientX) > 3) comecar(m.clientX)
      },
      soltar: m => {
        // A touch lifted without dragging is a tap, so start, change and end all happen here.
        if (!arrastando) comecar(m.clientX)
        terminar()
      },
      cancelar: terminar,
    })
  }

  readonly onKeyDown = (e: KeyboardEvent): void => {
    const { min, max } = this
    // Without divisions a key moves a hundredth of the range: from 0 to 50 that is 0.5, and 5 for
    // the page keys.
    const passo = (max - min) / (this.props.divisions ?? 100)
    const valor = this.valor
    const destino = {
      ArrowRight: valor + passo,
      ArrowUp: valor + passo,
      ArrowLeft: valor - passo,
      ArrowDown: valor - passo,
      PageUp: valor + passo * 10,
      PageDown: valor - passo * 10,
      Home: min,
      End: max,
    }[e.key]
    // Other keys pass through untouched, so Tab, for one, still moves the focus.
    if (destino === undefined || this.props.enabled === false) return
    e.preventDefault()
    e.stopPropagation()
    // Start and end are reported even when the value is already at its limit and mudar changes
    // nothing.
    this.props.onChangeStart?.(valor)
    this.mudar(destino)
    this.props.onChangeEnd?.(this.valor)
  }
}

export function MeuSliderWidget(props: MeuSliderProps) {
  const state = useEstado(() => new MeuSliderState(), props.chave)
  state.receber(props)
  state.acompanhar()
  const { corThumb = 0xffe6e6e6, corTrackActive = 0xffe6e6e6, enabled = true, divisions, label } = props
  const [largura, setLargura] = useState(0)
  useLayoutEffect(() => {
    // The width is needed only for the division marks, so without divisions nothing is observed.
    const { elemento } = state
    if (!divisions || !elemento) return
    // Answers after the frame's own layout: measuring here would cost a second one.
    const observador = new ResizeObserver(() => setLargura(elemento.clientWidth))
    observador.observe(elemento)
    return () => observador.disconnect()
  }, [divisions, state])
  const halo = props.overlayShapeRadius ?? (isTela7Mais() ? 20 : 15)
  const fracao = state.fracao
  const { valor } = state
  // Marks need at least 12 pixels each: 240 pixels with 20 divisions shows them, with 25 they
  // would be 9.6 apart and are left out. Before the first measurement the width is 0, so none are
  // drawn.
  const marcas = divisions && largura / divisions >= 12
  return (
    <div
      ref={e => {
        // Preact passes null on unmount, so the state does not keep an element that has left the
        // page.
        state.elemento = e
      }}
      class={`meu-slider${enabled ? '' : ' meu-slider--desligado'}${state.vnPressionado.value ? ' meu-slider--pressionado' : ''}`}
      role="slider"
      tabIndex={enabled ? 0 : -1}
      aria-label={props.rotulo ?? label ?? undefined}
      aria-valuemin={state.min}
      aria-valuemax={state.max}
      aria-valuenow={Math.round(valor * 100) / 100}
      aria-valuetext={label ?? undefined}
      aria-disabled={!enabled}
      onPointerDown={state.onPointerDown}
      onKeyDown={state.onKeyDown}
    >
      <div class="meu-slider__trilho" style={{ backgroundColor: corParaCss(props.corTrackInactive ?? 0x59000000) }}>
        <div class="meu-slider__ativo" style={{ backgroundColor: corParaCss(corTrackActive), transform: `scaleX(${fracao})` }} />
      </div>
      <div class="meu-slider__curso">
        {marcas ? (
          <div
            class="meu-slider__marcas"
            style={{ inset: `calc(50% - 2px) ${-50 / divisions}% auto`, backgroundSize: `${100 / (divisions + 1)}% 4px` }}
          />
        ) : null}
        <div style={{ position: 'absolute', inset: 0, transform: `translateX(${fracao * 100}%)` }}>
          <div class="meu-slider__capa" style={{ '--cor-capa': corParaCss(corThumb) }}>
            <span class="meu-slider__halo" style={{ inset: `${-halo}px` }} />
          </div>
        </div>
      </div>
    </div>
  )
}
