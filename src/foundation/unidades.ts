/** Plain numbers with names, so that a signature says what it counts. */

export type Segundos = number
export type Milissegundos = number
export type Microssegundos = number

/** Semitone counted from the sampler's lowest key: C4 is 25, A4 is 34. */
export type SoundKey = number

/** Number of a keyboard key: C4 is −20. */
export type NumeroTecla = number

/** MIDI note: C4 is 60. */
export type NotaMidi = number

/** Unsigned 32-bit ARGB colour. */
export type Cor = number

/** Ends what the function that returned it began. Calling it twice does no harm. */
export type Parar = () => void
