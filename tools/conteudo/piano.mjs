// Turns recorded piano strings into a bank that sounds like one instrument.
//
// The recordings hold one string in three semitones, taken by two microphones. At each of them some partials are strong and others
// nearly missing, and summing both cancels whole notes. So one microphone gives the wave, and a filter gives every partial the power
// that both heard together. What still differs from string to string is drawn towards the neighbours' colour.
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import { decodificar } from './ogg.mjs'
import { alturaOuvida, ataque, decibeis, espectro, filtrar, filtroFaseMinima, linear, passaAltas, reamostrar, TAXA } from './onda.mjs'
import { frequenciaMidi } from './teclas.mjs'

const NOTAS = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B']
const PARCIAIS = 24
const TAMANHO = 16384

/** The strings that the recordings hold between two keys, as MIDI numbers. */
export const cordasGravadas = (menor, maior, dispensadas = []) =>
  Array.from({ length: 88 }, (_, i) => 21 + i).filter(
    midi => midi % 3 === 0 && midi >= menor - 1 && midi <= maior + 1 && !dispensadas.includes(midi),
  )

async function ler({ pacote, camada, midi }) {
  const nota = `${NOTAS[midi % 12]}${Math.floor(midi / 12) - 1}`
  const pasta = dirname(createRequire(import.meta.url).resolve(`${pacote}/package.json`))
  return decodificar(await readFile(join(pasta, 'audio', `${nota}v${camada}.ogg`))).channels
}

/**
 * Pitch and stiffness of a string, from where its partials really lie: f(k) = k f0 sqrt(1 + B k²). One partial alone misleads when
 * the strings of a note beat against each other.
 */
export function afinacao(espectros, esperada, bins = TAXA / ((espectros[0].length - 1) * 2)) {
  const pontos = []
  let B = 0.0002
  let f0 = esperada
  for (let k = 1; k <= 8; k++) {
    const centro = k * f0 * Math.sqrt(1 + B * k * k)
    const de = Math.round((centro - esperada * 0.06 * Math.sqrt(k)) / bins)
    const ate = Math.round((centro + esperada * 0.06 * Math.sqrt(k)) / bins)
    let peso = 0
    let momento = 0
    for (const p of espectros) {
      let topo = de
      for (let i = de; i <= ate; i++) if (p[i] > p[topo]) topo = i
      for (let i = topo - 3; i <= topo + 3; i++) {
        peso += p[i]
        momento += p[i] * i
      }
    }
    pontos.push({ k, f: (momento / peso) * bins, peso: peso ** 0.25 })
  }
  let restantes = pontos
  for (let volta = 0; volta < 3; volta++) {
    let [s, sx, sxx, sy, sxy] = [0, 0, 0, 0, 0]
    for (const { k, f, peso } of restantes) {
      const [x, y] = [k * k, (f / k) ** 2]
      s += peso
      sx += peso * x
      sxx += peso * x * x
      sy += peso * y
      sxy += peso * x * y
    }
    const inclinacao = Math.max(0, (s * sxy - sx * sy) / (s * sxx - sx * sx))
    f0 = Math.sqrt((sy - inclinacao * sx) / s)
    B = inclinacao / f0 ** 2
    const desvio = ({ k, f }) => Math.abs(f / (k * f0 * Math.sqrt(1 + B * k * k)) - 1)
    restantes = [...restantes].sort((a, b) => desvio(a) - desvio(b)).slice(0, -1)
  }
  return { f0: f0 * Math.sqrt(1 + B), B }
}

/** What the two microphones heard of each partial in the first second, in decibels of the whole. */
export async function ouvirCorda(fonte) {
  const canais = await ler(fonte)
  const em = ataque(canais[0], 0.05)
  const fino = canais.map(c => espectro(c, em + 2400, em + 2400 + 131072, 131072))
  const { f0, B } = afinacao(fino, frequenciaMidi(fonte.midi))
  const perfis = canais.map(c => {
    const p = espectro(c, em, em + TAXA, TAMANHO)
    return Array.from({ length: PARCIAIS }, (_, i) => {
      const k = i + 1
      const centro = k * f0 * Math.sqrt((1 + B * k * k) / (1 + B))
      let soma = 0
      for (let b = Math.round(((centro - f0 * 0.35) * TAMANHO) / TAXA); b <= ((centro + f0 * 0.35) * TAMANHO) / TAXA; b++) soma += p[b] ?? 0
      return soma
    })
  })
  return { ...fonte, f0, B, perfis }
}

/** Chooses for every string the microphone that needs least mending, and the gain of each partial. */
export function combinarCores(cordas, firmeza = 0.85) {
  const juntos = cordas.map(({ perfis: [a, b] }) => {
    const soma = a.map((x, i) => x + b[i])
    const total = soma.reduce((x, y) => x + y)
    return soma.map(x => decibeis(x / total))
  })
  return cordas.map((corda, i) => {
    const alvo = juntos[i].map((nivel, k) => {
      let [soma, pesos] = [0, 0]
      for (let j = Math.max(0, i - 3); j <= Math.min(cordas.length - 1, i + 3); j++) {
        const peso = 4 - Math.abs(i - j)
        soma += peso * juntos[j][k]
        pesos += peso
      }
      return nivel + Math.max(-6, Math.min(6, firmeza * (soma / pesos - nivel)))
    })
    const opcoes = corda.perfis.map((perfil, canal) => {
      const total = perfil.reduce((x, y) => x + y)
      const ganhos = perfil.map((x, k) => Math.max(-14, Math.min(14, alvo[k] - decibeis(x / total))))
      const custo = ganhos.reduce((soma, g, k) => soma + Math.max(0, g) ** 2 * linear(alvo[k]), 0)
      return { canal, ganhos, custo }
    })
    const { canal, ganhos } = opcoes.sort((a, b) => a.custo - b.custo)[0]
    return { ...corda, perfis: undefined, canal, ganhos }
  })
}

/** Plays one mended string at the pitch of each of its keys; `presenca` lifts the highs by so many decibels. */
export async function tocarCorda({ corda, teclas, presenca = 0 }) {
  const canais = await ler(corda)
  const { f0, B, ganhos } = corda
  const curva = f => {
    const k = f / f0 / Math.sqrt(1 + (B * f * f) / (f0 * f0)) - 1
    if (k <= 0) return ganhos[0]
    if (k >= PARCIAIS - 1) return ganhos[PARCIAIS - 1] * Math.max(0, 1 - (k - PARCIAIS + 1) / 8)
    const i = Math.floor(k)
    const t = 0.5 - 0.5 * Math.cos(Math.PI * (k - i))
    return ganhos[i] * (1 - t) + ganhos[i + 1] * t
  }
  const onda = filtrar(
    passaAltas(canais[corda.canal], Math.min(60, f0 * 0.4)),
    filtroFaseMinima(f => curva(f) + (presenca * f * f) / (f * f + 2200 ** 2)),
  )
  const ouvida = alturaOuvida(onda, f0, ataque(onda) / TAXA)
  return teclas.map(({ midi, duracao }) => reamostrar(onda, frequenciaMidi(midi) / ouvida, Math.round((duracao + 0.2) * TAXA)))
}
