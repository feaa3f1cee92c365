/*
 * Runs the sound through four effect stages in series, each with a dry path that is there from the
 * start and a wet path that is connected when its effect is switched on. aplicar moves the levels
 * between the two; the processor's code is imported and the processor built at that moment.
 * Because that takes waiting, a stage keeps the latest wish in isAtivo and looks at it again after
 * each wait.
 */
import type { IdEfeito, ParamsEfeito } from './AudioFXHolder'
import type { Processador } from './efeitos'
import { mover } from './mover'

/** What the sound passes, in this order. */
const ORDEM: readonly IdEfeito[] = ['EQ', 'DISTORTION', 'DELAY', 'REVERB']

/** The effects of one sampler instance, one after another, each with a way around it. An effect that is off costs nothing. */
export class CadeiaEfeitos {
  readonly entrada: AudioNode
  private readonly estagios: ReadonlyMap<IdEfeito, Estagio>

  constructor(ctx: BaseAudioContext, destino: AudioNode, ganho: number) {
    this.estagios = new Map(ORDEM.map(id => [id, new Estagio(ctx, id)]))
    let depois = destino
    // Wired from the end: REVERB goes to the destination, DELAY into REVERB, and so on, until EQ's
    // input is left as the chain's entrance.
    for (const estagio of [...this.estagios.values()].reverse()) {
      estagio.saida.connect(depois)
      depois = estagio.entrada
    }
    this.entrada = depois
    const [primeiro] = this.estagios.values()
    if (primeiro) primeiro.entrada.gain.value = ganho
  }

  /** Done when the effect sounds as asked. */
  async aplicar(id: IdEfeito, isAtivo: boolean, params: ParamsEfeito): Promise<void> {
    await this.estagios.get(id)?.aplicar(isAtivo, params)
  }

  desligar(): void {
    for (const estagio of this.estagios.values()) estagio.saida.disconnect()
  }
}

class Estagio {
  readonly entrada: GainNode
  readonly saida: GainNode
  private readonly seco: GainNode
  private readonly molhado: GainNode
  private processador: Processador | null = null
  private isAtivo = false
  private isLigado = false
  private espera: ReturnType<typeof setTimeout> | undefined

  constructor(
    private readonly ctx: BaseAudioContext,
    private readonly id: IdEfeito,
  ) {
    this.entrada = ctx.createGain()
    this.saida = ctx.createGain()
    this.seco = ctx.createGain()
    this.molhado = ctx.createGain()
    this.molhado.gain.value = 0
    this.entrada.connect(this.seco).connect(this.saida)
  }

  async aplicar(isAtivo: boolean, params: ParamsEfeito): Promise<void> {
    this.isAtivo = isAtivo
    // Without this, switching on again within 200 ms would still let the old timer cut the wet
    // path.
    clearTimeout(this.espera)
    if (!isAtivo) {
      mover(this.ctx, this.seco.gain, 1)
      mover(this.ctx, this.molhado.gain, 0, 0.08)
      // The cut waits until the wet level has had time to fall.
      if (this.isLigado) this.espera = setTimeout(() => this.desligar(), 200)
      return
    }
    const { criarProcessador } = await import('./efeitos')
    // An aplicar that switches off may have run during the import.
    if (!this.isAtivo) return
    const processador = (this.processador ??= criarProcessador[this.id](this.ctx))
    await processador.ajustar(params)
    // Switched off while the room was being computed.
    if (!this.isAtivo) return
    if (!this.isLigado) {
      this.isLigado = true
      this.entrada.connect(processador.entrada)
      processador.saida.connect(this.molhado).connect(this.saida)
    }
    const [seco, molhado] = processador.mistura(params)
    mover(this.ctx, this.seco.gain, seco)
    mover(this.ctx, this.molhado.gain, molhado)
  }

  private desligar(): void {
    if (!this.processador) return
    this.isLigado = false
    this.entrada.disconnect(this.processador.entrada)
    this.processador.saida.disconnect(this.molhado)
    // aplicar connects this to the output again when the effect returns.
    this.molhado.disconnect()
    // Made anew next time, so that no old tail rings on.
    this.processador = null
  }
}
