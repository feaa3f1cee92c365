// Small tools of the sounds that are computed.
import { TAXA } from './onda.mjs'

/** Noise that is the same in every build: numbers from −1 to 1. */
export function criarSorteio(semente) {
  let estado = [...String(semente)].reduce((a, letra) => Math.imul(a ^ letra.charCodeAt(0), 16777619), 2166136261) | 1
  return () => {
    estado ^= estado << 13
    estado ^= estado >>> 17
    estado ^= estado << 5
    return estado / 2 ** 31
  }
}

/** What of a wave lies between two frequencies; each edge falls by 24 dB an octave. */
export function faixa(onda, de, ate) {
  let saida = onda
  for (const [hz, isAltas] of [
    [de, true],
    [de, true],
    [ate, false],
    [ate, false],
  ]) {
    const g = Math.tan((Math.PI * Math.min(hz, TAXA * 0.49)) / TAXA)
    const k = 1.3
    const a = 1 / (1 + g * (g + k))
    let [s1, s2] = [0, 0]
    saida = saida.map(x => {
      const alta = (x - (g + k) * s1 - s2) * a
      const media = g * alta + s1
      const baixa = g * media + s2
      s1 = g * alta + media
      s2 = g * media + baixa
      return isAltas ? alta : baixa
    })
  }
  return saida
}

/** Adds a wave to another from a moment on, in seconds. What doesn't fit is left out. */
export function somar(destino, onda, em, nivel = 1) {
  const inicio = Math.round(em * TAXA)
  const fim = Math.min(onda.length, destino.length - inicio)
  for (let i = 0; i < fim; i++) destino[inicio + i] += nivel * onda[i]
}
