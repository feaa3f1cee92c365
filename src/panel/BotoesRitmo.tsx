import { computed, type ReadonlySignal } from '@preact/signals'
import { useMemo } from 'preact/hooks'
import { Strings } from '../texts/Strings'
import { BtnPCComLedWidget } from './BtnPCComLed'
import type { PainelCentral2State } from './PainelCentral2State'
import type { TipoEstadoLedBtn } from './TipoEstadoLedBtn'

/** Bright on odd beats, dimmed on even ones. */
const CORES_BATIDA = { LIGADO_MEIA_VOLTAGEM: 0x6469f0ae } as const

/** Starts and stops the rhythm; its light beats with it. */
export function BtnStartStopRitmosPianoKorvelWidget({ painel }: { painel: PainelCentral2State }) {
  const vnEstadoLed = useMemo<ReadonlySignal<TipoEstadoLedBtn>>(
    () =>
      computed(() => {
        const { ritmo } = painel.ambiente.comandos.value
        if (!ritmo?.vnIsExecutando.value) return 'DESLIGADO'
        return ritmo.vnBeat.value % 2 === 1 ? 'LIGADO' : 'LIGADO_MEIA_VOLTAGEM'
      }),
    [painel],
  )
  return (
    <BtnPCComLedWidget
      botaoPCAttrs={painel.btnStartStopRitmoPianoKorvelAttrs}
      label={Strings.btnStartStopLoop1}
      vnEstadoLed={vnEstadoLed}
      cores={CORES_BATIDA}
    />
  )
}

/** Asks for a drum fill: orange while it waits, green while it sounds. */
export function BtnViradaRitmosPianoKorvelWidget({ painel }: { painel: PainelCentral2State }) {
  const vnEstadoLed = useMemo<ReadonlySignal<TipoEstadoLedBtn>>(
    () => computed(() => painel.ambiente.comandos.value.ritmo?.vnEstadoVirada.value ?? 'DESLIGADO'),
    [painel],
  )
  return (
    <BtnPCComLedWidget
      botaoPCAttrs={painel.btnViradaRitmoPianoKorvelAttrs}
      label={Strings.labelViradaFill.toUpperCase()}
      vnEstadoLed={vnEstadoLed}
    />
  )
}
