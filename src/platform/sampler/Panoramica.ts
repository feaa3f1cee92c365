import type { Segundos } from '../../foundation/unidades'

/** Places a voice between left and right. It is given the exact level of each side. */
export interface Panoramica {
  readonly entrada: AudioNode
  /** Level that the voice itself has to bring for these sides. */
  nivelPara(esquerda: number, direita: number): number
  mover(esquerda: number, direita: number, agora: Segundos, duracao: Segundos): void
  desligar(): void
}

/**
 * For one channel. The browser's panner places it by sine and cosine; the right angle and level give exactly the two sides.
 * @param noMeio the sound already plays without a panner: the pair of nodes must change nothing at the moment it is put in
 */
export class PanoramicaMono implements Panoramica {
  readonly entrada: StereoPannerNode
  private readonly compensacao: GainNode | null = null

  constructor(ctx: BaseAudioContext, destino: AudioNode, esquerda: number, direita: number, noMeio: boolean) {
    const panner = ctx.createStereoPanner()
    this.entrada = panner
    if (noMeio) {
      this.compensacao = ctx.createGain()
      this.compensacao.gain.value = Math.SQRT2
      panner.connect(this.compensacao).connect(destino)
    } else {
      panner.pan.value = panDe(esquerda, direita)
      panner.connect(destino)
    }
  }

  nivelPara(esquerda: number, direita: number): number {
    return Math.hypot(esquerda, direita) / (this.compensacao ? Math.SQRT2 : 1)
  }

  mover(esquerda: number, direita: number, agora: Segundos, duracao: Segundos): void {
    if (esquerda > 0 || direita > 0) deslizar(this.entrada.pan, panDe(esquerda, direita), agora, duracao)
  }

  desligar(): void {
    this.entrada.disconnect()
    this.compensacao?.disconnect()
  }
}

/** For two channels: each keeps its side and only its level changes. The browser's panner would pour one into the other. */
export class PanoramicaEstereo implements Panoramica {
  readonly entrada: ChannelSplitterNode
  private readonly lados: readonly [GainNode, GainNode]
  private readonly juncao: ChannelMergerNode

  constructor(ctx: BaseAudioContext, destino: AudioNode, esquerda: number, direita: number, noMeio: boolean) {
    this.entrada = ctx.createChannelSplitter(2)
    this.juncao = ctx.createChannelMerger(2)
    this.lados = [ctx.createGain(), ctx.createGain()]
    const maior = noMeio ? 0 : this.nivelPara(esquerda, direita)
    if (maior > 0) {
      this.lados[0].gain.value = esquerda / maior
      this.lados[1].gain.value = direita / maior
    }
    for (const lado of [0, 1] as const) {
      this.entrada.connect(this.lados[lado], lado)
      this.lados[lado].connect(this.juncao, 0, lado)
    }
    this.juncao.connect(destino)
  }

  nivelPara(esquerda: number, direita: number): number {
    return Math.max(esquerda, direita)
  }

  mover(esquerda: number, direita: number, agora: Segundos, duracao: Segundos): void {
    const maior = this.nivelPara(esquerda, direita)
    if (maior <= 0) return
    deslizar(this.lados[0].gain, esquerda / maior, agora, duracao)
    deslizar(this.lados[1].gain, direita / maior, agora, duracao)
  }

  desligar(): void {
    this.entrada.disconnect()
    for (const lado of this.lados) lado.disconnect()
    this.juncao.disconnect()
  }
}

function deslizar(param: AudioParam, valor: number, agora: Segundos, duracao: Segundos): void {
  const atual = param.value
  param.cancelScheduledValues(agora)
  param.setValueAtTime(atual, agora)
  param.linearRampToValueAtTime(valor, agora + duracao)
}

function panDe(esquerda: number, direita: number): number {
  return (4 / Math.PI) * Math.atan2(direita, esquerda) - 1
}
