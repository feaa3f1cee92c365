/*
 * Shows a slim bar with a speed slider and a button for normal speed, anchored to the button that
 * called it. The speed runs in a circle: the slider shows the signal's value, a movement is
 * reported through onMudou, and the caller is expected to bring the new value back into the
 * signal.
 */
import './DialogVelocidade.css'
import type { Signal } from '@preact/signals'
import { ColorsRes } from '../foundation/ColorsRes'
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { MeuSliderWidget } from '../ui/MeuSlider'
import type { AncoraDialog } from '../ui/OpcoesDialogAncorada'
import { RippleClicavelWrapperWidget } from '../ui/RippleClicavelWrapper'
import { registroDialogs } from '../ui/servicosDialogs'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { KEY_DIALOG_VELOCIDADE as KEY } from './keysDialogsGravacao'

const LARGURA = 265
const ALTURA = 36
/**
 * These bounds feed both the slider and the labels beside it, so the text can't drift from the
 * range. The 1X button sets 1 directly, so 1 has to stay between them.
 */
const MINIMA = 0.3
const MAXIMA = 2

/** Sets how fast something plays. A second call closes it. */
export class DialogVelocidadeAudioBarraReproducaoState extends DialogComDialogAncorada {
  /**
   * The signal is only read by this dialog, never written. A caller whose onMudou doesn't update
   * it would leave the slider showing the old speed.
   */
  constructor(
    readonly ancora: AncoraDialog,
    readonly vnVelocidade: Signal<number>,
    readonly onMudou: (velocidade: number) => void,
  ) {
    super()
  }

  static exibirAcimaDoBtn(ancora: AncoraDialog, vnVelocidade: Signal<number>, onMudou: (velocidade: number) => void): void {
    // The state is made inside the builder, with the anchor, signal and callback of this call. The
    // promise isn't waited for.
    void registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(
        DialogVelocidadeAudioBarraReproducaoWidget,
        () => new DialogVelocidadeAudioBarraReproducaoState(ancora, vnVelocidade, onMudou),
      ),
    })
  }
}

function DialogVelocidadeAudioBarraReproducaoWidget({ state }: { state: DialogVelocidadeAudioBarraReproducaoState }) {
  // The callback serves the slider during the drag and again at its end, as well as the 1X button.
  // It can therefore come many times in a row, also with a value it has already had, and must cope
  // with that.
  const { vnVelocidade, onMudou } = state
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      rotulo={Strings.titListTileVelocidadeAndamento}
      size={{ width: LARGURA, height: ALTURA }}
      paddingDialog={0}
      alturaTit={0}
      stateWidgetAncorado={state.ancora}
      ladoAncoradoDialog={TipoLadoDialog.CIMA}
      exibirBtnFechar={false}
      bloquearToquesFora={false}
      corGlowOutsideDialog={ColorsRes.glowBrancoDialogBlurred}
      corBgDialog={0xff191e23}
      customBorderRadius={30}
      permitirLowBudgetOtimizacoes
    >
      <div class="velocidade">
        <span>{MINIMA}X</span>
        <MeuSliderWidget
          value={vnVelocidade.value}
          min={MINIMA}
          max={MAXIMA}
          rotulo={Strings.titListTileVelocidadeAndamento}
          overlayShapeRadius={12}
          onChanged={onMudou}
          onChangeEnd={onMudou}
        />
        <span>{MAXIMA}X</span>
        <RippleClicavelWrapperWidget class="velocidade__normal" borderRadius={6} rotulo="1X" onTap={() => onMudou(1)}>
          1X
        </RippleClicavelWrapperWidget>
      </div>
    </DialogAncoradaWidget>
  )
}
