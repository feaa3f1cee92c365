import type { ExecucaoAprender } from '../motor/ExecucaoAprender'
import type { GrupoExecucoesAprender } from '../motor/GrupoExecucoesAprender'

/** The lessons of one modality: its groups, and all their stages in a row. Built once. */
export abstract class AbstractRepositorioExecucoesAprender<G extends GrupoExecucoesAprender = GrupoExecucoesAprender> {
  readonly lExecucoesOrdendas: readonly ExecucaoAprender[]
  private readonly porId: ReadonlyMap<string, ExecucaoAprender>
  private readonly grupoPorId = new Map<string, G>()

  constructor(
    readonly modulo: number,
    /** In the order in which they are shown. */
    readonly lGruposExecucoes: readonly G[],
  ) {
    this.lExecucoesOrdendas = lGruposExecucoes.flatMap(g => g.lExecucoes)
    this.porId = new Map(this.lExecucoesOrdendas.map(e => [e.id, e]))
    for (const grupo of lGruposExecucoes) for (const { id } of grupo.lExecucoes) this.grupoPorId.set(id, grupo)
  }

  /** The first group, for a stage that belongs to none. */
  getGrupoDaExecucao(execucao: ExecucaoAprender): G {
    const grupo = this.grupoPorId.get(execucao.id) ?? this.lGruposExecucoes[0]
    if (!grupo) throw new Error(`Module ${this.modulo} has no lessons`)
    return grupo
  }

  getExecucaoAprenderById(id: string): ExecucaoAprender | null {
    return this.porId.get(id) ?? null
  }
}
