/*
 * Asks the player to confirm leaving the app. Cancelling closes the dialog through the registry,
 * while leaving is handed to the caller's acoes. The state also switches the automatic reload on
 * when the dialog starts and the view switches it off when the dialog closes.
 */
import { UtilA } from '../foundation/UtilA'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { Strings } from '../texts/Strings'
import { construirDialog } from './construirDialog'
import { DialogAncoradaWidget } from './DialogAncorada'
import { DialogComDialogAncorada } from './DialogComDialogAncorada'
import './DialogExitAppPerf.css'
import { ListTileVKWidget } from './ListTileVK'
import { registroDialogs } from './servicosDialogs'
import { TipoLadoDialog } from './TipoLadoDialog'

const KEY = 'KEY_DIALOG_EXIT_APP'

export interface AcoesSair {
  /** Leaves the app, once the choice has been noted. */
  sair: () => void
  /** The dialog's reserved space may refresh itself while the dialog shows. */
  setIsAutoReloadPausado?: (pausado: boolean) => void
}

/** Asks whether the player wants to leave. */
export class DialogExitAppPerfState extends DialogComDialogAncorada {
  constructor(readonly acoes: AcoesSair) {
    super()
  }

  static exibir(acoes: AcoesSair): void {
    void registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogExitAppPerfWidget, () => new DialogExitAppPerfState(acoes)),
    })
  }

  /**
   * Counterpart of onFechar in the view, which passes true. Keep the two together, or the reload
   * would stay paused while the dialog shows or go on after it has closed.
   */
  override initState(): void {
    this.acoes.setIsAutoReloadPausado?.(false)
  }

  /**
   * Only closes the dialog; acoes.sair is not called.
   */
  cancelar(): void {
    void registroDialogs().exibirDialog(false, KEY)
  }
}

function DialogExitAppPerfWidget({ state }: { state: DialogExitAppPerfState }) {
  // Draws nothing while the app isn't active.
  if (!UtilA.isEstadoAppAtivo()) return null
  const grande = UtilA.isTela7Mais()
  // Half of each measure is the anchor, so the box sits in the middle: 1280 by 720 gives 640, 360.
  const { largura, altura } = vnTamanhoTela.value
  // Both buttons share this shape; only the leaving one passes a fill colour, which sets it apart
  // from cancelling.
  const botao = (tit: string, onTapTile: () => void, btnFillColor?: number) => (
    <ListTileVKWidget
      tit={tit}
      width={grande ? 140 : 120}
      fontWeight={600}
      btnFillColor={btnFillColor}
      setAparenciaRoundedBtn
      onTapTile={onTapTile}
    />
  )
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      rotulo={Strings.titDialogSairApp}
      size={{ width: 342, height: 250 }}
      alturaTit={0}
      posAbsAncora={{ x: largura / 2, y: altura / 2 }}
      ladoAncoradoDialog={TipoLadoDialog.CENTRO}
      onFechar={() => state.acoes.setIsAutoReloadPausado?.(true)}
    >
      <div class="dialog-exit" style={{ gap: grande ? 15 : 20 }}>
        <h2 style={{ fontSize: grande ? 24 : 22 }}>{Strings.titDialogSairApp}</h2>
        <div class="dialog-exit__botoes" style={{ gap: grande ? 10 : 7 }}>
          {botao(Strings.btnCancelarGeral, () => state.cancelar())}
          {botao(Strings.labelSair, () => state.acoes.sair(), 0xff2196f3)}
        </div>
      </div>
    </DialogAncoradaWidget>
  )
}
