import type { ObjetoJson } from '../foundation/colecoes'
import type { Ponto } from '../foundation/geometria'
import type { Cor } from '../foundation/unidades'
import { exigir, lerCor, lerFlag, lerReal, offsetToJson } from './codecsSkin'

/** A glow around a part. Its offset says how far it reaches beyond the part; negative is outwards. */
export class GradSunburstInfo {
  constructor(
    readonly cor: Cor,
    readonly blur: number,
    readonly offset: Ponto,
    readonly isOffsetEmPorc: boolean,
  ) {}

  static getOffsetBom(isPreview: boolean): Ponto {
    return { x: -50, y: isPreview ? -50 : -60 }
  }

  static fromColor(cor: Cor, isPreview: boolean): GradSunburstInfo {
    return new GradSunburstInfo(cor, isPreview ? 30 : 40, GradSunburstInfo.getOffsetBom(isPreview), false)
  }

  /** The stored offset belongs to the screen on which the glow was made; the instrument has its own. */
  static fromJson(json: ObjetoJson): GradSunburstInfo {
    return new GradSunburstInfo(
      exigir(lerCor(json.cor), 'cor'),
      exigir(lerReal(json.blur), 'blur'),
      GradSunburstInfo.getOffsetBom(false),
      exigir(lerFlag(json.isOffsetEmPorc), 'isOffsetEmPorc'),
    )
  }

  toJson(): ObjetoJson {
    return { cor: this.cor, blur: this.blur, offset: offsetToJson(this.offset), isOffsetEmPorc: this.isOffsetEmPorc }
  }
}
