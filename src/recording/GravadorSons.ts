/*
 * Collects played events in one list per track and turns them into an ArquivoSom when the
 * recording ends. iniciarGravacao must come first, as it creates the tracks; the gravarEvento
 * methods all go through gravar, which stamps an event with microseconds since inicio and drops it
 * if its track doesn't exist. encerrarGravacao closes what is still open through those same
 * methods, so it empties the tracks last of all.
 */
import { signal } from '@preact/signals'
import type { Relogio } from '../foundation/relogio'
import type { Microssegundos } from '../foundation/unidades'
import type { GravadorNotas } from '../sound/ServicosSom'
import { ArquivoSom, FAIXAS, type Track } from './ArquivoSom'
import { corrigirErrosAninhamentoArquivoSom } from './corrigirAninhamentos'
import { type Evento, type EventoDe, isNota, isNoteOn } from './eventos'
import { HeaderGravacao } from './HeaderGravacao'

export type EstadoGravador = 'PARADO' | 'GRAVANDO'

/**
 * An event for a track that isn't listed here is dropped by gravar without an error.
 */
const FAIXAS_GRAVADAS = [FAIXAS.teclado, FAIXAS.baixos, FAIXAS.controle, FAIXAS.metronomo, FAIXAS.loop, FAIXAS.autoSeq, FAIXAS.tremolo]

interface OpcoesNota {
  isTecladoSecundario?: boolean | null
  /**
   * Counts from the start of the recording. Null or undefined means now, while 0 is a real time.
   */
  tsUsCustomizado?: Microssegundos | null
}

/** Writes down what is played, as it is played. It runs on the clock of the sound, so that notes and rhythm stay together for as long as it lasts. */
export class GravadorSons implements GravadorNotas {
  readonly vnEstado = signal<EstadoGravador>('PARADO')
  /**
   * Empty while nothing is recorded, and that is what makes gravar ignore events then.
   */
  private faixas = new Map<number, Track>()
  /**
   * A reading of relogio, not a time within the recording.
   */
  private inicio: Microssegundos = 0
  private header = new HeaderGravacao()

  constructor(private readonly relogio: Relogio) {}

  /** Whatever an earlier recording has left is forgotten. */
  iniciarGravacao(dadosHeader: string): void {
    this.header = new HeaderGravacao('', dadosHeader)
    this.faixas = new Map(FAIXAS_GRAVADAS.map(trackId => [trackId, { trackId, eventos: [] }]))
    this.inicio = this.relogio()
    // Set last, so that whoever watches the signal finds tracks and start already in place.
    this.vnEstado.value = 'GRAVANDO'
  }

  /** The recording begins a little later after all: with the first beat of a rhythm. */
  setInicio(inicio: Microssegundos): void {
    // With a start 40_000 later, a note at 10_000 moves to -30_000; negative times are left for
    // the caller to deal with. Events other than notes keep their times.
    const atraso = inicio - this.inicio
    this.inicio = inicio
    for (const { eventos } of this.faixas.values()) for (const e of eventos) if (isNota(e)) e.timestamp -= atraso
  }

  isGravando(): boolean {
    return this.vnEstado.peek() === 'GRAVANDO'
  }

  get tempoDecorrido(): Microssegundos {
    // Negative while the clock hasn't yet reached a start that setInicio has put ahead of it.
    return Math.round(this.relogio() - this.inicio)
  }

  descartarGravacao(): void {
    // Empties the map but not the event lists, so tracks already handed to an ArquivoSom stay
    // whole.
    this.faixas.clear()
    this.vnEstado.value = 'PARADO'
  }

