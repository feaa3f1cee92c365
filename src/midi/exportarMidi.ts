import { type MidiEvent, writeMidi } from 'midi-file'
import { limitar } from '../foundation/limitar'
import type { Microssegundos } from '../foundation/unidades'
import { type ArquivoSom, FAIXAS } from '../recording/ArquivoSom'
import { isNota } from '../recording/eventos'
import { NoteValue } from '../sound/NoteValue'

const TICKS_POR_SEMINIMA = 480
const SEMINIMA: Microssegundos = 1_000_000
/** C4 is key −20 and note 60. */
const NOTA_DA_TECLA_ZERO = 80
const FIM: MidiEvent = { type: 'endOfTrack', deltaTime: 0, meta: true }

/** From the start: a sum of rounded spans would drift. */
const paraTicks = (t: Microssegundos) => Math.max(0, Math.round((t * TICKS_POR_SEMINIMA) / SEMINIMA))

/**
 * The notes of a recording's keyboards as a standard MIDI file: tempo, keyboard, and a track for basses,
 * which a piano leaves empty. Null for a recording without a keyboard track.
 */
export function exportarMidi(arquivo: ArquivoSom, { canalTeclado = 0 }: { canalTeclado?: number } = {}): Uint8Array | null {
  const teclado = arquivo.getTrackById(FAIXAS.teclado)
  if (!teclado) return null
  const duracao = paraTicks(arquivo.getDuracaoUs())
  const tempo: MidiEvent[] = [
    { type: 'timeSignature', deltaTime: 0, meta: true, numerator: 4, denominator: 4, metronome: 24, thirtyseconds: 8 },
    { type: 'setTempo', deltaTime: 0, meta: true, microsecondsPerBeat: SEMINIMA },
    FIM,
  ]

  let agora = 0
  const avancar = (ate: number) => {
    const deltaTime = Math.max(0, ate - agora)
    agora += deltaTime
    return deltaTime
  }
  const notas: MidiEvent[] = []
  for (const evento of teclado.eventos.filter(isNota).sort((a, b) => a.timestamp - b.timestamp)) {
    const noteNumber = NoteValue.extrairNumeroBotao(evento.noteValue) + NOTA_DA_TECLA_ZERO
    if (noteNumber < 0 || noteNumber > 127) continue
    const comum = { deltaTime: avancar(paraTicks(evento.timestamp)), channel: canalTeclado, noteNumber }
    if (evento.tipo === 'NoteOff') notas.push({ ...comum, type: 'noteOff', velocity: 0 })
    else notas.push({ ...comum, type: 'noteOn', velocity: limitar(Math.trunc(evento.volume * 127), 1, 127) })
  }
  notas.push({ ...FIM, deltaTime: avancar(duracao) })

  const tracks = [tempo, notas, [{ ...FIM, deltaTime: duracao }]]
  return new Uint8Array(writeMidi({ header: { format: 1, numTracks: tracks.length, ticksPerBeat: TICKS_POR_SEMINIMA }, tracks }))
}
