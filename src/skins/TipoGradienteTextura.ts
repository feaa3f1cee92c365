/*
 * Sorts gradients into kinds and derives from the kind both the colour stops and the colours
 * offered for editing. The kind is inferred from the gradient's type and its number of colours,
 * and the stop methods build on that answer.
 */
import type { Gradiente } from '../foundation/Gradiente'
import type { Cor } from '../foundation/unidades'
import { Strings } from '../texts/Strings'

/** What the editor made a gradient as: stripes are a linear gradient whose colours stand twice, joined by hard stops. */
export type TipoGradienteTextura = 'LISTRAS' | 'LINEAR' | 'RADIAL'

/**
 * Two equal stops make a hard edge: four colours change at 0.5, six at 0.33 and 0.66.
 */
const STOPS_LISTRAS: Readonly<Record<number, readonly number[]>> = { 4: [0, 0.5, 0.5, 1], 6: [0, 0.33, 0.33, 0.66, 0.66, 1] }

export const TipoGradienteTextura = {
  values: ['LISTRAS', 'LINEAR', 'RADIAL'] as readonly TipoGradienteTextura[],

  getNomeUI(tipo: TipoGradienteTextura): string {
    if (tipo === 'RADIAL') return Strings.btnRadialDialogTemas
    return tipo === 'LINEAR' ? Strings.btnLinearDialogTemas : Strings.btnListrasDialogTemas
  },

  getTipoByGradiente(g: Gradiente): TipoGradienteTextura {
    if (g.tipo === 'RadialGradient') return 'RADIAL'
    return g.tipo === 'LinearGradient' && g.colors.length >= 4 ? 'LISTRAS' : 'LINEAR'
  },

  resolverStops(tipo: TipoGradienteTextura, cores: readonly Cor[]): readonly number[] | null {
    // Stripes have stops for 4 or 6 colours only; five colours count as stripes too, but give
    // null.
    return tipo === 'LISTRAS' ? (STOPS_LISTRAS[cores.length] ?? null) : null
  },

  resolverStopsByGradient(g: Gradiente): readonly number[] | null {
    return TipoGradienteTextura.resolverStops(TipoGradienteTextura.getTipoByGradiente(g), g.colors)
  },

  aplicarStops(g: Gradiente): Gradiente {
    const stops = TipoGradienteTextura.resolverStopsByGradient(g)
    // The result is a copy whose former stops are replaced, even when the new value is null.
    if (g.tipo === 'LinearGradient') return { ...g, stops }
    if (g.tipo === 'RadialGradient') return { ...g, stops, focal: null }
    throw new TypeError(`TIPO DE GRADIENT NÃO SUPORTADDO, g.runtimeType: ${g.tipo}`)
  },

  /** The colours that the player edits. */
  parseCoresGradFromTipo(tipo: TipoGradienteTextura, g: Gradiente): Cor[] {
    const { colors } = g
    // Picks one of each pair: [a, a, b, b] gives a and b by 0 and 3, and [a, a, b, b, c, c] gives
    // a, b and c by 0, 3 and 5. Other counts return a copy of all colours.
    const quais = tipo === 'LISTRAS' ? { 4: [0, 3], 6: [0, 3, 5] }[colors.length] : undefined
    return quais ? quais.map(i => colors[i] as Cor) : [...colors]
  },
}
