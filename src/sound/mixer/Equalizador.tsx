/*
 * Draws the equaliser as a decibel scale, one fader for each band and a curve through their gains.
 * A finger's move on a fader goes to the state's onBanda, which replaces the gains signal; the
 * curve reads that signal and is drawn again from it.
 */
import './Equalizador.css'
import { removeDecimalZeroFormat } from '../../foundation/textos'
import type { ChaveEstado } from '../../ui/ChaveEstado'
import { useEstado } from '../../ui/useEstado'
import { curvaPelosPontos } from './curvaPelosPontos'
import { BANDAS_EQUALIZADOR, EqualizadorState, type OpcoesEqualizador } from './EqualizadorState'
import { SlotEfeitosKnosESliderWidget } from './SlotEfeitosKnosESlider'

const SIZE_CAPA = { width: 20, height: 16 }

/** Five faders over the curve that they draw. */
export function EqualizadorWidget(props: OpcoesEqualizador & { chave: ChaveEstado<EqualizadorState> }) {
  // The state picks its effect record in its constructor, whereas the props are refreshed at each
  // render. A different soundPlayer therefore needs a remount, which the parent can force with a
  // new key.
  const state = useEstado(() => new EqualizadorState(props), props.chave)
  state.widget = props
  return (
    <div class="equalizador">
      <div class="equalizador__escala">
        {['+12 dB', '0 dB', '-12 dB'].map(db => (
          <span key={db}>{db}</span>
        ))}
      </div>
      <div class="equalizador__bandas">
        {BANDAS_EQUALIZADOR.map((hz, i) => (
          <SlotEfeitosKnosESliderWidget
            key={hz}
            chave={state.lKeysSliderBands[i]}
            titulo={nomeBanda(hz)}
            tamFonteTitulo={9}
            corTitulo={0xffb4b4b4}
            isTituloEmCima={false}
            largura={80}
            exibirSlider
            isModoCentro
            sizeThumb={SIZE_CAPA}
            volumeInicial={EqualizadorState.gainDBToPorc(state.lGainsAtuais[i] ?? 0)}
            onAlterarVolumePan={(fase, valor, _pan, isPan) => {
              // Moves by code arrive through the pan knob, which a band doesn't show.
              if (!isPan) state.onBanda(i, fase, valor)
            }}
          />
        ))}
        <Curva state={state} />
      </div>
    </div>
  )
}

/**
 * 910 stays "910 Hz", while 3600 is divided down to "3.6 kHz".
 */
function nomeBanda(hz: number): string {
  return hz > 999 ? `${removeDecimalZeroFormat(1, hz / 1000)} kHz` : `${hz} Hz`
}

/** One unit wide for each band, one high for the whole range. */
function Curva({ state }: { state: EqualizadorState }) {
  // SVG heights grow downwards, so the share is turned round: +12 dB lies at 0, 0 dB at 0.5 and
  // -12 dB at 1. The filled area closes along 0.5, the line of no change.
  const alturas = state.lGainsAtuais.map(db => 1 - EqualizadorState.gainDBToPorc(db))
  const linha = curvaPelosPontos(alturas)
  return (
    <svg class="equalizador__curva" viewBox={`0 0 ${alturas.length} 1`} preserveAspectRatio="none" aria-hidden="true">
      <path class="equalizador__area" d={`${linha}V0.5H0Z`} />
      <path class="equalizador__linha" d={linha} />
    </svg>
  )
}
