/*
 * Turns an exercise number, a stage number and a module into the notes, names and icon of one
 * practice stage. Two exercise numbers share a table row, one for each hand, and the row holds a
 * figure in modules 1 and 2 or a chord in module 3. gerarArquivoSom asks gerarCelulas for the
 * cells, which branches by module, and passes them to escreverLicao to be timed and repeated. The
 * stage type, fixed in the constructor, decides how a figure is moved and which texts are shown,
 * while arpeggios choose their inversions by the stage number.
 */
import { toUpperCaseIf } from '../../../foundation/textos'
import type { ArquivoSom } from '../../../recording/ArquivoSom'
import { formatar } from '../../../texts/formatar'
import { Strings } from '../../../texts/Strings'
import type { ContextoRenderizacao } from '../../motor/ContextoRenderizacao'
import { ExecucaoAprender, type IcnCirculoEtapa } from '../../motor/ExecucaoAprender'
import { TipoModalidadeAprender } from '../../motor/TipoModalidadeAprender'
import { TipoVelocidadeExecucao } from '../../motor/TipoVelocidadeExecucao'
import { DOIS_SENTIDOS, UM_SENTIDO } from '../duracoes'
import { escreverLicao } from '../escreverLicao'
import type { Celula } from '../NotaGeradora'
import { gerarCelulaArpejo, gerarInversoes } from './arpejos'
import { espelharNotas, gerarCelulasDeslocadas, lerFigura } from './figuras'
import { ACORDES_MODULO_3, FIGURAS_MODULO_1, FIGURAS_MODULO_2 } from './tabelasExercicios'

const MODULO_ARPEJOS = 3
const NUM_ETAPAS = 5

interface TextosEtapa {
  readonly curta: () => string
  readonly longa: () => string
}

/**
 * The order of the keys is part of the logic, because the constructor finds a stage by position:
 * the first five serve modules 1 and 2, the last five module 3. An entry added or moved shifts the
 * stages after it.
 */
const ETAPAS_EXERCICIO_AGILIDADE = {
  ETAPA_1_APRENDER_GRAVES_PARA_AGUDOS: {
    curta: () => Strings.labelGravesParaAgudos,
    longa: () => Strings.txtDescLongaEtapa1Exercicios,
  },
  ETAPA_2_SUBINDO_TONS: { curta: () => Strings.txtDescCurtaEtapa2Exercicios, longa: () => Strings.txtDescLongaEtapa2Exercicios },
  ETAPA_3_APRENDER_AGUDOS_PARA_GRAVES: {
    curta: () => Strings.labelAgudosParaGraves,
    longa: () => Strings.txtDescLongaEtapa3Exercicios,
  },
  ETAPA_4_DESCENDO_TONS: { curta: () => Strings.txtDescCurtaEtapa4Exercicios, longa: () => Strings.txtDescLongaEtapa4Exercicios },
  ETAPA_5_SUBINDO_E_DESCENDO_TONS: {
    curta: () => Strings.txtDescCurtaEtapa5Exercicios,
    longa: () => Strings.txtDescLongaEtapa5Exercicios1,
  },
  ETAPA_1_MOD_3_ARPEJOS_1A_INVERSAO: {
    curta: () => Strings.txtDescCurtaEtapa1ExerciciosMod3,
    longa: () => Strings.txtDescLongaEtapa1ExerciciosMod3,
  },
  ETAPA_2_MOD_3_ARPEJOS_2A_INVERSAO: {
    curta: () => Strings.txtDescCurtaEtapa2ExerciciosMod3,
    longa: () => Strings.txtDescLongaEtapa2ExerciciosMod3,
  },
  ETAPA_3_MOD_3_ARPEJOS_3A_INVERSAO: {
    curta: () => Strings.txtDescCurtaEtapa3ExerciciosMod3,
    longa: () => Strings.txtDescLongaEtapa3ExerciciosMod3,
  },
  ETAPA_4_MOD_3_ARPEJOS_1A_PARA_2A_INVERSAO: {
    curta: () => Strings.txtDescCurtaEtapa4ExerciciosMod3,
    longa: () => Strings.txtDescLongaEtapa4ExerciciosMod3,
  },
  ETAPA_5_MOD_3_ARPEJOS_2A_PARA_3A_INVERSAO: {
    curta: () => Strings.txtDescCurtaEtapa5ExerciciosMod3,
    longa: () => Strings.txtDescLongaEtapa5ExerciciosMod3,
  },
} satisfies Readonly<Record<string, TextosEtapa>>
export type TipoEtapaExercicioAgilidade = keyof typeof ETAPAS_EXERCICIO_AGILIDADE
/**
 * Object.keys returns such text keys in the order they were written, which the lookup by position
 * relies on.
 */
