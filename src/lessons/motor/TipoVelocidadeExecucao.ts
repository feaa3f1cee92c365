/*
 * Ties the three playing speeds to a tempo, a successor and a name on screen. The tempo depends on
 * the difficulty as well as on the speed.
 */
import { Strings } from '../../texts/Strings'
import type { TipoDificuldade } from './TipoDificuldade'

/** A stage that is no song is played at all three, one after another. */
export const TIPOS_VELOCIDADE_EXECUCAO = ['LENTA', 'NORMAL', 'RAPIDA'] as const
export type TipoVelocidadeExecucao = (typeof TIPOS_VELOCIDADE_EXECUCAO)[number]

/**
 * INICIANTE takes the first number, the other difficulties the second: NORMAL is 100 for INICIANTE
 * and 120 otherwise.
 */
const BPM: Readonly<Record<TipoVelocidadeExecucao, readonly [iniciante: number, outras: number]>> = {
  LENTA: [70, 90],
  NORMAL: [100, 120],
  RAPIDA: [130, 150],
}

export const TipoVelocidadeExecucao = {
  getBPM: (velocidade: TipoVelocidadeExecucao, dificuldade: TipoDificuldade): number =>
    BPM[velocidade][dificuldade === 'INICIANTE' ? 0 : 1],
  // RAPIDA yields itself, so the result never signals that the speeds have run out.
  getProxima: (velocidade: TipoVelocidadeExecucao): TipoVelocidadeExecucao => (velocidade === 'LENTA' ? 'NORMAL' : 'RAPIDA'),
  getNomeUI: (velocidade: TipoVelocidadeExecucao): string =>
    ({ LENTA: Strings.labelLenta, NORMAL: Strings.labelNormal, RAPIDA: Strings.labelRapida })[velocidade],
}
