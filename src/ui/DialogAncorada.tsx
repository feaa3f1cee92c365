/*
 * Draws a box beside an anchor, with optional arrow, title, buttons and shade, and handles its
 * opening, closing and focus. The component builds one state object, gives it the latest props on
 * every render and publishes it through `chave`. The state holds signals for openness, opacity and
 * blocked touches, which the render reads. After each build a layout effect has the state measure
 * the box, place it and draw the arrow. Closing goes through the dialog registry under the
 * dialog's key, not straight to the state's own signal.
 */
import { type Signal, signal } from '@preact/signals'
import { Component } from 'preact'
import { useEffect, useLayoutEffect, useRef, useState } from 'preact/hooks'
import { comAlfa, corParaCss } from '../foundation/cores'
import { Dimens } from '../foundation/Dimens'
import { type Insets, RETANGULO_ZERO, type Retangulo, type Tamanho } from '../foundation/geometria'
import { UtilA } from '../foundation/UtilA'
import type { Cor } from '../foundation/unidades'
import { urlAsset } from '../foundation/urlAsset'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { Strings } from '../texts/Strings'
import type { Ancora } from './Ancora'
import { BotaoFecharDialog } from './BotaoFecharDialog'
import './DialogAncorada.css'
import { decoracaoCss, eixoCss, margensCss, raiosCss, textoCss } from './estilos'
import { focarDialog } from './focarDialog'
import { IconButtonVK } from './IconButtonVK'
import { IconHolder } from './IconHolder'
import { maiorRaio, paraInsets } from './insets'
import { OnlyOnePointerRecognizerWidget } from './OnlyOnePointerRecognizerWidget'
import type { AncoraDialog, OpcoesDialogAncorada } from './OpcoesDialogAncorada'
import { inferirLado, isRetanguloZero, posicionarNaTela } from './posicionarDialog'
import { layoutDialogs, registroDialogs } from './servicosDialogs'
import { TipoLadoDialog } from './TipoLadoDialog'
import { useToque } from './toque'

const COR_ARROW: Cor = 0xff191e23
const COR_BORDAS: Cor = 0x27ffffff
const COR_SOMBRA: Cor = 0x98000000
/**
 * Length of the opening animation in milliseconds where the options name none. The style sheet
 * gets the same number as `--ms-anim`, so the timers and the styles agree.
 */
const MS_ANIM = 250

/** The box on screen: where it lies, whether it is open, and the ways in which it closes. */
export class DialogAncoradaState implements Ancora {
  /** The options that are drawn now. */
  widget: OpcoesDialogAncorada
  /** The layer that carries the box, for those who want its place on the screen. */
  elemento: HTMLElement | null = null
  /**
   * A lasting handle on the box. It looks up `elemento` at each reading, so it gives null before
   * mounting and after disposal.
   */
  readonly kDialog: Ancora

  /** Open from its first frame, unless the owner opens it. */
  readonly vnAberto: Signal<boolean>
  readonly vnOpacidade = signal(1)
  /**
   * While true, `Camada` adds a blocking element after the box.
   */
  readonly vnToquesBloqueadosAnimAbertura = signal(false)
  /**
   * Counts the forced rebuilds; `Camada` reads it, so raising it renders the dialog again.
   */
  readonly vnRevisao = signal(0)
  /** False blocks the close button and the closing strip. */
  podeFechar = true
  /** The side that was asked for; whoever changes it rebuilds. */
  ladoAncoradoDialog: TipoLadoDialog
  /**
   * The pending automatic close, kept so that it can be called off.
   */
  timerTimeout: ReturnType<typeof setTimeout> | null = null

  /**
   * True from `initState` to `dispose`; outside that span forced rebuilds are ignored.
   */
  private montado = false
  /**
   * Where the focus was before the dialog took it; forgotten when the dialog closes.
   */
  private focoAnterior: Element | null = null
  /**
   * The last place given to the box, from which a box that grows beside its anchor keeps its top.
   */
  private posicao = { x: 0, y: 0 }

