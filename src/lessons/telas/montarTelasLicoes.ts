/*
 * Connects the lesson dialogs to the shell: it gathers what they need into one services object and
 * returns the functions that show or hide them. Most services are functions, so they ask the shell
 * when called instead of keeping what it had at the start.
 */
import type { AccordionScreenNewState } from '../../shell/AccordionScreenNewState'
import { registroDialogs } from '../../ui/servicosDialogs'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'
import type { TelasLicoes } from '../motor/TelasLicoes'
import { exibirDialogClassificacao } from './DialogClassificacaoPosExecucao'
import { exibirDialogModoAprendizagem } from './DialogModoAprendizagem'
import { KEY_DIALOG_MODO_APRENDIZAGEM } from './keysDialogsLicoes'
import type { ServicosTelas } from './ServicosTelas'

/** The page of the general settings that belongs to lessons. */
const PAGINA_APRENDIZAGEM = 4

/** The dialogs in which lessons are chosen and graded. */
export function montarTelasLicoes(tela: AccordionScreenNewState, licoes: GerenciadorLicoes): Omit<TelasLicoes, 'exibirPreparacao'> {
  const comandos = () => tela.pc?.ambiente.comandos.peek()
  const servicos: ServicosTelas = {
    licoes,
    sons: tela.gerenciadorAudio.sonsInterface,
    getNotacao: () => tela.getTeclado.tipoNotacao,
    setInstrumentoVisivel: visivel => tela.setVisibilityAccordionScreen(visivel),
    getAbrirConfigGerais: () => {
      // The result is undefined while the shell offers no such command, so a dialog can tell
      // whether there is anything to open. Otherwise it is a function already bound to the lessons
      // page.
      const abrir = comandos()?.abrirConfigGerais
      return abrir && (() => abrir(PAGINA_APRENDIZAGEM))
    },
    getAbrirFeedback: () => comandos()?.abrirFeedback,
  }
  return {
    exibirClassificacao: (media, execucao) => exibirDialogClassificacao(servicos, media, execucao),
    exibirDialogModoAprendizagem: idxPageInicial => exibirDialogModoAprendizagem(servicos, idxPageInicial),
    ocultarDialogModoAprendizagem: () => void registroDialogs().exibirDialog(false, KEY_DIALOG_MODO_APRENDIZAGEM),
  }
}
