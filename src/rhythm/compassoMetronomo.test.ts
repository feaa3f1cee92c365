/*
 * Checks the arithmetic of the metronome's clicks without playing them. A bar's pattern and click
 * length are compared with values worked out by hand, then `medirVolta` is tried for each whole
 * tempo from 40 to 240 with up to twelve beats of up to four clicks. Last, `mixarVolta` gets a
 * tiny round whose samples can be read as digits.
 */
import { expect, test } from 'vitest'
import { duracaoClique, getTipoTempo, medirVolta, mixarVolta, type ParamsMetronomo } from './compassoMetronomo'

const params = (bpm: number, tempo: number, subdivisao: number): ParamsMetronomo => ({ tipoEfeito: 'Tom', bpm, tempo, subdivisao })

test.each([
  [params(120, 4, 1), '0111', 0.5],
  [params(100, 3, 2), '021212', 0.3],
  [params(70, 1, 4), '0222', 60 / 280],
])('%o clicks as %s', (p, tipos, duracao) => {
  // Two bars are asked for, so that the click after the last one must count as a first click
  // again.
  const n = tipos.length
  expect(Array.from({ length: 2 * n }, (_, i) => getTipoTempo(i, p)).join('')).toBe(tipos + tipos)
  expect(duracaoClique(p)).toBeCloseTo(duracao, 12)
})

test.each([44_100, 48_000])('at %i Hz no tempo runs away from the beat, and none needs a long buffer', taxa => {
  let [pior, maior] = [0, 0]
  for (let bpm = 40; bpm <= 240; bpm++)
    for (let tempo = 1; tempo <= 12; tempo++)
      for (let subdivisao = 1; subdivisao <= 4; subdivisao++) {
        const p = params(bpm, tempo, subdivisao)
        const { numCliques, quadros } = medirVolta(p, taxa, 1.6)
        expect(numCliques % (tempo * subdivisao)).toBe(0)
        // Rounding to whole frames may take up to half a frame off the minimum, hence the one
        // frame of leeway.
        expect(quadros).toBeGreaterThanOrEqual(1.6 * taxa - 1)
        const exatos = numCliques * duracaoClique(p) * taxa
        // The relative error times 300,000 ms is the drift after five minutes; the 2e-6 that
        // `medirVolta` accepts comes to 0.6 ms.
        pior = Math.max(pior, (Math.abs(quadros - exatos) / exatos) * 300_000)
        maior = Math.max(maior, quadros / taxa)
      }
  expect(pior).toBeLessThan(0.7) // ms after five minutes
  expect(maior).toBeLessThan(24)
})

test('a long click rings on into the next round, but not into the first', () => {
  const p = params(60, 2, 1)
  const sino = Float32Array.from({ length: 15 }, () => 1)
  // Ten frames a second: each click begins every ten frames and covers half of the next one.
  const dados = mixarVolta(p, [sino, sino, sino], { numCliques: 2, quadros: 20 })
  const linha = (de: number) => [...dados.subarray(de, de + 20)].join('')
  expect(linha(0)).toBe(`${'1'.repeat(10)}${'2'.repeat(5)}${'1'.repeat(5)}`)
  expect(linha(20)).toBe(`${'2'.repeat(5)}${'1'.repeat(5)}`.repeat(2))
})
