/*
 * Lists MIDI devices to connect and set up, and can shrink to a small tab at the screen's edge.
 * One signal in the state decides which of the two forms is drawn. A tap on the tab brings the
 * window back; a tap outside the window shrinks it while a device is connected and closes it
 * otherwise. The list, the connection marks and the options are read from the MIDI manager in
 * servicos, and the player's changes go straight back to it, so the dialog itself stores no MIDI
 * settings.
 */
import './DialogMidiPerf.css'
import { signal } from '@preact/signals'
import { isTela7Mais, temNotch } from '../foundation/dispositivo'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { DispositivoMidi } from '../platform/PortasMidi'
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { FadingEdgeScrollView } from '../ui/FadingEdgeScrollView'
import { IconHolder } from '../ui/IconHolder'
import { ListTileTitEDescWidget } from '../ui/ListTileTitEDesc'
import { ListTileVKWidget } from '../ui/ListTileVK'
import { ListTileVKIcnBtnWidget } from '../ui/ListTileVKIcnBtn'
import { NumberPickerVKWidget } from '../ui/NumberPickerVK'
import { ScaleClicavelWidget } from '../ui/ScaleClicavel'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { ajuda } from './ajuda'
import { DialogConfigCanaisMidiPerfState } from './DialogConfigCanaisMidiPerf'
import { CANAL_OMNI } from './GerenciadorMidi'
import { IcnMidiPiscarWidget } from './IcnMidiPiscar'
import { ESPERA_DICA, KEY_DIALOG_MIDI as KEY, type ServicosDialogMidi } from './ServicosDialogMidi'

declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_MIDI: DialogMidiPerfState
  }
}

/** A tab at the edge, over the instrument's cheek, where it hides no button. */
const SIZE_BOLHA = { width: 40, height: 56 }

const COR_CONECTADO = 0xff8fd0ff

/** MIDI devices: connect them, set them up. While one plays, the dialog waits at the edge as a small light. */
export class DialogMidiPerfState extends DialogComDialogAncorada {
  /**
   * True draws the tab, false the window. Both belong to the same open dialog, so a switch keeps
   * this state object.
   */
  readonly vnIsModoBubble = signal(false)
  /**
   * Kept so that dispose can stop a hint that is still waiting.
   */
  private relogioDica: ReturnType<typeof setTimeout> | undefined

  constructor(
    readonly servicos: ServicosDialogMidi,
    isIniciarEmModoBubble: boolean,
  ) {
    super()
    this.vnIsModoBubble.value = isIniciarEmModoBubble
  }

  /** Called while it shows, it takes the form that is asked for. */
  static exibir(servicos: ServicosDialogMidi, { isIniciarEmModoBubble = false } = {}): void {
    // An open dialog is switched in place, not opened a second time. That only writes the signal,
    // so it neither asks for access nor starts the hint's timer.
    const aberta = servicos.dialogs.getDialog(KEY)
    if (aberta) aberta.setModoBubble(isIniciarEmModoBubble)
    else
      void servicos.dialogs.exibirDialog(true, KEY, {
        isToggleSeEstadoIgual: false,
        getWidgetBuilder: construirDialog(DialogMidiPerfWidget, () => new DialogMidiPerfState(servicos, isIniciarEmModoBubble)),
      })
  }

  override initState(): void {
    // A dialog that begins as the tab skips both the request for access and the hint, which are
    // meant for a player who has opened the window. The peek reads the form without subscribing to
    // it.
    if (this.vnIsModoBubble.peek()) return
    void this.servicos.midi.pedirAcesso()
    // The hint waits for ESPERA_DICA, and is left out where the services offer no exibirDica.
    this.relogioDica = setTimeout(() => this.servicos.exibirDica?.('KEY_PREF_EXIBIU_TIP_DIALOG_MIDI'), ESPERA_DICA)
  }

  override dispose(): void {
    // Without this the hint could appear after the dialog has gone. When the dialog began as the
    // tab there is no timer, and clearTimeout accepts undefined.
    clearTimeout(this.relogioDica)
  }

  setModoBubble(isBolha: boolean): void {
    this.vnIsModoBubble.value = isBolha
  }

  /** With a device that plays, the light stays. */
  readonly handleOnTapOutside = (): void => {
    // Asked at the moment of the tap, so if the last device was pulled out meanwhile, the dialog
    // closes instead of shrinking. Being an arrow function in a field, the handler keeps its this
    // when the widget calls it.
    if (this.servicos.midi.temDeviceConectado) this.setModoBubble(true)
    else void this.servicos.dialogs.exibirDialog(false, KEY)
  }

