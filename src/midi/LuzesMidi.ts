import { type Signal, signal } from '@preact/signals'
import type { Milissegundos } from '../foundation/unidades'

const DURACAO: Milissegundos = 100

/** One light for each device: on while it sends, and a moment longer. */
export class LuzesMidi {
  private readonly vnAcesas: Signal<ReadonlySet<string>> = signal(new Set())
  private readonly relogios = new Map<string, ReturnType<typeof setTimeout>>()

  /** Of one device, or of any. */
  isAcesa(id: string | null): boolean {
    return id === null ? this.vnAcesas.value.size > 0 : this.vnAcesas.value.has(id)
  }

  piscar(id: string): void {
    clearTimeout(this.relogios.get(id))
    this.relogios.set(
      id,
      setTimeout(() => this.apagar(id), DURACAO),
    )
    if (!this.vnAcesas.peek().has(id)) this.vnAcesas.value = new Set(this.vnAcesas.peek()).add(id)
  }

  apagar(id: string): void {
    clearTimeout(this.relogios.get(id))
    this.relogios.delete(id)
    const acesas = new Set(this.vnAcesas.peek())
    if (acesas.delete(id)) this.vnAcesas.value = acesas
  }
}
