/*
 * Tests the dialog manager in a real browser, with real layers, focus and pointer events. Before
 * each test a new overlay and manager are made, and each group renders the dialog layer into a
 * fresh root. The first group checks state, notifications, stacking and late loading; the second
 * puts an opener button and a key area under the layer to see which touches get through. Since
 * views mount and fade over time, the tests poll the document for what comes later and assert at
 * once what must hold in the same tick.
 */
import { render } from 'preact'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { fatosDaJanela, ResourceManager } from '../foundation/ResourceManager'
import { carregarTextos } from '../texts/carregarTextos'
import { CamadaDialogos } from '../ui/CamadaDialogos'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { ListTileVKWidget } from '../ui/ListTileVK'
import type { OpcoesDialogAncorada } from '../ui/OpcoesDialogAncorada'
import { Sobreposicao } from '../ui/Sobreposicao'
import { BotaoVoltar } from './BotaoVoltar'
import { GerenciadorDialogs } from './GerenciadorDialogs'

// The locale is fixed to English because the focus test compares a button's label with 'Close'.
if (!ResourceManager.isInicializado) ResourceManager.inicializar({ ...fatosDaJanela(), locale: 'en' })
await carregarTextos('EN')

let raiz: HTMLElement
let sobreposicao: Sobreposicao
let dialogs: GerenciadorDialogs

const espera = (ms: number) => new Promise(ok => setTimeout(ok, ms))

/**
 * Adds nothing to the base class; it exists so that getDialog can be checked for returning the
 * very state the builder made.
 */
class ProvaState extends DialogComDialogAncorada {}

/**
 * Takes two sets of options: opcoes goes to the anchored widget and is spread last, so a test can
 * override defaults such as the 40 ms fade; exibir goes to exibirDialog, where the builder comes
 * after the spread and can't be replaced.
 */
function mostrar(key: string, opcoes: Partial<OpcoesDialogAncorada> = {}, exibir: Parameters<GerenciadorDialogs['exibirDialog']>[2] = {}) {
  void dialogs.exibirDialog(true, key, {
    ...exibir,
    getWidgetBuilder: construirDialog(
      ({ state }: { state: ProvaState }) => (
        <DialogAncoradaWidget
          chave={state.kDialogAncorada}
          keyDialog={key}
          titulo={key}
          size={{ width: 200, height: 120 }}
          posAbsAncora={{ x: 422, y: 195 }}
          ladoAncoradoDialog="CENTRO"
          msAnim={40}
          {...opcoes}
        >
          <button type="button">{`in ${key}`}</button>
        </DialogAncoradaWidget>
      ),
      () => new ProvaState(),
    ),
  })
}

/**
 * Reads the dialogs in document order, which is from the bottom of the stack to the top. The title
 * is the key, so the labels are keys. A dialog that is fading out still counts.
 */
const ordem = () => [...document.querySelectorAll('[role=dialog]')].map(e => e.getAttribute('aria-label'))

beforeEach(() => {
  raiz = document.createElement('div')
  document.body.append(raiz)
  sobreposicao = new Sobreposicao()
  // The constructor also registers the new manager as the shared registry, so code that looks it
  // up there gets this test's one.
  dialogs = new GerenciadorDialogs({ sobreposicao })
})

afterEach(() => {
  // Unmounts the tree before its root goes, so that components can clean up.
  render(null, raiz)
  raiz.remove()
})

