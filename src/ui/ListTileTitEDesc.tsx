/*
 * Draws a list row with a one-line title, an optional description, icons on both sides and an
 * optional favourite heart, all on top of the general tile. The widget works out the colours from
 * the tile's switch, gathers the icon lists and passes its own text block as the content below the
 * tile's title, which it leaves empty. When the switch is moved by a tap, the tile reports it, the
 * owner hears of it and the row draws itself again, so that its colours follow.
 */
import type { ComponentChild } from 'preact'
import { useState } from 'preact/hooks'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Rebuildable } from '../foundation/Rebuildable'
import { Strings } from '../texts/Strings'
import { ChaveEstado } from './ChaveEstado'
import { COR_CLARA, COR_SECUNDARIA, type Cor, type EstiloTexto, linhasCss, type TransbordoTexto, textoCss } from './estilos'
import { IconHolder } from './IconHolder'
import type { NomeIcone } from './icones/desenhos'
import { type ListTileVKState, ListTileVKWidget, type OpcoesListTileVK } from './ListTileVK'
import { TextoEstilizadoHolder } from './TextoEstilizadoHolder'

/**
 * The tile's options that an owner may set here too. The widget hands them on one by one, so a
 * name added to this list also needs its line there.
 */
type OpcoesHerdadas = Pick<
  OpcoesListTileVK,
  | 'addSwitch'
  | 'borderTile'
  | 'btnFillColorPressed'
  | 'corDivider'
  | 'dividerBottomPaddingLeft'
  | 'dividerBottomPaddingRight'
  | 'height'
  | 'initialSwitchValue'
  | 'isEmModoSelecaoOneTap'
  | 'isPressed'
  | 'isSelectableLongPress'
  | 'isSelected'
  | 'isTapApenasNoSwitch'
  | 'onSelected'
  | 'onSwitchChanged'
  | 'onTapTile'
  | 'onTapTileComParamDebug'
  | 'switchAEsqIcnsDir'
>

export interface ListTileTitEDescProps extends OpcoesHerdadas {
  /** Key of the inner tile. */
  chave?: ChaveEstado<ListTileVKState> | null
  tit: string
  /**
   * Null or empty draws no line. Given together with `descComoTextoEstilizado`, both show, this
   * one first.
   */
  desc?: string | null
  descComoTextoEstilizado?: readonly TextoEstilizadoHolder[] | null
  descColor?: Cor | null
  /**
   * Replaces the composed style as a whole: `descColor`, `tamFonteDesc`, `descHeight` and the
   * switch's colour then have no effect.
   */
  descTextStyle?: EstiloTexto | null
  tamFonteDesc?: number | null
  descHeight?: number | null
  descMaxLines?: number | null
  descSoftWrap?: boolean | null
  descTextOverflow?: TransbordoTexto | null
  titColor?: Cor | null
  titTextStyle?: EstiloTexto | null
  tamFonteTit?: number | null
  icnEsq?: NomeIcone | null
  /** Icons before that one. */
  icnsEsqAdicionais?: readonly IconHolder[] | null
  icnsDirAdicionais?: readonly IconHolder[] | null
  /** True: they come before the favourite heart. */
  icnsDirAdicionaisAntesDirNormais?: boolean
  /** Further width that the text leaves free. */
  customSpaceIcons?: number | null
  /**
   * Applied as left padding of the text block; the tile itself is told 0, so the space isn't added
   * twice.
   */
  paddingIcnToTit?: number
  /** Given: a heart, filled when true. */
  isFavorito?: boolean | null
  onTapFavorito?: (() => void) | null
  /**
   * On when absent, unlike in the tile itself.
   */
  addDividerBottom?: boolean
}

/** A row of a list of files: a title on one line and its description below. */
export class ListTileTitEDescState implements Rebuildable {
  readonly kTile = new ChaveEstado<ListTileVKState>('ListTileVKState')

  constructor(private readonly redesenhar: () => void) {}

  forcarSetState(): void {
    this.redesenhar()
  }
}

