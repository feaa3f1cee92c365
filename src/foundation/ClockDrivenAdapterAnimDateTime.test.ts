/*
 * Drives the adapter with a hand-moved clock and a single held frame callback, so that progress,
 * pauses and checkpoints come out exactly.
 */
import { expect, it } from 'vitest'
import { ClockDrivenAdapterAnimDateTime } from './ClockDrivenAdapterAnimDateTime'

const S = 1_000_000

/** A clock and frames that the test moves by hand. */
function palco(alvo: number) {
  let agora = 100 * S
  let quadro: (() => void) | null = null
  const fins: number[] = []
  const adapter = new ClockDrivenAdapterAnimDateTime(
    t => fins.push(t),
    agora + alvo,
    callback => {
      quadro = callback
      return () => {
        quadro = null
      }
    },
    () => agora,
  )
  // Moves the clock first and then gives one frame, so a long step acts like dropped frames.
  const passar = (us: number) => {
    agora += us
    quadro?.()
  }
  return { adapter, passar, fins, temQuadros: () => quadro !== null }
}

it('meets the target by the clock, whatever frames came', () => {
  const { adapter, passar, fins, temQuadros } = palco(2 * S)
  passar(1 * S)
  expect(adapter.value).toBeCloseTo(0.5)
  passar(5 * S)
  // Six seconds have passed for a target two away: progress stops at 1, and the end reports the
  // planned 102 s, not the late 106 s.
  expect([adapter.value, fins, temQuadros()]).toEqual([1, [102 * S], false])
})

it('a pause moves the target by its own length', () => {
  const { adapter, passar, fins } = palco(2 * S)
  passar(S / 2)
  adapter.pause()
  // A second pause must change nothing, or the elapsed half second would count twice.
  adapter.pause()
  passar(3 * S)
  expect([adapter.getTargetTime(), adapter.value]).toEqual([102 * S, 0.25])
  adapter.resume()
  // The three paused seconds move the target from 102 s to 105 s.
  expect(adapter.getTargetTime()).toBe(105 * S)
  passar(S / 2)
  expect(adapter.value).toBe(0.5)
  passar(S)
  expect(fins).toEqual([105 * S])
})

it('fires checkpoints once, the last added first, and may be paused by one', () => {
  const { adapter, passar, fins } = palco(2 * S)
  const ordem: string[] = []
  adapter.addCheckpointCallbackFromDateTime(100 * S, () => ordem.push('primeiro'))
  adapter.addCheckpointCallbackFromDateTime(100 * S, () => ordem.push('segundo'))
  adapter.addCheckpointCallbackFromDateTime(102 * S, () => {
    ordem.push('linha')
    adapter.pause()
  })
  adapter.addCheckpointCallbackFromDateTime(103 * S, () => ordem.push('nunca'))
  passar(1)
  passar(3 * S)
  // The checkpoint at 102 s pauses within the last frame, which holds back the end until after
  // resume.
  expect([ordem, fins]).toEqual([['segundo', 'primeiro', 'linha'], []])
  adapter.resume()
  passar(1)
  expect([ordem.length, fins.length]).toEqual([3, 1])
})
