/** The edge of a dialog that faces its anchor and carries the arrow. */
export const TipoLadoDialog = {
  /** The dialog lies to the right of its anchor. */
  ESQ: 'ESQ',
  /** The dialog lies to the left of its anchor. */
  DIR: 'DIR',
  /** The dialog lies below its anchor. */
  CIMA: 'CIMA',
  /** The dialog lies above its anchor. */
  BAIXO: 'BAIXO',
  /** The dialog lies centred on its anchor. */
  CENTRO: 'CENTRO',
} as const
export type TipoLadoDialog = (typeof TipoLadoDialog)[keyof typeof TipoLadoDialog]
