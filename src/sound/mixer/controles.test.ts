/*
 * Checks fader, knob and strip through their state classes alone, without rendering anything. Each
 * test records what the listeners hear and compares phases and values, where true begins a drag,
 * null is a step or a change by code, and false ends it. The fader is driven with a given height,
 * so no element has to be measured.
 */
import { describe, expect, it } from 'vitest'
import type { Fase } from './Fase'
import { KnobController } from './KnobController'
import { type OpcoesSliderVolumeMixer, SliderVolumeMixerState } from './SliderVolumeMixerState'
import { SlotEfeitosKnosESliderState } from './SlotEfeitosKnosESliderState'

/**
 * Height less cap leaves 100 pixels of travel, so one pixel is one hundredth of the way.
 */
const ALTURA = 116
const CAPA = 16

/**
 * A range of 0 to 2 starting at 1 puts the cap at 0.5. Five marks make six steps when snapping is
 * on.
 */
function fader(opcoes: Partial<OpcoesSliderVolumeMixer> = {}) {
  const ouvido: [Fase, number, number][] = []
  const state = new SliderVolumeMixerState({
    sizeThumb: { width: 36, height: CAPA },
    numMarcas: 5,
    valorMin: 0,
    valorMax: 2,
    valorInicial: 1,
    largura: 70,
    rotulo: '',
    onChanged: (fase, porc, valor) => {
      ouvido.push([fase, porc, valor])
      return null
    },
    ...opcoes,
  })
  const arrastar = (...deltas: number[]) => {
    state.calcListener(true, ALTURA)
    for (const deltaY of deltas) state.calcListener(null, ALTURA, { deltaY })
    state.calcListener(false, ALTURA)
    // Hands over the record and empties it, so a second drag would start from a clean one.
    return ouvido.splice(0)
  }
  return { state, arrastar }
}

describe('fader', () => {
  it('follows the finger and stops at both ends', () => {
    const { arrastar } = fader()
    // Upward movement is negative: −25 leads from 0.5 to 0.75, and −500 and 1000 are held at the
    // ends. Without snapping even a move of 0 is reported.
    expect(arrastar(-25, 0, -500, 1000)).toEqual([
      [true, 0.5, 1],
      [null, 0.75, 1.5],
      [null, 0.75, 1.5],
      [null, 1, 2],
      [null, 0, 0],
      [false, 0, 0],
    ])
  })

  it('with steps it tells only new ones, and small moves add up to the next', () => {
    const { arrastar, state } = fader({ usarSnapping: true })
    // A step is about 16.7 pixels and the next one takes over after half of that. Moves of 4 and 8
    // pixels stay on step 3 unheard; 12 pixels give 0.62, nearest to step 4. The end is told even
    // though the step is the same.
    expect(arrastar(-4, -4, -4).map(([fase, porc]) => [fase, Math.round(porc * 6)])).toEqual([
      [true, 3],
      [null, 4],
      [false, 4],
    ])
    expect(state.vnPorcThumb.value).toBeCloseTo(4 / 6)
  })

  it('a cap without any way to go keeps its value', () => {
    const { state } = fader()
    // Height equals cap, so the travel is 0; dividing by it would give NaN.
    state.calcListener(null, CAPA, { deltaY: 9 })
    expect(state.vnPorcThumb.value).toBe(0.5)
  })

  it('warns above its threshold, and an answer moves only the bars that it names', () => {
    // The start value 1 equals the threshold and doesn't warn. One pixel up gives 1.02, which
    // does. The answer 0.5 is a quarter of the range, and null leaves the right bar at 0.
    const { state, arrastar } = fader({ limiarAlerta: 1, onChanged: () => ({ esq: 0.5, dir: null }) })
    expect(state.isEmAlerta).toBe(false)
    arrastar(-1)
    expect([state.isEmAlerta, state.vnPorcBarraEsq.value, state.vnPorcBarraDir.value]).toEqual([true, 0.25, 0])
  })
})

it('a knob snaps near its centre and ignores values outside its range', () => {
  const ouvido: [Fase, number][] = []
  const knob = new KnobController({ valor: 0, min: 0, max: 99, snapCentro: { centro: 49.5, alcance: 4.95 } })
  knob.addListener((fase, valor) => ouvido.push([fase, valor]))
  // 53 lies 3.5 from the centre and snaps, 59.4 lies 9.9 away and stays. 100 and −1 leave no
  // entry.
  for (const valor of [53, 59.4, 100, -1]) knob.setValor(valor)
  expect(ouvido).toEqual([
    [null, 49.5],
    [null, 59.4],
  ])
})

describe('strip', () => {
  it.each([
    [0.08, 0],
    [0.2, 0.2],
    [-1, -1],
  ])('a pan of %d set by code reaches the owner once as %d', (pan, esperado) => {
    const ouvido: [Fase, number, number][] = []
    const slot = new SlotEfeitosKnosESliderState({
      tamFonteTitulo: 12,
      isTituloEmCima: true,
      largura: 150,
      exibirSlider: true,
      // Rounding removes the floating-point remainder of the way from pan to knob value and back.
      onAlterarVolumePan: (fase, volume, p) => ouvido.push([fase, volume, Number(p.toFixed(9))]),
    })
    // The volume is stored before the knob moves, so the single report from the knob already
    // carries 0.3.
    slot.setVolumePan(0.3, { pan })
    expect(ouvido).toEqual([[null, 0.3, esperado]])
  })

  it.each([
    [0.8, -1, 0.8, 0],
    [0.8, 0.5, 0.4, 0.8],
    [7, 0, 1, 1],
  ])('volume %d with pan %d shows %d and %d', (volume, panInicial, esq, dir) => {
    // Without volMinMax the levels stay within 0 to 1, which is why a volume of 7 shows as 1 on
    // both sides.
    const slot = new SlotEfeitosKnosESliderState({ tamFonteTitulo: 12, isTituloEmCima: true, largura: 150, exibirSlider: true, panInicial })
    expect(slot.onVolume(null, 0, volume)).toEqual({ esq, dir })
  })
})
