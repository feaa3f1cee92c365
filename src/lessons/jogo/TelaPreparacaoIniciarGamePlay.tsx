/*
 * Shows what is about to be played, waits, then counts 3, 2, 1. The state's exibir drives it: it
 * publishes the stage and the number as signals, which the widget renders, and its promise settles
 * when the count is over or cut short. The waiting goes through esperar, whose clock stops
 * whenever vnIsGamePlayAtivo is false, so a pause holds the countdown at its place. Each exibir
 * has its own abort controller, shared with the skip button, and a later call ends an earlier one.
 */
import './TelaPreparacaoIniciarGamePlay.css'
import { effect, signal } from '@preact/signals'
import { isTela7Mais } from '../../foundation/dispositivo'
import type { Milissegundos } from '../../foundation/unidades'
import type { SonsInterface } from '../../sound/SonsInterface'
import { Strings } from '../../texts/Strings'
import type { ExecucaoAprender } from '../motor/ExecucaoAprender'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'
import { BtnEstiloLicoesWidget } from '../telas/BtnEstiloLicoes'
import { IconeDaEtapa } from './IconeDaEtapa'
import { MetronomoVelocidadeAtualWidget } from './MetronomoVelocidadeAtual'

/**
 * The wait before the 3 appears. With three numbers of 700 ms each, a song starts after 4.1 s and
 * an exercise after 7.1 s of unpaused time.
 */
const ESPERA_MUSICA: Milissegundos = 2000
const ESPERA: Milissegundos = 5000
const MS_NUMERO: Milissegundos = 700

/** Presents a stage and counts down to it. */
export class TelaPreparacaoIniciarGamePlayState {
  /** What is about to start; null while the screen is hidden. */
  readonly vnExecucao = signal<ExecucaoAprender | null>(null)
  /** 3, 2, 1; −1 before the count. */
  readonly vnContagem = signal(-1)
  /**
   * Belongs to the latest exibir; comparing it with a local copy tells a call whether it is still
   * the current one.
   */
  private pulo = new AbortController()

  constructor(
    readonly licoes: Pick<
      GerenciadorLicoes,
      'vnIsGamePlayAtivo' | 'repositorios' | 'vnVelocidadeAtual' | 'preferencias' | 'vnTickMetronomo'
    >,
    private readonly sons: Pick<SonsInterface, 'carregarSomContagemRegressiva' | 'playSomContagemRegressiva'>,
  ) {}

  /**
   * Also handed to the stylesheet as --espera, so that the screen and the timer use the same wait.
   */
  static getDelayIniciarContagem = (execucao: ExecucaoAprender): Milissegundos => (execucao.isMusicas ? ESPERA_MUSICA : ESPERA)

  /** Done when the count has ended, was skipped, or nobody waits for it any more. */
  async exibir(execucao: ExecucaoAprender, sinal: AbortSignal): Promise<void> {
    // Releases an earlier call that is still waiting, before this one takes its place.
    this.pulo.abort()
    const pulo = new AbortController()
    this.pulo = pulo
    // Either the caller's signal or the skip ends the waits; both look the same from here on.
    const fim = AbortSignal.any([sinal, pulo.signal])
    if (fim.aborted) return
    // Not awaited: the count keeps its time even if the sound loads late, and a failure costs only
    // the sound.
    this.sons.carregarSomContagemRegressiva().catch(erro => console.warn('The countdown is silent', erro))
    // Reset before the stage is published, or the screen could open with the last number of the
    // previous count.
    this.vnContagem.value = -1
    this.vnExecucao.value = execucao
    await this.esperar(TelaPreparacaoIniciarGamePlayState.getDelayIniciarContagem(execucao), fim)
    // The check on each round matters: after a skip during the 3, neither 2 nor 1 may be shown or
    // heard.
    for (let n = 3; n > 0 && !fim.aborted; n--) {
      this.vnContagem.value = n
      this.sons.playSomContagemRegressiva()
      await this.esperar(MS_NUMERO, fim)
    }
    // A call replaced by a newer one resumes here as well, and must not hide the stage that the
    // newer one has just published.
    if (this.pulo === pulo) this.vnExecucao.value = null
  }

  /**
   * An arrow field, so it can be passed as a handler without losing this.
   */
  onTapBtnSkip = (): void => this.pulo.abort()

