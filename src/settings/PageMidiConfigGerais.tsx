/*
 * Shows up to two rows about MIDI: a switch for the MIDI window and a row that opens it. Each
 * depends on its own condition, so either can appear without the other, and with neither the page
 * is empty.
 */
import { isTela7Mais } from '../foundation/dispositivo'
import { Strings } from '../texts/Strings'
import { IconHolder } from '../ui/IconHolder'
import { ListTileVKWidget } from '../ui/ListTileVK'
import type { DialogConfigGeraisState } from './DialogConfigGeraisState'
import { TileInterruptor } from './TileInterruptor'

export function PageMidiConfigGeraisWidget({ dialog }: { dialog: DialogConfigGeraisState }) {
  // Asked for at each render; null removes just the switch, not the row that opens the window.
  const pref = dialog.servicos.getPrefJanelaMidi()
  const { abrirMidi } = dialog.servicos.comandos.value
  return (
    <>
      {pref && <TileInterruptor pref={pref} tit={Strings.exibirJanelaMidiAoConectConfig} icone="open-in-new" />}
      {abrirMidi && (
        <ListTileVKWidget
          tit={Strings.abrirJanelaMidiConfig}
          fontSize={isTela7Mais() ? 17 : 15}
          height={54}
          icnsEsq={[new IconHolder('midi-port')]}
          icnsDir={[new IconHolder('chevron-right', { icnColor: 0xffb4b4b4 })]}
          paddingIcnToTit={5}
          onTapTile={abrirMidi}
        />
      )}
    </>
  )
}
