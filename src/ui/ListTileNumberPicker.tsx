/*
 * Lays out a tile with texts on the left and, on the right, a number picker, further icons and an
 * optional button that offers a stored number. The number belongs to the caller: it comes in as
 * `value`, and changes go out through onChanged. The switch position belongs to the tile instead,
 * and is read back through its key while rendering to set the colours and to enable or disable the
 * picker. That is why a switch change has to force a new render here.
 */
import { useState } from 'preact/hooks'
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais } from '../foundation/dispositivo'
import { Strings } from '../texts/Strings'
import { ChaveEstado } from './ChaveEstado'
import { type Alinhamento, type Cor, type EstiloTexto, type Margens, textoCss } from './estilos'
import { IconHolder } from './IconHolder'
import { Icone } from './icones/Icone'
import { coresPeloSwitch } from './ListTileTitEDesc'
import { type ListTileVKState, ListTileVKWidget } from './ListTileVK'
import { NumberPickerVKWidget, type NumberPickerVKWidgetState } from './NumberPickerVK'

export interface ListTileNumberPickerProps {
  chave?: ChaveEstado<ListTileVKState> | null
  value: number
  onChanged: (valor: number) => void
  onFimMovimento: () => void
  pixelsPorUnidade: number
  /**
   * The range is 40 to 240 where min and max are left out.
   */
  min?: number
  max?: number
  larguraPicker?: number | null
  alturaPicker?: number | null
  alturaTile?: number | null
  txtPrincipal?: string | null
  txtDescricao?: string | null
  titFontSize?: number | null
  fontWeightTit?: number
  descFontSize?: number
  /**
   * Ignored when addSwitch is set, since the title then takes its colour from the switch.
   */
  titColor?: Cor | null
  fontFamlily?: string | null
  isBPM?: boolean
  exibirLabelTempo?: boolean
  isDelayMode?: boolean
  textStyleNumBpm?: EstiloTexto | null
  textStyleLabelBpm?: EstiloTexto | null
  textStyleLabelTopo?: EstiloTexto | null
  sizeArrows?: number | null
  alignmentArrows?: Alinhamento | null
  alignmentNumBpm?: Alinhamento | null
  bottomLabelBPM?: number | null
  onGerarTxtValue?: ((valor: number) => string | null) | null
  onGerarTxtStyleByValue?: ((valor: number) => EstiloTexto | null) | null
  kNumberPicker?: ChaveEstado<NumberPickerVKWidgetState> | null
  /** A stored number that the tile offers again. */
  numToRestore?: number | null
  /**
   * Receives numToRestore on a tap. The row doesn't change its number by itself; the caller has to
   * pass the new `value`.
   */
  onTapNumToRestore?: ((valor: number) => void) | null
  icnsEsq?: readonly IconHolder[]
  icnsDir?: readonly IconHolder[]
  paddingLeft?: number
  paddingRight?: number
  /**
   * Replaces paddingLeft altogether; paddingRight still applies, as it is added as an item of its
   * own.
   */
  customPaddingTile?: Margens | null
  widthWrapContent?: boolean
  addDividerBottom?: boolean
  addSwitch?: boolean
  initialSwitchValue?: boolean
  isTapApenasNoSwitch?: boolean
  onSwitchChanged?: ((valor: boolean) => void) | null
}

