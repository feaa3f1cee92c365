interface Espera {
  readonly chave: string
  comecar(): void
  desistir(): void
}

/** A load that was called off before its turn came. */
export class CargaCancelada extends Error {
  constructor() {
    super('The load was called off')
    this.name = 'CargaCancelada'
  }
}

/** Lets a few loads run at once, in the order in which they were asked for. */
export class FilaCarga {
  private readonly espera: Espera[] = []
  private correndo = 0

  constructor(private readonly maximo: number) {}

  async correr<T>(chave: string, tarefa: () => Promise<T>): Promise<T> {
    if (this.correndo >= this.maximo)
      await new Promise<void>((comecar, falhar) => this.espera.push({ chave, comecar, desistir: () => falhar(new CargaCancelada()) }))
    else this.correndo++
    try {
      return await tarefa()
    } finally {
      // The place goes straight to the next in line.
      const proxima = this.espera.shift()
      if (proxima) proxima.comecar()
      else this.correndo--
    }
  }

  /** Moves a waiting load to the front: somebody needs it now. */
  adiantar(chave: string): void {
    const i = this.espera.findIndex(e => e.chave === chave)
    if (i > 0) this.espera.unshift(...this.espera.splice(i, 1))
  }

  cancelar(chave: string): void {
    const i = this.espera.findIndex(e => e.chave === chave)
    if (i >= 0) this.espera.splice(i, 1)[0]?.desistir()
  }
}
