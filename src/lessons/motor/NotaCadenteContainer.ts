import type { Microssegundos, NumeroTecla } from '../../foundation/unidades'
import type { NoteOn } from '../../recording/eventos'

/** How a falling note looks: on its way, hit, let go in time or not, struck too early or too late. */
export type AparenciaNota = 'CAINDO' | 'ACERTOU' | 'SOLTOU_TEMPO_CERTO' | 'SOLTOU_TEMPO_ERRADO' | 'ERROU'

/** One note of a run. All times count from the beginning of the run and stand still with it. */
export class NotaCadenteContainer {
  /** Neither struck nor missed yet. */
  isPendente = true
  aparencia: AparenciaNota = 'CAINDO'
  /** Clock time at which it began to look so. */
  tsAparencia: Microssegundos = 0
  /** All notes that start with this one, itself among them. */
  grupo: readonly NotaCadenteContainer[] = [this]

  constructor(
    readonly noteOn: NoteOn,
    readonly numeroBotao: NumeroTecla,
    /** When the head reaches the touch line. */
    readonly inicio: Microssegundos,
    readonly duracao: Microssegundos,
    /** Long enough to be held: letting it go in time counts. */
    readonly temCauda: boolean,
  ) {}

  /** When the end of the tail reaches the touch line. */
  get fim(): Microssegundos {
    return this.inicio + this.duracao
  }
}
