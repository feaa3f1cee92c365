// A subtractive synthesizer: a few detuned oscillators through a filter that opens with the touch and settles. In a held sound everything
// turns a whole number of times within the loop, so the loop repeats without a seam.
import FFT from 'fft.js'
import { acaso, firmar, TAXA } from './onda.mjs'
import { voltas } from './pad.mjs'
import { frequenciaMidi } from './teclas.mjs'

const PERIODO = 8192
const POSICOES = 24

const FORMAS = {
  serra: k => 1 / k,
  quadrada: k => (k % 2 ? 1 / k : 0),
  pulso: k => Math.sin(Math.PI * k * 0.22) / k,
  triangulo: k => (k % 2 ? (k % 4 === 1 ? 1 : -1) / k ** 2 : 0),
  vidro: k => [0, 1, 0.1, 0.35, 0, 0.18, 0, 0.12, 0, 0.05][k] ?? 0,
}

/** One period of the wave for every position of the filter, from settled to wide open. */
function periodos({ onda, corte, ressonancia, abertura }, f0) {
  const fft = new FFT(PERIODO)
  const espectro = fft.createComplexArray()
  const saida = fft.createComplexArray()
  return Array.from({ length: POSICOES }, (_, p) => {
    const c = corte * 2 ** ((abertura * p) / (POSICOES - 1))
    espectro.fill(0)
    for (let k = 1; k * f0 < 15000 && k < PERIODO / 2; k++) {
      const r = (k * f0) / c
      espectro[2 * k + 1] = -FORMAS[onda](k) / Math.sqrt((1 - r * r) ** 2 + (r / ressonancia) ** 2) / Math.sqrt(1 + r * r)
    }
    fft.inverseTransform(saida, espectro)
    return Float32Array.from({ length: PERIODO + 1 }, (_, i) => saida[2 * (i % PERIODO)] * PERIODO)
  })
}

/** Takes the slow beating of the oscillators out of the loudness, in the loop and in what leads to it. */
function nivelar(onda, inicio, amostras) {
  const QUADRO = 512
  const volta = onda.slice(inicio, inicio + amostras)
  const firme = firmar(volta, { ciclica: true })
  const energia = (o, q) => o.subarray(q * QUADRO, (q + 1) * QUADRO).reduce((soma, x) => soma + x * x, 1e-12)
  const ganhos = Float32Array.from({ length: amostras / QUADRO }, (_, q) => Math.sqrt(energia(firme, q) / energia(volta, q)))
  for (let i = 0; i < onda.length; i++) {
    const lugar = (((i - inicio + 8 * amostras) % amostras) / QUADRO + ganhos.length - 0.5) % ganhos.length
    const q = Math.floor(lugar)
    onda[i] *= ganhos[q] + (ganhos[(q + 1) % ganhos.length] - ganhos[q]) * (lugar - q)
  }
}

/**
 * `vozes`: [cents, level, ratio] of each oscillator; `corte`: Hz at middle C, of which `segue` says how far it follows the keys;
 * `abertura`: octaves that the touch opens the filter by, `fecha`: seconds in which it settles; `queda`: seconds until a plucked sound has
 * fallen to 1/e; `vibrato`: [turns a second, cents].
 */
export function tocarSintetizador({ midi, duracao, som }) {
  const { onda: forma = 'serra', vozes = [[0, 1]], corte = 2500, segue = 0.5, ressonancia = 0.8 } = som
  const { abertura = 1.5, fecha = 0.15, ataque = 0.003, queda, vibrato, segundos = 1.5, inicio: espera = 0.7 } = som
  const f0 = frequenciaMidi(midi)
  // An oscillator may run an octave below: its turns must be whole too.
  const { amostras, turnos } = voltas(f0 / 2, segundos)
  const inicio = Math.round(espera * TAXA)
  const comprimento = queda ? Math.round((duracao + 0.01) * TAXA) : inicio + amostras + Math.round(0.1 * TAXA)
  const ondas = periodos({ onda: forma, corte: corte * (f0 / 261.63) ** segue, ressonancia, abertura }, f0)
  const saida = new Float32Array(comprimento)
  const [giros, fundo] = vibrato ? [Math.max(1, Math.round((vibrato[0] * amostras) / TAXA)), 2 ** (vibrato[1] / 1200) - 1] : [0, 0]
  for (const [v, [cents, nivel, razao = 1]] of vozes.entries()) {
    const certos = turnos * 2 * razao
    const desvio = certos * (2 ** (cents / 1200) - 1)
    const ciclos = queda ? certos + desvio : Math.round(certos) + Math.sign(cents) * Math.max(cents ? 1 : 0, Math.round(Math.abs(desvio)))
    const passo = ciclos / amostras
    const curva = giros ? (fundo * ciclos) / (2 * Math.PI * giros) : 0
    // Side by side with the first, they would cancel it now and then.
    const fase = v === 0 ? 0 : 0.25 + 0.1 * acaso(v, 3)
    for (let i = 0; i < comprimento; i++) {
      // Settled exactly where the loop begins.
      const aberto = Math.exp(-i / (fecha * TAXA)) * (queda ? 1 : Math.max(0, Math.min(1, 3 * (1 - i / inicio))))
      const posicao = aberto * (POSICOES - 1)
      const p = Math.floor(posicao)
      const tremer = giros ? curva * Math.min(1, i / inicio) * Math.sin((2 * Math.PI * giros * (i - inicio)) / amostras) : 0
      const ciclo = passo * i + fase + tremer
      const lugar = (ciclo - Math.floor(ciclo)) * PERIODO
      const j = Math.floor(lugar)
      const resto = lugar - j
      const ler = tabela => tabela[j] + (tabela[j + 1] - tabela[j]) * resto
      const fechada = ler(ondas[p])
      saida[i] += nivel * (p + 1 < POSICOES ? fechada + (ler(ondas[p + 1]) - fechada) * (posicao - p) : fechada)
    }
  }
  if (!queda && vozes.length > 1) nivelar(saida, inicio, amostras)
  for (let i = 0; i < comprimento; i++) {
    const t = i / TAXA
    saida[i] *= 1 - Math.exp((-3 * t) / ataque)
    if (queda) saida[i] *= Math.exp((-t / queda) * (f0 / 261.63) ** 0.3)
  }
  return { onda: saida, loop: queda ? null : [inicio / TAXA, (inicio + amostras) / TAXA] }
}
