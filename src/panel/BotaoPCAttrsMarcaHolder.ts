import type { Alinhamento } from '../foundation/geometria'
import type { Cor } from '../foundation/unidades'
import type { NomeMarca } from './marcas/marcas'

/** What is engraved on a panel button, and how it lights up. */
export interface BotaoPCAttrsMarcaHolder {
  readonly imagem: NomeMarca
  /** Shown while the mark is unlit; absent: the same. */
  readonly imagemDesligada?: NomeMarca
  /** Size as a fraction of the button. */
  readonly escala: number
  readonly alinhamento: Alinhamento
  readonly corLigada: Cor
  readonly corGlow: Cor
  /** Lit, the mark takes the theme's colour instead of its own. */
  readonly isCorLigadaDaSkin: boolean
  /** Colour of the unlit mark; null takes the theme's. */
  readonly corDesligada: Cor | null
}

/** A mark that differs from the usual one only in what is given. */
export function marcaPC(imagem: NomeMarca, diferencas: Partial<BotaoPCAttrsMarcaHolder> = {}): BotaoPCAttrsMarcaHolder {
  return {
    imagem,
    escala: 0.62,
    alinhamento: { x: 0, y: 0 },
    corLigada: 0xffc9c9c9,
    corGlow: 0xffd2d2d2,
    isCorLigadaDaSkin: false,
    corDesligada: null,
    ...diferencas,
  }
}
