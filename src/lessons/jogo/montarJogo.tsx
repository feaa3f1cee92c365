import type { AccordionScreenNewState } from '../../shell/AccordionScreenNewState'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'
import type { TelasLicoes } from '../motor/TelasLicoes'
import { CamadasLicoes } from './CamadasLicoes'
import { JogoNaTela } from './JogoNaTela'

/**
 * Puts the view of a lesson on the instrument. What it answers belongs into the lessons' `telas`:
 * `licoes.telas = { ...montarJogo(tela, licoes), exibirClassificacao, … }`.
 */
export function montarJogo(tela: AccordionScreenNewState, licoes: GerenciadorLicoes): Pick<TelasLicoes, 'exibirPreparacao'> {
  const jogo = new JogoNaTela(tela, licoes)
  tela.gerenciadorLicoes = licoes
  tela.aoVoltar = () => jogo.onVoltar()
  tela.vnVistaLicoes.value = () => <CamadasLicoes jogo={jogo} />
  return { exibirPreparacao: (execucao, sinal) => jogo.preparacao.exibir(execucao, sinal) }
}
