import { signal } from '@preact/signals'

/** Steps of the shortest side at which sizes, texts and layouts change. */
const LIMITES = [375, 392.7, 410.7, 600, 720] as const

export interface TamanhoTela {
  readonly largura: number
  readonly altura: number
  /** 0 is the smallest phone; 4 begins at 600 (small tablet), 5 at 720. */
  readonly classe: number
}

export function classeDoLado(menorLado: number): number {
  let classe = 0
  for (const limite of LIMITES) if (menorLado >= limite) classe++
  return classe
}

/** The window as it is now. Layout code reads it and so follows every resize. Only `ResourceManager.redimensionar` writes it. */
export const vnTamanhoTela = signal<TamanhoTela>({ largura: 0, altura: 0, classe: 0 })

/** Changes only when the window crosses a class border: tables of sizes hang on it, so that views redraw then and not at every pixel. */
export const vnClasseTela = signal(0)
