/*
 * Shows the saved instrument presets in an anchored dialog, where they can be played, selected or
 * added to. The state class supplies the hooks that the generic open dialog needs: the folder, the
 * predefined paths, the parsing of files into rows and a unique id for each row. The widget hands
 * that state to the generic dialog, which asks for rows by index. A tap reads the preset's file
 * and passes the result to the audio manager, while saving captures the current instruments and
 * opens a second dialog.
 */
import { ColorsRes } from '../../foundation/ColorsRes'
import { isTela7Mais } from '../../foundation/dispositivo'
import type { Ponto } from '../../foundation/geometria'
import { UtilA } from '../../foundation/UtilA'
import { Strings } from '../../texts/Strings'
import { construirDialog } from '../../ui/construirDialog'
import { DialogAbrirGenericaPerf, DialogComDialogAbrirGenerico } from '../../ui/DialogAbrirPerf'
import { DialogAncoradaWidget } from '../../ui/DialogAncorada'
import { DialogTipPerfState } from '../../ui/DialogTipPerf'
import { IconHolder } from '../../ui/IconHolder'
import type { ItemArquivo } from '../../ui/ItemArquivo'
import { ItemPagerTabFavoritos } from '../../ui/ItemPagerTabFavoritos'
import { ListTileTitEDescWidget } from '../../ui/ListTileTitEDesc'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import { ListTileVKHelpBtnWidget } from '../../ui/ListTileVKHelpBtn'
import type { AncoraDialog } from '../../ui/OpcoesDialogAncorada'
import { layoutDialogs } from '../../ui/servicosDialogs'
import { TextoEstilizadoHolder } from '../../ui/TextoEstilizadoHolder'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { WidgetListaEmpty } from '../../ui/WidgetListaEmpty'
import { DialogSalvarPresetInstrumentosState } from './DialogSalvarPresetInstrumentos'
import { telaPrincipal } from './instrumentosDaTela'
import { capturarInstrumentosAtuais, getPathsPresetsPredefinidos, ItemArquivoPresetInstrumento, PASTA_PRESETS } from './presetsInstrumentos'
import { ThumbBancoSom } from './ThumbBancoSom'

/**
 * Must stay the same text as the property declared in EstadosDialogs below, which ties this key to
 * its state class.
 */
const KEY = 'KEY_DIALOG_ABRIR_MEUS_PRESETS_INSTRUMENTOS'
const PREFIXO_FAVORITOS = 'SEQAC_'

declare module '../../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_ABRIR_MEUS_PRESETS_INSTRUMENTOS: DialogAbrirMeusPresetsInstrumentosState
  }
}

/**
 * The generic dialog works with this wrapper; the preset itself is in its item field.
 */
type Linha = ItemPagerTabFavoritos<ItemArquivoPresetInstrumento>

/** Lists the saved sets of instruments. A tap plays one, and "Save current" adds another. */
export class DialogAbrirMeusPresetsInstrumentosState extends DialogComDialogAbrirGenerico<ItemArquivoPresetInstrumento> {
  readonly pasta = PASTA_PRESETS

  constructor(
    readonly ancora: AncoraDialog,
    readonly offSetAncoraDialog: Ponto | null,
  ) {
    super()
  }

  static exibir(ancora: AncoraDialog, offSetAncoraDialog: Ponto | null = null): void {
    DialogAbrirGenericaPerf.exibir(
      KEY,
      construirDialog(
        DialogAbrirMeusPresetsInstrumentosWidget,
        () => new DialogAbrirMeusPresetsInstrumentosState(ancora, offSetAncoraDialog),
      ),
    )
  }

  override async onGetPathsArquivosPredefinidosAssets() {
    return getPathsPresetsPredefinidos()
  }

  /**
   * Each row gets the file's name along with the favourites prefix, whereas selection goes by
   * path, as the next method shows.
   */
  onParseArquivosListados(lista: readonly ItemArquivo[]): Linha[] {
    return lista.map(a => new ItemPagerTabFavoritos(ItemArquivoPresetInstrumento.parseFromItemArquivo(a), a.nome, PREFIXO_FAVORITOS))
  }

  /**
   * Selection is kept under this id, so the tile must use the same value both to ask whether it is
   * selected and to report a change. A path tells apart two files of the same name in different
   * folders.
   */
  onGetStrUnicoByItem({ item }: Linha): string {
    return item.arquivo.path
  }

  /**
   * Both awaits lie inside the try, so a file that cannot be read and a preset that cannot be
   * applied end alike in a logged warning and a toast. That is why the tile may call this without
   * waiting for it.
   */
  async aplicar(item: ItemArquivoPresetInstrumento): Promise<void> {
    try {
      await telaPrincipal().gerenciadorAudio.aplicarPresetInstrumentos(await item.ler())
    } catch (erro) {
      console.warn(`The preset ${item.arquivo.path} cannot be used`, erro)
      UtilA.exibirToast2(Strings.msgErroAoAbrirArquivoGenerico, 3000, 'error-outline')
    }
  }

  salvarAtual(): void {
    // Nothing to capture means no save dialog opens.
    const preset = capturarInstrumentosAtuais()
    // The list is reloaded only when the save dialog reports success, so that the new file
    // appears.
    if (preset) DialogSalvarPresetInstrumentosState.exibir(preset, isSalvo => isSalvo && void this.carregarNomesEAtualizarListas())
  }
}

