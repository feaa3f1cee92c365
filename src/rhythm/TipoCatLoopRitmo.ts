/*
 * Holds the table of loop categories and answers questions about it: name, genre, default tempo,
 * folder, fitting instruments and the countries where a category comes early. Each row is a tuple
 * read by position, and its last number points into a second table of sound banks. The place in
 * the list depends on the device's country too, because in many countries a few featured
 * categories override what their rows say.
 */
import { getCurrentCountryCode, isBrasil, isColombia, isIndiaAsia, isMexico, isPaisLatino } from '../foundation/dispositivo'
import { StringsEstilos } from '../texts/StringsEstilos'
import { StringsLoops } from '../texts/StringsLoops'
import type { TextosDoIdioma } from '../texts/TextosDoIdioma'
import type { TipoGeneroLoopRitmo } from './TipoGeneroLoopRitmo'

/**
 * Shared by the categories of genre INDIA. Each entry is a country code, a space and a place;
 * entries are parted by a comma and a space, exactly as `getPaisesRelacionados` splits them.
 */
const ASIA = 'in 1, pk 1, bd 1, bn 1, np 1, af 1, bt 1, lk 1, az 1, tr 1'

/**
 * The categories of the rhythm loops, in the order of the list: name, genre, tempo that suits them, the countries in which they come early
 * (a lower number is earlier), and the row of instruments that sound well with them.
 */
