import { isTela7Mais } from '../../foundation/dispositivo'
import { LWHB } from '../../foundation/LWHB'
import { getScreenSize } from '../../foundation/medidas'

interface OpcoesLTWB {
  l: number
  w: number
  h: number
  b: number
  isAccordionPreview?: boolean
  fCel?: number
  customIsTablet?: boolean
}

/** Scales a placement to the screen; −1 means a size that isn't fixed and stays. */
export function computeLTWB_BadgesLaterais({ l, w, h, b, isAccordionPreview = false, fCel, customIsTablet }: OpcoesLTWB): LWHB {
  const isTablet = customIsTablet ?? isTela7Mais()
  const fator = fCel ?? (isAccordionPreview ? (isTablet ? 0.9 : 0.8) : isTablet ? 1 : 0.62)
  const escalar = (v: number) => (v === -1 ? v : v * fator)
  return new LWHB(l, escalar(w), escalar(h), b)
}

type Medidas = readonly [l: number, w: number, h: number, b: number]

/** T: a tablet. P: inside an instrument preview. */
type Linha = (T: boolean, P: boolean) => Medidas

/** Badges beside the bass board. */
const LATERAIS: Readonly<Record<string, Linha>> = {
  BADGE_LAT_MEX_1: () => [3, 100, 220, 6],
  BADGE_LAT_MEX_2: () => [-4, 100, 260, 0],
  BADGE_LAT_MEX_3: () => [10, 70, 200, 0],
  BADGE_LAT_MEX_4: () => [2, 92, 240, 0],
  BADGE_LAT_MEX_BURACO_1: (T, P) => [0, T && !P ? 60 : 50, 260, 15],
  BADGE_LAT_MEX_BURACO_2: (T, P) => [0, T && !P ? 60 : 50, 260, 15],
  BADGE_LAT_MALHA_LOSANGO_1: () => [2, 70, 240, 15],
  BADGE_LAT_MALHA_CAVILHA_QUAD_1: () => [0, 90, 240, 15],
  BADGE_LAT_MALHA_CAVILHA_QUAD_2: () => [0, 83, 240, 15],
  BADGE_LAT_MALHA_CAVILHA_DIAG_1: () => [2, 83, 240, 15],
  BADGE_LAT_MALHA_CAVILHA_DIAG_2: (T, P) => [10, 90, 240, P ? 10 : T ? 15 : 5],
  BADGE_LAT_MALHA_CAVILHA_DIAG_3: (T, P) => [T ? 10 : 5, 90, 240, P ? 10 : T ? 15 : 5],
  BADGE_LAT_MALHA_CAVILHA_FILAVERT_1: (T, P) => [P || T ? 30 : 15, P ? 65 : T ? 80 : 70, 240, 15],
  BADGE_LAT_MALHA_CAVILHA_CIRC_1: () => [0, 70, 240, 15],
  BADGE_LAT_MALHA_DESENHO_1: T => (T ? [10, 100, 240, 15] : [5, 85, 240, 10]),
  BADGE_LAT_SKARVO_1: () => [3, 100, 220, 6],
}

/** Harmonium lattices: width in a preview, width elsewhere (a negative one is a ratio that the view reads) and height. */
const HARMONIUM: Readonly<Record<string, readonly [preview: number, real: number, altura: number]>> = {
  BADGE_LAT_HARMONIUM_FORMA_1: [230, -2.075, 220],
  BADGE_LAT_HARMONIUM_FORMA_2: [230, -2.075, 220],
  BADGE_LAT_HARMONIUM_FORMA_3: [400, -1.67, 100],
  BADGE_LAT_HARMONIUM_FORMA_4: [400, -1.835, 100],
  BADGE_LAT_HARMONIUM_FORMA_5: [400, -1.675, 100],
  BADGE_LAT_HARMONIUM_FORMA_6: [230, -1.805, 220],
  BADGE_LAT_HARMONIUM_FORMA_7: [400, -1.745, 100],
  BADGE_LAT_HARMONIUM_FORMA_8: [400, -1.57, 100],
  BADGE_LAT_HARMONIUM_FORMA_9: [270, -1.23, 220],
}

export interface OpcoesPosicaoBadge {
  customIsTablet?: boolean
  /** Free width of the plate; the screen's when the caller has no plate. */
  larguraPlate?: number
}

/** Where a badge sits; all zero when its view sizes it by itself. */
export function posicaoBadge(nome: string, isPreview: boolean, { customIsTablet, larguraPlate }: OpcoesPosicaoBadge = {}): LWHB {
  const isTablet = customIsTablet ?? isTela7Mais()
  const lateral = LATERAIS[nome]
  if (lateral) {
    const [l, w, h, b] = lateral(isTablet, isPreview)
    return computeLTWB_BadgesLaterais({ l, w, h, b, isAccordionPreview: isPreview, customIsTablet: isTablet })
  }
  const lattice = HARMONIUM[nome]
  if (lattice) return new LWHB(0, lattice[isPreview ? 0 : 1], lattice[2], 0)
  if (/PIANO_KORVEL_TIPO/.test(nome)) return new LWHB(0, larguraPlate ?? getScreenSize().width, 0, 0)
  return new LWHB(0, 0, 0, 0)
}

/** The table of badges that earlier versions stored: width and height stand in each other's place. */
export function posicaoBadgeLegado(nome: string, isPreview: boolean): LWHB {
  const isTablet = isTela7Mais()
  const lateral = LATERAIS[nome]
  if (!lateral) return new LWHB(0, 0, 0, 0)
  const [l, w, h, b] = lateral(isTablet, isPreview)
  return computeLTWB_BadgesLaterais({ l, w: h, h: w, b: nome === 'BADGE_LAT_MEX_3' ? 18 : b, isAccordionPreview: isPreview })
}
