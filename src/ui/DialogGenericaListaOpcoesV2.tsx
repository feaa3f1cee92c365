/*
 * Shows a list of options, beside a widget or without an anchor, and closes it with the first
 * choice. The static exibir opens it under a key made from the caller's idLista, and the state
 * builds the same key again for closing. The view works out the list's height from the number of
 * rows and the screen, then draws either the caller's rows or standard tiles. Both kinds of row
 * lead to escolher.
 */
import { signal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import type { Tamanho } from '../foundation/geometria'
import { UtilA } from '../foundation/UtilA'
import type { Cor } from '../foundation/unidades'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { construirDialog } from './construirDialog'
import { DialogAncoradaWidget } from './DialogAncorada'
import { DialogComDialogAncorada } from './DialogComDialogAncorada'
import type { Margens } from './estilos'
import { FadingEdgeScrollView } from './FadingEdgeScrollView'
import type { IconHolder } from './IconHolder'
import { ListTileVKWidget } from './ListTileVK'
import type { AncoraDialog } from './OpcoesDialogAncorada'
import { registroDialogs } from './servicosDialogs'
import type { TipoLadoDialog } from './TipoLadoDialog'

/**
 * The caller's idLista is added to this, so lists with different ids are separate dialogs to the
 * registry.
 */
const PREFIXO = 'KEY_DIALOG_GENERICA_LISTA_OPCOES_'

export interface OpcoesListaV2 {
  titulo?: string | null
  /**
   * Left out or null, a list without a title gets height 0 for it, and one with a title leaves the
   * height to the anchored box.
   */
  titAltura?: number | null
  padding?: Margens | null
  txtsInternosPadding?: Margens | null
  /** One icon for each option; gaps stay without. */
  icnsEsq?: readonly (IconHolder | null)[] | null
  /**
   * Row marked at the start; left out or null, no row is.
   */
  idxSelecionadoInicial?: number | null
  /** The tapped row looks chosen while the dialog fades. */
  setSelecionarAoTocar?: boolean
  /** −1: rows are as high as their content. */
  alturaTile?: number | null
  /** Builds the rows; a tapped row calls `escolher`. */
  customItemBuilder?: ((indice: number, escolher: () => void) => ComponentChild) | null
  corSombraGlow?: Cor | null
  widgetNoTit?: ComponentChild
}

/** Options beside the row that opened them; a tap chooses one and closes the list. */
export class DialogGenericaListaOpcoesV2State extends DialogComDialogAncorada {
  readonly keyDialog: string
  readonly vnSelecionado

  constructor(
    readonly textos: readonly string[],
    idLista: string,
    readonly lado: TipoLadoDialog,
    private readonly onSelecionado: (indice: number) => void,
    readonly size: Tamanho,
    readonly ancora: AncoraDialog | null,
    readonly opcoes: OpcoesListaV2,
  ) {
    super()
    // Must be put together exactly as in exibir, since escolher closes the dialog by this key.
    this.keyDialog = PREFIXO + idLista
    // −1 equals no row index, so nothing looks chosen.
    this.vnSelecionado = signal(opcoes.idxSelecionadoInicial ?? -1)
  }

  static exibir(
    textos: readonly string[],
    idLista: string,
    lado: TipoLadoDialog,
    onSelecionado: (indice: number) => void,
    size: Tamanho,
    ancora: AncoraDialog | null,
    opcoes: OpcoesListaV2 = {},
  ): void {
    void registroDialogs().exibirDialog(true, PREFIXO + idLista, {
      getWidgetBuilder: construirDialog(
        DialogGenericaListaOpcoesV2Widget,
        () => new DialogGenericaListaOpcoesV2State(textos, idLista, lado, onSelecionado, size, ancora, opcoes),
      ),
    })
  }

  /**
   * The caller is told before the list is asked to close. Without setSelecionarAoTocar the mark
   * stays where it was during the fade.
   */
  escolher(indice: number): void {
    this.onSelecionado(indice)
    if (this.opcoes.setSelecionarAoTocar) this.vnSelecionado.value = indice
    void registroDialogs().exibirDialog(false, this.keyDialog)
  }
}

function DialogGenericaListaOpcoesV2Widget({ state }: { state: DialogGenericaListaOpcoesV2State }) {
  const { opcoes, textos, ancora } = state
  // When customItemBuilder gives null or undefined for an index, that row falls back to the
  // standard tile, so a caller can replace just some rows.
  const { titulo, icnsEsq, customItemBuilder } = opcoes
  const selecionado = state.vnSelecionado.value
  const alturaTile = opcoes.alturaTile ?? 40
  // These margins are taken off the screen height below, so that a long list still fits inside it.
  const { top, bottom } = DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT
  // With rows of 40, a screen 360 high and margins of 10 and 10, 5 options need 200 and get it,
  // while 30 would need 1200 and are cut to 340; the rest scrolls. For −1 no height is set, as the
  // rows' heights aren't known here.
  const altura = alturaTile === -1 ? undefined : Math.min(vnTamanhoTela.value.altura - top - bottom, textos.length * alturaTile)
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={state.keyDialog}
      titulo={titulo ?? null}
      rotulo={textos.join(', ')}
      size={state.size}
      paddingDialog={opcoes.padding ?? null}
      alturaTit={opcoes.titAltura ?? (titulo ? null : 0)}
      stateWidgetAncorado={ancora}
      ladoAncoradoDialog={state.lado}
      exibirArrow={ancora !== null}
      corGlowOutsideDialog={opcoes.corSombraGlow ?? null}
      widgetExtra={opcoes.widgetNoTit}
    >
      <FadingEdgeScrollView style={{ height: altura }} forcarSkip={UtilA.isLowBudgetPerf()}>
        {textos.map(
          (tit, i) =>
            customItemBuilder?.(i, () => state.escolher(i)) ?? (
              <ListTileVKWidget
                key={i}
                tit={tit}
                height={alturaTile}
                isPressed={i === selecionado}
                addDividerBottom={i < textos.length - 1}
                icnsEsq={icnsEsq?.[i] ? [icnsEsq[i]] : []}
                paddingTile={opcoes.txtsInternosPadding ?? 0}
                onTapTile={() => state.escolher(i)}
              />
            ),
        )}
      </FadingEdgeScrollView>
    </DialogAncoradaWidget>
  )
}
