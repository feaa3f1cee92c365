/*
 * Checks the foundation's small value helpers against fixed inputs: number texts, image
 * references, addresses, dates, gains, placement, lists, weighted draws, locales, gravity and log
 * lines. The cases share no state and can run in any order. Chance is pinned by passing seeds, and
 * the log tests pass a written stack, so results don't hang on the run. Where text is also read
 * back, the same value goes both ways.
 */
import { describe, expect, it } from 'vitest'
import {
  calcMediaPonderada,
  enumFromString,
  gerarCombinacoesNListasCartesianProd,
  getCircular,
  getRamdomItemProb,
  tryGet,
  unique,
} from './colecoes'
import { orientacaoDaGravidade } from './DeviceOrientationUtil'
import { paisDoLocale } from './dispositivo'
import { doubleParaTexto, textoParaDouble } from './doubleParaTexto'
import { ImageHolder } from './ImageHolder'
import { LTRB } from './LTRB'
import { LWHB } from './LWHB'
import { calcPosicaoByAlignment, calcVolComPan, snapToNearest } from './medidas'
import { Pair } from './Pair'
import { formatarLinha } from './registro'
import { TipoVKApp } from './TipoVKApp'
import { getDateTimeFormatStr, getElapsedTimeEmStr, listToString, mapToString, removeDecimalZeroFormat } from './textos'
import { urlAsset } from './urlAsset'

describe('texts of numbers', () => {
  it.each([
    [12, '12.0'],
    [3.5, '3.5'],
    [-0.1, '-0.1'],
    [0, '0.0'],
    [22 / 3, '7.333333333333333'],
  ])('%d reads %s and back', (numero, texto) => {
    // A whole number keeps its ".0", and 22 / 3 keeps all its digits, so that reading the text
    // back gives exactly the same double.
    expect(doubleParaTexto(numero)).toBe(texto)
    expect(textoParaDouble(texto)).toBe(numero)
  })

  it('a rectangle survives, half of one is an error', () => {
    const lwhb = new LWHB(1, 2, 3, 4.5)
    expect(LWHB.toCompactStr(lwhb)).toBe('1.0_2.0_3.0_4.5')
    expect(LWHB.fromCompactStr('1.0_2.0_3.0_4.5')).toEqual(lwhb)
    // Four parts with one unreadable and two good parts alone must both fail, so a damaged record
    // can't become a rectangle with NaN or missing sides.
    expect(() => LWHB.fromCompactStr('1.0_2.0_x_4')).toThrow(SyntaxError)
    expect(() => LWHB.fromCompactStr('1.0_2.0')).toThrow(SyntaxError)
    expect(`${LTRB.fromSingle(10).mult()}`).toBe('LTRB{l: 12.0, t: 12.0, r: 12.0, b: 12.0}')
  })
})

describe('image references', () => {
  it('keep the slice in logical pixels', () => {
    const fatia = { left: 50, top: 30, right: 486, bottom: 316 }
    const ih = ImageHolder.v3('bg/x.webp', { scale: 2, centerSlice: fatia })
    // Scale 2 halves each edge of the slice: 50, 30, 486, 316 become 25, 15, 243, 158. The path
    // also gains the "images/" folder.
    expect(ih).toMatchObject({ path: 'images/bg/x.webp', centerSlice: { left: 25, top: 15, right: 243, bottom: 158 } })
    // The plain constructor stores the slice as given; only v3 converts it, and not when
    // transfomarCenterSliceComScale is false.
    expect(new ImageHolder('x', null, fatia)).toMatchObject({ scale: null, centerSlice: fatia })
    expect(ImageHolder.v3('x', { scale: 2, centerSlice: fatia, transfomarCenterSliceComScale: false }).centerSlice).toEqual(fatia)
    expect(ih.toJson()).toEqual({ path: 'images/bg/x.webp', scale: 2, centerSlice: '25.0_15.0_243.0_158.0', isAsset: true })
    // The spread makes a plain object, as a parsed record would be, so nothing of the class helps
    // fromJson.
    expect(ImageHolder.fromJson({ ...ih.toJson() })).toEqual(ih)
  })

  it('a record without the asset mark is a file', () => {
    const arquivo = ImageHolder.v3('/sanfonas/a.webp', { concatenarPastaImagesDefault: false, isAsset: false })
    expect(ImageHolder.fromJson({ ...arquivo.toJson() })).toMatchObject({ path: '/sanfonas/a.webp', isAsset: false })
    // With isFromFirebase the path stays without "images/", although nobody switched the folder
    // off.
    expect(ImageHolder.v3('nuvem/a.webp', { isFromFirebase: true }).path).toBe('nuvem/a.webp')
    expect(() => ImageHolder.fromJson({ path: 'x', centerSlice: '1_2_3' })).toThrow(SyntaxError)
  })
})

