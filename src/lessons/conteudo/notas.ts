import type { NumeroTecla } from '../../foundation/unidades'
import { NotaUtil } from '../../keyboard/NotaUtil'
import { INDICES_BRANCAS, isPreta, PRIMEIRA_TECLA } from '../../keyboard/teclas'

/** A note without its octave, sharps only. The order is that of every list of tonics. */
export const TONICAS = NotaUtil.NOMES_SUSTENIDOS
export type Tonica = (typeof TONICAS)[number]

/** Where lessons are written: the octave of C4. */
const DO_CENTRAL: NumeroTecla = -20

/** "C#" is the key C#4. */
export function teclaDaTonica(tonica: Tonica): NumeroTecla {
  return DO_CENTRAL + TONICAS.indexOf(tonica)
}

/** "C#4" of key −19. */
export function notaStrDaTecla(numero: NumeroTecla): string {
  const indice = numero - PRIMEIRA_TECLA
  return `${TONICAS[indice % 12]}${Math.floor(indice / 12) + 1}`
}

export const isTeclaPreta = (numero: NumeroTecla): boolean => isPreta(numero - PRIMEIRA_TECLA)

/** Place of a white key among the white keys; −1 for a black one. */
export const indiceBranca = (numero: NumeroTecla): number => INDICES_BRANCAS.indexOf(numero - PRIMEIRA_TECLA)

/** The white key at a place; the last one when there is none so far up. */
export function teclaBranca(indice: number): NumeroTecla {
  return PRIMEIRA_TECLA + (INDICES_BRANCAS[indice] ?? (INDICES_BRANCAS.at(-1) as number))
}
