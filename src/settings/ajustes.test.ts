import { signal } from '@preact/signals'
import { beforeEach, describe, expect, it, test } from 'vitest'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { Preference } from '../foundation/Preference'
import { criarTecladoDeTeste } from '../keyboard/ajudaTestes'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import type { Registro } from '../sound/Registro'
import { TemaCoresRealces } from '../themes/TemaCoresRealces'
import { calcPosicaoDoValor, calcValorDaPosicao } from './AjusteDuracao'
import { separarCreditos } from './lerCreditos'
import { PageAudioConfigGeraisState } from './PageAudioConfigGeraisState'
import { PageGeralConfigGeraisState } from './PageGeralConfigGeraisState'
import type { ServicosAjustes } from './ServicosAjustes'
import { tecladosNaTela } from './superficies'

const FADE = [0, 5000] as const
const PEDAL = [800, 4000] as const

let t: ReturnType<typeof criarTecladoDeTeste>
let servicos: ServicosAjustes
const prefs = () => GerenciadorPreferences.prefs

beforeEach(async () => {
  // A new store for each test, so that nothing saved by one is found by the next.
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())
  t = criarTecladoDeTeste()
  // This mode puts two keyboards on the screen, which is why the fade test expects two equal
  // values.
  t.vnModoPlay.value = 'MODO_2_ROWS_TECLA_TECLA'
  const vnTemaRealcesModoNormal = signal(TemaCoresRealces.g(0xffff0000, null))
  // Holds just the members these tests touch; the double cast lets the partial object pass for the
  // whole interface.
  servicos = {
    audio: { msDuracaoPedalSustain: 1200, calibracaoPressao: new Preference('KEY_CALIBRACAO_PRESSAO', -1), calibracaoPressaoVal: -1 },
    tema: {
      vnTemaRealcesModoNormal,
      // Writes back into the signal, so that a test can read the applied colours from the theme.
      setTemaRealcesModoNormal: realces => {
        vnTemaRealcesModoNormal.value = realces
      },
    },
    // Reads t at the time of the call, so it gives the keyboard of the current test.
    getTeclado: () => t.teclado,
  } as Partial<ServicosAjustes> as ServicosAjustes
  // Vitest runs the function returned from beforeEach as cleanup after the test.
  return () => t.teclado.dispose()
})

// Each row gives a range, a time and the slider position expected for it. In the pedal range 1200
// ms is one eighth of the way from 800 to 4000, yet it lies at 3200, three quarters of the way
// along. A time below the range, such as 600, is placed at the lower end.
test.each([
  [FADE, 30, 600],
  [FADE, 50, 950],
  [FADE, 70, 1300],
  [FADE, 100, 1700],
  [PEDAL, 800, 800],
  [PEDAL, 1200, 3200],
  [PEDAL, 1500, 3456],
  [PEDAL, 2000, 3616],
  [PEDAL, 600, 800],
  [FADE, 5000, 5000],
] as const)('in %j ms, %i ms lie at %i of the slider', (faixa, valor, posicao) => {
  expect(calcPosicaoDoValor(valor, faixa)).toBe(posicao)
})

test('short times get most of the slider', () => {
  // The first half of the slider covers only 186 ms, while its last tenth runs from 2437 to 5000
  // ms.
  expect([0, 2500, 4500, 5000].map(p => calcValorDaPosicao(p, FADE))).toEqual([0, 186, 2437, 5000])
})

