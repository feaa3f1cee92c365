/*
 * Opens the arpeggiator's settings as a dialog anchored to a button, with a page for each
 * keyboard. The dialog state supplies the factory that creates arpeggiators and keeps the pages it
 * has made; the widget asks it for a page when a keyboard's settings are drawn. Restoring ends the
 * playing, deletes the stored settings and opens a fresh dialog, whose new state starts without
 * the old pages.
 */
import type { ReadonlySignal } from '@preact/signals'
import { onEndOfFrame } from '../../foundation/agendamento'
import { Dimens } from '../../foundation/Dimens'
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
import { ScrollbarStyleVK } from '../../ui/ScrollbarStyleVK'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { TituloComBotoes } from '../escalas/TituloComBotoes'
import { Arpejador } from './Arpejador'
import { KEY_DIALOG_ARPEJADOR as KEY } from './keyDialogArpejador'
import { explicarArpejador, PageConteudoArpejador } from './PageConteudoArpejador'
import { PageConteudoArpejadorState } from './PageConteudoArpejadorState'

/**
 * Ties the dialog's key to its state class in the shared map of dialog states, so the compiler
 * knows which state belongs to the key.
 */
declare module '../../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_ARPEJADOR: DialogArpejadorState
  }
}

export interface DependenciasArpejador {
  dialogs: RegistroDialogs
  teclado: TecladoPianoState
  vnBpm: ReadonlySignal<number>
  /** The panel's arpeggiator button. */
  getAncora: () => AncoraDialog | null
}

/** Switches the arpeggiator of each keyboard on and off and sets it. The keys stay within reach, so that every change can be heard. */
export class DialogArpejadorState extends DialogComDialogAncorada {
  /**
   * Lives as long as this dialog state. A dialog opened later begins with an empty map.
   */
  private readonly paginas = new Map<TecladoPianoState, PageConteudoArpejadorState>()

  constructor(readonly deps: DependenciasArpejador) {
    super()
    const { teclado, vnBpm } = deps
    // A factory that is already there stays, together with the tempo signal it was given, so
    // opening the dialog again changes nothing for the keyboard.
    teclado.ambiente.criarArpejador ??= t => new Arpejador(t, vnBpm)
  }

  /** Called while it shows, it closes the dialog. */
  static exibir(deps: DependenciasArpejador): void {
    void deps.dialogs.exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogArpejadorWidget, () => new DialogArpejadorState(deps)),
    })
  }

  /** A page keeps what it shows while the other one is in front. */
  getPagina(teclado: TecladoPianoState): PageConteudoArpejadorState {
    let pagina = this.paginas.get(teclado)
    if (!pagina) {
      // Read once, when the page is made: a page already in the map keeps the answer even if the
      // layout changes. The flag passed on is false just for a secondary keyboard in one of the
      // two-keyboard modes, and true in the other cases.
      const modo = teclado.ambiente.gerenciadorLayout.vnModoPlay.peek()
      const isDoisTeclados = modo === 'MODO_2_ROWS_TECLA_TECLA' || TipoModoPlay.isSideBySide(modo)
      pagina = new PageConteudoArpejadorState(teclado, !isDoisTeclados || !teclado.isTecladoSecundario)
      this.paginas.set(teclado, pagina)
    }
    return pagina
  }

  /** Everything off and as it was at first; the dialog opens anew to show it. */
  async onTapRestaurar(): Promise<void> {
    const { dialogs, teclado } = this.deps
    // Comes before the deletion, so the sound doesn't wait for storage. There may be no second
    // keyboard, hence the check for null.
    for (const t of [teclado, teclado.vnTecladoSecundario.peek()]) t?.setAtivarArpejador(false)
    await Arpejador.deletarTodasPrefs()
    // Opening has to wait until the closing animation and its frame are over, since a call while
    // the dialog still shows would close it instead of opening it.
    void dialogs.exibirDialog(false, KEY, {
      onAnimFinalizada: () => void onEndOfFrame().then(() => DialogArpejadorState.exibir(this.deps)),
    })
  }
}

function DialogArpejadorWidget({ state }: { state: DialogArpejadorState }) {
  const { teclado, vnBpm, getAncora } = state.deps
  const grande = isTela7Mais()
  const { altura } = vnTamanhoTela.value
  // The tabs take up height only when there is a second keyboard; on a large screen the dialog
  // grows by that much, while on a small one it fills the screen height anyway.
  const alturaAbas = teclado.vnTecladoSecundario.value ? Dimens.alturaTabsDialogs2 : 0
  const modo = teclado.ambiente.gerenciadorLayout.vnModoPlay.value
  // Touches outside the dialog aren't blocked, which keeps the keys playable. The region that
  // closes it on a touch therefore ends where the keyboard begins; if it reached further down,
  // playing a key would close the dialog. The primary keyboard's page comes first unless the
  // keyboards lie side by side, and the key on the scroll area gives each keyboard its own.
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.labelArpejador}
      titTextStyle={{ color: 0xffe6e6e6, fontSize: 18, fontWeight: 700 }}
      titMainAxisAlignment="center"
      alturaTit={37}
      size={{ width: grande ? 390 : 360, height: grande ? 490 + alturaAbas : altura }}
      paddingDialog={{ ...DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT, right: grande ? 10 : 4 }}
      kWidgetAncora={getAncora()}
      ladoAncoradoDialog={TipoLadoDialog.DIR}
      exibirArrow
      bloquearToquesFora={false}
      regiaoToqueFechar={{ height: teclado.topoNaTela }}
      customBorderRadius={30}
      widgetExtra={
        <TituloComBotoes
          alturaTit={37}
          onRestaurar={() => void state.onTapRestaurar()}
          onAjuda={botao => explicarArpejador('tip_help_arpejador_geral', Strings.descricaoDialogArpejador, botao)}
        />
      }
    >
      <PageWrapperTecladoPrimarioESecundarioBuilder
        teclado={teclado}
        isPrimarioPrimeiro={!TipoModoPlay.isSideBySide(modo)}
        altura={null}
        isComAcordes
        construirPagina={t => (
          <ScrollbarStyleVK key={t} style={{ height: '100%' }}>
            <PageConteudoArpejador state={state.getPagina(t)} vnBpm={vnBpm} />
          </ScrollbarStyleVK>
        )}
      />
    </DialogAncoradaWidget>
  )
}
