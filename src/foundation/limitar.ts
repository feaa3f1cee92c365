/** Holds a value in a range, by default from 0 to 1. The lower bound wins when the range is empty. */
export function limitar(v: number, min = 0, max = 1): number {
  return Math.max(min, Math.min(max, v))
}
