/*
 * Ties a tonic, a scale type and a playing format into one read-only value, and derives from them
 * an id, the duet flag and the fingered notes of a single octave.
 */
import { TipoEscala } from '../../../accompaniment/escalas/TipoEscala'
import type { Tonica } from '../notas'
import { TONICAS } from '../notas'
import { getListaNumDedos } from './dedosEscalas'
import type { TipoFormatoEscala } from './TipoFormatoEscala'

/** A scale on its tonic, in one format. */
export class EscalaMusical {
  constructor(
    readonly notaTonalidade: Tonica,
    readonly tipoEscala: TipoEscala,
    readonly tipoFormatoEscala: TipoFormatoEscala,
  ) {}

  get id(): string {
    return `${this.notaTonalidade}|${this.tipoEscala}|${this.tipoFormatoEscala.name}`
  }
  get isEmDuetos(): boolean {
    return this.tipoFormatoEscala.isDueto
  }

  /** One octave: the notes' names, and a finger for each. */
  getNotasEDedilhado(isRightHand: boolean): readonly [notas: string[], dedos: number[]] {
    const intervalos = TipoEscala.getIntervalosSemitons(this.tipoEscala)
    const tonica = TONICAS.indexOf(this.notaTonalidade)
    // The index wraps at 12: a tonic at index 9 and an interval of 4 give index 1. The slice cuts
    // off fingers beyond the octave's notes, so that both arrays pair up by index.
    return [
      intervalos.map(i => TONICAS[(tonica + i) % 12] ?? ''),
      getListaNumDedos(this.tipoEscala, this.notaTonalidade, isRightHand).slice(0, intervalos.length),
    ]
  }
}