  /**
   * A tap toggles the connection. The result of connecting isn't looked at here, as the manager
   * itself reports a device that can't be opened.
   */
  onTapDevice(device: DispositivoMidi): void {
    const { midi } = this.servicos
    if (midi.isConectado(device)) midi.desconectar(device)
    else void midi.conectarDevice(device)
  }
}

/**
 * Reading the signal while drawing makes this widget draw again at each switch. Both forms use the
 * same dialog key and the same chave, so to the dialog service they are one dialog.
 */
function DialogMidiPerfWidget({ state }: { state: DialogMidiPerfState }) {
  return state.vnIsModoBubble.value ? <Bolha state={state} /> : <Janela state={state} />
}

/**
 * The tab must not get in the way of playing: touches outside it aren't blocked, and neither they
 * nor the back button close it. It sits flush with the left edge, moved in by 20 where there is a
 * notch, which is why only its right corners are rounded.
 */
function Bolha({ state }: { state: DialogMidiPerfState }) {
  const { midi, getYBolha } = state.servicos
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      rotulo="MIDI"
      size={SIZE_BOLHA}
      paddingDialog={{ left: 0, top: 0, right: 0, bottom: 0 }}
      alturaTit={0}
      posAbsAncora={{ x: temNotch() ? 20 : 0, y: getYBolha() }}
      ladoAncoradoDialog={TipoLadoDialog.ESQ}
      distanciaAncora={0}
      customBorderRadius={{ topRight: 14, bottomRight: 14 }}
      corGlowOutsideDialog={0x50000000}
      bloquearToquesFora={false}
      enableCloseOnTapOutside={false}
      permitirFecharComBtnVoltar={false}
      repassarBtnVoltar
    >
      <ScaleClicavelWidget rotulo={`MIDI: ${Strings.conectado}`} onTap={() => state.setModoBubble(false)}>
        <div class="midi-bolha">
          <span>MIDI</span>
          <IcnMidiPiscarWidget luzes={midi.luzes} tamanho={28} />
        </div>
      </ScaleClicavelWidget>
    </DialogAncoradaWidget>
  )
}

/**
 * The usual closing on an outside tap is turned off, because handleOnTapOutside chooses between
 * shrinking and closing.
 */
function Janela({ state }: { state: DialogMidiPerfState }) {
  const { altura, largura } = vnTamanhoTela.value
  const vertical = state.servicos.isVertical()
  // Small screens limit the width to 400 and use the full height unless upright. A screen 360 wide
  // and 740 high gives 360 by 400; turned to 740 by 360, it gives 400 by 360.
  const size = isTela7Mais() ? { width: 430, height: 455 } : { width: Math.min(400, largura), height: vertical ? 400 : altura }
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo="MIDI"
      alturaTit={31}
      size={size}
      ladoAncoradoDialog={TipoLadoDialog.CENTRO}
      isDialogEncobreBannerPC
      enableCloseOnTapOutside={false}
      onTapOutside={state.handleOnTapOutside}
    >
      <FadingEdgeScrollView style={{ height: '100%' }}>
        <ListTileTitEDescWidget
          tit={Strings.dispMidiEncontradosDialogMidi}
          desc={Strings.descDispMidiEncontradosDialogMidi}
          tamFonteDesc={12}
          height={isTela7Mais() ? 50 : 44}
        />
        <ListaDevices state={state} />
        <Opcoes state={state} />
      </FadingEdgeScrollView>
    </DialogAncoradaWidget>
  )
}

function ListaDevices({ state }: { state: DialogMidiPerfState }) {
  const { vnDevices, vnAcesso } = state.servicos.midi.portas
  const devices = vnDevices.value
  if (devices.length === 0) {
    // The text depends on the access state, so a refusal or a browser without MIDI isn't mistaken
    // for an unplugged cable. Before access was asked for, the text is the same as for an empty
    // list.
    const texto = {
      NAO_PEDIDO: Strings.nenhumDispMidiEncontradoDialogMidi,
      LIBERADO: Strings.nenhumDispMidiEncontradoDialogMidi,
      NEGADO: Strings.acessoMidiNegado,
      SEM_SUPORTE: Strings.semSuporteMidi,
    }[vnAcesso.value]
    return <p class="midi-vazio">{texto}</p>
  }
  // Keys are the device ids, so tiles keep their identity when another device comes or goes. Of
  // three devices, the first two get a divider and the last none.
  return devices.map((device, i) => <TileDevice key={device.id} state={state} device={device} addDividerBottom={i < devices.length - 1} />)
}

