/*
 * Drives the metronome dialog in a browser: starting and stopping, changing the bar, and choosing
 * the click sound. The setup gives the metronome a generated click and a fixed tempo, and the
 * tests compare what the page shows with the looper's own state. Controls are found by their
 * visible text and polled, since the dialog's code loads late and the sound sets the pace of the
 * lit balls.
 */
import { signal } from '@preact/signals'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { seno, wav } from '../platform/sampler/apoioTestes'
import { SoundPlayerVK } from '../platform/sampler/SoundPlayerVK'
import type { GerenciadorDialogs } from '../shell/GerenciadorDialogs'
import { montarDialogos } from '../shell/montarDialogos'
import { definirServicosAndamento } from '../ui/servicosAndamento'
import { criarAbrirMetronomo, KEY_DIALOG_METRONOMO as KEY } from './criarAbrirMetronomo'
import { GerenciadorMetronomo } from './GerenciadorMetronomo'
import { RessincronizadorRitmos } from './RessincronizadorRitmos'

let raiz: HTMLElement
let dialogs: GerenciadorDialogs
let desmontar: () => void
let metronomo: GerenciadorMetronomo
let abrir: () => void

beforeEach(async () => {
  ;({ raiz, dialogs, desmontar } = montarDialogos())
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())

  const soundPlayerFX = new SoundPlayerVK('teste', 8, 'TESTE', false, true, { lerArquivo: async () => null })
  await soundPlayerFX.inicializar(null, 2)
  // At 240 BPM a beat lasts 250 ms, so a bar of four passes in one second and the test can watch
  // it within its time limit.
  const vnBpm = signal(240)
  // The getters put off the access to `metronomo`, which is built afterwards and needs `ritmos`
  // itself.
  const ritmos: RessincronizadorRitmos = new RessincronizadorRitmos({
    getRelogio: () => soundPlayerFX.relogio,
    getLooperRitmos: () => null,
    getLooperMetronomo: () => metronomo.looperMetronomo,
    getGravador: () => null,
  })
  const lerArquivo = async () => wav([seno(900, 0.02)], 48_000, 23)
  metronomo = new GerenciadorMetronomo({ soundPlayerFX, vnBpm, ritmos, lerArquivo, getGravador: () => null })
  definirServicosAndamento({ vnBpm, setBpm: async () => {} })
  abrir = criarAbrirMetronomo({ dialogs, metronomo, getAncora: () => null, getAlturaAcimaTeclas: () => 0, abrirMixer: () => {} })
})
afterEach(() => {
  metronomo.dispose()
  definirServicosAndamento(null)
  desmontar()
})

/** The dialog's code is fetched when it first opens. */
const ESPERA_ABRIR = 8000
/**
 * The whole trimmed text has to match, so "START" does not find a longer label. A miss throws,
 * which makes `vi.waitFor` poll again.
 */
const achar = (texto: string) => {
  const e = [...raiz.querySelectorAll<HTMLElement>('[role=button], span')].find(el => el.textContent?.trim() === texto)
  if (!e) throw new Error(`No "${texto}"`)
  return e
}
const titulo = () => raiz.querySelector('h2')?.textContent
/**
 * The circles come in the order of the clicks, so an index here is the number of the click within
 * the bar.
 */
const bolas = () => [...raiz.querySelectorAll('.bolinhas-compasso circle')]

test('it starts, shows the clicks that sound, and closes when it is stopped', async () => {
  abrir()
  // A failed search throws before the click, and a successful one ends the polling, so the button
  // is clicked once.
  await vi.waitFor(() => achar('START').click(), ESPERA_ABRIR)
  await vi.waitFor(() => achar('STOP'))
  // One look sees at most one lit ball, so the set gathers them over repeated polls until 0 to 3
  // have all been seen. A look with none lit adds -1, which does no harm.
  const acesas = new Set<number>()
  await vi.waitFor(() => {
    acesas.add(bolas().findIndex(b => b.classList.contains('bolinha--atual')))
    expect([0, 1, 2, 3].every(n => acesas.has(n))).toBe(true)
  }, 4000)
  achar('STOP').click()
  await vi.waitFor(() => expect(dialogs.isExibindoDialog(KEY)).toBe(false))
  // Closing is not enough: the looper must have stopped too, and -1 means that no ball is current.
  expect([metronomo.looperMetronomo.vnIsExecutando.value, metronomo.indexBolinha.value]).toEqual([false, -1])
})

test('a moving picker redraws the balls at once, and the bar changes when it rests', async () => {
  abrir()
  await vi.waitFor(() => achar('START').click(), ESPERA_ABRIR)
  await vi.waitFor(() => achar('STOP'))
  const antes = metronomo.looperMetronomo.soundKeyAtual
  // Writing the signals directly stands for a picker still in motion. Six beats of two clicks make
  // 12 balls, yet the looper keeps its sound key until `setTempo` is called.
  metronomo.tempo.value = 6
  metronomo.subdivisao.value = 2
  await vi.waitFor(() => expect(bolas()).toHaveLength(12))
  expect(metronomo.looperMetronomo.soundKeyAtual).toBe(antes)
  await metronomo.setTempo(6)
  expect(metronomo.looperMetronomo.soundKeyAtual).not.toBe(antes)
})

test('the click sounds are a page of their own, and the way back restores the title', async () => {
  abrir()
  await vi.waitFor(() => achar('WoodBlock 1').click(), ESPERA_ABRIR)
  // The title has to change first, because the search for "Clap" below is not polled and needs the
  // second page in place.
  await vi.waitFor(() => expect(titulo()).toBe('Sound Effect'))
  achar('Clap').click()
  // The label on the page is translated; the stored type keeps its own name.
  await vi.waitFor(() => expect(metronomo.efeitoSonoroAtual.tipo).toBe('Palmas'))
  raiz.querySelector<HTMLElement>('.dialog-ancorada__voltar')?.click()
  await vi.waitFor(() => expect(titulo()).toBe('Metronome'))
})
