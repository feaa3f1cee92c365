/*
 * Tests the panel above the keys with real touches: the sustain pedal, two fingers on its buttons,
 * and the chord and hold settings of the keys. Helpers find a control's middle, play a short note
 * and wait for silence, and the tests judge the result by loudness, by the number of voices and by
 * the level of single pitches. Waiting for silence between measurements matters, since a note
 * still ringing would be counted into the next one.
 */
import { afterAll, afterEach, describe, expect, test } from 'vitest'
import { hzDeC4, Instrumento } from './Instrumento'

let piano: Instrumento
afterEach(async () => {
  expect(piano.falhas).toEqual([])
  await piano.fechar()
})
afterAll(() => Instrumento.encerrar())

/**
 * Loudness below which the output counts as silent. Tests for ringing ask for ten times as much,
 * which leaves a gap between the two verdicts.
 */
const SILENCIO = 1e-4
const botao = (nome: string | RegExp) => piano.pagina.getByRole('button', { name: nome, exact: true })
const escolher = (texto: string) => piano.pagina.getByText(texto, { exact: true }).tap()
/** Middle of a control on the screen. */
const meio = async (nome: string) => {
  const caixa = await piano.pagina.getByLabel(nome, { exact: true }).boundingBox()
  if (!caixa) throw new Error(`${nome} is not on the screen`)
  return { x: caixa.x + caixa.width / 2, y: caixa.y + caixa.height / 2, altura: caixa.height }
}
/**
 * Finger 9 is not used elsewhere here, so a note can be played while other fingers hold the pedal
 * or a chord.
 */
const nota = async (x = 400, y = 350) => {
  await piano.descer(9, x, y)
  await piano.esperar(150)
  await piano.subir(9)
}
/**
 * Asks for both no voices and no audible output. Polling the pair shows in a failure which half
 * was missing.
 */
const esperarSilencio = () =>
  expect
    .poll(async () => [await piano.vozes(), (await piano.ouvir(0.1)).rms < SILENCIO], { timeout: 8000, interval: 200 })
    .toEqual([0, true])

describe('the sustain pedal', () => {
  /** How loud a note still is, half a second after its key was let go. */
  const ressonancia = async () => {
    await nota()
    await piano.esperar(500)
    const { rms } = await piano.ouvir(0.1)
    // Even with the pedal down the note has to die away within the 8 seconds of the poll.
    await esperarSilencio()
    return rms
  }

  test('rings while a finger holds it, stays down past half way, and lets go when it is drawn up', async () => {
    piano = await Instrumento.abrir()
    const pedal = await meio('Sustain pedal')
    await piano.descer(1, pedal.x, pedal.y - 8)
    expect(await ressonancia()).toBeGreaterThan(10 * SILENCIO)
    await piano.subir(1)
    expect(await ressonancia()).toBeLessThan(SILENCIO)

    const arrastar = async (de: number, ate: number) => {
      // Five points make one stroke: from -8 to 8 the finger lands at -8 and moves through -4, 0
      // and 4 to 8. The first must be a touch, because a move needs a finger that is already down.
      for (let i = 0; i <= 4; i++) await piano[i ? 'mover' : 'descer'](1, pedal.x, pedal.y + de + ((ate - de) * i) / 4)
      await piano.subir(1)
    }
    await arrastar(-8, 8)
    expect(await ressonancia()).toBeGreaterThan(10 * SILENCIO)
    await arrastar(8, -8)
    expect(await ressonancia()).toBeLessThan(SILENCIO)
  })

  test('lets go when the system takes the finger away', async () => {
    piano = await Instrumento.abrir()
    const pedal = await meio('Sustain pedal')
    await piano.descer(1, pedal.x, pedal.y)
    await nota()
    // The finger on the pedal is not lifted by the test, so the silence must follow from the
    // cancelled touch.
    await piano.cancelar()
    await esperarSilencio()
  })
})

test('a second finger on the panel is ignored while a chord goes on', async () => {
  piano = await Instrumento.abrir()
  for (const [dedo, x] of [180, 340, 500].entries()) await piano.descer(dedo, x, 350)
  const modos = await meio('Keyboard Modes')
  const toque = await meio('Key Touch Options')
  await piano.descer(5, modos.x, modos.y)
  await piano.descer(6, toque.x, toque.y)
  await piano.subir(6)
  await piano.esperar(600)
  // Finger 6 has been lifted from its button, finger 5 still rests on another. Neither may have
  // opened a dialog yet; lifting finger 5 then opens its own.
  expect(await piano.pagina.getByRole('dialog').allTextContents()).toEqual([])
  expect(await piano.vozes()).toBeGreaterThanOrEqual(3)
  await piano.subir(5)
  await piano.pagina.getByRole('dialog', { name: 'Keyboard Modes' }).waitFor()
  expect(await piano.vozes()).toBeGreaterThanOrEqual(3)
  for (const dedo of [0, 1, 2]) await piano.subir(dedo)
  await esperarSilencio()
})

const teclas = (hz: readonly number[]) => piano.niveis(hz.map(h => hzDeC4(h)))

test('bands of a key sound three chords; held and alone, a second tap ends in silence', async () => {
  piano = await Instrumento.abrir()
  await botao('Key Touch Options').tap()
  for (const acorde of ['MAJOR', 'MINOR', '7TH']) await escolher(acorde)
  await piano.pagina.keyboard.press('Escape')
  await piano.pagina.getByRole('dialog').waitFor({ state: 'detached' })
  // C5 begins in the middle of the screen: bottom, middle and top of its key.
  for (const [y, soa, cala] of [
    [340, [12, 16, 19], [15, 22]],
    [256, [12, 15, 19], [16, 22]],
    [170, [12, 16, 19, 23], [15, 22]],
  ] as const) {
    await piano.descer(1, 440, y)
    await piano.esperar(500)
    // The weakest wanted tone must be four times as strong as the strongest unwanted one. In the
    // middle band 15 is the minor third and has to sound, while the major third 16 must be
    // missing.
    expect(Math.min(...(await teclas(soa)))).toBeGreaterThan(4 * Math.max(...(await teclas(cala))))
    await piano.subir(1)
    await esperarSilencio()
  }
  await botao('Key Touch Options').tap()
  await piano.pagina.getByRole('switch', { name: /^Hold mode/ }).tap()
  await escolher('STOPPING\nFADE')
  await piano.pagina.keyboard.press('Escape')
  await piano.pagina.getByRole('dialog').waitFor({ state: 'detached' })
  await nota(440, 340)
  await piano.esperar(800)
  // The finger is long gone, so these three voices are the held major chord of the bottom band.
  expect(await piano.vozes()).toBe(3)
  // Another key takes over; the same one ends it.
  await nota(520, 256)
  await piano.esperar(800)
  // Still three and not six: the new chord has replaced the held one.
  expect(await piano.vozes()).toBe(3)
  await nota(520, 256)
  await esperarSilencio()
})
