/*
 * Shows the value it is given and reports a wish for the opposite one; the owner has to pass the
 * new value back for the switch to change. A press is followed through move, release and cancel,
 * with the thumb's place held in a signal only while it is dragged. Keys and clicks without a
 * pointer take a separate, shorter way to the same callback.
 */
import './CustomCupertinoSwitch.css'
import { useSignal } from '@preact/signals'
import { useRef } from 'preact/hooks'
import { corParaCss } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import type { IconHolder } from './IconHolder'
import { Icone } from './icones/Icone'
import { reivindicarPressao, seguirPonteiro } from './toque'

/** The way of the thumb, in pixels. */
const CURSO = 20

export interface CustomCupertinoSwitchProps {
  value: boolean
  onChanged: (valor: boolean) => void
  activeColor?: Cor
  thumbColor?: Cor
  thumbIcon?: IconHolder | null
  rotulo?: string | null
  /** Only a finger or a mouse reaches it; the row around it speaks for the keyboard. */
  semFoco?: boolean
}

/** An on/off switch whose thumb follows the finger and widens while it is held. */
export function CustomCupertinoSwitch(props: CustomCupertinoSwitchProps) {
  const { value, activeColor = 0xccffffff, thumbColor = 0xffffffff, thumbIcon, rotulo, semFoco } = props
  const atual = useRef(props)
  // A press can outlast several renders, so its handlers read the current props here and not those
  // from when it began.
  atual.current = props
  const pressionado = useSignal(false)
  /** Place of the thumb while a finger drags it. */
  const arrasto = useSignal<number | null>(null)

  const onPointerDown = (e: PointerEvent) => {
    // A second finger is ignored while one is down, and so is a press that can't be claimed.
    if (pressionado.peek() || !reivindicarPressao(e)) return
    pressionado.value = true
    let x: number | null = null
    const terminar = () => {
      pressionado.value = false
      arrasto.value = null
    }
    seguirPonteiro(e.pointerId, {
      mover: m => {
        if (x === null) {
          // The drag counts from where it is recognised.
          if (Math.abs(m.clientX - e.clientX) < 4) return
          // Starting from here keeps the thumb from jumping by the 4 pixels already travelled.
          x = m.clientX
          arrasto.value = atual.current.value ? 1 : 0
        }
        // Each move adds its share of the 20 pixel way: from off, 12 pixels to the right give 0.6.
        // Clamping at every step makes the thumb respond at once when the finger turns back beyond
        // an end.
        arrasto.value = Math.min(1, Math.max(0, (arrasto.peek() ?? 0) + (m.clientX - x) / CURSO))
        x = m.clientX
      },
      soltar: () => {
        const { value: antes, onChanged } = atual.current
        // Read before terminar, which clears it.
        const posicao = arrasto.peek()
        terminar()
        // A tap has no position and always toggles. A drag toggles only if it ends on the other
        // half: 0.6 turns an off switch on, 0.4 leaves it off.
        if (posicao === null || posicao >= 0.5 !== antes) onChanged(!antes)
      },
      cancelar: terminar,
    })
  }

  const alternar = (e: Event) => {
    // Keeps the space bar from scrolling the page.
    e.preventDefault()
    if (reivindicarPressao(e)) atual.current.onChanged(!atual.current.value)
  }

  // From 0 for off to 1 for on; the lights, thumb and icon all derive from this one number.
  const p = arrasto.value ?? (value ? 1 : 0)
  // At rest the thumb is clipped by 7 pixels, on the right when off and on the left when on; held,
  // it shows its full width.
  const r = pressionado.value ? 0 : 7
  return (
    <div
      class={`interruptor${arrasto.value === null ? '' : ' interruptor--arrastando'}`}
      role="switch"
      aria-checked={value}
      aria-label={rotulo ?? undefined}
      tabIndex={semFoco ? -1 : 0}
      onPointerDown={onPointerDown}
      onClick={e => {
        // A detail of 0 marks a click that no pointer made, such as one from assistive technology.
        // Pointer clicks were already handled on release and would toggle twice.
        if (e.detail === 0) alternar(e)
      }}
      onKeyDown={e => {
        // A key held down repeats its event; only the first one counts.
        if ((e.key === ' ' || e.key === 'Enter') && !e.repeat) alternar(e)
      }}
    >
      <span class="interruptor__brilho" style={{ opacity: p }} />
      <div class="interruptor__trilho">
        <span class="interruptor__luz" style={{ opacity: p, backgroundColor: corParaCss(activeColor) }} />
        <div class="interruptor__sombra" style={{ transform: `translateX(${1.5 + 13 * p}px)` }}>
          <span
            class="interruptor__botao"
            style={{ backgroundColor: corParaCss(thumbColor), clipPath: `inset(0 ${r * (1 - p)}px 0 ${r * p}px round 14px)` }}
          />
          {thumbIcon?.icone && (
            <span class="interruptor__icone" style={{ transform: `translateX(${-3.5 + 7 * p}px) rotate(${180 * p}deg)` }}>
              <Icone nome={thumbIcon.icone} tamanho={20} cor={thumbIcon.icnColor} />
            </span>
          )}
        </div>
      </div>
    </div>
  )
}
