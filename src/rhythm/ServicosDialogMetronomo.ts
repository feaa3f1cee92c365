import type { AncoraDialog } from '../ui/OpcoesDialogAncorada'
import type { RegistroDialogs } from '../ui/RegistroDialogs'
import type { GerenciadorMetronomo } from './GerenciadorMetronomo'

export interface ServicosDialogMetronomo {
  readonly dialogs: RegistroDialogs & { abrirSobDemanda(keyDialog: string, carregar: () => Promise<() => void>): Promise<void> }
  readonly metronomo: GerenciadorMetronomo
  /** The panel's metronome button, or the one that leads to it. */
  getAncora(): AncoraDialog | null
  /** Height of what lies above the keys: a touch there closes the dialog. */
  getAlturaAcimaTeclas(): number
  abrirMixer(): void
}
