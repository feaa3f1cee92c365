import './kit.css'
import './ListTileVK.css'
import { signal } from '@preact/signals'
import type { ComponentChild, CSSProperties } from 'preact'
import { postDelayed } from '../foundation/agendamento'
import { ColorsRes } from '../foundation/ColorsRes'
import { corParaCss } from '../foundation/cores'
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Ponto } from '../foundation/geometria'
import type { Rebuildable } from '../foundation/Rebuildable'
import type { Milissegundos } from '../foundation/unidades'
import type { Ancora } from './Ancora'
import { animarRippleWithInk } from './animarRippleWithInk'
import { BorderedText } from './BorderedText'
import { ChaveEstado } from './ChaveEstado'
import { DividerDialogTile } from './DividersDialog'
import {
  type AlinhamentoEixo,
  type AlinhamentoTexto,
  type Borda,
  bordaCss,
  COR_CLARA,
  COR_SECUNDARIA,
  type Cor,
  type EstiloTexto,
  eixoCss,
  linhasCss,
  type Margens,
  margensCss,
  type OpcoesLinhas,
  type Raios,
  raiosCss,
  type Sombra,
  sombrasCss,
  type TransbordoTexto,
  textoCss,
} from './estilos'
import type { GlowOutsideMixin } from './GlowOutsideMixin'
import { IconButtonVK } from './IconButtonVK'
import type { IconHolder } from './IconHolder'
import { MeuSliderWidget } from './MeuSlider'
import { MiddleEllipsisText } from './MiddleEllipsisText'
import { ScaleClicavelWidget } from './ScaleClicavel'
import { type SwitchDialogStyleState, SwitchDialogStyleWidget } from './SwitchDialogStyle'
import { TextoEstilizadoHolder } from './TextoEstilizadoHolder'
import { useTinta } from './tinta'
import { useToque } from './toque'
import { useEstado } from './useEstado'

/** Everything that a row can be told. Absent options take the kit's usual look. */
export interface OpcoesListTileVK {
  tit?: string | null
  /** Styled title, above `tit` when both are given. */
  titEstilizado?: readonly TextoEstilizadoHolder[] | null
  titColor?: Cor | null
  fontSize?: number | null
  fontWeight?: number
  fontFamily?: string | null
  titFontHeight?: number | null
  titLetterSpacing?: number | null
  /** Replaces the composed title style; the colours of the switch then don't show. */
  titTextStyle?: EstiloTexto | null
  titTextAlign?: AlinhamentoTexto | null
  titMaxLines?: number | null
  titSoftWrap?: boolean | null
  titTextOverflow?: TransbordoTexto | null
  titMainAxisAlignment?: AlinhamentoEixo | null
  titCrossAxisAlignment?: AlinhamentoEixo | null
  titStrokeColor?: Cor | null
  titStrokeWidth?: number | null
  /** Shortens the title in its middle; this share of the kept letters stands at the start. */
  aplicarMiddleEllipsisOverflowFraction?: number | null
  aplicarMiddleEllipsisOverflow_txtSeOverflow?: string | null
  widgetAcimaTitulo?: ComponentChild
  widgetAbaixoTitulo?: ComponentChild

  icnsEsq?: readonly IconHolder[]
  icnsDir?: readonly IconHolder[]
  paddingIcnToTit?: number | null
  /** Centres the row and keeps the icons beside the title. */
  forcarIcnsJuntosAoTit?: boolean

  addSwitch?: boolean
  initialSwitchValue?: boolean
  onSwitchChanged?: ((valor: boolean) => void) | null
  /** A tap on the row leaves the switch alone. */
  isTapApenasNoSwitch?: boolean
  switchAEsqIcnsDir?: boolean
  icnSwitchThumb?: IconHolder | null
  corOn?: Cor
  corOff?: Cor

  addSlider?: boolean
  /** The slider stands right of the title instead of below it. */
  sliderADireitaTit?: boolean | null
  sliderMin?: number
  sliderMax?: number
  sliderInitialValue?: number
  sliderDivisions?: number | null
  onSliderChanged?: ((valor: number) => void) | null
  onSliderChangeEnd?: ((valor: number) => void) | null
  largSlider?: number | null
  /** Width of an outer box that centres the slider; needs `largSlider`. */
  largSliderContainer?: number | null
  sliderPadding?: Margens | null
  sliderOverlayShapeRadius?: number | null
  corTrackSliderInactive?: Cor | null