const CATEGORIAS = {
  XOTE: ['categoriaXote', 'NORDESTINOS', 80, 'br 1', 1],
  BAIAO: ['categoriaBaiao', 'NORDESTINOS', 100, 'br 2', 1],
  FORRO_MODERNO: ['categoriaForroModerno', 'NORDESTINOS', 90, 'br -18', 1],
  PISEIRO: ['categoriaPiseiro', 'NORDESTINOS', 80, 'br -20', 2],
  ARRASTAPE: ['categoriaArrastape', 'NORDESTINOS', 150, 'br 5', 1],
  FORRO: ['categoriaForro', 'NORDESTINOS', 100, 'br 5', 1],
  XAXADO: ['categoriaXaxado', 'NORDESTINOS', 112, 'br 6', 1],
  SERTANEJO_UNIVERSITARIO: ['categoriaSertanejoUniversitario', 'SERTANEJOS', 90, 'br 5', 3],
  ARROCHA: ['categoriaArrocha', 'NORDESTINOS', 75, 'br -19', 4],
  VANERAO: ['categoriaVanerao', 'GAUCHOS', 96, 'br 5', 3],
  SERESTA: ['categoriaSeresta', 'NORDESTINOS', 120, 'br -17', 5],
  BREGA: ['categoriaBrega', 'NORDESTINOS', 135, 'br 3', 5],
  BREGAFUNK: ['categoriaBregaFunk', 'NORDESTINOS', 135, 'br 5', 6],
  GOSPEL: ['categoriaGospel', 'CLASSICOS', 100, 'br 4', 7],
  BOLERO: ['categoriaBolero', 'LATINOS', 100, 'br 6', 8],
  POP: ['categoriaPop', 'CLASSICOS', 120, 'br 7', 9],
  AXE_CARNAVAL: ['categoriaAxe', 'NORDESTINOS', 140, 'br 8', 10],
  MPB: ['categoriaMPB', 'BRASIL', 70, 'br 9', 11],
  ROCK: ['categoriaRock', 'AMERICA_DO_NORTE', 160, 'br 10', 12],
  SERTANEJO_MODAO: ['categoriaSertanejoModao', 'BRASIL', 90, 'br 11', 3],
  NORTE_BRASIL: ['categoriaNorteBrasil', 'BRASIL', 110, 'br 12', 13],
  SAMBA_PAGODE: ['categoriaPagode', 'BRASIL', 130, 'br 13', 14],
  BALADA: ['categoriaBalada', 'AMERICA_DO_NORTE', 64, 'br 14', 15],
  CHAMAME: ['categoriaChamame', 'LATINOS', 80, 'ar 3, br 6', 16],
  BACHATA: ['categoriaBachata', 'LATINOS', 125, 'mx 3, co 3, us 2', 17],
  TANGO: ['categoriaTango', 'LATINOS', 125, 'ar 2', 18],
  GUARANIA: ['categoriaGuarania', 'LATINOS', 100, 'br 5', 3],
  VALSA: ['categoriaValsa', 'CLASSICOS', 170, 'ar 1, us 2, mx 3, br 12', 7],
  CHORINHO: ['categoriaChorinho', 'MPB', 80, 'br 5', 19],
  NORTENO: ['categoriaNorteno', 'LATINOS', 100, 'mx 1, us 1, co 3', 20],
  HUAPANGO: ['categoriaHuapango', 'LATINOS', 100, 'mx 1, us 1, co 3', 20],
  DURANGUENSE: ['categoriaDuranguense', 'LATINOS', 140, 'mx 1, us 1, co 3', 20],
  QUEBRADITA: ['categoriaQuebradita', 'LATINOS', 150, 'mx 1, us 1, co 3', 20],
  MEREQUETENGUE: ['categoriaMerequetengue', 'LATINOS', 132, 'mx 1, us 1, co 3', 20],
  RUMBA: ['categoriaRumba', 'LATINOS', 100, 'co 3, es 2', 20],
  VALLENATO: ['categoriaVallenato', 'LATINOS', 80, 'co 1, mx 2, ve 1', 20],
  CUMBIA: ['categoriaCumbia', 'LATINOS', 90, 'co 1, mx 2, ve 1', 20],
  PORRO: ['categoriaPorro', 'LATINOS', 90, 'co 1, mx 2, ve 1', 20],
  MERENGUE: ['categoriaMerengue', 'LATINOS', 130, 'co 1, mx 2, ve 1', 20],
  JOROPO: ['categoriaJoropo', 'LATINOS', 130, 'co 1, mx 2, ve 1', 20],
  CHAMPETA: ['categoriaChampeta', 'LATINOS', 110, 'co 1, mx 2, ve 1', 20],
  BAMBUCO: ['categoriaBambuco', 'LATINOS', 145, 'co 1, mx 2, ve 1', 20],
  CUARTETO: ['categoriaCuarteto', 'LATINOS', 130, 'ar 3', 20],
  MILONGA: ['categoriaMilonga', 'LATINOS', 90, 'ar 3', 20],
  ZAMBA: ['categoriaZamba', 'LATINOS', 70, 'ar 3', 20],
  CHACARERA: ['categoriaChacarera', 'LATINOS', 135, 'ar 3', 20],
  CUECA: ['categoriaCueca', 'LATINOS', 116, 'cl 1', 20],
  HUAYNO: ['categoriaHuayno', 'LATINOS', 80, 'cl 1', 20],
  SALSA: ['categoriaSalsa', 'LATINOS', 90, 've 2, co 2', 20],
  POLKA: ['categoriaPolka', 'EUROPA', 100, 'de 1, cz 1, at 1, pl 1, sk 1, ru 1', 20],
  FOLK: ['categoriaFolk', 'AMERICA_DO_NORTE', 82, 'us 2, in 2', 11],
  COUNTRY: ['categoriaCountry', 'AMERICA_DO_NORTE', 100, 'us 2, in 3', 21],
  DANCE_ELETRONIC: ['categoriaDanceEletronic', 'AMERICA_DO_NORTE', 140, 'br 15', 22],
  JAZZ_SWING: ['categoriaJazzSwing', 'AMERICA_DO_NORTE', 100, 'br 16', 23],
  RB_SOUL_BLUES: ['categoriaRBSoulBlues', 'AMERICA_DO_NORTE', 100, 'br 17', 24],
  BHAJAN: ['categoriaBhajan', 'INDIA', 80, ASIA, 25],
  QAWWALI: ['categoriaQawwali', 'INDIA', 100, ASIA, 25],
  GHAZAL: ['categoriaGhazal', 'INDIA', 100, ASIA, 25],
  BHANGRA_PUNJABI: ['categoriaBhangraPunjabi', 'INDIA', 100, ASIA, 25],
  THUMRI: ['categoriaThumri', 'INDIA', 120, ASIA, 25],
  CARNATIC: ['categoriaCarnatic', 'INDIA', 85, ASIA, 25],
} as const satisfies Record<
  string,
  readonly [
    nome: keyof TextosDoIdioma['estilos'] | keyof TextosDoIdioma['generos'],
    genero: TipoGeneroLoopRitmo,
    bpm: number,
    paises: string,
    instrumentos: number,
  ]
