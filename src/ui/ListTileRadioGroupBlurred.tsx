/*
 * Draws a tile whose title stands over a row of tappable segments and remembers which one is
 * selected, or which several. Each drawing first hands the props to the state object and then
 * reads its signals, so that a later change of index or revision draws the view again. A tap goes
 * from the segment's own tile to `tocar`, which moves the selection, asks that segment's callback
 * and lets a number in the answer override the index. With multiple selection the map decides
 * which segments look pressed; otherwise the index does.
 */
import './ListTileRadioGroupBlurred.css'
import { signal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import { isLowBudgetPerf } from '../foundation/dispositivo'
import type { Rebuildable } from '../foundation/Rebuildable'
import type { Ancora } from './Ancora'
import { ChaveEstado } from './ChaveEstado'
import { type AlinhamentoEixo, COR_CLARA, COR_SECUNDARIA, type Cor, type Margens, margensCss, type Raios } from './estilos'
import { FadingEdgeScrollView } from './FadingEdgeScrollView'
import { IconHolder } from './IconHolder'
import type { NomeIcone } from './icones/desenhos'
import { type ListTileVKState, ListTileVKWidget } from './ListTileVK'
import type { TextoEstilizadoHolder } from './TextoEstilizadoHolder'
import { useEstado } from './useEstado'

/** One segment. A number that its callback returns becomes the selection. */
export interface RadioGroupBtnsContainer {
  tit?: string | null
  isBold?: boolean
  /**
   * Runs when the index has already moved to `tocado`; `anterior` is the one from before the tap.
   */
  onTap?: ((anterior: number, tocado: number) => number | null | undefined | void) | null
  /** Used when `onTap` is absent. */
  onTapTile?:
    | ((
        anterior: number,
        tocado: number,
        selecionado: boolean,
        opcoes: { tileRadio: ListTileRadioGroupBlurredState },
      ) => number | null | undefined | void)
    | null
  titEstilizado?: readonly TextoEstilizadoHolder[] | null
  widgetAcimaTitulo?: ComponentChild
}

export interface ListTileRadioGroupBlurredProps {
  chave?: ChaveEstado<ListTileRadioGroupBlurredState> | null
  btns: readonly RadioGroupBtnsContainer[]
  /**
   * Least height of the row and height of each segment's tile, without the title above them.
   */
  alturaBtns: number
  larguraBtns: number
  tit?: string | null
  /** Colour of title, left icon and segment labels. */
  titColor?: Cor | null
  tamFonteTit?: number | null
  titFonteWeight?: number
  titMaxLines?: number
  titCrossAxisAlignment?: AlinhamentoEixo | null
  /**
   * Goes to the segment labels, as 1 when absent; the title over the row doesn't receive it.
   */
  titFontHeight?: number | null
  tamFonteBtns?: number | null
  /**
   * Segment labels then ignore `titColor`: light while selected, secondary otherwise. Title and
   * left icon keep theirs.
   */
  titColorEIcnColorReativosAIsPressed?: boolean
  icnEsq?: NomeIcone | null
  icnsEsq?: readonly IconHolder[] | null
  icnsDir?: readonly IconHolder[]
  /** −1 selects nothing. */
  initialIndex?: number
  /** Given: the owner's word at every drawing. */
  idxAtual?: number | null
  isPermitirSelecaoMultipla?: boolean
  mapIdxsBtnsSelecionadosInitial?: ReadonlyMap<number, boolean> | null
  mapIdxsBtnsSelecionadosAtual?: ReadonlyMap<number, boolean> | null
  corBtnSelecionado?: Cor | null
  /**
   * Looked up by segment index. A missing or null entry falls back to `corBtnSelecionado`, then to
   * `AZUL`.
   */
  lCoresBtnsSelecionados?: readonly (Cor | null)[] | null
  corBtnNaoSelecionado?: Cor | null
  btnBorderColor?: Cor | null
  borderRaidusAparenciaRounded?: Raios | null
  isForcarFullRoundedBtns?: boolean
  spaceBetweenBtns?: number | null
  btnsAlinhadosCentro?: boolean
  marginTitToGroupBtns?: number
  usarScroll?: boolean
  paddingTile?: Margens | null
  height?: number | null
  width?: number | null
  addDividerBottom?: boolean
  addDividerTop?: boolean
  dividerTopPaddingLeft?: number | null
  dividerTopPaddingRight?: number | null
}

const AZUL: Cor = 0xff2196f3

/** Which segment is selected, or which ones. */
export class ListTileRadioGroupBlurredState implements Ancora, Rebuildable {
  readonly kTile = new ChaveEstado<ListTileVKState>('ListTileVKState')
  /** The selected index. Owners may set it. */
  readonly vnIdxSelecionado
  /**
   * A copy, so that toggling a segment leaves the owner's map as it was. An index without an entry
   * counts as not selected.
   */
  readonly mapSelecionados: Map<number, boolean>
  /**
   * Changing a plain Map notifies nobody; raising this number is what makes the view read the map
   * again.
   */
  private readonly vnRevisao = signal(0)

  constructor(private props: ListTileRadioGroupBlurredProps) {
    this.vnIdxSelecionado = signal(props.idxAtual ?? props.initialIndex ?? 0)
    this.mapSelecionados = new Map(props.mapIdxsBtnsSelecionadosAtual ?? props.mapIdxsBtnsSelecionadosInitial ?? [])
  }

  /**
   * Comes from the key of the outer tile, so the anchor is the whole row with its title, not the
   * segment tapped.
   */
  get elemento(): Element | null {
    return this.kTile.elemento
  }

  receber(props: ListTileRadioGroupBlurredProps): void {
    // A drawing caused by the state's own signals brings the same props object. Without this exit
    // it would put `idxAtual` back over a tap that the owner hasn't answered yet.
    if (props === this.props) return
    this.props = props
    if (props.idxAtual !== undefined && props.idxAtual !== null) this.vnIdxSelecionado.value = props.idxAtual
    if (props.isPermitirSelecaoMultipla && props.mapIdxsBtnsSelecionadosAtual) {
      // Emptied first, so that an index the owner has dropped doesn't stay selected.
      this.mapSelecionados.clear()
      for (const [i, s] of props.mapIdxsBtnsSelecionadosAtual) this.mapSelecionados.set(i, s)
    }
  }

  acompanhar(): number {
    return this.vnRevisao.value
  }

  forcarSetState(): void {
    this.vnRevisao.value++
  }

  isSelecionado(indice: number): boolean {
    return this.props.isPermitirSelecaoMultipla ? (this.mapSelecionados.get(indice) ?? false) : indice === this.vnIdxSelecionado.value
  }

  /**
   * Moves the selection before asking the callback, so that a callback reading the state finds the
   * tap already applied. With 0 selected, a tap on 2 sets 2 and calls back with (0, 2): no number
   * leaves 2, while an answer of 0 takes the tap back.
   */
  tocar(indice: number): void {
    // Has to be read before the index is overwritten below.
    const anterior = this.vnIdxSelecionado.peek()
    const multipla = this.props.isPermitirSelecaoMultipla ?? false
    const estava = indice === anterior
    this.vnIdxSelecionado.value = indice
    if (multipla) {
      this.mapSelecionados.set(indice, !(this.mapSelecionados.get(indice) ?? false))
      this.forcarSetState()
    }
    const btn = this.props.btns[indice]
    // Also ends here when no segment has this index. The tapped index, and the toggle if several
    // may be selected, stay in force.
    if (!btn?.onTap && !btn?.onTapTile) return
    // The meaning depends on the mode: with multiple selection it is the state after the toggle,
    // with a single one whether the segment was selected before the tap.
    const selecionado = multipla ? (this.mapSelecionados.get(indice) ?? false) : estava
    const resposta = btn.onTap ? btn.onTap(anterior, indice) : btn.onTapTile?.(anterior, indice, selecionado, { tileRadio: this })
    // Tested by type and not by truth, because 0 is a valid index.
    const novo = typeof resposta === 'number' ? resposta : null
    if (novo === null && !multipla) return
    // With multiple selection an answer without a number resets the index to 0, which the next tap
    // then reports as `anterior`. What looks selected doesn't change by this, since the map
    // decides there.
    this.vnIdxSelecionado.value = novo ?? 0
    this.forcarSetState()
  }
}

/** A title over a row of segments, of which one is selected, or several. */
export function ListTileRadioGroupBlurredWidget(props: ListTileRadioGroupBlurredProps) {
  const state = useEstado(() => new ListTileRadioGroupBlurredState(props), props.chave)
  // Must come before `isSelecionado` is asked below, or this drawing would show the selection of
  // the previous props.
  state.receber(props)
  // The result isn't needed: reading the signal while drawing is what subscribes the view to it.
  state.acompanhar()
  const { btns, alturaBtns, larguraBtns, titColor, spaceBetweenBtns, usarScroll = false } = props
  const icnsEsq = props.icnsEsq ?? (props.icnEsq ? [new IconHolder(props.icnEsq, { icnColor: titColor ?? COR_CLARA })] : [])
  // Segments count as joined when no gap, no own radius and no full rounding is asked for. A gap
  // of 0 is the same as none.
  const colado = !spaceBetweenBtns && !props.isForcarFullRoundedBtns && !props.borderRaidusAparenciaRounded
  const classe = `grupo-radio${props.btnsAlinhadosCentro ? ' grupo-radio--centro' : ''}${usarScroll ? ' grupo-radio--rola' : ''}${colado ? ' grupo-radio--colado' : ''}`
  const linha = (
    // biome-ignore lint/a11y/useSemanticElements: a fieldset brings a frame and a layout of its own
    <div
      class={classe}
      role="group"
      aria-label={props.tit ?? undefined}
      style={{ minHeight: alturaBtns, padding: margensCss(props.paddingTile), gap: spaceBetweenBtns ?? undefined, boxSizing: 'border-box' }}
    >
      {btns.map((btn, i) => {
        // Drives fill, label colour and weight together. A bold label stays at 700 whether
        // selected or not; others go to 600 while selected.
        const selecionado = state.isSelecionado(i)
        return (
          <ListTileVKWidget
            key={i}
            setAparenciaRoundedBtn
            isPressed={selecionado}
            tit={btn.tit}
            titEstilizado={btn.titEstilizado}
            widgetAcimaTitulo={btn.widgetAcimaTitulo}
            titColor={props.titColorEIcnColorReativosAIsPressed ? (selecionado ? COR_CLARA : COR_SECUNDARIA) : titColor}
            fontSize={props.tamFonteBtns ?? 13}
            fontWeight={btn.isBold ? 700 : selecionado ? 600 : undefined}
            titFontHeight={props.titFontHeight ?? 1}
            titTextAlign="center"
            height={alturaBtns}
            width={larguraBtns}
            paddingTile={{ left: 2, right: 2 }}
            btnFillColorPressed={props.lCoresBtnsSelecionados?.[i] ?? props.corBtnSelecionado ?? AZUL}
            btnFillColor={props.corBtnNaoSelecionado}
            btnBorderColor={props.btnBorderColor}
            borderRaidusAparenciaRounded={
              props.borderRaidusAparenciaRounded ?? (props.isForcarFullRoundedBtns ? null : cantos(i, btns.length))
            }
            onTapTile={() => state.tocar(i)}
          />
        )
      })}
    </div>
  )
  const grupo = usarScroll ? (
    <FadingEdgeScrollView horizontal semBarra forcarSkip={isLowBudgetPerf()} style={{ width: '100%' }}>
      {linha}
    </FadingEdgeScrollView>
  ) : (
    linha
  )
  return (
    <ListTileVKWidget
      chave={state.kTile}
      tit={props.tit}
      titColor={titColor}
      fontSize={props.tamFonteTit}
      fontWeight={props.titFonteWeight}
      titMaxLines={props.titMaxLines ?? 1}
      titSoftWrap={false}
      titTextOverflow="fade"
      titTextAlign="center"
      titCrossAxisAlignment={props.titCrossAxisAlignment}
      icnsEsq={icnsEsq}
      icnsDir={props.icnsDir}
      addDividerBottom={props.addDividerBottom}
      addDividerTop={props.addDividerTop}
      dividerTopPaddingLeft={props.dividerTopPaddingLeft}
      dividerTopPaddingRight={props.dividerTopPaddingRight}
      height={props.height ?? 76}
      width={props.width}
      widgetAbaixoTitulo={<div style={{ width: '100%', minWidth: 0, paddingTop: props.marginTitToGroupBtns ?? 6 }}>{grupo}</div>}
    />
  )
}

/** The row is round at its ends only. */
function cantos(i: number, quantos: number): Raios {
  // A lone segment is both ends, so it is tested first. Of three, index 0 gets its left corners at
  // 20, index 1 gets 1 all round and index 2 its right corners at 20.
  if (quantos === 1) return 20
  if (i === 0) return { topLeft: 20, bottomLeft: 20 }
  return i === quantos - 1 ? { topRight: 20, bottomRight: 20 } : 1
}
