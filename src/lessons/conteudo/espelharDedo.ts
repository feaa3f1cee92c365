/** The same finger of the other hand, counted from the other side: 1 and 5, 2 and 4. */
export const espelharDedo = (dedo: number): number => 6 - dedo
