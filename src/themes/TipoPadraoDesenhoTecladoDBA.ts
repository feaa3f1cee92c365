import type { Alinhamento } from '../foundation/geometria'

const COLUNAS = {
  TODAS_IGUAIS: 1,
  DUAS_COLUNAS: 2,
  TRES_COLUNAS: 3,
  TRES_COLUNAS_V: 3,
  TRES_COLUNAS_CENTRO_PEQUENO: 3,
  TRES_COLUNAS_CENTRO_GRANDE: 3,
  TRES_COLUNAS_DIMINUINDO: 3,
  LINHA_CENTRAL_COMPLETA: 2,
  LINHA_CENTRAL_PADDING: 2,
  PONTO_LINHA_PONTO: 3,
  LOSANGO_DIREITA: 3,
  LOSANGOS: 2,
  LOSANGO_PONTO: 2,
  LOSANGO_BARRA: 3,
  UM_ESQ_UM_DIR: 2,
  DOIS_ESQ_DOIS_DIR: 3,
  BARRA_DIREITA: 2,
  BARRA_V_BARRA: 2,
  V_V_V_V: 2,
  CIRCULOS: 2,
  CIRCULO_V_V_CIRCULO: 2,
  CIRCULO_P_LOSANGO_CIRCULO_P: 3,
  TRIANGULOS: 2,
  TRIANGULOS_VAZADOS: 2,
  TRAINGULOS_VAZADOS_INVERTIDO: 2,
  PARENTESIS_LINHA_CENTRAL: 2,
  ESCADINHA: 2,
  MISTURADO_1: 3,
  CENTRAIS_E_BORDAS: 2,
  SO_SUPERIOR_ESQ: 2,
} as const

/** How the marks of a button keyboard's keys are laid out. Only instruments with such keyboards draw them. */
export type TipoPadraoDesenhoTecladoDBA = keyof typeof COLUNAS

const emLinha = (...xs: readonly number[]): readonly Alinhamento[] => xs.map(x => ({ x, y: 0 }))
const PADRAO = [emLinha(0, 0.15, 0.3, 0.45, 0.6, 0.75, 0.85), emLinha(0, 0.5, 0.1), emLinha(0, 0.5, 0.1)] as const
const PROPRIOS: Partial<Readonly<Record<TipoPadraoDesenhoTecladoDBA, typeof PADRAO>>> = {
  PONTO_LINHA_PONTO: [emLinha(0, 0.25, 0.5, 0.75, 0.1), emLinha(0), emLinha(0, 0.5)],
}

export const TipoPadraoDesenhoTecladoDBA = {
  values: Object.keys(COLUNAS) as readonly TipoPadraoDesenhoTecladoDBA[],
  getNumColunas: (tipo: TipoPadraoDesenhoTecladoDBA): number => COLUNAS[tipo],
  /** Where the marks of a row of keys stand. */
  getAlinhamentos: (tipo: TipoPadraoDesenhoTecladoDBA, linha: 0 | 1 | 2): readonly Alinhamento[] => (PROPRIOS[tipo] ?? PADRAO)[linha],
}
