import { signal } from '@preact/signals'
import { calcVolComPan } from '../../foundation/medidas'
import { ChaveEstado } from '../../ui/ChaveEstado'
import type { TextoEstilizadoHolder } from '../../ui/TextoEstilizadoHolder'
import type { Fase } from './Fase'
import { KnobController } from './KnobController'
import type { KnobHolder } from './KnobHolder'
import type { PresetHolder } from './PresetHolder'
import type { NiveisBarras, SliderVolumeMixerState } from './SliderVolumeMixerState'

export interface OpcoesSlotEfeitos {
  titulo?: string | null
  /** Shown instead of the plain title. */
  tituloEstilizado?: readonly TextoEstilizadoHolder[] | null
  tamFonteTitulo: number
  /** Absent: the title shows whether the strip is on. */
  corTitulo?: number | null
  isTituloEmCima: boolean
  largura: number
  exibirSlider: boolean
  volumeInicial?: number
  /** −1 is left, 1 is right. */
  panInicial?: number
  volMinMax?: readonly [min: number, max: number]
  isModoCentro?: boolean
  larguraMarcasSlider?: number | null
  sizeThumb?: { readonly width: number; readonly height: number } | null
  limiarAlerta?: number | null
  exibirKnobPan?: boolean
  exibirLetrasEsqDir?: boolean
  /** `isPan` is false for moves of the fader alone. */
  onAlterarVolumePan?: ((fase: Fase, volume: number, pan: number, isPan: boolean) => void) | null
  /** Given: the strip has a switch. */
  isAtivoInicial?: boolean | null
  espacoAntesSwitch?: number
  onAlterarAtivo?: ((isAtivo: boolean) => void) | null
  lKnobs?: readonly KnobHolder[] | null
  lPresetHolders?: readonly PresetHolder[] | null
  larguraTilePresets?: number
  sizeDialogPresets?: { readonly width: number; readonly height: number }
}

const MAX_KNOB_PAN = 99
const CENTRO_KNOB_PAN = MAX_KNOB_PAN / 2
const panToKnobValue = (pan: number) => ((pan + 1) / 2) * MAX_KNOB_PAN

/** What one strip shows. Its owner holds the real settings and hears every change. */
export class SlotEfeitosKnosESliderState {
  readonly kSliderVolume = new ChaveEstado<SliderVolumeMixerState>('kSliderVolume')
  readonly controllerPan: KnobController
  readonly lKnobsControllers: readonly KnobController[]
  readonly vnIsAtivo
  volume: number
  pan: number

  constructor(public widget: OpcoesSlotEfeitos) {
    this.volume = widget.volumeInicial ?? 1
    this.pan = widget.panInicial ?? 0
    this.vnIsAtivo = signal(widget.isAtivoInicial ?? true)
    this.controllerPan = new KnobController({
      valor: panToKnobValue(this.pan),
      min: 0,
      max: MAX_KNOB_PAN,
      snapCentro: { centro: CENTRO_KNOB_PAN, alcance: MAX_KNOB_PAN / 20 },
    })
    this.controllerPan.addListener((fase, valor) => this.onPan(fase, valor))
    this.lKnobsControllers = (widget.lKnobs ?? []).map(({ valorInicial, minMax: [min, max] }, i) => {
      const controller = new KnobController({ valor: valorInicial, min, max })
      controller.addListener((fase, valor) => this.widget.lKnobs?.[i]?.onChanged(fase, valor))
      return controller
    })
  }

  /** The view stands: its bars show what is set. Nobody is told, because nothing has changed. */
  initState(): void {
    this.kSliderVolume.currentState?.setPorcSizeBars(this.niveis)
  }

  /** Moves fader and knob; the owner hears of it once, without a phase. */
  setVolumePan(volume: number | null, { pan = null }: { pan?: number | null } = {}): void {
    if (volume !== null) this.volume = volume
    this.kSliderVolume.currentState?.setVolume(this.volume)
    this.controllerPan.setValor(panToKnobValue(pan ?? this.pan))
  }

  private onPan(fase: Fase, valorKnob: number): void {
    this.pan = (valorKnob / MAX_KNOB_PAN) * 2 - 1
    this.widget.onAlterarVolumePan?.(fase, this.volume, this.pan, true)
    this.kSliderVolume.currentState?.setPorcSizeBars(this.niveis)
  }

  readonly onVolume = (fase: Fase, _porc: number, valor: number): NiveisBarras => {
    this.volume = valor
    this.widget.onAlterarVolumePan?.(fase, valor, this.pan, false)
    return this.niveis
  }

  readonly onSwitch = (isAtivo: boolean): void => {
    this.widget.onAlterarAtivo?.(isAtivo)
    this.vnIsAtivo.value = isAtivo
  }

  /** How loud each side is. */
  private get niveis(): NiveisBarras {
    const [a, b] = this.widget.volMinMax ?? [0, 1]
    const { a: esq, b: dir } = calcVolComPan(this.pan, this.volume, { volMinMax: { a, b } })
    return { esq, dir }
  }
}
