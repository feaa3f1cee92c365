/*
 * Models one side wall, left or right alike, and answers how wide it is. Widths come in pairs,
 * phone and tablet: those given or stored win, the others are derived from the shape while
 * constructing. From then on calcLarguraFromMap reads just the maps, and toJson writes them out,
 * so a saved wall keeps its numbers even if the shape would now give others.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import { isTela7Mais } from '../foundation/dispositivo'
import type { ImageHolder } from '../foundation/ImageHolder'
import { exigir, lerFlag, lerObjeto, lerReal } from './codecsSkin'
import { LadoTecladoTipoTextura } from './formas/LadoTecladoTipoTextura'
import { type CamposSkin, lerCamposSkin, NAO_COPIADO, Skin } from './Skin'

/** A width for phones and one for tablets, in logical pixels. */
export interface MapLarguras {
  c: number
  t: number
}

export interface CamposBgTecladoLadoSkin extends CamposSkin {
  tipoForma: LadoTecladoTipoTextura
  forcarRemoverCenterSlice?: boolean | null
  customLargTextura?: number | null
  isForcarCorGradEsq?: boolean | null
  isExibirSombraTop?: boolean
  mapLarguras?: MapLarguras | null
  mapLarguraMinimaParaInicioTeclado?: MapLarguras | null
}

/** One of the two walls beside the keys. */
export class BgTecladoLadoSkin extends Skin {
  readonly tipoForma: LadoTecladoTipoTextura
  readonly forcarRemoverCenterSlice: boolean | null
  readonly customLargTextura: number | null
  /** Shows one end colour of the gradient instead of the gradient. */
  readonly isForcarCorGradEsq: boolean | null
  readonly isExibirSombraTop: boolean
  readonly mapLarguras: MapLarguras
  /** What the wall keeps before the first key. */
  readonly mapLarguraMinimaParaInicioTeclado: MapLarguras

  constructor(c: CamposBgTecladoLadoSkin) {
    super({ ...c, boxFit: c.boxFit === undefined ? 'none' : c.boxFit })
    // Taken off its class, calcLargura runs without a `this`, so it must not rely on one.
    const { calcLargura } = LadoTecladoTipoTextura
    this.tipoForma = c.tipoForma
    this.forcarRemoverCenterSlice = c.forcarRemoverCenterSlice ?? null
    this.customLargTextura = c.customLargTextura ?? null
    this.isForcarCorGradEsq = c.isForcarCorGradEsq ?? null
    // An explicit false survives, since ?? replaces just null and undefined.
    this.isExibirSombraTop = c.isExibirSombraTop ?? true
    // Slot 0 of the result is the width and slot 2 the least width before the keys, the same
    // places calcLarguraFromMap uses. Behind ??, the shape is asked only when no map was given.
    this.mapLarguras = c.mapLarguras ?? { c: calcLargura(c.tipoForma, false)[0], t: calcLargura(c.tipoForma, true)[0] }
    this.mapLarguraMinimaParaInicioTeclado = c.mapLarguraMinimaParaInicioTeclado ?? {
      c: calcLargura(c.tipoForma, false)[2],
      t: calcLargura(c.tipoForma, true)[2],
    }
  }

  static override fromJson(json: ObjetoJson): BgTecladoLadoSkin {
    return new BgTecladoLadoSkin({
      tipoForma: exigir(LadoTecladoTipoTextura.lerFromJson(json.tipoForma), 'tipoForma'),
      isForcarCorGradEsq: lerFlag(json.isForcarCorGradEsq),
      isExibirSombraTop: lerFlag(json.isExibirSombraTop) ?? true,
      mapLarguras: lerMapLarguras(json.mapLarguras),
      mapLarguraMinimaParaInicioTeclado: lerMapLarguras(json.mapLarguraMinimaParaInicioTeclado),
      ...lerCamposSkin(json),
    })
  }

  override toJson(): Record<string, unknown> {
    return {
      ...super.toJson(),
      tipoForma: this.tipoForma.toJson(),
      isForcarCorGradEsq: this.isForcarCorGradEsq,
      isExibirSombraTop: this.isExibirSombraTop,
      mapLarguras: { ...this.mapLarguras },
      mapLarguraMinimaParaInicioTeclado: { ...this.mapLarguraMinimaParaInicioTeclado },
    }
  }

  clonar({ isForcarCorGradEsq }: { isForcarCorGradEsq?: boolean } = {}): BgTecladoLadoSkin {
    // Both maps are copied because their numbers can be written to; shared, a change in the copy
    // would move the original's wall. A false passed in wins over a stored true.
    return new BgTecladoLadoSkin({
      ...this,
      ...NAO_COPIADO,
      isForcarCorGradEsq: isForcarCorGradEsq ?? this.isForcarCorGradEsq,
      mapLarguras: { ...this.mapLarguras },
      mapLarguraMinimaParaInicioTeclado: { ...this.mapLarguraMinimaParaInicioTeclado },
    })
  }

  /** Width of the wall, the same again, and the least width before the keys; a preview forces the tablet's. */
  calcLarguraFromMap(forcarTablet: boolean): readonly [number, number, number] {
    // With mapLarguras { c: 20, t: 30 } and least widths { c: 5, t: 8 }, a phone gets [20, 20, 5]
    // and a forced tablet [30, 30, 8].
    const chave = forcarTablet || isTela7Mais() ? 't' : 'c'
    const largura = this.mapLarguras[chave]
    return [largura, largura, this.mapLarguraMinimaParaInicioTeclado[chave]]
  }

  override getTodasImagens(): ImageHolder[] {
    return [...super.getTodasImagens(), ...this.tipoForma.lIh]
  }
}

/**
 * Null lets the constructor work the widths out. Once there is an object, both widths are
 * required; half a map is not completed from the shape.
 */
function lerMapLarguras(valor: unknown): MapLarguras | null {
  const json = lerObjeto(valor)
  return json && { c: exigir(lerReal(json.c), 'width on phones'), t: exigir(lerReal(json.t), 'width on tablets') }
}
