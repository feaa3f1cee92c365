/** What the loading dialog's slot is serving. */
export const QualDialogPropositosGerais = {
  OUTROS: 'OUTROS',
  /** The full-screen text input. */
  DIALOG_TEXT_INPUT_FULLSCREEN: 'DIALOG_TEXT_INPUT_FULLSCREEN',
} as const
export type QualDialogPropositosGerais = (typeof QualDialogPropositosGerais)[keyof typeof QualDialogPropositosGerais]
