/*
 * Describes the walls at the ends of the keys: their images, the apps they belong to and the room
 * they take. The class holds the logic, while the tables keyed by name hold the measures, and a
 * name missing from a table falls back to a neutral value. After the class is defined, one
 * instance is built for each row of the image table and attached to the class, so the export
 * offers both constants and static methods. Several measures depend on the screen size at the
 * moment of the call.
 */
import { CatApp } from '../../foundation/CatApp'
import { isTela7Mais } from '../../foundation/dispositivo'
import type { ImageHolder } from '../../foundation/ImageHolder'
import type { ChaveImagemSkin } from './ImagesSkins'
import { imagensDeChaves, type TexturaJson, TipoTexturaComCustom } from './TipoTexturaComCustom'

export interface LadoTecladoJson extends TexturaJson {
  /**
   * Saved with the shape because a custom shape's name need not tell which kind of keyboard it
   * suits.
   */
  isTecladoBotoes: boolean
}

/**
 * Checking with satisfies keeps the literal keys, so Nome lists exactly these rows. A new row also
 * becomes a constant and, unless the filter below drops it, a member of values.
 */
const IMAGENS = {
  RETOFORA_RETODENTRO: ['bgTecladoBordaEsqForma1', 'bgTecladoBordaEsqForma1_mask'],
  CURVOFORA_CHANFRODENTRO: ['bgTecladoBordaEsqForma2', 'bgTecladoBordaEsqForma2_mask'],
  CURVOFORA_CURVADENTRO: ['bgTecladoBordaEsqForma4', 'bgTecladoBordaEsqForma4_mask'],
  CURVOFORA_RETODENTRO: ['bgTecladoBordaEsqForma3', 'bgTecladoBordaEsqForma3_mask'],
  EXOTIC_1: ['bgTecladoBordaEsqForma5', 'bgTecladoBordaEsqForma5_mask'],
  EXOTIC_2: ['bgTecladoBordaEsqForma6', 'bgTecladoBordaEsqForma6_mask'],
  REDONDA_1_LB: ['bgTecladoBordaEsqLBForma1', 'bgTecladoBordaEsqLBForma1_mask'],
  REDONDA_2_LB: ['bgTecladoBordaEsqLBForma2', 'bgTecladoBordaEsqLBForma2_mask'],
  REDONDA_3_LB: ['bgTecladoBordaEsqLBForma3', 'bgTecladoBordaEsqLBForma3_mask'],
  REDONDA_4_LB: ['bgTecladoBordaEsqLBForma4', 'bgTecladoBordaEsqLBForma4_mask'],
  REDONDA_5_LB: ['bgTecladoBordaEsqLBForma5', 'bgTecladoBordaEsqLBForma5_mask'],
  REDONDA_6_LB: ['bgTecladoBordaEsqLBForma6', 'bgTecladoBordaEsqLBForma6_mask'],
  LATERAL_PIANO_1: ['lateralTecladoEsqPianoForma1_5'],
  LATERAL_PIANO_2: ['lateralTecladoEsqPianoForma2_25'],
  LATERAL_PIANO_3: ['lateralTecladoEsqPianoForma3_4'],
  LATERAL_PIANO_4: ['lateralTecladoEsqPianoForma4_1'],
  LATERAL_PIANO_5: ['lateralTecladoEsqPianoForma5_1'],
  LATERAL_PIANO_6: ['lateralTecladoEsqPianoForma6_5'],
  HARMONIUM_1: ['lateralTecladoHarmoniumForma1_2'],
  HARMONIUM_2: ['lateralTecladoHarmoniumForma2_1'],
  HARMONIUM_3: ['lateralTecladoHarmoniumForma3_1'],
  HARMONIUM_4: ['lateralTecladoHarmoniumForma4_1'],
  HARMONIUM_5: ['lateralTecladoHarmoniumForma5'],
  HARMONIUM_6: ['lateralTecladoHarmoniumForma6_2'],
  LADO_TECLADO_SKARVO_P: ['bgTecladoBordaEsqFormaSkarvo1', 'bgTecladoBordaEsqMaskSkarvo1'],
} as const satisfies Readonly<Record<string, readonly ChaveImagemSkin[]>>