  /** −1 wraps the content. A text that needs more room gets it. */
  height?: number | null
  width?: number | null
  widthWrapContent?: boolean | null
  paddingTile?: Margens | null
  tileFillColor?: Cor | null
  borderRaidus?: Raios
  borderTile?: Borda | null
  setAparenciaRoundedBtn?: boolean
  btnFillColor?: Cor | null
  btnFillColorPressed?: Cor | null
  btnBorderColor?: Cor | null
  borderWidth?: number
  borderRaidusAparenciaRounded?: Raios | null
  boxShadow?: readonly Sombra[] | null
  /** The rounded look is painted over the content. */
  forcarAparenciaRoundedComoForegroundDecoration?: boolean | null
  isPressed?: boolean
  isExibirUpdateDot?: boolean
  /** Place of the dot, as fractions of width and height. */
  alignmentUpdateDot?: Ponto | null
  /** The tile yields under the finger instead of lighting up. */
  usarScaleAnimAoInvesDeRipple?: boolean | null

  addDividerTop?: boolean
  addDividerBottom?: boolean
  dividerBottomPaddingLeft?: number | null
  dividerBottomPaddingRight?: number | null
  dividerTopPaddingLeft?: number | null
  dividerTopPaddingRight?: number | null
  corDivider?: Cor | null

  onTapTile?: (() => void) | null
  /** Called after `onTapTile` with the tile's state: the anchor of a dialog opened from the tile. */
  onTapTileComParamDebug?: ((state: ListTileVKState) => void) | null
  onTapDownTile?: (() => void) | null
  onLongPress?: (() => void) | null
  /** For this long after a tap no other one counts. */
  msTimerEvitarDuploClique?: Milissegundos | null
  isSelectableLongPress?: boolean
  isSelected?: boolean
  /** While the list is in selection mode a tap selects instead of opening. */
  isEmModoSelecaoOneTap?: boolean
  onSelected?: ((selecionado: boolean) => void) | null
  /** Name for screen readers when the tile has no title. */
  rotulo?: string | null
}

export interface ListTileVKProps extends OpcoesListTileVK {
  chave?: ChaveEstado<ListTileVKState> | null
}

const GLOW: readonly Sombra[] = [{ color: 0xffffffff, blurRadius: 80, spreadRadius: 5 }]

/** What a tile remembers: its switch, its selection and the pause after a tap. */
export class ListTileVKState implements Ancora, Rebuildable, GlowOutsideMixin {
  elemento: HTMLElement | null = null
  readonly kSwitch = new ChaveEstado<SwitchDialogStyleState>('kSwitch')
  switchValue: boolean
  /** The owner's word, until a long press or a tap in selection mode turns it round. */
  isSelected: boolean
  private isTapHabilitado = true
  private isExibindoGlow = false
  private readonly vnRevisao = signal(0)

  constructor(public widget: OpcoesListTileVK) {
    this.switchValue = widget.initialSwitchValue ?? false
    this.isSelected = widget.isSelected ?? false
  }

  /** The owner has drawn anew. The switch keeps its value; the selection is the owner's. */
  receber(widget: OpcoesListTileVK): void {
    if (widget === this.widget) return
    this.widget = widget
    this.isSelected = widget.isSelected ?? false
  }

  /** Read by the view, so that it follows the state. */
  acompanhar(): number {
    return this.vnRevisao.value
  }

  forcarSetState(): void {
    this.vnRevisao.value++
  }

  get isComSwitch(): boolean {
    return this.widget.addSwitch ?? false
  }

  get corOn(): Cor {
    return this.widget.corOn ?? COR_CLARA
  }

  get corOff(): Cor {
    return this.widget.corOff ?? COR_SECUNDARIA
  }

  /** Moves the switch without calling anybody. */
  setSwitchValue(valor: boolean): void {
    if (!this.isComSwitch) return
    this.switchValue = valor
    this.kSwitch.currentState?.setValue(valor)
    this.forcarSetState()
  }

