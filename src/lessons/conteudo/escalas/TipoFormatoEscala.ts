import { Strings } from '../../../texts/Strings'
import { TextoEstilizadoHolder } from '../../../ui/TextoEstilizadoHolder'

const TAM_FONTE_ADENDO = 10

interface Atributos {
  /** The second note of a pair lies so many scale steps away … */
  readonly graus: number
  /** … or so many semitones. */
  readonly semitons?: number
  /** A scale of twelve semitones has steps of its own. */
  readonly semitonsCromatica: number
  readonly isPrincipal: boolean
  readonly titulo: () => string
  readonly adendo?: () => string
}

/** How a scale is played: note by note, or in pairs a third or a sixth apart. */
export class TipoFormatoEscala {
  private constructor(
    readonly name: string,
    readonly atributos: Atributos,
  ) {}

  static readonly SENCILLA = new TipoFormatoEscala('SENCILLA', {
    graus: 0,
    semitonsCromatica: 0,
    isPrincipal: true,
    titulo: () => Strings.tipoFormatoEscalaSencilla,
  })
  static readonly TERCA_MAIOR_ASCENDENTE = new TipoFormatoEscala('TERCA_MAIOR_ASCENDENTE', {
    graus: 2,
    semitonsCromatica: 4,
    isPrincipal: true,
    titulo: () => Strings.tipoFormatoEscalaTercas,
  })
  static readonly SEXTA_MENOR_3INV = new TipoFormatoEscala('SEXTA_MENOR_3INV', {
    graus: -5,
    semitonsCromatica: 8,
    isPrincipal: true,
    titulo: () => Strings.tipoFormatoEscalaSextas,
  })
  static readonly TERCA_MENOR_ASCENDENTE = new TipoFormatoEscala('TERCA_MENOR_ASCENDENTE', {
    graus: 2,
    semitons: 3,
    semitonsCromatica: 3,
    isPrincipal: false,
    titulo: () => Strings.tipoFormatoEscalaTercas,
    adendo: () => Strings.tipoFormatoEscalaAdendoMenorAcendente,
  })
  static readonly SEXTA_MAIOR_ASCENDENTE = new TipoFormatoEscala('SEXTA_MAIOR_ASCENDENTE', {
    graus: 5,
    semitonsCromatica: -9,
    isPrincipal: false,
    titulo: () => Strings.tipoFormatoEscalaSextas,
    adendo: () => Strings.tipoFormatoEscalaAdendoMaiorAcendente,
  })

  static readonly values: readonly TipoFormatoEscala[] = [
    TipoFormatoEscala.SENCILLA,
    TipoFormatoEscala.TERCA_MAIOR_ASCENDENTE,
    TipoFormatoEscala.SEXTA_MENOR_3INV,
    TipoFormatoEscala.TERCA_MENOR_ASCENDENTE,
    TipoFormatoEscala.SEXTA_MAIOR_ASCENDENTE,
  ]

  /** The formats as a menu lists them; a text is a heading. */
  static getValuesSortedByFlavor(): (TipoFormatoEscala | string)[] {
    const { values } = TipoFormatoEscala
    return [...values.filter(f => f.isPrincipalByFlavor), Strings.labelOutros.toUpperCase(), ...values.filter(f => !f.isPrincipalByFlavor)]
  }

  get isDueto(): boolean {
    return this !== TipoFormatoEscala.SENCILLA
  }
  get isSexta(): boolean {
    return Math.abs(this.atributos.graus) === 5
  }
  get isPrincipalByFlavor(): boolean {
    return this.atributos.isPrincipal
  }

  /** The dots of the menu icon stand so far apart; null is a single dot. */
  get distanciaBolinhas(): number | null {
    if (!this.isDueto) return null
    return this.isSexta ? 8 : 4
  }

  getNomeUIMenuLateral(): TextoEstilizadoHolder[] {
    const { titulo, adendo } = this.atributos
    const linhas = [new TextoEstilizadoHolder(titulo().toUpperCase())]
    if (adendo) linhas.push(new TextoEstilizadoHolder(`\n(${adendo()})`, { fontSize: TAM_FONTE_ADENDO }))
    return linhas
  }

  toString(): string {
    return `TipoFormatoEscala.${this.name}`
  }
}
