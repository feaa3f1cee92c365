import type { ObjetoJson } from './colecoes'
import { lerMapNomes, type MapNomes, mapNomesToJson } from './mapNomes'
import { ResourceManager } from './ResourceManager'
import type { Cor, Milissegundos } from './unidades'

export type EstadoDownload = 'running' | 'paused' | 'success' | 'canceled' | 'error'

/** What a download says of itself: its state (none when it never began), how far it is, whether all is unpacked, and the files. */
export type DownloadCallback = (
  snapshot: { readonly state: EstadoDownload } | null,
  progress: number,
  isFinalizado: boolean,
  arquivos: readonly string[] | null,
) => void

export type OnComplete = (sucesso: boolean, arquivos: readonly string[] | null) => void
export type OnProgress = (fracao: number) => void

export interface CamposModel {
  id: string
  mapNomes: MapNomes
  corRepresentativa?: Cor | null
  idThumb?: string | null
  date: Milissegundos
  numDownloads: number
}

/** One item of a catalogue: an instrument, a sound bank, a loop or a style. */
export abstract class ModelFirestore {
  id: string
  mapNomes: MapNomes
  corRepresentativa: Cor | null
  idThumb: string | null
  /** When it was published; newer items carry a badge. */
  date: Milissegundos
  numDownloads: number

  constructor({ id, mapNomes, corRepresentativa = null, idThumb = null, date, numDownloads }: CamposModel) {
    this.id = id
    this.mapNomes = mapNomes
    this.corRepresentativa = corRepresentativa
    this.idThumb = idThumb
    this.date = date
    this.numDownloads = numDownloads
  }

  /** Fetches the item's content. Answers the task's id, or null when there is nothing to fetch. */
  abstract baixar(onComplete: OnComplete, onProgress: OnProgress): Promise<string | null>

  /** Whether the item's files are all on the device. */
  abstract checarIntegridadeDisco(): Promise<boolean>

  /** Names the item's download, so that it can be cancelled. Unique among all kinds of items. */
  getIdTaskDownload(): string {
    return this.id
  }

  toFirestore(): Record<string, unknown> {
    return {
      id: this.id,
      mapNomes: mapNomesToJson(this.mapNomes),
      numDownloads: this.numDownloads,
      ...(this.corRepresentativa !== null && { corRepresentativa: this.corRepresentativa }),
      ...(this.idThumb !== null && { idThumb: this.idThumb }),
      date: this.date,
    }
  }

  getNomeUI(): string {
    return this.mapNomes.get(ResourceManager.userLang) ?? this.mapNomes.get('EN') ?? '________'
  }

  /** The fields that every kind has. `idThumb` is read by the kinds that show one. */
  static lerCampos(json: ObjetoJson): CamposModel {
    return {
      id: ModelFirestore.parseId(json),
      mapNomes: ModelFirestore.parseMapNomes(json),
      corRepresentativa: ModelFirestore.parseCorRepresentativa(json),
      date: ModelFirestore.parseDate(json),
      numDownloads: ModelFirestore.parseNumDownloads(json),
    }
  }

  static parseId(json: ObjetoJson): string {
    return exigirTexto(json, 'id')
  }

  static parseMapNomes(json: ObjetoJson): MapNomes {
    return lerMapNomes(json.mapNomes)
  }

  static parseCorRepresentativa(json: ObjetoJson): Cor | null {
    return json.corRepresentativa === undefined || json.corRepresentativa === null ? null : exigirInteiro(json, 'corRepresentativa') >>> 0
  }

  static parseIdThumb(json: ObjetoJson): string | null {
    return json.idThumb === undefined || json.idThumb === null ? null : exigirTexto(json, 'idThumb')
  }

  static parseDate(json: ObjetoJson): Milissegundos {
    return exigirInteiro(json, 'date')
  }

  static parseNumDownloads(json: ObjetoJson): number {
    return exigirInteiro(json, 'numDownloads')
  }

  /** Turns a download's reports into one end and a progress. */
  static getDefaultDownloadCallback(onComplete: OnComplete, onProgress: OnProgress): DownloadCallback {
    return (snapshot, progress, isFinalizado, arquivos) => {
      onProgress(progress)
      if (!snapshot || snapshot.state === 'error' || snapshot.state === 'canceled') onComplete(false, arquivos)
      else if (snapshot.state === 'success' && isFinalizado) onComplete(true, arquivos)
    }
  }
}

export function exigirTexto(json: ObjetoJson, chave: string): string {
  const valor = json[chave]
  if (typeof valor !== 'string') throw new TypeError(`"${chave}" must be a text`)
  return valor
}

export function exigirInteiro(json: ObjetoJson, chave: string): number {
  const valor = json[chave]
  if (!Number.isInteger(valor)) throw new TypeError(`"${chave}" must be a whole number`)
  return valor as number
}