>

/** Four sound banks a row, counted from 1. */
const INSTRUMENTOS = [
  'masterlAcc1_crom violinAcc1_crom fantasia_pad_1 sax_tenor_1',
  'mastersAcc1_crom serra_lead_1 tolvar_piano_1 trumpet_1',
  'masterlAcc1_crom violinAcc1_crom acoustic_guitar_3 bright_piano_2',
  'fantasia_pad_1 trumpet_1 acoustic_guitar_3 clarinet_1',
  'upright_piano_1 masterlAcc1_crom 80s_pad1 nylon_guitar_1',
  'brassynth_lead_1 sax_alto_1 mastersAcc1_crom shine_lead_2',
  'bright_piano_2 soft_bells_piano_1 tolvar_piano_1 atmosphere_pad_1',
  'harpsichord_1 metaleira_clean_attack_1 cello_1 soft_bells_piano_1',
  'grand_piano_1 jazz_piano_1 wurlitzer_piano_1 clavinet_1',
  'metaleira_clean_attack_1 fantasia_pad_1 guitar_drive_solo_1 clean_guitar_1',
  'tolvar_piano_1 grand_piano_1 electric_piano_1 sax_tenor_1',
  'impact_organ_1 guitar_drive_solo_1 violin_1 high_voltage_1',
  'clean_guitar_1 trumpet_1 wind_flute_1 shine_lead_2',
  'concert_piano_1 sax_alto_1 fantasia_pad_1 serra_lead_1',
  'jazz_piano_1 grand_piano_1 harpsichord_1 soft_rock_2',
  'masterlAcc1_crom musettetriploAcc1_crom acoustic_guitar_3 bright_piano_2',
  'rock_old_style_1 jazz_piano_1 wurlitzer_piano_1 harmonic_acoustic_1',
  'concert_piano_1 musettesimplesAcc1_crom harmoniumAcc1_crom harmonica_1',
  'acoustic_guitar_3 mastersAcc1_crom upright_piano_1 wind_flute_1',
  'musettetriploAcc1_crom clarinetAcc1_crom trumpet_1 acoustic_guitar_3',
  'tolvar_piano_1 grand_piano_1 electric_piano_1 acoustic_guitar_3',
  'chime_lead_1 shine_lead_2 eletronic_strings_pad_1 pulse_pad_1',
  'tolvar_piano_1 jazz_piano_1 hard_rock_2 sax_tenor_1',
  'bright_piano_2 jazz_piano_1 hard_rock_2 sax_tenor_1',
  'bandoneonAcc1_crom accordionAcc1_crom sitar1_crom tanpura1_crom',
]

/**
 * Follows the keys of the table, so a new row widens the type by itself. The keys are also the
 * category names accepted from the catalogue's JSON and, in lower case, the folder names: renaming
 * one moves the path of every loop in it.
 */
export type TipoCatLoopRitmo = keyof typeof CATEGORIAS

/** What players in most countries look for first. */
const EM_DESTAQUE: readonly TipoCatLoopRitmo[] = [
  'ROCK',
  'BALADA',
  'POP',
  'FOLK',
  'COUNTRY',
  'GOSPEL',
  'JAZZ_SWING',
  'RB_SOUL_BLUES',
  'DANCE_ELETRONIC',
]

