/*
 * Tries the arrangement of the keys in a real browser: touches go to the rendered screen, and the
 * tests read the keyboard's position, the noted sounds and the saved settings. Before each test a
 * fresh state is completed with small substitutes for audio, metronome and theme, then rendered at
 * the window's size. The helpers below turn elements into points and points into places among the
 * keys.
 */
import { signal } from '@preact/signals'
import { render } from 'preact'
import { afterEach, beforeEach, describe, expect, it } from 'vitest'
import { quadros, tocar as tocarNaTela } from '../keyboard/toquesReais'
import { AccordionScreenNew } from './AccordionScreenNew'
import { criarTelaDeTeste } from './ajudaTestes'
import { fotografarTeclados } from './fotografarTeclados'
import { montarPainel } from './montarPainel'

let cena: Awaited<ReturnType<typeof criarTelaDeTeste>>
let raiz: HTMLElement

beforeEach(async () => {
  cena = await criarTelaDeTeste({ largura: window.innerWidth, altura: window.innerHeight })
  const { tela, banco } = cena
  // Only the few signals and functions given here stand in for the audio manager. Whatever else
  // the rendered screen reads from it has to be added.
  tela.gerenciadorAudio = {
    soundBank: banco,
    vnBpm: signal(80),
    vnIsPedalAtivo: signal(false),
    setPedalIsAtivo: () => {},
  } as unknown as typeof tela.gerenciadorAudio
  const looperMetronomo = { vnIsExecutando: signal(false), vnContadorTicks: signal(0) }
  tela.gerenciadorMetronomo = { looperMetronomo } as unknown as typeof tela.gerenciadorMetronomo
  tela.gerenciadorTema = { vnAparencia: signal(null) } as unknown as typeof tela.gerenciadorTema
  // The panel must exist before the opening layout is set, and both come before the first render.
  montarPainel(tela)
  tela.posicionarLayoutAbertura()
  tela.vnIsWidgetsAdicionados.value = true
  raiz = document.createElement('div')
  document.body.append(raiz)
  render(<AccordionScreenNew tela={tela} />, raiz)
  await quadros()
})
afterEach(() => {
  // Unmounts first, so that the components' cleanups still find their elements.
  render(null, raiz)
  raiz.remove()
  cena.teclado.dispose()
})

type Dedo = readonly [x: number, y: number]

/**
 * Takes the fingers that are down, not just the new one. A finger's id is its place in the list,
 * so it has to keep that place from call to call. `touchEnd` without fingers lifts them all.
 */
async function tocar(type: 'touchStart' | 'touchMove' | 'touchEnd', ...dedos: Dedo[]): Promise<void> {
  await tocarNaTela(
    type,
    dedos.map(([x, y], id) => ({ id, x, y })),
  )
  await quadros(1)
}

const meio = (seletor: string): Dedo => {
  const r = raiz.querySelector(seletor)?.getBoundingClientRect() ?? new DOMRect()
  return [r.left + r.width / 2, r.top + r.height / 2]
}
/**
 * Place under a screen point, counted in white keys: with the keyboard at -800 and keys 80 wide, x
 * = 400 gives 15.
 */
const sob = (x: number) => (x - cena.teclado.deltaXSonorizador) / cena.teclado.larguraTeclaBranca

