import type { ExecucaoAprender } from './ExecucaoAprender'

export type TipoEstadoDisponibilidadeExecucaoAprenderRuntime =
  'CONCLUIDO' | 'LIBERADO_JOGAR_IMEDIATAMENTE' | 'BLOQUEADO_DEVE_CONCLUIR_CABECA'

/** Whether a stage can be played now, and the first unfinished stage of its chain. */
export interface EstadoDisponibilidadeExecucaoAprenderRuntime {
  readonly tipoEstadoDisp: TipoEstadoDisponibilidadeExecucaoAprenderRuntime
  readonly execucaoCabeca: ExecucaoAprender | null
}
