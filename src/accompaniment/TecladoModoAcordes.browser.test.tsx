/*
 * Plays and edits the chord keyboard in a real browser, with real touches and clicks. Each test
 * starts with empty in-memory preferences, an emptied folder of chord sets and a keyboard as large
 * as the window, mounted in chord mode. The tests then compare what the recorded sound holds in
 * som.notas with the fingers on the screen, or read the chord names from the canvases. The last
 * test needs no screen and turns a wheel state directly.
 */
import { render } from 'preact'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { criarTecladoDeTeste, type SomAnotado } from '../keyboard/ajudaTestes'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { TecladoPianoWidget } from '../keyboard/TecladoPianoWidget'
import { type DedoNaTela, tocar } from '../keyboard/toquesReais'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { arquivosUsuario } from '../platform/ArquivosUsuario'
import { GerenciadorDialogs } from '../shell/GerenciadorDialogs'
import { CamadaDialogos } from '../ui/CamadaDialogos'
import { Sobreposicao } from '../ui/Sobreposicao'
import { ListWheelSelecionarAcordesState } from './ListWheelSelecionarAcordesState'
import { TecladoModoAcordesWidget } from './TecladoModoAcordes'

let raiz: HTMLElement
let teclado: TecladoPianoState
let som: SomAnotado

beforeEach(async () => {
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())
  // The test that saves expects exactly one file, so nothing may be left from an earlier run.
  await arquivosUsuario.excluirPasta('/chordsModeChords')
  const t = criarTecladoDeTeste({ largura: window.innerWidth, altura: window.innerHeight, topo: 120 })
  ;({ teclado, som } = t)
  t.ambiente.carregarVistaAcordes = async () => TecladoModoAcordesWidget
  t.vnModoPlay.value = 'MODO_1_ROW_ACODES'
  teclado.vnModoTeclado.value = 'MODO_ACORDES'
  raiz = document.createElement('div')
  raiz.style.cssText = 'position:fixed;inset:0'
  document.body.append(raiz)
  const sobreposicao = new Sobreposicao()
  new GerenciadorDialogs({ sobreposicao })
  render(
    <>
      <TecladoPianoWidget state={teclado} />
      <CamadaDialogos sobreposicao={sobreposicao} />
    </>,
    raiz,
  )
  // The chord view is loaded asynchronously and appears after the first render. Without this wait
  // celula would find no key and point at the corner of the window.
  await vi.waitFor(() => expect(nomes()).toHaveLength(8))
})
afterEach(() => {
  render(null, raiz)
  raiz.remove()
  teclado.dispose()
})

/**
 * The child combinator leaves out keys that are still shrinking, because those sit inside a
 * wrapper. A removed chord is therefore gone from this list at once.
 */
const nomes = () => [...raiz.querySelectorAll('.teclado-acordes__teclas > .tecla-acorde canvas')].map(c => c.getAttribute('aria-label'))

/** The middle of a chord key's cell. */
function celula(id: number, tecla: number, n: number): DedoNaTela {
  const r = raiz.querySelectorAll('.tecla-acorde')[tecla]?.getBoundingClientRect() ?? new DOMRect()
  // Cells count from the top, eight to a key: with a height of 400, cell 4 lies at 400 × 4.5 / 8 =
  // 225 below the key's upper edge.
  return { id, x: r.x + r.width / 2, y: r.y + (r.height * (n + 0.5)) / 8 }
}

it('two hands play chords and basses, and every note ends with its finger', async () => {
  // Key 4 is C and its cell 5 is a single bass note; key 1 is A minor and its cell 4 a whole
  // chord.
  const baixo = celula(1, 4, 5)
  const acorde = celula(2, 1, 4)
  await tocar('touchStart', [baixo])
  await tocar('touchStart', [baixo, acorde])
  // C4 under A minor: C4 E4 A4.
  await vi.waitFor(() => expect(som.notas).toEqual([25, 29, 34]))
  await vi.waitFor(() => expect(raiz.querySelectorAll('.luz-acorde')).toHaveLength(2))
  // A slide plays one note by default, so the chord gives way to E4 (29) alone beside the held C4
  // (25).
  await tocar('touchMove', [baixo, celula(2, 1, 3)])
  await vi.waitFor(() => expect(som.notas).toEqual([25, 29]))
  // The bass takes its 25 along, and 29 stays for the other finger.
  await tocar('touchEnd', [baixo])
  await vi.waitFor(() => expect(som.notas).toEqual([29]))
  await tocar('touchEnd', [])
  await vi.waitFor(() => expect(som.notas).toEqual([]))
  // A light leaves the page only after its fading animation has ended, hence the wait.
  await vi.waitFor(() => expect(raiz.querySelectorAll('.luz-acorde')).toHaveLength(0))
})

