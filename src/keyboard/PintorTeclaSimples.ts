/*
 * Draws keys, wall, felt and front edge from plain fills and gradients, with no images. Each
 * method derives its geometry from the box it is given, then paints from back to front: base
 * tones, highlight, shading, bright edges and last the wall's shade. The order matters, since
 * later layers are mostly translucent and tint what lies below. The painter keeps no state between
 * calls, so equal arguments give equal pictures.
 */
import { alfaDe, comAlfa, corParaCss, darkenV2, lightenV2 } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import type { CaixaBranca, CaixaPreta, EstadoFace, Pincel, PintorTecla } from './PintorTecla'

/**
 * The position is a fraction from 0 to 1 along the gradient.
 */
type Parada = readonly [posicao: number, cor: string]

const preto = (alfa: number) => `rgba(0,0,0,${alfa})`
const branco = (alfa: number) => `rgba(255,255,255,${alfa})`

/**
 * y0 and y1 are canvas coordinates, not offsets into the filled rectangle, so a shade that begins
 * lower down must be given its real start.
 */
function vertical(ctx: Pincel, y0: number, y1: number, paradas: readonly Parada[]): CanvasGradient {
  const g = ctx.createLinearGradient(0, y0, 0, y1)
  for (const [posicao, cor] of paradas) g.addColorStop(posicao, cor)
  return g
}

function horizontal(ctx: Pincel, x0: number, x1: number, paradas: readonly Parada[]): CanvasGradient {
  const g = ctx.createLinearGradient(x0, 0, x1, 0)
  for (const [posicao, cor] of paradas) g.addColorStop(posicao, cor)
  return g
}

function pintar(ctx: Pincel, estilo: string | CanvasGradient, x: number, y: number, largura: number, altura: number): void {
  ctx.fillStyle = estilo
  ctx.fillRect(x, y, largura, altura)
}

/** Light that fills a pressed key from its far end. */
function realce(ctx: Pincel, cor: Cor, altura: number): CanvasGradient {
  // The colour's own opacity scales all four stops: an opaque colour starts at 235, one with alpha
  // 51 at 47.
  const alfa = alfaDe(cor) / 255
  return vertical(ctx, 0, altura, [
    [0, corParaCss(comAlfa(lightenV2(cor, 0.12), 235 * alfa))],
    [0.33, corParaCss(comAlfa(cor, 205 * alfa))],
    [0.72, corParaCss(comAlfa(darkenV2(cor, 0.04), 120 * alfa))],
    [1, corParaCss(comAlfa(cor, 40 * alfa))],
  ])
}

/** Fades as light does: quickly at first, then softly into nothing. */
function sombraSuave(alfa: number): readonly Parada[] {
  // With alfa 0.78 the middle stop is 0.78 × 0.5 ** 2.4, about 0.15. The last stop is exactly 0,
  // so the filled strip ends without a visible edge.
  return [0, 0.12, 0.28, 0.5, 0.75, 1].map(t => [t, preto(alfa * (1 - t) ** 2.4)] as const)
}

/** A four-sided facet of a key. */
function faceta(ctx: Pincel, estilo: string | CanvasGradient, pontos: readonly (readonly [x: number, y: number])[]): void {
  // On an empty path the first lineTo only sets the starting point, and fill closes the shape.
  ctx.beginPath()
  for (const [x, y] of pontos) ctx.lineTo(x, y)
  ctx.fillStyle = estilo
  ctx.fill()
}

/** Ivory and ebony under a soft light from the upper left: the keyboard's own look when no theme dresses it. */
export class PintorTeclaSimples implements PintorTecla {
  /**
   * With a single face, estado.variante has no influence on the drawing.
   */
  readonly numVariantes = 1
  readonly sombraInferiorPreta = 15
  readonly luminanceBranca = 0.92
  readonly luminancePreta = 0.02

