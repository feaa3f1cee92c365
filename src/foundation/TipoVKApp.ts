import { CatApp } from './CatApp'
import { TipoDirAssets } from './TipoDirAssets'

/** An edition of the instrument. One code base builds all five; a build setting says which one runs. */
export class TipoVKApp {
  private constructor(
    readonly name: string,
    readonly index: number,
    readonly catApp: CatApp,
    readonly flavorId: string,
    /** The folder of what belongs to this edition alone. */
    readonly dirAssets: TipoDirAssets,
  ) {}

  static readonly ACCORDION_PIANO = new TipoVKApp('ACCORDION_PIANO', 0, CatApp.ACCORDIONS, 'pianoAc', TipoDirAssets.FLAVOR_PIANO_AC)
  static readonly ACCORDION_CHROMATIC = new TipoVKApp(
    'ACCORDION_CHROMATIC',
    1,
    CatApp.ACCORDIONS,
    'chromaticAc',
    TipoDirAssets.FLAVOR_CHROMATIC_AC,
  )
  static readonly ACCORDION_DIATONIC = new TipoVKApp(
    'ACCORDION_DIATONIC',
    2,
    CatApp.ACCORDIONS,
    'diatonicAc',
    TipoDirAssets.FLAVOR_DIATONIC_AC,
  )
  static readonly HARMONIUM = new TipoVKApp('HARMONIUM', 3, CatApp.HARMONIUM, 'harmonium', TipoDirAssets.FLAVOR_HARMONIUM)
  static readonly PIANO_ZEFRA = new TipoVKApp('PIANO_ZEFRA', 4, CatApp.PIANO, 'pianoZefra', TipoDirAssets.FLAVOR_PIANO_ZEFRA)

  static readonly values: readonly TipoVKApp[] = [
    TipoVKApp.ACCORDION_PIANO,
    TipoVKApp.ACCORDION_CHROMATIC,
    TipoVKApp.ACCORDION_DIATONIC,
    TipoVKApp.HARMONIUM,
    TipoVKApp.PIANO_ZEFRA,
  ]

  toString(): string {
    return `TipoVKApp.${this.name}`
  }
}
