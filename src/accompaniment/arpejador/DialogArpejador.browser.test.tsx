/*
 * Opens the arpeggiator dialog over a drawn keyboard in a real browser and plays a key with real
 * touches while the dialog stays open. The setup prepares preferences, keyboard and screen size,
 * draws both layers and then opens the dialog through its public entry. The test follows one path:
 * switch on, hold, let go, restore.
 */
import { signal } from '@preact/signals'
import { render } from 'preact'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { GerenciadorPreferences } from '../../foundation/GerenciadorPreferences'
import { vnTamanhoTela } from '../../foundation/vnTamanhoTela'
import { criarTecladoDeTeste } from '../../keyboard/ajudaTestes'
import { TecladoPianoWidget } from '../../keyboard/TecladoPianoWidget'
import { tocar } from '../../keyboard/toquesReais'
import { ArmazemPreferencias } from '../../platform/ArmazemPreferencias'
import { GerenciadorDialogs } from '../../shell/GerenciadorDialogs'
import { CamadaDialogos } from '../../ui/CamadaDialogos'
import { Sobreposicao } from '../../ui/Sobreposicao'
import { DialogArpejadorState } from './DialogArpejador'

let raiz: HTMLElement
let cena: ReturnType<typeof criarTecladoDeTeste>

beforeEach(async () => {
  // Must come first, because an arpeggiator loads its settings from the preferences when it is
  // created.
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())
  cena = criarTecladoDeTeste({ largura: 844, altura: 390, topo: 124 })
  vnTamanhoTela.value = { largura: 844, altura: 390, classe: 1 }
  cena.teclado.setX(-1600)
  raiz = document.createElement('div')
  raiz.style.cssText = 'position:fixed;inset:0;width:844px;height:390px'
  document.body.append(raiz)
  const sobreposicao = new Sobreposicao()
  const dialogs = new GerenciadorDialogs({ sobreposicao })
  render(
    <>
      <TecladoPianoWidget state={cena.teclado} />
      <CamadaDialogos sobreposicao={sobreposicao} />
    </>,
    raiz,
  )
  const ancora = { getRect: () => ({ left: 780, top: 20, right: 810, bottom: 50 }) }
  // At 240 beats a minute a quarter note lasts 250 ms, which keeps the waiting in the test short.
  DialogArpejadorState.exibir({ dialogs, teclado: cena.teclado, vnBpm: signal(240), getAncora: () => ancora })
})
afterEach(() => {
  cena.teclado.dispose()
  render(null, raiz)
  raiz.remove()
})

it('keeps the keys playable: a held key is repeated in time until it is let go, and Restore switches it off', async () => {
  const { som, teclado } = cena
  await page.getByRole('switch', { name: 'Run' }).click()
  expect(teclado.isModoArpejadorAtivo).toBe(true)
  await tocar('touchStart', [{ id: 1, x: 60, y: 350 }])
  // The third note is due about half a second after the touch, well within the four seconds
  // allowed.
  await vi.waitFor(() => expect(som.chamadas.filter(c => c.startsWith('+')).length).toBeGreaterThanOrEqual(3), 4000)
  await tocar('touchEnd', [])
  await vi.waitFor(() => expect(som.notas).toEqual([]))
  const tocadas = som.chamadas.length
  // More than two steps long, so a rhythm still running would add calls here.
  await new Promise(ok => setTimeout(ok, 600))
  expect(som.chamadas).toHaveLength(tocadas)
  await page.getByRole('button', { name: 'Restore' }).click()
  expect(teclado.isModoArpejadorAtivo).toBe(false)
  // Restore closes the dialog and opens it again, so the switch is looked up anew and waited for.
  await expect.element(page.getByRole('switch', { name: 'Run' })).toHaveAttribute('aria-checked', 'false')
})
