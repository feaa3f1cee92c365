import type { Milissegundos } from '../foundation/unidades'

/** How an instrument behaves unless somebody asks for something else. */
export class InstrumentoMetadado {
  constructor(
    /** −1 sounds on while the note is held, 0 dies away by itself. */
    readonly loop: -1 | 0,
    /** Release fade. */
    readonly msFade: Milissegundos,
    /** Multiplies the volume of every note. */
    readonly preVolFactor: number | null = null,
  ) {}

  toString(): string {
    return `InstrumentoMetadado{loop: ${this.loop}, msFade: ${this.msFade}, preVolFactor: ${this.preVolFactor} mapAudioFxParams: null}`
  }
}