it('a chord under a finger ends when the piano keys come back', async () => {
  await tocar('touchStart', [celula(1, 4, 4)])
  await vi.waitFor(() => expect(som.notas).toHaveLength(3))
  // The mode changes while the finger is still down, so the notes have to end without a lift.
  teclado.vnModoTeclado.value = 'MODO_TECLAS'
  await vi.waitFor(() => expect(som.notas).toEqual([]))
  expect(raiz.querySelector('.teclado-acordes')).toBeNull()
  // The late lift finds no chord view any more and must leave no touch behind.
  await tocar('touchEnd', [])
  expect(teclado.toques.size).toBe(0)
})

it('edits, saves and opens chords', async () => {
  await page.getByRole('button', { name: 'Chord Editing' }).click()
  await page.getByRole('button', { name: 'Bdim ×' }).click()
  await vi.waitFor(() => expect(nomes()).toEqual(['Em', 'Am', 'Dm', 'G', 'C', 'F', 'B♭']))
  const [nota, tipo] = raiz.querySelectorAll<HTMLElement>('.roda')
  nota?.focus()
  // The first key is selected when editing starts. Two steps down the wheel of roots lead from E
  // over F to F♯, and the chord stays minor.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}')
  await vi.waitFor(() => expect(nomes()[0]).toBe('F♯m'))
  // The same root under its flat name; the sound key does not change, only the spelling.
  await page.getByRole('button', { name: 'Gb', exact: true }).click()
  tipo?.focus()
  // One step up the wheel of types turns minor into major.
  await userEvent.keyboard('{ArrowUp}')
  await vi.waitFor(() => expect(nomes()[0]).toBe('G♭'))
  await page.getByRole('button', { name: '+', exact: true }).click()
  await vi.waitFor(() => expect(nomes()).toHaveLength(8))
  // With eight chords the row is full and the tile that adds one disappears.
  expect(raiz.querySelector('.adicionar-acorde')).toBeNull()

  await page.getByRole('button', { name: 'Save Chords' }).click()
  // The suggested name has plain letters, while the keys show the ♭ sign.
  await expect.element(page.getByRole('textbox')).toHaveValue('Gb - C')
  await page.getByRole('button', { name: 'Save', exact: true }).click()
  await vi.waitFor(async () => expect(await arquivosUsuario.listar('/chordsModeChords')).toHaveLength(1))

  // Meanwhile another song.
  const abrir = page.getByRole('button', { name: 'My Chords' })
  await abrir.click()
  await page.getByText('Gb - C', { exact: true }).click()
  await vi.waitFor(() => expect(raiz.querySelector('[role=dialog]')).toBeNull())
  // The whole row comes back in its order, with the spelling of G♭ kept.
  expect(nomes()).toEqual(['G♭', 'Am', 'Dm', 'G', 'C', 'F', 'B♭', 'C'])
})

it('a wheel tells of every row that a player turns past, and keeps silent when code turns it', async () => {
  const ouvidas: string[] = []
  const roda = new ListWheelSelecionarAcordesState({
    linhas: [['C'], ['C#', 'Db'], ['D'], ['D#', 'Eb']],
    linhaInicial: 0,
    mapColunaSel: new Map(),
    onSelecionado: (_linha, _coluna, texto) => ouvidas.push(texto),
  })
  // Row 3, column 1 is Eb. Code turned the wheel there, so the callback must stay silent.
  roda.setPosicao(3, 1)
  await vi.waitFor(() => expect(roda.vnPosicao.value).toBe(3))
  expect(ouvidas).toEqual([])
  const girar = (deltaY: number) => roda.onWheel(new WheelEvent('wheel', { deltaY }))
  girar(-60)
  await vi.waitFor(() => expect(roda.vnPosicao.value).toBe(2))
  girar(-60)
  await vi.waitFor(() => expect(roda.vnPosicao.value).toBe(1))
  // The tap picks the second name of row 1, which reports Db after the C# of the turn before.
  roda.onTapOpcao(1)
  girar(60)
  await vi.waitFor(() => expect(roda.vnPosicao.value).toBe(2))
  girar(-60)
  // Upwards the wheel passes D and C#, the tap gives Db, one row down is D again, and the way back
  // gives Db rather than C# because the row remembers its chosen column.
  await vi.waitFor(() => expect(ouvidas).toEqual(['D', 'C#', 'Db', 'D', 'Db']))
})
