/*
 * Enters the presentation mode, plays a note there and leaves again. The top edge of the keyboard
 * is the measure: it must differ on the stage and return to exactly the same value afterwards.
 * Escape is pressed twice in all, first to close the dialog that greets the player, then to leave.
 */
import { afterAll, afterEach, expect, test } from 'vitest'
import { cents, hzDeC4, Instrumento } from './Instrumento'

let piano: Instrumento
afterEach(async () => {
  expect(piano.falhas).toEqual([])
  await piano.fechar()
})
afterAll(() => Instrumento.encerrar())

test('the stage takes the panel away, the keys play on it as before, and the way back restores everything', async () => {
  piano = await Instrumento.abrir()
  const { pagina } = piano
  const botao = (nome: string) => pagina.getByRole('button', { name: nome, exact: true })
  const getTopoTeclas = () => pagina.evaluate(() => document.querySelector('.teclado-piano')?.getBoundingClientRect().top)
  const topo = await getTopoTeclas()

  await botao('Presentation Mode').tap()
  await pagina.getByText('MAGIC MODE').waitFor()
  await pagina.keyboard.press('Escape')
  await pagina.getByText('MAGIC MODE').waitFor({ state: 'detached' })
  expect(await getTopoTeclas()).not.toBe(topo)
  // The C above the middle one.
  await piano.descer(1, 462, 340)
  await piano.esperar(500)
  expect(Math.abs(cents((await piano.ouvir(0.3)).hz, hzDeC4(12)))).toBeLessThan(12)
  await piano.subir(1)

  await pagina.keyboard.press('Escape')
  await botao('Leave the stage').waitFor({ state: 'detached' })
  await pagina.locator('.cortina').waitFor({ state: 'detached' })
  // Measured only after the leave button and the curtain are gone, so that a half finished change
  // is not taken for the result.
  expect(await getTopoTeclas()).toBe(topo)
  await botao('Presentation Mode').waitFor()
})
