/*
 * Turns an IconHolder into what stands beside a tile's title. The record's contents have a fixed
 * precedence: widget, then widgetBuilder, then txt, and last the figure, an image or a glyph in a
 * sized box. A touch layer goes round the figure when onPressed is set, and round a widget when
 * usarOnPessedNoWidget is; built views and labels get none. The tile in `source` is merely handed
 * on, to the builder or to onPressedComSource.
 */
import './kit.css'
import './IconButtonVK.css'
import type { ComponentChild, CSSProperties } from 'preact'
import { useRef } from 'preact/hooks'
import { alinhamentoCss, linhasCss, textoCss } from './estilos'
import type { IconHolder } from './IconHolder'
import { ImagemDeHolder } from './ImagemDeHolder'
import { carregarDesenhos, Icone } from './icones/Icone'
import type { ListTileVKState } from './ListTileVK'
import { useTinta } from './tinta'
import { papelBotao, useToque } from './toque'

// On their way while the first dialog is still being built.
void carregarDesenhos()

export interface IconButtonVKProps {
  holder: IconHolder
  /** The tile that shows the icon. */
  source?: ListTileVKState | null
}

/** Draws one icon record: a finished view, a label, an image or an icon, tappable when the record says so. */
export function IconButtonVK({ holder, source = null }: IconButtonVKProps) {
  const { opcoes } = holder
  // Compared with undefined and null, so a widget of 0 or false still counts as set and ends the
  // search here.
  if (opcoes.widget !== undefined && opcoes.widget !== null)
    return opcoes.usarOnPessedNoWidget ? (
      <CamadaToque holder={holder} source={source}>
        {opcoes.widget}
      </CamadaToque>
    ) : (
      opcoes.widget
    )
  if (opcoes.widgetBuilder) return <>{opcoes.widgetBuilder(source)}</>
  if (opcoes.txt !== undefined && opcoes.txt !== null) {
    const linhas = linhasCss({ overflow: opcoes.txtOverflow ?? 'ellipsis', maxLines: holder.maxLines, textAlign: opcoes.txtAlign })
    return <span style={{ display: 'block', ...textoCss(opcoes.txtStyle), ...linhas, ...opcoes.constraints }}>{opcoes.txt}</span>
  }
  const figura = desenharFigura(holder)
  // For a figure, onPressed decides whether it can be tapped; onPressedComSource merely takes its
  // place once a tap arrives.
  const botao = opcoes.onPressed ? (
    <CamadaToque holder={holder} source={source}>
      {figura}
    </CamadaToque>
  ) : (
    figura
  )
  // The extra span takes up spare room in a flex row. The touch layer stays inside it, so that
  // room doesn't react to taps.
  if (!opcoes.globalIcnAlignment) return botao
  return <span style={{ flex: '1 1 auto', alignSelf: 'stretch', ...alinhamentoCss(opcoes.globalIcnAlignment) }}>{botao}</span>
}

function desenharFigura(holder: IconHolder): ComponentChild {
  const { icone, icnSize, icnColor, icnSizeContainer, opcoes } = holder
  const { icnAsImageIcon: ih, icnDecoration, rotacaoGraus, flipHorizontal, flipVertical } = opcoes
  const giros: string[] = []
  // CSS applies the rightmost transform first, so the icon is turned and then mirrored: an arrow
  // pointing up, with 90 degrees and flipHorizontal, turns right and ends up pointing left.
  if (flipHorizontal || flipVertical) giros.push(`scale(${flipHorizontal ? -1 : 1}, ${flipVertical ? -1 : 1})`)
  if (rotacaoGraus) giros.push(`rotate(${rotacaoGraus}deg)`)
  const caixa: CSSProperties = {
    flex: 'none',
    width: icnSizeContainer.width,
    height: icnSizeContainer.height,
    transform: giros.join(' ') || undefined,
    ...alinhamentoCss(opcoes.icnAlignmentInsideContainer ?? { x: 0, y: 0 }),
  }
  const contorno = icnDecoration?.border ? { cor: icnDecoration.border.color, largura: icnDecoration.border.width } : null
  // With neither image nor glyph the box stays empty but keeps its size, which lets a record serve
  // as a gap.
  let conteudo: ComponentChild = null
  if (ih)
    conteudo = (
      <ImagemDeHolder
        ih={ih}
        tinta={holder.usarCorOriginal ? null : icnColor}
        blendMode={holder.usarCorOriginal ? opcoes.icnColorBlendMode : null}
        style={{ flex: 'none', width: icnSize, height: icnSize }}
      />
    )
  else if (icone) conteudo = <Icone nome={icone} tamanho={icnSize} cor={icnColor} contorno={contorno} />
  return <span style={caixa}>{conteudo}</span>
}

function CamadaToque({ holder, source, children }: IconButtonVKProps & { children: ComponentChild }) {
  const { onPressed, onPressedComSource, rotulo } = holder.opcoes
  const elemento = useRef<HTMLSpanElement>(null)
  // Passed as a function because the ref is still null during the first render.
  const tinta = useTinta(() => elemento.current)
  const toque = useToque({
    ...tinta,
    onTap: () => (onPressedComSource ? onPressedComSource(source ?? null) : onPressed?.()),
  })
  return (
    <span ref={elemento} class="kit-toque botao-icone" {...papelBotao(rotulo)} {...toque}>
      {children}
    </span>
  )
}
