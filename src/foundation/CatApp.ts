/** Family of an edition. */
export const CatApp = { ACCORDIONS: 'ACCORDIONS', HARMONIUM: 'HARMONIUM', PIANO: 'PIANO' } as const
export type CatApp = (typeof CatApp)[keyof typeof CatApp]
