/*
 * Grades a song by its note rate, with both limits inclusive: 3 is still FACIL, 4 still NORMAL.
 */
import type { TipoDificuldadeMusica } from './TipoDificuldadeMusica'

export class AnaliseArquivoSomHelper {
  constructor(
    readonly idMusica: string,
    readonly notasPorSegundo: number,
  ) {}

  getDificuldade(): TipoDificuldadeMusica {
    if (this.notasPorSegundo <= 3) return 'FACIL'
    return this.notasPorSegundo <= 4 ? 'NORMAL' : 'DIFICIL'
  }
}