  faceBranca(ctx: Pincel, { largura, altura, parede, bordaInferior }: CaixaBranca, { isPressed, corRealce }: EstadoFace): void {
    const fresta = Math.min(1.1, largura * 0.035)
    // A raised key ends one pixel earlier and shows a longer front. With altura 150 and
    // bordaInferior 10, its front runs from 128.5 to 139; pressed, from 135 to 140.
    const fundo = altura - bordaInferior - (isPressed ? 0 : 1)
    const labio = Math.min(altura * 0.07, isPressed ? 5 : 14)
    const raio = Math.min(4, largura * 0.08)
    const mesa = fundo - labio

    // The dark gap around the key.
    pintar(ctx, '#0b0a0a', 0, 0, largura, altura)
    ctx.save()
    ctx.beginPath()
    // Half the gap is left on each side, so two neighbours together form a whole one. Only the
    // front corners are round.
    ctx.roundRect(fresta / 2, -raio, largura - fresta, fundo + raio, [0, 0, raio, raio])
    ctx.clip()

    // Top of the key: it brightens towards the player.
    const tons: readonly Parada[] = isPressed
      ? [
          [0, '#bfbbb3'],
          [0.5, '#d8d4cc'],
          [1, '#e0dcd4'],
        ]
      : [
          [0, '#d9d5cd'],
          [0.4, '#efece6'],
          [0.85, '#faf8f4'],
          [1, '#ffffff'],
        ]
    pintar(ctx, vertical(ctx, 0, mesa, tons), 0, 0, largura, mesa)
    // Goes between the base tones and the side shading, so that a lit key still looks solid.
    if (corRealce !== null) pintar(ctx, realce(ctx, corRealce, mesa), 0, 0, largura, mesa)
    const volume: readonly Parada[] = [
      [0, branco(isPressed ? 0.1 : 0.6)],
      [0.06, branco(0)],
      [0.5, preto(0)],
      [0.86, preto(0.025)],
      [1, preto(0.1)],
    ]
    pintar(ctx, horizontal(ctx, 0, largura, volume), 0, 0, largura, mesa)

    // Front of the key, seen from above: it catches less light.
    const frente: readonly Parada[] = isPressed
      ? [
          [0, '#aaa59c'],
          [1, '#7d7971'],
        ]
      : [
          [0, '#d3cfc6'],
          [0.55, '#c4bfb5'],
          [1, '#99948a'],
        ]
    pintar(ctx, vertical(ctx, mesa, fundo, frente), 0, mesa, largura, labio)
    // A thin line of light across the edge where the top turns into the front.
    pintar(ctx, branco(isPressed ? 0.3 : 1), 0, mesa - 0.6, largura, 1.1)

    if (isPressed) this.sombraDosVizinhos(ctx, largura, altura)
    ctx.restore()
    // The wall behind the keys throws its shade on them.
    pintar(ctx, vertical(ctx, parede, parede + 76, sombraSuave(0.78)), 0, parede, largura, 76)
  }

  /** A key that has gone down lies in the shade of the two beside it. */
  private sombraDosVizinhos(ctx: Pincel, largura: number, altura: number): void {
    // A key 50 wide gets 12 of shade on the left and 7.2 on the right. The right one is also
    // weaker, and its gradient runs leftwards so that it is darkest at the edge.
    const alcance = Math.min(16, largura * 0.24)
    pintar(ctx, horizontal(ctx, 0, alcance, sombraSuave(0.62)), 0, 0, alcance, altura)
    pintar(ctx, horizontal(ctx, largura, largura - alcance * 0.6, sombraSuave(0.4)), largura - alcance * 0.6, 0, alcance * 0.6, altura)
  }

