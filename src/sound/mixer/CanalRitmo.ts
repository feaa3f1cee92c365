/*
 * Moves the volume and pan of a looper and, if it is silent, plays an example during the drag. The
 * phase drives it: true may start the example, null passes values on, false stops the example and
 * saves.
 */
import type { TextoEstilizadoHolder } from '../../ui/TextoEstilizadoHolder'
import type { CanalMixer, VolumePan } from './CanalMixer'
import type { Fase } from './Fase'
import type { RitmoDoMixer } from './RitmoDoMixer'

interface OpcoesCanalRitmo {
  id: string
  titulo: readonly TextoEstilizadoHolder[]
  volMax: number
  limiarAlerta: number
  volumePadrao: number
}

/** The rhythm loops or the metronome. What already plays is example enough, and goes on playing. */
export class CanalRitmo implements CanalMixer {
  readonly id: string
  readonly titulo: readonly TextoEstilizadoHolder[]
  readonly volMinMax: readonly [number, number]
  readonly limiarAlerta: number
  private readonly volumePadrao: number
  /**
   * True only if this channel started the sound itself, so that the end of a drag never stops a
   * rhythm that was already running.
   */
  private isTocandoExemplo = false

  constructor(
    readonly ritmo: RitmoDoMixer,
    { id, titulo, volMax, limiarAlerta, volumePadrao }: OpcoesCanalRitmo,
  ) {
    this.id = id
    this.titulo = titulo
    this.volMinMax = [0, volMax]
    this.limiarAlerta = limiarAlerta
    this.volumePadrao = volumePadrao
  }

  get(): VolumePan {
    const { vnVolume, vnPan } = this.ritmo.looper
    return { volume: vnVolume.peek(), pan: vnPan.peek() }
  }

  onAlterar(fase: Fase, { volume, pan }: VolumePan): void {
    if (fase === true) {
      this.isTocandoExemplo = !this.ritmo.looper.vnIsExecutando.peek()
      if (this.isTocandoExemplo) this.ritmo.tocarExemplo(true)
      // The beginning sets no volume; the values follow with the next phase.
      return
    }
    if (fase === false && this.isTocandoExemplo) {
      this.isTocandoExemplo = false
      this.ritmo.tocarExemplo(false)
    }
    // Moves are heard at once, but preferences are written just at the end of the drag.
    this.ritmo.setVolume(volume, { pan, salvarPrefs: fase === false })
  }

  restaurar(): void {
    this.ritmo.setVolume(this.volumePadrao, { pan: 0, salvarPrefs: true })
  }
}
