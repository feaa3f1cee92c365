/*
 * Holds the instrument categories as one table: a row ties a category key to its superior family,
 * its names by language and, where given, a thumbnail and a short button label. It is plain data
 * with the types that shape it, and no function runs here. The satisfies check tests the rows
 * against LinhaCategoria yet keeps the literal keys, so keyof typeof CATEGORIAS is the exact set
 * of categories. It keeps each row's own shape too, so code that reads an optional field across
 * rows should view them as LinhaCategoria. JavaScript keeps such string keys in the order written,
 * so a row's position is data as well.
 */
import type { TipoLinguagem } from '../foundation/TipoLinguagem'
import { CategoriaSuperiorInstrumentos as S } from './CategoriaSuperiorInstrumentos'

/**
 * Partial leaves the languages optional and the intersection makes EN compulsory: a row with EN
 * alone compiles, a row without it does not. Looking up a language that a row lacks gives
 * undefined, so a reader needs EN as the fallback. ELECTRICPIANO, for instance, has 'Electric
 * Piano' and the Portuguese 'Piano Elétrico' but no ES, which leaves 'Electric Piano' for Spanish.
 * Readonly holds in the type only; nothing is frozen at run time.
 */
type Nomes = Readonly<Partial<Record<TipoLinguagem, string>> & { EN: string }>

/**
 * Two fields may be missing, each independently: CLARINETE has both thumb and curto, FLAUTA only
 * curto, CELESTA only thumb and ORGAN neither, so a reader must test each for undefined. A curto
 * is itself a Nomes, so a row that gives one must give its EN, but its languages need not match
 * those of nomes: SAXOFONE has three names and the single label 'SAX'. The language must therefore
 * be looked up separately in each field, with its own fallback to EN.
 */
export interface LinhaCategoria {
  /**
   * Required even for the catch-all OUTROS, which sits under S.ACCORDIONS. Several rows may share
   * a family without standing together: S.STRINGS holds VIOLINO, then VIOLONCELO after two
   * guitars, then STRINGS much further down. Code that wants the rows of one family must filter
   * the table, not take a run of it. The choice also reaches the picture of a row without a thumb:
   * moving FLAUTA to another family would change its thumbnail, while CLARINETE would keep
   * 'clarinet'.
   */
  readonly superior: S
  /** Thumbnail of an instrument that names none; else the family's. */
  readonly thumb?: string
  /**
   * Display text, not an identifier. Two rows may share an English name: CLARINET_ACC and
   * CLARINETE are both 'Clarinet', so only the key tells them apart. Rows that agree in English
   * can still differ elsewhere: ACCORDION_ACC and ACORDEON_GERAL are both 'Accordion', but
   * 'Acordeon' and 'Sanfona' in Portuguese, so merging rows by their EN text would lose a
   * distinction. Rewording a name leaves the row's key and its place in the sort order as they
   * were.
   */
  readonly nomes: Nomes
  /** Upper-case label of a narrow register button. */
  readonly curto?: Nomes
}

