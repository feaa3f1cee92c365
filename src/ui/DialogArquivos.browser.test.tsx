/*
 * Drives the open and save dialogs in a real browser page, with files kept in the browser's own
 * file storage. AbrirState and SalvarState are small concrete dialogs over one folder, and abrir
 * and salvar show them through the same static calls for each test. A test then types or clicks as
 * a user would and checks three things: the rows on screen, the names in the folder and the names
 * pushed to abertos. The storage, abertos and assets are shared by the tests, so beforeEach resets
 * them before it mounts the dialogs.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ArquivosUsuario } from '../platform/ArquivosUsuario'
import type { GerenciadorDialogs } from '../shell/GerenciadorDialogs'
import { montarDialogos } from '../shell/montarDialogos'
import { carregarTextos } from '../texts/carregarTextos'
import { construirDialog } from './construirDialog'
import { type AssetPredefinido, DialogAbrirGenericaPerf, DialogComDialogAbrirGenerico } from './DialogAbrirPerf'
import { DialogComDialogSlvarGenerico, DialogSalvarGenericaPerf } from './DialogSalvarPerf'
import type { ItemArquivo } from './ItemArquivo'
import { ItemPagerTabFavoritos } from './ItemPagerTabFavoritos'
import { ListTileTitEDescWidget } from './ListTileTitEDesc'

// Texts come first because the tests find buttons and messages by their English wording, such as
// 'Save' or 'Replace'.
await carregarTextos('EN')
await GerenciadorPreferences.inicializarAsync()

const ABRIR = 'KEY_DIALOG_ABRIR_PROVA'
const SALVAR = 'KEY_DIALOG_SALVAR_PROVA'
const PASTA = '/ProvaDialogs'

const arquivos = new ArquivosUsuario(() => navigator.storage.getDirectory())
/**
 * Names of the tapped rows, in tapping order; the row's tap handler fills it and the tests read
 * it.
 */
const abertos: string[] = []
let assets: AssetPredefinido[] = []

class AbrirState extends DialogComDialogAbrirGenerico<ItemArquivo> {
  readonly pasta = PASTA
  /**
   * Reads assets when it is called, so a test sets the built-in items by assigning the variable
   * before it opens the dialog.
   */
  override onGetPathsArquivosPredefinidosAssets = async () => assets
  onParseArquivosListados = (lista: readonly ItemArquivo[]) => lista.map(a => new ItemPagerTabFavoritos(a, a.nome, 'PROVA_'))
  onGetStrUnicoByItem = (item: ItemPagerTabFavoritos<ItemArquivo>) => item.item.path
}

function AbrirWidget({ state }: { state: AbrirState }) {
  const linha = (indice: number) => {
    const item = state.lItensListView[indice]
    if (!item) return null
    const id = item.item.path
    return (
      <ListTileTitEDescWidget
        tit={item.item.customNomeUI ?? item.item.nome}
        isFavorito={item.vnIsFavorito.value}
        onTapFavorito={() => state.kTabPagerFavoritos.currentState?.updateFavoritos(item, !item.vnIsFavorito.peek())}
        isSelectableLongPress
        isSelected={state.vnItensSelecionados.value.has(id)}
        isEmModoSelecaoOneTap={state.vnItensSelecionados.value.size > 0}
        onSelected={sim => state.onSelectedTileDefault(sim, id)}
        onTapTile={() => abertos.push(item.item.nome)}
      />
    )
  }
  return DialogAbrirGenericaPerf.instanciarDialogGenericaAbrir(
    0,
    linha,
    state,
    ABRIR,
    'CENTRO',
    true,
    { width: 350, height: 370 },
    'Files',
    <p>nothing</p>,
    {
      posAbsAncora: { x: 422, y: 195 },
      exibirArrow: false,
    },
  )
}

class SalvarState extends DialogComDialogSlvarGenerico<{ notas: number[] }> {
  onGetTxtInicialListener = () => 'Tuesday'
  getPathDirSalvar = () => PASTA
  /**
   * Turns the typed text into the stored file name: 'Tuesday' becomes 'Tuesday$,d-83'. The
   * expectations on stored names below carry this ending for that reason.
   */
  onTapSalvar = (texto: string) => `${texto}$,d-83`
  onGetMsgToastItemSalvo = () => 'saved'
}

const abrir = () =>
  DialogAbrirGenericaPerf.exibir(
    ABRIR,
    construirDialog(AbrirWidget, () => new AbrirState(arquivos)),
  )
