/*
 * Holds one map of records for each pair of difficulty and modality, and derives everything else
 * from them on demand. A stage counts as finished as soon as it has a record; chains, locks and
 * stars are worked out from that and from the stage lists of the repositories. Reads of the maps
 * go through `registros`, which ties the reader to a change counter, and new records enter through
 * `addProgresso`, whether just played or read from a file. `toJson` and `addFromJson` walk the
 * same list of members, so both use the same names.
 */
import { signal } from '@preact/signals'
import type { TipoEscala } from '../../accompaniment/escalas/TipoEscala'
import type { TipoAcordeLicoes } from '../../accompaniment/TipoAcordeLicoes'
import { EtapaAcordesAprender } from '../conteudo/acordes/EtapaAcordesAprender'
import { EtapaEscalaAprender } from '../conteudo/escalas/EtapaEscalaAprender'
import type { TipoFormatoEscala } from '../conteudo/escalas/TipoFormatoEscala'
import type { RepositoriosLicoes } from '../conteudo/RepositoriosLicoes'
import { ClassificacaoExecucao } from './ClassificacaoExecucao'
import type { EstadoDisponibilidadeExecucaoAprenderRuntime } from './EstadoDisponibilidadeExecucaoAprenderRuntime'
import type { ExecucaoAprender } from './ExecucaoAprender'
import { TIPOS_DIFICULDADE, type TipoDificuldade } from './TipoDificuldade'
import { TipoModalidadeAprender } from './TipoModalidadeAprender'

const MAX_ESTRELAS = 3

/** The members of the progress file: modality by modality, first the easy ones. */
const NOMES_NO_ARQUIVO = {
  EXERCICIOS_AGILIDADE_MOD_1: 'mClassificacoesExerciciosAgilidadeModulo1',
  EXERCICIOS_AGILIDADE_MOD_2: 'mClassificacoesExerciciosAgilidadeModulo2',
  EXERCICIOS_AGILIDADE_MOD_3: 'mClassificacoesExerciciosAgilidadeModulo3',
  ESCALAS: 'mClassificacoesEscalas',
  ESCALAS_LEFT_HAND_PIANO: 'mClassificacoesEscalasLeftHandModulo2',
  MUSICAS: 'mClassificacoesMusicas',
  ACORDES: 'mClassificacoesAcordes',
  ACORDES_LEFT_HAND_PIANO: 'mClassificacoesAcordesLeftHandModulo2',
} as const
/**
 * Completes the member name: scales on the easy difficulty are stored as
 * `mClassificacoesEscalasIniciante`.
 */
const SUFIXOS: Readonly<Record<TipoDificuldade, string>> = { INICIANTE: 'Iniciante', INTERMEDIARIO: 'Intermediario' }

/** Which stages count: one kind of chord, or one scale in one format. */
export interface FiltroEstrelas {
  /**
   * Looked at for chord modalities only; the two fields below count for scales, and just when both
   * are set.
   */
  tipoAcorde?: TipoAcordeLicoes | null
  tipoEscala?: TipoEscala | null
  tipoFormatoEscala?: TipoFormatoEscala | null
}

export type Estrelas = readonly [conseguidas: number, possiveis: number]

type Registros = Map<string, ClassificacaoExecucao>

/** The best score of every finished stage, and what follows from it: which stages are open, and how many stars shine. */
export class ProgressoUsuario {
  /** Bumped by every change. Whoever reads progress in a view follows it. */
  private readonly vnMudancas = signal(0)
  /**
   * Filled for each pair from the start, so `registros` finds a map that stays the same object.
   * The inner maps are changed in place.
   */
  private readonly mClassificacoes: ReadonlyMap<TipoDificuldade, ReadonlyMap<TipoModalidadeAprender, Registros>> = new Map(
    TIPOS_DIFICULDADE.map(d => [d, new Map(TipoModalidadeAprender.values.map(m => [m, new Map()]))]),
  )

  constructor(private readonly repositorios: Pick<RepositoriosLicoes, 'get'>) {}

  private registros(dificuldade: TipoDificuldade, modalidade: TipoModalidadeAprender): Registros {
    // Reading the value subscribes the computed value or effect that is running. The maps are
    // plain objects, so without this line a view would not notice new records.
    void this.vnMudancas.value
    // The new map is a mere fallback for an unknown pair. It is not linked to the stored ones, so
    // a record put into it would be lost.
    return this.mClassificacoes.get(dificuldade)?.get(modalidade) ?? new Map()
  }

