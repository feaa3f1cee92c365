import type { Signal } from '@preact/signals'
import { ColorsRes } from '../foundation/ColorsRes'
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { IconHolder } from '../ui/IconHolder'
import { ListTileVKWidget } from '../ui/ListTileVK'
import type { AncoraDialog } from '../ui/OpcoesDialogAncorada'
import { registroDialogs } from '../ui/servicosDialogs'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { KEY_DIALOG_VELOCIDADE as KEY } from './keysDialogsGravacao'

const LARGURA = 265
const ALTURA = 36
const MINIMA = 0.3
const MAXIMA = 2
const ESTILO = { fontSize: 12, fontWeight: 600, color: 0xffe6e6e6 } as const

/** Sets how fast something plays. A second call closes it. */
export class DialogVelocidadeAudioBarraReproducaoState extends DialogComDialogAncorada {
  constructor(
    readonly ancora: AncoraDialog,
    readonly vnVelocidade: Signal<number>,
    readonly onMudou: (velocidade: number) => void,
  ) {
    super()
  }

  static exibirAcimaDoBtn(ancora: AncoraDialog, vnVelocidade: Signal<number>, onMudou: (velocidade: number) => void): void {
    void registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(
        DialogVelocidadeAudioBarraReproducaoWidget,
        () => new DialogVelocidadeAudioBarraReproducaoState(ancora, vnVelocidade, onMudou),
      ),
    })
  }
}

function DialogVelocidadeAudioBarraReproducaoWidget({ state }: { state: DialogVelocidadeAudioBarraReproducaoState }) {
  const { vnVelocidade, onMudou } = state
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      rotulo={Strings.titListTileVelocidadeAndamento}
      size={{ width: LARGURA, height: ALTURA }}
      paddingDialog={{ bottom: 4 }}
      stateWidgetAncorado={state.ancora}
      ladoAncoradoDialog={TipoLadoDialog.CIMA}
      exibirBtnFechar={false}
      corGlowOutsideDialog={ColorsRes.glowBrancoDialogBlurred}
      corBgDialog={0xff191e23}
      customBorderRadius={30}
      permitirLowBudgetOtimizacoes
    >
      <ListTileVKWidget
        width={LARGURA - 2}
        height={24}
        fontSize={12}
        paddingTile={{ left: 10, right: 10 }}
        paddingIcnToTit={0}
        rotulo={Strings.titListTileVelocidadeAndamento}
        addSlider
        sliderMin={MINIMA}
        sliderMax={MAXIMA}
        sliderInitialValue={vnVelocidade.value}
        sliderOverlayShapeRadius={12}
        onSliderChanged={onMudou}
        onSliderChangeEnd={onMudou}
        icnsEsq={[new IconHolder(null, { txt: `${MINIMA}X`, txtStyle: ESTILO })]}
        icnsDir={[
          new IconHolder(null, { txt: `${MAXIMA}X`, txtStyle: ESTILO, icnSizeContainer: { width: 28, height: 30 } }),
          new IconHolder(null, {
            txt: '1X',
            txtStyle: { ...ESTILO, fontWeight: 700 },
            icnSizeContainer: { width: 30, height: 30 },
            onPressed: () => onMudou(1),
            rotulo: '1X',
          }),
        ]}
      />
    </DialogAncoradaWidget>
  )
}
