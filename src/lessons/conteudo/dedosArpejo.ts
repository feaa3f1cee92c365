/** Fingers of the root position and its two inversions. */
export type PadroesDedos = readonly [readonly number[], readonly number[], readonly number[]]

const D1234 = [1, 2, 3, 4]
const D1235 = [1, 2, 3, 5]
const D1245 = [1, 2, 4, 5]
const D1345 = [1, 3, 4, 5]

const PRETOS_ESQUERDA = [D1245, D1245, D1345] as const
const BRANCOS_ESQUERDA = [D1345, D1245, D1345] as const

/** Chords that lie otherwise than the colour of their first key says. */
const EXCECOES_DIREITA: Readonly<Record<string, readonly (readonly number[] | null)[]>> = {
  'D#M': [null, D1235],
  'F#m': [null, D1235],
  'G#M': [null, D1235],
  'G#m': [null, D1235],
  'A#M': [null, D1235],
  Bm: [null, D1235],
  DM: [null, null, D1235],
}
const EXCECOES_ESQUERDA: Readonly<Record<string, readonly (readonly number[] | null)[]>> = {
  'C#M': PRETOS_ESQUERDA,
  'C#m': PRETOS_ESQUERDA,
  'D#M': PRETOS_ESQUERDA,
  'D#m': PRETOS_ESQUERDA,
  'F#M': PRETOS_ESQUERDA,
  'F#m': PRETOS_ESQUERDA,
  'G#M': PRETOS_ESQUERDA,
  'G#m': PRETOS_ESQUERDA,
  'A#M': PRETOS_ESQUERDA,
  'A#m': PRETOS_ESQUERDA,
  Bm: [null, D1245],
  DM: BRANCOS_ESQUERDA,
  EM: BRANCOS_ESQUERDA,
  Cm: BRANCOS_ESQUERDA,
  Fm: BRANCOS_ESQUERDA,
  Gm: BRANCOS_ESQUERDA,
  AM: BRANCOS_ESQUERDA,
}

/**
 * Four fingers for a chord and each of its inversions, counted from the thumb's side; the left hand mirrors them.
 * @param acorde root and suffix, as "C#m"
 * @param isIniciosPretos whether root, third and fifth, with which the three begin, count as black keys
 */
export function inferirPadraoNumDedos(acorde: string, isIniciosPretos: readonly boolean[], isRightHand: boolean): PadroesDedos {
  const excecoes = (isRightHand ? EXCECOES_DIREITA : EXCECOES_ESQUERDA)[acorde]
  const padrao = (i: number) => {
    if (isIniciosPretos[i]) return D1234
    return isRightHand && i !== 1 ? D1235 : D1245
  }
  return [excecoes?.[0] ?? padrao(0), excecoes?.[1] ?? padrao(1), excecoes?.[2] ?? padrao(2)]
}
