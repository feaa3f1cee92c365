import type { Signal } from '@preact/signals'

/** What the tempo tiles ask of the sound and of the loops. */
export interface ServicosAndamento {
  /** The tempo of everything that plays, in beats per minute. */
  readonly vnBpm: Signal<number>
  /** Stores the tempo and loads the running loops anew. */
  setBpm(bpm: number): Promise<void>
  readonly isLoopTocando?: () => boolean
  /** True when each category of loops has a tempo of its own. */
  readonly lembrarBpmPorCategoria?: () => boolean
  /** Remembers the tempo for the category of the current loop. */
  readonly salvarBpmDaCategoriaAtual?: (bpm: number) => void
}

let servicos: ServicosAndamento | null = null

/** Start-up says where the tempo lives. */
export function definirServicosAndamento(novos: ServicosAndamento | null): void {
  servicos = novos
}

export function exigirServicosAndamento(): ServicosAndamento {
  if (!servicos) throw new Error('Start-up has not connected the tempo yet')
  return servicos
}
