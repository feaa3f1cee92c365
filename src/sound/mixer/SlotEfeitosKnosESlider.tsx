/*
 * Builds one mixer strip out of optional parts, all working on a single
 * SlotEfeitosKnosESliderState. Fader and pan knob report to that state, which combines volume and
 * pan, tells the owner through the props and sends side levels back to the fader's bars. The
 * switch sets the active signal, and its colour runs through title, preset tiles and effect knobs.
 * Presets bypass the state and call their own holder.
 */
import './SlotEfeitosKnosESlider.css'
import { useLayoutEffect } from 'preact/hooks'
import { corParaCss } from '../../foundation/cores'
import { isTela7Mais } from '../../foundation/dispositivo'
import { Strings } from '../../texts/Strings'
import type { ChaveEstado } from '../../ui/ChaveEstado'
import { COR_CLARA, COR_SECUNDARIA, type Cor, textoCss } from '../../ui/estilos'
import { SwitchDialogStyleWidget } from '../../ui/SwitchDialogStyle'
import { TextoEstilizadoHolder } from '../../ui/TextoEstilizadoHolder'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { useEstado } from '../../ui/useEstado'
import { KnobRotativoWidget } from './KnobRotativo'
import { SliderVolumeMixer } from './SliderVolumeMixer'
import { type OpcoesSlotEfeitos, SlotEfeitosKnosESliderState } from './SlotEfeitosKnosESliderState'
import { TileEscolherPresetsWidget } from './TileEscolherPresets'

export interface SlotEfeitosProps extends OpcoesSlotEfeitos {
  /**
   * Through this key an owner can reach the state, for instance to call setVolumePan from outside.
   */
  chave?: ChaveEstado<SlotEfeitosKnosESliderState> | null
}

interface Parte {
  state: SlotEfeitosKnosESliderState
  /** Tells whether the strip is on. */
  cor: Cor
}

/** One strip of the mixer: title and switch, fader, pan, presets and effect knobs, whichever of them it has. */
export function SlotEfeitosKnosESliderWidget(props: SlotEfeitosProps) {
  const state = useEstado(() => new SlotEfeitosKnosESliderState(props), props.chave)
  // Listeners made in the state's constructor look up their callbacks in widget when they fire, so
  // this line keeps them on the present props. Values such as volumeInicial or the knob ranges are
  // read only in the constructor; later changes to them have no effect on a living state.
  state.widget = props
  // Waits for the layout phase because initState reaches the fader through kSliderVolume, which
  // has a state only once the fader is rendered. Before that the call would do nothing and the
  // bars would stay full.
  useLayoutEffect(() => state.initState(), [state])
  // A strip without a switch counts as on, since the state takes true when isAtivoInicial is
  // absent.
  const cor = state.vnIsAtivo.value ? COR_CLARA : COR_SECUNDARIA
  // The switch lives inside the title, so a strip with neither kind of title has no switch either,
  // even when isAtivoInicial is given.
  const titulo = (props.titulo || props.tituloEstilizado) && <Titulo state={state} cor={cor} />
  return (
    <div class="slot" style={{ width: props.largura }}>
      {props.isTituloEmCima && titulo}
      {props.exibirSlider && <Fader state={state} />}
      {!props.isTituloEmCima && titulo}
      {props.exibirKnobPan && <Pan state={state} />}
      {props.lKnobs && <Knobs state={state} cor={cor} />}
    </div>
  )
}

/** What a screen reader calls the strip. */
const nome = ({ titulo, tituloEstilizado }: OpcoesSlotEfeitos) =>
  titulo ??
  (tituloEstilizado ?? [])
    .map(t => t.texto)
    .join('')
    .replace('\n', ' ')

/**
 * The styled title wins on the screen, while nome prefers the plain one for screen readers. With
 * both given, the two may differ.
 */
