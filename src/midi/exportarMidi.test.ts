/*
 * Builds recordings in memory, exports them and reads the bytes back with two independent MIDI
 * readers, so that the exporter is held to the file format and not to its own idea of it. The
 * cases cover exact events, timing over a long recording, and a recording without its keyboard
 * track.
 */
import { parseMidi } from 'midi-file'
import { BasicMIDI } from 'spessasynth_core'
import { expect, it } from 'vitest'
import { ArquivoSom } from '../recording/ArquivoSom'
import { NoteValue } from '../sound/NoteValue'
import { exportarMidi } from './exportarMidi'

type Nota = readonly [tecla: number, inicio: number, fim: number, volume?: number]

/**
 * Times are given in seconds and stored in microseconds. Each press is followed at once by its
 * release, so overlapping notes leave the events out of time order and the exporter has to sort
 * them.
 */
function gravar(notas: readonly Nota[], duracao: number): ArquivoSom {
  const arquivo = ArquivoSom.instanciarEmpty('x')
  const eventos = arquivo.getTrackById(0)?.eventos
  notas.forEach(([tecla, inicio, fim, volume = 0.5], i) => {
    const comum = { trackId: 0, noteValue: NoteValue.gerar('TECLADO', tecla, i), origem: 1 }
    eventos?.push({ tipo: 'NoteOn', timestamp: inicio * 1e6, ...comum, volume, pan: 0 })
    eventos?.push({ tipo: 'NoteOff', timestamp: fim * 1e6, ...comum, volumeNoteOn: volume })
  })
  arquivo.addEventoFimDeFaixa(duracao * 1e6)
  return arquivo
}

it('writes the notes that were played, at their times', () => {
  const bytes = exportarMidi(
    gravar(
      [
        [-20, 1.5, 2],
        [-56, 0, 3, 0],
        [39, 1, 1.25, 1.4],
      ],
      4,
    ),
    { canalTeclado: 3 },
  )
  const { header, tracks } = parseMidi(bytes ?? [])
  expect(header).toMatchObject({ format: 1, numTracks: 3, ticksPerBeat: 480 })
  expect(tracks[0]?.[0]).toMatchObject({ numerator: 4, denominator: 4, metronome: 24, thirtyseconds: 8 })
  const linhas = tracks[1]?.map(e => ('velocity' in e ? [e.deltaTime, e.type, e.channel, e.noteNumber, e.velocity] : [e.deltaTime, e.type]))
  // One second is 480 ticks, so the release at 1.25 s lies at tick 600, 120 after the press at
  // 480. Key -20 becomes note 60. Volume 0 is raised to velocity 1, because a press with velocity
  // 0 counts as a release; 1.4 is capped at 127, and 0.5 gives 63.
  expect(linhas).toEqual([
    [0, 'noteOn', 3, 24, 1],
    [480, 'noteOn', 3, 119, 127],
    [120, 'noteOff', 3, 119, 0],
    [120, 'noteOn', 3, 60, 63],
    [240, 'noteOff', 3, 60, 0],
    [480, 'noteOff', 3, 24, 0],
    [480, 'endOfTrack'],
  ])
})

it('is still in time after ten minutes of short notes, as another reader sees it', () => {
  // A step is 49.488 ticks. Rounding each step to 49 would lose about 2,830 ticks by the end,
  // nearly six seconds.
  const passo = 0.1031
  const notas = Array.from({ length: 5800 }, (_, i): Nota => [i % 30, i * passo, i * passo + 0.07])
  const bytes = exportarMidi(gravar(notas, 600))
  const midi = BasicMIDI.fromArrayBuffer((bytes?.buffer ?? new ArrayBuffer()) as ArrayBuffer)
  const inicios = midi.tracks[1]?.events.filter(e => e.statusByte >> 4 === 9).map(e => midi.midiTicksToSeconds(e.ticks)) ?? []
  expect(inicios).toHaveLength(notas.length)
  // Half a tick is about 0.00104 s, the most that rounding a time from the start can cost.
  expect(Math.max(...inicios.map((s, i) => Math.abs(s - i * passo)))).toBeLessThan(0.0011)
  expect(midi.duration).toBeCloseTo(5799 * passo + 0.07, 1)
})

it('writes nothing of a recording that has no keyboard', () => {
  const arquivo = gravar([], 1)
  // The track itself must be gone: an empty keyboard track would still give a file.
  arquivo.tracks = arquivo.tracks.filter(t => t.trackId !== 0)
  expect(exportarMidi(arquivo)).toBeNull()
})
