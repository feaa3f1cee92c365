/*
 * Draws one row of the loop list and turns a tap into play or stop. Whether the row shows as
 * playing comes from the looper's signal of what sounds, compared by loop id, and the same answer
 * decides what a tap does. A loop that is silent goes through `garantirLoop` first, and the
 * manager is called only when that succeeds.
 */
import { Dimens } from '../foundation/Dimens'
import { Strings } from '../texts/Strings'
import { IconHolder } from '../ui/IconHolder'
import type { ItemPagerTabFavoritos } from '../ui/ItemPagerTabFavoritos'
import { ListTileTitEDescWidget } from '../ui/ListTileTitEDesc'
import { SeloNovoWidget } from '../ui/SeloNovo'
import { getNumTemposBeatBar } from './EngineRitmosPlayEstilos'
import type { GerenciadorLoops } from './GerenciadorLoops'
import { garantirLoop } from './garantirLoop'
import type { LoopRitmo } from './LoopRitmo'
import { OndaSonora } from './OndaSonora'

const COR_DIVISORIA = 0xff373737

interface Propriedades {
  loop: LoopRitmo
  item: ItemPagerTabFavoritos
  loops: GerenciadorLoops
  addDividerBottom: boolean
}

/** A loop of the list. A tap plays it, or stops it when it plays; its file is fetched first when it isn't there. */
export function ItemTileLoopWidget({ loop, item, loops, addDividerBottom }: Propriedades) {
  // Reading `.value` while rendering ties the row to the signal, so it is drawn anew when another
  // loop starts or the sound ends.
  const isTocando = loops.looperRitmos.vnSoando.value?.loop.id === loop.id
  const onTap = async () => {
    // A playing loop needs no file check, so a tap reaches the manager at once. The other branch
    // may wait long for a download, and `isTocando` is by then the answer of an old render; hence
    // the request is marked as a start only.
    if (isTocando) loops.handleTapTileDialogLoops(loop.id)
    else if (await garantirLoop(loop)) loops.handleTapTileDialogLoops(loop.id, { forcarSomenteIniciar: true })
  }
  return (
    <ListTileTitEDescWidget
      tit={loop.getNomeUI()}
      desc={`${getNumTemposBeatBar(loop)} ${Strings.labelNumTemposTileEstiloDAB}`}
      tamFonteDesc={12}
      height={Dimens.alturaTileDialogListaInstrumetosPianoKorvel}
      isPressed={isTocando}
      isFavorito={item.vnIsFavorito.value}
      onTapFavorito={() => item.setFavorito(!item.vnIsFavorito.peek())}
      icnsEsqAdicionais={[new IconHolder(null, { widget: <OndaSonora isTocando={isTocando} /> })]}
      icnsDirAdicionais={[new IconHolder(null, { widget: <SeloNovoWidget id={loop.id} isCompacto isInline /> })]}
      addDividerBottom={addDividerBottom}
      corDivider={COR_DIVISORIA}
      onTapTile={() => void onTap()}
    />
  )
}