function Titulo({ state, cor }: Parte) {
  const { widget } = state
  const { titulo, tituloEstilizado, tamFonteTitulo, isAtivoInicial, espacoAntesSwitch = 6 } = widget
  const estilo = { color: widget.corTitulo ?? cor, fontSize: tamFonteTitulo, fontWeight: 600 }
  // Tests the type and not the truth: false still asks for a switch, one that starts off.
  const comSwitch = typeof isAtivoInicial === 'boolean'
  return (
    <div class={`slot__titulo${comSwitch ? ' slot__titulo--switch' : ''}`} style={{ gap: espacoAntesSwitch }}>
      {tituloEstilizado ? (
        TextoEstilizadoHolder.buildRichText(tituloEstilizado, estilo, { textAlign: 'center', overflow: 'visible' })
      ) : (
        <span style={textoCss(estilo)}>{titulo}</span>
      )}
      {comSwitch && (
        <span class="slot__switch">
          <SwitchDialogStyleWidget initialValue={state.vnIsAtivo.value} onChanged={state.onSwitch} rotulo={nome(widget)} />
        </span>
      )}
    </div>
  )
}

function Fader({ state }: { state: SlotEfeitosKnosESliderState }) {
  const { widget } = state
  // The fallback range must match the one in the state's niveis. The levels are worked out in that
  // range and the fader turns them back into fractions with valorMin and valorMax.
  const { isModoCentro = false, volMinMax: [valorMin, valorMax] = [0, 1] } = widget
  return (
    <SliderVolumeMixer
      chave={state.kSliderVolume}
      valorInicial={state.volume}
      valorMin={valorMin}
      valorMax={valorMax}
      numMarcas={isModoCentro ? 7 : widget.exibirKnobPan ? 6 : 8}
      larguraMarcas={widget.larguraMarcasSlider}
      isModoCentro={isModoCentro}
      largura={70}
      isBarrasCheiasAoIniciar
      limiarAlerta={widget.limiarAlerta}
      sizeThumb={widget.sizeThumb ?? (isModoCentro ? { width: 20, height: 16 } : { width: 40, height: 20 })}
      onChanged={state.onVolume}
      rotulo={nome(widget)}
    />
  )
}

/**
 * The knob runs from 0 to 99 with its centre at 49.5, and the state converts to −1…1. It snaps
 * within 4.95 of the centre: a pan of 0.08 becomes 53.46, lands on 49.5 and is reported as 0.
 */
function Pan({ state }: { state: SlotEfeitosKnosESliderState }) {
  const { widget } = state
  return (
    <div class={`slot__pan${widget.exibirLetrasEsqDir ? ' slot__pan--letras' : ''}`}>
      <span class="slot__rotulo-pan">{Strings.labelBalanco3Letras.toUpperCase()}</span>
      <KnobRotativoWidget
        controller={state.controllerPan}
        corPonteiro={0xffdedede}
        rotulo={`${nome(widget)}: ${Strings.labelBalanco3Letras}`}
      />
      {widget.exibirLetrasEsqDir && (
        <span class="slot__letras" style={{ fontSize: isTela7Mais() ? 12 : 11 }}>
          <i>{Strings.labelEsq1Letra}</i>
          <i>{Strings.labelDir1Letra}</i>
        </span>
      )}
    </div>
  )
}

/**
 * Drawn only when lKnobs is given, so a strip with presets but no knobs has to pass an empty list.
 */
function Knobs({ state, cor }: Parte) {
  const { widget } = state
  return (
    <div class="slot__knobs" style={{ color: corParaCss(cor) }}>
      {widget.lPresetHolders?.map((holder, i) => (
        <div key={i} class="slot__bloco">
          <span>{Strings.labelPresetsAbreviado}</span>
          <TileEscolherPresetsWidget
            presetHolder={holder}
            idxInicial={holder.idxInicial}
            ladoDialog={TipoLadoDialog.CIMA}
            larguraTile={widget.larguraTilePresets ?? -1}
            sizeDialog={widget.sizeDialogPresets}
            corTexto={cor}
            fecharAoEscolher
          />
        </div>
      ))}
      {widget.lKnobs?.map((holder, i) => {
        // Controllers are paired with knobs by position and made once with the state. A knob added
        // later finds none and is skipped, and reordering the list would join a name to another
        // knob's value.
        const controller = state.lKnobsControllers[i]
        return (
          controller && (
            <div key={holder.nome} class="slot__bloco">
              <span>{holder.nome}</span>
              <KnobRotativoWidget controller={controller} corPonteiro={cor} rotulo={`${nome(widget)}: ${holder.nome}`} />
            </div>
          )
        )
      })}
    </div>
  )
}
