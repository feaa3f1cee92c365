import type { Relogio } from '../foundation/relogio'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { GerenciadorAudio } from '../sound/GerenciadorAudio'
import { RessincronizacaoParams } from '../sound/RessincronizacaoParams'
import type { TipoModoPlay } from '../sound/TipoModoPlay'
import type { ArquivoSom } from './ArquivoSom'
import { isNota } from './eventos'
import { GravadorSons } from './GravadorSons'
import { ReprodutorSonsListenerBase } from './ReprodutorSonsListenerBase'

export interface ServicosGravacao {
  readonly relogio: Relogio
  readonly audio: Pick<GerenciadorAudio, 'vnBpm' | 'soundBank' | 'ressincronizarPlayersV2'>
  isRitmoTocando(): boolean
  getTeclado(): TecladoPianoState | null
  getModoPlay(): TipoModoPlay
  /** The instrument that the player sees. */
  getIdSanfona(): string | null
}

/** A recording lasts whole frames of 25 a second, so that a film of it ends with its sound. */
const DURACAO_QUADRO = 40_000

/** Records the player's performances. */
export class GerenciadorGravacao {
  readonly gravadorSons: GravadorSons

  constructor(private readonly servicos: ServicosGravacao) {
    this.gravadorSons = new GravadorSons(servicos.relogio)
  }

  /** A rhythm that plays already starts anew, and the recording begins with its first beat. */
  async iniciarGravacao(): Promise<void> {
    const { audio, isRitmoTocando } = this.servicos
    const comRitmo = isRitmoTocando()
    this.gravadorSons.iniciarGravacao(this.gerarHeaderSomData())
    const params = new RessincronizacaoParams({ forcarIgnorarGravacaoOff: true, tsCustomEventoOn: 0 })
    const inicio = await audio.ressincronizarPlayersV2({ paramsLooperRitmos: params, paramsLooperMetronomo: params })
    if (comRitmo) this.gravadorSons.setInicio(inicio * 1e6)
  }

  encerrarGravacao(): ArquivoSom {
    const fim = Math.ceil(this.gravadorSons.tempoDecorrido / DURACAO_QUADRO) * DURACAO_QUADRO
    const arquivo = this.gravadorSons.encerrarGravacao(fim)
    // What was played while the rhythm took its breath belongs to the first beat.
    for (const { eventos } of arquivo.tracks) for (const e of eventos) if (isNota(e)) e.timestamp = Math.max(0, e.timestamp)
    return arquivo
  }

  /** How the instrument stands now. */
  private gerarHeaderSomData(): string {
    const { audio, getIdSanfona, getModoPlay, getTeclado } = this.servicos
    const registros = [...audio.soundBank.mapRegistrosAtuais.peek()].map(([regiao, { id }]) => [regiao, id])
    const modo = getModoPlay()
    const teclado = getTeclado()
    return JSON.stringify({
      dateTimeTimeMillis: Date.now(),
      ...Object.fromEntries(registros),
      idSanfona: getIdSanfona(),
      bpmInicial: audio.vnBpm.peek(),
      ...(modo === 'MODO_1_ROW_TECLAS' ? {} : { modoTeclado: modo }),
      volumes: [teclado, teclado?.vnTecladoSecundario.peek()].map(t => (t ? ReprodutorSonsListenerBase.getVolumeCheio(t) : null)),
    })
  }
}
