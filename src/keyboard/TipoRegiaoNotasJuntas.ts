import type { Cor } from '../foundation/unidades'
import { Strings } from '../texts/Strings'

/** A kind of chord that one touch plays: its notes in semitones from the touched key, its colour and names. */
export class TipoRegiaoNotasJuntas {
  private constructor(
    readonly name: string,
    readonly intervalos: readonly number[],
    readonly cor: Cor,
    readonly labelCurta: string,
    /** One character, as chord sets are stored. */
    readonly compactId: string,
    private readonly nomes: { longo: () => string; compacto: () => string },
  ) {}

  // biome-ignore format: a table, one row a line
  static readonly NOTA = new TipoRegiaoNotasJuntas('NOTA', [0], 0xff000000, '', 'n', { longo: () => Strings.tipoAcordeSingleNota, compacto: () => Strings.tipoAcordeSingleNota })
  // biome-ignore format: a table, one row a line
  static readonly MAIOR = new TipoRegiaoNotasJuntas('MAIOR', [0, 4, 7], 0xffff0000, 'M', 'M', { longo: () => Strings.tipoAcordeMaiorUI, compacto: () => Strings.tipoAcordeMaiorUICompact })
  // biome-ignore format: a table, one row a line
  static readonly MENOR = new TipoRegiaoNotasJuntas('MENOR', [0, 3, 7], 0xff007eff, 'm', 'm', { longo: () => Strings.tipoAcordeMenorUI, compacto: () => Strings.tipoAcordeMenorUICompact })
  // biome-ignore format: a table, one row a line
  static readonly SETIMA = new TipoRegiaoNotasJuntas('SETIMA', [0, 4, 7, 11], 0xffffd100, '7', '7', { longo: () => Strings.tipoAcordeSetimaUI, compacto: () => Strings.tipoAcordeSetimaUICompact })
  // biome-ignore format: a table, one row a line
  static readonly SETIMA_MENOR = new TipoRegiaoNotasJuntas('SETIMA_MENOR', [0, 4, 7, 10], 0xffab8400, '7m', 'k', { longo: () => Strings.tipoAcordeSetimaMenorUI, compacto: () => Strings.tipoAcordeSetimaMenorUICompact })
  // biome-ignore format: a table, one row a line
  static readonly SUSPENDED_2 = new TipoRegiaoNotasJuntas('SUSPENDED_2', [0, 2, 7], 0xffd100ff, 'sus2', '2', { longo: () => Strings.tipoAcordeSuspended2, compacto: () => Strings.tipoAcordeSuspended2Compact })
  // biome-ignore format: a table, one row a line
  static readonly SUSPENDED_4 = new TipoRegiaoNotasJuntas('SUSPENDED_4', [0, 5, 7], 0xff710086, 'sus4', '4', { longo: () => Strings.tipoAcordeSuspended4, compacto: () => Strings.tipoAcordeSuspended4Compact })
  // biome-ignore format: a table, one row a line
  static readonly DIMINISHED = new TipoRegiaoNotasJuntas('DIMINISHED', [0, 3, 6], 0xff61ff00, 'dim', 'd', { longo: () => Strings.tipoAcordeDiminished, compacto: () => Strings.tipoAcordeDiminishedCompact })
  // biome-ignore format: a table, one row a line
  static readonly AUGMENTED = new TipoRegiaoNotasJuntas('AUGMENTED', [0, 4, 8], 0xffff8900, 'aug', 'a', { longo: () => Strings.tipoAcordeAugmented, compacto: () => Strings.tipoAcordeAugmentedCompact })
  // biome-ignore format: a table, one row a line
  static readonly MENOR_SETIMA_MENOR = new TipoRegiaoNotasJuntas('MENOR_SETIMA_MENOR', [0, 3, 7, 10], 0xff8a6b00, 'm7', 'l', { longo: () => Strings.tipoAcordeMenorSetimaMenor, compacto: () => '7m' })
  // biome-ignore format: a table, one row a line
  static readonly TERCA = new TipoRegiaoNotasJuntas('TERCA', [4], 0xffff0000, '(3)', 'x', { longo: () => Strings.tipoIntervaloTercaModoDueto, compacto: () => Strings.tipoIntervaloTercaModoDueto })
  // biome-ignore format: a table, one row a line
  static readonly QUINTA = new TipoRegiaoNotasJuntas('QUINTA', [7], 0xff007eff, '(5)', 'y', { longo: () => Strings.tipoIntervaloQuintaModoDueto, compacto: () => Strings.tipoIntervaloQuintaModoDueto })
  // biome-ignore format: a table, one row a line
  static readonly SEXTA = new TipoRegiaoNotasJuntas('SEXTA', [9], 0xffffd100, '(6)', 'z', { longo: () => Strings.tipoIntervaloSextaModoDueto, compacto: () => Strings.tipoIntervaloSextaModoDueto })

  static readonly values: readonly TipoRegiaoNotasJuntas[] = [
    TipoRegiaoNotasJuntas.NOTA,
    TipoRegiaoNotasJuntas.MAIOR,
    TipoRegiaoNotasJuntas.MENOR,
    TipoRegiaoNotasJuntas.SETIMA,
    TipoRegiaoNotasJuntas.SETIMA_MENOR,
    TipoRegiaoNotasJuntas.SUSPENDED_2,
    TipoRegiaoNotasJuntas.SUSPENDED_4,
    TipoRegiaoNotasJuntas.DIMINISHED,
    TipoRegiaoNotasJuntas.AUGMENTED,
    TipoRegiaoNotasJuntas.MENOR_SETIMA_MENOR,
    TipoRegiaoNotasJuntas.TERCA,
    TipoRegiaoNotasJuntas.QUINTA,
    TipoRegiaoNotasJuntas.SEXTA,
  ]

  static getByCompactId(texto: string): TipoRegiaoNotasJuntas | null {
    return TipoRegiaoNotasJuntas.values.find(t => t.compactId === texto) ?? null
  }

  toUIString({ isCompact = true }: { isCompact?: boolean } = {}): string {
    return isCompact ? this.nomes.compacto() : this.nomes.longo()
  }

  /** The chord's notes in an inversion: 0 and 1 give the root position, 2 the first inversion. */
  getIntervalosComShift(contagem: number): readonly number[] {
    const n = this.intervalos.length
    if (n === 2 || contagem === 0) return this.intervalos
    const ultimo = n + contagem - 1
    return Array.from({ length: n }, (_, i) => {
      const passo = ultimo - n + i
      return (this.intervalos[passo % n] ?? 0) + 12 * Math.floor(passo / n)
    })
  }

  toString(): string {
    return `TipoRegiaoNotasJuntas.${this.name}`
  }
}