  constructor(widget: OpcoesDialogAncorada) {
    this.widget = widget
    this.vnAberto = signal(!widget.aberturaManual)
    // Inferring measures the anchor right here, so the anchor must already be on the page, and
    // `widget` must be set first because the measuring reads it.
    this.ladoAncoradoDialog = widget.inferirLadoAncorado
      ? this.inferirTipoLadoAncorado(widget.inferirLadoHorizontal ?? true)
      : (widget.ladoAncoradoDialog ?? TipoLadoDialog.DIR)
    this.vnToquesBloqueadosAnimAbertura.value = widget.bloquearToquesAnimAbertura ?? false
    // Inside the getter below `this` is the handle, so the state needs another name.
    const self = this
    this.kDialog = {
      get elemento() {
        return self.elemento
      },
    }
  }

  /** Height for dialogs that fill the screen of a phone. */
  static getAlturaMatchTelaComMarge(): number {
    // Leaves 20 of the height free and caps the rest at 380 in a vertical layout. A screen 800
    // high gives 780, or 380 when vertical; one 360 high gives 340 either way.
    const altura = vnTamanhoTela.value.altura - 20
    return layoutDialogs()?.isVertical ? Math.min(altura, 380) : altura
  }

  /**
   * Called from the layout effect once `elemento` is set, and again if `chave` changes, which is
   * why an older timeout is called off before a new one starts.
   */
  initState(): void {
    const { timeout, msBloqueioFechar } = this.widget
    this.montado = true
    // A dialog with manual opening is still shut here and reaches `aoAbrir` later, through
    // `animarOpacity`.
    if (this.vnAberto.peek()) this.aoAbrir()
    if (timeout) {
      this.cancelarTimeout()
      // The callback is read when the time is up, so the props of that moment count, not those of
      // the mounting.
      this.timerTimeout = setTimeout(() => this.fechar({ onAnimFinalizada: this.widget.onAnimFinalizada }), timeout)
    }
    if (msBloqueioFechar && msBloqueioFechar > 0) {
      this.podeFechar = false
      setTimeout(() => {
        this.podeFechar = true
      }, msBloqueioFechar)
    }
  }

  /**
   * Without calling off the timeout, the automatic close would still fire after the dialog has
   * left the page.
   */
  dispose(): void {
    this.montado = false
    this.cancelarTimeout()
    this.widget.onDispose?.()
  }

  cancelarTimeout(): void {
    if (this.timerTimeout !== null) clearTimeout(this.timerTimeout)
    this.timerTimeout = null
  }

  /** Fades the dialog in or out. Once it fades out, no touch finds it any more. */
  animarOpacity(abrir: boolean): void {
    // Asking for the present state changes nothing, so a repeated call neither moves the focus nor
    // starts another timer.
    if (abrir === this.vnAberto.peek()) return
    // The focus goes back before the signal changes: the next render makes the closed dialog
    // inert, and the browser takes the focus away from inert content.
    if (!abrir) this.devolverFoco()
    this.vnAberto.value = abrir
    if (abrir) this.aoAbrir()
  }

  /**
   * Lifts the touch block 50 ms after the animation, so after 300 ms by default, and then reports
   * the end. Without `bloquearToquesAnimAbertura` there is neither timer nor report.
   */
  private aoAbrir(): void {
    const { bloquearToquesAnimAbertura, msAnim = MS_ANIM, onFimAnimAbertura } = this.widget
    if (!bloquearToquesAnimAbertura) return
    setTimeout(() => {
      this.vnToquesBloqueadosAnimAbertura.value = false
      onFimAnimAbertura?.()
    }, msAnim + 50)
  }

  /**
   * Remembers the focused element only if it lies outside the box. Otherwise a call with the focus
   * already inside would record one of the dialog's own controls as the place to return to.
   */
  tomarFoco(): void {
    const { elemento } = this
    if (!elemento?.contains(document.activeElement)) this.focoAnterior = document.activeElement
    focarDialog(elemento)
  }

