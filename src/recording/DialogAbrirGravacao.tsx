/*
 * Shows the list of recordings and bundled songs and leads from a tapped row to the choice of a
 * mode. The generic open dialog does the listing and the selection; the state class supplies the
 * folder, the bundled songs, the conversion of files into rows and the answer to a tap. Rows are
 * drawn by index from the list that the state holds. Opening a song goes on in the mode dialog,
 * anchored to the tapped row and given the song's forced PPQ, if it has one.
 */
import { useState } from 'preact/hooks'
import { ColorsRes } from '../foundation/ColorsRes'
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais } from '../foundation/dispositivo'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { Strings } from '../texts/Strings'
import { ChaveEstado } from '../ui/ChaveEstado'
import { construirDialog } from '../ui/construirDialog'
import { type AssetPredefinido, DialogAbrirGenericaPerf, DialogComDialogAbrirGenerico } from '../ui/DialogAbrirPerf'
import { IconHolder } from '../ui/IconHolder'
import type { ItemArquivo } from '../ui/ItemArquivo'
import { ItemPagerTabFavoritos } from '../ui/ItemPagerTabFavoritos'
import { Icone } from '../ui/icones/Icone'
import { ListTileTitEDescWidget } from '../ui/ListTileTitEDesc'
import type { ListTileVKState } from '../ui/ListTileVK'
import type { AncoraDialog } from '../ui/OpcoesDialogAncorada'
import { PreventorDuploClique } from '../ui/PreventorDuploClique'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { WidgetListaEmpty } from '../ui/WidgetListaEmpty'
import { PASTA_GRAVACOES } from './carregarArquivoSom'
import { DialogBotoesSelecionarModoAbrirGravacaoState } from './DialogModoAbrirGravacao'
import { ItemGravacao } from './ItemGravacao'
import { KEY_DIALOG_ABRIR_GRAVACAO as KEY } from './keysDialogsGravacao'
import { getPPQForcado } from './musicasDemonstracao'
import { vnExportarMidi } from './vnExportarMidi'

const PREFIXO_FAVORITOS = 'GRAV_'
const ALTURA_TABLET = 500
const FUNDO_ESCURECIDO = 0x99000000

/**
 * Adds this dialog's key to a shared interface, so that its state has a type when looked up by
 * key. It is merged by the compiler and does nothing at run time.
 */
declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_ABRIR_GRAVACAO: DialogAbrirGravacaoPerfState
  }
}

type Linha = ItemPagerTabFavoritos<ItemGravacao>

/** Lists what the player has recorded, and the songs that come with the app. */
export class DialogAbrirGravacaoPerfState extends DialogComDialogAbrirGenerico<ItemGravacao> {
  /**
   * The save dialog writes to the same constant, so a performance saved there belongs to the
   * folder listed here.
   */
  readonly pasta = PASTA_GRAVACOES
  private readonly preventor = new PreventorDuploClique(1000)

  constructor(private readonly musicasPredefinidas: readonly AssetPredefinido[]) {
    super()
  }

  static exibir(musicasPredefinidas: readonly AssetPredefinido[]): void {
    DialogAbrirGenericaPerf.exibir(
      KEY,
      construirDialog(DialogAbrirGravacaoPerfWidget, () => new DialogAbrirGravacaoPerfState(musicasPredefinidas)),
    )
  }

  /**
   * Async only because the base class expects a promise; the list was already given to the
   * constructor.
   */
  override async onGetPathsArquivosPredefinidosAssets(): Promise<readonly AssetPredefinido[]> {
    return this.musicasPredefinidas
  }

  onParseArquivosListados(lista: readonly ItemArquivo[]): Linha[] {
    // Each file gives one row, in the order received. The favourite is built on the file's name,
    // while the selection goes by its path.
    return lista.map(arquivo => new ItemPagerTabFavoritos(ItemGravacao.parseFromItemArquivo(arquivo), arquivo.nome, PREFIXO_FAVORITOS))
  }

  onGetStrUnicoByItem({ item }: Linha): string {
    // This string is the row's identity in vnItensSelecionados. Gravacao looks rows up with the
    // same method, so both sides must keep using it.
    return item.itemArquivo.path
  }

