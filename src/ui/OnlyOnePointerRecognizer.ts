import { recusarPressao } from './toque'

/** Views that share a group take one pointer at a time among them all. */
export class OnlyOnePointerGroup {
  /** The pointer that owns the group. */
  dono: { readonly id: number; readonly tipo: string } | null = null
}

/** Lets the first of several pointers through to the views below and keeps their gestures from every other one. */
export class OnlyOnePointerRecognizer {
  private readonly recusados = new Set<number>()

  constructor(readonly grupo: OnlyOnePointerGroup) {}

  addPointer(e: PointerEvent): void {
    const { grupo } = this
    // A new first pointer of its kind means that the owner has gone without a word.
    if (grupo.dono && !(e.isPrimary && grupo.dono.tipo === e.pointerType)) {
      this.recusados.add(e.pointerId)
      recusarPressao(e)
    } else {
      this.recusados.delete(e.pointerId)
      grupo.dono = { id: e.pointerId, tipo: e.pointerType }
    }
    this.acompanhar(e.pointerId)
  }

  /** Later events of a tracked pointer: one that is no longer down frees the group. */
  handleEvent(e: PointerEvent): void {
    if ((e.type === 'pointerup' || e.type === 'pointercancel') && this.grupo.dono?.id === e.pointerId) this.grupo.dono = null
  }

  /** True for a click that a refused pointer made. */
  recusaClick(e: MouseEvent): boolean {
    const id = e instanceof PointerEvent ? e.pointerId : -1
    return this.recusados.delete(id)
  }

  /** The pointer may be lifted anywhere, and after the view has gone. */
  private acompanhar(id: number): void {
    const fim = (e: PointerEvent) => {
      if (e.pointerId !== id) return
      window.removeEventListener('pointerup', fim, true)
      window.removeEventListener('pointercancel', fim, true)
      this.handleEvent(e)
    }
    window.addEventListener('pointerup', fim, true)
    window.addEventListener('pointercancel', fim, true)
  }
}
