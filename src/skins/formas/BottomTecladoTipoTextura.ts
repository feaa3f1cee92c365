/*
 * Ties each front edge shape to a single image key, which the inherited image access receives as a
 * list of one.
 */
import type { ImageHolder } from '../../foundation/ImageHolder'
import type { ChaveImagemSkin } from './ImagesSkins'
import { imagensDeChaves, TipoTexturaComCustom } from './TipoTexturaComCustom'

const IMAGENS: Readonly<Record<string, ChaveImagemSkin>> = {
  DEFAULT_1: 'bgTecladoBordaBottomForma1',
  SKARVO_P: 'bgTecladoBordaBottomFormaSkarvo1',
}

/** Shape of the edge in front of the keys. */
export class BottomTecladoTipoTextura extends TipoTexturaComCustom {
  static readonly DEFAULT_1 = new BottomTecladoTipoTextura('DEFAULT_1')
  /**
   * Kept out of values, so it is reachable from code as a constant but is not offered as a shape
   * for stored records.
   */
  static readonly SKARVO_P = new BottomTecladoTipoTextura('SKARVO_P')
  /** The shapes that a stored record may name. */
  static readonly values: readonly BottomTecladoTipoTextura[] = [BottomTecladoTipoTextura.DEFAULT_1]

  protected override getImagensFixas(): readonly ImageHolder[] {
    const chave = IMAGENS[this.name]
    return chave ? imagensDeChaves([chave]) : []
  }

  override toString(): string {
    // Counts as preinstalled when the shape carries no list of custom images.
    return `name: ${this.name}, isPreInstalado: ${!this.lIhTexturasCustom}`
  }
}