const salvar = (onde = arquivos) =>
  DialogSalvarGenericaPerf.exibir(
    SALVAR,
    construirDialog(
      ({ state }: { state: SalvarState }) => DialogSalvarGenericaPerf.instanciarDialogGenericaSalvar(state, SALVAR, 'Save Recording'),
      () => new SalvarState({ notas: [60] }, onde),
    ),
  )
const nomes = async () => (await arquivos.listar(PASTA)).map(a => a.nome)
/**
 * The tab panel that isn't showing is inert, so this reads the rows of the visible page only, in
 * document order.
 */
const linhas = () => [...document.querySelectorAll('[role=tabpanel]:not([inert]) li')].map(e => e.textContent)

let dialogs: GerenciadorDialogs
let desmontar: () => void

beforeEach(async () => {
  // Files in the browser's storage outlive a test, so the folder has to go first or names from an
  // earlier test would appear in the lists.
  await arquivos.excluirPasta(PASTA)
  // Emptied in place, because the tap handler and the tests hold this same array.
  abertos.length = 0
  assets = []
  ;({ dialogs, desmontar } = montarDialogos())
})

afterEach(() => {
  desmontar()
})

describe('saving', () => {
  // These names hold markup, a path separator, a parent-folder name, and quotes with accents: text
  // that breaks if it is used raw as HTML or as a path.
  it.each(['<img src=x onerror=alert(1)>', 'a/b$c', '..', 'Chá às 5? 100% "já"'])(
    '%s is saved, listed and opened as it was typed',
    async nome => {
      salvar()
      // Keystrokes go to whatever has focus, so typing has to wait until the dialog has focused
      // its text box.
      await expect.element(page.getByRole('textbox')).toHaveFocus()
      await userEvent.keyboard(nome)
      await userEvent.keyboard('{Enter}')
      await expect.poll(() => dialogs.isExibindoDialog(SALVAR)).toBe(false)
      expect(await nomes()).toEqual([`${nome}$,d-83`])
      abrir()
      await page.getByText(`${nome}$,d-83`, { exact: true }).click()
      expect(abertos).toEqual([`${nome}$,d-83`])
      // If the name had been inserted as markup, an img element with this source would now be in
      // the page.
      expect(document.querySelector('img[src=x]')).toBeNull()
    },
  )

  it('a full disk keeps the dialog and the typed name, and says what went wrong', async () => {
    const cheio = new ArquivosUsuario(() => navigator.storage.getDirectory())
    // Only the first write fails. The second click on Save reaches the real method, which shows
    // that the user can simply try again.
    vi.spyOn(cheio, 'escrever').mockRejectedValueOnce(new DOMException('full', 'QuotaExceededError'))
    salvar(cheio)
    await expect.element(page.getByRole('textbox')).toHaveFocus()
    await userEvent.keyboard('My song')
    await page.getByRole('button', { name: 'Save' }).click()
    await expect.element(page.getByRole('alert')).toHaveTextContent('There is no space left')
    await expect.element(page.getByRole('textbox')).toHaveValue('My song')
    // The failed attempt leaves the dialog open and no file, not even an empty one, in the folder.
    expect([dialogs.isExibindoDialog(SALVAR), await nomes()]).toEqual([true, []])
    await page.getByRole('button', { name: 'Save' }).click()
    await expect.poll(nomes).toEqual(['My song$,d-83'])
  })

  it('asks before it replaces a file', async () => {
    // 'Tuesday' is the text the save dialog starts with, so saving without typing anything meets
    // this file.
    await arquivos.escrever(PASTA, 'Tuesday$,d-83', 'old')
    salvar()
    await page.getByRole('button', { name: 'Save' }).click()
    await expect.element(page.getByRole('alert')).toHaveTextContent('"Tuesday" already exists')
    // The old content must still be there while the question is unanswered; only Replace may
    // overwrite it.
    expect(await arquivos.lerTexto(PASTA, 'Tuesday$,d-83')).toBe('old')
    await page.getByRole('button', { name: 'Replace' }).click()
    await expect.poll(() => dialogs.isExibindoDialog(SALVAR)).toBe(false)
    // The saved content is the JSON text of the object given to SalvarState, here { notas: [60] }.
    expect(await arquivos.lerTexto(PASTA, 'Tuesday$,d-83')).toBe('{"notas":[60]}')
  })
})

