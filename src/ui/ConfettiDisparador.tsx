/*
 * Shows one confetti burst at a time on a canvas. A caller reaches the state through the key and
 * asks for a burst, which puts an emitter into a signal; the widget then mounts a canvas that
 * advances and draws that emitter frame by frame. When the canvas has faded out, it asks the state
 * to clear the signal, which unmounts it.
 */
import { signal } from '@preact/signals'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { onEndOfFrame } from '../foundation/agendamento'
import { corParaCss } from '../foundation/cores'
import { densidadeTela } from '../foundation/densidadeTela'
import { aoTerminar } from './animacoes'
import type { ChaveEstado } from './ChaveEstado'
import { EmissorConfete, type OpcoesConfete } from './emissorConfete'
import { useEstado } from './useEstado'

/**
 * Equals the 2000 ms delay plus the 600 ms fade of the canvas, so these numbers belong together.
 */
const SEGUNDOS = 2.6
/**
 * Side of the square canvas in CSS pixels. It is centred on an element without size, so it takes
 * no room in the layout.
 */
const LADO = 640

export class ConfettiDisparadorState {
  /** The burst on screen; one at a time. */
  readonly vnEmissor = signal<EmissorConfete | null>(null)
  isMontado = false

  async executar(opcoes: OpcoesConfete = {}): Promise<void> {
    await this.pararConfettiEDestruir()
    // Checked after the wait, because the widget may have left the page meanwhile.
    if (this.isMontado) this.vnEmissor.value = new EmissorConfete(opcoes, SEGUNDOS)
  }

  async pararConfettiEDestruir(): Promise<void> {
    if (!this.vnEmissor.peek()) return
    this.vnEmissor.value = null
    // The frame in between lets the old canvas go before a new burst is set.
    await onEndOfFrame()
  }
}

/** A burst of confetti from the middle of its place, whenever somebody asks for one. */
export function ConfettiDisparadorWidget({ chave }: { chave: ChaveEstado<ConfettiDisparadorState> }) {
  const state = useEstado(() => new ConfettiDisparadorState(), chave)
  useLayoutEffect(() => {
    state.isMontado = true
    return () => {
      state.isMontado = false
      state.vnEmissor.value = null
    }
  }, [state])
  const emissor = state.vnEmissor.value
  return emissor ? <Emissao emissor={emissor} aoFim={() => void state.pararConfettiEDestruir()} /> : null
}

function Emissao({ emissor, aoFim }: { emissor: EmissorConfete; aoFim: () => void }) {
  const tela = useRef<HTMLCanvasElement>(null)
  const fim = useRef(aoFim)
  // The drawing effect depends on the emitter alone, so it reaches the latest callback through
  // this ref.
  fim.current = aoFim
  useLayoutEffect(() => {
    const canvas = tela.current
    const ctx = canvas?.getContext('2d')
    if (!canvas || !ctx) return
    const razao = densidadeTela(2)
    // The bitmap is sized in device pixels: a ratio of 2 gives 1280 for a side of 640.
    canvas.width = canvas.height = LADO * razao
    let antes = performance.now()
    let quadro = requestAnimationFrame(function desenhar(agora: number) {
      emissor.avancar((agora - antes) / 1000)
      antes = agora
      // The last piece's transform is still set; clearing under it would miss most of the canvas.
      ctx.setTransform(1, 0, 0, 1, 0, 0)
      ctx.clearRect(0, 0, canvas.width, canvas.height)
      for (const c of emissor.confetes) {
        const cos = Math.cos(c.giro) * razao
        const sen = Math.sin(c.giro) * razao
        const tombo = Math.cos(c.tombo)
        // Rotation by giro, with the height squeezed by the cosine of tombo so that the piece
        // seems to tumble: at 0 it is edge-on, below 0 it is flipped. A piece at x = 0, y = 0 sits
        // in the middle of the canvas.
        ctx.setTransform(cos, sen, -sen * tombo, cos * tombo, (LADO / 2 + c.x) * razao, (LADO / 2 + c.y) * razao)
        ctx.fillStyle = corParaCss(c.cor)
        ctx.fillRect(-c.largura / 2, -c.altura / 2, c.largura, c.altura)
      }
      quadro = requestAnimationFrame(desenhar)
    })
    const apagar = canvas.animate({ opacity: [1, 0] }, { duration: 600, delay: 2000, fill: 'forwards' })
    void aoTerminar(apagar).then(completo => completo && fim.current())
    return () => {
      cancelAnimationFrame(quadro)
      apagar.cancel()
    }
  }, [emissor])
  return (
    <span style={{ position: 'relative', display: 'block', width: 0, height: 0, pointerEvents: 'none' }} aria-hidden>
      <canvas ref={tela} style={{ position: 'absolute', left: -LADO / 2, top: -LADO / 2, width: LADO, height: LADO }} />
    </span>
  )
}
