/*
 * Checks that facts written into file names come back unchanged, and that an instrument preset
 * survives its trip through JSON. The name tests mostly write with one function and read with its
 * counterpart, so both sides have to change together.
 */
import { expect, test } from 'vitest'
import { ArquivoPresetInstrumento } from './ArquivoPresetInstrumento'
import {
  codificarNomeUI,
  gerarSufixNomeArquivoPresetInstrumentos,
  gerarSufixNomeArquivoSom,
  parseMetadados,
  parseSufixNomeArquivoPresetsInstrumentos,
  parseSufixNomeArquivoSom,
} from './metadadosArquivos'

// The ending .mid goes only at the very end, so "a.mid.b" stays whole. "A$B$,d-10" has no duration
// because just the part between the first two "$" is read.
test.each([
  ['Waltz$,d-5000000', 'Waltz', 5_000_000],
  ['Waltz$,d-5000000.mid', 'Waltz', 5_000_000],
  ['a.mid.b', 'a.mid.b', null],
  ['Waltz', 'Waltz', null],
  ['A$B$,d-10', 'A', null],
  ['A$,d-x', 'A', null],
])('the recording "%s" is called "%s"', (arquivo, nomeUI, duracao) => {
  expect(parseSufixNomeArquivoSom(arquivo)).toEqual({ nomeUI, duracao })
})

test('pairs that are no pairs are left out, a later one replaces an earlier one', () => {
  // x-2-3 has a third piece and y has no value, so both drop out; d-2 overwrites d-1.
  expect([...parseMetadados('A$,d-1,x-2-3,,y,d-2')]).toEqual([
    ['nomeUI', 'A'],
    ['d', '2'],
  ])
})

// "%24" is stored as "%2524" and decoded in a single pass, which gives "%24" again and not "$".
test.each(['Piano+Fantasia', 'E-Piano, "best" (1)', 'a/b\\c', '$', 'US$ 100%', '%24', '%25%24$', '100%2$', '%%2545', ''])(
  'a player may call it "%s"',
  nome => {
    const banks = ['grand_piano_1', 'fantasia_pad_1']
    expect(parseSufixNomeArquivoPresetsInstrumentos(gerarSufixNomeArquivoPresetInstrumentos(nome, banks))).toEqual({
      nomeUI: nome,
      lBancosSom: banks,
    })
    expect(parseSufixNomeArquivoSom(gerarSufixNomeArquivoSom(nome, 7))).toEqual({ nomeUI: nome, duracao: 7 })
    // A name without "$" or "%2" must be stored exactly as typed.
    if (!/\$|%2/.test(nome)) expect(codificarNomeUI(nome)).toBe(nome)
  },
)

const entrada = { regiao: 'TECLADO', idBancoSom: 'grand_piano_1', volume: 1, pan: 0 }

test('a preset is read as it was written; whole numbers are numbers', () => {
  // Comparing the text also fixes the order of the keys.
  const texto = JSON.stringify({ lPresets: [entrada, { ...entrada, regiao: 'TECLADO_CAMADA_2', volume: 0.6 }] })
  expect(ArquivoPresetInstrumento.fromJson(JSON.parse(texto)).toString()).toBe(texto)
})

test.each([null, {}, { lPresets: [{ ...entrada, regiao: 'PEDAL' }] }, { lPresets: [{ ...entrada, pan: '0' }] }, { lPresets: [null] }])(
  'what is no preset is refused: %j',
  json => {
    expect(() => ArquivoPresetInstrumento.fromJson(json)).toThrow()
  },
)
