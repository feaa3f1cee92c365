/*
 * Paints the pieces of the game's picture, such as rings, discs, tails, halos and words, onto
 * small canvases and keeps them for reuse. The public methods name a piece and give its size and
 * painter; peca looks the name up and paints only on a miss. An instance serves one head size and
 * one density, so other measures need a new one. Sizes are in scene units, and the caller scales
 * or stretches the finished canvases.
 */
import { comAlfa, corParaCss } from '../../foundation/cores'
import type { Cor } from '../../foundation/unidades'
import { criarPeca } from '../../keyboard/criarPeca'
import { FONTE_GERAL } from '../../ui/estilos'

/** Brass for the white keys, steel under blue light for the black ones. */
interface Metal {
  readonly claro: string
  readonly medio: string
  readonly escuro: string
  readonly texto: string
  readonly cauda: Cor
}
/**
 * The tail's colour is a number with alpha on top, because comAlfa varies its opacity; the rest go
 * to the canvas as CSS strings.
 */
const LATAO: Metal = { claro: '#fff0c2', medio: '#e3bd5c', escuro: '#8f6a1e', texto: '#4d3106', cauda: 0xffd0ae53 }
const ACO: Metal = { claro: '#dcf7ff', medio: '#4fcbf7', escuro: '#0d6d94', texto: '#0b2c38', cauda: 0xff30c8ff }

/** Room for the light round a head. */
export const MARGEM = 8

/** Painted once for a size, then only copied. */
export class DesenhosNota {
  /**
   * Grows with each new label, text and tail length, and is released with the instance.
   */
  private readonly pecas = new Map<string, HTMLCanvasElement>()

  constructor(
    /** Size of a head. */
    readonly tamanho: number,
    readonly densidade: number,
  ) {}

  /**
   * Narrower than the head by 10 on each side: 20 for a head of 40.
   */
  get larguraCauda(): number {
    return this.tamanho - 20
  }

  aro(isPreta: boolean): HTMLCanvasElement {
    return this.peca(isPreta ? 'aroP' : 'aro', this.tamanho + 2 * MARGEM, this.tamanho + 2 * MARGEM, ctx =>
      this.pintarAro(ctx, metal(isPreta)),
    )
  }

  /** The disc in the ring, with its finger or its name. */
  miolo(isPreta: boolean, rotulo: string): HTMLCanvasElement {
    const lado = this.tamanho
    return this.peca(`${isPreta ? 'P' : ''}${rotulo}`, lado, lado, ctx => this.pintarMiolo(ctx, metal(isPreta), rotulo))
  }

  /** The tail of one length, which ends behind its head. */
  cauda(isPreta: boolean, comprimento: number): HTMLCanvasElement {
    const largura = this.larguraCauda
    // Rounded so that nearly equal tails share a piece: 149.6 and 150.2 both become 150. The floor
    // of 1 catches notes too short to show a tail, whose length may come in negative.
    const altura = Math.max(1, Math.round(comprimento))
    return this.peca(`cauda${isPreta}${altura}`, largura, altura, ctx => {
      const { cauda } = metal(isPreta)
      const tubo = (folga: number) => {
        ctx.beginPath()
        // The shape is longer than the canvas by its own width, so the lower rounding falls
        // outside and the foot is cut straight, to vanish behind the head.
        ctx.roundRect(folga, folga, largura - 2 * folga, altura + largura, largura / 2 - folga)
      }
      // A tube of glass: full at its foot, clear at its head, with the light on its left.
      const cor = ctx.createLinearGradient(0, 0, 0, altura)
      cor.addColorStop(0, corParaCss(comAlfa(cauda, 75)))
      cor.addColorStop(1, corParaCss(comAlfa(cauda, 235)))
      const luz = ctx.createLinearGradient(0, 0, largura, 0)
      luz.addColorStop(0.1, 'rgba(255,255,255,0.16)')
      luz.addColorStop(0.45, 'rgba(255,255,255,0)')
      luz.addColorStop(1, 'rgba(0,0,0,0.2)')
      tubo(0)
      // The current path survives a fill, so colour and sheen go into the same shape one after the
      // other.
      for (const tinta of [cor, luz]) {
        ctx.fillStyle = tinta
        ctx.fill()
      }
      // Half a unit inwards, so the one-unit outline isn't cut off at the canvas edge.
      tubo(0.5)
      ctx.strokeStyle = corParaCss(comAlfa(cauda, 190))
      ctx.stroke()
    })
  }

