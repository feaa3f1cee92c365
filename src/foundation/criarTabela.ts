import { ResourceHolder } from './ResourceHolder'
import { ResourceManager } from './ResourceManager'
import { vnClasseTela } from './vnTamanhoTela'

/** Adds an entry's variants to the holder, or gives the value itself when there is nothing to choose. */
export type Entrada<T> = (h: ResourceHolder) => ResourceHolder | T

export type Tabela<T, K extends string> = Readonly<Record<K, T>> & {
  /** Looks one holder up as this table does. */
  get(h: ResourceHolder): T
}

/**
 * A table whose entries are resolved when they are first read, and again after the window's shortest side has changed.
 * Reading an entry inside a view subscribes it to the screen class, so sizes change on screen by themselves.
 */
export function criarTabela<T, K extends string>(get: (h: ResourceHolder) => T, entradas: Readonly<Record<K, Entrada<T>>>): Tabela<T, K> {
  const tabela = { get } as Record<string, unknown>
  for (const [chave, entrada] of Object.entries<Entrada<T>>(entradas)) {
    let valor: T | undefined
    let lado = Number.NaN
    Object.defineProperty(tabela, chave, {
      enumerable: true,
      get() {
        void vnClasseTela.value
        const agora = ResourceManager.userSwDp
        if (lado !== agora) {
          const resultado = entrada(new ResourceHolder())
          valor = resultado instanceof ResourceHolder ? get(resultado) : resultado
          lado = agora
        }
        return valor
      },
    })
  }
  return tabela as Tabela<T, K>
}

/** A lookup that must find something: an entry without a fitting variant is a mistake in its table. */
export function lerNumero(h: ResourceHolder): number {
  const valor = ResourceManager.get(h)
  if (typeof valor !== 'number') throw new TypeError('No variant of this number fits')
  return valor
}

export function lerBool(h: ResourceHolder): boolean {
  const valor = ResourceManager.get(h)
  if (typeof valor !== 'boolean') throw new TypeError('No variant of this flag fits')
  return valor
}
