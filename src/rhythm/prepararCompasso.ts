/*
 * Turns metronome settings into one sample that repeats without gaps. The clicks are read and
 * decoded once per file and sample rate, then measured and mixed into a buffer of two rounds, of
 * which only the second is looped. The silent sound reads no files.
 */
import type { Amostra } from '../platform/sampler/Amostra'
import type { LeitorArquivo } from '../platform/sampler/SoundPlayerVK'
import { medirVolta, mixarVolta, type ParamsMetronomo, type TipoTempo } from './compassoMetronomo'
import { EfeitoSonoroMetronomo } from './EfeitoSonoroMetronomo'

/** What stands before the sound in an asset's container. */
const PREFIXO = 23
const TIPOS: readonly TipoTempo[] = [0, 1, 2]

/** The decoded clicks of the sounds that were used, so that a change of tempo waits for nothing. */
const decodificados = new Map<string, Promise<Float32Array>>()

function carregarClique(arquivo: string, taxa: number, ler: LeitorArquivo): Promise<Float32Array> {
  // The reader is not part of the key: the first one to ask supplies the sound for all later ones.
  const chave = `${arquivo}|${taxa}`
  let clique = decodificados.get(chave)
  if (!clique) {
    clique = decodificar(arquivo, taxa, ler)
    decodificados.set(chave, clique)
    // A failed read is forgotten, so the next request tries again; the caller still receives the
    // error.
    clique.catch(() => decodificados.delete(chave))
  }
  return clique
}

async function decodificar(arquivo: string, taxa: number, ler: LeitorArquivo): Promise<Float32Array> {
  const dados = await ler(arquivo, true, new AbortController().signal)
  if (!dados) throw new Error(`There is no ${arquivo}`)
  // Decoding resamples to the context's rate, so click frames and bar frames agree.
  const buffer = await new OfflineAudioContext(1, 1, taxa).decodeAudioData(dados.slice(PREFIXO))
  return buffer.getChannelData(0)
}

/** Renders the bar that the sampler repeats. */
export async function prepararCompasso(params: ParamsMetronomo, taxa: number, ler: LeitorArquivo): Promise<Amostra> {
  const efeito = new EfeitoSonoroMetronomo(params.tipoEfeito)
  const cliques =
    params.tipoEfeito === 'Silencioso' ? [] : await Promise.all(TIPOS.map(t => carregarClique(efeito.getFileName(t), taxa, ler)))
  // The leading 0 keeps the maximum finite when there are no clicks.
  const volta = medirVolta(params, taxa, Math.max(0, ...cliques.map(c => c.length)) / taxa)
  const buffer = new AudioBuffer({ length: volta.quadros * 2, numberOfChannels: 1, sampleRate: taxa })
  buffer.copyToChannel(mixarVolta(params, cliques, volta), 0)
  return { buffer, loop: { inicio: volta.quadros / taxa, fim: buffer.duration }, ganho: 1 }
}
