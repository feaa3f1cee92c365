/*
 * Adds a shadow height to `BotaoSkin` and takes it through reading and writing. The marker −1 is
 * stored as it stands, and only `alturaSombraReal` turns it into a length.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import type { Alinhamento } from '../foundation/geometria'
import { BotaoSkin, type CamposBotaoSkin, lerCamposBotaoSkin, SEM_EXTRAS } from './BotaoSkin'
import { lerReal } from './codecsSkin'

export interface CamposTeclaPretaSkin extends CamposBotaoSkin {
  alturaSombraBottom?: number
}

const ALTURA_SOMBRA_PADRAO = 15

export class TeclaPretaSkin extends BotaoSkin {
  /** Height of the shadow in front of the key; −1 leaves it to the instrument. */
  readonly alturaSombraBottom: number

  constructor(c: CamposTeclaPretaSkin) {
    super({ ...c, boxFit: c.boxFit === undefined ? 'none' : c.boxFit })
    this.alturaSombraBottom = c.alturaSombraBottom ?? -1
  }

  static override fromJson(json: ObjetoJson): TeclaPretaSkin {
    // A record without the height reads as −1, while one of the wrong type throws in `lerReal`.
    return new TeclaPretaSkin({ alturaSombraBottom: lerReal(json.alturaSombraBottom) ?? -1, ...lerCamposBotaoSkin(json) })
  }

  override toJson(): Record<string, unknown> {
    return { ...super.toJson(), alturaSombraBottom: this.alturaSombraBottom }
  }

  /** The height that holds on the instrument. */
  get alturaSombraReal(): number {
    // The test is for −1 alone: −1 gives 15, but a stored 0 stays 0.
    return this.alturaSombraBottom === -1 ? ALTURA_SOMBRA_PADRAO : this.alturaSombraBottom
  }

  clonar({ alignment, tipoForma }: Partial<Pick<CamposBotaoSkin, 'alignment' | 'tipoForma'>> = {}): TeclaPretaSkin {
    // Spreading `this` brings in the own fields, the shadow height among them; the getter sits on
    // the prototype and is left out.
    return new TeclaPretaSkin({
      ...this,
      ...SEM_EXTRAS,
      alignment: alignment ?? this.alignment,
      tipoForma: tipoForma ?? this.tipoForma,
      flipH: null,
      flipV: null,
    })
  }

  override clonarAlignmentTextura(alignment: Alinhamento): TeclaPretaSkin {
    return this.clonar({ alignment })
  }
}
