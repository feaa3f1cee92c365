/*
 * Renders a row of balls with BPM figures, joined by bars, and optionally a metronome sign that
 * flips sides with a tick signal. The position of the current speed in TIPOS_VELOCIDADE_EXECUCAO
 * decides how balls and bars look, so that list's order is the order on the screen. The difficulty
 * goes into getBPM together with the speed.
 */
import './MetronomoVelocidadeAtual.css'
import type { ReadonlySignal } from '@preact/signals'
import { MarcaPC } from '../../panel/MarcaPC'
import type { TipoDificuldade } from '../motor/TipoDificuldade'
import { TIPOS_VELOCIDADE_EXECUCAO, TipoVelocidadeExecucao } from '../motor/TipoVelocidadeExecucao'

export interface MetronomoVelocidadeAtualProps {
  tamanho: number
  velocidade: TipoVelocidadeExecucao
  dificuldade: TipoDificuldade
  /** Swings the metronome at the left; without it there is none. */
  vnTick?: ReadonlySignal<boolean> | null
  escalaBolinhas?: number
  /** The current ball pops once, after this many milliseconds. */
  atrasoPulo?: number | null
  glowAtual?: boolean
}

/** The three speeds of a stage: those behind, the one being played, those to come. */
export function MetronomoVelocidadeAtualWidget(props: MetronomoVelocidadeAtualProps) {
  const { tamanho, velocidade, dificuldade, vnTick, escalaBolinhas = 0.85, atrasoPulo = null, glowAtual = false } = props
  // A speed missing from the list would give -1, and then every ball would count as still to come.
  const atual = TIPOS_VELOCIDADE_EXECUCAO.indexOf(velocidade)
  return (
    <div
      class="velocidades"
      style={{ '--bola': `${tamanho}px` }}
      role="img"
      aria-label={`${TipoVelocidadeExecucao.getBPM(velocidade, dificuldade)} BPM`}
    >
      {vnTick && (
        <span class="velocidades__metronomo" style={{ transform: vnTick.value ? 'scaleX(-1)' : undefined }}>
          <MarcaPC nome="icnMetronomoPCSolto" cor={0xffffffff} />
        </span>
      )}
      {TIPOS_VELOCIDADE_EXECUCAO.map((tipo, i) => {
        // With atual at 1, ball 0 is feita, ball 1 atual and ball 2 futura. The bar stands before
        // its ball and follows i <= atual, so the one leading to the current ball is already
        // feita.
        const situacao = i === atual ? 'atual' : i < atual ? 'feita' : 'futura'
        return (
          <>
            {i > 0 && <i class={`velocidades__barra velocidades__barra--${i <= atual ? 'feita' : 'futura'}`} />}
            <span
              key={tipo}
              class={`velocidades__bola velocidades__bola--${situacao} ${situacao === 'atual' && glowAtual ? 'velocidades__bola--brilha' : ''}`}
              style={{
                scale: situacao === 'atual' ? 1 : escalaBolinhas,
                ...(situacao === 'atual' && atrasoPulo !== null ? { animation: `velocidades-pulo 600ms ${atrasoPulo}ms ease-out` } : {}),
              }}
            >
              {TipoVelocidadeExecucao.getBPM(tipo, dificuldade)}
            </span>
          </>
        )
      })}
    </div>
  )
}
