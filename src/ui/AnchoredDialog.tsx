/*
 * Shows a box centred on a point, over an optional background image, shade and touch-blocking
 * layer. The owner reaches the state through `chave` and calls `exibir`, which flips the signals
 * that the view draws from and starts a timer for the end of the fade. The view stays mounted
 * while hidden, so one state serves many shows. Each render hands the state the newest props, and
 * each render on screen places the box again.
 */
import { signal } from '@preact/signals'
import type { ComponentChild, ComponentChildren } from 'preact'
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks'
import { corParaCss } from '../foundation/cores'
import { Dimens } from '../foundation/Dimens'
import type { Insets, Ponto } from '../foundation/geometria'
import type { ImageHolder } from '../foundation/ImageHolder'
import { limitar } from '../foundation/limitar'
import type { Cor } from '../foundation/unidades'
import { urlAsset } from '../foundation/urlAsset'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import './AnchoredDialog.css'
import { BgDialogDecorator, FAIXA_BG_DIALOG } from './BgDialogDecorator'
import type { ChaveEstado } from './ChaveEstado'
import { DialogAncoradaWidget } from './DialogAncorada'
import { type EstiloTexto, type Margens, margensCss, textoCss } from './estilos'
import { focarDialog } from './focarDialog'
import { OnlyOnePointerRecognizerWidget } from './OnlyOnePointerRecognizerWidget'
import { layoutDialogs } from './servicosDialogs'

/**
 * How long a hidden dialog stays displayed, and how long `onAnimFinalizada` waits.
 */
const MS_FADE = 250

export interface OpcoesAnchoredDialog {
  chave?: ChaveEstado<AnchoredDialogState>
  child?: ComponentChild
  children?: ComponentChildren
  titulo?: string | null
  rotulo?: string
  /**
   * Null takes the default height; 0 leaves the heading out, while `titulo` still names the dialog
   * for screen readers.
   */
  alturaTit?: number | null
  /** The point on which the dialog is centred. */
  posAbsAncora: Ponto
  largura: number
  /** −1: as high as the content. */
  altura: number
  paddingTit?: Margens | null
  /**
   * Lays a layer over the screen whose presses go to `onTapFora`; without that layer this view
   * reports no outside taps.
   */
  bloquearToquesFora: boolean
  enableCloseOnTapOutside: boolean
  onTapOutside?: () => void
  isDialogEncobreBannerPC: boolean
  /** Shade over the whole screen behind the box. */
  corBgOutside?: Cor | null
  corSombraGlow?: Cor | null
  initialIhImgBg?: ImageHolder | null
  onTapBtnFechar?: () => void
}

/** A dialog that its owner shows and hides again and again. */
export class AnchoredDialogState {
  /**
   * Change it through `exibir`, which also runs the transition and its callback.
   */
  readonly isVisible = signal(false)
  readonly vnIhBg = signal<ImageHolder | null>(null)
  /** Drawn behind the background image. */
  readonly vnCorAtrasIhBg = signal<Cor | null>(null)
  /** The background image fades in each time it changes. */
  isForcarAnimarAoIhBg = false
  /** A show or a hide is running. */
  readonly vnEmTransicao = signal(false)
  elemento: HTMLElement | null = null

  private onAnimFinalizada: (() => void) | null = null
  private relogio: ReturnType<typeof setTimeout> | undefined

  /**
   * `widget` is replaced at each render, but `initialIhImgBg` is read only here; later images go
   * through `vnIhBg`.
   */
  constructor(public widget: OpcoesAnchoredDialog) {
    this.vnIhBg.value = widget.initialIhImgBg ?? null
  }

  /**
   * Asking for the state it already has calls back at once, even while a fade is still running. An
   * opposite call during a fade restarts the timer and puts its own callback, or none, in place of
   * the one that was waiting.
   */
  exibir(exibir: boolean, { onAnimFinalizada }: { onAnimFinalizada?: (() => void) | undefined } = {}): void {
    if (exibir === this.isVisible.peek()) {
      onAnimFinalizada?.()
      return
    }
    this.onAnimFinalizada = onAnimFinalizada ?? null
    // Set ahead of `isVisible`, so that during a hide a subscriber never finds both false and
    // takes the box off the screen before the fade.
    this.vnEmTransicao.value = true
    this.isVisible.value = exibir
    clearTimeout(this.relogio)
    this.relogio = setTimeout(() => this.terminar(), MS_FADE)
  }

  /** What a recording keeps of the dialog: only what has changed since. */
  getProperties(ultimas: ReadonlyMap<string, unknown>): Record<string, unknown> | null {
    const isVisible = this.isVisible.peek()
    return ultimas.get('isVisible') === isVisible ? null : { isVisible }
  }

  onTapFora(): void {
    // The layer is still displayed during the fade out; a press by then must not report a second
    // close.
    if (!this.isVisible.peek()) return
    const { enableCloseOnTapOutside, onTapOutside } = this.widget
    if (enableCloseOnTapOutside) this.exibir(false)
    // Called even when the tap doesn't close the dialog, and after the hide has begun when it
    // does.
    onTapOutside?.()
  }

  /**
   * Stops the timer, so a callback still waiting for the end of a fade isn't run after unmounting.
   */
  dispose(): void {
    clearTimeout(this.relogio)
  }

  private terminar(): void {
    this.vnEmTransicao.value = false
    // Taken out before the call, so a callback that calls `exibir` again can leave a new one
    // without losing it.
    const aoFim = this.onAnimFinalizada
    this.onAnimFinalizada = null
    aoFim?.()
  }
}

