import type { ObjetoJson } from './colecoes'
import { exigirInteiro, exigirTexto, type ModelFirestore } from './ModelFirestore'

export type TipoModelFirestore = 'Sanfona' | 'BancoSom' | 'LoopRitmo' | 'EstiloAutoBass'

type LeitorModel = (json: ObjetoJson) => ModelFirestore

const leitores = new Map<string, LeitorModel>()

/** A catalogue: its items by id, in their order. One item that makes no sense makes the whole document unreadable. */
export class BancoModelFirestore {
  constructor(
    readonly tipoModelFirestore: string,
    readonly versao: number,
    readonly mapObjetos: ReadonlyMap<string, ModelFirestore>,
  ) {}

  /** The rooms that own a kind of item say how it is read. Items of an unknown kind are left out. */
  static registrarLeitor(tipo: TipoModelFirestore, leitor: LeitorModel): void {
    leitores.set(tipo, leitor)
  }

  static fromJson(json: ObjetoJson): BancoModelFirestore {
    const tipo = exigirTexto(json, 'tipoModelFirestore')
    const versao = json.versao === undefined || json.versao === null ? 1 : exigirInteiro(json, 'versao')
    const { mapObjetos } = json
    if (typeof mapObjetos !== 'object' || mapObjetos === null) throw new TypeError('A catalogue needs its items')
    const ler = leitores.get(tipo)
    const itens = ler ? Object.entries(mapObjetos).map(([id, item]) => [id, ler(item as ObjetoJson)] as const) : []
    return new BancoModelFirestore(tipo, versao, new Map(itens))
  }

  static decodeBancoModelFromJson(texto: string): BancoModelFirestore {
    const json: unknown = JSON.parse(texto)
    if (typeof json !== 'object' || json === null) throw new TypeError('A catalogue must be an object')
    return BancoModelFirestore.fromJson(json as ObjetoJson)
  }

  toFirestore(): Record<string, unknown> {
    return {
      versao: this.versao,
      tipoModelFirestore: this.tipoModelFirestore,
      mapObjetos: Object.fromEntries([...this.mapObjetos].map(([id, item]) => [id, item.toFirestore()])),
    }
  }

  toJson(): Record<string, unknown> {
    return this.toFirestore()
  }

  toString(): string {
    return `BancoModelFirestore{tipoModelFirestore: ${this.tipoModelFirestore}, versao: ${this.versao}, mapObjetos.lenght: ${this.mapObjetos.size}}`
  }
}
