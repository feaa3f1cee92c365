/*
 * Records two notes, stores them under a name full of markup and path characters, and plays them
 * back after a reload, comparing pitch and lit keys with what was pressed. Playback is followed by
 * polling: the keyboard canvas is read for blue pixels, and when some appear the sound is
 * measured. A second test reloads in the middle of a recording and expects to be asked about
 * saving it.
 */
import { afterAll, afterEach, expect, test } from 'vitest'
import { cents, hzDeC4, Instrumento } from './Instrumento'

let piano: Instrumento
afterEach(async () => {
  expect(piano.falhas).toEqual([])
  await piano.fechar()
})
afterAll(() => Instrumento.encerrar())

/** Middle of a white key, counted from C4, in an 844 wide window. */
const branca = (n: number) => 422 + (n - 6.5) * 80
const botao = (nome: string) => piano.pagina.getByRole('button', { name: nome, exact: true })

/** Places along the keys where one of them is lit blue. */
const getLuzes = () =>
  piano.pagina.evaluate(() => {
    const y = innerHeight - 60
    const azuis: number[] = []
    for (const canvas of document.querySelectorAll<HTMLCanvasElement>('main canvas')) {
      const caixa = canvas.getBoundingClientRect()
      // Only a canvas that crosses this height and spans at least half the window can hold the
      // keys.
      if (caixa.top > y || caixa.bottom < y || caixa.width < innerWidth / 2) continue
      // Canvas pixels per CSS pixel: a canvas 1688 wide shown at 844 gives 2, and its column 900
      // lies 450 to the right of its left edge.
      const escala = canvas.width / caixa.width
      const linha = canvas.getContext('2d')?.getImageData(0, Math.round((y - caixa.top) * escala), canvas.width, 1).data ?? []
      // Four bytes make a pixel, red first and blue third. White and grey have equal channels, so
      // the difference leaves them out.
      for (let x = 0; x < canvas.width; x++) if ((linha[4 * x + 2] ?? 0) - (linha[4 * x] ?? 0) > 60) azuis.push(caixa.left + x / escala)
    }
    return azuis
  })

test('a performance with an awkward name comes back after a reload: the same keys light up and sound', async () => {
  const nome = '<b>100%24</b> $,d-9 / "..".mid'
  piano = await Instrumento.abrir()
  const { pagina } = piano
  await botao('Record').tap()
  // Keys 3 and 7 are F4 and C5, touched at x 142 and 462; the pitches expected below are therefore
  // 5 and 12 semitones above C4.
  for (const tecla of [3, 7]) {
    await piano.descer(1, branca(tecla), 340)
    await piano.esperar(700)
    await piano.subir(1)
    await piano.esperar(500)
  }
  await botao('Stop recording').first().tap()
  // On a phone the name is typed on a page of its own.
  await pagina.getByText('Done', { exact: false }).last().waitFor()
  // Selects whatever the field already holds, so that typing replaces it.
  await pagina.keyboard.press('ControlOrMeta+a')
  await pagina.keyboard.type(nome)
  await pagina.getByText('Done', { exact: false }).last().tap()
  await pagina.getByText('Recording has been saved').waitFor()

  await piano.recarregar()
  await botao('Songs and recordings').tap()
  await pagina.getByText(nome, { exact: true }).tap()
  await pagina.getByText('Standard Piano').tap()
  const ouvidas: { hz: number; x: number }[] = []
  for (let vez = 0; vez < 60 && ouvidas.length < 2; vez++) {
    await piano.esperar(50)
    const luzes = await getLuzes()
    if (luzes.length === 0) continue
    await piano.esperar(400)
    ouvidas.push({ hz: (await piano.ouvir(0.15)).hz, x: luzes.reduce((a, b) => a + b) / luzes.length })
    // Waits for the key to go dark, or the same note would be counted as the second one.
    while ((await getLuzes()).length > 0) await piano.esperar(30)
  }
  // The keyboard has moved so that the five keys from F to C stand in the middle, each of them 100 wide.
  expect(ouvidas.map(({ x }) => Math.round((x - 422) / 100))).toEqual([-2, 2])
  for (const [i, { hz }] of ouvidas.entries()) expect(Math.abs(cents(hz, hzDeC4(i === 0 ? 5 : 12)))).toBeLessThan(15)
  await botao('Record').waitFor()
  await piano.esperar(1500)
  expect(await piano.vozes()).toBe(0)
})

test('a page that vanishes in the middle of a recording offers it when it comes back', async () => {
  piano = await Instrumento.abrir()
  await botao('Record').tap()
  await piano.descer(1, branca(3), 340)
  await piano.esperar(300)
  await piano.recarregar()
  await piano.pagina.getByText('Save Recording').first().waitFor()
})
