import { comAlfa, corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Retangulo } from '../foundation/geometria'
import { ImageHolder } from '../foundation/ImageHolder'
import type { Contexto2D } from '../foundation/Pintura'
import type { BgTecladoLadoSkin } from './BgTecladoLadoSkin'
import { type Caixa, caixaDe, espelhado, preencher } from './camada'
import { ImagesSkins } from './formas/ImagesSkins'
import type { LadoTecladoTipoTextura } from './formas/LadoTecladoTipoTextura'
import { pintarHolder } from './pintarImagem'
import { type Mascara, pintarSkin } from './pintarSkin'
import { Skin } from './Skin'

export interface OpcoesLado {
  isEsq: boolean
  /** Height of the screen: the wall's fold follows the plate. */
  alturaTela: number
  /** The plate beside the wall reaches from edge to edge. */
  isPlateFullWidth?: boolean
  isPreview?: boolean
}

/** The glow of a body's part as a colour of its own over the part's skin. */
export function pintarCorSunburst(
  ctx: Contexto2D,
  skin: Skin,
  caixa: Caixa,
  formaMask: Mascara | null = null,
  forcarCustomCenterSlice = false,
): void {
  const cor = skin.gradSunburstInfo?.cor
  if (cor === undefined) return
  pintarSkin(ctx, new Skin({ cor: comAlfa(cor, 255), boxFit: 'none' }), caixa, {
    alphaTextura: (cor >>> 24) / 255,
    formaMask,
    forcarCustomCenterSlice,
  })
}

/** One of the walls beside the keys. The right one is the left one's mirror image. */
export function pintarLadoTeclado(ctx: Contexto2D, skin: BgTecladoLadoSkin, largura: number, altura: number, opcoes: OpcoesLado): void {
  const caixa = caixaDe(largura, altura)
  const semFatia = skin.forcarRemoverCenterSlice === true
  const ihMask = skin.tipoForma.getImgComIdx(1)
  const mask = ihMask && { ih: ihMask, centerSlice: ihMask.centerSlice }
  espelhado(ctx, caixa, { h: !opcoes.isEsq }, () => {
    pintarSkin(ctx, skin, caixa, { isForcarCorGradEsq: skin.isForcarCorGradEsq, forcarCustomCenterSlice: semFatia, formaMask: mask })
    pintarCorSunburst(ctx, skin, caixa, mask, semFatia)
    const { ih, ...desenho } = escolherForma(skin, opcoes)
    pintarHolder(ctx, ih, caixa, desenho)
  })
}

/** Width of the shadow that a wall throws on the keys beside it. */
export const LARGURA_SOMBRA_LADO = 20

export function pintarSombraLado(ctx: Contexto2D, altura: number, isEsq: boolean): void {
  const [de, ate] = isEsq ? [0, LARGURA_SOMBRA_LADO] : [LARGURA_SOMBRA_LADO, 0]
  const g = ctx.createLinearGradient(de, 0, ate, 0)
  for (const t of [0, 0.3, 0.6, 1]) g.addColorStop(t, corParaCss(comAlfa(0, (isEsq ? 102 : 51) * (1 - t) ** 1.5)))
  preencher(ctx, g, caixaDe(LARGURA_SOMBRA_LADO, altura))
}

interface FormaEscolhida {
  ih: ImageHolder | null
  scale: number | null
  centerSlice: Retangulo | null
}

const PREVIEWS_HARMONIUM: Readonly<Record<string, ImageHolder>> = {
  get HARMONIUM_1() {
    return ImagesSkins.lateralTecladoHarmoniumForma1_accPreview
  },
  get HARMONIUM_2() {
    return ImagesSkins.lateralTecladoHarmoniumForma2_accPreview
  },
  get HARMONIUM_3() {
    return ImagesSkins.lateralTecladoHarmoniumForma3_accPreview
  },
  get HARMONIUM_4() {
    return ImagesSkins.lateralTecladoHarmoniumForma4_accPreview
  },
}

const fatia = (left: number, top: number, right: number, bottom: number): Retangulo => ({ left, top, right, bottom })

function escolherForma(skin: BgTecladoLadoSkin, opcoes: OpcoesLado): FormaEscolhida {
  const { tipoForma: forma } = skin
  const { ih } = forma
  const propria = { ih, scale: ih?.scale ?? null, centerSlice: skin.forcarRemoverCenterSlice ? null : (ih?.centerSlice ?? null) }
  if (opcoes.isPreview) return (!skin.isThumbDialogMonte && formaDoPreview(forma, opcoes)) || propria
  return { ...propria, ...fatiaPelaTela(forma, opcoes) }
}

/** Previews are drawn smaller than any screen, so some walls have a drawing of their own for them. */
function formaDoPreview(forma: LadoTecladoTipoTextura, { isPlateFullWidth }: OpcoesLado): FormaEscolhida | null {
  const dobrada = forma.name === 'LATERAL_PIANO_2' && !isPlateFullWidth
  const ih = dobrada ? ImagesSkins.lateralTecladoEsqPianoForma2_22_ACCORDION_PREVIEW_3 : PREVIEWS_HARMONIUM[forma.name]
  if (!ih) return null
  const scale = ih.scale ?? 1
  const r = dobrada ? fatia(0, 100, 141, 490) : fatia(0, 60, 40, 300)
  return { ih, scale, centerSlice: ImageHolder.transformarCenterSliceAsScale(r, scale) }
}

/** Some walls fold where the plate ends, and the plate's height doesn't grow with the screen: the part that stretches moves with the height. */
function fatiaPelaTela(
  forma: LadoTecladoTipoTextura,
  { alturaTela, isPlateFullWidth }: OpcoesLado,
): Pick<FormaEscolhida, 'scale' | 'centerSlice'> | null {
  const entre = (r1: Retangulo, h1: number, r2: Retangulo, h2: number, scale: number) => {
    const em = (v1: number, v2: number) => Math.max(0, v1 + ((alturaTela - h1) * (v2 - v1)) / (h2 - h1))
    const r = { ...r1, top: em(r1.top, r2.top), bottom: em(r1.bottom, r2.bottom) }
    return { scale, centerSlice: ImageHolder.transformarCenterSliceAsScale(r, scale) }
  }
  const escala = forma.ih?.scale ?? 1
  const isTablet = isTela7Mais()
  if (forma.name === 'LATERAL_PIANO_2' && !isPlateFullWidth)
    return isTablet
      ? entre(fatia(0, 58, 141, 270), 1024, fatia(0, 20, 141, 270), 800, 1)
      : entre(fatia(0, 22, 141, 303), 411.4, fatia(0, 19.2, 141, 254), 360, escala)
  if (/^HARMONIUM_[1-4]$/.test(forma.name) && !isTablet) return entre(fatia(0, 0, 80, 600), 411.4, fatia(0, 50, 80, 600), 360, escala)
  return null
}
