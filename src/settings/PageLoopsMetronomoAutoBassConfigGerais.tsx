/*
 * Shows two switches for loops and the metronome, each drawn, loaded and saved by TileInterruptor.
 * The first preference comes from the services and is thus the same object the rest of the program
 * holds, while the second is created here from its key.
 */
import { useState } from 'preact/hooks'
import { Preference } from '../foundation/Preference'
import { Strings } from '../texts/Strings'
import type { DialogConfigGeraisState } from './DialogConfigGeraisState'
import { TileInterruptor } from './TileInterruptor'

export function PageLoopsMetronomoAutoBassConfigGeraisWidget({ dialog }: { dialog: DialogConfigGeraisState }) {
  // Kept for as long as the page is mounted; false is its default.
  const [prefLembrarBpm] = useState(() => new Preference('KEY_LOOPS_LEMBRAR_BPM_DIFERENTES_CAT', false))
  return (
    <>
      <TileInterruptor
        pref={dialog.servicos.prefMetronomoSegueLoop}
        tit={Strings.tempoSubdivMetSegueLoopConfig}
        desc={Strings.tempoSubdivMetSegueLoopDescConfig}
        icone="metronome"
      />
      <TileInterruptor
        pref={prefLembrarBpm}
        tit={Strings.lembrarBpmCatLoopConfig}
        desc={Strings.lembrarBpmCatLoopDescConfig}
        icone="numbered-list"
      />
    </>
  )
}
