// From a played wave to a finished sample file.
import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { tocarEletrico } from './eletrico.mjs'
import { tocarLaminas } from './laminas.mjs'
import { codificar, decodificar, embrulhar } from './ogg.mjs'
import { amplificar, cortarInicio, esvair, linear, sonoridade, TAXA } from './onda.mjs'
import { tocarOrgao } from './orgao.mjs'
import { tocarPad } from './pad.mjs'
import { tocarCorda } from './piano.mjs'
import { tocarSintetizador } from './sintetizador.mjs'
import { tocarSoundfont } from './soundfont.mjs'
import { midiDaTecla } from './teclas.mjs'
import { colorir } from './timbre.mjs'

/**
 * The encoder leaves other traces at the end of a loop than at its beginning. What follows both is the same for a while: the seam moves to
 * where the decoded waves meet.
 */
function costurar(onda, [inicio, fim]) {
  const [a, b] = [Math.round(inicio * TAXA), Math.round(fim * TAXA)]
  const salto = d => [-2, -1, 0, 1].reduce((soma, j) => soma + (onda[b + d + j] - onda[a + d + j]) ** 2, 0)
  let melhor = 0
  for (let d = 1; d < 0.07 * TAXA; d++) if (salto(d) < salto(melhor)) melhor = d
  return [(a + melhor) / TAXA, (b + melhor) / TAXA]
}

/**
 * Trims, levels and writes one sample; answers its loop in seconds of the decoded file. A struck note is levelled by its first 400 ms
 * (`trecho`), a held one by what repeats. What doesn't repeat dies away from a share of its length on (`repouso`).
 */
async function gravar({ onda, loop, trecho = [0, 0.4], repouso = 0.5, tecla, duracao, pasta, volume, qualidade = 6 }) {
  const cortada = cortarInicio(onda)
  const corte = (onda.length - cortada.length) / TAXA
  const pontos = loop?.map(t => t - corte) ?? null
  const amostra = pontos ? cortada : esvair(cortada, duracao * repouso, duracao)
  amplificar(amostra, linear(volume - (pontos ? sonoridade(amostra, pontos[0], pontos[1] - pontos[0]) : sonoridade(amostra, ...trecho))))
  const ogg = codificar([amostra], { qualidade })
  await writeFile(join(pasta, `${tecla}.xaud`), embrulhar(ogg))
  return [tecla, { loop: pontos && costurar(decodificar(ogg).channels[0], pontos), ganho: 1 }]
}

const instrumentos = {
  eletrico: ({ midi, duracao }) => ({ onda: tocarEletrico({ midi, duracao }), loop: null }),
  laminas: tocarLaminas,
  orgao: tocarOrgao,
  pad: tocarPad,
  sintetizador: tocarSintetizador,
  soundfont: tocarSoundfont,
}

export async function gravarTecla({ tecla, som, duracao, ...destino }) {
  const tocada = await instrumentos[som.tipo]({ midi: midiDaTecla(tecla) + 12 * (som.oitava ?? 0), som, duracao })
  return [await gravar({ ...destino, ...tocada, tecla, duracao })]
}

/** Lays further sounds under a piano's, each `nivel` decibels from it to the ear, and gives it a colour. */
async function vestir(onda, { midi, duracao, camadas = [], timbre }) {
  let saida = cortarInicio(onda)
  for (const { nivel, oitava = 0, ...som } of camadas) {
    const outra = cortarInicio((await instrumentos[som.tipo]({ midi: midi + 12 * oitava, som, duracao })).onda)
    const ganho = linear(nivel + sonoridade(saida) - sonoridade(outra))
    saida = saida.map((x, i) => x + ganho * (outra[i] ?? 0))
  }
  return timbre ? colorir(saida, timbre) : saida
}

/** All keys that one recorded string gives. */
export async function gravarCorda({ corda, teclas, som, ...destino }) {
  const ondas = await tocarCorda({ corda, teclas, presenca: som.presenca })
  const feitas = []
  for (const [i, { tecla, midi, duracao }] of teclas.entries()) {
    const onda = await vestir(ondas[i], { ...som, midi, duracao })
    feitas.push(await gravar({ ...destino, onda, loop: null, tecla, duracao }))
  }
  return feitas
}
