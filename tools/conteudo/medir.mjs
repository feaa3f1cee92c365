// Measures what a built bank sounds like: `node tools/conteudo/medir.mjs [bank ids]`.
import { readdir, readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { lerReceitas } from './bancos.mjs'
import { CACHE, PASTA_BANCOS } from './caminhos.mjs'
import { decodificar, desembrulhar } from './ogg.mjs'
import { alturaOuvida, ataque, decibeis, espectro, fundamental, passaAltas, pico, ponderarK, sonoridade, TAXA } from './onda.mjs'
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

/** Loudness of every half second, ten times a second, from `inicio` on. */
function momentos(onda, inicio) {
  const ouvida = ponderarK(onda)
  const niveis = []
  for (let i = Math.round(inicio * TAXA); i + TAXA / 2 <= onda.length; i += TAXA / 10)
    niveis.push(decibeis(ouvida.subarray(i, i + TAXA / 2).reduce((soma, x) => soma + x * x, 0) / (TAXA / 2)))
  return niveis
}

/**
 * What a listener would notice while a note is held. `estalo`: sharp energy within a millisecond of the loop's seam, in decibels over the
 * sharpest moment elsewhere (a click is far above 0). `oscilacao`: how far the loudness of a half second swings once the attack is over.
 */
export function costura(onda, [inicio, fim], f0) {
  const [a, b] = [Math.round(inicio * TAXA), Math.round(fim * TAXA)]
  const volta = onda.subarray(a, b)
  const segurada = new Float32Array(b + volta.length)
  segurada.set(onda.subarray(0, b))
  segurada.set(volta, b)
  const agudos = passaAltas(segurada.subarray(a), Math.min(12000, f0 * 12 + 2000))
  const energia = (de, ate) => decibeis(agudos.subarray(de, ate).reduce((soma, x) => soma + x * x, 0) / (ate - de))
  const milissegundo = TAXA / 1000
  let maior = -200
  for (let i = TAXA / 10; i + 2 * milissegundo < volta.length - milissegundo; i += milissegundo)
    maior = Math.max(maior, energia(i, i + 2 * milissegundo))
  const niveis = momentos(segurada, 1)
  return {
    estalo: energia(volta.length - milissegundo, volta.length + milissegundo) - maior,
    oscilacao: Math.max(...niveis) - Math.min(...niveis),
  }
}

const lerTecla = async (pasta, tecla) => decodificar(desembrulhar(await readFile(join(pasta, `${tecla}.xaud`))))

/** Highest peak that ten fingers reach together: every major and minor chord, spread over the low and over the high keys. */
export async function picoDezNotas({ pasta, teclas }) {
  const ataques = new Map()
  for (const tecla of teclas) ataques.set(tecla, (await lerTecla(pasta, tecla)).channels[0].subarray(0, TAXA / 2))
  let maior = 0
  for (let raiz = 0; raiz < 12; raiz++)
    for (const acorde of [
      [0, 4, 7],
      [0, 3, 7],
    ]) {
      const notas = teclas.filter(tecla => acorde.includes((tecla + 60 - raiz) % 12))
      for (const dez of [notas.slice(0, 10), notas.slice(-10)]) {
        const juntas = new Float32Array(TAXA / 2)
        for (const tecla of dez) ataques.get(tecla).forEach((x, i) => void (juntas[i] += x))
        maior = Math.max(maior, pico(juntas))
      }
    }
  return maior
}

/** A struck string's pitch is heard in all of its partials; a held or a short note's is its fundamental. */
function altura(onda, f0, loop) {
  if (loop) return fundamental(onda, f0, { inicio: Math.min(1, loop[0]) })
  return onda.length < 2 * TAXA ? fundamental(onda, f0, { inicio: 0.02, duracao: 0.35 }) : alturaOuvida(onda, f0)
}

export async function medirBanco(pasta, { oitava = 0 } = {}) {
  const metadados = JSON.parse(await readFile(join(pasta, 'metadados.json'), 'utf8'))
  const teclas = (await readdir(pasta)).filter(nome => nome.endsWith('.xaud')).map(nome => Number.parseInt(nome, 10))
  const medidas = []
  for (const tecla of teclas.sort((a, b) => a - b)) {
    const { channels, sampleRate } = await lerTecla(pasta, tecla)
    const onda = channels[0]
    const f0 = frequenciaTecla(tecla) * 2 ** oitava
    const loop = metadados[tecla]?.loop ?? null
    medidas.push({
      tecla,
      taxa: sampleRate,
      canais: channels.length,
      segundos: onda.length / sampleRate,
      silencio: (ataque(onda, 0.01) / sampleRate) * 1000,
      cents: 1200 * Math.log2(altura(onda, f0, loop) / f0),
      sonoridade: sonoridade(onda),
      presenca: sonoridade(onda, 0, 1),
      queda: sonoridade(onda, 0.1, 0.2) - sonoridade(onda, 1.1, 0.2),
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
  const receitas = await lerReceitas()
  const embutidos = receitas.filter(({ embutido }) => embutido).map(({ id }) => id)
  for (const id of process.argv.length > 2 ? process.argv.slice(2) : embutidos) {
    const pasta = join(embutidos.includes(id) ? PASTA_BANCOS : join(CACHE, 'bancos'), id)
    console.log(`\n${id}\nkey  seconds  silence ms  cents   LUFS   peak  brightness  dB lost in 1 s  click dB  swell dB`)
    const medidas = await medirBanco(pasta, receitas.find(r => r.id === id)?.som)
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
          m.queda.toFixed(1).padStart(12),
          (m.estalo?.toFixed(1) ?? '').padStart(13),
          (m.oscilacao?.toFixed(1) ?? '').padStart(8),
        ].join(' '),
      )
    const memoria = medidas.reduce((soma, m) => soma + m.segundos * m.canais * m.taxa * 4, 0)
    const presenca = medidas.reduce((soma, m) => soma + m.presenca, 0) / medidas.length
    const dez = await picoDezNotas({ pasta, teclas: medidas.map(m => m.tecla) })
    console.log(`loudness of a one-second note ${presenca.toFixed(1)} LUFS, decoded ${(memoria / 1e6).toFixed(1)} MB`)
    console.log(`ten notes together peak at ${dez.toFixed(2)} of full scale, at the default volume at ${(dez / 2).toFixed(2)}`)
  }
}
