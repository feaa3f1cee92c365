/*
 * Shows an anchored dialog with one scale page for each keyboard. The dialog state keeps a page
 * state per keyboard, and rendering, resetting and explaining all go through `getPagina`, so they
 * work on the same objects. Choices go from a page to its keyboard at once, so there is no step to
 * confirm. The lesson button closes the dialog before it opens the lessons.
 */
import { isTela7Mais } from '../../foundation/dispositivo'
import { vnTamanhoTela } from '../../foundation/vnTamanhoTela'
import { PageWrapperTecladoPrimarioESecundarioBuilder } from '../../keyboard/PageWrapperTecladoPrimarioESecundarioBuilder'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import { TipoModoPlay } from '../../sound/TipoModoPlay'
import { Strings } from '../../texts/Strings'
import { construirDialog } from '../../ui/construirDialog'
import { DialogAncoradaWidget } from '../../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../../ui/DialogComDialogAncorada'
import type { AncoraDialog } from '../../ui/OpcoesDialogAncorada'
import type { RegistroDialogs } from '../../ui/RegistroDialogs'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { exibirDicasEmSequencia } from '../exibirDicasEmSequencia'
import { KEY_DIALOG_MODO_ESCALA_TECLAS as KEY } from './keyDialogModoEscala'
import { PageConteudoModoEscala } from './PageConteudoModoEscala'
import { PageConteudoModoEscalaState } from './PageConteudoModoEscalaState'
import { TituloComBotoes } from './TituloComBotoes'

/**
 * Ties the dialog's key to its state class in the shared interface, for type checking alone. The
 * member name has to match the imported key's text.
 */
declare module '../../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_MODO_ESCALA_TECLAS: DialogModoEscalaTecladoState
  }
}

export interface DependenciasModoEscala {
  dialogs: RegistroDialogs
  teclado: TecladoPianoState
  /** The panel's scale button. */
  getAncora: () => AncoraDialog | null
  /** Opens the scale lessons, or says that there are none. */
  abrirLicoesEscalas: () => void
}

/** Chooses the notes that each keyboard leaves bright and playable. The keys stay within reach. */
export class DialogModoEscalaTecladoState extends DialogComDialogAncorada {
  /**
   * Keyed by the keyboard object itself. Were a page state made anew at each rendering, its
   * references to the wheels would be lost.
   */
  private readonly paginas = new Map<TecladoPianoState, PageConteudoModoEscalaState>()

  constructor(readonly deps: DependenciasModoEscala) {
    super()
  }

  /** Called while it shows, it closes the dialog. */
  static exibir(deps: DependenciasModoEscala): void {
    void deps.dialogs.exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogModoEscalaTecladoWidget, () => new DialogModoEscalaTecladoState(deps)),
    })
  }

  /**
   * Creates the state at the first request, which may come from rendering or from one of the title
   * buttons, and returns the same one from then on.
   */
  getPagina(teclado: TecladoPianoState): PageConteudoModoEscalaState {
    let pagina = this.paginas.get(teclado)
    if (!pagina) {
      pagina = new PageConteudoModoEscalaState(teclado)
      this.paginas.set(teclado, pagina)
    }
    return pagina
  }

  /**
   * Main keyboard first, then the secondary one if it exists. Read at each call, so a keyboard
   * that was added or removed while the dialog is open is taken into account.
   */
  private get teclados(): readonly TecladoPianoState[] {
    const { teclado } = this.deps
    return [teclado, teclado.vnTecladoSecundario.peek()].filter(t => t !== null)
  }

  /**
   * Resets both keyboards, including one whose page is not in front.
   */
  onTapRestaurar(): void {
    for (const teclado of this.teclados) this.getPagina(teclado).restaurar()
  }

  /** Explains the page that is in front. */
  explicar(): void {
    // A page counts as in front when its scale wheel is attached to the screen. If both are, the
    // main keyboard's page wins, as it comes first in the list.
    const pagina = this.teclados.map(t => this.getPagina(t)).find(p => p.lugarRodaEscala.current)
    // With neither page attached there is nothing to point at, so no tips appear.
    if (!pagina) return
    const topo = this.deps.teclado.topoNaTela + 20
    const x = vnTamanhoTela.peek().largura * 0.2
    // The second tip points at the keys, not at a widget, so it gets a rectangle without size: on
    // a screen 1000 wide a point at x = 200, 20 below the top of the keyboard.
    const sobreAsTeclas = { getRect: () => ({ left: x, right: x, top: topo, bottom: topo }) }
    void exibirDicasEmSequencia([
      { texto: Strings.tip1ModoEscalasPiano, ancora: pagina.lugarRodaEscala, lado: TipoLadoDialog.ESQ },
      { texto: Strings.tip2ModoEscalasPiano, ancora: sobreAsTeclas, lado: TipoLadoDialog.CIMA },
      { texto: `${Strings.tip3ModoEscalasPiano} 📖✨`, ancora: pagina.kBtnAprender, lado: TipoLadoDialog.ESQ },
    ])
  }

  aprender(): void {
    // Closes the dialog first, so that it isn't left open over the lessons.
    void this.deps.dialogs.exibirDialog(false, KEY)
    this.deps.abrirLicoesEscalas()
  }
}

/**
 * Each page is keyed by its keyboard, which keeps the remembered wheel positions of the two apart.
 * Touches outside aren't blocked, so the keys can be tried while choosing; the region that closes
 * the dialog is as high as the space above the keyboard.
 */
function DialogModoEscalaTecladoWidget({ state }: { state: DialogModoEscalaTecladoState }) {
  const { teclado, getAncora } = state.deps
  const grande = isTela7Mais()
  // Goes to both the dialog and the row of buttons laid over its title, which must have the same
  // height to line up.
  const alturaTit = grande ? 50 : 34
  const modo = teclado.ambiente.gerenciadorLayout.vnModoPlay.value
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.titDialogModoEscala}
      titTextStyle={{ color: 0xffe6e6e6, fontSize: 18, fontWeight: 700 }}
      titMainAxisAlignment="center"
      alturaTit={alturaTit}
      size={{ width: grande ? 430 : 400, height: -1 }}
      paddingDialog={{ ...DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT, top: 6 }}
      kWidgetAncora={getAncora()}
      ladoAncoradoDialog={TipoLadoDialog.DIR}
      exibirArrow
      bloquearToquesFora={false}
      regiaoToqueFechar={{ height: teclado.topoNaTela }}
      customBorderRadius={30}
      widgetExtra={<TituloComBotoes alturaTit={alturaTit} onRestaurar={() => state.onTapRestaurar()} onAjuda={() => state.explicar()} />}
    >
      <PageWrapperTecladoPrimarioESecundarioBuilder
        teclado={teclado}
        isPrimarioPrimeiro={!TipoModoPlay.isSideBySide(modo)}
        altura={null}
        construirPagina={t => <PageConteudoModoEscala key={t} state={state.getPagina(t)} onAprender={() => state.aprender()} />}
      />
    </DialogAncoradaWidget>
  )
}
