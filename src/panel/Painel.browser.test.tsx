/*
 * Runs keyboard, plate and panel together in a browser page and drives them with touches, keys and
 * clicks. Each test gets a new scene of 844 by 390 pixels, drawn into a root element of its own.
 * Tests find a control by its label through em, send fingers with tocar, and then read the
 * signals, the sounding notes or the measured boxes.
 */
import { render } from 'preact'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { criarTecladoDeTeste } from '../keyboard/ajudaTestes'
import { TecladoPianoWidget } from '../keyboard/TecladoPianoWidget'
import { type DedoNaTela, quadros, tocar } from '../keyboard/toquesReais'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { criarPainelDeTeste } from './ajudaTestes'
import { PainelCentral2Widget } from './PainelCentral2Widget'
import { PlatePianoKorvelBaixariaWidget } from './PlatePianoKorvelBaixariaWidget'

const LARGURA = 844
const ALTURA = 390

let raiz: HTMLElement
let cena: ReturnType<typeof criarPainelDeTeste> & Pick<ReturnType<typeof criarTecladoDeTeste>, 'teclado' | 'som'>

beforeEach(async () => {
  // Preferences are initialised before the keyboard and panel states are built.
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())
  const { teclado, som } = criarTecladoDeTeste({ largura: LARGURA, altura: ALTURA, topo: 124 })
  teclado.setX(-1600)
  cena = { ...criarPainelDeTeste({ largura: LARGURA, altura: ALTURA }, { teclado }), teclado, som }
  raiz = document.createElement('div')
  raiz.style.cssText = `position:fixed;inset:0;width:${LARGURA}px;height:${ALTURA}px`
  document.body.append(raiz)
  desenhar(true)
  await quadros()
})
afterEach(() => {
  // Unmounting comes first, so that the components clean up while their root and the keyboard's
  // state still exist.
  render(null, raiz)
  raiz.remove()
  cena.teclado.dispose()
})

/**
 * Drawing again into the same root updates what is there: with false only the plate goes, while
 * keyboard and panel stay mounted.
 */
function desenhar(comPlate: boolean): void {
  render(
    <>
      <TecladoPianoWidget state={cena.teclado} />
      {comPlate && <PlatePianoKorvelBaixariaWidget painel={cena.painel} />}
      <PainelCentral2Widget state={cena.painel} />
    </>,
    raiz,
  )
}

/**
 * The finger lands in the middle of the control's width, 10 pixels below its top edge plus dy. The
 * box is measured at the call, so a control that has moved since needs a new call.
 */
function em(id: number, rotulo: string, dy = 0): DedoNaTela {
  const r = raiz.querySelector(`[aria-label="${rotulo}"]`)?.getBoundingClientRect()
  if (!r) throw new Error(`${rotulo} isn't on the screen`)
  return { id, x: r.x + r.width / 2, y: r.y + 10 + dy }
}

it('a finger holds the pedal while others play, and past half way it stays', async () => {
  const { som, vnIsPedalAtivo } = cena
  const pedal = em(1, 'Sustain pedal')
  const teclas = [2, 3, 4].map(id => ({ id, x: 100 * id, y: 360 }))
  await tocar('touchStart', [pedal])
  expect(vnIsPedalAtivo.value).toBe(true)
  // A start lists the fingers already down along with the new ones; an end lists just those that
  // lift.
  await tocar('touchStart', [pedal, ...teclas])
  expect(som.notas).toHaveLength(3)
  await tocar('touchEnd', teclas)
  expect([som.notas.length, vnIsPedalAtivo.value]).toEqual([0, true])
  // From 10 to 18 pixels below the top is far enough to lock the pedal. Below, the finger starts
  // at 10 + 18 = 28 and goes up by 20, which frees it again.
  await tocar('touchMove', [{ ...pedal, y: pedal.y + 8 }])
  await tocar('touchEnd', [pedal])
  expect(vnIsPedalAtivo.value).toBe(true)
  const travado = em(1, 'Sustain pedal', 18)
  await tocar('touchStart', [travado])
  await tocar('touchMove', [{ ...travado, y: travado.y - 20 }])
  await tocar('touchEnd', [travado])
  expect(vnIsPedalAtivo.value).toBe(false)
})

