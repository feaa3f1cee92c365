/*
 * Draws the tile that ends a settings page and passes its tap on to onTap; the restoring itself is
 * the caller's work. Tablets of seven inches and up get a slightly larger font.
 */
import { isTela7Mais } from '../foundation/dispositivo'
import { Strings } from '../texts/Strings'
import { IconHolder } from '../ui/IconHolder'
import { ListTileVKWidget } from '../ui/ListTileVK'

/** Ends a page: puts its settings back. */
export function BtnRestaurar({ onTap }: { onTap: () => void }) {
  return (
    <div class="ajustes__restaurar">
      <ListTileVKWidget
        tit={Strings.labelRestaurar}
        setAparenciaRoundedBtn
        widthWrapContent
        height={40}
        fontSize={isTela7Mais() ? 17 : 15}
        paddingTile={{ left: 6, right: 18 }}
        icnsEsq={[new IconHolder('settings-restore')]}
        msTimerEvitarDuploClique={600}
        onTapTile={onTap}
      />
    </div>
  )
}