const TIPOS = Object.keys(ETAPAS_EXERCICIO_AGILIDADE) as readonly TipoEtapaExercicioAgilidade[]

/** How many exercises a module has: each of its rows once a hand. */
export function getNumExercicios(modulo: number): number {
  // Modules count from 1. A number such as 0 or 4 finds no table and throws instead of yielding an
  // empty module.
  const linhas = [FIGURAS_MODULO_1, FIGURAS_MODULO_2, ACORDES_MODULO_3][modulo - 1]
  if (!linhas) throw new Error(`MODULO NAO ENCONTRADO, modulo: ${modulo}`)
  return 2 * linhas.length
}

/** A stage of an exercise. Odd exercises are for the right hand; the next even one is the same for the left. */
export class EtapaExercicioAgilidadeAprender extends ExecucaoAprender {
  static readonly NUM_ETAPAS = NUM_ETAPAS
  readonly tipoEtapa: TipoEtapaExercicioAgilidade

  constructor(
    readonly numeroExercicio: number,
    numero: number,
    modulo: number,
  ) {
    const id = `etapa_${numero};exercicio_${numeroExercicio}_modulo${modulo}`
    super(id, numero, modulo, 'DEPENDE_ENCADEAMENTO', numeroExercicio % 2 === 1)
    // Stage 2 of module 1 takes index 1, and stage 2 of module 3 takes index 1 + 5 = 6, the second
    // arpeggio entry.
    this.tipoEtapa = TIPOS[numero - 1 + (modulo === MODULO_ARPEJOS ? NUM_ETAPAS : 0)] ?? 'ETAPA_1_APRENDER_GRAVES_PARA_AGUDOS'
  }

  getModalidade(): TipoModalidadeAprender {
    return TipoModalidadeAprender.getTipoExericicioByModulo(this.modulo)
  }

  /**
   * Row of the module's table, counted from 0: exercises 1 and 2 give row 0, exercises 3 and 4
   * give row 1.
   */
  private get linha(): number {
    return Math.floor((this.numeroExercicio - 1) / 2)
  }

  async gerarArquivoSom(velocidade: TipoVelocidadeExecucao, contexto: ContextoRenderizacao): Promise<ArquivoSom> {
    const { modulo, numero, numeroExercicio, isRightHand } = this
    // The longer time hangs on the stage type, not the number, so stage 5 of the arpeggios still
    // gets the shorter one.
    return escreverLicao(this.gerarCelulas(contexto.numTeclasBrancasNaTela), {
      nome: `Etapa ${numero} - Exercicio ${numeroExercicio} - Modulo ${modulo}`,
      bpm: TipoVelocidadeExecucao.getBPM(velocidade, contexto.dificuldade),
      duracao: this.tipoEtapa === 'ETAPA_5_SUBINDO_E_DESCENDO_TONS' ? DOIS_SENTIDOS : UM_SENTIDO,
      isRightHand,
    })
  }

  /** What is played before everything begins anew. */
  gerarCelulas(brancasNaTela: number): Celula[] {
    // The number of white keys on the screen matters to the figures alone; an arpeggio is a single
    // cell whatever the width.
    return this.modulo === MODULO_ARPEJOS ? [this.gerarArpejo()] : this.gerarFiguras(brancasNaTela)
  }

  private gerarArpejo(): Celula {
    // A missing row becomes an empty array, so both names are undefined and the check below throws
    // with the exercise number.
    const [tonica, tipo] = ACORDES_MODULO_3[this.linha] ?? []
    if (!tonica || !tipo) throw new Error(`No arpeggio has the number ${this.numeroExercicio}`)
    // Stages 1 to 3 take one inversion each: stage 2 slices from 1 to 2. Stage 4 slices from 0 to
    // 2, the first and second, and stage 5 from 1 to 3, the second and third.
    const inversoes = gerarInversoes(tonica, tipo, this.isRightHand)
    // The last two stages join an inversion and the next.
    return gerarCelulaArpejo(
      this.numero <= 3 ? inversoes.slice(this.numero - 1, this.numero) : inversoes.slice(this.numero - 4, this.numero - 2),
    )
  }

