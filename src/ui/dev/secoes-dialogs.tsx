/*
 * Gallery sections for the dialogs: open and save, the favourites pager, the anchored dialog and
 * the standard ones. Each trial dialog is a pair, a state class that carries the options or
 * answers the base class's questions, and a widget that draws from that state. A button passes a
 * key and a builder made by construirDialog to the registry or to the dialog's own exibir. The
 * file dialogs and the button that writes files share the folder '/Prova'.
 */
import { UtilA } from '../../foundation/UtilA'
import { arquivosUsuario } from '../../platform/ArquivosUsuario'
import { construirDialog } from '../construirDialog'
import { DialogAbrirGenericaPerf, DialogComDialogAbrirGenerico } from '../DialogAbrirPerf'
import { DialogAncoradaState, DialogAncoradaWidget } from '../DialogAncorada'
import { DialogCarregandoState } from '../DialogCarregando'
import { DialogComDialogAncorada } from '../DialogComDialogAncorada'
import { DialogConfirmarDeletarState } from '../DialogConfirmarDeletar'
import { DialogExitAppPerfState } from '../DialogExitAppPerf'
import { DialogGenericaListaOpcoesV2State } from '../DialogGenericaListaOpcoesV2'
import { DialogGenericaOKCancelarState } from '../DialogGenericaOKCancelar'
import { DialogComDialogSlvarGenerico, DialogSalvarGenericaPerf } from '../DialogSalvarPerf'
import { DialogTipPerfState } from '../DialogTipPerf'
import type { ItemArquivo } from '../ItemArquivo'
import { ItemPagerTabFavoritos } from '../ItemPagerTabFavoritos'
import { ListTileTitEDescWidget } from '../ListTileTitEDesc'
import { ListTileVKWidget } from '../ListTileVK'
import type { OpcoesDialogAncorada } from '../OpcoesDialogAncorada'
import { layoutDialogs, registroDialogs } from '../servicosDialogs'
import { TabPagerFavoritosWidget } from '../TabPagerFavoritos'
import { WidgetListaEmpty } from '../WidgetListaEmpty'
import type { Secao } from './Secao'

/**
 * Carries the options of one opening. The base class brings kDialogAncorada, which the widget
 * below hands on as its chave.
 */
class DialogProvaState extends DialogComDialogAncorada {
  constructor(readonly opcoes: Partial<OpcoesDialogAncorada>) {
    super()
  }
}

/**
 * The options are spread after the fixed props, so a caller's value wins: a size of 300 by -1
 * replaces the 350 wide default, while titulo stays "Rhythm" unless it is passed too.
 */
function DialogProvaWidget({ state }: { state: DialogProvaState }) {
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog="KEY_DIALOG_PROVA"
      titulo="Rhythm"
      size={{ width: 350, height: DialogAncoradaState.getAlturaMatchTelaComMarge() }}
      exibirArrow
      {...state.opcoes}
    >
      <div style={{ overflow: 'auto' }}>
        {['Bossa Nova', 'Samba', 'Forró', 'Waltz', 'Cumbia', 'Swing', 'Ballad', 'Reggae'].map(tit => (
          <ListTileVKWidget key={tit} tit={tit} addDividerBottom onTapTile={() => console.info(tit)} />
        ))}
      </div>
    </DialogAncoradaWidget>
  )
}

/**
 * Opens the trial dialog with the given element as its anchor. The caller's options come last here
 * as well, so they can replace even the anchor and inferirLadoAncorado.
 */
function abrir(ancora: Element, opcoes: Partial<OpcoesDialogAncorada> = {}): void {
  // The result is dropped on purpose with `void`: the click handler does not wait for the dialog.
  void registroDialogs().exibirDialog(true, 'KEY_DIALOG_PROVA', {
    getWidgetBuilder: construirDialog(
      DialogProvaWidget,
      () => new DialogProvaState({ kWidgetAncora: ancora, inferirLadoAncorado: true, ...opcoes }),
    ),
  })
}

/**
 * Hands over currentTarget, which is the button itself wherever inside it the click landed, so the
 * element can serve as an anchor. Handlers that need no anchor just ignore it.
 */
