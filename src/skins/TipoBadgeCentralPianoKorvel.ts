/*
 * Keeps two closed sets of shared constants: badge designs, and the borders that can frame them.
 * The constructors are private, so the instances made here can be compared by identity, as the
 * texture lookups do. A search by id or by texture falls back to a fixed member instead of
 * throwing. Each `values` list is filled while its class is being set up, so it has to stand below
 * the constants that it gathers.
 */
import type { Insets } from '../foundation/geometria'
import { Strings } from '../texts/Strings'
import { TipoTextura } from './formas/TipoTextura'

/** One of the twelve designs of the plate's central badge. */
export class TipoBadgeCentralPianoKorvel {
  private constructor(
    readonly name: string,
    /** As stored with the badge. */
    readonly id: number,
    readonly textura: TipoTextura,
  ) {}

  private static criar(name: string, id: number, textura: TipoTextura): TipoBadgeCentralPianoKorvel {
    // The prefix makes `name` equal to the static field: 'FORMA_1' becomes
    // 'BADGE_CENTRAL_FORMA_1'.
    return new TipoBadgeCentralPianoKorvel(`BADGE_CENTRAL_${name}`, id, textura)
  }

  static readonly BADGE_CENTRAL_FORMA_1 = this.criar('FORMA_1', 0, TipoTextura.BADGE_BOTTOM_PIANO_KORVEL_TIPO_1)
  static readonly BADGE_CENTRAL_FORMA_2 = this.criar('FORMA_2', 1, TipoTextura.BADGE_DIVIDER_PIANO_KORVEL_TIPO_2)
  static readonly BADGE_CENTRAL_FORMA_3 = this.criar('FORMA_3', 2, TipoTextura.BADGE_DIVIDER_PIANO_KORVEL_TIPO_3)
  static readonly BADGE_CENTRAL_FORMA_4 = this.criar('FORMA_4', 3, TipoTextura.BADGE_DIVIDER_PIANO_KORVEL_TIPO_4)
  static readonly BADGE_CENTRAL_FORMA_5 = this.criar('FORMA_5', 4, TipoTextura.BADGE_DIVIDER_PIANO_KORVEL_TIPO_5)
  /**
   * Ids jump from 4 to 20 here, and `isSpeaker` relies on that gap: a new design without grilles
   * needs an id below 20. Since the ids are stored, changing one would make saved badges load as
   * another design.
   */
  static readonly BADGE_CENTRAL_SPEAKER_1 = this.criar('SPEAKER_1', 20, TipoTextura.BADGE_DIVIDER_PIANO_KORVEL_TIPO_20_SPEAKER_1)
  static readonly BADGE_CENTRAL_SPEAKER_2 = this.criar('SPEAKER_2', 21, TipoTextura.BADGE_DIVIDER_PIANO_KORVEL_TIPO_20_SPEAKER_2)
  static readonly BADGE_CENTRAL_SPEAKER_3 = this.criar('SPEAKER_3', 22, TipoTextura.BADGE_DIVIDER_PIANO_KORVEL_TIPO_22_SPEAKER_3)
  static readonly BADGE_CENTRAL_SPEAKER_4 = this.criar('SPEAKER_4', 23, TipoTextura.BADGE_DIVIDER_PIANO_KORVEL_TIPO_23_SPEAKER_4)
  static readonly BADGE_CENTRAL_SPEAKER_5 = this.criar('SPEAKER_5', 24, TipoTextura.BADGE_DIVIDER_PIANO_KORVEL_TIPO_24_SPEAKER_5)
  static readonly BADGE_CENTRAL_SPEAKER_6 = this.criar('SPEAKER_6', 25, TipoTextura.BADGE_DIVIDER_PIANO_KORVEL_TIPO_25_SPEAKER_6)
  static readonly BADGE_CENTRAL_SPEAKER_7 = this.criar('SPEAKER_7', 26, TipoTextura.BADGE_DIVIDER_PIANO_KORVEL_TIPO_26_SPEAKER_7)

