/** Sound key 25 is the C of 261.63 Hz, MIDI note 60. */
export const midiDaTecla = tecla => tecla + 35
export const frequenciaMidi = midi => 440 * 2 ** ((midi - 69) / 12)
export const frequenciaTecla = tecla => frequenciaMidi(midiDaTecla(tecla))