type Nome = keyof typeof IMAGENS

/** Margins of the piano and harmonium walls: kept free by the panel; to the plate in a preview, on a tablet and on a phone. */
const MARGENS: Readonly<Record<string, readonly [livre: number, preview: number, tablet: number, celular: number]>> = {
  LATERAL_PIANO_1: [30, 0, 0, 0],
  LATERAL_PIANO_2: [26, 21, 21.6, 16],
  LATERAL_PIANO_3: [29, 24, 19, 19],
  LATERAL_PIANO_4: [29, 26, 21, 19],
  LATERAL_PIANO_5: [32, 30, 31, 22],
  LATERAL_PIANO_6: [39, 40, 41, 29],
  HARMONIUM_1: [27, 22, 21, 17],
  HARMONIUM_2: [27, 22, 21, 17],
  HARMONIUM_3: [24, 20, 18, 14],
  HARMONIUM_4: [24, 18, 18, 14],
  HARMONIUM_5: [23, 18, 17, 13],
  HARMONIUM_6: [23, 18, 17, 13],
}

/** What the accordions' shapes take from the width that is left for the keys. */
const RECUOS: Readonly<Record<string, number>> = {
  CURVOFORA_CHANFRODENTRO: 11,
  CURVOFORA_CURVADENTRO: 27,
  EXOTIC_1: 10,
  EXOTIC_2: 8,
  LADO_TECLADO_SKARVO_P: 30,
}
/**
 * Widths of the shapes for button keyboards, divided by the image scale in calcLargura; these
 * replace the calculated inner width instead of reducing it.
 */
const LARGURAS_LB: Readonly<Record<string, number>> = {
  REDONDA_1_LB: 60,
  REDONDA_2_LB: 60,
  REDONDA_3_LB: 96,
  REDONDA_4_LB: 120,
  REDONDA_5_LB: 120,
  REDONDA_6_LB: 96,
}

class LadoTeclado extends TipoTexturaComCustom {
  constructor(
    name: string,
    readonly isTecladoBotoes: boolean,
    imagens: readonly ImageHolder[] | null = null,
    apps: readonly CatApp[] | null = null,
  ) {
    super(name, imagens, apps)
  }

  /** The face, and its mask where the shape has one. */
  protected override getImagensFixas(): readonly ImageHolder[] {
    // Custom names are not rows of the table and get an empty list; the own-key check also keeps
    // inherited object properties from passing as rows.
    return Object.hasOwn(IMAGENS, this.name) ? imagensDeChaves(IMAGENS[this.name as Nome]) : []
  }

  override toJson(): LadoTecladoJson {
    return { ...super.toJson(), isTecladoBotoes: this.isTecladoBotoes }
  }

  private get isHarmonium(): boolean {
    return this.name.startsWith('HARMONIUM_')
  }

  /** The wall reaches over the whole height of the instrument. */
  get isUsarFullAltura(): boolean {
    // A row in MARGENS marks a piano or harmonium wall, so adding one there also makes that shape
    // full height.
    return this.name !== 'LATERAL_PIANO_1' && this.name in MARGENS
  }

  /** Where the wall folds, as a fraction of its height. */
  getPorcentagemAlturaEstaADobra(isPreview: boolean): number {
    const isT = isPreview && isTela7Mais()
    // Large screens shrink the fold in a preview for two shapes: LATERAL_PIANO_2 goes from
    // 0.314285 to 0.062857, and LATERAL_PIANO_3 from 0.314 to 0.17584.
    if (this.isHarmonium) return isPreview ? 0.58 : isTela7Mais() ? 0.31 : 0.306
    switch (this.name) {
      case 'LATERAL_PIANO_2':
        return 0.314285 * (isT ? 0.2 : 1)
      case 'LATERAL_PIANO_3':
        return 0.314 * (isT ? 0.56 : 1)
      case 'LATERAL_PIANO_4':
        return 0.1942
      case 'LATERAL_PIANO_5':
      case 'LATERAL_PIANO_6':
        return 0.34027777
      default:
        return 0
    }
  }