  /** What still sounds ends with the recording. */
  encerrarGravacao(fim: Microssegundos = this.tempoDecorrido): ArquivoSom {
    // A second call in a row also ends here, since the first leaves the state at PARADO.
    if (!this.isGravando()) throw new Error('Nothing is being recorded')
    // One microsecond before the end, so that closing events precede the end mark: 1_999_999 for
    // an end at 2_000_000.
    this.soltarNotas(fim - 1)
    if (this.getUltimo(FAIXAS.loop)?.tipo === 'LoopOn') this.gravarEventoLoopOff(fim - 1)
    // Ticks follow the MetronomoOn in the same track and would otherwise hide that it is still on.
    if (this.getUltimo(FAIXAS.metronomo, e => e.tipo !== 'MetronomoTick')?.tipo === 'MetronomoOn') this.gravarEventoMetronomoOff(fim - 1)
    if (this.getUltimo(FAIXAS.autoSeq)?.tipo === 'AutoSeqOn') this.gravarEventoAutoSeqOff(fim - 1)
    const arquivo = new ArquivoSom(this.header, [...this.faixas.values()])
    arquivo.addEventoFimDeFaixa(fim)
    // Runs after the closing events and the end mark are in, so that it sees the tracks complete.
    corrigirErrosAninhamentoArquivoSom(arquivo)
    this.descartarGravacao()
    return arquivo
  }

  private soltarNotas(fim: Microssegundos): void {
    // Keyed by noteValue: a repeated NoteOn replaces the earlier one, and a key gets a single
    // NoteOff at the end.
    const abertas = new Map<string, Evento>()
    for (const trackId of [FAIXAS.teclado, FAIXAS.baixos])
      for (const e of this.faixas.get(trackId)?.eventos ?? [])
        if (isNoteOn(e)) abertas.set(e.noteValue, e)
        else if (e.tipo === 'NoteOff') abertas.delete(e.noteValue)
    // A note that began after fim ends at its own start rather than before it: with fim 1_999_999
    // and a note at 2_000_000, the NoteOff gets 2_000_000.
    for (const e of abertas.values())
      if (isNota(e))
        this.gravarEventoNoteOff(e.trackId === FAIXAS.teclado, e.noteValue, e.origem, {
          isTecladoSecundario: e.isTecladoSecundario,
          tsUsCustomizado: Math.max(fim, e.timestamp),
        })
  }

  /**
   * Goes by the order of writing, not by timestamp. Undefined when the track is missing or holds
   * nothing that counts.
   */
  private getUltimo(trackId: number, isContado: (e: Evento) => boolean = () => true): Evento | undefined {
    return this.faixas.get(trackId)?.eventos.findLast(isContado)
  }

  /** Adds an event to its track, now or at a time that is known better. Nothing is kept while nothing is recorded. */
  private gravar<E extends Evento>(evento: E, ts: Microssegundos | null = null): E {
    // Changes the event passed in; the 0 that callers put there is just a placeholder. A given
    // time of 0 is kept, because ?? replaces null and undefined alone.
    evento.timestamp = ts ?? this.tempoDecorrido
    this.faixas.get(evento.trackId)?.eventos.push(evento)
    return evento
  }

  // ── Notes ──

  gravarEventoNoteOn(
    isTeclado: boolean,
    noteValue: string,
    origem: number,
    volume: number,
    pan: number,
    { idxAcordeAutoSeq = null, isTecladoSecundario, tsUsCustomizado }: OpcoesNota & { idxAcordeAutoSeq?: number | null } = {},
  ): void {
    const nota = { timestamp: 0, trackId: isTeclado ? FAIXAS.teclado : FAIXAS.baixos, noteValue, origem, isTecladoSecundario, volume, pan }
    // Compared with null because 0 is a valid chord index.
    if (idxAcordeAutoSeq === null) this.gravar({ tipo: 'NoteOn', ...nota }, tsUsCustomizado)
    else this.gravar({ tipo: 'NoteOnBaixoInicioAcordeAutoSeq', ...nota, idxAcorde: idxAcordeAutoSeq }, tsUsCustomizado)
  }

