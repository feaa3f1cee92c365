/*
 * Builds the audio graph of each effect and turns loosely typed settings into node values. A
 * processor takes sound at `entrada` and gives only the processed sound at `saida`; the shares
 * from `mistura` are for whoever wires the dry path around it. `ajustar` may be called again while
 * sound runs: numbers are checked, limited and handed to `mover`, while a reverb room or a
 * distortion curve is replaced whole.
 */
import type { IdEfeito, ParamsEfeito } from './AudioFXHolder'
import { impulsoReverb } from './impulsoReverb'
import { mover } from './mover'

/** The nodes that change the sound, without the way around them. */
export interface Processador {
  readonly entrada: AudioNode
  readonly saida: AudioNode
  /**
   * A promise means that the change takes hold only later, as with the reverb, which is silent
   * until its first room is there.
   */
  ajustar(params: ParamsEfeito): void | Promise<void>
  /** Share of dry and processed sound. */
  mistura(params: ParamsEfeito): readonly [seco: number, molhado: number]
}

export const criarProcessador: Readonly<Record<IdEfeito, (ctx: BaseAudioContext) => Processador>> = {
  EQ: ctx => new Equalizador(ctx),
  DISTORTION: ctx => new Distorcao(ctx),
  DELAY: ctx => new Eco(ctx),
  REVERB: ctx => new Reverb(ctx),
}

/**
 * Text isn't converted: anything but a finite number gives `padrao`.
 */
const numero = (valor: unknown, padrao: number): number => (typeof valor === 'number' && Number.isFinite(valor) ? valor : padrao)
const limitar = (valor: number, min: number, max: number): number => Math.min(max, Math.max(min, valor))
/**
 * Amplitude, not power: −20 dB gives 0.1, 6 dB about 2.
 */
const deDb = (db: number): number => 10 ** (db / 20)

/** Dry and processed sound have little in common in a room or an echo, so their powers add up: the whole stays equally loud. */
function misturaIgualPotencia(porcentagem: unknown, padrao: number): readonly [number, number] {
  // The share becomes a quarter turn: 50 gives 45° and 0.707 for both, whose squares add up to 1.
  const angulo = (limitar(numero(porcentagem, padrao), 0, 100) / 100) * (Math.PI / 2)
  return [Math.cos(angulo), Math.sin(angulo)]
}

class Reverb implements Processador {
  readonly entrada: GainNode
  readonly saida: GainNode
  /**
   * The preset last asked for, which may still be on its way.
   */
  private preset = ''
  private sala: { convolver: ConvolverNode; nivel: GainNode } | null = null

  constructor(private readonly ctx: BaseAudioContext) {
    this.entrada = ctx.createGain()
    this.saida = ctx.createGain()
  }

  async ajustar({ preset }: ParamsEfeito): Promise<void> {
    const nome = String(preset)
    if (nome === this.preset) return
    this.preset = nome
    const impulso = await impulsoReverb(nome, this.ctx.sampleRate)
    // Another preset was chosen during the wait; the later call installs its own room, so this
    // result is dropped.
    if (nome !== this.preset) return
    const antiga = this.sala
    // The impulse response is used at its own level; by default the node would rescale it.
    const convolver = new ConvolverNode(this.ctx, { buffer: impulso, disableNormalization: true })
    const nivel = this.ctx.createGain()
    this.entrada.connect(convolver).connect(nivel).connect(this.saida)
    this.sala = { convolver, nivel }
    if (!antiga) return
    // The old room rings out under the new one.
    this.entrada.disconnect(antiga.convolver)
    mover(this.ctx, antiga.nivel.gain, 0, 0.15)
    // The old level node stays connected for a while, so that its fade isn't cut off.
    setTimeout(() => antiga.nivel.disconnect(), 300)
  }

  mistura({ wetDryMix }: ParamsEfeito): readonly [number, number] {
    return misturaIgualPotencia(wetDryMix, 50)
  }
}

class Eco implements Processador {
  readonly entrada: DelayNode
  /**
   * It lies inside the feedback loop, so each repeat passes the low-pass once more and grows
   * duller.
   */
  readonly saida: BiquadFilterNode
  private readonly retorno: GainNode