  /** Makes the whole dialog more or less transparent. */
  animarTransparenciaSimples(opacidade: number): void {
    this.vnOpacidade.value = opacidade
  }

  /**
   * Runs `antes` in any case, but renders again only while mounted.
   */
  forcarSetState(antes?: () => void): void {
    antes?.()
    if (this.montado) this.vnRevisao.value++
  }

  /**
   * Takes the first of the two anchors that has a rectangle, and the fixed point only after them.
   * A point at (40, 60) becomes a rectangle without size: left and right 40, top and bottom 60.
   */
  getRectWidgetAncorado(): Retangulo {
    const { kWidgetAncora, stateWidgetAncorado, posAbsAncora } = this.widget
    for (const ancora of [kWidgetAncora, stateWidgetAncorado]) {
      const rect = ancora ? rectDaAncora(ancora) : RETANGULO_ZERO
      if (!isRetanguloZero(rect)) return rect
    }
    return posAbsAncora ? { left: posAbsAncora.x, top: posAbsAncora.y, right: posAbsAncora.x, bottom: posAbsAncora.y } : RETANGULO_ZERO
  }

  inferirTipoLadoAncorado(horizontal: boolean): TipoLadoDialog {
    return inferirLado(this.getRectWidgetAncorado(), tamanhoTela(), horizontal)
  }

  /** Closes this very dialog; a younger one under the same key stays. */
  fechar({ onAnimFinalizada }: { onAnimFinalizada?: (() => void) | undefined } = {}): void {
    const { keyDialog } = this.widget
    const registro = registroDialogs()
    const atual = registro.getDialog(keyDialog)
    // The registry works by key alone, so the state published for that key is compared with this
    // one. A key without a dialog lets the call through.
    if (atual && atual.kDialogAncorada.currentState !== this) return
    registro.exibirDialog(false, keyDialog, { onAnimFinalizada })
  }

  /**
   * The owner hears of the tap even when it closes nothing. Where a closing strip is set, only the
   * strip closes, and a tap elsewhere is just reported.
   */
  onTapFora(): void {
    if (!this.vnAberto.peek()) return
    const { onTapOutside, enableCloseOnTapOutside = true, regiaoToqueFechar } = this.widget
    onTapOutside?.()
    if (enableCloseOnTapOutside && !regiaoToqueFechar) this.fechar()
  }

  onTapRegiaoFechar(): void {
    if (!this.podeFechar || !this.vnAberto.peek()) return
    // Dropped at the first tap, so a second one on the strip or the close button does nothing
    // while the dialog goes away.
    this.podeFechar = false
    this.fechar()
  }

  onTapBtnFechar(): void {
    if (!this.podeFechar) return
    this.widget.onTapBtnFechar?.()
    this.fechar()
  }

