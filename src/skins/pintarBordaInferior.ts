import type { Contexto2D } from '../foundation/Pintura'
import type { BgTecladoBottomSkin } from './BgTecladoBottomSkin'
import { caixaDe } from './camada'
import { pintarHolder } from './pintarImagem'
import { pintarCorSunburst } from './pintarLadoTeclado'
import { pintarSkin } from './pintarSkin'

/** The edge of the body in front of the keys. A radial gradient would be a smear on so thin a strip: it shows its last colour. */
export function pintarBordaInferior(ctx: Contexto2D, skin: BgTecladoBottomSkin, largura: number, altura: number): void {
  const caixa = caixaDe(largura, altura)
  pintarSkin(ctx, skin, caixa, { isForcarCorGradEsq: skin.gradient?.tipo === 'RadialGradient' ? true : null })
  pintarCorSunburst(ctx, skin, caixa)
  pintarHolder(ctx, skin.tipoForma.ih, caixa)
}
