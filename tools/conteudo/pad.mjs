// A pad with a bell on its attack, built partial by partial. Every partial of the pad completes whole turns within the loop, so the
// loop repeats without a seam for as long as a key is held.
import { acaso, firmar, TAXA } from './onda.mjs'
import { frequenciaMidi } from './teclas.mjs'

/** Scattered phases that never line up into a click. */
const fase = (k, v) => 2 * Math.PI * acaso(k, v)

/**
 * Loop length near `segundos` in which the key's own period fits a whole number of times. It counts whole blocks of the Vorbis encoder,
 * so that even the encoder's faint traces are the same on both sides of the seam.
 */
export function voltas(f0, segundos) {
  const BLOCO = 1024
  const erro = amostras => {
    const turnos = (f0 * amostras) / TAXA
    return Math.abs(Math.round(turnos) / turnos - 1)
  }
  let melhor = Math.round((segundos * TAXA) / BLOCO) * BLOCO
  for (let amostras = melhor - 20 * BLOCO; amostras <= melhor + 20 * BLOCO; amostras += BLOCO)
    if (erro(amostras) < erro(melhor)) melhor = amostras
  return { amostras: melhor, turnos: Math.round((f0 * melhor) / TAXA) }
}

/** Seven players a partial, a few cents apart, as a string machine's ensemble has it: whole turns within the loop, evenly about the pitch. */
function vozes(giros) {
  const desvios = []
  for (const cents of [2.3, 5.6, 8.8]) desvios.push(Math.max((desvios.at(-1) ?? 0) + 1, Math.round(giros * (2 ** (cents / 1200) - 1))))
  return [giros, ...desvios.map(d => giros - d), ...desvios.map(d => giros + d)]
}

export function tocarPad({ midi }) {
  const f0 = frequenciaMidi(midi)
  const altura = (midi - 41) / 40
  const { amostras, turnos } = voltas(f0, 4)
  const inicio = Math.round(2.2 * TAXA)
  const volta = new Float64Array(amostras)

  const corte = 1300 + 700 * altura
  for (let k = 1; k * f0 < 9000; k++) {
    const f = k * f0
    const nivel = (k === 1 ? 0.8 : 1) / k ** 0.9 / Math.sqrt(1 + (f / corte) ** 4)
    if (nivel < 2e-4) break
    for (const [v, giros] of vozes(turnos * k).entries()) {
      // The fundamental stays calm, the upper partials shimmer.
      const peso = nivel * (v === 0 ? 1 : 0.1 + 0.03 * Math.min(k, 8))
      // A rotating pointer instead of a sine a sample.
      const passo = (2 * Math.PI * giros) / amostras
      const [c, s] = [Math.cos(passo), Math.sin(passo)]
      let [x, y] = [Math.cos(fase(k, v)), Math.sin(fase(k, v))]
      for (let i = 0; i < amostras; i++) {
        volta[i] += peso * y
        const novo = x * c - y * s
        y = x * s + y * c
        x = novo
      }
    }
  }

  const firme = firmar(volta, { ciclica: true })
  const fim = inicio + amostras
  const onda = new Float32Array(fim + Math.round(0.1 * TAXA))
  // The pad swells in under the bell.
  for (let i = 0; i < onda.length; i++) {
    const t = i / TAXA
    onda[i] = firme[i % amostras] * (0.35 * (1 - Math.exp(-t / 0.012)) + 0.65 * (1 - Math.exp(-t / 0.14)))
  }
  const sino = [
    { razao: 1, nivel: 1.5, queda: 0.34 },
    { razao: 2.001, nivel: 1.5, queda: 0.3 },
    { razao: 4.006, nivel: 0.85, queda: 0.22 },
    { razao: 6.02, nivel: 0.34, queda: 0.14 },
    { razao: 9.07, nivel: 0.2, queda: 0.08 },
    { razao: 13.2, nivel: 0.07, queda: 0.04 },
  ]
  const brandura = 1 - 0.28 * altura
  for (const { razao, nivel, queda } of sino) {
    const f = f0 * razao
    if (f > 12000) continue
    const ate = Math.min(onda.length, inicio)
    for (let i = 0; i < ate; i++) {
      const t = i / TAXA
      // Exactly silent where the loop begins.
      const resto = 1 - t / (inicio / TAXA)
      onda[i] += nivel * brandura * Math.exp(-t / queda) * Math.min(1, resto * 4) * Math.min(1, t / 0.0012) * Math.sin(2 * Math.PI * f * t)
    }
  }
  return { onda, loop: [inicio / TAXA, fim / TAXA] }
}
