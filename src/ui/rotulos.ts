/*
 * Looks up the text of a control's label in the user's current language, with English standing in
 * for a language the table lacks.
 */
import { ResourceManager } from '../foundation/ResourceManager'

/** What a screen reader calls the kit's own controls: words that nobody sees. */
const ROTULOS = {
  ajuda: { EN: 'Help', PT: 'Ajuda', ES: 'Ayuda', HI: 'मदद' },
  aumentar: { EN: 'Increase', PT: 'Aumentar', ES: 'Aumentar', HI: 'बढ़ाएँ' },
  diminuir: { EN: 'Decrease', PT: 'Diminuir', ES: 'Disminuir', HI: 'घटाएँ' },
  estrelas: { EN: 'Stars', PT: 'Estrelas', ES: 'Estrellas', HI: 'सितारे' },
  favorito: { EN: 'Favorite', PT: 'Favorito', ES: 'Favorito', HI: 'पसंदीदा' },
  fechar: { EN: 'Close', PT: 'Fechar', ES: 'Cerrar', HI: 'बंद करें' },
  restaurar: { EN: 'Restore', PT: 'Restaurar', ES: 'Restaurar', HI: 'वापस लाएँ' },
  selecionarTudo: { EN: 'Select all', PT: 'Selecionar tudo', ES: 'Seleccionar todo', HI: 'सभी चुनें' },
  voltar: { EN: 'Back', PT: 'Voltar', ES: 'Volver', HI: 'वापस' },
} as const

export function rotulo(nome: keyof typeof ROTULOS): string {
  // The wider type lets any language code be used as an index, so a code outside the table reads
  // as undefined instead of failing to compile; 'FR', for example, ends up with the English text.
  const textos: Readonly<Record<string, string>> = ROTULOS[nome]
  return textos[ResourceManager.userLang] ?? ROTULOS[nome].EN
}
