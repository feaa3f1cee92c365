/*
 * Checks the arithmetic of the layout without a browser: the height of the plate, pinching and
 * moving the keys, which keys count as visible, and the rules for fingers on the plate. The first
 * group calls a pure function. The second works on a keyboard 844 wide whose white keys start at
 * 80, and the third on a substitute mover that writes down what it is told.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import { PincaTeclado } from '../keyboard/PincaTeclado'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { NUM_BRANCAS } from '../keyboard/teclas'
import { calcularPosYPlate } from './AjusteLayout'
import { criarTelaDeTeste } from './ajudaTestes'
import { calcularJanela } from './HudMoverTeclado'
import { MoverSonorizadorCom2E3Dedos } from './MoverSonorizadorCom2E3Dedos'

describe('height of the plate', () => {
  // Plate and panel take 212 of 400, so a free plate goes no lower than 188. Without `isLivre` it
  // stops at 0. A playback bar that ends at 120 stops it at -30, where its lower edge is 120 too.
  const base = { alturaPlate: 150, alturaPC: 62, alturaTela: 400 }
  it.each([
    ['never goes below its top', { y: 50 }, 0],
    ['makes room for a lesson', { y: 50, isLivre: true }, 50],
    ['may leave the screen', { y: -10_000 }, -150],
    ['leaves room for the panel', { y: 250, isLivre: true }, 188],
    ['keeps the panel below a playback bar', { y: -100, fundoBarra: 120 }, -30],
    ['stands still under a short playback bar', { y: 0, fundoBarra: 120 }, 0],
  ])('%s', (_, pedido, y) => {
    expect(calcularPosYPlate({ ...base, ...pedido })).toBe(y)
  })
})

describe('keys', () => {
  let teclado: TecladoPianoState
  let cena: Awaited<ReturnType<typeof criarTelaDeTeste>>
  // Looks up the second keyboard at every call, because it appears only when the mode changes.
  const todos = () => [teclado, teclado.vnTecladoSecundario.peek()].filter(t => !!t)
  beforeEach(async () => {
    cena = await criarTelaDeTeste()
    teclado = cena.teclado
  })
  /** Place among the keys, counted in white keys, that lies under a point of the screen. */
  const sob = (t: TecladoPianoState, x: number) => (x - t.deltaXSonorizador) / t.larguraTeclaBranca

  it.each([200, 422, 700])('between two pinching fingers at %i stay between them', focoX => {
    const pinca = new PincaTeclado(todos)
    const antes = sob(teclado, focoX)
    pinca.iniciar()
    // Each scale counts from the start of the pinch and not from the step before: widths go 88,
    // 112, 64, 44. Multiplying step by step would give another result from the second one on.
    for (const escala of [1.1, 1.4, 0.8, 0.55]) {
      pinca.atualizar({ focoX, dx: 0, escala, numPonteiros: 2 })
      expect(sob(teclado, focoX)).toBeCloseTo(antes, 6)
      expect(teclado.larguraTeclaBranca).toBeCloseTo(80 * escala, 6)
    }
    // Both fingers slide 30 to the right at an unchanged scale, so the place that was under the
    // old middle has to be under the new one.
    pinca.atualizar({ focoX: focoX + 30, dx: 30, escala: 0.55, numPonteiros: 2 })
    expect(sob(teclado, focoX + 30)).toBeCloseTo(antes, 6)
  })

  it('are neither narrower than the screen nor wider than their greatest width, and no gap opens', () => {
    const pinca = new PincaTeclado(todos)
    // The first round shrinks until all white keys just fill the screen. The second starts from
    // those narrow keys, and fifty times their width still goes beyond the upper limit.
    for (const [escala, largura] of [
      [0.01, 844 / NUM_BRANCAS],
      [50, 188.97637794],
    ] as const) {
      pinca.iniciar()
      pinca.atualizar({ focoX: 30, dx: 30, escala, numPonteiros: 2 })
      pinca.terminar()
      expect(teclado.larguraTeclaBranca).toBeCloseTo(largura, 6)
      expect(teclado.deltaXSonorizador).toBeLessThanOrEqual(0)
      // The right end has to reach the screen's edge. The tiny allowance is for rounding.
      expect(teclado.deltaXSonorizador + teclado.getLargura()).toBeGreaterThanOrEqual(844 - 1e-6)
    }
  })

  it('of two keyboards are sized each from its own size; a third finger holds them', async () => {
    await cena.layout.setModoPlay('MODO_2_ROWS_TECLA_TECLA')
    // The second keyboard starts at 50 and the first at 80, so a scale of 1.5 makes them 75 and
    // 120.
    teclado.vnTecladoSecundario.peek()?.aplicarEscalaTeclas(50)
    const pinca = new PincaTeclado(todos)
    pinca.iniciar()
    pinca.atualizar({ focoX: 400, dx: 0, escala: 1.5, numPonteiros: 2 })
    // Comes with three fingers, so neither its scale nor its distance may have an effect.
    pinca.atualizar({ focoX: 400, dx: 90, escala: 3, numPonteiros: 3 })
    expect(todos().map(t => Math.round(t.larguraTeclaBranca))).toEqual([120, 75])
  })

  it.each(['MODO_1_ROW_TECLAS', 'MODO_2_ROWS_TECLA_TECLA', 'MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE'] as const)(
    'in view are those that the map frames, and every key can be reached: %s',
    async modo => {
      await cena.layout.setModoPlay(modo)
      for (const t of todos()) {
        const vistas = new Set<number>()
        // Asks for places from beyond the right edge to beyond the left, so that both ends of the
        // keyboard come into view on the way.
        for (let x = 844; x >= -t.getLargura(); x -= 97) {
          t.setX(x)
          const { inicio, fim } = calcularJanela(t)
          const largura = t.getLargura()
          const { x: posicoes } = t.geometria.peek()
          const esperadas = t.listaBotoes.filter(({ widget }) => {
            const esquerda = posicoes[widget.idxNaLista] ?? 0
            // A key counts when it overlaps the frame by more than a rounding error. One that
            // merely touches the edge stays out.
            return esquerda + t.getLarguraBotao(widget.tipoBotao) > inicio * largura + 1e-6 && esquerda < fim * largura - 1e-6
          })
          expect(t.getBotoesVisiveis()).toEqual(esperadas)
          for (const { widget } of esperadas) vistas.add(widget.numero)
        }
        // The set ignores repeats, so 96 means that each key was in view at least once during the
        // sweep.
        expect(vistas.size).toBe(96)
      }
    },
  )
})

