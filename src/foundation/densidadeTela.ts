/** Device pixels a CSS pixel. A picture sharper than the limit costs memory that no eye pays back. */
export const densidadeTela = (maxima = 3): number => Math.min(maxima, globalThis.devicePixelRatio || 1)
