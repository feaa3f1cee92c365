/*
 * Runs the theme manager against in-memory preferences, theme files read from the content folder
 * through a stubbed fetch, and a disk cache that holds nothing. Opening the app twice within one
 * test stands for a restart, because both managers read the same preference store. A fresh store
 * and an empty toast list precede each test, while the instrument map is shared by the module and
 * refilled by every new manager. The cases cover remembering a theme, highlight colours per theme,
 * overlapping theme changes and merging the catalogue into the gallery.
 */
import { readFile } from 'node:fs/promises'
import { signal } from '@preact/signals'
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { BancoModelFirestore } from '../foundation/BancoModelFirestore'
import { inicializarPais } from '../foundation/dispositivo'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ligar } from '../foundation/Ligacoes'
import { ResourceManager } from '../foundation/ResourceManager'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { BancoSom } from '../sound/BancoSom'
import type { CategoriaInstrumentoBancoSom } from '../sound/CategoriaInstrumentoBancoSom'
import { CacheImgsSkin } from './CacheImgsSkin'
import { GerenciadorTema } from './GerenciadorTema'
import type { Sanfona } from './Sanfona'
import { TemaCoresRealces } from './TemaCoresRealces'
import { Temas } from './Temas'

const banco = (id: string, cat: CategoriaInstrumentoBancoSom) =>
  new BancoSom({ id, mapNomes: new Map([['EN', id]]), date: 1, numDownloads: 1, tipoBancoSom: 'CROMATICO', cat, isGlobal: true })
const embutidos = { grand_piano_1: 'GRAND_PIANO', electric_piano_1: 'ELECTRICPIANO', fantasia_pad_1: 'PADS' } as const
/**
 * The manager looks these ids up while building its preinstalled instruments and reads only
 * bancoSom from each entry, so the cast covers the rest of the record.
 */
const mapRegistros = signal(new Map(Object.entries(embutidos).map(([id, cat]) => [id, { bancoSom: banco(id, cat) } as never])))

/** A device that can't paint: the theme is chosen, remembered and coloured all the same. */
class SemDisco extends CacheImgsSkin {
  /**
   * Null is the cache's answer for a theme that must be painted, so neither override reaches the
   * worker.
   */
  override ler = async () => null
  override gravar = async () => {}
}

let armazem: ArmazemPreferencias
const toasts: string[] = []

/**
 * Preferences must be loaded before the manager is built, since its constructor already reads the
 * highlight colours from them.
 */
async function abrirApp(): Promise<GerenciadorTema> {
  await GerenciadorPreferences.inicializarAsync(armazem)
  return new GerenciadorTema({ mapRegistros, criarPintorPainel: () => ({ margemPlate: 0 }) as never, cache: new SemDisco() })
}

beforeAll(() => {
  ResourceManager.inicializar({ locale: 'en', largura: 844, altura: 390 })
  ligar({ exibirToast: texto => toasts.push(texto) })
  // Only paths ending in temas_predefinidos/<name>.json are served; anything else gets a 404
  // instead of touching the network.
  vi.stubGlobal('fetch', async (url: string) => {
    const nome = /temas_predefinidos\/(\w+\.json)$/.exec(url)?.[1]
    return nome
      ? new Response(await readFile(new URL(`../../content/temas/${nome}`, import.meta.url), 'utf8'))
      : new Response('', { status: 404 })
  })
  // The damaged themes below are reported through console.warn as well as a toast; only the toast
  // is checked.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
})
afterAll(() => void vi.unstubAllGlobals())
beforeEach(() => {
  armazem = ArmazemPreferencias.emMemoria()
  toasts.length = 0
})

describe('the theme of the last time', () => {
  it('is the grand piano at first, then whatever was chosen', async () => {
    const primeira = await abrirApp()
    expect(await primeira.resolverTemaAtual()).toBe(false)
    expect(primeira.temaAtual.sanfonaRef?.id).toBe('grand_piano_def_1')
    const [eletrico] = await Temas.getTemaById('electric_piano_def_1')
    expect(await primeira.setTema(eletrico)).toBe(true)
    // Wearing a theme does not store it. Without this call the second start would find the grand
    // piano again.
    primeira.salvarPrefTemaAtual(eletrico)
    const segunda = await abrirApp()
    await segunda.resolverTemaAtual()
    expect(segunda.temaAtual.sanfonaRef?.id).toBe('electric_piano_def_1')
  })

  it('comes back whole when the player made it, until a ready-made one is chosen', async () => {
    const app = await abrirApp()
    const [piano] = await Temas.getTemaById('grand_piano_def_1')
    // With isPredefinido false, saving writes the whole theme as JSON and the id CUSTOM, not the
    // id of the piano it was cloned from.
    const meu = piano.clonar({ isPredefinido: false })
    meu.bgBaixariaSkin.cor = 0xff123456
    app.salvarPrefTemaAtual(meu)
    const depois = await abrirApp()
    expect(await depois.resolverTemaAtual()).toBe(false)
    expect(depois.temaAtual.isPredefinido).toBe(false)
    expect(JSON.stringify(depois.temaAtual.toJson())).toBe(JSON.stringify(meu.toJson()))
    depois.salvarPrefTemaAtual(piano)
    // Choosing a ready-made theme also empties the stored JSON, so no stale custom theme is left
    // behind.
    expect([armazem.getString('KEY_ID_SANFONA_ATUAL'), armazem.getString('KEY_JSON_SANFONA_CUSTOM_ATUAL')]).toEqual([
      'grand_piano_def_1',
      '',
    ])
  })

  // An unknown id falls back without an exception, hence no toast. Both broken JSON texts throw
  // while being read, one because it is cut off, the other because parts are missing, and the
  // catch shows one toast.
  it.each([
    ['an unknown instrument', 'nobody', '', []],
    ['a damaged theme', 'CUSTOM', '{"versao":1', ['Error when trying to load piano']],
    ['half a theme', 'CUSTOM', '{"versao":1,"nome":"x","tags":"[]"}', ['Error when trying to load piano']],
  ])('gives way to the default one for %s', async (_, id, json, avisos) => {
    await armazem.setString('KEY_ID_SANFONA_ATUAL', id)
    await armazem.setString('KEY_JSON_SANFONA_CUSTOM_ATUAL', json)
    const app = await abrirApp()
    expect(await app.resolverTemaAtual()).toBe(true)
    expect(app.temaAtual.sanfonaRef?.id).toBe('grand_piano_def_1')
    expect(toasts).toEqual(avisos)
  })
})