  /** Places box and arrow. `manter` leaves the box where it is as long as it still fits the screen. */
  posicionar(caixa: HTMLElement, arrow: SVGSVGElement | null, { manter = false } = {}): void {
    const { widget } = this
    const tela = tamanhoTela()
    // A height of -1 means as tall as the content, which can only be measured on the page. Other
    // heights are capped by the screen's.
    const ajustada = widget.size.height === -1
    const tamanho = {
      width: Math.min(widget.size.width, tela.width),
      height: ajustada ? caixa.offsetHeight : Math.min(widget.size.height, tela.height),
    }
    let ancora = this.getRectWidgetAncorado()
    let lado = this.ladoAncoradoDialog
    // A fixed point at (0, 0) yields the zero rectangle too, which is why `posAbsAncora` is asked
    // about separately.
    if (isRetanguloZero(ancora) && !widget.posAbsAncora) {
      // Nothing to stand beside: the anchor has gone, or none was named.
      const meio = { x: tela.width / 2, y: tela.height / 2 }
      // A rectangle without size in the middle: a screen of 800 by 600 gives the point (400, 300).
      ancora = { left: meio.x, top: meio.y, right: meio.x, bottom: meio.y }
      lado = TipoLadoDialog.CENTRO
    }
    const pos = posicionarNaTela(
      {
        ancora,
        tela,
        tamanho,
        lado,
        distancia: widget.distanciaAncora ?? 15,
        exibirArrow: widget.exibirArrow ?? false,
        pivot: widget.pivotArrowWidget ?? 0.5,
        margem: (widget.ignorarMargemBordasTela ?? true) ? 0 : Dimens.marginBordasTelaDialogBlurred,
        offset: widget.offSetAncoraDialog ?? null,
        offsetSomenteNaDialog: widget.forcarOffsetSomenteNaDialog ?? false,
      },
      maiorRaio(widget.customBorderRadius ?? 30),
    )
    // Goes by the side that the placing returned. When the top is kept, it is still clamped to the
    // screen: an old top of 500, with a height of 200 on a screen of 600, becomes 400.
    const deLado = pos.lado === TipoLadoDialog.ESQ || pos.lado === TipoLadoDialog.DIR
    // A side dialog that grows under the player's finger must not run away from it.
    const y = manter && deLado ? Math.max(0, Math.min(this.posicao.y, tela.height - tamanho.height)) : pos.y
    // The arrow is placed relative to the box, so it has to make up for a kept top. If the placing
    // asks for 100 and the box stays at 130, the shift is -30, and the arrow moves up by 30 to go
    // on pointing at the anchor.
    const desloc = pos.y - y
    this.posicao = { x: pos.x, y }
    // Only the style is rounded; `posicao` keeps the exact numbers for the next placing.
    caixa.style.translate = `${Math.round(pos.x)}px ${Math.round(y)}px`
    if (arrow) desenharArrow(arrow, pos.lado, pos.arrow && { ...pos.arrow, centro: pos.arrow.centro + (deLado ? desloc : 0) }, tamanho)
  }

  /** Whoever opened the dialog from the keyboard finds the focus where it was. */
  private devolverFoco(): void {
    // Moves the focus only if it is still in the dialog or nowhere in particular; a player who has
    // meanwhile focused something else keeps it. The remembered element must also still be on the
    // page.
    const { focoAnterior, elemento } = this
    this.focoAnterior = null
    const ativo = document.activeElement
    const focoNaDialog = !ativo || ativo === document.body || elemento?.contains(ativo)
    if (focoNaDialog && focoAnterior instanceof HTMLElement && focoAnterior.isConnected) focoAnterior.focus({ preventScroll: true })
  }
}

/**
 * Renames the fields to those that the placing uses. Called during a render, it also subscribes
 * `Camada` to the screen size, so a resize renders and places the dialog anew.
 */
function tamanhoTela(): Tamanho {
  const { largura, altura } = vnTamanhoTela.value
  return { width: largura, height: altura }
}

/** The anchor's rectangle on the screen, or the zero rectangle when it has gone. */
export function rectDaAncora(ancora: AncoraDialog): Retangulo {
  if ('getRect' in ancora) return ancora.getRect() ?? RETANGULO_ZERO
  // Accepts an element itself or a holder that keeps one under `elemento` or `current`. An element
  // that is off the page would measure as zero anyway, and a null one counts as gone too.
  const elemento = ancora instanceof Element ? ancora : 'elemento' in ancora ? ancora.elemento : ancora.current
  return elemento?.isConnected ? elemento.getBoundingClientRect() : RETANGULO_ZERO
}

/**
 * How far the tip stands out from the box's edge. Along the edge the arrow takes twice the half
 * base below, 34 in all.
 */
const COMPRIMENTO_ARROW = 16
const MEIA_BASE_ARROW = 17

