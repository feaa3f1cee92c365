/*
 * Shows the splash as an entry of the main overlay and ties its end to the fade-in of the panel's
 * buttons.
 */
import { EntradaSobreposicao, sobreposicaoPrincipal } from '../ui/Sobreposicao'
import type { AccordionScreenNewState } from './AccordionScreenNewState'
import { SplashScreenState, SplashScreenWidget } from './SplashScreen'

/** Lays the splash over everything, and the panel's buttons fade in when it has gone. */
export function montarSplash(
  tela: AccordionScreenNewState,
  fotografar: () => HTMLCanvasElement | null,
  aposSaida?: () => void,
): SplashScreenState & { remover(): void } {
  // The closure names splash before it exists, so the entry is inserted only after the state has
  // been created.
  const entrada = new EntradaSobreposicao(() => <SplashScreenWidget state={splash} />)
  const splash = new SplashScreenState({
    fotografar,
    removerSplashScreen() {
      entrada.remover()
      tela.gerenciadorLayout.setAnimExibirBtnsUISplashScreen(true)
    },
    aposSaida,
  })
  sobreposicaoPrincipal.inserir(entrada)
  // This way out removes the entry without starting the buttons' fade-in.
  return Object.assign(splash, { remover: () => entrada.remover() })
}
