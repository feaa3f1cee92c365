/*
 * Plays the running instrument in a browser page: one finger holds a key while another picks looks
 * from the gallery, and the sound must neither stop meanwhile nor outlast the release. The steps
 * depend on each other, as the key pressed while polling stays down until it is lifted, and the
 * screenshot taken before the reload is what the reloaded page is compared with.
 */
import { afterAll, expect, test } from 'vitest'
import { Instrumento } from './Instrumento'

afterAll(() => Instrumento.encerrar())

test('the look changes three times under a held note, which never stops; a reload shows the last look', async () => {
  const piano = await Instrumento.abrir()
  const { pagina } = piano
  const escolher = async (tema: string) => {
    // Pointer 2 does the choosing, so pointer 1 stays on its key.
    await piano.tocarEm(2, pagina.getByRole('button', { name: 'Piano Gallery', exact: true }))
    const item = pagina.getByRole('dialog').getByRole('button', { name: tema, exact: true })
    await item.waitFor()
    // The list slides in.
    await piano.esperar(1000)
    await piano.tocarEm(2, item)
    await pagina.getByRole('dialog').first().waitFor({ state: 'detached' })
  }
  const instrumento = (nome: string) => pagina.getByRole('button', { name: `INSTRUMENTS: ${nome}`, exact: true }).waitFor()
  await escolher('Fantasia Pad')
  await instrumento('Fantasia pad 1')
  // Strikes anew at each poll; the last, successful strike is left sounding for the steps below.
  const segurar = async () => {
    await piano.subir(1)
    await piano.descer(1, 440, 350)
    await piano.esperar(400)
    return (await piano.ouvir()).rms
  }
  // The pad's samples have to come first.
  await expect.poll(segurar, { timeout: 15_000 }).toBeGreaterThan(1e-2)

  const maisBaixo = await piano.vigiar()
  for (const tema of ['Electric Piano', 'Grand Piano', 'Electric Piano']) await escolher(tema)
  await instrumento('Electric piano 1')
  expect(await maisBaixo()).toBeGreaterThan(1e-3)
  await piano.subir(1)
  await piano.esperar(2500)
  expect(await piano.vozes()).toBe(0)

  const antes = await pagina.screenshot()
  await piano.recarregar()
  await piano.esperar(2500)
  expect(await piano.diferenca(antes, await pagina.screenshot())).toBeLessThan(12)
  expect(piano.falhas).toEqual([])
  await piano.fechar()
})