function Botao({ texto, ao, id }: { texto: string; ao: (el: Element) => void; id?: string }) {
  return (
    <button type="button" id={id} onClick={e => ao(e.currentTarget)}>
      {texto}
    </button>
  )
}

/**
 * Anchors along the edges of the window, to open the same dialog from every side. The 48% and 45%
 * place a button's left or top edge, not its middle.
 */
const BORDAS = [
  ['t0', { left: '4px', top: '4px' }],
  ['t1', { left: '48%', top: '4px' }],
  ['t2', { right: '4px', top: '4px' }],
  ['l1', { left: '4px', top: '45%' }],
  ['r1', { right: '4px', top: '45%' }],
  ['b0', { left: '4px', bottom: '4px' }],
  ['b1', { left: '48%', bottom: '4px' }],
  ['b2', { right: '4px', bottom: '4px' }],
] as const

class DialogAbrirProvaState extends DialogComDialogAbrirGenerico<ItemArquivo> {
  /**
   * The same folder as in getPathDirSalvar and criarArquivos below; change all three together, or
   * the dialogs and the written files no longer meet.
   */
  readonly pasta = '/Prova'

  /**
   * Kept so that getKeyWidgetAncorado can give the pressed button back when the dialog asks for
   * it.
   */
  constructor(readonly ancora: Element) {
    super()
  }

  override async onGetPathsArquivosPredefinidosAssets() {
    // A pair of the asset's path and the name to show for it.
    return [['assets/demo/Ode To Joy$,d-46297000.mid', 'Ode To Joy']] as const
  }

  /**
   * Wraps each file so that it can be a favourite. The file itself stays reachable as `item.item`,
   * where the row and onGetStrUnicoByItem look for path and name.
   */
  onParseArquivosListados(lista: readonly ItemArquivo[]) {
    return lista.map(a => new ItemPagerTabFavoritos(a, a.nome, 'PROVA_'))
  }

  /**
   * The path identifies an item, not its name, so files of the same name in different folders are
   * selected separately.
   */
  onGetStrUnicoByItem(item: ItemPagerTabFavoritos<ItemArquivo>): string {
    return item.item.path
  }
}

function DialogAbrirProvaWidget({ state }: { state: DialogAbrirProvaState }) {
  const { vnItensSelecionados, lItensListView, kTabPagerFavoritos } = state
  // Builds the row for one index. Reading the signals through `.value` here makes the rendering
  // component follow favourites and selection; the tap handler uses peek() instead, which reads
  // the state at the time of the tap without subscribing.
  const linha = (indice: number) => {
    const item = lItensListView[indice]
    // An index beyond the end of the list gives no row instead of an error.
    if (!item) return null
    // The same id is looked up in the selection and reported back by onSelected; with two
    // different ids a tapped row would never show as selected. As soon as the set holds one id,
    // all rows are told to select on a single tap.
    const id = state.onGetStrUnicoByItem(item)
    // A custom name wins. Otherwise the ending from "$,d-" on is cut off, so 'Song 1$,d-83000000'
    // shows as 'Song 1'.
    return (
      <ListTileTitEDescWidget
        tit={item.item.customNomeUI ?? item.item.nome.replace(/\$,d-.*$/, '')}
        desc="01:23"
        icnEsq="music"
        isFavorito={item.vnIsFavorito.value}
        onTapFavorito={() => kTabPagerFavoritos.currentState?.updateFavoritos(item, !item.vnIsFavorito.peek())}
        isSelectableLongPress
        isSelected={vnItensSelecionados.value.has(id)}
        isEmModoSelecaoOneTap={vnItensSelecionados.value.size > 0}
        onSelected={sim => state.onSelectedTileDefault(sim, id)}
        onTapTile={() => console.info('open', item.item.path)}
      />
    )
  }
  // The arguments go by position, so their order matters. The height is 400 on larger screens and
  // otherwise what the anchored dialog works out from the screen.
  return DialogAbrirGenericaPerf.instanciarDialogGenericaAbrir(
    0x98000000,
    linha,
    state,
    'KEY_DIALOG_ABRIR_PROVA',
    'ESQ',
    true,
    { width: 350, height: UtilA.isTela7Mais() ? 400 : DialogAncoradaState.getAlturaMatchTelaComMarge() },
    'My Recordings',
    <WidgetListaEmpty mensagem="No sequences saved yet" />,
    { getKeyWidgetAncorado: () => state.ancora },
  )
}

