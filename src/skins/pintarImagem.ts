/*
 * Draws images into boxes given in logical units. `pintarHolder` looks up a cached image, tints it
 * if asked and settles its scale, then hands over to `pintarImagem`, which chooses between nine
 * slices, tiles and a single drawing. A centre slice takes precedence: fit, alignment and repeat
 * are then ignored. The nine slices come from cutting each axis in three with `cortes` and
 * combining the pieces.
 */
import type { Alinhamento, Retangulo } from '../foundation/geometria'
import type { ImageHolder } from '../foundation/ImageHolder'
import { cacheImagens } from '../foundation/MeuCustomImageCache'
import type { Contexto2D } from '../foundation/Pintura'
import type { Cor } from '../foundation/unidades'
import { type Caixa, isVazia, recortado } from './camada'
import type { BlendMode, BoxFit, ImageRepeat } from './enumsSkin'
import { densidadeDe } from './formas/ImagesSkins'
import { type Figura, tingida } from './tingir'

export interface OpcoesImagem {
  /** Fill when there is a part that stretches, else shrink to fit. */
  fit?: BoxFit | null
  alignment?: Alinhamento | null
  repeat?: ImageRepeat
  /** Image pixels per logical pixel. */
  scale?: number | null
  /** The part that stretches, in logical pixels. */
  centerSlice?: Retangulo | null
}

interface OpcoesHolder extends OpcoesImagem {
  cor?: Cor | null
  blendMode?: BlendMode
}

const CENTRO: Alinhamento = { x: 0, y: 0 }

/** Paints a referenced image with its own scale and slice; nothing while it is on its way. Tells whether it was there. */
export function pintarHolder(
  ctx: Contexto2D,
  ih: ImageHolder | null,
  caixa: Caixa,
  { cor, blendMode = 'srcIn', ...opcoes }: OpcoesHolder = {},
): boolean {
  const figura = ih && cacheImagens.obter(ih)
  if (!figura) return false
  // Only `undefined` skips the tinting; a null colour still goes to `tingida`.
  const comCor = cor === undefined ? figura : tingida(figura, cor, blendMode)
  const scale = ((opcoes.scale ?? ih.scale) || 1) * densidadeDe(ih, figura.width)
  // The order of the spread matters: a caller's null `centerSlice` must beat the image's own,
  // while `scale` comes last because it already includes the caller's value times the density.
  pintarImagem(ctx, comCor, caixa, { fit: 'fill', centerSlice: ih.centerSlice, ...opcoes, scale })
  return true
}

export function pintarImagem(ctx: Contexto2D, figura: Figura, caixa: Caixa, opcoes: OpcoesImagem = {}): void {
  if (isVazia(caixa)) return
  // Files are finer than most screens; anything less lets their thin lines crumble.
  ctx.imageSmoothingQuality = 'high'
  const { scale, centerSlice, alignment, repeat = 'noRepeat' } = opcoes
  const escala = scale || 1
  if (centerSlice) {
    pintarNoveFatias(ctx, figura, caixa, escala, centerSlice)
    return
  }
  const w = figura.width / escala
  const h = figura.height / escala
  const [largura, altura] = tamanhoNaCaixa(opcoes.fit ?? 'scaleDown', w, h, caixa)
  const { x: ax, y: ay } = alignment ?? CENTRO
  // Alignment runs from -1 to 1: an image 40 wide in a box 100 wide starts at 0, 30 or 60 for -1,
  // 0 or 1.
  const x = caixa.x + ((caixa.largura - largura) * (1 + ax)) / 2
  const y = caixa.y + ((caixa.altura - altura) * (1 + ay)) / 2
  // An axis that the image already covers isn't tiled; the 0.01 absorbs rounding errors in the
  // division.
  const cabeX = largura >= caixa.largura - 0.01
  const cabeY = altura >= caixa.altura - 0.01
  const repeteX = !cabeX && (repeat === 'repeat' || repeat === 'repeatX')
  const repeteY = !cabeY && (repeat === 'repeat' || repeat === 'repeatY')
  if (repeteX || repeteY) ladrilhar(ctx, figura, caixa, { x, y, largura, altura }, repeteX, repeteY)
  else if (largura > caixa.largura + 0.01 || altura > caixa.altura + 0.01)
    recortado(ctx, caixa, () => ctx.drawImage(figura, x, y, largura, altura))
  else ctx.drawImage(figura, x, y, largura, altura)
}

/**
 * For an image of 200 by 100 in a box of 100 by 100, `fx` is 0.5 and `fy` is 1: contain and
 * scaleDown give 100 by 50, cover gives 200 by 100. Unlike contain, scaleDown never enlarges.
 */
