/*
 * Lays out the strip as three parts: the buttons left of the display, the display, and the buttons
 * right of it. Places and sizes come from signals of the panel's state read while rendering, so a
 * new window size or theme draws the strip again. The painter is passed down as a signal through
 * the context, for the parts inside to read.
 */
import { Strings } from '../texts/Strings'
import './LinhaBotoesPC.css'
import { Dimens } from '../foundation/Dimens'
import { OnlyOnePointerRecognizerWidget } from '../ui/OnlyOnePointerRecognizerWidget'
import { DisplayLCDPlatePianoWidget } from './DisplayLCDPlatePiano'
import { LinhaBotoesPC } from './LinhaBotoesPC'
import type { PainelCentral2State } from './PainelCentral2State'
import { PintorPainelContext } from './PintorPainelContext'
import { DISPLAY } from './posicoesAdaptativas'
import { WatcherAnimFadeBtnsSplashscreenWidget } from './WatcherAnimFadeBtnsSplashscreen'

/** The strip between plate and keys. It places itself on the screen. */
export function PainelCentral2Widget({ state: painel }: { state: PainelCentral2State }) {
  const { grupoPonteiro, layout, vnPintor } = painel.ambiente
  if (!painel.vnVisivel.value) return null
  const itens = painel.lItensPC
  // The row has to contain DISPLAY. With four buttons before it, meio is 4: the left side takes
  // items 0 to 3, the right side starts at 5. Without it, -1 would put the whole row on the right.
  const meio = itens.indexOf(DISPLAY)
  const { paddingBase } = vnPintor.value
  const { vnExibirBtnsUISplashScreen } = layout
  return (
    <PintorPainelContext.Provider value={vnPintor}>
      <OnlyOnePointerRecognizerWidget grupo={grupoPonteiro}>
        <div
          class="linha-pc"
          role="toolbar"
          aria-label={Strings.rotuloPainel}
          style={{ top: painel.vnTopPC.value, height: Dimens.alturaPCC - paddingBase, padding: `0 ${painel.paddingLateralPC}px` }}
        >
          <WatcherAnimFadeBtnsSplashscreenWidget class="linha-pc__lado" vnExibir={vnExibirBtnsUISplashScreen}>
            <LinhaBotoesPC painel={painel} itens={itens.slice(0, meio)} />
          </WatcherAnimFadeBtnsSplashscreenWidget>
          <DisplayLCDPlatePianoWidget painel={painel} />
          <WatcherAnimFadeBtnsSplashscreenWidget class="linha-pc__lado linha-pc__lado--dir" vnExibir={vnExibirBtnsUISplashScreen}>
            <LinhaBotoesPC painel={painel} itens={itens.slice(meio + 1)} />
          </WatcherAnimFadeBtnsSplashscreenWidget>
        </div>
      </OnlyOnePointerRecognizerWidget>
    </PintorPainelContext.Provider>
  )
}
