import type { Evento, EventoDe } from '../../recording/eventos'
import type { NotaGeradora } from './NotaGeradora'

/** A note-on of a generated lesson. What it has beyond a recorded one is never stored. */
export interface NoteOnLicao extends EventoDe<'NoteOn'> {
  /** A new cell begins with this note. */
  readonly isPrimeiraNotaCelula: boolean
  readonly isRightHand: boolean
  readonly notaGeradora: NotaGeradora
}

export const isNoteOnLicao = (evento: Evento): evento is NoteOnLicao => evento.tipo === 'NoteOn' && 'notaGeradora' in evento
