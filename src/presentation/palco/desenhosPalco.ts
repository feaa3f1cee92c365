/*
 * Paints in advance the pictures that the light and the falling notes of one colour are made of.
 * pintarDesenhos derives two lighter shades from the base colour and passes them to the painters,
 * which all draw through pintarFigura; round lights go by way of luzRadial. Nothing is kept
 * between calls, so the caller holds the set and asks for a new one when colour, size or density
 * changes.
 */
import { comAlfa, corParaCss, darken, lightenV2 } from '../../foundation/cores'
import type { Cor } from '../../foundation/unidades'

export type Pincel2D = CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D
export type Figura = ImageBitmap | HTMLCanvasElement

/** Room for the light round a tail. */
export const MARGEM_CAUDA = 12
/**
 * Both branches meet at 40, where each gives 20, so the width doesn't jump; a head of 60 gets 40.
 * The painted picture is wider by MARGEM_CAUDA on both sides.
 */
export const calcLarguraCauda = (tamanhoCabeca: number): number => (tamanhoCabeca < 40 ? tamanhoCabeca / 2 : tamanhoCabeca - 20)
const ALTURA_CAUDA = 256

/** Paints a picture once. A bitmap lies ready in the graphics memory, which a canvas does not everywhere. */
export function pintarFigura(largura: number, altura: number, pintar: (ctx: Pincel2D) => void): Figura {
  // Fractions round up so that the far edge isn't cut, and a size of 0 still gives one pixel: 62.5
  // becomes 63.
  const l = Math.max(1, Math.ceil(largura))
  const a = Math.max(1, Math.ceil(altura))
  if (typeof OffscreenCanvas !== 'undefined') {
    const tela = new OffscreenCanvas(l, a)
    const ctx = tela.getContext('2d')
    if (ctx) {
      pintar(ctx)
      return tela.transferToImageBitmap()
    }
  }
  // This way needs a document, so it can serve only in the page. Without a context the picture is
  // returned empty.
  const tela = document.createElement('canvas')
  tela.width = l
  tela.height = a
  const ctx = tela.getContext('2d')
  if (ctx) pintar(ctx)
  return tela
}

/**
 * Takes the alpha from 0 to 1 and turns it into a byte: 0.46 becomes 117.
 */
const tom = (cor: Cor, alfa: number) => corParaCss(comAlfa(cor, Math.round(alfa * 255)))

/**
 * Places run from 0 in the centre to 1 at the middle of a side. The corners lie beyond 1 and take
 * the last colour, so a list must end with alpha 0 or the square would show.
 */
function luzRadial(lado: number, pontos: readonly (readonly [onde: number, cor: string])[]): Figura {
  const r = lado / 2
  return pintarFigura(lado, lado, ctx => {
    const luz = ctx.createRadialGradient(r, r, 0, r, r, r)
    for (const [onde, cor] of pontos) luz.addColorStop(onde, cor)
    ctx.fillStyle = luz
    ctx.fillRect(0, 0, lado, lado)
  })
}

/** Everything that notes of one colour are put together from. */
export interface DesenhosCor {
  readonly cabeca: Figura
  readonly aro: Figura
  readonly halo: Figura
  /** The head's end is above. */
  readonly caudaSubindo: Figura
  /** The head's end is below. */
  readonly caudaCaindo: Figura
  readonly chama: Figura
  readonly coluna: Figura
  readonly onda: Figura
  readonly faisca: Figura
}

