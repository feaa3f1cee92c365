/*
 * Turns a table of picture rows into an object whose properties choose their image when read.
 * `definirImages` gives each key a getter, which picks the edition's variant, then the file for
 * the current language or screen class, and keeps the `ImageHolder` it builds. The same function
 * can add a further table to an existing object later.
 */
import { ImageHolder } from '../foundation/ImageHolder'
import type { ResourceHolder } from '../foundation/ResourceHolder'
import { ResourceManager } from '../foundation/ResourceManager'
import { TipoDirAssets } from '../foundation/TipoDirAssets'
import { vnClasseTela } from '../foundation/vnTamanhoTela'
import { edicaoDoBuild } from './edicaoDoBuild'
import { escolherImagem } from './escolherImagem'
import type { Arquivo, LinhaImagem } from './LinhaImagem'
import type { Idioma, NomePasta } from './LinhaTexto'
import { pastasDaEdicao } from './pastasDaEdicao'
import { CLASSE_TABLET } from './TabelaTextos'
import { imagens } from './tabelas/imagens'

type TabelaImages = Readonly<Record<keyof typeof imagens, ImageHolder>> & {
  /** The image of a resource with variants, or the empty image. */
  readonly get: (holder: ResourceHolder) => ImageHolder
}

/** The fixed pictures, each built at its first read. A picture that the edition lacks reads as `ImageHolder.EMPTY`. */
export const Images = criarImages(imagens, pastasDaEdicao(edicaoDoBuild())) as TabelaImages

/**
 * `Images` above calls this while the module loads, which works because function declarations are
 * hoisted; a `const` arrow function here would throw.
 */
export function criarImages(
  tabela: Readonly<Record<string, LinhaImagem>>,
  pastas: readonly NomePasta[],
): Readonly<Record<string, unknown>> {
  const images = {
    get: (holder: ResourceHolder) => {
      const imagem = ResourceManager.get(holder)
      return imagem instanceof ImageHolder ? imagem : ImageHolder.EMPTY
    },
  }
  definirImages(images, tabela, pastas)
  return images
}

/**
 * The properties aren't configurable, so defining a key a second time on the same object throws;
 * tables added to one object must not share keys.
 */
export function definirImages(images: object, tabela: Readonly<Record<string, LinhaImagem>>, pastas: readonly NomePasta[]): void {
  for (const [chave, linha] of Object.entries(tabela)) {
    // One cache per key, by path: a picture with a phone and a tablet file ends up with two
    // holders and returns the same one for the same path.
    const prontas = new Map<string, ImageHolder>()
    Object.defineProperty(images, chave, {
      enumerable: true,
      get() {
        const escolhida = escolherImagem(linha, pastas)
        if (!escolhida) return ImageHolder.EMPTY
        const [pasta, [arquivo, escala = null, fatia]] = escolhida
        // Worked out at every read, so a changed screen class or language takes effect without
        // rebuilding the table.
        const caminho = `${TipoDirAssets[pasta].path}/${arquivoDeAgora(arquivo)}`
        let imagem = prontas.get(caminho)
        if (!imagem) {
          imagem = new ImageHolder('', escala, fatia && { left: fatia[0], top: fatia[1], right: fatia[2], bottom: fatia[3] })
          imagem.path = caminho
          prontas.set(caminho, imagem)
        }
        return imagem
      },
    })
  }
}

function arquivoDeAgora(arquivo: Arquivo): string {
  if (typeof arquivo === 'string') return arquivo
  if ('en' in arquivo) {
    // Before the resource manager is ready, the English file is used; a language without a file of
    // its own falls back to it too.
    const idioma = ResourceManager.isInicializado ? (ResourceManager.userLang.toLowerCase() as Idioma) : 'en'
    return arquivo[idioma] ?? arquivo.en
  }
  return arquivo[vnClasseTela.value < CLASSE_TABLET ? 0 : 1]
}
