/*
 * Describes the drawing laid over the bellows: the base fields, which carry its texture, plus two
 * fractional sizes, a filter quality and a drawing mode. A new drawing and a gap in the JSON take
 * different defaults. FoleSkin holds such a skin, copies it through clonar and collects its
 * texture's images.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import { lerEnum, lerReal } from './codecsSkin'
import { FilterQuality } from './enumsSkin'
import { TipoTextura } from './formas/TipoTextura'
import { type CamposSkin, lerCamposSkin, NAO_COPIADO, Skin } from './Skin'
import { TipoModoDesenhoFole } from './TipoModoDesenhoFole'

export interface CamposFoleDesenhoSkin extends CamposSkin {
  fractionalWidth: number
  fractionalHeight: number
  filterQuality: FilterQuality
  tipoModoDesenhoFole: TipoModoDesenhoFole
}

/** A drawing printed over the folds of the bellows. */
export class FoleDesenhoSkin extends Skin {
  fractionalWidth: number
  fractionalHeight: number
  filterQuality: FilterQuality
  tipoModoDesenhoFole: TipoModoDesenhoFole

  constructor(c: CamposFoleDesenhoSkin) {
    // Only a missing boxFit or repeat gets the default and null passes through; the 'fill' and
    // 'repeat' of the factory below win over both.
    super({ ...c, boxFit: c.boxFit === undefined ? 'none' : c.boxFit, repeat: c.repeat === undefined ? 'repeatX' : c.repeat })
    this.fractionalWidth = c.fractionalWidth
    this.fractionalHeight = c.fractionalHeight
    this.filterQuality = c.filterQuality
    this.tipoModoDesenhoFole = c.tipoModoDesenhoFole
  }

  static criarFoleDesenhoSkinDefault(): FoleDesenhoSkin {
    return new FoleDesenhoSkin({
      textura: TipoTextura.FOLE_DESENHO_2,
      cor: 0x38000000,
      blendMode: 'colorDodge',
      boxFit: 'fill',
      repeat: 'repeat',
      tipoModoDesenhoFole: 'SEGUIR_DOBRAS',
      filterQuality: 'none',
      fractionalWidth: 0.5,
      fractionalHeight: 1,
    })
  }

  static override fromJson(json: ObjetoJson): FoleDesenhoSkin {
    // Gaps are filled one by one: with none of the four fields stored, the result is 0.5 by 0.5,
    // 'low' and 'SEGUIR_DOBRAS', where the factory gives 0.5 by 1 and 'none'.
    return new FoleDesenhoSkin({
      fractionalWidth: lerReal(json.fractionalWidth) ?? 0.5,
      fractionalHeight: lerReal(json.fractionalHeight) ?? 0.5,
      filterQuality: lerEnum(FilterQuality, json.filterQuality) ?? 'low',
      tipoModoDesenhoFole: lerEnum(TipoModoDesenhoFole.values, json.tipoModoDesenhoFole) ?? 'SEGUIR_DOBRAS',
      ...lerCamposSkin(json),
    })
  }

  override toJson(): Record<string, unknown> {
    const { fractionalWidth, fractionalHeight, filterQuality, tipoModoDesenhoFole } = this
    return { ...super.toJson(), fractionalWidth, fractionalHeight, filterQuality, tipoModoDesenhoFole }
  }

  clonar({ textura, tipoModoDesenhoFole }: { textura?: TipoTextura; tipoModoDesenhoFole?: TipoModoDesenhoFole } = {}): FoleDesenhoSkin {
    // The sizes and the filter quality come over from this. textura is set after NAO_COPIADO so
    // that it holds whatever that constant contains. Leaving textura out keeps the present one, so
    // a copy cannot be used to clear it.
    return new FoleDesenhoSkin({
      ...this,
      ...NAO_COPIADO,
      textura: textura ?? this.textura,
      tipoModoDesenhoFole: tipoModoDesenhoFole ?? this.tipoModoDesenhoFole,
      isLight: false,
      tipoGradiente: null,
    })
  }
}
