/*
 * Mounts the keyboard widget in a real page and drives it with touches, synthetic pointer events
 * and changes to its state. beforeEach builds a new keyboard, shared through module variables, and
 * waits for its first frames. Checks on sound compare the recorded notes with the keys that the
 * keyboard's own collision detector finds under the same points. Checks on the picture read pixels
 * back from the octave canvases, so they have to wait for a frame after a change. The last tests
 * cover the settings pages and the notice of a muted keyboard.
 */
import { render } from 'preact'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { TipoModoPlay } from '../sound/TipoModoPlay'
import { criarTecladoDeTeste, type SomAnotado } from './ajudaTestes'
import { PageWrapperTecladoPrimarioESecundarioBuilder } from './PageWrapperTecladoPrimarioESecundarioBuilder'
import type { TecladoPianoState } from './TecladoPianoState'
import { TecladoPianoWidget } from './TecladoPianoWidget'
import { type DedoNaTela, quadros, tocar } from './toquesReais'

const LARGURA = 800
const ALTURA = 360
const TOPO = 100

let raiz: HTMLElement
let teclado: TecladoPianoState
let som: SomAnotado
let vnModoPlay: ReturnType<typeof criarTecladoDeTeste>['vnModoPlay']

beforeEach(async () => {
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())
  ;({ teclado, som, vnModoPlay } = criarTecladoDeTeste({ largura: LARGURA, altura: ALTURA, topo: TOPO }))
  // With keys 80 px wide an octave takes 560 px, so the 800 px screen shows octaves 2 to 4,
  // counted from 0: floor(1600 / 560) = 2 and floor(2400 / 560) = 4.
  teclado.setX(-1600)
  raiz = document.createElement('div')
  raiz.style.cssText = 'position:fixed;inset:0'
  document.body.append(raiz)
  render(<TecladoPianoWidget state={teclado} />, raiz)
  await quadros()
})
afterEach(() => {
  // Unmounting runs the widget's cleanups while the state still exists, so it comes before
  // dispose. Where a test has already unmounted, nothing is left to remove.
  render(null, raiz)
  raiz.remove()
  teclado.dispose()
})

/** Sound keys under the fingers, as the keyboard draws them. */
function notasSob(pontos: readonly DedoNaTela[]): number[] {
  const detector = teclado.detectorColisaoBotoes
  const notas = pontos.flatMap(({ x, y }) => {
    // Fingers count y from the top of the window, the detector from the top of the keyboard: 330
    // becomes 230.
    const botao = detector.getBotaoInterceptado({ pointer: 0, x, y: y - TOPO, pressure: 1, timeStamp: 0 })
    return botao ? [botao.widget.getNotaHolder().soundKey] : []
  })
  // Two fingers on one key count as one note, hence the set.
  return [...new Set(notas)].sort((a, b) => a - b)
}

const elementos = () => [...raiz.querySelectorAll<HTMLElement>('.teclado-piano')]
const superficie = () => elementos()[0] as HTMLElement
const ponteiro = (tipo: string, init: PointerEventInit) => new PointerEvent(tipo, { bubbles: true, cancelable: true, ...init })