describe('audio', () => {
  it('a dragged fade is heard on every keyboard at once, and kept when the finger lifts', () => {
    const { fadeOut } = new PageAudioConfigGeraisState(servicos)
    fadeOut.setLigado(true)
    // Half way along, 186 ms is heard on both keyboards, while the stored value is still −1
    // because the finger hasn't lifted.
    fadeOut.arrastar(2500, false)
    const registro = t.som.registro as unknown as Registro
    const getFades = () => tecladosNaTela(t.teclado).map(teclado => teclado.getMsFadeFinal(registro))
    expect(getFades()).toEqual([186, 186])
    expect(prefs()?.getInt('KEY_SUSTAIN_TECLADO')).toBe(-1)
    fadeOut.arrastar(4500, true)
    expect(prefs()?.getInt('KEY_SUSTAIN_TECLADO')).toBe(2437)
    // Off writes −1 to sound and preference, but the dragged time is remembered: switching on
    // again brings back 2437 and not a default.
    fadeOut.setLigado(false)
    expect([t.teclado.sustain, prefs()?.getInt('KEY_SUSTAIN_TECLADO')]).toEqual([-1, -1])
    fadeOut.setLigado(true)
    expect(t.teclado.sustain).toBe(2437)
  })

  it('restores what it changed', () => {
    const state = new PageAudioConfigGeraisState(servicos)
    state.fadeOut.setLigado(true)
    state.fadeOut.arrastar(4500, true)
    state.pedal.escolherPreset(2000)
    state.setPressaoLigada(true)
    // Switching pressure on both applies and saves a factor of 1, which gives the restore below
    // something to undo.
    expect([servicos.audio.calibracaoPressaoVal, prefs()?.getDouble('KEY_CALIBRACAO_PRESSAO')]).toEqual([1, 1])
    state.onRestore()
    expect([t.teclado.sustain, servicos.audio.msDuracaoPedalSustain, servicos.audio.calibracaoPressaoVal]).toEqual([-1, 1200, -1])
    // The pedal's default of 1200 ms isn't negative, so its switch stays on, whereas the fade and
    // the pressure return to −1 and are off.
    expect([state.fadeOut.vnLigado.value, state.pedal.vnLigado.value, state.vnPressao.value]).toEqual([false, true, -1])
    expect(prefs()?.getInt('KEY_PREF_DURACAO_PEDAL_SUSTAIN')).toBe(1200)
  })
})

describe('general', () => {
  it('colours pressed keys, each kind for itself, and leaves them alone when the rest is restored', () => {
    const state = new PageGeralConfigGeraisState(servicos)
    state.setCor(state.corTP, 0xff00ff00)
    // Comes before the first colour has been applied, so only this later one reaches the theme.
    state.setCor(state.corTP, 0xff0000ff)
    // Called directly so that the test needn't wait for the timer of 120 ms.
    state.aplicarCores()
    state.setESaveTipoVibracao('PULSAR')
    expect(t.teclado.tipoVibracao).toBe('PULSAR')
    // 'PULSAR' is stored as index 1, once for the keyboard and once for the basses.
    expect(['TECLADO', 'BAIXOS'].map(onde => prefs()?.getInt(`KEY_TIPOVIBRACAO_${onde}`))).toEqual([1, 1])
    state.restaurar()
    expect(t.teclado.tipoVibracao).toBe('DESLIGADO')
    const { descritorTeclaBranca, descritorTeclaPreta } = servicos.tema.vnTemaRealcesModoNormal.value
    // The first colour is the one set in beforeEach, untouched by the change to corTP; the second
    // is the last one chosen, and it outlives restaurar.
    expect([descritorTeclaBranca.corBase, descritorTeclaPreta.corBase]).toEqual([0xffff0000, 0xff0000ff])
    expect([state.corRealce.value, state.corTP.value]).toEqual([0xffff0000, 0xff0000ff])
  })
})

test('credits: a line that fills the page goes on in the next', () => {
  // Comes to 125 characters with its indent: 2 spaces, 24 times 5, and 3 for the last word. That
  // is long enough to count as full, so the next line is joined to it with one space, while the
  // short 'Somebody' stays a paragraph of its own.
  const longa = `  ${'word '.repeat(24)}end`
  expect(separarCreditos(`Grand piano\n  Somebody\n\n${longa}\n  of it.\n`)).toEqual([
    { isTitulo: true, texto: 'Grand piano' },
    { isTitulo: false, texto: 'Somebody' },
    { isTitulo: false, texto: `${longa.trim()} of it.` },
  ])
})
