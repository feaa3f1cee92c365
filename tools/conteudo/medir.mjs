// Measures what a built bank sounds like: `node tools/conteudo/medir.mjs [bank ids]`.
import { readdir, readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { PASTA_BANCOS } from './caminhos.mjs'
import { decodificar, desembrulhar } from './ogg.mjs'
import { alturaOuvida, ataque, decibeis, espectro, fundamental, passaAltas, pico, sonoridade, TAXA } from './onda.mjs'
import { frequenciaTecla } from './teclas.mjs'

/** Centre of what the ear hears of a tone's colour: mean frequency weighted by level, on a logarithmic scale, in harmonics. */
function brilho(onda, f0) {
  const p = espectro(onda, 0, TAXA / 2)
  const ruido = Math.max(...p) * 1e-5
  let [soma, pesos] = [0, 0]
  for (let k = 1; k < p.length; k++) {
    if (p[k] < ruido) continue
    const peso = Math.sqrt(p[k])
    soma += peso * Math.log2((k * TAXA) / ((p.length - 1) * 2) / f0 + 1)
    pesos += peso
  }
  return soma / pesos
}

/**
 * What a listener would notice where a loop closes. `estalo`: sharp energy within a millisecond of the seam, in decibels over the
 * sharpest moment elsewhere in the loop (a click is far above 0). `oscilacao`: how far the loudness swings in the loop.
 */
export function costura(onda, [inicio, fim], f0) {
  const [a, b] = [Math.round(inicio * TAXA), Math.round(fim * TAXA)]
  const volta = onda.subarray(a, b)
  const repetida = new Float32Array(volta.length * 2)
  repetida.set(volta)
  repetida.set(volta, volta.length)
  const agudos = passaAltas(repetida, Math.min(12000, f0 * 12 + 2000))
  const energia = (origem, de, ate) => {
    let soma = 0
    for (let i = de; i < ate; i++) soma += origem[i] ** 2
    return decibeis(soma / (ate - de))
  }
  const milissegundo = TAXA / 1000
  let maior = -200
  for (let i = TAXA / 10; i + 2 * milissegundo < volta.length - milissegundo; i += milissegundo)
    maior = Math.max(maior, energia(agudos, i, i + 2 * milissegundo))
  const passo = TAXA / 5
  const niveis = []
  for (let i = 0; i + passo <= repetida.length; i += passo / 2) niveis.push(energia(repetida, i, i + passo))
  return {
    estalo: energia(agudos, volta.length - milissegundo, volta.length + milissegundo) - maior,
    oscilacao: Math.max(...niveis) - Math.min(...niveis),
  }
}

export async function medirBanco(pasta) {
  const metadados = JSON.parse(await readFile(join(pasta, 'metadados.json'), 'utf8'))
  const teclas = (await readdir(pasta)).filter(nome => nome.endsWith('.xaud')).map(nome => Number.parseInt(nome, 10))
  const medidas = []
  for (const tecla of teclas.sort((a, b) => a - b)) {
    const { channels, sampleRate } = decodificar(desembrulhar(await readFile(join(pasta, `${tecla}.xaud`))))
    const onda = channels[0]
    const f0 = frequenciaTecla(tecla)
    const loop = metadados[tecla]?.loop ?? null
    medidas.push({
      tecla,
      taxa: sampleRate,
      canais: channels.length,
      segundos: onda.length / sampleRate,
      silencio: (ataque(onda, 0.01) / sampleRate) * 1000,
      cents: 1200 * Math.log2((loop ? fundamental(onda, f0, { inicio: Math.min(1, loop[0]) }) : alturaOuvida(onda, f0)) / f0),
      sonoridade: sonoridade(onda),
      presenca: sonoridade(onda, 0, 1),
      pico: pico(onda),
      brilho: brilho(onda, f0),
      fim: pico(onda.subarray(-480)),
      ...(loop ? costura(onda, loop, f0) : {}),
      loop,
    })
  }
  return medidas
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
  const ids = process.argv.length > 2 ? process.argv.slice(2) : await readdir(PASTA_BANCOS)
  for (const id of ids) {
    console.log(`\n${id}\nkey  seconds  silence ms  cents   LUFS   peak  brightness  click dB  swell dB`)
    const medidas = await medirBanco(join(PASTA_BANCOS, id))
    for (const m of medidas)
      console.log(
        [
          String(m.tecla).padStart(3),
          m.segundos.toFixed(2).padStart(7),
          m.silencio.toFixed(2).padStart(10),
          m.cents.toFixed(1).padStart(9),
          m.sonoridade.toFixed(1).padStart(7),
          m.pico.toFixed(3).padStart(7),
          m.brilho.toFixed(2).padStart(8),
          (m.estalo?.toFixed(1) ?? '').padStart(9),
          (m.oscilacao?.toFixed(1) ?? '').padStart(8),
        ].join(' '),
      )
    const memoria = medidas.reduce((soma, m) => soma + m.segundos * m.canais * m.taxa * 4, 0)
    const presenca = medidas.reduce((soma, m) => soma + m.presenca, 0) / medidas.length
    console.log(`loudness of a one-second note ${presenca.toFixed(1)} LUFS, decoded ${(memoria / 1e6).toFixed(1)} MB`)
  }
}
