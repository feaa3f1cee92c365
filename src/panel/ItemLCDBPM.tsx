/*
 * Shows the tempo and leaves pointer and key handling to a number picker state that outlives the
 * single drawing. While the value moves, only the observable tempo is written; audio.setBpm is
 * called once the movement has ended.
 */
import { corParaCss } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import { NumberPickerVKWidgetState } from '../ui/NumberPickerVK'
import { useEstado } from '../ui/useEstado'
import type { PainelCentral2State } from './PainelCentral2State'

/**
 * These limits bind the picker and are also announced to screen readers, so both stay in step.
 */
const BPM_MIN = 40
const BPM_MAX = 240

interface Propriedades {
  painel: PainelCentral2State
  largura: number
  altura: number
  corCentro: Cor
  corTopo: Cor
}

/** The tempo in the display: tap, hold or drag it. Everything that plays follows at once, and is reloaded when the finger has gone. */
export function ItemLCDBPMWidget({ painel, largura, altura, corCentro, corTopo }: Propriedades) {
  const { audio } = painel.ambiente
  const value = audio.vnBpm.value
  const props = {
    value,
    min: BPM_MIN,
    max: BPM_MAX,
    width: largura,
    height: altura,
    pixelsPorUnidade: 3,
    isDelayMode: true,
    onChanged: (bpm: number) => {
      audio.vnBpm.value = bpm
    },
    // Takes the last value written by onChanged. If applying it fails, the error is logged and the
    // display keeps showing the chosen tempo.
    onFimMovimento: () => {
      audio.setBpm(audio.vnBpm.peek()).catch(erro => console.error('The tempo could not be applied', erro))
    },
  }
  const state = useEstado(() => new NumberPickerVKWidgetState(props), painel.kNumberPicker_BPM_DisplayLCD)
  // The props are new on every drawing while the state is made once. Without this assignment the
  // picker would go on working with the value, size and callbacks of its first drawing.
  state.widget = props
  return (
    <div
      ref={e => {
        // Preact calls the ref with null when the element goes away, which clears the reference
        // too.
        state.elemento = e
      }}
      class="lcd__item lcd__bpm kit-toque"
      style={{ color: corParaCss(corCentro) }}
      role="spinbutton"
      tabIndex={0}
      aria-label="BPM"
      aria-valuenow={value}
      aria-valuemin={BPM_MIN}
      aria-valuemax={BPM_MAX}
      onPointerDown={state.onPointerDown}
      onKeyDown={state.onKeyDown}
      onContextMenu={e => e.preventDefault()}
    >
      <span class="lcd__topo" style={{ color: corParaCss(corTopo) }}>
        TEMPO
      </span>
      <span class="lcd__numero">
        <i class="lcd__menos" />
        <span>{value}</span>
        <i class="lcd__mais" />
      </span>
      <span class="lcd__unidade">BPM</span>
    </div>
  )
}