  facePreta(ctx: Pincel, caixa: CaixaPreta, { isPressed, corRealce }: EstadoFace): void {
    // The body is what remains of the box after both shadow margins; the facets below are measured
    // from it.
    const corpo = caixa.largura - caixa.sombraDireita
    const fundo = caixa.altura - caixa.sombraInferior
    const raio = Math.min(3, corpo * 0.1)
    // Must come before the clip, since it lies outside the body; the body then covers the part
    // beneath it.
    this.sombraDaPreta(ctx, caixa, isPressed)

    // The sides and the front slope down from the top of the key.
    const lado = Math.min(4.5, corpo * 0.1)
    // With fundo 100 the front slope is 13 long when raised and 9 when pressed, so the top reaches
    // further forward on a pressed key.
    const rampa = Math.min(isPressed ? 9 : 20, fundo * 0.13)
    const mesa = fundo - rampa
    ctx.save()
    ctx.beginPath()
    ctx.roundRect(0, -raio, corpo, fundo + raio, [0, 0, raio, raio])
    ctx.clip()
    const esquerda: readonly Parada[] = [
      [0, '#1b1b1d'],
      [0.6, '#3a3a3e'],
      [1, '#58585e'],
    ]
    // The lower edge slants from the top's corner to the body's corner, where the front facet
    // meets it without a gap.
    faceta(ctx, vertical(ctx, 0, fundo, esquerda), [
      [0, 0],
      [lado, 0],
      [lado, mesa],
      [0, fundo],
    ])
    faceta(ctx, '#060607', [
      [corpo - lado, 0],
      [corpo, 0],
      [corpo, fundo],
      [corpo - lado, mesa],
    ])
    const frente: readonly Parada[] = [
      [0, isPressed ? '#3b3b40' : '#56565d'],
      [0.5, isPressed ? '#242427' : '#37373c'],
      [1, '#111113'],
    ]
    faceta(ctx, vertical(ctx, mesa, fundo, frente), [
      [lado, mesa],
      [corpo - lado, mesa],
      [corpo, fundo],
      [0, fundo],
    ])

    // Top of the key: polished ebony, with the room's light lying along it.
    const largura = corpo - 2 * lado
    const tons: readonly Parada[] = [
      [0, '#101012'],
      [0.5, '#18181a'],
      [0.85, isPressed ? '#202023' : '#29292d'],
      [1, isPressed ? '#27272b' : '#3a3a40'],
    ]
    pintar(ctx, vertical(ctx, 0, mesa, tons), lado, 0, largura, mesa)
    if (corRealce !== null) {
      pintar(ctx, realce(ctx, corRealce, mesa), lado, 0, largura, mesa)
      // A thin veil over the whole body tints the sides and the front, which the stronger light on
      // the top doesn't reach. Its alpha is fixed, whatever the colour's own.
      pintar(ctx, corParaCss(comAlfa(corRealce, 70)), 0, 0, corpo, fundo)
    }
    const reflexo: readonly Parada[] = [
      [0, branco(0.07)],
      [0.16, branco(0.13)],
      [0.34, branco(0.1)],
      [0.42, branco(0.02)],
      [1, branco(0)],
    ]
    // Laid over the highlight, so the polish stays visible on a lit key.
    pintar(ctx, horizontal(ctx, lado, lado + largura, reflexo), lado, 0, largura, mesa)

    // Its edges shine where they turn towards the light.
    const aresta: readonly Parada[] = [
      [0, branco(0.03)],
      [1, branco(isPressed ? 0.2 : 0.42)],
    ]
    pintar(ctx, vertical(ctx, 0, mesa, aresta), lado - 0.4, 0, 0.8, mesa)
    const arestaFrente: readonly Parada[] = [
      [0, branco(isPressed ? 0.3 : 0.7)],
      [0.6, branco(isPressed ? 0.16 : 0.4)],
      [1, branco(0.1)],
    ]
    pintar(ctx, horizontal(ctx, lado, corpo - lado, arestaFrente), lado, mesa - 0.5, largura, 1)
    // Still inside the clip, so the wall's shade darkens the body and not the margin around it.
    pintar(ctx, vertical(ctx, caixa.parede, caixa.parede + 60, sombraSuave(0.85)), 0, caixa.parede, corpo, 60)
    ctx.restore()
  }

