/** What a theme is made of, as the gallery sorts it. */
export type TagCatTema = (typeof TagCatTema.values)[number]
export const TagCatTema = {
  values: ['MADEIRA', 'CELULOIDE', 'GLITTER', 'LISO', 'VINTAGE', 'GRAD_BORDAS', 'MULTICOR', 'LISTRAS'],
} as const
