/*
 * Runs the standard dialogs in a real browser against a dialog manager mounted afresh for each
 * test. Most tests open a dialog through its static exibir, then check the callbacks, the page or
 * what the manager still holds open. The size rule for tips is checked directly, without opening a
 * dialog. The manager, its cleanup function and an anchor element are shared variables, which the
 * hooks set before each test and clean up after it.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ligar } from '../foundation/Ligacoes'
import { GerenciadorDialogs } from '../shell/GerenciadorDialogs'
import { montarDialogos } from '../shell/montarDialogos'
import { carregarTextos } from '../texts/carregarTextos'
import { DialogCarregandoState } from './DialogCarregando'
import { DialogConfirmarDeletarState } from './DialogConfirmarDeletar'
import { DialogExitAppPerfState } from './DialogExitAppPerf'
import { DialogGenericaListaOpcoesState } from './DialogGenericaListaOpcoes'
import { DialogGenericaListaOpcoesV2State } from './DialogGenericaListaOpcoesV2'
import { DialogGenericaOKCancelarState } from './DialogGenericaOKCancelar'
import { DialogTipPerfState, tamanhoDaDica } from './DialogTipPerf'

// Must finish before the tests run, because they find buttons and messages by their English
// wording.
await carregarTextos('EN')

let dialogs: GerenciadorDialogs
let desmontar: () => void
let ancora: HTMLElement

beforeEach(() => {
  ancora = document.createElement('div')
  // A fixed place and size keep the anchor independent of the page's layout and scrolling.
  ancora.style.cssText = 'position:fixed;left:100px;top:150px;width:40px;height:40px'
  document.body.append(ancora)
  ;({ dialogs, desmontar } = montarDialogos())
})

afterEach(() => {
  desmontar()
  ancora.remove()
})

const caixa = () => document.querySelector('[role=dialog]')?.getBoundingClientRect()

describe('questions', () => {
  it.each([
    [1, 'Do you want to delete the selected item?'],
    [3, 'Do you want to delete the 3 selected items?'],
  ])('deleting %i asks: %s', async (n, texto) => {
    const confirmar = vi.fn()
    // The cancel callback throws if it is called, so swapped callbacks cannot pass.
    DialogConfirmarDeletarState.exibir(() => expect.unreachable(), confirmar, n)
    await expect.element(page.getByText(texto)).toBeVisible()
    await page.getByRole('button', { name: 'Delete' }).click()
    expect([confirmar.mock.calls.length, dialogs.isExibindoDialog('KEY_DIALOG_CONFIRMAR_DELETAR')]).toEqual([1, false])
  })

  it('only its buttons close the light message box', async () => {
    const ok = vi.fn()
    DialogGenericaOKCancelarState.exibir('Keep', 'Close', 'Sure?', () => expect.unreachable(), ok, 'Title')
    await expect.element(page.getByText('Sure?')).toBeVisible()
    // Clicks near the corner of the page, outside the box; force skips the check that the body
    // itself would receive the click, since something may cover it.
    await page.elementLocator(document.body).click({ position: { x: 5, y: 5 }, force: true })
    expect(dialogs.isExibindoDialog('KEY_DIALOG_GENERICA_OK_CANCELAR')).toBe(true)
    await page.getByRole('button', { name: 'Close' }).click()
    expect([ok.mock.calls.length, dialogs.isExibindoDialog('KEY_DIALOG_GENERICA_OK_CANCELAR')]).toEqual([1, false])
  })

  it('Exit tells whoever leaves the app; Cancel only closes', async () => {
    ligar({ instance: () => Object.create(null), isAppAtivo: () => true })
    const sair = vi.fn()
    DialogExitAppPerfState.exibir({ sair })
    await page.getByRole('button', { name: 'Cancel' }).click()
    expect([sair.mock.calls.length, dialogs.isExibindoDialog('KEY_DIALOG_EXIT_APP')]).toEqual([0, false])
    DialogExitAppPerfState.exibir({ sair })
    // The name also matches part of a longer label, so more than one button can fit; the last one
    // is taken.
    await page.getByRole('button', { name: 'Exit' }).last().click()
    expect(sair).toHaveBeenCalledOnce()
  })
})

describe('lists of options', () => {
  it('the first kind marks the choice and may stay', async () => {
    const escolhidos: number[] = []
    DialogGenericaListaOpcoesState.exibir(
      false,
      0,
      ['a', 'b'],
      'ESQ',
      i => escolhidos.push(i),
      10,
      { width: 200, height: 200 },
      ancora,
      'Pick',
    )
    // The list must survive the first tap for the second one to land; the indices arrive in tap
    // order, 1 and then 0.
    await page.getByText('b', { exact: true }).click()
    await page.getByText('a', { exact: true }).click()
    expect([escolhidos, dialogs.mapDialogs.size]).toEqual([[1, 0], 1])
  })

  it('the second kind closes with the choice; twenty rows scroll inside the screen', async () => {
    const escolher = vi.fn()
    const opcoes = Array.from({ length: 20 }, (_, i) => `option ${i}`)
    DialogGenericaListaOpcoesV2State.exibir(opcoes, 'PROVA', 'ESQ', escolher, { width: 200, height: -1 }, ancora)
    await expect.element(page.getByText('option 3')).toBeVisible()
    // The fallbacks −1 and 9999 make the check fail when no dialog is found, instead of letting it
    // pass.
    const { top = -1, bottom = 9999 } = caixa() ?? {}
    expect(top >= 0 && bottom <= innerHeight, `${top}–${bottom}`).toBe(true)
    await page.getByText('option 3').click()
    // Expects one call with the single argument 3, the row's index and not its text.
    expect([escolher.mock.calls, dialogs.isExibindoDialog('KEY_DIALOG_GENERICA_LISTA_OPCOES_PROVA')]).toEqual([[[3]], false])
  })
})

describe('tips', () => {
  it.each([
    [{}, { width: 260, height: -1 }],
    [{ largura: 300 }, { width: 300, height: -1 }],
    [{ size: { width: 400, height: 200 } }, { width: 342, height: 142 }],
    [
      { size: { width: 400, height: 200 }, largura: 300 },
      { width: 400, height: 200 },
    ],
  ])('%o is drawn %o', (opcoes, tamanho) => {
    expect(tamanhoDaDica(opcoes)).toEqual(tamanho)
  })

  it('a second tip closes the first, whose glowing views go dark, and shows nothing', async () => {
    const vista = { setIsExibindoGlowOutside: vi.fn() }
    const onFechouTip = vi.fn()
    DialogTipPerfState.exibir('a', 'first tip', { kWidgetAncora: ancora, widgetsRealcar: [vista], onFechouTip })
    await expect.element(page.getByText('first tip')).toBeVisible()
    expect(GerenciadorDialogs.getDialogTip()?.idTip).toBe('a')
    DialogTipPerfState.exibir('b', 'second tip')
    // No await stands between the second call and this check, so the first tip must close, darken
    // its view and report within that call. The size of 0 shows that the second tip was not added.
    expect([vista.setIsExibindoGlowOutside.mock.calls, onFechouTip.mock.calls, dialogs.mapDialogs.size]).toEqual([[[false]], [[true]], 0])
  })
})

it('showing the loading dialog twice keeps the first', async () => {
  DialogCarregandoState.exibir('one')
  DialogCarregandoState.exibir('two')
  // The accessible name tells which of the two dialogs stayed; the count alone would be 1 for
  // either.
  await expect.element(page.getByRole('dialog', { name: 'one' })).toBeVisible()
  expect(dialogs.mapDialogs.size).toBe(1)
})