export function pintarDesenhos(base: Cor, tamanho: number, densidade: number): DesenhosCor {
  // The head uses this colour without tom, so a see-through base must be made opaque first.
  const cor = comAlfa(base, 255)
  const clara = lightenV2(cor, 0.2)
  const clarissima = lightenV2(cor, 0.6)
  return {
    cabeca: pintarCabeca(cor, clara, clarissima, tamanho, densidade),
    aro: pintarAro(cor, clara, tamanho, densidade),
    halo: luzRadial(160, [
      [0, tom(cor, 0.46)],
      [0.18, tom(cor, 0.34)],
      [0.42, tom(cor, 0.13)],
      [0.72, tom(cor, 0.03)],
      [1, tom(cor, 0)],
    ]),
    caudaSubindo: pintarCauda(cor, clara, tamanho, densidade, true),
    caudaCaindo: pintarCauda(cor, clara, tamanho, densidade, false),
    chama: luzRadial(160, [
      [0, 'rgba(255,255,255,0.95)'],
      [0.1, tom(clarissima, 0.8)],
      [0.26, tom(clara, 0.42)],
      [0.55, tom(cor, 0.12)],
      [1, tom(cor, 0)],
    ]),
    coluna: pintarColuna(cor, clara),
    onda: pintarOnda(clara),
    faisca: luzRadial(40, [
      [0, '#ffffff'],
      [0.2, tom(clarissima, 0.95)],
      [0.4, tom(clara, 0.45)],
      [1, tom(cor, 0)],
    ]),
  }
}

function pintarCabeca(cor: Cor, clara: Cor, clarissima: Cor, tamanho: number, densidade: number): Figura {
  return pintarFigura(tamanho * densidade, tamanho * densidade, ctx => {
    ctx.scale(densidade, densidade)
    const c = tamanho / 2
    // The disc leaves a rim for its glow: a size of 40 gives a radius of 12.4 and 7.6 free around
    // it.
    const r = c - tamanho * 0.19
    const corpo = ctx.createRadialGradient(c, c - r * 0.25, 0, c, c, r)
    corpo.addColorStop(0, corParaCss(clarissima))
    corpo.addColorStop(0.6, corParaCss(clara))
    corpo.addColorStop(1, corParaCss(cor))
    ctx.shadowColor = corParaCss(cor)
    // A canvas's scale doesn't apply to shadows, so the blur is multiplied by hand.
    ctx.shadowBlur = 6 * densidade
    ctx.fillStyle = corpo
    ctx.beginPath()
    ctx.arc(c, c, r, 0, 2 * Math.PI)
    ctx.fill()
  })
}

function pintarAro(cor: Cor, clara: Cor, tamanho: number, densidade: number): Figura {
  // Small rings are drawn in a little: 40 gives 36, while 50 stays 50.
  const lado = tamanho <= 44 ? tamanho * 0.9 : tamanho
  return pintarFigura(tamanho * densidade, tamanho * densidade, ctx => {
    ctx.scale(densidade, densidade)
    const c = tamanho / 2
    const traco = tamanho / 10
    // Centred near the ring's top and reaching about to its bottom, so the light fades downwards.
    const luz = ctx.createRadialGradient(c, c - lado * 0.45, 0, c, c - lado * 0.45, lado)
    luz.addColorStop(0, tom(clara, 0.95))
    luz.addColorStop(0.5, tom(cor, 0.55))
    luz.addColorStop(1, tom(darken(cor, 20), 0.4))
    ctx.strokeStyle = luz
    ctx.lineWidth = traco * 0.8
    ctx.beginPath()
    ctx.arc(c, c, (lado - traco) / 2, 0, 2 * Math.PI)
    ctx.stroke()
  })
}