/** Centred on the anchor; its free band may leave the screen sideways. */
function posicionarAnchoredDialog(ancora: Ponto, largura: number, altura: number, larguraTela: number): Ponto {
  // An anchor at x 400 puts the left edge of a 300 wide box at 250. Only x is limited; y follows
  // the anchor even past the screen's edge.
  return { x: limitar(ancora.x - largura / 2, -FAIXA_BG_DIALOG, larguraTela + FAIXA_BG_DIALOG - largura), y: ancora.y - altura / 2 }
}

function Vista(props: OpcoesAnchoredDialog) {
  const { chave, posAbsAncora, largura, altura, titulo, corBgOutside, bloquearToquesFora } = props
  // Made once per mount, so visibility and a running fade survive the owner's renders.
  const [state] = useState(() => new AnchoredDialogState(props))
  state.widget = props
  const caixa = useRef<HTMLDivElement>(null)

  useLayoutEffect(() => {
    // Done in a layout effect, so the owner can reach the state before the first paint.
    if (chave) chave.currentState = state
    state.elemento = caixa.current
    const parar = layoutDialogs()?.addWatchPilhaDialogsVisiveis(state)
    return () => {
      parar?.()
      // Another dialog may have taken the same key meanwhile; only its own entry is cleared.
      if (chave?.currentState === state) chave.currentState = null
      state.elemento = null
      state.dispose()
    }
  }, [chave, state])

  const visivel = state.isVisible.value
  // Keeps the box displayed through the fade out, after `isVisible` has turned false.
  const naTela = visivel || state.vnEmTransicao.value
  const larguraTela = vnTamanhoTela.value.largura

  // Placed before each show with the height that it has by then.
  useLayoutEffect(() => {
    const el = caixa.current
    // Under `display: none` the height would measure 0 and centre the box wrongly, so placing
    // waits until it is displayed.
    if (!el || !naTela) return
    // The measured height is used because `altura` may be −1.
    const { x, y } = posicionarAnchoredDialog(posAbsAncora, largura, el.offsetHeight, larguraTela)
    el.style.translate = `${Math.round(x)}px ${Math.round(y)}px`
  })

  useEffect(() => {
    // Runs after the render that removed `inert`, since an inert box can't take focus.
    if (visivel) focarDialog(caixa.current)
  }, [visivel])

  const alturaTit = props.alturaTit ?? Dimens.alturaTitDialogBlurred
  // A shade or a blocking layer covers the screen, so assistive technology is told that the rest
  // is out of reach.
  const telaInteira = bloquearToquesFora || !!corBgOutside
  return (
    <OnlyOnePointerRecognizerWidget>
      <div
        class={`anchored-dialog${visivel ? ' anchored-dialog--visivel' : ''}`}
        style={{ display: naTela ? undefined : 'none' }}
        inert={!visivel}
      >
        <FundoImagem state={state} />
        {bloquearToquesFora && (
          <div
            class="anchored-dialog__fundo anchored-dialog__fundo--toques"
            onPointerDown={() => state.onTapFora()}
            onTouchEnd={e => e.cancelable && e.preventDefault()}
          />
        )}
        {corBgOutside && <div class="anchored-dialog__fundo" style={{ background: corParaCss(corBgOutside) }} />}
        <div
          ref={caixa}
          class="anchored-dialog__caixa"
          role="dialog"
          aria-modal={telaInteira}
          aria-label={titulo || props.rotulo}
          tabIndex={-1}
          style={{ width: largura, height: altura === -1 ? undefined : altura }}
        >
          <BgDialogDecorator largura={largura} altura={altura === -1 ? null : altura} corSombraGlow={props.corSombraGlow ?? null}>
            <div
              class="anchored-dialog__conteudo"
              style={{ padding: margensCss(props.paddingTit ?? AnchoredDialogWidget.paddingTitDefault) }}
            >
              {titulo !== undefined && titulo !== null && alturaTit > 0 && (
                <h2 style={{ ...textoCss(AnchoredDialogWidget.titTextStyleDefault), height: alturaTit, lineHeight: `${alturaTit}px` }}>
                  {titulo}
                </h2>
              )}
              {props.child ?? props.children}
            </div>
          </BgDialogDecorator>
        </div>
      </div>
    </OnlyOnePointerRecognizerWidget>
  )
}

/**
 * With `isForcarAnimarAoIhBg` the path is the key, so a new image gets a new element and its CSS
 * animation starts over; otherwise the element is reused. The flag is no signal: set it before
 * changing the image, as it causes no render alone.
 */
function FundoImagem({ state }: { state: AnchoredDialogState }) {
  const imagem = state.vnIhBg.value
  const cor = state.vnCorAtrasIhBg.value
  if (!imagem && cor === null) return null
  return (
    <div
      key={state.isForcarAnimarAoIhBg ? imagem?.path : undefined}
      class={`anchored-dialog__fundo${state.isForcarAnimarAoIhBg ? ' anchored-dialog__fundo--surge' : ''}`}
      style={{ background: cor === null ? undefined : corParaCss(cor) }}
    >
      {imagem && <img src={urlAsset(imagem.path)} alt="" />}
    </div>
  )
}

/** The lighter dialog: centred on a point, without arrow, shown and hidden through its state. */
export const AnchoredDialogWidget = Object.defineProperties(Vista, {
  paddingTitDefault: { get: () => DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT },
  titTextStyleDefault: {
    // A getter, so the size is read from `Dimens` at each use and not when the module loads.
    get: (): EstiloTexto => ({
      color: 0xffe6e6e6,
      fontSize: Dimens.tamFonteTitDialogBlurred,
      fontWeight: 700,
      fontFamily: 'FonteGeralPianoKorvel',
    }),
  },
}) as typeof Vista & { readonly paddingTitDefault: Insets; readonly titTextStyleDefault: EstiloTexto }