  getMapClassificacao(dificuldade: TipoDificuldade, modalidade: TipoModalidadeAprender): ReadonlyMap<string, ClassificacaoExecucao> {
    // This is the live map, not a copy: it changes under whoever holds on to it. `ReadonlyMap`
    // keeps callers from writing past the change counter.
    return this.registros(dificuldade, modalidade)
  }
  getClassificacao(dificuldade: TipoDificuldade, id: string, modalidade: TipoModalidadeAprender): ClassificacaoExecucao | null {
    return this.registros(dificuldade, modalidade).get(id) ?? null
  }
  getNumClassificacoes(dificuldade: TipoDificuldade, modalidade: TipoModalidadeAprender): number {
    return this.registros(dificuldade, modalidade).size
  }

  /** Keeps the better of the stored record and this one. */
  addProgresso(nova: ClassificacaoExecucao): void {
    const registros = this.registros(nova.dificuldade, nova.modalidade)
    // A stage without a record takes the new one as it is; otherwise the stored record decides
    // what comes of the two.
    registros.set(nova.id, registros.get(nova.id)?.atualizarClassificacao(nova) ?? nova)
    // Comes after the map was changed, because effects may run at once on this assignment and must
    // find the new record.
    this.vnMudancas.value = this.vnMudancas.peek() + 1
  }

  // Chains

  isConcluida(dificuldade: TipoDificuldade, execucao: ExecucaoAprender): boolean {
    // The grade plays no part: a record with a grade of 0 also finishes the stage.
    return this.registros(dificuldade, execucao.getModalidade()).has(execucao.id)
  }

  /** The first unfinished stage; the last one when all are finished. */
  getExecucaoCabeca(dificuldade: TipoDificuldade, lista: readonly ExecucaoAprender[]): ExecucaoAprender | null {
    // With a finished and b and c open, the head of [a, b, c] is b. With all three finished it is
    // c, and an empty list gives null.
    return lista.find(e => !this.isConcluida(dificuldade, e)) ?? lista.at(-1) ?? null
  }

  getExecucaoCabecaReferenteExecucaoAprender(dificuldade: TipoDificuldade, execucao: ExecucaoAprender): ExecucaoAprender | null {
    const modalidade = execucao.getModalidade()
    const repositorio = this.repositorios.get(modalidade)
    // The chain decides how much is open at once. `LISTA_GLOBAL` has one head for the whole
    // modality, `POR_GRUPO` one for each group, so several groups can be played side by side.
    const cadeia =
      modalidade.tipoEncadeamento === 'LISTA_GLOBAL' ? repositorio.lExecucoesOrdendas : repositorio.getGrupoDaExecucao(execucao).lExecucoes
    return this.getExecucaoCabeca(dificuldade, cadeia)
  }

  calcularEstadoDisponibilidadeRuntime(
    dificuldade: TipoDificuldade,
    execucao: ExecucaoAprender,
  ): EstadoDisponibilidadeExecucaoAprenderRuntime {
    // Asked first, since a finished stage may lie anywhere before the head and would otherwise be
    // reported as locked.
    if (this.isConcluida(dificuldade, execucao)) return { tipoEstadoDisp: 'CONCLUIDO', execucaoCabeca: null }
    const execucaoCabeca = this.getExecucaoCabecaReferenteExecucaoAprender(dificuldade, execucao)
    // Stages marked `SEMPRE_LIBERADO` are open wherever the head is. For the others ids are
    // compared, not objects.
    const isLiberada = execucao.tipoLiberacao === 'SEMPRE_LIBERADO' || execucaoCabeca?.id === execucao.id
    // The head goes along with both answers, so a locked stage comes with the one that has to be
    // finished first.
    return { tipoEstadoDisp: isLiberada ? 'LIBERADO_JOGAR_IMEDIATAMENTE' : 'BLOQUEADO_DEVE_CONCLUIR_CABECA', execucaoCabeca }
  }

  /** Every stage of the modality has been finished on the easy difficulty. Songs that the player opened don't count. */
  isDificuldadeTotalmenteCompletada(modalidade: TipoModalidadeAprender): boolean {
    // Goes through the stages of the repository, not through the records, so records with other
    // ids make no difference. An empty list would count as completed.
    return this.repositorios.get(modalidade).lExecucoesOrdendas.every(e => this.isConcluida('INICIANTE', e))
  }