function tamanhoNaCaixa(fit: BoxFit, w: number, h: number, { largura, altura }: Caixa): readonly [largura: number, altura: number] {
  const fx = largura / w
  const fy = altura / h
  const por = (f: number) => [w * f, h * f] as const
  switch (fit) {
    case 'fill':
      return [largura, altura]
    case 'contain':
      return por(Math.min(fx, fy))
    case 'cover':
      return por(Math.max(fx, fy))
    case 'fitWidth':
      return por(fx)
    case 'fitHeight':
      return por(fy)
    case 'none':
      return [w, h]
    case 'scaleDown':
      return por(Math.min(1, fx, fy))
  }
}

function ladrilhar(ctx: Contexto2D, figura: Figura, caixa: Caixa, primeiro: Caixa, repeteX: boolean, repeteY: boolean): void {
  const padrao = ctx.createPattern(figura, repeteX ? (repeteY ? 'repeat' : 'repeat-x') : 'repeat-y')
  if (!padrao) return
  // Maps image pixels to the size of the first tile and anchors the pattern there, so the
  // alignment still holds and tiles run both ways from it. The fill covers just the box, so no
  // clip is needed.
  padrao.setTransform(new DOMMatrix([primeiro.largura / figura.width, 0, 0, primeiro.altura / figura.height, primeiro.x, primeiro.y]))
  ctx.fillStyle = padrao
  ctx.fillRect(caixa.x, caixa.y, caixa.largura, caixa.altura)
}

/** How much the corners must shrink to fit; both ways alike, so that they keep their shape. */
export function apertoNoveFatias({ width, height }: Figura, { largura, altura }: Caixa, escala: number, fatia: Retangulo): number {
  // The length outside the slice, which can't stretch. An image of 300 pixels at scale 3 with a
  // slice from 40 to 60 has 80 fixed; a box 40 wide then gives a factor of 0.5.
  const fixos = (pixels: number, inicio: number, fim: number) => pixels / escala - Math.max(0, fim - inicio)
  const x = fixos(width, fatia.left, fatia.right)
  const y = fixos(height, fatia.top, fatia.bottom)
  return Math.min(1, x > 0 ? largura / x : 1, y > 0 ? altura / y : 1)
}

/** Corners keep their size, edges stretch one way, the middle both ways. */
function pintarNoveFatias(ctx: Contexto2D, figura: Figura, caixa: Caixa, escala: number, fatia: Retangulo): void {
  const m = ctx.getTransform()
  // Under rotation or skew one axis alone can't tell where a screen pixel lies, so a factor of 0
  // turns the snapping off.
  const isReta = m.b === 0 && m.c === 0
  const aperto = apertoNoveFatias(figura, caixa, escala, fatia)
  const xs = cortes(figura.width, escala, aperto, fatia.left, fatia.right, caixa.x, caixa.largura, isReta ? m.a : 0, m.e)
  const ys = cortes(figura.height, escala, aperto, fatia.top, fatia.bottom, caixa.y, caixa.altura, isReta ? m.d : 0, m.f)
  // Rounding in a tiny box may push one inner border past the other; a canvas would draw such a
  // negative size flipped back over its neighbour, so those pieces are dropped.
  for (const [sy, sh, dy, dh] of ys)
    for (const [sx, sw, dx, dw] of xs) if (sw > 0 && sh > 0 && dw > 0 && dh > 0) ctx.drawImage(figura, sx, sy, sw, sh, dx, dy, dw, dh)
}

/**
 * The origin and its length are in image pixels, the destination in logical units.
 */
type Trecho = readonly [origem: number, comprimento: number, destino: number, comprimentoDestino: number]

/** Start, middle and end along one axis. Inner borders lie on whole pixels of the screen, or hairlines would show between the pieces. */
function cortes(
  pixels: number,
  escala: number,
  aperto: number,
  inicio: number,
  fim: number,
  posicao: number,
  tamanho: number,
  fator: number,
  desvio: number,
): Trecho[] {
  // The slice is clamped to the image and kept in order, so no source length is negative.
  const s1 = Math.min(pixels, Math.max(0, inicio * escala))
  const s2 = Math.min(pixels, Math.max(s1, fim * escala))
  // Rounds in screen pixels and converts back: with factor 1.5 and offset 0, 11 becomes 16.5, then
  // 17, then about 11.33.
  const encaixar = (v: number) => (fator === 0 ? v : (Math.round(v * fator + desvio) - desvio) / fator)
  // A slice that starts at the image's edge has no first piece, so the border stays exactly on the
  // box, unrounded.
  const d1 = s1 === 0 ? posicao : encaixar(posicao + (s1 / escala) * aperto)
  const d2 = s2 === pixels ? posicao + tamanho : encaixar(posicao + tamanho - ((pixels - s2) / escala) * aperto)
  // Neighbours share their borders, so the three lengths add up to `tamanho`.
  return [
    [0, s1, posicao, d1 - posicao],
    [s1, s2 - s1, d1, d2 - d1],
    [s2, pixels - s2, d2, posicao + tamanho - d2],
  ]
}