  /** A round cloud of light, to be stretched. */
  halo(cor: Cor): HTMLCanvasElement {
    return this.peca(`halo${cor}`, 64, 64, ctx => {
      const luz = ctx.createRadialGradient(32, 32, 0, 32, 32, 32)
      luz.addColorStop(0, corParaCss(cor))
      // >>> reads the alpha byte without a sign, where >> would turn an opaque colour negative.
      // From 255 the middle stop gets 128.
      luz.addColorStop(0.35, corParaCss(comAlfa(cor, Math.round((cor >>> 24) * 0.5))))
      luz.addColorStop(1, corParaCss(comAlfa(cor, 0)))
      ctx.fillStyle = luz
      ctx.fillRect(0, 0, 64, 64)
    })
  }

  /** The light that rises from a pressed key: white for a hit, red with a cross for a miss. */
  coluna(isCerta: boolean): HTMLCanvasElement {
    // Small on purpose of stretching: a smooth gradient survives being drawn at the full height of
    // the panel.
    return this.peca(`coluna${isCerta}`, 32, 128, ctx => {
      const cor = isCerta ? '255,244,214' : '255,40,30'
      const luz = ctx.createLinearGradient(0, 0, 0, 128)
      luz.addColorStop(0, `rgba(${cor},0)`)
      luz.addColorStop(1, `rgba(${cor},0.34)`)
      ctx.fillStyle = luz
      ctx.fillRect(0, 0, 32, 128)
    })
  }

  cruz(): HTMLCanvasElement {
    return this.peca('cruz', 30, 30, ctx => {
      ctx.lineCap = 'round'
      ctx.lineWidth = 4
      ctx.strokeStyle = '#f44336'
      ctx.beginPath()
      ctx.moveTo(8, 8)
      ctx.lineTo(22, 22)
      ctx.moveTo(22, 8)
      ctx.lineTo(8, 22)
      ctx.stroke()
    })
  }

  /** A word in its own colour, with a shade that keeps it legible over notes. */
  texto(texto: string, cor: Cor, tamanho: number, familia = FONTE_GERAL, peso = 700): HTMLCanvasElement {
    const chave = `${texto}|${cor}|${tamanho}|${familia}`
    // Looked up before measuring, since medirTexto creates a canvas at each call.
    const pronta = this.pecas.get(chave)
    if (pronta) return pronta
    const fonte = `${peso} ${tamanho}px ${familia}, system-ui, sans-serif`
    // 8 units on each side leave room for the shadow.
    const largura = medirTexto(texto, fonte) + 16
    return this.peca(chave, largura, tamanho * 1.7, ctx => {
      ctx.font = fonte
      ctx.textAlign = 'center'
      ctx.textBaseline = 'middle'
      ctx.shadowColor = 'rgba(0,0,0,0.85)'
      // Canvas shadows ignore the transform, so the blur has to be scaled by hand.
      ctx.shadowBlur = 6 * this.densidade
      ctx.fillStyle = corParaCss(cor)
      ctx.fillText(texto, largura / 2, tamanho * 0.85)
      // The second pass without shadow lays clean letters over the first.
      ctx.shadowColor = 'transparent'
      ctx.fillText(texto, largura / 2, tamanho * 0.85)
    })
  }

