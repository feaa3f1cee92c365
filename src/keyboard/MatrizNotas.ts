import { signal } from '@preact/signals'
import type { NotaHolder } from './NotaHolder'
import { NotaUtil } from './NotaUtil'
import { SistemaNotasUtils } from './SistemaNotasUtils'
import { NUM_TECLAS } from './teclas'

const TEXTOS = Array.from({ length: NUM_TECLAS }, (_, i) => `${NotaUtil.NOMES_SUSTENIDOS[i % 12]}${Math.floor(i / 12) + 1}`)

/** The notes C1 to B8 of an untransposed keyboard, one row. */
export const MATRIZ_TOM_ORIGINAL: readonly (readonly NotaHolder[])[] = SistemaNotasUtils.parseMatrizNotas([TEXTOS], NUM_TECLAS, 1, false)

/** The notes that every keyboard plays now. */
export const vnMatrizNotas = signal(MATRIZ_TOM_ORIGINAL)

/** Every note moved by some semitones, counted from the original ones. */
export function transporMatriz(numSemitonsTransposicao: number): readonly (readonly NotaHolder[])[] {
  return [TEXTOS.map(texto => SistemaNotasUtils.parseNotasStrTeclado(texto, { numSemitonsTransposicao }))]
}
