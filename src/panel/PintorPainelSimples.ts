/*
 * Paints the body, the buttons and the display with canvas gradients alone. Each part is built up
 * in layers from back to front, so the order of the calls decides what covers what. The helpers
 * supply vertical gradients, corner radii, the brushed texture and the canvas scale for shadows.
 * Nothing is kept between calls, so the same arguments on the same kind of canvas give the same
 * picture.
 */
import type { Contexto2D } from '../foundation/Pintura'
import type { FaceBotaoPC, PintorPainel } from './PintorPainel'
import type { TipoBotaoPC } from './TipoBotaoPC'

/**
 * Radius of the pocket; the keycap inside it uses one pixel less, so that the two curves run side
 * by side.
 */
const RAIO = 5

/**
 * Positions run from 0 to 1 along the gradient; addColorStop throws outside that range.
 */
type Parada = readonly [posicao: number, cor: string]

/**
 * de and ate are canvas coordinates, not offsets within the shape. Beyond them the end colours
 * simply continue.
 */
function vertical(ctx: Contexto2D, de: number, ate: number, paradas: readonly Parada[]): CanvasGradient {
  const g = ctx.createLinearGradient(0, de, 0, ate)
  for (const [posicao, cor] of paradas) g.addColorStop(posicao, cor)
  return g
}

/** Radii of a button's corners, clockwise from the top left: only free ends are round. */
function raiosFace(tipo: TipoBotaoPC, raio: number): [number, number, number, number] {
  // AGG_ESQ with radius 5 gives [5, 0, 0, 5]: round on the left, square where the next button
  // joins. A middle piece gets four zeros.
  const esq = tipo === 'NORMAL' || tipo === 'AGG_ESQ' ? raio : 0
  const dir = tipo === 'NORMAL' || tipo === 'AGG_DIR' ? raio : 0
  return [esq, dir, dir, esq]
}

/** Fine strokes of a brush along the metal: always the same ones. */
function escovar(ctx: Contexto2D, largura: number, altura: number): void {
  // A fixed start makes each repaint draw the same strokes, so the metal doesn't flicker. It must
  // not be 0, which the multiplication would never leave.
  let semente = 7
  const acaso = () => {
    semente = (semente * 16807) % 2147483647
    return semente / 2147483647
  }
  const passo = 0.5
  for (let y = 0; y < altura; y += passo) {
    const luz = acaso()
    // Half the range lightens, half darkens, both faintly: at most 0.025 for white and 0.05 for
    // black. The first draw is 117649 / 2147483647, almost 0, so the top row gets nearly the full
    // black.
    ctx.fillStyle = luz > 0.5 ? `rgba(255,255,255,${(luz - 0.5) * 0.05})` : `rgba(0,0,0,${(0.5 - luz) * 0.1})`
    // Starts between -0.3 and 0.3 of the width. As each stroke is a full width long, its end shows
    // at one side or the other.
    const inicio = acaso() * largura * 0.6 - largura * 0.3
    ctx.fillRect(inicio, y, largura, passo)
  }
}

const CAPA_SOLTA: readonly Parada[] = [
  [0, '#4b4e55'],
  [0.12, '#3c3f45'],
  [0.85, '#2b2d32'],
  [1, '#232529'],
]
/**
 * Dark at the top, the reverse of the released cap: a sunken key lies in the shadow of its
 * pocket's edge.
 */
const CAPA_PRESSIONADA: readonly Parada[] = [
  [0, '#1c1d20'],
  [0.2, '#232529'],
  [1, '#303238'],
]
const OURO_SOLTO: readonly Parada[] = [
  [0, '#fff3c9'],
  [0.06, '#f6dc95'],
  [0.42, '#e2b85a'],
  [0.8, '#c8973a'],
  [1, '#9b6d1d'],
]
const OURO_PRESSIONADO: readonly Parada[] = [
  [0, '#8a6118'],
  [0.25, '#b2832e'],
  [1, '#cfa049'],
]

/** A black stage piano: satin metal, soft keycaps in milled pockets, a deep blue display. It needs no image. */
export class PintorPainelSimples implements PintorPainel {
  readonly paddingLateral = 30
  readonly margemPlate = 0
  readonly paddingTopo = 10
  readonly paddingBase = 6
  readonly corMarca = 0xffd9dce1
  readonly corTextoDisplay = 0xffdcecff
  readonly alcanceDisplay = 2

