import type { Contexto2D } from '../foundation/Pintura'
import type { Cor } from '../foundation/unidades'
import type { FaceBotaoPC, PintorPainel } from '../panel/PintorPainel'
import type { PecasPintadas, PedidoPeca } from './PecasPintadas'

type Pedir = (pintor: PintorPainelEmCache) => PedidoPeca

const SANGRIA_FACE = 10
const SANGRIA_DISPLAY = 100

/** The same for plate and panel. */
export class PintorPainelEmCache implements PintorPainel {
  private readonly pedidos = new Map<string, readonly [pedir: Pedir, densidade: number]>()

  constructor(
    private readonly pintor: PintorPainel,
    private readonly pecas: PecasPintadas,
  ) {}

  get paddingLateral(): number {
    return this.pintor.paddingLateral
  }
  get margemPlate(): number {
    return this.pintor.margemPlate
  }
  get paddingTopo(): number {
    return this.pintor.paddingTopo
  }
  get paddingBase(): number {
    return this.pintor.paddingBase
  }
  get corMarca(): Cor {
    return this.pintor.corMarca
  }
  get corTextoDisplay(): Cor {
    return this.pintor.corTextoDisplay
  }

  corpo(ctx: Contexto2D, largura: number, altura: number, alturaPlate: number): void {
    this.desenhar(ctx, ({ pintor, margemPlate }) => {
      // Another theme's plate may begin elsewhere.
      const w = largura + 2 * (this.margemPlate - margemPlate)
      return { parte: 'bg_baixaria', detalhe: `${alturaPlate}`, largura: w, altura, pintar: c => pintor.corpo(c, w, altura, alturaPlate) }
    })
  }

  faceBotao(ctx: Contexto2D, largura: number, altura: number, face: FaceBotaoPC): void {
    const parte = `btn_pc_${face.tipo}_${face.preenchimento}_${face.isPressed ? 'press' : 'solto'}_${Math.round(largura)}x${Math.round(altura)}`
    this.desenhar(ctx, ({ pintor }) => ({
      parte,
      largura,
      altura,
      sangria: SANGRIA_FACE,
      pintar: c => pintor.faceBotao(c, largura, altura, face),
    }))
  }

  display(ctx: Contexto2D, largura: number, altura: number): void {
    this.desenhar(ctx, ({ pintor }) => ({
      parte: 'display_pc',
      largura,
      altura,
      sangria: SANGRIA_DISPLAY,
      pintar: c => pintor.display(c, largura, altura),
    }))
  }

  /** Paints, piece by piece, all that another look was asked for. */
  *prepararComo(antigo: PintorPainelEmCache): Generator<void> {
    for (const [pedir, densidade] of antigo.pedidos.values()) if (this.pecas.preparar(pedir(this), densidade)) yield
  }

  private desenhar(ctx: Contexto2D, pedir: Pedir): void {
    const pedido = pedir(this)
    this.pedidos.set(pedido.parte, [pedir, ctx.getTransform().a])
    this.pecas.desenhar(ctx, pedido)
  }
}
