/*
 * Shows a number between two arrows and turns pointer and key input into steps of one.
 * `onPointerDown` decides whether a press is a tap, a drag or a held press and calls the matching
 * methods of the state, which all step through `setValue`. The state never stores the number: it
 * reports a new one to the owner and reads it back from `widget`, which each render replaces with
 * the latest props. The end of a gesture is told separately from the steps, at once or through a
 * timer that later ends restart.
 */
import './NumberPickerVK.css'
import './kit.css'
import { vibrarPulsar } from '../foundation/vibracao'
import type { Ancora } from './Ancora'
import type { ChaveEstado } from './ChaveEstado'
import { type Alinhamento, type Cor, type EstiloTexto, textoCss } from './estilos'
import { Icone } from './icones/Icone'
import { ondular } from './tinta'
import { ESPERA_TOQUE_LONGO, reivindicarPressao, seguirPonteiro } from './toque'
import { useEstado } from './useEstado'

export interface NumberPickerVKProps {
  chave?: ChaveEstado<NumberPickerVKWidgetState> | null
  /** The picker shows its owner's number and only reports new ones. */
  value: number
  min: number
  max: number
  width: number
  height: number
  onChanged: (valor: number) => void
  /** A drag, a tap or a held press has ended. */
  onFimMovimento: () => void
  /** Pixels of sideways movement for each unit. */
  pixelsPorUnidade: number
  color?: Cor | null
  /** The end of a burst of taps is told once, half a second after the last. */
  isDelayMode?: boolean
  isBPM?: boolean
  /**
   * Counts only together with `isBPM`; absent means true.
   */
  exibirLabelTempo?: boolean
  fontFamily?: string | null
  fontSizeNumero?: number | null
  fontSizeLabel?: number | null
  corLabel?: Cor | null
  fontWeightLabel?: number | null
  bottomLabel?: number | null
  alignmentNumero?: Alinhamento | null
  textStyleLabelTempo?: EstiloTexto | null
  sizeArrows?: number | null
  /** Place of the left arrow in its half; the right one mirrors it. */
  alignmentArrows?: Alinhamento | null
  /**
   * Only an explicit false turns dragging off, and the same holds for held presses below.
   */
  isDragHabilitado?: boolean
  isLongPressHabilitado?: boolean
  /** In place of "BPM". */
  customLabel?: string | null
  /**
   * Only false moves the custom label to the number's default place; null or absent leaves it at
   * the bottom.
   */
  isCustomLabelEsticado?: boolean | null
  /**
   * A null result falls back to the plain number.
   */
  onGerarTxtValue?: ((valor: number) => string | null) | null
  /**
   * A style from here replaces the computed one as a whole, so `color`, `fontFamily` and
   * `fontSizeNumero` no longer reach the number.
   */
  onGerarTxtStyleByValue?: ((valor: number) => EstiloTexto | null) | null
  rotulo?: string | null
}

const MS_INCREMENTO = 90
const MS_FIM_ATRASADO = 500
/** From here on a held press is a drag. */
const LIMITE_TOQUE_LONGO = 30
/**
 * Screen pixels in any direction; up to this distance a press still counts as a tap.
 */
const LIMITE_DRAG = 3

/** Turns movement, taps and held presses into steps. */
export class NumberPickerVKWidgetState implements Ancora {
  elemento: HTMLElement | null = null
  /** The owner sets it while another gesture of the screen must win: drags and held presses then do nothing. */
  isGestoBloqueado = false
  /**
   * Sideways pixels not yet turned into a step; negative is to the left.
   */
  private dragAcumulado = 0
  /**
   * True from the start of a drag until its end is told, also when the drag grew out of a held
   * press.
   */
  private isMovendo = false
  private xUltimo = 0
  private xInicio = 0
  private timerFim: ReturnType<typeof setTimeout> | undefined
  private timerIncremento: ReturnType<typeof setInterval> | undefined

  constructor(public widget: NumberPickerVKProps) {}

