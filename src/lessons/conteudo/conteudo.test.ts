/*
 * Checks the generated lessons by what they would play, not by how they are built. Most tests go
 * through one shared set of repositories: a stage is found by its id, rendered to a sound file,
 * and its keyboard track is turned back into a short text of notes and fingers that is compared
 * with the expected one. Further tests look at counts, ids, timing and fingering over whole
 * modalities. The songs are compared with the tune files on disk, so the tests need the project
 * root as working directory.
 */
import { readdir, readFile } from 'node:fs/promises'
import { describe, expect, it } from 'vitest'
import { FAIXAS } from '../../recording/ArquivoSom'
import { isNoteOn } from '../../recording/eventos'
import { NoteValue } from '../../sound/NoteValue'
import type { ContextoRenderizacao } from '../motor/ContextoRenderizacao'
import type { ExecucaoAprender } from '../motor/ExecucaoAprender'
import { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'
import { EtapaEscalaAprender } from './escalas/EtapaEscalaAprender'
import { RepositorioMusicas } from './musicas/RepositorioMusicas'
import tabela from './musicas/tabelaMusicas.json'
import { isNoteOnLicao } from './NoteOnLicao'
import { notaStrDaTecla } from './notas'
import { RepositoriosLicoes } from './RepositoriosLicoes'

const { EXERCICIOS_AGILIDADE_MOD_1, EXERCICIOS_AGILIDADE_MOD_2, EXERCICIOS_AGILIDADE_MOD_3 } = TipoModalidadeAprender
const { ESCALAS, ESCALAS_LEFT_HAND_PIANO, MUSICAS, ACORDES, ACORDES_LEFT_HAND_PIANO } = TipoModalidadeAprender

/**
 * Shared by the tests, so each modality is built only once. The notation is fixed to letters.
 */
const repositorios = new RepositoriosLicoes(() => 'C')
const contexto: ContextoRenderizacao = {
  dificuldade: 'INICIANTE',
  isAddTonicaFinalAcordes: false,
  numTeclasBrancasNaTela: 10,
  // No bytes by default; the song test puts its own reader in this place.
  lerAsset: async () => new Uint8Array(),
}

function achar(modalidade: TipoModalidadeAprender, id: string): ExecucaoAprender {
  // A missing stage stops the test with its id, which tells more than a failure on null later on.
  const execucao = repositorios.get(modalidade).getExecucaoAprenderById(id)
  if (!execucao) throw new Error(`No stage ${id}`)
  return execucao
}

/** Notes with fingers, one text a step: "C4:1+E4:2 D4:1+F4:3". */
async function tocar(modalidade: TipoModalidadeAprender, id: string, quantos: number, opcoes: Partial<ContextoRenderizacao> = {}) {
  const arquivo = await achar(modalidade, id).gerarArquivoSom('LENTA', { ...contexto, ...opcoes })
  // Notes with the same timestamp form one step. A Map keeps the order in which its keys were
  // added, so the steps come out in the order of the track.
  const passos = new Map<number, string[]>()
  for (const e of arquivo.getTrackById(FAIXAS.teclado)?.eventos ?? [])
    if (isNoteOn(e)) {
      // The note value carries more than the key, so the key has to be taken out of it first.
      const nota = `${notaStrDaTecla(NoteValue.extrairNumeroBotao(e.noteValue))}:${e.numDedo}`
      passos.set(e.timestamp, [...(passos.get(e.timestamp) ?? []), nota])
    }
  return [...passos.values()]
    .slice(0, quantos)
    .map(p => p.join('+'))
    .join(' ')
}

// Columns are modality, groups and stages. Exercises have five stages a group (40 gives 200),
// scales and chords three (540 gives 1620, 108 gives 324).
it.each([
  [EXERCICIOS_AGILIDADE_MOD_1, 40, 200],
  [EXERCICIOS_AGILIDADE_MOD_2, 40, 200],
  [EXERCICIOS_AGILIDADE_MOD_3, 48, 240],
  [ESCALAS, 540, 1620],
  [ESCALAS_LEFT_HAND_PIANO, 540, 1620],
  [ACORDES, 108, 324],
  [ACORDES_LEFT_HAND_PIANO, 108, 324],
])('%s has its groups and stages, each with an id of its own', (modalidade, grupos, etapas) => {
  const { lGruposExecucoes, lExecucoesOrdendas } = repositorios.get(modalidade)
  expect([lGruposExecucoes.length, lExecucoesOrdendas.length]).toEqual([grupos, etapas])
  // Stages are looked up in a map by id, where a repeated id would silently hide the earlier
  // stage.
  expect(new Set(lExecucoesOrdendas.map(e => e.id)).size).toBe(etapas)
  // Compared by identity: a stage must lead back to the very object under which its repository was
  // asked for.
  expect(lExecucoesOrdendas.every(e => e.getModalidade() === modalidade)).toBe(true)
})

describe('scales', () => {
  // The first row goes one step past the seven notes to show the cell starting over. In a pair the
  // scale's own note comes first, even when its partner lies below, as in C4 with E3.
  it.each([
    [ESCALAS, 'etapa_1;escala_MAIOR_NATURAL_C', 'C4:1 D4:2 E4:3 F4:1 G4:2 A4:3 B4:4 C4:1'],
    [ESCALAS, 'etapa_2;escala_MAIOR_NATURAL_C', 'B4:4 A4:3 G4:2 F4:1 E4:3 D4:2 C4:1 B4:4'],
    [ESCALAS, 'etapa_3;escala_MAIOR_NATURAL_C', 'C4:1 D4:2 E4:3 F4:1 G4:2 A4:3 B4:4 C5:5 B4:4 A4:3 G4:2 F4:1 E4:3 D4:2 C4:1'],
    [ESCALAS_LEFT_HAND_PIANO, 'etapa_1;escala_MAIOR_NATURAL_C', 'C4:5 D4:4 E4:3 F4:2 G4:1 A4:3 B4:2'],
    [ESCALAS_LEFT_HAND_PIANO, 'etapa_1;escala_MAIOR_NATURAL_C#', 'C#4:3 D#4:2 F4:1 F#4:4 G#4:3 A#4:2 C5:1'],
    [
      ESCALAS,
      'etapa_1;escala_MAIOR_NATURAL_TERCA_MAIOR_ASCENDENTE_C',
      'C4:1+E4:2 D4:1+F4:3 E4:2+G4:4 F4:1+A4:2 G4:1+B4:3 A4:2+C5:4 B4:3+D5:5',
    ],
    [ESCALAS_LEFT_HAND_PIANO, 'etapa_1;escala_MAIOR_NATURAL_TERCA_MAIOR_ASCENDENTE_C', 'C4:2+E4:1 D4:3+F4:1 E4:4+G4:2'],
    [ESCALAS, 'etapa_1;escala_MAIOR_NATURAL_SEXTA_MENOR_3INV_C', 'C4:2+E3:1 D4:3+F3:1 E4:4+G3:1 F4:5+A3:2'],
    [ESCALAS, 'etapa_1;escala_CROMATICA_SEXTA_MAIOR_ASCENDENTE_C', 'C4:2+D#3:1'],
    [ESCALAS, 'etapa_1;escala_MAIOR_NATURAL_TERCA_MENOR_ASCENDENTE_C', 'C4:1+D#4:2 D4:1+F4:3 E4:2+G4:4 F4:1+G#4:2'],
  ])('%s %s', async (modalidade, id, esperado) => {
    // Only as many steps are compared as the expected text has, so a row may be just the beginning
    // of a lesson.
    expect(await tocar(modalidade, id, esperado.split(' ').length)).toBe(esperado)
  })

  it('never puts one finger on two notes in a row, nor on both notes of a pair', () => {
    const etapas = [ESCALAS, ESCALAS_LEFT_HAND_PIANO].flatMap(m => repositorios.get(m).lExecucoesOrdendas)
    const ruins = etapas.filter(etapa => {
      const dedos = etapa instanceof EtapaEscalaAprender ? etapa.gerarCelula().map(p => p.map(n => n.numDedo)) : []
      // A single note is compared with the first finger of the step before it, a pair only within
      // itself. The first step has nothing before it and passes when single.
      return dedos.some((d, i) => (d.length === 1 ? d[0] === dedos[i - 1]?.[0] : d[0] === d[1]))
    })
    // Compared as texts, so that a failure lists the stages at fault.
    expect(ruins.map(String)).toEqual([])
  })

  it('fills a minute with whole cells, each marked at its beginning', async () => {
    const arquivo = await achar(ESCALAS, 'etapa_1;escala_MAIOR_NATURAL_C').gerarArquivoSom('NORMAL', contexto)
    const notas = (arquivo.getTrackById(FAIXAS.teclado)?.eventos ?? []).filter(isNoteOnLicao)
    // Seven steps of 0.6 s make a cell of 4.2 s. Fourteen cells would last 58.8 s, so a fifteenth
    // is added and the lesson ends at 63 s.
    expect(arquivo.getDuracaoUs()).toBe(15 * 7 * 600_000)
    expect(notas.filter(n => n.isPrimeiraNotaCelula).map(n => n.timestamp)).toEqual(Array.from({ length: 15 }, (_, i) => i * 7 * 600_000))
    // The same keys come back in every cell, yet each of the 105 notes must have a note value of
    // its own.
    expect(new Set(notas.map(n => n.noteValue)).size).toBe(notas.length)
  })
})

describe('chords', () => {
  // The first row ends with the block again, which shows the cell of six steps repeating. The left
  // hand rows cover three, four and five notes, as each count takes its fingers differently. In
  // the last row the inversion of B major crosses into the next octave.
  it.each([
    [ACORDES, 'etapa_1;acorde_MAIOR_C_modulo1', false, 'C4:1+E4:2+G4:3 C4:1 E4:2 G4:3 E4:2 C4:1 C4:1+E4:2+G4:3'],
    [ACORDES, 'etapa_3;acorde_MAIOR_C_modulo1', false, 'G4:1+C5:2+E5:3'],
    [ACORDES, 'etapa_1;acorde_MAIOR_C_modulo1', true, 'C4:1+E4:2+G4:3+C5:5'],
    [ACORDES_LEFT_HAND_PIANO, 'etapa_1;acorde_MAIOR_C_modulo2', false, 'C4:4+E4:2+G4:1'],
    [ACORDES_LEFT_HAND_PIANO, 'etapa_1;acorde_MAIOR_C_modulo2', true, 'C4:5+E4:4+G4:2+C5:1'],
    [ACORDES_LEFT_HAND_PIANO, 'etapa_1;acorde_MAIOR_COM_SETIMA_MAIOR_C_modulo2', false, 'C4:5+E4:4+G4:2+B4:1'],
    [ACORDES_LEFT_HAND_PIANO, 'etapa_1;acorde_MAIOR_COM_SETIMA_MAIOR_C_modulo2', true, 'C4:5+E4:4+G4:3+B4:2+C5:1'],
    [ACORDES, 'etapa_2;acorde_MAIOR_B_modulo1', false, 'D#5:1+F#5:2+B5:3'],
  ])('%s %s, with its root on top: %s', async (modalidade, id, isAddTonicaFinalAcordes, esperado) => {
    expect(await tocar(modalidade, id, esperado.split(' ').length, { isAddTonicaFinalAcordes })).toBe(esperado)
  })
})

describe('exercises', () => {
  it.each([
    [EXERCICIOS_AGILIDADE_MOD_1, 'etapa_1;exercicio_1_modulo1', 'C4:1 E4:2 F4:3 G4:4 A4:5 G4:4 F4:3 E4:2 C4:1'],
    [EXERCICIOS_AGILIDADE_MOD_1, 'etapa_1;exercicio_2_modulo1', 'C4:5 E4:4 F4:3 G4:2 A4:1 G4:2 F4:3 E4:4'],
    [EXERCICIOS_AGILIDADE_MOD_1, 'etapa_2;exercicio_1_modulo1', 'C4:1 E4:2 F4:3 G4:4 A4:5 G4:4 F4:3 E4:2 D4:1 F4:2 G4:3'],
    [EXERCICIOS_AGILIDADE_MOD_1, 'etapa_3;exercicio_1_modulo1', 'A4:5 F4:4 E4:3 D4:2 C4:1 D4:2 E4:3 F4:4'],
    [EXERCICIOS_AGILIDADE_MOD_2, 'etapa_3;exercicio_23_modulo2', 'E4:1 F4:2 E4:1 D4:2 C4:1 B3:2'],
    [EXERCICIOS_AGILIDADE_MOD_2, 'etapa_3;exercicio_35_modulo2', 'C4:3 C4:2 C4:1'],
    [EXERCICIOS_AGILIDADE_MOD_3, 'etapa_1;exercicio_1_modulo3', 'C4:1 E4:2 G4:3 C5:5 G4:3 E4:2 C4:1'],
    [EXERCICIOS_AGILIDADE_MOD_3, 'etapa_3;exercicio_3_modulo3', 'E5:1 A5:2 C6:3 E6:5'],
    [
      EXERCICIOS_AGILIDADE_MOD_3,
      'etapa_4;exercicio_2_modulo3',
      'C4:5 E4:4 G4:2 C5:1 E4:5 G4:4 C5:2 E5:1 C5:2 G4:4 E4:5 C5:1 G4:2 E4:4 C4:5',
    ],
  ])('%s %s', async (modalidade, id, esperado) => {
    expect(await tocar(modalidade, id, esperado.split(' ').length)).toBe(esperado)
  })

  // The figure spans six white keys, C to A. On ten keys it can start on C4 to G4, since from G4
  // it reaches E5, the tenth key. Five keys are too few for it, but the first position is still
  // played.
  it.each([
    [5, 'C4'],
    [10, 'C4 D4 E4 F4 G4'],
    // The highest key of the exercises is F6, however wide the screen.
    [56, 'C4 D4 E4 F4 G4 A4 B4 C5 D5 E5 F5 G5 A5'],
  ])('climb as far as a screen of %i white keys lets them', async (numTeclasBrancasNaTela, inicios) => {
    // Eight notes a figure and thirteen starting places, the most that any row expects.
    const texto = await tocar(EXERCICIOS_AGILIDADE_MOD_1, 'etapa_2;exercicio_1_modulo1', 8 * 13, { numTeclasBrancasNaTela })
    // Every eighth note begins a figure. When the climb is shorter than thirteen places, starting
    // notes come up again, and the Set below keeps the first of each.
    const posicoes = texto.split(' ').filter((_, i) => i % 8 === 0)
    expect([...new Set(posicoes.map(p => p.split(':')[0]))].join(' ')).toBe(inicios)
  })
})

describe('songs', () => {
  it('are offered exactly where a tune is written', async () => {
    const melodias = (await readdir('content/musicas_licoes')).map(nome => nome.replace('.abc', '')).sort()
    // Entries without "gravada" add nothing to the list. Both sides are sorted because the order
    // of a directory listing is not guaranteed.
    expect(tabela.flatMap(l => ('gravada' in l ? l.asset : [])).sort()).toEqual(melodias)
    expect(repositorios.get(MUSICAS).lGruposExecucoes).toHaveLength(melodias.length)
  })

  it('sound at the pitch in which they are written', async () => {
    const { escreverMusica } = await import('../../../tools/conteudo/musicas.mjs')
    const inicios: Record<string, string> = {}
    for (const { lExecucoes } of new RepositorioMusicas().lGruposExecucoes)
      for (const musica of lExecucoes) {
        const { fonte, customPPQVel = 480, addOitava = 0, transposicao = 0 } = musica.dados
        if (fonte.tipo !== 'CATALOGO') continue
        const abc = await readFile(`content/musicas_licoes/${fonte.asset}.abc`, 'utf8')
        // The tune is written with the resolution and the shift from the song's own data, octaves
        // counted as twelve semitones: one octave up with a transposition of -2 makes 10.
        const bytes = escreverMusica(abc, { ppq: customPPQVel, transposicao: 12 * addOitava + transposicao })
        // The reader hands over the bytes just made, whatever it is asked for, so no built asset
        // is needed.
        const arquivo = await musica.gerarArquivoSom('LENTA', { ...contexto, lerAsset: async () => bytes })
        const notas = (arquivo.getTrackById(FAIXAS.teclado)?.eventos ?? []).filter(isNoteOn)
        inicios[fonte.asset] = notas
          .slice(0, 5)
          .map(n => notaStrDaTecla(NoteValue.extrairNumeroBotao(n.noteValue)))
          .join(' ')
        // A note without a finger counts as 0 and fails.
        expect(notas.every(n => (n.numDedo ?? 0) >= 1 && (n.numDedo ?? 0) <= 5)).toBe(true)
      }
    // Only these five tunes have their opening notes pinned; the other songs read here are checked
    // for their fingers alone.
    expect(inicios).toMatchObject({
      odeToJoy: 'E4 E4 F4 G4 G4',
      furElise: 'E5 D#5 E5 D#5 E5',
      jarabe_tapatio: 'A5 G#5 A5 F#5 F5',
      jingleBells: 'D4 B4 A4 G4 D4',
      twinkleTwinkleLittleStar: 'C4 C4 G4 G4 A4',
    })
  })
})
