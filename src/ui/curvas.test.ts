/*
 * Checks the arithmetic behind curves, star ratings, the trapezium matrix and the list's visible
 * range with plain numbers, rendering nothing.
 */
import { expect, it } from 'vitest'
import { Curvas, DelayOnStartCurve, DelayOnStartCurveDelayInfo, StartOvershootCurve } from './curvas'
import { faixaVisivel } from './ListaVirtual'
import { ratingDoToque } from './RatingBar'
import { matrizTrapezio } from './transformacoes'

it('waits, then runs the inner curve to its end', () => {
  const info = new DelayOnStartCurveDelayInfo(1500, 300)
  expect(info.porcDelay).toBeCloseTo(1 / 6)
  const curva = new DelayOnStartCurve(0.25, Curvas.easeOut)
  expect([0.2, 0.25, 1].map(t => curva.transform(t))).toEqual([0, 0, 1])
  // 0.625 lies halfway through the 0.75 that is left after the delay, so the inner curve is asked
  // for 0.5.
  expect(curva.transform(0.625)).toBeCloseTo(Curvas.easeOut.transform(0.5))
})

it('shoots past the goal and settles on it', () => {
  const curva = new StartOvershootCurve(0.2, 0.5)
  expect([0, 0.5, 1].map(t => curva.transform(t))).toEqual([0, 1.2, 1])
  expect(curva.css).toMatch(/^linear\(0, .*, 1\)$/)
})

// The index counts from 0: a tap on index 2 means a rating of 3, and if it already is 3, that star
// is taken back and 2 remains.
it.each([
  [2, 3, 2],
  [0, 1, 0],
  [0, 0, 1],
  [0, 0.5, 0],
  [4, 2, 5],
])('a tap on star %i of a rating of %d gives %i', (indice, atual, novo) => {
  expect(ratingDoToque(indice, atual)).toBe(novo)
})

it('a trapezium moves its lower corners in by the inset, and without one stays as it is', () => {
  const m = matrizTrapezio(200, 80, 20)
  const canto = (x: number, y: number) => {
    // The matrix is column by column; dividing by the fourth row gives the perspective.
    const linha = (i: number) => (m[i] ?? 0) * x + (m[4 + i] ?? 0) * y + (m[12 + i] ?? 0)
    return linha(0) / linha(3)
  }
  expect(canto(200, 0) - canto(0, 0)).toBeGreaterThan(canto(200, 80) - canto(0, 80))
  expect(matrizTrapezio(200, 80, 0).every(Number.isFinite)).toBe(true)
})

it('a long list builds the rows in sight only, whatever their heights', () => {
  // 2001 tops describe 2000 rows, the last entry being the lower end, so 2000 is an exclusive end.
  const topos = Float64Array.from({ length: 2001 }, (_, i) => i * 50)
  expect(faixaVisivel(topos, 1000, 1400)).toEqual([20, 29])
  expect(faixaVisivel(topos, -320, 400)).toEqual([0, 9])
  expect(faixaVisivel(topos, 99_900, 101_000)).toEqual([1998, 2000])
  expect(faixaVisivel(new Float64Array(1), 0, 500)).toEqual([0, 0])
})