  private gerarFiguras(brancasNaTela: number): Celula[] {
    const figura = (this.modulo === 1 ? FIGURAS_MODULO_1 : FIGURAS_MODULO_2)[this.linha]
    if (!figura) throw new Error(`No exercise has the number ${this.numeroExercicio}`)
    const { notas, descendo, manterDedos = false, passo = 1, isCromatico = false } = figura
    const subida = lerFigura(notas, this.isRightHand)
    // A figure may bring its own downward notes; otherwise they are mirrored from the upward ones,
    // and manterDedos goes along to that step.
    const descida = descendo ? lerFigura(descendo, this.isRightHand) : espelharNotas(subida, manterDedos)
    const posicoes = (celula: Celula) => gerarCelulasDeslocadas(celula, passo, isCromatico, brancasNaTela)
    switch (this.tipoEtapa) {
      case 'ETAPA_2_SUBINDO_TONS':
        return posicoes(subida)
      case 'ETAPA_3_APRENDER_AGUDOS_PARA_GRAVES':
        return [descida]
      case 'ETAPA_4_DESCENDO_TONS':
        // The reversal turns the order of the positions, not the notes inside a cell, which
        // descida already holds in their downward form.
        return posicoes(descida).reverse()
      case 'ETAPA_5_SUBINDO_E_DESCENDO_TONS':
        return [...posicoes(subida), ...posicoes(descida).reverse()]
      // Stage 1 has no case of its own and lands here: the upward figure in one position.
      default:
        return [subida]
    }
  }

  /** The chord that an arpeggio goes by. */
  getStrAcordeSeModuloAcordes(): string {
    // The chord table is read whatever the module is, so callers check for module 3 first; a row
    // that does not exist gives the question marks.
    return ACORDES_MODULO_3[this.linha]?.[2] ?? '???'
  }

  getNomeUI({ toUpperCase = false }: { toUpperCase?: boolean } = {}): string {
    if (this.modulo === MODULO_ARPEJOS) return this.getDescricaoCurta(true, { toUpperCase })
    const mao = (this.isRightHand ? Strings.maoDireita : Strings.maoEsquerda).toUpperCase()
    const exercicio = `${Strings.labelExercicio} ${this.numeroExercicio} - ${mao}`
    return toUpperCaseIf(`${Strings.labelEtapa.toUpperCase()} ${this.numero} (${exercicio})`, toUpperCase)
  }

  getDescricaoCurta(comEtapa: boolean, { toUpperCase = false }: { toUpperCase?: boolean } = {}): string {
    const isArpejo = this.modulo === MODULO_ARPEJOS
    const rotulo = comEtapa || isArpejo ? `${Strings.labelEtapa} ${this.numero}: ` : ''
    // Capitals would also turn the placeholder "%s" into "%S", so it is changed back below before
    // the chord's name is put in. The name must go in last to escape the capitals.
    const texto = toUpperCaseIf(`${rotulo}${ETAPAS_EXERCICIO_AGILIDADE[this.tipoEtapa].curta()}`, toUpperCase)
    // Chord names keep their small letters: "Am" is not "AM".
    return isArpejo ? formatar(texto.replace('%S', '%s'), this.getStrAcordeSeModuloAcordes()) : texto
  }

  override getDescricaoLonga(): string {
    return ETAPAS_EXERCICIO_AGILIDADE[this.tipoEtapa].longa()
  }

  getIcnCirculo(): IcnCirculoEtapa {
    const { numero } = this
    if (this.modulo === MODULO_ARPEJOS) return { tipo: numero <= 3 ? 'INVERSAO' : 'INVERSOES', numero }
    // Stage 5 must be caught before the parity test, which would give it the book of the odd
    // stages.
    if (numero === NUM_ETAPAS) return { tipo: 'SETA_DUPLA' }
    return { tipo: numero % 2 === 1 ? 'LIVRO' : 'SETA_SINGLE', isParaDireita: numero <= 2 }
  }
}
