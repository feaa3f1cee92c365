/*
 * Holds the loop recipes against the player's own descriptors and packs, one suite per recipe.
 * Recipes and catalogue rows are awaited up front, because describe.each needs its list while the
 * suites are being declared. Positions are in beats, and a fill follows the main part in the same
 * file.
 */
import { describe, expect, it } from 'vitest'
import { LoopRitmo } from '../../src/rhythm/LoopRitmo'
import { RepositorioDescritorEstilosAudio } from '../../src/rhythm/RepositorioDescritorEstilosAudio'
import { lerLinha } from './bateria.mjs'
import { itensLoops, lerReceitasLoops, listarPacotesLoops } from './loops.mjs'

const receitas = await lerReceitasLoops()
const itens = new Map((await itensLoops()).map(item => [item.id, LoopRitmo.fromMap(item)]))

describe.each(receitas)('$id', receita => {
  const { id, tempos = 4, compassos, virada } = receita
  const estilo = RepositorioDescritorEstilosAudio.getEstiloDescriptor(id)
  const main = tempos * compassos

  it('lies in its file where the player looks for its main part and its fill', () => {
    if (!virada) return expect(estilo).toBeNull()
    const total = main + virada.espaco
    // Turns a portion counted from 1 in the player's units into start and end beats: with 12 beats
    // in 3 divisions of 4, unit 9 starts at beat 8.
    const trecho = ({ numDivisoes, numBeatsPorDivisao, numBeatInicial, numBeatsLer }) => {
      const batida = total / (numDivisoes * numBeatsPorDivisao)
      const inicio = (numBeatInicial - 1) * batida
      return [inicio, Math.min(total, inicio + numBeatsLer * batida)]
    }
    expect(trecho(estilo.main.porcao)).toEqual([0, main])
    const [inicio, fim] = trecho(estilo.fill.porcao)
    expect([inicio, estilo.fill.numBeatsLength]).toEqual([main, virada.batidas])
    // The last stroke has room to ring.
    expect(fim - inicio).toBeGreaterThanOrEqual(virada.batidas + 2)
  })

  it('plays only strokes and bars that there are', () => {
    for (const linha of Object.values(receita.linhas)) {
      // A pattern of 2 bars fills 4 evenly but would break off midway in 3.
      expect(compassos % linha.split('|').length).toBe(0)
      for (const { batida, forca } of lerLinha(linha, { tempos, compassos })) {
        expect(batida).toBeLessThan(main)
        expect(forca).toBeLessThanOrEqual(1)
      }
    }
  })

  it('can be played: it travels with the app, or in a pack', async () => {
    const loop = itens.get(id)
    if (loop.isAssets) return
    expect((await listarPacotesLoops()).get(loop.getIdPosfixoAssetPackGrupo())).toContainEqual(receita)
  })
})

it('reads a line as bars of any fineness', () => {
  const batidas = (linha, forma) => lerLinha(linha, forma).map(({ batida, forca }) => [Math.round(batida * 100) / 100, forca])
  // Characters share their bar evenly: three in 4 beats last 1.33 each, so the last x falls at 4 +
  // 2.67. Bar three starts the line over, at beat 8.
  expect(batidas('X..o|x.x', { tempos: 4, compassos: 3 })).toEqual([
    [0, 1],
    [3, 0.34],
    [4, 0.7],
    [6.67, 0.7],
    [8, 1],
    [11, 0.34],
  ])
  expect(() => lerLinha('x.?.', { tempos: 4, compassos: 1 })).toThrow('"?" is no stroke')
})
