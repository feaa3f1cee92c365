import { GerenciadorPreferences } from './GerenciadorPreferences'

/** A counter that outlives the run. */
export class ContadorPrefs {
  constructor(readonly nome: string) {}

  getKey(): string {
    return `ContPref_${this.nome}`
  }

  getVal(): number {
    return GerenciadorPreferences.prefs?.getInt(this.getKey()) ?? 0
  }

  /** The new value can be read at once; the promise waits for the disk. */
  async incrementar(): Promise<void> {
    await GerenciadorPreferences.prefs?.setInt(this.getKey(), this.getVal() + 1)
  }

  setVal(valor: number): void {
    void GerenciadorPreferences.prefs?.setInt(this.getKey(), valor)
  }

  exists(): boolean {
    return GerenciadorPreferences.prefs?.containsKey(this.getKey()) ?? false
  }

  clear(): void {
    void GerenciadorPreferences.prefs?.remove(this.getKey())
  }

  /** True on the first ten calls ever made on this device. */
  static checkContadorMenorQue(): boolean {
    const contador = new ContadorPrefs('NUM_VEZES_EXIBIU_DIALOG_SANFONAS')
    if (contador.getVal() >= 10) return false
    void contador.incrementar()
    return true
  }
}
