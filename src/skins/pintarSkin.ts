import { azulDe, changeBrightness, corParaCss, verdeDe, vermelhoDe } from '../foundation/cores'
import { changeBrightnessGrad, type Gradiente } from '../foundation/Gradiente'
import type { Alinhamento, Retangulo } from '../foundation/geometria'
import type { ImageHolder } from '../foundation/ImageHolder'
import { cacheImagens } from '../foundation/MeuCustomImageCache'
import type { Contexto2D } from '../foundation/Pintura'
import type { Cor } from '../foundation/unidades'
import { type Caixa, emCamada, espelhado, isVazia, preencher, recortado } from './camada'
import type { BoxFit, ImageRepeat } from './enumsSkin'
import { densidadeDe } from './formas/ImagesSkins'
import { criarGradiente } from './gradienteCanvas'
import { pintarImagem } from './pintarImagem'
import type { Skin } from './Skin'
import { type Figura, misturar, tingida, tingidaPorLuz } from './tingir'

/** An image that gives the result its outline. */
export interface Mascara {
  ih: ImageHolder
  fit?: BoxFit
  /** The image's own when absent. */
  scale?: number
  alignment?: Alinhamento
  centerSlice?: Retangulo | null
  repeat?: ImageRepeat
}

export interface OpcoesPintarSkin {
  /** Covers the part with one colour, without shade or tint. */
  corRealceOutside?: Cor | null
  /** One end colour in place of the gradient: the first of a linear one when true, else the last. */
  isForcarCorGradEsq?: boolean | null
  forcarCustomCenterSlice?: boolean
  customBoxFit?: BoxFit
  customRepeat?: ImageRepeat
  customAlignment?: Alinhamento
  /** Opacity of the whole; 0 draws nothing. */
  alphaTextura?: number | null
  /** Lighter for a positive amount, darker for a negative one. */
  amountDarkOrBrightColor?: number
  formaMask?: Mascara | null
}

/** Turns a skin into pixels inside the box: a colour, a gradient, or a tinted texture, cut to a shape when there is a mask. */
export function pintarSkin(ctx: Contexto2D, skin: Skin, caixa: Caixa, opcoes: OpcoesPintarSkin = {}): void {
  const { alphaTextura, amountDarkOrBrightColor: brilho = 0, formaMask, isForcarCorGradEsq, corRealceOutside } = opcoes
  if (alphaTextura === 0 || isVazia(caixa)) return
  const gradiente = changeBrightnessGrad(skin.gradient, brilho)
  const ih = skin.textura?.getImgComIdx(skin.idxListTextura) ?? null
  const figura = ih && cacheImagens.obter(ih)
  const pintar = (c: Contexto2D) => {
    if (ih && figura) pintarTexturada(c, skin, caixa, ih, figura, gradiente, opcoes)
    else pintarLisa(c, caixa, corRealceOutside ?? corLisa(skin, brilho, isForcarCorGradEsq), gradiente)
  }
  const alfa = alphaTextura === null || alphaTextura === undefined ? 1 : Math.min(1, Math.max(0.01, alphaTextura))
  if (formaMask)
    emCamada(
      ctx,
      caixa,
      camada => {
        pintar(camada)
        // The mask's image may be drawn in pieces; it must come down on the part as one.
        espelhado(camada, caixa, { h: skin.flipH === true && !!figura, v: skin.flipV === true && !!figura }, () =>
          pintarMascara(camada, caixa, formaMask, opcoes.forcarCustomCenterSlice),
        )
      },
      { alfa },
    )
  else if (alfa < 1) emCamada(ctx, caixa, pintar, { alfa })
  else pintar(ctx)
}

function pintarMascara(ctx: Contexto2D, caixa: Caixa, m: Mascara, semFatia = false): void {
  const figura = cacheImagens.obter(m.ih)
  if (!figura) return
  const { fit = 'fill', alignment, centerSlice = null, repeat } = m
  const scale = ((m.scale ?? m.ih.scale) || 1) * densidadeDe(m.ih, figura.width)
  emCamada(ctx, caixa, c => pintarImagem(c, figura, caixa, { fit, scale, alignment, centerSlice: semFatia ? null : centerSlice, repeat }), {
    op: 'destination-atop',
  })
}

function corExtrema({ gradient }: Skin, isEsq: boolean): Cor | null {
  if (!gradient || gradient.tipo === 'SweepGradient') return null
  return (gradient.tipo === 'LinearGradient' && isEsq ? gradient.colors[0] : gradient.colors.at(-1)) ?? null
}

function corLisa(skin: Skin, brilho: number, isForcarCorGradEsq?: boolean | null): Cor | null {
  const isSemForca = isForcarCorGradEsq === null || isForcarCorGradEsq === undefined
  const cor = skin.gradient ? (isSemForca ? null : corExtrema(skin, isForcarCorGradEsq)) : skin.cor
  return cor === null ? null : changeBrightness(cor, brilho)
}

