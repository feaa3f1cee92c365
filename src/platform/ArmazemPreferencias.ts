/** A stored value with its kind, so that a text never comes back as a number. `null` marks a removed key. */
type Valor = { t: 'int' | 'double'; v: number } | { t: 'bool'; v: boolean } | { t: 'text'; v: string } | { t: 'list'; v: readonly string[] }
type Registro = (Valor | { t: 'gone'; v: null }) & {
  /** When it was written; of two writes the younger one holds, whichever way it arrives. */
  em: number
}

const VALORES = 'valores'
const AVARIADOS = 'avariados'
const ESPERA_ABRIR = 4000

/**
 * The settings of the player: read whole when opened, then answered from memory and written through.
 *
 * A write reaches the database one microtask later. What the database has not confirmed when the page is left goes into a
 * synchronous journal, which the next start replays: a setting changed just before a reload is kept.
 * Records that make no sense are set aside, and without a database everything works from memory.
 */
export class ArmazemPreferencias {
  private readonly memoria = new Map<string, Registro>()
  private readonly pendentes = new Map<string, Registro>()
  /** The next batch, while it can still take values; it answers the keys that were not stored. */
  private rodada: Promise<ReadonlySet<string>> | null = null
  private fila: Promise<unknown> = Promise.resolve()
  private ultimo = 0
  private canal: BroadcastChannel | null = null
  private parar: (() => void) | null = null

  private constructor(
    private readonly nome: string,
    private db: IDBDatabase | null,
  ) {}

  /** A store that forgets everything with the page. */
  static emMemoria(): ArmazemPreferencias {
    return new ArmazemPreferencias('', null)
  }

  /** Opens the store. Never fails and never hangs: a damaged database is left as it is and a second one takes its place. */
  static async abrir(nome = 'preferencias'): Promise<ArmazemPreferencias> {
    if (typeof indexedDB === 'undefined') return ArmazemPreferencias.emMemoria()
    for (const tentativa of [nome, `${nome}.reserva`])
      try {
        const armazem = new ArmazemPreferencias(tentativa, await abrirBanco(tentativa))
        await armazem.ler()
        armazem.acompanhar()
        return armazem
      } catch (erro) {
        console.warn(`Settings "${tentativa}" cannot be opened`, erro)
      }
    return ArmazemPreferencias.emMemoria()
  }

  /** False when the settings last only as long as the page. */
  get isPersistente(): boolean {
    return this.db !== null
  }

  containsKey(chave: string): boolean {
    const registro = this.memoria.get(chave)
    return registro !== undefined && registro.t !== 'gone'
  }

  /** A whole number; a stored fraction answers null. */
  getInt(chave: string): number | null {
    const valor = this.getDouble(chave)
    return valor !== null && Number.isInteger(valor) ? valor : null
  }

  getDouble(chave: string): number | null {
    const r = this.memoria.get(chave)
    return r?.t === 'int' || r?.t === 'double' ? r.v : null
  }

  getBool(chave: string): boolean | null {
    const r = this.memoria.get(chave)
    return r?.t === 'bool' ? r.v : null
  }

  getString(chave: string): string | null {
    const r = this.memoria.get(chave)
    return r?.t === 'text' ? r.v : null
  }

  getStringList(chave: string): string[] | null {
    const r = this.memoria.get(chave)
    return r?.t === 'list' ? [...r.v] : null
  }

  /** The writers answer whether the value has reached the disk; reading gives it at once. */
  setInt(chave: string, v: number): Promise<boolean> {
    return this.gravar(chave, { t: 'int', v: Math.trunc(v) })
  }

  setDouble(chave: string, v: number): Promise<boolean> {
    return this.gravar(chave, { t: 'double', v })
  }

  setBool(chave: string, v: boolean): Promise<boolean> {
    return this.gravar(chave, { t: 'bool', v })
  }

  setString(chave: string, v: string): Promise<boolean> {
    return this.gravar(chave, { t: 'text', v })
  }

