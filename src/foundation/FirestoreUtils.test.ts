/*
 * Runs the catalogue code against a store in memory and a fake fetch that answers from a table of
 * addresses. Each abrirApp is one start of the app: it loads new copies of the modules, wires them
 * up and lets a small owner receive the loops catalogue. The store outlives those starts within a
 * test, so calling abrirApp twice shows what a restart remembers. The tests follow the start, the
 * refresh and the badges for new items.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'

const KEY = 'loops_2'
const CACHE = 'PREF_CACHE_BANCO_loops_2'

const item = (id: string, date = 0, numDownloads = 0) => ({ id, mapNomes: { EN: `Loop ${id}`, ES: 'Bucle' }, numDownloads, date })
/**
 * Without items this is still a valid document: versao is 3, and only mapObjetos is empty.
 */
const documento = (...itens: { id: string }[]) =>
  JSON.stringify({ versao: 3, tipoModelFirestore: 'LoopRitmo', mapObjetos: Object.fromEntries(itens.map(i => [i.id, i])) })

let armazem: ArmazemPreferencias
/**
 * Bodies by address; an address that is missing here answers 404.
 */
let servidos: Record<string, string>
const pedidos: string[] = []

/** The app starts with the loops manager as the catalogue's owner. */
async function abrirApp() {
  // The modules keep the run's state, such as which catalogues were refreshed. Dropping them makes
  // the next imports start from nothing, which is why they are imported here and not at the top.
  vi.resetModules()
  const [{ FirestoreUtils }, { BancoModelFirestore }, { ModelFirestore }, { GerenciadorPreferences }, { ResourceManager }, { ligar }] =
    await Promise.all([
      import('./FirestoreUtils'),
      import('./BancoModelFirestore'),
      import('./ModelFirestore'),
      import('./GerenciadorPreferences'),
      import('./ResourceManager'),
      import('./Ligacoes'),
    ])
  class Loop extends ModelFirestore {
    baixar = async () => null
    checarIntegridadeDisco = async () => true
  }
  // The reader must be known before the first catalogue is decoded, and the ResourceManager must
  // be ready before the packaged copy is looked up in the edition's folder.
  BancoModelFirestore.registrarLeitor('LoopRitmo', json => new Loop(ModelFirestore.lerCampos(json)))
  ResourceManager.inicializar({ locale: 'en', largura: 844, altura: 390 })
  await GerenciadorPreferences.inicializarAsync(armazem)
  const toasts: string[] = []
  let dialogAberto = true
  ligar({
    instance: () => ({}) as never,
    isExibindoDialog: () => dialogAberto,
    // In a replacement string, $& would stand for the matched text. The label holds it to prove
    // that labels are inserted literally.
    textos: () => ({ msgErroAoFetchBancoFirestore: 'Error loading %s from the internet', labelLoops1: 'Loops $&' }) as never,
    exibirToast: texto => toasts.push(texto),
  })
  const itens = new Map<string, InstanceType<typeof ModelFirestore>>()
  const dono = {
    // Replaces the whole list, so an item that a new catalogue lacks disappears.
    addModelFromBanco: (banco: { mapObjetos: ReadonlyMap<string, InstanceType<typeof ModelFirestore>> }) => {
      itens.clear()
      for (const [id, i] of banco.mapObjetos) itens.set(id, i)
    },
    getModelsFirestore: () => itens.values(),
  }
  await FirestoreUtils.checkLerBancoInicialOuPrefs(KEY, dono)
  return { FirestoreUtils, itens, toasts, fecharDialog: () => void (dialogAberto = false) }
}

beforeEach(() => {
  armazem = ArmazemPreferencias.emMemoria()
  servidos = { '/assets_flavor_piano_zefra/bancos_pre/banco_pre_loops_2.json': documento(item('a')) }
  pedidos.length = 0
  // Every address is noted before it is answered, including those that fail.
  vi.stubGlobal('fetch', async (url: string) => {
    pedidos.push(url)
    const texto = servidos[url]
    return texto === undefined ? new Response('<!doctype html>', { status: 404 }) : new Response(texto)
  })
  vi.spyOn(console, 'warn').mockImplementation(() => undefined)
})
afterEach(() => void vi.unstubAllGlobals())

describe('start', () => {
  it('reads the packaged copy once and the kept one afterwards', async () => {
    expect([...(await abrirApp()).itens.keys()]).toEqual(['a'])
    expect(armazem.getString(CACHE)).toBe(documento(item('a')))
    // Forgets the first start's requests, so that the last check counts the second start alone.
    pedidos.length = 0
    expect([...(await abrirApp()).itens.keys()]).toEqual(['a'])
    expect(pedidos).toEqual([])
  })

  // In turn: JSON that is cut off, JSON that holds no document, and a document without versao
  // whose item has nothing but an id.
  it.each(['{"versao":', 'null', '{"tipoModelFirestore":"LoopRitmo","mapObjetos":{"a":{"id":"a"}}}'])(
    'mends a damaged copy: %s',
    async ruim => {
      await armazem.setString(CACHE, ruim)
      expect([...(await abrirApp()).itens.keys()]).toEqual(['a'])
      expect(armazem.getString(CACHE)).toBe(documento(item('a')))
    },
  )

  it('takes the shared folder when the first one answers with a page, and goes on without any', async () => {
    // The page comes with status 200, so only the failed decoding sends the search on to the
    // shared folder.
    servidos = {
      '/assets_flavor_piano_zefra/bancos_pre/banco_pre_loops_2.json': '<!doctype html>',
      '/assets/bancos_pre/banco_pre_loops_2.json': documento(item('g')),
    }
    expect([...(await abrirApp()).itens.keys()]).toEqual(['g'])
    // The first start kept the copy with g; unless it goes, the second start would read that and
    // never look for a packaged one.
    await armazem.remove(CACHE)
    servidos = {}
    expect((await abrirApp()).itens.size).toBe(0)
  })
})

