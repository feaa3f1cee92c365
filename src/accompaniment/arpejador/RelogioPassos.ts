import type { Parar, Segundos } from '../../foundation/unidades'

/** So long before its time a step is handed over, so that a busy page doesn't delay it. */
const ANTECEDENCIA: Segundos = 0.1
/** Quick steps are handed over one at a time: this share of a step before their time. */
const PARTE_DO_PASSO = 0.6

/**
 * The steps of a steady rhythm. Each one's time follows exactly from the one before it, on the clock of the sound;
 * a timer only wakes this up in time to hand the next step over.
 */
export class RelogioPassos {
  isRodando = false
  /** The time of the step that was handed over last. */
  private ultimo: Segundos = 0
  private marcado: { anterior: Segundos; quando: Segundos; desmarcar: Parar } | null = null
  private despertador: ReturnType<typeof setTimeout> | undefined

  constructor(
    private readonly getAgora: () => Segundos,
    /** Length of a step as it is now. */
    private readonly getPasso: () => Segundos,
    /** Hands a step over. What it answers takes the step back, as long as its time has not come. */
    private readonly marcar: (quando: Segundos) => Parar,
  ) {}

  /** The first step is now. */
  iniciar(): void {
    this.parar()
    this.isRodando = true
    this.ultimo = this.getAgora()
    this.marcar(this.ultimo)
    this.seguir()
  }

  parar(): void {
    clearTimeout(this.despertador)
    this.isRodando = false
    this.desmarcarProximo()
  }

  /** The steps are longer or shorter from here on, or others follow: what was handed over too early is handed over anew. */
  reagendar(): void {
    if (!this.isRodando) return
    clearTimeout(this.despertador)
    this.desmarcarProximo()
    // Shorter steps that would lie behind us stay silent.
    const passo = this.getPasso()
    this.ultimo += Math.floor(Math.max(0, this.getAgora() - this.ultimo) / passo) * passo
    this.seguir()
  }

  private desmarcarProximo(): void {
    const { marcado } = this
    this.marcado = null
    if (!marcado || marcado.quando <= this.getAgora()) return
    marcado.desmarcar()
    this.ultimo = marcado.anterior
  }

  private readonly seguir = (): void => {
    const passo = this.getPasso()
    const agora = this.getAgora()
    let quando = this.ultimo + passo
    // The page has slept: the rhythm goes on where it would be by now, without making up for what was missed.
    const atraso = agora - quando
    if (atraso > passo / 2) quando += Math.ceil(atraso / passo) * passo
    const espera = quando - Math.min(ANTECEDENCIA, passo * PARTE_DO_PASSO) - agora
    if (espera <= 0) {
      this.marcado = { anterior: this.ultimo, quando, desmarcar: this.marcar(quando) }
      this.ultimo = quando
      this.seguir()
    } else this.despertador = setTimeout(this.seguir, Math.ceil(espera * 1000))
  }
}
