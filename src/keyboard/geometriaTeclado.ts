import type { NumeroTecla } from '../foundation/unidades'
import { INDICES_BRANCAS, INDICES_PRETAS, isPreta, NUM_BRANCAS, NUM_TECLAS, PRIMEIRA_TECLA } from './teclas'

/**
 * Where every key lies. The painter and the hit-test both read this, so the key that is drawn under a finger is the key that sounds.
 * Keyboard coordinates: x is 0 at the left edge of C1, y is 0 at the top of the keyboard surface.
 */

/** Part of a black key's drawn width that is key and not shadow, where the shadow is too wide to be subtracted. */
const FATOR_CORPO_PRETA = 0.724137931

/** Share of a black key's body that lies left of the boundary between its white neighbours, by position in the octave. */
const RECUO_PRETA: Readonly<Record<number, number>> = { 1: 0.6, 3: 0.4, 6: 0.7, 8: 0.5, 10: 0.3 }

export interface MedidasTeclado {
  larguraTeclaBranca: number
  /** Drawn width of a black key as a factor of the white one; its shadow is included. */
  porcentagemLarguraTeclaPreta: number
  /** Below this drawn width the shadow shrinks with the key. */
  larguraMinimaTeclaPreta: number
  sombraDireita: number
  sombraInferior: number
  /** Top of the row of keys inside the surface. */
  topo: number
  /** Height of the row of keys. */
  altura: number
  porcentagemAlturaTeclaPreta: number
}

/** Position of one key. */
export interface TeclaInfoBuild {
  readonly x: number
  readonly y: number
  readonly ehBranca: boolean
  readonly numero: NumeroTecla
  /** Position in the octave, 1 for C to 12 for B. */
  readonly numTeclaNormalizada: number
}

export interface GeometriaTeclado extends Readonly<MedidasTeclado> {
  readonly x: Readonly<Float64Array>
  readonly larguraTotal: number
  /** Drawn width of a black key, shadow included. */
  readonly larguraPreta: number
  readonly corpoPreta: number
  /** Lower edge of the white keys. */
  readonly fundoBrancas: number
  /** Lower edge of a black key's body. */
  readonly fundoPretas: number
}

function larguraCorpoPreta(larguraPreta: number, larguraMinima: number, sombraDireita: number): number {
  return larguraMinima > larguraPreta ? larguraPreta * FATOR_CORPO_PRETA : larguraPreta - sombraDireita
}

/** Left edges of all keys: white keys side by side, black keys over the gaps between them. */
function posicoesX(larguraBranca: number, corpoPreta: number): Float64Array {
  const x = new Float64Array(NUM_TECLAS)
  let brancas = 0
  for (let i = 0; i < NUM_TECLAS; i++) {
    const fracao = RECUO_PRETA[i % 12]
    x[i] = fracao === undefined ? brancas++ * larguraBranca : brancas * larguraBranca - corpoPreta * fracao
  }
  return x
}

export function calcularGeometria(m: MedidasTeclado): GeometriaTeclado {
  const larguraPreta = m.larguraTeclaBranca * m.porcentagemLarguraTeclaPreta
  const corpoPreta = larguraCorpoPreta(larguraPreta, m.larguraMinimaTeclaPreta, m.sombraDireita)
  return {
    ...m,
    x: posicoesX(m.larguraTeclaBranca, corpoPreta),
    larguraTotal: m.larguraTeclaBranca * NUM_BRANCAS,
    larguraPreta,
    corpoPreta,
    fundoBrancas: m.topo + m.altura,
    fundoPretas: m.topo + Math.max(0, m.altura * m.porcentagemAlturaTeclaPreta - m.sombraInferior),
  }
}

export function gerarPosLocalTeclas(
  larguraBranca: number,
  porcentagemLarguraPreta: number,
  larguraMinimaPreta: number,
  sombraDireita: number,
): TeclaInfoBuild[] {
  const corpo = larguraCorpoPreta(larguraBranca * porcentagemLarguraPreta, larguraMinimaPreta, sombraDireita)
  return Array.from(posicoesX(larguraBranca, corpo), (x, i) => ({
    x,
    y: 0,
    ehBranca: !isPreta(i),
    numero: PRIMEIRA_TECLA + i,
    numTeclaNormalizada: (i % 12) + 1,
  }))
}

/** The touch area of a key, its visible body. Expanded black keys meet in the middle of the gaps between them. */
export function retanguloTecla(g: GeometriaTeclado, indice: number, expandida = false) {
  const x = g.x[indice] ?? 0
  if (!isPreta(indice)) return { left: x, top: g.topo, right: x + g.larguraTeclaBranca, bottom: g.fundoBrancas }
  if (!expandida) return { left: x, top: g.topo, right: x + g.corpoPreta, bottom: g.fundoPretas }
  const n = INDICES_PRETAS.indexOf(indice)
  const fimAnterior = n > 0 ? (g.x[INDICES_PRETAS[n - 1] ?? 0] ?? 0) + g.corpoPreta : 0
  const inicioSeguinte = n < INDICES_PRETAS.length - 1 ? (g.x[INDICES_PRETAS[n + 1] ?? 0] ?? 0) : g.larguraTotal
  return { left: (fimAnterior + x) / 2, top: g.topo, right: (x + g.corpoPreta + inicioSeguinte) / 2, bottom: g.fundoPretas }
}

/** The black key under x, or −1. `branca` is the white key whose column holds x: only its neighbours can lie above it. */
function pretaSobre(g: GeometriaTeclado, x: number, branca: number, expandida: boolean): number {
  const esquerda = branca - 1
  const direita = branca + 1
  if (esquerda >= 0 && isPreta(esquerda)) {
    const fim = expandida ? retanguloTecla(g, esquerda, true).right : (g.x[esquerda] ?? 0) + g.corpoPreta
    if (x < fim) return esquerda
  }
  if (direita >= NUM_TECLAS) return -1
  if (expandida) return isPreta(direita) ? direita : direita + 1
  return isPreta(direita) && x >= (g.x[direita] ?? 0) ? direita : -1
}

/** Index of the key that covers a point, or −1. A black key that may not sound lets the white key under it answer. */
export function teclaNoPonto(
  g: GeometriaTeclado,
  x: number,
  y: number,
  { expandida = false, isLiberada }: { expandida?: boolean; isLiberada?: (indice: number) => boolean } = {},
): number {
  if (y < g.topo || x < 0) return -1
  const branca = INDICES_BRANCAS[Math.floor(x / g.larguraTeclaBranca)]
  if (branca === undefined) return -1
  if (y < g.fundoPretas) {
    const preta = pretaSobre(g, x, branca, expandida)
    if (preta >= 0 && (!isLiberada || isLiberada(preta))) return preta
  }
  return !isLiberada || isLiberada(branca) ? branca : -1
}

/** Height of a key's visible body. Chord bands divide it into equal parts. */
export function alturaCorpo(g: GeometriaTeclado, indice: number): number {
  return (isPreta(indice) ? g.fundoPretas : g.fundoBrancas) - g.topo
}
