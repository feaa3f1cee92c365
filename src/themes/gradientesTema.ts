import { isTela7Mais } from '../foundation/dispositivo'
import type { RadialGradient } from '../foundation/Gradiente'
import type { BgBaixariaSkin } from '../skins/BgBaixariaSkin'
import { TipoGradienteTextura } from '../skins/TipoGradienteTextura'

/** Where the colours of a body's round gradient begin; none spreads them evenly. */
export function getStopsDefaultRadialGradient(
  numCores: number,
  { isAccordionPreview = true }: { isAccordionPreview?: boolean } = {},
): readonly number[] | null {
  if (numCores === 2) return [0, 0.8]
  if (numCores !== 3) return null
  const isGrande = isTela7Mais()
  return isAccordionPreview ? [0, 0.5, isGrande ? 0.8 : 0.7] : [0, 0.65, isGrande ? 0.9 : 0.85]
}

export function clonarRadialGradientWith(gradient: RadialGradient, radius: number): RadialGradient {
  const { tipo, center, colors, stops, tileMode } = gradient
  return radius < 0 ? gradient : { tipo, center, colors, stops, tileMode, radius, focalRadius: 0 }
}

/** Older themes don't say what their gradient was made as, and its stops belong to the screen. */
export function normalizarGradiente(skin: BgBaixariaSkin, isPredefinido: boolean): void {
  const { gradient } = skin
  if (gradient?.tipo !== 'RadialGradient') return
  if (isPredefinido) skin.tipoGradiente ??= TipoGradienteTextura.getTipoByGradiente(gradient)
  if (skin.tipoGradiente !== 'RADIAL') return
  skin.gradient = { ...gradient, stops: getStopsDefaultRadialGradient(gradient.colors.length, { isAccordionPreview: false }) }
}
