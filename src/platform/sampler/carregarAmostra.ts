/*
 * Decodes a file and settles where it loops and how loud it plays. With `regioes` the loop and
 * gain come from the bank's data and the work ends there; otherwise the sound may be cut to some
 * beats, then stretched, and loops as a whole. An exact length in seconds travels beside the
 * buffer through these steps, because the buffer may be slightly longer than the music in it.
 */
import type { SoundKey } from '../../foundation/unidades'
import type { Amostra, RegiaoLoop } from './Amostra'
import type { CarregarPorcaoParams } from './CarregarPorcaoParams'
import { duracaoExata } from './duracaoExata'
import type { MetadadosBanco } from './metadadosBanco'
import type { TimeStretchingParams } from './TimeStretchingParams'

export interface OpcoesAmostra {
  /** Bytes before the audio begins. */
  readonly offsetFile: number
  /**
   * Null keeps the whole file. Like `tempo`, it has no effect when `regioes` is given.
   */
  readonly porcao: CarregarPorcaoParams | null
  readonly tempo: TimeStretchingParams | null
  /** Where held notes repeat; null: a looped play repeats the whole sound. */
  readonly regioes: MetadadosBanco | null
  readonly soundKey: SoundKey
}

/** Turns a file into a sound that can start at once. */
export async function carregarAmostra(ctx: BaseAudioContext, arquivo: ArrayBuffer, opcoes: OpcoesAmostra): Promise<Amostra> {
  const { offsetFile, porcao, tempo, regioes, soundKey } = opcoes
  const audio = offsetFile > 0 ? arquivo.slice(offsetFile) : arquivo
  // Must be read before decoding, which detaches the buffer.
  const exata = duracaoExata(audio)
  let buffer = await ctx.decodeAudioData(audio)
  if (buffer.length === 0) throw new Error('The file holds no sound')
  if (regioes) {
    const meta = regioes.get(soundKey)
    return { buffer, loop: dentro(meta?.loop ?? null, buffer), ganho: meta?.ganho ?? 1 }
  }
  // The header's length is believed only within 10 ms of the decoded one: 2.000 against 2.004
  // keeps 2.000, against 2.050 takes 2.050.
  let duracao = exata === null || Math.abs(exata - buffer.duration) > 0.01 ? buffer.duration : exata
  // Cutting comes first, so beats are counted at the original tempo and only the kept part is
  // stretched.
  if (porcao) ({ buffer, duracao } = cortar(buffer, duracao, porcao))
  if (tempo && Math.abs(tempo.tempoFactor - 1) > 1e-6) {
    const { esticarTempo } = await import('./esticarTempo')
    ;({ buffer, duracao } = await esticarTempo(buffer, tempo.tempoFactor, duracao, tempo.sequenceMs + tempo.overlapMs))
  }
  return { buffer, loop: { inicio: 0, fim: duracao }, ganho: 1 }
}

function dentro(loop: RegiaoLoop | null, buffer: AudioBuffer): RegiaoLoop | null {
  // A loop that ends more than 1 ms past the decoded sound is dropped, and the note then plays
  // through once.
  return loop && loop.fim <= buffer.duration + 0.001 ? loop : null
}

function cortar(buffer: AudioBuffer, duracao: number, porcao: CarregarPorcaoParams): { buffer: AudioBuffer; duracao: number } {
  const { numDivisoes, numBeatsPorDivisao, numBeatInicial, numBeatsLer } = porcao
  const { sampleRate, numberOfChannels } = buffer
  // Beats count from 1. In 8 s of 4 divisions with 4 beats each, a beat lasts 0.5 s; four beats
  // from beat 5 start at 2 s and last 2 s.
  const batida = duracao / (numDivisoes * numBeatsPorDivisao)
  const inicio = Math.round((numBeatInicial - 1) * batida * sampleRate)
  const duracaoNova = numBeatsLer * batida
  // One frame extra keeps the exact end inside the buffer, unless the file itself ends there.
  const length = Math.min(Math.ceil(duracaoNova * sampleRate) + 1, buffer.length - inicio)
  // Written as a negation so that NaN, as from zero divisions, is refused too.
  if (!(batida > 0 && inicio >= 0 && length > 0)) throw new RangeError(`No such part in this file: ${porcao}`)
  const parte = new AudioBuffer({ numberOfChannels, length, sampleRate })
  for (let canal = 0; canal < numberOfChannels; canal++)
    parte.copyToChannel(buffer.getChannelData(canal).subarray(inicio, inicio + length), canal)
  return { buffer: parte, duracao: Math.min(duracaoNova, length / sampleRate) }
}
