/*
 * Defines the two difficulties, with their stored number, name and colour.
 */
import type { Cor } from '../../foundation/unidades'
import { Strings } from '../../texts/Strings'

/**
 * The position is what gets stored, 0 or 1, so new entries belong at the end.
 */
export const TIPOS_DIFICULDADE = ['INICIANTE', 'INTERMEDIARIO'] as const

/** Beginners' notes wait for the player. Stored by position. */
export type TipoDificuldade = (typeof TIPOS_DIFICULDADE)[number]

export const TipoDificuldade = {
  getValorSalvar: (tipo: TipoDificuldade): number => TIPOS_DIFICULDADE.indexOf(tipo),
  // A number without an entry, such as 2 or -1, gives the easy difficulty.
  fromValorSalvar: (valor: number): TipoDificuldade => TIPOS_DIFICULDADE[valor] ?? 'INICIANTE',
  getNomeUI: (tipo: TipoDificuldade): string => (tipo === 'INICIANTE' ? Strings.labelNormal : Strings.labelDificil),
  getCor: (tipo: TipoDificuldade): Cor => (tipo === 'INICIANTE' ? 0xff2196f3 : 0xfff44336),
}
