/*
 * Makes a playable stage out of one chord in one position. The stage number, counted from 1,
 * drives nearly everything: the notes, the name of the inversion, the number in the circle and
 * whether the stage starts unlocked. The module decides the hand and the modality. For the sound,
 * the chord becomes one cell of steps, which escreverLicao writes out as a file. Names are put
 * together on each call, so they follow the notation in use at that moment.
 */
import type { TipoAcordeLicoes } from '../../../accompaniment/TipoAcordeLicoes'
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
import { UM_SENTIDO } from '../duracoes'
import { escreverLicao } from '../escreverLicao'
import type { AcordeAplicado } from './AcordeAplicado'
import { gerarCelulaAcorde } from './celulaAcorde'
import { getSiglaAcorde } from './nomesAcordes'

const TIPOS_ETAPA_ACORDES = ['ETAPA_1_VARIACAO_1', 'ETAPA_2_VARIACAO_2', 'ETAPA_3_VARIACAO_3'] as const
export type TipoEtapaAcordes = (typeof TIPOS_ETAPA_ACORDES)[number]

/** A chord in one of its three positions. */
export class EtapaAcordesAprender extends ExecucaoAprender {
  /**
   * An entry more in the list gives every chord group a stage more. The texts in nomeInversao need
   * one too, or the new stage has an empty name.
   */
  static readonly NUM_ETAPAS = TIPOS_ETAPA_ACORDES.length
  readonly tipoEtapa: TipoEtapaAcordes

  constructor(
    readonly acorde: AcordeAplicado,
    numero: number,
    modulo: number,
    private readonly getNotacao: () => TipoNotacao,
  ) {
    // A static method builds the id because "this" cannot be used before super has run.
    const id = EtapaAcordesAprender.gerarId(modulo, acorde.notaTonalidade, numero, acorde.tipoAcordeLicoes)
    super(id, numero, modulo, numero === 1 ? 'SEMPRE_LIBERADO' : 'DEPENDE_ENCADEAMENTO', modulo === 1)
    // Stages count from 1 and the list from 0. A number outside 1 to 3 falls back to the first
    // type.
    this.tipoEtapa = TIPOS_ETAPA_ACORDES[numero - 1] ?? 'ETAPA_1_VARIACAO_1'
  }

  /**
   * Built from the stored root and the name of the kind, not from displayed texts, so a change of
   * notation or language leaves it alone: "etapa_1;acorde_MAIOR_C_modulo1".
   */
  static gerarId(modulo: number, tonica: string, numero: number, tipo: TipoAcordeLicoes): string {
    return `etapa_${numero};acorde_${tipo.name}_${tonica}_modulo${modulo}`
  }

  getModalidade(): TipoModalidadeAprender {
    return TipoModalidadeAprender.getTipoAcordeByModulo(this.modulo)
  }

  async gerarArquivoSom(velocidade: TipoVelocidadeExecucao, contexto: ContextoRenderizacao): Promise<ArquivoSom> {
    const { acorde, numero, isRightHand } = this
    // The stage number serves as the variation: stage 3 of C major starts on its third note and
    // plays G4 C5 E5.
    return escreverLicao([gerarCelulaAcorde(acorde, numero, isRightHand, contexto.isAddTonicaFinalAcordes)], {
      nome: `Etapa ${numero} - Acordes - variação ${numero}`,
      bpm: TipoVelocidadeExecucao.getBPM(velocidade, contexto.dificuldade),
      duracao: UM_SENTIDO,
      isRightHand,
    })
  }

  private get nomeInversao(): string {
    return [Strings.label1aInversao, Strings.label2aInversao, Strings.label3aInversao][this.numero - 1] ?? ''
  }

  getNomeUI({ toUpperCase = false }: { toUpperCase?: boolean } = {}): string {
    const notacao = this.getNotacao()
    const { notaTonalidade, tipoAcordeLicoes } = this.acorde
    const tonica = NotaUtil.getNotaStrNaNotacao(notaTonalidade, notacao).toUpperCase()
    const acorde = `"${getSiglaAcorde(this.acorde, notacao)}" (${tonica} ${tipoAcordeLicoes.regiao.toUIString().toUpperCase()})`
    const rotulo = Strings.labelAcorde.toUpperCase()
    // English puts the word for chord after the name, the other languages before it with a
    // preposition.
    const nome = isLangEN() ? `${acorde} ${rotulo}` : `${rotulo} ${Strings.labelDe.toUpperCase()} ${acorde}`
    return toUpperCaseIf(`${nome} - ${this.nomeInversao.toUpperCase()}`, toUpperCase)
  }

  getDescricaoCurta(comEtapa: boolean, { toUpperCase = false }: { toUpperCase?: boolean } = {}): string {
    return toUpperCaseIf(`${comEtapa ? `${Strings.labelVariacao} ${this.numero}: ` : ''}${this.nomeInversao}`, toUpperCase)
  }

  getIcnCirculo(): IcnCirculoEtapa {
    return { tipo: 'INVERSAO', numero: this.numero }
  }
}