  /** Margin that the control panel leaves so that it clears the wall. */
  get getMargemLeftRightLivrarDesenho(): number {
    const margem = MARGENS[this.name]?.[0]
    if (margem === undefined) return 0
    // LATERAL_PIANO_2 needs 26 on a small screen and 26 + 14 = 40 on a large one; LATERAL_PIANO_1
    // stays at 30 on both.
    return margem + (this.name !== 'LATERAL_PIANO_1' && isTela7Mais() ? 14 : 0)
  }

  /** Distance from the wall to the plate. */
  getMargemLeftRightToPlate(isPreview: boolean): number {
    const margens = MARGENS[this.name]
    // The preview column wins over the screen size. LATERAL_PIANO_2 gives 21 in a preview, 21.6 on
    // a large screen and 16 on a small one.
    return margens ? margens[isPreview ? 1 : isTela7Mais() ? 2 : 3] : 0
  }

  /** Base width, inner width and the width of the shape itself. */
  static calcLargura(forma: TipoLado, isTablet: boolean): readonly [base: number, interna: number, forma: number] {
    const [a, d] = isTablet ? [50, 60] : [36, 29]
    const s = forma.ih?.scale ?? 1
    const w = a - d / s
    const lb = LARGURAS_LB[forma.name]
    // On a tablet with scale 4 the inner width is 50 - 60 / 4 = 35. CURVOFORA_CURVADENTRO then
    // takes 35 - 27 = 8, a shape without a recess keeps 35, and REDONDA_3_LB gets 96 / 4 = 24.
    return [a, w, lb === undefined ? w - (RECUOS[forma.name] ?? 0) : lb / s]
  }

  /** The shapes that stand beside piano keys; a stored record may name them. */
  static get values(): readonly TipoLado[] {
    // A getter, because the module's list is filled after this class is defined; a static field
    // would read it too early.
    return values
  }

  static lerFromJson(valor: unknown): TipoLado | null {
    // A missing or non-boolean flag in the record counts as false for a custom shape.
    return TipoTexturaComCustom.lerTipoTexturaFromJsonV2(
      valor,
      values,
      (nome, imagens, json) => new LadoTeclado(nome, json.isTecladoBotoes === true, imagens),
    )
  }
}
type TipoLado = LadoTeclado

/**
 * The exact name is tested first, or LADO_TECLADO_SKARVO_P would fall through to the accordions.
 * Harmonium walls are listed for the piano app too.
 */
function appsDe(nome: string): readonly CatApp[] | null {
  if (nome === 'LADO_TECLADO_SKARVO_P') return null
  if (nome.startsWith('LATERAL_PIANO_')) return [CatApp.PIANO]
  return nome.startsWith('HARMONIUM_') ? [CatApp.HARMONIUM, CatApp.PIANO] : [CatApp.ACCORDIONS]
}

/**
 * The suffix _LB in the key sets isTecladoBotoes, so renaming a row can change its kind as well as
 * its apps.
 */
const constantes = Object.fromEntries(
  Object.keys(IMAGENS).map(nome => [nome, new LadoTeclado(nome, nome.endsWith('_LB'), null, appsDe(nome))]),
) as { readonly [K in Nome]: LadoTeclado }
/**
 * Leaves 18 of the 25 shapes: the six for button keyboards and LADO_TECLADO_SKARVO_P drop out.
 */
const values = Object.values(constantes).filter(f => !f.isTecladoBotoes && f.name !== 'LADO_TECLADO_SKARVO_P')

/** Shape of the wall at either end of the keys. */
export type LadoTecladoTipoTextura = LadoTeclado
/**
 * Object.assign adds the constants to the class itself and returns it, so constants made here and
 * shapes read from records share one class.
 */
export const LadoTecladoTipoTextura = Object.assign(LadoTeclado, constantes)
