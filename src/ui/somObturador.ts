export interface SomObturador {
  carregar(): Promise<void>
  tocar(): void
}

let som: SomObturador | null = null

/** Start-up says who plays the click of the camera. */
export function definirSomObturador(novo: SomObturador | null): void {
  som = novo
}

export const somObturador = (): SomObturador | null => som
