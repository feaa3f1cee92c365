/*
 * Turns parsed JSON into checked, read-only presets and back into plain objects. The list reader
 * passes each entry to the entry reader, so a single unknown region or non-finite number rejects
 * the whole document. Writing checks nothing.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import { exigirTexto } from '../foundation/ModelFirestore'
import { REGIOES_REGISTRO, type RegiaoRegistro } from './RegiaoRegistro'

/** What one region plays in a preset. */
export class PresetInstrumento {
  constructor(
    readonly regiao: RegiaoRegistro,
    readonly idBancoSom: string,
    readonly volume: number,
    /** −1 is left, 1 is right. */
    readonly pan: number,
  ) {}

  static fromJson(json: ObjetoJson): PresetInstrumento {
    const nome = exigirTexto(json, 'regiao')
    // Searching the known names gives `regiao` its narrow type without a cast.
    const regiao = REGIOES_REGISTRO.find(r => r === nome)
    if (!regiao) throw new RangeError(`There is no region "${nome}"`)
    return new PresetInstrumento(regiao, exigirTexto(json, 'idBancoSom'), exigirNumero(json, 'volume'), exigirNumero(json, 'pan'))
  }

  toJson(): Record<string, unknown> {
    const { regiao, idBancoSom, volume, pan } = this
    return { regiao, idBancoSom, volume, pan }
  }

  toString(): string {
    const { regiao, idBancoSom, volume, pan } = this
    return `PresetInstrumento{regiao: ${regiao}, idBancoSom: ${idBancoSom}, volume: ${volume}, pan: ${pan}}`
  }
}

/** The instruments of every region, as the player saved them together. At most one entry a region. */
export class ArquivoPresetInstrumento {
  constructor(readonly lPresets: readonly PresetInstrumento[]) {}

  /** Fails for a document that isn't a preset. */
  static fromJson(json: unknown): ArquivoPresetInstrumento {
    const lista = (json as ObjetoJson | null)?.lPresets
    if (!Array.isArray(lista)) throw new TypeError('"lPresets" must be a list')
    // For a repeated region the last entry wins but keeps the first one's place: A at volume 0.5,
    // B, A at 0.9 become A at 0.9, B. An empty list is accepted.
    const porRegiao = new Map(lista.map(PresetInstrumento.fromJson).map(p => [p.regiao, p]))
    return new ArquivoPresetInstrumento([...porRegiao.values()])
  }

  toJson(): Record<string, unknown> {
    return { lPresets: this.lPresets.map(p => p.toJson()) }
  }

  toString(): string {
    return JSON.stringify(this.toJson())
  }
}

/**
 * A number written as text is refused, not converted, and so are NaN and the infinities.
 */
function exigirNumero(json: ObjetoJson, chave: string): number {
  const valor = json[chave]
  if (typeof valor !== 'number' || !Number.isFinite(valor)) throw new TypeError(`"${chave}" must be a number`)
  return valor
}