/**
 * Answers the questions of the generic save dialog. These are fields, not methods, so they exist
 * only after the base constructor has returned and cannot be used inside it.
 */
class DialogSalvarProvaState extends DialogComDialogSlvarGenerico<{ notas: number[] }> {
  onGetTxtInicialListener = () => 'Tuesday 10:30'
  getPathDirSalvar = () => '/Prova'
  /**
   * Turns the typed text into the name to save: 'Tuesday 10:30' becomes 'Tuesday
   * 10:30$,d-83000000', the form whose ending the open dialog's rows cut off.
   */
  onTapSalvar = (texto: string) => `${texto}$,d-83000000`
  onGetMsgToastItemSalvo = () => 'Recording has been saved'
}

function DialogSalvarProvaWidget({ state }: { state: DialogSalvarProvaState }) {
  return DialogSalvarGenericaPerf.instanciarDialogGenericaSalvar(state, 'KEY_DIALOG_SALVAR_PROVA', 'Save Recording')
}

/**
 * Starts all writes at once and logs only when every one has succeeded. Numbers start at 1, so 30
 * gives 'Song 1' to 'Song 30', and a second press uses the same names again.
 */
async function criarArquivos(quantos: number): Promise<void> {
  await Promise.all(Array.from({ length: quantos }, (_, i) => arquivosUsuario.escrever('/Prova', `Song ${i + 1}$,d-83000000`, '{}')))
  console.info('written')
}

/**
 * The gallery finds this list by its exported name and shows the sections in this order.
 */