  corpo(ctx: Contexto2D, largura: number, altura: number, alturaPlate: number): void {
    ctx.fillStyle = vertical(ctx, 0, altura, [
      [0, '#3a3c41'],
      [0.035, '#2f3135'],
      [0.5, '#232529'],
      [0.93, '#1a1b1e'],
      [1, '#101113'],
    ])
    // The only opaque layer; the brushing, light and edges that follow are translucent and need it
    // beneath them.
    ctx.fillRect(0, 0, largura, altura)
    escovar(ctx, largura, altura)
    // Light falls from above the player, strongest over the middle.
    const luz = ctx.createRadialGradient(largura / 2, -altura * 0.9, 0, largura / 2, -altura * 0.9, largura * 0.62)
    luz.addColorStop(0, 'rgba(255,255,255,0.16)')
    luz.addColorStop(1, 'rgba(255,255,255,0)')
    ctx.fillStyle = luz
    ctx.fillRect(0, 0, largura, altura)
    // Chamfer at the back edge, lip at the front one
    ctx.fillStyle = 'rgba(255,255,255,0.34)'
    ctx.fillRect(0, 0, largura, 0.75)
    ctx.fillStyle = 'rgba(255,255,255,0.1)'
    ctx.fillRect(0, 0.75, largura, 1)
    ctx.fillStyle = 'rgba(255,255,255,0.14)'
    ctx.fillRect(0, altura - 3, largura, 0.75)
    ctx.fillStyle = 'rgba(0,0,0,0.55)'
    ctx.fillRect(0, altura - 2.25, largura, 2.25)
    // The joint between the two parts of the body
    ctx.fillStyle = 'rgba(0,0,0,0.5)'
    ctx.fillRect(0, alturaPlate, largura, 0.75)
    ctx.fillStyle = 'rgba(255,255,255,0.07)'
    ctx.fillRect(0, alturaPlate + 0.75, largura, 0.75)
  }

  faceBotao(ctx: Contexto2D, largura: number, altura: number, { tipo, isPressed, preenchimento }: FaceBotaoPC): void {
    // The pocket comes first for every filling, and for SULCO it is all there is.
    this.sulco(ctx, largura, altura, tipo)
    if (preenchimento === 'SULCO') return
    const isAbertoEsq = tipo === 'AGG_DIR' || tipo === 'AGG_MEIO'
    const isAbertoDir = tipo === 'AGG_ESQ' || tipo === 'AGG_MEIO'
    const x = isAbertoEsq ? 0.5 : 1.5
    // Joined sides keep 0.5 pixels free, outer ones 1.5. A left piece 60 wide gets 60 - 1.5 - 0.5
    // = 58, and next to its neighbour a gap of 1 pixel remains.
    const w = largura - x - (isAbertoDir ? 0.5 : 1.5)
    const y = isPressed ? 2 : 1.25
    // For a height of 40 the released cap runs from 1.25 to 37.75, the pressed one from 2 to 39,
    // so pressing moves it down.
    const h = altura - y - (isPressed ? 1 : 2.25)
    const raios = raiosFace(tipo, RAIO - 1)
    const capa = () => {
      // Starts a new path; otherwise the pocket's outline would still be in it and be filled
      // again.
      ctx.beginPath()
      ctx.roundRect(x, y, w, h, raios)
    }
    // The shadow settings end with this save and restore, so the edge lines below cast none.
    ctx.save()
    if (!isPressed) {
      ctx.shadowColor = 'rgba(0,0,0,0.6)'
      ctx.shadowBlur = 3 * escalaDe(ctx)
      ctx.shadowOffsetY = 1.5 * escalaDe(ctx)
    }
    const isOuro = preenchimento === 'DOURADO'
    ctx.fillStyle = vertical(
      ctx,
      y,
      y + h,
      isOuro ? (isPressed ? OURO_PRESSIONADO : OURO_SOLTO) : isPressed ? CAPA_PRESSIONADA : CAPA_SOLTA,
    )
    capa()
    ctx.fill()
    ctx.restore()

    // The clip keeps the straight edge strips within the round corners. It comes after the cap is
    // filled, since it would cut off the shadow outside.
    ctx.save()
    capa()
    ctx.clip()
    if (isPressed) {
      ctx.fillStyle = vertical(ctx, y, y + 7, [
        [0, 'rgba(0,0,0,0.5)'],
        [1, 'rgba(0,0,0,0)'],
      ])
      ctx.fillRect(x, y, w, 7)
    } else {
      ctx.fillStyle = isOuro ? 'rgba(255,255,255,0.7)' : 'rgba(255,255,255,0.26)'
      ctx.fillRect(x, y, w, 0.8)
      ctx.fillStyle = 'rgba(0,0,0,0.35)'
      ctx.fillRect(x, y + h - 1, w, 1)
    }
    ctx.restore()
  }

