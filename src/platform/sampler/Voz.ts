import type { Milissegundos, Segundos } from '../../foundation/unidades'
import type { Amostra } from './Amostra'
import type { NiveisProntos } from './NiveisProntos'
import { type Panoramica, PanoramicaEstereo, PanoramicaMono } from './Panoramica'

/** No cut is shorter than this; a sudden one clicks. */
const CORTE_MINIMO: Segundos = 0.005
/** A volume change glides, so that a fader doesn't crackle. */
const DESLIZE: Segundos = 0.012

/** Shape of a release: share of its time, share of the level. It falls fast and ends softly, as a damped string does. */
const SOLTURA: readonly (readonly [number, number])[] = [
  [0, 1],
  [0.4, 0.4],
  [0.75, 0.1],
  [1, 0],
]

export interface PedidoVoz {
  readonly esquerda: number
  readonly direita: number
  /** 1: the sound's own pitch. */
  readonly rate: number
  readonly loop: boolean
  /** Where in the sound to begin. */
  readonly posicao: Segundos
  /** Time on the context's clock; 0: at once. */
  readonly quando: Segundos
}

/**
 * One sounding stream: a source and its level, and a panner only when it stands off the middle.
 * Levels are also computed here, because a browser can't be asked exactly where a running ramp is.
 */
export class Voz {
  /** When it began to sound. */
  inicio: Segundos
  /** When it will have ended; infinite while it repeats or is paused. */
  fim: Segundos
  isSoltando = false
  isPausada = false
  readonly emLoop: boolean

  private fonte: AudioBufferSourceNode
  private readonly ganho: GainNode
  private panoramica: Panoramica | null = null
  private readonly rate: number
  /** Where in the sound it stood at `inicio`. */
  private posicao: Segundos

  // The running ramp: a straight line, or a release.
  private nivel0: number
  private nivel1: number
  private rampa0: Segundos
  private rampa1: Segundos

  constructor(
    private readonly ctx: BaseAudioContext,
    private readonly niveis: NiveisProntos,
    private readonly amostra: Amostra,
    { esquerda, direita, rate, loop, posicao, quando }: PedidoVoz,
  ) {
    const inicio = Math.max(quando, ctx.currentTime)
    this.inicio = this.rampa0 = this.rampa1 = inicio
    this.posicao = posicao
    this.rate = rate
    this.emLoop = loop && amostra.loop !== null
    this.ganho = niveis.pegar()
    let nivel = esquerda
    if (esquerda !== direita) {
      this.inserirPanoramica(esquerda, direita, false)
      nivel = this.panoramica?.nivelPara(esquerda, direita) ?? 0
    }
    nivel *= amostra.ganho
    this.ganho.gain.value = nivel
    this.nivel0 = this.nivel1 = nivel
    this.fim = this.calcularFim()
    this.fonte = this.criarFonte(quando, posicao)
  }

  /** Glides to another level of each side. */
  setNiveis(esquerda: number, direita: number, duracao: Segundos = DESLIZE): void {
    if (this.isSoltando) return
    const agora = this.ctx.currentTime
    if (esquerda !== direita && !this.panoramica) this.inserirPanoramica(1, 1, true)
    this.panoramica?.mover(esquerda, direita, agora, duracao)
    const nivel = (this.panoramica?.nivelPara(esquerda, direita) ?? esquerda) * this.amostra.ganho
    const atual = this.fixarNivel(agora)
    this.ganho.gain.linearRampToValueAtTime(nivel, agora + duracao)
    this.nivel0 = atual
    this.nivel1 = nivel
    this.rampa0 = agora
    this.rampa1 = agora + duracao
  }

  /**
   * Lets the sound die away over `ms`. A release that already runs can only be shortened.
   * @param limiar a level under which nothing is worth fading
   * @param minimo what a short tap sounds at least before it fades
   */
  soltar(ms: Milissegundos, limiar: number, minimo: Segundos, quando: Segundos): void {
    const agora = Math.max(quando, this.ctx.currentTime)
    if (this.isPausada) {
      this.fim = agora
      return
    }
    // Called off before its time: it is never heard.
    if (agora < this.inicio) {
      this.fonte.stop()
      this.fim = agora
      this.isSoltando = true
      return
    }
    const desde = Math.max(agora, this.inicio + minimo)
    const duracao = this.nivelEm(desde) <= limiar ? CORTE_MINIMO : Math.max(ms / 1000, CORTE_MINIMO)
    const ate = desde + duracao
    if (this.isSoltando && ate >= this.fim) return
    const atual = this.fixarNivel(desde)
    for (let i = 1; i < SOLTURA.length; i++) {
      const [tempo, nivel] = SOLTURA[i] as readonly [number, number]
      this.ganho.gain.linearRampToValueAtTime(atual * nivel, desde + duracao * tempo)
    }
    this.nivel0 = atual
    this.nivel1 = 0
    this.rampa0 = desde
    this.rampa1 = ate
    this.isSoltando = true
    if (ate < this.fim) {
      this.fim = ate
      this.fonte.stop(ate)
    }
  }

