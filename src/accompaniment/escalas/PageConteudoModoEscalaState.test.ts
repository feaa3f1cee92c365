/*
 * Checks that a choice on the wheels reaches the keyboard, can be read back by a page opened
 * later, and decides which keys sound. The keyboard's `vnModoEscala` is the link between pages: it
 * holds scale, tonality and positions, or null.
 */
import { expect, test } from 'vitest'
import { criarTecladoDeTeste, Dedos } from '../../keyboard/ajudaTestes'
import { PageConteudoModoEscalaState, TONALIDADES } from './PageConteudoModoEscalaState'
import { TIPOS_ESCALA, type TipoEscala } from './TipoEscala'

/**
 * Row 0 means no scale, so each scale's row is its index plus 1.
 */
const linha = (escala: TipoEscala) => TIPOS_ESCALA.indexOf(escala) + 1

// Positions are semitones above C, starting at the tonic and wrapping at 12: A is 9, and its minor
// third is 9 + 3 = 12, so 0.
test.each([
  ['PENTATONICA_MENOR', 'A', [9, 0, 2, 4, 7]],
  ['MAIOR_NATURAL', 'C', [0, 2, 4, 5, 7, 9, 11]],
  ['BLUES_MENOR', 'B', [11, 2, 4, 5, 6, 9]],
] as const)('%s on %s', (escala, tonalidade, posicoes) => {
  const { teclado } = criarTecladoDeTeste()
  new PageConteudoModoEscalaState(teclado).onEscalaNotaChanged(linha(escala), TONALIDADES.indexOf(tonalidade))
  expect(teclado.vnModoEscala.peek()).toEqual([escala, tonalidade, posicoes])
  const reaberta = new PageConteudoModoEscalaState(teclado)
  expect([reaberta.linhaEscala, reaberta.linhaTonalidade]).toEqual([linha(escala), TONALIDADES.indexOf(tonalidade)])
})

test('only the notes of the scale answer a finger; without a scale all do, whatever the tonality', () => {
  const { teclado, som } = criarTecladoDeTeste()
  teclado.setX(-1600)
  const dedos = new Dedos(teclado)
  const pagina = new PageConteudoModoEscalaState(teclado)
  const tocar = () => {
    som.chamadas.length = 0
    // C, D, E, F and G. The major pentatonic on C lacks F, so key -15 stays silent and `+30` is
    // missing from the expected calls.
    for (const numero of [-20, -18, -16, -15, -13]) {
      dedos.descer(1, numero)
      dedos.subir(1)
    }
    return som.chamadas.filter(c => c.startsWith('+'))
  }
  pagina.onEscalaNotaChanged(linha('PENTATONICA_MAIOR'), 0)
  expect(tocar()).toEqual(['+25', '+27', '+29', '+32'])
  // Row 0 switches the scale off even though the tonality row is 7, and all five keys sound again.
  pagina.onEscalaNotaChanged(0, 7)
  expect(teclado.vnModoEscala.peek()).toBeNull()
  expect(tocar()).toHaveLength(5)
})