  setIsExibindoGlowOutside(exibindo: boolean): void {
    this.isExibindoGlow = exibindo
    this.forcarSetState()
  }

  get glow(): readonly Sombra[] | null {
    return this.isExibindoGlow ? GLOW : null
  }

  get isPressionado(): boolean {
    const { isPressed, isSelectableLongPress } = this.widget
    return !!isPressed || (!!isSelectableLongPress && this.isSelected)
  }

  readonly podeMudarSwitch = (): boolean => this.isTapHabilitado

  readonly onSwitchChanged = (valor: boolean): void => {
    if (!this.isTapHabilitado) return
    this.onTapTratarMsDuploClique()
    this.switchValue = valor
    this.widget.onSwitchChanged?.(valor)
    this.kSwitch.currentState?.setValue(this.switchValue)
    this.forcarSetState()
  }

  onTapTratarMsDuploClique(): void {
    const ms = this.widget.msTimerEvitarDuploClique
    if (ms === null || ms === undefined) return
    this.isTapHabilitado = false
    void postDelayed(ms <= 0 ? 1000 : ms).then(() => {
      this.isTapHabilitado = true
    })
  }

  private alternarSelecao(): void {
    this.isSelected = !this.isSelected
    this.forcarSetState()
    this.widget.onSelected?.(this.isSelected)
  }

  /** A tap on the row flips the switch, unless only the switch itself may. */
  get isRowTocaSwitch(): boolean {
    return this.isComSwitch && !this.widget.isTapApenasNoSwitch
  }

  get isTocavel(): boolean {
    return this.isRowTocaSwitch || !!this.widget.onTapTile || !!this.widget.isEmModoSelecaoOneTap
  }

  readonly onTap = (): void => {
    if (!this.isTapHabilitado) return
    const { widget } = this
    if (widget.isSelectableLongPress && widget.isEmModoSelecaoOneTap) {
      this.alternarSelecao()
      return
    }
    if (this.isRowTocaSwitch) this.onSwitchChanged(!this.switchValue)
    if (widget.onTapTile) {
      widget.onTapTile()
      this.onTapTratarMsDuploClique()
    }
    widget.onTapTileComParamDebug?.(this)
  }

  readonly onTapDown = (): void => {
    if (this.isTapHabilitado) this.widget.onTapDownTile?.()
  }

  readonly onLongPress = (): void => {
    if (this.widget.isSelectableLongPress) this.alternarSelecao()
    this.widget.onLongPress?.()
  }

  /** Lights the tile up as if it had been tapped, to draw the eye to it. */
  animarRipple({ delay }: { delay?: Milissegundos } = {}): Promise<void> {
    return animarRippleWithInk(delay, this)
  }

  static readonly animarRippleWithInk = animarRippleWithInk
}

/** The one configurable row of every dialog: icons, title, switch, slider, and what a tap does. */
export function ListTileVKWidget(props: ListTileVKProps) {
  const state = useEstado(() => new ListTileVKState(props), props.chave)
  state.receber(props)
  const revisao = state.acompanhar()
  const escala = props.usarScaleAnimAoInvesDeRipple ?? false
  const { isTocavel } = state
  const comTapDown = isTocavel || !!props.onTapDownTile
  const comLongo = !!props.onLongPress || !!props.isSelectableLongPress
  const tinta = useTinta(() => state.elemento)
  const toque = useToque(
    escala
      ? {}
      : {
          ...(isTocavel || comLongo ? tinta : {}),
          onTapDown: comTapDown
            ? e => {
                if (isTocavel) tinta.onTapDown?.(e)
                state.onTapDown()
              }
            : null,
          onTap: isTocavel ? state.onTap : null,
          onLongPress: comLongo ? state.onLongPress : null,
        },
  )
  if (!escala) return <CaixaTile w={props} revisao={revisao} state={state} toque={toque} />
  return (
    <ScaleClicavelWidget
      class={props.widthWrapContent && !props.width ? 'ltvk--enxuto' : undefined}
      onTap={isTocavel ? state.onTap : null}
      onTapDown={comTapDown ? state.onTapDown : null}
      onLongPress={comLongo ? state.onLongPress : null}
      rotulo={props.rotulo ?? props.tit}
    >
      <CaixaTile w={props} revisao={revisao} state={state} toque={null} />
    </ScaleClicavelWidget>
  )
}