describe('the mover', () => {
  it('takes the keys along one to one, shows where they are, and springs back', async () => {
    const { teclado, tela, prefs } = cena
    const [x, y] = meio('.mover-teclado__thumb')
    const antes = teclado.deltaXSonorizador
    await tocar('touchStart', [x, y])
    // Each distance is measured from where the finger went down, so the keys end 150 further and
    // not 200.
    for (const dx of [10, 40, 150]) await tocar('touchMove', [x + dx, y])
    expect(teclado.deltaXSonorizador).toBeCloseTo(antes + 150, 0)
    expect(tela.kHudMoverTeclado.currentState?.vnExibindo.value).toBe(true)
    const moldura = raiz.querySelector('.hud-mover__moldura')?.getBoundingClientRect() ?? new DOMRect()
    const mapa = raiz.querySelector('.hud-mover__mapa')?.getBoundingClientRect() ?? new DOMRect()
    // The frame's offset in the map is the hidden share of the keyboard: at -1000 of a width of
    // 4000 it starts a quarter of the way in.
    expect((moldura.left - mapa.left) / mapa.width).toBeCloseTo(-teclado.deltaXSonorizador / teclado.getLargura(), 2)
    expect(moldura.width / mapa.width).toBeCloseTo(window.innerWidth / teclado.getLargura(), 2)
    await tocar('touchEnd')
    // Gives the thumb time to spring back and the display time to disappear.
    await new Promise(r => setTimeout(r, 400))
    expect(meio('.mover-teclado__thumb')[0]).toBeCloseTo(x, 0)
    expect(tela.kHudMoverTeclado.currentState?.vnExibindo.value).toBe(false)
    expect(prefs.getDouble('KEY_POS_X_INI_TECLADO')).toBeCloseTo(teclado.deltaXSonorizador, 3)
  })

  it('also follows a second finger on the plate, while a key goes on sounding', async () => {
    const { teclado, banco } = cena
    const antes = teclado.deltaXSonorizador
    const tecla: Dedo = [400, window.innerHeight - 40]
    await tocar('touchStart', tecla)
    // The finger on the key stays first in every list and so keeps id 0. The two on the plate come
    // after it.
    await tocar('touchStart', tecla, [420, 30])
    await tocar('touchStart', tecla, [420, 30], [500, 30])
    // Only the last finger moves, from 500 to 440, which is the -60 expected of the keys.
    await tocar('touchMove', tecla, [420, 30], [440, 30])
    expect(teclado.deltaXSonorizador).toBeCloseTo(antes - 60, 0)
    expect(banco.notas).toHaveLength(1)
    await tocar('touchEnd')
    expect(banco.notas).toEqual([])
  })
})

describe('while the layout is edited', () => {
  it('fingers size the keys about themselves, and no key sounds', async () => {
    const { teclado, banco, layout, prefs } = cena
    const y = window.innerHeight - 60
    await tocar('touchStart', [300, y])
    expect(banco.notas).toHaveLength(1)
    // Editing begins with a key still held down. The next move has to end its note, or it would go
    // on sounding.
    layout.setIsEditandoLayout(true)
    await quadros()
    await tocar('touchMove', [420, y])
    expect(banco.notas).toEqual([])
    await tocar('touchEnd')

    // Counts the calls to the bank so far, so that even a note that starts and ends during the
    // pinch would be noticed.
    const chamadas = banco.chamadas.length
    const antes = sob(400)
    await tocar('touchStart', [350, y])
    await tocar('touchStart', [350, y], [450, y])
    // The fingers start 100 apart and end 180 apart, always around x = 400. That is a scale of
    // 1.8, from keys 80 wide to 144, with the same place still under 400.
    for (const d of [60, 75, 90]) await tocar('touchMove', [400 - d, y], [400 + d, y])
    expect(teclado.larguraTeclaBranca).toBeCloseTo(80 * 1.8, 0)
    expect(sob(400)).toBeCloseTo(antes, 1)
    await tocar('touchEnd')
    expect(banco.chamadas).toHaveLength(chamadas)
    expect(prefs.getDouble('KEY_LARGURA_TECLA_BRANCA')).toBeCloseTo(teclado.larguraTeclaBranca, 3)

    layout.setIsEditandoLayout(false)
    await quadros()
    await tocar('touchStart', [300, y])
    expect(banco.notas).toHaveLength(1)
    await tocar('touchEnd')
  })
})

it('the picture of the keys is what the player sees', async () => {
  const foto = fotografarTeclados(raiz, cena.teclado)
  const ctx = foto?.getContext('2d')
  if (!foto || !ctx) throw new Error('No picture')
  // Picture pixels for each CSS pixel, needed because the picture is denser than the page.
  const escala = foto.width / window.innerWidth
  // The red channel alone tells ivory from black.
  const claro = (x: number, y: number) => (ctx.getImageData(x * escala, y * escala, 1, 1).data[0] ?? 0) > 128
  const { teclado } = cena
  for (const botao of teclado.getBotoesVisiveis()) {
    const isPreta = botao.widget.tipoBotao === 'TECLA_PRETA'
    // The middle of the key itself: a black key is measured without its shadow, which would push
    // the point to the right.
    const x = teclado.getXTecla(botao) + (isPreta ? teclado.getLarguraTeclaPretaSemSombra() : teclado.larguraTeclaBranca) / 2
    // White keys are sampled near their lower edge, where no black key covers them, and black ones
    // near the top. Keys whose middle lies at or beyond the window's edge are left out.
    if (x > 2 && x < window.innerWidth - 2) expect(claro(x, isPreta ? 60 : teclado.alturaTeclado - 30)).toBe(!isPreta)
  }
})
