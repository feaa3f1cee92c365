/**
 * One key only: `PARAR_FADES` also cuts every note that is still fading, `PERMITIR_FADES` lets them ring out.
 * The touch options offer them in this order.
 */
export const TIPOS_MODO_MONOFONICO = ['DESLIGADO', 'PARAR_FADES', 'PERMITIR_FADES'] as const

export type TipoModoMonofonico = (typeof TIPOS_MODO_MONOFONICO)[number]
