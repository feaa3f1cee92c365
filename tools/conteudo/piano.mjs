// Turns recorded piano strings into a bank that sounds like one instrument.
//
// The recordings hold one string in three semitones, taken by two microphones. At each of them some partials are strong and others
// nearly missing, and summing both cancels whole notes. So one microphone gives the wave, and a filter gives every partial the power
// that both heard together. What still differs from string to string is drawn towards the neighbours' colour. The hammer's blow stays as it
// was recorded; the string's singing goes on in cordas.mjs.
import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { dirname, join } from 'node:path'
import FFT from 'fft.js'
import { cantar } from './cordas.mjs'
import { decodificar } from './ogg.mjs'
import {
  alturaOuvida,
  ataque,
  decibeis,
  espectro,
  filtrar,
  filtroFaseMinima,
  linear,
  passaAltas,
  reamostrar,
  sonoridade,
  TAXA,
} from './onda.mjs'
import { frequenciaMidi } from './teclas.mjs'

const NOTAS = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B']
const PARCIAIS = 32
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

/** Where the partials of a string lie: the stiffness formula leads to the neighbourhood, the recording tells the place. */
function procurarParciais(onda, em, f0, B) {
  const tamanho = 65536
  const bins = TAXA / tamanho
  const p = espectro(onda, em + 1440, em + 1440 + tamanho, tamanho)
  const achadas = []
  for (let k = 1, desvio = 1; ; k++) {
    const prevista = k * f0 * Math.sqrt((1 + B * k * k) / (1 + B)) * desvio
    if (prevista > 9000 || k > 70) return achadas
    const raio = Math.max(3, Math.min(f0 * 0.2, prevista * 0.005) / bins)
    let topo = Math.round(prevista / bins)
    for (let i = Math.round(prevista / bins - raio); i <= prevista / bins + raio; i++) if (p[i] > p[topo]) topo = i
    let [soma, momento] = [0, 0]
    for (let i = topo - 2; i <= topo + 2; i++) {
      soma += p[i]
      momento += p[i] * i
    }
    const f = (momento / soma) * bins
    achadas.push(f)
    desvio *= 1 + 0.3 * (f / prevista - 1)
  }
}

/** What the two microphones heard of each partial as the hammer left the string, in decibels of the whole. */
export async function ouvirCorda(fonte) {
  const canais = await ler(fonte)
  const em = ataque(canais[0], 0.05)
  const fino = canais.map(c => espectro(c, em + 2400, em + 2400 + 131072, 131072))
  const { f0, B } = afinacao(fino, frequenciaMidi(fonte.midi))
  const perfis = canais.map(c => {
    const p = espectro(c, em, em + TAMANHO, TAMANHO)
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
    return { ...corda, perfis: undefined, canal, ganhos, cor: alvo }
  })
}

const ANTES = 0.01

/**
 * When the recorded partials hand over to the singing string, in seconds after the hammer's touch: the shorter the string, the sooner
 * the hammer has left it. `entrar` is how much of the new is heard at a time.
 */
function passagem(f0) {
  const pressa = Math.max(0.35, Math.min(1, (250 / f0) ** 0.7))
  const [de, ate] = [0.05 * pressa, 0.2 * pressa]
  return { de, ate, meio: (de + ate) / 2, entrar: t => 0.5 - 0.5 * Math.cos(Math.PI * Math.max(0, Math.min(1, (t - de) / (ate - de)))) }
}