  /** One step up or down, within the range. */
  setValue(direcao: 1 | -1): void {
    const { value, min, max, onChanged } = this.widget
    const novo = Math.min(max, Math.max(min, value + direcao))
    // At the edge of the range nothing is reported: with 240 and a maximum of 240 a step up gives
    // 240 again.
    if (novo !== value) onChanged(novo)
  }

  onDragStart(): void {
    if (!this.isGestoBloqueado) this.isMovendo = true
  }

  onDragUpdate(dx: number): void {
    this.pararTimerIncremento()
    this.handleOnMove(dx)
  }

  onDragEnd(): void {
    this.onEndMovimento(true)
  }

  handleOnMove(dx: number): void {
    if (!this.isMovendo || this.isGestoBloqueado) return
    this.dragAcumulado += dx
    const passo = this.widget.pixelsPorUnidade
    // Exactly one unit's worth of pixels isn't enough, and one call takes one step at most; the
    // rest waits for the next call. With 50 pixels for each unit, a single move of 120 steps once
    // and leaves 70.
    if (Math.abs(this.dragAcumulado) <= passo) return
    const sobe = this.dragAcumulado >= 0
    this.dragAcumulado += sobe ? -passo : passo
    this.setValue(sobe ? 1 : -1)
  }

  /** A finger rests at this place, in pixels from the picker's left edge. */
  onLongPressStart(x: number): void {
    if (this.isGestoBloqueado) return
    // `xInicio` stays put to measure how far the finger strays, while `xUltimo` follows it once it
    // drags.
    this.xInicio = this.xUltimo = x
    const direcao = x >= this.widget.width / 2 ? 1 : -1
    this.pararTimerIncremento()
    // The first step comes after one interval, not at once. The direction is fixed here, but each
    // tick reads the owner's current number.
    this.timerIncremento = setInterval(() => this.setValue(direcao), MS_INCREMENTO)
  }

  onLongPressMove(x: number): void {
    // Small movements leave `xUltimo` alone, so the move that crosses the limit counts the whole
    // way from the press. Once it is a drag, the limit no longer applies, even near the starting
    // place.
    if (this.isGestoBloqueado || (!this.isMovendo && Math.abs(x - this.xInicio) <= LIMITE_TOQUE_LONGO)) return
    this.isMovendo = true
    this.pararTimerIncremento()
    this.handleOnMove(x - this.xUltimo)
    this.xUltimo = x
  }

  onLongPressEnd(): void {
    // Must be read before the timer is cleared. A running timer means that the press was still
    // stepping; without one it either became a drag or never started because of the lock.
    const segurava = this.timerIncremento !== undefined
    this.pararTimerIncremento()
    if (segurava && !this.isMovendo) this.lancarOnFimMovimento()
    else this.onEndMovimento(false)
  }

  onTapSeta(direcao: 1 | -1): void {
    this.setValue(direcao)
    this.lancarOnFimMovimento()
  }

  pararTimerIncremento(): void {
    clearInterval(this.timerIncremento)
    this.timerIncremento = undefined
  }

  /**
   * Tells the end only if a drag was under way and drops the leftover pixels, so the next drag
   * starts from zero.
   */
  private onEndMovimento(ignorarDelay: boolean): void {
    if (this.isMovendo) this.lancarOnFimMovimento({ ignorarDelay })
    this.isMovendo = false
    this.dragAcumulado = 0
  }

  private lancarOnFimMovimento({ ignorarDelay = false }: { ignorarDelay?: boolean } = {}): void {
    if (!this.widget.isDelayMode) {
      this.widget.onFimMovimento()
      return
    }
    // A new end replaces the one still waiting: a burst of taps is told once, and a drag soon
    // after a tap takes over the tap's pending end. With `ignorarDelay` the call still goes
    // through a timer, so it comes after the current event.
    clearTimeout(this.timerFim)
    this.timerFim = setTimeout(() => this.widget.onFimMovimento(), ignorarDelay ? 0 : MS_FIM_ATRASADO)
  }

  /** Ends a drag that is under way. */
  cancelarGesto(): void {
    // Clearing `isMovendo` here keeps a later `onDragEnd` of the same gesture from telling the end
    // twice.
    if (this.isMovendo) this.lancarOnFimMovimento({ ignorarDelay: true })
    this.isMovendo = false
  }

