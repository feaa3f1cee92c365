import type { TextoEstilizadoHolder } from '../../ui/TextoEstilizadoHolder'
import type { Fase } from './Fase'

export interface VolumePan {
  readonly volume: number
  /** −1 is left, 1 is right. */
  readonly pan: number
}

/** Something with a volume and a pan of its own. Both live with their owner; the mixer only moves them. */
export interface CanalMixer {
  readonly id: string
  readonly titulo: readonly TextoEstilizadoHolder[]
  readonly volMinMax: readonly [min: number, max: number]
  readonly limiarAlerta: number
  get(): VolumePan
  /** Sounds an example from the beginning of a drag to its end, and keeps the values then. */
  onAlterar(fase: Fase, valores: VolumePan): void
  /** Back to the values of the first day, kept at once. */
  restaurar(): void
}
