import { ImageHolder, type ImageHolderJson } from '../../foundation/ImageHolder'

/** Where the images of downloaded and self-made instruments lie. Records name them relative to it. */
export const PASTA_SANFONAS = '/sanfonas/'

/** A theme file comes from outside: what it names must stay below the folder that it is joined to. */
export function exigirCaminhoRelativo(caminho: string): string {
  const segmentos = caminho.split('/')
  if (segmentos.some(s => s === '' || s === '.' || s === '..' || /[\\:\0]/.test(s))) throw new RangeError(`Not a relative path: ${caminho}`)
  return caminho
}

/** Reads an image of a custom texture or shape. */
export function lerImagemSanfona(json: Readonly<Record<string, unknown>>): ImageHolder {
  const imagem = ImageHolder.fromJson(json)
  exigirCaminhoRelativo(imagem.path)
  if (!imagem.isAsset && !imagem.isFromFirebase) imagem.path = PASTA_SANFONAS + imagem.path
  return imagem
}

/** The inverse: paths are stored as they were read, however often a theme is saved. */
export function imagemSanfonaParaJson(imagem: ImageHolder): ImageHolderJson {
  const json = imagem.toJson()
  return json.path.startsWith(PASTA_SANFONAS) ? { ...json, path: json.path.slice(PASTA_SANFONAS.length) } : json
}
