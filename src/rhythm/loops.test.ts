/*
 * Checks what can be said of loops without sound: which catalogue rows `LoopRitmo.fromMap` accepts
 * and what it fills in, which loops and categories come first in a country, and when a fill may
 * begin. `linha` is a valid row, and the tests change single fields of it. The country is state
 * shared by the whole module, so tests that depend on it set it with `inicializarPais` before they
 * ask.
 */
import { beforeAll, describe, expect, test } from 'vitest'
import { inicializarPais } from '../foundation/dispositivo'
import { ResourceManager } from '../foundation/ResourceManager'
import { calcularEsperaFill } from './ComandoEstiloFill'
import { GerenciadorLoops } from './GerenciadorLoops'
import { getLoopDefault } from './getLoopDefault'
import { LoopRitmo } from './LoopRitmo'
import { montarListaLoops, ordenarCategorias } from './listaLoops'
import { RepositorioDescritorEstilosAudio } from './RepositorioDescritorEstilosAudio'
import { TipoCatLoopRitmo } from './TipoCatLoopRitmo'

const linha = {
  id: 'rock_9',
  mapNomes: { EN: 'Rock 9' },
  date: 9,
  numDownloads: 0,
  grupoInApps: 'GRUPO_LOOPS_ROCK_I',
  cat: 'ROCK',
  bpm: 160,
  numTempos: 4,
  numCompassos: 4,
}

beforeAll(() => ResourceManager.inicializar({ largura: 800, altura: 400, locale: 'en-US' }))

describe('a loop of the catalogue', () => {
  test.each([
    ['a category that there is not', { cat: 'ROCKK' }],
    ['no tempo', { bpm: undefined }],
    ['a tempo of nothing', { bpm: 0 }],
    ['a name that leads elsewhere', { id: '../../rock' }],
    ['a name that is a folder', { id: 'a/b' }],
  ])('is refused with %s', (_, campos) => {
    // Each case spoils one field of a row that is otherwise valid, so only that field can be the
    // cause. The id becomes part of the file's path, which is why slashes in it matter.
    expect(() => LoopRitmo.fromMap({ ...linha, ...campos })).toThrow()
  })

  test('brings what it leaves out from its category, and an arrocha is felt half as fast', () => {
    const rock = LoopRitmo.fromMap(linha)
    // The row has no `bpmDefault`, so it takes the 160 of `bpm`.
    expect([rock.bpmDefault, rock.numSubdivTruncate, rock.getFullFilePath()]).toEqual([160, 4, '/sounds/loops/rock/rock_9.xaud'])
    // Writing a loop out and reading it back must give an equal one, including the values that
    // were filled in.
    expect(LoopRitmo.fromMap(rock.toFirestore())).toEqual(rock)
    const arrocha = LoopRitmo.fromMap({ ...linha, id: 'arrocha_2_122bpm_1c', cat: 'ARROCHA', bpm: 122, bpmDefault: 99 })
    // 122 is halved to 61. The 99 given as `bpmDefault` is neither kept nor halved: 75 comes out.
    expect([arrocha.bpm, arrocha.bpmDefault]).toEqual([61, 75])
  })

  test.each([
    ['GRUPO_LOOPS_FORRO_PE_DE_SERRA_I', 'asset_pack_universal_loops_nordestinos_parte1'],
    ['GRUPO_LOOPS_FORRO_I', 'nulidade'],
    ['FORRO_PE_DE_SERRA', 'nulidade'],
  ])('of the group %s comes in %s', (grupo, pacote) => {
    // The last two names are near misses: a shorter group, and the right words without the prefix
    // and number. Neither may be taken for the first.
    expect(LoopRitmo.getIdAssetPackByGrupoLoops(grupo)).toBe(pacote)
  })
})