function pintarLisa(ctx: Contexto2D, caixa: Caixa, cor: Cor | null, gradiente: Gradiente | null): void {
  if (cor !== null) preencher(ctx, corParaCss(cor), caixa)
  else if (gradiente) preencher(ctx, criarGradiente(ctx, gradiente, caixa), caixa)
}

function pintarTexturada(
  ctx: Contexto2D,
  skin: Skin,
  caixa: Caixa,
  ih: ImageHolder,
  figura: Figura,
  gradiente: Gradiente | null,
  o: OpcoesPintarSkin,
): void {
  const { corRealceOutside: realce = null, isForcarCorGradEsq: forcar = null } = o
  const corBase = skin.gradient && forcar !== null ? corExtrema(skin, forcar) : skin.cor
  const cor = corBase === null ? null : changeBrightness(corBase, o.amountDarkOrBrightColor ?? 0)
  const sombreado = realce === null && forcar === null ? gradiente : null
  const isPorLuz = realce === null && skin.usarColorFilterTint && cor !== null
  const forca = skin.scaleColorFilterTint ?? 1
  const tinta = (): Figura => {
    if (realce !== null) return tingida(figura, realce, 'srcOver')
    if (skin.usarColorFilterTint) return isPorLuz && !sombreado ? tingidaPorLuz(figura, cor, forca) : figura
    return tingida(figura, cor, skin.blendMode ?? 'multiply')
  }
  const textura = tinta()
  const pintarTextura = (c: Contexto2D) =>
    espelhado(c, caixa, { h: skin.flipH === true, v: skin.flipV === true }, () =>
      girado(c, caixa, skin.angle, area =>
        pintarImagem(c, textura, area, {
          fit: o.customBoxFit ?? skin.boxFit ?? (ih.centerSlice && !o.forcarCustomCenterSlice ? 'fill' : 'scaleDown'),
          scale: skin.scale,
          alignment: o.customAlignment ?? skin.alignment,
          repeat: o.customRepeat ?? skin.repeat,
          centerSlice: o.forcarCustomCenterSlice ? null : ih.centerSlice,
        }),
      ),
    )
  if (!sombreado) {
    pintarTextura(ctx)
    return
  }
  // Light and shade of the gradient lie over the texture, and neither is mirrored nor turned with it.
  emCamada(ctx, caixa, camada => {
    pintarTextura(camada)
    const cheio = () => preencher(camada, criarGradiente(camada, sombreado, caixa), caixa)
    misturar(camada, skin.blendMode ?? 'overlay', cheio, () => pintarTextura(camada))
    if (isPorLuz) tingirCamada(camada, caixa, cor, forca)
  })
}

/** Tints what a layer shows, after a gradient has changed its light. */
function tingirCamada(ctx: Contexto2D, caixa: Caixa, cor: Cor, forca: number): void {
  // By blending, not pixel by pixel: the layer is as large as the part. The constant share first, then the share that follows the light.
  const canais = [vermelhoDe(cor), verdeDe(cor), azulDe(cor)]
  const rgb = (f: number) => `rgb(${canais.map(c => Math.min(255, c * f)).join(' ')})`
  const vezes = Math.max(1, Math.ceil((Math.max(...canais) * forca) / 255))
  emCamada(
    ctx,
    caixa,
    soma => {
      preencher(soma, rgb(Math.max(0, 1 - 0.5 * forca)), caixa)
      const luz = (c: Contexto2D) => {
        copiarCamada(ctx, c)
        c.globalCompositeOperation = 'saturation'
        preencher(c, '#808080', caixa)
        c.globalCompositeOperation = 'multiply'
        preencher(c, rgb(forca / vezes), caixa)
      }
      for (let i = 0; i < vezes; i++) emCamada(soma, caixa, luz, { op: 'lighter' })
    },
    { op: 'source-atop' },
  )
}

/** Both layers cover the same box with the same pixels. */
function copiarCamada(de: Contexto2D, para: Contexto2D): void {
  para.save()
  para.setTransform(1, 0, 0, 1, 0, 0)
  para.drawImage(de.canvas, 0, 0)
  para.restore()
}

/** Turns what is painted about the middle of the box, on ground large enough to leave no bare corner. */
function girado(ctx: Contexto2D, caixa: Caixa, angulo: number | null, pintar: (area: Caixa) => void): void {
  if (!angulo) {
    pintar(caixa)
    return
  }
  const lado = Math.hypot(caixa.largura, caixa.altura)
  const cx = caixa.x + caixa.largura / 2
  const cy = caixa.y + caixa.altura / 2
  recortado(ctx, caixa, () => {
    ctx.translate(cx, cy)
    ctx.rotate(angulo)
    pintar({ x: -lado / 2, y: -lado / 2, largura: lado, altura: lado })
  })
}