describe('fingers on the plate', () => {
  // Mover and gesture callback write into the same list, so the order between them is tested too.
  const chamadas: string[] = []
  const mover = {
    isMovendo: false,
    onPanStart: () => void chamadas.push('start'),
    onPanUpdate: (dx: number) => void chamadas.push(`${dx}`),
    onPanEnd: () => void chamadas.push('end'),
    setIsUpdateHudEnabled: () => {},
    getSonorizador: () => ({ carregarBotoesVisiveis: () => {} }) as unknown as TecladoPianoState,
  }
  let dedos: MoverSonorizadorCom2E3Dedos
  beforeEach(() => {
    // Emptied and not replaced, because the functions above hold on to this very array.
    chamadas.length = 0
    mover.isMovendo = false
    dedos = new MoverSonorizadorCom2E3Dedos({
      // Points above 124 lie on the plate, the rest on the keys: 50 and 60 are inside, 300 is
      // outside.
      isNaArea: y => y < 124,
      obterMover2Dedos: () => mover,
      onGestoAtivo: isAtivo => void chamadas.push(isAtivo ? 'block' : 'free'),
    })
  })

  // The first finger's way to 160 comes before the pair and isn't reported, nor is its step to
  // 170. The second one goes from 300 to 320, which gives 20. Its step to 350 falls under the
  // third finger, yet still becomes the new starting point: 355 then gives 5, not 35. With the
  // first finger gone, 400 moves nothing.
  it('move the keys from the second one on, and stand still while a third one is down', () => {
    dedos.onPointerDown(1, 100, 50, true)
    dedos.onPointerMove(1, 160)
    dedos.onPointerDown(2, 300, 60)
    dedos.onPointerMove(1, 170)
    dedos.onPointerMove(2, 320)
    dedos.onPointerDown(3, 500, 60)
    dedos.onPointerMove(2, 350)
    dedos.onPointerUpOuCancel(3)
    dedos.onPointerMove(2, 355)
    dedos.onPointerUpOuCancel(1)
    dedos.onPointerMove(2, 400)
    dedos.onPointerUpOuCancel(2)
    expect(chamadas).toEqual(['start', 'block', '20', '5', 'end', 'free'])
  })

  it.each([
    ['one of them plays a key', () => dedos.onPointerDown(2, 300, 300)],
    [
      'the mover is in use already',
      () => {
        // Set after the first finger is down, so the mover is found busy just when the pair would
        // form.
        mover.isMovendo = true
        dedos.onPointerDown(2, 300, 60)
      },
    ],
    ['the first one has gone without a word', () => dedos.onPointerDown(2, 300, 60, true)],
  ])('leave the keys alone when %s', (_, segundo) => {
    // The first finger is the same in every case. What the second does decides, and no call at all
    // may follow, not even a `start`.
    dedos.onPointerDown(1, 100, 50, true)
    segundo()
    dedos.onPointerMove(2, 400)
    expect(chamadas).toEqual([])
  })
})