/**
 * One row: a tap connects or disconnects, the light follows this device's id, and the picker moves
 * its octave.
 */
function TileDevice({
  state,
  device,
  addDividerBottom,
}: {
  state: DialogMidiPerfState
  device: DispositivoMidi
  addDividerBottom: boolean
}) {
  const { servicos } = state
  const { midi } = servicos
  const isConectado = midi.isConectado(device)
  // One channel serves the whole keyboard, so each row shows the same one.
  const canal = midi.vnCanalTeclado.value
  // Stored by name, so two devices with equal names share their octave. The picker changes it in
  // memory while moving and saves it once at the end, with the same range of -5 to 5 that the
  // setting enforces.
  const oitava = midi.ajustes.transposicao.get(device.name)
  return (
    <ListTileTitEDescWidget
      tit={device.name}
      desc={`${isConectado ? Strings.conectado : Strings.desconectado}   | ch: ${canal === CANAL_OMNI ? 'OMNI' : canal}`}
      descColor={isConectado ? COR_CONECTADO : null}
      tamFonteDesc={13}
      descMaxLines={1}
      height={54}
      isPressed={isConectado}
      addDividerBottom={addDividerBottom}
      onTapTile={() => state.onTapDevice(device)}
      icnsEsqAdicionais={[new IconHolder(null, { widget: <IcnMidiPiscarWidget luzes={midi.luzes} idDevice={device.id} tamanho={30} /> })]}
      icnsDirAdicionais={[
        new IconHolder(null, {
          widget: (
            <div class="midi-oitava">
              <NumberPickerVKWidget
                value={oitava}
                min={-5}
                max={5}
                width={84}
                height={36}
                pixelsPorUnidade={14}
                isDelayMode
                rotulo={Strings.labelOitava}
                fontSizeNumero={20}
                alignmentNumero={{ x: 0, y: 0 }}
                sizeArrows={30}
                onGerarTxtValue={valor => (valor > 0 ? `+${valor}` : String(valor))}
                onChanged={valor => midi.setTransposicaoOitavaDevice(device, valor, false)}
                onFimMovimento={() => midi.setTransposicaoOitavaDevice(device, midi.ajustes.transposicao.get(device.name), true)}
              />
              <span>{Strings.labelOitava.toUpperCase()}</span>
            </div>
          ),
        }),
        new IconHolder(null, {
          widget: (
            <ListTileVKIcnBtnWidget
              icnHolder={new IconHolder('settings', { icnSize: 22, rotulo: Strings.titDialogCanaisMidi })}
              width={40}
              height={40}
              onTap={botao => DialogConfigCanaisMidiPerfState.exibir(servicos, device, botao)}
            />
          ),
        }),
      ]}
    />
  )
}

/**
 * The switches take their first position from the stored values. Connecting by itself is simply
 * saved, while the volume and the visual effect go through setters.
 */
function Opcoes({ state }: { state: DialogMidiPerfState }) {
  const { midi } = state.servicos
  const comum = { addSwitch: true, isTapApenasNoSwitch: false, height: isTela7Mais() ? 50 : 43, fontSize: 16, addDividerTop: true }
  return (
    <div class="midi-opcoes">
      <ListTileVKWidget
        {...comum}
        tit={Strings.conectarMidiDevicesAutoDialogMidi}
        initialSwitchValue={midi.isConectarAuto.load()}
        onSwitchChanged={isAuto => void midi.isConectarAuto.save(isAuto)}
        icnsDir={[ajuda('tip_help_midi_autoconnect', Strings.tipConectarAutomaticamente)]}
      />
      <ListTileVKWidget
        {...comum}
        tit={Strings.volControladoMidiDialogMidi}
        initialSwitchValue={midi.volumeControladoPorMidi.load()}
        onSwitchChanged={isControlado => midi.setVolumeControladoPorMidi(isControlado)}
        icnsDir={[ajuda('tip_help_midi_volume', Strings.volControladoMidiDescDialogMidi)]}
      />
      <ListTileVKWidget
        {...comum}
        tit={Strings.efeitoVisualDialogMidi1}
        initialSwitchValue={midi.listenerMidiDevice.efeitoVisual.load()}
        onSwitchChanged={isAtivo => midi.listenerMidiDevice.setEfeitoVisual(isAtivo)}
        icnsDir={[ajuda('tip_help_midi_visual', Strings.efeitoVisualDescDialogMidi)]}
      />
    </div>
  )
}
