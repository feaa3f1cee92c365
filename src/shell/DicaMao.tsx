/*
 * Draws the hint hand over the keys as inline SVG, steered by signals of the layout for its kind,
 * its place and whether it looks pressed. Kind 4 shows two fingers spreading; the others show a
 * hand over arrows.
 */
import './DicaMao.css'
import type { GerenciadorLayout } from './GerenciadorLayout'

/**
 * Looked up by the kind of hint: 1 points left and right, 2 adds up and down.
 */
const SETAS = {
  1: 'M20 30 8 42l12 12M100 30l12 12-12 12M8 42h104',
  2: 'M28 30 16 42l12 12M92 30l12 12-12 12M16 42h88M48 10 60-2l12 12M48 74l12 12 12-12M60-2v88',
} as const
const MAO = 'M39 66V22a8 8 0 0 1 16 0v28l22 5a13 13 0 0 1 10 15l-4 25a13 13 0 0 1-13 11H46a15 15 0 0 1-12-6L14 75a7.5 7.5 0 0 1 11-10z'

/** A hand that shows what to do with the keys: move them, or spread two fingers on them. */
export function DicaMaoWidget({ layout, isExibindoTip }: { layout: GerenciadorLayout; isExibindoTip: () => boolean }) {
  const tipo = layout.vnTipoDicaMao.value
  // A kind of -1 hides the hint whatever else is set. Otherwise it needs either the forced flag or
  // a tip on screen.
  if (tipo === -1 || !(layout.vnIsForcarDicaZoom.value || isExibindoTip())) return null
  const { x, y } = layout.vnPosDicaMao.value
  // Puts the point (73, 68) of the box on the wanted position: x 200 and y 300 give
  // translate(127px, 232px).
  const lugar = { transform: `translate(${x - 73}px, ${y - 68}px)` }
  if (tipo === 4)
    return (
      <div class="dica-mao" aria-hidden="true" style={lugar}>
        <svg aria-hidden="true" class="dica-mao__pinca" viewBox="0 0 200 200">
          <circle class="dica-mao__dedo dica-mao__dedo--esq" cx="100" cy="100" r="15" />
          <circle class="dica-mao__dedo dica-mao__dedo--dir" cx="100" cy="100" r="15" />
          <path class="dica-mao__eixo" d="M22 100h156M34 88 22 100l12 12M166 88l12 12-12 12" />
        </svg>
      </div>
    )
  return (
    <div class="dica-mao" aria-hidden="true" style={lugar}>
      <svg aria-hidden="true" class="dica-mao__setas" viewBox="0 -6 120 96">
        <path d={SETAS[tipo]} />
      </svg>
      <svg
        aria-hidden="true"
        class={`dica-mao__mao${layout.vnIsMaoDicaPressionada.value ? ' dica-mao__mao--pressionada' : ''}`}
        viewBox="0 0 109 120"
      >
        <path d={MAO} />
      </svg>
    </div>
  )
}
