import type { ReadonlySignal, Signal } from '@preact/signals'
import type { Tamanho } from '../foundation/geometria'
import type { Preference } from '../foundation/Preference'
import type { Milissegundos } from '../foundation/unidades'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { ComandosPainel } from '../panel/comandosPainel'
import type { TemaCoresRealces } from '../themes/TemaCoresRealces'
import type { RegistroDialogs } from '../ui/RegistroDialogs'

/** What the settings change, and what they need to do it. */
export interface ServicosAjustes {
  readonly dialogs: RegistroDialogs
  getSizeDialog(): Tamanho
  readonly audio: {
    msDuracaoPedalSustain: Milissegundos
    readonly calibracaoPressao: Preference<number>
    calibracaoPressaoVal: number
  }
  readonly tema: {
    readonly vnTemaRealcesModoNormal: Signal<TemaCoresRealces>
    setTemaRealcesModoNormal(realces: TemaCoresRealces): void
  }
  /** "Metronome follows loop". */
  readonly prefMetronomoSegueLoop: Preference<boolean>
  /** Null while no MIDI device can be used. */
  getPrefJanelaMidi(): Preference<boolean> | null
  getTeclado(): TecladoPianoState | null
  /** Whatever lacks its function has no row. */
  readonly comandos: ReadonlySignal<ComandosPainel>
  setInstrumentoVisivel(visivel: boolean): void
}
