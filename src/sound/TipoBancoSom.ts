/** Kinds of sample set, and the folder in which each kind lies. */
export const PASTA_TIPO_BANCO_SOM = {
  CROMATICO: 'cromaticos',
  STRADELLA: 'acordeon_stradella',
  DRUMS: 'drums',
  ZABUMBA: 'zabumba',
} as const

export type TipoBancoSom = keyof typeof PASTA_TIPO_BANCO_SOM
