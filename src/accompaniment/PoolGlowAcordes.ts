import { signal } from '@preact/signals'

/** One of the few lights that follow the fingers over the chord keys. */
export interface ItemPoolGlowAcordeHolder {
  /** The finger that it follows; a number of its own once it was let go. */
  readonly idAtual: number
  readonly isLivre: boolean
  readonly coordenadas: readonly [tecla: number, celula: number]
  readonly isFadingOut: boolean
}

const NUM_LUZES = 3
const LIVRE: ItemPoolGlowAcordeHolder = { idAtual: -1, isLivre: true, coordenadas: [0, 0], isFadingOut: false }

/** Three lights serve all fingers; a fourth finger plays without one. */
export class PoolGlowAcordes {
  readonly vnPoolGlow = signal<readonly ItemPoolGlowAcordeHolder[]>(Array.from({ length: NUM_LUZES }, () => LIVRE))
  /** Counts down, so that no finger has such a number. */
  private ultimoSolto = -1

  checkExibirGlowCelula(celula: number, tecla: number, pointer: number): void {
    const pool = [...this.vnPoolGlow.peek()]
    const atual = pool.findIndex(l => l.idAtual === pointer)
    const [teclaAtual, celulaAtual] = pool[atual]?.coordenadas ?? []
    if (teclaAtual === tecla && celulaAtual === celula) return
    let nova = pool.findIndex((l, i) => l.isLivre && i !== atual)
    if (atual >= 0) {
      pool[atual] = this.soltar(pool[atual] ?? LIVRE)
      if (nova < 0) nova = pool.findLastIndex(l => l.isFadingOut)
    }
    if (nova < 0) return
    pool[nova] = { idAtual: pointer, isLivre: false, coordenadas: [tecla, celula], isFadingOut: false }
    this.vnPoolGlow.value = pool
  }

  checkOcultarGlowCelula(pointer: number): void {
    const pool = [...this.vnPoolGlow.peek()]
    const atual = pool.findIndex(l => l.idAtual === pointer)
    if (atual < 0) return
    pool[atual] = this.soltar(pool[atual] ?? LIVRE)
    this.vnPoolGlow.value = pool
  }

  /** A light has died away. One that has found another finger meanwhile stays. */
  onApagou(idAtual: number): void {
    this.vnPoolGlow.value = this.vnPoolGlow.peek().map(l => (l.idAtual === idAtual && l.isFadingOut ? LIVRE : l))
  }

  private soltar(luz: ItemPoolGlowAcordeHolder): ItemPoolGlowAcordeHolder {
    return { ...luz, idAtual: --this.ultimoSolto, isFadingOut: true }
  }
}
