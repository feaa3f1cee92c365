/** A promise that somebody else completes, once. */
export class Completer<T = void> {
  readonly future: Promise<T>
  private ok!: (valor: T | PromiseLike<T>) => void
  private falha!: (erro: unknown) => void
  private feito = false

  constructor() {
    this.future = new Promise((ok, falha) => {
      this.ok = ok
      this.falha = falha
    })
    // Whoever waits hears of a failure; a wait that nobody watches may be called off in silence.
    this.future.catch(() => undefined)
  }

  get isCompleted(): boolean {
    return this.feito
  }

  complete(valor: T): void {
    if (this.feito) return
    this.feito = true
    this.ok(valor)
  }

  completeError(erro: unknown): void {
    if (this.feito) return
    this.feito = true
    this.falha(erro)
  }
}
