/*
 * Checks the sound catalogue: category order, families by country, reading and writing of bank
 * documents, defaults of registers, sample paths and the parsing of note values. `documento` is a
 * valid bank document that the cases copy with single fields changed, and `registro` wraps such a
 * copy in a register. The resource manager is set up once before all tests, while the family cases
 * set the country themselves.
 */
import { beforeAll, describe, expect, test } from 'vitest'
import { inicializarPais } from '../foundation/dispositivo'
import { ResourceManager } from '../foundation/ResourceManager'
import { TempoUsoHelper } from '../foundation/TempoUsoHelper'
import { BancoSom } from './BancoSom'
import { CategoriaInstrumentoBancoSom } from './CategoriaInstrumentoBancoSom'
import { CategoriaSuperiorInstrumentos } from './CategoriaSuperiorInstrumentos'
import { NoteValue } from './NoteValue'
import { Registro } from './Registro'

/**
 * The cases spread this object into new ones and leave it unchanged, because the round trip below
 * compares against it field by field.
 */
const documento = {
  id: 'banjo_1',
  mapNomes: { EN: 'Banjo', PT: 'Banjo' },
  numDownloads: 3,
  date: 12,
  tipoBancoSom: 'CROMATICO',
  cat: 'ACOUSTIC_GUITAR',
  isGlobal: true,
}

/**
 * The id is used three times: for the bank, for the folder and for the usage counter. Only the
 * category and the pre-installed flag vary besides it, so a difference between two results comes
 * from these three arguments.
 */
const registro = (id: string, cat: string, isPreInstalado = false) =>
  new Registro({
    id,
    bancoSom: BancoSom.fromMap({ ...documento, id, cat }),
    getNomePasta: () => `cromaticos/${id}/`,
    isOrquestral: true,
    isTeclado: true,
    isPreInstalado: () => isPreInstalado,
    tempoUso: new TempoUsoHelper(id),
    isFreeBass: false,
    isRegistroExclusivoSanfona: false,
  })

beforeAll(() => ResourceManager.inicializar({ locale: 'en-US', largura: 844, altura: 390 }))

test('categories keep their places and names', () => {
  // The two functions are taken off their owner and called bare, so they have to work without
  // `this`.
  const { values, getThumbDefault, isAcordeon } = CategoriaInstrumentoBancoSom
  expect(values).toHaveLength(74)
  // Index 73 is the last of the 74 entries. An entry added or removed further up would shift the
  // names after it and fail here.
  expect([0, 23, 36, 49, 71, 73].map(i => values[i])).toEqual([
    'BASSOON_ACC',
    'ACOUSTIC_PIANO',
    'SANTOOR_INDIAN',
    'GRAND_PIANO',
    'ACORDEON_GERAL',
    'OUTROS',
  ])
  expect([getThumbDefault('CELESTA'), getThumbDefault('PADS')]).toEqual(['celesta', 'pad'])
  expect([isAcordeon('OBOE_ACC'), isAcordeon('OUTROS')]).toEqual([true, false])
})

test.each([
  ['pt-BR', ['ACOUSTIC_PIANOS', 'ELECTRIC_PIANOS', 'STRINGS', 'ACCORDIONS', 'LEADS_SYNTH']],
  ['en-IN', ['ACOUSTIC_PIANOS', 'INDIANOS', 'ELECTRIC_PIANOS', 'STRINGS', 'LEADS_SYNTH']],
  ['en-PK', ['ACOUSTIC_PIANOS', 'ELECTRIC_PIANOS', 'STRINGS', 'INDIANOS', 'LEADS_SYNTH']],
  ['de-DE', ['ACOUSTIC_PIANOS', 'ELECTRIC_PIANOS', 'STRINGS', 'LEADS_SYNTH', 'PADS_SYNTH']],
])('families in %s', (locale, comeco) => {
  // Has to run before the families are read, because the expected order differs by country: the
  // Indian family is second for en-IN, fourth for en-PK and not among the first five for de-DE.
  inicializarPais(locale)
  const ordem = CategoriaSuperiorInstrumentos.getValuesOrdenado().map(c => c.name)
  expect(ordem.slice(0, 5)).toEqual(comeco)
  // Whatever the country, 15 different families must come back; only their order may change.
  expect(new Set(ordem).size).toBe(15)
})

