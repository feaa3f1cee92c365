/*
 * Shows the rhythms as one list grouped by category, with favourites and category pages beside it,
 * and volume, tempo and further options below. `DialogLoopsState` derives the list from the loop
 * manager's map and works out scroll positions by adding up row heights, both to bring a loop into
 * view and to name the category at the top. The components read signals, so they redraw when the
 * loops, the current loop or the scrolling change. Playback and volume stay with the loop manager;
 * the state holds what concerns the view.
 */
import './DialogLoops.css'
import { computed, effect, signal } from '@preact/signals'
import { onEndOfFrame } from '../foundation/agendamento'
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais } from '../foundation/dispositivo'
import { FirestoreUtils } from '../foundation/FirestoreUtils'
import type { Tamanho } from '../foundation/geometria'
import { BarraInstrumentosRecomendadosWidget } from '../sound/instrumentos/BarraInstrumentosRecomendados'
import { telaPrincipal } from '../sound/instrumentos/instrumentosDaTela'
import { Strings } from '../texts/Strings'
import { ChaveEstado } from '../ui/ChaveEstado'
import { CircularLoadingVKWidget } from '../ui/CircularLoadingVK'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { DividerHorizontalDialogAncoradaWidget } from '../ui/DividersDialog'
import type { ControleRolagem } from '../ui/FadingEdgeScrollView'
import { IconHolder } from '../ui/IconHolder'
import type { ItemPagerTabFavoritos } from '../ui/ItemPagerTabFavoritos'
import { ListTileVelocidadeAndamentoCompactWidget } from '../ui/ListTileVelocidadeAndamento'
import { ListTileVKWidget } from '../ui/ListTileVK'
import { ListTileVKIcnBtnWidget } from '../ui/ListTileVKIcnBtn'
import { TabPagerFavoritosWidget } from '../ui/TabPagerFavoritos'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { KEY_DIALOG_LOOPS as KEY } from './criarAbrirLoops'
import { exibirMaisOpcoesRitmos } from './DialogMaisOpcoesRitmos'
import { ItemTileLoopWidget } from './ItemTileLoop'
import { type ItemListaLoops, montarListaLoops } from './listaLoops'
import type { OpcoesDialogLoops, ServicosDialogLoops } from './ServicosDialogLoops'
import { TipoCatLoopRitmo } from './TipoCatLoopRitmo'

/**
 * Merges this dialog's state type into the shared table of dialogs, under its key.
 */
declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_LOOPS: DialogLoopsState
  }
}

const KEY_JA_EXIBIU_LISTA = 'KEY_PREF_JA_EXIBIU_LISTA_DIALOG_LOOPS'
/**
 * Index of the page with the full list in the pager. Times the width of the track it gives the
 * scroll offset: at 400 px wide, page 1 starts at 400.
 */
const PAGINA_TODOS = 1
/** The list travels this far to a category, wherever it stood. */
const CAMINHO = 200
/** The title of the category stays for a moment when the list has come to rest. */
const ESPERA_TITULO = 500
const AZUL = 0xff2196f3

type Item = ItemPagerTabFavoritos<ItemListaLoops>

/**
 * The pager lays out its rows with these heights, and the scroll positions below are sums of them.
 * A row drawn at another height would shift both the focused loop and the floating title.
 */
const getAlturaItem = ({ item }: Item): number =>
  'titulo' in item ? getAlturaTitulo() : Dimens.alturaTileDialogListaInstrumetosPianoKorvel
const getAlturaTitulo = (): number => (isTela7Mais() ? 30 : 20)

/** Chooses the rhythm while it plays. The keys stay within reach. */
export class DialogLoopsState extends DialogComDialogAncorada {
  /**
   * Handle on the scrolling list. Its `currentState` is empty until the list is mounted, hence the
   * optional access wherever it is used.
   */
  readonly kLista = new ChaveEstado<ControleRolagem>('kListaLoops')
  /**
   * Built again when the map of loops changes, so loops that are added while the dialog shows
   * appear in it.
   */
  readonly vnLista = computed(() => montarListaLoops(this.servicos.loops.vnMapLoops.value.values()))
  /** The category under the top of the list. */
  readonly vnTitulo = signal('')
  /**
   * True from the first scroll event until the list has rested for `ESPERA_TITULO`.
   */
  readonly vnIsRolando = signal(false)
  private relogio: ReturnType<typeof setTimeout> | undefined
  /**
   * Undoes what `seguirLista` set up; null as long as the list is not being followed.
   */
  private pararDeSeguir: (() => void) | null = null

  constructor(
    readonly servicos: ServicosDialogLoops,
    readonly opcoes: OpcoesDialogLoops,
  ) {
    super()
  }

