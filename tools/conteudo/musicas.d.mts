/**
 * Turns an ABC tune into prefixed MIDI bytes, `transposicao` semitones lower.
 */
export function escreverMusica(abc: string, opcoes: { ppq: number; transposicao: number }): Uint8Array
