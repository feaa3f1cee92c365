/*
 * Draws the left and right walls of the current look on two canvases pinned to the bottom corners.
 * Each canvas repaints through a signal effect, so a new look or screen size needs no render by
 * the parent.
 */
import { effect, type ReadonlySignal } from '@preact/signals'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { densidadeTela } from '../foundation/densidadeTela'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { AparenciaTema } from './AparenciaTema'

interface Propriedades {
  vnAparencia: ReadonlySignal<AparenciaTema | null>
  /** Top of the keys on the screen. */
  topoTeclas: number
}

/** The two walls beside the keys. They lie over the ends of the keyboard and take no touches. */
export function LadosTeclado(props: Propriedades) {
  return (
    <>
      <TecladoBgBordaLadoWidget {...props} isEsq />
      <TecladoBgBordaLadoWidget {...props} isEsq={false} />
    </>
  )
}

function TecladoBgBordaLadoWidget({ vnAparencia, topoTeclas, isEsq }: Propriedades & { isEsq: boolean }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  // The disposer returned by effect becomes the cleanup of the layout effect, so a changed prop or
  // an unmount ends the old subscription.
  useLayoutEffect(
    () =>
      effect(() => {
        const { altura: alturaTela } = vnTamanhoTela.value
        if (canvas.current) pintar(canvas.current, vnAparencia.value, { isEsq, alturaTela, topoTeclas })
      }),
    [vnAparencia, topoTeclas, isEsq],
  )
  return <canvas ref={canvas} style={{ position: 'absolute', bottom: 0, [isEsq ? 'left' : 'right']: 0, pointerEvents: 'none' }} />
}

function pintar(canvas: HTMLCanvasElement, aparencia: AparenciaTema | null, lugar: Parameters<AparenciaTema['lados']['lado']>[1]): void {
  const caixa = aparencia?.lados.medir(lugar)
  const ctx = canvas.getContext('2d')
  canvas.hidden = !caixa || caixa.altura === 0
  if (!aparencia || !caixa || !ctx || canvas.hidden) return
  const densidade = densidadeTela()
  // Setting the width or height clears the canvas and resets its transform, so the scale below
  // never accumulates. Rounding up keeps the last partial pixel: 30.5 wide at density 3 gives 92.
  canvas.width = Math.ceil(caixa.largura * densidade)
  canvas.height = Math.ceil(caixa.altura * densidade)
  canvas.style.width = `${caixa.largura}px`
  canvas.style.height = `${caixa.altura}px`
  ctx.scale(densidade, densidade)
  aparencia.lados.lado(ctx, lugar)
}
