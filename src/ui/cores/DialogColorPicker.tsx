/*
 * Opens a colour picker as a dialog anchored to a control and passes each choice to the caller's
 * callback. `exibir` gives the registry a builder that makes a new state for each showing, and
 * that state owns the `SeletorCorState` which palette and wheel work on. The callback is wired
 * straight into that selector, so choosing a colour reports it and leaves the dialog open. Only
 * the button for no colour goes through the dialog's own state, which reports null and then
 * closes.
 */
import { Dimens } from '../../foundation/Dimens'
import { isTela7Mais } from '../../foundation/dispositivo'
import type { Tamanho } from '../../foundation/geometria'
import type { Cor } from '../../foundation/unidades'
import { Strings } from '../../texts/Strings'
import type { Ancora } from '../Ancora'
import { construirDialog } from '../construirDialog'
import { DialogAncoradaWidget } from '../DialogAncorada'
import { DialogComDialogAncorada } from '../DialogComDialogAncorada'
import { IconHolder } from '../IconHolder'
import { ListTileVKWidget } from '../ListTileVK'
import { ScrollbarStyleVK } from '../ScrollbarStyleVK'
import { registroDialogs } from '../servicosDialogs'
import type { TipoLadoDialog } from '../TipoLadoDialog'
import { SeletorCorWidget } from './SeletorCor'
import { SeletorCorState } from './SeletorCorState'

/**
 * Opening, closing and the view all use this key, and it must be spelled like the member added to
 * `EstadosDialogs` below.
 */
const KEY = 'KEY_DIALOG_COLOR_PICKER'
const AZUL: Cor = 0xff2196f3
/**
 * Taken off both measures of the caller's `size`: 400 by 500 makes a dialog of 342 by 442.
 */
const MARGEM = 58
/**
 * Diameter of the wheel when the caller passes null.
 */
const DIAMETRO_RODA = 154

/**
 * Merges this dialog's key and state type into the shared interface. It exists for the type
 * checker alone and does nothing at run time.
 */
declare module '../../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_COLOR_PICKER: DialogColorPickerState
  }
}

export interface OpcoesColorPicker {
  corInicial?: Cor | null
  /** Offers to have no colour at all; the callback then gets null. */
  exibirBtnNenhum?: boolean
}

/** Lets the player choose a colour beside the control that wears it. Every choice is reported at once. */
export class DialogColorPickerState extends DialogComDialogAncorada {
  readonly seletor: SeletorCorState

  constructor(
    readonly ancora: Ancora,
    readonly lado: TipoLadoDialog,
    readonly onCor: (cor: Cor | null) => void,
    readonly size: Tamanho,
    readonly diametroRoda: number | null,
    readonly opcoes: OpcoesColorPicker,
  ) {
    super()
    // A missing or null start colour becomes `AZUL`. A value of 0 is kept, since `??` replaces
    // only null and undefined. `onCor` accepts null, but the selector itself only ever hands it a
    // colour.
    this.seletor = new SeletorCorState(opcoes.corInicial ?? AZUL, onCor)
  }

  static exibir(
    ancora: Ancora,
    lado: TipoLadoDialog,
    onCor: (cor: Cor | null) => void,
    size: Tamanho,
    diametroRoda: number | null = null,
    opcoes: OpcoesColorPicker = {},
  ): void {
    // The promise is dropped on purpose: the result reaches the caller through `onCor`, possibly
    // many times, and not through a return value. The arguments live on in the closure until the
    // registry builds the view.
    void registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(
        DialogColorPickerWidget,
        () => new DialogColorPickerState(ancora, lado, onCor, size, diametroRoda, opcoes),
      ),
    })
  }

  onTapNenhum(): void {
    this.onCor(null)
    void registroDialogs().exibirDialog(false, KEY)
  }
}

function DialogColorPickerWidget({ state }: { state: DialogColorPickerState }) {
  const isTablet = isTela7Mais()
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      rotulo={Strings.labelSelecioneOTomDialogColorPicker}
      size={{ width: state.size.width - MARGEM, height: state.size.height - MARGEM }}
      paddingDialog={8}
      alturaTit={0}
      stateWidgetAncorado={state.ancora}
      ladoAncoradoDialog={state.lado}
      exibirArrow
      corBgDialog={0xff191e23}
      corGlowOutsideDialog={0x33ffffff}
      customBorderRadius={30}
      isDialogEncobreBannerPC
      permitirLowBudgetOtimizacoes
    >
      <ScrollbarStyleVK style={{ flex: 1 }}>
        <SeletorCorWidget state={state.seletor} lado={Dimens.sizeColorPickerRect} diametroRoda={state.diametroRoda ?? DIAMETRO_RODA} />
      </ScrollbarStyleVK>
      {state.opcoes.exibirBtnNenhum && (
        <div style={{ display: 'flex', justifyContent: 'center', paddingTop: 4 }}>
          <ListTileVKWidget
            tit={Strings.nenhum.toUpperCase()}
            setAparenciaRoundedBtn
            width={isTablet ? 160 : 116}
            height={isTablet ? 40 : 34}
            fontSize={isTablet ? 16 : 12}
            forcarIcnsJuntosAoTit
            paddingTile={{ right: 10 }}
            icnsEsq={[new IconHolder('close', { icnColor: 0xfff44336, icnSize: 20, icnSizeContainer: { width: 30, height: 30 } })]}
            onTapTile={() => state.onTapNenhum()}
          />
        </div>
      )}
    </DialogAncoradaWidget>
  )
}
