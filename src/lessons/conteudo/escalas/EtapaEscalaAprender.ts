/*
 * Models one stage of practising a scale. The constructor turns the stage number into a stage
 * type, and that type picks both the notes and the descriptions. For sound, gerarArquivoSom takes
 * the cell from gerarCelula and hands it to escreverLicao, which repeats it until the stage's time
 * is filled. The naming methods work from the same scale and number, and read their texts when
 * they are called.
 */
import { TipoEscala } from '../../../accompaniment/escalas/TipoEscala'
import { isLangEN } from '../../../foundation/dispositivo'
import { toUpperCaseIf } from '../../../foundation/textos'
import { NotaUtil } from '../../../keyboard/NotaUtil'
import type { TipoNotacao } from '../../../keyboard/TipoNotacao'
import type { ArquivoSom } from '../../../recording/ArquivoSom'
import { Strings } from '../../../texts/Strings'
import type { ContextoRenderizacao } from '../../motor/ContextoRenderizacao'
import { ExecucaoAprender, type IcnCirculoEtapa } from '../../motor/ExecucaoAprender'
import { TipoModalidadeAprender } from '../../motor/TipoModalidadeAprender'
import { TipoVelocidadeExecucao } from '../../motor/TipoVelocidadeExecucao'
import { DOIS_SENTIDOS, UM_SENTIDO } from '../duracoes'
import { escreverLicao } from '../escreverLicao'
import { inverterCelula } from '../NotaGeradora'
import { gerarCelulaBaseEscala, gerarCelulaSubindoEDescendo } from './celulasEscala'
import type { EscalaMusical } from './EscalaMusical'
import type { TipoFormatoEscala } from './TipoFormatoEscala'

/**
 * The order matters: stage n takes entry n - 1, and the length becomes NUM_ETAPAS, by which a
 * scale's group counts its stages.
 */
const TIPOS_ETAPA_ESCALA = ['ETAPA_1_GRAVES_PARA_AGUDOS', 'ETAPA_2_AGUDOS_PARA_GRAVES', 'ETAPA_3_DUAS_DIRECOES'] as const
export type TipoEtapaEscala = (typeof TIPOS_ETAPA_ESCALA)[number]

interface TextosEtapa {
  readonly curta: () => string
  readonly longa: () => string
}
const TEXTOS: Readonly<Record<TipoEtapaEscala, TextosEtapa>> = {
  ETAPA_1_GRAVES_PARA_AGUDOS: { curta: () => Strings.labelGravesParaAgudos, longa: () => `${Strings.txtDescLongaEtapa1Escalas} ➡` },
  ETAPA_2_AGUDOS_PARA_GRAVES: { curta: () => Strings.labelAgudosParaGraves, longa: () => `${Strings.txtDescLongaEtapa2Escalas} ⬅` },
  ETAPA_3_DUAS_DIRECOES: { curta: () => Strings.txtDescCurtaEtapa3Escalas, longa: () => `${Strings.txtDescLongaEtapa3Escalas} ↔` },
}

/** A scale upwards, downwards, or both. */
export class EtapaEscalaAprender extends ExecucaoAprender {
  static readonly NUM_ETAPAS = TIPOS_ETAPA_ESCALA.length
  readonly tipoEtapa: TipoEtapaEscala

  constructor(
    readonly escala: EscalaMusical,
    numero: number,
    modulo: number,
    private readonly getNotacao: () => TipoNotacao,
  ) {
    const id = EtapaEscalaAprender.gerarId(escala.notaTonalidade, numero, escala.tipoEscala, escala.tipoFormatoEscala)
    super(id, numero, modulo, numero === 1 ? 'SEMPRE_LIBERADO' : 'DEPENDE_ENCADEAMENTO', modulo === 1)
    this.tipoEtapa = TIPOS_ETAPA_ESCALA[numero - 1] ?? 'ETAPA_1_GRAVES_PARA_AGUDOS'
  }

