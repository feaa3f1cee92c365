/*
 * Tests the lesson dialog in a real browser page, with real repositories and real progress behind
 * a hand-made lessons manager. The calls that start a run and leave the lessons are spies, so the
 * tests can tell what the dialog asked for. Each test gets a freshly mounted dialog host, which
 * has to be there before the helper opens the dialog.
 */
import { signal } from '@preact/signals'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { GerenciadorDialogs } from '../../shell/GerenciadorDialogs'
import { montarDialogos } from '../../shell/montarDialogos'
import { RepositoriosLicoes } from '../conteudo/RepositoriosLicoes'
import { ClassificacaoExecucao } from '../motor/ClassificacaoExecucao'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'
import { ProgressoUsuario } from '../motor/ProgressoUsuario'
import { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'
import { exibirDialogModoAprendizagem } from './DialogModoAprendizagem'
import type { ServicosTelas } from './ServicosTelas'

const { EXERCICIOS_AGILIDADE_MOD_1: MOD_1, ACORDES } = TipoModalidadeAprender

let dialogs: GerenciadorDialogs
let desmontar: () => void

beforeEach(() => {
  ;({ dialogs, desmontar } = montarDialogos())
})
afterEach(() => {
  desmontar()
})

/** The dialog on a page, for a player who has finished some exercises on the easy level. */
function abrir(idxPage: number, numConcluidas = 0) {
  const repositorios = new RepositoriosLicoes(() => 'C')
  const progressoUsuario = new ProgressoUsuario(repositorios)
  // Follows the order of the repository, so the finished runs have no gaps. With 52, the first ten
  // exercises take up 50 and the eleventh has two stages done, which leaves its stage 3 as the
  // next one.
  for (const { id } of repositorios.get(MOD_1).lExecucoesOrdendas.slice(0, numConcluidas))
    progressoUsuario.addProgresso(ClassificacaoExecucao.zero('INICIANTE', id, MOD_1).clonar({ nota: 0.5 }))
  // A signal like the real preference, because the dialog peeks at it when it changes page.
  const vnDificuldade = signal('INICIANTE')
  const iniciarExecucaoV2 = vi.fn()
  // Holds just the members these tests need. The cast further down hides the rest from the type
  // checker, so a new dependency of the dialog would only show when a test runs.
  const licoes = {
    repositorios,
    progressoUsuario,
    telas: { ocultarDialogModoAprendizagem: () => void dialogs.exibirDialog(false, 'KEY_DIALOG_MODO_APRENDIZAGEM') },
    preferencias: {
      vnDificuldade,
      setDificuldade: (d: string) => {
        vnDificuldade.value = d
      },
      gerarKeyPrefEnumTipoTab: (tipo: string) => tipo,
      saveUltModuloAcessado: () => {},
    },
    // Tied to the easy level, so switching the difficulty in a test doesn't change what counts as
    // finished.
    isConcluida: (e: never) => progressoUsuario.isConcluida('INICIANTE', e),
    calcularEstadoDisponibilidadeRuntime: (e: never) => progressoUsuario.calcularEstadoDisponibilidadeRuntime('INICIANTE', e),
    iniciarExecucaoV2,
    onTapBtnSairModoAprendizagem: vi.fn(),
  }
  const servicos = { licoes: licoes as unknown as GerenciadorLicoes, getNotacao: () => 'C', setInstrumentoVisivel: () => {} }
  exibirDialogModoAprendizagem({ ...servicos, getAbrirConfigGerais: () => undefined } as unknown as ServicosTelas, idxPage)
  return { licoes, iniciarExecucaoV2, vnDificuldade }
}

it('opens at the next stage, which starts; later ones say why they are closed', async () => {
  const { iniciarExecucaoV2 } = abrir(MOD_1.idxPage, 52)
  // The eleventh exercise: far down the list, and in the middle of the screen.
  const cabeca = page.getByRole('button', { name: 'STAGE 3 (Exercise 11 - RIGHT HAND)' })
  await expect.element(cabeca).toBeInViewport({ ratio: 1 })
  // A closed stage reacts to the tap but must neither start a run nor close the dialog.
  await page.getByRole('button', { name: 'STAGE 4 (Exercise 11 - RIGHT HAND)' }).click()
  expect([iniciarExecucaoV2.mock.calls.length, dialogs.isExibindoDialog('KEY_DIALOG_MODO_APRENDIZAGEM')]).toEqual([0, true])
  await cabeca.click()
  // The run is the second argument of the start call, hence index 1.
  expect([iniciarExecucaoV2.mock.calls[0]?.[1].id, dialogs.isExibindoDialog('KEY_DIALOG_MODO_APRENDIZAGEM')]).toEqual([
    'etapa_3;exercicio_11_modulo1',
    false,
  ])
})

it('the hard level lasts only where it is open', async () => {
  const { vnDificuldade, licoes } = abrir(0, 3)
  const dialog = await vi.waitUntil(() => dialogs.getDialog('KEY_DIALOG_MODO_APRENDIZAGEM'))
  // Goes straight to the preference, past the check that the difficulty dialog makes. Chords
  // accept the hard level after three exercises, module 1 doesn't, so only the second page change
  // resets it.
  licoes.preferencias.setDificuldade('INTERMEDIARIO')
  dialog.setPage(ACORDES.idxPage)
  expect(vnDificuldade.value).toBe('INTERMEDIARIO')
  dialog.setPage(MOD_1.idxPage)
  expect(vnDificuldade.value).toBe('INICIANTE')
  dialog.voltar()
  // The first step back only reaches the chooser; leaving takes a second one.
  expect([dialog.vnIdxPage.value, licoes.onTapBtnSairModoAprendizagem.mock.calls.length]).toEqual([0, 0])
  dialog.voltar()
  expect(licoes.onTapBtnSairModoAprendizagem).toHaveBeenCalledOnce()
})
