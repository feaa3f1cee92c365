import type { ReadonlySignal } from '@preact/signals'
import type { SonorizadorMixin } from '../../keyboard/SonorizadorMixin'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import type { AudioFXHolder } from '../../platform/sampler/AudioFXHolder'
import type { RegistroDialogs } from '../../ui/RegistroDialogs'
import type { TipoModoPlay } from '../TipoModoPlay'
import type { PlayerComEfeitos } from './EqualizadorState'
import type { RitmoDoMixer } from './RitmoDoMixer'

/** What the mixer needs of the rooms around it. A part that doesn't exist has no strip. */
export interface ServicosMixer {
  readonly dialogs: RegistroDialogs & { abrirSobDemanda(keyDialog: string, carregar: () => Promise<() => void>): Promise<void> }
  readonly audio: {
    readonly soundBank: { readonly soundPlayerVK: PlayerComEfeitos }
    readonly soundPlayerFX: PlayerComEfeitos
    salvarPrefsAudioFx(efeito: AudioFXHolder): void
  }
  readonly layout: {
    readonly vnModoPlay: ReadonlySignal<TipoModoPlay>
    getRegiaoToqueOutsidePlateOuVessa(): { readonly height: number }
    forcarHorizontal(): Promise<void>
  }
  getTeclado(): TecladoPianoState | null
  /** A bass board that sounds. It has no strip, but its notice can ask for its volume. */
  getBaixaria?(): SonorizadorMixin | null
  getLoops?(): RitmoDoMixer | null
  getMetronomo?(): RitmoDoMixer | null
  /** Opens the audio page of the general settings. */
  abrirAvancado?: () => void
  /** Height of the banner that the stage mode keeps on the screen; 0 without one. */
  getAlturaBannerApresentacao?(): number
}

export interface OpcoesAbrirMixer {
  /** Gives the keyboards their default volumes back, before the player's eyes. */
  forcarRestaurarTecladoAoAbrir?: boolean
  forcarRestaurarBaixosAoAbrir?: boolean
}