  pausar(quando: Segundos): void {
    if (this.isPausada || this.isSoltando) return
    const agora = Math.max(quando, this.ctx.currentTime)
    this.posicao = this.posicaoEm(agora)
    this.isPausada = true
    this.fim = Number.POSITIVE_INFINITY
    this.encerrarFonte(agora)
  }

  retomar(quando: Segundos): void {
    if (!this.isPausada) return
    this.isPausada = false
    this.recomecar(quando)
  }

  /** Goes on from another place of the sound, given as a share of its length. */
  saltarPara(porcentagem: number): void {
    this.posicao = porcentagem * this.amostra.buffer.duration
    if (this.isPausada || this.isSoltando) return
    this.encerrarFonte(this.ctx.currentTime)
    this.recomecar(0)
  }

  desligar(): void {
    this.fonte.disconnect()
    if (this.panoramica) {
      this.ganho.disconnect()
      this.panoramica.desligar()
    } else this.niveis.devolver(this.ganho)
  }

  private recomecar(quando: Segundos): void {
    this.inicio = Math.max(quando, this.ctx.currentTime)
    this.fim = this.calcularFim()
    this.fonte = this.criarFonte(quando, this.posicao)
  }

  /** The old source leaves through a level of its own, so that its end doesn't click. */
  private encerrarFonte(agora: Segundos): void {
    const { fonte } = this
    const saida = this.ctx.createGain()
    saida.gain.setValueAtTime(1, agora)
    saida.gain.linearRampToValueAtTime(0, agora + CORTE_MINIMO)
    fonte.disconnect()
    fonte.connect(saida).connect(this.ganho)
    fonte.onended = () => saida.disconnect()
    fonte.stop(agora + CORTE_MINIMO)
  }

  private criarFonte(quando: Segundos, posicao: Segundos): AudioBufferSourceNode {
    const fonte = this.ctx.createBufferSource()
    const { buffer, loop } = this.amostra
    fonte.buffer = buffer
    if (this.rate !== 1) fonte.playbackRate.value = this.rate
    if (this.emLoop && loop) {
      fonte.loop = true
      fonte.loopStart = loop.inicio
      fonte.loopEnd = loop.fim
    }
    fonte.connect(this.ganho)
    if (posicao > 0) fonte.start(quando, posicao)
    else fonte.start(quando)
    return fonte
  }

  private inserirPanoramica(esquerda: number, direita: number, noMeio: boolean): void {
    const Tipo = this.amostra.buffer.numberOfChannels === 1 ? PanoramicaMono : PanoramicaEstereo
    this.panoramica = new Tipo(this.ctx, this.niveis.destino, esquerda, direita, noMeio)
    this.ganho.disconnect()
    this.ganho.connect(this.panoramica.entrada)
  }

  private calcularFim(): Segundos {
    return this.emLoop ? Number.POSITIVE_INFINITY : this.inicio + Math.max(0, this.amostra.buffer.duration - this.posicao) / this.rate
  }

  private posicaoEm(tempo: Segundos): Segundos {
    const corrida = this.posicao + Math.max(0, tempo - this.inicio) * this.rate
    const { loop } = this.amostra
    if (!this.emLoop || !loop || corrida < loop.fim) return corrida
    return loop.inicio + ((corrida - loop.inicio) % (loop.fim - loop.inicio))
  }

  /** Drops what was planned from `tempo` on and holds the level that the sound has then. */
  private fixarNivel(tempo: Segundos): number {
    const param = this.ganho.gain
    const nivel = this.nivelEm(tempo)
    param.cancelScheduledValues(tempo)
    // A ramp that was cut short must still be walked up to here.
    if (tempo > this.rampa0 && tempo < this.rampa1) param.linearRampToValueAtTime(nivel, tempo)
    else param.setValueAtTime(nivel, tempo)
    return nivel
  }

  private nivelEm(tempo: Segundos): number {
    if (tempo >= this.rampa1) return this.nivel1
    if (tempo <= this.rampa0) return this.nivel0
    const x = (tempo - this.rampa0) / (this.rampa1 - this.rampa0)
    if (!this.isSoltando) return this.nivel0 + (this.nivel1 - this.nivel0) * x
    for (let i = 1; i < SOLTURA.length; i++) {
      const [x1, y1] = SOLTURA[i] as readonly [number, number]
      if (x > x1) continue
      const [x0, y0] = SOLTURA[i - 1] as readonly [number, number]
      return this.nivel0 * (y0 + ((y1 - y0) * (x - x0)) / (x1 - x0))
    }
    return 0
  }
}
