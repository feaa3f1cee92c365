/*
 * Draws the hue ring with its inner square and turns touches and arrow keys into calls of
 * `mudarHsv`. The component stores no colour: it places both handles from `vnHsv`, and a change of
 * that signal draws it again. Positions are measured from the centre with y growing downwards, so
 * hue 0 lies to the right and the angle grows clockwise.
 */
import './RodaCores.css'
import { useRef } from 'preact/hooks'
import { corParaCss } from '../../foundation/cores'
import { Strings } from '../../texts/Strings'
import { reivindicarPressao, seguirPonteiro } from '../toque'
import { hsvParaCor } from './hsv'
import type { SeletorCorState } from './SeletorCorState'

/**
 * Lets a drag leave the square: the value then stays at the edge it passed.
 */
const de0a1 = (v: number) => Math.min(1, Math.max(0, v))

/** The hues as a ring, and inside it a square of one hue: paler to the left, darker downwards. */
export function RodaCores({ state, diametro, anel }: { state: SeletorCorState; diametro: number; anel: number }) {
  const caixa = useRef<HTMLDivElement>(null)
  const { h, s, v } = state.vnHsv.value
  // Middle line of the ring, where the hue handle runs: diameter 154 and ring 14 give 70.
  const raio = (diametro - anel) / 2
  // Side of the largest square that fits in the ring's hole with 4px to spare: 77 - 14 - 4 = 59,
  // times the root of 2, gives about 83.
  const lado = Math.SQRT2 * (diametro / 2 - anel - 4)
  const angulo = (h * Math.PI) / 180
  const meio = diametro / 2

  const onPointerDown = (e: PointerEvent) => {
    const rect = caixa.current?.getBoundingClientRect()
    if (!rect || !reivindicarPressao(e)) return
    const em = ({ clientX, clientY }: PointerEvent) => ({ x: clientX - rect.left - meio, y: clientY - rect.top - meio })
    const inicio = em(e)
    // The whole touch belongs to the part in which it began.
    const noQuadrado = Math.abs(inicio.x) <= lado / 2 && Math.abs(inicio.y) <= lado / 2
    // `atan2` yields -180 to 180 degrees, so a turn is added and the remainder taken: a pointer
    // straight above the centre gives -90 and becomes hue 270.
    const mover = (m: PointerEvent) => {
      const { x, y } = em(m)
      if (noQuadrado) state.mudarHsv({ s: de0a1(0.5 + x / lado), v: de0a1(0.5 - y / lado) })
      else state.mudarHsv({ h: ((Math.atan2(y, x) * 180) / Math.PI + 360) % 360 })
    }
    // The press itself already picks a colour. Every step is reported as it happens, so release
    // and cancel have nothing left to do.
    mover(e)
    seguirPonteiro(e.pointerId, { mover, soltar: () => {}, cancelar: () => {} })
  }

  const onKeyDown = (e: KeyboardEvent) => {
    const passo = { ArrowRight: 5, ArrowUp: 5, ArrowLeft: -5, ArrowDown: -5 }[e.key]
    if (!passo) return
    e.preventDefault()
    // Wraps around at both ends: 358 + 5 becomes 3, and 2 - 5 becomes 357.
    state.mudarHsv({ h: (h + passo + 360) % 360 })
  }

  // Takes the handle's centre as an offset from the wheel's centre, hence the half size subtracted
  // from both coordinates.
  const alca = (x: number, y: number, tamanho: number) => (
    <span
      class="roda-cores__alca"
      style={{ width: tamanho, height: tamanho, transform: `translate(${meio + x - tamanho / 2}px, ${meio + y - tamanho / 2}px)` }}
    />
  )
  return (
    <div
      ref={caixa}
      class="roda-cores"
      style={{ width: diametro, height: diametro, '--anel': `${anel}px` }}
      role="slider"
      tabIndex={0}
      aria-label={Strings.avancado}
      aria-valuemin={0}
      aria-valuemax={359}
      aria-valuenow={Math.round(h)}
      onPointerDown={onPointerDown}
      onKeyDown={onKeyDown}
    >
      <span class="roda-cores__anel" />
      <span class="roda-cores__quadrado" style={{ width: lado, height: lado, '--matiz': corParaCss(hsvParaCor({ h, s: 1, v: 1 })) }} />
      {alca(raio * Math.cos(angulo), raio * Math.sin(angulo), anel + 8)}
      {alca((s - 0.5) * lado, (0.5 - v) * lado, 18)}
    </div>
  )
}
