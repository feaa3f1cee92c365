/** Look of a loading dialog's centre; without a style it is a progress bar. */
export const TipoEstiloDialogCarregando = { INDETERMINADO: 'INDETERMINADO' } as const
export type TipoEstiloDialogCarregando = (typeof TipoEstiloDialogCarregando)[keyof typeof TipoEstiloDialogCarregando]
