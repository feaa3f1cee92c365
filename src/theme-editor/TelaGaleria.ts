/*
 * Types only: the narrow slice of the main screen that the gallery code is handed, so that a
 * caller such as a test can pass a plain object.
 */
import type { ReadonlySignal } from '@preact/signals'
import type { Tamanho } from '../foundation/geometria'
import type { SoundBank } from '../sound/SoundBank'
import type { GerenciadorTema } from '../themes/GerenciadorTema'

/** What the gallery needs of the main screen, whose own state fits in here. */
export interface TelaGaleria {
  readonly gerenciadorTema: GerenciadorTema
  readonly gerenciadorAudio: { readonly soundBank: SoundBank }
  /**
   * `carregar` fetches the code and resolves to the function that then shows the dialog.
   */
  readonly gerenciadorDialogs: { abrirSobDemanda(keyDialog: string, carregar: () => Promise<() => void>): Promise<void> }
  readonly gerenciadorLayout: {
    forcarHorizontal(): Promise<void>
    getSizeDialogGrandeV2(): Tamanho
    animarEfeitoListaSubindoPriAbertura(key: string, lista: { scrollTop: number } | null): void
  }
  readonly vnIsAccordionScreenVisivel: ReadonlySignal<boolean>
  setVisibilityAccordionScreen(visivel: boolean): void
}
