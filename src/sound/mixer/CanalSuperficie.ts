/*
 * Moves the volume and pan of one keyboard surface and holds down one of its keys as an example
 * while the drag lasts. Values go to the surface in every phase and to the preferences at the end.
 */
import type { BotaoState } from '../../keyboard/BotaoState'
import type { SonorizadorMixin } from '../../keyboard/SonorizadorMixin'
import type { TextoEstilizadoHolder } from '../../ui/TextoEstilizadoHolder'
import type { CanalMixer, VolumePan } from './CanalMixer'
import type { Fase } from './Fase'

/** Holds the example's key beside whoever else holds it. */
const ORIGEM_EXEMPLO = 4

/** One keyboard, or one further instrument of it. */
export class CanalSuperficie implements CanalMixer {
  readonly limiarAlerta = 1

  constructor(
    private readonly superficie: SonorizadorMixin,
    readonly titulo: readonly TextoEstilizadoHolder[] = [],
  ) {}

  get id(): string {
    return this.superficie.getRegiaoRegistroParaTeclado()
  }

  get volMinMax(): readonly [number, number] {
    return this.superficie.getVolMinMax()
  }

  get(): VolumePan {
    return { volume: this.superficie.volume.peek(), pan: this.superficie.pan }
  }

  onAlterar(fase: Fase, valores: VolumePan): void {
    // Set before the example starts, so the surface already has the new values when the key goes
    // down.
    this.definir(valores)
    if (fase === true) this.tocarExemplo(true)
    if (fase !== false) return
    this.salvar(valores)
    this.tocarExemplo(false)
  }

  /**
   * Applies and saves the defaults of the preferences in one go, without sounding an example.
   */
  restaurar(): void {
    const { prefVolume, prefPan } = this.superficie.preferencesHolder
    const valores = { volume: prefVolume.defaultValue, pan: prefPan.defaultValue }
    this.definir(valores)
    this.salvar(valores)
  }

  private definir({ volume, pan }: VolumePan): void {
    const { superficie } = this
    superficie.volume.value = volume
    superficie.pan = pan
    // Carries the new values over to notes that are sounding already, the example included.
    superficie.setVolumeBotoesAtivos()
  }

  private salvar({ volume, pan }: VolumePan): void {
    const { prefVolume, prefPan } = this.superficie.preferencesHolder
    void prefVolume.save(volume)
    void prefPan.save(pan)
  }

  /** A note from the middle of the keys, on this surface alone: its further instruments stay silent. */
  private tocarExemplo(isPressed: boolean): void {
    const { listaBotoes } = this.superficie
    // Five keys give index 2. A surface without keys gives undefined, and then no example sounds.
    const botao: BotaoState | undefined = listaBotoes[Math.floor(listaBotoes.length / 2)]
    // Press and release must use the same origin, or the key would stay held. The release asks for
    // a fade of 0.
    botao?.setIsPressedState(isPressed, ORIGEM_EXEMPLO, {
      chamarCallbacks: false,
      permitirGravarEvento: false,
      permtirExecutarSomCamadas2e3: false,
      ...(isPressed ? { forcarCarregarMesmoQueNaoVisivel: true, loop: -1 } : { forcarMsFade: 0 }),
    })
  }
}
