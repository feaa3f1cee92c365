/*
 * Asks for confirmation before a deletion and reports the answer through one of two callbacks; it
 * deletes nothing itself. The static exibir registers a state that holds the callbacks and the
 * item count, the view takes its wording from mensagem, and both buttons end in responder.
 */
import { formatar } from '../texts/formatar'
import { Strings } from '../texts/Strings'
import { construirDialog } from './construirDialog'
import { DialogComDialogAncorada } from './DialogComDialogAncorada'
import './DialogConfirmarDeletar.css'
import { DialogGenericaPerf } from './DialogGenericaPerf'
import { IconHolder } from './IconHolder'
import { Icone } from './icones/Icone'
import { ListTileVKWidget } from './ListTileVK'
import { registroDialogs } from './servicosDialogs'

const KEY = 'KEY_DIALOG_CONFIRMAR_DELETAR'

/** Asks before one or several chosen items are deleted. */
export class DialogConfirmarDeletarState extends DialogComDialogAncorada {
  constructor(
    private readonly onCancelar: () => void,
    private readonly onConfirmar: () => void,
    readonly numItens: number,
  ) {
    super()
  }

  static exibir(onCancelar: () => void, onConfirmar: () => void, numItens: number): void {
    registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(
        DialogConfirmarDeletarWidget,
        () => new DialogConfirmarDeletarState(onCancelar, onConfirmar, numItens),
      ),
    })
  }

  /**
   * One item gets the singular text. Other counts are put into the plural pattern, so 2 gives "Do
   * you want to delete the 2 selected items?" in English.
   */
  get mensagem(): string {
    return this.numItens === 1 ? Strings.msgDefaultDialogDeletar : formatar(Strings.msgDefaultDialogDeletarPlural, this.numItens)
  }

  /**
   * The close request goes out before the callback, so the question is already dismissed when the
   * caller starts its work. Each call runs exactly one of the two callbacks.
   */
  responder(confirmado: boolean): void {
    registroDialogs().exibirDialog(false, KEY)
    if (confirmado) this.onConfirmar()
    else this.onCancelar()
  }
}

function DialogConfirmarDeletarWidget({ state }: { state: DialogConfirmarDeletarState }) {
  const icone = new IconHolder(null, {
    icnSizeContainer: { width: 40, height: 40 },
    widget: (
      <div class="dialog-confirmar-deletar__icone">
        <Icone nome="delete-forever" tamanho={38} cor={0xffffffff} />
      </div>
    ),
  })
  return DialogGenericaPerf.instanciarDialog(true, state.kDialogAncorada, KEY, true, Strings.titDialogDeletar, {
    exibirBtnCancelar: true,
    exibirBtnOk: true,
    customTxtBtnOk: Strings.labelExcluir,
    corBtnOk: 0xfff44336,
    onTapCancelar: () => state.responder(false),
    onTapOk: () => state.responder(true),
    customWidgetCentro: <ListTileVKWidget tit={state.mensagem} height={100} icnsEsq={[icone]} paddingIcnToTit={15} />,
  })
}
