import type { Milissegundos } from '../../foundation/unidades'

type Curva = (valor: number) => number
const linear: Curva = valor => valor

/** Swings a value between 0 and 1 and tells it at every tick. */
export class OsciladorValor {
  private relogio: ReturnType<typeof setInterval> | undefined

  /** @param duracaoCicloMs time of one way, from 0 to 1 or back; may change while it runs */
  constructor(
    public duracaoCicloMs: Milissegundos,
    private readonly onValor: (valor: number, antesDaCurva: number) => void,
    readonly duracaoThreadSleepMs: Milissegundos = 20,
    readonly curve: Curva = linear,
  ) {}

  /** Begins at the top and falls first. */
  iniciar(): void {
    if (this.relogio !== undefined) return
    let antes = Math.round(performance.now()) - this.duracaoCicloMs
    let posicao = 0
    let subindo = true
    const passo = () => {
      const agora = Math.round(performance.now())
      posicao += subindo ? agora - antes : antes - agora
      antes = agora
      if (subindo && posicao >= this.duracaoCicloMs) subindo = false
      else if (!subindo && posicao <= 0) subindo = true
      const valor = Math.min(1, Math.max(0, posicao / this.duracaoCicloMs))
      this.onValor(this.curve(valor), valor)
    }
    this.relogio = setInterval(passo, this.duracaoThreadSleepMs)
    passo()
  }

  parar(): void {
    clearInterval(this.relogio)
    this.relogio = undefined
  }

  toString(): string {
    return `duracaoCicloMs: ${this.duracaoCicloMs}, duracaoThreadSleepMs: ${this.duracaoThreadSleepMs}, curve: ${this.curve.name}`
  }
}
