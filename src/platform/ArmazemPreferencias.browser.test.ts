/*
 * Runs the settings store against the browser's real IndexedDB, localStorage and BroadcastChannel.
 * A test takes a fresh name, and opening that name again plays the part of the next visit. Stores
 * opened through the local helper are remembered and closed after the test, while raw database
 * connections are closed by the test that opened them.
 */
import { afterEach, expect, it, vi } from 'vitest'
import { ArmazemPreferencias } from './ArmazemPreferencias'

let serie = 0
const abertos: ArmazemPreferencias[] = []

async function abrir(nome: string): Promise<ArmazemPreferencias> {
  const armazem = await ArmazemPreferencias.abrir(nome)
  abertos.push(armazem)
  return armazem
}

/**
 * Databases outlive a run, so the time keeps runs apart and the counter keeps apart two names made
 * in the same millisecond.
 */
const novoNome = () => `teste-${Date.now()}-${serie++}`

afterEach(async () => {
  // The splice empties the list as it hands the stores over, so the next test starts with none.
  // Closing a store that a test has already closed does no harm.
  for (const armazem of abertos.splice(0)) await armazem.fechar()
})

/**
 * Opens a database behind the store's back. The callback runs only when the version is higher than
 * the one on disk, so it stays unused for an existing database of version 1.
 */
function banco(nome: string, versao: number, preparar: (db: IDBDatabase) => void): Promise<IDBDatabase> {
  return new Promise((ok, falha) => {
    const pedido = indexedDB.open(nome, versao)
    pedido.onupgradeneeded = () => preparar(pedido.result)
    pedido.onsuccess = () => ok(pedido.result)
    pedido.onerror = () => falha(pedido.error)
  })
}

it('gives every kind of value back as it was', async () => {
  const nome = novoNome()
  const a = await abrir(nome)
  expect(a.isPersistente).toBe(true)
  // Nobody waits for these writes here; closing the store further down does.
  void a.setDouble('double', 12)
  void a.setInt('int', 7)
  void a.setBool('bool', false)
  void a.setString('text', '12')
  void a.setStringList('list', ['a', ''])
  void a.setString('gone', 'x')
  expect(a.getString('gone')).toBe('x')
  // The removal replaces the pending 'x' under the same key, so the batch holds just the deletion.
  expect(await a.remove('gone')).toBe(true)
  await a.fechar()
  const b = await abrir(nome)
  expect([b.getDouble('double'), b.getInt('int'), b.getBool('bool'), b.getString('text'), b.getStringList('list')]).toEqual([
    12,
    7,
    false,
    '12',
    ['a', ''],
  ])
  // The kinds don't mix: the text '12' is no number, and the number 7 is no text.
  expect([b.containsKey('gone'), b.getInt('text'), b.getString('int')]).toEqual([false, null, null])
})

it('keeps what was set in the very moment before a reload', async () => {
  const nome = novoNome()
  const pagina = document.createElement('iframe')
  const modulo = new URL('./ArmazemPreferencias.ts', import.meta.url).href
  const pronta = new Promise<void>(ok => addEventListener('message', e => e.data === nome && ok(), { once: false }))
  // The page sets two hundred values in one turn and is gone before a single microtask has run.
  pagina.srcdoc = `<script type="module">
    import { ArmazemPreferencias } from ${JSON.stringify(modulo)}
    const a = await ArmazemPreferencias.abrir(${JSON.stringify(nome)})
    await a.setInt('antes', 1)
    window.ultimo = () => { for (let i = 0; i < 200; i++) a.setInt('k' + i, i); a.setInt('antes', 2) }
    parent.postMessage(${JSON.stringify(nome)}, '*')
  </script>`
  document.body.append(pagina)
  await pronta
  ;(pagina.contentWindow as unknown as { ultimo(): void }).ultimo()
  // Leaving makes the page write its 201 pending values into the journal, which the next opening
  // replays.
  pagina.remove()
  const depois = await abrir(nome)
  expect([depois.getInt('antes'), depois.getInt('k0'), depois.getInt('k199')]).toEqual([2, 0, 199])
})

