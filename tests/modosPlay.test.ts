import { afterAll, afterEach, expect, test } from 'vitest'
import { cents, hzDeC4, Instrumento } from './Instrumento'

let piano: Instrumento
afterEach(async () => {
  expect(piano.falhas).toEqual([])
  await piano.fechar()
})
afterAll(() => Instrumento.encerrar())

const trocarModo = async (nome: string) => {
  const { pagina } = piano
  await pagina.getByRole('button', { name: 'Keyboard Modes', exact: true }).tap()
  // In a hurry, the last dialog may still be fading below the new one; a tap waits for a row that takes it.
  await pagina.getByRole('dialog').getByText(nome).last().tap()
}
/** What one finger sounds there: its pitch, and how much of the octave rings in it. */
const ouvirEm = async (x: number, y: number) => {
  await piano.descer(1, x, y)
  await piano.esperar(350)
  const { hz } = await piano.ouvir()
  const [um = 1, dois = 0] = await piano.niveis([hz, 2 * hz])
  await piano.subir(1)
  await piano.esperar(900)
  return { hz, oitava: dois / um }
}

test('play modes changed in a hurry end with the last one: two rows, two instruments, also after a reload', async () => {
  piano = await Instrumento.abrir()
  for (const modo of ['Split Keyboard', 'Chords on top', 'Keyboard on top', '2 Keyboards - top / bottom']) await trocarModo(modo)
  await piano.esperar(1500)
  const conferir = async () => {
    // C5 begins in the middle of the screen, in both rows.
    const cima = await ouvirEm(440, 210)
    const baixo = await ouvirEm(440, 360)
    for (const { hz } of [cima, baixo]) expect(Math.abs(cents(hz, hzDeC4(12)))).toBeLessThan(15)
    const [a = 1, b = 1] = [cima, baixo].map(({ oitava }) => oitava)
    expect(Math.abs(Math.log2(a / b))).toBeGreaterThan(0.6)
  }
  await conferir()
  await piano.recarregar()
  await conferir()
})