type Toque = ReturnType<typeof useToque>

interface CaixaTileProps {
  w: OpcoesListTileVK
  /** A new number is what makes this view draw again when only the state has changed. */
  revisao: number
  state: ListTileVKState
  toque: Toque | null
}

function CaixaTile({ w, state, toque }: CaixaTileProps) {
  const { isTocavel, isComSwitch } = state
  const ligado = !isComSwitch || state.switchValue
  const arredondado = w.setAparenciaRoundedBtn ?? false
  const icnsEsq = w.icnsEsq ?? []
  const icnsDir = w.icnsDir ?? []
  const juntos = w.forcarIcnsJuntosAoTit ?? false
  const temTitulo = !!(w.tit || w.titEstilizado?.length)
  const gap = w.paddingIcnToTit ?? (icnsEsq.length > 0 && w.tit ? 5 : 0)

  // What a keyboard and a screen reader can act on: the tile itself, or its title when other controls stand inside.
  const outrosControles = isComSwitch || !!w.addSlider || !!w.widgetAbaixoTitulo || [...icnsEsq, ...icnsDir].some(ehInterativo)
  const soSwitch = state.isRowTocaSwitch && !w.onTapTile && !w.isEmModoSelecaoOneTap
  const focoNoTitulo = outrosControles && temTitulo
  const foco =
    toque && isTocavel && !soSwitch
      ? ({
          role: 'button',
          tabIndex: 0,
          'aria-pressed': w.isPressed !== undefined || w.isSelectableLongPress ? state.isPressionado : undefined,
          // A title without its middle is still read whole.
          'aria-label': w.rotulo ?? (typeof w.aplicarMiddleEllipsisOverflowFraction === 'number' ? (w.tit ?? undefined) : undefined),
          onKeyDown: toque.onKeyDown,
        } as const)
      : {}

  // Fingers reach the tile everywhere, whichever part of it has the focus.
  const gestos = toque && { onPointerDown: toque.onPointerDown, onClick: toque.onClick, onContextMenu: toque.onContextMenu }

  const slider = w.addSlider ? <SliderTile w={w} ligado={ligado} /> : null
  const interruptor = isComSwitch ? (
    <SwitchDialogStyleWidget
      chave={state.kSwitch}
      onChanged={state.onSwitchChanged}
      initialValue={state.switchValue}
      thumbIcon={w.icnSwitchThumb}
      podeMudar={state.podeMudarSwitch}
      rotulo={w.rotulo ?? w.tit}
    />
  ) : null
  const switchAntes = w.switchAEsqIcnsDir ?? true
  const bottomEsq = w.dividerBottomPaddingLeft ?? 16
  const bottomDir = w.dividerBottomPaddingRight ?? 16

  return (
    <div
      ref={e => {
        state.elemento = e
      }}
      class={classes(state, arredondado)}
      style={estiloCaixa(state, arredondado)}
      {...gestos}
      {...(focoNoTitulo ? {} : foco)}
    >
      {w.addDividerTop && (
        <DividerDialogTile
          indent={w.dividerTopPaddingLeft ?? bottomEsq}
          endIndent={w.dividerTopPaddingRight ?? bottomDir}
          cor={w.corDivider}
        />
      )}
      <div class="ltvk__linha" style={{ justifyContent: juntos ? 'center' : 'flex-start' }}>
        {icones(icnsEsq, state)}
        {gap !== 0 && <span style={{ flex: 'none', width: gap }} />}
        <div
          class={`ltvk__tit${juntos ? ' ltvk__tit--junto' : ''}`}
          style={{
            justifyContent: eixoCss(w.titMainAxisAlignment ?? 'center'),
            alignItems: eixoCss(w.titCrossAxisAlignment ?? (arredondado ? 'center' : 'start')),
          }}
          {...(focoNoTitulo ? foco : {})}
        >
          {w.widgetAcimaTitulo}
          {titulo(w, w.titColor ?? (ligado ? state.corOn : state.corOff), arredondado)}
          {!w.sliderADireitaTit && slider}
          {w.widgetAbaixoTitulo}
        </div>
        {switchAntes && interruptor}
        {w.sliderADireitaTit && slider}
        {icones(icnsDir, state)}
        {!switchAntes && interruptor}
      </div>
      {w.addDividerBottom && <DividerDialogTile indent={bottomEsq} endIndent={bottomDir} cor={w.corDivider} />}
      {arredondado && w.forcarAparenciaRoundedComoForegroundDecoration ? (
        <span class="ltvk__frente" style={decoracaoArredondada(state)} />
      ) : (
        w.isExibirUpdateDot && (
          <span
            class="ltvk__ponto"
            style={{ left: `${(w.alignmentUpdateDot?.x ?? 0.8) * 100}%`, top: `${(w.alignmentUpdateDot?.y ?? 0.2) * 100}%` }}
          />
        )
      )}
    </div>
  )
}

