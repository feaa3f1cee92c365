/** Level nodes that are made and connected ahead, so that a key press doesn't have to. */
export class NiveisProntos {
  private readonly livres: GainNode[] = []

  constructor(
    private readonly ctx: BaseAudioContext,
    readonly destino: AudioNode,
    private readonly maximo: number,
  ) {
    for (let i = 0; i < maximo; i++) this.livres.push(this.criar())
  }

  pegar(): GainNode {
    return this.livres.pop() ?? this.criar()
  }

  /** Takes back a node that is still connected and carries no sound any more. */
  devolver(nivel: GainNode): void {
    if (this.livres.length >= this.maximo) {
      nivel.disconnect()
      return
    }
    nivel.gain.cancelScheduledValues(0)
    this.livres.push(nivel)
  }

  desligar(): void {
    for (const nivel of this.livres.splice(0)) nivel.disconnect()
  }

  private criar(): GainNode {
    const nivel = this.ctx.createGain()
    nivel.connect(this.destino)
    return nivel
  }
}
