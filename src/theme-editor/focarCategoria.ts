import { CategoriaInstrumentoBancoSom } from '../sound/CategoriaInstrumentoBancoSom'
import type { CategoriaSuperiorInstrumentos } from '../sound/CategoriaSuperiorInstrumentos'
import { TagGridHolder } from '../themes/TagGridHolder'
import { vnMapSanfonas } from '../themes/vnMapSanfonas'
import type { OpcoesGaleria } from './DialogGaleriaSanfonas'

/** Shows the first instrument whose own sound belongs to the family; the first built-in one when there is none. */
export function focarCategoria(categoria: CategoriaSuperiorInstrumentos): OpcoesGaleria {
  const sanfonas = [...vnMapSanfonas.peek().values()]
  const daFamilia = sanfonas.find(s => CategoriaInstrumentoBancoSom.getCategoriaSuperior(s.getBancoSom().cat) === categoria)
  return { focarInicialmenteNaSanfona: daFamilia ?? sanfonas[0] ?? null, forcarTagsIniciais: [TagGridHolder.TAG_SANFONAS_MAIS_BAIXADAS] }
}