  /** Called while it shows, it closes the dialog. */
  static exibir(servicos: ServicosDialogLoops, opcoes: OpcoesDialogLoops = {}): void {
    void servicos.dialogs.exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogLoopsWidget, () => new DialogLoopsState(servicos, opcoes)),
    })
  }

  /**
   * A size given by the caller wins over the default one, whose width depends on the screen class.
   */
  get size(): Tamanho {
    return this.opcoes.customSizeDialog ?? this.servicos.getSizeDialogDefault({ customLargura: isTela7Mais() ? 430 : 405 })
  }

  override initState(): void {
    const { servicos, opcoes } = this
    // The list's element does not exist before the first render, so focusing, animating and
    // listening wait for the end of the frame.
    void onEndOfFrame().then(() => {
      // A loop asked for by the caller comes before the one that sounds. With neither, there is
      // nothing to focus and the opening animation of the list runs instead.
      const soando = servicos.loops.looperRitmos.vnSoando.peek()?.loop.id
      const id = opcoes.customTileFocarIdLoop ?? soando
      if (id) this.focarTileLoopAtual(id, opcoes.customTileFocarCentroDaLista ?? true)
      else servicos.animarEfeitoListaSubindoPriAbertura(KEY_JA_EXIBIU_LISTA, this.kLista.currentState?.elemento ?? null)
      // The same key, 'loops_2', drives the spinner in `Lista`, so the two must change together.
      if (!opcoes.forcarNaoFazerFetchBancoCloud) void FirestoreUtils.fetchEAdicionarBancoHelper('loops_2')
      this.seguirLista()
    })
  }

  /**
   * The timer, the scroll listener and the effect would otherwise outlive the dialog and keep
   * writing to its signals.
   */
  override dispose(): void {
    clearTimeout(this.relogio)
    this.pararDeSeguir?.()
  }

  /**
   * Keeps the floating title in step with the list in two ways: on scrolling, and when the list's
   * content changes while it stands still.
   */
  private seguirLista(): void {
    const lista = this.kLista.currentState?.elemento
    if (!lista) return
    const aoRolar = () => {
      this.vnTitulo.value = this.getTitSepCatAtual()
      this.vnIsRolando.value = true
      clearTimeout(this.relogio)
      // Each scroll event restarts the wait, so the title goes away 500 ms after the last one, not
      // after the first.
      this.relogio = setTimeout(() => {
        this.vnIsRolando.value = false
      }, ESPERA_TITULO)
    }
    lista.addEventListener('scroll', aoRolar, { passive: true })
    // Reading the list subscribes the effect to it: loops that arrive above the visible part can
    // put another category at the top without a scroll event. It also runs once at once, which
    // sets the first title.
    const parar = effect(() => {
      this.vnLista.value
      this.vnTitulo.value = this.getTitSepCatAtual()
    })
    this.pararDeSeguir = () => {
      lista.removeEventListener('scroll', aoRolar)
      parar()
    }
  }

  /**
   * Walks down the rows and keeps the last title whose top edge lies above `y`. The minimum of 1
   * lets the first title count at rest: with `pixels` 0, its top 0 is below 1 and it is taken.
   * With a title starting at 600, `pixels` 600 still gives the category before it and 601 gives
   * the new one. Without titles the result is empty, which hides the floating label.
   */
  private getTitSepCatAtual(): string {
    const y = Math.max(1, this.kLista.currentState?.pixels ?? 0)
    let [topo, titulo] = [0, '']
    for (const linha of this.vnLista.value.itens) {
      if (topo >= y) break
      if ('titulo' in linha.item) titulo = TipoCatLoopRitmo.getNomeUI(linha.item.titulo)
      topo += getAlturaItem(linha)
    }
    return titulo
  }

  /**
   * Brings a loop into view.
   * @param isCentro puts it into the middle, unless it is in view already; otherwise the list travels until it stands on top
   */
  focarTileLoopAtual(id: string, isCentro: boolean): void {
    // Does nothing when the list is not mounted or the loop is not in it.
    const lista = this.kLista.currentState
    const { itens } = this.vnLista.peek()
    const indice = itens.findIndex(({ item }) => 'loop' in item && item.loop.id === id)
    if (!lista?.elemento || indice < 0) return
    const altura = Dimens.alturaTileDialogListaInstrumetosPianoKorvel
    const topo = itens.slice(0, indice).reduce((soma, linha) => soma + getAlturaItem(linha), 0)
    const visivel = lista.elemento.clientHeight
    const { pixels } = lista
    if (!isCentro) {
      // Leaves room for one title above the loop. For the first loop of a category, that room is
      // its own title.
      const destino = topo - getAlturaTitulo()
      // Jumps close first, so the animation has the same short way from near and far. With
      // `destino` at 970, a list standing well below starts at 1170 and moves up, and one standing
      // above starts at 770 and moves down.
      lista.jumpTo(destino + (pixels > topo + altura ? CAMINHO : -CAMINHO))
      // A tile that is wholly in view stays where it is. Otherwise its middle goes to the middle
      // of the view: a 50 px tile at 1000 in a view of 300 gives 1000 - 150 + 25 = 875, and its
      // middle, 1025, lies 150 below that.
      lista.animateTo(destino)
    } else if (topo < pixels || topo + altura > pixels + visivel) lista.jumpTo(topo - visivel / 2 + altura / 2)
  }

  /**
   * Slides the pager back to the full list and, at the same time, sends that list to the
   * category's first loop. The search in `focarTileLoopAtual` compares loop ids, so a loop row's
   * `idFavorito` has to equal its loop's id. A category without loops just changes the page.
   */
  onTapCategoria(cat: TipoCatLoopRitmo): void {
    const trilho = this.kLista.currentState?.elemento?.closest('.tab-pager__trilho')
    trilho?.scrollTo({ left: PAGINA_TODOS * trilho.clientWidth, behavior: 'smooth' })
    const primeiro = this.vnLista.peek().itens.find(({ item }) => 'loop' in item && item.loop.cat === cat)
    if (primeiro) this.focarTileLoopAtual(primeiro.idFavorito, false)
  }

  /**
   * Asks for this dialog to close before the mixer opens, without waiting for the closing to end.
   */
  onTapMixer(): void {
    void this.servicos.dialogs.exibirDialog(false, KEY)
    this.servicos.abrirMixer()
  }
}