export function ListTileTitEDescWidget(props: ListTileTitEDescProps) {
  const [, setRevisao] = useState(0)
  // Built once. It may keep the first drawing's closure, because the setter stays the same and the
  // update works from the current number.
  const [state] = useState(() => new ListTileTitEDescState(() => setRevisao(r => r + 1)))
  // The same key is given to the tile below, so the state read for the colours is that of the tile
  // on screen.
  const kTile = props.chave ?? state.kTile
  const cores = coresPeloSwitch(kTile.currentState, props.addSwitch, props.initialSwitchValue)
  // Writes into the owner's own holders, and this happens just in rows with a switch; elsewhere
  // the additional icons keep the colour they came with.
  if (props.addSwitch) for (const icone of props.icnsEsqAdicionais ?? []) icone.icnColor = cores.titulo

  // The row itself keeps the text clear of its icons; what the owner reserves beyond them stays free too.
  const icones = (props.icnEsq ? 40 : 0) + (props.isFavorito === undefined || props.isFavorito === null ? 0 : 40)
  // The left icon and the heart count 40 each. With both, a `customSpaceIcons` of 100 leaves 20 of
  // padding, and 60 would give −20, which becomes 0. Additional icons aren't counted.
  const reservado = Math.max(0, (props.customSpaceIcons ?? 0) - icones)
  // A new array, because the icon pushed below mustn't end up in the owner's list.
  const esquerda = [...(props.icnsEsqAdicionais ?? [])]
  if (props.icnEsq) esquerda.push(new IconHolder(props.icnEsq, { icnColor: cores.titulo }))

  const adicionais = props.icnsDirAdicionais ?? []
  const antes = props.icnsDirAdicionaisAntesDirNormais ?? true
  const direita = antes ? [...adicionais] : []
  // False still draws the outlined heart; null or absent draws none.
  if (props.isFavorito !== undefined && props.isFavorito !== null)
    direita.push(
      new IconHolder(props.isFavorito ? 'heart' : 'heart-outline', {
        icnColor: props.isFavorito ? 0xfff44336 : COR_SECUNDARIA,
        onPressed: () => props.onTapFavorito?.(),
        rotulo: Strings.rotuloFavorito,
      }),
    )
  if (!antes) direita.push(...adicionais)

  // As the title is drawn in the content and not passed as `tit`, `rotulo` is what names the row
  // for screen readers, and a tappable row takes the focus as a whole.
  return (
    <ListTileVKWidget
      chave={kTile}
      height={props.height}
      paddingIcnToTit={0}
      addDividerBottom={props.addDividerBottom ?? true}
      dividerBottomPaddingLeft={props.dividerBottomPaddingLeft}
      dividerBottomPaddingRight={props.dividerBottomPaddingRight}
      corDivider={props.corDivider}
      isPressed={props.isPressed}
      btnFillColorPressed={props.btnFillColorPressed}
      borderTile={props.borderTile}
      addSwitch={props.addSwitch}
      initialSwitchValue={props.initialSwitchValue}
      isTapApenasNoSwitch={props.isTapApenasNoSwitch}
      switchAEsqIcnsDir={props.switchAEsqIcnsDir}
      isSelectableLongPress={props.isSelectableLongPress}
      isSelected={props.isSelected}
      isEmModoSelecaoOneTap={props.isEmModoSelecaoOneTap}
      onSelected={props.onSelected}
      onTapTile={props.onTapTile}
      onTapTileComParamDebug={props.onTapTileComParamDebug}
      onSwitchChanged={valor => {
        // The tile has stored the new value before it calls this, so the drawing requested next
        // already finds the right colours.
        props.onSwitchChanged?.(valor)
        state.forcarSetState()
      }}
      icnsEsq={esquerda}
      icnsDir={direita}
      titCrossAxisAlignment="stretch"
      rotulo={props.tit}
      widgetAbaixoTitulo={textos(props, cores, reservado)}
    />
  )
}

/** While the switch is off, title, icons and description take the colour of what is off. */
export function coresPeloSwitch(tile: ListTileVKState | null, addSwitch = false, inicial = false): { titulo: Cor; descricao: Cor } {
  if (!addSwitch) return { titulo: COR_CLARA, descricao: COR_SECUNDARIA }
  // Before the tile exists there is no state to ask, so the first drawing relies on the initial
  // value.
  const ligado = tile?.switchValue ?? inicial
  // The description has the off colour in both positions; the switch changes the title and the
  // icons that share its colour.
  return { titulo: ligado ? (tile?.corOn ?? COR_CLARA) : (tile?.corOff ?? COR_SECUNDARIA), descricao: tile?.corOff ?? COR_SECUNDARIA }
}

function textos(props: ListTileTitEDescProps, cores: { titulo: Cor; descricao: Cor }, reservado: number): ComponentChild {
  // A given style is taken as it is, so neither `titColor`, `tamFonteTit` nor the switch's colour
  // reaches the title then.
  const titulo = props.titTextStyle ?? {
    color: props.titColor ?? cores.titulo,
    fontSize: props.tamFonteTit ?? (isTela7Mais() ? 18 : 16),
  }
  const descricao = props.descTextStyle ?? {
    color: props.descColor ?? cores.descricao,
    fontSize: props.tamFonteDesc ?? 14,
    height: props.descHeight ?? undefined,
  }
  const linhas = { maxLines: props.descMaxLines, softWrap: props.descSoftWrap, overflow: props.descTextOverflow }
  return (
    <div style={{ minWidth: 0, paddingLeft: props.paddingIcnToTit || undefined, paddingRight: reservado || undefined }}>
      <span style={{ display: 'block', ...textoCss(titulo), ...linhasCss({ maxLines: 1, overflow: 'fade', textAlign: 'left' }) }}>
        {props.tit}
      </span>
      {props.desc && (
        <span style={{ display: 'block', ...textoCss(descricao), ...linhasCss({ ...linhas, textAlign: 'left' }) }}>{props.desc}</span>
      )}
      {props.descComoTextoEstilizado?.length ? TextoEstilizadoHolder.buildRichText(props.descComoTextoEstilizado, descricao, linhas) : null}
    </div>
  )
}