/** Draws the arrow on the box's edge, its tip leaning towards the anchor. */
function desenharArrow(svg: SVGSVGElement, lado: TipoLadoDialog, arrow: { centro: number; desvio: number } | null, caixa: Tamanho): void {
  // Hidden rather than removed, so that a later placing can show it again.
  svg.style.display = arrow ? '' : 'none'
  if (!arrow) return
  const { centro, desvio } = arrow
  // The path points right, as `DIR` needs on the box's right edge; the turns bring it to the top,
  // left or bottom edge. In a box of 300 by 200 with `centro` 80, `DIR` puts it at (300, 80) and
  // `BAIXO` at (80, 200).
  const giro = { DIR: 0, CIMA: 270, ESQ: 180, BAIXO: 90, CENTRO: 0 }[lado]
  const [x, y] = { DIR: [caixa.width, centro], ESQ: [0, centro], CIMA: [centro, 0], BAIXO: [centro, caixa.height], CENTRO: [0, 0] }[
    lado
  ] as [number, number]
  // The rightmost part takes effect first: the arrow is turned, then moved to its point on the
  // edge. Swapped, the move itself would be turned.
  svg.style.transform = `translate(${x}px, ${y}px) rotate(${giro}deg)`
  // Drawn pointing right; turned half round, "up" along the edge becomes "down".
  const ponta = lado === TipoLadoDialog.ESQ || lado === TipoLadoDialog.BAIXO ? -desvio : desvio
  // Share of each flank given up to round the tip. The flanks stop 12 percent short and a curve
  // joins them with the tip as its control point: with `ponta` 0 it runs from (14.08, -2.04) to
  // (14.08, 2.04).
  const r = 0.12
  const antes = { x: COMPRIMENTO_ARROW * (1 - r), y: ponta - (ponta + MEIA_BASE_ARROW) * r }
  const depois = { x: COMPRIMENTO_ARROW * (1 - r), y: ponta + (MEIA_BASE_ARROW - ponta) * r }
  const lados = `L${antes.x} ${antes.y}Q${COMPRIMENTO_ARROW} ${ponta} ${depois.x} ${depois.y}L0 ${MEIA_BASE_ARROW}`
  // The fill, the first child in `Camada`, starts 1.5 inside the box and so covers the border at
  // the arrow's base. The outline, the second child, stays open there, so no line parts the arrow
  // from the box.
  svg.children[0]?.setAttribute('d', `M-1.5 ${-MEIA_BASE_ARROW}L0 ${-MEIA_BASE_ARROW}${lados}L-1.5 ${MEIA_BASE_ARROW}Z`)
  svg.children[1]?.setAttribute('d', `M0 ${-MEIA_BASE_ARROW}${lados}`)
}

/** A rounded box beside the control that opened it, with an arrow that points there, on a layer above the main screen. */
export class DialogAncoradaWidget extends Component<OpcoesDialogAncorada> {
  static readonly COR_BD_DIALOG_DEFAULT: Cor = 0xff191e23

  /**
   * Worked out at each use, because the sides depend on the screen: 10 on a phone, 20 elsewhere.
   */
  static get PADDING_DIALOG_ANCORADA_DEFAULT(): Insets {
    const lado = UtilA.isTelaCelular() ? 10 : 20
    return { left: lado, top: Dimens.paddingTopTitDialogBlurred, right: lado, bottom: 10 }
  }

  /**
   * Hooks need a function component, so the class only carries the static defaults and hands its
   * props on.
   */
  override render(props: OpcoesDialogAncorada) {
    return <Camada {...props} />
  }
}

