import { signal } from '@preact/signals'

/** What the current rhythm loop suggests to play with it. */
export interface RecomendacaoRitmo {
  readonly nomeLoop: string
  readonly idsBancos: readonly string[]
}

/** The rhythm room keeps it; null while there is no loop. */
export const vnRecomendacaoRitmo = signal<RecomendacaoRitmo | null>(null)