  abrir({ item }: Linha, ancora: AncoraDialog): void {
    // The guard is asked first and told of the tap afterwards; the other way round, a tap could
    // block itself. It belongs to the dialog and not to a row, so quick taps on two different rows
    // open just one song.
    if (!this.preventor.isCliquePermitido) return
    this.preventor.click()
    DialogBotoesSelecionarModoAbrirGravacaoState.exibir(ancora, item, getPPQForcado(item.itemArquivo))
  }

  favoritar(linha: Linha): void {
    // Hands over the opposite of the present mark. While the tabs aren't mounted there is no
    // currentState, and the tap does nothing.
    this.kTabPagerFavoritos.currentState?.updateFavoritos(linha, !linha.vnIsFavorito.peek())
  }
}

function DialogAbrirGravacaoPerfWidget({ state }: { state: DialogAbrirGravacaoPerfState }) {
  // Reading the size here lets the measures follow the screen. The width never exceeds the
  // screen's, the height is 500 on larger devices and otherwise the screen's less a margin, and
  // the anchor is the centre: 1280 by 720 gives 640 and 360.
  const { altura, largura } = vnTamanhoTela.value
  // While rows are selected the title is left empty.
  const isSelecionando = state.vnItensSelecionados.value.size > 0
  return DialogAbrirGenericaPerf.instanciarDialogGenericaAbrir(
    ColorsRes.glowBrancoDialogBlurred,
    indice => <Gravacao state={state} linha={state.lItensListView[indice]} />,
    state,
    KEY,
    TipoLadoDialog.CENTRO,
    true,
    {
      width: Math.min(Dimens.larguraDialogAbrirGravacaoV2, largura),
      height: isTela7Mais() ? ALTURA_TABLET : altura - Dimens.marginBordasTelaDialogBlurred,
    },
    isSelecionando ? '' : Strings.abrirMusicas,
    <SemGravacoes />,
    {
      alturaTit: 39,
      titMainAxisAlignment: 'center',
      corBgOutside: FUNDO_ESCURECIDO,
      exibirArrow: false,
      isDialogEncobreBannerPC: true,
      posAbsAncora: { x: largura / 2, y: altura / 2 },
    },
  )
}

function Gravacao({ state, linha }: { state: DialogAbrirGravacaoPerfState; linha: Linha | undefined }) {
  // Made once per mounted row and kept by useState. The key also serves as the anchor for the mode
  // dialog, so it must stay the same between renders. The hook stands before the early return so
  // that it runs in every render.
  const [kTile] = useState(() => new ChaveEstado<ListTileVKState>('gravacao'))
  // An index past the end of the list draws nothing.
  if (!linha) return null
  const id = state.onGetStrUnicoByItem(linha)
  const selecionados = state.vnItensSelecionados.value
  // The download button exists only while an exporter is set in the signal; without one the row
  // gets no extra icons on the right.
  const exportar = vnExportarMidi.value
  return (
    <ListTileTitEDescWidget
      chave={kTile}
      tit={linha.item.nome}
      desc={linha.item.duracao}
      icnsEsqAdicionais={[new IconHolder('sound-wave', { icnColor: 0xffb4b4b4 })]}
      isFavorito={linha.vnIsFavorito.value}
      onTapFavorito={() => state.favoritar(linha)}
      icnsDirAdicionais={
        exportar && [
          new IconHolder('download', { icnColor: 0xffb4b4b4, rotulo: Strings.titDialogExpMidi, onPressed: () => exportar(linha.item) }),
        ]
      }
      isSelectableLongPress
      isSelected={selecionados.has(id)}
      isEmModoSelecaoOneTap={selecionados.size > 0}
      onSelected={isSelecionado => state.onSelectedTileDefault(isSelecionado, id)}
      onTapTile={() => state.abrir(linha, kTile)}
    />
  )
}

function SemGravacoes() {
  return (
    <WidgetListaEmpty>
      {Strings.tipLabelDialogAbrirGravacaoSemGravacoes_1}
      <span style={{ display: 'inline-block', verticalAlign: 'middle' }}>
        <Icone nome="record" tamanho={18} cor={0xffff302c} />
      </span>
    </WidgetListaEmpty>
  )
}
