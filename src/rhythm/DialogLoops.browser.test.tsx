/*
 * Opens the real rhythm dialog in a browser and checks it through the page: which tile is lit,
 * what a tap does, and where a category scrolls the list. Before a test, the setup builds a sound
 * player, a loop manager and a metronome that share one tempo signal and one resynchroniser, then
 * fills the manager with generated loops. The tests go through `abrir` and read the DOM again on
 * each query, because the dialog's code and its list arrive asynchronously.
 */
import { signal } from '@preact/signals'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { BancoModelFirestore } from '../foundation/BancoModelFirestore'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { seno, wav } from '../platform/sampler/apoioTestes'
import { SoundPlayerVK } from '../platform/sampler/SoundPlayerVK'
import type { GerenciadorDialogs } from '../shell/GerenciadorDialogs'
import { montarDialogos } from '../shell/montarDialogos'
import { definirServicosAndamento } from '../ui/servicosAndamento'
import { criarAbrirLoops, KEY_DIALOG_LOOPS as KEY } from './criarAbrirLoops'
import { GerenciadorLoops } from './GerenciadorLoops'
import { GerenciadorMetronomo } from './GerenciadorMetronomo'
import { RessincronizadorRitmos } from './RessincronizadorRitmos'

let raiz: HTMLElement
let dialogs: GerenciadorDialogs
let desmontar: () => void
let loops: GerenciadorLoops
let abrir: () => void

/**
 * Gives an id and its record as a pair, ready for `Object.fromEntries`. The id doubles as the
 * English name, so a test can find the tile by its text.
 */
const linha = (id: string, cat: string, date: number) => [
  id,
  { id, mapNomes: { EN: id }, date, numDownloads: 0, cat, bpm: 160, numTempos: 4, numCompassos: 2 },
]

beforeEach(async () => {
  ;({ raiz, dialogs, desmontar } = montarDialogos())
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())

  const soundPlayerFX = new SoundPlayerVK('teste', 8, 'TESTE', false, true, { lerArquivo: async () => null })
  await soundPlayerFX.inicializar(null, 2)
  const vnBpm = signal(160)
  // The getters are called later than this line, which lets the resynchroniser exist before
  // `loops`: the loop manager needs `ritmos` in its constructor, and `ritmos` reaches back to its
  // looper.
  const ritmos: RessincronizadorRitmos = new RessincronizadorRitmos({
    getRelogio: () => soundPlayerFX.relogio,
    getLooperRitmos: () => loops.looperRitmos,
    getLooperMetronomo: () => null,
    getGravador: () => null,
  })
  const comum = { soundPlayerFX, vnBpm, ritmos, lerArquivo: async () => wav([seno(90, 6)], 48_000, 23), getGravador: () => null }
  const setBpm = async () => {}
  loops = new GerenciadorLoops({ ...comum, metronomo: new GerenciadorMetronomo(comum), setBpm, garantirLoop: async () => true })
  const pops = Array.from({ length: 30 }, (_, i) => linha(`pop_${i}`, 'POP', i + 2))
  // Thirty pops stand beside a single rock and a single waltz, so the list has a long category to
  // scroll past.
  const mapObjetos = Object.fromEntries([linha('rock_1_160bpm_2c', 'ROCK', 1), ...pops, linha('valsa_1', 'VALSA', 3)])
  loops.addModelFromBanco(BancoModelFirestore.fromJson({ tipoModelFirestore: 'LoopRitmo', mapObjetos }))
  definirServicosAndamento({ vnBpm, setBpm })
  const abrirLoops = criarAbrirLoops({
    dialogs,
    loops,
    getAncora: () => null,
    getSizeDialogDefault: () => ({ width: 405, height: 380 }),
    getAlturaAcimaTeclas: () => 0,
    animarEfeitoListaSubindoPriAbertura: () => {},
    abrirMixer: () => {},
  })
  // Leaving out the recommended instruments keeps `telaPrincipal()` from being called, as no main
  // screen is set up here. The second option holds back the cloud fetch, so the list stays as
  // built above.
  abrir = () => abrirLoops({ customExibirSessaoInstrumentosRecomendados: false, forcarNaoFazerFetchBancoCloud: true })
})
afterEach(() => {
  loops.dispose()
  definirServicosAndamento(null)
  desmontar()
})

/**
 * Throws when no tile matches, which makes `vi.waitFor` try again. The match is by part of the
 * text and takes the first hit: "pop_" finds some pop, while "pop_2" could also find "pop_20".
 */
const tile = (nome: string) => {
  const e = [...raiz.querySelectorAll<HTMLElement>('.dialog-loops li')].find(li => li.textContent?.includes(nome))
  if (!e) throw new Error(`"${nome}" is not in sight`)
  return e
}
/** The dialog's code is fetched when it first opens. */
const ESPERA_ABRIR = 8000
/**
 * False means that the tile is there but not lit; a missing tile throws instead.
 */
const isTocando = (nome: string) => tile(nome).querySelector('.onda-sonora--tocando') !== null

test('the playing rhythm stands in sight and lit; a tap stops it, and a favourite stays one', async () => {
  // The loop starts before the dialog opens, so the dialog finds it sounding and brings its tile
  // into view.
  loops.loopAtual = loops.vnMapLoops.value.get('pop_29') ?? loops.loopAtual
  await loops.iniciarLoop(true, false)
  abrir()
  await vi.waitFor(() => expect(isTocando('pop_29')).toBe(true), ESPERA_ABRIR)
  tile('pop_29').querySelector<HTMLElement>('[aria-label*="avo"]')?.click()
  expect(GerenciadorPreferences.lerFavPref('pop_29', 'LOOPS_')).toBe(true)
  const botao = tile('pop_29').querySelector<HTMLElement>('[role=button]')
  botao?.click()
  await vi.waitFor(() => expect([isTocando('pop_29'), loops.looperRitmos.vnIsExecutando.value]).toEqual([false, false]))
  // Opening it a second time while it shows closes it.
  abrir()
  await vi.waitFor(() => expect(dialogs.isExibindoDialog(KEY)).toBe(false))
})

test('a category leads to its first rhythm', async () => {
  abrir()
  await vi.waitFor(() => tile('pop_'), ESPERA_ABRIR)
  const waltz = await vi.waitFor(() => {
    const e = [...raiz.querySelectorAll<HTMLElement>('.tab-pager__categorias [role=button]')].find(b => b.textContent === 'Waltz')
    if (!e) throw new Error('The categories are still coming')
    return e
  })
  waltz.click()
  // The list travels to the category with an animation, so the position is polled for up to three
  // seconds.
  await vi.waitFor(() => {
    const { top } = tile('valsa_1').getBoundingClientRect()
    expect(top).toBeLessThan(raiz.querySelector('.dialog-loops__lista')?.getBoundingClientRect().bottom ?? 0)
  }, 3000)
})
