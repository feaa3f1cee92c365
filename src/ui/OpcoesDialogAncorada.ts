import type { ComponentChild, ComponentChildren } from 'preact'
import type { ChaveGlobal, Ponto, Retangulo, Tamanho } from '../foundation/geometria'
import type { ImageHolder } from '../foundation/ImageHolder'
import type { Cor, Milissegundos } from '../foundation/unidades'
import type { Ancora } from './Ancora'
import type { ChaveEstado } from './ChaveEstado'
import type { DialogAncoradaState } from './DialogAncorada'
import type { AlinhamentoEixo, Decoracao, EstiloTexto, Margens, Raios } from './estilos'
import type { IconHolder } from './IconHolder'
import type { TipoLadoDialog } from './TipoLadoDialog'

/** A view to point at: its state, its reference, its element, or anything that knows its rectangle on the screen. */
export type AncoraDialog = Ancora | ChaveGlobal | Element | { getRect(): Retangulo | null }

/** What one anchored dialog is. Everything has a default except the key of the dialog and its size. */
export interface OpcoesDialogAncorada {
  /** The owner's `kDialogAncorada`: through it the registry reaches the box. */
  chave: ChaveEstado<DialogAncoradaState>
  /** "KEY_DIALOG_" and the dialog's name. */
  keyDialog: string
  /** Width and height of the box; height −1 fits the content. */
  size: Tamanho
  titulo?: string | null
  /** Name for screen readers when there is no title. */
  rotulo?: string
  paddingDialog?: Margens | null
  /** Offsets of the title row inside the content area. */
  paddingTit?: Margens | null
  child?: ComponentChild
  children?: ComponentChildren
  /** Height of the title row; the content starts this far down. */
  alturaTit?: number | null
  titTextStyle?: EstiloTexto | null
  /** Place of the title in the height of its row. */
  titMainAxisAlignment?: AlinhamentoEixo | null
  /** Place of the title in the width of its row. */
  titCrossAxisAlignment?: AlinhamentoEixo | null
  kWidgetAncora?: AncoraDialog | null
  stateWidgetAncorado?: AncoraDialog | null
  posAbsAncora?: Ponto | null
  ladoAncoradoDialog?: TipoLadoDialog | null
  /** Gap between anchor and dialog. */
  distanciaAncora?: number
  exibirArrow?: boolean
  /** Where along the anchor the dialog centres and the arrow points: 0 is its start, 1 its end. */
  pivotArrowWidget?: number
  /** False: a side dialog keeps a margin from the top and bottom of the screen. */
  ignorarMargemBordasTela?: boolean
  offSetAncoraDialog?: Ponto | null
  /** The offset moves the box alone; the arrow stays on the anchor. */
  forcarOffsetSomenteNaDialog?: boolean
  /** False lets touches outside the box reach the instrument. */
  bloquearToquesFora?: boolean
  enableCloseOnTapOutside?: boolean
  /** Strip from the top of the screen, of this height, in which a touch closes the dialog. */
  regiaoToqueFechar?: { readonly height: number } | null
  permitirFecharComBtnVoltar?: boolean
  /** A back press that doesn't close this dialog goes on to the one below. */
  repassarBtnVoltar?: boolean
  isDialogEncobreBannerPC?: boolean
  /** True: enters from above; false: from below; absent: no slide. */
  animarSlideParaCima?: boolean | null
  onTapOutside?: () => void
  onTapInside?: () => void
  /** The registry starts to close the dialog. */
  onFechar?: () => void
  onTapBtnFechar?: () => void
  customBorderRadius?: Raios
  /** Colour of the shadow round the box. */
  corGlowOutsideDialog?: Cor | null
  ocultarSombra?: boolean
  /** Lies over content and title; touches pass where it shows nothing. */
  widgetExtra?: ComponentChild
  /** Shade over the rest of the screen. */
  corBgOutside?: Cor | null
  corBgDialog?: Cor | null
  /** Transparent: no border. */
  corBordas?: Cor | null
  corArrow?: Cor | null
  /** Replaces the whole computed look of the box. */
  customDecoration?: Decoracao | null
  ihImgBg?: ImageHolder | null
  opacidadeImgBg?: number
  /** The owner calls `animarOpacity(true)` when its content is ready. */
  aberturaManual?: boolean
  msAnim?: Milissegundos
  exibirBtnVoltar?: boolean
  icnBtnVoltar?: IconHolder | null
  exibirBtnFechar?: boolean
  tamBtnFechar?: number
  sizeBtnVoltar?: Tamanho
  paddingBtnVoltar?: Margens | null
  onTapBtnVoltar?: () => void
  paddingBtnFechar?: Margens | null
  /** For this long the close button and the closing strip do nothing. */
  msBloqueioFechar?: Milissegundos | null
  /** Drawn over the whole screen, outside the box; touches pass where they show nothing. */
  widgetsForaDaDialog?: readonly ComponentChild[] | null
  widgetsForaDaDialogAcima?: boolean
  /** Icons left of the title. */
  icnsTit?: readonly IconHolder[] | null
  onDispose?: () => void
  /** The dialog closes itself after this time; 0 is never. */
  timeout?: Milissegundos | null
  /** Called when the dialog has gone after its time ran out. */
  onAnimFinalizada?: () => void
  /** No touch reaches anything until the dialog has opened. */
  bloquearToquesAnimAbertura?: boolean
  onFimAnimAbertura?: () => void
  /** On weak devices the box is opaque and casts no shadow. */
  permitirLowBudgetOtimizacoes?: boolean
  tamFonteTit?: number | null
  corTit?: Cor | null
  fontFamilyTit?: string | null
  /** The side follows from the anchor's place on the screen. */
  inferirLadoAncorado?: boolean
  inferirLadoHorizontal?: boolean
  /** The content starts under the title instead of below it. */
  childSobreTit?: boolean
  /** The back button reached this dialog; called before it is decided whether the dialog closes. */
  onBtnVoltar?: () => void
  /** Kept for callers; a dialog is always placed with its measured height. */
  reposicionarAposLayout?: boolean
  /** Least height of a dialog that fits its content. */
  alturaMinima?: number | null
}
