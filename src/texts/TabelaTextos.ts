import { vnClasseTela } from '../foundation/vnTamanhoTela'
import type { TextosProntos } from './TextosDoIdioma'

/** A table as everybody reads it: `Strings.labelPiano`. */
export type TabelaTextos<K extends string> = Readonly<Record<K, string>>

/** From this screen class on (shortest side 600) a text's longer wording fits. */
export const CLASSE_TABLET = 4

const CEDO_DEMAIS: object = new Proxy(Object.create(null), {
  get(_, chave) {
    if (typeof chave === 'symbol' || chave === 'toJSON' || chave === 'then') return undefined
    throw new Error(`Text "${chave}" was read before carregarTextos had finished; read texts when they are shown, not while modules load`)
  },
})

export function criarTabelaTextos<K extends string>(): TabelaTextos<K> {
  return Object.create(CEDO_DEMAIS) as TabelaTextos<K>
}

/** Fills a table, or replaces what it held. */
export function preencherTabela<K extends string>(tabela: TabelaTextos<K>, textos: TextosProntos<K>): void {
  Object.setPrototypeOf(tabela, Object.prototype)
  juntarATabela(tabela, textos)
}

/** Adds some texts; reading one of the others goes on being an error. */
export function juntarATabela<K extends string>(tabela: TabelaTextos<K>, textos: Partial<TextosProntos<K>>): void {
  for (const [chave, valor] of Object.entries(textos) as [K, TextosProntos<K>[K]][])
    Object.defineProperty(tabela, chave, {
      configurable: true,
      enumerable: true,
      ...(typeof valor === 'string' ? { value: valor } : { get: () => valor[vnClasseTela.value < CLASSE_TABLET ? 0 : 1] }),
    })
}
