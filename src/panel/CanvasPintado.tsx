import { densidadeTela } from '../foundation/densidadeTela'
import '../ui/estilosEmPixels'
import { effect } from '@preact/signals'
import { useLayoutEffect, useRef } from 'preact/hooks'
import type { Contexto2D } from '../foundation/Pintura'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'

interface Propriedades {
  largura: number
  altura: number
  /** How far the painting may reach beyond the box. */
  sangria?: number
  /** Runs again when a signal that it reads changes, at once and without a new drawing of the view. */
  pintar: (ctx: Contexto2D) => void
  class?: string
}

/** A painted part. It lies behind its neighbours and takes no touches. */
export function CanvasPintado({ largura, altura, sangria = 0, pintar, class: classe }: Propriedades) {
  const canvas = useRef<HTMLCanvasElement>(null)
  const atual = useRef(pintar)
  atual.current = pintar

  useLayoutEffect(
    () =>
      effect(() => {
        const el = canvas.current
        // Painted once and then only shown: such a small picture is ready sooner in main memory than on the graphics chip.
        const ctx = el?.getContext('2d', { willReadFrequently: true })
        // Another screen, or a zoom, changes the density together with the size.
        void vnTamanhoTela.value
        if (!el || !ctx || largura <= 0 || altura <= 0) return
        const densidade = densidadeTela()
        const w = Math.ceil((largura + 2 * sangria) * densidade)
        const h = Math.ceil((altura + 2 * sangria) * densidade)
        if (el.width !== w) el.width = w
        if (el.height !== h) el.height = h
        ctx.resetTransform()
        ctx.clearRect(0, 0, w, h)
        ctx.setTransform(densidade, 0, 0, densidade, sangria * densidade, sangria * densidade)
        atual.current(ctx)
      }),
    [largura, altura, sangria],
  )

  return (
    <canvas
      ref={canvas}
      class={classe}
      style={{
        position: 'absolute',
        left: -sangria,
        top: -sangria,
        width: largura + 2 * sangria,
        height: altura + 2 * sangria,
        pointerEvents: 'none',
      }}
    />
  )
}
