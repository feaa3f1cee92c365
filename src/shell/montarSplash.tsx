import { EntradaSobreposicao, sobreposicaoPrincipal } from '../ui/Sobreposicao'
import type { AccordionScreenNewState } from './AccordionScreenNewState'
import { fotografarInstrumento } from './fotografarInstrumento'
import { SplashScreenState, SplashScreenWidget } from './SplashScreen'

/** Lays the splash over everything, and the panel's buttons fade in when it has gone. */
export function montarSplash(tela: AccordionScreenNewState, aposSaida?: () => void): SplashScreenState & { remover(): void } {
  const entrada = new EntradaSobreposicao(() => <SplashScreenWidget state={splash} />)
  const splash = new SplashScreenState({
    fotografar: () => fotografarInstrumento(),
    removerSplashScreen() {
      entrada.remover()
      tela.gerenciadorLayout.setAnimExibirBtnsUISplashScreen(true)
    },
    aposSaida,
  })
  sobreposicaoPrincipal.inserir(entrada)
  return Object.assign(splash, { remover: () => entrada.remover() })
}