function DialogAbrirMeusPresetsInstrumentosWidget({ state }: { state: DialogAbrirMeusPresetsInstrumentosState }) {
  // One set drives both the title and the tiles: as soon as it holds an id, the title is blanked
  // and a single tap selects instead of needing a long press.
  const selecionados = state.vnItensSelecionados.value
  const isTablet = isTela7Mais()
  const padrao = DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT
  // The row is looked up by index at render time and may be undefined if the list has become
  // shorter; Preset then draws nothing.
  return DialogAbrirGenericaPerf.instanciarDialogGenericaAbrir(
    ColorsRes.glowBrancoDialogBlurred,
    indice => <Preset state={state} linha={state.lItensListView[indice]} />,
    state,
    KEY,
    layoutDialogs()?.isVertical ? TipoLadoDialog.DIR : TipoLadoDialog.ESQ,
    true,
    { width: isTablet ? 250 : 230, height: -1 },
    selecionados.size > 0 ? '' : Strings.titDialogAbrirPresetsInstrumentos2,
    <WidgetListaEmpty mensagem={Strings.tipLabelDialogAbrirPresetsInstrumentosVazia} />,
    {
      padding: isTablet ? { ...padrao, left: 16, right: 16 } : null,
      getKeyWidgetAncorado: () => state.ancora,
      offSetAncoraDialog: state.offSetAncoraDialog,
      exibirArrow: false,
      usarTabsFavoritos: false,
      widgetEntreTitELista: <SalvarAtual state={state} />,
    },
  )
}

/**
 * Goes between the title and the list. The help button is positioned absolutely, so it does not
 * push the save button off centre.
 */
function SalvarAtual({ state }: { state: DialogAbrirMeusPresetsInstrumentosState }) {
  return (
    <div style={{ position: 'relative', display: 'flex', justifyContent: 'center', alignItems: 'center', flex: 'none', marginBottom: 8 }}>
      <ListTileVKWidget
        tit={Strings.btnSalvarAtual}
        setAparenciaRoundedBtn
        btnFillColor={0xff2196f3}
        height={34}
        fontSize={16}
        widthWrapContent
        forcarIcnsJuntosAoTit
        paddingTile={{ left: 4, right: 14 }}
        icnsEsq={[new IconHolder('save', { icnSize: 20, icnSizeContainer: { width: 30, height: 30 } })]}
        onTapTile={() => state.salvarAtual()}
      />
      <span style={{ position: 'absolute', right: 0 }}>
        <ListTileVKHelpBtnWidget
          tamanhoIcone={16}
          tamanhoInterno={{ width: 26, height: 26 }}
          tamanhoExterno={{ width: 32, height: 34 }}
          onTap={botao =>
            DialogTipPerfState.exibir('tip_help_presets_instrumentos', Strings.tipHelpPresetInstrumentos, {
              kWidgetAncora: botao,
              largura: 340,
              ladoAncoradoDialog: TipoLadoDialog.DIR,
            })
          }
        />
      </span>
    </div>
  )
}

function Preset({ state, linha }: { state: DialogAbrirMeusPresetsInstrumentosState; linha: Linha | undefined }) {
  if (!linha) return null
  const id = state.onGetStrUnicoByItem(linha)
  const selecionados = state.vnItensSelecionados.value
  // A preset without a list of banks is described by an empty line.
  const { metadados } = linha.item
  return (
    <ListTileTitEDescWidget
      tit={metadados.nomeUI}
      descComoTextoEstilizado={descrever(metadados.lBancosSom ?? [])}
      tamFonteDesc={12}
      descMaxLines={1}
      descTextOverflow="fade"
      paddingIcnToTit={4}
      isSelectableLongPress
      isSelected={selecionados.has(id)}
      isEmModoSelecaoOneTap={selecionados.size > 0}
      onSelected={isSelecionado => state.onSelectedTileDefault(isSelecionado, id)}
      onTapTile={() => void state.aplicar(linha.item)}
    />
  )
}

/** The banks of a preset, each with its picture. One that the catalogue no longer has shows as a gap. */
function descrever(ids: readonly string[]): TextoEstilizadoHolder[] {
  const registros = telaPrincipal().gerenciadorAudio.soundBank.mapRegistros.value
  // A bank that is found yields two pieces, picture and name, and a missing one yields a single
  // underscore, hence flatMap. For three ids whose second is missing, the line reads as first
  // name, ' + ', '_', ' + ', last name.
  return ids.flatMap((id, i) => {
    const banco = registros.get(id)?.bancoSom
    // The separator belongs to the piece before it, so the last id has none, and a missing bank
    // still keeps its place between the others.
    const mais = i < ids.length - 1 ? ' + ' : ''
    if (!banco) return [new TextoEstilizadoHolder(`_${mais}`)]
    const figura = new TextoEstilizadoHolder('', { widget: <ThumbBancoSom banco={banco} tamanho={20} />, placeholderAlignment: 'middle' })
    return [figura, new TextoEstilizadoHolder(` ${banco.getNomeUI()}${mais}`)]
  })
}
