// Lossless files for sounds that repeat: they begin and end exactly where they should.
import { createRequire } from 'node:module'
import { TAXA } from './onda.mjs'

const Flac = createRequire(import.meta.url)('libflacjs')()
const pronto = Flac.isReady() ? Promise.resolve() : new Promise(ok => Flac.on('ready', ok))

/**
 * @param canais waves of one length, one a channel
 * @param fineza bits that are told apart: a drum loop at 15 sounds as at 16, and the file is an eighth smaller
 */
export async function codificarFlac(canais, { taxa = TAXA, bits = 16, fineza = bits } = {}) {
  await pronto
  const n = canais[0].length
  const encoder = Flac.create_libflac_encoder(taxa, canais.length, bits, 8, n, false, 0)
  const partes = []
  if (!encoder || Flac.init_encoder_stream(encoder, dados => partes.push(Buffer.from(dados))) !== 0)
    throw new Error('The FLAC encoder did not start')
  const passo = 2 ** (bits - fineza)
  const maximo = 2 ** (fineza - 1) - 1
  const inteiros = canais.map(canal => Int32Array.from(canal, x => passo * Math.round(Math.max(-1, Math.min(1, x)) * maximo)))
  const feito = Flac.FLAC__stream_encoder_process(encoder, inteiros, n) && Flac.FLAC__stream_encoder_finish(encoder)
  Flac.FLAC__stream_encoder_delete(encoder)
  if (!feito) throw new Error('The sound could not be written as FLAC')
  return Buffer.concat(partes)
}
