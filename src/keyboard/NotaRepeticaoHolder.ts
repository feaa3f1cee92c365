import type { Milissegundos, NumeroTecla } from '../foundation/unidades'

/** One more note that sounds with a press. */
export class NotaRepeticaoHolder {
  constructor(
    /** Semitones from the pressed button to the one that repeats it. */
    readonly deltaSemitons: number,
    readonly msAtraso: Milissegundos | null = null,
    /** The absolute key that sounds; only the chord keyboard sets it, for the arpeggiator. */
    readonly numeroTeclaAlvo: NumeroTecla | null = null,
  ) {}

  toString(): string {
    return String(this.deltaSemitons)
  }
}
