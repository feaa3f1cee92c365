import { ResourceManager } from '../foundation/ResourceManager'
import type { TipoVKApp } from '../foundation/TipoVKApp'
import type { NomePasta } from './LinhaTexto'

/** Where an edition looks for its own wording and pictures, first place first; what everybody shares comes after. */
export function pastasDaEdicao(edicao: TipoVKApp): readonly NomePasta[] {
  return [edicao.dirAssets, ...ResourceManager.getTipoDirAssetsCommonsByFlavor(edicao)].map(p => p.name as NomePasta)
}
