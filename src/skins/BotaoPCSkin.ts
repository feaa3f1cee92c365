/*
 * Defines the skin of the panel's push buttons: a shape and a print colour, both required, on top
 * of the base fields. The default, the JSON reader and the copy all end in the same constructor.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import type { Cor } from '../foundation/unidades'
import { exigir, lerCor } from './codecsSkin'
import { TipoFormaBotaoPC } from './formas/TipoFormaBotaoPC'
import { type CamposSkin, lerCamposSkin, Skin } from './Skin'

export interface CamposBotaoPCSkin extends CamposSkin {
  tipoForma: TipoFormaBotaoPC
  corMarca: Cor
}

/** The push buttons of the panel: their shape, their fill (`cor`) and the colour of what is printed on them. */
export class BotaoPCSkin extends Skin {
  readonly tipoForma: TipoFormaBotaoPC
  readonly corMarca: Cor

  constructor(c: CamposBotaoPCSkin) {
    super({ ...c, boxFit: c.boxFit === undefined ? 'none' : c.boxFit })
    this.tipoForma = c.tipoForma
    this.corMarca = c.corMarca
  }

  static criarSkinDefault(): BotaoPCSkin {
    return new BotaoPCSkin({ tipoForma: TipoFormaBotaoPC.FORMA_3, cor: 0xfff44336, corMarca: 0xff4caf50 })
  }

  static override fromJson(json: ObjetoJson): BotaoPCSkin {
    return new BotaoPCSkin({
      tipoForma: exigir(TipoFormaBotaoPC.lerFromJson(json.tipoForma), 'tipoForma'),
      corMarca: exigir(lerCor(json.corMarca), 'corMarca'),
      ...lerCamposSkin(json),
    })
  }

  override toJson(): Record<string, unknown> {
    return { ...super.toJson(), tipoForma: this.tipoForma.toJson(), corMarca: this.corMarca }
  }

  clonar({ corBg, corMarca }: { corBg?: Cor; corMarca?: Cor } = {}): BotaoPCSkin {
    // Built from three values and not from a spread of this, so a texture or gradient of the
    // original does not come along. Copying the default with corBg 0xff000000 keeps FORMA_3 and
    // the mark 0xff4caf50 and changes just the fill.
    return new BotaoPCSkin({ tipoForma: this.tipoForma, cor: corBg ?? this.cor, corMarca: corMarca ?? this.corMarca })
  }
}
