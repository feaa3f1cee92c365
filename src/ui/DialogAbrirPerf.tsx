/*
 * Lists saved files in a dialog and lets rows be chosen and deleted. A listing runs from the file
 * store through sorting and the subclass's parser into a signal, which the view reads to show a
 * spinner, an empty notice or the rows. Showing the dialog starts the first listing once it is
 * mounted. The selection bar calls back into the same state to change the choice, delete rows and
 * list again. Built-in items aren't erased but hidden by a preference, which the next listing
 * consults.
 */
import { signal } from '@preact/signals'
import type { ComponentChild, VNode } from 'preact'
import { onEndOfFrame } from '../foundation/agendamento'
import { Dimens } from '../foundation/Dimens'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { Ponto, Tamanho } from '../foundation/geometria'
import { UtilA } from '../foundation/UtilA'
import type { Cor } from '../foundation/unidades'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { type ArquivosUsuario, arquivosUsuario } from '../platform/ArquivosUsuario'
import { BarraModoSelecaoWidget } from './BarraModoSelecao'
import { ChaveEstado } from './ChaveEstado'
import { CircularProgressIndicatorVK } from './CircularProgressIndicatorVK'
import { DialogAncoradaWidget } from './DialogAncorada'
import './DialogAbrirPerf.css'
import { DialogComDialogAncorada } from './DialogComDialogAncorada'
import { DividerHorizontalDialogAncoradaWidget } from './DividersDialog'
import type { AlinhamentoEixo, Margens } from './estilos'
import { FadingEdgeScrollView } from './FadingEdgeScrollView'
import { ItemArquivo } from './ItemArquivo'
import type { ItemPagerTabFavoritos } from './ItemPagerTabFavoritos'
import { paraInsets } from './insets'
import type { AncoraDialog } from './OpcoesDialogAncorada'
import type { GetWidgetBuilder } from './RegistroDialogs'
import { registroDialogs } from './servicosDialogs'
import { type TabPagerFavoritosState, TabPagerFavoritosWidget } from './TabPagerFavoritos'
import type { TipoLadoDialog } from './TipoLadoDialog'

/**
 * The asset path is appended to this, which gives each built-in item a preference of its own. With
 * another prefix the stored marks would no longer be found, and hidden items would come back.
 */
const PREFIXO_ASSET_EXCLUIDO = 'KEY_PREF_PREFIXO_ARQ_ASSET_PRED_EXCLUIDO_'

/** A built-in item: its asset path and, where the file name isn't the title, its title. */
export type AssetPredefinido = readonly [path: string, titulo?: string | null]

/** State of a dialog that opens what the player saved: the list, the choice of rows, loading and deleting. */
export abstract class DialogComDialogAbrirGenerico<T = unknown> extends DialogComDialogAncorada {
  /** Ids of the chosen rows; empty outside the selection mode. */
  readonly vnItensSelecionados = signal<ReadonlySet<string>>(new Set())
  readonly kTabPagerFavoritos = new ChaveEstado<TabPagerFavoritosState>('kTabPagerFavoritos')
  /** Null until the first listing has come. */
  readonly vnItens = signal<readonly ItemPagerTabFavoritos<T>[] | null>(null)
  /**
   * Number of the latest listing. A run compares its own number with it after waiting, to learn
   * whether it has been overtaken.
   */
  private pedido = 0

  /** The folder that the dialog lists, "/Recordings" for instance. */
  abstract readonly pasta: string

  constructor(protected readonly arquivos: ArquivosUsuario = arquivosUsuario) {
    super()
  }

  /** Makes the rows from the listed files. */
  abstract onParseArquivosListados(lista: readonly ItemArquivo[]): readonly ItemPagerTabFavoritos<T>[]

  /** Identifies a row: the path of its file. */
  abstract onGetStrUnicoByItem(item: ItemPagerTabFavoritos<T>): string

  /**
   * The built-in items; null, as here, adds none. A subclass that returns some must start their
   * paths with "assets", because `onDeleteItem` tells them from the player's files by that prefix.
   */
  async onGetPathsArquivosPredefinidosAssets(): Promise<readonly AssetPredefinido[] | null> {
    return null
  }

  /**
   * Runs after a listing that still counts, a failed one too, but not after one that was
   * overtaken.
   */
  onItensAtualizados(): void {
    this.forcarSetState()
  }

  /**
   * Empty before the first listing as well as when nothing was found; only `vnItens` itself tells
   * the two apart.
   */
  get lItensListView(): readonly ItemPagerTabFavoritos<T>[] {
    return this.vnItens.value ?? []
  }

