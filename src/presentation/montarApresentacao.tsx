import type { AccordionScreenNewState } from '../shell/AccordionScreenNewState'
import { GerenciadorModoApresentacaoNotasSubindo } from './GerenciadorModoApresentacaoNotasSubindo'
import { PainelNotasModoApresentacaoWidget } from './PainelNotasModoApresentacao'

/** Builds the stage into the instrument; it shows nothing until somebody enters. */
export function montarApresentacao(tela: AccordionScreenNewState): GerenciadorModoApresentacaoNotasSubindo {
  const gerenciador = new GerenciadorModoApresentacaoNotasSubindo(tela)
  tela.vnVistaPalco.value = () => <PainelNotasModoApresentacaoWidget gerenciador={gerenciador} />
  return gerenciador
}