  readonly onPointerDown = (e: PointerEvent): void => {
    // The mouse button is checked first, so that a press with another button claims nothing.
    if ((e.pointerType === 'mouse' && e.button !== 0) || !reivindicarPressao(e)) return
    const { widget } = this
    const caixa = e.currentTarget as HTMLElement
    const r = caixa.getBoundingClientRect()
    // Converts a screen position into the picker's own pixels, which differ when the picker is
    // shown scaled. With a width of 90 drawn 180 wide, 60 pixels from the left edge become 30. The
    // 1 avoids a division by zero.
    const noPicker = (x: number) => ((x - r.left) * widget.width) / (r.width || 1)
    const direcao = noPicker(e.clientX) >= widget.width / 2 ? 1 : -1
    const onda = ondular(caixa.querySelector(direcao === 1 ? '.seletor-numero__metade--dir' : '.seletor-numero__metade--esq'), e)
    // Leaves `tap` at most once: whichever comes first, movement or the clock, settles the kind of
    // the press.
    let gesto: 'tap' | 'drag' | 'longo' = 'tap'
    const relogio =
      widget.isLongPressHabilitado === false
        ? undefined
        : setTimeout(() => {
            gesto = 'longo'
            this.onLongPressStart(noPicker(e.clientX))
            if (!this.isGestoBloqueado) vibrarPulsar()
          }, ESPERA_TOQUE_LONGO)
    let x = e.clientX
    // A cancelled press counts no tap, but a drag or held press that has begun still gets its end.
    const terminar = (contaTap: boolean) => {
      clearTimeout(relogio)
      onda.soltar()
      if (gesto === 'drag') this.onDragEnd()
      else if (gesto === 'longo') this.onLongPressEnd()
      else if (contaTap) this.onTapSeta(direcao)
    }
    seguirPonteiro(e.pointerId, {
      mover: m => {
        if (
          gesto === 'tap' &&
          widget.isDragHabilitado !== false &&
          Math.hypot(m.clientX - e.clientX, m.clientY - e.clientY) > LIMITE_DRAG
        ) {
          // The clock must stop here, or the drag would turn into a held press midway. Since `x`
          // moves up to this point, the pixels that revealed the drag don't count towards a step.
          clearTimeout(relogio)
          gesto = 'drag'
          x = m.clientX
          onda.soltar()
          this.onDragStart()
          return
        }
        // One event may stand for several movements of a quick finger.
        const passos = m.getCoalescedEvents?.() ?? []
        // Each movement is passed on by itself because a call gives at most one step; a drag
        // counts in screen pixels, a held press in the picker's own.
        for (const passo of passos.length ? passos : [m]) {
          if (gesto === 'drag') this.onDragUpdate(passo.clientX - x)
          else if (gesto === 'longo') this.onLongPressMove(noPicker(passo.clientX))
          x = passo.clientX
        }
      },
      soltar: () => terminar(true),
      cancelar: () => terminar(false),
    })
  }

  readonly onKeyDown = (e: KeyboardEvent): void => {
    const direcao = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 }[e.key]
    // Other keys keep their usual effect and go on to the views above.
    if (direcao !== 1 && direcao !== -1) return
    e.preventDefault()
    e.stopPropagation()
    this.onTapSeta(direcao)
  }
}