it('addresses survive the signs in names', () => {
  // The slashes stay as separators while "+", "$", "#" and the space are encoded. The ")" stays
  // because encodeURIComponent leaves it alone.
  expect(urlAsset('assets/itens/Piano+Fantasia$bs-grand_piano_1)x#2 b')).toBe('/assets/itens/Piano%2BFantasia%24bs-grand_piano_1)x%232%20b')
})

it.each([
  [65, '1:05'],
  [605, '10:05'],
  [3725, '62:05'],
  [0, '0:00'],
])('%d seconds read %s', (s, texto) => {
  expect(getElapsedTimeEmStr(s * 1_000_000)).toBe(texto)
})

it('dates can name files', () => {
  // Month 2 is March. The date is built and read in local time, so the expected text holds in
  // every time zone.
  const data = new Date(2025, 2, 7, 9, 5, 2)
  expect([getDateTimeFormatStr(data, false), getDateTimeFormatStr(data, true)]).toEqual(['2025-03-07 09-05-02', '07-03-2025 09-05-02'])
})

it.each([
  [0.5, 0.8, null, [0.4, 0.8]],
  [-0.25, 0.8, null, [0.8, 0.6]],
  [1.5, 0.8, null, [0, 0.8]],
  [0, 3, new Pair(0, 2), [2, 2]],
])('pan %d at volume %d', (pan, volume, volMinMax, [a, b]) => {
  const ganhos = calcVolComPan(pan, volume, { volMinMax })
  expect(ganhos.a).toBeCloseTo(a as number)
  expect(ganhos.b).toBeCloseTo(b as number)
})

it('places and snaps', () => {
  const filho = { width: 100, height: 50 }
  const pai = { width: 300, height: 250 }
  // Centred, half the free space lies before the child: (300 − 100) / 2 and (250 − 50) / 2 are
  // both 100. At 1, 1 all of it does, hence 200.
  expect(calcPosicaoByAlignment({ x: 0, y: 0 }, filho, pai)).toEqual({ x: 100, y: 100 })
  expect(calcPosicaoByAlignment({ x: 1, y: 1 }, filho, pai)).toEqual({ x: 200, y: 200 })
  // Four divisions mean steps of 0.25: 0.3 × 4 = 1.2 rounds to 1 step, 0.4 × 4 = 1.6 to 2 steps.
  // 1.7 ends at the upper limit, 1.
  expect([0.3, 0.4, 1.7].map(v => snapToNearest(4, v))).toEqual([0.25, 0.5, 1])
  expect(() => snapToNearest(0, 1)).toThrow('divisions deve ser > 0')
})

it('lists', () => {
  const lista = [1, 2, 1, 3]
  // toBe asks for the same array: duplicates are removed in place, and the caller's list changes.
  expect(unique(lista)).toBe(lista)
  expect(lista).toEqual([1, 2, 3])
  // Indexes wrap both ways: −1 is the last item, and 4 in a list of three is item 1. tryGet
  // doesn't wrap and gives null past the end.
  expect([getCircular(['a', 'b', 'c'], -1), getCircular(['a', 'b', 'c'], 4), tryGet([1, 2, 3], 3)]).toEqual(['c', 'b', null])
  expect(
    gerarCombinacoesNListasCartesianProd<unknown>([
      [1, 2],
      ['a', 'b'],
    ]),
  ).toEqual([
    [1, 'a'],
    [1, 'b'],
    [2, 'a'],
    [2, 'b'],
  ])
  expect(gerarCombinacoesNListasCartesianProd([[1], []])).toEqual([])
  // (1 × 1 + 3 × 3) / (1 + 3) = 2.5. Weights that sum to 0 or don't match the values in number
  // give −1.
  expect([calcMediaPonderada([1, 3], [1, 3]), calcMediaPonderada([1, 3], [0, 0]), calcMediaPonderada([1], [1, 2])]).toEqual([2.5, -1, -1])
  expect(enumFromString(TipoVKApp.values, 'HARMONIUM')).toBe(TipoVKApp.HARMONIUM)
  expect(enumFromString(['a'], null)).toBeNull()
  expect(() => enumFromString(['a'], 'b')).toThrow('b')
})