  /**
   * The name alone decides a hit; size and painter of a later call with the same name are ignored.
   */
  private peca(nome: string, largura: number, altura: number, pintar: (ctx: CanvasRenderingContext2D) => void): HTMLCanvasElement {
    let peca = this.pecas.get(nome)
    if (!peca) {
      peca = criarPeca(largura, altura, this.densidade, pintar)
      this.pecas.set(nome, peca)
    }
    return peca
  }

  private pintarAro(ctx: CanvasRenderingContext2D, { claro, medio, escuro }: Metal): void {
    const r = this.tamanho / 2
    const c = r + MARGEM
    ctx.beginPath()
    // The dark disc is there to cast the glow and to back the gap between ring and inner disc.
    ctx.arc(c, c, r - 1, 0, 2 * Math.PI)
    ctx.shadowColor = medio
    ctx.shadowBlur = 7 * this.densidade
    ctx.fillStyle = '#101216'
    ctx.fill()
    ctx.shadowColor = 'transparent'
    const brilho = ctx.createLinearGradient(0, c - r, 0, c + r)
    brilho.addColorStop(0, claro)
    brilho.addColorStop(0.45, medio)
    brilho.addColorStop(1, escuro)
    ctx.strokeStyle = brilho
    ctx.lineWidth = 2.25
    ctx.beginPath()
    // With a width of 2.25 the stroke reaches to 0.375 inside the head's radius.
    ctx.arc(c, c, r - 1.5, 0, 2 * Math.PI)
    ctx.stroke()
  }

  private pintarMiolo(ctx: CanvasRenderingContext2D, { claro, medio, escuro, texto }: Metal, rotulo: string): void {
    const c = this.tamanho / 2
    // Leaves a dark gap to the ring: for a head of 40 the disc ends at 14.5 and the ring begins at
    // about 17.4.
    const r = c - 5.5
    // The bright centre sits up and to the left, which makes the disc look domed.
    const luz = ctx.createRadialGradient(c - r * 0.3, c - r * 0.45, r * 0.1, c, c, r * 1.05)
    luz.addColorStop(0, claro)
    luz.addColorStop(0.55, medio)
    luz.addColorStop(1, escuro)
    ctx.fillStyle = luz
    ctx.beginPath()
    ctx.arc(c, c, r, 0, 2 * Math.PI)
    ctx.fill()
    if (!rotulo) return
    const isDedo = rotulo.length === 1 && rotulo >= '1' && rotulo <= '5'
    // A single digit from 1 to 5 is set large, anything else shrinks with its length. For a head
    // of 40 a finger gets 19, a name of three characters min(16, 13.05) = 13.05.
    const tamanho = isDedo ? c * 0.95 : Math.min(c * 0.8, (r * 2.7) / Math.max(2, rotulo.length))
    ctx.font = `800 ${tamanho}px ${FONTE_GERAL}, system-ui, sans-serif`
    ctx.textAlign = 'center'
    ctx.textBaseline = 'alphabetic'
    // Centres the letters by their real extent, not by the font's line box: 14 above and 0 below
    // the baseline puts the baseline 7 under the centre.
    const { actualBoundingBoxAscent: alto, actualBoundingBoxDescent: baixo } = ctx.measureText(rotulo)
    ctx.fillStyle = 'rgba(255,255,255,0.35)'
    // A pale copy slightly lower makes the dark letters look engraved.
    ctx.fillText(rotulo, c, c + (alto - baixo) / 2 + 0.75)
    ctx.fillStyle = texto
    ctx.fillText(rotulo, c, c + (alto - baixo) / 2)
  }
}

const metal = (isPreta: boolean): Metal => (isPreta ? ACO : LATAO)

/**
 * Width in unscaled units, taken on a throwaway canvas because the piece's own can't exist before
 * its width is known.
 */
function medirTexto(texto: string, fonte: string): number {
  const ctx = document.createElement('canvas').getContext('2d')
  if (!ctx) return 0
  ctx.font = fonte
  return ctx.measureText(texto).width
}
