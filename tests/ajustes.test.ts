/*
 * Checks through the settings dialog that a longer fade-out lets a released note ring on, first on
 * the next key and then after a reload. The same measurement is taken three times, and the one
 * made before the setting is touched is the yardstick for the other two.
 */
import { afterAll, expect, test } from 'vitest'
import { Instrumento } from './Instrumento'

afterAll(() => Instrumento.encerrar())

test('a longer fade is heard on the next key, and again after a reload', async () => {
  const piano = await Instrumento.abrir()
  const { pagina } = piano
  /** How loud a released note still is after half a second. */
  const resto = async () => {
    await piano.descer(1, 400, 350)
    await piano.esperar(300)
    await piano.subir(1)
    await piano.esperar(700)
    return (await piano.ouvir(0.1)).rms
  }
  const curto = await resto()
  await pagina.getByRole('button', { name: 'More Options' }).tap()
  for (const passo of ['Settings', 'Audio']) await pagina.getByText(passo, { exact: true }).tap()
  await pagina.getByRole('switch', { name: /^Fade-out/ }).tap()
  const slider = pagina.getByRole('slider', { name: /^Fade-out/ })
  await slider.press('End')
  // The label shows that End has reached the slider before the dialog is closed.
  await pagina.getByText('5000 ms').waitFor()
  await pagina.getByRole('button', { name: 'Close' }).tap()
  await piano.esperar(500)
  expect(await resto()).toBeGreaterThan(10 * curto)
  await piano.recarregar()
  expect(await resto()).toBeGreaterThan(10 * curto)
  expect(piano.falhas).toEqual([])
  await piano.fechar()
})