  /**
   * The format's name enters the id for pairs alone; a single-note scale has just type and tonic,
   * as in "etapa_1;escala_CROMATICA_C".
   */
  static gerarId(tonica: string, numero: number, tipo: TipoEscala, { name, isDueto }: TipoFormatoEscala): string {
    return `etapa_${numero};escala_${tipo}${isDueto ? `_${name}` : ''}_${tonica}`
  }

  getModalidade(): TipoModalidadeAprender {
    return TipoModalidadeAprender.getTipoEscalaByModulo(this.modulo)
  }

  async gerarArquivoSom(velocidade: TipoVelocidadeExecucao, { dificuldade }: ContextoRenderizacao): Promise<ArquivoSom> {
    const { escala, isRightHand, numero } = this
    // Whole cells are repeated, so the time is a lower bound: at 60 bpm a cell of seven steps
    // lasts 7 s and is written nine times, 63 s in all, to fill one minute.
    return escreverLicao([this.gerarCelula()], {
      nome: `Etapa ${numero} - Escala ${TipoEscala.getNomeUI(escala.tipoEscala)} - ${escala.notaTonalidade}`,
      bpm: TipoVelocidadeExecucao.getBPM(velocidade, dificuldade),
      duracao: numero === 3 ? DOIS_SENTIDOS : UM_SENTIDO,
      isRightHand,
    })
  }

  gerarCelula() {
    const { escala, isRightHand, tipoEtapa } = this
    // A scale of seven notes gives 14 steps here: seven up, then seven from the upper tonic down
    // to the second note.
    if (tipoEtapa === 'ETAPA_3_DUAS_DIRECOES') return gerarCelulaSubindoEDescendo(escala, isRightHand)
    // The upper tonic is left out, so the downward stage starts on the last note below it and ends
    // on the tonic.
    const subida = gerarCelulaBaseEscala(escala, isRightHand, false)
    return tipoEtapa === 'ETAPA_1_GRAVES_PARA_AGUDOS' ? subida : inverterCelula(subida)
  }

  getNomeUI({ toUpperCase = false }: { toUpperCase?: boolean } = {}): string {
    const { notaTonalidade, tipoEscala, tipoFormatoEscala, isEmDuetos } = this.escala
    // The notation is asked for at each call, so a name follows a changed setting without the
    // stage being built again.
    const tonica = NotaUtil.getNotaStrNaNotacao(notaTonalidade, this.getNotacao())
    const tipo = TipoEscala.getNomeUI(tipoEscala)
    const nome = isLangEN()
      ? `${tipo} ${tonica} ${Strings.labelEscalaMusical}`
      : `${Strings.labelEscalaMusical} ${tipo} ${Strings.labelDe} "${tonica}"`
    // The menu text may hold a second part that begins with a line break; the break is removed and
    // a space joins the parts into one line.
    const formato = tipoFormatoEscala
      .getNomeUIMenuLateral()
      .map(({ texto }) => texto.replaceAll('\n', ''))
      .join(' ')
    return toUpperCaseIf(`${Strings.labelEtapa.toUpperCase()} ${this.numero} - ${nome}${isEmDuetos ? ` - ${formato}` : ''}`, toUpperCase)
  }

  getDescricaoCurta(comEtapa: boolean, { toUpperCase = false }: { toUpperCase?: boolean } = {}): string {
    return toUpperCaseIf(`${comEtapa ? `${Strings.labelEtapa} ${this.numero}: ` : ''}${TEXTOS[this.tipoEtapa].curta()}`, toUpperCase)
  }

  override getDescricaoLonga(): string {
    return TEXTOS[this.tipoEtapa].longa()
  }

  getIcnCirculo(): IcnCirculoEtapa {
    return this.numero === 3 ? { tipo: 'SETA_DUPLA' } : { tipo: 'LIVRO', isParaDireita: this.numero === 1 }
  }
}
