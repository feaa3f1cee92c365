import { ImageHolder } from '../foundation/ImageHolder'
import { exigirCaminhoRelativo, PASTA_SANFONAS } from './formas/arquivosSanfonas'
import type { CatTipoTextura } from './formas/CatTipoTextura'
import { TipoTextura } from './formas/TipoTextura'
import type { TexturaJson } from './formas/TipoTexturaComCustom'

const SEPARADOR = ',,!,'

/** Reads a texture that is stored as a text: the name of a known one, or an instrument's id and the name of its own picture. */
export function lerTipoTexturaFromJsonV2(valor: unknown, cat: CatTipoTextura): TipoTextura | null {
  if (valor === null || valor === undefined) return null
  if (typeof valor !== 'string') return TipoTextura.lerFromJson(valor)
  const conhecida = TipoTextura.predefinidas.find(t => t.name === valor)
  if (conhecida) return conhecida
  const [id, nome, ...resto] = valor.split(SEPARADOR)
  if (!id || !nome || resto.length > 0) throw new SyntaxError(`There is no texture ${valor}`)
  const caminho = exigirCaminhoRelativo(`${id}/texturas/${nome}.webp`)
  return new TipoTextura(nome, cat, [ImageHolder.v3(PASTA_SANFONAS + caminho, { isAsset: false, concatenarPastaImagesDefault: false })])
}

/** The form that the reader above takes back. */
export function texturaParaTexto(textura: TipoTextura): string | TexturaJson {
  if (!textura.lIhTexturasCustom) return textura.name
  const [id, pasta, arquivo] = textura.ih?.path.startsWith(PASTA_SANFONAS) ? textura.ih.path.slice(PASTA_SANFONAS.length).split('/') : []
  return id && pasta === 'texturas' && arquivo === `${textura.name}.webp` ? id + SEPARADOR + textura.name : textura.toJson()
}
