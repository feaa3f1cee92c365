import { isTela7Mais } from '../foundation/dispositivo'

export interface Grade {
  readonly colunas: number
  /** Between two tiles, and between two rows. */
  readonly vaoColunas: number
  readonly vaoLinhas: number
  readonly margem: number
  /** A tile and the gap below it. */
  readonly alturaLinha: number
}

const LARGURA_TRES_COLUNAS = 520

/** How the tiles lie in a dialog of this width. */
export function calcGrade(largura: number): Grade {
  const isTablet = isTela7Mais()
  const colunas = largura < LARGURA_TRES_COLUNAS ? 2 : 3
  const vaoColunas = isTablet ? 30 : 15
  const margem = isTablet ? 34 : 20
  const larguraTile = (largura - 2 * margem - (colunas - 1) * vaoColunas) / colunas
  return { colunas, vaoColunas, vaoLinhas: 15, margem, alturaLinha: larguraTile / (isTablet ? 1.4 : 1.2) + 15 }
}