/** A ribbon of light: full at its head, a breath at its end, brightest in its middle. */
function pintarCauda(cor: Cor, clara: Cor, tamanho: number, densidade: number, isSubindo: boolean): Figura {
  const corpo = calcLarguraCauda(tamanho)
  const largura = corpo + 2 * MARGEM_CAUDA
  return pintarFigura(largura * densidade, ALTURA_CAUDA, ctx => {
    // Only the width follows the density; the height is always ALTURA_CAUDA rows.
    ctx.scale(densidade, 1)
    // Lays one gradient from side to side over the whole picture. The outermost colours run on to
    // the edges, so they must be clear to spare the layers beneath.
    const traves = (pontos: readonly (readonly [number, string])[]) => {
      const luz = ctx.createLinearGradient(0, 0, largura, 0)
      for (const [onde, tinta] of pontos) luz.addColorStop(onde, tinta)
      ctx.fillStyle = luz
      ctx.fillRect(0, 0, largura, ALTURA_CAUDA)
    }
    // The margin as a share of the width: a head of 40 has a ribbon of 20 in a picture of 44, so m
    // is about 0.27.
    const m = MARGEM_CAUDA / largura
    // The light that it sheds, then the ribbon itself with a crisp edge, then its core.
    traves([
      [0, tom(cor, 0)],
      [m, tom(cor, 0.22)],
      [1 - m, tom(cor, 0.22)],
      [1, tom(cor, 0)],
    ])
    // The edge is brightest 0.9 units inside the ribbon and settles at 2.7. The stops keep their
    // order only while the ribbon is wider than 5.4.
    const nitidez = 0.9 / largura
    traves([
      [m, tom(cor, 0)],
      [m + nitidez, tom(clara, 0.95)],
      [m + 3 * nitidez, tom(cor, 0.6)],
      [0.5, tom(cor, 0.72)],
      [1 - m - 3 * nitidez, tom(cor, 0.6)],
      [1 - m - nitidez, tom(clara, 0.95)],
      [1 - m, tom(cor, 0)],
    ])
    traves([
      [0.3, 'rgba(255,255,255,0)'],
      [0.5, 'rgba(255,255,255,0.32)'],
      [0.7, 'rgba(255,255,255,0)'],
    ])
    // Starts at the head's end, which is the top when isSubindo is true.
    const queda = ctx.createLinearGradient(0, isSubindo ? 0 : ALTURA_CAUDA, 0, isSubindo ? ALTURA_CAUDA : 0)
    queda.addColorStop(0, '#000')
    queda.addColorStop(0.4, 'rgba(0,0,0,0.62)')
    queda.addColorStop(0.8, 'rgba(0,0,0,0.16)')
    queda.addColorStop(1, 'rgba(0,0,0,0)')
    // Keeps what is already painted, in proportion to the alpha of the next fill, whose black
    // never shows. It must come after all layers, since a later one would cut instead of paint.
    ctx.globalCompositeOperation = 'destination-in'
    ctx.fillStyle = queda
    ctx.fillRect(0, 0, largura, ALTURA_CAUDA)
  })
}

/** The light that stands on a held key. */
function pintarColuna(cor: Cor, clara: Cor): Figura {
  return pintarFigura(64, 256, ctx => {
    const lados = ctx.createLinearGradient(0, 0, 64, 0)
    lados.addColorStop(0, tom(cor, 0))
    lados.addColorStop(0.28, tom(cor, 0.2))
    lados.addColorStop(0.5, tom(clara, 0.5))
    lados.addColorStop(0.72, tom(cor, 0.2))
    lados.addColorStop(1, tom(cor, 0))
    ctx.fillStyle = lados
    ctx.fillRect(0, 0, 64, 256)
    // Full at the foot and gone at the top.
    const altura = ctx.createLinearGradient(0, 0, 0, 256)
    altura.addColorStop(0, 'rgba(0,0,0,0)')
    altura.addColorStop(0.55, 'rgba(0,0,0,0.25)')
    altura.addColorStop(1, '#000')
    ctx.globalCompositeOperation = 'destination-in'
    ctx.fillStyle = altura
    ctx.fillRect(0, 0, 64, 256)
  })
}

/**
 * A ring: clear up to radius 40 of 80, strongest at 72, clear again at the rim.
 */
function pintarOnda(clara: Cor): Figura {
  return luzRadial(160, [
    [0.5, tom(clara, 0)],
    [0.9, tom(clara, 0.26)],
    [1, tom(clara, 0)],
  ])
}
