import { describe, expect, it } from 'vitest'
import { valoresDosDigitos } from './AnimatedFlipCounter'
import { calculateFontSize } from './AutoSizeText'
import { formatarRestante } from './Countdown'
import { truncateMiddleByWidth } from './MiddleEllipsisText'
import { TextoEstilizadoHolder } from './TextoEstilizadoHolder'

describe('middle ellipsis', () => {
  const porLetra = (t: string) => t.length * 10
  // The two dots take 20 of the width: at 80, 60 remain for six letters, three from each end. The
  // dots come back even where they don't fit.
  it.each([
    ['fits', 'abcdefghij', 100, 0.5, 'abcdefghij'],
    ['half and half', 'abcdefghij', 80, 0.5, 'abc..hij'],
    ['all from the end', 'abcdefghij', 60, 0, '..ghij'],
    ['all from the start', 'abcdefghij', 60, 1, 'abcd..'],
    ['narrower than the dots', 'abcdefghij', 15, 0.5, '..'],
  ])('%s', (_, texto, largura, fracao, esperado) => {
    expect(truncateMiddleByWidth(texto, porLetra, largura, fracao)).toBe(esperado)
  })

  it('never cuts a letter in two', () => {
    // Counts whole graphemes, since `length` would count several units for one emoji. Of 40, the
    // dots leave room for one grapheme at each end.
    const medir = (t: string) => [...new Intl.Segmenter().segment(t)].length * 10
    expect(truncateMiddleByWidth('👩‍🎤👩‍🎤क्षक्षनि', medir, 40, 0.5)).toBe('👩‍🎤..नि')
  })
})

describe('tagged text', () => {
  const ler = (texto: string) =>
    TextoEstilizadoHolder.parseTextoComTagsMirvaneV2(texto).map(r => [r.texto, r.opcoes.isBold ? 'b' : r.opcoes.isItalic ? 'i' : ''])

  // Tag names ignore case. A tag nested in another, left open or spanning a line break stays in
  // the text as written.
  it.each([
    [
      'a <b>b</b> c <I>d</I> e',
      [
        ['a ', ''],
        ['b', 'b'],
        [' c ', ''],
        ['d', 'i'],
        [' e', ''],
      ],
    ],
    ['<b>x<i>y</i></b>', [['x<i>y</i>', 'b']]],
    ['<b>open', [['<b>open', '']]],
    ['<b>two\nlines</b>', [['<b>two\nlines</b>', '']]],
    ['', []],
  ])('%j', (texto, esperado) => expect(ler(texto)).toEqual(esperado))
})

describe('text that fits its box', () => {
  const cabeAte = (limite: number) => (tamanho: number) => tamanho <= limite
  // The wanted 40 exceeds the maximum, so 30 is the most any case can return.
  const busca = { fontSize: 40, minFontSize: 12, maxFontSize: 30, step: 1, escala: 1 }
  it.each([
    ['as wanted, but no larger than the maximum', 100, [30, true]],
    ['the largest step that fits', 21.4, [21, true]],
    ['the smallest when none fits', 5, [12, false]],
  ])('%s', (_, limite, esperado) => expect(calculateFontSize(busca, cabeAte(limite))).toEqual(esperado))
})

it('a counter rolls each place through what it passes', () => {
  // Each place holds the number cut off there, not its digit, and the sign is dropped.
  expect(valoresDosDigitos(-123)).toEqual([1, 12, 123])
  expect(valoresDosDigitos(0)).toEqual([0])
})

it('a countdown has two digits at least, and as many hours as it takes', () => {
  expect(formatarRestante(3_723_000)).toBe('01:02:03')
  expect(formatarRestante(125 * 3_600_000)).toBe('125:00:00')
})
