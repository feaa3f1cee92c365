import type { Milissegundos } from '../foundation/unidades'

/** Blocks further clicks for a while after one. Callers ask `isCliquePermitido`, then call `click` and act. */
export class PreventorDuploClique {
  isCliquePermitido = true
  private relogio: ReturnType<typeof setTimeout> | undefined

  constructor(readonly duracao: Milissegundos = 500) {}

  click(): void {
    clearTimeout(this.relogio)
    this.isCliquePermitido = false
    this.relogio = setTimeout(() => {
      this.isCliquePermitido = true
    }, this.duracao)
  }
}