  /**
   * Static fields are set from top to bottom, so a design declared below this line would be
   * missing from the list, and with it from both lookups.
   */
  static readonly values: readonly TipoBadgeCentralPianoKorvel[] = Object.values(this).filter(v => v instanceof TipoBadgeCentralPianoKorvel)

  /** The first design stands in for an id that nobody has. */
  static getById(id: number): TipoBadgeCentralPianoKorvel {
    return TipoBadgeCentralPianoKorvel.values.find(t => t.id === id) ?? TipoBadgeCentralPianoKorvel.BADGE_CENTRAL_FORMA_1
  }

  static isTexturaCentral(textura: TipoTextura | null): boolean {
    // Null gives false, because each design has a texture.
    return TipoBadgeCentralPianoKorvel.values.some(t => t.textura === textura)
  }

  /** A pair of loudspeaker grilles, one on each side of the display. */
  get isSpeaker(): boolean {
    return this.id >= 20
  }

  getPaddingGlobal({ top, bottom }: Pick<Insets, 'top' | 'bottom'>): Insets {
    // The sides are 0 whatever the caller's insets hold: top 4 and bottom 6 give left 0, top 4,
    // right 0, bottom 6.
    return { left: 0, top, right: 0, bottom }
  }
}

/** Border of the framed designs, with the inset and the corner radius of what it encloses. */
export class TipoBordaBadgeCentralPlatePianoKorvel {
  private constructor(
    readonly name: string,
    readonly textura: TipoTextura | null,
    readonly insetPreenchimento: number,
    readonly raioPreenchimento: number,
    private readonly chaveNome: 'nenhum' | 'relevoGrande' | 'relevoPequeno' | 'traco',
  ) {}

  /**
   * Even without a border picture the filling is inset by 3, with square corners.
   */
  static readonly NENHUM = new TipoBordaBadgeCentralPlatePianoKorvel('NENHUM', null, 3, 0, 'nenhum')
  static readonly RELEVO_GRANDE = new TipoBordaBadgeCentralPlatePianoKorvel(
    'RELEVO_GRANDE',
    TipoTextura.BORDA_BADGE_CENTRAL_RELEVO_GRANDE,
    2,
    7,
    'relevoGrande',
  )
  static readonly RELEVO_PEQUENO = new TipoBordaBadgeCentralPlatePianoKorvel(
    'RELEVO_PEQUENO',
    TipoTextura.BORDA_BADGE_CENTRAL_RELEVO_PEQUENO,
    0,
    3.5,
    'relevoPequeno',
  )
  static readonly TRACO = new TipoBordaBadgeCentralPlatePianoKorvel('TRACO', TipoTextura.BORDA_BADGE_CENTRAL_RELEVO_TRACO, 3, 3.5, 'traco')
  /**
   * Listed by hand: a border left out here would never be found by `getByTextura`.
   */
  static readonly values: readonly TipoBordaBadgeCentralPlatePianoKorvel[] = [
    this.NENHUM,
    this.RELEVO_GRANDE,
    this.RELEVO_PEQUENO,
    this.TRACO,
  ]

  getNomeUI(): string {
    // Looked up at each call, so the name follows what `Strings` holds at that moment.
    return Strings[this.chaveNome]
  }
  getLTRBPreenchimento(): Insets {
    const v = this.insetPreenchimento
    return { left: v, top: v, right: v, bottom: v }
  }

  static getByTextura(textura: TipoTextura | null): TipoBordaBadgeCentralPlatePianoKorvel {
    const { values, NENHUM } = TipoBordaBadgeCentralPlatePianoKorvel
    // The null check keeps the search from matching on a missing texture; null and unknown
    // textures both end at `NENHUM`.
    return values.find(b => b.textura !== null && b.textura === textura) ?? NENHUM
  }
}