  /** The player's files, the newest first, then the built-in items that the player hasn't deleted. */
  async carregarNomesArquivos(): Promise<ItemArquivo[]> {
    const bench = UtilA.iniciarBenchStateless()
    const arquivos = await this.arquivos.listar(this.pasta)
    // Descending by time of change: 100, 300 and 200 come out as 300, 200, 100. The built-in items
    // are pushed later and so stay below.
    arquivos.sort((a, b) => b.modificado - a.modificado)
    const itens = arquivos.map(a => ItemArquivo.doUsuario(this.pasta, a.nome))
    const { prefs } = GerenciadorPreferences
    // Without preferences it can't be known which built-in items were hidden, so none are added.
    if (prefs)
      for (const [path, titulo] of (await this.onGetPathsArquivosPredefinidosAssets()) ?? [])
        if (!prefs.containsKey(DialogAbrirGenericaPerf.getKeyPrefAssetExcluido(path))) itens.push(ItemArquivo.deAsset(path, titulo))
    UtilA.finalizarBenchStateless(
      `Tempo gasto para carregar os nomes dos arquivos para preencher a lista, lItens.length: ${itens.length}`,
      bench,
    )
    return itens
  }

  /** Lists anew. Of two listings under way the younger counts, whichever ends first. */
  async carregarNomesEAtualizarListas(): Promise<void> {
    // Taken before the first wait, so the order of the calls decides. Two calls get 1 and 2; if
    // the first ends last, it finds 2 in the field and drops its list.
    const pedido = ++this.pedido
    try {
      const lista = await this.carregarNomesArquivos()
      if (pedido !== this.pedido) return
      this.vnItens.value = this.onParseArquivosListados(lista)
    } catch (erro) {
      console.error(`The files of ${this.pasta} could not be listed`, erro)
      if (pedido !== this.pedido) return
      // After a failure an earlier list stays. Only null becomes an empty list, which ends the
      // spinner and shows the empty notice.
      this.vnItens.value ??= []
    }
    this.onItensAtualizados()
  }

  onSelectedTileDefault(selecionado: boolean, id: string): void {
    // A copy, because a signal announces a change only when it gets another value; adding to the
    // old set in place would go unnoticed.
    const ids = new Set(this.vnItensSelecionados.peek())
    if (selecionado) ids.add(id)
    else ids.delete(id)
    this.selecionar(ids)
  }

  /**
   * Replaces the whole choice. The set is kept as given, so the caller must not change it
   * afterwards.
   */
  selecionar(ids: ReadonlySet<string>): void {
    this.vnItensSelecionados.value = ids
    this.forcarSetState()
  }

  /** Deletes the player's file, or hides a built-in item from now on. A failure leaves the row in the list. */
  async onDeleteItem(id: string): Promise<void> {
    try {
      // A built-in item only gets its mark. For a player's file the folder and the slash are cut
      // off the id: "/Recordings" has 11 characters, so "/Recordings/a.mid" loses 12 and leaves
      // "a.mid".
      if (id.startsWith('assets')) await GerenciadorPreferences.prefs?.setBool(DialogAbrirGenericaPerf.getKeyPrefAssetExcluido(id), true)
      else await this.arquivos.excluir(this.pasta, id.slice(this.pasta.length + 1))
    } catch (erro) {
      // The promise resolves after a failure too, so the caller can go on with the next row or
      // list anew.
      console.error(`${id} could not be deleted`, erro)
    }
  }
}

/**
 * What a caller may set on the view. Left out, these options give an arrow, the tabbed list, no
 * offset and no shade.
 */
export interface OpcoesDialogAbrir {
  alturaTit?: number | null
  /** Height of every row. */
  alturaItem?: number
  /** Shade over the rest of the screen. */
  corBgOutside?: Cor | null
  exibirArrow?: boolean
  getKeyWidgetAncorado?: () => AncoraDialog | null
  getStateWidgetAncorado?: () => AncoraDialog | null
  isDialogEncobreBannerPC?: boolean
  offSetAncoraDialog?: Ponto | null
  onFechar?: () => void
  padding?: Margens | null
  /**
   * Takes the place of both anchor widgets; when it is set, their getters aren't even called.
   */
  posAbsAncora?: Ponto | null
  titMainAxisAlignment?: AlinhamentoEixo | null
  /**
   * False swaps the tabs for one plain scrolling column, whose height is capped by the screen's.
   */
  usarTabsFavoritos?: boolean
  widgetEntreTitELista?: ComponentChild
}

/**
 * The class above uses this object although it is declared later. That works because the methods
 * read it only when they run, after the whole module has been evaluated.
 */
