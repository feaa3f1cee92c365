import { effect, type ReadonlySignal, untracked } from '@preact/signals'
import type { Parar } from '../foundation/unidades'
import type { GerenciadorAudio } from './GerenciadorAudio'

/** Brings the second instruments of the last time back: the main keyboard's at once, the other's whenever that keyboard appears. */
export function restaurarCamadas(audio: GerenciadorAudio, vnTecladoSecundario: ReadonlySignal<object | null>): Parar {
  void audio.escolha.restaurarCamadaSom('TECLADO_CAMADA_2')
  return effect(() => {
    if (vnTecladoSecundario.value) untracked(() => void audio.escolha.restaurarCamadaSom('TECLADO_SECUNDARIO_CAMADA_2'))
  })
}
