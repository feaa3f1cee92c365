import { limitar } from './limitar'
import { criarSorteio } from './sorteio'
import type { Cor } from './unidades'

/**
 * Arithmetic of colours. A colour is one unsigned 32-bit number, ARGB: 0xFFE6E6E6 is opaque light grey.
 * Mind that JavaScript's bit operators answer signed numbers; everything here gives unsigned ones.
 */

export const BRANCO: Cor = 0xffffffff
export const PRETO: Cor = 0xff000000
export const TRANSPARENTE: Cor = 0

const canal = (v: number) => limitar(Math.round(v), 0, 255)

/** A colour of four channels, 0 to 255. */
export function argb(a: number, r: number, g: number, b: number): Cor {
  return ((canal(a) << 24) | (canal(r) << 16) | (canal(g) << 8) | canal(b)) >>> 0
}

export const alfaDe = (cor: Cor): number => cor >>> 24
export const vermelhoDe = (cor: Cor): number => (cor >>> 16) & 255
export const verdeDe = (cor: Cor): number => (cor >>> 8) & 255
export const azulDe = (cor: Cor): number => cor & 255

/** The colour with another alpha, 0 to 255. */
export function comAlfa(cor: Cor, alfa: number): Cor {
  return ((canal(alfa) << 24) | (cor & 0xffffff)) >>> 0
}

/** The colour with another opacity, 0 to 1. */
export function comOpacidade(cor: Cor, opacidade: number): Cor {
  return comAlfa(cor, opacidade * 255)
}

/** What CSS and a canvas understand. */
export function corParaCss(cor: Cor): string {
  return `#${((((cor & 0xffffff) << 8) | (cor >>> 24)) >>> 0).toString(16).padStart(8, '0')}`
}

export interface Hsl {
  /** Degrees, 0 to 360. */
  h: number
  s: number
  l: number
}

export function corParaHsl(cor: Cor): Hsl {
  const r = vermelhoDe(cor) / 255
  const g = verdeDe(cor) / 255
  const b = azulDe(cor) / 255
  const max = Math.max(r, g, b)
  const min = Math.min(r, g, b)
  const delta = max - min
  const l = (max + min) / 2
  if (delta === 0) return { h: 0, s: 0, l }
  const s = l === 1 ? 0 : limitar(delta / (1 - Math.abs(2 * l - 1)))
  const h = max === r ? ((g - b) / delta + 6) % 6 : max === g ? (b - r) / delta + 2 : (r - g) / delta + 4
  return { h: h * 60, s, l }
}

export function hslParaCor({ h, s, l }: Hsl, alfa = 255): Cor {
  const c = (1 - Math.abs(2 * l - 1)) * s
  const k = (n: number) => {
    const x = (n + h / 60) % 6
    return l - c / 2 + c * limitar(Math.abs(x - 3) - 1)
  }
  return argb(alfa, k(0) * 255, k(4) * 255, k(2) * 255)
}

function mudarLuz(cor: Cor, quanto: number): Cor {
  const hsl = corParaHsl(cor)
  return hslParaCor({ ...hsl, l: limitar(hsl.l + quanto) }, alfaDe(cor))
}

/** Scales red, green and blue down by a percentage. */
export function darken(cor: Cor, porcento = 10): Cor {
  const f = 1 - porcento / 100
  return argb(alfaDe(cor), vermelhoDe(cor) * f, verdeDe(cor) * f, azulDe(cor) * f)
}

/** Moves red, green and blue towards white by a percentage. */
export function lighten(cor: Cor, porcento: number): Cor {
  const f = (c: number) => c + Math.round(((255 - c) * porcento) / 100)
  return argb(alfaDe(cor), f(vermelhoDe(cor)), f(verdeDe(cor)), f(azulDe(cor)))
}

/** Lowers the lightness. An amount outside (0, 1] changes nothing. */
export function darkenV2(cor: Cor, amount?: number): Cor
export function darkenV2(cor: Cor | null, amount?: number): Cor | null
export function darkenV2(cor: Cor | null, amount = 0.1): Cor | null {
  return cor === null || amount <= 0 || amount > 1 ? cor : mudarLuz(cor, -amount)
}

/** Raises the lightness. */
export function lightenV2(cor: Cor, amount = 0.1): Cor {
  return mudarLuz(cor, amount)
}

/** As `lightenV2`, but pure black becomes a grey in steps of a percentage, and no colour is white. */
export function lightenV3(cor: Cor | null, { amount = 0.1 }: { amount?: number } = {}): Cor {
  if (cor === null) return BRANCO
  return isPureBlack(cor) ? lighten(cor, Math.round(amount * 100)) : lightenV2(cor, amount)
}

export function isPureBlack(cor: Cor): boolean {
  return cor === PRETO
}

/** Lighter for a positive amount, darker for a negative one. */
export function changeBrightness(cor: Cor, amount: number): Cor {
  if (amount === 0) return cor
  return amount > 0 ? lightenV2(cor, amount) : darkenV2(cor, -amount)
}

/** Twenty numbers that tint a picture: rows for red, green, blue and alpha out; columns for red, green, blue, alpha in and a constant. */
export type MatrizCor = readonly number[]

/** Luminance times the tint, plus a constant part of the tint that shrinks as the strength grows. */
export function colorFilterTintMatrix(cor: Cor, t: number): MatrizCor {
  const linha = (c: number) => [(c / 255) * 0.2126 * t, (c / 255) * 0.7152 * t, (c / 255) * 0.0722 * t, 0, c * (1 - 0.5 * t)]
  return [...linha(vermelhoDe(cor)), ...linha(verdeDe(cor)), ...linha(azulDe(cor)), 0, 0, 0, 1, 0]
}

/** The arithmetic mean of all channels; transparent for no colours. */
export function mixListaCores(cores: readonly Cor[]): Cor {
  const [primeira] = cores
  if (primeira === undefined) return TRANSPARENTE
  if (cores.length === 1) return primeira
  const media = (de: (c: Cor) => number) => cores.reduce((soma, c) => soma + de(c), 0) / cores.length
  return argb(media(alfaDe), media(vermelhoDe), media(verdeDe), media(azulDe))
}

/** An opaque grey. */
export function grey(nivel: number): Cor {
  const v = nivel & 255
  return argb(255, v, v, v)
}

/** "#" and eight hexadecimal digits, alpha first. */
export function colorToStr(cor: Cor): string {
  return `#${(cor >>> 0).toString(16).padStart(8, '0')}`
}

const PALETA: readonly Cor[] = [
  0xfff44336, 0xffe91e63, 0xff9c27b0, 0xff673ab7, 0xff3f51b5, 0xff2196f3, 0xff03a9f4, 0xff00bcd4, 0xff009688, 0xff4caf50, 0xff8bc34a,
  0xffcddc39, 0xffffeb3b, 0xffffc107, 0xffff9800, 0xffff5722, 0xff795548, 0xff607d8b,
]

/** One of eighteen strong colours; the same seed gives the same one. */
export function randomColor(seed?: number | null): Cor {
  return PALETA[Math.floor(criarSorteio(seed)() * PALETA.length)] ?? BRANCO
}
