/*
 * Builds keyboards with `criarTecladoDeTeste` and checks hit testing, scroll limits, stored
 * settings, transposition and the order of sample requests. Each test starts on a new in-memory
 * preference store, and `criar` records each keyboard so that it is disposed afterwards. The hit
 * test asks the tracker for the key at every point of a grid and compares it with the key whose
 * drawn rectangle covers that point.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import type { TipoModoPlay } from '../sound/TipoModoPlay'
import { criarTecladoDeTeste } from './ajudaTestes'
import { retanguloTecla } from './geometriaTeclado'
import { TecladoPianoState } from './TecladoPianoState'
import { isPreta, NUM_TECLAS } from './teclas'

const teclados: TecladoPianoState[] = []
beforeEach(() => GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria()))
afterEach(() => {
  // `splice(0)` empties the shared list as it hands the keyboards over, so none is disposed again
  // after the next test.
  for (const teclado of teclados.splice(0)) teclado.dispose()
})

function criar(...args: Parameters<typeof criarTecladoDeTeste>) {
  const t = criarTecladoDeTeste(...args)
  teclados.push(t.teclado)
  return t
}

/** The key whose drawn shape covers a point, in the painter's order: black keys lie on top. */
function criarOlho(teclado: TecladoPianoState): (x: number, y: number) => number {
  // Span and shapes are taken once, here, whereas scroll and height are read at each look. The
  // result goes stale after scaling or resizing, so `conferirGrade` builds a new one per grid.
  const { inicio, fim } = teclado.parteDaTela.value
  const indices = Array.from({ length: NUM_TECLAS }, (_, i) => i)
  const deCimaParaBaixo = [...indices.filter(isPreta), ...indices.filter(i => !isPreta(i))]
  const formas = deCimaParaBaixo.map(i => ({ i, ...retanguloTecla(teclado.geometria.value, i) }))
  return (x, y) => {
    if (x < inicio || x >= fim || y >= teclado.alturaTeclado) return -1
    const local = x - teclado.deltaXSonorizador
    // Right and bottom edges are exclusive, so a point on the border of two white keys belongs to
    // the right one alone.
    return formas.find(r => local >= r.left && local < r.right && y >= r.top && y < r.bottom)?.i ?? -1
  }
}

function conferirGrade(teclado: TecladoPianoState, largura: number) {
  const olhar = criarOlho(teclado)
  const errados: string[] = []
  // Steps of 6.5 from 0.25 keep x off whole-pixel borders. y starts at -3, so that a miss above
  // the keys is checked too.
  for (let x = 0.25; x < largura; x += 6.5)
    for (let y = -3; y < teclado.alturaTeclado + 6; y += 17) {
      const botao = teclado.detectorColisaoBotoes.getBotaoInterceptado({ pointer: 1, x, y, pressure: 1, timeStamp: 0 })
      const achada = botao?.widget.idxNaLista ?? -1
      if (achada !== olhar(x, y)) errados.push(`${x},${y}: ${achada}`)
    }
  expect(errados).toEqual([])
}

describe('the key under a finger is the key that is drawn there', () => {
  const telas = [
    [640, 360],
    [844, 390],
    [1280, 800],
  ] as const
  const modos: TipoModoPlay[] = ['MODO_1_ROW_TECLAS', 'MODO_2_ROWS_TECLA_TECLA', 'MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE']

  it.each(telas.flatMap(tela => modos.map(modo => [...tela, modo] as const)))('%i × %i in %s', (largura, altura, modo) => {
    const { teclado, vnModoPlay, tela } = criar({ largura, altura, topo: altura / 3 })
    vnModoPlay.value = modo
    const todos = [teclado, ...(teclado.vnTecladoSecundario.value ? [teclado.vnTecladoSecundario.value] : [])]
    expect(todos).toHaveLength(modo === 'MODO_1_ROW_TECLAS' ? 1 : 2)
    for (const t of todos)
      for (const [x, escala] of [
        [0, 80],
        [-1234.5, 80],
        [-1e9, 61.7],
        [-900, 188],
        [0, 1],
      ] as const) {
        // Width comes before position because the scroll limits depend on it. A scroll of -1e9 and
        // a width of 1 are extremes that the keyboard has to limit.
        t.aplicarEscalaTeclas(escala, { fazerClamp: true })
        t.setX(x)
        conferirGrade(t, largura)
      }
    // Width and height swap; nothing is scaled or scrolled again, so the keyboards must adapt by
    // themselves.
    tela.value = { largura: altura, altura: largura, classe: 1 }
    for (const t of todos) conferirGrade(t, altura)
  })
})

