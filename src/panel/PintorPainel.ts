import type { Contexto2D } from '../foundation/Pintura'
import type { Cor } from '../foundation/unidades'
import type { TipoBotaoPC } from './TipoBotaoPC'

/** What fills a button: the theme's colour, gold, or nothing but the shade of a groove. */
export type PreenchimentoFace = 'TEMA' | 'DOURADO' | 'SULCO'

export interface FaceBotaoPC {
  readonly tipo: TipoBotaoPC
  readonly isPressed: boolean
  readonly preenchimento: PreenchimentoFace
}

/** Light and shade of a part may reach this far beyond its box. */
export const SANGRIA = 10

/**
 * The look of plate and panel. Each painting call gets a canvas whose origin is the part's top left corner, in CSS pixels.
 * What a painter reads from signals (images that arrive, the screen's class) has its parts painted anew when it changes.
 */
export interface PintorPainel {
  /** Kept free at both ends of the rows of buttons, for the walls beside the keys. */
  readonly paddingLateral: number
  /** From each edge of the screen to the plate. */
  readonly margemPlate: number
  /** Kept free above the plate's buttons and below the panel's. */
  readonly paddingTopo: number
  readonly paddingBase: number
  /** Marks and labels on the buttons. */
  readonly corMarca: Cor
  readonly corTextoDisplay: Cor
  /** How far the display's light falls around it. */
  readonly alcanceDisplay: number
  /** The body under plate and panel; the panel begins at `alturaPlate`. */
  corpo(ctx: Contexto2D, largura: number, altura: number, alturaPlate: number): void
  faceBotao(ctx: Contexto2D, largura: number, altura: number, face: FaceBotaoPC): void
  display(ctx: Contexto2D, largura: number, altura: number): void
}