  constructor(private readonly ctx: BaseAudioContext) {
    // Longest delay in seconds that the node can hold; `ajustar` asks for 0.6 at most.
    this.entrada = ctx.createDelay(1)
    // For a low-pass, Q is in decibels. This is −3 dB, the flattest response without a peak at the
    // cutoff, so the filter adds no gain to the loop.
    this.saida = new BiquadFilterNode(ctx, { type: 'lowpass', Q: 20 * Math.log10(Math.SQRT1_2) })
    this.retorno = ctx.createGain()
    // Web Audio permits this cycle only because a delay node is part of it.
    this.entrada.connect(this.saida).connect(this.retorno).connect(this.entrada)
  }

  ajustar({ delayTime, feedback, lowPassCutoff }: ParamsEfeito): void {
    const tempo = limitar(numero(delayTime, 0.15), 0, 0.6)
    // A full feedback would never die away.
    const volta = limitar(numero(feedback, 50) / 100, -0.95, 0.95)
    mover(this.ctx, this.entrada.delayTime, tempo, 0.1)
    mover(this.ctx, this.retorno.gain, volta)
    // The upper limit is half the sample rate: 24,000 becomes 22,050 in a context of 44,100.
    mover(this.ctx, this.saida.frequency, limitar(numero(lowPassCutoff, 15_000), 10, this.ctx.sampleRate / 2))
  }

  mistura({ wetDryMix }: ParamsEfeito): readonly [number, number] {
    return misturaIgualPotencia(wetDryMix, 19)
  }
}

/** Steps of the coarse curve on each side of silence. */
const DEGRAUS = 12
/**
 * An odd count puts a point exactly at the middle, index 2048, so that silence stays silence.
 */
const PONTOS_CURVA = 4097

class Distorcao implements Processador {
  readonly entrada: GainNode
  readonly saida: BiquadFilterNode
  private readonly curva: WaveShaperNode

  constructor(private readonly ctx: BaseAudioContext) {
    this.entrada = ctx.createGain()
    this.curva = ctx.createWaveShaper()
    this.saida = new BiquadFilterNode(ctx, { type: 'lowpass', frequency: 9000 })
    this.entrada.connect(this.curva).connect(this.saida)
  }

  ajustar({ preGain, preset }: ParamsEfeito): void {
    // The gain comes before the curve, so it sets how hard the sound is bent, not just how loud it
    // is.
    mover(this.ctx, this.entrada.gain, deDb(limitar(numero(preGain, -6), -80, 20)))
    const degraus = preset === 'drumsBitBrush' ? DEGRAUS : 0
    const pontos = new Float32Array(PONTOS_CURVA)
    for (let i = 0; i < PONTOS_CURVA; i++) {
      const y = Math.tanh(2.5 * ((2 * i) / (PONTOS_CURVA - 1) - 1))
      // With steps, an input of 0.2 gives tanh(0.5) = 0.462, which rounds to 6/12 = 0.5; without
      // them 0.462 stays.
      pontos[i] = degraus ? Math.round(y * degraus) / degraus : y
    }
    this.curva.curve = pontos
  }

  mistura({ wetDryMix }: ParamsEfeito): readonly [number, number] {
    const molhado = limitar(numero(wetDryMix, 50), 0, 100) / 100
    // The shares add up linearly, because distorted sound still resembles the dry one; equal
    // powers would make the middle louder.
    return [1 - molhado, molhado]
  }
}

/** Centres of the five bands. */
const BANDAS = [60, 230, 910, 3600, 14_000] as const

class Equalizador implements Processador {
  readonly entrada: GainNode
  readonly saida: AudioNode
  private readonly bandas: readonly BiquadFilterNode[]

  constructor(private readonly ctx: BaseAudioContext) {
    this.entrada = ctx.createGain()
    this.bandas = BANDAS.map(frequency => new BiquadFilterNode(ctx, { type: 'peaking', frequency, Q: 0.9 }))
    // `connect` returns the node it leads to, so the bands end up in series and the last one
    // becomes the output.
    this.saida = this.bandas.reduce<AudioNode>((antes, banda) => antes.connect(banda), this.entrada)
  }

  ajustar({ globalGain, gains }: ParamsEfeito): void {
    mover(this.ctx, this.entrada.gain, deDb(limitar(numero(globalGain, 0), -96, 24)))
    const textos = String(gains).split(',')
    this.bandas.forEach((banda, i) => {
      // A missing or unreadable entry counts as 0 dB and leaves its band flat.
      mover(this.ctx, banda.gain, limitar(numero(Number(textos[i]), 0), -12, 12))
    })
  }

  mistura(): readonly [number, number] {
    // The filtered sound replaces the dry one; adding both would weaken the set gains and shift
    // phases against each other.
    return [0, 1]
  }
}
