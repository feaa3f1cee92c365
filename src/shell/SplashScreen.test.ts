/*
 * Uses fake timers to check both ways of leaving the splash: its length, its single removal and
 * which services are called.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { SplashScreenState } from './SplashScreen'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

// After the title come the welcome-screen flag, the exit time in ms, and the expected calls of
// fotografar and aposSaida.
it.each([
  ['lets the instrument come forward', false, 1300, 1, 1],
  ['only fades when the welcome screen follows', true, 800, 0, 0],
])('%s, once, and goes', (_, isTelaBoasVindas, duracao, fotos, depois) => {
  const servicos = { removerSplashScreen: vi.fn(), fotografar: vi.fn(() => null), aposSaida: vi.fn() }
  const splash = new SplashScreenState(servicos)
  splash.animarSair(isTelaBoasVindas)
  // The repeated call must not start further timers or take another picture.
  splash.animarSair(isTelaBoasVindas)
  expect([splash.vnIsSaindo.value, splash.duracaoSaida]).toEqual([true, duracao])
  vi.advanceTimersByTime(duracao - 1)
  expect(servicos.removerSplashScreen).not.toHaveBeenCalled()
  // From 1299 or 799 ms this leads to 4299 or 3799, past both the removal and the 3000 ms wait for
  // aposSaida.
  vi.advanceTimersByTime(3000)
  expect([servicos.removerSplashScreen, servicos.fotografar, servicos.aposSaida].map(f => f.mock.calls.length)).toEqual([1, fotos, depois])
})
