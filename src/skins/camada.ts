import type { Contexto2D } from '../foundation/Pintura'

/** A box in the context's own units. */
export interface Caixa {
  readonly x: number
  readonly y: number
  readonly largura: number
  readonly altura: number
}

export const caixaDe = (largura: number, altura: number): Caixa => ({ x: 0, y: 0, largura, altura })

/** The box less the space on its sides; negative space makes it larger. */
export function recuar(
  c: Caixa,
  { left = 0, top = 0, right = 0, bottom = 0 }: { left?: number; top?: number; right?: number; bottom?: number },
): Caixa {
  return { x: c.x + left, y: c.y + top, largura: c.largura - left - right, altura: c.altura - top - bottom }
}
export const recuarTudo = (c: Caixa, v: number): Caixa => recuar(c, { left: v, top: v, right: v, bottom: v })

/** The nearest length that ends on a whole pixel. Two layers that share a broken edge let a bright line through. */
export function emPixels(ctx: Contexto2D, comprimento: number): number {
  const escala = Math.abs(ctx.getTransform().a) || 1
  return Math.round(comprimento * escala) / escala
}

export const isVazia = (c: Caixa): boolean => !(c.largura > 0 && c.altura > 0)

export function criarTela(largura: number, altura: number): OffscreenCanvas {
  return new OffscreenCanvas(Math.max(1, Math.ceil(largura)), Math.max(1, Math.ceil(altura)))
}

export function contextoDe(tela: OffscreenCanvas, lerPixels = false): OffscreenCanvasRenderingContext2D {
  const ctx = tela.getContext('2d', { willReadFrequently: lerPixels })
  if (!ctx) throw new Error('This browser has no canvas')
  return ctx
}

/** Canvases between two uses: making one costs more than painting on it. */
const livres: OffscreenCanvas[] = []
const MAX_LIVRES = 6

function pegarTela(largura: number, altura: number): OffscreenCanvas {
  const i = livres.findIndex(t => t.width >= largura && t.height >= altura && t.width * t.height <= 4 * largura * altura)
  const tela = i >= 0 ? livres.splice(i, 1)[0] : undefined
  if (!tela) return criarTela(largura, altura)
  contextoDe(tela).clearRect(0, 0, tela.width, tela.height)
  return tela
}

export interface OpcoesCamada {
  alfa?: number
  op?: GlobalCompositeOperation
}

/**
 * Paints on a layer of its own and lays it over the context: masks and blends then touch this part alone.
 * The layer has the context's own pixels, so nothing is blurred on the way.
 */
export function emCamada(
  ctx: Contexto2D,
  caixa: Caixa,
  pintar: (camada: Contexto2D) => void,
  { alfa = 1, op = 'source-over' }: OpcoesCamada = {},
): void {
  const m = ctx.getTransform()
  const { x, y, largura, altura } = caixa
  const xs: number[] = []
  const ys: number[] = []
  for (const px of [x, x + largura])
    for (const py of [y, y + altura]) {
      xs.push(m.a * px + m.c * py + m.e)
      ys.push(m.b * px + m.d * py + m.f)
    }
  const x0 = Math.max(0, Math.floor(Math.min(...xs)))
  const y0 = Math.max(0, Math.floor(Math.min(...ys)))
  const w = Math.min(ctx.canvas.width, Math.ceil(Math.max(...xs))) - x0
  const h = Math.min(ctx.canvas.height, Math.ceil(Math.max(...ys))) - y0
  if (!(w > 0 && h > 0)) return
  const tela = pegarTela(w, h)
  const camada = contextoDe(tela)
  camada.save()
  camada.setTransform(m.a, m.b, m.c, m.d, m.e - x0, m.f - y0)
  camada.imageSmoothingQuality = 'high'
  pintar(camada)
  camada.restore()
  ctx.save()
  ctx.setTransform(1, 0, 0, 1, 0, 0)
  ctx.globalAlpha *= alfa
  ctx.globalCompositeOperation = op
  ctx.drawImage(tela, 0, 0, w, h, x0, y0, w, h)
  ctx.restore()
  if (livres.length < MAX_LIVRES) livres.push(tela)
}

/** Paints inside the box only. */
export function recortado(
  ctx: Contexto2D,
  { x, y, largura, altura }: Caixa,
  pintar: () => void,
  raios: number | readonly number[] = 0,
): void {
  ctx.save()
  ctx.beginPath()
  if (raios === 0) ctx.rect(x, y, largura, altura)
  else ctx.roundRect(x, y, largura, altura, raios as number | number[])
  ctx.clip()
  pintar()
  ctx.restore()
}

/** Paints the mirror image about the box's middle. */
export function espelhado(
  ctx: Contexto2D,
  { x, y, largura, altura }: Caixa,
  { h = true, v = false }: { h?: boolean; v?: boolean },
  pintar: () => void,
): void {
  if (!h && !v) {
    pintar()
    return
  }
  ctx.save()
  ctx.translate(h ? 2 * x + largura : 0, v ? 2 * y + altura : 0)
  ctx.scale(h ? -1 : 1, v ? -1 : 1)
  pintar()
  ctx.restore()
}

export function preencher(ctx: Contexto2D, estilo: string | CanvasGradient | CanvasPattern, { x, y, largura, altura }: Caixa): void {
  ctx.fillStyle = estilo
  ctx.fillRect(x, y, largura, altura)
}
