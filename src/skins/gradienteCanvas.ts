/*
 * Turns a stored gradient into a canvas fill: a conic, radial or linear gradient, or a plain CSS
 * colour where no gradient can be drawn. The stops are first placed between 0 and 1 and their
 * transparent ones recoloured, and that list then goes to the branch for the gradient's type. In
 * the radial and linear branches, repeated or mirrored tiling is written out as explicit periods
 * that reach the corners of the box, up to a cap.
 */
import { alfaDe, comAlfa, corParaCss } from '../foundation/cores'
import type { Gradiente } from '../foundation/Gradiente'
import type { Alinhamento, Ponto } from '../foundation/geometria'
import type { Contexto2D } from '../foundation/Pintura'
import type { Cor } from '../foundation/unidades'
import type { Caixa } from './camada'

type Parada = readonly [posicao: number, cor: Cor]

/**
 * Alignment runs from -1 to 1 on each axis: with x 10 and largura 100, an a.x of -1 gives 10, 0
 * gives 60 and 1 gives 110.
 */
function pontoEm({ x, y, largura, altura }: Caixa, a: Alinhamento): Ponto {
  return { x: x + ((1 + a.x) / 2) * largura, y: y + ((1 + a.y) / 2) * altura }
}

function paradasDe({ colors, stops }: Gradiente): Parada[] {
  // At least 1, so that a single colour lands on 0 / 1 and not on 0 / 0.
  const ultima = Math.max(1, colors.length - 1)
  // A missing stop falls back to even spacing: three colours get 0, 0.5 and 1. The clamp matters
  // because addColorStop throws outside 0 to 1.
  return colors.map((cor, i) => [Math.min(1, Math.max(0, stops?.[i] ?? i / ultima)), cor])
}

/** A see-through stop takes its neighbours' hue, or the fade would pass through grey. */
function comVizinhas(paradas: readonly Parada[]): Parada[] {
  // Between two neighbours, one transparent stop becomes two at the same position, one in each
  // hue. A lone transparent stop has no neighbour and disappears, which can leave the list empty.
  return paradas.flatMap(([posicao, cor], i): Parada[] => {
    if (alfaDe(cor) !== 0) return [[posicao, cor]]
    return [paradas[i - 1], paradas[i + 1]].flatMap((p): Parada[] => (p ? [[posicao, comAlfa(p[1], 0)]] : []))
  })
}

/** The stops again and again over whole periods: a canvas only knows gradients that end. */
function repetir(paradas: readonly Parada[], inicio: number, fim: number, isEspelho: boolean): Parada[] {
  const periodos = fim - inicio
  return Array.from({ length: periodos }, (_, i) => {
    // Periods are counted from inicio, which can be negative. As -1 % 2 is -1 in JavaScript, the
    // test is against 0 and not for 1.
    const isVirado = isEspelho && (i + inicio) % 2 !== 0
    // 1 - p turns the order round, so the list is reversed to rise again; stops that share a
    // position depend on that order.
    const periodo = isVirado ? paradas.map(([p, cor]): Parada => [1 - p, cor]).reverse() : paradas
    // With two periods, a stop at 0.5 ends up at 0.25 and 0.75.
    return periodo.map(([p, cor]): Parada => [(i + p) / periodos, cor])
  }).flat()
}

const MAX_PERIODOS = 64

/** A stored gradient as a fill for the box. */
export function criarGradiente(ctx: Contexto2D, g: Gradiente, caixa: Caixa): CanvasGradient | string {
  const paradas = comVizinhas(paradasDe(g))
  const [unica] = paradas
  if (!unica) return 'transparent'
  if (paradas.length === 1) return corParaCss(unica[1])
  const isCiclico = g.tileMode === 'repeated' || g.tileMode === 'mirror'
  const aplicar = (canvas: CanvasGradient, lista: readonly Parada[]) => {
    for (const [posicao, cor] of lista) canvas.addColorStop(posicao, corParaCss(cor))
    return canvas
  }

  if (g.tipo === 'SweepGradient') {
    const { x, y } = pontoEm(caixa, g.center)
    // A conic gradient spans a full turn, so the stops shrink to the swept part: for half a turn,
    // the stop at 1 moves to 0.5.
    const volta = (g.endAngle - g.startAngle) / (2 * Math.PI)
    const paradasVolta = paradas.map(([p, cor]): Parada => [Math.min(1, p * volta), cor])
    return aplicar(ctx.createConicGradient(g.startAngle + (g.transform ?? 0), x, y), paradasVolta)
  }

  const cantos = [
    { x: caixa.x, y: caixa.y },
    { x: caixa.x + caixa.largura, y: caixa.y },
    { x: caixa.x, y: caixa.y + caixa.altura },
    { x: caixa.x + caixa.largura, y: caixa.y + caixa.altura },
  ]
  if (g.tipo === 'RadialGradient') {
    const centro = pontoEm(caixa, g.center)
    // Kept above 0 because the reach below is divided by it.
    const raio = Math.max(0.001, g.radius * Math.min(caixa.largura, caixa.altura))
    // Distance to the farthest corner, in radii: 250 away with a radius of 100 gives 2.5, so three
    // periods are drawn.
    const alcance = Math.max(...cantos.map(c => Math.hypot(c.x - centro.x, c.y - centro.y))) / raio
    const fim = isCiclico ? Math.min(MAX_PERIODOS, Math.max(1, Math.ceil(alcance))) : 1
    const foco = g.focal ? pontoEm(caixa, g.focal) : centro
    const canvas = ctx.createRadialGradient(foco.x, foco.y, (g.focalRadius ?? 0) * raio, centro.x, centro.y, raio * fim)
    return aplicar(canvas, fim > 1 ? repetir(paradas, 0, fim, g.tileMode === 'mirror') : comFim(paradas, g))
  }

  const a = pontoEm(caixa, g.begin)
  const b = pontoEm(caixa, g.end)
  const d = { x: b.x - a.x, y: b.y - a.y }
  const quadrado = d.x * d.x + d.y * d.y
  // Begin and end coincide, so there is no axis to project on and the last colour fills the box.
  if (quadrado === 0) return corParaCss((paradas.at(-1) ?? unica)[1])
  const em = (t: number): [number, number] => [a.x + d.x * t, a.y + d.y * t]
  if (!isCiclico) return aplicar(ctx.createLinearGradient(...em(0), ...em(1)), comFim(paradas, g))
  // Each corner projected on the axis, where 0 is begin and 1 is end. Corners from -0.3 to 1.7
  // give inicio -1 and fim 2, hence three periods.
  const ts = cantos.map(c => ((c.x - a.x) * d.x + (c.y - a.y) * d.y) / quadrado)
  const inicio = Math.max(-MAX_PERIODOS / 2, Math.floor(Math.min(...ts)))
  const fim = Math.min(MAX_PERIODOS / 2, Math.max(inicio + 1, Math.ceil(Math.max(...ts))))
  return aplicar(ctx.createLinearGradient(...em(inicio), ...em(fim)), repetir(paradas, inicio, fim, g.tileMode === 'mirror'))
}

/** "decal" shows nothing beyond its ends. */
function comFim(paradas: readonly Parada[], { tileMode }: Gradiente): readonly Parada[] {
  const [primeira] = paradas
  const ultima = paradas.at(-1)
  if (tileMode !== 'decal' || !primeira || !ultima) return paradas
  // A canvas carries its end colours on beyond the ends. With stops at 0 and 1, these see-through
  // ones share their positions and cut the colour off there.
  return [[0, comAlfa(primeira[1], 0)], ...paradas, [1, comAlfa(ultima[1], 0)]]
}
