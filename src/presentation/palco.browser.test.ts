/*
 * Runs the stage painter on a real canvas and finds the falling head by reading pixels back, then
 * checks that the curtain recovers from failing work. The painter gets its size, keyboard, song
 * and clock in that order, and time is passed in as plain numbers, so no frame has to be waited
 * for.
 */
import { describe, expect, it } from 'vitest'
import { AnimCortinaState } from './AnimCortina'
import { calcVelocidadePx } from './medidasPalco'
import { PintorPalco } from './palco/PintorPalco'

const ALTURA = 300

function criarPalco(velocidade: number) {
  const canvas = document.createElement('canvas')
  const ctx = canvas.getContext('2d', { willReadFrequently: true })
  if (!ctx) throw new Error('This browser has no canvas')
  const pintor = new PintorPalco(ctx)
  pintor.medir({
    largura: 200,
    altura: ALTURA,
    densidade: 1,
    tamanhoCabeca: 40,
    velocidade: calcVelocidadePx(velocidade),
    numNotas: 4,
    numFaiscas: 0,
  })
  // Each key starts at 80 and a white one is 40 wide, so the note on key 0 falls along x = 100,
  // the column that is read below.
  pintor.setTeclado(0, { x: Float64Array.from({ length: 96 }, () => 80), larguraBranca: 40, larguraPreta: 20 })
  /** Middle of the brightest rows over the key: that of a head. */
  const acharCabeca = () => {
    // The lowest 12 rows of the stage are left out, because the fire on the touch line could
    // outshine the head.
    const { data } = ctx.getImageData(100, 0, 1, ALTURA - 12)
    const linhas = Array.from({ length: ALTURA - 12 }, (_, y) => (data[4 * y + 1] ?? 0) * (data[4 * y + 3] ?? 0))
    const maior = Math.max(...linhas)
    return (linhas.indexOf(maior) + linhas.lastIndexOf(maior)) / 2
  }
  return { pintor, acharCabeca }
}

describe('falling notes', () => {
  it.each([0, 0.5, 1])('reach their key with the sound, at speed %d', velocidade => {
    const { pintor, acharCabeca } = criarPalco(velocidade)
    pintor.setMusica(Float64Array.of(10, 10.2, 0, 0))
    const px = calcVelocidadePx(velocidade)
    pintor.relogio.acertar(10 - 200 / px, 1000, 1)
    pintor.pintar(1000)
    expect(Math.abs(acharCabeca() - (ALTURA - 8 - 200))).toBeLessThan(4)
    pintor.pintar(1000 + (100 / px) * 1000)
    expect(Math.abs(acharCabeca() - (ALTURA - 8 - 100))).toBeLessThan(4)
    expect(pintor.pintar(1000 + 60_000)).toBe(false)
  })
})

describe('the curtain', () => {
  it('opens again when the work behind it fails, and takes one wish at a time', async () => {
    const cortina = new AnimCortinaState()
    // Not awaited, so that it is still running when the second wish comes; that one must answer
    // false without starting its work.
    const primeira = cortina.executarAnimacaoCortina(() => Promise.reject(new Error('no song')), { fator: 0.05 })
    expect(await cortina.executarAnimacaoCortina(async () => expect.unreachable(), { fator: 0.05 })).toBe(false)
    await expect(primeira).rejects.toThrow('no song')
    expect(document.querySelector('.cortina')).toBeNull()
    expect(cortina.isLivre).toBe(true)
  })
})
