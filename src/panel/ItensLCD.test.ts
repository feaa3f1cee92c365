/*
 * Checks the two pure functions behind the display, without drawing anything: how a rhythm's name
 * is shortened, and which instrument fields a play mode yields.
 */
import { describe, expect, it } from 'vitest'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { Registro } from '../sound/Registro'
import { celulasInstrumentos } from './ItemLCDInstrumento'
import { encurtarNomeRitmo } from './ItemLCDRitmo'

describe('the display', () => {
  // Covers a final number in a short and a long name, a cut after the first number, a long name
  // with no digit, and one of 18 characters, just under the limit.
  it.each([
    ['Rock 1', 'Rock 1'],
    ['A very long name of a rhythm 12', 'A very long name of a rhythm 12'],
    ['Samba 2 with a long tail', 'Samba 2'],
    ['A long name without numbers', 'A long name without numbers'],
    ['Eighteen letters..', 'Eighteen letters..'],
  ])('shows the rhythm "%s" as "%s"', (nome, esperado) => expect(encurtarNomeRitmo(nome)).toBe(esperado))

  it.each([
    ['MODO_1_ROW_TECLAS', ['TECLADO+']],
    ['MODO_2_ROWS_TECLA_TECLA', ['TECLADO+', 'TECLADO_SECUNDARIO']],
    ['MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE', ['TECLADO_SECUNDARIO', 'TECLADO+']],
  ] as const)('%s: one field for each keyboard', (modo, esperado) => {
    // An empty object will do, since only its presence counts. The map is the same for all modes,
    // so the first case also proves that a stored secondary instrument is ignored in one row.
    const registro = {} as Registro
    const atuais = new Map<RegiaoRegistro, Registro>([
      ['TECLADO', registro],
      ['TECLADO_CAMADA_2', registro],
      ['TECLADO_SECUNDARIO', registro],
    ])
    expect(celulasInstrumentos(modo, atuais).map(c => c.regiao + (c.camada ? '+' : ''))).toEqual(esperado)
  })
})
