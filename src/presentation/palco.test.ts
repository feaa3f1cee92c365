/*
 * Pins down the arithmetic behind the stage without drawing anything: how the height is shared,
 * how long a note travels, how rising notes are reused, how the song clock smooths its readings,
 * and how the width is divided among lights. Times are handed in as numbers, so each result can be
 * worked out by hand.
 */
import { describe, expect, it } from 'vitest'
import type { BotaoState } from '../keyboard/BotaoState'
import { calcAlturaTeclado, calcDuracaoPercurso, calcQueda } from './medidasPalco'
import { NotasSubindo } from './palco/NotasSubindo'
import { RelogioMusica } from './palco/RelogioMusica'
import { calcularSegmentos } from './segmentosLuz'

describe('room for keys and notes', () => {
  it.each([
    { nome: 'a phone leaves the notes their least height', largura: 640, altura: 360, isTablet: false, tecla: 70, espera: 226 },
    { nome: 'the narrowest keys are the lowest', largura: 640, altura: 360, isTablet: false, tecla: 640 / 56, espera: 100 },
    { nome: 'a tablet shares by its own measure', largura: 1280, altura: 800, isTablet: true, tecla: 96, espera: 480 },
    { nome: 'upright the stage is tall', largura: 390, altura: 844, isTablet: false, tecla: 80, espera: 253.2 },
    { nome: 'a screen whose narrowest keys are wide ones', largura: 2560, altura: 1440, isTablet: true, tecla: 39, espera: 864 },
    { nome: 'a window without room', largura: 300, altura: 100, isTablet: false, tecla: 20, espera: 0 },
  ])('$nome', ({ largura, altura, isTablet, tecla, espera }) => {
    // The last argument is the width of the narrowest key, a 56th of the screen. The second case
    // has exactly that width, while at 2560 pixels it is about 45.7 and the given 39 lies below
    // it.
    expect(calcAlturaTeclado({ largura, altura, isTablet }, tecla, largura / 56)).toBeCloseTo(espera, 1)
  })

  it('gives a note the time that its way takes', () => {
    expect([calcDuracaoPercurso(0.5, 300, 45.5), calcQueda(0.5, 300, 45.5)]).toEqual([3069, 2614])
    // A speed of 7 takes as long as 1, so values beyond the range do not make notes faster.
    expect(calcDuracaoPercurso(7, 300, 40)).toBe(calcDuracaoPercurso(1, 300, 40))
  })
})

describe('rising notes', () => {
  it('launches no more than there are, and a late release leaves the note that took the place alone', () => {
    const notas = new NotasSubindo()
    notas.dimensionar(2)
    // Two places for three notes: the third is refused and no older note is pushed out.
    expect([1, 2, 3].map(id => notas.lancar(id, 0, 40, 1000, 0.1))).toEqual([true, true, false])
    notas.soltar(1, 1500)
    // At 0.1 pixels a millisecond the head has risen for 1000 ms and the tail, let go at 1500, for
    // 500 ms.
    expect(notas.notas[0]?.getSubida(2000)).toBeCloseTo(100)
    expect(notas.notas[0]?.getSubidaCauda(2000)).toBeCloseTo(50)
    // The tail of note 1 is at 150, beyond 120, so its place becomes free; note 2 is still held
    // and keeps its own.
    notas.recolher(3000, 120)
    expect(notas.lancar(4, 0, 41, 3000, 0.2)).toBe(true)
    // Id 1 is no longer in use. Note 4, now in the same place, therefore stays held and its tail
    // does not leave the key.
    notas.soltar(1, 3100)
    expect(notas.notas[0]?.getSubidaCauda(9000)).toBe(0)
  })
})

describe('clock of the falling notes', () => {
  it('runs smoothly over the grain of the sound clock, and follows jumps and pauses at once', () => {
    const relogio = new RelogioMusica()
    relogio.acertar(10, 0, 1)
    relogio.acertar(10.19, 200, 1)
    // Running on by itself the clock would stand at 10.2, while 10.19 was reported. The tolerance
    // of 0.005 lets a small correction pass but not a step back to 10.19.
    expect(relogio.getPosicao(200)).toBeCloseTo(10.198)
    // Far from the expected 10.39, so it is taken over whole; 100 ms later the clock shows 3.1.
    relogio.acertar(3, 400, 1)
    expect(relogio.getPosicao(500)).toBeCloseTo(3.1)
    // A rate of 0 holds the position, however late it is asked for.
    relogio.acertar(3.1, 500, 0)
    expect(relogio.getPosicao(9000)).toBeCloseTo(3.1)
  })
})

describe('light on the keys', () => {
  const tecla = (x: number) => ({ botao: {} as BotaoState, x, largura: 60 })
  it.each([
    { nome: 'one key lights the whole width', x: [300], luzes: [330], fins: [800] },
    { nome: 'neighbours share a light between them', x: [360, 300], luzes: [360], fins: [800] },
    { nome: 'distant keys have one each, side by side', x: [100, 600], luzes: [130, 630], fins: [510, 800] },
  ])('$nome', ({ x, luzes, fins }) => {
    // The second case gives its keys from right to left: together they cover 300 to 420, with the
    // light in the middle at 360. In the third, the border at 510 lies 120, half of 240, before
    // the light at 630.
    const segmentos = calcularSegmentos(x.map(tecla), 240, 800)
    // posLuz counts from the left edge of its own segment.
    expect(segmentos.map(s => s.left + s.posLuz)).toEqual(luzes)
    expect(segmentos.map(s => s.left + s.largura)).toEqual(fins)
    expect(segmentos[0]?.left).toBe(0)
  })
})
