import { signal } from '@preact/signals'
import type { ModelFirestore } from '../../foundation/ModelFirestore'
import type { BancoSom } from '../BancoSom'

/** What the current rhythm loop suggests to play with it. */
export interface RecomendacaoRitmo {
  readonly nomeLoop: string
  readonly idsBancos: readonly string[]
}

/** The rhythm room keeps it; null while there is no loop. */
export const vnRecomendacaoRitmo = signal<RecomendacaoRitmo | null>(null)

/** A saved instrument, as far as the lists of sounds show it. */
export interface SanfonaComSons extends ModelFirestore {
  readonly isAssets: boolean
  getBancoSom(): BancoSom
  getFullPathThumbAsset(): string
}

/** The saved instrument whose theme is in use; the theme room keeps it. Its own sound is listed while it is. */
export const vnSanfonaAtual = signal<SanfonaComSons | null>(null)