it('each theme keeps its own highlight colours, white among them', async () => {
  const app = await abrirApp()
  const [piano] = await Temas.getTemaById('grand_piano_def_1')
  const [eletrico] = await Temas.getTemaById('electric_piano_def_1')
  await app.setTema(piano)
  // Colours are saved under the id of the theme being worn, so the piano has to be put on first.
  app.setTemaRealcesModoNormal(TemaCoresRealces.g(0xffffffff, null, { permitirCorStroke: false }))
  await app.setTema(eletrico)
  // Nothing was saved for the electric piano, so it shows the default highlights, which have no
  // base colour.
  expect(app.vnTemaRealcesModoNormal.value.descritorTeclaBranca.corBase).toBeNull()
  await app.setTema(piano)
  expect(app.vnTemaRealcesModoNormal.value.descritorTeclaBranca.corBase).toBe(0xffffffff)
})

it('the last of several themes stays, and every call is told its end once', async () => {
  const app = await abrirApp()
  const ids = ['electric_piano_def_1', 'fantasia_pad_def_1', 'electric_piano_def_1', 'grand_piano_def_1']
  const temas = await Promise.all(ids.map(async id => (await Temas.getTemaById(id))[0]))
  const fins = vi.fn()
  // All four calls start before any has finished. The first three are overtaken and answer false,
  // yet each still reports its end, which makes four calls of fins.
  const vestidos = await Promise.all(temas.map(t => app.setTema(t, false, fins)))
  expect(vestidos).toEqual([false, false, false, true])
  expect(app.temaAtual).toBe(temas[3])
  expect(app.vnAparencia.value?.tema).toBe(temas[3])
  expect([fins.mock.calls.length, app.isGerandoTema]).toEqual([4, false])
})

describe('the gallery', () => {
  const item = (id: string, cat: CategoriaInstrumentoBancoSom, idBanco = id) => ({
    id,
    mapNomes: { EN: id },
    numDownloads: 1,
    date: 1,
    tags: [],
    bancosSomRegistros: [banco(idBanco, cat).toFirestore()],
  })
  // Reading a Sanfona entry relies on the reader that the manager's constructor registers, so call
  // abrirApp before this.
  const catalogo = (...itens: { id: string }[]) =>
    BancoModelFirestore.fromJson({ tipoModelFirestore: 'Sanfona', mapObjetos: Object.fromEntries(itens.map(i => [i.id, i])) })
  const ids = (sanfonas: Iterable<Sanfona>) => [...sanfonas].map(s => s.id)

  it('follows the catalogue and never loses what ships with the app', async () => {
    const app = await abrirApp()
    const fixas = ids(app.getModelsFirestore())
    // The second entry reuses a built-in id with a different bank. The built-in instrument wins,
    // so its bank stays grand_piano_1.
    app.addModelFromBanco(catalogo(item('k5', 'VIOLINO'), item('grand_piano_def_1', 'VIOLINO')))
    expect(ids(app.getModelsFirestore())).toEqual([...fixas, 'k5'])
    expect(app.vnMapSanfonas.value.get('grand_piano_def_1')?.getBancoSom().id).toBe('grand_piano_1')
    // Each catalogue replaces the previous one: k5 disappears because only b2 is listed now.
    app.addModelFromBanco(catalogo(item('b2', 'HARMONIUM_INDIAN')))
    expect(ids(app.getModelsFirestore())).toEqual([...fixas, 'b2'])
  })

  it('has a chip for every family that is there', async () => {
    const app = await abrirApp()
    const titulos = () => app.getTodasTagsAtuais().map(t => t.titulo)
    expect(titulos()).toEqual(['Most downloaded', 'By Instrument', 'Acoustic Pianos', 'Electric Pianos', 'Pads Synth'])
    app.addModelFromBanco(catalogo(item('b2', 'HARMONIUM_INDIAN')))
    expect(titulos().at(-1)).toBe('Harmonium')
  })

  it('lists the most downloaded in the same order at every start: named banks first, no sound twice', async () => {
    const app = await abrirApp()
    inicializarPais('en-US')
    // Item d carries the same bank id as c, so one of them drops out: three built-in and four
    // catalogue instruments give six entries.
    const doCatalogo = [item('a', 'VIOLINO'), item('b', 'GRAND_PIANO', 'clarinet_2'), item('c', 'TROMPETE'), item('d', 'TROMPETE', 'c')]
    app.addModelFromBanco(catalogo(...doCatalogo))
    const ordem = ids(app.gerarListaSanfonasMaisBaixadas())
    expect(ordem[0]).toBe('b')
    // Sorting checks membership only; the next expectation compares the actual order of two runs.
    expect([...ordem].sort()).toEqual(['a', 'b', 'c', 'electric_piano_def_1', 'fantasia_pad_def_1', 'grand_piano_def_1'])
    expect(ids(app.gerarListaSanfonasMaisBaixadas())).toEqual(ordem)
  })
})
