/*
 * Fills the generic save dialog with what a performance needs: a suggested name, the folder, the
 * final file name and the toast. The recording travels through the base class and comes back as an
 * argument of onTapSalvar and onNomeFinal. Whether it is saved or given up, the dialog ends by
 * calling onResolvido.
 */
import { ResourceManager } from '../foundation/ResourceManager'
import { Util } from '../foundation/Util'
import { gerarSufixNomeArquivoSom } from '../sound/metadadosArquivos'
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogComDialogSlvarGenerico, DialogSalvarGenericaPerf } from '../ui/DialogSalvarPerf'
import type { ArquivoSom } from './ArquivoSom'
import { PASTA_GRAVACOES } from './carregarArquivoSom'
import { KEY_DIALOG_SALVAR_GRAVACAO as KEY } from './keysDialogsGravacao'

declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_SALVAR_GRAVACAO: DialogSalvarGravacaoPerfState
  }
}

/** Gives a performance its name. */
export class DialogSalvarGravacaoPerfState extends DialogComDialogSlvarGenerico<ArquivoSom> {
  override readonly isNomeObrigatorio = true

  constructor(
    arquivo: ArquivoSom,
    /** It has been written, or the player doesn't want it. */
    private readonly onResolvido: () => void,
  ) {
    super(arquivo)
  }

  static exibir(arquivo: ArquivoSom, onResolvido: () => void): void {
    DialogSalvarGenericaPerf.exibir(
      KEY,
      construirDialog(DialogSalvarGravacaoPerfWidget, () => new DialogSalvarGravacaoPerfState(arquivo, onResolvido)),
    )
  }

  onGetTxtInicialListener(): string {
    // The suggestion is the current time, with a flag that is true only for Portuguese.
    return Util.getCurrentTimeFormatStr(ResourceManager.userLang === 'PT')
  }

  getPathDirSalvar(): string {
    return PASTA_GRAVACOES
  }

  onTapSalvar(texto: string, arquivo: ArquivoSom | null): string {
    // The length becomes part of what the file name is made from; without a recording, 0 is used.
    return gerarSufixNomeArquivoSom(texto, arquivo?.getDuracaoUs() ?? 0)
  }

  override onNomeFinal(nome: string, arquivo: ArquivoSom): void {
    // Changes the header of the recording that was passed in, not of a copy, so whoever else holds
    // it sees the new name too.
    arquivo.header.nome = nome
  }

  onGetMsgToastItemSalvo(): string {
    return Strings.msgToastGravacaoFoiSalva
  }

  /**
   * Saving and cancelling run the same callback with no argument, so the caller learns that the
   * matter is settled but not how.
   */
  override onSalvo(): void {
    this.onResolvido()
  }

  override onTapCancelar(): void {
    this.onResolvido()
  }
}

function DialogSalvarGravacaoPerfWidget({ state }: { state: DialogSalvarGravacaoPerfState }) {
  return DialogSalvarGenericaPerf.instanciarDialogGenericaSalvar(state, KEY, Strings.titDialogSalvarGravacao)
}
