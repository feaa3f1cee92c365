import { criarSorteio, type Sorteio } from './sorteio'

/** Lists, enumerations and plain records. */

export function randomItem<T>(lista: readonly T[], { r, seed }: { r?: Sorteio | null; seed?: number | null } = {}): T {
  if (lista.length === 0) throw new RangeError('No item to choose from')
  return lista[Math.floor((r ?? criarSorteio(seed))() * lista.length)] as T
}

export function tryGet<T>(lista: readonly T[], indice: number | null | undefined): T | null {
  return indice === null || indice === undefined || indice < 0 || indice >= lista.length ? null : (lista[indice] as T)
}

/** The list as a ring: −1 is the last element. */
export function getCircular<T>(lista: readonly T[], indice: number): T {
  if (lista.length === 0) throw new RangeError('An empty list has no ring')
  return lista[((indice % lista.length) + lista.length) % lista.length] as T
}

export function tryGetCircular<T>(lista: readonly T[], indice: number): T | null {
  return lista.length === 0 ? null : getCircular(lista, indice)
}

/** Removes, in place, every element whose identity came before. */
export function unique<T>(lista: T[], identidade: (item: T) => unknown = i => i): T[] {
  const vistos = new Set<unknown>()
  let fim = 0
  for (const item of lista) {
    const id = identidade(item)
    if (vistos.has(id)) continue
    vistos.add(id)
    lista[fim++] = item
  }
  lista.length = fim
  return lista
}

/** Draws an item by weights, which need not add up to 1; without usable weights every item is as likely. */
export function getRamdomItemProb<T>(itens: readonly T[], probabilidades: readonly number[], seed?: number | null): T {
  if (itens.length === 0) throw new RangeError('ERRO: LISTA VAZIA NAO PODE PEGAR ITEM, INDEX OUT OF BOUNDS. itens.isEmpty!')
  if (probabilidades.length === itens.length) {
    if (probabilidades.some(p => p < 0)) throw new RangeError('Probabilidades não podem ser negativas.')
    const total = probabilidades.reduce((a, b) => a + b, 0)
    const alvo = total > 0 ? criarSorteio(seed)() * total : Number.POSITIVE_INFINITY
    let soma = 0
    for (const [i, p] of probabilidades.entries()) {
      soma += p
      if (soma > alvo) return itens[i] as T
    }
  }
  return randomItem(itens, { seed })
}

export function gerarListaAleatoria<T>(itens: readonly T[], quantos: number): T[] {
  return Array.from({ length: quantos }, () => randomItem(itens))
}

/** The weighted mean; −1 when the lists don't match or weigh nothing. */
export function calcMediaPonderada(valores: readonly number[], pesos: readonly number[]): number {
  const total = pesos.reduce((a, b) => a + b, 0)
  if (valores.length !== pesos.length || total === 0) return -1
  return valores.reduce((soma, v, i) => soma + v * (pesos[i] as number), 0) / total
}

export function gerarCombinacoesNListasCartesianProd<T>(listas: readonly (readonly T[])[]): T[][] {
  if (listas.length === 0) return []
  return listas.reduce<T[][]>((ate, lista) => ate.flatMap(c => lista.map(item => [...c, item])), [[]])
}

/** A member of an enumeration: its name itself, or a record that carries it. */
type Membro = string | { readonly name: string }

const nomeDe = (membro: Membro) => (typeof membro === 'string' ? membro : membro.name)

/** The member of that name, or null. */
export function byNameVK<T extends Membro>(valores: readonly T[], nome: string | null | undefined): T | null {
  return valores.find(v => nomeDe(v) === nome) ?? null
}

/** The member of that name; none for no name, an error for a name that nobody has. */
export function enumFromString<T extends Membro>(valores: readonly T[], nome: string | null | undefined): T | null {
  if (nome === null || nome === undefined || nome === '') return null
  const achado = byNameVK(valores, nome)
  if (achado === null) throw new RangeError(`No member is called ${nome}`)
  return achado
}

// biome-ignore lint/suspicious/noExplicitAny: any class will do
type Classe<T> = abstract new (...args: any[]) => T

export type ObjetoJson = Readonly<Record<string, unknown>>

/** A stored record of the class: itself when it already is one, else read from its JSON object. */
export function resolveFromJson<T extends object>(classe: Classe<T>, valor: unknown, ler: (json: ObjetoJson) => T): T | null {
  if (valor === null || valor === undefined) return null
  if (valor instanceof classe) return valor
  if (typeof valor !== 'object' || Array.isArray(valor)) throw new TypeError(`Expected a JSON object, got ${typeof valor}`)
  return ler(valor as ObjetoJson)
}

export function getPrettyStrJson(objeto: unknown): string {
  return JSON.stringify(objeto, null, 2)
}
