/** A bar that follows finished work. Where no terminal listens, one line a quarter. */
export class Barra {
  #feito = 0
  /**
   * Below every real step, so the constructor's call already draws zero.
   */
  #mostrado = -1

  constructor(titulo, total, saida = process.stdout) {
    Object.assign(this, { titulo, total, saida })
    this.#mostrar()
  }

  /**
   * An arrow field keeps `this` when handed over as a bare callback.
   */
  avancar = (quanto = 1) => {
    this.#feito += quanto
    this.#mostrar()
  }

  #mostrar() {
    // Without this case, 0 / 0 would give NaN.
    const parte = this.total === 0 ? 1 : this.#feito / this.total
    // Without a terminal, 5 of 8 gives floor(2.5) = 2, silent after 4 of 8.
    const passo = Math.floor(parte * (this.saida.isTTY ? 100 : 4))
    if (passo === this.#mostrado) return
    this.#mostrado = passo
    const porcento = `${Math.floor(parte * 100)} %`.padStart(5)
    if (!this.saida.isTTY) this.saida.write(`${this.titulo} ${porcento}\n`)
    else this.saida.write(`\r${this.titulo} ${'█'.repeat(Math.round(parte * 30)).padEnd(30, '░')} ${porcento}${parte >= 1 ? '\n' : ''}`)
  }
}
