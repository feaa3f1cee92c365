import { signal } from '@preact/signals'
import type { VNode } from 'preact'
import { Dimens } from '../foundation/Dimens'
import { UtilA } from '../foundation/UtilA'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { type ArquivosUsuario, arquivosUsuario } from '../platform/ArquivosUsuario'
import { formatar } from '../texts/formatar'
import { Strings } from '../texts/Strings'
import { ChaveEstado } from './ChaveEstado'
import { DialogAncoradaWidget } from './DialogAncorada'
import { DialogComDialogAncorada } from './DialogComDialogAncorada'
import './DialogSalvarPerf.css'
import { ListTileVKWidget } from './ListTileVK'
import { QualDialogPropositosGerais } from './QualDialogPropositosGerais'
import type { GetWidgetBuilder } from './RegistroDialogs'
import { layoutDialogs, registroDialogs } from './servicosDialogs'
import { type TextFieldWithFullScreenKeyboardState, TextFieldWithFullScreenKeyboardWidget } from './TextFieldFullScreenKeyboard'
import { TipoLadoDialog } from './TipoLadoDialog'

const MS_ATE_TOAST = 400
const MS_TOAST = 2000

/** What the dialog says under the name field. */
export type AvisoSalvar = { tipo: 'erro'; texto: string } | { tipo: 'substituir'; texto: string } | null

/** State of a dialog that saves what the player made under a name that the player types. */
export abstract class DialogComDialogSlvarGenerico<T extends object = object> extends DialogComDialogAncorada {
  readonly kTextFieldFullScreen = new ChaveEstado<TextFieldWithFullScreenKeyboardState>('kTextFieldFullScreen')
  readonly vnAviso = signal<AvisoSalvar>(null)
  readonly vnSalvando = signal(false)
  /** The dialog does without an empty name. */
  readonly isNomeObrigatorio: boolean = false

  constructor(
    readonly objSalvar: T | null,
    readonly arquivos: ArquivosUsuario = arquivosUsuario,
  ) {
    super()
  }

  /** The suggested name. */
  abstract onGetTxtInicialListener(obj: T): string

  /** The folder, "/Recordings" for instance. */
  abstract getPathDirSalvar(): string

  /** Makes the file's name from the typed one. Called again when the player tries again. */
  abstract onTapSalvar(texto: string, obj: T | null): string

  abstract onGetMsgToastItemSalvo(): string

  /** The object learns the name under which it is about to be written. */
  onNomeFinal(_nome: string, _obj: T): void {}

  /** The file is safely written. */
  onSalvo(): void {}

  onTapCancelar(): void {}

  override initState(): void {
    const campo = this.kTextFieldFullScreen.currentState
    if (!campo) return
    if (this.objSalvar) campo.texto = this.onGetTxtInicialListener(this.objSalvar)
    campo.elemento?.focus({ preventScroll: true })
    campo.selecionarTudo()
    // On a phone the name is typed on a page of its own, once the dialog has been seen.
    if (UtilA.isTelaCelular()) setTimeout(() => this.kTextFieldFullScreen.currentState?.checkExibirDialogFullScreen(), 500)
  }

  get texto(): string {
    return this.kTextFieldFullScreen.currentState?.texto ?? 'NO_NAME_ERROR'
  }
}

