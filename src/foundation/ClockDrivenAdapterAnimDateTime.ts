import { signal } from '@preact/signals'
import { agoraUs, type Relogio } from './relogio'
import type { Microssegundos, Parar } from './unidades'

/** Calls back once a frame until the returned function ends it. Falling notes share one; a test steps it by hand. */
export type Quadros = (callback: () => void) => Parar

export const quadrosDaJanela: Quadros = callback => {
  let id = requestAnimationFrame(function passo() {
    id = requestAnimationFrame(passo)
    callback()
  })
  return () => cancelAnimationFrame(id)
}

/**
 * Runs from 0 to 1 while the clock approaches a target time, whatever frames were dropped.
 * A pause moves the target later by its own length.
 */
export class ClockDrivenAdapterAnimDateTime {
  /** The progress. Reading the signal subscribes a view; `value` is for painters. */
  readonly vnValue = signal(0)
  private inicio: Microssegundos
  private readonly totalUs: Microssegundos
  private acumulados: Microssegundos = 0
  private alvoCongelado: Microssegundos | null = null
  private checkpoints: { fracao: number; callback: () => void }[] = []
  private pararQuadros: Parar | null

  constructor(
    private readonly onFim: (alvo: Microssegundos) => void,
    alvo: Microssegundos,
    quadros: Quadros = quadrosDaJanela,
    private readonly agora: Relogio = agoraUs,
  ) {
    this.inicio = agora()
    this.totalUs = Math.max(1, Math.min(2 ** 52, alvo - this.inicio))
    this.pararQuadros = quadros(() => this.onTick())
  }

  get value(): number {
    return this.vnValue.peek()
  }

  get isPausado(): boolean {
    return this.alvoCongelado !== null
  }

  get isFinalizado(): boolean {
    return this.pararQuadros === null
  }

  /** Calls back once when that time is reached; times after the target never are. */
  addCheckpointCallbackFromDateTime(quando: Microssegundos, callback: () => void): void {
    this.checkpoints.push({ fracao: (quando - this.inicio + this.acumulados) / this.totalUs, callback })
  }

  getTargetTime(): Microssegundos {
    return this.alvoCongelado ?? this.inicio + this.totalUs - this.acumulados
  }

  pause(): void {
    if (this.isPausado || this.isFinalizado) return
    this.alvoCongelado = this.getTargetTime()
    this.acumulados += this.agora() - this.inicio
  }

  resume(): void {
    if (!this.isPausado || this.isFinalizado) return
    this.inicio = this.agora()
    this.alvoCongelado = null
  }

  dispose(): void {
    this.pararQuadros?.()
    this.pararQuadros = null
    this.checkpoints = []
  }

  private onTick(): void {
    if (this.isPausado || this.isFinalizado) return
    const corrido = Math.max(0, Math.min(this.totalUs, this.agora() - this.inicio))
    const valor = Math.min(1, (this.acumulados + corrido) / this.totalUs)
    for (let i = this.checkpoints.length - 1; i >= 0; i--) {
      const cp = this.checkpoints[i]
      if (!cp || cp.fracao > valor) continue
      this.checkpoints.splice(i, 1)
      cp.callback()
    }
    this.vnValue.value = valor
    if (this.isPausado || this.isFinalizado || valor < 1) return
    const alvo = this.getTargetTime()
    this.dispose()
    this.onFim(alvo)
  }
}