describe('geometry', () => {
  it('places black keys over the gaps', () => {
    const { teclado } = criar()
    const x = (largura: number) => {
      teclado.aplicarEscalaTeclas(largura)
      return [...teclado.geometria.value.x.slice(0, 4)]
    }
    expect(x(80)).toEqual([0, 47, 80, 138])
    // Not in proportion to the width: 47 × 60 / 80 would be 35.25.
    expect(x(60)[1]).toBeCloseTo(33.93, 2)
  })

  it('never leaves a gap at either end, whatever is scrolled, scaled or resized', () => {
    const { teclado, tela } = criar()
    const fim = () => teclado.deltaXSonorizador + teclado.getLargura()
    teclado.translateX_OTIMIZACAO_V2(500)
    expect(teclado.deltaXSonorizador).toBe(0)
    teclado.translateX_OTIMIZACAO_V2(-1e6)
    expect(fim()).toBeCloseTo(844)
    teclado.aplicarEscalaTeclas(50)
    expect(fim()).toBeCloseTo(844)
    // 56 white keys of 50 make 2800, so the scroll at the right end goes from 844 - 2800 = -1956
    // to 1200 - 2800 = -1600.
    tela.value = { largura: 1200, altura: 390, classe: 1 }
    expect(fim()).toBeCloseTo(1200)
    teclado.aplicarEscalaTeclas(3)
    expect([teclado.larguraTeclaBranca, teclado.deltaXSonorizador]).toEqual([1200 / 56, 0])
  })

  it('keeps what lies in the middle while it scales', () => {
    const { teclado } = criar()
    teclado.setX(-1500)
    // Counts the white key widths left of the middle of the 844 wide screen; at width 80 that is
    // (422 + 1500) / 80, about 24.
    const noMeio = () => (422 - teclado.deltaXSonorizador) / teclado.larguraTeclaBranca
    const antes = noMeio()
    for (const largura of [95, 130, 71]) teclado.aplicarEscalaTeclas(largura)
    expect(noMeio()).toBeCloseTo(antes, 6)
  })

  it('lets each of two keyboards side by side show its first and its last key', () => {
    const { teclado, vnModoPlay } = criar()
    vnModoPlay.value = 'MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE'
    const esquerdo = teclado.vnTecladoSecundario.value as TecladoPianoState
    for (const [t, inicio, fim] of [
      [esquerdo, 0, 422],
      [teclado, 422, 844],
    ] as const) {
      t.setX(1e6)
      expect(t.deltaXSonorizador).toBe(inicio)
      t.setX(-1e6)
      expect(t.deltaXSonorizador + t.getLargura()).toBe(fim)
    }
  })
})

describe('settings', () => {
  it('survives stored values that make no sense', async () => {
    const { prefs } = GerenciadorPreferences
    // Stored before `criar`, since the keyboard reads its settings while it is built.
    await prefs?.setDouble('KEY_LARGURA_TECLA_BRANCA', 0)
    await prefs?.setDouble('KEY_PORC_ALTURA_TECLA_PRETA', 7)
    await prefs?.setDouble('KEY_VOLUME_TECLADO_TECLADO', 0)
    await prefs?.setInt('KEY_SUSTAIN_TECLADO', -7)
    await prefs?.setInt('KEY_TIPOVIBRACAO_TECLADO', 12)
    const { teclado } = criar()
    expect(teclado.larguraTeclaBranca).toBeGreaterThan(15)
    expect(teclado.getPorcentagemAlturaTeclaPreta()).toBe(0.9)
    expect([teclado.volume.value, teclado.sustain, teclado.tipoVibracao]).toEqual([0.5, -1, 'DESLIGADO'])
    expect(prefs?.getInt('KEY_SUSTAIN_TECLADO')).toBe(-1)
  })

  it('keeps size and place of the left keyboard apart', () => {
    const { teclado, vnModoPlay } = criar()
    vnModoPlay.value = 'MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE'
    teclado.vnTecladoSecundario.value?.aplicarEscalaTeclas(44)
    const { prefs } = GerenciadorPreferences
    expect([prefs?.getDouble('KEY_LARGURA_TECLA_BRANCA_SECUNDARIO'), prefs?.getDouble('KEY_LARGURA_TECLA_BRANCA')]).toEqual([44, null])
  })
})

it('transposes from the original tuning, not from the last one', () => {
  const { teclado } = criar()
  const notas = () => [0, 11, 95].map(i => teclado.getNotaAparecer(i, 'C', true))
  expect(notas()).toEqual(['C1', 'B1', 'B8'])
  teclado.setTransposicao(2)
  teclado.setTransposicao(1)
  // Adding up would give 3 semitones and D#1. One semitone carries B1 into the next octave.
  expect(notas()).toEqual(['C#1', 'C2', 'C9'])
  // Keyboards share one note matrix, so this also restores the tuning for whatever runs next.
  // Index 49 is 4 × 12 + 1, hence C#5.
  teclado.setTransposicao(0)
  expect(TecladoPianoState.MATRIZ_NOTAS_TECLAS_PIANO_ZEFRA[0]?.[49]?.notaOriginalGerador).toBe('C#5')
})

it('loads the nearest keys first, each file once, and the layers last', async () => {
  const { teclado, som } = criar()
  teclado.setX(-1600)
  teclado.setCamadaSom('TECLADO_CAMADA_2')
  await teclado.carregarBotoesComAwaitCarregamentoCompleto(teclado.getTodosBotoesOrdemCarregar())
  expect(new Set(som.pedidos).size).toBe(82)
  expect(som.pedidos).toHaveLength(82)
  // Of the 82 requests, 41 come before the first one for the layer.
  expect(som.pedidos.findIndex(p => p.includes('CAMADA'))).toBe(41)
  // The log is emptied to look at the second load alone, whose requests are in it as soon as the
  // call returns.
  som.pedidos.length = 0
  teclado.carregarTodosBotoes({ ordenamentoEmPontoFocal: true })
  const distancias = som.pedidos.slice(0, 10).map(p => Math.abs(Number(p.split(':')[1]) - 32))
  expect(Math.max(...distancias)).toBeLessThan(8)
})
