/*
 * Calls back after `ms` of unpaused time. `corrido` sums the finished stretches, and `desde` marks
 * the start of the current one, being null while nothing counts. Pausing keeps the callback and
 * the sum; `dispose` drops both.
 */
import type { Milissegundos } from './unidades'

/** A pausable timer with a callback. It may be armed again from within that callback. */
export class TimerVK {
  private timer: ReturnType<typeof setTimeout> | null = null
  private armado: (() => void) | null = null
  private corrido: Milissegundos = 0
  private desde: number | null = null

  constructor(readonly ms: Milissegundos) {}

  get isRunning(): boolean {
    return this.desde !== null
  }

  /** While it runs, the callback armed first stays. */
  iniciar(callback: () => void, { iniciarPausado = false }: { iniciarPausado?: boolean } = {}): void {
    if (this.isRunning) return
    // A paused callback is replaced here, and its elapsed time forgotten.
    this.dispose()
    this.armado = () => {
      // Has to come before the callback: afterwards it would wipe out a timer armed within it.
      this.dispose()
      callback()
    }
    if (!iniciarPausado) this.resumir()
  }

  pausar(): void {
    if (this.desde === null) return
    this.corrido += performance.now() - this.desde
    this.desde = null
    this.parar()
  }

  resumir(): void {
    if (this.isRunning || !this.armado) return
    this.desde = performance.now()
    // With 1000 ms and 400 already run, it waits 600.
    this.timer = setTimeout(this.armado, Math.max(0, this.ms - this.corrido))
  }

  dispose(): void {
    this.parar()
    this.armado = null
    this.corrido = 0
    this.desde = null
  }

  private parar(): void {
    if (this.timer !== null) clearTimeout(this.timer)
    this.timer = null
  }
}
