import type { Segundos } from '../../foundation/unidades'

/**
 * Length of a sound file as its header gives it, or null for a kind that doesn't say it exactly.
 * Decoding brings a file to the device's own sample rate and rounds its length; a loop would drift away from the beat by that much each time round.
 */
export function duracaoExata(arquivo: ArrayBuffer): Segundos | null {
  const v = new DataView(arquivo)
  if (v.byteLength < 44) return null
  const marca = texto(v, 0)
  if (marca === 'RIFF' && texto(v, 8) === 'WAVE') return duracaoWav(v)
  if (marca === 'fLaC') return duracaoFlac(v)
  if (marca === 'OggS') return duracaoOgg(v)
  return null
}

function texto(v: DataView, em: number): string {
  return String.fromCharCode(v.getUint8(em), v.getUint8(em + 1), v.getUint8(em + 2), v.getUint8(em + 3))
}

function duracaoWav(v: DataView): Segundos | null {
  let bytesPorSegundo = 0
  for (let em = 12; em + 8 <= v.byteLength; ) {
    const nome = texto(v, em)
    const tamanho = v.getUint32(em + 4, true)
    if (nome === 'fmt ' && em + 20 <= v.byteLength) bytesPorSegundo = v.getUint32(em + 16, true)
    if (nome === 'data') return bytesPorSegundo ? Math.min(tamanho, v.byteLength - em - 8) / bytesPorSegundo : null
    em += 8 + tamanho + (tamanho % 2)
  }
  return null
}

/** Sample rate in 20 bits, then 8 of format, then the number of samples in 36. */
function duracaoFlac(v: DataView): Segundos | null {
  const taxa = v.getUint32(18) >>> 12
  const total = (v.getUint8(21) & 0x0f) * 2 ** 32 + v.getUint32(22)
  return taxa && total ? total / taxa : null
}

/** The last page's position counts the samples; the rate stands in the first packet. */
function duracaoOgg(v: DataView): Segundos | null {
  const pacote = 27 + v.getUint8(26)
  if (texto(v, pacote + 1) !== 'vorb') return null
  const taxa = v.getUint32(pacote + 12, true)
  for (let em = v.byteLength - 27; em >= 0; em--)
    if (v.getUint8(em) === 0x4f && texto(v, em) === 'OggS') {
      const total = v.getUint32(em + 6, true) + v.getUint32(em + 10, true) * 2 ** 32
      return taxa && total ? total / taxa : null
    }
  return null
}
