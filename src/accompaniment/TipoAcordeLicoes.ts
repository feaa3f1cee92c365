import { TipoRegiaoNotasJuntas } from '../keyboard/TipoRegiaoNotasJuntas'

/** The nine kinds of chord that a chord key and a chord lesson know. Stored by member name. */
export class TipoAcordeLicoes {
  private constructor(
    readonly name: string,
    /** The same kind among the keyboard's chord bands: its intervals, label and short id. */
    readonly regiao: TipoRegiaoNotasJuntas,
  ) {}

  static readonly MAIOR = new TipoAcordeLicoes('MAIOR', TipoRegiaoNotasJuntas.MAIOR)
  static readonly MENOR = new TipoAcordeLicoes('MENOR', TipoRegiaoNotasJuntas.MENOR)
  static readonly MAIOR_COM_SETIMA_MAIOR = new TipoAcordeLicoes('MAIOR_COM_SETIMA_MAIOR', TipoRegiaoNotasJuntas.SETIMA)
  static readonly DIMINUTO = new TipoAcordeLicoes('DIMINUTO', TipoRegiaoNotasJuntas.DIMINISHED)
  static readonly AUMENTADO = new TipoAcordeLicoes('AUMENTADO', TipoRegiaoNotasJuntas.AUGMENTED)
  static readonly SUS2 = new TipoAcordeLicoes('SUS2', TipoRegiaoNotasJuntas.SUSPENDED_2)
  static readonly SUS4 = new TipoAcordeLicoes('SUS4', TipoRegiaoNotasJuntas.SUSPENDED_4)
  static readonly MAIOR_COM_SETIMA_MENOR = new TipoAcordeLicoes('MAIOR_COM_SETIMA_MENOR', TipoRegiaoNotasJuntas.SETIMA_MENOR)
  static readonly MENOR_COM_SETIMA_MENOR = new TipoAcordeLicoes('MENOR_COM_SETIMA_MENOR', TipoRegiaoNotasJuntas.MENOR_SETIMA_MENOR)

  static readonly values: readonly TipoAcordeLicoes[] = [
    TipoAcordeLicoes.MAIOR,
    TipoAcordeLicoes.MENOR,
    TipoAcordeLicoes.MAIOR_COM_SETIMA_MAIOR,
    TipoAcordeLicoes.DIMINUTO,
    TipoAcordeLicoes.AUMENTADO,
    TipoAcordeLicoes.SUS2,
    TipoAcordeLicoes.SUS4,
    TipoAcordeLicoes.MAIOR_COM_SETIMA_MENOR,
    TipoAcordeLicoes.MENOR_COM_SETIMA_MENOR,
  ]

  /** Bands that are no chord count as major. */
  static fromTipoRegiaoNotasEquiv(regiao: TipoRegiaoNotasJuntas): TipoAcordeLicoes {
    return TipoAcordeLicoes.values.find(t => t.regiao === regiao) ?? TipoAcordeLicoes.MAIOR
  }

  get getSuffixAcorde(): string {
    return this.regiao.labelCurta
  }

  toString(): string {
    return `TipoAcordeLicoes.${this.name}`
  }
}
