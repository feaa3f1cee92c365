import type { Microssegundos } from '../foundation/unidades'
import { converterAntigoTipoLoopRitmoToId } from './loopsAntigos'

/**
 * Everything that a recording can hold, one row a kind: its own fields and how each is stored.
 * An event keeps its fields under their names; a key in quotes says that the file calls it otherwise.
 */
const NOTA = {
  /** Ties a press to its release: track, key, press. */
  noteValue: campo(texto),
  /** What played it: 1 a finger, 2 a style, 4 a lesson or a song, 6 a MIDI device, 9 the arpeggiator. */
  origem: campo(inteiro, { padrao: 4 }),
  isTecladoSecundario: opcional(logico, 'tecSec'),
}
const NOTE_ON = { ...NOTA, volume: campo(numero), pan: campo(numero), numDedo: opcional(inteiro) }

const TIPOS = {
  NoteOn: NOTE_ON,
  NoteOnBaixoInicioAcordeAutoSeq: { ...NOTE_ON, idxAcorde: campo(inteiro) },
  NoteOff: { ...NOTA, volumeNoteOn: campo(numeroOuNada) },
  FimDeFaixa: {},
  EventoFole: NOTA,
  MetronomoOn: { te: campo(texto), bpm: campo(numero), tempo: campo(inteiro), subdivisao: campo(inteiro), volume: campo(numero) },
  MetronomoOff: {},
  /** `tipoTempo` is 0 for a bar's first click, 1 for another beat's, 2 between beats. */
  MetronomoTick: { tipoTempo: campo(inteiro), te: campo(texto) },
  LoopOn: { id: campo(texto), bpm: campo(numero), volume: campo(numero), iniciarComVirada: opcional(inteiro) },
  LoopOff: {},
  LoopFill: { numero: campo(inteiro) },
  LoopSeek: { tsInUs: campo(inteiro) },
  AutoSeqOn: {
    arquivoSequenciaAcordes: campo(mapa),
    idxInicialAcordes: campo(inteiro),
    id: campo(texto),
    bpm: campo(numero),
  },
  AutoSeqOff: {},
  TremoloFoleOn: { duracaoCicloMs: campo(inteiro), porcValeTremolo: campo(numero), customTInicial: campo(numero) },
  TremoloFoleOff: {},
  TremoloFoleSetFrequencia: { duracaoCicloMs: campo(inteiro) },
  EventoUIChange: { mapMudancas: campo(mapa) },
} satisfies Record<string, Record<string, Campo<unknown>>>

export type TipoEvento = keyof typeof TIPOS

type Valor<C> = C extends Campo<infer T> ? T : never
type Campos<K extends TipoEvento> = {
  -readonly [F in keyof (typeof TIPOS)[K] as (typeof TIPOS)[K][F] extends Opcional<unknown> ? never : F]: Valor<(typeof TIPOS)[K][F]>
} & {
  -readonly [F in keyof (typeof TIPOS)[K] as (typeof TIPOS)[K][F] extends Opcional<unknown> ? F : never]?: Valor<(typeof TIPOS)[K][F]>
}

/** An event of one kind. Its time counts from the start of the recording. */
export type EventoDe<K extends TipoEvento> = { readonly tipo: K; timestamp: Microssegundos; trackId: number } & Campos<K>

export type Evento = { [K in TipoEvento]: EventoDe<K> }[TipoEvento]
export type NoteOn = EventoDe<'NoteOn'> | EventoDe<'NoteOnBaixoInicioAcordeAutoSeq'>
export type NoteOff = EventoDe<'NoteOff'>

export const isNoteOn = (e: Evento): e is NoteOn => e.tipo === 'NoteOn' || e.tipo === 'NoteOnBaixoInicioAcordeAutoSeq'
export const isNota = (e: Evento): e is NoteOn | NoteOff => e.tipo === 'NoteOff' || isNoteOn(e)

/** Reads an event of a file. A kind that nobody knows gives null; one that is known but damaged is an error. */
export function eventoFromJson(json: unknown): Evento | null {
  const dados = mapa(json)
  if (typeof dados.tipo !== 'string' || !Object.hasOwn(TIPOS, dados.tipo)) return null
  // Early recordings call their loops otherwise.
  if (typeof dados.tipoLoopRitmo === 'string') dados.id = converterAntigoTipoLoopRitmoToId(dados.tipoLoopRitmo)
  const evento: Record<string, unknown> = { tipo: dados.tipo, timestamp: inteiro(dados.timestamp), trackId: inteiro(dados.trackId) }
  for (const [nome, { chave = nome, ler, isOpcional, padrao }] of Object.entries<Campo<unknown>>(TIPOS[dados.tipo as TipoEvento])) {
    const valor = dados[chave]
    if (isOpcional && (valor === undefined || valor === null)) continue
    evento[nome] = valor === undefined && padrao !== undefined ? padrao : ler(valor)
  }
  return evento as Evento
}

export function eventoToJson(evento: Evento): Record<string, unknown> {
  const valores = evento as unknown as Record<string, unknown>
  const json: Record<string, unknown> = { tipo: evento.tipo, timestamp: evento.timestamp, trackId: evento.trackId }
  for (const [nome, { chave = nome, isOpcional }] of Object.entries<Campo<unknown>>(TIPOS[evento.tipo])) {
    const valor = valores[nome]
    if (!isOpcional || (valor !== undefined && valor !== null)) json[chave] = valor ?? null
  }
  return json
}

interface Campo<T> {
  readonly ler: (valor: unknown) => T
  readonly chave?: string
  /** Stands for a key that the file lacks. */
  readonly padrao?: T
  readonly isOpcional?: boolean
}
interface Opcional<T> extends Campo<T> {
  readonly isOpcional: true
}

function campo<T>(ler: (valor: unknown) => T, { padrao }: { padrao?: T } = {}): Campo<T> {
  return { ler, padrao }
}

/** Absent from the file unless it is set. */
function opcional<T>(ler: (valor: unknown) => T, chave?: string): Opcional<T | null> {
  return { ler, chave, isOpcional: true }
}

function exigir<T>(isValido: boolean, valor: unknown, oQue: string): T {
  if (!isValido) throw new TypeError(`An event of the recording has ${JSON.stringify(valor)} where ${oQue} belongs`)
  return valor as T
}
function texto(valor: unknown): string {
  return exigir(typeof valor === 'string', valor, 'a text')
}
function inteiro(valor: unknown): number {
  return exigir(Number.isSafeInteger(valor), valor, 'a whole number')
}
function numero(valor: unknown): number {
  return exigir(typeof valor === 'number' && Number.isFinite(valor), valor, 'a number')
}
function numeroOuNada(valor: unknown): number | null {
  return valor === undefined || valor === null ? null : numero(valor)
}
function logico(valor: unknown): boolean {
  return exigir(typeof valor === 'boolean', valor, 'a truth value')
}
function mapa(valor: unknown): Record<string, unknown> {
  return exigir(typeof valor === 'object' && valor !== null && !Array.isArray(valor), valor, 'an object')
}
