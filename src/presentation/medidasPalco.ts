import { limitar } from '../foundation/limitar'
import type { Milissegundos } from '../foundation/unidades'

/** The stage keeps at least this height above the keys. */
const ALTURA_MINIMA_PALCO = 134
/** Narrower white keys make a lower keyboard, and so leave more stage. */
const LARGURA_TECLA_CHEIA = 40

export interface MedidasTela {
  readonly largura: number
  readonly altura: number
  readonly isTablet: boolean
}

/** Height of the keys below the stage. `larguraMinima` is the key width at which the whole keyboard fits the screen. */
export function calcAlturaTeclado({ largura, altura, isTablet }: MedidasTela, larguraTecla: number, larguraMinima: number): number {
  const isHorizontal = largura >= altura
  const fator = isHorizontal ? (isTablet ? 0.6 : 0.648) : isTablet ? 0.4 : 0.3
  const cheia = Math.max(0, Math.min(altura * fator, altura - ALTURA_MINIMA_PALCO))
  if (larguraTecla >= LARGURA_TECLA_CHEIA || larguraMinima >= LARGURA_TECLA_CHEIA) return cheia
  const menor = Math.min(cheia, isHorizontal ? (isTablet ? 180 : 100) : isTablet ? 130 : 80)
  const parte = limitar((larguraTecla - larguraMinima) / (LARGURA_TECLA_CHEIA - larguraMinima), 0, 1)
  return parte * (cheia - menor) + menor
}

/** Pixels a second at a speed from 0 to 1. */
export const calcVelocidadePx = (velocidade: number): number => 40 + 160 * limitar(velocidade, 0, 1)

/** Over narrow keys the notes are narrow too, or neighbours would melt into one. */
export const calcTamanhoCabeca = (larguraTecla: number): number =>
  larguraTecla < LARGURA_TECLA_CHEIA ? Math.max(20, larguraTecla) : limitar(0.65 * larguraTecla, 40, 50)

/** How long a note takes to cross a stage of this height and leave it. */
export function calcDuracaoPercurso(velocidade: number, altura: number, tamanhoCabeca: number): Milissegundos {
  return Math.round(((altura + 1.5 * tamanhoCabeca) / calcVelocidadePx(velocidade)) * 1000)
}

/** How long a falling note takes from the top of the stage to its key. */
export function calcQueda(velocidade: number, altura: number, tamanhoCabeca: number): Milissegundos {
  return calcDuracaoPercurso(velocidade, altura - 1.2 * tamanhoCabeca, tamanhoCabeca)
}
