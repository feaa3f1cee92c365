import { Completer } from './Completer'
import type { Milissegundos } from './unidades'

/** A delay whose cancelling makes the waiting sequence fail with −1, and so ends it. */
export class DelayedTimer {
  readonly completer = new Completer()
  private readonly timer: ReturnType<typeof setTimeout>

  constructor(duration: Milissegundos) {
    this.timer = setTimeout(() => this.completer.complete(), duration)
  }

  cancel(): void {
    clearTimeout(this.timer)
    this.completer.completeError(-1)
  }
}
