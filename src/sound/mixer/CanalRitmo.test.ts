/*
 * Runs CanalRitmo through ritmoDosLoops against a fake set of loops that logs what it is told. The
 * log shows the order of starting, stopping and saving.
 */
import { signal } from '@preact/signals'
import { expect, it } from 'vitest'
import { CanalRitmo } from './CanalRitmo'
import { ritmoDosLoops } from './RitmoDoMixer'

function cena(isTocando: boolean) {
  const feito: string[] = []
  const vnIsExecutando = signal(isTocando)
  const loops = {
    looperRitmos: { vnIsExecutando, vnVolume: signal(1), vnPan: signal(0) },
    vnMapLoops: signal(new Map([['padrao', 'padrao']])),
    loopAtual: 'samba',
    // Logs the loop chosen at the moment of the call, which reveals that the example plays
    // "padrao" although "samba" is selected.
    iniciarLoop(isIniciar: boolean) {
      feito.push(`${isIniciar ? 'start' : 'stop'} ${this.loopAtual}`)
      vnIsExecutando.value = isIniciar
    },
    setVolume: (volume: number, { pan, salvarPrefs }: { pan: number; salvarPrefs: boolean }) =>
      void feito.push(`${volume}/${pan}${salvarPrefs ? ' saved' : ''}`),
  }
  const canal = new CanalRitmo(ritmoDosLoops(loops, 'padrao'), { id: 'LOOPS', titulo: [], volMax: 1, limiarAlerta: 0.9, volumePadrao: 1 })
  return { canal, loops, feito }
}

const arrastar = (canal: CanalRitmo) => {
  // One whole drag: true begins it, null is a move, false ends it.
  for (const fase of [true, null, false]) canal.onAlterar(fase, { volume: 0.4, pan: 0 })
}

it('an example sounds while the fader moves, and the chosen loop is back afterwards', () => {
  const { canal, loops, feito } = cena(false)
  // The second round proves that the first left no state behind.
  for (const _vez of [1, 2]) {
    arrastar(canal)
    // The example stops before the final volume is saved.
    expect(feito.splice(0)).toEqual(['start padrao', '0.4/0', 'stop padrao', '0.4/0 saved'])
    expect(loops.loopAtual).toBe('samba')
  }
})

it('what plays already goes on', () => {
  const { canal, feito } = cena(true)
  arrastar(canal)
  expect(feito).toEqual(['0.4/0', '0.4/0 saved'])
})
