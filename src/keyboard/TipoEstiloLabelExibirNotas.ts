/** Looks of the note names on the keys. Settings store the member's name. */
export const TIPOS_ESTILO_LABEL_EXIBIR_NOTAS = [
  'ROUND_RECT_MONO_SOMENTE_DO',
  'ROUND_RECT_COLORIDO_POR_OITAVA',
  'SOMENTE_TEXTO_COLORIDO_PRI_NOTA',
  'SOMENTE_TEXTO_MONO',
] as const

export type TipoEstiloLabelExibirNotas = (typeof TIPOS_ESTILO_LABEL_EXIBIR_NOTAS)[number]
