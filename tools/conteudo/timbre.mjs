// What a player's own instrument, amplifier or way of playing adds to a recorded tone.
import { acaso, filtrar, filtroFaseMinima, linear, pico, reamostrar, TAXA } from './onda.mjs'

const entre = (x, menor, maior) => Math.max(menor, Math.min(maior, x))

/** Frequency response in decibels: `brilho` tilts an octave by so much about 1 kHz, `corte` rounds off the highs, `corpo` lists peaks. */
function resposta({ brilho = 0, corte, corpo = [] }) {
  return f => {
    const oitavas = Math.log2(Math.max(f, 20) / 1000)
    let dB = entre(brilho * oitavas, -24, 12)
    if (corte) dB -= Math.min(60, 10 * Math.log10(1 + (f / corte) ** 4))
    for (const [centro, nivel, largura] of corpo) dB += nivel * Math.exp(-(((oitavas - Math.log2(centro / 1000)) / largura) ** 2))
    return dB
  }
}

/** More players: copies that are `cents` apart and enter a few milliseconds apart. Together they keep the pitch. */
function juntar(onda, cents, atraso) {
  const OUTRAS = 0.8
  const meio = (OUTRAS * cents.reduce((soma, c) => soma + c, 0)) / (1 + OUTRAS * cents.length)
  const afinada = c => reamostrar(onda, 2 ** ((c - meio) / 1200), onda.length)
  const saida = afinada(0)
  for (const [i, c] of cents.entries()) {
    const outra = afinada(c)
    const depois = Math.round(((i + 1) / cents.length) * atraso * TAXA)
    for (let j = depois; j < saida.length; j++) saida[j] += OUTRAS * outra[j - depois]
  }
  return saida
}

const SALA = Math.round(0.35 * TAXA)
let ecos

/** The walls of a small hall: what comes back from them is `nivel` decibels below the instrument. */
function soarNaSala(onda, nivel) {
  if (!ecos) {
    ecos = new Float32Array(SALA)
    let brando = 0
    for (let i = Math.round(0.012 * TAXA); i < SALA; i++) {
      brando += 0.35 * (2 * acaso(i, 7) - 1 - brando)
      ecos[i] = brando * Math.exp(-i / (0.13 * TAXA)) * (1 - i / SALA)
    }
    const energia = Math.sqrt(ecos.reduce((soma, x) => soma + x * x, 0))
    ecos = ecos.map(x => x / energia)
  }
  const volta = filtrar(onda, ecos)
  return onda.map((x, i) => x + linear(nivel) * volta[i])
}

/** A tube driven hard: computed at twice the rate, or its overtones would fold back. */
function saturar(onda, forca) {
  const escala = forca / pico(onda)
  return reamostrar(
    reamostrar(onda, 0.5).map(x => Math.tanh(x * escala + 0.15) - Math.tanh(0.15)),
    2,
    onda.length,
  )
}

/**
 * `coro`: cents of further voices, `atraso` seconds between the first and the last; `saturacao`: drive; `sala`: decibels
 * of the hall; `ataque`: seconds until the note
 * has swelled in; `queda`: seconds until it has fallen to 1/e; `tremolo`: [turns a second, share of the loudness].
 */
export function colorir(onda, { coro, atraso = 0.02, saturacao, sala, ataque, queda, tremolo, ...filtro }) {
  let saida = coro ? juntar(onda, coro, atraso) : Float32Array.from(onda)
  if (saturacao) saida = saturar(saida, saturacao)
  if (filtro.brilho || filtro.corte || filtro.corpo) saida = filtrar(saida, filtroFaseMinima(resposta(filtro)))
  if (sala !== undefined) saida = soarNaSala(saida, sala)
  for (let i = 0; i < saida.length; i++) {
    const t = i / TAXA
    let ganho = ataque && t < ataque ? Math.sin((Math.PI / 2) * (t / ataque)) ** 2 : 1
    if (queda) ganho *= Math.exp(-t / queda)
    if (tremolo) ganho *= 1 - tremolo[1] * (0.5 - 0.5 * Math.cos(2 * Math.PI * tremolo[0] * t))
    saida[i] *= ganho
  }
  return saida
}
