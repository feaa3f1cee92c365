import { type ReadonlySignal, signal } from '@preact/signals'
import type { Rebuildable } from '../foundation/Rebuildable'

/** A view state that can be switched off without leaving the page: while off, its view draws nothing. */
export class VisibilitySizedBox implements Rebuildable {
  private visivel: boolean
  private readonly vn

  constructor(visivel = true) {
    this.visivel = visivel
    this.vn = signal(visivel)
  }

  /** What the view reads before it draws anything. */
  get vnVisivel(): ReadonlySignal<boolean> {
    return this.vn
  }

  /** With `chamarSetState` false the change shows at the next rebuild. */
  setVisible(visivel: boolean, { chamarSetState = true }: { chamarSetState?: boolean } = {}): void {
    if (visivel === this.visivel) return
    this.visivel = visivel
    if (chamarSetState) this.forcarSetState()
  }

  forcarSetState(): void {
    this.vn.value = this.visivel
  }
}
