import type { ObjetoJson } from '../foundation/colecoes'
import { AcordeTeclaDinamicaHolder } from './AcordeTeclaDinamicaHolder'

/** A chord set: the chords of the whole row, the leftmost key first. */
export class ArquivoModoAcordesPiano {
  constructor(readonly lAcordes: readonly AcordeTeclaDinamicaHolder[]) {}

  /** Fails for a document that isn't a chord set. */
  static fromJson(json: unknown): ArquivoModoAcordesPiano {
    const lista = (json as ObjetoJson | null)?.lAcordes
    if (!Array.isArray(lista)) throw new TypeError('"lAcordes" must be a list')
    return new ArquivoModoAcordesPiano(lista.map(AcordeTeclaDinamicaHolder.fromJson))
  }

  toJson(): Record<string, unknown> {
    return { lAcordes: this.lAcordes.map(a => a.toJson()) }
  }

  toString(): string {
    return JSON.stringify(this.toJson())
  }
}
