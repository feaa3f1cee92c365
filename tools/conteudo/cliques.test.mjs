/*
 * Renders every metronome recipe in its three variants and checks the finished waves, without
 * encoding them.
 */
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { RAIZ } from './caminhos.mjs'
import { fazerClique } from './cliques.mjs'
import { pico, TAXA } from './onda.mjs'

const receitas = JSON.parse(await readFile(join(RAIZ, 'content/sons/cliques.json'), 'utf8'))

test.each(Object.keys(receitas))('%s: begins on the beat, ends in silence, and accents are louder', nome => {
  const cliques = ['hi', 'mid', 'lo'].map(variante => fazerClique(receitas[nome], variante))
  for (const clique of cliques) {
    const topo = pico(clique)
    // fazerClique caps the peak at 0.9 and the variants' levels only lower it.
    expect(topo).toBeLessThan(0.95)
    expect(clique.findIndex(x => Math.abs(x) > topo * 0.2)).toBeLessThan(0.0015 * TAXA)
    expect(Math.abs(clique.at(-1))).toBeLessThan(0.001)
  }
  // Squares are summed, not averaged, so a longer click counts for more. The order hi, mid, lo
  // must already be descending; equal sums pass.
  const energias = cliques.map(c => c.reduce((soma, x) => soma + x * x, 0))
  expect(energias).toEqual([...energias].sort((a, b) => b - a))
})
