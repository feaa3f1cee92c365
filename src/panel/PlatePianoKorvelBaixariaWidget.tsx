/*
 * Lays out the plate as one canvas with a row of controls on top: left buttons, wordmark, right
 * buttons. Position and size come from the plate's state, the side padding from the panel and the
 * top padding from the current painter. These values rest on signals read while rendering, so a
 * new screen size or another painter lays the plate out again.
 */
import './LinhaBotoesPC.css'
import { OnlyOnePointerRecognizerWidget } from '../ui/OnlyOnePointerRecognizerWidget'
import { CanvasPintado } from './CanvasPintado'
import { LinhaBotoesPC } from './LinhaBotoesPC'
import { MarcaDaCasa } from './MarcaDaCasa'
import type { PainelCentral2State } from './PainelCentral2State'
import { PintorPainelContext } from './PintorPainelContext'
import { PlatePianoKorvelBaixariaState } from './PlatePianoKorvelBaixariaState'
import { WatcherAnimFadeBtnsSplashscreenWidget } from './WatcherAnimFadeBtnsSplashscreen'

/** The plate above the panel. Its body reaches down to the keys; its buttons stand on both sides of the wordmark. */
export function PlatePianoKorvelBaixariaWidget({ painel }: { painel: PainelCentral2State }) {
  const { ambiente, plate } = painel
  const { grupoPonteiro, layout, vnPintor, vnTamanhoTela } = ambiente
  // While the plate is hidden nothing is mounted, neither the canvas nor the buttons.
  if (!plate.vnVisivel.value) return null
  const margem = plate.marginExternaLeftRight
  const largura = plate.getLarguraBoundsTelaBaixaria()
  const alturaPlate = plate.getAlturaBaixaria()
  // Plate and panel heights together, for the painted body; the button row below uses alturaPlate
  // alone, so it stays in the upper part.
  const altura = plate.getAlturaPlateEPC()
  // The plate already starts at its margin, so only the rest of the panel's padding is added: 30
  // with a margin of 12 leaves 18, while a margin of 40 gives 0 instead of a negative padding.
  const paddingLateral = Math.max(0, painel.paddingLateralPC - margem)
  const meio = PlatePianoKorvelBaixariaState.getSizeContainer(vnTamanhoTela.value)
  return (
    <PintorPainelContext.Provider value={vnPintor}>
      <OnlyOnePointerRecognizerWidget grupo={grupoPonteiro}>
        <div class="plate" style={{ left: margem, top: plate.getY(), width: largura, height: altura }}>
          <CanvasPintado largura={largura} altura={altura} pintar={ctx => vnPintor.value.corpo(ctx, largura, altura, alturaPlate)} />
          <WatcherAnimFadeBtnsSplashscreenWidget
            class="linha-pc linha-pc--plate"
            vnExibir={layout.vnExibirBtnsUISplashScreen}
            style={{ top: vnPintor.value.paddingTopo, height: alturaPlate - vnPintor.value.paddingTopo, padding: `0 ${paddingLateral}px` }}
          >
            <div class="linha-pc__lado">
              <LinhaBotoesPC painel={painel} itens={painel.botoesPlateEsq} />
            </div>
            <MarcaDaCasa largura={meio.width} altura={meio.height} />
            <div class="linha-pc__lado linha-pc__lado--dir">
              <LinhaBotoesPC painel={painel} itens={painel.botoesPlateDir} />
            </div>
          </WatcherAnimFadeBtnsSplashscreenWidget>
        </div>
      </OnlyOnePointerRecognizerWidget>
    </PintorPainelContext.Provider>
  )
}
