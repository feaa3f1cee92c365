/*
 * Opens the panel's dialogs on a 640 by 360 screen in four languages and measures in the page
 * whether box or text is cut, then plays a chord while a dialog is open. The measuring function
 * runs inside the browser and returns its findings as strings, so an empty list means that the
 * dialog fits. Each test puts its instrument into the shared variable, and the hook after it
 * checks that no failures were collected and closes it.
 */
import { afterAll, afterEach, expect, test } from 'vitest'
import { Instrumento } from './Instrumento'

let piano: Instrumento
afterEach(async () => {
  expect(piano.falhas).toEqual([])
  await piano.fechar()
})
afterAll(() => Instrumento.encerrar())

/** What a player would call cut or squeezed in the open dialogs. */
function acharDefeitos(): string[] {
  const defeitos: string[] = []
  for (const dialogo of document.querySelectorAll('[role=dialog]')) {
    const { left, top, right, bottom } = dialogo.getBoundingClientRect()
    // One pixel of slack absorbs fractional layout: a left edge at -0.5 passes, one at -2 is
    // reported.
    if (left < -1 || top < -1 || right > innerWidth + 1 || bottom > innerHeight + 1) defeitos.push('beyond the screen')
    const textos = document.createTreeWalker(dialogo, NodeFilter.SHOW_TEXT)
    const trecho = document.createRange()
    while (textos.nextNode()) {
      const no = textos.currentNode
      const dono = no.parentElement
      // Whitespace between elements and text that is not visible have nothing to cut, so they are
      // passed over.
      if (!no.textContent?.trim() || !dono?.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue
      trecho.selectNodeContents(no)
      const texto = trecho.getBoundingClientRect()
      // Climbs from the text towards the dialog and gives up at the first box that scrolls
      // sideways, because text beyond its edge can be scrolled into view. A box counts if it clips
      // or is a button: text ending 3 pixels past a button's right edge is reported, 1 pixel is
      // not. The break after a finding keeps one text from being reported for several boxes.
      for (let caixa: Element | null = dono; caixa && caixa !== dialogo; caixa = caixa.parentElement) {
        const { overflowX } = getComputedStyle(caixa)
        if (overflowX === 'auto' || overflowX === 'scroll') break
        const { left, right } = caixa.getBoundingClientRect()
        const isBotao = caixa.matches('button, [role=button], [role=radio]')
        if ((overflowX !== 'visible' || isBotao) && (texto.left < left - 1.5 || texto.right > right + 1.5)) {
          defeitos.push(`cut: ${no.textContent}`)
          break
        }
      }
    }
  }
  return defeitos
}

test.each([
  ['es-ES', 'Más opciones', ['Modos del Teclado', 'Opciones de Toque', 'Modo Escala', 'Arpegiador', 'Notas en las teclas']],
  ['pt-BR', 'Mais opções', ['Modos do Teclado', 'Opções de Toque', 'Modo Escala', 'Arpejador', 'Notas nas teclas']],
  ['hi-IN', 'और विकल्प', ['कीबोर्ड मोड', 'कुंजी टच विकल्प', 'स्केल मोड', 'आर्पेजिएटर', 'कुंजियों पर सुर']],
  ['bn-BD', 'More options', ['Keyboard Modes']],
])('on a small phone every dialog of the panel fits in %s, and what has no place stands in the list', async (locale, lista, nomes) => {
  piano = await Instrumento.abrir({ largura: 640, altura: 360, locale })
  const { pagina } = piano
  const dialogo = pagina.getByRole('dialog')
  for (const nome of [...nomes, lista]) {
    await pagina.getByRole('button', { name: nome, exact: true }).tap()
    await dialogo.first().waitFor()
    await piano.esperar(400)
    // The name stands on both sides so that a failure tells which dialog it was.
    expect({ nome, defeitos: await pagina.evaluate(acharDefeitos) }).toEqual({ nome, defeitos: [] })
    if (nome === lista) expect(await dialogo.getByRole('button').count()).toBeGreaterThanOrEqual(4)
    await pagina.keyboard.press('Escape')
    await dialogo.first().waitFor({ state: 'detached' })
  }
})

test('a chord sounds under an open dialog, which stays; ten taps on its button leave no layer behind', async () => {
  piano = await Instrumento.abrir()
  const opcoes = piano.pagina.getByRole('button', { name: 'Key Touch Options', exact: true })
  const dialogo = piano.pagina.getByRole('dialog', { name: 'Key Touch Options' })
  await opcoes.tap()
  await dialogo.waitFor()
  await piano.esperar(500)
  for (const [dedo, x] of [60, 700, 780].entries()) await piano.descer(dedo, x, 350)
  await piano.esperar(300)
  expect(await piano.vozes()).toBe(3)
  for (const dedo of [0, 1, 2]) await piano.subir(dedo)
  await piano.esperar(500)
  expect(await dialogo.isVisible()).toBe(true)

  const caixa = await opcoes.boundingBox()
  for (let vez = 0; vez < 10; vez++) {
    await piano.descer(0, (caixa?.x ?? 0) + 20, (caixa?.y ?? 0) + 20)
    await piano.subir(0)
  }
  await piano.esperar(800)
  // The test does not prescribe whether the tenth tap leaves the dialog open, so Escape is pressed
  // only if it still shows.
  if (await dialogo.isVisible()) await piano.pagina.keyboard.press('Escape')
  await dialogo.waitFor({ state: 'detached' })
  await piano.descer(0, 430, 200)
  await piano.esperar(300)
  // A layer left behind would take this touch, and the count would be 0.
  expect(await piano.vozes()).toBe(1)
})