describe('opening', () => {
  it('lists the newest first, then the built-in items; deletes two at once and hides a built-in one for good', async () => {
    assets = [
      ['assets/a.mid', 'Ode'],
      ['assets/b.mid', 'Elise'],
    ]
    for (const nome of ['one', 'two', 'three']) {
      await arquivos.escrever(PASTA, nome, '{}')
      // The pause gives each file its own modification time; with equal times the newest-first
      // order would not be determined.
      await new Promise(ok => setTimeout(ok, 20))
    }
    abrir()
    await expect.poll(linhas).toEqual(['three', 'two', 'one', 'Ode', 'Elise'])
    const dialog = dialogs.getDialog(ABRIR) as unknown as AbrirState
    // Selection goes by path, so the id is the folder plus the file name. With one item selected,
    // the list is in selection mode.
    dialog.onSelectedTileDefault(true, `${PASTA}/two`)
    // In selection mode a tap selects the row instead of opening it, which brings the count to
    // two.
    await page.getByText('Ode').click()
    expect(dialog.vnItensSelecionados.value.size).toBe(2)
    await page.getByRole('button', { name: 'Delete' }).click()
    await expect.element(page.getByText('Do you want to delete the 2 selected items?')).toBeVisible()
    // Delete is also the name of the button behind the question, so the search is limited to the
    // dialog of that name.
    await page.getByRole('dialog', { name: 'Delete' }).getByRole('button', { name: 'Delete' }).click()
    await expect.poll(linhas).toEqual(['three', 'one', 'Elise'])
    // Deleting clears the selection. 'Ode' was never a file in the folder, so there the only
    // change is that 'two' is gone.
    expect([dialog.vnItensSelecionados.value.size, (await nomes()).sort()]).toEqual([0, ['one', 'three']])
  })

  it('of two listings under way the younger one counts', async () => {
    const lento = new ArquivosUsuario(() => navigator.storage.getDirectory())
    const arquivo = (nome: string) => [{ pasta: PASTA, nome, modificado: 1, tamanho: 1 }]
    // Receives the resolve function of the first listing, so the test decides when that listing
    // ends.
    let terminar: (a: ReturnType<typeof arquivo>) => void = () => {}
    vi.spyOn(lento, 'listar')
      .mockReturnValueOnce(new Promise(ok => (terminar = ok)))
      .mockResolvedValueOnce(arquivo('new'))
    const state = new AbrirState(lento)
    const primeira = state.carregarNomesEAtualizarListas()
    await state.carregarNomesEAtualizarListas()
    // The older listing ends last, after the younger has filled the list; its late result must be
    // dropped.
    terminar(arquivo('old'))
    await primeira
    expect(state.lItensListView.map(i => i.idFavorito)).toEqual(['new'])
  })

  it('two thousand files: few rows are built, and the favourites page finds the right one', async () => {
    const muitos = new ArquivosUsuario(() => navigator.storage.getDirectory())
    // Times fall from 2000 to 1, so newest-first order matches the index: 'Song 0' leads and 'Song
    // 9' is at index 9.
    const lista = Array.from({ length: 2000 }, (_, i) => ({ pasta: PASTA, nome: `Song ${i}`, modificado: 2000 - i, tamanho: 1 }))
    // Each call gets a fresh copy, so sorting or cutting the result can't alter the source list.
    vi.spyOn(muitos, 'listar').mockImplementation(async () => [...lista])
    DialogAbrirGenericaPerf.exibir(
      ABRIR,
      construirDialog(AbrirWidget, () => new AbrirState(muitos)),
    )
    await expect.poll(() => linhas().length).toBeGreaterThan(5)
    // The upper limit proves that rows are built for the visible part and not for all 2000 files.
    expect(linhas().length).toBeLessThan(60)
    const dialog = dialogs.getDialog(ABRIR) as unknown as AbrirState
    const decimo = dialog.lItensListView[9]
    if (decimo) dialog.kTabPagerFavoritos.currentState?.updateFavoritos(decimo, true)
    await page.getByRole('tab', { name: 'Favorite' }).click()
    await expect.poll(linhas).toEqual(['Song 9'])
    await page.getByRole('tabpanel', { name: 'Favorite' }).getByText('Song 9').click()
    expect(abertos).toEqual(['Song 9'])
    // Changes the item directly, not through the pager; the favourites page has to follow and lose
    // its row.
    decimo?.setFavorito(false)
    await expect.poll(linhas).toEqual([])
  })
})
