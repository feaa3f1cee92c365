import type { ImagemPorPasta, LinhaImagem, VarianteImagem } from './LinhaImagem'
import type { NomePasta } from './LinhaTexto'

const ehVariante = (linha: VarianteImagem | ImagemPorPasta): linha is VarianteImagem => Array.isArray(linha)

/** The picture that an edition shows, with the folder it lies in; null when it has none. */
export function escolherImagem(linha: LinhaImagem, pastas: readonly NomePasta[]): readonly [NomePasta, VarianteImagem] | null {
  if (!linha) return null
  if (ehVariante(linha)) return ['GLOBAL', linha]
  for (const pasta of [...pastas, 'GLOBAL'] as const) {
    const variante = linha[pasta]
    if (variante) return [pasta, variante]
  }
  return null
}
