/*
 * Opens the dialogs that load and save chord sets, importing each module on demand. Both functions
 * catch a failure themselves and report it through `avisar`, so a caller sees no rejection from a
 * failed import.
 */
import { UtilA } from '../foundation/UtilA'
import { Strings } from '../texts/Strings'
import type { Ancora } from '../ui/Ancora'
import type { TecladoModoAcordesState } from './TecladoModoAcordesState'

/** The dialogs of the chord sets come when they are first wanted. */

export async function abrirConjuntoAcordes(state: TecladoModoAcordesState, ancora: Ancora): Promise<void> {
  try {
    const { DialogAbrirAcordesModoAcordesPianoState } = await import('./DialogAbrirAcordesModoAcordesPiano')
    DialogAbrirAcordesModoAcordesPianoState.exibir(ancora, state)
  } catch (erro) {
    avisar(erro)
  }
}

export async function salvarConjuntoAcordes(state: TecladoModoAcordesState): Promise<void> {
  // Checked before the import, so an empty set costs no loading and just brings up a hint.
  if (state.acordes.length === 0) {
    UtilA.exibirToast2(Strings.avisoAdicionePeloMenosUmAcordeSalvarDialogAutoBass, 3000, 'info')
    return
  }
  try {
    const { DialogSalvarAcordesModoAcordesPianoState } = await import('./DialogSalvarAcordesModoAcordesPiano')
    // `criarArquivo` runs after the import has finished, so the dialog gets the chords as they are
    // then, not as they were at the tap.
    DialogSalvarAcordesModoAcordesPianoState.exibir(state.criarArquivo())
  } catch (erro) {
    avisar(erro)
  }
}

/**
 * The console keeps the actual error, while the user sees a generic message.
 */
function avisar(erro: unknown): void {
  console.error('The dialog of the chord sets could not be loaded', erro)
  UtilA.exibirToast2(Strings.msgErroGenerica, 3000, 'error-outline')
}
