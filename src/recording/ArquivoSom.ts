import type { Microssegundos } from '../foundation/unidades'
import { type Evento, type EventoDe, eventoFromJson, eventoToJson } from './eventos'
import { HeaderGravacao } from './HeaderGravacao'

/** Track ids that every recording of the instrument has. Those from 100 on come from MIDI files, one a channel. */
export const FAIXAS = { teclado: 0, baixos: 1, controle: 2, metronomo: 4, loop: 5, autoSeq: 6, tela: 7, tremolo: 8 } as const
const FAIXAS_AUDIO: ReadonlySet<number> = new Set([0, 1, 2, 3, 4, 5, 6, 8])
const PRIMEIRA_FAIXA_MIDI = 100

export interface Track {
  readonly trackId: number
  eventos: Evento[]
}

/** A recorded performance: a header, and tracks of timed events. */
export class ArquivoSom {
  constructor(
    readonly header: HeaderGravacao,
    public tracks: readonly Track[] = [],
  ) {}

  static instanciarEmpty(nome: string): ArquivoSom {
    return new ArquivoSom(
      new HeaderGravacao(nome),
      [0, 1, 2, 4, 5, 6, 8].map(trackId => ({ trackId, eventos: [] })),
    )
  }

  /** Fails when the document is no recording. Events of kinds that this version doesn't know are left out. */
  static fromJson(json: unknown): ArquivoSom {
    const { header, tracks } = (json ?? {}) as Record<string, unknown>
    if (!Array.isArray(tracks)) throw new TypeError('The recording has no tracks')
    return new ArquivoSom(HeaderGravacao.fromJson(header), tracks.map(lerTrack))
  }

  toJson(): Record<string, unknown> {
    return {
      header: this.header.toJson(),
      tracks: this.tracks.map(({ trackId, eventos }) => ({ trackId, eventos: eventos.map(eventoToJson) })),
    }
  }

  /** Takes the place of a track with the same id, at the end. */
  inserirTrack(track: Track): void {
    this.tracks = [...this.tracks.filter(t => t.trackId !== track.trackId), track]
  }

  getTrackById(trackId: number): Track | null {
    return this.tracks.find(t => t.trackId === trackId) ?? null
  }

  getEventoFimDeFaixa(): EventoDe<'FimDeFaixa'> | null {
    const ultimo = this.getTrackById(FAIXAS.controle)?.eventos.at(-1)
    return ultimo?.tipo === 'FimDeFaixa' ? ultimo : null
  }

  addEventoFimDeFaixa(timestamp: Microssegundos): void {
    this.getTrackById(FAIXAS.controle)?.eventos.push({ tipo: 'FimDeFaixa', timestamp, trackId: FAIXAS.controle })
  }

  /** −1 for one that doesn't say where it ends. */
  getDuracaoUs(): Microssegundos {
    return this.getEventoFimDeFaixa()?.timestamp ?? -1
  }

  /**
   * The events of several tracks in the order of their times. What is simultaneous keeps its order, and the end comes last.
   * Tracks of MIDI files are always among them.
   */
  getTodosEventosOrdenados({
    filtrarTrackIds = [],
    filtrarTrackIdsAudio = false,
  }: {
    filtrarTrackIds?: readonly number[]
    /** Every track that can be heard. */
    filtrarTrackIdsAudio?: boolean
  } = {}): Evento[] {
    const isEscolhida = (id: number) =>
      id >= PRIMEIRA_FAIXA_MIDI || (filtrarTrackIdsAudio ? FAIXAS_AUDIO.has(id) : filtrarTrackIds.includes(id))
    return this.tracks
      .filter(({ trackId }) => isEscolhida(trackId))
      .flatMap(({ eventos }) => eventos)
      .sort((a, b) => a.timestamp - b.timestamp || Number(a.tipo === 'FimDeFaixa') - Number(b.tipo === 'FimDeFaixa'))
  }
}

function lerTrack(json: unknown): Track {
  const { trackId, eventos } = (json ?? {}) as Record<string, unknown>
  if (!Number.isSafeInteger(trackId) || !Array.isArray(eventos)) throw new TypeError('A track of the recording is damaged')
  return { trackId: trackId as number, eventos: eventos.flatMap(e => eventoFromJson(e) ?? []) }
}