export const DialogSalvarGenericaPerf = {
  exibir(keyDialog: string, getWidgetBuilder: GetWidgetBuilder): void {
    void registroDialogs().exibirDialog(true, keyDialog, { getWidgetBuilder })
  },

  /** Writes the object, and only then closes the dialog and says so. After a failure the name stands there as it was typed. */
  async onTapSalvar<T extends object>(dialog: DialogComDialogSlvarGenerico<T>, keyDialog: string): Promise<void> {
    if (dialog.vnSalvando.peek()) return
    const { texto, objSalvar } = dialog
    if (dialog.isNomeObrigatorio && texto.trim() === '') {
      dialog.vnAviso.value = { tipo: 'erro', texto: Strings.msgDigiteUmNome }
      dialog.kTextFieldFullScreen.currentState?.elemento?.focus()
      return
    }
    dialog.vnSalvando.value = true
    try {
      const nome = dialog.onTapSalvar(texto, objSalvar)
      if (objSalvar && !(await gravar(dialog, objSalvar, nome, texto))) return
    } catch (erro) {
      console.error('The item could not be saved', erro)
      const cheio = erro instanceof DOMException && erro.name === 'QuotaExceededError'
      dialog.vnAviso.value = { tipo: 'erro', texto: cheio ? Strings.msgSemEspacoParaSalvar : Strings.msgErroAoSalvar }
      return
    } finally {
      dialog.vnSalvando.value = false
    }
    void registroDialogs().exibirDialog(false, keyDialog)
    dialog.onSalvo()
    const mensagem = dialog.onGetMsgToastItemSalvo()
    setTimeout(() => UtilA.exibirToast2(mensagem, MS_TOAST, 'save'), MS_ATE_TOAST)
  },

  onTapCancelar<T extends object>(dialog: DialogComDialogSlvarGenerico<T>, keyDialog: string): void {
    dialog.onTapCancelar()
    void registroDialogs().exibirDialog(false, keyDialog)
    const layout = layoutDialogs()
    if (layout?.isExibindoDialogCarregando({ dialogEspecifico: QualDialogPropositosGerais.DIALOG_TEXT_INPUT_FULLSCREEN }))
      layout.exibirDialogCarregando(false)
  },

  /** The view of a save dialog: a name field and two buttons, at the top of the screen, clear of the keyboard. */
  instanciarDialogGenericaSalvar<T extends object>(dialog: DialogComDialogSlvarGenerico<T>, keyDialog: string, titulo: string): VNode {
    const salvar = () => void DialogSalvarGenericaPerf.onTapSalvar(dialog, keyDialog)
    const aviso = dialog.vnAviso.value
    const temTecladoNaTela = matchMedia('(pointer: coarse)').matches
    return (
      <DialogAncoradaWidget
        chave={dialog.kDialogAncorada}
        keyDialog={keyDialog}
        titulo={titulo}
        size={{ width: Dimens.larguraDialogSalvarV2, height: Dimens.alturaDialogSalvarV2 }}
        posAbsAncora={{ x: vnTamanhoTela.value.largura / 2, y: 20 }}
        ladoAncoradoDialog={TipoLadoDialog.CIMA}
        paddingDialog={10}
        enableCloseOnTapOutside={false}
        permitirFecharComBtnVoltar={false}
        corGlowOutsideDialog={0}
        isDialogEncobreBannerPC
      >
        <div class="dialog-salvar">
          <div class="dialog-salvar__nome">
            <TextFieldWithFullScreenKeyboardWidget
              chave={dialog.kTextFieldFullScreen}
              tituloDialogFullScreen={titulo}
              usarDialogFullScreen={temTecladoNaTela && !layoutDialogs()?.isVertical && !UtilA.isTela10Mais()}
              onSubmitted={salvar}
              onAlterado={() => {
                dialog.vnAviso.value = null
              }}
            />
            <p class={`dialog-salvar__aviso${aviso?.tipo === 'erro' ? ' dialog-salvar__aviso--erro' : ''}`} role="alert">
              {aviso?.texto}
            </p>
          </div>
          <div class="dialog-salvar__botoes">
            {botao(Strings.btnCancelarGeral, 0x99000000, () => DialogSalvarGenericaPerf.onTapCancelar(dialog, keyDialog))}
            {botao(aviso?.tipo === 'substituir' ? Strings.btnSubstituirArquivo : Strings.btnSalvarGeral, 0xff2196f3, salvar)}
          </div>
        </div>
      </DialogAncoradaWidget>
    )
  },
}

/** False: a file of that name exists, and the player is asked first. */
async function gravar<T extends object>(dialog: DialogComDialogSlvarGenerico<T>, obj: T, nome: string, texto: string): Promise<boolean> {
  const pasta = dialog.getPathDirSalvar()
  const pergunta = formatar(Strings.msgNomeJaExiste, texto)
  const confirmado = dialog.vnAviso.peek()?.texto === pergunta
  if (!confirmado && (await dialog.arquivos.existe(pasta, nome))) {
    dialog.vnAviso.value = { tipo: 'substituir', texto: pergunta }
    return false
  }
  dialog.onNomeFinal(nome, obj)
  await dialog.arquivos.escrever(pasta, nome, textoJson(obj))
  return true
}

/** Documents of the app say by themselves how they are stored. */
function textoJson(obj: object): string {
  return JSON.stringify('toJson' in obj && typeof obj.toJson === 'function' ? obj.toJson() : obj)
}

function botao(tit: string, btnFillColor: number, onTapTile: () => void) {
  return (
    <ListTileVKWidget
      tit={tit}
      height={50}
      fontSize={20}
      fontWeight={600}
      btnFillColor={btnFillColor}
      setAparenciaRoundedBtn
      onTapTile={onTapTile}
    />
  )
}
