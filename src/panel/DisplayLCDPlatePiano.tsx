/*
 * Lays three fields side by side over a painted background and gives each its share of the width.
 * Text and divider colours derive from the one text colour of the painter in the context, and the
 * same painter draws the background, so they change together. The state object carries the keys
 * under which the rhythm and instrument fields can be found from outside.
 */
import './DisplayLCDPlatePiano.css'
import { useContext } from 'preact/hooks'
import { comAlfa, corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import { ChaveEstado } from '../ui/ChaveEstado'
import { useEstado } from '../ui/useEstado'
import { CanvasPintado } from './CanvasPintado'
import { getSizePainelLCD } from './getSizePainelLCD'
import type { ItemLCDState } from './ItemLCDBase'
import { ItemLCDBPMWidget } from './ItemLCDBPM'
import { ItemLCDInstrumentoWidget } from './ItemLCDInstrumento'
import { ItemLCDRitmoWidget } from './ItemLCDRitmo'
import type { PainelCentral2State } from './PainelCentral2State'
import { PintorPainelContext } from './PintorPainelContext'

/** The display while it is on screen: through its fields others anchor their dialogs. */
export class DisplayLCDPlatePianoState {
  /**
   * The tempo has no key in this class: its field registers directly under a key of the panel.
   */
  readonly kItemRitmo = new ChaveEstado<ItemLCDState>('kItemRitmo')
  readonly kItemLCDInstrumentos = new ChaveEstado<ItemLCDState>('kItemLCDInstrumentos')
}

/** The screen in the middle of the panel: rhythm, tempo and instruments, each of which opens what it names. */
export function DisplayLCDPlatePianoWidget({ painel }: { painel: PainelCentral2State }) {
  // The panel's key is what leads others to this state, and from there to the fields.
  const state = useEstado(() => new DisplayLCDPlatePianoState(), painel.kDisplayLCDPianoKorvel)
  const vnPintor = useContext(PintorPainelContext)
  const { width, height } = getSizePainelLCD()
  const corCentro = vnPintor.value.corTextoDisplay
  // One colour in three strengths: full for values, alpha 200 for captions and 110 for the
  // dividers.
  const corTopo = comAlfa(corCentro, 200)
  const isTablet = isTela7Mais()
  // Tempo and instruments take fixed shares and the rhythm gets the rest, so the three always fill
  // the display. With a width of 500, a large screen gives 200, 100 and 200 for rhythm, tempo and
  // instruments; a small one gives 176, 108 and 216, as the narrow fields need relatively more
  // room there.
  const bpm = width * (isTablet ? 0.2 : 0.216)
  const instrumentos = width * (isTablet ? 0.4 : 0.432)
  const divisoria = corParaCss(comAlfa(corCentro, 110))
  return (
    <div class={`lcd${isTablet ? ' lcd--grande' : ''}`} style={{ width, height }}>
      <CanvasPintado
        largura={width}
        altura={height}
        sangria={vnPintor.value.alcanceDisplay}
        pintar={ctx => vnPintor.value.display(ctx, width, height)}
      />
      <div class="lcd__campo" style={{ width: width - bpm - instrumentos }}>
        <ItemLCDRitmoWidget painel={painel} chave={state.kItemRitmo} corCentro={corCentro} corTopo={corTopo} />
      </div>
      <div class="lcd__campo" style={{ width: bpm, borderColor: divisoria }}>
        <ItemLCDBPMWidget painel={painel} largura={bpm} altura={height} corCentro={corCentro} corTopo={corTopo} />
      </div>
      <div class="lcd__campo" style={{ width: instrumentos, borderColor: divisoria }}>
        <ItemLCDInstrumentoWidget painel={painel} chave={state.kItemLCDInstrumentos} corCentro={corCentro} corTopo={corTopo} />
      </div>
    </div>
  )
}
