/*
 * Offers the keyboard layout modes in an anchored dialog and carries out the chosen change. Each
 * showing gets a fresh state from the builder handed to the registry; the widget reads the current
 * mode from the layout and sends taps back to that state. An accepted tap runs in a fixed order:
 * freeze a picture of the keys, set and save the mode, hide the dialog, count the change, wait for
 * the caller's hook, then wipe the picture away.
 */
import './DialogModosPlay.css'
import { ColorsRes } from '../foundation/ColorsRes'
import { ContadorPrefs } from '../foundation/ContadorPrefs'
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais } from '../foundation/dispositivo'
import { UtilA } from '../foundation/UtilA'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { MARCAS_MODOS_PLAY } from '../panel/BtnPlayModesTeclado'
import { MarcaPC } from '../panel/MarcaPC'
import { TIPOS_MODO_PLAY, type TipoModoPlay } from '../sound/TipoModoPlay'
import { Strings } from '../texts/Strings'
import type { AnimRodoState, QuadroRodo } from '../ui/AnimRodo'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { IconHolder } from '../ui/IconHolder'
import { ListTileVKWidget } from '../ui/ListTileVK'
import type { AncoraDialog } from '../ui/OpcoesDialogAncorada'
import type { RegistroDialogs } from '../ui/RegistroDialogs'
import { ScrollbarStyleVK } from '../ui/ScrollbarStyleVK'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import type { GerenciadorLayout } from './GerenciadorLayout'
import { KEY_DIALOG_MODOS_PLAY as KEY } from './keysDialogsLayout'
import { getTitDialogModosPlay } from './modosPlay'

/**
 * Declaration merging ties the key to this state type in the shared interface. It has no effect at
 * run time.
 */
declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_MODOS_PLAY: DialogModosPlayState
  }
}

export interface DependenciasDialogModosPlay {
  dialogs: RegistroDialogs
  layout: GerenciadorLayout
  /** The panel's play-mode button. */
  getAncora: () => AncoraDialog | null
  /**
   * Asked at the moment of a tap. With null the mode still changes, just without a wipe.
   */
  getRodo: () => AnimRodoState | null
  /** The keys as they look now; null when there is nothing to show. */
  fotografarTeclados: () => QuadroRodo | null
  /** Runs when the dialog has gone, before the new keys are shown; gets how often the mode was changed. */
  depoisDeTrocar?: (numTrocas: number) => Promise<void>
}

/** Chooses how the keyboard area is laid out. One showing changes the mode once. */
export class DialogModosPlayState extends DialogComDialogAncorada {
  /**
   * Goes to true with the first accepted tap and stays there, even if the change throws. Showing
   * the dialog again builds a new state, which starts free.
   */
  private isOcupado = false

  constructor(readonly deps: DependenciasDialogModosPlay) {
    super()
  }

  /**
   * The toggle option is left at its default, so with GerenciadorDialogs a second call while the
   * dialog shows hides it.
   */
  static exibir(deps: DependenciasDialogModosPlay): void {
    void deps.dialogs.exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogModosPlayWidget, () => new DialogModosPlayState(deps)),
    })
  }

  /** The old keys stay in the picture until the new ones stand, and are then wiped away. */
  async onTapItem(modo: TipoModoPlay): Promise<void> {
    const { dialogs, layout, getRodo, fotografarTeclados, depoisDeTrocar } = this.deps
    // Comes before the busy flag is set, so a tap on an unavailable mode shows a message and
    // leaves the dialog ready for another choice.
    if (!layout.isModoPlayDisponivel(modo)) {
      UtilA.exibirToast2(Strings.funcaoForaDestaVersao, 3000, 'info')
      return
    }
    if (this.isOcupado) return
    this.isOcupado = true
    // Choosing the mode already in force changes nothing on the keys, so no picture is taken and
    // both rodo and quadro end up null.
    const rodo = modo === layout.vnModoPlay.peek() ? null : getRodo()
    const quadro = rodo && fotografarTeclados()
    // Must come before setModoPlay, while the old keys can still be pictured. The animation is
    // held back here and started in the finally block.
    if (quadro) rodo?.exibir(quadro, ColorsRes.corBgOutsideDialogBlurred, null, { iniciarImediatamente: false })
    try {
      await layout.setModoPlay(modo, { salvarPrefs: true })
      // The promise of exibirDialog itself doesn't wait for the fade, so this one resolves from
      // onAnimFinalizada instead. Without it the hook would run with the dialog still on screen.
      await new Promise<void>(fechou => void dialogs.exibirDialog(false, KEY, { onAnimFinalizada: fechou }))
      const trocas = new ContadorPrefs('NUM_VEZES_TROCAR_MODO_PLAY')
      void trocas.incrementar()
      await depoisDeTrocar?.(trocas.getVal())
    } finally {
      // Also runs when a step above throws, so the still picture isn't left waiting over the keys.
      if (quadro) rodo?.playAnim()
    }
  }
}

function DialogModosPlayWidget({ state }: { state: DialogModosPlayState }) {
  const { layout, getAncora } = state.deps
  const atual = layout.vnModoPlay.value
  const grande = isTela7Mais()
  const alturaTit = grande ? Dimens.alturaTitDialogBlurred : 30
  // Padding and title height are taken off the screen height to limit the list. On a screen 400
  // high, with paddings of 10 and 10 and a title of 30, the list scrolls beyond 350px.
  const padding = DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.titDialogModosPlay}
      titTextStyle={{ color: 0xffe6e6e6, fontSize: 18, fontWeight: 700 }}
      alturaTit={alturaTit}
      size={{ width: grande ? 370 : 320, height: -1 }}
      kWidgetAncora={getAncora()}
      ladoAncoradoDialog={TipoLadoDialog.DIR}
      exibirArrow
      customBorderRadius={30}
    >
      <ScrollbarStyleVK style={{ maxHeight: `${vnTamanhoTela.value.altura - padding.top - padding.bottom - alturaTit}px` }}>
        {TIPOS_MODO_PLAY.map((modo, i) => {
          // Changes the looks alone. The row still takes taps, so that onTapItem can say why the
          // mode can't be chosen.
          const isDisponivel = layout.isModoPlayDisponivel(modo)
          return (
            <ListTileVKWidget
              key={modo}
              rotulo={getTitDialogModosPlay(modo)}
              widgetAcimaTitulo={
                <span class={`tit-modo-play${isDisponivel ? '' : ' tit-modo-play--indisponivel'}`}>{getTitDialogModosPlay(modo)}</span>
              }
              titCrossAxisAlignment="center"
              height={grande ? 74 : 62}
              icnsEsq={[new IconHolder(null, { widget: <CartaoModo modo={modo} isDisponivel={isDisponivel} /> })]}
              isPressed={modo === atual}
              msTimerEvitarDuploClique={1000}
              addDividerBottom={i < TIPOS_MODO_PLAY.length - 1}
              onTapTile={() => void state.onTapItem(modo)}
            />
          )
        })}
      </ScrollbarStyleVK>
    </DialogAncoradaWidget>
  )
}

function CartaoModo({ modo, isDisponivel }: { modo: TipoModoPlay; isDisponivel: boolean }) {
  return (
    <span class={`cartao-modo-play${isDisponivel ? '' : ' cartao-modo-play--indisponivel'}`}>
      <MarcaPC nome={MARCAS_MODOS_PLAY[modo]} cor={0xfff0f1f3} />
    </span>
  )
}
