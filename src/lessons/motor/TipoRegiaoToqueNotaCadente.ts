import type { Microssegundos } from '../../foundation/unidades'
import type { NotaCadenteContainer } from './NotaCadenteContainer'

/** When a press or release comes, beside its note. */
export type TipoRegiaoToqueNotaCadente =
  'PRESS_PERFEITO' | 'PRESS_BOM' | 'PRESS_CEDO_DEMAIS' | 'PRESS_TARDE_DEMAIS' | 'SOLTAR_FINAL_DA_CALDA'

const BOM: Microssegundos = 200_000
const CEDO_DEMAIS: Microssegundos = 600_000
/** Half of the time in which a held note may be let go. */
export const MARGEM_SOLTAR: Microssegundos = 200_000
/** A press this long behind the perfect ones still belongs to its note. */
export const TOLERANCIA_GRUPO: Microssegundos = 100_000

export const TipoRegiaoToqueNotaCadente = {
  getPontos: (regiao: TipoRegiaoToqueNotaCadente): number =>
    ({ PRESS_PERFEITO: 20, PRESS_BOM: 10, PRESS_CEDO_DEMAIS: 0, PRESS_TARDE_DEMAIS: 0, SOLTAR_FINAL_DA_CALDA: 10 })[regiao],

  /**
   * Null for a press that is too early to belong to the note.
   * @param meiaCabeca the time that half of the note's head needs to cross the line
   */
  getRegiaoPress(
    { inicio }: Pick<NotaCadenteContainer, 'inicio'>,
    meiaCabeca: Microssegundos,
    tempo: Microssegundos,
  ): TipoRegiaoToqueNotaCadente | null {
    if (tempo > inicio + meiaCabeca) return 'PRESS_TARDE_DEMAIS'
    if (tempo >= inicio) return 'PRESS_PERFEITO'
    if (tempo >= inicio - BOM) return 'PRESS_BOM'
    return tempo >= inicio - CEDO_DEMAIS ? 'PRESS_CEDO_DEMAIS' : null
  },

  isSoltouNoTempo: ({ fim }: Pick<NotaCadenteContainer, 'fim'>, tempo: Microssegundos): boolean => Math.abs(tempo - fim) <= MARGEM_SOLTAR,
}