describe('showing and hiding', () => {
  beforeEach(() => render(<CamadaDialogos sobreposicao={sobreposicao} />, raiz))

  it('publishes each change once, keeps the view for its fade and then lets go of it', async () => {
    const ouvido: [string, boolean][] = []
    const ouvir = (key: string, visivel: boolean) => void ouvido.push([key, visivel])
    dialogs.addListenerVisiblidade(ouvir)
    // Added twice on purpose: the listener must still hear each change once.
    dialogs.addListenerVisiblidade(ouvir)
    // Asked for before the dialog is shown, so it starts at false and has to be moved by the
    // manager.
    const vn = dialogs.getValueNotifierParaDialog('A')
    const onFechar = vi.fn()
    mostrar('A', { onFechar })
    await expect.poll(() => vn.value).toBe(true)
    expect(dialogs.getDialog('A')).toBeInstanceOf(ProvaState)

    const sumiu = vi.fn()
    void dialogs.exibirDialog(false, 'A', { onAnimFinalizada: sumiu })
    // Nothing is awaited after the hide: the state, the signal and onFechar have changed in the
    // same tick, while the view is still in the document for its fade.
    expect([dialogs.isExibindoDialog('A'), vn.value, onFechar.mock.calls.length, ordem()]).toEqual([false, false, 1, ['A']])
    await expect.poll(() => sumiu.mock.calls.length).toBe(1)
    await expect.poll(ordem).toEqual([])
    expect(ouvido).toEqual([
      ['A', true],
      ['A', false],
    ])
  })

  it('a second show hides, unless the toggle is off', async () => {
    mostrar('A')
    // Comes before the first view has mounted. It still counts as a second show, because the key
    // is registered at once.
    mostrar('A', {}, { isToggleSeEstadoIgual: false })
    expect(dialogs.isExibindoDialog('A')).toBe(true)
    mostrar('A')
    expect(dialogs.isExibindoDialog('A')).toBe(false)
    await expect.poll(ordem).toEqual([])
  })

  it('stacks new dialogs above older ones, below the one that was named, below the in-house ad', async () => {
    mostrar('A')
    mostrar('KEY_DIALOG_ANUNCIO_FULLSCREEN_INTERNO')
    mostrar('B')
    mostrar('C', {}, { keyDialogBelow: 'A' })
    mostrar('D', {}, { forcarTopTodosOverlays: true })
    mostrar('E', {}, { keyDialogBelow: 'nobody' })
    // B goes below the ad and C directly below A. D is forced to the top. E names a dialog that
    // isn't showing, so it falls back to the rule for the ad and lands between B and the ad.
    await expect.poll(ordem).toEqual(['C', 'A', 'B', 'E', 'KEY_DIALOG_ANUNCIO_FULLSCREEN_INTERNO', 'D'])
  })

  it('closes itself when its time is up', async () => {
    mostrar('A', { timeout: 60 })
    await expect.poll(ordem).toEqual(['A'])
    await expect.poll(ordem).toEqual([])
  })

  it('takes a dialog back whose code is still on its way', async () => {
    // Holds the loader's resolve function, so the first fetch hangs until the test lets it finish.
    let pronto: (exibir: () => void) => void = () => {}
    const exibir = vi.fn()
    const abrindo = dialogs.abrirSobDemanda('A', () => new Promise(ok => (pronto = ok)))
    // Finds the key still loading, takes it out and returns without calling its own loader. When
    // the first fetch then arrives, its key is gone and nothing is shown.
    await dialogs.abrirSobDemanda('A', async () => exibir)
    pronto(exibir)
    await abrindo
    expect(exibir).not.toHaveBeenCalled()
  })
})