describe('refresh', () => {
  const NUVEM = '/catalogos/todos_loops_2.json'

  it('asks the host once a run', async () => {
    const { FirestoreUtils, itens } = await abrirApp()
    servidos[NUVEM] = documento(item('a'), item('b'))
    // The first call marks the catalogue as under way before it first waits, so the second finds
    // the mark and returns false at once. A later call gets true without a request, since the
    // refresh has succeeded.
    const [primeira, segunda] = await Promise.all([
      FirestoreUtils.fetchEAdicionarBancoHelper(KEY),
      FirestoreUtils.fetchEAdicionarBancoHelper(KEY),
    ])
    expect([primeira, segunda, [...itens.keys()]]).toEqual([true, false, ['a', 'b']])
    expect(await FirestoreUtils.fetchEAdicionarBancoHelper(KEY)).toBe(true)
    // Filtered because the start has asked for the packaged copy too.
    expect(pedidos.filter(p => p === NUVEM)).toHaveLength(1)
    expect(armazem.getString(CACHE)).toBe(servidos[NUVEM])
  })

  // Only a catalogue with items is noted as refreshed for this run. An empty one still returns
  // true and empties the list, but the next call goes to the host again.
  it('an empty catalogue counts, but is asked for again', async () => {
    const { FirestoreUtils, itens } = await abrirApp()
    servidos[NUVEM] = documento()
    expect([await FirestoreUtils.fetchEAdicionarBancoHelper(KEY), itens.size]).toEqual([true, 0])
    await FirestoreUtils.fetchEAdicionarBancoHelper(KEY)
    expect(pedidos.filter(p => p === NUVEM)).toHaveLength(2)
  })

  // Undefined leaves the address unserved and gives a 404, the page fails to decode, and the last
  // is refused as a document with a negative versao.
  it.each([undefined, '<!doctype html>', '{"tipoModelFirestore":"null","versao":-1,"mapObjetos":{}}'])(
    'keeps what it has when the host answers %s',
    async texto => {
      const { FirestoreUtils, itens, toasts, fecharDialog } = await abrirApp()
      if (texto) servidos[NUVEM] = texto
      expect([await FirestoreUtils.fetchEAdicionarBancoHelper(KEY), [...itens.keys()]]).toEqual([false, ['a']])
      expect([toasts, armazem.getString(CACHE), FirestoreUtils.isEmOperacao(KEY)]).toEqual([
        ['Error loading Loops $& from the internet'],
        documento(item('a')),
        false,
      ])
      // With the dialog closed a second failure stays silent, so the count of toasts remains 1.
      fecharDialog()
      await FirestoreUtils.fetchEAdicionarBancoHelper(KEY)
      expect(toasts).toHaveLength(1)
    },
  )
})

it('new items carry a badge until they are used, and lead the list', async () => {
  await armazem.setInt('KEY_TS_PRIMEIRA_VEZ_ABRIU_APP', 1000)
  // The first start was at 1000 and only later dates count as new: novo1 at 1001 qualifies, velho
  // at exactly 1000 does not.
  await armazem.setString(CACHE, documento(item('novo2', 3000, 1), item('velho', 1000, 9), item('novo1', 1001, 5), item('antigo', 5, 2)))
  const primeira = await abrirApp()
  const lista = () => [...primeira.itens.values()]
  const ids = (itens: { id: string }[]) => itens.map(i => i.id)
  const semNovos = lista()
  // No badges have been worked out yet, so the array is sorted in place and handed back itself.
  expect(primeira.FirestoreUtils.ordenarModels(semNovos)).toBe(semNovos)
  primeira.FirestoreUtils.calcularEstadoSeloNovoTodosModels()
  // The new ones lead by date, 1001 before 3000, whatever their downloads; the others follow by
  // downloads, 2 before 9.
  expect(ids(primeira.FirestoreUtils.ordenarModels(lista()))).toEqual(['novo1', 'novo2', 'antigo', 'velho'])
  primeira.FirestoreUtils.setJaExibiuSeloNovo('novo1')
  expect([...primeira.FirestoreUtils.mapModelsSeloNovos.value.keys()]).toEqual(['novo2'])
  // A new run has no badges in memory; novo1 stays out because its used mark was stored.
  const segunda = await abrirApp()
  segunda.FirestoreUtils.calcularEstadoSeloNovoTodosModels()
  expect([...segunda.FirestoreUtils.mapModelsSeloNovos.value.keys()]).toEqual(['novo2'])
})
