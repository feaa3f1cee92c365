/** Ticks a quarter note of the songs that run at another tempo than their file's own. */
const PPQ_FORCADOS: ReadonlyMap<string, number> = new Map([
  ['Ode To Joy$,d-46297000.mid', 800],
  ['Bella Ciao$,d-61624000.mid', 700],
])

/** Only for songs that come with the app: a file of the player's own has none, whatever it is called. */
export function getPPQForcado({ isAsset, nome }: { readonly isAsset: boolean; readonly nome: string }): number | null {
  return (isAsset && PPQ_FORCADOS.get(nome)) || null
}
