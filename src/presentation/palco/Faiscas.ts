import type { Milissegundos } from '../../foundation/unidades'
import { CurvaCubica } from '../../ui/curvas'

/** Bursts that can be seen at once; one more takes the place of the oldest. */
const NUM_RAJADAS = 10
/** A burst begins a moment after its key and has gone after this time. */
const ATRASO: Milissegundos = 200
const DURACAO_RAJADA: Milissegundos = 1200
const DURACAO_TOTAL: Milissegundos = 3000
const SUBIDA = 100
const ESPALHAMENTO = 80
const REDEMOINHO = 0.3

const PASSOS = 64
const CURVA = Float32Array.from({ length: PASSOS + 1 }, (_, i) => new CurvaCubica(0.67, 0.03, 0.65, 0.09).transform(i / PASSOS))

/** What one spark is drawn with; filled in anew for each. */
export interface PontoFaisca {
  x: number
  y: number
  escala: number
  alfa: number
}

/** Six glowing dots that rise from a key, drift apart in a swirl and shrink. */
export class Rajada {
  inicio: Milissegundos = Number.NEGATIVE_INFINITY
  isPreta = false
  x = 0
  largura = 0
  readonly desvioX: Float32Array
  readonly desvioY: Float32Array

  constructor(readonly numFaiscas: number) {
    this.desvioX = new Float32Array(numFaiscas)
    this.desvioY = new Float32Array(numFaiscas)
  }

  disparar(x: number, largura: number, isPreta: boolean, agora: Milissegundos): void {
    this.x = x
    this.largura = largura
    this.isPreta = isPreta
    this.inicio = agora
    for (let i = 0; i < this.numFaiscas; i++) {
      this.desvioX[i] = (2 * Math.random() - 1) * ESPALHAMENTO
      this.desvioY[i] = -Math.random() * SUBIDA
    }
  }

  isAtiva(agora: Milissegundos): boolean {
    return agora - this.inicio < DURACAO_RAJADA
  }

  /** Where a spark is now, counted from the touch line. */
  localizar(i: number, agora: Milissegundos, ponto: PontoFaisca): void {
    const ms = agora - this.inicio - ATRASO
    const t = ms < 0 ? 1 : (CURVA[Math.round((1 - ms / DURACAO_TOTAL) * PASSOS)] ?? 0)
    const p = 1 - t
    const dx = this.desvioX[i] ?? 0
    ponto.x = this.x - this.largura / 2 + ((i + 0.5) * this.largura) / this.numFaiscas + dx * p
    ponto.x += Math.sin(2 * Math.PI * p) * REDEMOINHO * 4 * p * (1 - p) * dx
    ponto.y = (this.desvioY[i] ?? 0) * p
    ponto.escala = t
    ponto.alfa = ms < 0 ? 0 : Math.min(1, ms / 80, (DURACAO_RAJADA - ATRASO - ms) / 300)
  }
}

export class Faiscas {
  rajadas: readonly Rajada[] = []
  private proxima = 0

  dimensionar(numFaiscas: number): void {
    if (this.rajadas[0]?.numFaiscas === numFaiscas || (numFaiscas === 0 && this.rajadas.length === 0)) return
    this.rajadas = numFaiscas === 0 ? [] : Array.from({ length: NUM_RAJADAS }, () => new Rajada(numFaiscas))
    this.proxima = 0
  }

  disparar(x: number, largura: number, isPreta: boolean, agora: Milissegundos): void {
    this.rajadas[this.proxima]?.disparar(x, largura, isPreta, agora)
    this.proxima = (this.proxima + 1) % NUM_RAJADAS
  }

  limpar(): void {
    for (const rajada of this.rajadas) rajada.inicio = Number.NEGATIVE_INFINITY
  }
}
