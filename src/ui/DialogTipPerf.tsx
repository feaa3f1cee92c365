/*
 * Shows a short hint in a balloon, by default with an arrow, placed by a view or a point on the
 * screen. exibir registers a builder under a single key; the widget turns the options into a size
 * and a set of defaults, and the balloon reports its closing to the state's onFechar. That method
 * puts out the highlighted views and then tells the caller.
 */
import type { ComponentChild } from 'preact'
import type { Ponto, Tamanho } from '../foundation/geometria'
import type { Cor } from '../foundation/unidades'
import { construirDialog } from './construirDialog'
import { DialogAncoradaWidget } from './DialogAncorada'
import { DialogComDialogAncorada } from './DialogComDialogAncorada'
import { type Margens, margensCss } from './estilos'
import type { GlowOutsideMixin } from './GlowOutsideMixin'
import type { IconHolder } from './IconHolder'
import { ListTileVKWidget } from './ListTileVK'
import type { AncoraDialog } from './OpcoesDialogAncorada'
import { registroDialogs } from './servicosDialogs'
import type { TextoEstilizadoHolder } from './TextoEstilizadoHolder'
import { TipoLadoDialog } from './TipoLadoDialog'

const KEY = 'KEY_DIALOG_TIP'
const AZUL: Cor = 0xff2196f3

/**
 * Ties the key to its state type by declaration merging, so code typed through EstadosDialogs gets
 * a DialogTipPerfState for this key. The property name must match the text of KEY.
 */
declare module './DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_TIP: DialogTipPerfState
  }
}

export interface OpcoesDialogTip {
  /** Styled runs; they replace the plain text. */
  txtEstilizado?: readonly TextoEstilizadoHolder[] | null
  icnsEsq?: readonly IconHolder[] | null
  widgetAcimaTitulo?: ComponentChild
  /**
   * Used only when the height fits the text; a fixed height ignores it. Absent: 10 above and
   * below.
   */
  padding?: Margens | null
  /** Height −1 fits the text. */
  size?: Tamanho | null
  /**
   * Sets the width when size is absent. Beside a size its number is not used, but its presence
   * keeps that size from being reduced.
   */
  largura?: number | null
  alturaMinima?: number | null
  ladoAncoradoDialog?: TipoLadoDialog | null
  kWidgetAncora?: AncoraDialog | null
  widgetAncora?: AncoraDialog | null
  posAbsAncora?: Ponto | null
  deltaAddPos?: Ponto | null
  exibirArrow?: boolean
  pivotArrowWidget?: number
  corGlowOutsideDialog?: Cor
  /** Views that glow while the tip shows. */
  widgetsRealcar?: readonly GlowOutsideMixin[] | null
  widgetsForaDaDialog?: readonly ComponentChild[] | null
  onFechouTip?: (fechou: boolean) => void
}

export function tamanhoDaDica({ size, largura }: Pick<OpcoesDialogTip, 'size' | 'largura'>): Tamanho {
  if (!size) return { width: largura ?? 260, height: -1 }
  // −1 marks a height fitted to the text, so it must escape the subtraction below, which would
  // turn it into −59.
  if (largura || size.height === -1) return size
  // A size of 400 × 200 becomes 342 × 142; with largura 300 as well it would have been returned
  // whole above.
  return { width: size.width - 58, height: size.height - 58 }
}

/** A blue balloon that points at a view and explains it in a few words. */
export class DialogTipPerfState extends DialogComDialogAncorada {
  constructor(
    /** Which tip this is; buttons compare it to know whether they are meant. */
    readonly idTip: string,
    readonly texto: string,
    readonly opcoes: OpcoesDialogTip,
  ) {
    super()
  }

  /** While a tip shows, the call closes that one and shows nothing. */
  static exibir(idTip: string, texto: string, opcoes: OpcoesDialogTip = {}): void {
    void registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogTipPerfWidget, () => new DialogTipPerfState(idTip, texto, opcoes)),
    })
  }

  onFechar(): void {
    // The glow goes out before the callback runs, so a callback that lights one of these views
    // again is not undone by this loop.
    for (const vista of this.opcoes.widgetsRealcar ?? []) vista.setIsExibindoGlowOutside(false)
    this.opcoes.onFechouTip?.(true)
  }
}

function DialogTipPerfWidget({ state }: { state: DialogTipPerfState }) {
  // texto has a use even when styled runs replace it on screen: it labels the balloon, and the
  // joined runs serve as the label only when it is empty.
  const { opcoes, texto } = state
  const size = tamanhoDaDica(opcoes)
  const ajustada = size.height === -1
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      rotulo={texto || opcoes.txtEstilizado?.map(t => t.texto).join('')}
      size={size}
      alturaMinima={opcoes.alturaMinima ?? null}
      paddingDialog={{ left: 10, right: 10 }}
      alturaTit={0}
      kWidgetAncora={opcoes.kWidgetAncora ?? null}
      stateWidgetAncorado={opcoes.widgetAncora ?? null}
      posAbsAncora={opcoes.posAbsAncora ?? null}
      ladoAncoradoDialog={opcoes.ladoAncoradoDialog ?? TipoLadoDialog.CIMA}
      exibirArrow={opcoes.exibirArrow ?? true}
      pivotArrowWidget={opcoes.pivotArrowWidget ?? 0.5}
      offSetAncoraDialog={opcoes.deltaAddPos ?? null}
      isDialogEncobreBannerPC={false}
      corBgDialog={AZUL}
      corArrow={AZUL}
      customBorderRadius={14}
      corGlowOutsideDialog={opcoes.corGlowOutsideDialog ?? 0}
      widgetsForaDaDialog={opcoes.widgetsForaDaDialog ?? null}
      widgetsForaDaDialogAcima={false}
      onFechar={() => state.onFechar()}
    >
      <div
        style={{
          flex: 1,
          display: 'flex',
          alignItems: 'center',
          padding: ajustada ? margensCss(opcoes.padding ?? { top: 10, bottom: 10 }) : undefined,
        }}
      >
        <ListTileVKWidget
          tit={opcoes.txtEstilizado ? null : texto}
          titEstilizado={opcoes.txtEstilizado ?? null}
          titTextStyle={{ color: 0xffffffff, fontSize: 16, fontWeight: 600, height: 1.1 }}
          titTextAlign="center"
          titCrossAxisAlignment="center"
          height={-1}
          paddingTile={0}
          paddingIcnToTit={0}
          icnsEsq={opcoes.icnsEsq ?? []}
          widgetAcimaTitulo={opcoes.widgetAcimaTitulo}
        />
      </div>
    </DialogAncoradaWidget>
  )
}
