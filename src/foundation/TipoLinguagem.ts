/** Languages of the interface; the names are also the keys of stored name maps. */
export const TipoLinguagem = { EN: 'EN', PT: 'PT', ES: 'ES', HI: 'HI', BN: 'BN' } as const
export type TipoLinguagem = (typeof TipoLinguagem)[keyof typeof TipoLinguagem]

export const LINGUAGENS: readonly TipoLinguagem[] = ['EN', 'PT', 'ES', 'HI', 'BN']
