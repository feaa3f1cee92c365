import { doubleParaTexto, textoParaDouble } from '../foundation/doubleParaTexto'
import type { Retangulo } from '../foundation/geometria'
import { retanguloDeTexto, retanguloParaTexto } from '../foundation/ImageHolder'
import type { TipoBotao } from '../keyboard/TipoBotao'
import type { Tema } from './Tema'

/** Names of the painted parts that are kept between two starts: one folder a theme, one file a part, its scale and slice in the name. */

const SEPARADOR = ',,!,'
const ATRIBUICAO = '!]['
const EXTENSAO = '.raw'
/** Holds whatever theme the player made last. */
export const PASTA_CUSTOM = 'custom'

export function getSkinsCacheDirPai(): string {
  return '/cache/skinsacc_cache'
}

/** Themes that players made share one folder: only one of them is worn at a time. */
export function getIdPastaCache(tema: Tema): string {
  return tema.isPredefinido ? (tema.sanfonaRef?.id ?? PASTA_CUSTOM) : PASTA_CUSTOM
}

export function getSkinsCacheDir(tema: Tema): string {
  return `${getSkinsCacheDirPai()}/${getIdPastaCache(tema)}/`
}

export interface OpcoesNomeParte {
  addExt?: boolean
  scale?: number | null
  centerSlice?: Retangulo | null
}

export function gerarFileNameParteCacheTema(
  tema: Tema,
  parte: string,
  { addExt = true, scale = null, centerSlice = null }: OpcoesNomeParte = {},
): string {
  const escala = scale === null ? '' : `${SEPARADOR}s${ATRIBUICAO}${doubleParaTexto(scale)}`
  const fatia = centerSlice === null ? '' : `${SEPARADOR}cs${ATRIBUICAO}${retanguloParaTexto(centerSlice)}`
  return getSkinsCacheDir(tema) + parte + escala + fatia + (addExt ? EXTENSAO : '')
}

/** Reads back what follows the part's name. */
export function parseScaleECenterSlice(trechos: readonly string[]): readonly [scale: number | null, centerSlice: Retangulo | null] {
  let scale: number | null = null
  let centerSlice: Retangulo | null = null
  for (const trecho of trechos) {
    const [nome, valor = ''] = trecho.split(ATRIBUICAO)
    if (nome === 's') scale = textoParaDouble(valor)
    if (nome === 'cs') centerSlice = retanguloDeTexto(valor)
  }
  return [scale, centerSlice]
}

export function separarNomeParte(arquivo: string): readonly [parte: string, scale: number | null, centerSlice: Retangulo | null] {
  const nome = arquivo.slice(arquivo.lastIndexOf('/') + 1)
  const [parte = '', ...trechos] = (nome.endsWith(EXTENSAO) ? nome.slice(0, -EXTENSAO.length) : nome).split(SEPARADOR)
  return [parte, ...parseScaleECenterSlice(trechos)]
}

/** Where the number of different faces of a kind of key is stored. */
export function getKeyPrefNumImgsCacheBotoes(idPasta: string, tipo: TipoBotao): string {
  return `NUM_IMGCACHES_${tipo}_id_${idPasta}`
}
