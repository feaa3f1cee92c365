import type { Cor } from '../foundation/unidades'

interface InfoSanfona {
  readonly id: string
  readonly tags: readonly string[]
  /** Sounds that belong to it, by register. */
  readonly registros: readonly string[]
  readonly nomes: readonly [EN: string, PT: string, ES: string]
  readonly date: number
  readonly cor: Cor
  readonly numDownloads: number
}

/** The saved instruments that ship with the app. */
// biome-ignore format: one row a line
export const INFOS_SANFONAS_PREINSTALADAS: readonly InfoSanfona[] = [
  { id: 'grand_piano_def_1', tags: ['ACOUSTIC_PIANO'], registros: ['grand_piano_1'], nomes: ['Grand Piano', 'Piano de Cauda', 'Piano de Cola'], date: 1, cor: 0xffffffff, numDownloads: 1 },
  { id: 'electric_piano_def_1', tags: ['ELECTRIC_PIANO'], registros: ['electric_piano_1'], nomes: ['Electric Piano', 'Piano Elétrico', 'Piano Eléctrico'], date: 2, cor: 0xfffff681, numDownloads: 2 },
  { id: 'fantasia_pad_def_1', tags: ['PAD'], registros: ['fantasia_pad_1'], nomes: ['Fantasia Pad', 'Fantasia Pad', 'Fantasia Pad'], date: 3, cor: 0xfffa0000, numDownloads: 3 },
]

export const IDS_SANFONAS_PREINSTALADAS: readonly string[] = INFOS_SANFONAS_PREINSTALADAS.map(i => i.id)
/** Stands in for whatever can't be read; players' own themes are built on it. */
export const TEMA_DEFAULT_SE_ERRO = 'grand_piano_def_1'
