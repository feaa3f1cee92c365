/** Where a panel button stands: alone, or at the left end, in the middle or at the right end of a row drawn as one piece. */
export type TipoBotaoPC = 'NORMAL' | 'AGG_ESQ' | 'AGG_MEIO' | 'AGG_DIR'
