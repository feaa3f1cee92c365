/*
 * Checks dialog placement with plain rectangles in three stages: the side inferred from the
 * anchor, the place beside it, and the place corrected to fit the screen. A side tells where the
 * anchor is, so the box goes the opposite way: DIR puts it left of its anchor, CIMA below. The
 * placement cases start from one shared request and override what they need, so a changed default
 * shifts their expected numbers.
 */
import { describe, expect, it } from 'vitest'
import type { Retangulo, Tamanho } from '../foundation/geometria'
import { inferirLado, type PedidoPosicao, posicionarDialog, posicionarNaTela } from './posicionarDialog'
import type { TipoLadoDialog } from './TipoLadoDialog'

const rect = (left: number, top: number, right: number, bottom: number): Retangulo => ({ left, top, right, bottom })
const pedido = (p: Partial<PedidoPosicao>): PedidoPosicao => ({
  ancora: rect(600, 300, 640, 340),
  tela: { width: 1000, height: 600 },
  tamanho: { width: 300, height: 200 },
  lado: 'DIR',
  distancia: 15,
  exibirArrow: true,
  pivot: 0.5,
  margem: 0,
  ...p,
})

describe('side that follows from the anchor', () => {
  const tela = { width: 1000, height: 600 }
  // Both comparisons are strict: a left edge at exactly half the width, 500 of 1000, still gives
  // ESQ, and a top at exactly 300 of 600 gives BAIXO.
  it.each<[Retangulo, boolean, TipoLadoDialog]>([
    [rect(100, 50, 140, 90), true, 'ESQ'],
    [rect(600, 50, 640, 90), true, 'DIR'],
    [rect(500, 50, 540, 90), true, 'ESQ'],
    [rect(10, 299.9, 40, 330), false, 'CIMA'],
    [rect(10, 300, 40, 330), false, 'BAIXO'],
    [rect(0, 0, 0, 0), true, 'CENTRO'],
  ])('%o, horizontal %s: %s', (ancora, horizontal, lado) => {
    expect(inferirLado(ancora, tela, horizontal)).toBe(lado)
  })
})

describe('place beside the anchor', () => {
  it('lies left of its anchor, its middle on the anchor, the arrow on the facing edge', () => {
    // Here x = 600 − 300 − 15 and y = 300 − 100 + 20; half the arrow's height is 20.25, so ya =
    // 300 − 220 − 20.25 + 20.
    expect(posicionarDialog(pedido({}))).toMatchObject({ x: 285, y: 220, xa: 317, ya: 79.75 })
  })

  // In the last case y stops at 400 and ya comes to 169.75; the arrow would pass 600, so 16 comes
  // off.
  it.each<[string, Partial<PedidoPosicao>, object]>([
    ['below without an arrow: no gap', { lado: 'CIMA', exibirArrow: false }, { y: 340 }],
    ['above without an arrow: the gap stays', { lado: 'BAIXO', exibirArrow: false }, { y: 300 - 200 - 15 }],
    [
      'wider than the screen: the left edge wins',
      { lado: 'CENTRO', tela: { width: 400, height: 600 }, tamanho: { width: 500, height: 200 } },
      { x: 0 },
    ],
    [
      'an offset for the box alone leaves the arrow on the anchor',
      { offset: { x: 0, y: 40 }, offsetSomenteNaDialog: true },
      { y: 260, ya: 39.75 },
    ],
    ['an arrow above the box comes down', { ancora: rect(600, 0, 640, 20) }, { y: 0, ya: 20 }],
    ['an arrow that would leave the screen goes up', { ancora: rect(600, 580, 640, 600) }, { y: 400, ya: 153.75 }],
  ])('%s', (_, p, esperado) => {
    expect(posicionarDialog(pedido(p))).toMatchObject(esperado)
  })
})

describe('wholly on the screen', () => {
  const telas: Tamanho[] = [
    { width: 640, height: 360 },
    { width: 844, height: 390 },
    { width: 1280, height: 800 },
  ]
  const lados: TipoLadoDialog[] = ['ESQ', 'DIR', 'CIMA', 'BAIXO']

  it.each(telas)('from buttons along every edge of %o, whatever side is asked for, with the arrow on the button', tela => {
    const { width, height } = tela
    const botao = { width: 44, height: 40 }
    const tamanho = { width: 260, height: 200 }
    for (const fx of [0, 0.1, 0.5, 0.9, 1])
      for (const fy of [0, 0.5, 1]) {
        if (fx === 0.5 && fy === 0.5) continue
        const left = fx * (width - botao.width)
        const top = fy * (height - botao.height)
        const ancora = rect(left, top, left + botao.width, top + botao.height)
        for (const lado of lados) {
          const p = posicionarNaTela(pedido({ tela, ancora, tamanho, lado }))
          const onde = `${lado} from ${left}, ${top}`
          expect(p.x >= 0 && p.y >= 0 && p.x + tamanho.width <= width && p.y + tamanho.height <= height, onde).toBe(true)
          expect(p.arrow, onde).not.toBeNull()
          // Measured along the edge of the box, so adding its x or y gives a screen coordinate.
          const ponta = (p.arrow?.centro ?? 0) + (p.arrow?.desvio ?? 0)
          // The side taken decides the axis, since the box may have left the one asked for.
          const vertical = p.lado === 'ESQ' || p.lado === 'DIR'
          const [de, ate, no] = vertical ? [ancora.top, ancora.bottom, p.y + ponta] : [ancora.left, ancora.right, p.x + ponta]
          expect(no >= de - 1 && no <= ate + 1, `${onde}: tip at ${no}, button ${de}–${ate}`).toBe(true)
        }
      }
  })

  it('shows no arrow where the box has to cover its anchor', () => {
    // Left or right the box sticks out by 65 pixels, above or below by 195, so no side fits; x is
    // pushed from −65 to 0, over the anchor.
    const p = posicionarNaTela(
      pedido({ tela: { width: 640, height: 360 }, ancora: rect(300, 160, 340, 200), tamanho: { width: 350, height: 340 } }),
    )
    expect(p).toMatchObject({ x: 0, arrow: null })
  })
})
