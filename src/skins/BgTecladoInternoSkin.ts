/*
 * Holds the skin of the ground behind the keys and the optional line pattern on it. The pattern
 * goes to JSON as it is, is looked up among the known values on reading, and becomes an image only
 * when images are collected.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import type { ImageHolder } from '../foundation/ImageHolder'
import { lerEnum } from './codecsSkin'
import { TipoLinhasBgTecladoInterno } from './formas/TipoLinhasBgTecladoInterno'
import { type CamposSkin, lerCamposSkin, NAO_COPIADO, Skin } from './Skin'

export interface CamposBgTecladoInternoSkin extends CamposSkin {
  tipoLinhas?: TipoLinhasBgTecladoInterno | null
}

/** The ground behind the keys, with the lines drawn on it. */
export class BgTecladoInternoSkin extends Skin {
  readonly tipoLinhas: TipoLinhasBgTecladoInterno | null

  constructor(c: CamposBgTecladoInternoSkin = {}) {
    super({ ...c, boxFit: c.boxFit === undefined ? 'none' : c.boxFit, repeat: c.repeat === undefined ? 'repeatX' : c.repeat })
    // Missing and null both end as null, so a ground without lines has one form to test for.
    this.tipoLinhas = c.tipoLinhas ?? null
  }

  static override fromJson(json: ObjetoJson): BgTecladoInternoSkin {
    return new BgTecladoInternoSkin({ tipoLinhas: lerEnum(TipoLinhasBgTecladoInterno.values, json.tipoLinhas), ...lerCamposSkin(json) })
  }

  override toJson(): Record<string, unknown> {
    return { ...super.toJson(), tipoLinhas: this.tipoLinhas }
  }

  /** The pattern is the one passed, none included. */
  clonar(tipoLinhas: TipoLinhasBgTecladoInterno | null): BgTecladoInternoSkin {
    // A copy starts with isLight false and no gradient. These entries must stay after the spread
    // of this, which would bring the old values back.
    return new BgTecladoInternoSkin({
      ...this,
      ...NAO_COPIADO,
      tipoLinhas,
      isLight: false,
      tipoGradiente: null,
    })
  }

  override getTodasImagens(): ImageHolder[] {
    return [...super.getTodasImagens(), ...(this.tipoLinhas ? [TipoLinhasBgTecladoInterno.getImg(this.tipoLinhas)] : [])]
  }
}
