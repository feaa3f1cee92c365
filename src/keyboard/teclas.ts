import type { NumeroTecla } from '../foundation/unidades'

/** The 96 keys C1 to B8: numbers, colours and neighbours. They never change. */

export const NUM_TECLAS = 96
export const NUM_BRANCAS = 56
export const PRIMEIRA_TECLA: NumeroTecla = -56
export const ULTIMA_TECLA: NumeroTecla = 39

const PRETAS_NA_OITAVA = [1, 3, 6, 8, 10]

export const isPreta = (indice: number): boolean => PRETAS_NA_OITAVA.includes(indice % 12)

/** Indexes of the white keys, and of the black keys, in key order. */
export const INDICES_BRANCAS: readonly number[] = Array.from({ length: NUM_TECLAS }, (_, i) => i).filter(i => !isPreta(i))
export const INDICES_PRETAS: readonly number[] = Array.from({ length: NUM_TECLAS }, (_, i) => i).filter(isPreta)
