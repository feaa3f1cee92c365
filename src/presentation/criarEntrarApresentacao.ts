/*
 * Joins the stage to the instrument while keeping its modules out of the first load. The button
 * and the song mode both go through entrar, which waits for the one shared manager, runs the given
 * step and turns a failure into a log entry and a toast.
 */
import { UtilA } from '../foundation/UtilA'
import { vnModosAbrirMusica } from '../recording/modosAbrirMusica'
import type { AccordionScreenNewState } from '../shell/AccordionScreenNewState'
import { Strings } from '../texts/Strings'

type Gerenciador = ReturnType<typeof import('./montarApresentacao')['montarApresentacao']>

/** The ways onto the stage: its button, and the songs that are played there. Its code is fetched with the first of them. */
export function criarEntrarApresentacao(tela: AccordionScreenNewState): () => void {
  let pronto: Promise<Gerenciador> | null = null
  const obter = () => {
    // The promise itself is kept, so two quick taps share one import and one manager.
    pronto ??= import('./montarApresentacao').then(m => m.montarApresentacao(tela))
    return pronto
  }
  const entrar = (como: (gerenciador: Gerenciador) => Promise<void>) => {
    obter()
      .then(como)
      .catch(erro => {
        console.error('The stage could not be entered', erro)
        UtilA.exibirToast2(Strings.msgErroGenerica, 3000, 'error-outline')
      })
  }
  vnModosAbrirMusica.value = {
    ...vnModosAbrirMusica.peek(),
    MODO_MAGIC: (item, ppq, ajuste) =>
      entrar(async gerenciador => {
        const { escolherDirecao } = await import('./DialogMagicModeEscolherCadentesOuSubintes')
        // The choice is made later, outside the outer promise chain. It goes through entrar again
        // so that errors in starting the song are caught too.
        escolherDirecao(isCadentes =>
          entrar(async () => {
            const { tocarNoPalco } = await import('./tocarNoPalco')
            await tocarNoPalco(gerenciador, isCadentes, item, ppq, ajuste)
          }),
        )
      }),
  }
  return () => entrar(gerenciador => gerenciador.entrarModoApresentacaoUsandoAnimacoes(true))
}
