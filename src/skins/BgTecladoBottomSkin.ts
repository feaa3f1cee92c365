/*
 * Describes the skin of the front edge: the fields shared with Skin plus a required shape. JSON
 * enters through fromJson, which resolves the shape before the constructor fills in defaults;
 * copies pass through the same constructor and so keep its rules.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import type { ImageHolder } from '../foundation/ImageHolder'
import { exigir } from './codecsSkin'
import { BottomTecladoTipoTextura } from './formas/BottomTecladoTipoTextura'
import { TipoTexturaComCustom } from './formas/TipoTexturaComCustom'
import { type CamposSkin, lerCamposSkin, NAO_COPIADO, Skin } from './Skin'

export interface CamposBgTecladoBottomSkin extends CamposSkin {
  tipoForma: BottomTecladoTipoTextura
}

/** The edge of the body in front of the keys. */
export class BgTecladoBottomSkin extends Skin {
  readonly tipoForma: BottomTecladoTipoTextura

  constructor(c: CamposBgTecladoBottomSkin) {
    // Only undefined takes the default; an explicit null boxFit or repeat reaches Skin as null.
    super({ ...c, boxFit: c.boxFit === undefined ? 'none' : c.boxFit, repeat: c.repeat === undefined ? 'repeatX' : c.repeat })
    this.tipoForma = c.tipoForma
  }

  static override fromJson(json: ObjetoJson): BgTecladoBottomSkin {
    const forma = TipoTexturaComCustom.lerTipoTexturaFromJsonV2(
      json.tipoForma,
      BottomTecladoTipoTextura.values,
      (nome, imagens) => new BottomTecladoTipoTextura(nome, imagens),
    )
    return new BgTecladoBottomSkin({ tipoForma: exigir(forma, 'tipoForma'), ...lerCamposSkin(json) })
  }

  override toJson(): Record<string, unknown> {
    return { ...super.toJson(), tipoForma: this.tipoForma.toJson() }
  }

  clonar(): BgTecladoBottomSkin {
    // NAO_COPIADO has to follow this to win over the copied fields. The shape is shared with the
    // original, not copied.
    return new BgTecladoBottomSkin({
      ...this,
      ...NAO_COPIADO,
      tipoGradiente: null,
    })
  }

  override getTodasImagens(): ImageHolder[] {
    return [...super.getTodasImagens(), ...this.tipoForma.lIh]
  }
}
