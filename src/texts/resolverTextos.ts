/*
 * Turns the text tables into finished wording for one edition and language. Each entry is narrowed
 * to one wording, then its `{key|form}` quotes are filled in by recursion through `ler` and
 * `citar`, which look quoted keys up in `todas` whichever table quotes them. Quoted results are
 * cached for one call only, and the first bad entry aborts the whole result.
 */
import type { TipoLinguagem } from '../foundation/TipoLinguagem'
import type { TipoVKApp } from '../foundation/TipoVKApp'
import { capitalize } from '../foundation/textos'
import type { Idioma, LinhaTexto, NomePasta, PorIdioma, Redacao, TabelaDeTextos } from './LinhaTexto'
import { pastasDaEdicao } from './pastasDaEdicao'
import type { TextosDoIdioma, TextosProntos } from './TextosDoIdioma'
import { estilos } from './tabelas/estilos'
import { generos } from './tabelas/generos'
import { texturas } from './tabelas/texturas'
import { todas } from './tabelas/todas'

/** What `{key|…}` can do to the text that it takes in. */
const MODOS: Readonly<Record<string, (texto: string) => string>> = {
  minusculas: t => t.toLowerCase(),
  maiusculas: t => t.toUpperCase(),
  capitalizado: capitalize,
  // Lets a two-line label be quoted in running text: 'CHORDS\nON DRAG' becomes 'CHORDS ON DRAG'.
  umaLinha: t => t.replaceAll('\n', ' '),
}

const ehRedacao = (v: LinhaTexto | PorIdioma): v is Redacao => typeof v === 'string' || Array.isArray(v)

/** The wording for one edition and language: the edition's own folder first, then the folders that it shares, then everybody's. */
function escolher(linha: LinhaTexto, pastas: readonly NomePasta[], idioma: Idioma): Redacao | undefined {
  if (ehRedacao(linha)) return linha
  // Only the first folder with an entry counts; later folders don't fill in its missing languages.
  const pasta = pastas.find(p => linha[p])
  const propria = pasta === undefined ? undefined : linha[pasta]
  if (propria !== undefined && ehRedacao(propria)) return propria
  // Language outranks folder, and English is the last resort. If the folder found is
  // FLAVOR_PIANO_AC, which lacks `hi`, and the row has no shared `hi`, the folder's own English is
  // used.
  return propria?.[idioma] ?? linha[idioma] ?? propria?.en ?? linha.en
}

/** Every text as one edition shows it in one language. A text that is missing, or that quotes a missing one, is an error here and never on a screen. */
export function resolverTextos(edicao: TipoVKApp, lang: TipoLinguagem): TextosDoIdioma {
  const idioma = lang.toLowerCase() as Idioma
  const pastas = pastasDaEdicao(edicao)
  const prontos = new Map<string, Redacao>()

  const ler = (tabela: TabelaDeTextos, chave: string, citadas: readonly string[]): Redacao => {
    const linha = tabela[chave]
    const redacao = linha === undefined ? undefined : escolher(linha, pastas, idioma)
    if (redacao === undefined) throw new Error(`No text for ${[...citadas, chave].join(' → ')} (${edicao.name}, ${lang})`)
    const completar = (texto: string) =>
      texto.replace(/\{(\w+)(?:\|(\w+))?\}/g, (_, outra: string, modo?: string) => {
        // Must run before `citar`, or two texts quoting each other would recurse forever.
        if (citadas.includes(outra) || outra === chave) throw new Error(`${chave} quotes itself: ${citadas.join(' → ')}`)
        const valor = citar(outra, [...citadas, chave])
        const mudar = modo === undefined ? (t: string) => t : MODOS[modo]
        if (!mudar) throw new Error(`${chave} uses the unknown form "${modo}"`)
        return mudar(valor)
      })
    return typeof redacao === 'string' ? completar(redacao) : [completar(redacao[0]), completar(redacao[1])]
  }

  const citar = (chave: string, citadas: readonly string[]): string => {
    const valor = prontos.get(chave) ?? ler(todas, chave, citadas)
    // Stored only once fully resolved, so a cached value never hides a cycle. Pairs are stored
    // too, and still fail the check below on every quote.
    prontos.set(chave, valor)
    if (typeof valor !== 'string') throw new Error(`${chave} changes with the screen and cannot be quoted`)
    return valor
  }

  const tudo = <K extends string>(tabela: Readonly<Record<K, LinhaTexto>>): TextosProntos<K> =>
    Object.fromEntries(Object.keys(tabela).map(chave => [chave, ler(tabela, chave, [])])) as TextosProntos<K>

  return { strings: tudo(todas), estilos: tudo(estilos), generos: tudo(generos), texturas: tudo(texturas) }
}
