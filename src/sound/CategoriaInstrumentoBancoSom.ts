import { ResourceManager } from '../foundation/ResourceManager'
import type { CategoriaSuperiorInstrumentos } from './CategoriaSuperiorInstrumentos'
import { CATEGORIAS, type LinhaCategoria } from './categoriasInstrumentos'

/** What kind of instrument a sound bank is. Catalogues store the name. */
export type CategoriaInstrumentoBancoSom = keyof typeof CATEGORIAS

const linha = (cat: CategoriaInstrumentoBancoSom): LinhaCategoria => CATEGORIAS[cat]

export const CategoriaInstrumentoBancoSom = {
  values: Object.keys(CATEGORIAS) as readonly CategoriaInstrumentoBancoSom[],

  isCategoria: (nome: string): nome is CategoriaInstrumentoBancoSom => Object.hasOwn(CATEGORIAS, nome),

  getCategoriaSuperior: (cat: CategoriaInstrumentoBancoSom): CategoriaSuperiorInstrumentos => linha(cat).superior,

  getThumbDefault: (cat: CategoriaInstrumentoBancoSom): string => linha(cat).thumb ?? linha(cat).superior.thumbDefault,

  /** One of an accordion's own voices. */
  isAcordeon: (cat: CategoriaInstrumentoBancoSom): boolean => cat.endsWith('_ACC'),

  getMapNomesUICat: (cat: CategoriaInstrumentoBancoSom): LinhaCategoria['nomes'] => linha(cat).nomes,

  /** @param labelSynth what the button of a synthesizer reads; null: its usual label */
  getNomeUICurtoRegWire(cat: CategoriaInstrumentoBancoSom, labelSynth: string | null = null): string {
    if (cat === 'SYNTH' && labelSynth !== null) return labelSynth
    const { curto } = linha(cat)
    return curto ? (curto[ResourceManager.userLang] ?? curto.EN) : '_x_x_'
  },
} as const
