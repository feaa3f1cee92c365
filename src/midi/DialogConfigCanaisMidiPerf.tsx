/*
 * Shows an anchored dialog with two settings: the MIDI channel of the keyboard, and the least
 * velocity of one device. The static exibir opens it through the dialog service, giving it a way
 * to build the state and its widget. The widget reads both values from the MIDI manager and writes
 * changes back there, so the state keeps no copy. The channel is set without naming a device,
 * while the least velocity is stored under the device's name.
 */
import { isTela7Mais } from '../foundation/dispositivo'
import type { DispositivoMidi } from '../platform/PortasMidi'
import { Strings } from '../texts/Strings'
import type { Ancora } from '../ui/Ancora'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { FadingEdgeScrollView } from '../ui/FadingEdgeScrollView'
import { ListTileNumberPickerWidget } from '../ui/ListTileNumberPicker'
import { ListTileVKWidget } from '../ui/ListTileVK'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { ajuda } from './ajuda'
import { CANAL_OMNI } from './GerenciadorMidi'
import type { ServicosDialogMidi } from './ServicosDialogMidi'

const KEY = 'KEY_DIALOG_CONFIG_CANAIS_MIDI'

/**
 * Ties the dialog's key to its state type in the shared map. The property name has to match the
 * text of KEY.
 */
declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_CONFIG_CANAIS_MIDI: DialogConfigCanaisMidiPerfState
  }
}

/** The channel that plays the keyboard, and how soft one device's notes may be. */
export class DialogConfigCanaisMidiPerfState extends DialogComDialogAncorada {
  constructor(
    readonly servicos: ServicosDialogMidi,
    readonly device: DispositivoMidi,
    readonly ancora: Ancora,
  ) {
    super()
  }

  /**
   * The anchor is the widget that the dialog's arrow points at; the device list passes the
   * settings button that was tapped.
   */
  static exibir(servicos: ServicosDialogMidi, device: DispositivoMidi, ancora: Ancora): void {
    void servicos.dialogs.exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(
        DialogConfigCanaisMidiPerfWidget,
        () => new DialogConfigCanaisMidiPerfState(servicos, device, ancora),
      ),
    })
  }
}

/**
 * CANAL_OMNI is the lower end of the channel picker, so the player reaches it by going below the
 * numbered channels, and it is shown as OMNI instead of a number.
 */
function DialogConfigCanaisMidiPerfWidget({ state }: { state: DialogConfigCanaisMidiPerfState }) {
  const { device, ancora, servicos } = state
  const { midi } = servicos
  // Its get reads a signal, so the picker follows each change. While the number moves, set gets
  // false and changes only the value in memory; at the end of the movement the value is read back,
  // already limited to 0 to 127, and set again with true, which writes it to the preferences. The
  // channel has no such second step.
  const { minVelocity } = midi.ajustes
  const tablet = isTela7Mais()
  // Spread into both number pickers, so their rows keep the same measures.
  const picker = { alturaTile: tablet ? 60 : 52, larguraPicker: 100, pixelsPorUnidade: 10, isDelayMode: true, titFontSize: 16 }
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.titDialogCanaisMidi}
      size={{ width: 370, height: -1 }}
      stateWidgetAncorado={ancora}
      ladoAncoradoDialog={tablet ? TipoLadoDialog.DIR : TipoLadoDialog.ESQ}
      exibirArrow
      isDialogEncobreBannerPC
    >
      <FadingEdgeScrollView>
        <ListTileVKWidget
          tit={`${Strings.labelDispositivo}: ${device.name}`}
          fontSize={16}
          titMaxLines={1}
          titTextOverflow="ellipsis"
          height={34}
          addDividerBottom
        />
        <ListTileNumberPickerWidget
          {...picker}
          txtPrincipal={Strings.labelCanalTecladoDialogExpMidi}
          value={midi.vnCanalTeclado.value}
          min={CANAL_OMNI}
          max={15}
          onGerarTxtValue={canal => (canal === CANAL_OMNI ? 'OMNI' : String(canal))}
          onGerarTxtStyleByValue={canal =>
            canal === CANAL_OMNI ? { color: 0xffe6e6e6, fontSize: 18, fontWeight: 600, height: 1.6 } : null
          }
          onChanged={canal => midi.setCanalTeclado(canal)}
          onFimMovimento={() => {}}
          icnsDir={[ajuda('tip_help_channel_conf', Strings.tipHelpCanaisMidiDialogConfigCanaisMidi)]}
          addDividerBottom
        />
        <ListTileNumberPickerWidget
          {...picker}
          txtPrincipal={Strings.labelVolumeMinimoVelocityConfigMidi}
          value={minVelocity.get(device.name)}
          min={0}
          max={127}
          onChanged={velocity => minVelocity.set(device.name, velocity, false)}
          onFimMovimento={() => minVelocity.set(device.name, minVelocity.get(device.name), true)}
          icnsDir={[ajuda('tip_help_velocity_min', Strings.tipHelpVelocityMinMidiDialogConfigCanaisMidi)]}
        />
        <div style={{ display: 'grid', justifyContent: 'center', paddingTop: tablet ? 20 : 10, paddingBottom: 6 }}>
          <ListTileVKWidget
            tit={Strings.restaurarPadroes}
            setAparenciaRoundedBtn
            widthWrapContent
            height={38}
            fontSize={16}
            paddingTile={{ left: 18, right: 18 }}
            onTapTile={() => midi.restaurarPadroes(device)}
          />
        </div>
      </FadingEdgeScrollView>
    </DialogAncoradaWidget>
  )
}