  gravarEventoNoteOff(
    isTeclado: boolean,
    noteValue: string,
    origem: number,
    { isTecladoSecundario, tsUsCustomizado }: OpcoesNota = {},
  ): void {
    const trackId = isTeclado ? FAIXAS.teclado : FAIXAS.baixos
    // Stored even if the key was never pressed; pairing waits until the recording ends.
    this.gravar({ tipo: 'NoteOff', timestamp: 0, trackId, noteValue, origem, isTecladoSecundario, volumeNoteOn: -1 }, tsUsCustomizado)
  }

  // ── Rhythm ──

  gravarEventoLoopOn(id: string, bpm: number, iniciarComVirada: number | null, ts: Microssegundos | null, volume: number): void {
    this.gravar({ tipo: 'LoopOn', timestamp: 0, trackId: FAIXAS.loop, id, bpm, volume, iniciarComVirada }, ts)
  }
  gravarEventoLoopOff(ts: Microssegundos | null = null): void {
    this.gravar({ tipo: 'LoopOff', timestamp: 0, trackId: FAIXAS.loop }, ts)
  }
  gravarEventoLoopFill(): void {
    this.gravar({ tipo: 'LoopFill', timestamp: 0, trackId: FAIXAS.loop, numero: 1 })
  }

  gravarEventoMetronomoOn(
    te: string,
    bpm: number,
    tempo: number,
    subdivisao: number,
    ts: Microssegundos | null,
    volume: number,
  ): EventoDe<'MetronomoOn'> {
    // Returns the very object that was stored, so a later change to it changes the recording too.
    return this.gravar({ tipo: 'MetronomoOn', timestamp: 0, trackId: FAIXAS.metronomo, te, bpm, tempo, subdivisao, volume }, ts)
  }
  gravarEventoMetronomoOff(ts: Microssegundos | null = null): void {
    this.gravar({ tipo: 'MetronomoOff', timestamp: 0, trackId: FAIXAS.metronomo }, ts)
  }
  /**
   * The time is required here and may lie ahead of the clock.
   */
  gravarEventoMetronomoTick(te: string, tipoTempo: number, ts: Microssegundos): void {
    this.gravar({ tipo: 'MetronomoTick', timestamp: 0, trackId: FAIXAS.metronomo, tipoTempo, te }, ts)
  }

  // ── Automatic chords and bellows ──

  gravarEventoAutoSeqOn(
    arquivoSequenciaAcordes: Record<string, unknown>,
    idxInicialAcordes: number,
    id: string,
    bpm: number,
    ts: Microssegundos | null = null,
  ): void {
    // The chord sequence is kept by reference, so it must not be altered while the recording still
    // needs it.
    this.gravar({ tipo: 'AutoSeqOn', timestamp: 0, trackId: FAIXAS.autoSeq, arquivoSequenciaAcordes, idxInicialAcordes, id, bpm }, ts)
  }
  gravarEventoAutoSeqOff(ts: Microssegundos | null = null): void {
    this.gravar({ tipo: 'AutoSeqOff', timestamp: 0, trackId: FAIXAS.autoSeq }, ts)
  }

  gravarEventoTremoloFoleOn(duracaoCicloMs: number): void {
    // The same shape for every start; the cycle length alone varies.
    const forma = { porcValeTremolo: 0.5, customTInicial: 1 }
    this.gravar({ tipo: 'TremoloFoleOn', timestamp: 0, trackId: FAIXAS.tremolo, duracaoCicloMs, ...forma })
  }
  gravarEventoTremoloFoleSetFrequencia(duracaoCicloMs: number): void {
    this.gravar({ tipo: 'TremoloFoleSetFrequencia', timestamp: 0, trackId: FAIXAS.tremolo, duracaoCicloMs })
  }
  gravarEventoTremoloFoleOff(): void {
    this.gravar({ tipo: 'TremoloFoleOff', timestamp: 0, trackId: FAIXAS.tremolo })
  }
}
