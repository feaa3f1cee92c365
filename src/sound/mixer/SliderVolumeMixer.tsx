/*
 * Draws a vertical fader and leaves its behaviour to SliderVolumeMixerState. Pointer, key and blur
 * events go to the state's arrasto, which moves the state's signals; reading those signals here
 * brings cap and bars up to date. In centre mode one bar grows out from the middle and follows the
 * cap, otherwise two bars show the levels that onChanged answered with.
 */
import './SliderVolumeMixer.css'
import { useLayoutEffect } from 'preact/hooks'
import type { ChaveEstado } from '../../ui/ChaveEstado'
import { useEstado } from '../../ui/useEstado'
import { type OpcoesSliderVolumeMixer, SliderVolumeMixerState } from './SliderVolumeMixerState'

export interface SliderVolumeMixerProps extends OpcoesSliderVolumeMixer {
  chave?: ChaveEstado<SliderVolumeMixerState> | null
}

/** A vertical fader: a slot between two rows of marks, levels shining in it, and a metal cap. */
export function SliderVolumeMixer(props: SliderVolumeMixerProps) {
  const state = useEstado(() => new SliderVolumeMixerState(props), props.chave)
  // The state reads range, marks and onChanged from widget at the moment of use, so the new props
  // must be stored before anything below converts a value.
  state.widget = props
  const { arrasto } = state
  // Nothing happens on mount; the returned cleanup disposes the drag when the fader goes away.
  useLayoutEffect(() => () => arrasto.dispose(), [arrasto])
  const { isModoCentro, largura, sizeThumb, usarSnapping, valorMin, valorMax } = props
  const porc = state.vnPorcThumb.value
  const classe = `fader${isModoCentro ? ' fader--centro' : ''}${usarSnapping ? ' fader--degraus' : ''}`
  return (
    <div
      ref={e => {
        // A drag measures clientHeight here as it begins. Without an element the height counts as
        // 0 and the cap keeps its value.
        state.elemento = e
      }}
      class={classe}
      style={{ width: largura, '--alt-capa': `${sizeThumb.height}px` }}
      role="slider"
      tabIndex={0}
      aria-orientation="vertical"
      aria-label={props.rotulo}
      aria-valuemin={valorMin}
      aria-valuemax={valorMax}
      aria-valuenow={Math.round(state.converterParaEspacoDoUsuario(porc) * 100) / 100}
      onPointerDown={arrasto.onPointerDown}
      onKeyDown={arrasto.onKeyDown}
      onKeyUp={arrasto.onKeyUp}
      onBlur={arrasto.onBlur}
    >
      <Marcas {...props} />
      <div class="fader__trilho">{isModoCentro ? <BarraCentro porc={porc} /> : <Barras state={state} />}</div>
      <Marcas {...props} />
      <span
        class={`fader__capa${state.isEmAlerta ? ' fader__capa--alerta' : ''}`}
        style={{ width: sizeThumb.width, height: sizeThumb.height, top: `calc((100% - ${sizeThumb.height}px) * ${1 - porc})` }}
      />
    </div>
  )
}

function Marcas({ numMarcas, larguraMarcas, isModoCentro }: OpcoesSliderVolumeMixer) {
  const lado = isModoCentro ? 0 : typeof larguraMarcas === 'number' ? 2 : 5
  return (
    <div class="fader__marcas" style={{ padding: `0 ${lado}px` }}>
      {Array.from({ length: numMarcas }, (_, i) => (
        <i key={i} style={{ width: larguraMarcas ?? undefined }} />
      ))}
    </div>
  )
}

function Barras({ state }: { state: SliderVolumeMixerState }) {
  return (
    <>
      <i class="fader__nivel" style={{ clipPath: recorte(1 - state.vnPorcBarraEsq.value, 0) }} />
      <i class="fader__nivel" style={{ clipPath: recorte(1 - state.vnPorcBarraDir.value, 0) }} />
    </>
  )
}

/** Green above the middle, red below it, nothing on it. */
function BarraCentro({ porc }: { porc: number }) {
  // Exactly 0.5 takes the lower branch, where both cuts are half and no bar is left.
  const isAcima = porc > 0.5
  return (
    <i
      class={`fader__nivel fader__nivel--${isAcima ? 'ganho' : 'corte'}`}
      style={{ clipPath: isAcima ? recorte(1 - porc, 0.5) : recorte(0.5, porc) }}
    />
  )
}

/**
 * Takes the fractions to cut from top and bottom. In centre mode 0.75 gives 0.25 and 0.5, so the
 * band from the middle up to three quarters shows.
 */
const recorte = (emCima: number, emBaixo: number) => `inset(${emCima * 100}% 0 ${emBaixo * 100}%)`
