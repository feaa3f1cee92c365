// Ogg Vorbis in and out, and the sample container that the instrument reads.
import { StbVorbis } from 'stb-vorbis'
import { createOggEncoder } from 'wasm-media-encoders'
import { TAXA } from './onda.mjs'

/** The instrument skips this many bytes before the sound. */
export const PREFIXO = Buffer.from('amostra do instrumento\n')

const codificador = await createOggEncoder()
await StbVorbis.ready

export const decodificar = dados => StbVorbis.decode(dados)

export function codificar(canais, { qualidade = 6, taxa = TAXA } = {}) {
  codificador.configure({ sampleRate: taxa, channels: canais.length, vbrQuality: qualidade })
  return Buffer.concat([Buffer.from(codificador.encode(canais)), Buffer.from(codificador.finalize())])
}

export const embrulhar = ogg => Buffer.concat([PREFIXO, ogg])
export const desembrulhar = xaud => xaud.subarray(PREFIXO.length)
