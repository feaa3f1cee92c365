/*
 * Paints one still note on a canvas of its own, from the back to the front: tail, halo, ring and
 * head.
 */
import { useLayoutEffect, useRef } from 'preact/hooks'
import type { Cor } from '../foundation/unidades'
import { calcLarguraCauda, MARGEM_CAUDA, pintarDesenhos } from './palco/desenhosPalco'

const DENSIDADE = 2

interface Propriedades {
  cor: Cor
  tamanho: number
  altura: number
}

/** A rising note that stands still. */
export function AmostraNota({ cor, tamanho, altura }: Propriedades) {
  const canvas = useRef<HTMLCanvasElement>(null)
  // Leaves 12 px on each side of the head: a size of 40 makes the canvas 64 wide and puts the
  // centre at 32.
  const largura = tamanho + 24
  // A new width or height attribute wipes a canvas, so the same values that change them also
  // trigger the painting, before the browser shows the frame.
  useLayoutEffect(() => {
    const ctx = canvas.current?.getContext('2d')
    if (!ctx) return
    const desenhos = pintarDesenhos(cor, tamanho, DENSIDADE)
    // Coordinates below are CSS pixels on a bitmap twice as dense. The transform is replaced, not
    // multiplied, so repeated paintings don't grow.
    ctx.setTransform(DENSIDADE, 0, 0, DENSIDADE, 0, 0)
    ctx.clearRect(0, 0, largura, altura)
    const x = largura / 2
    const y = tamanho / 2 + 6
    const larguraCauda = calcLarguraCauda(tamanho) + 2 * MARGEM_CAUDA
    ctx.drawImage(desenhos.caudaSubindo, x - larguraCauda / 2, y, larguraCauda, altura - y)
    // Adds the halo's light to the tail beneath it; the normal mode must be back before the ring
    // and head, which are meant to cover.
    ctx.globalCompositeOperation = 'lighter'
    ctx.drawImage(desenhos.halo, x - tamanho, y - tamanho, 2 * tamanho, 2 * tamanho)
    ctx.globalCompositeOperation = 'source-over'
    ctx.drawImage(desenhos.aro, x - tamanho / 2, y - tamanho / 2, tamanho, tamanho)
    ctx.drawImage(desenhos.cabeca, x - tamanho / 2, y - tamanho / 2, tamanho, tamanho)
  }, [cor, tamanho, altura])
  return <canvas ref={canvas} width={largura * DENSIDADE} height={altura * DENSIDADE} style={{ width: largura, height: altura }} />
}
