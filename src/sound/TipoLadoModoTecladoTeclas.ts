/*
 * Derives the place of each of two keyboards from the play mode and gives that place a long or a
 * short label.
 */
import { Strings } from '../texts/Strings'
import { TipoModoPlay } from './TipoModoPlay'

type Lado = 'CIMA' | 'BAIXO' | 'ESQUERDO' | 'DIREITO'

/** Where a keyboard lies when two are shown. */
export type TipoLadoModoTecladoTeclas = Lado

export const TipoLadoModoTecladoTeclas = {
  // Side by side, the primary keyboard is on the right. Every other mode, those with one row
  // included, puts it at the bottom.
  inferirTipoLado(isPrimario: boolean, modo: TipoModoPlay): Lado {
    if (TipoModoPlay.isSideBySide(modo)) return isPrimario ? 'DIREITO' : 'ESQUERDO'
    return isPrimario ? 'BAIXO' : 'CIMA'
  },

  getNomeUI(lado: Lado): string {
    return { CIMA: Strings.labelCimaTop, BAIXO: Strings.labelBaixoBottom, ESQUERDO: Strings.labelEsquerdo, DIREITO: Strings.labelDireito }[
      lado
    ]
  },

  getNomeUIShort(lado: Lado): string {
    return { CIMA: Strings.labelCimaTop, BAIXO: Strings.labelBaixoBottom, ESQUERDO: Strings.labelEsq, DIREITO: Strings.labelDir }[lado]
  },
}
