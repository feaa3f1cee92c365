import { comAlfa, corParaCss } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import { alturaCorpo, type GeometriaTeclado } from './geometriaTeclado'
import type { Pincel } from './PintorTecla'
import { fonteDoNome } from './RotulosTeclas'
import { isPreta } from './teclas'

/** Texts keep clear of the shade at a key's far end and of its front. */
const FOLGA_TOPO = 14
const FOLGA_FRENTE_PRETA = 17
const PONTO = 2.4
/** Space between a separating line and the key's edges, as a share of its width. */
const RECUO = 0.18

/** The part of a key's width that shows at a height: black keys cover the far end of their white neighbours. */
function faixaVisivel(g: GeometriaTeclado, indice: number, y: number): readonly [inicio: number, fim: number] {
  if (isPreta(indice)) return [0, g.corpoPreta]
  const x = g.x[indice] ?? 0
  if (y > g.fundoPretas) return [0, g.larguraTeclaBranca]
  const inicio = indice > 0 && isPreta(indice - 1) ? (g.x[indice - 1] ?? 0) + g.corpoPreta - x : 0
  const fim = isPreta(indice + 1) && indice + 1 < g.x.length ? (g.x[indice + 1] ?? 0) - x : g.larguraTeclaBranca
  return [Math.max(0, inicio), fim]
}

/**
 * Writes on a key what each of its bands plays. The first text belongs to the lowest band.
 * The canvas stands at the key's upper left corner and counts in CSS pixels.
 */
export function pintarRegioesAcordes(
  ctx: Pincel,
  g: GeometriaTeclado,
  indice: number,
  {
    textos,
    cor,
    tamFonte,
    fontFamily,
    bordaInferior,
  }: { textos: readonly string[]; cor: Cor; tamFonte: number; fontFamily: string; bordaInferior: number },
): void {
  const altura = alturaCorpo(g, indice)
  const folgaFrente = isPreta(indice) ? FOLGA_FRENTE_PRETA : bordaInferior
  const faixa = altura / textos.length
  ctx.textAlign = 'center'
  ctx.textBaseline = 'middle'
  textos.forEach((texto, n) => {
    const base = altura - n * faixa
    const de = Math.max(FOLGA_TOPO, base - faixa)
    const ate = Math.min(altura - folgaFrente, base)
    const meio = (de + ate) / 2
    const [inicio, fim] = faixaVisivel(g, indice, g.topo + meio)
    ctx.font = fonteDoNome(600, 100, fontFamily)
    const cabe = ((fim - inicio - 4) / Math.max(1, ctx.measureText(texto).width)) * 100
    ctx.font = fonteDoNome(600, Math.max(5, Math.min(tamFonte, cabe, (ate - de) * 0.8)), fontFamily)
    ctx.fillStyle = corParaCss(comAlfa(cor, 200))
    ctx.fillText(texto, (inicio + fim) / 2, meio)
    if (n === 0) return
    // The line between this band and the one below it.
    const [esquerda, direita] = faixaVisivel(g, indice, g.topo + base)
    const recuo = (direita - esquerda) * RECUO
    ctx.fillStyle = corParaCss(comAlfa(cor, 120))
    ctx.fillRect(esquerda + recuo, base - 0.5, direita - esquerda - 2 * recuo, 1)
    for (const x of [esquerda + recuo, direita - recuo]) {
      ctx.beginPath()
      ctx.arc(x, base, Math.min(PONTO, recuo), 0, 2 * Math.PI)
      ctx.fill()
    }
  })
}