function Camada(props: OpcoesDialogAncorada) {
  const [state] = useState(() => new DialogAncoradaState(props))
  // Set on every render, so that timers and touch handlers started earlier find the latest
  // options.
  state.widget = props
  const caixa = useRef<HTMLDivElement>(null)
  const arrow = useRef<SVGSVGElement>(null)
  const { chave, size, msAnim = MS_ANIM, bloquearToquesFora = true, widgetsForaDaDialog, widgetsForaDaDialogAcima = true } = props
  const ajustada = size.height === -1

  // A layout effect, so that `chave.currentState` and `elemento` are set before the browser
  // paints.
  useLayoutEffect(() => {
    chave.currentState = state
    state.elemento = caixa.current
    state.initState()
    return () => {
      // Another state may have been published under the same `chave` by now; only this one's own
      // entry is cleared.
      if (chave.currentState === state) chave.currentState = null
      state.dispose()
      state.elemento = null
    }
  }, [chave, state])

  // Every build places the dialog anew, before it is seen.
  useLayoutEffect(() => {
    if (caixa.current) state.posicionar(caixa.current, arrow.current)
  })

  useLayoutEffect(() => {
    const el = caixa.current
    // Only a box as tall as its content changes its height by itself; a fixed one needs no
    // observer.
    if (!ajustada || !el) return
    let alturaAnterior = el.offsetHeight
    const observador = new ResizeObserver(() => {
      // An observer also reports when it starts and when only the width changes. Without this test
      // such reports would place the box again for nothing.
      if (el.offsetHeight === alturaAnterior) return
      alturaAnterior = el.offsetHeight
      state.posicionar(el, arrow.current, { manter: true })
    })
    observador.observe(el)
    return () => observador.disconnect()
  }, [ajustada, state])

  const aberto = state.vnAberto.value
  // Moving the focus makes the browser lay out the page: it can wait until the dialog has been seen.
  useEffect(() => {
    if (aberto) state.tomarFoco()
  }, [aberto, state])
  const tela = tamanhoTela()
  // Read only to subscribe: without this line `forcarSetState` would raise the number and nothing
  // would render.
  state.vnRevisao.value

  // After a turn of the device the anchor may find its new place later than the dialog.
  const telaVista = useRef(tela)
  useEffect(() => {
    // Compared by numbers, because `tamanhoTela` makes a new object on each render. The effect has
    // no dependency list, so this test keeps it from placing the box a second time after every
    // build.
    if (telaVista.current.width === tela.width && telaVista.current.height === tela.height) return
    telaVista.current = tela
    if (caixa.current) state.posicionar(caixa.current, arrow.current)
  })

  const fora = widgetsForaDaDialog && (
    <div class="dialog-ancorada__fora" style={{ opacity: state.vnOpacidade.value }}>
      {widgetsForaDaDialog}
    </div>
  )
  const classes = `dialog-ancorada${aberto ? ' dialog-ancorada--aberta' : ''}${bloquearToquesFora ? ' dialog-ancorada--modal' : ''}`
  return (
    <OnlyOnePointerRecognizerWidget enabled>
      <div class={classes} style={{ '--ms-anim': `${msAnim}ms` }} inert={!aberto}>
        <div
          class="dialog-ancorada__fundo"
          style={props.corBgOutside ? { background: corParaCss(props.corBgOutside) } : undefined}
          onPointerDown={() => state.onTapFora()}
          onTouchEnd={engolirClique}
        />
        {!widgetsForaDaDialogAcima && fora}
        {(props.enableCloseOnTapOutside ?? true) && props.regiaoToqueFechar && (
          <div
            class="dialog-ancorada__faixa"
            style={{ height: props.regiaoToqueFechar.height }}
            onPointerDown={() => state.onTapRegiaoFechar()}
            onTouchEnd={engolirClique}
          />
        )}
        <div
          ref={caixa}
          class={`dialog-ancorada__caixa${classeSlide(props.animarSlideParaCima)}`}
          style={{
            width: Math.min(size.width, tela.width),
            height: ajustada ? undefined : Math.min(size.height, tela.height),
            minHeight: ajustada ? props.alturaMinima : undefined,
          }}
          role="dialog"
          aria-modal={bloquearToquesFora}
          aria-label={props.titulo || props.rotulo}
          tabIndex={-1}
          onPointerDown={props.onTapInside}
          onKeyDown={bloquearToquesFora ? prenderFoco : undefined}
        >
          <div class="dialog-ancorada__corpo" style={{ opacity: state.vnOpacidade.value }}>
            <Painel {...props} state={state} />
            {props.exibirArrow && (
              <svg ref={arrow} class="dialog-ancorada__arrow" aria-hidden="true" width="1" height="1">
                <path fill={corParaCss(props.corArrow ?? COR_ARROW)} />
                <path fill="none" stroke={corParaCss(props.corBordas ?? COR_BORDAS)} />
              </svg>
            )}
          </div>
        </div>
        {widgetsForaDaDialogAcima && fora}
        {state.vnToquesBloqueadosAnimAbertura.value && <div class="dialog-ancorada__bloqueio" />}
      </div>
    </OnlyOnePointerRecognizerWidget>
  )
}

