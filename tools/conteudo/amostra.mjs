// From a played wave to a finished sample file.
import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { tocarEletrico } from './eletrico.mjs'
import { codificar, embrulhar } from './ogg.mjs'
import { amplificar, cortarInicio, esvair, linear, sonoridade, TAXA } from './onda.mjs'
import { tocarPad } from './pad.mjs'
import { tocarCorda } from './piano.mjs'
import { tocarSoundfont } from './soundfont.mjs'
import { midiDaTecla } from './teclas.mjs'

/**
 * Trims, levels and writes one sample; answers its loop in seconds of the decoded file. A struck note is levelled by its first 400 ms,
 * a held one by what repeats.
 */
async function gravar({ onda, loop, tecla, duracao, pasta, volume, qualidade = 6 }) {
  const cortada = cortarInicio(onda)
  const corte = (onda.length - cortada.length) / TAXA
  const pontos = loop?.map(t => t - corte) ?? null
  const amostra = pontos ? cortada : esvair(cortada, duracao * 0.5, duracao)
  amplificar(amostra, linear(volume - (pontos ? sonoridade(amostra, pontos[0], pontos[1] - pontos[0]) : sonoridade(amostra))))
  await writeFile(join(pasta, `${tecla}.xaud`), embrulhar(codificar([amostra], { qualidade })))
  return [tecla, { loop: pontos, ganho: 1 }]
}

/** All keys that one recorded string gives. */
export async function gravarCorda({ corda, teclas, presenca, ...destino }) {
  const ondas = await tocarCorda({ corda, teclas, presenca })
  const feitas = []
  for (const [i, { tecla, duracao }] of teclas.entries())
    feitas.push(await gravar({ ...destino, onda: ondas[i], loop: null, tecla, duracao }))
  return feitas
}

const instrumentos = {
  eletrico: ({ midi, duracao }) => ({ onda: tocarEletrico({ midi, duracao }), loop: null }),
  pad: tocarPad,
  soundfont: tocarSoundfont,
}

export async function gravarTecla({ tecla, som, duracao, ...destino }) {
  const { onda, loop } = await instrumentos[som.tipo]({ midi: midiDaTecla(tecla), som, duracao })
  return [await gravar({ ...destino, onda, loop, tecla, duracao })]
}
