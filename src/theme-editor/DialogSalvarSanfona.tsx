/*
 * Supplies what the shared save dialog needs to keep a theme: the folder, a suggested name and the
 * message afterwards. The theme given to `exibir` goes into the state, and `onNomeFinal` writes
 * the chosen name into it.
 */
import { isLangPT } from '../foundation/dispositivo'
import { Util } from '../foundation/Util'
import { Strings } from '../texts/Strings'
import type { Tema } from '../themes/Tema'
import { construirDialog } from '../ui/construirDialog'
import { DialogComDialogSlvarGenerico, DialogSalvarGenericaPerf } from '../ui/DialogSalvarPerf'

const KEY = 'KEY_DIALOG_SALVAR_SANFONA'
/**
 * The open dialog lists this same folder, so a change here moves both.
 */
export const PASTA_TEMAS = '/Temas'

declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_SALVAR_SANFONA: DialogSalvarSanfonaState
  }
}

/** Keeps a look under a name of the player's choice: the name is all that tells it from the others. */
export class DialogSalvarSanfonaState extends DialogComDialogSlvarGenerico<Tema> {
  override readonly isNomeObrigatorio = true

  static exibir(tema: Tema): void {
    DialogSalvarGenericaPerf.exibir(
      KEY,
      construirDialog(DialogSalvarSanfonaWidget, () => new DialogSalvarSanfonaState(tema)),
    )
  }

  /**
   * Suggests the current time as the name, formatted by whether the language is Portuguese.
   */
  onGetTxtInicialListener(): string {
    return Util.getCurrentTimeFormatStr(isLangPT())
  }

  getPathDirSalvar(): string {
    return PASTA_TEMAS
  }

  onTapSalvar(texto: string): string {
    return texto
  }

  /**
   * Changes the theme object it is given, so a caller whose theme is in use must pass a copy, as
   * `MeusTemas` does.
   */
  override onNomeFinal(nome: string, tema: Tema): void {
    tema.nome = nome
  }

  onGetMsgToastItemSalvo(): string {
    return Strings.msgToastAcordeonTemaFoiSalvo
  }
}

function DialogSalvarSanfonaWidget({ state }: { state: DialogSalvarSanfonaState }) {
  return DialogSalvarGenericaPerf.instanciarDialogGenericaSalvar(state, KEY, Strings.titDialogSalvarTema)
}
