/*
 * Prepares a recording for the falling notes. comEntrada delays all events to make room for the
 * first fall, and listarNotas pairs the starts and ends of notes and packs them into one flat
 * array of numbers for the painter. Recordings count in microseconds, the array in seconds.
 */
import type { Microssegundos } from '../foundation/unidades'
import type { BotaoState } from '../keyboard/BotaoState'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { ArquivoSom } from '../recording/ArquivoSom'
import { isNoteOn } from '../recording/eventos'
import { ReprodutorSons } from '../recording/ReprodutorSons'
import { ReprodutorSonsListenerBase } from '../recording/ReprodutorSonsListenerBase'
import { PASSO_MUSICA } from './palco/mensagens'

/** The same recording with silence before it, in which its first notes fall. */
export function comEntrada({ header, tracks }: ArquivoSom, silencio: Microssegundos): ArquivoSom {
  // Events are copied, so the given recording keeps its times. With a silence of 2000000, an event
  // at 500000 moves to 2500000.
  return new ArquivoSom(
    header,
    tracks.map(({ trackId, eventos }) => ({ trackId, eventos: eventos.map(e => ({ ...e, timestamp: e.timestamp + silencio })) })),
  )
}

/** Every note that a recording plays on the keys, as the stage wants them. One that never ends lasts as long as the recording. */
export function listarNotas(arquivo: ArquivoSom, teclado: TecladoPianoState): Float64Array {
  const abertas = new Map<string, { inicio: number; fim: number; botao: BotaoState }>()
  const notas: { inicio: number; fim: number; botao: BotaoState }[] = []
  const eventos = ReprodutorSons.getTodosEventosReproducao(arquivo)
  // The later of the stated duration and the last event, so that an unended note does not stop
  // before the events do. Without events the duration alone counts.
  const fimDoArquivo = Math.max(arquivo.getDuracaoUs(), eventos.at(-1)?.timestamp ?? 0) / 1e6
  for (const evento of eventos) {
    const segundos = evento.timestamp / 1e6
    if (isNoteOn(evento)) {
      const botao = ReprodutorSonsListenerBase.getBotaoByNoteValue(evento, evento.noteValue, teclado)
      // Notes without a key on this keyboard are left out. A second start of a note that is still
      // open is ignored, so the first start stands.
      if (!botao || abertas.has(evento.noteValue)) continue
      const nota = { inicio: segundos, fim: fimDoArquivo, botao }
      abertas.set(evento.noteValue, nota)
      notas.push(nota)
    } else if (evento.tipo === 'NoteOff') {
      const nota = abertas.get(evento.noteValue)
      // The same object is already in notas, so setting its end here completes the entry. An end
      // without a start changes nothing.
      if (nota) nota.fim = segundos
      abertas.delete(evento.noteValue)
    }
  }
  const lista = new Float64Array(notas.length * PASSO_MUSICA)
  for (const [i, { inicio, fim, botao }] of notas.entries()) {
    const isSecundario = botao.widget.sonorizador.isTecladoSecundarioParaGravacao === true
    // Note i begins at i * PASSO_MUSICA with start, end, key index and keyboard, where 1 is the
    // secondary one.
    lista.set([inicio, fim, botao.widget.idxNaLista, isSecundario ? 1 : 0], i * PASSO_MUSICA)
  }
  return lista
}