/**
 * Gives the featured categories for the device's country, in order: none for four countries, ROCK
 * and BALADA for the other Latin ones, all nine elsewhere. The cut to two takes the head of the
 * list, so reordering `EM_DESTAQUE` changes what Latin countries see.
 */
function getDestaques(): readonly TipoCatLoopRitmo[] {
  // Tested before `isPaisLatino`, so that these countries go by the places in the table even if
  // they count as Latin as well.
  if (isBrasil() || isMexico() || isColombia() || isIndiaAsia()) return []
  return isPaisLatino(true) ? EM_DESTAQUE.slice(0, 2) : EM_DESTAQUE
}

/**
 * Bears the same name as the type, so one import serves both. `values` keeps the order of the
 * table, because object keys that aren't integers come in the order of insertion.
 */
export const TipoCatLoopRitmo = {
  values: Object.keys(CATEGORIAS) as readonly TipoCatLoopRitmo[],

  // Looks at own keys only; with the `in` operator a name such as `toString` would pass as a
  // category.
  isCategoria(nome: string): nome is TipoCatLoopRitmo {
    return Object.hasOwn(CATEGORIAS, nome)
  },
  // Most names are read from `StringsEstilos`, two from `StringsLoops`. A category whose name is
  // added to `StringsLoops` has to join this comparison.
  getNomeUI(cat: TipoCatLoopRitmo): string {
    const chave = CATEGORIAS[cat][0]
    return chave === 'categoriaForroModerno' || chave === 'categoriaSertanejoUniversitario' ? StringsLoops[chave] : StringsEstilos[chave]
  },
  getGenero(cat: TipoCatLoopRitmo): TipoGeneroLoopRitmo {
    return CATEGORIAS[cat][1]
  },
  // `LoopRitmo` falls back on it when a loop brings no tempo of its own, so a VALSA loop without
  // one gets 170. ARROCHA has its 75 here and in a constant of `LoopRitmo`, which doesn't ask this
  // method; a change must reach both.
  getBpmDefault(cat: TipoCatLoopRitmo): number {
    return CATEGORIAS[cat][2]
  },
  /** The folder of its loops. */
  getNomePastaCat(cat: TipoCatLoopRitmo): string {
    // Underscores stay: FORRO_MODERNO becomes `forro_moderno`.
    return cat.toLowerCase()
  },
  /** Sound banks to play with its loops. */
  getIdsInstrumentosRecomendados(cat: TipoCatLoopRitmo): readonly string[] {
    // Rows count from 1, hence the subtraction: XOTE has 1 and gets the first row, BHAJAN has 25
    // and gets the last. A number without a row gives an empty list. A row inserted in the middle
    // would shift the meaning of every higher number, so new ones belong at the end.
    return INSTRUMENTOS[CATEGORIAS[cat][4] - 1]?.split(' ') ?? []
  },
  /** Countries that see the category early, each with its place. The player's own country may lift it above all others. */
  getPaisesRelacionados(cat: TipoCatLoopRitmo): readonly (readonly [pais: string, ordem: number])[] {
    // A category that isn't featured gives -1 here and is left to its row.
    const destaque = getDestaques().indexOf(cat)
    // Featured places run from -100 for ROCK to -92 for DANCE_ELETRONIC. The lowest place in the
    // table is -20, so they come before all the others. The result names the current country
    // alone; the countries of the row are dropped.
    if (destaque >= 0) return [[getCurrentCountryCode(), destaque - 100]]
    // CHAMAME with 'ar 3, br 6' gives ar with 3 and br with 6. Places may be negative: in Brazil
    // PISEIRO at -20 comes before ARROCHA at -19, FORRO_MODERNO at -18 and SERESTA at -17, all
    // ahead of XOTE at 1. Several categories may share a place, as the six of INDIA do.
    return CATEGORIAS[cat][3].split(', ').map(par => {
      const [pais = '', ordem] = par.split(' ')
      // An entry written without its place would become NaN, which compares as neither earlier nor
      // later than another.
      return [pais, Number(ordem)]
    })
  },
}
