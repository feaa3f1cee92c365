/*
 * Exercises the pedal's state without a view, using a plain signal in place of the audio. Each
 * test drives the press, move and release calls by hand and compares the sustain flag together
 * with the thumb's place.
 */
import { signal } from '@preact/signals'
import { describe, expect, it } from 'vitest'
import { BtnPCPedalSustainState } from './BtnPCPedalSustain'

/**
 * The setter writes the very signal the pedal watches, so its own changes come back to it through
 * the effect.
 */
function criar(isAtivo = false) {
  const vnIsPedalAtivo = signal(isAtivo)
  const pedal = new BtnPCPedalSustainState({
    vnIsPedalAtivo,
    setPedalIsAtivo: ativo => {
      vnIsPedalAtivo.value = ativo
    },
  })
  const parar = pedal.iniciar()
  return { pedal, parar, vnIsPedalAtivo, estado: () => [vnIsPedalAtivo.value, pedal.vnCurso.value] }
}

describe('the sustain pedal', () => {
  // Moves add up and are clamped to 0..1: 0.3 + 0.15 = 0.45 lets go, 3 counts as 1, and 1 - 0.7 =
  // 0.3 lets go.
  it.each([
    ['a tap', [], false],
    ['a drag that ends above half way', [0.3, 0.15], false],
    ['a drag to exactly half way', [0.5], true],
    ['a drag beyond the lower end', [3], true],
    ['a drag down and up again', [1, -0.7], false],
  ])('%s sustains while the finger is there', (_, movimentos, ficaPreso) => {
    const { pedal, estado } = criar()
    pedal.segurar()
    expect(estado()).toEqual([true, 0])
    for (const m of movimentos) pedal.mover(m)
    pedal.soltar()
    expect(estado()).toEqual([ficaPreso, ficaPreso ? 1 : 0])
  })

  it('a latched pedal stays down when touched and comes up when dragged up', () => {
    const { pedal, estado } = criar(true)
    expect(estado()).toEqual([true, 1])
    pedal.segurar()
    pedal.soltar()
    expect(estado()).toEqual([true, 1])
    // From 1, a move of -0.8 leaves 0.2, under the half that latches.
    pedal.segurar()
    pedal.mover(-0.8)
    pedal.soltar()
    expect(estado()).toEqual([false, 0])
  })

  it('a pedal that vanishes under the finger lets go', () => {
    const { pedal, parar, estado } = criar()
    pedal.segurar()
    parar()
    expect(estado()).toEqual([false, 0])
  })

  it('shows what another device does to it', () => {
    const { pedal, vnIsPedalAtivo } = criar()
    vnIsPedalAtivo.value = true
    expect(pedal.vnCurso.value).toBe(1)
  })
})
