import { afterAll, expect, test } from 'vitest'
import { Instrumento } from './Instrumento'

afterAll(() => Instrumento.encerrar())

test('the look changes three times under a held note, which never stops; a reload shows the last look', async () => {
  const piano = await Instrumento.abrir()
  const { pagina } = piano
  const escolher = async (tema: string) => {
    await piano.tocarEm(2, pagina.getByRole('button', { name: 'Piano Gallery', exact: true }))
    const item = pagina.getByRole('dialog').getByRole('button', { name: tema, exact: true })
    await item.waitFor()
    // The list slides in on its first showing.
    await piano.esperar(1500)
    await piano.tocarEm(2, item)
    await pagina.getByRole('dialog').first().waitFor({ state: 'detached' })
  }
  const instrumento = (nome: string) => pagina.getByRole('button', { name: `INSTRUMENTS: ${nome}`, exact: true }).waitFor()
  await escolher('Fantasia Pad')
  await instrumento('Fantasia pad 1')
  await piano.esperar(1000)

  await piano.descer(1, 440, 350)
  await piano.esperar(500)
  const volumes: number[] = []
  const ouvinte = setInterval(() => piano.ouvir(0.1).then(({ rms }) => volumes.push(rms), () => {}), 150)
  for (const tema of ['Electric Piano', 'Grand Piano', 'Electric Piano']) await escolher(tema)
  clearInterval(ouvinte)
  console.log(volumes.map(v => v.toFixed(4)).join(' '))
  expect(Math.min(...volumes)).toBeGreaterThan(1e-3)
  await piano.subir(1)
  await instrumento('Electric piano 1')
  await piano.esperar(2500)
  expect(await piano.vozes()).toBe(0)

  const antes = await pagina.screenshot({ path: '/tmp/qa/antes.png' })
  await piano.recarregar()
  await piano.esperar(2500)
  const depois = await pagina.screenshot({ path: '/tmp/qa/depois.png' })
  expect(depois.equals(antes)).toBe(true)
  expect(piano.falhas).toEqual([])
  await piano.fechar()
})