/** A row with a title on the left and a number picker on the right. */
export function ListTileNumberPickerWidget(props: ListTileNumberPickerProps) {
  const [, setRevisao] = useState(0)
  // Created once and kept, so the switch can be read even when the caller passes no key.
  const [kPropria] = useState(() => new ChaveEstado<ListTileVKState>('ListTileVKState'))
  const kTile = props.chave ?? kPropria
  const tablet = isTela7Mais()
  const { addSwitch = false, fontFamlily, numToRestore, paddingRight = 0, textStyleNumBpm, widthWrapContent = false } = props
  const cores = coresPeloSwitch(kTile.currentState, addSwitch, props.initialSwitchValue)
  // Without a switch the picker is always enabled. With one, the tile's own value comes first, and
  // a false there is kept: ?? moves on to initialSwitchValue just for null or undefined, as before
  // the tile has a state.
  const ligado = !addSwitch || (kTile.currentState?.switchValue ?? props.initialSwitchValue ?? false)
  const familia = fontFamlily ?? undefined
  const titColor = addSwitch ? cores.titulo : (props.titColor ?? cores.titulo)

  const texto = (
    <div style={{ minWidth: 0, textAlign: 'left', overflowWrap: 'anywhere' }}>
      {props.txtPrincipal && (
        <div
          style={textoCss({
            color: titColor,
            fontSize: props.titFontSize ?? Dimens.tamFonteEstiloVel,
            fontWeight: props.fontWeightTit ?? 600,
            fontFamily: familia,
            height: 1.15,
          })}
        >
          {props.txtPrincipal}
        </div>
      )}
      {props.txtDescricao && (
        <div style={textoCss({ color: cores.descricao, fontSize: props.descFontSize ?? 14, fontFamily: familia, height: 1.2 })}>
          {props.txtDescricao}
        </div>
      )}
    </div>
  )

  // While the switch is off, inert also keeps the picker out of reach of the keyboard and screen
  // readers, which pointerEvents alone would not. A colour in textStyleNumBpm wins even then;
  // otherwise the number turns from 0xffe6e6e6 to 0xffb4b4b4. Without a switch or a style colour,
  // null is passed on.
  const picker = (
    <div style={{ flex: 'none', pointerEvents: ligado ? undefined : 'none' }} inert={!ligado}>
      <NumberPickerVKWidget
        chave={props.kNumberPicker}
        value={props.value}
        min={props.min ?? 40}
        max={props.max ?? 240}
        width={props.larguraPicker ?? 90}
        height={props.alturaPicker ?? (tablet ? 50 : 45)}
        onChanged={props.onChanged}
        onFimMovimento={props.onFimMovimento}
        pixelsPorUnidade={props.pixelsPorUnidade}
        color={textStyleNumBpm?.color ?? (addSwitch ? (ligado ? 0xffe6e6e6 : 0xffb4b4b4) : null)}
        isDelayMode={props.isDelayMode}
        isBPM={props.isBPM}
        exibirLabelTempo={props.exibirLabelTempo}
        fontFamily={fontFamlily}
        fontSizeNumero={textStyleNumBpm?.fontSize}
        fontSizeLabel={props.textStyleLabelBpm?.fontSize}
        corLabel={props.textStyleLabelBpm?.color}
        bottomLabel={props.bottomLabelBPM}
        alignmentNumero={props.alignmentNumBpm}
        textStyleLabelTempo={props.textStyleLabelTopo}
        sizeArrows={props.sizeArrows}
        alignmentArrows={props.alignmentArrows}
        onGerarTxtValue={props.onGerarTxtValue}
        onGerarTxtStyleByValue={props.onGerarTxtStyleByValue}
        rotulo={props.txtPrincipal}
      />
    </div>
  )

  // The array order is the order of the items: picker, the caller's icons, a gap of 10 with the
  // restore button, then the end padding. The records are made anew at each render, so the picker
  // element in them carries the current props.
  const direita = [new IconHolder(null, { widget: picker, key: 'picker' }), ...(props.icnsDir ?? [])]
  // Tested against undefined and null rather than for truth, so a stored 0 is offered too.
  if (numToRestore !== undefined && numToRestore !== null)
    direita.push(
      new IconHolder(null, { icnSizeContainer: { width: 10, height: 0 }, key: 'vao' }),
      new IconHolder(null, {
        widget: <BotaoRestaurar numero={numToRestore} familia={familia} onTap={() => props.onTapNumToRestore?.(numToRestore)} />,
        key: 'restaurar',
      }),
    )
  // A record with just a box size serves as blank space; a padding of 0 adds no item.
  if (paddingRight) direita.push(new IconHolder(null, { icnSizeContainer: { width: paddingRight, height: 0 }, key: 'fim' }))

  // The texts go in as a ready-made view below the title, with no `tit` given, so txtPrincipal is
  // passed again as the label. With neither text, that view is null.
  return (
    <ListTileVKWidget
      chave={kTile}
      fontFamily={fontFamlily}
      height={props.alturaTile ?? (tablet ? Dimens.alturaTileMedio : Dimens.alturaTilePequeno)}
      paddingTile={props.customPaddingTile ?? { left: props.paddingLeft ?? 0 }}
      addDividerBottom={props.addDividerBottom}
      dividerBottomPaddingLeft={0}
      dividerBottomPaddingRight={0}
      widthWrapContent={widthWrapContent}
      forcarIcnsJuntosAoTit={widthWrapContent}
      addSwitch={addSwitch}
      initialSwitchValue={props.initialSwitchValue}
      isTapApenasNoSwitch={props.isTapApenasNoSwitch}
      switchAEsqIcnsDir={false}
      onSwitchChanged={valor => {
        props.onSwitchChanged?.(valor)
        // The counter's value is never used. Raising it guarantees a new render, in which `cores`
        // and `ligado` are worked out from the tile's switchValue again.
        setRevisao(r => r + 1)
      }}
      icnsEsq={props.icnsEsq}
      icnsDir={direita}
      rotulo={props.txtPrincipal}
      widgetAbaixoTitulo={props.txtPrincipal || props.txtDescricao ? texto : null}
    />
  )
}

function BotaoRestaurar({ numero, familia, onTap }: { numero: number; familia: string | undefined; onTap: () => void }) {
  // Mirrored so that the arrow turns the other way; the number below stands outside the mirrored
  // span and stays readable.
  const conteudo = (
    <span style={{ width: 38, height: 38, display: 'flex', flexDirection: 'column', alignItems: 'center', justifyContent: 'center' }}>
      <span style={{ transform: 'scaleX(-1)' }}>
        <Icone nome="refresh" tamanho={20} />
      </span>
      <span style={textoCss({ color: 0xffe6e6e6, fontSize: 13, fontWeight: 700, height: 0.8, fontFamily: familia })}>{numero}</span>
    </span>
  )
  // The tap belongs to this inner tile: the record holding the content sets neither onPressed nor
  // usarOnPessedNoWidget. The label includes the number, so a screen reader can tell which value
  // would come back.
  return (
    <ListTileVKWidget
      width={40}
      height={40}
      setAparenciaRoundedBtn
      btnFillColor={0xff2196f3}
      borderRaidusAparenciaRounded={3}
      forcarIcnsJuntosAoTit
      paddingIcnToTit={0}
      icnsDir={[new IconHolder(null, { widget: conteudo })]}
      rotulo={`${Strings.rotuloRestaurar} ${numero}`}
      onTapTile={onTap}
    />
  )
}