  /** Falls to the right and to the front, and ends inside the key's box. */
  private sombraDaPreta(ctx: Pincel, { largura, altura, sombraDireita, sombraInferior }: CaixaPreta, isPressed: boolean): void {
    const corpo = largura - sombraDireita
    const fundo = altura - sombraInferior
    // Canvas shadows ignore the transform for blur and offset, so these must be scaled by hand;
    // otherwise they would shrink on dense screens.
    const escala = ctx.getTransform().a
    // With margins of 10 and 15, a raised key's shadow is moved by 3 and 1.8 and blurred by 6.
    // Pressed, it is moved by 1 and 0.75 and blurred by 10.5, so it hugs the key.
    const [desvioX, desvioY, desfoque] = isPressed
      ? [sombraDireita * 0.1, sombraInferior * 0.05, sombraInferior * 0.7]
      : [sombraDireita * 0.3, sombraInferior * 0.12, Math.min(sombraInferior * 0.9, sombraDireita * 0.6)]
    ctx.save()
    // Only the shadow is wanted: what throws it stands far outside the picture.
    const longe = 4 * largura
    ctx.shadowColor = preto(isPressed ? 0.6 : 0.66)
    ctx.shadowBlur = desfoque * escala
    ctx.shadowOffsetX = (longe + desvioX) * escala
    ctx.shadowOffsetY = desvioY * escala
    // The offset cancels longe, so the shadow lands from 6 + desvioX to corpo + desvioX. It begins
    // 60 above the picture to keep its blurred far end out of sight.
    ctx.fillRect(-longe + 6, -60, corpo - 6, fundo + 60)
    ctx.restore()
  }

  parede(ctx: Pincel, largura: number, altura: number): void {
    pintar(
      ctx,
      vertical(ctx, 0, altura, [
        [0, '#060606'],
        [0.5, '#17171a'],
        [0.88, '#2b2b30'],
        [1, '#0c0c0d'],
      ]),
      0,
      0,
      largura,
      altura,
    )
  }

  feltro(ctx: Pincel, largura: number, altura: number, isSobrePretas: boolean): void {
    pintar(ctx, '#9b1a13', 0, 0, largura, altura)
    // Short fibres; the same ones at every call, so that the strip never flickers.
    let semente = isSobrePretas ? 7 : 91
    // The products stay far below 2 ** 53, so the sequence is exact and repeats everywhere. From
    // seed 7 the first draw is 117649 / 2147483647, about 0.00005. The two strips have their own
    // seeds and so differ.
    const sorteio = () => (semente = (semente * 16807) % 2147483647) / 2147483647
    // Each fibre takes three draws: height, colour, length. Adding or reordering a draw changes
    // the whole pattern after it.
    for (let x = 0; x < largura; x += 1.3) {
      const y = sorteio() * altura
      pintar(ctx, sorteio() < 0.5 ? 'rgba(255,120,100,0.16)' : preto(0.2), x, y, 0.6 + sorteio() * 1.4, 0.7)
    }
    // Comes last, so that the fibres are shaded along with the cloth.
    pintar(
      ctx,
      vertical(ctx, 0, altura, [
        [0, preto(isSobrePretas ? 0.7 : 0.55)],
        [0.55, preto(0.08)],
        [1, preto(0.42)],
      ]),
      0,
      0,
      largura,
      altura,
    )
  }

  /**
   * The brightest line lies 18% down, at 1.8 for a height of 10, and reads as a rounded edge
   * catching light.
   */
  bordaInferior(ctx: Pincel, largura: number, altura: number): void {
    pintar(
      ctx,
      vertical(ctx, 0, altura, [
        [0, '#050505'],
        [0.18, '#4a4a50'],
        [0.4, '#232327'],
        [1, '#0b0b0c'],
      ]),
      0,
      0,
      largura,
      altura,
    )
  }
}
