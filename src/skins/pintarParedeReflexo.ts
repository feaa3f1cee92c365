import { corParaCss, PRETO } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Contexto2D } from '../foundation/Pintura'
import { Strings } from '../texts/Strings'
import type { BgTecladoSkin } from './BgTecladoSkin'
import { type Caixa, caixaDe, contextoDe, criarTela, preencher } from './camada'
import type { LadoTecladoTipoTextura } from './formas/LadoTecladoTipoTextura'
import { pintarSkin } from './pintarSkin'
import { sombraVertical } from './pintarTeclaBranca'
import { Skin } from './Skin'

/** How far the wall leans, by the shape of the cheek: phone, tablet, preview. */
const INCLINACAO: Readonly<Record<string, readonly [celular: number, tablet: number, preview: number]>> = {
  LATERAL_PIANO_2: [46, 59, 68],
  LATERAL_PIANO_3: [38, 65, 60],
  LATERAL_PIANO_4: [34, 62, 56],
  LATERAL_PIANO_5: [26, 40, 48],
  HARMONIUM_1: [42, 62, 64],
  HARMONIUM_2: [44, 62, 66],
  HARMONIUM_3: [48, 68, 70],
  HARMONIUM_4: [52, 68, 74],
  HARMONIUM_5: [52, 68, 74],
  HARMONIUM_6: [52, 68, 74],
}
/** These walls stand upright, so nothing leans beside them. */
const RETAS: readonly string[] = ['LATERAL_PIANO_1', 'LATERAL_PIANO_6']

export interface OpcoesParede {
  /** Space between the plate and the sides of the screen. */
  margemPlate?: number
  isPreview?: boolean
}

/** The back wall of the key bed: the body's finish, darkened and seen at a slant. */
export function pintarParedeReflexo(
  ctx: Contexto2D,
  corpo: BgTecladoSkin,
  largura: number,
  altura: number,
  opcoes: OpcoesParede = {},
): void {
  const { bottomSkin: skin, ladoEsqSkin } = corpo
  const { margemPlate = 0, isPreview = false } = opcoes
  preencher(ctx, corParaCss(PRETO), caixaDe(largura, altura))
  if (!skin) return
  const lado = ladoEsqSkin?.tipoForma ?? null
  const margem = margemPlate + (margemPlate === 0 ? (lado?.getMargemLeftRightToPlate(isPreview) ?? 0) : 0)
  const caixa: Caixa = { x: margem, y: 0, largura: largura - 2 * margem, altura }
  pintarFundo(ctx, skin, caixa)
  if (lado && RETAS.includes(lado.name)) return
  // Beside the leaning wall one looks into the corners of the key bed.
  preencher(ctx, '#000000a0', caixa)
  inclinado(ctx, caixa, inclinacaoDe(lado, isPreview), c => pintarFundo(c, skin, caixa))
}

function inclinacaoDe(lado: LadoTecladoTipoTextura | null, isPreview: boolean): number {
  return INCLINACAO[lado?.name ?? '']?.[isPreview ? 2 : isTela7Mais() ? 1 : 0] ?? 10
}

const ALFA_BASE = 200 / 255

function pintarFundo(ctx: Contexto2D, skin: Skin, caixa: Caixa): void {
  const corGlow = skin.gradSunburstInfo?.cor
  const opacidade = corGlow === undefined ? 0 : (corGlow >>> 24) / 255
  pintarSkin(ctx, skin, caixa, {
    alphaTextura: opacidade === 1 ? 0 : ALFA_BASE,
    isForcarCorGradEsq: skin.gradient?.tipo === 'RadialGradient' ? true : null,
  })
  if (corGlow !== undefined)
    pintarSkin(ctx, new Skin({ cor: (corGlow | 0xff000000) >>> 0 }), caixa, { alphaTextura: opacidade === 1 ? ALFA_BASE : opacidade })
  preencher(ctx, '#00000037', caixa)
  sombraVertical(ctx, caixa, 145, 0)
}

/** Paints something that leans back, narrower towards its lower edge. A canvas knows no perspective, so it goes row by row. */
function inclinado(ctx: Contexto2D, caixa: Caixa, inclinacao: number, pintar: (ctx: Contexto2D) => void): void {
  const { a: escala } = ctx.getTransform()
  const densidade = Math.abs(escala) || 1
  const tela = criarTela(caixa.largura * densidade, caixa.altura * densidade)
  const camada = contextoDe(tela)
  camada.scale(densidade, densidade)
  camada.translate(-caixa.x, -caixa.y)
  pintar(camada)
  const linhas = tela.height
  for (let i = 0; i < linhas; i++) {
    const recuo = inclinacao * (0.25 + 0.45 * (i / linhas))
    const y = caixa.y + (i * caixa.altura) / linhas
    ctx.drawImage(tela, 0, i, tela.width, 1, caixa.x + recuo, y, caixa.largura - 2 * recuo, caixa.altura / linhas)
  }
}

/** The font of the instrument's name; a canvas takes another one when it isn't loaded yet. */
export const FONTE_MARCA = '600 10px FonteGeralPianoKorvel, system-ui, sans-serif'

/** The instrument's name, inlaid in the middle of the wall. */
export function pintarRotuloMarca(ctx: Contexto2D, larguraParede: number, alturaParede: number): void {
  const corpo = alturaParede * (isTela7Mais() ? 0.3 : 0.68)
  ctx.save()
  ctx.font = FONTE_MARCA.replace('10px', `${corpo}px`)
  ctx.letterSpacing = `${corpo * 0.42}px`
  ctx.textAlign = 'center'
  ctx.textBaseline = 'middle'
  const nome = Strings.nomeAppAtual.toUpperCase()
  const x = larguraParede / 2 + corpo * 0.21
  const y = alturaParede / 2
  ctx.fillStyle = '#000b'
  ctx.fillText(nome, x, y - 0.5)
  ctx.fillStyle = '#e9dfc680'
  ctx.fillText(nome, x, y)
  ctx.restore()
}
