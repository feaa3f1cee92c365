/*
 * Turns the name of a plate's outer shape into the paddings and alignments for its buttons; only
 * the overall padding depends on the shape, the other four values are the same for every name.
 */
import type { Alinhamento, Insets } from '../foundation/geometria'

const SEM_MARGEM: Insets = { left: 0, top: 0, right: 0, bottom: 0 }
const CENTRO: Alinhamento = { x: 0, y: 0 }

/** Where a plate of a given shape holds its buttons. */
export interface PosicionamentoBotoesPianoZefraHolder {
  readonly paddingGlobal: Insets
  readonly paddingAreaConteudoTop: Insets
  readonly paddingAreaConteudoBottom: Insets
  readonly alignmentAreaTop: Alinhamento
  readonly alignmentAreaBottom: Alinhamento
}

/**
 * A name missing here gets zero margins instead of an error. PIANOKORVEL_TECLADO_1 keeps 0 at both
 * sides, 10 above and 6 below.
 */
const MARGENS: Readonly<Record<string, Insets>> = {
  PIANOKORVEL_TECLADO_7: { ...SEM_MARGEM, top: 26 },
  PIANOKORVEL_TECLADO_1: { ...SEM_MARGEM, top: 10, bottom: 6 },
}

/** By the name of the plate's outer shape. */
export function calcPosicoesBtnsPlatePCPianoKorvel(formaOuter: string): PosicionamentoBotoesPianoZefraHolder {
  return {
    paddingGlobal: MARGENS[formaOuter] ?? SEM_MARGEM,
    paddingAreaConteudoTop: SEM_MARGEM,
    paddingAreaConteudoBottom: SEM_MARGEM,
    alignmentAreaTop: CENTRO,
    alignmentAreaBottom: CENTRO,
  }
}
