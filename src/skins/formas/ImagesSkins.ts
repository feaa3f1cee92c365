import { ImageHolder } from '../../foundation/ImageHolder'
import { TipoDirAssets } from '../../foundation/TipoDirAssets'
import { vnClasseTela } from '../../foundation/vnTamanhoTela'
import { edicaoDoBuild } from '../../texts/edicaoDoBuild'
import type { NomePasta } from '../../texts/LinhaTexto'
import { pastasDaEdicao } from '../../texts/pastasDaEdicao'
import { type LinhaSkin, tabelaImagesSkins, type VarianteSkin } from './tabelaImagesSkins'

export type ChaveImagemSkin = keyof typeof tabelaImagesSkins

const CLASSE_TABLET = 4

/** Widths for which scales and slices were chosen. */
const larguras = new WeakMap<ImageHolder, number>()

/** The images that the instrument's parts are drawn from, each built at its first read. What the edition lacks reads as `ImageHolder.EMPTY`. */
export const ImagesSkins: Readonly<Record<ChaveImagemSkin, ImageHolder>> = criarImagesSkins(pastasDaEdicao(edicaoDoBuild()))

export function criarImagesSkins(pastas: readonly NomePasta[]): Readonly<Record<ChaveImagemSkin, ImageHolder>> {
  const images = {}
  for (const [chave, linha] of Object.entries<LinhaSkin>(tabelaImagesSkins)) {
    const isPorTela = Object.values(linha).some(([, escala]) => Array.isArray(escala))
    const prontas: (ImageHolder | undefined)[] = []
    Object.defineProperty(images, chave, {
      enumerable: true,
      get: () => {
        const isTablet = isPorTela && vnClasseTela.peek() >= CLASSE_TABLET ? 1 : 0
        return (prontas[isTablet] ??= criarImagem(linha, pastas, isTablet))
      },
    })
  }
  return images as Record<ChaveImagemSkin, ImageHolder>
}

function criarImagem(linha: LinhaSkin, pastas: readonly NomePasta[], isTablet: 0 | 1): ImageHolder {
  const pasta = [...pastas, 'GLOBAL' as const].find(p => linha[p])
  const variante: VarianteSkin | undefined = pasta && linha[pasta]
  if (!pasta || !variante) return ImageHolder.EMPTY
  const [arquivo, escalas = null, fatia, largura] = variante
  const escala = typeof escalas === 'number' || escalas === null ? escalas : escalas[isTablet]
  const imagem = new ImageHolder(arquivo, escala, fatia ? { left: fatia[0], top: fatia[1], right: fatia[2], bottom: fatia[3] } : null)
  imagem.path = `${TipoDirAssets[pasta].path}/${imagem.path}`
  if (largura) larguras.set(imagem, largura)
  return imagem
}

/** How many times finer a file is than its measures say: artwork may gain pixels without moving a corner. */
export function densidadeDe(imagem: ImageHolder, larguraReal: number): number {
  return larguraReal / (larguras.get(imagem) ?? larguraReal)
}
