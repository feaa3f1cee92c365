// How a struck string sings on after the hammer has left it.
//
// Recorded from nearby, a string's partials cancel each other at the microphone within a second, and the note seems to die. In the room
// nobody hears that. So each partial goes on from where the recording leaves it, as the strings of a grand do: three of them, almost in
// tune, give their strength to the soundboard together, and what they then hold against each other rings on much longer.
import { acaso, TAXA } from './onda.mjs'

const BLOCO = 480

/** Decibels a second that a partial loses at first: the higher the string and the partial, the more. */
const queda = (midi, f, f0) => 9.6 * 2 ** ((midi - 60) / 34) * (1 + (f - f0) / 2000)

/** The movements of a partial: level, decay (1/s), distance from its pitch (rad/s) and phase. */
function movimentos(midi, k, f, f0) {
  const sorte = (v, alcance) => (acaso(midi * 64 + k, v) * 2 - 1) * alcance
  const inicial = queda(midi, f, f0) * (1 + sorte(1, k === 1 ? 0.04 : 0.14))
  const sustentada = inicial * 0.42
  const nivel = -11.5 + sorte(2, k < 3 ? 0.5 : 1.2)
  const encontro = -nivel / (inicial - sustentada) // when both are equally strong: they mustn't cancel there
  const cents = (v, alcance) => 2 * Math.PI * f * (2 ** (((acaso(midi, v) * 2 - 1) * alcance) / 1200) - 1)
  const neper = Math.LN10 / 20
  const [w1, w2, w3] = [cents(7, 1.2), cents(3, 0.35), cents(4, 0.8)]
  return [
    { g: 1, s: inicial * neper, w: 0, fase: 0 },
    { g: Math.min(0.22, 0.01 + 0.04 * k), s: inicial * neper, w: w1, fase: sorte(0, Math.PI) },
    { g: 10 ** (nivel / 20), s: sustentada * neper, w: w2, fase: sorte(5, k < 3 ? 0.4 : 0.8) - w2 * encontro },
    { g: 10 ** ((nivel - (k < 3 ? 13 : 9)) / 20), s: sustentada * neper, w: w3, fase: sorte(6, Math.PI) },
  ]
}

/**
 * The partials `{ f, re, im }` as they stand at `meio` seconds, going on to the end of `duracao`; `entrada(t)` is how much of them is
 * wanted at a time.
 */
export function cantar({ midi, parciais, meio, desde, duracao, entrada }) {
  const onda = new Float32Array(Math.ceil((duracao * TAXA) / BLOCO) * BLOCO)
  const primeiro = Math.floor((desde * TAXA) / BLOCO)
  for (const [i, { f, re, im }] of parciais.entries()) {
    const modos = movimentos(midi, i + 1, f, parciais[0].f)
    const em = t => {
      let [x, y] = [0, 0]
      for (const { g, s, w, fase } of modos) {
        const nivel = g * Math.exp(-s * t)
        x += nivel * Math.cos(w * t + fase)
        y += nivel * Math.sin(w * t + fase)
      }
      return [x, y]
    }
    const [mx, my] = em(meio)
    const norma = mx * mx + my * my
    const w = 2 * Math.PI * f
    /** The partial as a pointer at a time. */
    const ponteiro = t => {
      const [x, y] = em(t)
      const [a, b] = [(x * mx + y * my) / norma, (y * mx - x * my) / norma]
      const [c, d] = [a * re - b * im, a * im + b * re]
      const [cos, sen] = [Math.cos(w * (t - meio)), Math.sin(w * (t - meio))]
      return [c * cos - d * sen, c * sen + d * cos]
    }
    let [x, y] = ponteiro((primeiro * BLOCO) / TAXA)
    for (let n = primeiro * BLOCO; n < onda.length; n += BLOCO) {
      const [fx, fy] = ponteiro((n + BLOCO) / TAXA)
      // From one exact place to the next in equal turns. What is this soft, nobody hears any more.
      const antes = x * x + y * y
      if (antes < 1e-16) break
      const sobra = Math.atan2(fy * x - fx * y, fx * x + fy * y)
      const angulo = sobra + 2 * Math.PI * Math.round(((w * BLOCO) / TAXA - sobra) / (2 * Math.PI))
      const giro = ((fx * fx + fy * fy) / antes) ** (0.5 / BLOCO)
      const [qx, qy] = [giro * Math.cos(angulo / BLOCO), giro * Math.sin(angulo / BLOCO)]
      for (let j = n; j < n + BLOCO; j++) {
        onda[j] += x
        const novo = x * qx - y * qy
        y = x * qy + y * qx
        x = novo
      }
      ;[x, y] = [fx, fy]
    }
  }
  for (let n = primeiro * BLOCO; n < onda.length; n++) {
    const peso = entrada(n / TAXA)
    if (peso === 1) break
    onda[n] *= peso
  }
  return onda
}
