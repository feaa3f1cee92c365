import { ligacaoOuNada } from './Ligacoes'

/** True from the moment the main screen exists until the app begins to close. */
export function isEstadoAppAtivo(): boolean {
  const instance = ligacaoOuNada('instance')?.()
  return instance !== null && instance !== undefined && (ligacaoOuNada('isAppAtivo')?.() ?? true)
}