it('draws by weight, and evenly when the weights say nothing', () => {
  for (let seed = 0; seed < 50; seed++) {
    expect(getRamdomItemProb(['a', 'b'], [0, 1], seed)).toBe('b')
    expect(getRamdomItemProb(['a', 'b'], [1, 0], seed)).toBe('a')
  }
  // Two zero weights for three items can't steer the draw, so each item must turn up within the 50
  // seeds.
  const sorteados = new Set(Array.from({ length: 50 }, (_, seed) => getRamdomItemProb(['a', 'b', 'c'], [0, 0], seed)))
  expect(sorteados.size).toBe(3)
  // These weights sum to 0 as well, yet a negative one must throw and not fall back to the even
  // draw.
  expect(() => getRamdomItemProb(['a', 'b'], [1, -1])).toThrow('negativas')
})

it('collections as texts', () => {
  expect([listToString([1, 2, 3]), listToString([]), listToString([1, 2], { addSize: false, separator: ',' })]).toEqual([
    '(3) [1, 2, 3]',
    '(0) []',
    '[1,2]',
  ])
  expect(mapToString(new Map([['a', 1]]))).toBe('(1): {\n    a -> 1,\n   }')
  expect([mapToString(null), mapToString(new Map())]).toEqual(['null', '(0): {\n   }'])
  expect([removeDecimalZeroFormat(1, 2), removeDecimalZeroFormat(1, 2.5)]).toEqual(['2', '2.5'])
})

// ZR is the former code of Zaire, now CD. A script such as Deva is skipped, and 419 is a region
// number and no country.
it.each([
  ['pt-BR', 'br'],
  ['fr_ZR', 'cd'],
  ['hi-Deva-IN', 'in'],
  ['es-419', null],
  ['en', null],
])('the country of %s is %s', (locale, pais) => {
  expect(paisDoLocale(locale)).toBe(pais)
})

// Lying flat, gravity is almost all on z and the orientation passed in stays. When x and y pull
// equally, portrait wins.
it.each([
  [0.1, 0.2, 9.8, 'portraitDown'],
  [9, 1, 1, 'landscapeRight'],
  [-9, 1, 1, 'landscapeLeft'],
  [1, -9, 1, 'portraitDown'],
  [5, 5, 1, 'portraitUp'],
])('gravity %d, %d, %d means %s', (x, y, z, esperada) => {
  expect(orientacaoDaGravidade(x, y, z, 'portraitDown')).toBe(esperada)
})

it('a log line names who called', () => {
  const stack = `Error
    at logd (http://localhost/src/foundation/registro.ts?t=1:12:9)
    at GerenciadorDownloads.iniciarDownloadAssetOnDemand (http://localhost/src/platform/GerenciadorDownloads.ts:812:5)`
  expect(formatarLinha('antes', stack)).toBe('f:0   GerenciadorDownloads(812).iniciarDownloadAssetOnDemand() | antes')
  const curta = formatarLinha('m', 'Error\n    at logd (a.ts:1:1)\n    at soma (b.ts:2:3)')
  // The prefix takes 6 characters, the padded caller 47 and " | " 3, so the message starts at 56.
  // The search begins at 12 to pass the "m" in "soma".
  expect([curta.indexOf('m', 12), curta.startsWith('f:0   soma(2) ')]).toEqual([56, true])
  expect(formatarLinha('m', 'Error')).toBe(`f:0   ${' '.repeat(47)} | m`)
})
