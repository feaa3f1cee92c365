import { cacheImagens } from '../foundation/MeuCustomImageCache'
import type { Contexto2D } from '../foundation/Pintura'
import { type Caixa, caixaDe, emPixels, preencher, recortado, recuar } from './camada'
import { densidadeDe } from './formas/ImagesSkins'
import { criarGradiente } from './gradienteCanvas'
import { apertoNoveFatias, pintarHolder } from './pintarImagem'
import { pintarSkin } from './pintarSkin'
import { type OpcoesTecla, sombraSobParede } from './pintarTeclaBranca'
import type { TeclaPretaSkin } from './TeclaPretaSkin'

export interface MedidasTeclaPreta {
  readonly largura: number
  readonly altura: number
  readonly parede: number
  /** Room for the shadows to the right and in front of the key's body. */
  readonly sombraDireita: number
  readonly sombraInferior: number
}

/** The pressed face is seen a little longer: the key's front has tipped towards the player. */
const ALONGAMENTO = 1.05

export function pintarTeclaPreta(ctx: Contexto2D, skin: TeclaPretaSkin, m: MedidasTeclaPreta, opcoes: OpcoesTecla = {}): void {
  const { isPressed = false, alinhamento, realce = null } = opcoes
  const isArredondada = skin.tipoForma.name === 'TP_FORMA3'
  const corpo = caixaDe(emPixels(ctx, m.largura - m.sombraDireita), emPixels(ctx, m.altura - m.sombraInferior))
  const forma = isPressed ? skin.ihPress : skin.ihSolto
  const figura = cacheImagens.obter(forma)
  const aperto =
    figura && forma.centerSlice
      ? apertoNoveFatias(figura, corpo, (forma.scale ?? 1) * densidadeDe(forma, figura.width), forma.centerSlice)
      : 1

  pintarSombra(ctx, corpo, m, isArredondada ? corpo.largura / 2 : 10 * aperto, isPressed, skin.alturaSombraBottom === -1)

  const q = isArredondada ? 2 : 0
  const face = recuar(corpo, { left: q, right: q, bottom: q })
  const raio = (isArredondada ? 100 : 10) * aperto
  recortado(
    ctx,
    face,
    () => {
      if (isPressed) ctx.scale(1, ALONGAMENTO)
      pintarSkin(ctx, skin, face, { customAlignment: alinhamento })
      if (isPressed && realce?.gradiente) preencher(ctx, criarGradiente(ctx, realce.gradiente, face), face)
    },
    [0, 0, raio, raio],
  )

  // The picture's corners hold shade that belongs to a square key; the outline keeps them out.
  recortado(
    ctx,
    corpo,
    () => {
      pintarHolder(ctx, forma, corpo, isPressed || skin.cor2 === null ? {} : { cor: skin.cor2, blendMode: 'modulate' })
      sombraSobParede(ctx, corpo, m.parede, 40, isPressed ? 80 : 120)
    },
    [0, 0, raio, raio],
  )
}

/** Where the key's shadow falls and how soft it is, for a key as wide as `CORPO_REFERENCIA`. */
const SOMBRA = {
  solta: { x: 9.5, y: 2.6, desfoque: 8.4, alfa: 0.66 },
  press: { x: 5, y: 1.6, desfoque: 5.6, alfa: 0.55 },
} as const
const CORPO_REFERENCIA = 55

/** One shadow for the side and the front: two pictures of it would never meet at the corner. */
function pintarSombra(ctx: Contexto2D, corpo: Caixa, m: MedidasTeclaPreta, raio: number, isPressed: boolean, isNaFrente: boolean): void {
  const { x, y, desfoque, alfa } = SOMBRA[isPressed ? 'press' : 'solta']
  const fator = Math.min(1, corpo.largura / CORPO_REFERENCIA, m.sombraDireita / 20)
  const escala = Math.abs(ctx.getTransform().a)
  // Only the shadow is wanted: what throws it stands far outside the picture.
  const longe = 4 * m.largura
  recortado(ctx, { ...corpo, largura: m.largura, altura: isNaFrente ? m.altura : corpo.altura }, () => {
    ctx.shadowColor = `rgb(0 0 0 / ${alfa})`
    ctx.shadowBlur = desfoque * fator * escala
    ctx.shadowOffsetX = (longe + x * fator) * escala
    ctx.shadowOffsetY = y * fator * escala
    ctx.beginPath()
    ctx.roundRect(-longe, -60, corpo.largura, corpo.altura + 60, [0, 0, raio, raio])
    ctx.fill()
  })
}
