/*
 * Lists the eight kinds of lesson as fixed objects, each with its group, module, chain type and
 * dialog page. The finders go through `values` and return these same objects, so they can be
 * compared by identity and used as Map keys, as `ProgressoUsuario` does. The flags and titles
 * depend mostly on `tipoGlobal`; the module number then tells the hand or the exercise topic.
 */
import type { ImageHolder } from '../../foundation/ImageHolder'
import { Strings } from '../../texts/Strings'
import { TipoModalidadeGlobal } from './TipoModalidadeGlobal'

/** What a chain of stages, opened one by one, is made of: each group's stages, or all stages of the modality. */
export type TipoEncadeamentoExecucoes = 'LISTA_GLOBAL' | 'POR_GRUPO'

const maiusculas = (texto: string) => texto.toUpperCase()

/** A kind of lesson with its module. Scales and chords have one module a hand. Progress is stored under `valorSalvar`. */
export class TipoModalidadeAprender {
  /**
   * Private, so that no second object for the same modality can arise elsewhere; it would miss in
   * the Maps keyed by these. `name` also picks the member of the progress file in
   * `ProgressoUsuario`, so a changed name needs a changed key there.
   */
  private constructor(
    readonly name: string,
    readonly tipoGlobal: TipoModalidadeGlobal,
    readonly valorSalvar: string,
    readonly tipoEncadeamento: TipoEncadeamentoExecucoes,
    readonly modulo: number,
    /** Page of the learning-mode dialog. */
    readonly idxPage: number,
  ) {}

  // biome-ignore-start format: a table, one row a line
  static readonly EXERCICIOS_AGILIDADE_MOD_1 = new TipoModalidadeAprender(
    'EXERCICIOS_AGILIDADE_MOD_1',
    'EXERCICIOS_AGILIDADE',
    'exercicioAgilidadeMod1',
    'LISTA_GLOBAL',
    1,
    1,
  )
  static readonly EXERCICIOS_AGILIDADE_MOD_2 = new TipoModalidadeAprender(
    'EXERCICIOS_AGILIDADE_MOD_2',
    'EXERCICIOS_AGILIDADE',
    'exercicioAgilidadeMod2',
    'LISTA_GLOBAL',
    2,
    2,
  )
  static readonly EXERCICIOS_AGILIDADE_MOD_3 = new TipoModalidadeAprender(
    'EXERCICIOS_AGILIDADE_MOD_3',
    'EXERCICIOS_AGILIDADE',
    'exercicioAgilidadeMod3',
    'LISTA_GLOBAL',
    3,
    3,
  )
  /**
   * The pages don't follow the order of `values`: right-hand scales, chords and songs have 4, 5
   * and 6, the left-hand modules 7 and 8.
   */
  static readonly ESCALAS = new TipoModalidadeAprender('ESCALAS', 'ESCALAS', 'escalasMod1', 'POR_GRUPO', 1, 4)
  static readonly ESCALAS_LEFT_HAND_PIANO = new TipoModalidadeAprender(
    'ESCALAS_LEFT_HAND_PIANO',
    'ESCALAS',
    'escalasLHMod2',
    'POR_GRUPO',
    2,
    7,
  )
  static readonly MUSICAS = new TipoModalidadeAprender('MUSICAS', 'MUSICAS', 'musicasMod1', 'POR_GRUPO', 1, 6)
  static readonly ACORDES = new TipoModalidadeAprender('ACORDES', 'ACORDES', 'acordesMod1', 'POR_GRUPO', 1, 5)
  /**
   * Has to stand above `values`, as the other constants do. Static fields are set from top to
   * bottom, and a constant declared after the list would enter it as undefined.
   */
  static readonly ACORDES_LEFT_HAND_PIANO = new TipoModalidadeAprender(
    'ACORDES_LEFT_HAND_PIANO',
    'ACORDES',
    'acordesLHMod2',
    'POR_GRUPO',
    2,
    8,
  )
  // biome-ignore-end format: a table, one row a line

  static readonly values: readonly TipoModalidadeAprender[] = [
    TipoModalidadeAprender.EXERCICIOS_AGILIDADE_MOD_1,
    TipoModalidadeAprender.EXERCICIOS_AGILIDADE_MOD_2,
    TipoModalidadeAprender.EXERCICIOS_AGILIDADE_MOD_3,
    TipoModalidadeAprender.ESCALAS,
    TipoModalidadeAprender.ESCALAS_LEFT_HAND_PIANO,
    TipoModalidadeAprender.MUSICAS,
    TipoModalidadeAprender.ACORDES,
    TipoModalidadeAprender.ACORDES_LEFT_HAND_PIANO,
  ]

  static fromValorSalvar(valorSalvar: string): TipoModalidadeAprender {
    const tipo = TipoModalidadeAprender.values.find(t => t.valorSalvar === valorSalvar)
    // An unknown stored name is an error here and gets no default, unlike
    // `TipoDificuldade.fromValorSalvar`. Callers that read stored data must expect the throw.
    if (!tipo) throw new Error(`valorSalvar NÃO ENCONTRADO! valorSalvar: ${valorSalvar}`)
    return tipo
  }