describe('under the player’s hands', () => {
  const abridor = vi.fn()
  // Holds the ids of the pointers now down on the key area; its size is the number of fingers that
  // got through.
  const teclas = new Set<number>()

  beforeEach(() => {
    abridor.mockClear()
    teclas.clear()
    render(
      <>
        <button
          type="button"
          id="abridor"
          style={{ position: 'fixed', left: '10px', top: '10px', width: '60px', height: '40px' }}
          onClick={abridor}
        >
          open
        </button>
        <div
          id="teclado"
          style={{ position: 'fixed', inset: '200px 0 0' }}
          onPointerDown={e => teclas.add(e.pointerId)}
          onPointerUp={e => teclas.delete(e.pointerId)}
        />
        <CamadaDialogos sobreposicao={sobreposicao} />
      </>,
      raiz,
    )
  })

  it('ten quick taps on the opener leave no layer that takes touches', async () => {
    // A fade of 250 ms against 15 ms between taps makes the taps fall in the middle of earlier
    // fades.
    abridor.mockImplementation(() => mostrar('A', { msAnim: 250 }))
    for (let i = 0; i < 10; i++) {
      // Looked up anew for each tap, as a finger would hit it: an open dialog's layer may lie over
      // the button.
      const alvo = document.elementFromPoint(40, 30) as HTMLElement
      for (const tipo of ['pointerdown', 'pointerup'])
        alvo.dispatchEvent(new PointerEvent(tipo, { bubbles: true, pointerId: 1, isPrimary: true }))
      alvo.click()
      await espera(15)
      expect(document.querySelectorAll('.dialog-ancorada--aberta').length).toBeLessThanOrEqual(1)
    }
    // The last tap can leave the dialog open or closed, so both ends are brought to closed before
    // the final check.
    if (dialogs.isExibindoDialog('A')) void dialogs.exibirDialog(false, 'A')
    await expect.poll(ordem).toEqual([])
    expect(document.elementFromPoint(40, 30)?.id).toBe('abridor')
  })

  it('a dialog that isn’t modal lets a chord of three fingers through and stays; the strip above the keys closes it', async () => {
    mostrar('A', { bloquearToquesFora: false, regiaoToqueFechar: { height: 150 }, posAbsAncora: { x: 700, y: 100 } })
    await expect.poll(ordem).toEqual(['A'])
    // The entries pair the index with x, so the pointers 1, 2 and 3 go down at x 20, 60 and 100.
    // At y 300 they lie on the key area, which starts at 200.
    for (const [pointerId, x] of [20, 60, 100].entries()) {
      const alvo = document.elementFromPoint(x, 300)
      alvo?.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true, pointerId: pointerId + 1, clientX: x, clientY: 300 }))
    }
    expect([teclas.size, dialogs.isExibindoDialog('A')]).toEqual([3, true])
    // At y 100 the touch falls within the strip of 150 that closes the dialog, and above the keys.
    document.elementFromPoint(100, 100)?.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true, pointerId: 9 }))
    expect(dialogs.isExibindoDialog('A')).toBe(false)
  })

  it('while one finger holds a row a second one presses no other', async () => {
    const tocadas: string[] = []
    const linhas = ['first', 'second'].map(tit => <ListTileVKWidget key={tit} tit={tit} onTapTile={() => tocadas.push(tit)} />)
    mostrar('A', { child: <div>{linhas}</div> })
    await expect.element(page.getByText('second')).toBeVisible()
    const dedo = (tipo: string, pointerId: number, texto: string) =>
      page
        .getByText(texto)
        .element()
        .dispatchEvent(new PointerEvent(tipo, { bubbles: true, pointerId, pointerType: 'touch', isPrimary: pointerId === 1 }))
    // The second finger goes down and up while the first still holds its row, so neither row may
    // fire yet. The first fires on its own release, and after that the third pointer finds the
    // rows free again.
    dedo('pointerdown', 1, 'first')
    dedo('pointerdown', 2, 'second')
    dedo('pointerup', 2, 'second')
    expect(tocadas).toEqual([])
    dedo('pointerup', 1, 'first')
    dedo('pointerdown', 3, 'second')
    dedo('pointerup', 3, 'second')
    expect(tocadas).toEqual(['first', 'second'])
  })

  it('a touch outside a modal dialog closes it and reaches nothing else', async () => {
    mostrar('A')
    await expect.poll(ordem).toEqual(['A'])
    // The point lies over the key area and away from the dialog. The force option clicks there
    // without first waiting for the body to be free of layers.
    await page.elementLocator(document.body).click({ position: { x: 30, y: 300 }, force: true })
    expect([dialogs.isExibindoDialog('A'), teclas.size]).toEqual([false, 0])
  })

  it('takes the focus, keeps Tab inside, and gives the focus back', async () => {
    // Gives the dialog a known element to hand the focus back to.
    document.getElementById('abridor')?.focus()
    mostrar('A', { exibirBtnFechar: true })
    await expect.poll(() => document.activeElement?.getAttribute('role')).toBe('dialog')
    const visitados: (string | null | undefined)[] = []
    for (let i = 0; i < 3; i++) {
      await userEvent.keyboard('{Tab}')
      // Falls back to the aria-label for a control without text.
      visitados.push(document.activeElement?.textContent || document.activeElement?.getAttribute('aria-label'))
    }
    expect(visitados).toEqual(['in A', 'Close', 'in A'])
    void dialogs.exibirDialog(false, 'A')
    expect(document.activeElement?.id).toBe('abridor')
  })

  it('Escape goes to the newest dialog that wants it', async () => {
    const semDialog = vi.fn()
    const parar = new BotaoVoltar({ dialogs, semDialog }).iniciar()
    mostrar('mixer')
    // Refuses to close on Escape but passes it on, so the older mixer below it gets the key and
    // closes.
    mostrar('midi', { permitirFecharComBtnVoltar: false, repassarBtnVoltar: true })
    await expect.poll(() => ordem().length).toBe(2)
    await userEvent.keyboard('{Escape}')
    expect([dialogs.isExibindoDialog('mixer'), dialogs.isExibindoDialog('midi')]).toEqual([false, true])
    // Refuses as well, but passes nothing on: Escape stops here and semDialog isn't called.
    mostrar('anuncio', { permitirFecharComBtnVoltar: false })
    await expect.poll(() => ordem().includes('anuncio')).toBe(true)
    await userEvent.keyboard('{Escape}')
    expect([dialogs.isExibindoDialog('anuncio'), semDialog.mock.calls.length]).toEqual([true, 0])
    void dialogs.exibirDialog(false, 'anuncio')
    // With anuncio gone, midi passes the key on and no dialog below is left to take it, so it
    // reaches semDialog.
    await userEvent.keyboard('{Escape}')
    expect(semDialog).toHaveBeenCalledOnce()
    parar()
  })
})