function ehInterativo({ opcoes }: IconHolder): boolean {
  return !!opcoes.onPressed || !!opcoes.widgetBuilder || (opcoes.widget !== undefined && opcoes.widget !== null)
}

// Plain functions where a view has no state of its own: a long list builds these by the hundred.
function icones(holders: readonly IconHolder[], state: ListTileVKState): ComponentChild {
  if (holders.length === 0) return null
  return (
    <div class="ltvk__icones">
      {holders.map((holder, i) => {
        const { key, onPressedComSource, widgetBuilder } = holder.opcoes
        return <IconButtonVK key={key ?? i} holder={holder} source={onPressedComSource || widgetBuilder ? state : null} />
      })}
    </div>
  )
}

function titulo(w: OpcoesListTileVK, cor: Cor, arredondado: boolean): ComponentChild {
  if (!w.tit && !w.titEstilizado?.length) return null
  const estilo: EstiloTexto = w.titTextStyle ?? {
    color: cor,
    fontSize: w.fontSize ?? (arredondado || isTela7Mais() ? 18 : 16),
    fontWeight: w.fontWeight ?? 400,
    letterSpacing: w.titLetterSpacing ?? undefined,
    height: w.titFontHeight ?? undefined,
    fontFamily: w.fontFamily ?? undefined,
  }
  const linhas = {
    textAlign: w.titTextAlign ?? (arredondado ? ('center' as const) : ('left' as const)),
    maxLines: w.titMaxLines,
    softWrap: w.titSoftWrap,
    overflow: w.titTextOverflow,
  }
  const runs = w.titEstilizado?.length ? TextoEstilizadoHolder.buildRichText(w.titEstilizado, estilo, linhas) : null
  return (
    <>
      {runs}
      {w.tit ? textoTitulo(w, w.tit, estilo, linhas) : null}
    </>
  )
}

function textoTitulo(w: OpcoesListTileVK, tit: string, estilo: EstiloTexto, linhas: OpcoesLinhas): ComponentChild {
  if (w.titStrokeColor !== undefined && w.titStrokeColor !== null)
    return <BorderedText texto={tit} style={estilo} strokeColor={w.titStrokeColor} strokeWidth={w.titStrokeWidth ?? 1} {...linhas} />
  const fraction = w.aplicarMiddleEllipsisOverflowFraction
  if (fraction !== undefined && fraction !== null)
    return (
      <MiddleEllipsisText texto={tit} style={estilo} fraction={fraction} txtSeOverflow={w.aplicarMiddleEllipsisOverflow_txtSeOverflow} />
    )
  return (
    <span class="ltvk__texto" style={{ ...textoCss(estilo), ...linhasCss(linhas) }}>
      {tit}
    </span>
  )
}

