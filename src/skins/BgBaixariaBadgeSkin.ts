import type { Tamanho } from '../foundation/geometria'
import { type CamposSkin, Skin } from './Skin'

/** What a badge asks of the body on which it sits. */
export interface SuperficieBadge {
  readonly isAccordionPreview: boolean
  /** Width between the plate's side margins. */
  readonly largura: number
  /** Height of the plate and the panel together. */
  readonly altura: number
  readonly display: Tamanho
}

/** A decoration on the body. Its `textura` names the drawing; the drawing's images are the badge's layers. */
export abstract class BgBaixariaBadgeSkin extends Skin {
  constructor(c: CamposSkin) {
    super({ ...c, boxFit: c.boxFit === undefined ? 'none' : c.boxFit })
  }

  /** The record type as stored: it chooses the reader. */
  abstract get nomeTipo(): string
  abstract clonar(): BgBaixariaBadgeSkin
  /** Height that the badge takes at the bottom of the body. */
  abstract getAltura(isPreview: boolean, opcoes?: { sonorizador?: SuperficieBadge }): number
}
