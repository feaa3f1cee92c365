/*
 * Shows a titled, scrolling list of options next to the widget that opened it and marks the
 * current one. The static exibir packs its arguments into one object for the state, and the view
 * draws a row for each option. A tap goes to escolher, which tells the caller, moves the mark and
 * closes the list if the caller asked for that.
 */
import { signal } from '@preact/signals'
import type { Tamanho } from '../foundation/geometria'
import { UtilA } from '../foundation/UtilA'
import { construirDialog } from './construirDialog'
import { DialogComDialogAncorada } from './DialogComDialogAncorada'
import { DialogGenericaPerf } from './DialogGenericaPerf'
import type { Margens } from './estilos'
import { FadingEdgeScrollView } from './FadingEdgeScrollView'
import { ListTileVKWidget } from './ListTileVK'
import type { AncoraDialog } from './OpcoesDialogAncorada'
import { registroDialogs } from './servicosDialogs'
import type { TipoLadoDialog } from './TipoLadoDialog'

/**
 * One fixed key serves every list of this kind, so the registry knows them all as the same dialog.
 */
const KEY = 'KEY_DIALOG_GENERICA_LISTA_OPCOES_ESCOLHER_OPCOES_LISTA_PRESETS'

interface Lista {
  fecharAoSelecionar: boolean
  opcoes: readonly string[]
  lado: TipoLadoDialog
  onSelecionado: (indice: number) => void
  padding: Margens
  size: Tamanho
  ancora: AncoraDialog
  titulo: string
}

/** Options beside the row that opened them; the list may stay open while the player tries one after the other. */
export class DialogGenericaListaOpcoesState extends DialogComDialogAncorada {
  /**
   * Index of the marked row. It is a signal because the mark has to move while the list stays
   * open.
   */
  readonly vnSelecionado

  constructor(
    readonly lista: Lista,
    idxAtual: number,
  ) {
    super()
    // An index outside the options, such as −1, marks no row.
    this.vnSelecionado = signal(idxAtual)
  }

  static exibir(
    fecharAoSelecionar: boolean,
    idxAtual: number,
    opcoes: readonly string[],
    lado: TipoLadoDialog,
    onSelecionado: (indice: number) => void,
    padding: Margens,
    size: Tamanho,
    ancora: AncoraDialog,
    titulo: string,
  ): void {
    const lista = { fecharAoSelecionar, opcoes, lado, onSelecionado, padding, size, ancora, titulo }
    void registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogGenericaListaOpcoesWidget, () => new DialogGenericaListaOpcoesState(lista, idxAtual)),
    })
  }

  /**
   * The caller hears of the choice first, then the mark moves. With fecharAoSelecionar false,
   * going from row 1 to row 2 calls onSelecionado(2), marks row 2 and leaves the list open for
   * another try. Tapping the marked row reports it again.
   */
  escolher(indice: number): void {
    this.lista.onSelecionado(indice)
    this.vnSelecionado.value = indice
    if (this.lista.fecharAoSelecionar) void registroDialogs().exibirDialog(false, KEY)
  }
}

function DialogGenericaListaOpcoesWidget({ state }: { state: DialogGenericaListaOpcoesState }) {
  const { opcoes, lado, padding, size, ancora, titulo } = state.lista
  // Read during rendering so that a new choice redraws the rows and their isPressed marks.
  const selecionado = state.vnSelecionado.value
  return DialogGenericaPerf.instanciarDialog(true, state.kDialogAncorada, KEY, true, titulo, {
    size,
    paddingDialog: padding,
    stateWidgetAncorado: ancora,
    ladoAncoradoDialog: lado,
    exibirArrow: true,
    customWidgetCentro: (
      <FadingEdgeScrollView style={{ width: '100%', height: '100%' }} forcarSkip={UtilA.isLowBudgetPerf()}>
        {opcoes.map((tit, i) => (
          <ListTileVKWidget
            key={i}
            tit={tit}
            height={40}
            isPressed={i === selecionado}
            addDividerBottom={i < opcoes.length - 1}
            dividerBottomPaddingLeft={0}
            dividerBottomPaddingRight={0}
            onTapTile={() => state.escolher(i)}
          />
        ))}
      </FadingEdgeScrollView>
    ),
  })
}
