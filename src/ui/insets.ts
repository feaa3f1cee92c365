/*
 * Spells out shorthand margins and corner radii as plain numbers: one number counts for every side
 * or corner, an absent one as 0.
 */
import type { Insets } from '../foundation/geometria'
import type { Margens, Raios } from './estilos'

export function paraInsets(m: Margens): Insets {
  if (typeof m === 'number') return { left: m, top: m, right: m, bottom: m }
  return { left: m.left ?? 0, top: m.top ?? 0, right: m.right ?? 0, bottom: m.bottom ?? 0 }
}

export function maiorRaio(r: Raios): number {
  return typeof r === 'number' ? r : Math.max(r.topLeft ?? 0, r.topRight ?? 0, r.bottomRight ?? 0, r.bottomLeft ?? 0)
}