describe('what comes first', () => {
  test.each([
    ['en-US', 'rock_1_160bpm_2c', ['ROCK', 'BALADA', 'POP', 'FOLK']],
    ['pt-BR', 'piseiro_baro_5_90bpm_2c', ['PISEIRO', 'ARROCHA', 'FORRO_MODERNO', 'SERESTA', 'XOTE']],
    ['es-AR', 'rock_1_160bpm_2c', ['ROCK', 'BALADA', 'VALSA', 'TANGO', 'CHAMAME']],
    ['es-MX', 'norteno_corrido_1_110bpm_1c', ['NORTENO', 'HUAPANGO']],
    ['hi-IN', 'bhajan_1_80bpm_1c', ['BHAJAN', 'QAWWALI']],
  ])('in %s', (locale, id, categorias) => {
    inicializarPais(locale)
    expect(getLoopDefault().id).toBe(id)
    // Only the beginning of the list is compared, as far as the case spells it out.
    expect(GerenciadorLoops.getLoopsRelacionadosAoPais().slice(0, categorias.length)).toEqual(categorias)
    // Compared as sets: whatever the country moves to the front, no category may get lost.
    expect(new Set(ordenarCategorias())).toEqual(new Set(TipoCatLoopRitmo.values))
  })

  test('every category has one title, with its loops from the oldest on', () => {
    inicializarPais('en-US')
    const loop = (id: string, cat: string, date: number) => LoopRitmo.fromMap({ ...linha, id, cat, date })
    // The dates are mixed on purpose. The waltz is the oldest of all and still comes last, since
    // dates only order loops within a category; categories without a loop get no title.
    const { itens, categorias } = montarListaLoops([
      loop('p2', 'POP', 7),
      loop('v', 'VALSA', 1),
      loop('r', 'ROCK', 5),
      loop('p1', 'POP', 2),
    ])
    expect(itens.map(({ item }) => ('titulo' in item ? item.titulo : item.loop.id))).toEqual(['ROCK', 'r', 'POP', 'p1', 'p2', 'VALSA', 'v'])
    expect(categorias).toEqual(['ROCK', 'POP', 'VALSA'])
  })
})

describe('fills', () => {
  test.each([
    { compasso: 4, batidas: 4, esperas: [0, 1, 0, 1] },
    { compasso: 4, batidas: 2, esperas: [0, 1, 0, 1] },
    { compasso: 4, batidas: 1, esperas: [1, 0, 1, 0] },
    { compasso: 3, batidas: 3, esperas: [0, 2, 1] },
    { compasso: 3, batidas: 4, esperas: [2, 1, 0] },
  ])('of $batidas beats in a bar of $compasso wait until they end with it or with its half', ({ compasso, batidas, esperas }) => {
    // Beats count from 1. In a bar of four, a four-beat fill asked for on beat 2 waits one beat,
    // starts on 3 and ends at the middle of the next bar. A bar of three has no half in whole
    // beats, so there a four-beat fill asked for on beat 1 waits for beat 3 and ends with the next
    // bar.
    expect(esperas.map((_, i) => calcularEsperaFill(i + 1, batidas, compasso))).toEqual(esperas)
  })

  test.each([
    ['rock_1_160bpm_2c', [2, 1, 1, 1], [2, 1, 2, 6]],
    ['xote_6_70bpm_4c', [12, 2, 11, 8], [12, 2, 1, 6]],
    ['merequetengue_1_132bpm_5c', [4, 1, 2, 3], [4, 1, 1, 5]],
  ])('of %s are cut out of its file', (id, main, fill) => {
    const estilo = RepositorioDescritorEstilosAudio.getEstiloDescriptor(id)
    // `Object.values` follows the order in which the fields of `porcao` were set, so these lists
    // depend on that order too.
    expect([estilo?.main, estilo?.fill].map(parte => parte && Object.values(parte.porcao))).toEqual([main, fill])
  })

  test('there are none for a loop without a layout', () => {
    // The first id differs from a known one only in its capitals: ids are matched exactly.
    expect(['ROCK_1_160BPM_2C', 'merequetengue_4_125bpm_1c'].map(RepositorioDescritorEstilosAudio.getEstiloDescriptor)).toEqual([
      null,
      null,
    ])
  })
})
