/*
 * Keeps one table of the authors, genres and themes that songs are filed under, each with a name,
 * a picture and a colour. The row names themselves form the type, so adding a row extends both the
 * type and the check at once. Text from outside, such as the song table, goes through isTipoAutor
 * first; after that the three getters can look a row up without testing for a missing one.
 */
import type { ImageHolder } from '../../../foundation/ImageHolder'
import type { Cor } from '../../../foundation/unidades'
import { Images } from '../../../texts/Images'
import { Strings } from '../../../texts/Strings'

/**
 * The table is checked against this shape with satisfies, which keeps its exact row names.
 * Annotated as a Record with string keys instead, the table would turn the author type into plain
 * string, and misspelled names would compile.
 */
interface Autor {
  /**
   * A function, so that names taken from Strings are read when they are shown and not once when
   * the module loads.
   */
  readonly nome: () => string
  /**
   * Must be a key of Images, which the compiler checks. Rows may share a picture, as the two
   * Colombian ones do.
   */
  readonly thumb: keyof typeof Images
  /**
   * Not unique: narasimha and MEXICANAS_POLKA have the same colour, so it can't serve to tell
   * authors apart.
   */
  readonly cor: Cor
}

// biome-ignore-start format: a table, one row a line
const AUTORES = {
  NATALINAS: { nome: () => Strings.autorNatalinas, thumb: 'thumbAutor_musica_natalina', cor: 0xff009aff },
  COMPOSITOR_CLASSICO_1: { nome: () => 'Ludwig van Beethoven', thumb: 'thumbAutor_compositor_classico_1', cor: 0xffff620a },
  COMPOSITOR_CLASSICO_2: { nome: () => 'Wolfgang Amadeus Mozart', thumb: 'thumbAutor_compositor_classico_2', cor: 0xff1262c7 },
  COMPOSITOR_CHORO: { nome: () => 'Zequinha de Abreu', thumb: 'thumbAutor_compositor_choro', cor: 0xff11d7a6 },
  PARABENS_PRA_VC: { nome: () => Strings.autorPopulares, thumb: 'thumbAutor_parabens_pra_vc', cor: 0xff1c97dc },
  BELLA_CIAO: { nome: () => 'Bella Ciao', thumb: 'thumbAutor_bella_ciao', cor: 0xff888c39 },
  MEXICANAS_FOLCLORE: { nome: () => Strings.autorFolcloreMexicano, thumb: 'thumbAutor_mexicanas_folclore', cor: 0xff7dad00 },
  FOLCLORE_BRASILEIRO: { nome: () => Strings.autorFolcloreBrasileiro, thumb: 'thumbAutor_folclore_brasileiro', cor: 0xffc28500 },
  TANGO: { nome: () => 'Tango', thumb: 'thumbAutor_tango', cor: 0xff6707c0 },
  COMPOSITOR_VALSAS: { nome: () => 'Johann Strauss II', thumb: 'thumbAutor_compositor_valsas', cor: 0xffefbd4b },
  FOLCLORE_FRANCES: { nome: () => Strings.autorFolcloreFrances, thumb: 'thumbAutor_folclore_frances', cor: 0xffdfc16e },
  FOLCLORE_ITALIANO: { nome: () => Strings.autorFolcloreItaliano, thumb: 'thumbAutor_folclore_italiano', cor: 0xff00bb83 },
  FOR_HES_A_JOLLY_GOOD_FELLOW: { nome: () => Strings.autorPopulares, thumb: 'thumbAutor_for_hes_a_jolly_good_fellow', cor: 0xffde8499 },
  ROCK_A_BYE_BABY: { nome: () => Strings.autorInfantis, thumb: 'thumbAutor_rock_a_bye_baby', cor: 0xffe85cff },
  COMPOSITOR_BARROCO: { nome: () => 'Christian Petzold', thumb: 'thumbAutor_compositor_barroco', cor: 0xff00adad },
  MEXICANAS_NORTENO: { nome: () => Strings.autorMexicanasNortena, thumb: 'thumbAutor_mexicanas_nortena', cor: 0xff60fa13 },
  MEXICANAS_POLKA: { nome: () => Strings.autorMexicanasPolka, thumb: 'thumbAutor_mexicanas_polka', cor: 0xffb05300 },
  MEXICANAS_GERAIS: { nome: () => Strings.autorMexicanasGerais, thumb: 'thumbAutor_mexicanas_gerais', cor: 0xff17ea82 },
  COLOMBIANAS_VALLENATO: { nome: () => Strings.autorColombianasVallenato, thumb: 'thumbAutor_colombianas_gerais', cor: 0xffdad800 },
  COLOMBIANAS_GERAIS: { nome: () => Strings.autorColombianasGerais, thumb: 'thumbAutor_colombianas_gerais', cor: 0xffcca900 },
  WORLDWIDE: { nome: () => Strings.autorWorldWide, thumb: 'thumbAutor_worldwide', cor: 0xff009afc },
  INFANTIL: { nome: () => Strings.autorInfantil, thumb: 'thumbAutor_infantil', cor: 0xff0ce2ff },
  narasimha: { nome: () => 'Narasimha', thumb: 'thumbAutor_narasimha', cor: 0xffb05300 },
  mestres_devocionais: { nome: () => 'Bhaktivinoda Thakura & Narottama Dasa', thumb: 'thumbAutor_mestres_devocionais', cor: 0xffb05300 },
  radna_madhava: { nome: () => 'Radha & Madhava', thumb: 'thumbAutor_radna_madhava', cor: 0xff1c97dc },
  madhava: { nome: () => 'Madhava', thumb: 'thumbAutor_madhava', cor: 0xff9800ff },
  jagannatha: { nome: () => 'Jagannatha', thumb: 'thumbAutor_jagannatha', cor: 0xffefbd4b },
  guru: { nome: () => 'Guru', thumb: 'thumbAutor_guru', cor: 0xffe85cff },
  damodara: { nome: () => 'Damodara', thumb: 'thumbAutor_damodara', cor: 0xff6707c0 },
  krishna: { nome: () => 'Krishna', thumb: 'thumbAutor_krishna', cor: 0xff00adad },
  gayatri: { nome: () => 'Gayatri', thumb: 'thumbAutor_gayatri', cor: 0xffe85cff },
  shiva: { nome: () => 'Shiva', thumb: 'thumbAutor_shiva', cor: 0xffb40000 },
} satisfies Readonly<Record<string, Autor>>
// biome-ignore-end format: a table, one row a line

/** Who or what a song belongs to. */
export type TipoAutorMusicaAprender = keyof typeof AUTORES

/**
 * Looks at the table's own keys only, so an inherited name such as "toString" is refused, which
 * the in operator would accept. Case counts: "narasimha" passes, "NARASIMHA" does not.
 */
export const isTipoAutor = (nome: string): nome is TipoAutorMusicaAprender => Object.hasOwn(AUTORES, nome)

/**
 * Shares its name with the type above. TypeScript keeps types and values apart, so one import can
 * serve for both.
 */
export const TipoAutorMusicaAprender = {
  getNomeUI: (tipo: TipoAutorMusicaAprender): string => AUTORES[tipo].nome(),
  // Two lookups: the author gives the picture's key, and the key gives the picture.
  getIhThumb: (tipo: TipoAutorMusicaAprender): ImageHolder => Images[AUTORES[tipo].thumb],
  getCorRepresentativa: (tipo: TipoAutorMusicaAprender): Cor => AUTORES[tipo].cor,
}
