/*
 * Plays the app from a simulated MIDI keyboard: it is plugged in, chosen in the Midi window,
 * pulled out while a note sounds, and plugged in again. The simulation is sent to the page as
 * source text, so criarMidiDeTeste must not depend on anything outside its own body. The test then
 * drives it through window.midi.
 */
import { afterAll, expect, test } from 'vitest'
import { criarMidiDeTeste } from '../src/midi/ajudaTestes'
import { cents, hzDeC4, Instrumento } from './Instrumento'

declare global {
  interface Window {
    midi: ReturnType<typeof criarMidiDeTeste>
  }
}

/** The page finds MIDI keyboards where the browser would offer them, and the permission of an earlier day. */
const soquetesMidi = `
  window.midi = (${criarMidiDeTeste})()
  navigator.requestMIDIAccess = window.midi.requestMIDIAccess
  const perguntar = navigator.permissions.query.bind(navigator.permissions)
  navigator.permissions.query = async pedido => (pedido.name === 'midi' ? { state: 'granted' } : perguntar(pedido))
`

afterAll(() => Instrumento.encerrar())

test('a MIDI keyboard plays in tune, falls silent when it is pulled out, and comes back by itself', async () => {
  // An init script runs before the page's own scripts, so the app already meets the replaced
  // functions when it starts.
  const piano = await Instrumento.abrir({ antes: pagina => pagina.addInitScript(soquetesMidi) })
  const { pagina } = piano
  const naLista = pagina.getByRole('dialog').getByText('Stage 88')
  await pagina.getByRole('button', { name: 'More Options' }).tap()
  for (const passo of ['Settings', 'Midi', 'Open Midi window']) await pagina.getByText(passo, { exact: true }).tap()
  await pagina.evaluate(() => void window.midi.plugar('Stage 88'))
  await naLista.tap()
  await pagina.getByText(/^Connected/).waitFor()

  // 0x90 is note-on for the first channel and 69 is A4, nine semitones above C4. No note-off
  // follows, so the silence below has to come from the unplugging.
  await pagina.evaluate(() => window.midi.inputs.get('Stage 88')?.enviar(0x90, 69, 110))
  await piano.esperar(350)
  expect(Math.abs(cents((await piano.ouvir(0.4)).hz, hzDeC4(9)))).toBeLessThan(10)
  await pagina.evaluate(() => window.midi.tirar('Stage 88'))
  await piano.esperar(1500)
  expect(await piano.vozes()).toBe(0)

  // This time nothing is tapped in the list.
  await pagina.evaluate(() => void window.midi.plugar('Stage 88'))
  await pagina.getByText(/^Connected/).waitFor()
  await pagina.evaluate(() => window.midi.inputs.get('Stage 88')?.enviar(0x90, 60, 110))
  await piano.esperar(350)
  expect(Math.abs(cents((await piano.ouvir(0.4)).hz, hzDeC4(0)))).toBeLessThan(10)
  expect(piano.falhas).toEqual([])
  await piano.fechar()
})
