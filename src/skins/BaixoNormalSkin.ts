/*
 * Joins a bass button's own look with the optional mark on it. The mark is read, written, cloned
 * and searched for images along with the button, through its own methods.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import { resolveFromJson } from '../foundation/colecoes'
import type { Alinhamento } from '../foundation/geometria'
import type { ImageHolder } from '../foundation/ImageHolder'
import { BaixoMarcaSkin } from './BaixoMarcaSkin'
import { BotaoSkin, type CamposBotaoSkin, lerCamposBotaoSkin, SEM_EXTRAS } from './BotaoSkin'

export interface CamposBaixoNormalSkin extends CamposBotaoSkin {
  marcaSkin?: BaixoMarcaSkin | null
}

/** A bass button with its mark. */
export class BaixoNormalSkin extends BotaoSkin {
  readonly marcaSkin: BaixoMarcaSkin | null

  constructor(c: CamposBaixoNormalSkin) {
    // Only a missing `boxFit` becomes 'none'; an explicit null goes through to the base class.
    super({ ...c, boxFit: c.boxFit === undefined ? 'none' : c.boxFit })
    this.marcaSkin = c.marcaSkin ?? null
  }

  static override fromJson(json: ObjetoJson): BaixoNormalSkin {
    return new BaixoNormalSkin({
      marcaSkin: resolveFromJson(BaixoMarcaSkin, json.marcaSkin, BaixoMarcaSkin.fromJson),
      ...lerCamposBotaoSkin(json),
    })
  }

  override toJson(): Record<string, unknown> {
    return { ...super.toJson(), marcaSkin: this.marcaSkin?.toJson() ?? null }
  }

  /**
   * The mark is cloned too, so the copy has its own mark object, without gradient. With no mark
   * the result is undefined, which the constructor stores as null. A null argument keeps the
   * current value.
   */
  clonar({ alignment, tipoForma }: Partial<Pick<CamposBotaoSkin, 'alignment' | 'tipoForma'>> = {}): BaixoNormalSkin {
    return new BaixoNormalSkin({
      ...this,
      ...SEM_EXTRAS,
      alignment: alignment ?? this.alignment,
      tipoForma: tipoForma ?? this.tipoForma,
      marcaSkin: this.marcaSkin?.clonar(),
      angle: null,
      cor2: null,
    })
  }

  override clonarAlignmentTextura(alignment: Alinhamento): BaixoNormalSkin {
    return this.clonar({ alignment })
  }

  override getTodasImagens(): ImageHolder[] {
    return [...super.getTodasImagens(), ...(this.marcaSkin?.getTodasImagens() ?? [])]
  }
}
