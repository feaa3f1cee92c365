/** Gives numbers in [0, 1). */
export type Sorteio = () => number

/** A generator that a seed makes repeatable; without one it is truly random. */
export function criarSorteio(seed?: number | null): Sorteio {
  if (seed === undefined || seed === null) return Math.random
  let estado = seed | 0
  return () => {
    estado = (estado + 0x6d2b79f5) | 0
    let t = Math.imul(estado ^ (estado >>> 15), 1 | estado)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
}
