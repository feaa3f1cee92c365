/** How the keyboard area is laid out. Settings store the names, so their spelling stays. */
export const TIPOS_MODO_PLAY = [
  'MODO_1_ROW_TECLAS',
  'MODO_1_ROW_ACODES',
  'MODO_2_ROWS_TECLA_TECLA',
  'MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE',
  'MODO_2_ROWS_ACORDESCIMA_TECLASBAIXO',
  'MODO_2_ROWS_ACORDESBAIXO_TECLASCIMA',
] as const

type Modo = (typeof TIPOS_MODO_PLAY)[number]

export type TipoModoPlay = Modo

export const TipoModoPlay = {
  /** A second keyboard is shown: in a row above, or in the left half. */
  isModo2RowsQualquer: (modo: Modo): boolean => modo.startsWith('MODO_2_ROWS_'),
  isSideBySide: (modo: Modo): boolean => modo === 'MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE',
  /** The second keyboard lies in a row above the first. */
  isEmpilhado: (modo: Modo): boolean => modo.startsWith('MODO_2_ROWS_') && modo !== 'MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE',
}
