import { comAlfa, corParaCss } from '../foundation/cores'
import type { Alinhamento } from '../foundation/geometria'
import type { Contexto2D } from '../foundation/Pintura'
import type { BotaoSkin } from './BotaoSkin'
import { type Caixa, caixaDe, emPixels, preencher, recuar } from './camada'
import type { DescritorCoresModoApresentacao } from './DescritorCoresModoApresentacao'
import { criarGradiente } from './gradienteCanvas'
import { pintarHolder } from './pintarImagem'
import { pintarSkin } from './pintarSkin'

export interface MedidasTeclaBranca {
  readonly largura: number
  readonly altura: number
  /** Height of the wall that covers the key's far end. */
  readonly parede: number
  /** Height of the body's edge that covers its front. */
  readonly bordaInferior: number
}

export interface OpcoesTecla {
  isPressed?: boolean
  /** Which part of the texture shows. */
  alinhamento?: Alinhamento
  /** Colours that light the key while it is pressed. */
  realce?: DescritorCoresModoApresentacao | null
  /** Inside an instrument preview a pressed key only glows from below. */
  isPreview?: boolean
}

/** From one black to another, downwards. */
export function sombraVertical(ctx: Contexto2D, caixa: Caixa, alfaTopo: number, alfaBase: number): void {
  const g = ctx.createLinearGradient(0, caixa.y, 0, caixa.y + caixa.altura)
  g.addColorStop(0, corParaCss(comAlfa(0, alfaTopo)))
  g.addColorStop(1, corParaCss(comAlfa(0, alfaBase)))
  preencher(ctx, g, caixa)
}

/** Shade that the plate throws on the keys: full below the wall, gone a little further on. */
export function sombraSobParede(ctx: Contexto2D, caixa: Caixa, fimParede: number, alcance: number, alfa: number): void {
  preencher(ctx, corParaCss(comAlfa(0, alfa)), { ...caixa, altura: fimParede })
  const g = ctx.createLinearGradient(0, fimParede, 0, fimParede + alcance)
  // Light returns softly: a straight ramp would end in a visible line.
  for (const t of [0, 0.25, 0.5, 0.75, 1]) g.addColorStop(t, corParaCss(comAlfa(0, alfa * (1 - t) ** 1.6)))
  preencher(ctx, g, { ...caixa, y: fimParede, altura: alcance })
}

export function pintarTeclaBranca(ctx: Contexto2D, skin: BotaoSkin, m: MedidasTeclaBranca, opcoes: OpcoesTecla = {}): void {
  const { isPressed = false, alinhamento, realce = null, isPreview = false } = opcoes
  const caixa = caixaDe(m.largura, m.altura)
  const isRedonda = skin.tipoForma.name.startsWith('TB_REDONDA_')
  const borda = emPixels(ctx, m.bordaInferior - (isPressed ? 1 : 2) + (isRedonda ? 1 : 0))
  const lado = emPixels(ctx, isPressed ? 2 : 1.7)
  const dentro = recuar(caixa, { left: lado, right: lado })
  const luz = isPressed && realce?.gradiente ? realce : null

  preencher(ctx, luz?.gradienteBrilho ? criarGradiente(ctx, luz.gradienteBrilho, caixa) : '#0f0f0f', caixa)
  pintarSkin(ctx, skin, recuar(dentro, { bottom: isPressed ? borda - 12 : borda }), { customAlignment: alinhamento })
  if (!isPressed) sombraVertical(ctx, { ...dentro, altura: m.altura / 2 }, 40, 0)
  else if (!isPreview) {
    if (luz?.gradiente) preencher(ctx, criarGradiente(ctx, luz.gradiente, dentro), dentro)
    else sombraVertical(ctx, dentro, 0x7e, 0x4f)
  }
  const forma = isPressed ? skin.ihPress : skin.ihSolto
  pintarHolder(ctx, forma, recuar(dentro, { bottom: isPressed ? borda - 7 : borda }))
  if (!luz) sombraSobParede(ctx, dentro, m.parede + 4, 41, 0x7b)
}
