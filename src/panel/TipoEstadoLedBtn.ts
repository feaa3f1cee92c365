/** Light of a panel button that carries one. */
export type TipoEstadoLedBtn = 'DESLIGADO' | 'LIGADO' | 'LIGADO_MEIA_VOLTAGEM'