  /** The pocket that a keycap sits in; its lower rim catches the light. */
  private sulco(ctx: Contexto2D, largura: number, altura: number, tipo: TipoBotaoPC): void {
    const raios = raiosFace(tipo, RAIO)
    // A light copy set 0.9 pixels lower goes first; the dark pocket then covers all but a thin rim
    // at the bottom, which reaches just past the box.
    ctx.fillStyle = 'rgba(255,255,255,0.13)'
    ctx.beginPath()
    ctx.roundRect(0, 0.9, largura, altura, raios)
    ctx.fill()
    ctx.fillStyle = vertical(ctx, 0, altura, [
      [0, '#050506'],
      [1, '#121316'],
    ])
    ctx.beginPath()
    ctx.roundRect(0, 0, largura, altura, raios)
    ctx.fill()
  }

  display(ctx: Contexto2D, largura: number, altura: number): void {
    // Bezel
    ctx.fillStyle = 'rgba(255,255,255,0.16)'
    ctx.beginPath()
    ctx.roundRect(0, 1, largura, altura, 6)
    ctx.fill()
    ctx.fillStyle = vertical(ctx, 0, altura, [
      [0, '#020203'],
      [1, '#15171b'],
    ])
    ctx.beginPath()
    ctx.roundRect(0, 0, largura, altura, 6)
    ctx.fill()
    // Lit area
    const m = 2.5
    // Everything up to the restore stays within the lit area, 2.5 pixels in from each edge, so the
    // fills below can use the full size.
    ctx.save()
    ctx.beginPath()
    ctx.roundRect(m, m, largura - 2 * m, altura - 2 * m, 3.5)
    ctx.clip()
    const fundo = ctx.createRadialGradient(largura / 2, altura * 0.6, 0, largura / 2, altura * 0.6, largura * 0.6)
    fundo.addColorStop(0, '#0e4a8a')
    fundo.addColorStop(0.6, '#0a3567')
    fundo.addColorStop(1, '#06223f')
    ctx.fillStyle = fundo
    ctx.fillRect(0, 0, largura, altura)
    // Shade from the upper bezel. At a height of 60 it has faded out at 29.5, just before the
    // rectangle ends at 30, so no edge shows.
    ctx.fillStyle = vertical(ctx, m, m + altura * 0.45, [
      [0, 'rgba(0,0,0,0.5)'],
      [1, 'rgba(0,0,0,0)'],
    ])
    ctx.fillRect(0, 0, largura, altura * 0.5)
    // Glass: one soft window, cut at a slant
    ctx.beginPath()
    ctx.moveTo(0, 0)
    ctx.lineTo(largura * 0.52, 0)
    ctx.lineTo(largura * 0.44, altura)
    ctx.lineTo(0, altura)
    ctx.closePath()
    ctx.fillStyle = vertical(ctx, 0, altura, [
      [0, 'rgba(255,255,255,0.13)'],
      [1, 'rgba(255,255,255,0.015)'],
    ])
    ctx.fill()
    ctx.restore()
  }
}

/** Shadows are measured in pixels of the canvas, whatever its scale. */
function escalaDe(ctx: Contexto2D): number {
  // Reads the horizontal scale, which is enough for a canvas scaled evenly and not rotated. At
  // scale 2 a blur of 3 becomes 6 and keeps its apparent size.
  return ctx.getTransform().a
}
