/*
 * Draws the wall on either side of the keys, shadow included, as one cached picture. A place is
 * measured against the theme's skin and turned into a request for PecasPintadas, which copies a
 * kept picture or paints a new one. The last place and scale of each side are remembered, so that
 * another theme's painter can prepare the same walls in advance. Requests name no theme, so two
 * themes must not share one PecasPintadas.
 */
import type { Contexto2D } from '../foundation/Pintura'
import type { BgTecladoLadoSkin } from '../skins/BgTecladoLadoSkin'
import { LARGURA_SOMBRA_LADO, pintarLadoTeclado, pintarSombraLado } from '../skins/pintarLadoTeclado'
import type { PecasPintadas, PedidoPeca } from './PecasPintadas'
import type { Tema } from './Tema'

/** Where a wall stands: from its top, or from the screen's, down to the lower edge. */
export interface LugarLado {
  readonly isEsq: boolean
  readonly alturaTela: number
  readonly topoTeclas: number
}

/** The walls beside the keys, each with the shadow that it throws on them. */
export class PintorLados {
  private readonly pedidos = new Map<boolean, readonly [lugar: LugarLado, densidade: number]>()

  constructor(
    private readonly tema: Tema,
    private readonly pecas: PecasPintadas,
  ) {}

  /** The box of a wall with its shadow; null when the theme has none there. */
  medir({ isEsq, alturaTela, topoTeclas }: LugarLado): { topo: number; largura: number; altura: number } | null {
    const skin = this.getSkin(isEsq)
    if (!skin) return null
    // A full-height wall starts at the screen's top: on a screen of 400 with the keys at 150 it is
    // 400 high, any other is 250.
    const topo = skin.tipoForma.isUsarFullAltura ? 0 : topoTeclas
    return { topo, largura: skin.calcLarguraFromMap(false)[0] + LARGURA_SOMBRA_LADO, altura: Math.max(0, alturaTela - topo) }
  }

  lado(ctx: Contexto2D, lugar: LugarLado): void {
    const pedido = this.pedir(lugar)
    if (!pedido) return
    this.pedidos.set(lugar.isEsq, [lugar, ctx.getTransform().a])
    this.pecas.desenhar(ctx, pedido)
  }

  *prepararComo(antigo: PintorLados): Generator<void> {
    for (const [lugar, densidade] of antigo.pedidos.values()) {
      const pedido = this.pedir(lugar)
      if (pedido && this.pecas.preparar(pedido, densidade)) yield
    }
  }

  private getSkin(isEsq: boolean): BgTecladoLadoSkin | null {
    const { ladoEsqSkin, ladoDirSkin } = this.tema.bgTecladoSkin
    return isEsq ? ladoEsqSkin : ladoDirSkin
  }

  private pedir(lugar: LugarLado): PedidoPeca | null {
    const { isEsq, alturaTela, topoTeclas } = lugar
    const skin = this.getSkin(isEsq)
    const caixa = this.medir(lugar)
    if (!skin || !caixa) return null
    const { topo, largura, altura } = caixa
    const larguraLado = largura - LARGURA_SOMBRA_LADO
    const isPlateFullWidth = this.tema.bgBaixariaSkin.tipoFormaOuter.name === 'PIANOKORVEL_TECLADO_7'
    // topoTeclas belongs to the key because a full-height wall keeps its size while the start of
    // its shadow moves.
    return {
      parte: isEsq ? 'lat_tec_esq' : 'lat_tec_dir',
      detalhe: `${topoTeclas}`,
      largura,
      altura,
      pintar: ctx => {
        ctx.save()
        // The shadow reaches one unit into the wall. The wall is painted afterwards, over that
        // overlap, so the order of the two matters.
        ctx.translate(isEsq ? larguraLado - 1 : 1, topoTeclas - topo)
        pintarSombraLado(ctx, alturaTela - topoTeclas, isEsq)
        ctx.restore()
        ctx.translate(isEsq ? 0 : LARGURA_SOMBRA_LADO, 0)
        pintarLadoTeclado(ctx, skin, larguraLado, altura, { isEsq, alturaTela, isPlateFullWidth })
      },
    }
  }
}
