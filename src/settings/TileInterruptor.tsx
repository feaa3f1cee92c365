/*
 * Turns a boolean Preference into a row with a switch: the value is loaded when the row renders
 * and saved when the player flips it. The row keeps no copy of its own, so the preference remains
 * the one source of the value. Code that changes the preference from elsewhere can pass a chave
 * and move the switch through it, as the restore of the general page does.
 */
import { isTela7Mais } from '../foundation/dispositivo'
import type { Preference } from '../foundation/Preference'
import type { ChaveEstado } from '../ui/ChaveEstado'
import { IconHolder } from '../ui/IconHolder'
import type { NomeIcone } from '../ui/icones/desenhos'
import { type ListTileVKState, ListTileVKWidget } from '../ui/ListTileVK'

export interface TileInterruptorProps {
  /** What the switch shows and keeps. */
  pref: Preference<boolean>
  tit: string
  /**
   * With a description the row is 70 high instead of 54, to make room for the text below the
   * title.
   */
  desc?: string
  icone: NomeIcone
  chave?: ChaveEstado<ListTileVKState>
}

/** One setting that is on or off. */
export function TileInterruptor({ pref, tit, desc, icone, chave }: TileInterruptorProps) {
  const isTablet = isTela7Mais()
  return (
    <ListTileVKWidget
      chave={chave}
      tit={tit}
      fontSize={isTablet ? 17 : 15}
      titFontHeight={1.25}
      height={desc ? 70 : 54}
      icnsEsq={[new IconHolder(icone)]}
      paddingIcnToTit={5}
      addSwitch
      initialSwitchValue={pref.load()}
      onSwitchChanged={ligado => void pref.save(ligado)}
      addDividerBottom
      dividerBottomPaddingLeft={0}
      dividerBottomPaddingRight={0}
      widgetAbaixoTitulo={desc && <DescricaoTile texto={desc} />}
    />
  )
}

function DescricaoTile({ texto }: { texto: string }) {
  return <span class="ajustes__descricao">{texto}</span>
}
