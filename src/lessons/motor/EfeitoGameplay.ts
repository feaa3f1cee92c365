import type { NumeroTecla } from '../../foundation/unidades'
import type { NotaCadenteContainer } from './NotaCadenteContainer'
import type { TipoRegiaoToqueNotaCadente } from './TipoRegiaoToqueNotaCadente'

/** Something that the falling-notes panel shows for a moment. */
export type EfeitoGameplay =
  /** The pressed key's column lights up. */
  | { readonly tipo: 'BRILHO_VERTICAL'; readonly numeroBotao: NumeroTecla; readonly isNotaCorreta: boolean }
  /** The touch line glows at a note that was hit, until the key is let go or the note ends. */
  | { readonly tipo: 'GLOW_LINHA'; readonly nota: NotaCadenteContainer }
  | { readonly tipo: 'GLOW_LINHA_FIM'; readonly nota: NotaCadenteContainer; readonly isSoltouNoTempo: boolean }
  | { readonly tipo: 'PONTOS'; readonly numeroBotao: NumeroTecla; readonly texto: string }
  /** A word for the press. Too early reads "too late" while the notes wait for the player. */
  | { readonly tipo: 'ACAO_TOQUE'; readonly regiao: TipoRegiaoToqueNotaCadente; readonly isCedoDemais: boolean }
  | { readonly tipo: 'ERROU' }
  | { readonly tipo: 'NOVO_MULTIPLICADOR'; readonly multiplicador: number }

export type OuvinteEfeitos = (efeito: EfeitoGameplay) => void
