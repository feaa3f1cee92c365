import type { Cor } from '../foundation/unidades'
import { BotaoSkin } from './BotaoSkin'
import type { BlendMode } from './enumsSkin'
import { TipoFormaBotao } from './formas/TipoFormaBotao'
import type { TipoTextura } from './formas/TipoTextura'

/** A sample of one texture, as the editor's lists show it. */
export class TexturaSkinHolder extends BotaoSkin {
  constructor(blendMode: BlendMode | null, cor: Cor | null, textura: TipoTextura | null, scale: number | null) {
    super({ tipoForma: TipoFormaBotao.TB_MEDIA_PLANA, blendMode, cor, textura, scale, boxFit: 'none' })
  }
}
