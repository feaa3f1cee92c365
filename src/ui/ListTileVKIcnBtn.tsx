/*
 * Draws a tappable icon in a box of given size and decoration. The icon holder supplies both the
 * content, chosen by one helper, and the label and alignment; the finished box then goes into one
 * of two press wrappers, which handle touch. A state object keeps one key per wrapper, and through
 * them finds the element on screen that other widgets can anchor to.
 */
import type { ComponentChild } from 'preact'
import type { Milissegundos } from '../foundation/unidades'
import type { Ancora } from './Ancora'
import { ChaveEstado } from './ChaveEstado'
import { alinhamentoCss, type Decoracao, decoracaoCss, linhasCss, type Raios, textoCss } from './estilos'
import type { IconHolder } from './IconHolder'
import { ImagemDeHolder } from './ImagemDeHolder'
import { Icone } from './icones/Icone'
import { type RippleClicavelWrapperState, RippleClicavelWrapperWidget } from './RippleClicavelWrapper'
import { type ScaleClicavelState, ScaleClicavelWidget } from './ScaleClicavel'
import { useEstado } from './useEstado'

export interface ListTileVKIcnBtnProps {
  chave?: ChaveEstado<ListTileVKIcnBtnWidgetState> | null
  icnHolder: IconHolder
  width?: number | null
  height?: number | null
  decoration?: Decoracao | null
  /** Corners of the light under the finger. */
  borderRadius?: Raios | null
  /** Given the button's own state, which serves as anchor. */
  onTap: (state: Ancora) => void
  onLongPress?: ((state: Ancora) => void) | null
  /** False: the button yields under the finger instead of lighting up. */
  usarRipple?: boolean
  msTravaScale?: Milissegundos | null
}

export class ListTileVKIcnBtnWidgetState implements Ancora {
  readonly kAnimRipple = new ChaveEstado<RippleClicavelWrapperState>('kAnimRipple')
  readonly kScale = new ChaveEstado<ScaleClicavelState>('kScale')

  /**
   * Only one of the two wrappers is rendered, depending on usarRipple, so the ripple key is asked
   * first and the scale key answers when that one has no element.
   */
  get elemento(): Element | null {
    return this.kAnimRipple.elemento ?? this.kScale.elemento
  }
}

/** One icon button of a given size with a ground of its own. */
export function ListTileVKIcnBtnWidget(props: ListTileVKIcnBtnProps) {
  const state = useEstado(() => new ListTileVKIcnBtnWidgetState(), props.chave)
  const { icnHolder, onLongPress, onTap } = props
  // Built once and shared by both branches. The decoration is spread last, so any property it sets
  // wins over the size and alignment above it. Without an alignment in the holder, x 0 and y 0
  // apply.
  const caixa = (
    <div
      style={{
        boxSizing: 'border-box',
        width: props.width ?? undefined,
        height: props.height ?? undefined,
        ...alinhamentoCss(icnHolder.opcoes.icnAlignmentInsideContainer ?? { x: 0, y: 0 }),
        ...decoracaoCss(props.decoration),
      }}
    >
      {conteudo(icnHolder, props)}
    </div>
  )
  const rotulo = icnHolder.opcoes.rotulo
  // Only an explicit false picks the scaling wrapper; leaving the prop out keeps the ripple.
  // msTravaScale is used in this branch alone, onLongPress and borderRadius in the ripple branch
  // alone.
  if (props.usarRipple === false)
    return (
      <ScaleClicavelWidget chave={state.kScale} onTap={() => onTap(state)} msTrava={props.msTravaScale} rotulo={rotulo}>
        {caixa}
      </ScaleClicavelWidget>
    )
  return (
    <RippleClicavelWrapperWidget
      chave={state.kAnimRipple}
      onTap={onTap}
      onLongPress={onLongPress}
      borderRadius={props.borderRadius ?? props.decoration?.borderRadius}
      rotulo={rotulo}
    >
      {caixa}
    </RippleClicavelWrapperWidget>
  )
}

/**
 * The order of the tests is the precedence: a ready widget beats an image, an image beats text,
 * and the named icon comes last.
 */
function conteudo(holder: IconHolder, { width, height }: ListTileVKIcnBtnProps): ComponentChild {
  const { icnColor, icnSize, icone, opcoes, usarCorOriginal, maxLines } = holder
  if (opcoes.widget !== undefined && opcoes.widget !== null) return opcoes.widget
  // The image is no larger than icnSize and no larger than the button: a width of 30 with icnSize
  // 20 gives 20, with icnSize 40 it gives 30. A missing or zero width or height sets no limit
  // here.
  if (opcoes.icnAsImageIcon)
    return (
      <ImagemDeHolder
        ih={opcoes.icnAsImageIcon}
        tinta={usarCorOriginal ? null : icnColor}
        blendMode={opcoes.icnColorBlendMode}
        style={{ width: width ? Math.min(width, icnSize) : undefined, height: height ? Math.min(height, icnSize) : undefined }}
      />
    )
  // An empty string still counts as text and draws an empty span, because just null and undefined
  // fall through to the icon.
  if (opcoes.txt !== undefined && opcoes.txt !== null) {
    const linhas = {
      maxLines,
      softWrap: opcoes.txtSoftWrap,
      overflow: opcoes.txtOverflow ?? ('ellipsis' as const),
      textAlign: opcoes.txtAlign,
    }
    return <span style={{ display: 'block', ...textoCss(opcoes.txtStyle), ...linhasCss(linhas) }}>{opcoes.txt}</span>
  }
  return <Icone nome={icone ?? 'play'} tamanho={icnSize} cor={icnColor} />
}