export const DialogAbrirGenericaPerf = {
  getKeyPrefAssetExcluido(path: string): string {
    return PREFIXO_ASSET_EXCLUIDO + path
  },

  /** Shows an open dialog and starts its first listing. */
  exibir(keyDialog: string, getWidgetBuilder: GetWidgetBuilder): void {
    void registroDialogs().exibirDialog(true, keyDialog, {
      getWidgetBuilder,
      onMounted: async () => {
        await onEndOfFrame()
        // Looked up after the wait, not before: by now the key may have no dialog or one of
        // another kind, and then nothing is listed.
        const dialog = registroDialogs().getDialog(keyDialog)
        if (dialog instanceof DialogComDialogAbrirGenerico) await dialog.carregarNomesEAtualizarListas()
      },
    })
  },

  /** The view of an open dialog. `itemBuilder` gets a row's place in the full list. */
  instanciarDialogGenericaAbrir<T>(
    corGlowOutsideDialog: Cor,
    itemBuilder: (indice: number) => ComponentChild,
    dialog: DialogComDialogAbrirGenerico<T>,
    keyDialog: string,
    ladoAncoradoDialog: TipoLadoDialog,
    ignorarMargemBordasTela: boolean,
    size: Tamanho,
    titulo: string,
    widgetListaVazia: ComponentChild,
    opcoes: OpcoesDialogAbrir = {},
  ): VNode {
    const { usarTabsFavoritos = true, posAbsAncora = null, widgetEntreTitELista } = opcoes
    const padrao = DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT
    // Without a padding from the caller both kinds of screen get 10 at the sides: a phone has it
    // by default, the others come down from 20. Only the phone drops the bottom, from 10 to 0.
    const padding = paraInsets(opcoes.padding ?? (UtilA.isTelaCelular() ? { ...padrao, bottom: 0 } : { ...padrao, left: 10, right: 10 }))
    const itens = dialog.vnItens.value
    // A null list is still loading and gets the spinner, an empty one gets the caller's widget.
    // Null as the result means that there are rows to draw.
    const vazia = itens === null ? <CircularProgressIndicatorVK /> : itens.length === 0 ? widgetListaVazia : null
    return (
      <DialogAncoradaWidget
        chave={dialog.kDialogAncorada}
        keyDialog={keyDialog}
        titulo={titulo}
        size={size}
        paddingDialog={padding}
        alturaTit={opcoes.alturaTit ?? null}
        titMainAxisAlignment={opcoes.titMainAxisAlignment ?? null}
        kWidgetAncora={posAbsAncora ? null : (opcoes.getKeyWidgetAncorado?.() ?? null)}
        stateWidgetAncorado={posAbsAncora ? null : (opcoes.getStateWidgetAncorado?.() ?? null)}
        posAbsAncora={posAbsAncora}
        ladoAncoradoDialog={ladoAncoradoDialog}
        exibirArrow={opcoes.exibirArrow ?? true}
        ignorarMargemBordasTela={ignorarMargemBordasTela}
        offSetAncoraDialog={opcoes.offSetAncoraDialog ?? null}
        onFechar={() => opcoes.onFechar?.()}
        isDialogEncobreBannerPC={opcoes.isDialogEncobreBannerPC ?? false}
        corGlowOutsideDialog={corGlowOutsideDialog}
        corBgOutside={opcoes.corBgOutside ?? null}
        widgetExtra={<Selecao dialog={dialog} padding={padding} />}
      >
        {usarTabsFavoritos ? (
          <div class="dialog-abrir">
            {widgetEntreTitELista}
            <div class="dialog-abrir__lista">
              <TabPagerFavoritosWidget
                chave={dialog.kTabPagerFavoritos}
                itens={itens ?? SEM_ITENS}
                alturaItem={opcoes.alturaItem}
                customPadding={{ left: 14, right: 14 }}
                itemBuilder={(_, indice) => itemBuilder(indice)}
              />
              {vazia && <div class="dialog-abrir__vazia">{vazia}</div>}
            </div>
          </div>
        ) : (
          <div
            class="dialog-abrir"
            style={{ maxHeight: vnTamanhoTela.value.altura - padrao.top - padrao.bottom - Dimens.alturaTitDialogBlurred }}
          >
            {widgetEntreTitELista}
            <DividerHorizontalDialogAncoradaWidget />
            <FadingEdgeScrollView>{vazia ?? itens?.map((_, i) => itemBuilder(i))}</FadingEdgeScrollView>
          </div>
        )}
      </DialogAncoradaWidget>
    )
  },
}

/**
 * One shared array, so that each render before the first listing hands the pager the same
 * reference.
 */
const SEM_ITENS: readonly never[] = []

/**
 * Ties the selection bar to the dialog's state. The padding is negated so that the bar's
 * background reaches over it to the box's edges: 10 on the left becomes -10.
 */
function Selecao<T>({
  dialog,
  padding,
}: {
  dialog: DialogComDialogAbrirGenerico<T>
  padding: { left: number; top: number; right: number }
}) {
  return (
    <BarraModoSelecaoWidget
      itensSelecionados={dialog.vnItensSelecionados.value}
      offsetsFundo={{ left: -padding.left, top: -padding.top, right: -padding.right, bottom: 0 }}
      onLimparSelecao={() => dialog.selecionar(new Set())}
      onSelecionarTodos={() => dialog.selecionar(new Set(dialog.lItensListView.map(item => dialog.onGetStrUnicoByItem(item))))}
      onDeletarItem={id => dialog.onDeleteItem(id)}
      onDeletados={() => {
        // Emptied before the new listing starts, so that ids of deleted rows don't linger in the
        // choice while the files load.
        dialog.selecionar(new Set())
        void dialog.carregarNomesEAtualizarListas()
      }}
    />
  )
}
