import { calcVolComPan } from '../foundation/medidas'
import type { Segundos, SoundKey } from '../foundation/unidades'
import type { SoundPlayerVK, StreamId } from '../platform/sampler/SoundPlayerVK'
import type { ArquivoSom } from './ArquivoSom'
import type { Evento } from './eventos'
import type { AcompanhamentoGravado } from './ReprodutorSonsListenerBase'

const BANCO = 'cliques_gravados'
/** What stands before the sound in an asset's container. */
const PREFIXO = 23

/**
 * The metronome of a recording. Every click was written down with its own time, and so each plays by itself:
 * it follows every change of speed and every pause, and stays with the notes to the end.
 */
export class CliquesGravados implements AcompanhamentoGravado {
  private readonly chaves = new Map<string, SoundKey>()
  private readonly streams = new Set<StreamId>()
  private volume = 1

  constructor(
    private readonly soundPlayer: SoundPlayerVK,
    /** The file of a click; null for a silent one. */
    private readonly getArquivo: (te: string, tipoTempo: number) => string | null,
    private readonly getPan: () => number,
  ) {}

  /** Loads the clicks that a recording needs. Without them its notes play all the same. */
  async preparar(arquivo: ArquivoSom): Promise<void> {
    const cargas: Promise<unknown>[] = []
    for (const evento of arquivo.getTodosEventosOrdenados({ filtrarTrackIdsAudio: true })) {
      if (evento.tipo !== 'MetronomoTick') continue
      const path = this.getArquivo(evento.te, evento.tipoTempo)
      const chave = chaveDe(evento.te, evento.tipoTempo)
      if (path === null || this.chaves.has(chave)) continue
      const soundKey = this.chaves.size + 1
      this.chaves.set(chave, soundKey)
      cargas.push(
        this.soundPlayer.load(soundKey, BANCO, path, true, false, { offsetFile: PREFIXO }).catch(erro => {
          this.chaves.delete(chave)
          console.warn('A click of the recording could not be loaded', erro)
        }),
      )
    }
    await Promise.all(cargas)
  }

  onEvento(evento: Evento, quando: Segundos): void {
    if (evento.tipo === 'MetronomoOn') this.volume = evento.volume
    if (evento.tipo !== 'MetronomoTick') return
    const soundKey = this.chaves.get(chaveDe(evento.te, evento.tipoTempo))
    if (soundKey === undefined) return
    const { a: esquerda, b: direita } = calcVolComPan(this.getPan(), this.volume)
    const stream = this.soundPlayer.play(BANCO, soundKey, esquerda, direita, this.volume, { quando })
    if (stream <= 0) return
    this.streams.add(stream)
    // Clicks are short: only the latest can still have to be stopped.
    if (this.streams.size > 16) this.streams.delete(this.streams.values().next().value ?? 0)
  }

  onReproducaoIniciada(): void {}
  onReproducaoResumida(): void {}
  onReproducaoPausada(): void {
    this.calar()
  }
  onReproducaoParada(): void {
    this.calar()
  }

  private calar(): void {
    for (const stream of this.streams) this.soundPlayer.stop(stream)
    this.streams.clear()
  }
}

const chaveDe = (te: string, tipoTempo: number) => `${te}_${tipoTempo}`
