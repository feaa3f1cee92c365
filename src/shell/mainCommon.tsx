import { render } from 'preact'
import { ProfilerVK } from '../foundation/BenchmarkSession'
import { AccordionAppWidget } from './AccordionAppWidget'
import { AccordionScreenNewState } from './AccordionScreenNewState'
import { Inicializacao } from './Inicializacao'

/** Starts the app: the root view first, then everything that the instrument needs, stage by stage. */
export async function mainCommon(): Promise<void> {
  const raiz = document.getElementById('app')
  if (!raiz) throw new Error('The page has no place for the app')
  const sessao = ProfilerVK.iniciarBenchmarkSession('ROTINA DE INICIALIZAÇÃO DO APP')
  const tela = new AccordionScreenNewState()
  AccordionScreenNewState.definir(tela)
  render(<AccordionAppWidget tela={tela} />, raiz)
  await new Inicializacao(tela, sessao).executarEtapasInicializacao()
}
