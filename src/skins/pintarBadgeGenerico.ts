/*
 * Works out the box a badge takes within its area and paints the skin's layers into it in list
 * order. `dividir` gives a layer its share of that box, and `mascaraDe` supplies the mask for the
 * layer at `idxMask`. The mirroring for `isEsq === false` wraps the whole loop, so the order of a
 * row is reversed too.
 */
import type { Contexto2D } from '../foundation/Pintura'
import type { BadgeGenericoSkin } from './BadgeGenericoSkin'
import { type Caixa, emCamada, espelhado } from './camada'
import { type Mascara, pintarSkin } from './pintarSkin'

interface OpcoesBadge {
  isPreview: boolean
  /** Middle of the border on which a side badge sits. */
  centro?: number | null
}

/** A badge of layers: on top of each other, in a row or in a column; one of them may be cut by a mask. */
export function pintarBadgeGenerico(
  ctx: Contexto2D,
  skin: BadgeGenericoSkin,
  area: Caixa,
  { isPreview, centro = null }: OpcoesBadge,
): void {
  const lugar = skin.getLugar(isPreview) ?? skin.lwhbAccordionRealCelular
  if (!lugar || skin.lSkinsCamadas.length === 0) return
  const { w, h, b } = lugar
  // Four zeros mean that the badge has no place of its own: it fills the area, and `centro` has no
  // effect.
  const isLivre = lugar.l === 0 && w === 0 && h === 0 && b === 0
  const l = centro !== null && skin.isCentralizadoLeftRightBordasAttr ? centro - w / 2 : lugar.l
  // `b` counts up from the lower edge: in an area 100 high at y 0, b 10 and h 20 give y 70.
  const caixa = isLivre ? area : { x: area.x + l, y: area.y + area.altura - b - h, largura: w, altura: h }
  espelhado(ctx, caixa, { h: skin.isEsq === false }, () => {
    for (const [i, camada] of skin.lSkinsCamadas.entries()) {
      const lugarCamada = dividir(caixa, i, skin)
      const pintar = (c: Contexto2D, onde: Caixa) =>
        pintarSkin(c, camada, onde, {
          forcarCustomCenterSlice: skin.customRemoverCenterSliceMask ?? false,
          formaMask: i === skin.idxMask ? mascaraDe(skin) : null,
        })
      if (skin.tipoRepeticaoBadge !== 'ESPELHADO') pintar(ctx, lugarCamada)
      else {
        const metade = { ...lugarCamada, largura: lugarCamada.largura / 2 }
        const outra = { ...metade, x: metade.x + metade.largura }
        pintar(ctx, metade)
        espelhado(ctx, outra, {}, () => emCamada(ctx, outra, c => pintar(c, outra)))
      }
    }
  })
}

/**
 * The caller returns early on an empty list, so `n` is at least 1. Three layers in a ROW 90 wide
 * get 30 each, layer 1 starting 30 from the left.
 */
function dividir(caixa: Caixa, i: number, { tipoDisposicaoCamadas, lSkinsCamadas }: BadgeGenericoSkin): Caixa {
  const n = lSkinsCamadas.length
  if (tipoDisposicaoCamadas === 'ROW') return { ...caixa, x: caixa.x + (i * caixa.largura) / n, largura: caixa.largura / n }
  if (tipoDisposicaoCamadas === 'COLUMN') return { ...caixa, y: caixa.y + (i * caixa.altura) / n, altura: caixa.altura / n }
  return caixa
}

function mascaraDe({ maskSkin, customRemoverCenterSliceMask, tipoRepeticaoBadge }: BadgeGenericoSkin): Mascara | null {
  // With no mask image the result is null, the same value that the unmasked layers pass.
  const ih = maskSkin?.textura?.getImgComIdx(maskSkin.idxListTextura)
  if (!maskSkin || !ih) return null
  return {
    ih,
    fit: maskSkin.boxFit ?? undefined,
    alignment: maskSkin.alignment ?? undefined,
    centerSlice: customRemoverCenterSliceMask ? null : ih.centerSlice,
    repeat: tipoRepeticaoBadge === 'REPETIR' ? 'repeatX' : 'noRepeat',
  }
}