/** A number between two arrows: tap, hold or drag sideways. */
export function NumberPickerVKWidget(props: NumberPickerVKProps) {
  const state = useEstado(() => new NumberPickerVKWidgetState(props), props.chave)
  // Handlers and running timers read their number and callbacks from here; with old props a held
  // press would keep stepping from the same number.
  state.widget = props
  const { value, width, height, color, fontFamily, isBPM, onGerarTxtStyleByValue, onGerarTxtValue } = props
  const familia = fontFamily ?? undefined
  const seta = props.sizeArrows ?? Math.min(height, 36)
  const estiloLabel = {
    color: props.corLabel ?? 0xffd2d2d2,
    fontSize: props.fontSizeLabel ?? 10,
    fontWeight: props.fontWeightLabel ?? 700,
    fontFamily: familia,
    height: 1,
  }
  const estiloNumero = onGerarTxtStyleByValue?.(value) ?? {
    color: color ?? 0xffe6e6e6,
    fontSize: props.fontSizeNumero ?? 28,
    fontFamily: familia,
    height: 1.1,
  }
  const bottom = props.bottomLabel ?? 1.6
  const texto = onGerarTxtValue?.(value) ?? String(value)
  // At a width of 90 and arrows of 36, −2 puts the left arrow 4.5 pixels beyond its edge; the
  // right one gets +2 and stands as far out on its side.
  const alinhamento = props.alignmentArrows ?? { x: -2, y: 0 }
  return (
    <div
      ref={e => {
        state.elemento = e
      }}
      class="kit-toque seletor-numero"
      style={{ width, height }}
      role="spinbutton"
      tabIndex={0}
      aria-label={props.rotulo ?? (isBPM ? 'BPM' : undefined)}
      aria-valuenow={value}
      aria-valuemin={props.min}
      aria-valuemax={props.max}
      aria-valuetext={texto}
      onPointerDown={state.onPointerDown}
      onKeyDown={state.onKeyDown}
      onContextMenu={e => e.preventDefault()}
    >
      {isBPM && (props.exibirLabelTempo ?? true) && (
        <span
          class="seletor-numero__camada"
          style={{
            bottom: 'auto',
            ...textoCss(props.textStyleLabelTempo ?? { color: 0xff646464, fontSize: 9, fontWeight: 700, fontFamily: familia, height: 1 }),
          }}
        >
          TEMPO
        </span>
      )}
      {isBPM && (
        <span class="seletor-numero__camada" style={{ top: 'auto', bottom, ...textoCss(estiloLabel) }}>
          BPM
        </span>
      )}
      {props.customLabel && (
        <span
          class="seletor-numero__camada"
          style={{ ...(props.isCustomLabelEsticado === false ? posicaoNumero(null) : { bottom }), ...textoCss(estiloLabel) }}
        >
          {props.customLabel}
        </span>
      )}
      <Seta lado="dir" width={width} tamanho={seta} alinhamento={{ x: -alinhamento.x, y: alinhamento.y }} cor={color ?? 0xffb4b4b4} />
      <Seta lado="esq" width={width} tamanho={seta} alinhamento={alinhamento} cor={color ?? 0xffb4b4b4} />
      <span
        class="seletor-numero__camada seletor-numero__numero"
        style={{ ...posicaoNumero(props.alignmentNumero ?? null), ...textoCss(estiloNumero) }}
      >
        {texto}
      </span>
    </div>
  )
}

/** A little above the middle, where the eye expects the number over its label. */
function posicaoNumero(a: Alinhamento | null) {
  // The same percentage sets the place in the box and the shift by the text's own size, so −1, 0
  // and 1 mean flush at the start, centred and flush at the end. The default of −0.3 gives 35 %.
  const x = (1 + (a?.x ?? 0)) * 50
  const y = (1 + (a?.y ?? -0.3)) * 50
  return { inset: `${y}% auto auto ${x}%`, transform: `translate(${-x}%, ${-y}%)` }
}

interface SetaProps {
  lado: 'esq' | 'dir'
  width: number
  tamanho: number
  alinhamento: Alinhamento
  cor: Cor
}

/**
 * Places one arrow in its half of the picker: −1 is the left edge of the half, 0 its middle, 1 its
 * right edge.
 */
function Seta({ lado, width, tamanho, alinhamento, cor }: SetaProps) {
  // Beyond −1 … 1 the glyph's empty margin lies outside the box; the arrow itself touches the edge.
  const x = ((width / 2 - tamanho) / 2) * (1 + alinhamento.x)
  return (
    <span class={`seletor-numero__metade seletor-numero__metade--${lado}`}>
      <span style={{ position: 'absolute', left: x, top: `calc((100% - ${tamanho}px) * ${(1 + alinhamento.y) / 2})` }}>
        <Icone nome={lado === 'esq' ? 'arrow-left' : 'arrow-right'} tamanho={tamanho} cor={cor} />
      </span>
    </span>
  )
}
