/*
 * Works out, at build time, the source of modules that would otherwise carry tables for every
 * language and edition. moduloPronto turns a path into either one language's texts or an entry of
 * MODULOS, lets that compute a plain value for the edition, and prints it as one exported
 * constant. The names found by nomesDoInicio decide which texts and pictures belong to the start.
 */
import { LINGUAGENS, type TipoLinguagem } from '../../src/foundation/TipoLinguagem'
import { tabelaImagesSkins } from '../../src/skins/formas/tabelaImagesSkins'
import { edicaoDoBuild } from '../../src/texts/edicaoDoBuild'
import { escolherImagem } from '../../src/texts/escolherImagem'
import { pastasDaEdicao } from '../../src/texts/pastasDaEdicao'
import { resolverTextos } from '../../src/texts/resolverTextos'
import { imagens } from '../../src/texts/tabelas/imagens'
import { nomesDoInicio } from './nomesDoInicio'

type Edicao = ReturnType<typeof edicaoDoBuild>

/** The modules that a build replaces, by the end of their path. Each ships only what one edition reads, already worked out. */
const MODULOS: Readonly<Record<string, (edicao: Edicao) => [nome: string, valor: unknown]>> = {
  'texts/textosDoInicio': edicao => ['textosDoInicio', textosDoInicio(edicao)],
  'texts/tabelas/imagens': edicao => ['imagens', imagensDaEdicao(edicao, chave => nomesDoInicio().has(chave))],
  'texts/tabelas/imagensDepois': edicao => ['imagensDepois', imagensDaEdicao(edicao, chave => !nomesDoInicio().has(chave))],
  'skins/formas/tabelaImagesSkins': edicao => ['tabelaImagesSkins', imagensDeSkins(edicao)],
}

/**
 * For /src/texts/idioma/es.ts the pattern yields es, which is matched as ES and gives that
 * language's texts. Other paths are looked up without /src/ and .ts, such as
 * texts/tabelas/imagens. An unknown path or language throws, which stops a build from shipping an
 * empty module. The value must survive JSON.stringify.
 */
export function moduloPronto(caminho: string, packageName: string): string {
  const edicao = edicaoDoBuild(packageName || undefined)
  const [, modulo = '', idioma] = /\/src\/((?:texts\/idioma\/(\w+)|[\w/]+))\.ts$/.exec(caminho) ?? []
  const lang = LINGUAGENS.find(l => l === idioma?.toUpperCase())
  const pronto = lang ? ['textos', resolverTextos(edicao, lang)] : MODULOS[modulo]?.(edicao)
  if (!pronto) throw new Error(`Nothing is prepared for ${caminho}`)
  return `export const ${pronto[0]} = ${JSON.stringify(pronto[1])}`
}

function textosDoInicio(edicao: Edicao) {
  const nomes = nomesDoInicio()
  const escolher = (l: TipoLinguagem) => Object.entries(resolverTextos(edicao, l).strings).filter(([chave]) => nomes.has(chave))
  return Object.fromEntries(LINGUAGENS.map(l => [l, Object.fromEntries(escolher(l))]))
}

/**
 * The two picture modules pass opposite tests for isAqui, so a key lands in exactly one of them.
 */
function imagensDaEdicao(edicao: Edicao, isAqui: (chave: string) => boolean) {
  const pastas = pastasDaEdicao(edicao)
  const linhas = Object.entries(imagens).flatMap(([chave, linha]) => {
    if (!isAqui(chave)) return []
    const escolhida = escolherImagem(linha, pastas)
    // A GLOBAL choice is written as the bare value; one from an edition's folder keeps the
    // folder's name as its key, so that escolherImagem can still choose it.
    return [[chave, escolhida && (escolhida[0] === 'GLOBAL' ? escolhida[1] : { [escolhida[0]]: escolhida[1] })]]
  })
  return Object.fromEntries(linhas)
}

function imagensDeSkins(edicao: Edicao) {
  // GLOBAL stands last, so a folder of the edition wins when the row has both. A row with neither
  // keeps its key with an empty object.
  const pastas = [...pastasDaEdicao(edicao), 'GLOBAL'] as const
  const linhas = Object.entries<Readonly<Record<string, unknown>>>(tabelaImagesSkins).map(([chave, linha]) => {
    const pasta = pastas.find(p => linha[p])
    return [chave, pasta ? { [pasta]: linha[pasta] } : {}]
  })
  return Object.fromEntries(linhas)
}
