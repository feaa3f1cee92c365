import type { Fase } from './Fase'

/** One effect parameter on a strip. */
export interface KnobHolder {
  readonly nome: string
  readonly valorInicial: number
  readonly minMax: readonly [min: number, max: number]
  readonly onChanged: (fase: Fase, valor: number) => void
}
