/** A folder at the root of the asset tree. */
export class TipoDirAssets {
  /**
   * Private, so the constants below are the only instances, and folders can serve as map keys by
   * identity.
   */
  private constructor(
    readonly name: string,
    readonly index: number,
    readonly path: string,
  ) {}

  /** What every edition shares. */
  static readonly GLOBAL = new TipoDirAssets('GLOBAL', 0, 'assets')
  /**
   * The five edition folders have an index one above that of their edition in `TipoVKApp`. The
   * link itself is the edition's `dirAssets`, not this offset.
   */
  static readonly FLAVOR_PIANO_AC = new TipoDirAssets('FLAVOR_PIANO_AC', 1, 'assets_flavor_piano_ac')
  static readonly FLAVOR_CHROMATIC_AC = new TipoDirAssets('FLAVOR_CHROMATIC_AC', 2, 'assets_flavor_chromatic_ac')
  static readonly FLAVOR_DIATONIC_AC = new TipoDirAssets('FLAVOR_DIATONIC_AC', 3, 'assets_flavor_diatonic_ac')
  static readonly FLAVOR_HARMONIUM = new TipoDirAssets('FLAVOR_HARMONIUM', 4, 'assets_flavor_harmonium')
  static readonly FLAVOR_PIANO_ZEFRA = new TipoDirAssets('FLAVOR_PIANO_ZEFRA', 5, 'assets_flavor_piano_zefra')
  /**
   * The path leaves out the "DE" of the name, so paths have to be written out and can't be derived
   * from names.
   */
  static readonly COMMON_TECLADO_DE_PIANO = new TipoDirAssets('COMMON_TECLADO_DE_PIANO', 6, 'assets_common_teclado_piano')
  static readonly COMMON_TECLADO_DE_BOTOES = new TipoDirAssets('COMMON_TECLADO_DE_BOTOES', 7, 'assets_common_teclado_botoes')
  static readonly COMMON_BAIXARIA_STRADELLA = new TipoDirAssets('COMMON_BAIXARIA_STRADELLA', 8, 'assets_common_baixaria_stradella')
  static readonly COMMON_ACCORDIONS_E_HARMONIUM = new TipoDirAssets(
    'COMMON_ACCORDIONS_E_HARMONIUM',
    9,
    'assets_common_accordions_harmonium',
  )
  /**
   * Comes after the folder shared with the harmonium by index, yet `ResourceManager` searches it
   * before that one. The index sets no search order.
   */
  static readonly COMMON_ACCORDIONS = new TipoDirAssets('COMMON_ACCORDIONS', 10, 'assets_common_accordions')

  /**
   * Kept in index order, so that `values[i].index` is `i`. It stands below the constants because
   * static fields are filled from top to bottom.
   */
  static readonly values: readonly TipoDirAssets[] = [
    TipoDirAssets.GLOBAL,
    TipoDirAssets.FLAVOR_PIANO_AC,
    TipoDirAssets.FLAVOR_CHROMATIC_AC,
    TipoDirAssets.FLAVOR_DIATONIC_AC,
    TipoDirAssets.FLAVOR_HARMONIUM,
    TipoDirAssets.FLAVOR_PIANO_ZEFRA,
    TipoDirAssets.COMMON_TECLADO_DE_PIANO,
    TipoDirAssets.COMMON_TECLADO_DE_BOTOES,
    TipoDirAssets.COMMON_BAIXARIA_STRADELLA,
    TipoDirAssets.COMMON_ACCORDIONS_E_HARMONIUM,
    TipoDirAssets.COMMON_ACCORDIONS,
  ]

  toString(): string {
    return `TipoDirAssets.${this.name}`
  }
}
