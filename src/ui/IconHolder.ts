import type { ComponentChild } from 'preact'
import type { ImageHolder } from '../foundation/ImageHolder'
import type { Alinhamento, AlinhamentoTexto, Cor, EstiloTexto, Tamanho, TransbordoTexto } from './estilos'
import type { NomeIcone } from './icones/desenhos'
import type { ListTileVKState } from './ListTileVK'

/** An outline round a drawn icon. */
export interface IconBorder {
  width: number
  color: Cor
}

export interface IconDecoration {
  border?: IconBorder | null
}

export interface OpcoesIconHolder {
  /** Draws this image instead of the glyph. */
  icnAsImageIcon?: ImageHolder | null
  /** The image keeps its own colours instead of taking `icnColor`. */
  usarCorOriginal?: boolean
  icnColor?: Cor
  icnColorBlendMode?: string | null
  icnDecoration?: IconDecoration | null
  icnSize?: number
  /** Scales the icon and its box of 40 × 40; a given box size is then ignored. */
  factorSizes?: number | null
  icnSizeContainer?: Tamanho | null
  icnAlignmentInsideContainer?: Alinhamento | null
  /** Clockwise. */
  rotacaoGraus?: number | null
  flipHorizontal?: boolean | null
  flipVertical?: boolean | null
  globalIcnAlignment?: Alinhamento | null
  onPressed?: (() => void) | null
  /** Called instead of `onPressed`, with the tile that shows the icon. */
  onPressedComSource?: ((source: ListTileVKState | null) => void) | null
  txt?: string | null
  txtStyle?: EstiloTexto | null
  txtAlign?: AlinhamentoTexto | null
  txtOverflow?: TransbordoTexto | null
  txtSoftWrap?: boolean | null
  maxLines?: number
  constraints?: { minWidth?: number; maxWidth?: number; minHeight?: number; maxHeight?: number } | null
  /** A finished view, shown instead of everything above. */
  widget?: ComponentChild
  usarOnPessedNoWidget?: boolean
  widgetBuilder?: ((source: ListTileVKState | null) => ComponentChild) | null
  key?: string | number | null
  /** What a screen reader calls a button made from this record. */
  rotulo?: string | null
}

/** Describes one icon, label or ready-made view beside the title of a tile. */
export class IconHolder {
  /** A tile with a switch recolours its icons. */
  icnColor: Cor
  readonly icnSize: number
  readonly icnSizeContainer: Tamanho
  readonly usarCorOriginal: boolean
  readonly maxLines: number

  constructor(
    readonly icone: NomeIcone | null = null,
    readonly opcoes: Readonly<OpcoesIconHolder> = {},
  ) {
    const fator = opcoes.factorSizes ?? null
    this.icnColor = opcoes.icnColor ?? 0xffe6e6e6
    this.icnSize = (opcoes.icnSize ?? 24) * (fator ?? 1)
    this.icnSizeContainer =
      fator === null ? (opcoes.icnSizeContainer ?? { width: 40, height: 40 }) : { width: 40 * fator, height: 40 * fator }
    this.usarCorOriginal = opcoes.usarCorOriginal ?? false
    this.maxLines = opcoes.maxLines ?? 1
  }

  toString(): string {
    return `IconHolder {txt: ${this.opcoes.txt ?? null}}`
  }
}
