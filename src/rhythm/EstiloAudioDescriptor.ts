import type { Milissegundos } from '../foundation/unidades'
import type { CarregarPorcaoParams } from '../platform/sampler/CarregarPorcaoParams'

/** The stretch of a loop file that repeats. */
export interface EstiloAudioMainDescriptor {
  readonly porcao: CarregarPorcaoParams
}

/** A drum break that takes the place of the main part for some beats. */
export interface EstiloAudioFillDescriptor {
  readonly porcao: CarregarPorcaoParams
  readonly numBeatsLength: number
  /** What follows those beats in the file rings on under the main part for so long … */
  readonly numBeatsShadowLength: number
  /** … and fades over this share of it. */
  readonly porcFadeoutBeatsShadowLenght: number
  /** Beats over which the main part comes back; null: a tenth of a second. */
  readonly numBeatsFadeInMainDuranteShadow: number | null
  readonly msFadeInIniciarFill: Milissegundos
}

/** How a loop file is laid out that holds more than one loop. */
export interface EstiloAudioDescriptor {
  readonly numBeatsPorCompasso: number
  readonly main: EstiloAudioMainDescriptor
  readonly fill: EstiloAudioFillDescriptor
}
