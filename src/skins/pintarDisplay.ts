/*
 * Derives a display's colours from its skin and paints the display from back to front.
 * `coresDisplay` is where the brightness level turns into a lighter ground and a stronger glow,
 * with defaults for a null skin; `pintarDisplay` takes ground and glow from it. The glow goes
 * first, then the screen's contents clipped to rounded corners, and the frame last, over the edge
 * of that clip.
 */
import { comAlfa, corParaCss, lightenV3 } from '../foundation/cores'
import type { Contexto2D } from '../foundation/Pintura'
import type { Cor } from '../foundation/unidades'
import { Images } from '../texts/Images'
import { caixaDe, preencher, recortado, recuar } from './camada'
import type { DisplayLCDPianoSkin } from './DisplayLCDPianoSkin'
import { TipoFormatoDisplayLCD } from './formas/TipoFormatoDisplayLCD'
import { luminancia } from './luminancia'
import { pintarHolder } from './pintarImagem'
import { sombraVertical } from './pintarTeclaBranca'

export interface CoresDisplay {
  readonly fundo: Cor
  readonly texto: Cor
  readonly secundaria: Cor
  /** Light that the display throws around itself. */
  readonly brilho: Cor
}

const COR_PADRAO: Cor = 0xc3003879
const COR_TEXTO_PADRAO: Cor = 0xffe6e6e6

export function coresDisplay(skin: DisplayLCDPianoSkin | null): CoresDisplay {
  const nivel = skin?.nivelIntensidadeBrilho ?? 0.5
  const base = skin?.cor ?? COR_PADRAO
  // The default level 0.5 lightens by 0.05 and gives the glow an alpha of 128; level 0 leaves the
  // base colour as it is and the glow fully transparent.
  const fundo = nivel > 0 ? lightenV3(base, { amount: nivel / 10 }) : base
  const corTxts = skin?.corTxts ?? COR_TEXTO_PADRAO
  const texto = luminancia(corTxts) <= 0.5 ? lightenV3(corTxts) : corTxts
  return { fundo, texto, secundaria: comAlfa(texto, 200), brilho: comAlfa(fundo, Math.round(nivel * 255)) }
}

/** How far the display's light reaches beyond it. */
export const ALCANCE_BRILHO_DISPLAY = { x: 100, y: 30 } as const

/** The display without its texts: light, colour, glass, shade and frame. */
export function pintarDisplay(ctx: Contexto2D, skin: DisplayLCDPianoSkin | null, largura: number, altura: number, isPreview = false): void {
  const caixa = caixaDe(largura, altura)
  const { fundo, brilho } = coresDisplay(skin)
  const { ih, scale, centerSlice, paddingMoldura, raio, paddingTela, paddingVidro } = TipoFormatoDisplayLCD.getBgForma('TIPO_2', isPreview)
  // Colours carry alpha in their top byte; `>>>` keeps the result from turning negative.
  if (brilho >>> 24 > 0) {
    const { x, y } = ALCANCE_BRILHO_DISPLAY
    // Negative insets enlarge the box, by 200 in width and 60 in height. The null slice overrides
    // the image's own, so the glow stretches as a whole.
    pintarHolder(ctx, Images.glowRadialImg, recuar(caixa, { left: -x, right: -x, top: -y, bottom: -y }), { centerSlice: null, cor: brilho })
  }
  const tela = recuar(caixa, paddingTela)
  recortado(
    ctx,
    tela,
    () => {
      preencher(ctx, corParaCss(comAlfa(fundo, 255)), tela)
      // The glass stops short of the right side: on a display 200 wide it ends at 140.
      const vidro = recuar(caixa, { left: paddingVidro, top: paddingVidro, bottom: paddingVidro, right: 0.3 * largura })
      pintarHolder(ctx, Images.bgLCDGlassPianoKorvel_1_2, vidro, { cor: 0xffeeeeee })
      sombraVertical(ctx, tela, 74, 0)
    },
    raio,
  )
  pintarHolder(ctx, ih, recuar(caixa, paddingMoldura), { scale, centerSlice })
}
