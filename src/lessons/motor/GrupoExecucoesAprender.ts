import type { ExecucaoAprender } from './ExecucaoAprender'
import type { TipoModalidadeAprender } from './TipoModalidadeAprender'

/** Stages that belong together: one scale, one chord, one exercise, one song. */
export abstract class GrupoExecucoesAprender<E extends ExecucaoAprender = ExecucaoAprender> {
  constructor(
    readonly numero: number,
    readonly modalidade: TipoModalidadeAprender,
    /** Never empty. */
    readonly lExecucoes: readonly E[],
  ) {}

  /** In the language and notation of this moment. */
  abstract get nome(): string

  getTxtNumeroTelaGrupos(): string {
    return String(this.numero)
  }
}
