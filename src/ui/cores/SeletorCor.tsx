/*
 * Shows a `SeletorCorState` either as a palette with a slider for shades or as a wheel, depending
 * on `vnModo`. None of the components here keeps state: tiles call `escolher`, the slider calls
 * `escolherTom`, the wheel changes the HSV value, and the signals they read draw them again. As
 * the mode and the colour live in the same state object, changing between the two views loses
 * nothing.
 */
import './SeletorCor.css'
import { corParaCss } from '../../foundation/cores'
import { isTela7Mais } from '../../foundation/dispositivo'
import { Strings } from '../../texts/Strings'
import { Icone } from '../icones/Icone'
import { ListTileRadioGroupBlurredWidget } from '../ListTileRadioGroupBlurred'
import { MeuSliderWidget } from '../MeuSlider'
import { useToque } from '../toque'
import { RodaCores } from './RodaCores'
import type { ModoSeletorCor, SeletorCorState } from './SeletorCorState'
import { PALETA_BASICA } from './tons'

/**
 * Sets the order of the buttons. The highlighted one is found by its index in this same array, so
 * both always agree.
 */
const MODOS: readonly ModoSeletorCor[] = ['BASICO', 'AVANCADO']

export interface SeletorCorProps {
  state: SeletorCorState
  /** Side of one tile of the palette. */
  lado: number
  diametroRoda: number
}

/** A palette with a strip of shades, or a wheel with every colour there is. */
export function SeletorCorWidget({ state, lado, diametroRoda }: SeletorCorProps) {
  const isTablet = isTela7Mais()
  const modo = state.vnModo.value
  return (
    <div class="seletor-cor">
      <ListTileRadioGroupBlurredWidget
        btns={MODOS.map(m => ({
          tit: m === 'BASICO' ? Strings.basico : Strings.avancado,
          onTap: () => {
            // Changes the view only. No colour is reported, because none was chosen.
            state.vnModo.value = m
          },
        }))}
        idxAtual={MODOS.indexOf(modo)}
        larguraBtns={isTablet ? 120 : 100}
        alturaBtns={isTablet ? 34 : 28}
        height={-1}
        marginTitToGroupBtns={0}
        btnsAlinhadosCentro
      />
      {modo === 'BASICO' ? (
        <>
          <div class="seletor-cor__paleta" style={{ '--lado': `${lado}px` }}>
            {PALETA_BASICA.map(cor => (
              <Amostra key={cor} cor={cor} state={state} />
            ))}
          </div>
          <Tons state={state} />
        </>
      ) : (
        <RodaCores state={state} diametro={diametroRoda} anel={isTablet ? 14 : 12} />
      )}
    </div>
  )
}

function Amostra({ cor, state }: { cor: number; state: SeletorCorState }) {
  // Compared with the base colour, not with the shade: a tile stays ticked while the slider moves
  // through its shades. A colour from the wheel ticks a tile only when it equals that tile's
  // colour exactly.
  const escolhida = state.vnBase.value === cor
  const toque = useToque({ onTap: () => state.escolher(cor) })
  const css = corParaCss(cor)
  // The tick is white on every tile but the pure white one, where it would not be seen and is dark
  // instead.
  return (
    <button
      type="button"
      class="seletor-cor__amostra"
      style={{ backgroundColor: css }}
      aria-label={css.slice(0, 7)}
      aria-pressed={escolhida}
      {...toque}
    >
      {escolhida && <Icone nome="check" tamanho={18} cor={cor === 0xffffffff ? 0xff191e23 : 0xffffffff} contorno={null} />}
    </button>
  )
}

/** From light to dark. */
function Tons({ state }: { state: SeletorCorState }) {
  // Derived from the base colour's signal, so another tile brings another strip. The slider's
  // value is an index into this array: ten shades give the positions 0 to 9. Its track colours are
  // 0, which has no alpha, so that the track doesn't cover the strip.
  const { tons } = state
  return (
    <div class="seletor-cor__tons">
      <span>{Strings.labelSelecioneOTomDialogColorPicker}</span>
      <div class="seletor-cor__faixa" style={{ '--tons': tons.map(corParaCss).join(', ') }}>
        <MeuSliderWidget
          value={state.vnTom.value}
          min={0}
          max={tons.length - 1}
          divisions={tons.length - 1}
          corTrackActive={0}
          corTrackInactive={0}
          corThumb={0xffffffff}
          onChanged={tom => state.escolherTom(tom)}
          rotulo={Strings.labelSelecioneOTomDialogColorPicker}
        />
      </div>
    </div>
  )
}
