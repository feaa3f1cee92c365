/*
 * Paints the ground, then the sunburst glow, and over them an optional pattern in rows. Each row
 * is a left half and its mirror image, meeting midway between the insets `left` and `right`. The
 * pattern is put together on a layer of its own, so that its shadow can be limited to it.
 */
import type { Contexto2D } from '../foundation/Pintura'
import type { BgTecladoInternoSkin } from './BgTecladoInternoSkin'
import { type Caixa, caixaDe, emCamada, espelhado, preencher } from './camada'
import { TipoLinhasBgTecladoInterno } from './formas/TipoLinhasBgTecladoInterno'
import { pintarHolder } from './pintarImagem'
import { pintarGlowSunburst } from './pintarPlate'
import { pintarSkin } from './pintarSkin'

/** The ground behind the keys and the pattern on it. */
export function pintarBgInterno(
  ctx: Contexto2D,
  skin: BgTecladoInternoSkin,
  largura: number,
  altura: number,
  { left = 0, right = 0 }: { left?: number; right?: number } = {},
): void {
  const caixa = caixaDe(largura, altura)
  pintarSkin(ctx, skin, caixa)
  pintarGlowSunburst(ctx, skin.gradSunburstInfo, caixa)
  const { tipoLinhas } = skin
  if (!tipoLinhas) return
  const imagem = TipoLinhasBgTecladoInterno.getImg(tipoLinhas)
  const isRelevo = tipoLinhas === 'RELEVO_1'
  const topo = isRelevo ? 15 : 0
  // For RELEVO_1 at height 315 a row is 100 high; its lines, 30 high, sit at the row's foot, at y
  // 85 and 185, and the third row stays empty.
  const alturaFileira = (altura - topo) / 3
  const meia = (largura - left - right) / 2
  emCamada(ctx, caixa, camada => {
    for (let i = 0; i < (isRelevo ? 2 : 3); i++) {
      const alturaLinha = isRelevo ? Math.min(30, alturaFileira) : alturaFileira
      const linha: Caixa = { x: left, y: topo + (i + 1) * alturaFileira - alturaLinha, largura: meia, altura: alturaLinha }
      pintarHolder(camada, imagem, linha, { scale: skin.scale })
      const direita = { ...linha, x: left + meia }
      espelhado(camada, direita, {}, () => pintarHolder(camada, imagem, direita, { scale: skin.scale }))
    }
    // The right end lies in the dark.
    const sombra = camada.createLinearGradient(largura, 0, largura * 0.8, 0)
    sombra.addColorStop(0, '#000')
    sombra.addColorStop(1, '#0000')
    // `source-atop` colours just what the layer already holds, so this must follow the rows; done
    // straight on `ctx` it would darken the ground as well.
    camada.globalCompositeOperation = 'source-atop'
    preencher(camada, sombra, caixa)
  })
}
