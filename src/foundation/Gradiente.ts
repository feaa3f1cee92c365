import { changeBrightness } from './cores'
import type { Alinhamento } from './geometria'
import type { Cor } from './unidades'

/** What a gradient shows beyond its ends. */
export const TileMode = { clamp: 'clamp', repeated: 'repeated', mirror: 'mirror', decal: 'decal' } as const
export type TileMode = (typeof TileMode)[keyof typeof TileMode]

interface Comum {
  readonly colors: readonly Cor[]
  /** Places of the colours from 0 to 1; null spreads them evenly. */
  readonly stops: readonly number[] | null
  readonly tileMode: TileMode
  /** Rotation about the middle, in radians. */
  readonly transform?: number | null
}

export interface LinearGradient extends Comum {
  readonly tipo: 'LinearGradient'
  readonly begin: Alinhamento
  readonly end: Alinhamento
}

export interface RadialGradient extends Comum {
  readonly tipo: 'RadialGradient'
  readonly center: Alinhamento
  /** As a fraction of the box's shorter side. */
  readonly radius: number
  readonly focal?: Alinhamento | null
  readonly focalRadius?: number
}

export interface SweepGradient extends Comum {
  readonly tipo: 'SweepGradient'
  readonly center: Alinhamento
  /** Radians, clockwise from the right. */
  readonly startAngle: number
  readonly endAngle: number
}

export type Gradiente = LinearGradient | RadialGradient | SweepGradient

/** Every colour lighter or darker. A radial gradient loses its focal point, a sweep repeats. */
export function changeBrightnessGrad<G extends Gradiente | null>(g: G, amount: number): G {
  if (!g || amount === 0) return g
  const colors = g.colors.map(c => changeBrightness(c, amount))
  if (g.tipo === 'RadialGradient') return { ...g, colors, focal: null }
  if (g.tipo === 'SweepGradient') return { ...g, colors, tileMode: TileMode.repeated }
  return { ...g, colors }
}

export function isLinearGradientHorizontal({ begin, end }: LinearGradient): boolean {
  const noLado = (a: Alinhamento) => a.y === 0 && Math.abs(a.x) === 1
  return noLado(begin) && noLado(end)
}

/** Twenty-four rays from above the top edge, every second one lit. */
export function createSunburstGradient(): SweepGradient {
  const setores = Array.from({ length: 24 }, (_, i) => i)
  return {
    tipo: 'SweepGradient',
    center: { x: 0, y: -1.3 },
    startAngle: 0,
    endAngle: Math.PI * 2,
    colors: setores.flatMap(i => (i % 2 === 0 ? [0, 0] : [0x12405164, 0x12405164])),
    stops: setores.flatMap(i => [i / 24, (i + 1) / 24]),
    tileMode: TileMode.repeated,
    transform: 0,
  }
}
