/** Where a register can sound. At most one is current in each region; the names are part of the stored settings. */
export type RegiaoRegistro = (typeof REGIOES_REGISTRO)[number]

export const REGIOES_REGISTRO = [
  'TECLADO',
  'TECLADO_CAMADA_2',
  'TECLADO_CAMADA_3',
  'TECLADO_SECUNDARIO',
  'TECLADO_SECUNDARIO_CAMADA_2',
  'TECLADO_SECUNDARIO_CAMADA_3',
  'BAIXOS_NOTAS',
  'BAIXOS_ACORDES',
  'BAIXOS_FREEBASS',
] as const

export const RegiaoRegistro = {
  isTeclado: (regiao: RegiaoRegistro): boolean => regiao.startsWith('TECLADO'),
  /** A second or third instrument that sounds together with a keyboard's own. */
  isCamada: (regiao: RegiaoRegistro): boolean => regiao.includes('_CAMADA_'),
  isTecladoSecundario: (regiao: RegiaoRegistro): boolean => regiao.startsWith('TECLADO_SECUNDARIO'),
  getTodasRegioesDosBaixos: (isFreeBass: boolean): RegiaoRegistro[] =>
    isFreeBass ? ['BAIXOS_FREEBASS'] : ['BAIXOS_NOTAS', 'BAIXOS_ACORDES'],
  getTodasRegioesDoTeclado: (): RegiaoRegistro[] => ['TECLADO'],
} as const
