/*
 * Gives keys, bass buttons and their marks a shape by name, with a table that leads from the name
 * to the images. One instance is built per row and attached to the class for direct use. A
 * filtered list of the same instances goes to the parser of stored records, so a record can
 * resolve to the shared constants.
 */
import type { Insets } from '../../foundation/geometria'
import type { ImageHolder } from '../../foundation/ImageHolder'
import type { ChaveImagemSkin } from './ImagesSkins'
import { imagensDeChaves, TipoTexturaComCustom } from './TipoTexturaComCustom'

/** Released image first, pressed image second where there are two. */
const IMAGENS = {
  TB_MEDIA_PLANA: ['teclaBrancaSoltaFormaMediaPlana'],
  TB_MEDIA_RELEVADA: ['teclaBrancaSoltaFormaMediaRelevada'],
  TB_QUADRADA_PLANA: ['teclaBrancaSoltaFormaQuadradaPlana'],
  TB_QUADRADA_RELEVADA: ['teclaBrancaSoltaFormaQuadradaRelevada'],
  TB_REDONDA_PLANA: ['teclaBrancaSoltaFormaRedondaPlana'],
  TB_REDONDA_RELEVADA: ['teclaBrancaSoltaFormaRedondaRelevada'],
  TB_SEMIREDONDA_PLANA: ['teclaBrancaSoltaForma4SemiRedondaPlana'],
  TB_SEMIREDONDA_RELEVADA: ['teclaBrancaSoltaForma4SemiRedondaRelevada'],
  TB_PIANOKORVEL1_PLANA: ['teclaBrancaSoltaForma5PianoKorvelPlana'],
  TB_PIANOKORVEL2_PLANA: ['teclaBrancaSoltaForma6PianoKorvelPlana_4'],
  TB_PIANOKORVEL3_PLANA: ['teclaBrancaSoltaForma7PianoKorvelPlana'],
  TP_TD: ['teclaPretaSoltaForma', 'teclaPretaPressForma2222'],
  TP_FORMA2: ['teclaPretaSoltaForma2', 'teclaPretaPressForma2'],
  TP_FORMA3: ['teclaPretaSoltaForma3', 'teclaPretaPressForma3'],
  BAIXO_REDONDO: ['baixoNormalSoltoFormaRedonda', 'baixoNormalPressFormaRedonda'],
  BAIXO_SALIENTE: ['baixoNormalSoltoFormaSaliente', 'baixoNormalPressFormaSaliente'],
  MARCA_BAIXO_RELEVO_GRANDE: ['baixoMarcaRelevoGrande'],
  MARCA_BAIXO_RELEVO_PEQUENO: ['baixoMarcaRelevoGrande'],
  MARCA_BAIXO_DIAMANTE_FG: ['baixoDiamante1_fg'],
  MARCA_BAIXO_DIAMANTE_BG: ['baixoDiamante1_bg'],
  MARCA_BAIXO_X: ['baixoMarcaX'],
  // Drawn by code.
  BOTONEIRA_REDONDA_1: [],
  BOTONEIRA_REDONDA_2: [],
  BOTONEIRA_REDONDA_3: [],
  BOTONEIRA_REDONDA_4: [],
  BOTONEIRA_REDONDA_5: [],
  BOTONEIRA_QUADRADA_1: [],
  TB_SKARVO: ['teclaBrancaSkarvo1'],
  TP_SKARVO1: ['teclaPretaSoltaSkarvo1', 'teclaPretaPressSkarvo1'],
  BAIXO_SKARVO1: ['baixoSoltoSkarvo1', 'baixoPressSkarvo1'],
} as const satisfies Readonly<Record<string, readonly ChaveImagemSkin[]>>

type Nome = keyof typeof IMAGENS

/**
 * Shapes that get a space of 5 on each side; BOTONEIRA_REDONDA_4 and BOTONEIRA_REDONDA_5 are not
 * among them and get 0.
 */
const COM_MARGEM: readonly string[] = ['BOTONEIRA_REDONDA_1', 'BOTONEIRA_REDONDA_2', 'BOTONEIRA_REDONDA_3', 'BOTONEIRA_QUADRADA_1']
/**
 * Names that the values list leaves out, though their constants exist.
 */
const SO_NO_CODIGO: readonly string[] = ['TB_SKARVO', 'TP_SKARVO1', 'BAIXO_SKARVO1']

class FormaBotao extends TipoTexturaComCustom {
  protected override getImagensFixas(): readonly ImageHolder[] {
    // Unlike an empty row, which is valid for shapes drawn by code, an unknown name is an error
    // here. A custom shape must therefore not reach this lookup under a name outside the table.
    if (!Object.hasOwn(IMAGENS, this.name)) throw new RangeError(`FALTA FAZER CUSTOM, name: ${this.name}`)
    return imagensDeChaves(IMAGENS[this.name as Nome])
  }

  /** Space between the cell of a button and its face. */
  get getPaddingFormaETextura(): Insets {
    const v = COM_MARGEM.includes(this.name) ? 5 : 0
    return { left: v, top: v, right: v, bottom: v }
  }

  /** The shapes that a stored record may name. */
  static get values(): readonly TipoFormaBotao[] {
    // Read through a getter since the list is created further down, after the class.
    return values
  }
  /**
   * Returns a new array at each call, so callers may reorder it without touching shared state.
   * TP_SKARVO1 is not offered.
   */
  static getTiposTeclaPreta(): TipoFormaBotao[] {
    return [constantes.TP_TD, constantes.TP_FORMA2, constantes.TP_FORMA3]
  }
  static lerFromJson(valor: unknown): TipoFormaBotao | null {
    return TipoTexturaComCustom.lerTipoTexturaFromJsonV2(valor, values, (nome, imagens) => new FormaBotao(nome, imagens))
  }
}

/**
 * Built from the keys of IMAGENS, which makes the cast to one constant per Nome hold.
 */
const constantes = Object.fromEntries(Object.keys(IMAGENS).map(nome => [nome, new FormaBotao(nome)])) as {
  readonly [K in Nome]: FormaBotao
}
/**
 * The code-drawn BOTONEIRA shapes stay in the list although they have no images.
 */
const values = Object.values(constantes).filter(f => !SO_NO_CODIGO.includes(f.name))

/** Shape of a key, of a bass button or of the mark on one. */
export type TipoFormaBotao = FormaBotao
/**
 * Extends the class object in place, so TipoFormaBotao.TP_TD and TipoFormaBotao.lerFromJson come
 * from the same export.
 */
export const TipoFormaBotao = Object.assign(FormaBotao, constantes)
