import type { Milissegundos, Segundos } from '../foundation/unidades'
import type { Amostra } from '../platform/sampler/Amostra'
import type { CarregarPorcaoParams } from '../platform/sampler/CarregarPorcaoParams'
import { carregarAmostra } from '../platform/sampler/carregarAmostra'
import type { LeitorArquivo } from '../platform/sampler/SoundPlayerVK'
import { TimeStretchingParams } from '../platform/sampler/TimeStretchingParams'
import type { LoopRitmo } from './LoopRitmo'
import { RepositorioDescritorEstilosAudio } from './RepositorioDescritorEstilosAudio'

/** What stands before the sound in a loop's file. */
const PREFIXO = 23
const FADE_PADRAO: Segundos = 0.1

export interface SonsDoLoop {
  /** Repeats without end. Played from its very beginning it fades in first; a plain start skips that round. */
  readonly main: Amostra
  readonly virada: Amostra | null
}

/** The file that was read last: another tempo needs the same one again. */
let lido: { readonly path: string; readonly dados: Promise<ArrayBuffer | null> } | null = null

function lerArquivoLoop(loop: LoopRitmo, ler: LeitorArquivo): Promise<ArrayBuffer | null> {
  const path = loop.getFullFilePath()
  if (lido?.path !== path) {
    const novo = { path, dados: ler(path, loop.isAssets, new AbortController().signal) }
    lido = novo
    const esquecer = () => {
      if (lido === novo) lido = null
    }
    novo.dados.then(dados => {
      if (!dados) esquecer()
    }, esquecer)
  }
  return lido.dados
}

/** Brings a loop to a tempo: its main part, and its fill if it has one. */
export async function prepararLoop(loop: LoopRitmo, bpm: number, taxa: number, ler: LeitorArquivo): Promise<SonsDoLoop> {
  const arquivo = await lerArquivoLoop(loop, ler)
  if (!arquivo) throw new Error(`There is no file of the loop ${loop.id}`)
  const ctx = new OfflineAudioContext(1, 1, taxa)
  const tempo = new TimeStretchingParams(bpm / loop.bpm, 31, 14, 10, loop.numSubdivTruncate, true)
  const carregar = (porcao: CarregarPorcaoParams | null) =>
    carregarAmostra(ctx, arquivo, { offsetFile: PREFIXO, porcao, tempo, regioes: null, soundKey: 0 })
  const estilo = RepositorioDescritorEstilosAudio.getEstiloDescriptor(loop.id)
  if (!estilo) return { main: fecharVolta(await carregar(null), null), virada: null }
  const [main, virada] = await Promise.all([carregar(estilo.main.porcao), carregar(estilo.fill.porcao)])
  const { numBeatsFadeInMainDuranteShadow: batidas, msFadeInIniciarFill } = estilo.fill
  return {
    main: fecharVolta(main, batidas === null ? FADE_PADRAO : (batidas * 60) / bpm),
    virada: { ...comEntrada(virada, msFadeInIniciarFill), loop: null },
  }
}

/**
 * Cuts the sound to a whole number of frames, so that it repeats as it is and nothing has to be read between them.
 * @param fade the round that plays first comes in over so long; null: there is no such round
 */
function fecharVolta({ buffer, loop }: Amostra, fade: Segundos | null): Amostra {
  const { sampleRate, numberOfChannels } = buffer
  const quadros = Math.round((loop?.fim ?? buffer.duration) * sampleRate)
  const voltas = fade === null ? 1 : 2
  const pronto = new AudioBuffer({ numberOfChannels, length: voltas * quadros, sampleRate })
  for (let canal = 0; canal < numberOfChannels; canal++) {
    const dados = buffer.getChannelData(canal).subarray(0, quadros)
    for (let volta = 0; volta < voltas; volta++) pronto.copyToChannel(dados, canal, volta * quadros)
    if (fade !== null) surgir(pronto.getChannelData(canal), fade * sampleRate)
  }
  return { buffer: pronto, loop: { inicio: ((voltas - 1) * quadros) / sampleRate, fim: (voltas * quadros) / sampleRate }, ganho: 1 }
}

function comEntrada(amostra: Amostra, ms: Milissegundos): Amostra {
  const { buffer } = amostra
  for (let canal = 0; canal < buffer.numberOfChannels; canal++) surgir(buffer.getChannelData(canal), (ms / 1000) * buffer.sampleRate)
  return amostra
}

function surgir(dados: Float32Array, quadros: number): void {
  for (let i = 0; i < Math.min(quadros, dados.length); i++) dados[i] = ((dados[i] ?? 0) * i) / quadros
}