describe('fingers', () => {
  it('three of them slide, one is cancelled, and the notes stay those under the others', async () => {
    const ids: number[] = []
    // The browser picks the pointer ids, so they are noted here for the pointercancel below.
    superficie().addEventListener('pointerdown', e => ids.push(e.pointerId))
    const dedos: DedoNaTela[] = [0, 1, 2].map(id => ({ id, x: 60 + id * 240, y: 330 }))
    for (let n = 1; n <= 3; n++) await tocar('touchStart', dedos.slice(0, n))
    expect(som.notas).toEqual(notasSob(dedos))
    expect(som.notas).toHaveLength(3)
    for (let passo = 0; passo < 12; passo++) {
      for (const dedo of dedos) {
        // The fingers move by 17, 4 and -9 px a step, so they cross key borders at different
        // moments. After 12 steps x has gone from 60, 300 and 540 to 264, 348 and 432, and y from
        // 330 to 162.
        dedo.x += 17 - dedo.id * 13
        dedo.y -= 14
      }
      await tocar('touchMove', dedos)
      await quadros(1)
      expect(som.notas).toEqual(notasSob(dedos))
    }
    superficie().dispatchEvent(ponteiro('pointercancel', { pointerId: ids[1] }))
    expect(som.notas).toEqual(notasSob([dedos[0], dedos[2]] as DedoNaTela[]))
    await tocar('touchEnd', [])
    expect(som.notas).toEqual([])
    expect(teclado.toques.size).toBe(0)
  })

  it('sounds within the event itself, and measures nothing for it', () => {
    const medir = vi.spyOn(Element.prototype, 'getBoundingClientRect')
    superficie().dispatchEvent(ponteiro('pointerdown', { pointerId: 40, clientX: 410, clientY: 330 }))
    // Nothing is awaited after the press, so a note that waited for a frame would fail here.
    expect(som.notas).toHaveLength(1)
    expect(medir).not.toHaveBeenCalled()
    medir.mockRestore()
  })

  it.each([
    ['the window loses them', () => window.dispatchEvent(new Event('blur'))],
    ['the keyboard goes away', () => render(null, raiz)],
    ['the mouse is released elsewhere', () => superficie().dispatchEvent(ponteiro('lostpointercapture', { pointerId: 40 }))],
  ])('leaves no note when %s', (_, perder) => {
    superficie().dispatchEvent(ponteiro('pointerdown', { pointerId: 40, clientX: 410, clientY: 330 }))
    perder()
    expect(som.notas).toEqual([])
  })

  it('plays two keyboards at once, each in its own row', async () => {
    vnModoPlay.value = 'MODO_2_ROWS_TECLA_TECLA'
    await quadros()
    // The main keyboard is rendered first and takes the lower row.
    const [baixo, cima] = elementos() as [HTMLElement, HTMLElement]
    expect(document.elementFromPoint(400, 200)).toBe(cima)
    expect(document.elementFromPoint(400, 300)).toBe(baixo)
    await tocar('touchStart', [{ id: 1, x: 400, y: 220 }])
    await tocar('touchStart', [
      { id: 1, x: 400, y: 220 },
      { id: 2, x: 400, y: 350 },
    ])
    expect([teclado.toques.size, teclado.vnTecladoSecundario.value?.toques.size]).toEqual([1, 1])
    await tocar('touchEnd', [])
    expect(som.notas).toEqual([])
  })
})

describe('picture', () => {
  /** Colour of a point of the keys, read from the octave that lies there. */
  const cor = (x: number, y: number) => {
    for (const canvas of [...superficie().querySelectorAll<HTMLCanvasElement>('.teclas canvas')].reverse()) {
      const r = canvas.getBoundingClientRect()
      if (x < r.left || x >= r.right) continue
      // Canvas pixels per CSS pixel, which covers both the screen's density and a stretched
      // picture: 1120 pixels shown over 560 px give 2.
      const escala = canvas.width / r.width
      return [
        ...(canvas
          .getContext('2d')
          ?.getImageData((x - r.left) * escala, y * escala, 1, 1)
          .data.slice(0, 3) ?? []),
      ]
    }
    // A point outside the octaves gives an empty list, on which the reduce in brilho throws, so a
    // missing picture cannot pass for a dark key.
    return []
  }
  const brilho = (x: number, y: number) => cor(x, y).reduce((a, b) => a + b) / 3

  it('lights the pressed key and no other, and puts it back', async () => {
    const xs = Array.from({ length: 9 }, (_, i) => 40 + i * 80)
    const antes = xs.map(x => cor(x, 190))
    teclado.getBotaoByNumero(-20)?.setIsPressedState(true, 1)
    await quadros()
    // Arrays compare by identity, so the colours are compared as text.
    const mudadas = xs.filter((x, i) => `${cor(x, 190)}` !== `${antes[i]}`)
    const botao = teclado.getBotaoByNumero(-20)
    expect(botao && mudadas).toEqual([teclado.getXTecla(botao as NonNullable<typeof botao>) + 40])
    teclado.getBotaoByNumero(-20)?.setIsPressedState(false, 1)
    await quadros()
    expect(xs.map(x => cor(x, 190))).toEqual(antes)
  })

  it('names every octave alike after a change, also when the idle work comes first', async () => {
    const escritos: string[] = []
    const escrever = vi.spyOn(CanvasRenderingContext2D.prototype, 'fillText').mockImplementation(function (this: CanvasRenderingContext2D) {
      escritos.push(this.font)
    })
    // Until it gets an implementation the spy lets frames through, so the move to -1500 is still
    // drawn normally.
    const quadro = vi.spyOn(window, 'requestAnimationFrame')
    teclado.setX(-1500)
    await quadros()
    escritos.length = 0
    const atrasados: FrameRequestCallback[] = []
    // Frames are held back from here on. push returns the new length, at least 1, which serves as
    // the frame's handle: TelaTeclado takes any handle but 0 as a frame that is due.
    quadro.mockImplementation(f => atrasados.push(f))
    teclado.tipoNotacao = 'SA'
    teclado.exibirOitavaNotas = true
    // Longer than the 80 ms of ESPERA_PREPARO, so the idle work left over from the last frame runs
    // before the held ones. It has to give way, or it would paint with the old scene.
    await new Promise(pronto => setTimeout(pronto, 200))
    quadro.mockRestore()
    for (const f of atrasados) f(0)
    // Leaves time for the octaves on either side, which are painted one at a time by timers after
    // the frame.
    await new Promise(pronto => setTimeout(pronto, 300))
    escrever.mockRestore()
    // One font for all names; a size of 0 would mean that no name was written at all.
    expect(new Set(escritos).size).toBe(1)
  })

  it('draws each key where a finger finds it, also scrolled and scaled', async () => {
    // The second pair forces rounding: an octave of 7 × 57.7 = 403.9 px starts at 404, 808 and
    // 1212 at density 1.
    for (const [x, largura] of [
      [-1600, 80],
      [-733.3, 57.7],
    ] as const) {
      teclado.aplicarEscalaTeclas(largura)
      teclado.setX(x)
      // The pictures are stretched until the keys have stood still for a moment.
      await new Promise(pronto => setTimeout(pronto, 200))
      await quadros()
      const { corpoPreta } = teclado.geometria.value
      for (const botao of teclado.getBotoesVisiveis()) {
        const isPreta = botao.widget.tipoBotao === 'TECLA_PRETA'
        // A black key's picture includes a shadow on its right, so the middle is taken from the
        // body alone.
        const centro = teclado.getXTecla(botao) + (isPreta ? corpoPreta : teclado.larguraTeclaBranca) / 2
        if (centro < 2 || centro > LARGURA - 2) continue
        if (isPreta) expect(brilho(centro, 90)).toBeLessThan(70)
        else expect(brilho(centro, 170)).toBeGreaterThan(150)
      }
    }
  })
})