  setStringList(chave: string, v: readonly string[]): Promise<boolean> {
    return this.gravar(chave, { t: 'list', v: [...v] })
  }

  remove(chave: string): Promise<boolean> {
    return this.gravar(chave, { t: 'gone', v: null })
  }

  /** Waits until everything written so far is on the disk. */
  async esvaziar(): Promise<boolean> {
    do await this.fila
    while (this.rodada)
    return this.pendentes.size === 0
  }

  /** Lets go of the database; only tests and workers need to. */
  async fechar(): Promise<void> {
    await this.esvaziar()
    this.parar?.()
    this.db?.close()
    this.db = null
  }

  private gravar(chave: string, valor: Valor | { t: 'gone'; v: null }): Promise<boolean> {
    this.ultimo = Math.max(Date.now(), this.ultimo + 1)
    const registro: Registro = { ...valor, em: this.ultimo }
    this.memoria.set(chave, registro)
    if (!this.db) return Promise.resolve(false)
    this.pendentes.set(chave, registro)
    this.rodada ??= this.novaRodada()
    return this.rodada.then(falhas => !falhas.has(chave))
  }

  private novaRodada(): Promise<ReadonlySet<string>> {
    const rodada = this.fila.then(() => {
      this.rodada = null
      return this.descarregar()
    })
    this.fila = rodada
    return rodada
  }

  private async descarregar(): Promise<ReadonlySet<string>> {
    const lote = [...this.pendentes]
    const falhas = new Set<string>()
    try {
      await this.transacao(lote)
    } catch {
      // One value that is too large must not take the others with it.
      for (const item of lote)
        try {
          await this.transacao([item])
        } catch (erro) {
          falhas.add(item[0])
          console.warn(`Setting "${item[0]}" was not stored`, erro)
        }
    }
    for (const [chave, registro] of lote) if (this.pendentes.get(chave) === registro) this.pendentes.delete(chave)
    this.canal?.postMessage(lote)
    return falhas
  }

  private transacao(lote: readonly (readonly [string, Registro])[]): Promise<void> {
    return new Promise((ok, falha) => {
      if (!this.db) return falha(new Error('The settings are closed'))
      const tx = this.db.transaction(VALORES, 'readwrite')
      const loja = tx.objectStore(VALORES)
      for (const [chave, registro] of lote) registro.t === 'gone' ? loja.delete(chave) : loja.put(registro, chave)
      tx.oncomplete = () => ok()
      tx.onabort = tx.onerror = () => falha(tx.error ?? new Error('The settings could not be written'))
      tx.commit?.()
    })
  }

  private async ler(): Promise<void> {
    const db = this.db as IDBDatabase
    const tx = db.transaction(VALORES, 'readonly')
    const loja = tx.objectStore(VALORES)
    const [chaves, valores] = await Promise.all([pedir(loja.getAllKeys()), pedir(loja.getAll() as IDBRequest<unknown[]>)])
    const avariados: [IDBValidKey, unknown][] = []
    chaves.forEach((chave, i) => {
      const valor = valores[i]
      if (typeof chave === 'string' && isRegistro(valor)) this.memoria.set(chave, valor)
      else avariados.push([chave, valor])
    })
    if (avariados.length > 0) await separar(db, avariados)
    await this.repetirDiario()
  }

  private get chaveDiario(): string {
    return `${this.nome}.diario`
  }

  /** Takes over what the last visit could not write any more. */
  private async repetirDiario(): Promise<void> {
    const texto = lerLocal(this.chaveDiario)
    if (!texto) return
    let entradas: unknown = []
    try {
      entradas = JSON.parse(texto)
    } catch {
      // Half a journal is no journal.
    }
    const novas: [string, Registro][] = []
    for (const entrada of Array.isArray(entradas) ? entradas : []) {
      const [chave, registro] = Array.isArray(entrada) ? entrada : []
      if (typeof chave !== 'string' || !isRegistro(registro)) continue
      if (registro.em <= (this.memoria.get(chave)?.em ?? 0)) continue
      this.memoria.set(chave, registro)
      novas.push([chave, registro])
    }
    if (novas.length > 0) await this.transacao(novas).catch(() => undefined)
    if (lerLocal(this.chaveDiario) === texto) gravarLocal(this.chaveDiario, null)
  }

