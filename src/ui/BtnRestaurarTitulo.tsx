import { Strings } from '../texts/Strings'
import { ListTileVKWidget } from './ListTileVK'

/** Small enough for a dialog's title row: puts everything in the dialog back. */
export function BtnRestaurarTitulo({ onTap }: { onTap: () => void }) {
  return (
    <ListTileVKWidget
      tit={Strings.labelRestaurar}
      setAparenciaRoundedBtn
      widthWrapContent
      fontSize={12}
      height={24}
      paddingTile={{ left: 10, right: 10 }}
      borderRaidusAparenciaRounded={12}
      onTapTile={onTap}
    />
  )
}
