import type { Segundos } from '../foundation/unidades'

/** A suspended output stands still; there is no hurry to find out. */
const ESPERA_MINIMA = 4

/**
 * Counts the beats or clicks of a sounding loop. The number follows from the clock of the sound; a timer only looks at it in time.
 * A page that slept hands out what it missed, so that nobody loses count.
 */
export class RelogioCliques {
  private inicio: Segundos = 0
  private intervalo: Segundos = 1
  private proximo = 0
  private despertador: ReturnType<typeof setTimeout> | undefined

  constructor(
    /** What is heard just now. */
    private readonly getAgora: () => Segundos,
    private readonly onClique: (n: number) => void,
  ) {}

  /** @param proximo the click that is handed out first; click 0 is at `inicio` */
  iniciar(inicio: Segundos, intervalo: Segundos, proximo = 0): void {
    this.parar()
    this.inicio = inicio
    this.intervalo = intervalo
    this.proximo = proximo
    this.marcar()
  }

  parar(): void {
    clearTimeout(this.despertador)
    this.despertador = undefined
  }

  private readonly acordar = (): void => {
    const marca = this.despertador
    // Whoever hears a click may stop the clock or start it anew.
    while (marca === this.despertador && this.getTempo(this.proximo) <= this.getAgora()) this.onClique(this.proximo++)
    if (marca === this.despertador) this.marcar()
  }

  private marcar(): void {
    const espera = (this.getTempo(this.proximo) - this.getAgora()) * 1000
    this.despertador = setTimeout(this.acordar, Math.max(ESPERA_MINIMA, espera))
  }

  private getTempo(n: number): Segundos {
    return this.inicio + n * this.intervalo
  }
}
