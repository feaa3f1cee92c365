/*
 * Builds 16-bit WAV files in memory, serves them through a reader function and measures rendered
 * samples. A test lays a generated tone into a file, lets a player read and render it, then asks
 * for level, peak or pitch of the result. Measures take their window in seconds and turn it into
 * sample positions with the sample rate, 48,000 unless told otherwise.
 */
import type { LeitorArquivo } from './SoundPlayerVK'

/** What the tests of sound share: files made on the spot, and measures of what came out. */

/** A 16-bit WAV file, behind a prefix of `offset` bytes. */
export function wav(canais: readonly Float32Array[], sampleRate = 48_000, offset = 0): ArrayBuffer {
  const num = canais.length
  const quadros = canais[0]?.length ?? 0
  // Header positions count from `offset`, because the view starts there; the prefix itself stays
  // zero. Two channels of 100 frames take 400 data bytes, so the RIFF size field reads 436.
  const arquivo = new ArrayBuffer(offset + 44 + quadros * num * 2)
  const v = new DataView(arquivo, offset)
  const texto = (em: number, t: string) => [...t].forEach((c, i) => void v.setUint8(em + i, c.charCodeAt(0)))
  texto(0, 'RIFF')
  v.setUint32(4, 36 + quadros * num * 2, true)
  texto(8, 'WAVEfmt ')
  v.setUint32(16, 16, true)
  v.setUint16(20, 1, true)
  v.setUint16(22, num, true)
  v.setUint32(24, sampleRate, true)
  v.setUint32(28, sampleRate * num * 2, true)
  v.setUint16(32, num * 2, true)
  v.setUint16(34, 16, true)
  texto(36, 'data')
  v.setUint32(40, quadros * num * 2, true)
  // Frames are interleaved, and a channel shorter than the first is filled up with silence.
  // Samples must stay within ±1, or the 16-bit value wraps round.
  for (let i = 0; i < quadros; i++)
    canais.forEach((dados, c) => void v.setInt16(44 + (i * num + c) * 2, Math.round((dados[i] ?? 0) * 32767), true))
  return arquivo
}

export function seno(frequencia: number, segundos: number, nivel = 0.5, sampleRate = 48_000): Float32Array {
  return Float32Array.from(
    { length: Math.round(segundos * sampleRate) },
    (_, i) => nivel * Math.sin((2 * Math.PI * frequencia * i) / sampleRate),
  )
}

/** Serves files from memory; a name that isn't there is a missing file. */
export function leitorDe(arquivos: Record<string, ArrayBuffer | (() => ArrayBuffer)>): LeitorArquivo {
  return async path => {
    const arquivo = arquivos[path]
    // A copy goes out, since decoding detaches the buffer it is given and a second read would find
    // it empty.
    return arquivo === undefined ? null : typeof arquivo === 'function' ? arquivo() : arquivo.slice(0)
  }
}

/**
 * An empty window gives 0, not NaN, because the divisor is at least 1.
 */
export function rms(dados: Float32Array, de: number, ate: number, sampleRate = 48_000): number {
  const parte = dados.subarray(Math.round(de * sampleRate), Math.round(ate * sampleRate))
  return Math.sqrt(parte.reduce((soma, x) => soma + x * x, 0) / Math.max(1, parte.length))
}

export function pico(dados: Float32Array): number {
  return dados.reduce((maior, x) => Math.max(maior, Math.abs(x)), 0)
}

/** Strength of one frequency. */
export function forca(dados: Float32Array, frequencia: number, de: number, ate: number, sampleRate = 48_000): number {
  const inicio = Math.round(de * sampleRate)
  const num = Math.round((ate - de) * sampleRate)
  let re = 0
  let im = 0
  for (let i = 0; i < num; i++) {
    const janela = 0.5 - 0.5 * Math.cos((2 * Math.PI * i) / num)
    const fase = (2 * Math.PI * frequencia * i) / sampleRate
    re += (dados[inicio + i] ?? 0) * janela * Math.cos(fase)
    im += (dados[inicio + i] ?? 0) * janela * Math.sin(fase)
  }
  // The Hann window averages one half and the product with a matching sine another half, so the
  // factor 4 gives back the tone's amplitude: a sine of 0.5 measures about 0.5.
  return (4 * Math.hypot(re, im)) / num
}

/** Frequency of a tone near `perto`, by where its strength peaks. */
export function afinacao(dados: Float32Array, perto: number, de: number, ate: number, sampleRate = 48_000): number {
  let melhor = perto
  // Steps in cents, five to each side: the first round covers ±100 around `perto`, the last
  // settles to 0.2. Each round is centred on the winner of the one before.
  for (const passo of [20, 4, 0.8, 0.2]) {
    const centro = melhor
    let maior = -1
    for (let k = -5; k <= 5; k++) {
      const f = centro * 2 ** ((k * passo) / 1200)
      const nivel = forca(dados, f, de, ate, sampleRate)
      if (nivel > maior) {
        maior = nivel
        melhor = f
      }
    }
  }
  return melhor
}

/**
 * Positive when `a` is the higher: 880 against 440 gives 1200.
 */
export const cents = (a: number, b: number): number => 1200 * Math.log2(a / b)
