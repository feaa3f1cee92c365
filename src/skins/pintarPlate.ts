/*
 * Paints the plate back to front on one context: the skin's surface, the sunburst glow, the side
 * badges, the bottom badge and last the outer shape, which therefore lies over all the others. The
 * box of the body is the common reference, and each step derives its own area from it. A radial
 * gradient is first refitted to the proportions of that box, on a copy, so that a skin used at
 * several sizes keeps its own gradient.
 */
import type { Gradiente } from '../foundation/Gradiente'
import { ImageHolder } from '../foundation/ImageHolder'
import type { Contexto2D } from '../foundation/Pintura'
import { Images } from '../texts/Images'
import { BadgeGenericoSkin } from './BadgeGenericoSkin'
import type { BgBaixariaSkin } from './BgBaixariaSkin'
import { type Caixa, recuar } from './camada'
import { BgBaixariaFormaOuterTipoTextura } from './formas/BgBaixariaFormaOuterTipoTextura'
import type { GradSunburstInfo } from './GradSunburstInfo'
import { type ContextoPlate, pintarBadgeCentral } from './pintarBadgeCentral'
import { pintarBadgeGenerico } from './pintarBadgeGenerico'
import { pintarHolder } from './pintarImagem'
import { pintarSkin } from './pintarSkin'
import { Skin } from './Skin'

/** The body above the keys: its surface, its glow, its badges and the shape that frames them. */
export function pintarPlate(ctx: Contexto2D, skin: BgBaixariaSkin, caixa: Caixa, plate: ContextoPlate): void {
  const { isAccordionPreview: isPreview } = plate
  // The radius is worked out from the full box, although the preview paints the surface one unit
  // in from the left.
  pintarSkin(ctx, comGradienteAjustado(skin, caixa), recuar(caixa, { left: isPreview ? 1 : 0 }))
  pintarGlowSunburst(ctx, skin.gradSunburstInfo, caixa)
  const [centroEsq, centroDir] = linhasDosBadges(skin, caixa.largura)
  const { badgeEsqSkin, badgeDirSkin, badgeBottomSkin } = skin
  const lateral = recuar(caixa, { bottom: 6 })
  // The instanceof test also skips a side that has no badge.
  if (badgeEsqSkin instanceof BadgeGenericoSkin) pintarBadgeGenerico(ctx, badgeEsqSkin, lateral, { isPreview, centro: centroEsq })
  if (badgeDirSkin instanceof BadgeGenericoSkin) pintarBadgeGenerico(ctx, badgeDirSkin, lateral, { isPreview, centro: centroDir })
  if (badgeBottomSkin instanceof BadgeGenericoSkin) {
    const altura = badgeBottomSkin.getAltura(isPreview, { sonorizador: plate })
    // The badge sits on the lower edge: in a body 150 high at y 0, a badge of height 40 gets y 110
    // and ends at 150.
    const area = { ...caixa, y: caixa.y + caixa.altura - altura, altura }
    if (badgeBottomSkin.tipoCentral) pintarBadgeCentral(ctx, badgeBottomSkin, area, skin, plate)
    else pintarBadgeGenerico(ctx, badgeBottomSkin, area, { isPreview })
  }
  pintarFormaOuter(ctx, skin.tipoFormaOuter, caixa, plate)
}

function pintarFormaOuter(ctx: Contexto2D, forma: BgBaixariaFormaOuterTipoTextura, caixa: Caixa, { ladoEsq }: ContextoPlate): void {
  const comLaterais = BgBaixariaFormaOuterTipoTextura.isBgPlateEspecialComLaterais(forma, ladoEsq)
  // Image 1 serves the special plate with sides; when it is absent the shape's main image takes
  // its place.
  pintarHolder(ctx, (comLaterais ? forma.getImgComIdx(1) : null) ?? forma.ih, caixa)
}

/** A radial gradient starts at the middle of the lower edge; its colours must reach the upper corners whatever the body's proportions. */
export function comGradienteAjustado(skin: BgBaixariaSkin, { largura, altura }: Caixa): Skin {
  const { gradient } = skin
  // Both conditions must hold, otherwise the very same skin object comes back, not a copy.
  if (skin.tipoGradiente !== 'RADIAL' || gradient?.tipo !== 'RadialGradient') return skin
  return new Skin({ ...skin, gradient: comRaio(gradient, calcularRadiusRadialGradient(largura, altura)) })
}

function comRaio(gradient: Gradiente, radius: number): Gradiente {
  // A radius of −1 fails the test, so a body without a size keeps its gradient as it came, focal
  // point included.
  return gradient.tipo === 'RadialGradient' && radius >= 0 ? { ...gradient, radius, focal: null, focalRadius: 0 } : gradient
}

/** In units of the shorter side; −1 for a body without a size. */
function calcularRadiusRadialGradient(largura: number, altura: number): number {
  // Distance from the middle of the lower edge to an upper corner, divided by the height: 300 by
  // 200 gives hypot(150, 200) / 200 = 1.25.
  return largura > 0 && altura > 0 ? Math.hypot(largura / 2, altura) / altura : -1
}

/** Middles of the borders beside an inner panel: side badges are centred there. */
function linhasDosBadges({ bgBaixariaInnerSkin: inner }: BgBaixariaSkin, largura: number): readonly [esquerda: number, direita: number] {
  if (!inner) return [50, 0]
  const { larguraBorda, ltrbFormaInner } = inner
  // Each centre is halfway between the end of the border and the start of the panel. With a border
  // of 20, insets of 100 and a width of 800 they are 60 and 740.
  return [(larguraBorda + ltrbFormaInner.left) / 2, largura - (larguraBorda + ltrbFormaInner.right) / 2]
}

/**
 * The 0.5 is the same as the scale in pintarGlowSunburst; change the two together.
 */
const FATIA_GLOW = ImageHolder.transformarCenterSliceAsScale({ left: 26, top: 10, right: 174, bottom: 90 }, 0.5)

/** A tinted glow that begins outside the part. */
export function pintarGlowSunburst(ctx: Contexto2D, info: GradSunburstInfo | null, caixa: Caixa): void {
  if (!info) return
  const { x, y } = info.offset
  // The same x goes to both sides, which keeps the glow symmetrical, and the lower edge stays on
  // the body's. With srcIn only the picture's opacity counts, and its colour comes from info.cor.
  pintarHolder(ctx, Images.gradSunburstViaImagem11, recuar(caixa, { left: x, right: x, top: y }), {
    scale: 0.5,
    centerSlice: FATIA_GLOW,
    cor: info.cor,
    blendMode: 'srcIn',
  })
}
