/*
 * Shows the settings of a lesson run in a dialog anchored to a widget: a switch for the notes in
 * the circles and a button that resets it. Both write to the same preferences, and the widget
 * reads the signal there, so a change from either side comes back through one path. Closing the
 * dialog resumes the run.
 */
import { isTela7Mais, isTelaCelular } from '../../foundation/dispositivo'
import { Strings } from '../../texts/Strings'
import { construirDialog } from '../../ui/construirDialog'
import { DialogAncoradaWidget } from '../../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../../ui/DialogComDialogAncorada'
import { IconHolder } from '../../ui/IconHolder'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import type { AncoraDialog } from '../../ui/OpcoesDialogAncorada'
import { registroDialogs } from '../../ui/servicosDialogs'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'
import { KEY_DIALOG_CONFIGURACOES as KEY } from './keysDialogsLicoes'

/** Settings of a run, which waits until the dialog has closed. Whoever opens it pauses the run. */
export class DialogConfiguracoesModoAprendizadoState extends DialogComDialogAncorada {
  /**
   * Private, so that a state is only made by the static method below, together with the anchor
   * that the widget needs.
   */
  private constructor(
    readonly licoes: GerenciadorLicoes,
    readonly ancora: AncoraDialog,
  ) {
    super()
  }

  static exibir(licoes: GerenciadorLicoes, ancora: AncoraDialog): void {
    void registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(
        DialogConfiguracoesModoAprendizadoWidget,
        () => new DialogConfiguracoesModoAprendizadoState(licoes, ancora),
      ),
    })
  }

  /**
   * Resets the one setting this dialog offers. The signal then turns the key of the switch from
   * "true" to "false", and a new switch starts in the off position. If the setting is off already,
   * the key stays and so does the switch.
   */
  onRestaurarTudo(): void {
    this.licoes.preferencias.setExibindoNotasNosCirculos(false)
  }
}

function DialogConfiguracoesModoAprendizadoWidget({ state }: { state: DialogConfiguracoesModoAprendizadoState }) {
  const { preferencias } = state.licoes
  // Reading the value while drawing subscribes the widget to the signal. With a peek, the icon and
  // the key of the switch would go stale after a reset.
  const isExibindo = preferencias.vnIsExibindoNotasNosCirculos.value
  // The resume on closing is the counterpart of the pause made by whoever opened the dialog;
  // without it the run would stay paused. In the reset label only the first space becomes a line
  // break, which fits the limit of two lines.
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.labelConfiguracoes}
      alturaTit={isTelaCelular() ? 34 : 40}
      size={{ width: isTela7Mais() ? 400 : 350, height: -1 }}
      stateWidgetAncorado={state.ancora}
      ladoAncoradoDialog={TipoLadoDialog.CIMA}
      exibirArrow
      isDialogEncobreBannerPC
      onFechar={() => state.licoes.resumirGamePlay()}
      widgetExtra={
        <div style={{ position: 'absolute', top: 2, left: 2 }}>
          <ListTileVKWidget
            tit={Strings.btnRestuararTudoDalogAjustes.replace(' ', '\n')}
            fontSize={11}
            titFontHeight={1}
            titMaxLines={2}
            titTextAlign="center"
            height={28}
            widthWrapContent
            setAparenciaRoundedBtn
            borderRaidusAparenciaRounded={12}
            paddingTile={{ left: 10, right: 10 }}
            onTapTile={() => state.onRestaurarTudo()}
          />
        </div>
      }
    >
      <ListTileVKWidget
        // The switch keeps its own value: another one from outside needs a new switch.
        key={String(isExibindo)}
        tit={Strings.btnExibirNotasModoApresentacao}
        icnsEsq={[new IconHolder(isExibindo ? 'visibility' : 'visibility-off')]}
        addSwitch
        initialSwitchValue={isExibindo}
        onSwitchChanged={exibir => preferencias.setExibindoNotasNosCirculos(exibir)}
      />
    </DialogAncoradaWidget>
  )
}
