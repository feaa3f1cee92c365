import { batch } from '@preact/signals'
import type { Segundos } from '../foundation/unidades'
import { RessincronizacaoParams } from '../sound/RessincronizacaoParams'
import type { OpcoesRessincronizacao, RitmosSom } from '../sound/ServicosSom'
import type { LooperSincronizado } from './AudioLooperContainer'
import { avisarFalhaSom } from './avisarFalhaSom'
import type { GravadorRitmos } from './GravadorRitmos'

/** So far ahead a common start lies: a busy page must have handed all of it over by then. */
const ANTECEDENCIA: Segundos = 0.03

export interface ServicosRitmos {
  /** Clock of the sampler that plays the loopers. */
  getRelogio(): Segundos
  getLooperRitmos(): LooperSincronizado | null
  getLooperMetronomo(): LooperSincronizado | null
  getGravador(): GravadorRitmos | null
}

/** Keeps rhythm loop and metronome together: whatever concerns both happens to both at the same moment of the audio clock. */
export class RessincronizadorRitmos implements RitmosSom {
  private ultimoPedido = 0
  /** Silent ones that somebody wants to hear as soon as their sound is there. */
  private readonly aIniciar = new Set<LooperSincronizado>()
  private recarga: Promise<void> | null = null

  constructor(private readonly servicos: ServicosRitmos) {}

  getTodosAudioLoopers(): LooperSincronizado[] {
    return [this.servicos.getLooperRitmos(), this.servicos.getLooperMetronomo()].filter(looper => looper !== null)
  }

  private get tocando(): LooperSincronizado[] {
    return this.getTodosAudioLoopers().filter(looper => looper.vnIsExecutando.peek())
  }

  /** While the player records, the times of stop and start are those at which they can be heard. */
  async ressincronizarPlayersV2(opcoes: OpcoesRessincronizacao = {}): Promise<Segundos> {
    const quando = this.servicos.getRelogio() + ANTECEDENCIA
    const gravador = this.servicos.getGravador()
    const gravando = gravador?.isGravando() ? gravador : null
    const ts = gravando && Math.round(gravando.tempoDecorrido + ANTECEDENCIA * 1e6)
    const planos = [
      { looper: this.servicos.getLooperRitmos(), params: opcoes.paramsLooperRitmos },
      { looper: this.servicos.getLooperMetronomo(), params: opcoes.paramsLooperMetronomo },
    ].flatMap(({ looper, params }) =>
      looper ? [{ looper, tocava: looper.vnIsExecutando.peek(), params: params ?? new RessincronizacaoParams() }] : [],
    )
    // Nobody sees the moment between stop and start.
    batch(() => {
      for (const { looper, tocava, params } of planos)
        if (tocava)
          looper.stop(looper.futureStreamIdAtual, false, {
            gravarEvento: gravando !== null && !params.forcarIgnorarGravacaoOff,
            tsCustomGravarEvento: params.tsCustomEventoOff ?? ts,
            quando,
          })
      for (const { looper, tocava, params } of planos)
        if (tocava || params.forcarIniciarLooper)
          looper.tocarAtual(gravando !== null, { tsCustomGravarEvento: params.tsCustomEventoOn ?? (ts === null ? null : ts + 1), quando })
    })
    return quando
  }

  /**
   * What plays goes on until its successor is loaded, and then changes without a hole. Of several wishes in quick succession the last one
   * is heard; the ones before it are dropped.
   */
  recarregarLoopersNovosParams(): Promise<void> {
    this.ultimoPedido++
    return (this.recarga ??= this.recarregar())
  }

  /** Starts them, with what the settings ask for by then, on one beat with everything that plays. */
  iniciarLoopers(loopers: readonly LooperSincronizado[]): Promise<void> {
    for (const looper of loopers) this.aIniciar.add(looper)
    return this.recarregarLoopersNovosParams()
  }

  /** Silences one. If it was still to start, it won't. */
  pararLooper(looper: LooperSincronizado, descarregar: boolean): void {
    this.aIniciar.delete(looper)
    if (!looper.vnIsExecutando.peek()) return
    looper.stop(looper.futureStreamIdAtual, descarregar, { gravarEvento: this.servicos.getGravador()?.isGravando() ?? false })
  }

  private async recarregar(): Promise<void> {
    try {
      for (;;) {
        const pedido = this.ultimoPedido
        const loopers = this.getTodosAudioLoopers().filter(looper => looper.vnIsExecutando.peek() || this.aIniciar.has(looper))
        const cargas = await Promise.allSettled(loopers.map(looper => looper.carregarAtual()))
        if (pedido === this.ultimoPedido) {
          this.trocar(loopers, cargas)
          return
        }
        cargas.forEach((carga, i) => {
          const looper = loopers[i]
          if (looper && carga.status === 'fulfilled' && carga.value !== looper.soundKeyAtual) looper.descarregarSoundKey(carga.value)
        })
      }
    } finally {
      this.recarga = null
    }
  }

  private trocar(loopers: readonly LooperSincronizado[], cargas: readonly PromiseSettledResult<number>[]): void {
    const antigas: (() => void)[] = []
    const iniciando = new Set<LooperSincronizado>()
    loopers.forEach((looper, i) => {
      const carga = cargas[i]
      const atual = looper.soundKeyAtual
      const isIniciar = this.aIniciar.delete(looper) && !looper.vnIsExecutando.peek()
      if (carga?.status === 'fulfilled') {
        if (isIniciar) iniciando.add(looper)
        if (carga.value === atual) return
        if (!isIniciar && !looper.vnIsExecutando.peek()) {
          // Stopped meanwhile.
          looper.descarregarSoundKey(carga.value)
          return
        }
        looper.soundKeyAtual = carga.value
        antigas.push(() => looper.descarregarSoundKey(atual))
      } else {
        // Silence is better than a rhythm that goes against what the display says.
        avisarFalhaSom(carga?.reason)
        this.pararLooper(looper, true)
      }
    })
    const paramsDe = (looper: LooperSincronizado | null) =>
      new RessincronizacaoParams({ forcarIniciarLooper: looper !== null && iniciando.has(looper) })
    if (antigas.length > 0 || iniciando.size > 0)
      void this.ressincronizarPlayersV2({
        paramsLooperRitmos: paramsDe(this.servicos.getLooperRitmos()),
        paramsLooperMetronomo: paramsDe(this.servicos.getLooperMetronomo()),
      })
    for (const descarregar of antigas) descarregar()
  }

  pausarAudioLoopers(): void {
    const quando = this.servicos.getRelogio()
    for (const looper of this.tocando) looper.pause(looper.futureStreamIdAtual, quando)
  }

  resumirAudioLoopers(): void {
    const quando = this.servicos.getRelogio() + ANTECEDENCIA
    for (const looper of this.tocando) looper.resme(looper.futureStreamIdAtual, quando)
  }
}
