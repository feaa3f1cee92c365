/*
 * Drives the picker's state class directly, without a DOM. Fake timers let repeated steps and
 * delayed ends happen only when a test moves the clock. The helper plays the owner: it writes each
 * reported number back into the props, because the state counts on from there.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type NumberPickerVKProps, NumberPickerVKWidgetState } from './NumberPickerVK'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** An owner that keeps the number, as every owner does. */
function picker(opcoes: Partial<NumberPickerVKProps> = {}) {
  const fim = vi.fn()
  const state = new NumberPickerVKWidgetState({
    value: 100,
    min: 40,
    max: 240,
    width: 90,
    height: 45,
    pixelsPorUnidade: 50,
    onFimMovimento: fim,
    onChanged: value => {
      state.widget = { ...state.widget, value }
    },
    ...opcoes,
  })
  return { state, fim, valor: () => state.widget.value }
}

const arrastar = (state: NumberPickerVKWidgetState, ...movimentos: number[]) => {
  state.onDragStart()
  // Movement goes in one pixel at a time, since one update yields at most one step however long it
  // is.
  for (const total of movimentos) for (let i = 0; i < Math.abs(total); i++) state.onDragUpdate(Math.sign(total))
  state.onDragEnd()
}

// A step needs more than 50 pixels: the first comes at pixel 51, the second at 101. After 60 to
// the right 10 are left over, so 60 back reach only −50, and the 61st pixel steps down.
it.each([
  ['right 120', [120], 102],
  ['right 60, back 60: the way back is not long enough', [60, -60], 101],
  ['right 60, back 61', [60, -61], 100],
])('a slow drag steps once per fifty pixels: %s', (_, movimentos, esperado) => {
  const { state, fim, valor } = picker()
  arrastar(state, ...movimentos)
  expect(valor()).toBe(esperado)
  expect(fim).toHaveBeenCalledTimes(1)
})

it('a held half steps every 90 ms until the finger lifts, and the owner hears of the end', () => {
  const { state, fim, valor } = picker()
  state.onLongPressStart(80)
  // 460 ms hold five ticks, the last at 450.
  vi.advanceTimersByTime(90 * 5 + 10)
  expect(valor()).toBe(105)
  state.onLongPressEnd()
  vi.advanceTimersByTime(500)
  expect(valor()).toBe(105)
  expect(fim).toHaveBeenCalledTimes(1)
})

it('a held press that wanders off goes on as a drag', () => {
  const { state, valor } = picker({ pixelsPorUnidade: 3 })
  state.onLongPressStart(80)
  vi.advanceTimersByTime(90)
  // From 80 to 49 is 31 pixels, just past the limit of 30. The repeat stops at 101, and the move
  // itself takes one step down to 100.
  state.onLongPressMove(49)
  vi.advanceTimersByTime(900)
  expect(valor()).toBe(100)
})

it('a burst of taps ends once, half a second after the last; a drag at once', () => {
  const { state, fim, valor } = picker({ isDelayMode: true })
  for (let i = 0; i < 3; i++) {
    state.onTapSeta(1)
    vi.advanceTimersByTime(200)
  }
  expect(valor()).toBe(103)
  expect(fim).not.toHaveBeenCalled()
  // The last tap was 200 ms ago, so these 300 complete the half second.
  vi.advanceTimersByTime(300)
  expect(fim).toHaveBeenCalledTimes(1)
  // Ten pixels change no number, yet the end of the drag is told, through a timer of 0 ms.
  arrastar(state, 10)
  vi.advanceTimersByTime(0)
  expect(fim).toHaveBeenCalledTimes(2)
})

it('stays within its range, and still when it is locked', () => {
  const { state, fim, valor } = picker({ value: 240 })
  state.onTapSeta(1)
  expect(valor()).toBe(240)
  expect(fim).toHaveBeenCalledTimes(1)
  state.onDragStart()
  state.isGestoBloqueado = true
  // The drag began before the lock, so its end is still owed to the owner; the locked drag below
  // adds no other.
  state.cancelarGesto()
  expect(fim).toHaveBeenCalledTimes(2)
  arrastar(state, -200)
  expect(valor()).toBe(240)
})
