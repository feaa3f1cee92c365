/*
 * Shows the saved and ready-made looks in an anchored dialog and hands the picked one to a
 * callback. `exibir` opens it with a builder for state and widget; the state supplies the folder,
 * the predefined entries and the rows, and the shared open dialog draws them through `LinhaTema`.
 * A tap on a row runs `abrir`, which reads and parses the file, starts closing the dialog and then
 * calls `onAberto`. When reading or parsing fails, the dialog isn't told to close and the callback
 * isn't called.
 */
import { ColorsRes } from '../foundation/ColorsRes'
import { isTela7Mais } from '../foundation/dispositivo'
import { UtilA } from '../foundation/UtilA'
import { Strings } from '../texts/Strings'
import { INFOS_SANFONAS_PREINSTALADAS, TEMA_DEFAULT_SE_ERRO } from '../themes/sanfonasEmbutidas'
import { Tema } from '../themes/Tema'
import { Temas } from '../themes/Temas'
import { vnMapSanfonas } from '../themes/vnMapSanfonas'
import type { Ancora } from '../ui/Ancora'
import { construirDialog } from '../ui/construirDialog'
import { DialogAbrirGenericaPerf, DialogComDialogAbrirGenerico } from '../ui/DialogAbrirPerf'
import { DialogAncoradaState } from '../ui/DialogAncorada'
import type { ItemArquivo } from '../ui/ItemArquivo'
import { ItemPagerTabFavoritos } from '../ui/ItemPagerTabFavoritos'
import { ListTileTitEDescWidget } from '../ui/ListTileTitEDesc'
import { registroDialogs } from '../ui/servicosDialogs'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { WidgetListaEmpty } from '../ui/WidgetListaEmpty'
import { PASTA_TEMAS } from './DialogSalvarSanfona'

/**
 * Opening, drawing and closing all go by this text, and it must equal the member name in
 * `EstadosDialogs` below.
 */
const KEY = 'KEY_DIALOG_ABRIR_TEMA'
const PREFIXO_FAVORITOS = 'TEMASV_'

declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_ABRIR_TEMA: DialogAbrirTemaPerfState
  }
}

type Linha = ItemPagerTabFavoritos<ItemArquivo>

/** Lists the looks that the player has saved, and the ready-made ones to begin with. */
export class DialogAbrirTemaPerfState extends DialogComDialogAbrirGenerico<ItemArquivo> {
  readonly pasta = PASTA_TEMAS

  constructor(
    readonly ancora: Ancora,
    private readonly onAberto: (tema: Tema) => void,
  ) {
    super()
  }

  /** `onAberto` receives the theme that the player picks. */
  static exibir(ancora: Ancora, onAberto: (tema: Tema) => void): void {
    DialogAbrirGenericaPerf.exibir(
      KEY,
      construirDialog(DialogAbrirTemaPerfWidget, () => new DialogAbrirTemaPerfState(ancora, onAberto)),
    )
  }

  /**
   * Pairs a path made from the id with the first of the names. `as const` keeps each pair a tuple,
   * not a loose array of strings.
   */
  override async onGetPathsArquivosPredefinidosAssets() {
    return INFOS_SANFONAS_PREINSTALADAS.map(({ id, nomes }) => [Temas.getPathSanfonaPredef(id), nomes[0]] as const)
  }

  onParseArquivosListados(lista: readonly ItemArquivo[]): Linha[] {
    return lista.map(arquivo => new ItemPagerTabFavoritos(arquivo, arquivo.nome, PREFIXO_FAVORITOS))
  }

  /**
   * `LinhaTema` marks selected rows by the path too, so both must go by the same value.
   */
  onGetStrUnicoByItem({ item }: Linha): string {
    return item.path
  }

  /** What can't be read leaves everything as it is, and the player learns it. */
  async abrir(arquivo: ItemArquivo): Promise<void> {
    // Declared outside the `try` so that the lines after it can use the theme. Reading and parsing
    // sit inside together, so a failure of either ends in the same toast and an early return. The
    // default theme goes along as the first argument, or null if the map lacks it.
    let tema: Tema
    try {
      tema = Tema.createFromJsonStr(vnMapSanfonas.peek().get(TEMA_DEFAULT_SE_ERRO) ?? null, await arquivo.lerTexto(this.arquivos))
    } catch (erro) {
      console.warn(`The theme ${arquivo.path} cannot be used`, erro)
      UtilA.exibirToast2(Strings.msgErroCarregarTema, 2000, 'error-outline')
      return
    }
    // Set before the callback sees the theme: `vnIdAtual` in the gallery yields null for a look
    // with this flag false, so no tile is marked as in use.
    tema.isPredefinido = false
    // The closing is started but not awaited, so `onAberto` doesn't wait for it to finish.
    void registroDialogs().exibirDialog(false, KEY)
    this.onAberto(tema)
  }
}

function DialogAbrirTemaPerfWidget({ state }: { state: DialogAbrirTemaPerfState }) {
  return DialogAbrirGenericaPerf.instanciarDialogGenericaAbrir(
    ColorsRes.glowBrancoDialogBlurred,
    indice => <LinhaTema state={state} linha={state.lItensListView[indice]} />,
    state,
    KEY,
    TipoLadoDialog.ESQ,
    true,
    { width: 350, height: isTela7Mais() ? 400 : DialogAncoradaState.getAlturaMatchTelaComMarge() },
    Strings.titDialogAbrirTema,
    <WidgetListaEmpty mensagem={Strings.tipLabelDialogAbrirSanfonasVazia} />,
    { getStateWidgetAncorado: () => state.ancora },
  )
}

function LinhaTema({ state, linha }: { state: DialogAbrirTemaPerfState; linha: Linha | undefined }) {
  // The builder looks rows up by index, and an index beyond the list gives undefined, which draws
  // nothing.
  if (!linha) return null
  const { item } = linha
  // Reading `.value` subscribes the row, so it redraws when the selection changes. A single
  // selected item already puts all drawn rows into one-tap selection, since the test is a size
  // above 0.
  const selecionados = state.vnItensSelecionados.value
  return (
    <ListTileTitEDescWidget
      tit={item.customNomeUI ?? item.nome}
      icnEsq="palette"
      customSpaceIcons={80}
      isFavorito={linha.vnIsFavorito.value}
      onTapFavorito={() => state.kTabPagerFavoritos.currentState?.updateFavoritos(linha, !linha.vnIsFavorito.peek())}
      isSelectableLongPress
      isSelected={selecionados.has(item.path)}
      isEmModoSelecaoOneTap={selecionados.size > 0}
      onSelected={isSelecionado => state.onSelectedTileDefault(isSelecionado, item.path)}
      onTapTile={() => void state.abrir(item)}
    />
  )
}
