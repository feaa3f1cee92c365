/*
 * Adds a tempo label to the shared button while the metronome's mark is lit, which
 * btnMetronomoAttrs ties to the running metronome. The label reads vnBpm only then, so tempo
 * changes don't render an idle button again. Mark and swing come from the attrs alone.
 */
import { useContext } from 'preact/hooks'
import { corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import { BotaoPCWidget } from './BotaoPC'
import type { PainelCentral2State } from './PainelCentral2State'
import { PintorPainelContext } from './PintorPainelContext'

/** The metronome's button: its pendulum swings while it runs, and the tempo stands below. */
export function BotaoPCMetronomo2Widget({ painel, isSomenteFace }: { painel: PainelCentral2State; isSomenteFace?: boolean }) {
  const { btnMetronomoAttrs: attrs, ambiente } = painel
  const { corMarca } = useContext(PintorPainelContext).value
  return (
    <BotaoPCWidget botaoPCAttrs={attrs} isSomenteFace={isSomenteFace ?? false}>
      {attrs.vnIsMarcaOn.value && (
        <span class="botao-pc__label botao-pc__label--base" style={{ color: corParaCss(corMarca), fontSize: isTela7Mais() ? 9 : 7 }}>
          <small>BPM </small>
          {ambiente.audio.vnBpm.value}
        </span>
      )}
    </BotaoPCWidget>
  )
}