/** The order counts: lists of registers are sorted by it. */
// biome-ignore format: one row a line
export const CATEGORIAS = {
  BASSOON_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Bassoon' }, curto: { EN: 'BASSOON' } },
  SAXOFONE_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Saxophone', PT: 'Saxofone', ES: 'Saxofón' }, curto: { EN: 'SAX' } },
  BANDONEON_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Bandoneon', ES: 'Bandoneón' }, curto: { EN: 'BANDON' } },
  ACCORDION_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Accordion', PT: 'Acordeon', ES: 'Acordeón' }, curto: { EN: 'ACCORD' } },
  TROMBONE_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Trombone', PT: 'Trombone', ES: 'Trombón' }, curto: { EN: 'TROMBON' } },
  HORN_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Horn' }, curto: { EN: 'HORN' } },
  HARMONIUM_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Harmonium' }, curto: { EN: 'HARMON' } },
  ORGAN_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Organ' }, curto: { EN: 'ORGAN' } },
  CELESTE_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Celeste' }, curto: { EN: 'CELESTE' } },
  MASTER_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Master 4a' }, curto: { EN: 'MASTER 4' } },
  MASTER5A_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Master 5a' }, curto: { EN: 'MASTER 5' } },
  MASTER_STRADELLA_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Master' }, curto: { EN: 'MASTER' } },
  MUSETTE_SIMPLES_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Musette' }, curto: { EN: 'MUSETTE' } },
  MUSETTE_TRIPLO_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Musette Triple', PT: 'Musette Triplo', ES: 'Musette Triple' }, curto: { EN: 'MUSSET T.' } },
  VIOLIN_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Violin', PT: 'Violino', ES: 'Violín' }, curto: { EN: 'VIOLIN' } },
  VIBRATO_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Vibrato' }, curto: { EN: 'VIBRATO' } },
  MELODEON_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Melodeon' }, curto: { EN: 'MELODEON' } },
  CONCERTINA_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Concertina' }, curto: { EN: 'CONCERT' } },
  CELESTAMUSETTE_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Celesta-Musette' }, curto: { EN: 'CELESTA' } },
  OBOE_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Oboe' }, curto: { EN: 'OBOE' } },
  CLARINET_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Clarinet', PT: 'Clarinete', ES: 'Clarinete' }, curto: { EN: 'CLARINET' } },
  PICCOLO_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Piccolo' }, curto: { EN: 'PICCOLO' } },
  BAIXOS_ACC: { superior: S.ACCORDIONS, nomes: { EN: 'Basses' }, curto: { EN: 'MASTER' } },
  ACOUSTIC_PIANO: { superior: S.ACOUSTIC_PIANOS, nomes: { EN: 'Grand Piano', PT: 'Piano Clássico', ES: 'Piano Clásico' }, curto: { EN: 'GRAND PIANO', PT: 'PIANO CLÁSSICO', ES: 'PIANO CLÁSSICO' } },
  ELECTRICPIANO: { superior: S.ELECTRIC_PIANOS, nomes: { EN: 'Electric Piano', PT: 'Piano Elétrico' }, curto: { EN: 'ELECTRIC PIANO', PT: 'PIANO ELÉTRICO' } },
  GUITARRA: { superior: S.ELECTRIC_GUITARS, nomes: { EN: 'Electric Guitar', PT: 'Guitarra' }, curto: { EN: 'ELECTRIC GUITAR', PT: 'GUITARRA' } },
  BASS: { superior: S.BASSES, nomes: { EN: 'Bass', PT: 'Contrabaixo' }, curto: { EN: 'BASS', PT: 'C. BAIXO' } },
  CLARINETE: { superior: S.FLUTES, thumb: 'clarinet', nomes: { EN: 'Clarinet', PT: 'Clarinete', ES: 'Clarinete' }, curto: { EN: 'CLARINET', PT: 'CLARINETE', ES: 'CLARINETE' } },
  FLAUTA: { superior: S.FLUTES, nomes: { EN: 'Flute', PT: 'Flauta', ES: 'Flauta' }, curto: { EN: 'FLUTE', PT: 'FLAUTA', ES: 'FLAUTA' } },
  SYNTH: { superior: S.LEADS_SYNTH, nomes: { EN: 'Synth' }, curto: { EN: 'SYNTH' } },
  SAXOFONE: { superior: S.BRASS, thumb: 'saxofone', nomes: { EN: 'Saxophone', PT: 'Saxofone', ES: 'Saxofón' }, curto: { EN: 'SAX' } },
  TROMPETE: { superior: S.BRASS, thumb: 'trumpet', nomes: { EN: 'Trumpet', PT: 'Trompete', ES: 'Trompeta' }, curto: { EN: 'TRUMPET', PT: 'TROMPETE', ES: 'TROMPETA' } },
  VIOLINO: { superior: S.STRINGS, thumb: 'violin', nomes: { EN: 'Violin', PT: 'Violino', ES: 'Violín' }, curto: { EN: 'VIOLIN', PT: 'VIOLINO', ES: 'VIOLÍN' } },
  VIOLAOACO: { superior: S.ACOUSTIC_GUITARS, thumb: 'steel_acoustic_guitar', nomes: { EN: 'Steel Guitar', PT: 'Violão Aço' }, curto: { EN: 'STEEL GUITAR', PT: 'STEEL GUITAR', ES: 'STEEL GUITAR' } },
  VIOLAONYLON: { superior: S.ACOUSTIC_GUITARS, thumb: 'nylon_acoustic_guitar', nomes: { EN: 'Acoustic Guitar', PT: 'Violão Nylon' }, curto: { EN: 'STEEL GUITAR', PT: 'VIOLÃO AÇO' } },
  VIOLONCELO: { superior: S.STRINGS, thumb: 'violin', nomes: { EN: 'Cello', PT: 'Violoncelo', ES: 'Violonchelo' }, curto: { EN: 'CELLO', PT: 'VIOLONCELO', ES: 'VIOLONCHELO' } },
  SANTOOR_INDIAN: { superior: S.INDIANOS, nomes: { EN: 'Santoor' }, curto: { EN: 'SANTOOR' } },
  SITAR_INDIAN: { superior: S.INDIANOS, nomes: { EN: 'Sitar' }, curto: { EN: 'SITAR' } },
  HARMONIUM_INDIAN: { superior: S.INDIANOS, nomes: { EN: 'Harmonium Indian' }, curto: { EN: 'HARMON INDIAN' } },
  VEENA: { superior: S.INDIANOS, nomes: { EN: 'Veena' }, curto: { EN: 'VEENA' } },
  BANSURI: { superior: S.INDIANOS, nomes: { EN: 'Bansuri' }, curto: { EN: 'BANSURI' } },
  SAROD: { superior: S.INDIANOS, nomes: { EN: 'Sarod' }, curto: { EN: 'SAROD' } },
  SHEHNAI: { superior: S.INDIANOS, nomes: { EN: 'Shehnai' }, curto: { EN: 'SHEHNAI' } },
  TANPURA: { superior: S.INDIANOS, nomes: { EN: 'Tanpura' }, curto: { EN: 'TANPURA' } },
  KOTO_JAPANESE: { superior: S.ETHNIC, nomes: { EN: 'Koto' }, curto: { EN: 'KOTO' } },
  PIPE_PANFLUTE: { superior: S.ETHNIC, thumb: 'pan_flute', nomes: { EN: 'Pan Flute' }, curto: { EN: 'PAN FLUTE' } },
  VOCAL: { superior: S.ETHNIC, nomes: { EN: 'Vocal' }, curto: { EN: 'VOCAL' } },
  ORGAN: { superior: S.ORGAN, nomes: { EN: 'Organ' } },
  ETHNIC: { superior: S.ETHNIC, nomes: { EN: 'Ethnic' } },
  GRAND_PIANO: { superior: S.ACOUSTIC_PIANOS, nomes: { EN: 'Grand Piano', PT: 'Piano de cauda', ES: 'Piano de cola' } },
  CLASSICAL_GRAND_PIANO: { superior: S.ACOUSTIC_PIANOS, nomes: { EN: 'Classical Grand Piano', PT: 'Piano de cauda clássico', ES: 'Piano de cola clásico' } },
  AFRO_CUBAN_PIANO: { superior: S.ACOUSTIC_PIANOS, thumb: 'afrocuban_piano', nomes: { EN: 'Afro-Cuban Piano', PT: 'Piano afro-cubano', ES: 'Piano afrocubano' } },
  JAZZ_PIANO: { superior: S.ACOUSTIC_PIANOS, thumb: 'afrocuban_piano', nomes: { EN: 'Jazz Piano', PT: 'Piano de jazz', ES: 'Piano de jazz' } },
  CELESTA: { superior: S.ACOUSTIC_PIANOS, thumb: 'celesta', nomes: { EN: 'Celesta' } },
  UPRIGHT_PIANO: { superior: S.ACOUSTIC_PIANOS, thumb: 'upright_piano', nomes: { EN: 'Upright Piano', PT: 'Piano vertical', ES: 'Piano vertical' } },
  HARPSICHORD: { superior: S.ACOUSTIC_PIANOS, thumb: 'harpsichord', nomes: { EN: 'Harpsichord', PT: 'Cravo', ES: 'Clavicordio' } },
  BABY_GRAND_PIANO: { superior: S.ACOUSTIC_PIANOS, nomes: { EN: 'Baby Grand Piano', PT: 'Piano de cauda pequeno', ES: 'Piano de cola pequeño' } },
  CONCERT_PIANO: { superior: S.ACOUSTIC_PIANOS, nomes: { EN: 'Concert Piano', PT: 'Piano de Concerto', ES: 'Piano de Concierto' } },
  LEAD: { superior: S.LEADS_SYNTH, nomes: { EN: 'Lead' } },
  PADS: { superior: S.PADS_SYNTH, nomes: { EN: 'Pads' } },
  BASS_SYNTH: { superior: S.BASSES_SYNTH, nomes: { EN: 'Bass Synth' } },
  BRASS: { superior: S.BRASS, nomes: { EN: 'Brass' } },
  STRINGS: { superior: S.STRINGS, nomes: { EN: 'Strings' } },
  CLAVINET: { superior: S.ELECTRIC_PIANOS, thumb: 'clavinet', nomes: { EN: 'Clavinet' } },
  ACOUSTIC_GUITAR: { superior: S.ACOUSTIC_GUITARS, nomes: { EN: 'Acoustic Guitar' } },
  TROMBONE: { superior: S.BRASS, thumb: 'trombone', nomes: { EN: 'Trombon' } },
  SAX_HORN: { superior: S.BRASS, thumb: 'saxhorn', nomes: { EN: 'Sax Horn' } },
  SAX_SOPRANO: { superior: S.BRASS, thumb: 'sax_soprano', nomes: { EN: 'Sax Soprano' } },
  ENGLISH_HORN: { superior: S.BRASS, thumb: 'clarinet', nomes: { EN: 'English Horn' } },
  FRENCH_HORN: { superior: S.BRASS, thumb: 'saxhorn', nomes: { EN: 'French Horn' } },
  MUSIC_BOX: { superior: S.ELECTRIC_PIANOS, thumb: 'music_box', nomes: { EN: 'Music Box' } },
  ACORDEON_GERAL: { superior: S.ACCORDIONS, nomes: { EN: 'Accordion', PT: 'Sanfona', ES: 'Acordeón' } },
  HARMONIUM_INDIANO_GERAL: { superior: S.INDIANOS, nomes: { EN: 'Harmonium Indian' } },
  OUTROS: { superior: S.ACCORDIONS, nomes: { EN: 'Others', PT: 'Outros', ES: 'Otros' }, curto: { EN: 'OTHERS', PT: 'OUTROS', ES: 'OTROS' } },
} satisfies Record<string, LinhaCategoria>
