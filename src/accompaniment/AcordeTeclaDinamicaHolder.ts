import type { ObjetoJson } from '../foundation/colecoes'
import { exigirTexto } from '../foundation/ModelFirestore'
import { CLASSES_DE_ALTURA, NotaUtil } from '../keyboard/NotaUtil'
import { TipoRegiaoNotasJuntas } from '../keyboard/TipoRegiaoNotasJuntas'
import { TipoAcordeLicoes } from './TipoAcordeLicoes'

let ultimoId = 0

/** The chord of one chord key. The row owns it, and the editor changes it in place. */
export class AcordeTeclaDinamicaHolder {
  /** Tells two keys with the same chord apart, for as long as they live. */
  readonly id = ++ultimoId

  constructor(
    /** Root, as a sharp name. */
    public notaTonalidade: string,
    public tipoAcorde: TipoAcordeLicoes,
    /** The root is shown by its flat name. */
    public usarBemol = false,
  ) {}

  get getNotaCanonicaNotacaoSetada(): string {
    return this.usarBemol ? NotaUtil.getNotaIdFormatoBemolBySus(this.notaTonalidade) : this.notaTonalidade
  }

  toUIString({ usarCaracteresEspeciaisFlatSharp = false }: { usarCaracteresEspeciaisFlatSharp?: boolean } = {}): string {
    const nota = this.getNotaCanonicaNotacaoSetada
    const raiz = usarCaracteresEspeciaisFlatSharp ? nota.replace(/b$/, '♭').replace(/#$/, '♯') : nota
    return this.tipoAcorde === TipoAcordeLicoes.MAIOR ? raiz : raiz + this.tipoAcorde.getSuffixAcorde
  }

  toJson(): Record<string, unknown> {
    return { n: this.notaTonalidade, t: this.tipoAcorde.name, b: this.usarBemol }
  }

  /** Fails for anything that isn't a chord. A root under its flat name is taken for the sharp one that looks flat. */
  static fromJson(json: ObjetoJson): AcordeTeclaDinamicaHolder {
    const nota = exigirTexto(json, 'n')
    const nomeTipo = exigirTexto(json, 't')
    const tipo = TipoAcordeLicoes.values.find(t => t.name === nomeTipo)
    if (!Object.hasOwn(CLASSES_DE_ALTURA, nota)) throw new RangeError(`There is no root "${nota}"`)
    if (!tipo) throw new RangeError(`There is no chord kind "${nomeTipo}"`)
    if (typeof json.b !== 'boolean') throw new TypeError('"b" must be true or false')
    const raiz = NotaUtil.NOMES_SUSTENIDOS[CLASSES_DE_ALTURA[nota] ?? 0] ?? 'C'
    return new AcordeTeclaDinamicaHolder(raiz, tipo, json.b || NotaUtil.isBemol(nota))
  }

  /** As it stands in a file name: "Bb=M". */
  toCompactString(): string {
    return `${this.getNotaCanonicaNotacaoSetada}=${this.tipoAcorde.regiao.compactId}`
  }

  /** A chord to be listed, with its root as it is written; null when the text isn't one. */
  static fromCompactString(texto: string): AcordeTeclaDinamicaHolder | null {
    const [nota = '', id = '', ...resto] = texto.split('=')
    const regiao = TipoRegiaoNotasJuntas.getByCompactId(id)
    if (!regiao || resto.length > 0 || !Object.hasOwn(CLASSES_DE_ALTURA, nota)) return null
    return new AcordeTeclaDinamicaHolder(nota, TipoAcordeLicoes.fromTipoRegiaoNotasEquiv(regiao))
  }

  toString(): string {
    return `AcordeTeclaDinamicaHolder{notaTonalidade: ${this.notaTonalidade}, tipoAcorde: ${this.tipoAcorde}}`
  }
}