  checkIsDificuldadeLiberada(dificuldade: TipoDificuldade, modalidade: TipoModalidadeAprender): boolean {
    // Scales and chords are open at both difficulties from the start. Exercises and songs open the
    // harder one when the same modality is complete on the easy one.
    if (modalidade.isEscalas || modalidade.isAcordes || dificuldade === 'INICIANTE') return true
    return this.isDificuldadeTotalmenteCompletada(modalidade)
  }

  // Stars

  getNumEstrelasConseguidas(dificuldade: TipoDificuldade, modalidade: TipoModalidadeAprender, filtro: FiltroEstrelas = {}): Estrelas {
    const registros = this.registros(dificuldade, modalidade)
    const etapas = this.filtrarExecucoes(modalidade, filtro)
    // Stages without a record add 0 to the stars won but 3 to the possible ones. Three stages with
    // 2 stars, 3 stars and no record give [5, 9].
    return [etapas.reduce((soma, e) => soma + (registros.get(e.id)?.numEstrelas ?? 0), 0), etapas.length * MAX_ESTRELAS]
  }

  getNumEstrelasConseguidasTodasDificuldades(modalidade: TipoModalidadeAprender): Estrelas {
    // The possible stars are added for each difficulty, also for one that is still locked: [5, 9]
    // and [0, 9] make [5, 18].
    const pares = TIPOS_DIFICULDADE.map(d => this.getNumEstrelasConseguidas(d, modalidade))
    return [pares.reduce((soma, [c]) => soma + c, 0), pares.reduce((soma, [, p]) => soma + p, 0)]
  }

  private filtrarExecucoes(modalidade: TipoModalidadeAprender, filtro: FiltroEstrelas): readonly ExecucaoAprender[] {
    const { tipoAcorde, tipoEscala, tipoFormatoEscala } = filtro
    const todas = this.repositorios.get(modalidade).lExecucoesOrdendas
    // A filter that doesn't suit the modality, or a scale filter with one of its two fields
    // missing, is ignored, and all stages count.
    if (modalidade.isAcordes && tipoAcorde)
      return todas.filter(e => e instanceof EtapaAcordesAprender && e.acorde.tipoAcordeLicoes === tipoAcorde)
    if (modalidade.isEscalas && tipoEscala && tipoFormatoEscala)
      return todas.filter(
        e => e instanceof EtapaEscalaAprender && e.escala.tipoEscala === tipoEscala && e.escala.tipoFormatoEscala === tipoFormatoEscala,
      )
    return todas
  }

  // The file

  toJson(): Record<string, Record<string, unknown>> {
    const membros: Record<string, Record<string, unknown>> = {}
    // Members without records are written as empty objects. They must not be left out, because
    // `addFromJson` takes a missing member for damage.
    for (const [nome, registros] of this.membrosDoArquivo())
      membros[nome] = Object.fromEntries([...registros].map(([id, classificacao]) => [id, classificacao.toJson()]))
    return membros
  }

  /** Takes over every record that can be read. Answers whether all of them could. */
  addFromJson(json: unknown): boolean {
    let isIntacto = true
    for (const [nome] of this.membrosDoArquivo()) {
      // For null, or for a value that is no object, this gives undefined instead of throwing, so
      // such a file simply has all its members missing.
      const membro = (json as Readonly<Record<string, unknown>> | null)?.[nome]
      if (typeof membro !== 'object' || membro === null) {
        isIntacto = false
        continue
      }
      // The keys of the member are not used; difficulty, modality and id are taken from the record
      // itself.
      for (const registro of Object.values(membro))
        try {
          // Goes the same way as a stage just played, so reading a file merges into what is in
          // memory and doesn't replace it.
          this.addProgresso(ClassificacaoExecucao.fromJson(registro))
        } catch {
          // Caught for each record, so one that can't be read costs neither the others in its
          // member nor the members after it.
          isIntacto = false
        }
    }
    return isIntacto
  }

  /**
   * The one source of member names for writing and reading. A new modality needs a row in
   * `NOMES_NO_ARQUIVO`: the cast hides a missing one, and its name would begin with "undefined".
   */
  private *membrosDoArquivo(): Generator<readonly [nome: string, registros: Registros]> {
    for (const dificuldade of TIPOS_DIFICULDADE)
      for (const modalidade of TipoModalidadeAprender.values)
        yield [
          `${NOMES_NO_ARQUIVO[modalidade.name as keyof typeof NOMES_NO_ARQUIVO]}${SUFIXOS[dificuldade]}`,
          this.registros(dificuldade, modalidade),
        ]
  }
}
