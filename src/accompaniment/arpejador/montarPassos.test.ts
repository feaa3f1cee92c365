/*
 * Checks the order of steps for each direction and the length in milliseconds of each note figure.
 * The cases cover unsorted, single, overlapping and missing keys.
 */
import { expect, test } from 'vitest'
import { criarSorteio } from '../../foundation/sorteio'
import { Arpejador } from './Arpejador'
import { FIGURAS_DURACAO_NOTA } from './FiguraDuracaoNota'
import { montarPassos } from './montarPassos'

/**
 * Key numbers count semitones, so adding 12 gives the same note an octave higher.
 */
const [C, E, G] = [-20, -16, -13]

// Duplicates stay: C and C + 12 over two octaves play C + 12 twice. Going up and down also repeats
// both turning points.
test.each([
  ['PARA_CIMA', [E, C], 2, [C, E, C + 12, E + 12]],
  ['PARA_BAIXO', [C, E, G], 1, [G, E, C]],
  ['PARA_CIMA_E_PARA_BAIXO', [C, E, G], 1, [C, E, G, G, E, C]],
  ['PARA_CIMA_E_PARA_BAIXO', [C], 1, [C, C]],
  ['COMO_TOCADAS', [G, C], 2, [G, G + 12, C, C + 12]],
  ['PARA_CIMA', [C, C + 12], 2, [C, C + 12, C + 12, C + 24]],
  ['ALEATORIO', [], 3, []],
] as const)('%s of %j over %i octaves', (direcao, teclas, oitavas, passos) => {
  expect(montarPassos(teclas, direcao, oitavas)).toEqual(passos)
})

test('a drawn order is five rounds long and uses only held notes', () => {
  const passos = montarPassos([C, E, G], 'ALEATORIO', 2, criarSorteio(3))
  // Three keys over two octaves make 6 notes, and 5 rounds of 6 make 30 steps.
  expect(passos).toHaveLength(30)
  expect(new Set(passos)).toEqual(new Set([C, E, G, C + 12, E + 12, G + 12]))
})

// A beat at 120 lasts 60000 / 120 = 500 ms. Its eighth, 62.5, is expected as 63, so lengths are
// whole milliseconds.
test.each([
  [120, [500, 250, 125, 63, 750, 375, 188, 94, 333, 167, 83]],
  [85, [706, 353, 176, 88, 1059, 529, 265, 132, 471, 235, 118]],
])('lengths of the figures at %i beats a minute', (bpm, duracoes) => {
  expect(FIGURAS_DURACAO_NOTA.map(figura => Arpejador.calcDuracaoMsByFigura(bpm, figura))).toEqual(duracoes)
})
