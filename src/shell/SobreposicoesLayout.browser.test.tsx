/*
 * Runs the layout manager, the dialog manager and the back button together in a real browser page.
 * Every test gets a fresh overlay stack, shared by both managers and drawn by one layer, so what
 * they insert becomes real elements. The tests then check the outcome through the page, the stack
 * and mocked callbacks. Since dialogs load and fade over time, many of the checks poll instead of
 * looking once.
 */
import { render } from 'preact'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { fatosDaJanela, ResourceManager } from '../foundation/ResourceManager'
import { carregarTextos } from '../texts/carregarTextos'
import { CamadaDialogos } from '../ui/CamadaDialogos'
import { Sobreposicao } from '../ui/Sobreposicao'
import { TextFieldWithFullScreenKeyboardWidget } from '../ui/TextFieldFullScreenKeyboard'
import { BotaoVoltar } from './BotaoVoltar'
import { GerenciadorDialogs } from './GerenciadorDialogs'
import { SobreposicoesLayout } from './SobreposicoesLayout'

if (!ResourceManager.isInicializado) ResourceManager.inicializar({ ...fatosDaJanela(), locale: 'en' })
await carregarTextos('EN')
// The first fetch of the dialog's code would outlast the times below.
await import('../ui/DialogCarregandoGenerico')

let raiz: HTMLElement
let sobreposicao: Sobreposicao
let dialogs: GerenciadorDialogs
let layout: SobreposicoesLayout
const setVisibilidadeBannerPC = vi.fn()

beforeEach(() => {
  // The mock outlives the single test, so old calls must go or lastCall could come from the test
  // before.
  setVisibilidadeBannerPC.mockClear()
  raiz = document.createElement('div')
  document.body.append(raiz)
  sobreposicao = new Sobreposicao()
  dialogs = new GerenciadorDialogs({ sobreposicao })
  // Both managers must get the same stack: without one, the layout would fall back to the main
  // stack, which the layer rendered below doesn't show.
  layout = new SobreposicoesLayout({ dialogs, sobreposicao, setVisibilidadeBannerPC })
  render(<CamadaDialogos sobreposicao={sobreposicao} />, raiz)
})

afterEach(() => {
  // Unmounting before the element is removed lets the components run their cleanup.
  render(null, raiz)
  raiz.remove()
})

describe('the loading dialog', () => {
  it('is there once: the first one’s title and time count, and it hides the panel’s banner meanwhile', async () => {
    const onTimeout = vi.fn()
    layout.exibirDialogCarregando(true, { titulo: 'first', timeoutMs: 900, onTimeout })
    // The slot is taken by then, so these options are dropped and the 10 ms timer never starts; if
    // it did, expect.unreachable would fail the test.
    layout.exibirDialogCarregando(true, { titulo: 'second', timeoutMs: 10, onTimeout: () => expect.unreachable() })
    await expect.element(page.getByRole('dialog', { name: 'first' })).toBeVisible()
    expect([layout.temDialogEncobreBannerPCAberto(), setVisibilidadeBannerPC.mock.lastCall]).toEqual([true, [false]])
    await expect.poll(() => onTimeout.mock.calls.length).toBe(1)
    // The timeout frees the slot at once, but the entry leaves the stack only when the fade has
    // ended, hence the second poll.
    await expect.poll(() => sobreposicao.vnEntradas.value.length).toBe(0)
    expect([layout.isExibindoDialogCarregando(), setVisibilidadeBannerPC.mock.lastCall]).toEqual([false, [true]])
  })

  it('hidden before its code has come, it never appears', async () => {
    layout.exibirDialogCarregando(true, { titulo: 'late' })
    layout.exibirDialogCarregando(false)
    // Absence can't be polled for: the wait gives a dialog that was wrongly kept the time to show
    // up.
    await new Promise(ok => setTimeout(ok, 200))
    expect(document.querySelector('[role=dialog]')).toBeNull()
  })

  it('keeps the back button to itself unless it may be closed with it', async () => {
    const semDialog = vi.fn()
    const voltar = new BotaoVoltar({ dialogs, sobreposicoes: layout, semDialog })
    layout.exibirDialogCarregando(true, { titulo: 'stays' })
    await voltar.onBackPressed()
    expect(layout.isExibindoDialogCarregando()).toBe(true)
    layout.exibirDialogCarregando(false)
    // Hiding has already emptied the slot, so this show is accepted even if the first dialog is
    // still fading.
    layout.exibirDialogCarregando(true, { titulo: 'goes', permitirFecharComBtnVoltar: true })
    await voltar.onBackPressed()
    // Zero calls over both presses: the dialog that stays open uses up the back press too.
    expect([layout.isExibindoDialogCarregando(), semDialog.mock.calls.length]).toEqual([false, 0])
  })
})

describe('the text input of the screen’s size', () => {
  const onSubmitted = vi.fn()

  beforeEach(() => {
    onSubmitted.mockClear()
    const campo = document.createElement('div')
    // Placed ahead of the overlay layer, so that the first match of the selector below is the
    // field on the page and not an input in a dialog.
    raiz.prepend(campo)
    render(<TextFieldWithFullScreenKeyboardWidget usarDialogFullScreen tituloDialogFullScreen="Name" onSubmitted={onSubmitted} />, campo)
  })

  const campo = () => document.querySelector<HTMLInputElement>('input.campo-texto')?.value

  it('Done puts the text into the field and submits it once', async () => {
    await page.getByRole('textbox').click()
    // Typing goes to whatever has the focus, so the keys must wait until the dialog's input has
    // it.
    await expect.element(page.getByRole('dialog').getByRole('textbox')).toHaveFocus()
    await userEvent.keyboard('abc')
    await page.getByRole('button', { name: 'DONE' }).click()
    expect([campo(), onSubmitted.mock.calls]).toEqual(['abc', [['abc']]])
  })

  it('closed with the back button, it leaves what was typed in the field and submits nothing', async () => {
    // The press must end at the dialog; falling through to semDialog fails the test.
    const voltar = new BotaoVoltar({ dialogs, sobreposicoes: layout, semDialog: () => expect.unreachable() })
    await page.getByRole('textbox').click()
    await expect.element(page.getByRole('dialog').getByRole('textbox')).toHaveFocus()
    await userEvent.keyboard('half a na')
    await voltar.onBackPressed()
    await expect.poll(campo).toBe('half a na')
    expect(onSubmitted).not.toHaveBeenCalled()
  })
})
