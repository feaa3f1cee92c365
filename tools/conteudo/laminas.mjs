// Struck bars, tines and bells: each mode of the metal or wood rings and dies away by itself.
import { acaso, TAXA } from './onda.mjs'
import { frequenciaMidi } from './teclas.mjs'

/**
 * `modos`: [ratio to the key's pitch, level, seconds until it has fallen to 1/e at middle C]. High keys ring shorter.
 * `toque`: level of the mallet's knock; `pares`: cents between two bars that share a key and beat against each other.
 */
export function tocarLaminas({ midi, duracao, som: { modos, toque = 0.05, pares = 0, golpe = 0.0008 } }) {
  const f0 = frequenciaMidi(midi)
  const onda = new Float32Array(Math.round((duracao + 0.01) * TAXA))
  const encurta = (261.63 / f0) ** 0.45
  for (const [razao, nivel, queda] of modos)
    for (const cents of pares ? [-pares / 2, pares / 2] : [0]) {
      const f = f0 * razao * 2 ** (cents / 1200)
      if (f > 15000) continue
      const brando = 1 / Math.sqrt(1 + (f / 6000) ** 2)
      const tempo = queda * encurta * TAXA
      const passo = (2 * Math.PI * f) / TAXA
      for (let i = 0; i < onda.length; i++)
        onda[i] += nivel * brando * Math.exp(-i / tempo) * Math.min(1, i / (golpe * TAXA)) * Math.sin(passo * i)
    }
  let ruido = 0
  for (let i = 0; i < 0.02 * TAXA; i++) {
    ruido += 0.25 * (2 * acaso(i, midi) - 1 - ruido)
    onda[i] += toque * ruido * Math.exp(-i / (0.003 * TAXA)) * Math.min(1, i / 20)
  }
  return { onda, loop: null }
}