it('replays the journal of a broken-off visit, unless a younger value is there', async () => {
  const nome = novoNome()
  const a = await abrir(nome)
  await a.setInt('novo', 5)
  await a.fechar()
  const entrada = (v: number, em: number) => ({ t: 'int', v, em })
  localStorage.setItem(
    `${nome}.diario`,
    JSON.stringify([
      ['velho', entrada(1, Date.now())],
      ['novo', entrada(4, 1000)],
      ['torto', { t: 'int' }],
    ]),
  )
  const b = await abrir(nome)
  // 'velho' has no stored rival and is taken. 'novo' carries the time 1000, far older than the
  // stored 5, and loses. 'torto' lacks a value and a time, so it is skipped.
  expect([b.getInt('velho'), b.getInt('novo'), b.containsKey('torto')]).toEqual([1, 5, false])
  await b.fechar()
  expect(localStorage.getItem(`${nome}.diario`)).toBeNull()
  // The journal is gone by now, so this value can only come from the database.
  expect((await abrir(nome)).getInt('velho')).toBe(1)
})

it('answers for each value whether it is on the disk', async () => {
  const nome = novoNome()
  const a = await abrir(nome)
  const aviso = vi.spyOn(console, 'warn').mockImplementation(() => undefined)
  const original = IDBObjectStore.prototype.put
  // Only 'grande' fails, which breaks the common transaction and makes the store try each value on
  // its own. The original needs its object store as "this".
  const put = vi.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(function (this: IDBObjectStore, valor, chave) {
    if (chave === 'grande') throw new DOMException('full', 'QuotaExceededError')
    return original.call(this, valor, chave)
  })
  const primeiros = [a.setInt('a', 1), a.setString('grande', 'x')]
  await Promise.resolve()
  await Promise.resolve()
  // Set while the first batch is being written: it belongs to the next one.
  const depois = a.setInt('a', 2)
  // The failed neighbour doesn't spoil 'a', and the later 2 is answered by its own batch.
  expect(await Promise.all([...primeiros, depois])).toEqual([true, false, true])
  put.mockRestore()
  aviso.mockRestore()
  await a.fechar()
  const b = await abrir(nome)
  expect([b.getInt('a'), b.containsKey('grande')]).toEqual([2, false])
})

it('tells other tabs', async () => {
  const nome = novoNome()
  const [a, b] = [await abrir(nome), await abrir(nome)]
  await a.setBool('k', true)
  // The message arrives in a later task, so the second store is asked until it knows.
  await expect.poll(() => b.getBool('k')).toBe(true)
})

it('sets records aside that make no sense, and keeps the others', async () => {
  const nome = novoNome()
  await (await abrir(nome)).setInt('bom', 1)
  // The same version as the store's own, so both connections can stay open side by side.
  const db = await banco(nome, 1, () => undefined)
  const tx = db.transaction('valores', 'readwrite')
  tx.objectStore('valores').put('lixo', 'ruim')
  tx.objectStore('valores').put({ t: 'int', v: 'x', em: 1 }, 'pior')
  await new Promise(ok => (tx.oncomplete = ok))
  const outro = await abrir(nome)
  expect([outro.getInt('bom'), outro.containsKey('ruim'), outro.containsKey('pior')]).toEqual([1, false, false])
  const separados = db.transaction('avariados').objectStore('avariados').count()
  await new Promise(ok => (separados.onsuccess = ok))
  expect(separados.result).toBe(2)
  db.close()
})

it('starts with a second store when the first cannot be used, and remembers in that one', async () => {
  const nome = novoNome()
  ;(await banco(nome, 9, db => void db.createObjectStore('outra coisa'))).close()
  await (await abrir(nome)).setInt('k', 3)
  await abertos[0]?.fechar()
  expect((await abrir(nome)).getInt('k')).toBe(3)
})
