/*
 * Collects the images that painting a set of skins needs and loads them ahead of time. Each list
 * starts with what the skin itself reports, and then gains the pictures that painters take
 * directly from fixed references, according to the skin's class. Entries without a file name and
 * repeated paths are dropped before the lists of all skins go to the cache together with the brand
 * font.
 */
import type { ImageHolder } from '../foundation/ImageHolder'
import { cacheImagens } from '../foundation/MeuCustomImageCache'
import { Images } from '../texts/Images'
import { BadgeGenericoSkin } from './BadgeGenericoSkin'
import { BgBaixariaSkin } from './BgBaixariaSkin'
import { BgTecladoSkin } from './BgTecladoSkin'
import { BotaoPCSkin } from './BotaoPCSkin'
import { DisplayLCDPianoSkin } from './DisplayLCDPianoSkin'
import { ImagesSkins } from './formas/ImagesSkins'
import { TipoFormaBotaoPC } from './formas/TipoFormaBotaoPC'
import { TipoFormatoDisplayLCD } from './formas/TipoFormatoDisplayLCD'
import { FONTE_MARCA } from './pintarParedeReflexo'
import type { Skin } from './Skin'

/** Pictures of the central badges; their record names none of them. */
function imagensDoBadge(badge: unknown): ImageHolder[] {
  if (!(badge instanceof BadgeGenericoSkin) || !badge.tipoCentral) return []
  const {
    badgeDividerPianoKorvelTipo1_14,
    badgeDividerPianoKorvelTipo2_preenchimento_1_3,
    badgeDividerPianoKorvelTipo_malha_speaker_tipo1_1,
    parafuso1_1,
  } = ImagesSkins
  const { speaker1_1, speaker2_1, malha_speaker_tipo2_1, speaker_tipo3_2, speaker_tipo4_1, speaker_tipo5_1, speaker_tipo6_1 } = ImagesSkins
  // The keys are the same ids as in SPEAKERS of pintarBadgeCentral.ts; a design added there needs
  // its picture here too, or it isn't loaded in advance.
  const speakers: Readonly<Record<number, ImageHolder>> = {
    20: speaker1_1,
    21: speaker2_1,
    22: malha_speaker_tipo2_1,
    23: speaker_tipo3_2,
    24: speaker_tipo4_1,
    25: speaker_tipo5_1,
    26: speaker_tipo6_1,
  }
  const speaker = speakers[badge.id]
  if (speaker) return [speaker, badgeDividerPianoKorvelTipo_malha_speaker_tipo1_1, badgeDividerPianoKorvelTipo2_preenchimento_1_3]
  // Design 4 is a single line and uses one picture; the framed designs need the light on the fill
  // and the screw.
  return badge.id === 4 ? [badgeDividerPianoKorvelTipo1_14] : [badgeDividerPianoKorvelTipo2_preenchimento_1_3, parafuso1_1]
}

/** Every image that painting the skin needs, each once. */
export function listarImagens(skin: Skin): ImageHolder[] {
  const imagens = skin.getTodasImagens()
  if (skin instanceof BgBaixariaSkin) {
    imagens.push(...skin.tipoFormaOuter.lIh)
    if (skin.gradSunburstInfo) imagens.push(Images.gradSunburstViaImagem11)
    imagens.push(...imagensDoBadge(skin.badgeBottomSkin))
  }
  if (skin instanceof BgTecladoSkin) imagens.push(Images.feltroTopTecladoHarmonium)
  if (skin instanceof BotaoPCSkin) {
    // Both states are loaded, so that the first press already has its picture.
    for (const isPressed of [false, true]) imagens.push(...TipoFormaBotaoPC.FORMA_3.getListImgsStatic({ isPressed }))
    imagens.push(Images.luzLedBtnsPC3, Images.glowRadialImg)
  }
  if (skin instanceof DisplayLCDPianoSkin)
    imagens.push(TipoFormatoDisplayLCD.getBgForma('TIPO_2').ih, Images.bgLCDGlassPianoKorvel_1_2, Images.glowRadialImg)
  // A path ending in a slash names no file. For a repeated path the map keeps the first position
  // but the last holder.
  const porCaminho = new Map(imagens.filter(ih => !ih.path.endsWith('/')).map(ih => [ih.path, ih]))
  return [...porCaminho.values()]
}

/** Waits until the images of all skins are decoded, so that a theme appears whole. One that can't be had is left out: its part is painted without it. */
export async function carregarImagensSkin(skins: readonly Skin[]): Promise<void> {
  // Without a document this is undefined, which allSettled accepts as an already settled value.
  const fonte = globalThis.document?.fonts.load(FONTE_MARCA)
  // allSettled and not all: one rejected load would otherwise end the wait while others are still
  // running.
  await Promise.allSettled([fonte, ...skins.flatMap(listarImagens).map(ih => cacheImagens.carregar(ih))])
}
