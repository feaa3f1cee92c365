/*
 * Asks a question with two buttons and reports the answer through one of two callbacks. The static
 * exibir packs texts and callbacks into a state object and gives the registry a builder for it
 * under one fixed key. The view reads its texts from that state and draws its own buttons, and
 * each button hands its answer to responder, which closes the dialog and runs the matching
 * callback.
 */
import { construirDialog } from './construirDialog'
import { DialogComDialogAncorada } from './DialogComDialogAncorada'
import { DialogGenericaPerf } from './DialogGenericaPerf'
import { ListTileVKWidget } from './ListTileVK'
import { registroDialogs } from './servicosDialogs'

const KEY = 'KEY_DIALOG_GENERICA_OK_CANCELAR'
const COR_TEXTO = 0xff606060
const AZUL = 0xff2979ff

interface Textos {
  cancelar: string
  ok: string
  mensagem: string
  titulo: string
}

/** A light message box that only its two buttons close. */
export class DialogGenericaOKCancelarState extends DialogComDialogAncorada {
  constructor(
    readonly textos: Textos,
    private readonly onCancelar: () => void,
    private readonly onOk: () => void,
  ) {
    super()
  }

  static exibir(txtCancelar: string, txtOk: string, mensagem: string, onCancelar: () => void, onOk: () => void, titulo: string): void {
    const textos = { cancelar: txtCancelar, ok: txtOk, mensagem, titulo }
    registroDialogs().exibirDialog(true, KEY, {
      forcarTopTodosOverlays: true,
      getWidgetBuilder: construirDialog(DialogGenericaOKCancelarWidget, () => new DialogGenericaOKCancelarState(textos, onCancelar, onOk)),
    })
  }

  responder(ok: boolean): void {
    // The close request comes before the callback, so a callback that shows this dialog again
    // under the same KEY is not closed by its own answer.
    registroDialogs().exibirDialog(false, KEY)
    if (ok) this.onOk()
    else this.onCancelar()
  }
}

function DialogGenericaOKCancelarWidget({ state }: { state: DialogGenericaOKCancelarState }) {
  const { cancelar, ok, mensagem, titulo } = state.textos
  const botao = (texto: string, width: number, isOk: boolean) => (
    <ListTileVKWidget
      tit={texto}
      width={width}
      height={40}
      titColor={AZUL}
      fontWeight={600}
      titTextAlign="center"
      titCrossAxisAlignment="center"
      borderRaidus={8}
      onTapTile={() => state.responder(isOk)}
    />
  )
  // The first false turns off closing by a tap outside, the second closing by the back button. The
  // taps go through botao to responder, so no onTapOk or onTapCancelar is passed.
  return DialogGenericaPerf.instanciarDialog(false, state.kDialogAncorada, KEY, false, titulo, {
    size: { width: 320, height: 160 },
    paddingDialog: { left: 20, top: 20, right: 20, bottom: 10 },
    corBgDialog: 0xfffafafa,
    corBordas: 0,
    titColor: COR_TEXTO,
    titCrossAxisAlignment: 'start',
    customBorderRadius: 8,
    permitirLowBudgetOtimizacoes: false,
    btnsCrossAxisAlignment: 'end',
    customWidgetCentro: <ListTileVKWidget tit={mensagem} titColor={COR_TEXTO} titCrossAxisAlignment="start" height={-1} />,
    exibirBtnCancelar: true,
    exibirBtnOk: true,
    customBtnCancelar: botao(cancelar, 100, false),
    customBtnOk: botao(ok, 110, true),
  })
}