describe('sound-bank documents', () => {
  test('are written as they were read', () => {
    const banco = BancoSom.fromMap(documento)
    expect(banco.toFirestore()).toEqual(documento)
    expect(banco.corRepresentativa).toBeNull()
    // A clone keeps the id, gets the suffix appended to its name as it stands, leading space
    // included, and takes the overridden fields.
    const copia = banco.clonar(' FreeBass exclusivo', { tipoBancoSom: 'STRADELLA' })
    expect([copia.id, copia.getNomeUI(), copia.tipoBancoSom]).toEqual(['banjo_1', 'Banjo FreeBass exclusivo', 'STRADELLA'])
    expect(banco.getIdPosfixoAssetPackGrupo()).toBe('asset_pack_pianozefra_instrumentos_acoustic_guitars_parte1')
  })

  // Each change replaces one field of the valid document. 'constructor' exists on every plain
  // object through its prototype, so a lookup that accepts inherited names would let it pass as a
  // category.
  test.each([
    ['an unknown category', { cat: 'KAZOO' }],
    ['an unknown kind', { tipoBancoSom: 'CRUMATICO' }],
    ['an inherited name', { cat: 'constructor' }],
    ['a missing flag', { isGlobal: undefined }],
    ['an id that leaves its folder', { id: '../x' }],
    ['an id that is a folder', { id: '..' }],
  ])('%s is refused', (_, mudanca) => {
    expect(() => BancoSom.fromMap({ ...documento, ...mudanca })).toThrow()
  })

  // 'grand_piano_1' has no row in the table of ranges and so gets the default, 6 to 46.
  test.each([
    ['banjo_1', 17, 46],
    ['hard_slap_bass_2', 6, 29],
    ['grand_piano_1', 6, 46],
  ])('%s is sampled from %i to %i', (id, min, max) => expect(BancoSom.getRangeMinMax(id)).toEqual([min, max]))
})

// A loop value of -1 goes with a loop region being created, 0 with none. The two GRAND_PIANO rows
// differ in fade and volume factor, which shows that the id can override what the category gives.
test.each([
  ['grand_piano_1', 'GRAND_PIANO', 0, 350, null],
  ['fantasia_pad_1', 'PADS', -1, 1200, null],
  ['tremolo_musicbox_piano_1', 'GRAND_PIANO', 0, 300, 2],
  ['mastersbAcc1_crom_fb', 'MASTER_ACC', -1, 50, null],
  ['um_orgao', 'ORGAN', -1, 30, null],
])('%s: loop, fade and volume of its own', (id, cat, loop, fade, fator) => {
  const r = registro(id, cat)
  expect([r.getLoopDefault(), r.getMsFadeDefault(), r.getPreVolFactor()]).toEqual([loop, fade, fator])
  expect(r.isCriarRegiaoLoop()).toBe(loop === -1)
})

test('samples lie with the app or among the player’s files', () => {
  // The pre-installed flag alone separates the two paths: with it the path starts in the app's
  // asset folder without a slash, without it at '/sounds'.
  expect(Registro.getCaminhoHelper(registro('a_1', 'PADS', true), '25.xaud', false)).toBe(
    'assets_flavor_piano_zefra/sounds/bancos_de_som/cromaticos/a_1/25.xaud',
  )
  expect(Registro.getCaminhoHelper(registro('a_1', 'PADS'), '25.xaud', false)).toBe('/sounds/bancos_de_som/cromaticos/a_1/25.xaud')
})

// The parts between underscores are track, button, stream and secondary keyboard. A missing fourth
// part reads as null, not false. An unreadable button gives -999, whereas track and stream fall
// back to -1; a negative stream such as -4 is kept.
test.each([
  ['3_12_987_2', 3, 12, 987, true],
  ['0_5_1', 0, 5, 1, null],
  ['0_x_-4', 0, -999, -4, null],
  ['', -1, -999, -1, null],
])('note value %s', (texto, track, botao, stream, secundario) => {
  expect([
    NoteValue.extrairTrackId(texto),
    NoteValue.extrairNumeroBotao(texto),
    NoteValue.extrairStreamId(texto),
    NoteValue.extrairIsTecladoSecundario(texto),
  ]).toEqual([track, botao, stream, secundario])
})
