/*
 * Drives three kinds of timer on a fake clock, so minutes pass instantly and limits are checked to
 * the millisecond. Timers with a `completer` are judged by how its future settles, the callback
 * timer by the letters its callbacks push.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { DelayedTimer } from './DelayedTimer'
import { PostDelayedTimer } from './PostDelayedTimer'
import { TimerVK } from './TimerVK'

// Must come before a test builds its timer: a real timeout would ignore the advances below.
beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it('a paused delay keeps what was left of it', async () => {
  const timer = new PostDelayedTimer(1000)
  const fim = vi.fn()
  timer.completer.future.then(fim)
  await vi.advanceTimersByTimeAsync(300)
  timer.pausar()
  // Pausing twice must not subtract time twice: 300 of 1000 ms have run, so 699 more stay silent
  // and one more ends it.
  timer.pausar()
  await vi.advanceTimersByTimeAsync(5000)
  timer.resume()
  await vi.advanceTimersByTimeAsync(699)
  expect(fim).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1)
  expect(fim).toHaveBeenCalledOnce()
})

it('a cancelled delay ends normally or fails with −1, once', async () => {
  const normal = new PostDelayedTimer(1000)
  normal.cancel()
  // The future has already resolved, so this request to fail changes nothing.
  normal.cancel({ dispararCompleter: false })
  await expect(normal.completer.future).resolves.toBeUndefined()
  const calado = new PostDelayedTimer(1000)
  calado.cancel({ dispararCompleter: false })
  await expect(calado.completer.future).rejects.toBe(-1)
  const demo = new DelayedTimer(1000)
  demo.cancel()
  demo.cancel()
  await expect(demo.completer.future).rejects.toBe(-1)
})

it('a paused timer that was cancelled stays finished', async () => {
  const timer = new PostDelayedTimer(1000)
  timer.pausar()
  timer.cancel()
  timer.resume()
  expect(vi.getTimerCount()).toBe(0)
})

it('the timer with a callback pauses, resumes and can be armed again from its callback', () => {
  const vezes: string[] = []
  const timer = new TimerVK(60_000)
  timer.iniciar(() => {
    vezes.push('a')
    expect(timer.isRunning).toBe(false)
    timer.iniciar(() => vezes.push('c'), { iniciarPausado: true })
  })
  // Ignored while the first callback waits, so 'b' never appears. 40,000 + 19,999 ms is one short
  // of the minute.
  timer.iniciar(() => vezes.push('b'))
  vi.advanceTimersByTime(40_000)
  timer.pausar()
  vi.advanceTimersByTime(100_000)
  timer.resumir()
  vi.advanceTimersByTime(19_999)
  expect(vezes).toEqual([])
  // 'a' fires, but 'c' was armed paused and needs its own `resumir` and a full minute.
  vi.advanceTimersByTime(200_000)
  expect(vezes).toEqual(['a'])
  timer.resumir()
  vi.advanceTimersByTime(60_000)
  expect(vezes).toEqual(['a', 'c'])
})
