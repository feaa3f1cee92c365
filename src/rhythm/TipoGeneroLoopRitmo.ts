/** Families of loop categories: those of one genre stand together in the list. */
export type TipoGeneroLoopRitmo =
  'NORDESTINOS' | 'GAUCHOS' | 'SERTANEJOS' | 'LATINOS' | 'CLASSICOS' | 'MPB' | 'AMERICA_DO_NORTE' | 'EUROPA' | 'INDIA' | 'BRASIL'
