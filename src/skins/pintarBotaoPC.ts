import { comAlfa, corParaCss } from '../foundation/cores'
import type { Gradiente } from '../foundation/Gradiente'
import { ImageHolder } from '../foundation/ImageHolder'
import type { Contexto2D } from '../foundation/Pintura'
import type { Cor } from '../foundation/unidades'
import { Images } from '../texts/Images'
import { type LugarBotaoPC, TipoFormaBotaoPC } from '../themes/TipoFormaBotaoPC'
import type { BotaoPCSkin } from './BotaoPCSkin'
import { caixaDe, espelhado, preencher, recortado, recuar } from './camada'
import { criarGradiente } from './gradienteCanvas'
import { pintarHolder } from './pintarImagem'

export const COR_BOTAO_PC_PADRAO: Cor = 0xff818181
const COR_FORMA: Cor = 0xffdadada

export interface OpcoesBotaoPC {
  lugar?: LugarBotaoPC
  isPressed?: boolean
  isPreview?: boolean
  /** In place of the theme's fill. */
  customCorPreenchimento?: Cor | null
  gradientPreenchimento?: Gradiente | null
}

/** The face of a panel button. Its image reaches some pixels beyond the box: leave room for the shadow. */
export function pintarBotaoPC(
  ctx: Contexto2D,
  skin: BotaoPCSkin | null,
  largura: number,
  altura: number,
  opcoes: OpcoesBotaoPC = {},
): void {
  const { lugar = 'NORMAL', isPressed = false, isPreview = false, customCorPreenchimento = null, gradientPreenchimento = null } = opcoes
  const forma = skin?.tipoForma ?? TipoFormaBotaoPC.FORMA_1
  const caixa = caixaDe(largura, altura)
  const { paddingForma, paddingPreenchimento, raio } = TipoFormaBotaoPC.getAttrs(forma, lugar, isPreview)
  const dentro = recuar(caixa, paddingPreenchimento)
  const cor = customCorPreenchimento ?? (gradientPreenchimento ? null : (skin?.cor ?? COR_BOTAO_PC_PADRAO))
  recortado(
    ctx,
    dentro,
    () => {
      if (cor !== null) preencher(ctx, corParaCss(cor), dentro)
      if (gradientPreenchimento) preencher(ctx, criarGradiente(ctx, gradientPreenchimento, dentro), dentro)
    },
    TipoFormaBotaoPC.getRaios(raio, lugar),
  )
  // Every shape's buttons are lit by the same three pictures: alone, end of a group, middle of a group.
  const imagens = TipoFormaBotaoPC.FORMA_3.getListImgsStatic({ isPressed })
  const imagem = imagens[lugar === 'NORMAL' ? 0 : lugar === 'AGG_MEIO' ? 2 : 1] ?? null
  const medidas = TipoFormaBotaoPC.getScaleCenterslice(forma, { isPreview })
  const area = recuar(caixa, paddingForma)
  espelhado(ctx, area, { h: lugar === 'AGG_DIR' }, () =>
    pintarHolder(ctx, imagem, area, { ...medidas, cor: COR_FORMA, blendMode: 'modulate' }),
  )
}

export const COR_LED = { LIGADO: 0xff69f0ae, LIGADO_MEIA_VOLTAGEM: 0xffffab40, DESLIGADO: 0xff9e9e9e, DESABILITADO: 0xff4f4f4f } as const

const GLOW_LED = 1.3

/** A small lamp, and the light around it while it burns (0 is off, 255 would be blinding). */
export function pintarLed(ctx: Contexto2D, largura: number, altura: number, cor: Cor, alfaBrilho = 0): void {
  const caixa = caixaDe(largura, altura)
  if (alfaBrilho > 0) {
    const { centerSlice } = Images.glowRadialImg
    pintarHolder(ctx, Images.glowRadialImg, recuar(caixa, { left: -14, right: -14, top: -10, bottom: -10 }), {
      scale: GLOW_LED,
      centerSlice: centerSlice && ImageHolder.transformarCenterSliceAsScale(centerSlice, GLOW_LED),
      cor: comAlfa(cor, alfaBrilho),
    })
  }
  pintarHolder(ctx, Images.luzLedBtnsPC3, caixa, { cor, blendMode: 'modulate' })
}
