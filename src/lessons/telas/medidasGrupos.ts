import { isTela7Mais } from '../../foundation/dispositivo'
import type { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'

/** Tablets are held further away. */
const escala = () => (isTela7Mais() ? 1.3 : 1)

/** A group begins so far below the top of its list: its name stands there. */
export const ALTURA_TITULO = 38
/** Diameter of a stage, where there is room for it. */
export const getTamCirculo = (): number => 80 * escala()
/** Room of one stage of an exercise. */
export const getLarguraEtapa = (): number => 100 * escala()

export const getLarguraEspacoEntreGrupos = ({ isExerciciosAgilidade }: TipoModalidadeAprender): number => (isExerciciosAgilidade ? 70 : 30)

/** Taller groups would only be further apart. */
export const getAlturaMaxima = ({ isExerciciosAgilidade }: TipoModalidadeAprender): number => (isExerciciosAgilidade ? 400 : 370) * escala()

/** How much of the list a group takes. */
export function getLarguraItemGrupo(modalidade: TipoModalidadeAprender, numEtapas: number): number {
  const etapas = modalidade.isExerciciosAgilidade ? getLarguraEtapa() * numEtapas : 70 + getTamCirculo()
  return etapas + getLarguraEspacoEntreGrupos(modalidade) + (isTela7Mais() && !modalidade.isExerciciosAgilidade ? 16 : 0)
}

/** Where an exercise's circles stand between the top (0) and the bottom (1) of their half: an arch in odd groups, a valley in even ones. */
export function getAlturaNoArco(numeroEtapa: number, isImpar: boolean): number {
  const arco = [1, 0.2, 0, 0.2, 1][numeroEtapa - 1] ?? 0
  return isImpar ? arco : 1 - arco
}