function SliderTile({ w, ligado }: { w: OpcoesListTileVK; ligado: boolean }) {
  const cor = ligado ? COR_CLARA : COR_SECUNDARIA
  const slider = (
    <div style={{ boxSizing: 'border-box', width: w.largSlider ?? '100%', maxWidth: '100%', padding: margensCss(w.sliderPadding) }}>
      <MeuSliderWidget
        dono={w}
        value={w.sliderInitialValue ?? 50}
        min={w.sliderMin ?? 0}
        max={w.sliderMax ?? 100}
        divisions={w.sliderDivisions}
        onChanged={w.onSliderChanged}
        onChangeEnd={w.onSliderChangeEnd}
        corThumb={cor}
        corTrackActive={cor}
        corTrackInactive={w.corTrackSliderInactive}
        enabled={ligado}
        overlayShapeRadius={w.sliderOverlayShapeRadius}
        rotulo={w.rotulo ?? w.tit}
      />
    </div>
  )
  if (!w.largSliderContainer) return slider
  return <div style={{ flex: 'none', display: 'flex', justifyContent: 'center', width: w.largSliderContainer }}>{slider}</div>
}

const alturaDe = (w: OpcoesListTileVK): number => w.height ?? Dimens.alturaTileBlurredDialogListDefault

function classes(state: ListTileVKState, arredondado: boolean): string {
  const w = state.widget
  return [
    'ltvk kit-toque',
    arredondado && !w.forcarAparenciaRoundedComoForegroundDecoration && 'ltvk--botao',
    state.isTocavel && 'ltvk--tocavel',
    w.widthWrapContent && !w.width && 'ltvk--enxuto',
    alturaDe(w) >= 40 && 'ltvk--alto',
  ]
    .filter(Boolean)
    .join(' ')
}

/** The rounded look as one coat: fill, border, corners and shadows. */
function decoracaoArredondada(state: ListTileVKState): CSSProperties {
  const w = state.widget
  const cheio = state.isPressionado
    ? corParaCss(w.btnFillColorPressed ?? ColorsRes.listTileVKPressed)
    : w.usarScaleAnimAoInvesDeRipple
      ? corParaCss(w.btnFillColor ?? ColorsRes.corBtnsAparenciaDialogBlurred)
      : null
  return {
    backgroundImage: cheio ? `linear-gradient(${cheio}, ${cheio})` : undefined,
    border: bordaCss({ color: w.btnBorderColor ?? 0x33ffffff, width: w.borderWidth ?? 1 }),
    borderRadius: raiosCss(w.borderRaidusAparenciaRounded ?? 20),
    boxShadow: sombrasCss(w.boxShadow ?? state.glow),
  }
}

function estiloCaixa(state: ListTileVKState, arredondado: boolean): CSSProperties {
  const w = state.widget
  const altura = alturaDe(w)
  const caixa: CSSProperties = {
    minHeight: altura === -1 ? undefined : altura,
    width: w.width ?? undefined,
    padding: margensCss(w.paddingTile),
  }
  // The surface under the light of a tap carries the button's own colour.
  if (arredondado && !w.usarScaleAnimAoInvesDeRipple)
    caixa.backgroundColor = corParaCss(w.btnFillColor ?? ColorsRes.corBtnsAparenciaDialogBlurred)
  if (arredondado && !w.forcarAparenciaRoundedComoForegroundDecoration) return { ...caixa, ...decoracaoArredondada(state) }
  const sombras = [...(state.glow ?? [])]
  const cheio = state.isPressionado ? (w.btnFillColorPressed ?? ColorsRes.listTileVKPressed) : w.tileFillColor
  let boxShadow = sombrasCss(sombras)
  if (state.isPressionado && w.borderTile) {
    // Drawn inside, so that the content doesn't move when the tile is chosen.
    const borda = `inset 0 0 0 ${w.borderTile.width ?? 1}px ${corParaCss(w.borderTile.color)}`
    boxShadow = boxShadow ? `${borda}, ${boxShadow}` : borda
  }
  return {
    ...caixa,
    backgroundImage: cheio === null || cheio === undefined ? undefined : `linear-gradient(${corParaCss(cheio)}, ${corParaCss(cheio)})`,
    borderRadius: raiosCss(arredondado ? (w.borderRaidusAparenciaRounded ?? 20) : (w.borderRaidus ?? 4)),
    boxShadow,
  }
}

/** Small rounded buttons pass this as `borderRaidusAparenciaRounded`. */
ListTileVKWidget.borderRadiusBtnAparenciaPequena = 12 as Raios
