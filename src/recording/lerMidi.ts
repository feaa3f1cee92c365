import { type MidiData, parseMidi } from 'midi-file'

/** Far more than any song has. */
const TAMANHO_MAXIMO = 8_000_000

/** Reads a standard MIDI file. Files come from anywhere: what isn't one is refused with an error. */
export function lerMidi(dados: Uint8Array): MidiData {
  if (dados.length > TAMANHO_MAXIMO) throw new RangeError('The MIDI file is too large')
  let midi: MidiData
  try {
    midi = parseMidi(dados)
  } catch (erro) {
    throw new TypeError('The file is not a MIDI file, or it is damaged', { cause: erro })
  }
  const { ticksPerBeat } = midi.header
  if (ticksPerBeat === 0 || midi.tracks.length === 0) throw new TypeError('The MIDI file has no music')
  return midi
}