function classeSlide(paraCima: boolean | null | undefined): string {
  // Null and undefined mean no slide, while false picks the other direction, so a plain truth test
  // wouldn't do.
  if (paraCima === undefined || paraCima === null) return ''
  return paraCima ? ' dialog-ancorada__caixa--de-cima' : ' dialog-ancorada__caixa--de-baixo'
}

/** The touch that closed the dialog must not click what lies beneath. */
function engolirClique(evento: TouchEvent): void {
  // Canceling `touchend` keeps the browser from making a click out of the touch. Where the event
  // can't be canceled, as during a scroll, it is left alone.
  if (evento.cancelable) evento.preventDefault()
}

/** Tab goes round inside a modal dialog. */
function prenderFoco(evento: KeyboardEvent): void {
  if (evento.key !== 'Tab') return
  const caixa = evento.currentTarget as HTMLElement
  // What Tab can reach, in page order. Elements with a negative `tabIndex`, disabled ones and
  // those without a box on the page are left out, since they can't be the first or last stop.
  const alvos = [...caixa.querySelectorAll<HTMLElement>('button, input, textarea, select, a[href], [tabindex]')].filter(
    el => el.tabIndex >= 0 && !el.matches(':disabled') && el.getClientRects().length > 0,
  )
  const primeiro = alvos[0]
  const ultimo = alvos.at(-1)
  const ativo = document.activeElement
  // Only the ends need help: Shift+Tab on the first stop or on the box itself goes to the last,
  // Tab on the last goes to the first. In between the browser moves the focus.
  const sai = evento.shiftKey ? ativo === primeiro || ativo === caixa : ativo === ultimo
  // With nothing to focus inside, Tab is swallowed, or it would leave the dialog.
  if (!primeiro || !ultimo) evento.preventDefault()
  else if (sai) {
    evento.preventDefault()
    ;(evento.shiftKey ? ultimo : primeiro).focus()
  }
}

/** The decorated box and what stands in it. */
function Painel(props: OpcoesDialogAncorada & { state: DialogAncoradaState }) {
  const { state, titulo, ihImgBg, child, childSobreTit, exibirBtnVoltar, exibirBtnFechar, widgetExtra } = props
  const padding = paraInsets(props.paddingDialog ?? DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT)
  // The content is pushed down by this height even without a title; `childSobreTit` lets it begin
  // at the top instead.
  const alturaTit = props.alturaTit ?? Dimens.alturaTitDialogBlurred
  return (
    <div class="dialog-ancorada__painel" style={{ ...decoracao(props), padding: margensCss(padding) }}>
      {ihImgBg && (
        <img
          class="dialog-ancorada__imagem"
          src={urlAsset(ihImgBg.path)}
          alt=""
          style={{ opacity: props.opacidadeImgBg ?? 1, borderRadius: raiosCss(props.customBorderRadius ?? 30) }}
        />
      )}
      <div class="dialog-ancorada__conteudo" style={{ paddingTop: childSobreTit ? 0 : alturaTit }}>
        {child ?? props.children}
        {titulo !== undefined && titulo !== null && <Titulo {...props} titulo={titulo} alturaTit={alturaTit} />}
        {widgetExtra && <div class="dialog-ancorada__extra">{widgetExtra}</div>}
      </div>
      {exibirBtnVoltar && <BotaoVoltarDialog {...props} padding={padding} />}
      {exibirBtnFechar && (
        <div
          class="dialog-ancorada__fechar"
          style={{ top: padding.top, right: padding.right, padding: margensCss(props.paddingBtnFechar) }}
        >
          <BotaoFecharDialog tamanho={props.tamBtnFechar ?? 34} onTap={() => state.onTapBtnFechar()} />
        </div>
      )}
    </div>
  )
}

