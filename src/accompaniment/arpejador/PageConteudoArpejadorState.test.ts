/*
 * Drives an arpeggiator page against a test keyboard whose factory builds real `Arpejador`
 * objects, then compares the running parameters with the stored ones. Settings are chosen while
 * nothing runs, so starting has to carry them over. The stored settings are shared state, which is
 * why they are set up anew in memory before each test.
 */
import { signal } from '@preact/signals'
import { beforeEach, expect, test } from 'vitest'
import { GerenciadorPreferences } from '../../foundation/GerenciadorPreferences'
import { criarTecladoDeTeste } from '../../keyboard/ajudaTestes'
import { ArmazemPreferencias } from '../../platform/ArmazemPreferencias'
import { Arpejador } from './Arpejador'
import { PageConteudoArpejadorState } from './PageConteudoArpejadorState'

beforeEach(async () => {
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())
})

function abrir(isPermitidoSalvarPref: boolean) {
  const { teclado } = criarTecladoDeTeste()
  // The keyboard gets its arpeggiator from this factory, so switching it on yields an `Arpejador`
  // that the page recognises with `instanceof`.
  teclado.ambiente.criarArpejador = t => new Arpejador(t, signal(120))
  return { teclado, pagina: new PageConteudoArpejadorState(teclado, isPermitidoSalvarPref) }
}

test.each([true, false])('runs with what the page shows, and keeps it for the next start: %s', isSalvar => {
  const { teclado, pagina } = abrir(isSalvar)
  // Read before the first setter, because with saving off the stored settings must still equal
  // these at the end.
  const padrao = Arpejador.carregarParamsPrefs()
  const escolhido = { figura: 'fusa', direcao: 'COMO_TOCADAS', numOitavas: 4, realcarNotas: false, travarNotas: true } as const
  pagina.setDirecao(escolhido.direcao)
  pagina.setFigura(escolhido.figura)
  // The octave count takes two steps: the signal is written first, then `fixarNumOitavas` reads it
  // from there.
  pagina.vnIntervaloOitava.value = escolhido.numOitavas
  pagina.fixarNumOitavas()
  pagina.setRealcar(escolhido.realcarNotas)
  pagina.setTravar(escolhido.travarNotas)
  pagina.setExecutando(true)
  expect((teclado.vnArpejador.peek() as Arpejador).params).toEqual(escolhido)
  expect(Arpejador.carregarParamsPrefs()).toEqual(isSalvar ? escolhido : padrao)
  pagina.setExecutando(false)
  expect(teclado.vnArpejador.peek()).toBeNull()
})

test('forgets its settings, and reads a name that nobody knows as the usual one', async () => {
  await Arpejador.salvarPrefDirecao('PARA_BAIXO')
  // Written as a raw string, past the typed setter. The unknown figure falls back to `semiminima`
  // while the valid direction beside it survives.
  await GerenciadorPreferences.prefs?.setString('KEY_PREF_ARPEJADOR_FIGURA_NOTA_VELOCIDADE', 'breve')
  expect(Arpejador.carregarParamsPrefs()).toMatchObject({ direcao: 'PARA_BAIXO', figura: 'semiminima' })
  await Arpejador.deletarTodasPrefs()
  expect(Arpejador.carregarParamsPrefs().direcao).toBe('PARA_CIMA')
})
