import { alfaDe, azulDe, colorFilterTintMatrix, corParaCss, verdeDe, vermelhoDe } from '../foundation/cores'
import type { Contexto2D } from '../foundation/Pintura'
import type { Cor } from '../foundation/unidades'
import { contextoDe, criarTela } from './camada'
import type { BlendMode } from './enumsSkin'

export type Figura = ImageBitmap | OffscreenCanvas

/** What a canvas calls the blend modes. `modulate`, `dst` and `clear` have no name there. */
const OPERACOES: Partial<Readonly<Record<BlendMode, GlobalCompositeOperation>>> = {
  src: 'copy',
  srcOver: 'source-over',
  dstOver: 'destination-over',
  srcIn: 'source-in',
  dstIn: 'destination-in',
  srcOut: 'source-out',
  dstOut: 'destination-out',
  srcATop: 'source-atop',
  dstATop: 'destination-atop',
  xor: 'xor',
  plus: 'lighter',
  screen: 'screen',
  overlay: 'overlay',
  darken: 'darken',
  lighten: 'lighten',
  colorDodge: 'color-dodge',
  colorBurn: 'color-burn',
  hardLight: 'hard-light',
  softLight: 'soft-light',
  difference: 'difference',
  exclusion: 'exclusion',
  multiply: 'multiply',
  hue: 'hue',
  saturation: 'saturation',
  color: 'color',
  luminosity: 'luminosity',
}

/**
 * Blends a fill over everything that a layer holds. `repor` paints the layer's picture again:
 * modulation must not colour what was see-through, and only the picture knows where that is.
 */
export function misturar(ctx: Contexto2D, modo: BlendMode, preencher: () => void, repor: () => void): void {
  if (modo === 'dst') return
  ctx.save()
  if (modo === 'clear') {
    ctx.setTransform(1, 0, 0, 1, 0, 0)
    ctx.clearRect(0, 0, ctx.canvas.width, ctx.canvas.height)
  } else if (modo === 'modulate') {
    ctx.globalCompositeOperation = 'multiply'
    preencher()
    ctx.globalCompositeOperation = 'destination-in'
    repor()
  } else {
    ctx.globalCompositeOperation = OPERACOES[modo] ?? 'source-over'
    preencher()
  }
  ctx.restore()
}

/** Tinted copies by image and tint. A colour that is being dragged must not fill the memory. */
const prontas = new WeakMap<Figura, Map<string, OffscreenCanvas>>()
const MAX_POR_FIGURA = 8

function guardada(
  figura: Figura,
  chave: string,
  pintar: (ctx: OffscreenCanvasRenderingContext2D) => void,
  lerPixels = false,
): OffscreenCanvas {
  let copias = prontas.get(figura)
  if (!copias) prontas.set(figura, (copias = new Map()))
  let tela = copias.get(chave)
  if (tela) copias.delete(chave)
  else {
    tela = criarTela(figura.width, figura.height)
    const ctx = contextoDe(tela, lerPixels)
    ctx.drawImage(figura, 0, 0)
    pintar(ctx)
  }
  copias.set(chave, tela)
  const [maisVelha] = copias.keys()
  if (copias.size > MAX_POR_FIGURA && maisVelha !== undefined) copias.delete(maisVelha)
  return tela
}

/** The image with a colour blended over it. White modulates nothing and needs no copy. */
export function tingida(figura: Figura, cor: Cor | null, modo: BlendMode): Figura {
  if (cor === null || modo === 'dst' || (cor === 0xffffffff && modo === 'modulate')) return figura
  const { width, height } = figura
  if (modo === 'modulate') return guardada(figura, `${modo}${cor}`, ctx => modular(ctx, width, height, cor), true)
  return guardada(figura, `${modo}${cor}`, ctx => {
    const preencher = () => {
      ctx.fillStyle = corParaCss(cor)
      ctx.fillRect(0, 0, width, height)
    }
    misturar(ctx, modo, preencher, () => ctx.drawImage(figura, 0, 0))
  })
}

/** Channel by channel: blending would let the colour into half-transparent pixels, and a shadow would turn into a halo. */
function modular(ctx: OffscreenCanvasRenderingContext2D, largura: number, altura: number, cor: Cor): void {
  const [r, g, b, a] = [vermelhoDe(cor), verdeDe(cor), azulDe(cor), alfaDe(cor)].map(c => c / 255) as [number, number, number, number]
  const imagem = ctx.getImageData(0, 0, largura, altura)
  const d = imagem.data
  for (let i = 0; i < d.length; i += 4) {
    d[i] = (d[i] as number) * r
    d[i + 1] = (d[i + 1] as number) * g
    d[i + 2] = (d[i + 2] as number) * b
    d[i + 3] = (d[i + 3] as number) * a
  }
  ctx.putImageData(imagem, 0, 0)
}

/** The image in one colour, its light and shade kept: mid grey becomes the very colour. */
export function tingidaPorLuz(figura: Figura, cor: Cor, forca: number): Figura {
  return guardada(figura, `luz${cor}/${forca}`, ctx => tingirPorLuz(ctx, figura.width, figura.height, cor, forca), true)
}

/** The same for the pixels of a context, from its origin on. Made for tiles: a texture is tinted once, not once a pixel of the instrument. */
function tingirPorLuz(ctx: OffscreenCanvasRenderingContext2D, largura: number, altura: number, cor: Cor, forca: number): void {
  const m = colorFilterTintMatrix(cor, forca)
  const [r0 = 0, r1 = 0, r2 = 0, , r4 = 0, g0 = 0, g1 = 0, g2 = 0, , g4 = 0, b0 = 0, b1 = 0, b2 = 0, , b4 = 0] = m
  const imagem = ctx.getImageData(0, 0, largura, altura)
  const d = imagem.data
  for (let i = 0; i < d.length; i += 4) {
    const r = d[i] as number
    const g = d[i + 1] as number
    const b = d[i + 2] as number
    d[i] = r0 * r + r1 * g + r2 * b + r4
    d[i + 1] = g0 * r + g1 * g + g2 * b + g4
    d[i + 2] = b0 * r + b1 * g + b2 * b + b4
  }
  ctx.putImageData(imagem, 0, 0)
}
