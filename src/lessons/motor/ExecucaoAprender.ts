import type { ArquivoSom } from '../../recording/ArquivoSom'
import type { ContextoRenderizacao } from './ContextoRenderizacao'
import type { TipoModalidadeAprender } from './TipoModalidadeAprender'
import type { TipoVelocidadeExecucao } from './TipoVelocidadeExecucao'

/** Always playable, or only as the first unfinished stage of its chain. */
export type TipoLiberacaoExecucaoAprender = 'SEMPRE_LIBERADO' | 'DEPENDE_ENCADEAMENTO'

/** What a stage's circle shows. */
export type IcnCirculoEtapa =
  | { readonly tipo: 'LIVRO'; readonly isParaDireita: boolean }
  | { readonly tipo: 'SETA_SINGLE'; readonly isParaDireita: boolean }
  | { readonly tipo: 'SETA_DUPLA' }
  | { readonly tipo: 'INVERSAO'; readonly numero: number }
  | { readonly tipo: 'INVERSOES'; readonly numero: number }
  | { readonly tipo: 'AUTOR' }

export interface OpcoesGerarArquivoSom {
  /** Semitones on top of the song's own. */
  transposicaoPosteriori?: number
}

/** One playable lesson. It writes its notes anew for every run, at the run's speed. */
export abstract class ExecucaoAprender {
  constructor(
    /** Unique in its modality; progress is stored under it. */
    readonly id: string,
    /** Position in its group, from 1. */
    readonly numero: number,
    readonly modulo: number,
    readonly tipoLiberacao: TipoLiberacaoExecucaoAprender,
    readonly isRightHand: boolean,
  ) {}

  abstract getModalidade(): TipoModalidadeAprender
  /** Fails when its notes can't be read. */
  abstract gerarArquivoSom(
    velocidade: TipoVelocidadeExecucao,
    contexto: ContextoRenderizacao,
    opcoes?: OpcoesGerarArquivoSom,
  ): Promise<ArquivoSom>
  abstract getNomeUI(opcoes?: { toUpperCase?: boolean }): string
  abstract getDescricaoCurta(comEtapa: boolean, opcoes?: { toUpperCase?: boolean }): string
  abstract getIcnCirculo(): IcnCirculoEtapa

  getDescricaoLonga(): string {
    return ''
  }

  get isMusicas(): boolean {
    return this.getModalidade().isMusicas
  }
  get isEscalas(): boolean {
    return this.getModalidade().isEscalas
  }

  toString(): string {
    return `${this.constructor.name}{id: ${this.id}}`
  }
}
