// Electric organs, partial by partial: footages above a sub-octave, and a cabinet whose rotor turns, or a vibrato that runs, a whole
// number of times within the loop. So a held key repeats without a seam.
import { acaso, TAXA } from './onda.mjs'
import { frequenciaMidi } from './teclas.mjs'

/** Drawbars as they lie in a row, in multiples of the sub-octave. */
const TUBOS = [1, 3, 2, 4, 6, 8, 10, 12, 16]

/** The encoder works in blocks. A loop of whole ones carries the same faint traces on both sides of its seam. */
const BLOCO = 1024

/** The loop near `segundos` into which the sub-octave fits best, with as many turns of it as make the pitch true. */
function ciclo(sub, segundos) {
  const meio = Math.round((segundos * TAXA) / BLOCO)
  const opcoes = Array.from({ length: 25 }, (_, i) => {
    const amostras = (meio + i - 12) * BLOCO
    const turnos = Math.round((sub * amostras) / TAXA)
    return { amostras, turnos, erro: Math.abs((turnos * TAXA) / amostras / sub - 1) }
  })
  return opcoes.reduce((a, b) => (b.erro < a.erro ? b : a))
}

/** Tone wheels give sines; transistors divide squares, which a filter rounds off. */
function parciais({ tubos, quadrada = false, corte = 6000 }, sub) {
  const niveis = new Map()
  for (const [i, tubo] of [...tubos].entries()) {
    if (tubo === '0') continue
    // Each step of a drawbar is three decibels.
    const nivel = 10 ** ((Number(tubo) - 8) * 0.15)
    for (let k = 1; k === 1 || (quadrada && k < 40); k += 2) {
      const multiplo = TUBOS[i] * k
      const f = multiplo * sub
      if (f > 14000) break
      niveis.set(multiplo, (niveis.get(multiplo) ?? 0) + nivel / k / Math.sqrt(1 + (f / corte) ** 4))
    }
  }
  return [...niveis].filter(([, nivel]) => nivel > 5e-4)
}

/**
 * `giro`: turns a second; `cents`: how far they bend the pitch; `sopro`: how much they swell the highs.
 * `golpe`: level of the short octave that the first touch adds.
 */
export function tocarOrgao({ midi, som }) {
  const { segundos = 1.3, giro = 0.8, cents = 3, sopro = 0.2, golpe = 0 } = som
  const f0 = frequenciaMidi(midi)
  const { amostras, turnos } = ciclo(f0 / 2, segundos)
  const inicio = 36 * BLOCO
  const fim = inicio + amostras
  const onda = new Float32Array(fim + 8 * BLOCO)
  const giros = Math.max(1, Math.round((giro * amostras) / TAXA))
  const angulo = (2 * Math.PI * giros) / amostras

  for (const [multiplo, nivel] of parciais(som, f0 / 2)) {
    const f = (turnos * multiplo * TAXA) / amostras
    const passo = (2 * Math.PI * turnos * multiplo) / amostras
    const desvio = (f * (2 ** (cents / 1200) - 1) * amostras) / TAXA / giros
    // The horn throws the highs about, the drum hardly moves the lows.
    const vento = sopro * Math.min(1, f / 1200)
    const fase = 2 * Math.PI * acaso(multiplo, 5)
    // No two contacts of a key close at the same moment: that is its click.
    const contato = Math.round(acaso(multiplo, 2) * 0.003 * TAXA)
    for (let i = contato; i < onda.length; i++) {
      const a = angulo * i
      const subida = Math.min(1, (i - contato) / 40)
      onda[i] += subida * nivel * (1 + vento * Math.cos(a)) * Math.sin(passo * i + fase + desvio * Math.sin(a))
    }
  }
  // Gone some blocks before the loop begins, or the encoder would treat its two ends unlike.
  const fimGolpe = golpe > 0 ? inicio - 6 * BLOCO : 0
  for (let i = 0; i < fimGolpe; i++) {
    const t = i / TAXA
    const resto = Math.min(1, 4 * (1 - i / fimGolpe))
    onda[i] += golpe * resto * Math.min(1, t / 0.001) * Math.exp(-t / 0.14) * Math.sin(4 * Math.PI * f0 * t)
  }
  return { onda, loop: [inicio / TAXA, fim / TAXA] }
}