/**
 * The recommended instruments show unless the option is exactly `false`, so callers that leave it
 * out get them.
 */
function DialogLoopsWidget({ state }: { state: DialogLoopsState }) {
  const { servicos, opcoes } = state
  const isGrande = isTela7Mais()
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.titDialogLoops}
      titTextStyle={{ color: 0xffe6e6e6, fontSize: 18, fontWeight: 700, fontFamily: 'FonteGeralPianoKorvel' }}
      alturaTit={isGrande ? null : 30}
      size={state.size}
      kWidgetAncora={opcoes.btnAncoraCustom ?? servicos.getAncora()}
      ladoAncoradoDialog={opcoes.customTipoLadoDialog ?? TipoLadoDialog.ESQ}
      exibirArrow
      isDialogEncobreBannerPC
      permitirLowBudgetOtimizacoes
      customBorderRadius={30}
      bloquearToquesFora={false}
      regiaoToqueFechar={{ height: servicos.getAlturaAcimaTeclas() }}
    >
      <div class="dialog-loops">
        <Lista state={state} />
        <div style={{ height: isGrande ? 6 : 2 }} />
        <DividerHorizontalDialogAncoradaWidget margin={0} />
        {opcoes.customExibirSessaoInstrumentosRecomendados !== false && <Recomendados state={state} />}
        <Rodape state={state} />
      </div>
    </DialogAncoradaWidget>
  )
}

/**
 * Draws titles and loops from the same list. A loop gets a divider below it when another loop
 * follows; before a title and at the end of the list there is none. The spinner stays off when the
 * caller has ruled out the fetch, even if one started elsewhere is running.
 */
function Lista({ state }: { state: DialogLoopsState }) {
  const { loops } = state.servicos
  const { itens, categorias } = state.vnLista.value
  return (
    <div class="dialog-loops__lista">
      <TabPagerFavoritosWidget
        itens={itens}
        // Titles are lower than loops.
        alturaItem={getAlturaItem}
        controllerPageTodos={state.kLista}
        keyStorageTabTodos="key_storage_tab_todos_dialog_loops"
        keyStorageTabFav="key_storage_tab_fav_dialog_loops"
        keyStorageTabCategorias="key_storage_tab_cats_dialog_loops"
        itensCategorias={categorias}
        categoriaItemBuilder={(_, __, cat) => (
          <div style={{ padding: 4 }}>
            <ListTileVKWidget
              tit={TipoCatLoopRitmo.getNomeUI(cat)}
              setAparenciaRoundedBtn
              btnFillColor={AZUL}
              fontSize={16}
              fontWeight={700}
              height={44}
              widthWrapContent
              paddingTile={{ left: 16, right: 16 }}
              onTapTile={() => state.onTapCategoria(cat)}
            />
          </div>
        )}
        itemBuilder={(_, indice, item) =>
          'titulo' in item ? (
            <h3 class="dialog-loops__titulo" style={{ fontSize: isTela7Mais() ? 14 : 12 }}>
              {TipoCatLoopRitmo.getNomeUI(item.titulo)}
            </h3>
          ) : (
            <ItemTileLoopWidget
              loop={item.loop}
              item={itens[indice] as Item}
              loops={loops}
              addDividerBottom={indice < itens.length - 1 && !('titulo' in (itens[indice + 1] as Item).item)}
            />
          )
        }
      />
      <TituloFlutuante state={state} />
      <span class="dialog-loops__espera">
        <CircularLoadingVKWidget
          isExibir={() => !state.opcoes.forcarNaoFazerFetchBancoCloud && FirestoreUtils.isEmOperacao('loops_2')}
          tamanho={22}
        />
      </span>
    </div>
  )
}