/** Parts the recording into the hammer's blow, which is kept, and the partials as they stand in the middle of the passage. */
function separar(onda, { f0, B, cor }) {
  const tamanho = 131072
  const em = ataque(onda, 0.02)
  const { de, ate, meio, entrar } = passagem(f0)
  const trecho = new Float64Array(tamanho)
  const inicio = em - Math.round(ANTES * TAXA)
  for (let i = 0; i < tamanho; i++) trecho[i] = (onda[inicio + i] ?? 0) * Math.min(1, (4 * (tamanho - i)) / tamanho)
  const frequencias = procurarParciais(onda, em, f0, B)
  const raio = Math.min(0.45 * f0, 90)
  const fft = new FFT(tamanho)
  const [X, tons] = [fft.createComplexArray(), fft.createComplexArray()]
  fft.realTransform(X, trecho)
  fft.completeSpectrum(X)
  const janela = new Float64Array(tamanho)
  for (const f of frequencias)
    for (let b = Math.ceil(((f - raio) * tamanho) / TAXA); b <= ((f + raio) * tamanho) / TAXA; b++) {
      const x = Math.abs((b * TAXA) / tamanho - f) / raio
      janela[b] = janela[tamanho - b] = Math.min(1, janela[b] + (x < 0.6 ? 1 : 0.5 + 0.5 * Math.cos((Math.PI * (x - 0.6)) / 0.4)))
    }
  for (let b = 0; b < tamanho; b++) {
    X[2 * b] *= janela[b]
    X[2 * b + 1] *= janela[b]
  }
  fft.inverseTransform(tons, X)
  const golpe = new Float32Array(tamanho)
  for (let i = 0; i < tamanho; i++) {
    const t = i / TAXA - ANTES
    // What isn't a partial is the hammer, the wood and the room: it goes first.
    const resto = t < 0.3 ? 1 : Math.exp(-(t - 0.3) * 2.5)
    golpe[i] = (trecho[i] - tons[2 * i]) * resto + tons[2 * i] * (1 - entrar(t))
  }
  const metade = Math.round(0.6 * (ate - de) * TAXA)
  const centro = Math.round((ANTES + meio) * TAXA)
  const parciais = frequencias.map(f => {
    let [re, im, pesos] = [0, 0, 0]
    for (let i = -metade; i <= metade; i++) {
      const peso = 0.5 + 0.5 * Math.cos((Math.PI * i) / metade)
      const fase = (2 * Math.PI * f * i) / TAXA
      re += peso * trecho[centro + i] * Math.cos(fase)
      im -= peso * trecho[centro + i] * Math.sin(fase)
      pesos += peso
    }
    return { f, re: (2 * re) / pesos, im: (2 * im) / pesos }
  })
  return { golpe, parciais: encherFalhas(parciais, cor) }
}

/** A partial that happened to cancel at the microphone just then goes on as strong as its neighbours' colour asks. */
function encherFalhas(parciais, cor) {
  const medidos = parciais.map(({ re, im }) => decibeis(re * re + im * im))
  const conhecidos = Math.min(cor.length, parciais.length)
  const desvios = cor.slice(0, conhecidos).map((nivel, k) => medidos[k] - nivel)
  const altura = [...desvios].sort((a, b) => a - b)[conhecidos >> 1]
  return parciais.map(({ f, re, im }, k) => {
    const desvio = k < conhecidos ? desvios[k] - altura : 0
    const ganho = linear(Math.max(-2.5, Math.min(2.5, desvio * 0.4)) - desvio)
    return { f, re: re * ganho, im: im * ganho }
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
  const { golpe, parciais } = separar(onda, corda)
  const { de, meio, entrar } = passagem(f0)
  const soar = (midi, razao, duracao) => {
    const canto = cantar({
      midi,
      parciais: parciais.map(({ f, re, im }) => ({ f: f * razao, re, im })),
      meio: meio / razao,
      desde: de / razao,
      duracao,
      entrada: t => entrar(t * razao),
    })
    const saida = reamostrar(golpe, razao, Math.round((ANTES / razao + duracao) * TAXA))
    const em = Math.round((ANTES / razao) * TAXA)
    for (let i = em; i < saida.length; i++) saida[i] += canto[i - em] ?? 0
    return saida
  }
  const prova = soar(corda.midi, 1, 3)
  const ouvida = alturaOuvida(prova, f0, ANTES)
  // No string sings much softer than it was struck.
  const excesso = sonoridade(prova, ANTES + 0.02, 0.06) - sonoridade(prova, ANTES + 0.16, 0.1) - 1.2
  const firme = linear(Math.max(-2, Math.min(3, excesso * 0.8)))
  for (const p of parciais) {
    p.re *= firme
    p.im *= firme
  }
  return teclas.map(({ midi, duracao }) => soar(midi, frequenciaMidi(midi) / ouvida, duracao + 0.1))
}
