/*
 * Tests how the list of songs is sorted and searched, and how a MIDI file is put into real time
 * and its melody channel found. Both parts run on small hand-made data, without files or stored
 * preferences.
 */
import type { MidiData } from 'midi-file'
import { afterEach, describe, expect, it } from 'vitest'
import { inicializarPais } from '../../foundation/dispositivo'
import { EtapaMusicaAprender } from '../conteudo/musicas/EtapaMusicaAprender'
import { getCanalMelodia, midiNoTempo } from './midiNoTempo'
import { ordenarMusicas } from './ordenarMusicas'

// The country is state shared by the module, so each test must leave the default behind.
afterEach(() => inicializarPais('en-US'))

function musica(nome: string, popularidade: number, cc: string): EtapaMusicaAprender {
  return new EtapaMusicaAprender({ nome: () => nome, fonte: { tipo: 'CATALOGO', asset: nome }, tipoAutor: 'TANGO', popularidade, cc })
}

/**
 * With pt-BR the ranks become -50 for Samba and -140 for Jingle Bells, while Ode keeps 10 and
 * bolero 160. With es-MX only bolero rises, to -40. The small b in bolero is there for the test of
 * sorting by name.
 */
const MUSICAS = [musica('Samba', 150, 'br'), musica('Ode', 10, 'fr'), musica('bolero', 160, 'mx'), musica('Jingle Bells', 60, 'worldWide')]
const JA_TOCADAS = ['Jingle Bells', 'Ode']
const NOTAS = { Samba: 5, Ode: 2, bolero: 3, 'Jingle Bells': 4 }

describe('the list of songs', () => {
  it.each([
    ['a country raises its own songs and those of the world', 'pt-BR', '', 'POPULARES', false, ['Jingle Bells', 'Samba', 'Ode', 'bolero']],
    ['Latin America has its own favourites', 'es-MX', '', 'POPULARES', false, ['bolero', 'Ode', 'Jingle Bells', 'Samba']],
    ['turned round', 'es-MX', '', 'POPULARES', true, ['Samba', 'Jingle Bells', 'Ode', 'bolero']],
    ['unplayed songs first', 'pt-BR', '', 'AINDA_NAO_TOCADAS', false, ['Samba', 'bolero', 'Jingle Bells', 'Ode']],
    [
      'played songs first, the popular ones still in front',
      'pt-BR',
      '',
      'AINDA_NAO_TOCADAS',
      true,
      ['Jingle Bells', 'Ode', 'Samba', 'bolero'],
    ],
    ['small letters sort as capitals do', 'pt-BR', '', 'NOME', false, ['bolero', 'Jingle Bells', 'Ode', 'Samba']],
    ['the slowest first', 'pt-BR', '', 'DIFICULDADE', false, ['Ode', 'bolero', 'Jingle Bells', 'Samba']],
    ['a search looks inside the names', 'pt-BR', 'BO', 'NOME', false, ['bolero']],
  ] as const)('%s', (_, locale, procura, tag, isInvertida, esperadas) => {
    // The country must be set before sorting, because the comparison asks for it then.
    inicializarPais(locale)
    const fatos = {
      isJaTocada: (m: EtapaMusicaAprender) => JA_TOCADAS.includes(m.getNomeUI()),
      getNotasPorSegundo: (m: EtapaMusicaAprender) => NOTAS[m.getNomeUI() as keyof typeof NOTAS],
    }
    expect(ordenarMusicas(MUSICAS, procura, { tag, isInvertida }, fatos).map(m => m.getNomeUI())).toEqual(esperadas)
  })
})

describe('a MIDI file of the player', () => {
  const nota = (deltaTime: number, channel: number) => ({ deltaTime, channel, type: 'noteOn', noteNumber: 60, velocity: 90 }) as const
  // At 100 ticks a beat the tempo changes at ticks 200 and 300, on a track of its own, while the
  // notes of channel 3 fall at 100, 250 and 400. Tempo therefore has to carry over between tracks.
  const midi: MidiData = {
    header: { format: 1, numTracks: 3, ticksPerBeat: 100 },
    tracks: [
      [
        { deltaTime: 200, type: 'setTempo', microsecondsPerBeat: 1_000_000 },
        { deltaTime: 100, type: 'setTempo', microsecondsPerBeat: 250_000 },
      ],
      [nota(100, 3), nota(150, 3), nota(150, 3)],
      [nota(0, 9), nota(1, 9), nota(1, 9), nota(1, 9), nota(0, 2)],
    ],
  }

  it('keeps its own time through changes of tempo', () => {
    // A running sum turns the lengths back into times from the start. One tick of the result is
    // one millisecond.
    let ms = 0
    // One beat at 120, then one and a half, half of it at 60; then half a beat at 60 and one at 240.
    expect(midiNoTempo(midi).tracks[1]?.map(e => (ms += e.deltaTime))).toEqual([500, 1500, 2250])
  })

  // Channel 9 has four notes against three on channel 3, so counting the drums would pick the
  // wrong one. With drums alone the answer is null.
  it('is learned from the channel with the most notes, never from the drums', () => {
    expect([getCanalMelodia(midi), getCanalMelodia({ ...midi, tracks: [[nota(0, 9)]] })]).toEqual([3, null])
  })
})
