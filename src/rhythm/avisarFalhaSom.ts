import { UtilA } from '../foundation/UtilA'
import { Strings } from '../texts/Strings'

/** A rhythm that could not be loaded stays silent, and the player learns it. */
export function avisarFalhaSom(erro: unknown): void {
  console.error('A rhythm could not be loaded', erro)
  UtilA.exibirToast2(Strings.msgErroGenerica, 3000, 'error-outline')
}