  private acompanhar(): void {
    if (typeof BroadcastChannel !== 'undefined') {
      this.canal = new BroadcastChannel(this.nome)
      this.canal.onmessage = ({ data }: MessageEvent<[string, Registro][]>) => {
        for (const [chave, registro] of data) if (registro.em > (this.memoria.get(chave)?.em ?? 0)) this.memoria.set(chave, registro)
      }
    }
    const db = this.db as IDBDatabase
    db.onversionchange = () => db.close()
    const sair = () => {
      if (this.pendentes.size > 0) gravarLocal(this.chaveDiario, JSON.stringify([...this.pendentes]))
    }
    const esconder = () => document.visibilityState === 'hidden' && sair()
    if (typeof document !== 'undefined') {
      addEventListener('pagehide', sair)
      document.addEventListener('visibilitychange', esconder)
    }
    this.parar = () => {
      this.canal?.close()
      if (typeof document !== 'undefined') {
        removeEventListener('pagehide', sair)
        document.removeEventListener('visibilitychange', esconder)
      }
    }
  }
}

function abrirBanco(nome: string): Promise<IDBDatabase> {
  return new Promise((ok, falha) => {
    const pedido = indexedDB.open(nome, 1)
    let tarde = false
    const relogio = setTimeout(() => {
      tarde = true
      falha(new Error('The settings take too long to open'))
    }, ESPERA_ABRIR)
    pedido.onupgradeneeded = () => {
      pedido.result.createObjectStore(VALORES)
      pedido.result.createObjectStore(AVARIADOS, { autoIncrement: true })
    }
    pedido.onsuccess = () => {
      clearTimeout(relogio)
      if (tarde) pedido.result.close()
      else ok(pedido.result)
    }
    pedido.onerror = () => {
      clearTimeout(relogio)
      falha(pedido.error)
    }
  })
}

function separar(db: IDBDatabase, avariados: readonly [IDBValidKey, unknown][]): Promise<void> {
  return new Promise((ok, falha) => {
    const tx = db.transaction([VALORES, AVARIADOS], 'readwrite')
    for (const [chave, valor] of avariados) {
      tx.objectStore(AVARIADOS).add({ chave, valor })
      tx.objectStore(VALORES).delete(chave)
    }
    tx.oncomplete = () => ok()
    tx.onabort = () => falha(tx.error)
  })
}

function pedir<T>(pedido: IDBRequest<T>): Promise<T> {
  return new Promise((ok, falha) => {
    pedido.onsuccess = () => ok(pedido.result)
    pedido.onerror = () => falha(pedido.error)
  })
}

function isRegistro(x: unknown): x is Registro {
  if (typeof x !== 'object' || x === null) return false
  const { t, v, em } = x as Partial<Record<'t' | 'v' | 'em', unknown>>
  if (typeof em !== 'number') return false
  switch (t) {
    case 'int':
    case 'double':
      return typeof v === 'number'
    case 'bool':
      return typeof v === 'boolean'
    case 'text':
      return typeof v === 'string'
    case 'list':
      return Array.isArray(v) && v.every(i => typeof i === 'string')
    case 'gone':
      return true
    default:
      return false
  }
}

function lerLocal(chave: string): string | null {
  try {
    return localStorage.getItem(chave)
  } catch {
    return null
  }
}

function gravarLocal(chave: string, texto: string | null): void {
  try {
    texto === null ? localStorage.removeItem(chave) : localStorage.setItem(chave, texto)
  } catch {
    // Full or forbidden: the database itself still has its chance.
  }
}