export const secoes: Secao[] = [
  {
    titulo: 'Files',
    // The keys repeat those inside the two widgets above, so a renamed key has to change in both
    // places. Each press makes its dialog from a factory, with the pressed button as the anchor of
    // "Open".
    vista: () => (
      <>
        <Botao
          id="abrir-arquivos"
          texto="Open"
          ao={el =>
            DialogAbrirGenericaPerf.exibir(
              'KEY_DIALOG_ABRIR_PROVA',
              construirDialog(DialogAbrirProvaWidget, () => new DialogAbrirProvaState(el)),
            )
          }
        />
        <Botao
          id="salvar"
          texto="Save"
          ao={() =>
            DialogSalvarGenericaPerf.exibir(
              'KEY_DIALOG_SALVAR_PROVA',
              construirDialog(DialogSalvarProvaWidget, () => new DialogSalvarProvaState({ notas: [1] })),
            )
          }
        />
        <Botao id="criar" texto="Write 30 files" ao={() => void criarArquivos(30)} />
      </>
    ),
  },

  {
    titulo: 'Pager',
    // Both pagers below get the same item objects and so share each item's state, such as
    // vnIsFavorito. The first also has categories; the second is expandable instead.
    vista: () => {
      const categorias = ['Samba', 'Rock', 'Jazz', 'Forró', 'Latin'].map(nome => ({ nome }))
      const itens = Array.from({ length: 24 }, (_, i) => {
        // Deals the categories out in turn: of 24 items the first four categories get five each
        // and 'Latin' gets four.
        const item = new ItemPagerTabFavoritos(`Style ${i + 1}`, `Style ${i + 1}`, 'PROVA_', { categoria: categorias[i % 5] ?? null })
        // The index is set by hand and has to match the place in the array.
        item.index = i
        return item
      })
      const linha = (_: number, i: number, tit: string) => (
        <ListTileVKWidget tit={tit} addDividerBottom onTapTile={() => console.info(i, tit)} />
      )
      const painel = { width: 330, height: 300, display: 'flex', background: '#191e23', borderRadius: 20, padding: 10 }
      return (
        <>
          <div style={painel}>
            <TabPagerFavoritosWidget
              itens={itens}
              itemBuilder={linha}
              itensCategorias={categorias}
              categoriaItemBuilder={(_, _i, c) => (
                <ListTileVKWidget tit={c.nome} width={150} height={44} setAparenciaRoundedBtn paddingTile={4} />
              )}
              customPadding={{ left: 14, right: 14 }}
            />
          </div>
          <div style={painel}>
            <TabPagerFavoritosWidget itens={itens} itemBuilder={linha} isExpandable keyStorageTabTodos="prova" />
          </div>
        </>
      )
    },
  },
  {
    titulo: 'Anchored dialog',
    // All buttons here end in abrir and differ only in the options laid over its defaults. Those
    // from BORDAS are plain buttons because Botao takes no style; being fixed, they stick to the
    // window's edges and not to this section.
    vista: () => (
      <>
        <Botao id="abrir-lista" texto="List" ao={el => abrir(el)} />
        <Botao texto="Fits its content" ao={el => abrir(el, { size: { width: 300, height: -1 }, inferirLadoHorizontal: false })} />
        <Botao
          texto="Not modal, closing strip, close button"
          ao={el =>
            abrir(el, { bloquearToquesFora: false, regiaoToqueFechar: { height: 120 }, exibirBtnFechar: true, exibirBtnVoltar: true })
          }
        />
        <Botao texto="Slides in" ao={el => abrir(el, { animarSlideParaCima: false, corBgOutside: 0x66000000 })} />
        {BORDAS.map(([id, style]) => (
          <button
            type="button"
            key={id}
            id={id}
            style={{ position: 'fixed', width: '44px', height: '40px', padding: '0', ...style }}
            onClick={e => abrir(e.currentTarget)}
          >
            {id}
          </button>
        ))}
      </>
    ),
  },
  {
    titulo: 'Standard dialogs',
    // The callbacks are empty or only log, so every choice can be tried without effect. Where
    // layoutDialogs() gives nothing, the optional call makes the button do nothing.
    vista: () => (
      <>
        <Botao
          id="deletar"
          texto="Delete 3"
          ao={() =>
            DialogConfirmarDeletarState.exibir(
              () => {},
              () => {},
              3,
            )
          }
        />
        <Botao
          id="ok-cancelar"
          texto="OK or Cancel"
          ao={() =>
            DialogGenericaOKCancelarState.exibir(
              'Keep it',
              'Close',
              'If you close it now, nothing is unlocked.',
              () => {},
              () => {},
              'Close?',
            )
          }
        />
        <Botao
          id="opcoes"
          texto="Options"
          ao={el =>
            DialogGenericaListaOpcoesV2State.exibir(
              ['Up', 'Down', 'Up and down', 'Random'],
              'PROVA',
              'ESQ',
              console.info,
              { width: 220, height: -1 },
              el,
              { idxSelecionadoInicial: 1, padding: 10 },
            )
          }
        />
        <Botao
          id="dica"
          texto="Tip"
          ao={el =>
            DialogTipPerfState.exibir('tip_prova', 'Hold a chord with the left hand and the band follows you', { kWidgetAncora: el })
          }
        />
        <Botao id="sair" texto="Exit" ao={() => DialogExitAppPerfState.exibir({ sair: () => console.info('exit') })} />
        <Botao
          id="carregando-generico"
          texto="Loading slot"
          ao={() =>
            layoutDialogs()?.exibirDialogCarregando(true, {
              titulo: 'Preparing',
              exibirBtnCancelar: true,
              // Cancelling closes the dialog through the call that opened it, now with false. The
              // layout is asked for again at that moment, not kept from the opening.
              onTapCancelar: () => layoutDialogs()?.exibirDialogCarregando(false),
              timeoutMs: 8000,
            })
          }
        />
        <Botao
          id="texto"
          texto="Full-screen text"
          ao={() => layoutDialogs()?.exibirDialogInputTextFullScreen(console.info, 'Save Recording', 'Tuesday', { minMaxChars: [3, 40] })}
        />
        <Botao id="carregando" texto="Loading" ao={() => DialogCarregandoState.exibir('Loading', { timeout: 2500 })} />
      </>
    ),
  },
]
