/*
 * Builds one kind of key skin on `BotaoSkin`, changing only the default fit and what a copy drops;
 * reading and copying both end in the constructor.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import type { Alinhamento } from '../foundation/geometria'
import { BotaoSkin, type CamposBotaoSkin, lerCamposBotaoSkin, SEM_EXTRAS } from './BotaoSkin'

export class TeclaBrancaSkin extends BotaoSkin {
  constructor(c: CamposBotaoSkin) {
    // Only an absent `boxFit` becomes 'none'; an explicit null passes through, which `??` would
    // not allow.
    super({ ...c, boxFit: c.boxFit === undefined ? 'none' : c.boxFit })
  }

  static override fromJson(json: ObjetoJson): TeclaBrancaSkin {
    return new TeclaBrancaSkin(lerCamposBotaoSkin(json))
  }

  clonar({ alignment, tipoForma }: Partial<Pick<CamposBotaoSkin, 'alignment' | 'tipoForma'>> = {}): TeclaBrancaSkin {
    return new TeclaBrancaSkin({
      ...this,
      ...SEM_EXTRAS,
      alignment: alignment ?? this.alignment,
      tipoForma: tipoForma ?? this.tipoForma,
      cor2: null,
      flipH: null,
      flipV: null,
    })
  }

  override clonarAlignmentTextura(alignment: Alinhamento): TeclaBrancaSkin {
    return this.clonar({ alignment })
  }
}
