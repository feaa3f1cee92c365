import type { TipoModalidadeGlobal } from '../motor/TipoModalidadeGlobal'

/** Songs come first: they are what people come for. */
export const ORDEM_MODALIDADES: readonly TipoModalidadeGlobal[] = ['MUSICAS', 'ESCALAS', 'EXERCICIOS_AGILIDADE', 'ACORDES']
