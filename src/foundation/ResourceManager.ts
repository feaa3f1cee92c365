import { configuracao } from './configuracao'
import type { ResourceHolder, ResourceItem } from './ResourceHolder'
import { TipoDirAssets } from './TipoDirAssets'
import type { TipoLinguagem } from './TipoLinguagem'
import { TipoVKApp } from './TipoVKApp'
import { classeDoLado, vnClasseTela, vnTamanhoTela } from './vnTamanhoTela'

/** What the lookup needs to know of the window; {@link fatosDaJanela} reads it from a real one. */
export interface FatosIniciais {
  /** Locale of the browser: "pt-BR" or "pt_BR". */
  locale: string
  largura: number
  altura: number
  /** Application id of the edition; the build setting by default. */
  packageName?: string
}

const { COMMON_TECLADO_DE_PIANO, COMMON_TECLADO_DE_BOTOES, COMMON_BAIXARIA_STRADELLA, COMMON_ACCORDIONS, COMMON_ACCORDIONS_E_HARMONIUM } =
  TipoDirAssets

/** Shared folders in search order, by the edition's index. */
const PASTAS_COMUNS: readonly (readonly TipoDirAssets[])[] = [
  [COMMON_TECLADO_DE_PIANO, COMMON_BAIXARIA_STRADELLA, COMMON_ACCORDIONS, COMMON_ACCORDIONS_E_HARMONIUM],
  [COMMON_TECLADO_DE_BOTOES, COMMON_BAIXARIA_STRADELLA, COMMON_ACCORDIONS, COMMON_ACCORDIONS_E_HARMONIUM],
  [COMMON_TECLADO_DE_BOTOES, COMMON_ACCORDIONS, COMMON_ACCORDIONS_E_HARMONIUM],
  [COMMON_TECLADO_DE_PIANO, COMMON_ACCORDIONS_E_HARMONIUM],
  [COMMON_TECLADO_DE_PIANO],
]

let flavor: TipoVKApp | null = null
let userLang: TipoLinguagem = 'EN'
let userSwDp = 0

function exigirInicio(): TipoVKApp {
  if (!flavor) throw new Error('ResourceManager.inicializar has not run yet')
  return flavor
}

/** Finds the variant of a resource that fits the running edition, the player's language and the screen. */
export const ResourceManager = {
  /** The running edition. */
  get flavor(): TipoVKApp {
    return exigirInicio()
  },

  get userLang(): TipoLinguagem {
    exigirInicio()
    return userLang
  },

  /** Shortest side of the window in CSS pixels; follows a resize. */
  get userSwDp(): number {
    exigirInicio()
    return userSwDp
  },

  get isInicializado(): boolean {
    return flavor !== null
  },

  /** Fixes edition, language and screen. Runs once, before the first render and before any table is read. */
  inicializar({ locale, largura, altura, packageName = configuracao.packageName }: FatosIniciais): void {
    if (flavor) throw new Error('ResourceManager.inicializar has already run')
    const edicao = configuracao.edicaoPorId[packageName]
    const tipo = TipoVKApp.values.find(t => t.name === edicao)
    if (!tipo) throw new Error(`No edition has the application id ${packageName}`)
    flavor = tipo
    userLang = linguagemDoLocale(locale)
    ResourceManager.redimensionar(largura, altura)
  },

  /** Tells the tables and the layout the window's new size. */
  redimensionar(largura: number, altura: number): void {
    const lado = Math.min(largura, altura)
    userSwDp = lado
    const classe = classeDoLado(lado)
    const antes = vnTamanhoTela.peek()
    vnClasseTela.value = classe
    if (antes.largura !== largura || antes.altura !== altura) vnTamanhoTela.value = { largura, altura, classe }
  },

  getTipoDirAssetsCommonsByFlavor(tipo: TipoVKApp): readonly TipoDirAssets[] {
    return PASTAS_COMUNS[tipo.index] ?? []
  },

  /** The value of the fitting variant, or null. */
  get(holder: ResourceHolder): unknown {
    const edicao = exigirInicio()
    const { variantes } = holder
    const pasta =
      [edicao.dirAssets, ...ResourceManager.getTipoDirAssetsCommonsByFlavor(edicao)].find(p => variantes.has(p)) ?? TipoDirAssets.GLOBAL
    const daPasta = variantes.get(pasta)
    const global = variantes.get(TipoDirAssets.GLOBAL)
    const naPasta = daPasta?.get(userLang)
    const achou = noLado(naPasta ?? global?.get(userLang) ?? daPasta?.get('EN'))
    if (achou !== null) return achou
    if (naPasta) return noLado(daPasta?.get('EN')) ?? noLado(global?.get('EN'))
    return noLado(global?.get(userLang) ?? global?.get('EN'))
  },
}

/** The variant with the largest minimum side that the screen still reaches. */
function noLado(itens: readonly ResourceItem[] | undefined): unknown {
  if (!itens) return null
  for (let i = itens.length - 1; i >= 0; i--) {
    const item = itens[i] as ResourceItem
    if (item.swDp <= userSwDp) return item.value
  }
  return null
}

/** Bengali texts exist, but no locale chooses them. */
export function linguagemDoLocale(locale: string): TipoLinguagem {
  const l = locale.toLowerCase()
  if (l.startsWith('en')) return 'EN'
  if (l.startsWith('es')) return 'ES'
  if (l.startsWith('pt')) return 'PT'
  if (l.startsWith('hi')) return 'HI'
  return 'EN'
}

/** What a real window says of itself. */
export function fatosDaJanela(): FatosIniciais {
  return { locale: navigator.language, largura: window.innerWidth, altura: window.innerHeight }
}

/** Keeps sizes and layout in step with the window until the returned function is called. */
export function acompanharJanela(): () => void {
  const medir = () => ResourceManager.redimensionar(window.innerWidth, window.innerHeight)
  window.addEventListener('resize', medir)
  medir()
  return () => window.removeEventListener('resize', medir)
}
