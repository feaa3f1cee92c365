/*
 * Writes each song recipe as MIDI, reads it back with the app's own reader and converter, and
 * compares length, number of strikes and opening notes.
 */
import { readdir, readFile } from 'node:fs/promises'
import { expect, test } from 'vitest'
import { converterMidiFileToArquivoSom } from '../../src/recording/converterMidiFileToArquivoSom'
import { lerMidi } from '../../src/recording/lerMidi'
import { NoteValue } from '../../src/sound/NoteValue'
import { escreverMidi } from './demonstracoes.mjs'

const pasta = new URL('../../content/demonstracoes/', import.meta.url)
/**
 * Keyed by the file name up to "$". A new song needs an entry here, or its test fails on the
 * undefined list. 76 is E5: 12 * (5 + 1) + 4.
 */
const INICIO = { 'Fur Elise': [76, 75, 76, 75, 76, 71, 74, 72, 69], 'Ode To Joy': [64, 64, 65, 67], 'Bella Ciao': [64, 69, 71, 72, 69] }

test.each(await readdir(pasta))('%s lasts as long as its name says, begins with its tune, and no key is lost', async nome => {
  const receita = JSON.parse(await readFile(new URL(nome, pasta), 'utf8'))
  const bytes = escreverMidi(receita)
  const opcoes = { PPQ: receita.ppq, usarChannelTeclado: 0 }
  const arquivo = converterMidiFileToArquivoSom(lerMidi(bytes), -24, opcoes)
  // The name holds microseconds: "-60000000.mid" means 60 seconds, which escreverMidi reads as
  // 60000 ms.
  expect(arquivo.getDuracaoUs()).toBe(Number(/-(\d+)\.mid$/.exec(receita.arquivo)[1]))
  const notas = arquivo.getTrackById(0).eventos
  const batidas = notas.filter(e => e.tipo === 'NoteOn')
  expect(batidas.length).toBe(notas.length / 2)
  expect(batidas.length).toBe(lerMidi(bytes).tracks[0].filter(e => e.type === 'noteOn').length)
  // Notes below 64 are dropped so that a low accompaniment doesn't mix with the tune.
  const melodia = batidas.map(e => NoteValue.extrairNumeroBotao(e.noteValue) + 80).filter(n => n >= 64)
  const inicio = INICIO[receita.arquivo.split('$')[0]]
  expect(melodia.slice(0, inicio.length)).toEqual(inicio)
})
