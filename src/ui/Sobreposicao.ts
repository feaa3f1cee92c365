import { signal } from '@preact/signals'
import type { ComponentChild } from 'preact'

/** One view that lies over the main screen: a dialog, a toast, the splash. */
export class EntradaSobreposicao {
  private static ultimoId = 0

  readonly id = ++EntradaSobreposicao.ultimoId
  /** True while the entry's view stands in the page. */
  readonly vnMontada = signal(false)

  /** The overlay that carries the entry. */
  private camada: Sobreposicao | null = null

  constructor(readonly construir: () => ComponentChild) {}

  inseridaEm(camada: Sobreposicao): void {
    if (this.camada !== camada) this.camada?.remover(this)
    this.camada = camada
  }

  /** Takes the view off the screen, whichever overlay carries it. */
  remover(): void {
    this.camada?.remover(this)
    this.camada = null
  }
}

/** The views over the main screen, from the lowest to the topmost. */
export class Sobreposicao {
  readonly vnEntradas = signal<readonly EntradaSobreposicao[]>([])

  /** Puts an entry directly below another one, or on top when there is none or it has gone. */
  inserir(entrada: EntradaSobreposicao, abaixoDe?: EntradaSobreposicao | null): void {
    const entradas = this.vnEntradas.peek().filter(e => e !== entrada)
    const indice = abaixoDe ? entradas.indexOf(abaixoDe) : -1
    entradas.splice(indice < 0 ? entradas.length : indice, 0, entrada)
    entrada.inseridaEm(this)
    this.vnEntradas.value = entradas
  }

  remover(entrada: EntradaSobreposicao | null | undefined): void {
    if (entrada && this.contem(entrada)) this.vnEntradas.value = this.vnEntradas.peek().filter(e => e !== entrada)
  }

  contem(entrada: EntradaSobreposicao): boolean {
    return this.vnEntradas.peek().includes(entrada)
  }
}

/** The overlay of the running instrument; `CamadaDialogos` draws it beside the main screen. */
export const sobreposicaoPrincipal = new Sobreposicao()
