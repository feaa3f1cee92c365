/*
 * Pins down how note texts become notes, how notes are named, and how chord intervals invert. The
 * parsers take a text and a transposition, and the tables compare the resulting NotaHolder fields,
 * or its display name, with worked values. Parsed notes feed the naming tests, so a parsing error
 * can show up there as well.
 */
import { describe, expect, it } from 'vitest'
import { NotaUtil } from './NotaUtil'
import { SistemaNotasUtils } from './SistemaNotasUtils'
import { TIPOS_NOTACAO, TipoNotacao } from './TipoNotacao'
import { TipoRegiaoNotasJuntas } from './TipoRegiaoNotasJuntas'

const { parseNotasStrTeclado: tecla, parseNotaStrBaixaria: baixo } = SistemaNotasUtils

describe('notes of the keyboard', () => {
  it.each([
    ['C4', 0, 0, 4, true, 25],
    ['C#4', 0, 1, 4, true, 26],
    ['Db4', 0, 1, 4, false, 26],
    ['A4', 0, 9, 4, true, 34],
    ['B8', 0, 11, 8, true, 84],
    ['C1', 0, 0, 1, true, -11],
    ['B4', 2, 1, 5, true, 38],
    ['C4', -1, 11, 3, true, 24],
    ['C4', -12, 0, 3, true, 13],
    ['C4', 12, 0, 5, true, 37],
  ])('%s moved by %i', (texto, numSemitonsTransposicao, idx, oitava, isSustenido, soundKey) => {
    // The sound keys in the table follow octave × 12 + pitch class − 23. B4 moved by 2 becomes
    // C#5, so 60 + 1 − 23 = 38, and keys may be negative, as C1 with −11 shows.
    const nota = tecla(texto, { numSemitonsTransposicao })
    expect([nota.idxNotaNormalizada, nota.oitava, nota.isNotacaoSustenido, nota.soundKey]).toEqual([idx, oitava, isSustenido, soundKey])
  })

  it('refuses a matrix of the wrong shape before it reads a cell', () => {
    // Each expected message is about the shape. A complaint about the unreadable "?" raised first
    // would not match it.
    expect(() => SistemaNotasUtils.parseMatrizNotas([['?'], ['?', '?']], 1, 2, false)).toThrow('i: 1, SISTEMA_STR[i].length: 2')
    expect(() => SistemaNotasUtils.parseMatrizNotas([['?']], 1, 2, false)).toThrow('checkNumLinhas: 2, SISTEMA_STR.length: 1')
  })
})

describe('notes of the bass board', () => {
  it.each([
    ['C', 0, 0, null, true],
    ['CM', 0, 0, 'MAIOR', true],
    ['Am', 0, 9, 'MENOR', true],
    ['G7', 0, 7, 'SETIMA', true],
    ['F#7d', 0, 6, 'SETIMA_DIM', true],
    ['Ebm', 0, 3, 'MENOR', false],
    ['Bb', 1, 11, null, false],
    ['B', 1, 0, null, true],
  ])('%s moved by %i', (texto, numSemitonsTransposicao, idx, acorde, isSustenido) => {
    // Transposition wraps the pitch class, B plus 1 giving 0, and keeps the spelling: Bb plus 1 is
    // 11 and still counts as flat.
    const nota = baixo(texto, { numSemitonsTransposicao })
    expect([nota.idxNotaNormalizada, nota.tipoAcorde, nota.isNotacaoSustenido]).toEqual([idx, acorde, isSustenido])
  })

  it('gives one sample one key, however the note is written', () => {
    expect(baixo('Db').soundKey).toBe(baixo('C#').soundKey)
    expect(baixo('Bb', { numSemitonsTransposicao: 1 }).soundKey).toBe(baixo('B').soundKey)
    expect(baixo('CM').soundKey).not.toBe(baixo('Cm').soundKey)
  })
})

describe('names of notes', () => {
  it.each([
    ['C4', 'C', 'C4'],
    ['C4', 'DO', 'Do4'],
    ['C4', 'SCHWYZERORGELI', 'C4'],
    ['A#4', 'SCHWYZERORGELI', 'Ais4'],
    ['Bb4', 'SCHWYZERORGELI', 'B4'],
    ['C4', 'SA', 'Sa4'],
    ['C4', 'NUMERACAO_LOCAL', '1'],
    ['C#4', 'NUMERACAO_LOCAL', ''],
    ['D4', 'C_INICIO_OITAVA', ''],
    ['C4', 'C_INICIO_OITAVA', 'C4'],
    ['C4', 'A1B2C3', 'Do4'],
    ['D4', 'A1B2C3', 'Re'],
    ['C4', 'NUMERACAO_LOCAL_INICIO_OITAVA', '14'],
  ] as const)('%s in %s is "%s"', (texto, notacao, nome) => {
    // The octave is requested in each row, so a missing one comes from the notation: Re appears
    // without its 4, and "14" is the number 1 followed by octave 4.
    expect(tecla(texto).toNotaExibirStr(notacao, true)).toBe(nome)
  })

  it('numbers every semitone on bass surfaces, and marks chords', () => {
    expect(tecla('C#4').toNotaExibirStr('NUMERACAO_LOCAL', false, { sonorizador: { isBaixaria: true } })).toBe('2')
    // A chord drops the octave even when asked for it.
    expect(baixo('Am').toNotaExibirStr('C', true)).toBe('A𝚖')
  })

  it('keeps the octave apart from the name, whichever was asked first', () => {
    const nota = tecla('E4')
    expect([nota.toNotaExibirStr('C', false), nota.toNotaExibirStr('C', true), nota.toNotaExibirStr('C', false)]).toEqual(['E', 'E4', 'E'])
  })

  it('pairs each plain notation with the one that names only octave starts', () => {
    for (const notacao of TIPOS_NOTACAO) {
      const inicio = TipoNotacao.getNotacao(notacao, true)
      const plena = TipoNotacao.getNotacao(notacao, false)
      expect(TipoNotacao.getNotacao(inicio, false)).toBe(plena)
      expect(tecla('D4').toNotaExibirStr(inicio, false)).toBe('')
    }
    // An inherited object property must not pass for a stored notation.
    expect(TipoNotacao.parseFromPrefs('toString')).toBe('C')
  })

  it('writes a letter name in another notation', () => {
    expect(NotaUtil.getNotaStrNaNotacao('Bb', 'DO')).toBe('Sib')
    expect(NotaUtil.getNotaStrNaNotacao('Bb', 'DO', { forcarAcidenteSustenido: true })).toBe('La#')
    // The name exists on each object's prototype, so only an own-property lookup leaves it
    // unchanged.
    expect(NotaUtil.getNotaStrNaNotacao('constructor', 'DO')).toBe('constructor')
  })
})

it('inverts chords', () => {
  const { MAIOR, SETIMA } = TipoRegiaoNotasJuntas
  // Shifts 0 and 1 both give the root position. Each further shift lifts the lowest tone by 12: 0
  // becomes 12, then 4 becomes 16.
  expect([0, 1, 2, 3].map(n => MAIOR.getIntervalosComShift(n))).toEqual([
    [0, 4, 7],
    [0, 4, 7],
    [4, 7, 12],
    [7, 12, 16],
  ])
  expect(SETIMA.getIntervalosComShift(4)).toEqual([11, 12, 16, 19])
  expect(TipoRegiaoNotasJuntas.getByCompactId('k')).toBe(TipoRegiaoNotasJuntas.SETIMA_MENOR)
  expect(TipoRegiaoNotasJuntas.getByCompactId('q')).toBeNull()
})
