/*
 * Describes the look of the display through a fill, a text colour and a brightness. The last two
 * have no fallback in the constructor: the default factory sets them, and fromJson demands them
 * through exigir.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import type { Cor } from '../foundation/unidades'
import { exigir, lerCor, lerReal } from './codecsSkin'
import { type CamposSkin, lerCamposSkin, Skin } from './Skin'

export interface CamposDisplayLCDPianoSkin extends CamposSkin {
  /** 0 to 1. */
  nivelIntensidadeBrilho: number
  corTxts: Cor
}

/** The display of the plate: the colour behind its glass (`cor`), its texts and how brightly it shines. */
export class DisplayLCDPianoSkin extends Skin {
  readonly nivelIntensidadeBrilho: number
  readonly corTxts: Cor

  constructor(c: CamposDisplayLCDPianoSkin) {
    super({ ...c, boxFit: c.boxFit === undefined ? 'none' : c.boxFit })
    // Stored as given, with no clamping, so the caller has to keep it within 0 to 1.
    this.nivelIntensidadeBrilho = c.nivelIntensidadeBrilho
    this.corTxts = c.corTxts
  }

  static criarLcdSkinDefault(): DisplayLCDPianoSkin {
    return new DisplayLCDPianoSkin({ cor: 0xfff44336, nivelIntensidadeBrilho: 0.5, corTxts: 0xff2196f3 })
  }

  static override fromJson(json: ObjetoJson): DisplayLCDPianoSkin {
    return new DisplayLCDPianoSkin({
      nivelIntensidadeBrilho: exigir(lerReal(json.nivelIntensidadeBrilho), 'nivelIntensidadeBrilho'),
      corTxts: exigir(lerCor(json.corTxts), 'corTxts'),
      ...lerCamposSkin(json),
    })
  }

  override toJson(): Record<string, unknown> {
    return { ...super.toJson(), nivelIntensidadeBrilho: this.nivelIntensidadeBrilho, corTxts: this.corTxts }
  }

  clonar({
    corBg,
    corTxts,
    nivelIntensidadeBrilho,
  }: {
    corBg?: Cor
    corTxts?: Cor
    nivelIntensidadeBrilho?: number
  } = {}): DisplayLCDPianoSkin {
    // Just these three values go over; the other base fields start from their defaults again. Zero
    // counts as a value for ??, so passing a brightness of 0 to the default skin turns 0.5 into 0
    // and leaves both colours alone.
    return new DisplayLCDPianoSkin({
      cor: corBg ?? this.cor,
      corTxts: corTxts ?? this.corTxts,
      nivelIntensidadeBrilho: nivelIntensidadeBrilho ?? this.nivelIntensidadeBrilho,
    })
  }
}
