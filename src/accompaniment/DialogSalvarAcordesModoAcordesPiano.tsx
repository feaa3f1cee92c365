/*
 * Saves the current row of chords as a named file. The dialog proposes a name made from the
 * chords, and on saving the typed name and the chords are packed together into the file name, from
 * which the list of sets later reads them back.
 */
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogComDialogSlvarGenerico, DialogSalvarGenericaPerf } from '../ui/DialogSalvarPerf'
import type { ArquivoModoAcordesPiano } from './ArquivoModoAcordesPiano'
import { MetaDadosAcordesModoAcorde } from './MetaDadosAcordesModoAcorde'

const KEY = 'KEY_DIALOG_SALVAR_ACORDES_MODO_ACORDES_PIANO'
/**
 * Shared with the dialog that opens sets: both must use the same folder, or saved sets would not
 * be listed.
 */
export const PASTA_ACORDES = '/chordsModeChords'

declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_SALVAR_ACORDES_MODO_ACORDES_PIANO: DialogSalvarAcordesModoAcordesPianoState
  }
}

/** Gives the row of chords a name, for the next time the same song is played. */
export class DialogSalvarAcordesModoAcordesPianoState extends DialogComDialogSlvarGenerico<ArquivoModoAcordesPiano> {
  static exibir(conjunto: ArquivoModoAcordesPiano): void {
    DialogSalvarGenericaPerf.exibir(
      KEY,
      construirDialog(DialogSalvarAcordesModoAcordesPianoWidget, () => new DialogSalvarAcordesModoAcordesPianoState(conjunto)),
    )
  }

  /** First and last chord. */
  static onGetTxtInicialListenerStatic({ lAcordes }: ArquivoModoAcordesPiano): string {
    // The chords C, F, G give "C - G". A single chord is used as it is, since taking both ends
    // would name it twice, and an empty row gives an empty text.
    const pontas = lAcordes.length > 1 ? [lAcordes[0], lAcordes.at(-1)] : lAcordes
    return pontas.map(a => a?.toUIString()).join(' - ')
  }

  onGetTxtInicialListener(conjunto: ArquivoModoAcordesPiano): string {
    return DialogSalvarAcordesModoAcordesPianoState.onGetTxtInicialListenerStatic(conjunto)
  }

  getPathDirSalvar(): string {
    return PASTA_ACORDES
  }

  /**
   * The result is the file name, not the title alone: "Waltz" with C and G major becomes
   * "Waltz$ac-C=M)G=M". Without a set there are no chords to add, and the typed text is returned
   * unchanged.
   */
  onTapSalvar(texto: string, conjunto: ArquivoModoAcordesPiano | null): string {
    return conjunto ? MetaDadosAcordesModoAcorde.gerarNomeArquivo(texto, conjunto.lAcordes) : texto
  }

  onGetMsgToastItemSalvo(): string {
    return Strings.msgToastItemSalvoGenerico
  }
}

function DialogSalvarAcordesModoAcordesPianoWidget({ state }: { state: DialogSalvarAcordesModoAcordesPianoState }) {
  return DialogSalvarGenericaPerf.instanciarDialogGenericaSalvar(state, KEY, Strings.titDialogSalvarAcordesModoAcordesPiano)
}