/**
 * A component of its own, so the signals that change with scrolling redraw this label and not the
 * whole list. The text stays in place when the visible class goes. It is hidden from screen
 * readers, as the list has the real headings.
 */
function TituloFlutuante({ state }: { state: DialogLoopsState }) {
  const isVisivel = state.vnIsRolando.value && state.vnTitulo.value !== ''
  return (
    <span class={`dialog-loops__flutuante${isVisivel ? ' dialog-loops__flutuante--visivel' : ''}`} aria-hidden="true">
      {state.vnTitulo.value}
    </span>
  )
}

/**
 * Follows the category of the current loop. Several missing banks may fall back to the same
 * default record, and the set then keeps it once: one known id and two missing ones give two
 * entries.
 */
function Recomendados({ state }: { state: DialogLoopsState }) {
  const { soundBank } = telaPrincipal().gerenciadorAudio
  const registros = soundBank.mapRegistros.value
  const ids = TipoCatLoopRitmo.getIdsInstrumentosRecomendados(state.servicos.loops.vnLoopAtual.value.cat)
  // A bank that the catalogue lacks gives its place to the keyboard's usual one.
  const lRegistros = [...new Set(ids.map(id => registros.get(id) ?? soundBank.getRegistroDefault('TECLADO')))]
  return (
    <>
      <div style={{ height: isTela7Mais() ? 8 : 4 }} />
      <BarraInstrumentosRecomendadosWidget
        regiao="TECLADO"
        lRegistros={lRegistros}
        titulo={`✨  ${Strings.labelInstrumentosRecomendadosRitmoAtual}`}
        espacoTituloLista={isTela7Mais() ? 4 : 2}
        alturaLista={42}
      />
      <DividerHorizontalDialogAncoradaWidget margin={0} />
    </>
  )
}

/**
 * The tempo control restores to the current loop's own BPM, so that target changes with the chosen
 * rhythm.
 */
function Rodape({ state }: { state: DialogLoopsState }) {
  const { loops } = state.servicos
  const altura = isTela7Mais() ? 55 : 50
  return (
    <div class="dialog-loops__rodape" style={{ height: altura }}>
      <Volume state={state} />
      <span class="dialog-loops__linha" />
      <ListTileVelocidadeAndamentoCompactWidget height={altura} numToRestore={loops.vnLoopAtual.value.bpm} />
      <span class="dialog-loops__linha" />
      <span class="dialog-loops__opcoes">
        <ListTileVKIcnBtnWidget
          icnHolder={new IconHolder('more-options', { icnSize: 20, rotulo: Strings.titDialogMaisOpcoesRitmos })}
          width={38}
          height={38}
          borderRadius={3}
          onTap={botao => exibirMaisOpcoesRitmos(loops, botao)}
        />
      </span>
    </div>
  )
}

/**
 * The slider ends at 1 while the looper's volume may be higher, so 1.2 shows as a full slider.
 * Dragging applies the volume without saving; the preference is written once, on release.
 */
function Volume({ state }: { state: DialogLoopsState }) {
  const { loops } = state.servicos
  return (
    <div class="dialog-loops__volume">
      <ListTileVKWidget
        tit={Strings.labelVolume.toUpperCase()}
        fontSize={12}
        height={46}
        paddingTile={{ left: 10 }}
        addSlider
        sliderMin={0}
        sliderMax={1}
        sliderInitialValue={Math.min(1, loops.looperRitmos.vnVolume.value)}
        onSliderChanged={volume => loops.setVolume(volume, { salvarPrefs: false })}
        onSliderChangeEnd={volume => loops.setVolume(volume)}
        icnsDir={[
          new IconHolder('mixer', {
            icnSize: 24,
            icnColor: 0xffb4b4b4,
            icnSizeContainer: { width: 40, height: 40 },
            onPressed: () => state.onTapMixer(),
            rotulo: Strings.titDialogAudioMixer,
          }),
        ]}
      />
    </div>
  )
}
