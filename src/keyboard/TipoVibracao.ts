/** Vibration on press. Settings store the index in this order. */
export const TIPOS_VIBRACAO = ['DESLIGADO', 'PULSAR', 'MANTER_DURANTE'] as const

export type TipoVibracao = (typeof TIPOS_VIBRACAO)[number]
