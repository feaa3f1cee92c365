/*
 * Maps the name of an outer shape to its image keys and answers how the plate relates to the walls
 * beside the keys. The same class serves accordion bass sides and piano plates, but just the piano
 * plates are listed for stored records. Decisions about the walls compare names, so the wall class
 * is needed here as a type alone and adds no import at run time.
 */
import type { ImageHolder } from '../../foundation/ImageHolder'
import type { ChaveImagemSkin } from './ImagesSkins'
import type { LadoTecladoTipoTextura } from './LadoTecladoTipoTextura'
import { imagensDeChaves, TipoTexturaComCustom } from './TipoTexturaComCustom'

/**
 * The keys must equal the names given to the constructors below, letter case included, as in VQ5k.
 * Where a row has two images their order counts, since they are told apart by index.
 */
const IMAGENS: Readonly<Record<string, readonly ChaveImagemSkin[]>> = {
  REDONDA_1: ['bgBaixariaFormaOuterPadrao1'],
  VQ3N: ['bgBaixariaFormaOuterVQ3N'],
  VQ5k: ['bgBaixariaFormaOuterVQ5k'],
  VQ2N: ['bgBaixariaFormaOuterVQ2N'],
  /** Without and with side parts. */
  PIANOKORVEL_TECLADO_1: ['bgBaixariaPianoKorvelForma1_sem_laterais_1', 'bgBaixariaPianoKorvelForma1_com_laterais_1'],
  PIANOKORVEL_TECLADO_3: ['bgBaixariaPianoKorvelForma3_5'],
  PIANOKORVEL_TECLADO_4: ['bgBaixariaPianoKorvelForma4_2'],
  PIANOKORVEL_TECLADO_7: ['bgBaixariaPianoKorvelForma7_4'],
  BG_BAIXARIA_OUTER_SKARVO: ['bgBaixariaFormaOuterSkarvo1'],
}

/** Outline of the plate above the keys, or of an accordion's bass side. */
export class BgBaixariaFormaOuterTipoTextura extends TipoTexturaComCustom {
  /**
   * The accordion outlines and BG_BAIXARIA_OUTER_SKARVO stay out of values, so the parser's list
   * in lerFromJson does not contain them.
   */
  static readonly REDONDA_1 = new BgBaixariaFormaOuterTipoTextura('REDONDA_1')
  static readonly VQ3N = new BgBaixariaFormaOuterTipoTextura('VQ3N')
  static readonly VQ5k = new BgBaixariaFormaOuterTipoTextura('VQ5k')
  static readonly VQ2N = new BgBaixariaFormaOuterTipoTextura('VQ2N')
  static readonly PIANOKORVEL_TECLADO_1 = new BgBaixariaFormaOuterTipoTextura('PIANOKORVEL_TECLADO_1')
  static readonly PIANOKORVEL_TECLADO_3 = new BgBaixariaFormaOuterTipoTextura('PIANOKORVEL_TECLADO_3')
  static readonly PIANOKORVEL_TECLADO_4 = new BgBaixariaFormaOuterTipoTextura('PIANOKORVEL_TECLADO_4')
  static readonly PIANOKORVEL_TECLADO_7 = new BgBaixariaFormaOuterTipoTextura('PIANOKORVEL_TECLADO_7')
  static readonly BG_BAIXARIA_OUTER_SKARVO = new BgBaixariaFormaOuterTipoTextura('BG_BAIXARIA_OUTER_SKARVO')

  /** The shapes that a stored record may name. */
  static readonly values: readonly BgBaixariaFormaOuterTipoTextura[] = [
    BgBaixariaFormaOuterTipoTextura.PIANOKORVEL_TECLADO_1,
    BgBaixariaFormaOuterTipoTextura.PIANOKORVEL_TECLADO_3,
    BgBaixariaFormaOuterTipoTextura.PIANOKORVEL_TECLADO_4,
    BgBaixariaFormaOuterTipoTextura.PIANOKORVEL_TECLADO_7,
  ]

  protected override getImagensFixas(): readonly ImageHolder[] {
    // An unlisted name, such as that of a custom shape, gives an empty list.
    return imagensDeChaves(IMAGENS[this.name] ?? [])
  }

  /** The plate reaches from edge to edge of the screen. */
  get isFormaFullWidth(): boolean {
    return this.name === 'PIANOKORVEL_TECLADO_7'
  }

  /** The plate brings the upper ends of the cheeks with it. */
  static isBgPlateEspecialComLaterais(forma: BgBaixariaFormaOuterTipoTextura, lado: LadoTecladoTipoTextura | null): boolean {
    // PIANOKORVEL_TECLADO_7 answers true whatever the wall is, even null. PIANOKORVEL_TECLADO_1
    // does so just beside LATERAL_PIANO_1; with another wall or none the answer is false.
    return forma.isFormaFullWidth || (forma.name === 'PIANOKORVEL_TECLADO_1' && lado?.name === 'LATERAL_PIANO_1')
  }

  static lerFromJson(valor: unknown): BgBaixariaFormaOuterTipoTextura | null {
    // The callback lets the shared parser create an instance of this class from a record's name
    // and images.
    return TipoTexturaComCustom.lerTipoTexturaFromJsonV2(
      valor,
      BgBaixariaFormaOuterTipoTextura.values,
      (nome, imagens) => new BgBaixariaFormaOuterTipoTextura(nome, imagens),
    )
  }
}
