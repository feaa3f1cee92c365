/*
 * Paints the body and the dark display at absolute positions, using only the sizes that the plate
 * reports and the current painter. It holds no state and takes no touches of its own.
 */
import { Dimens } from '../foundation/Dimens'
import { CanvasPintado } from './CanvasPintado'
import { getSizePainelLCD } from './getSizePainelLCD'
import type { PlatePianoKorvelBaixariaState } from './PlatePianoKorvelBaixariaState'

/** Plate, panel and display as long as nothing stands on them: the body with a dark screen. */
export function FundoPainel({ plate }: { plate: PlatePianoKorvelBaixariaState }) {
  const { vnPintor, vnTamanhoTela } = plate.ambiente
  const pintor = vnPintor.value
  const largura = plate.getLarguraBoundsTelaBaixaria()
  const alturaPlate = plate.getAlturaBaixaria()
  const altura = plate.getAlturaPlateEPC()
  const { width, height } = getSizePainelLCD()
  // Centres the display in the panel below the plate, leaving out the padding at the base. With y
  // 10, plate 50, panel 100, padding 10 and display 60, the top is 10 + 50 + (100 - 10 - 60) / 2 =
  // 75. Across, it is centred on the screen, not on the body.
  const topoDisplay = plate.getY() + alturaPlate + (Dimens.alturaPCC - pintor.paddingBase - height) / 2
  return (
    <>
      <div style={{ position: 'absolute', left: plate.marginExternaLeftRight, top: plate.getY(), width: largura, height: altura }}>
        <CanvasPintado largura={largura} altura={altura} pintar={ctx => vnPintor.value.corpo(ctx, largura, altura, alturaPlate)} />
      </div>
      <div style={{ position: 'absolute', left: (vnTamanhoTela.value.largura - width) / 2, top: topoDisplay, width, height }}>
        <CanvasPintado
          largura={width}
          altura={height}
          sangria={pintor.alcanceDisplay}
          pintar={ctx => vnPintor.value.display(ctx, width, height)}
        />
      </div>
    </>
  )
}
