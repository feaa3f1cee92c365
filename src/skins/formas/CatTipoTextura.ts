/** What a texture is made for. */
export const CatTipoTextura = {
  NORMAL: 'NORMAL',
  BADGE_BOTTOM: 'BADGE_BOTTOM',
  BADGE_LATERAL: 'BADGE_LATERAL',
  BORDA_BADGE_CENTRAL: 'BORDA_BADGE_CENTRAL',
  CANTONEIRA_FOLE: 'CANTONEIRA_FOLE',
  DESENHO_FOLE: 'DESENHO_FOLE',
  MARCA: 'MARCA',
  MEIACANA_FOLE: 'MEIACANA_FOLE',
  PERCALINA_FOLE: 'PERCALINA_FOLE',
  PINOS_E_PARAFUSOS: 'PINOS_E_PARAFUSOS',
} as const
/**
 * Union of the values above; sharing the constant's name lets one import serve as both type and
 * value.
 */
export type CatTipoTextura = (typeof CatTipoTextura)[keyof typeof CatTipoTextura]
