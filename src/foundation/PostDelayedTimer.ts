import { Completer } from './Completer'
import type { Milissegundos } from './unidades'

/** A delay that can be paused. Its end is seen through `completer.future`. */
export class PostDelayedTimer {
  readonly completer = new Completer()
  durationRestante: Milissegundos
  isPausado = false
  private timer: ReturnType<typeof setTimeout> | null = null
  private inicio = 0

  constructor(duration: Milissegundos) {
    this.durationRestante = duration
    this.disparar()
  }

  private disparar(): void {
    this.inicio = performance.now()
    this.timer = setTimeout(
      () => {
        this.timer = null
        this.completer.complete()
      },
      Math.max(0, this.durationRestante),
    )
  }

  pausar(): void {
    if (this.isPausado || this.timer === null) return
    this.isPausado = true
    clearTimeout(this.timer)
    this.timer = null
    this.durationRestante -= performance.now() - this.inicio
  }

  resume(): void {
    if (!this.isPausado || this.completer.isCompleted) return
    this.isPausado = false
    this.disparar()
  }

  /** Ends the delay at once; with `dispararCompleter` false the waiting code fails with −1 and so doesn't go on. */
  cancel({ dispararCompleter = true }: { dispararCompleter?: boolean } = {}): void {
    if (this.timer !== null) clearTimeout(this.timer)
    this.timer = null
    if (dispararCompleter) this.completer.complete()
    else this.completer.completeError(-1)
  }
}
