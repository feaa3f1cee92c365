/*
 * Checks that choices made through the dialog state reach two keyboards and outlive them. abrir
 * builds the state over a main and a second keyboard; the tests then compare both with a third
 * one, built from the same ambiente after the choices, which stands for the next start.
 */
import { signal } from '@preact/signals'
import { beforeEach, expect, test } from 'vitest'
import { GerenciadorPreferences } from '../../foundation/GerenciadorPreferences'
import { criarTecladoDeTeste } from '../../keyboard/ajudaTestes'
import { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import type { TipoNotacao } from '../../keyboard/TipoNotacao'
import { ArmazemPreferencias } from '../../platform/ArmazemPreferencias'
import type { RegistroDialogs } from '../../ui/RegistroDialogs'
import { DialogExibirNotasState, type LayoutDosNomes } from './DialogExibirNotasState'

// The store is reached through GerenciadorPreferences itself, so it is set up anew before each
// test and ahead of abrir.
beforeEach(async () => {
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())
})

function abrir() {
  const { teclado, ambiente, vnModoPlay } = criarTecladoDeTeste()
  // Set before vnTecladoSecundario is read below, where the cast leaves no room for null.
  vnModoPlay.value = 'MODO_2_ROWS_TECLA_TECLA'
  const ocultos = new Set<object>()
  const layout: LayoutDosNomes = {
    vnEstiloLabelExibirNotas: signal('SOMENTE_TEXTO_MONO'),
    vnFontFamilyEstiloLabelExibirNotas: signal(''),
    vnTipoRotacaoNotas: signal('DESLIGADO'),
    setAparenciaExibirNotas: () => {},
    setRotacionarNotas: () => {},
    ocultarBalaoNota: dono => ocultos.add(dono),
  }
  const state = new DialogExibirNotasState({ dialogs: {} as RegistroDialogs, layout, teclado, getAncora: () => null }, {})
  const secundario = teclado.vnTecladoSecundario.peek() as TecladoPianoState
  return { state, teclado, secundario, ocultos, novoTeclado: () => new TecladoPianoState(ambiente) }
}

// The choice gives the base, while the current notation decides whether just octave starts are
// named: C_INICIO_OITAVA, then DO, gives DO_INICIO_OITAVA. A1B2C3 counts as such a notation too.
test.each<[atual: TipoNotacao, escolhida: TipoNotacao, nova: TipoNotacao]>([
  ['C', 'DO', 'DO'],
  ['C_INICIO_OITAVA', 'DO', 'DO_INICIO_OITAVA'],
  ['A1B2C3', 'SA', 'SA_INICIO_OITAVA'],
])('%s, then %s: both keyboards write %s, also at the next start', (atual, escolhida, nova) => {
  const { state, teclado, secundario, novoTeclado } = abrir()
  teclado.tipoNotacao = atual
  state.escolherNotacao(escolhida)
  expect([teclado.tipoNotacao, secundario.tipoNotacao, novoTeclado().tipoNotacao]).toEqual([nova, nova, nova])
})

test('every other choice reaches both keyboards and the next start', () => {
  const { state, teclado, secundario, ocultos, novoTeclado } = abrir()
  state.setExibirNotas(false)
  state.setExibirOitavas(true)
  state.setExibirBaloes(true)
  state.setExibirNotasTeclasPretas(true)
  // Rounds to step 2. This changes the keyboards alone; the new keyboard sees it because
  // salvarTamanho follows.
  state.setTamanho(1.6)
  state.salvarTamanho()
  for (const t of [teclado, secundario, novoTeclado()])
    expect([
      t.vnExibirNotas.peek(),
      t.exibirOitavaNotas,
      t.exibirBaloesBotoesPress,
      t.exibirNotasTeclasPretas,
      t.idxFontScaleExibirNotas,
    ]).toEqual([false, true, true, true, 2])
  // Changing the balloon setting hides the balloon of each key, 96 on either keyboard; the set
  // would be smaller if they shared a button.
  expect(ocultos.size).toBe(2 * 96)
})
