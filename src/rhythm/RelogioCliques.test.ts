/*
 * Checks the click clock with fake timers: the clicks stay on their beats over minutes, and a
 * clock stopped from within a click falls silent. Time is read from `performance.now`, which must
 * advance together with the faked timers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { RelogioCliques } from './RelogioCliques'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function montar() {
  const cliques: (readonly [n: number, em: number])[] = []
  const agora = () => performance.now() / 1000
  const relogio = new RelogioCliques(agora, n => cliques.push([n, agora()]))
  return { cliques, relogio, inicio: agora() }
}

test('every click is handed out on its beat, after minutes too', () => {
  const { cliques, relogio, inicio } = montar()
  const intervalo = 60 / 97
  relogio.iniciar(inicio + 0.03, intervalo)
  vi.advanceTimersByTime(180_000)
  // 179.97 s hold 290 whole intervals, and click 0 adds one: 291.
  expect(cliques).toHaveLength(Math.floor((180 - 0.03) / intervalo) + 1)
  cliques.forEach(([n, em], i) => {
    expect(n).toBe(i)
    expect(Math.abs(em - inicio - 0.03 - n * intervalo)).toBeLessThan(0.005)
  })
  relogio.parar()
  vi.advanceTimersByTime(5000)
  expect(vi.getTimerCount()).toBe(0)
})

test('who stops or restarts the clock from within a click hears no old one', () => {
  const { cliques, relogio, inicio } = montar()
  const ouvidos: number[] = []
  const outro = new RelogioCliques(
    () => performance.now() / 1000,
    n => {
      ouvidos.push(n)
      if (n === 2) outro.parar()
    },
  )
  // Starting ten seconds late makes several clicks due at the first wake-up, so the stop must
  // break off a running catch-up.
  outro.iniciar(inicio - 10, 1)
  vi.advanceTimersByTime(3000)
  expect(ouvidos).toEqual([0, 1, 2])
  expect(cliques).toEqual([])
  relogio.parar()
})
