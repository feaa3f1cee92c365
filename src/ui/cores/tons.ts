import { argb, azulDe, corParaHsl, hslParaCor, verdeDe, vermelhoDe } from '../../foundation/cores'
import type { Cor } from '../../foundation/unidades'

/** Ten steps from light to dark; the colour itself is the sixth. */
export const TOM_DA_COR = 5
const PASSOS = [50, 100, 200, 300, 400, 500, 600, 700, 800, 900] as const
/** Percent of lightness that each step is moved afterwards, so that the ends don't look washed out. */
const LUZ = [18, 16, 14, 10, 6, 0, 0, -2, -3, -4] as const

export function criarTons(cor: Cor): readonly Cor[] {
  return PASSOS.map((passo, i) => {
    const x = 0.5 - passo / 1000
    const canal = (c: number) => c + Math.sign(x) * Math.round(Math.abs((x < 0 ? c : 255 - c) * x))
    const tom = argb(255, canal(vermelhoDe(cor)), canal(verdeDe(cor)), canal(azulDe(cor)))
    const luz = LUZ[i] ?? 0
    if (luz === 0) return tom
    const hsl = corParaHsl(tom)
    return hslParaCor({ ...hsl, l: Math.min(1, Math.max(0, hsl.l + luz / 100)) })
  })
}

/** Black has no lighter shades by arithmetic: its own go from grey to black. */
const PRETO = 0xff3d3d3d
const TONS_PRETO: readonly Cor[] = [
  0xffa9a9a9, 0xff868686, 0xff858585, 0xff6e6e6e, 0xff545454, 0xff3d3d3d, 0xff2a2a2a, 0xff252525, 0xff131313, 0xff000000,
]

export const tonsDe = (cor: Cor): readonly Cor[] => (cor === PRETO ? TONS_PRETO : criarTons(cor))

/** The colours to begin with. */
export const PALETA_BASICA: readonly Cor[] = [
  0xffffffff, 0xff3d3d3d, 0xfff44336, 0xffe91e63, 0xff9c27b0, 0xff673ab7, 0xff3f51b5, 0xff2196f3, 0xff03a9f4, 0xff00bcd4, 0xff009688,
  0xff4caf50, 0xff8bc34a, 0xffcddc39, 0xffffeb3b, 0xffffc107, 0xffff9800, 0xffff5722, 0xff795548, 0xff607d8b,
]
