/*
 * Checks the text tables from the first forbidden read to a change of language. `Strings` is
 * shared and already filled, so the too-early case makes an empty table of its own, and English
 * and the phone class are put back after each test.
 */
import { effect } from '@preact/signals'
import { afterEach, expect, it } from 'vitest'
import { vnClasseTela } from '../foundation/vnTamanhoTela'
import { carregarTextos } from './carregarTextos'
import { Strings } from './Strings'
import { criarTabelaTextos, preencherTabela } from './TabelaTextos'

afterEach(async () => {
  vnClasseTela.value = 0
  await carregarTextos('EN')
})

it('says so when a text is read too early', () => {
  const tabela = criarTabelaTextos<'labelSair'>()
  expect(() => tabela.labelSair).toThrow(/labelSair/)
  preencherTabela(tabela, { labelSair: 'Exit' })
  expect(tabela.labelSair).toBe('Exit')
})

it('shows the longer wording as soon as the window is wide enough', () => {
  const lidos: string[] = []
  const parar = effect(() => {
    // Reading the text inside the effect subscribes it to the screen class. Class 3 still gives
    // 'Keyboard', class 4 gives 'Keyboard Body'.
    lidos.push(Strings.labelEditarCorpoTecladoDialogTemas)
  })
  vnClasseTela.value = 3
  vnClasseTela.value = 4
  parar()
  expect(lidos.at(0)).toBe('Keyboard')
  expect(lidos.at(-1)).toBe('Keyboard Body')
})

it('reads another language after it was loaded', async () => {
  await carregarTextos('PT')
  expect(Strings.btnCancelarGeral).toBe('Cancelar')
  await carregarTextos('HI')
  expect(Strings.btnCancelarGeral).toBe('रद्द करें')
})