it('a pedal that vanishes under its finger leaves no sustain behind', async () => {
  const pedal = em(1, 'Sustain pedal')
  await tocar('touchStart', [pedal])
  expect(cena.vnIsPedalAtivo.value).toBe(true)
  // The plate goes while the finger is still down, so no touch end has reached the pedal when
  // sustain is checked.
  desenhar(false)
  await quadros()
  expect(cena.vnIsPedalAtivo.value).toBe(false)
  await tocar('touchEnd', [pedal])
})

// The two buttons lie on different parts, the mixer's on the panel and the notes' on the plate, so
// this shows that one finger blocks both.
it('plate and panel take one finger at a time; the keys take every one', async () => {
  const { painel, som } = cena
  const mixer = vi.fn()
  const config = vi.fn()
  painel.ligarComandos({ abrirMixer: mixer, abrirExibirNotas: config })
  await quadros()
  const primeiro = em(1, 'Effects and Volumes')
  const segundo = em(2, 'Notes on the keys')
  const acorde = [3, 4].map(id => ({ id, x: 100 * id, y: 360 }))
  await tocar('touchStart', [primeiro])
  expect(painel.btnMixerAttrs.vnIsBgPressed.value).toBe(true)
  await tocar('touchStart', [primeiro, segundo, ...acorde])
  expect(painel.btnDialogExibirNotasAttrs.vnIsBgPressed.value).toBe(false)
  expect(som.notas).toHaveLength(2)
  await tocar('touchEnd', [segundo])
  await tocar('touchEnd', [primeiro])
  // The mixer opened once on release, the refused second finger opened nothing, and the chord is
  // still sounding.
  expect([mixer.mock.calls.length, config.mock.calls.length, som.notas.length]).toEqual([1, 0, 2])
  await tocar('touchEnd', acorde)
  // With all fingers up, the button that was refused before works, so the refusal leaves no lock
  // behind.
  await tocar('touchStart', [segundo])
  await tocar('touchEnd', [segundo])
  expect(config).toHaveBeenCalledOnce()
})

it('works without a finger: the buttons are buttons', async () => {
  const mixer = vi.fn()
  cena.painel.ligarComandos({ abrirMixer: mixer })
  const botao = raiz.querySelector<HTMLElement>('[aria-label="Effects and Volumes"]')
  botao?.focus()
  botao?.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  expect(mixer).toHaveBeenCalledOnce()
  raiz.querySelector<HTMLElement>('[role=switch]')?.click()
  expect(cena.vnIsPedalAtivo.value).toBe(true)
})

it('nothing on the strip overlaps or leaves the screen, from the smallest phone on', async () => {
  for (const [largura, altura] of [
    [640, 360],
    [844, 390],
    [1024, 768],
  ] as const) {
    cena.redimensionar({ largura, altura })
    raiz.style.width = `${largura}px`
    await quadros()
    expect(vnTamanhoTela.value.largura).toBe(largura)
    // A pedal counts as one box and its inner parts are skipped. The search starts at the parent
    // because closest would otherwise match the pedal itself.
    const caixas = [...raiz.querySelectorAll('.botao-pc, .pedal-sustain, .lcd')].filter(e => !e.parentElement?.closest('.pedal-sustain'))
    const rects = caixas.map(e => e.getBoundingClientRect())
    for (const [i, a] of rects.entries()) {
      expect(a.left >= 0 && a.right <= largura, `${largura}: ${caixas[i]?.getAttribute('aria-label')}`).toBe(true)
      // Each pair is compared once. Two boxes are apart if one ends before the other begins,
      // sideways or vertically; sideways, half a pixel of overlap is allowed for rounding.
      for (const b of rects.slice(i + 1))
        expect(a.right <= b.left + 0.5 || b.right <= a.left + 0.5 || a.bottom <= b.top || b.bottom <= a.top).toBe(true)
    }
  }
})
