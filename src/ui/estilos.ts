/** The plain records with which callers describe how a view of the kit looks, and their way into CSS. */
import './estilosEmPixels'
import type { CSSProperties } from 'preact'
import { corParaCss } from '../foundation/cores'
import type { Alinhamento, Tamanho } from '../foundation/geometria'
import type { Cor } from '../foundation/unidades'

export type { Alinhamento, Cor, Tamanho }

export const COR_CLARA: Cor = 0xffe6e6e6
export const COR_SECUNDARIA: Cor = 0xffb4b4b4
export const FONTE_GERAL = 'FonteGeralPianoKorvel'

export interface EstiloTexto {
  color?: Cor
  fontSize?: number
  fontWeight?: number
  fontFamily?: string
  fontStyle?: 'normal' | 'italic'
  /** Line height as a factor of the font size. */
  height?: number
  letterSpacing?: number
  wordSpacing?: number
  backgroundColor?: Cor
  underline?: boolean
  shadows?: readonly Sombra[]
}

export interface Sombra {
  color: Cor
  x?: number
  y?: number
  blurRadius?: number
  spreadRadius?: number
}

/** Insets in pixels: one number for every side, or single sides. */
export type Margens = number | { left?: number; top?: number; right?: number; bottom?: number }

/** Corner radii in pixels: one number for all, or single corners. */
export type Raios = number | { topLeft?: number; topRight?: number; bottomRight?: number; bottomLeft?: number }

export interface Borda {
  color: Cor
  width?: number
}

export interface Decoracao {
  color?: Cor
  border?: Borda | null
  borderRadius?: Raios
  boxShadow?: readonly Sombra[]
  /** A round box, whatever its corners. */
  circulo?: boolean
}

export type AlinhamentoEixo = 'start' | 'center' | 'end' | 'spaceBetween' | 'spaceAround' | 'spaceEvenly' | 'stretch'
export type AlinhamentoTexto = 'left' | 'center' | 'right' | 'justify'
export type TransbordoTexto = 'clip' | 'fade' | 'ellipsis' | 'visible'

export function margensCss(m: Margens | null | undefined): string | undefined {
  if (m === null || m === undefined) return undefined
  return typeof m === 'number' ? `${m}px` : `${m.top ?? 0}px ${m.right ?? 0}px ${m.bottom ?? 0}px ${m.left ?? 0}px`
}

export function raiosCss(r: Raios | null | undefined): string | undefined {
  if (r === null || r === undefined) return undefined
  return typeof r === 'number' ? `${r}px` : `${r.topLeft ?? 0}px ${r.topRight ?? 0}px ${r.bottomRight ?? 0}px ${r.bottomLeft ?? 0}px`
}

export function bordaCss(b: Borda | null | undefined): string | undefined {
  return b ? `${b.width ?? 1}px solid ${corParaCss(b.color)}` : undefined
}

export function sombrasCss(sombras: readonly Sombra[] | null | undefined): string | undefined {
  return sombras?.length
    ? sombras.map(s => `${s.x ?? 0}px ${s.y ?? 0}px ${s.blurRadius ?? 0}px ${s.spreadRadius ?? 0}px ${corParaCss(s.color)}`).join(', ')
    : undefined
}

/** The family with its stand-ins: the system answers for scripts that the face lacks. */
function familiaCss(familia: string): string {
  return `'${familia}', 'FonteGeralReserva', system-ui, sans-serif`
}

export function textoCss(e: EstiloTexto | null | undefined): CSSProperties {
  if (!e) return {}
  const css: CSSProperties = {}
  if (e.color !== undefined) css.color = corParaCss(e.color)
  if (e.fontSize !== undefined) css.fontSize = `${e.fontSize}px`
  if (e.fontWeight !== undefined) css.fontWeight = String(e.fontWeight)
  if (e.fontFamily !== undefined) css.fontFamily = familiaCss(e.fontFamily)
  if (e.fontStyle !== undefined) css.fontStyle = e.fontStyle
  if (e.height !== undefined) css.lineHeight = String(e.height)
  if (e.letterSpacing !== undefined) css.letterSpacing = `${e.letterSpacing}px`
  if (e.wordSpacing !== undefined) css.wordSpacing = `${e.wordSpacing}px`
  if (e.backgroundColor !== undefined) css.backgroundColor = corParaCss(e.backgroundColor)
  if (e.underline !== undefined) css.textDecoration = e.underline ? 'underline' : 'none'
  if (e.shadows?.length)
    css.textShadow = e.shadows.map(s => `${s.x ?? 0}px ${s.y ?? 0}px ${s.blurRadius ?? 0}px ${corParaCss(s.color)}`).join(', ')
  return css
}

export function decoracaoCss(d: Decoracao | null | undefined): CSSProperties {
  if (!d) return {}
  return {
    backgroundColor: d.color === undefined ? undefined : corParaCss(d.color),
    border: bordaCss(d.border),
    borderRadius: d.circulo ? '50%' : raiosCss(d.borderRadius),
    boxShadow: sombrasCss(d.boxShadow),
  }
}

const EIXOS: Record<AlinhamentoEixo, string> = {
  start: 'flex-start',
  center: 'center',
  end: 'flex-end',
  spaceBetween: 'space-between',
  spaceAround: 'space-around',
  spaceEvenly: 'space-evenly',
  stretch: 'stretch',
}

export function eixoCss(a: AlinhamentoEixo): string {
  return EIXOS[a]
}

/** Places the only child of a flex box; a place beyond −1 … 1 lies partly outside. */
export function alinhamentoCss(a: Alinhamento): CSSProperties {
  const eixo = (v: number) => (v <= -1 ? 'flex-start' : v >= 1 ? 'flex-end' : 'center')
  return { display: 'flex', justifyContent: eixo(a.x), alignItems: eixo(a.y) }
}

export interface OpcoesLinhas {
  maxLines?: number | null
  softWrap?: boolean | null
  overflow?: TransbordoTexto | null
  textAlign?: AlinhamentoTexto | null
}

/** How a text breaks, ends and aligns. Without `softWrap` it stays on one line. */
export function linhasCss({ maxLines, softWrap, overflow, textAlign }: OpcoesLinhas): CSSProperties {
  const css: CSSProperties = { minWidth: 0, maxWidth: '100%', overflowWrap: 'anywhere' }
  if (textAlign) css.textAlign = textAlign
  const umaLinha = maxLines === 1 || softWrap === false
  if (umaLinha) css.whiteSpace = 'pre'
  if (overflow === 'visible') return css
  if (umaLinha || overflow || maxLines) css.overflow = 'hidden'
  if (umaLinha) {
    // The fade lies over a margin of its own: a text that fits loses nothing.
    if (overflow === 'fade')
      Object.assign(css, {
        boxSizing: 'border-box',
        paddingRight: 16,
        marginRight: -16,
        maskImage: 'linear-gradient(to right, #000 calc(100% - 16px), transparent)',
      })
    else if (overflow !== 'clip') css.textOverflow = 'ellipsis'
  } else if (maxLines) {
    Object.assign(css, { display: '-webkit-box', WebkitBoxOrient: 'vertical', WebkitLineClamp: String(maxLines) })
  }
  return css
}