  private static getByModulo(tipoGlobal: TipoModalidadeGlobal, modulo: number, erro: string): TipoModalidadeAprender {
    // A module number is unique only within its group: module 2 is the left hand for scales and
    // chords, but a topic for exercises. Hence the group is narrowed down first.
    const tipo = TipoModalidadeAprender.getAllByTipoGlobal(tipoGlobal).find(t => t.modulo === modulo)
    // The caller's text ends in "modulo: ", so the number completes the message.
    if (!tipo) throw new Error(`${erro}${modulo}`)
    return tipo
  }
  static getTipoExericicioByModulo(modulo: number): TipoModalidadeAprender {
    return TipoModalidadeAprender.getByModulo('EXERCICIOS_AGILIDADE', modulo, 'NÃO É UM EXERICICO AGILIDADE! modulo: ')
  }
  static getTipoEscalaByModulo(modulo: number): TipoModalidadeAprender {
    return TipoModalidadeAprender.getByModulo('ESCALAS', modulo, 'NÃO É UMA ESCALA, BUG modulo: ')
  }
  static getTipoAcordeByModulo(modulo: number): TipoModalidadeAprender {
    return TipoModalidadeAprender.getByModulo('ACORDES', modulo, 'NÃO É UM ACORDES, BUG modulo: ')
  }

  static getByIdxPageTelaEscolherModalidade(idxPage: number): TipoModalidadeAprender | null {
    // Pages 1 to 8 each belong to one modality. Any other index, such as 0, gives null, so the
    // caller has to deal with a page that has no lessons.
    return TipoModalidadeAprender.values.find(t => t.idxPage === idxPage) ?? null
  }

  static getAllByTipoGlobal(tipoGlobal: TipoModalidadeGlobal): TipoModalidadeAprender[] {
    // A new array in the order of `values`, so module 1 comes before module 2.
    return TipoModalidadeAprender.values.filter(t => t.tipoGlobal === tipoGlobal)
  }

  get isExerciciosAgilidade(): boolean {
    return this.tipoGlobal === 'EXERCICIOS_AGILIDADE'
  }
  get isEscalas(): boolean {
    return this.tipoGlobal === 'ESCALAS'
  }
  get isMusicas(): boolean {
    return this.tipoGlobal === 'MUSICAS'
  }
  get isAcordes(): boolean {
    return this.tipoGlobal === 'ACORDES'
  }

  /** Songs keep their own time; everything else is played to ticks. */
  get temMetronomoPorPadrao(): boolean {
    // True for exercises, scales and chords, at each of their modules.
    return !this.isMusicas
  }

  getIhIcn(): ImageHolder {
    return TipoModalidadeGlobal.getIhIcn(this.tipoGlobal)
  }

  getTitTelaExecucaoAprender(): string {
    switch (this.tipoGlobal) {
      case 'EXERCICIOS_AGILIDADE':
        // The description is null only for other groups, so no "null" can get into this title.
        return `${maiusculas(Strings.nomeModalidadeGlobalExerciciosCurto)} - ${this.getDescModuloItemEscolherModalidade()}`
      case 'ESCALAS':
        return Strings.titTelaEscalasLicoes
      case 'MUSICAS':
        return Strings.titTelaMusicasLicoes
      case 'ACORDES':
        return maiusculas(Strings.labelAcordes)
    }
  }

  /**
   * Names the group only; exercises, scales and chords therefore have the same title in each
   * module, and `getTxtSecundarioModulo` tells them apart.
   */
  getTitItemEscolherModalidade(): string {
    switch (this.tipoGlobal) {
      case 'EXERCICIOS_AGILIDADE':
        return maiusculas(Strings.labelExercicios)
      case 'ESCALAS':
        return maiusculas(Strings.labelEscalas)
      case 'MUSICAS':
        return maiusculas(Strings.labelMusicas)
      case 'ACORDES':
        return maiusculas(Strings.labelAcordes)
    }
  }

  getTxtSecundarioModulo(): string | null {
    // Songs have a single module and no hand of their own, so there is nothing to add.
    if (this.isMusicas) return null
    const mao = this.modulo === 1 ? Strings.maoDireita : Strings.maoEsquerda
    // Exercises have a description and use it. Scales and chords get null there and fall back to
    // the hand: module 2 of the scales shows the module label, "2 - " and the left hand, all in
    // capitals.
    return maiusculas(`${Strings.labelModuloAbreviado} ${this.modulo} - ${this.getDescModuloItemEscolherModalidade() ?? mao}`)
  }

  getDescModuloItemEscolherModalidade(): string | null {
    if (!this.isExerciciosAgilidade) return null
    // Modules count from 1 and the list from 0, so module 2 takes the second text. A module beyond
    // the third would give an empty text, which is not null and so would not fall back to a hand
    // above.
    return maiusculas([Strings.labelAgilidade, Strings.tecnicasDedilhado, Strings.arpejosInversoes][this.modulo - 1] ?? '')
  }

  toString(): string {
    return `TipoModalidadeAprender.${this.name}`
  }
}
