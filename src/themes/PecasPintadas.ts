import { untracked } from '@preact/signals'
import type { Contexto2D } from '../foundation/Pintura'
import { contextoDe, criarTela } from '../skins/camada'

/** One painted part in one size and one look. */
export interface PedidoPeca {
  /** Its name on the disk. */
  readonly parte: string
  /** Everything else that its picture depends on. */
  readonly detalhe?: string
  readonly largura: number
  readonly altura: number
  /** How far light and shade may reach beyond the box. */
  readonly sangria?: number
  readonly pintar: (ctx: Contexto2D) => void
}

export interface PecaPronta {
  readonly parte: string
  readonly chave: string
  readonly densidade: number
  readonly figura: ImageBitmap | OffscreenCanvas
}

/** While the player sizes the keys, every part passes through many sizes. */
const TAMANHOS_POR_PARTE = 2

/** The painted parts of one look. Each is painted once for its size and then only copied. */
export class PecasPintadas {
  private readonly porParte = new Map<string, PecaPronta[]>()
  /** Parts that were wanted while the pictures that they are painted from were still on their way. */
  isFaltando = false
  /** Told when a part was painted that nobody had yet. */
  aoPintar: (() => void) | null = null

  constructor(
    prontas: readonly PecaPronta[] = [],
    /** The pictures of the skins are decoded: whatever is missing can be painted. */
    public isComImagens = true,
  ) {
    for (const peca of prontas) this.guardar(peca)
  }

  /** Puts the part down at the context's origin. */
  desenhar(ctx: Contexto2D, pedido: PedidoPeca): void {
    const { a: densidade, e, f } = ctx.getTransform()
    const sangria = pedido.sangria ?? 0
    const peca = this.obter(pedido, densidade)
    if (peca) {
      ctx.save()
      // Pixel on pixel, or the copy would be softer than what was painted.
      ctx.setTransform(1, 0, 0, 1, Math.round(e - sangria * densidade), Math.round(f - sangria * densidade))
      ctx.drawImage(peca.figura, 0, 0)
      ctx.restore()
      return
    }
    this.isFaltando = true
    const parecida = this.porParte.get(pedido.parte)?.at(-1)
    if (parecida) ctx.drawImage(parecida.figura, -sangria, -sangria, pedido.largura + 2 * sangria, pedido.altura + 2 * sangria)
  }

  /** False when the part was there already. */
  preparar(pedido: PedidoPeca, densidade: number): boolean {
    if (this.achar(pedido, densidade)) return false
    if (!this.obter(pedido, densidade)) this.isFaltando = true
    return true
  }

  todas(): PecaPronta[] {
    return [...this.porParte.values()].flatMap(pecas => pecas.slice(-1))
  }

  private achar(pedido: PedidoPeca, densidade: number): PecaPronta | undefined {
    const chave = chaveDe(pedido, densidade)
    return this.porParte.get(pedido.parte)?.find(p => p.chave === chave)
  }

  private obter(pedido: PedidoPeca, densidade: number): PecaPronta | null {
    const achada = this.achar(pedido, densidade)
    if (achada) return achada
    if (!this.isComImagens) return null
    const { largura, altura, sangria = 0, pintar, parte } = pedido
    const figura = criarTela((largura + 2 * sangria) * densidade, (altura + 2 * sangria) * densidade)
    const ctx = contextoDe(figura)
    ctx.setTransform(densidade, 0, 0, densidade, sangria * densidade, sangria * densidade)
    // The pictures are all there: a view that copies this part needn't follow their arrival.
    untracked(() => pintar(ctx))
    const peca = { parte, chave: chaveDe(pedido, densidade), densidade, figura }
    this.guardar(peca)
    this.aoPintar?.()
    return peca
  }

  private guardar(peca: PecaPronta): void {
    const pecas = this.porParte.get(peca.parte) ?? []
    pecas.push(peca)
    if (pecas.length > TAMANHOS_POR_PARTE) pecas.shift()
    this.porParte.set(peca.parte, pecas)
  }
}

function chaveDe({ largura, altura, sangria = 0, detalhe = '' }: PedidoPeca, densidade: number): string {
  const medidas = [largura, altura, sangria, densidade].map(v => Math.round(v * 100) / 100)
  return `${medidas.join('x')}/${detalhe}`
}
