// Short sounds that are computed: the metronome's clicks from their recipes, and what the interface plays.
import { createHash } from 'node:crypto'
import { mkdir, readdir, readFile, rename, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { CACHE, PUBLICO, RAIZ } from './caminhos.mjs'
import { sonsDaInterface } from './interface.mjs'
import { embrulhar } from './ogg.mjs'
import { amplificar, linear, pico, sonoridade, TAXA } from './onda.mjs'
import { criarSorteio, faixa, somar } from './sintese.mjs'

/** First click of a bar, first click of another beat, click between beats: how high and how loud beside the recipe's own sound. */
const VARIANTES = {
  hi: { altura: 1.25, nivel: 0 },
  mid: { altura: 1, nivel: -3 },
  lo: { altura: 0.8, nivel: -8 },
}
/** Loudness of an accent. A sound that is too short for it stays at the highest peak. */
const SONORIDADE = -21
const PICO = 0.9

const camadas = {
  /** A struck body: [Hz, level, ms until it has fallen to 1/e]. */
  modos: ({ modos }, { altura, onda }) => {
    for (const [hz, nivel, queda] of modos)
      for (let i = 0; i < onda.length; i++)
        onda[i] += nivel * Math.exp((-i / TAXA / queda) * 1000) * Math.sin((2 * Math.PI * hz * altura * i) / TAXA)
  },
  /** A struck skin, whose pitch falls as it settles: [first Hz, last Hz, ms]. */
  pele: ({ pele: [de, ate, ms], nivel, queda }, { altura, onda }) => {
    let fase = 0
    for (let i = 0; i < onda.length; i++) {
      const t = (i / TAXA) * 1000
      onda[i] += nivel * Math.exp(-t / queda) * Math.sin(fase)
      fase += (2 * Math.PI * altura * (ate + (de - ate) * Math.exp(-t / ms))) / TAXA
    }
  },
  /** Steam, skin, wood fibre: noise between two frequencies. */
  ruido: ({ ruido: [de, ate], nivel, ataque = 0, queda, atraso = 0 }, { altura, onda, sorteio }) => {
    const chiado = faixa(
      Float32Array.from(onda, () => sorteio()),
      de * altura,
      Math.min(ate * altura, 20000),
    )
    amplificar(chiado, 1 / pico(chiado))
    somar(
      onda,
      chiado.map((x, i) => {
        const t = (i / TAXA) * 1000
        return x * nivel * Math.min(1, ataque ? t / ataque : 1) * Math.exp(-Math.max(0, t - ataque) / queda)
      }),
      atraso / 1000,
    )
  },
  /** A beep that stands and stops, without a click at either end. */
  tom: ({ tom, harmonicos, duracao }, { altura, onda }) => {
    const n = Math.round((duracao / 1000) * TAXA)
    const margem = Math.round(0.0015 * TAXA)
    for (let i = 0; i < n; i++) {
      const borda = Math.min(1, i / margem, (n - i) / (4 * margem))
      const envelope = 0.5 - 0.5 * Math.cos(Math.PI * borda)
      harmonicos.forEach((nivel, h) => {
        onda[i] += envelope * nivel * Math.sin((2 * Math.PI * tom * altura * (h + 1) * i) / TAXA)
      })
    }
  },
}

/** One click as a wave that begins on the spot and ends in silence. */
export function fazerClique(receita, variante) {
  const { camadas: proprias = receita.camadas, altura = VARIANTES[variante].altura } = receita[variante] ?? {}
  const onda = new Float32Array(Math.round(1.6 * TAXA))
  const sorteio = criarSorteio(variante)
  for (const camada of proprias) camadas[Object.keys(camada)[0]](camada, { altura, onda, sorteio })
  const limite = pico(onda) * 0.001
  const fim = onda.findLastIndex(x => Math.abs(x) > limite) + 1
  const clique = onda.slice(0, fim)
  const saida = Math.min(fim, Math.round(0.01 * TAXA))
  for (let i = 0; i < saida; i++) clique[fim - 1 - i] *= i / saida
  const alvo = linear(
    SONORIDADE - sonoridade(clique.length < 0.4 * TAXA ? Float32Array.from({ length: 0.4 * TAXA }, (_, i) => clique[i] ?? 0) : clique),
  )
  return amplificar(clique, Math.min(alvo, PICO / pico(clique)) * linear(VARIANTES[variante].nivel))
}

function wav(onda) {
  const arquivo = Buffer.alloc(44 + onda.length * 2)
  arquivo.write('RIFF', 0)
  arquivo.writeUInt32LE(arquivo.length - 8, 4)
  arquivo.write('WAVEfmt ', 8)
  arquivo.writeUInt32LE(16, 16)
  arquivo.writeUInt16LE(1, 20)
  arquivo.writeUInt16LE(1, 22)
  arquivo.writeUInt32LE(TAXA, 24)
  arquivo.writeUInt32LE(TAXA * 2, 28)
  arquivo.writeUInt16LE(2, 32)
  arquivo.writeUInt16LE(16, 34)
  arquivo.write('data', 36)
  arquivo.writeUInt32LE(onda.length * 2, 40)
  onda.forEach((x, i) => void arquivo.writeInt16LE(Math.round(Math.max(-1, Math.min(1, x)) * 32767), 44 + i * 2))
  return arquivo
}

const OFICIO = ['cliques', 'interface', 'sintese', 'ogg', 'onda']
const RECEITAS = join(RAIZ, 'content/sons/cliques.json')
const SONS = join(PUBLICO, 'assets/sounds')

async function marca() {
  const hash = createHash('sha256').update(await readFile(RECEITAS))
  for (const nome of OFICIO) hash.update(await readFile(new URL(`./${nome}.mjs`, import.meta.url)))
  return hash.digest('hex')
}

/** Makes one file, which appears whole or not at all. */
export async function gravarSom({ arquivo, receita, variante, som }) {
  const destino = join(SONS, arquivo)
  await writeFile(`${destino}.${process.pid}`, som ? sonsDaInterface[som]() : embrulhar(wav(fazerClique(receita, variante))))
  await rename(`${destino}.${process.pid}`, destino)
}

/** The builder's step: clicks and interface sounds, anew when a recipe has changed or a file is missing. */
export async function passoCliques(oficina) {
  const sons = [
    ...Object.keys(sonsDaInterface).map(som => ({ arquivo: `outros/${som}.m4a`, som })),
    ...Object.entries(JSON.parse(await readFile(RECEITAS, 'utf8'))).flatMap(([nome, receita]) =>
      Object.keys(VARIANTES).map(variante => ({ arquivo: `metronomo/${nome}_${variante}.xaud`, receita, variante })),
    ),
  ]
  return {
    titulo: 'Clicks   ',
    total: sons.length,
    fazer: async avancar => {
      const nota = join(CACHE, 'cliques.txt')
      const atual = await marca()
      const prontos = new Set(await readdir(SONS, { recursive: true }).catch(() => []))
      if ((await readFile(nota, 'utf8').catch(() => '')) === atual && sons.every(({ arquivo }) => prontos.has(join(arquivo))))
        return avancar(sons.length)
      for (const pasta of [join(SONS, 'metronomo'), join(SONS, 'outros'), CACHE]) await mkdir(pasta, { recursive: true })
      await Promise.all(sons.map(som => oficina.executar('./cliques.mjs', 'gravarSom', som).then(() => avancar())))
      await writeFile(nota, atual)
    },
  }
}
