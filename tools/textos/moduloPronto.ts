import { LINGUAGENS, type TipoLinguagem } from '../../src/foundation/TipoLinguagem'
import { edicaoDoBuild } from '../../src/texts/edicaoDoBuild'
import { escolherImagem } from '../../src/texts/escolherImagem'
import { pastasDaEdicao } from '../../src/texts/pastasDaEdicao'
import { resolverTextos } from '../../src/texts/resolverTextos'
import { imagens } from '../../src/texts/tabelas/imagens'
import { chavesDoInicio } from './chavesDoInicio'

/** What a build ships in place of a module of the text room: only what one edition reads, already worked out. */
export function moduloPronto(caminho: string, packageName: string): string {
  const edicao = edicaoDoBuild(packageName || undefined)
  const idioma = /\/src\/texts\/idioma\/(\w+)\.ts$/.exec(caminho)?.[1]?.toUpperCase()
  const lang = LINGUAGENS.find(l => l === idioma)
  if (lang) return `export const textos = ${JSON.stringify(resolverTextos(edicao, lang))}`
  if (caminho.endsWith('/textosDoInicio.ts')) {
    const chaves = new Set(chavesDoInicio())
    const escolher = (l: TipoLinguagem) => Object.entries(resolverTextos(edicao, l).strings).filter(([chave]) => chaves.has(chave))
    return `export const textosDoInicio = ${JSON.stringify(Object.fromEntries(LINGUAGENS.map(l => [l, Object.fromEntries(escolher(l))])))}`
  }
  const pastas = pastasDaEdicao(edicao)
  const linhas = Object.entries(imagens).map(([chave, linha]) => {
    const escolhida = escolherImagem(linha, pastas)
    return [chave, escolhida && (escolhida[0] === 'GLOBAL' ? escolhida[1] : { [escolhida[0]]: escolhida[1] })]
  })
  return `export const imagens = ${JSON.stringify(Object.fromEntries(linhas))}`
}
