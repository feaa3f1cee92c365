/*
 * Lists chord sets in a dialog and loads the tapped one into the chord keyboard. Each listed file
 * becomes a row whose title and chord summary come from its name, so abrir is the only step here
 * that reads the content. Text that the keyboard accepts is stored under KEY_ACORDES_TEMP and the
 * dialog closes; when loading fails, the stored text stays as it was and the dialog stays open.
 * The file path identifies a row wherever selection is concerned.
 */
import { ColorsRes } from '../foundation/ColorsRes'
import { isTela7Mais } from '../foundation/dispositivo'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { UtilA } from '../foundation/UtilA'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { Strings } from '../texts/Strings'
import type { Ancora } from '../ui/Ancora'
import { construirDialog } from '../ui/construirDialog'
import { DialogAbrirGenericaPerf, DialogComDialogAbrirGenerico } from '../ui/DialogAbrirPerf'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import type { ItemArquivo } from '../ui/ItemArquivo'
import { ItemPagerTabFavoritos } from '../ui/ItemPagerTabFavoritos'
import { ListTileTitEDescWidget } from '../ui/ListTileTitEDesc'
import { registroDialogs } from '../ui/servicosDialogs'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { WidgetListaEmpty } from '../ui/WidgetListaEmpty'
import { pathsAcordesPredefDialogAbrir } from './conjuntosPredefinidos'
import { PASTA_ACORDES } from './DialogSalvarAcordesModoAcordesPiano'
import { ItemArquivoAcordeModoAcordes } from './ItemArquivoAcordeModoAcordes'
import { KEY_ACORDES_TEMP, type TecladoModoAcordesState } from './TecladoModoAcordesState'

const KEY = 'KEY_DIALOG_ABRIR_ACORDES_MODO_ACORDES_PIANO'
const PREFIXO_FAVORITOS = 'SEQAC_'

/**
 * The member name repeats the value of KEY, so the two have to be changed together.
 */
declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_ABRIR_ACORDES_MODO_ACORDES_PIANO: DialogAbrirAcordesModoAcordesPianoState
  }
}

type Linha = ItemPagerTabFavoritos<ItemArquivoAcordeModoAcordes>

/** Lists the player's chord sets and those of the app. A tap puts one on the chord keys. */
export class DialogAbrirAcordesModoAcordesPianoState extends DialogComDialogAbrirGenerico<ItemArquivoAcordeModoAcordes> {
  readonly pasta = PASTA_ACORDES

  constructor(
    readonly ancora: Ancora,
    private readonly teclado: TecladoModoAcordesState,
  ) {
    super()
  }

  static exibir(ancora: Ancora, teclado: TecladoModoAcordesState): void {
    DialogAbrirGenericaPerf.exibir(
      KEY,
      construirDialog(DialogAbrirAcordesModoAcordesPianoWidget, () => new DialogAbrirAcordesModoAcordesPianoState(ancora, teclado)),
    )
  }

  override async onGetPathsArquivosPredefinidosAssets() {
    return pathsAcordesPredefDialogAbrir
  }

  onParseArquivosListados(lista: readonly ItemArquivo[]): Linha[] {
    // One row for each file, in the given order. A name without chords still gives a row, with an
    // empty summary.
    return lista.map(a => new ItemPagerTabFavoritos(ItemArquivoAcordeModoAcordes.parseFromItemArquivo(a), a.nome, PREFIXO_FAVORITOS))
  }

  /**
   * Two sets may show the same title, so the path and not nomeUI tells rows apart. Conjunto uses
   * the same string to look a row up among the selected ones.
   */
  onGetStrUnicoByItem({ item }: Linha): string {
    return item.arquivo.path
  }

  async abrir({ arquivo }: ItemArquivoAcordeModoAcordes): Promise<void> {
    // A failed read is logged and goes on as empty text, so the promise doesn't reject here and
    // the load check below decides what the player sees.
    const json = await arquivo.lerTexto(this.arquivos).catch(erro => {
      console.warn(`The chord set ${arquivo.path} can't be read`, erro)
      return ''
    })
    if (!this.teclado.carregarJsonStr(json)) {
      UtilA.exibirToast2(Strings.msgErroGenerica, 3000, 'error-outline')
      return
    }
    // Stored only after the keyboard has accepted the text, so a refused set can't replace the
    // last good one. The write isn't awaited, and is skipped while prefs is missing.
    void GerenciadorPreferences.prefs?.setString(KEY_ACORDES_TEMP, json)
    void registroDialogs().exibirDialog(false, KEY)
  }
}

function DialogAbrirAcordesModoAcordesPianoWidget({ state }: { state: DialogAbrirAcordesModoAcordesPianoState }) {
  const { top, bottom } = DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT
  // Small screens give the dialog all the height between its paddings: a height of 360 with
  // paddings of 10 and 10 leaves 340.
  const altura = isTela7Mais() ? 400 : vnTamanhoTela.value.altura - top - bottom
  return DialogAbrirGenericaPerf.instanciarDialogGenericaAbrir(
    ColorsRes.glowBrancoDialogBlurred,
    indice => <Conjunto state={state} linha={state.lItensListView[indice]} />,
    state,
    KEY,
    TipoLadoDialog.DIR,
    true,
    { width: 350, height: altura },
    Strings.titDialogAbrirSeqAcordesModoAcordes,
    <WidgetListaEmpty mensagem={Strings.tipLabelDialogAbrirAcordesModoAcordesPianVazia} />,
    { getStateWidgetAncorado: () => state.ancora },
  )
}

function Conjunto({ state, linha }: { state: DialogAbrirAcordesModoAcordesPianoState; linha: Linha | undefined }) {
  // The index may point past the end of the list, which gives undefined; such a row draws nothing.
  if (!linha) return null
  const id = state.onGetStrUnicoByItem(linha)
  // One selected row is enough to put all rows into selection mode, where a single tap selects.
  const selecionados = state.vnItensSelecionados.value
  return (
    <ListTileTitEDescWidget
      tit={linha.item.nomeUI}
      desc={linha.item.resumoAcordes}
      tamFonteDesc={12}
      descMaxLines={1}
      descSoftWrap={false}
      descTextOverflow="fade"
      icnEsq="wrap-text"
      customSpaceIcons={80}
      isFavorito={linha.vnIsFavorito.value}
      onTapFavorito={() => state.kTabPagerFavoritos.currentState?.updateFavoritos(linha, !linha.vnIsFavorito.peek())}
      isSelectableLongPress
      isSelected={selecionados.has(id)}
      isEmModoSelecaoOneTap={selecionados.size > 0}
      onSelected={isSelecionado => state.onSelectedTileDefault(isSelecionado, id)}
      onTapTile={() => void state.abrir(linha.item)}
    />
  )
}
