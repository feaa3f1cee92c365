import { corParaCss } from '../foundation/cores'
import type { Gradiente } from '../foundation/Gradiente'
import type { Contexto2D } from '../foundation/Pintura'
import type { Cor } from '../foundation/unidades'
import type { BotaoPCSkin } from './BotaoPCSkin'
import { caixaDe, espelhado, preencher, recortado, recuar } from './camada'
import { type LugarBotaoPC, TipoFormaBotaoPC } from './formas/TipoFormaBotaoPC'
import { criarGradiente } from './gradienteCanvas'
import { pintarHolder } from './pintarImagem'

const COR_BOTAO_PC_PADRAO: Cor = 0xff818181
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
