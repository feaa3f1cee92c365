import type { Milissegundos, Segundos } from '../../foundation/unidades'

/**
 * Plays a loop faster or slower at its own pitch and writes down the result.
 * The loop is rendered three times over and the middle pass is kept, so that its end runs into its beginning.
 * @param fator 2 makes it twice as fast
 * @param duracao exact length of the loop; the buffer may be a fraction of a sample longer
 * @param blocoMs length of the pieces that are laid anew: short ones keep a drum's edge
 */
export async function esticarTempo(
  buffer: AudioBuffer,
  fator: number,
  duracao: Segundos,
  blocoMs: Milissegundos,
): Promise<{ buffer: AudioBuffer; duracao: Segundos }> {
  const { default: SignalsmithStretch } = await import('signalsmith-stretch')
  const { sampleRate, numberOfChannels } = buffer
  const duracaoNova = duracao / fator
  // A little more than one pass, so that the exact end lies inside the buffer.
  const quadros = Math.ceil(duracaoNova * sampleRate) + 2
  const ctx = new OfflineAudioContext(numberOfChannels, Math.ceil(duracaoNova * sampleRate) + quadros, sampleRate)
  const no = await SignalsmithStretch(ctx, { numberOfInputs: 0, numberOfOutputs: 1, outputChannelCount: [numberOfChannels] })
  await no.configure({ blockMs: blocoMs, intervalMs: blocoMs / 5 })
  const voltas = Array.from({ length: numberOfChannels }, (_, canal) => repetir(buffer.getChannelData(canal), duracao * sampleRate, 3))
  await no.addBuffers(voltas)
  await no.schedule({ output: 0, active: true, input: 0, rate: fator })
  no.connect(ctx.destination)
  const longo = await ctx.startRendering()
  const pronto = new AudioBuffer({ numberOfChannels, length: quadros, sampleRate })
  const desde = Math.round(duracaoNova * sampleRate)
  for (let canal = 0; canal < numberOfChannels; canal++)
    pronto.copyToChannel(longo.getChannelData(canal).subarray(desde, desde + quadros), canal)
  return { buffer: pronto, duracao: duracaoNova }
}

/** Lays a sound behind itself at its exact length, which may end between two samples. */
function repetir(dados: Float32Array, periodo: number, vezes: number): Float32Array<ArrayBuffer> {
  const saida = new Float32Array(Math.ceil(periodo * vezes))
  for (let i = 0; i < saida.length; i++) saida[i] = dados[Math.min(dados.length - 1, Math.round(i % periodo))] ?? 0
  return saida
}