  /** Counts only the time in which the run isn't paused. */
  private esperar(ms: Milissegundos, fim: AbortSignal): Promise<void> {
    return new Promise(ok => {
      // Time still to wait. A wait of 5000 paused after 2000 keeps 3000 and starts a new timer
      // with that on resuming.
      let resto = ms
      let desde: Milissegundos | null = null
      let timer: ReturnType<typeof setTimeout> | undefined
      // Reached through the timer or the abort, whichever comes first; it disarms the other so
      // that neither lingers.
      const terminar = () => {
        fim.removeEventListener('abort', terminar)
        clearTimeout(timer)
        // The effect may still be running its first time.
        queueMicrotask(() => parar())
        ok()
      }
      // A signal that is already aborted fires no further event, so listening alone would wait for
      // the full time.
      if (fim.aborted) return ok()
      fim.addEventListener('abort', terminar)
      // Runs at once and again at each change of vnIsGamePlayAtivo: active arms a timer for the
      // rest, paused disarms it and subtracts the stretch that ran.
      const parar = effect(() => {
        if (this.licoes.vnIsGamePlayAtivo.value) {
          desde = performance.now()
          timer = setTimeout(terminar, resto)
        } else {
          clearTimeout(timer)
          // desde is null if the wait began in a pause; then nothing has elapsed and resto stays
          // whole.
          if (desde !== null) resto -= performance.now() - desde
          desde = null
        }
      })
    })
  }
}

/** Over the whole screen, before the notes fall. A paused countdown leaves the screen to the pause. */
export function TelaPreparacaoIniciarGamePlayWidget({ state }: { state: TelaPreparacaoIniciarGamePlayState }) {
  const execucao = state.vnExecucao.value
  const { licoes } = state
  // Only the view goes away in a pause. The count lives in the state and is shown again at the
  // same number.
  if (!execucao || !licoes.vnIsGamePlayAtivo.value) return null
  const { isMusicas } = execucao
  const modalidade = execucao.getModalidade()
  const contagem = state.vnContagem.value
  const mao = (execucao.isRightHand ? Strings.maoDireita : Strings.maoEsquerda).toUpperCase()
  // The module is named from the second one on.
  const modulo = modalidade.modulo >= 2 ? ` (${Strings.labelModulo} ${modalidade.modulo})` : ''
  // The number is keyed by its value, so each count mounts a new element instead of changing the
  // text of the old one.
  return (
    <section
      class={`preparacao ${isTela7Mais() ? 'preparacao--grande' : ''}`}
      style={{ '--espera': `${TelaPreparacaoIniciarGamePlayState.getDelayIniciarContagem(execucao)}ms` }}
    >
      {!isMusicas && (
        <h2 class="preparacao__grupo">
          {licoes.repositorios.get(modalidade).getGrupoDaExecucao(execucao).nome.toUpperCase()}
          {modulo} - {mao}
        </h2>
      )}
      <div class="preparacao__etapa">
        <IconeDaEtapa execucao={execucao} />
        <div class={`preparacao__nome ${isMusicas ? 'preparacao__nome--musica' : ''}`}>
          <span>{execucao.getDescricaoCurta(!modalidade.isAcordes, { toUpperCase: true })}</span>
        </div>
      </div>
      {!isMusicas && (
        <div class="preparacao__bpm">
          <span>BPM:</span>
          <MetronomoVelocidadeAtualWidget
            tamanho={40}
            velocidade={licoes.vnVelocidadeAtual.value}
            dificuldade={licoes.preferencias.vnDificuldade.value}
            vnTick={licoes.vnTickMetronomo}
            escalaBolinhas={0.75}
            atrasoPulo={3000}
            glowAtual
          />
        </div>
      )}
      <div class="preparacao__contagem">
        <span class="preparacao__prepare">{Strings.labelPreparese}</span>
        <b key={contagem} aria-live="polite">
          {contagem > 0 ? contagem : ' '}
        </b>
        <div class="preparacao__pular">
          <BtnEstiloLicoesWidget
            tit={`${Strings.labelSkip} >>`}
            fontSize={isTela7Mais() ? 18 : 14}
            height={40}
            width={110}
            onTap={state.onTapBtnSkip}
          />
        </div>
      </div>
    </section>
  )
}
