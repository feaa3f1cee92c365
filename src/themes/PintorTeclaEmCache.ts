/*
 * Wraps a key painter so that faces, wall, felt and lower edge are painted once into PecasPintadas
 * and then copied. Every drawing goes through one private method, which notes the scale and a
 * function that can build the same requests for another painter, and then draws. When the theme
 * changes, the new painter walks the old one's notes and paints what it lacks. Names tell apart
 * the pictures that must be kept side by side, and the detail holds what else changes them.
 */
import type { CaixaBranca, CaixaPreta, EstadoFace, Pincel, PintorTecla } from '../keyboard/PintorTecla'
import type { PecasPintadas, PedidoPeca } from './PecasPintadas'

/** Asks for one part, whatever theme paints it. */
type Pedir = (pintor: PintorTeclaEmCache) => readonly PedidoPeca[]

/**
 * Tenths are enough for a cache key: 3.14 and 3.08 both become 3.1 and share a picture.
 */
const r = (v: number) => Math.round(v * 10) / 10

/** A keyboard's look whose parts are painted once and then copied. It remembers what it was asked for, so that the next theme can be made ready unseen. */
export class PintorTeclaEmCache implements PintorTecla {
  readonly numVariantes: number
  readonly sombraInferiorPreta: number
  readonly luminanceBranca: number
  readonly luminancePreta: number
  /**
   * Keyed by the name of the part that was drawn, so a later size or scale of the same part
   * replaces the earlier one.
   */
  private readonly pedidos = new Map<string, readonly [pedir: Pedir, densidade: number]>()

  constructor(
    private readonly pintor: PintorTecla,
    private readonly pecas: PecasPintadas,
    /** What colours light the pressed keys: their faces depend on them. */
    private readonly realces: string,
    /** Ending of the names of pressed faces: the presentation mode has its own. */
    private readonly sufixoPress = '',
  ) {
    // These are read once here, so a later change in the wrapped painter would not show.
    this.numVariantes = pintor.numVariantes
    this.sombraInferiorPreta = pintor.sombraInferiorPreta
    this.luminanceBranca = pintor.luminanceBranca
    this.luminancePreta = pintor.luminancePreta
  }

  /**
   * One variant is drawn, but all variants of the asking theme are noted: a theme with three
   * prepares 0, 1 and 2, whichever was on screen.
   */
  faceBranca(ctx: Pincel, caixa: CaixaBranca, estado: EstadoFace): void {
    this.desenhar(ctx, this.pedirBranca(caixa, estado), p => p.variantes(v => p.pedirBranca(caixa, { ...estado, variante: v })))
  }

  facePreta(ctx: Pincel, caixa: CaixaPreta, estado: EstadoFace): void {
    this.desenhar(ctx, this.pedirPreta(caixa, estado), p => {
      // The shadow's room belongs to the theme.
      const sombraInferior = p.sombraInferiorPreta
      // A box 100 high with a shadow of 6 has a body of 94. A theme whose shadow takes 4 gets a
      // box of 98, and the body stays the same.
      const altura = caixa.altura - caixa.sombraInferior + sombraInferior
      return p.variantes(v => p.pedirPreta({ ...caixa, altura, sombraInferior }, { ...estado, variante: v }))
    })
  }

  parede(ctx: Pincel, largura: number, altura: number): void {
    const pedir = (p: PintorTeclaEmCache) => ({
      parte: 'parede_reflexo_top_teclado',
      largura,
      altura,
      // The wrapped painter is taken from p, not from this, or the next theme would be given the
      // old theme's wall.
      pintar: (c: Pincel) => p.pintor.parede(c, largura, altura),
    })
    this.desenhar(ctx, pedir(this), p => [pedir(p)])
  }

  feltro(ctx: Pincel, largura: number, altura: number, isSobrePretas: boolean): void {
    // The two felts have names of their own, so that neither takes up the other's places in the
    // cache.
    const parte = isSobrePretas ? 'feltro_sobre_pretas' : 'feltro'
    const pedir = (p: PintorTeclaEmCache) => ({
      parte,
      largura,
      altura,
      pintar: (c: Pincel) => p.pintor.feltro(c, largura, altura, isSobrePretas),
    })
    this.desenhar(ctx, pedir(this), p => [pedir(p)])
  }

  bordaInferior(ctx: Pincel, largura: number, altura: number): void {
    const pedir = (p: PintorTeclaEmCache) => ({
      parte: 'bottom_tec',
      largura,
      altura,
      pintar: (c: Pincel) => p.pintor.bordaInferior(c, largura, altura),
    })
    this.desenhar(ctx, pedir(this), p => [pedir(p)])
  }

  /** Paints, piece by piece, all that another look was asked for. */
  *prepararComo(antigo: PintorTeclaEmCache): Generator<void> {
    // Two noted variants of one face ask for the same set. Pictures that are already there cause
    // no yield, so a pause follows only work that was still open.
    for (const [pedir, densidade] of antigo.pedidos.values())
      for (const pedido of pedir(this)) if (this.pecas.preparar(pedido, densidade)) yield
  }

  private variantes(pedir: (variante: number) => PedidoPeca): PedidoPeca[] {
    return Array.from({ length: this.numVariantes }, (_, v) => pedir(v))
  }

  private desenhar(ctx: Pincel, pedido: PedidoPeca, pedir: Pedir): void {
    this.pedidos.set(pedido.parte, [pedir, ctx.getTransform().a])
    this.pecas.desenhar(ctx, pedido)
  }

  private pedirBranca(caixa: CaixaBranca, estado: EstadoFace): PedidoPeca {
    const { largura, altura, parede, bordaInferior } = caixa
    // Any measure of the box that changes the picture has to be in the detail. Width and height
    // are added to the key by PecasPintadas.
    return {
      parte: `tb_${this.nomeEstado(estado)}`,
      detalhe: [r(parede), r(bordaInferior), this.realceDe(estado)].join(),
      largura,
      altura,
      pintar: c => this.pintor.faceBranca(c, caixa, estado),
    }
  }

  private pedirPreta(caixa: CaixaPreta, estado: EstadoFace): PedidoPeca {
    const { largura, altura, parede, sombraDireita, sombraInferior } = caixa
    return {
      parte: `tp_${this.nomeEstado(estado)}`,
      detalhe: [r(parede), r(sombraDireita), r(sombraInferior), this.realceDe(estado)].join(),
      largura,
      altura,
      pintar: c => this.pintor.facePreta(c, caixa, estado),
    }
  }

  private nomeEstado({ isPressed, variante }: EstadoFace): string {
    // Gives names such as press_2 or solta_0, with the suffix directly after press.
    return `${isPressed ? `press${this.sufixoPress}` : 'solta'}_${variante}`
  }
  private realceDe({ isPressed, corRealce }: EstadoFace): string {
    // The colour counts only while the key is pressed, so a released face is not painted again for
    // each new highlight.
    return isPressed ? `${corRealce}/${this.realces}` : ''
  }
}
