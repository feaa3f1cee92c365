import type { Microssegundos } from '../../foundation/unidades'

/** Exercises of one direction last a minute; those that go there and back take longer. */
export const UM_SENTIDO: Microssegundos = 60e6
export const DOIS_SENTIDOS: Microssegundos = 90e6