it('shows settings pages for the keyboards that play keys', async () => {
  // A render root of its own inside raiz. Unmounting raiz does not reach it, so the test clears it
  // at its end.
  const pagina = document.createElement('div')
  raiz.append(pagina)
  const mostrar = async () => {
    render(
      <PageWrapperTecladoPrimarioESecundarioBuilder
        teclado={teclado}
        isPrimarioPrimeiro={!TipoModoPlay.isSideBySide(vnModoPlay.value)}
        altura={100}
        construirPagina={(_, regiao) => <b>{regiao}</b>}
      />,
      pagina,
    )
    await quadros()
    return [...pagina.querySelectorAll('[role=tab], b, .erro')].map(e => e.textContent)
  }
  expect(await mostrar()).toEqual(['TECLADO'])
  vnModoPlay.value = 'MODO_2_ROWS_TECLA_TECLA'
  expect(await mostrar()).toEqual(['BOTTOM', 'TOP', 'TECLADO'])
  vnModoPlay.value = 'MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE'
  // Side by side the second keyboard comes first, so the left tab opens it and the button at index
  // 1 leads to the main one.
  expect(await mostrar()).toEqual(['LEFT', 'RIGHT', 'TECLADO_SECUNDARIO'])
  pagina.querySelectorAll('button')[1]?.click()
  expect((await mostrar()).at(-1)).toBe('TECLADO')
  teclado.vnModoTeclado.value = 'MODO_ACORDES'
  // Chords on the main keyboard leave one page to show, so the tabs go too.
  expect(await mostrar()).toEqual(['TECLADO_SECUNDARIO'])
  vnModoPlay.value = 'MODO_1_ROW_ACODES'
  expect(await mostrar()).toEqual(['A problem has been detected'])
  render(null, pagina)
})

it('gives a muted keyboard its volume back', async () => {
  teclado.volume.value = 0
  // The notice is a module fetched on the first muting, hence the long wait.
  await vi.waitFor(() => expect(raiz.textContent).toContain('Muted'), 10_000)
  raiz.querySelector<HTMLElement>('.restaurar [role=button]')?.click()
  await vi.waitFor(() => expect(teclado.volume.value).toBe(0.5))
  expect(raiz.textContent).not.toContain('Muted')
})
