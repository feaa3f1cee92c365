/*
 * Checks the drawing arithmetic of the game view without rendering anything: where the hand stands
 * over a key, when a figure breaks into two rows, and how glows are given out. The notes come from
 * `criarNota`, and geometry and clock are plain values that each test sets itself.
 */
import { signal } from '@preact/signals'
import { describe, expect, test } from 'vitest'
import { calcularGeometria } from '../../keyboard/geometriaTeclado'
import { criarPasso } from '../conteudo/NotaGeradora'
import type { NoteOnLicao } from '../conteudo/NoteOnLicao'
import { NotaCadenteContainer } from '../motor/NotaCadenteContainer'
import { EfeitosJogo } from './EfeitosJogo'
import { calcularLugarMao } from './HandNumDedos'
import { medirFita } from './PainelDemonstracao'

const DO4 = -20
/**
 * The note starts at 0, lasts 1 and has no tail. Its `noteValue` depends on the button alone, so
 * two calls for one button give equal values in different objects.
 */
function criarNota(numeroBotao: number, numDedo = 1, isRightHand = true): NotaCadenteContainer {
  const [notaGeradora] = criarPasso([[numeroBotao, numDedo]])
  const noteOn = { tipo: 'NoteOn', noteValue: `0_${numeroBotao}_1`, numDedo, isRightHand, notaGeradora } as NoteOnLicao
  return new NotaCadenteContainer(noteOn, numeroBotao, 0, 1, false)
}

describe('hand over the keys', () => {
  const geometria = calcularGeometria({
    larguraTeclaBranca: 80,
    porcentagemLarguraTeclaPreta: 0.7,
    larguraMinimaTeclaPreta: 20,
    sombraDireita: 6,
    sombraInferior: 15,
    topo: 0,
    altura: 256,
    porcentagemAlturaTeclaPreta: 0.6,
  })
  const teclado = { geometria: signal(geometria), deltaXSonorizador: -1500 }
  const LARGURA = 200
  /** Where each finger's tip is drawn, from the thumb on. */
  const PONTAS = [0.19, 0.34, 0.51, 0.68, 0.81]

  test.each([
    ['white key', DO4],
    ['black key', DO4 + 1],
  ])('the marked finger lies over the %s, on either hand', (_, numero) => {
    // Moves button numbers to list positions counted from 0: −20 becomes 36, and the black key −19
    // becomes 37.
    const indice = numero + 56
    // The keyboard's shift plus the key's left edge plus half its width: 40 for the white key,
    // half of `corpoPreta` for the black one.
    const centro = -1500 + (geometria.x[indice] ?? 0) + (numero === DO4 ? 80 : geometria.corpoPreta) / 2
    for (const [i, ponta] of PONTAS.entries())
      for (const isRightHand of [true, false]) {
        const lugar = calcularLugarMao([criarNota(numero, i + 1, isRightHand)], teclado, LARGURA)
        // The left hand is drawn in a mirror.
        expect((lugar?.x ?? 0) + LARGURA * (isRightHand ? ponta : 1 - ponta)).toBeCloseTo(centro)
      }
  })
})

test.each([
  [16, 700, false],
  [20, 700, true],
  [20, 800, false],
  [32, 640, true],
])('a figure of %i notes on a screen %i wide stands in two rows: %s', (notas, largura, isDuasLinhas) => {
  // Every group holds a single note, and the buttons repeat after eight, so only the number of
  // groups and the screen width differ between the cases.
  const celula = Array.from({ length: notas }, (_, i) => [criarNota(DO4 + (i % 8))])
  const fita = medirFita(celula, largura, 36, 1)
  expect(fita.isDuasLinhas).toBe(isDuasLinhas)
  expect(fita.corte * fita.largura).toBeLessThanOrEqual(largura)
})

test('the sixth held key finds no glow; one that is let go makes room', () => {
  let agora = 0
  const efeitos = new EfeitosJogo(() => agora)
  const notas = Array.from({ length: 6 }, (_, i) => criarNota(DO4 + i))
  const acesas = () => efeitos.glows.filter(g => g.fim === null).map(g => g.numeroBotao - DO4)
  for (const nota of notas) efeitos.receber({ tipo: 'GLOW_LINHA', nota })
  expect(acesas()).toEqual([0, 1, 2, 3, 4])
  // A fresh object for the same button ends the glow, so the release must not depend on getting
  // the pressed note itself.
  efeitos.receber({ tipo: 'GLOW_LINHA_FIM', nota: criarNota(DO4 + 2), isSoltouNoTempo: true })
  agora = 200
  // The new key takes the place of the released one, which is why 5 stands third in the expected
  // list and not last.
  efeitos.receber({ tipo: 'GLOW_LINHA', nota: criarNota(DO4 + 5) })
  expect(acesas()).toEqual([0, 1, 5, 3, 4])
})
