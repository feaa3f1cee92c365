import type { Microssegundos } from './unidades'

const TAXA = 44_100

/** A WAV file of silence, one channel of 16 bits: the sample of a click that nobody should hear. */
export function gerarWaveSilencio(duracao: Microssegundos): Uint8Array<ArrayBuffer> {
  const bytes = Math.max(1, Math.round((duracao / 1_000_000) * TAXA)) * 2
  const wav = new Uint8Array(44 + bytes)
  const dados = new DataView(wav.buffer)
  const escrever = (em: number, texto: string) => {
    for (let i = 0; i < texto.length; i++) wav[em + i] = texto.charCodeAt(i)
  }
  escrever(0, 'RIFF')
  dados.setUint32(4, 36 + bytes, true)
  escrever(8, 'WAVEfmt ')
  dados.setUint32(16, 16, true)
  dados.setUint16(20, 1, true)
  dados.setUint16(22, 1, true)
  dados.setUint32(24, TAXA, true)
  dados.setUint32(28, TAXA * 2, true)
  dados.setUint16(32, 2, true)
  dados.setUint16(34, 16, true)
  escrever(36, 'data')
  dados.setUint32(40, bytes, true)
  return wav
}