function Titulo(props: OpcoesDialogAncorada & { titulo: string; alturaTit: number }) {
  const { titulo, alturaTit, icnsTit, titMainAxisAlignment, titCrossAxisAlignment } = props
  // Later sources win: these defaults, `titTextStyle`, the size for screens that pass
  // `isTela7Mais`, then the single options. With 20 in `titTextStyle` and 24 in `tamFonteTit` the
  // title gets 24; a zero or missing option changes nothing.
  const estilo = { color: 0xffe6e6e6, fontSize: 18, fontWeight: 700, ...props.titTextStyle }
  if (UtilA.isTela7Mais()) estilo.fontSize = Dimens.tamFonteTitDialogBlurred
  if (props.tamFonteTit) estilo.fontSize = props.tamFonteTit
  if (props.corTit) estilo.color = props.corTit
  if (props.fontFamilyTit) estilo.fontFamily = props.fontFamilyTit
  const margem = paraInsets(props.paddingTit ?? 0)
  return (
    <div
      class="dialog-ancorada__titulo"
      style={{
        left: margem.left,
        top: margem.top,
        right: margem.right,
        height: alturaTit,
        alignItems: eixoCss(titMainAxisAlignment ?? 'start'),
        justifyContent: eixoCss(titCrossAxisAlignment ?? 'center'),
      }}
    >
      {icnsTit?.map(icone => (
        <IconButtonVK key={icone} holder={icone} />
      ))}
      <h2 style={textoCss(estilo)}>{titulo}</h2>
    </div>
  )
}

function BotaoVoltarDialog(props: OpcoesDialogAncorada & { padding: Insets }) {
  const { sizeBtnVoltar: { width, height } = { width: 38, height: 38 }, padding } = props
  const margem = paraInsets(props.paddingBtnVoltar ?? 0)
  // Going back is left wholly to the owner: the tap doesn't close the dialog, and without a
  // callback it has no effect.
  const toque = useToque({ onTap: () => props.onTapBtnVoltar?.() })
  // The default arrow gets a container 2 smaller than the button each way, 36 by 36 in a button of
  // 38 by 38.
  const icone = props.icnBtnVoltar ?? new IconHolder('arrow-back', { icnSizeContainer: { width: width - 2, height: height - 2 } })
  return (
    <button
      type="button"
      class="kit-toque dialog-ancorada__voltar"
      aria-label={Strings.rotuloVoltar}
      style={{ left: padding.left + margem.left, top: padding.top + margem.top, width: width, height: height, borderRadius: width }}
      {...toque}
    >
      <IconButtonVK holder={icone} />
    </button>
  )
}

function decoracao(props: OpcoesDialogAncorada) {
  // A custom decoration replaces everything below, so the options for background, border, radius
  // and shadow aren't read.
  if (props.customDecoration) return decoracaoCss(props.customDecoration)
  // Devices with a low budget get an opaque background and no shadow, unless the options forbid
  // the saving.
  const economico = (props.permitirLowBudgetOtimizacoes ?? true) && UtilA.isLowBudgetPerf()
  const fundo = props.corBgDialog ?? DialogAncoradaWidget.COR_BD_DIALOG_DEFAULT
  // Null takes the default color, but 0 is kept and draws no border at all.
  const bordas = props.corBordas ?? COR_BORDAS
  // Only undefined takes the default. Null and 0 mean no shadow, and `??` would turn that null
  // into the default color.
  const sombra = props.corGlowOutsideDialog === undefined ? COR_SOMBRA : props.corGlowOutsideDialog
  const semSombra = economico || props.ocultarSombra || !sombra
  return {
    backgroundColor: props.ihImgBg ? 'transparent' : corParaCss(economico ? comAlfa(fundo, 255) : fundo),
    border: bordas === 0 ? 'none' : `1px solid ${corParaCss(bordas)}`,
    borderRadius: raiosCss(props.customBorderRadius ?? 30),
    boxShadow: semSombra ? 'none' : `0 0 80px 5px ${corParaCss(sombra)}`,
  }
}
