import type { ObjetoJson } from '../foundation/colecoes'
import type { Alinhamento } from '../foundation/geometria'
import type { ImageHolder } from '../foundation/ImageHolder'
import { exigir } from './codecsSkin'
import { TipoFormaBotao } from './formas/TipoFormaBotao'
import { type CamposSkin, lerCamposSkin, Skin } from './Skin'

export interface CamposBotaoSkin extends CamposSkin {
  tipoForma: TipoFormaBotao
}

/** A part that can be pressed: a shape with a released and a pressed image, dressed like any other part. */
export class BotaoSkin extends Skin {
  readonly tipoForma: TipoFormaBotao
  readonly ihSolto: ImageHolder
  /** The released image again where the shape has only one. */
  readonly ihPress: ImageHolder

  constructor(c: CamposBotaoSkin) {
    super(c)
    this.tipoForma = c.tipoForma
    this.ihSolto = exigir(c.tipoForma.getImgComIdx(0), `image of ${c.tipoForma.name}`)
    this.ihPress = c.tipoForma.getImgComIdx(1) ?? this.ihSolto
  }

  static override fromJson(json: ObjetoJson): BotaoSkin {
    return new BotaoSkin(lerCamposBotaoSkin(json))
  }

  override toJson(): Record<string, unknown> {
    return { ...super.toJson(), tipoForma: this.tipoForma.toJson() }
  }

  override getTodasImagens(): ImageHolder[] {
    return [...super.getTodasImagens(), this.ihSolto, this.ihPress]
  }

  /** A copy that shows another part of the texture, so that neighbours don't look cloned. */
  clonarAlignmentTextura(alignment: Alinhamento): BotaoSkin {
    return new BotaoSkin({ ...this, alignment })
  }
}

export function lerCamposBotaoSkin(json: ObjetoJson): CamposBotaoSkin {
  return { tipoForma: exigir(TipoFormaBotao.lerFromJson(json.tipoForma), 'tipoForma'), ...lerCamposSkin(json) }
}

/** What copies of keys and buttons leave out. */
export const SEM_EXTRAS = { idxListTextura: null, gradSunburstInfo: null, marcaFGSkin: null, isThumbDialogMonte: false } as const
